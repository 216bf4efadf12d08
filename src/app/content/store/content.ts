/** What the app reads from the content repository for its own screens. */
import { combineReducers, createReducer, createSelector } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import type { Municipality } from "@/api/content/client";
import type { ContextualHelp, IdpData, ScreenCHData } from "@/api/content/contextualHelp";
import type { GlobalState } from "@/app/root/state";
import { loadedBy, remoteLoadedBy } from "@/app/store/loaded";
import { currentRouteSelector } from "@/app/store/navigation";
import * as pot from "@/core/pot";
import { isReady } from "@/core/remoteValue";
import { clearCache } from "@/features/profile/store/profileActions";
import { getRemoteLocale } from "@/i18n/locale";
import { contentMunicipalityLoad, loadContextualHelpData, loadIdps } from "./contentActions";
import { idps } from "./idps";

interface MunicipalityState {
  readonly codiceCatastale: pot.Pot<string, Error>;
  readonly data: pot.Pot<Municipality, Error>;
}
const noMunicipality: MunicipalityState = { codiceCatastale: pot.none, data: pot.none };

export const contentReducer = combineReducers({
  municipality: createReducer(noMunicipality, builder =>
    builder
      .addCase(contentMunicipalityLoad.request, ({ codiceCatastale, data }) => ({
        codiceCatastale: pot.toLoading(codiceCatastale),
        data: pot.toLoading(data)
      }))
      .addCase(contentMunicipalityLoad.success, (_, { payload: { codiceCatastale, data } }) => ({
        codiceCatastale: pot.some(codiceCatastale),
        data: pot.some(data)
      }))
      .addCase(
        contentMunicipalityLoad.failure,
        ({ codiceCatastale, data }, { payload: { error } }) => ({
          codiceCatastale: pot.toError(codiceCatastale, error),
          data: pot.toError(data, error)
        })
      )
      .addCase(clearCache, () => noMunicipality)
  ),
  contextualHelp: loadedBy(loadContextualHelpData),
  idps: remoteLoadedBy(loadIdps)
});
/** @public */
export const contentSelector = (state: GlobalState) => state.content;
/** @public */
export const municipalitySelector = (state: GlobalState) => state.content.municipality;
export type ContentState = ReturnType<typeof contentReducer>;
export const initialContentState = contentReducer(undefined, { type: "INITIAL_STATE" });

export const contextualHelpDataSelector = (state: GlobalState) => state.content.contextualHelp;
export const idpsStateSelector = (state: GlobalState) => state.content.idps;
export const idpsRemoteValueSelector = idpsStateSelector;
/** The providers to offer: the remote list once it is there, until then the built-in one. */
export const idpsSelector = createSelector(idpsRemoteValueSelector, remote =>
  isReady(remote) ? remote.value.items : idps
);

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
/** @public */
export const screenContextualHelpDataSelector = createSelector(
  contextualHelpDataSelector,
  currentRouteSelector,
  helpOfRoute
);
