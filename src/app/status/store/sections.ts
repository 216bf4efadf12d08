/** What the remote configuration has to say on a section or a route of the app. */
import { createSelector } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import type { LocalizedText, SectionStatusKey, StatusMessage } from "@/api/content/backendStatus";
import type { GlobalState } from "@/app/root/state";
import { currentRouteSelector } from "@/app/store/navigation";
import { backendStatusSelector } from "./backendStatus";

type LocaleKey = keyof LocalizedText;

const section = (state: GlobalState, key: SectionStatusKey) =>
  O.toUndefined(backendStatusSelector(state))?.sections[key];

export const sectionStatusSelector = (key: SectionStatusKey) => (state: GlobalState) =>
  section(state, key);
export const isSectionVisibleSelector = (state: GlobalState, key: SectionStatusKey) =>
  section(state, key)?.is_visible ?? false;
export const webUrlForSectionSelector = (
  state: GlobalState,
  key: SectionStatusKey,
  locale: LocaleKey
) => section(state, key)?.web_url?.[locale];
export const messageForSectionSelector = (
  state: GlobalState,
  key: SectionStatusKey,
  locale: LocaleKey
) => section(state, key)?.message[locale];
export const levelForSectionSelector = (state: GlobalState, key: SectionStatusKey) =>
  section(state, key)?.level;

const noMessages: ReadonlyArray<StatusMessage> = [];

/** The messages for a route, or for the one on screen. */
export const statusMessageByRouteSelector = (routeName?: string) =>
  createSelector(
    backendStatusSelector,
    (state: GlobalState) => routeName ?? currentRouteSelector(state),
    (status, route) => {
      const items = O.toUndefined(status)?.statusMessages?.items;
      const matching = items?.filter(({ routes }) => routes.includes(route));
      return matching?.length === 0 ? noMessages : matching;
    }
  );
