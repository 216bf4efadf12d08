/** What the app reads from the content repository for its own screens. */
import { type Action, createSelector } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import type { Municipality } from "@/api/content/client";
import type { ContextualHelp, IdpData, ScreenCHData } from "@/api/content/contextualHelp";
import type { SpidIdps } from "@/api/content/idps";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import {
  type RemoteValue,
  remoteError,
  remoteLoading,
  remoteReady,
  remoteUndefined
} from "@/core/remoteValue";
import { clearCache } from "@/features/profile/store/profileActions";
import { getRemoteLocale } from "@/i18n/locale";
import { contentMunicipalityLoad, loadContextualHelpData, loadIdps } from "./contentActions";

export interface ContentState {
  readonly municipality: {
    readonly codiceCatastale: pot.Pot<string, Error>;
    readonly data: pot.Pot<Municipality, Error>;
  };
  readonly contextualHelp: pot.Pot<ContextualHelp, Error>;
  readonly idps: RemoteValue<SpidIdps, Error>;
}

export const initialContentState: ContentState = {
  municipality: { codiceCatastale: pot.none, data: pot.none },
  contextualHelp: pot.none,
  idps: remoteUndefined
};

export const contentReducer = (
  state: ContentState = initialContentState,
  action: Action
): ContentState => {
  const { codiceCatastale, data } = state.municipality;
  if (contentMunicipalityLoad.request.match(action)) {
    return {
      ...state,
      municipality: { codiceCatastale: pot.toLoading(codiceCatastale), data: pot.toLoading(data) }
    };
  }
  if (contentMunicipalityLoad.success.match(action)) {
    return {
      ...state,
      municipality: {
        codiceCatastale: pot.some(action.payload.codiceCatastale),
        data: pot.some(action.payload.data)
      }
    };
  }
  if (contentMunicipalityLoad.failure.match(action)) {
    const { error } = action.payload;
    return {
      ...state,
      municipality: {
        codiceCatastale: pot.toError(codiceCatastale, error),
        data: pot.toError(data, error)
      }
    };
  }
  if (loadContextualHelpData.request.match(action)) {
    return { ...state, contextualHelp: pot.toLoading(state.contextualHelp) };
  }
  if (loadContextualHelpData.success.match(action)) {
    return { ...state, contextualHelp: pot.some(action.payload) };
  }
  if (loadContextualHelpData.failure.match(action)) {
    return { ...state, contextualHelp: pot.toError(state.contextualHelp, action.payload) };
  }
  if (loadIdps.request.match(action)) {
    return { ...state, idps: remoteLoading };
  }
  if (loadIdps.success.match(action)) {
    return { ...state, idps: remoteReady(action.payload) };
  }
  if (loadIdps.failure.match(action)) {
    return { ...state, idps: remoteError(action.payload) };
  }
  return clearCache.match(action)
    ? {
        ...state,
        municipality: initialContentState.municipality,
        contextualHelp: initialContentState.contextualHelp
      }
    : state;
};

export const contentAfterLogout = ({ contextualHelp }: ContentState): ContentState => ({
  ...initialContentState,
  contextualHelp
});

export const contextualHelpDataSelector = (state: GlobalState) => state.content.contextualHelp;
export const idpsStateSelector = (state: GlobalState) => state.content.idps;
export const idpsRemoteValueSelector = idpsStateSelector;

export const idpContextualHelpDataFromIdSelector = (id?: string) =>
  createSelector(contextualHelpDataSelector, help => {
    const providers = pot.isSome(help) ? help.value[getRemoteLocale()].idps : undefined;
    return O.fromNullable(id === undefined ? undefined : providers?.[id as keyof IdpData]);
  });

const helpOfRoute = (
  help: pot.Pot<ContextualHelp, Error>,
  route: string | undefined
): pot.Pot<O.Option<ScreenCHData>, Error> =>
  pot.map(help, document =>
    O.fromNullable(
      document[getRemoteLocale()].screens.find(
        ({ route_name }) => route_name.toLowerCase() === route?.toLowerCase()
      )
    )
  );

export const getContextualHelpDataFromRouteSelector = (route?: string) =>
  createSelector(contextualHelpDataSelector, help => helpOfRoute(help, route));
