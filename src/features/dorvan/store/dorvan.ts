/** The national credential wallet: what the phone can read, the wallet's instance, its documents. */
import { combineReducers, createReducer, isAnyOf } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import type { GlobalState } from "@/app/root/state";
import { fromConfig, supportsAppVersion } from "@/app/status/store/backendStatus";
import { loadedBy } from "@/app/store/loaded";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import * as pot from "@/core/pot";
import { createSecureStorage } from "@/core/secureStorage";
import type { BegunIdentification } from "@/features/dorvan/machine/eidIssuanceMachine";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import {
  dorvanCredentialsEidSelector,
  dorvanCredentialsPersistConfig,
  dorvanCredentialsReducer
} from "./credentials";
import {
  DorvanLifecycleState,
  dorvanCieIsSupported,
  dorvanIdentificationAnswered,
  dorvanIdentificationBegun,
  dorvanIdentificationEnded,
  dorvanKeysDeleted,
  dorvanKeysMade,
  dorvanLifecycleStateUpdated,
  dorvanLifecycleStoresReset,
  dorvanNfcIsEnabled,
  dorvanRemoveIntegrityKeyTag,
  dorvanStoreIntegrityKeyTag,
  dorvanWalletInstanceAttestationStore
} from "./dorvanActions";
import { isDorvanTrialActiveSelector } from "./trialSystem";

interface DorvanIssuanceState {
  /** of the hardware key by which the wallet provider knows this phone */
  readonly integrityKeyTag: O.Option<string>;
}
interface DorvanWalletInstanceState {
  readonly attestation?: string;
  /** by the attestation's key: of no use without it */
  readonly identification?: BegunIdentification;
}

const identificationReducer = combineReducers({
  isNfcEnabled: loadedBy(dorvanNfcIsEnabled),
  isCieSupported: loadedBy(dorvanCieIsSupported)
});
export const dorvanIdentificationInitialState = identificationReducer(undefined, {
  type: "INITIAL_STATE"
});
export const dorvanIssuanceInitialState: DorvanIssuanceState = { integrityKeyTag: O.none };
export const dorvanWalletInstanceInitialState: DorvanWalletInstanceState = {};
const noKeys: ReadonlyArray<string> = [];
const firstState = DorvanLifecycleState.DORVAN_LIFECYCLE_INSTALLED as DorvanLifecycleState;

export const dorvanReducer = combineReducers({
  identification: identificationReducer,
  issuance: createReducer(dorvanIssuanceInitialState, builder =>
    builder
      .addCase(dorvanStoreIntegrityKeyTag, (_, { payload }) => ({
        integrityKeyTag: O.some(payload)
      }))
      .addCase(dorvanRemoveIntegrityKeyTag, () => dorvanIssuanceInitialState)
      .addCase(dorvanLifecycleStoresReset, () => dorvanIssuanceInitialState)
  ),
  lifecycle: createReducer(firstState, builder =>
    builder
      .addCase(dorvanLifecycleStateUpdated, (_, { payload }) => payload)
      .addCase(dorvanLifecycleStoresReset, () => firstState)
  ),
  credentials: dorvanCredentialsReducer,
  walletInstance: createReducer(dorvanWalletInstanceInitialState, builder =>
    builder
      .addCase(dorvanWalletInstanceAttestationStore, (state, { payload }) => {
        // an identification that was answered stays: the citizen has to read that it has failed
        if (payload !== state.attestation && !state.identification?.callbackUrl) {
          state.identification = undefined;
        }
        state.attestation = payload;
      })
      .addCase(dorvanIdentificationEnded, state => {
        state.identification = undefined;
      })
      .addCase(dorvanLifecycleStoresReset, () => dorvanWalletInstanceInitialState)
      // of no use to another citizen; who logs in again goes on with their identification
      .addCase(differentProfileLoggedIn, () => dorvanWalletInstanceInitialState)
      .addMatcher(
        isAnyOf(dorvanIdentificationBegun, dorvanIdentificationAnswered),
        (state, { payload }) => {
          state.identification = payload;
        }
      )
  ),
  /** of every key in the phone's key store that was made for the wallet */
  keyTags: createReducer(noKeys, builder =>
    builder
      .addCase(dorvanKeysMade, (tags, { payload }) => [...new Set([...tags, ...payload])])
      .addCase(dorvanKeysDeleted, (tags, { payload }) => tags.filter(tag => !payload.includes(tag)))
  )
});

export type DorvanState = ReturnType<typeof dorvanReducer>;

/** The documents stay on the phone for the citizen who comes back. */
export const dorvanWithoutSession = ({
  issuance,
  lifecycle,
  credentials,
  keyTags
}: DorvanState): DorvanState => ({
  identification: dorvanIdentificationInitialState,
  issuance,
  lifecycle,
  credentials,
  keyTags,
  walletInstance: dorvanWalletInstanceInitialState
});

export const walletInstanceEntry = "dorvanWalletInstance";

export const dorvanPersistConfigs: ReadonlyArray<PersistConfig> = [
  {
    path: ["features", "dorvan"],
    key: "dorvan",
    storage: keyValueStorage,
    whitelist: ["issuance", "lifecycle", "keyTags"]
  },
  dorvanCredentialsPersistConfig,
  {
    path: ["features", "dorvan", "walletInstance"],
    key: walletInstanceEntry,
    storage: createSecureStorage()
  }
];

/** the stored entries without which a document is gone after a restart */
export const walletEntries: ReadonlyArray<string> = ["dorvanCredentials", "dorvan"];

const selectDorvan = ({ features }: GlobalState) => features.dorvan;

export const dorvanIsNfcEnabledSelector = (state: GlobalState) =>
  pot.getOrElse(selectDorvan(state).identification.isNfcEnabled, false);
export const dorvanIsCieSupportedSelector = (state: GlobalState) =>
  pot.getOrElse(selectDorvan(state).identification.isCieSupported, false);

export const dorvanIntegrityKeyTagSelector = (state: GlobalState) =>
  selectDorvan(state).issuance.integrityKeyTag;
export const dorvanWalletInstanceAttestationSelector = (state: GlobalState) =>
  selectDorvan(state).walletInstance.attestation;
export const dorvanIdentificationSelector = (state: GlobalState) =>
  selectDorvan(state).walletInstance.identification;

export const dorvanKeyTagsSelector = (state: GlobalState) => selectDorvan(state).keyTags;

export const dorvanLifecycleSelector = (state: GlobalState) => selectDorvan(state).lifecycle;

const isIn = (state: GlobalState, lifecycle: DorvanLifecycleState) =>
  dorvanLifecycleSelector(state) === lifecycle;
const hasKeyTag = (state: GlobalState) => O.isSome(dorvanIntegrityKeyTagSelector(state));

export const dorvanLifecycleIsInstalledSelector = (state: GlobalState): boolean =>
  isIn(state, DorvanLifecycleState.DORVAN_LIFECYCLE_INSTALLED) && !hasKeyTag(state);
export const dorvanLifecycleIsOperationalSelector = (state: GlobalState): boolean =>
  isIn(state, DorvanLifecycleState.DORVAN_LIFECYCLE_OPERATIONAL) && hasKeyTag(state);
/** The citizen's identity is in the wallet. */
export const dorvanLifecycleIsValidSelector = (state: GlobalState): boolean =>
  isIn(state, DorvanLifecycleState.DORVAN_LIFECYCLE_VALID) &&
  hasKeyTag(state) &&
  O.isSome(dorvanCredentialsEidSelector(state));
export const dorvanLifecycleIsOperationalOrValid = (state: GlobalState): boolean =>
  dorvanLifecycleIsOperationalSelector(state) || dorvanLifecycleIsValidSelector(state);

export const isDorvanEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ dorvan }) => supportsAppVersion(dorvan.min_app_version) && dorvan.enabled) ??
  false;
/** The citizen takes part in the pilot programme, and the wallet runs. */
export const isDorvanAvailableSelector = (state: GlobalState) =>
  isDorvanTrialActiveSelector(state) && isDorvanEnabledSelector(state);
/** It holds the citizen's identity, so that documents can be added. */
export const isDorvanActivatedSelector = (state: GlobalState) =>
  isDorvanAvailableSelector(state) && dorvanLifecycleIsValidSelector(state);
/** The citizen may activate it. */
export const isDorvanOfferedSelector = (state: GlobalState) =>
  isDorvanAvailableSelector(state) && !dorvanLifecycleIsValidSelector(state);
