/** The national credential wallet: what the phone can read, the wallet's instance, its credentials. */
import * as O from "fp-ts/Option";
import type { GlobalState } from "@/app/root/state";
import { fromConfig, supportsAppVersion } from "@/app/status/store/backendStatus";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import * as pot from "@/core/pot";
import { createSecureStorage } from "@/core/secureStorage";

export enum DorvanLifecycleState {
  DORVAN_LIFECYCLE_INSTALLED = 0,
  DORVAN_LIFECYCLE_OPERATIONAL = 1,
  DORVAN_LIFECYCLE_VALID = 2,
  DORVAN_LIFECYCLE_DEACTIVATED = 3
}

export interface DorvanState {
  readonly identification: {
    readonly isNfcEnabled: pot.Pot<boolean, Error>;
    readonly isCieSupported: pot.Pot<boolean, Error>;
  };
  readonly issuance: { readonly integrityKeyTag: O.Option<string> };
  readonly lifecycle: DorvanLifecycleState;
  readonly credentials: {
    readonly eid: O.Option<unknown>;
    readonly credentials: ReadonlyArray<O.Option<unknown>>;
  };
  readonly walletInstance: { readonly attestation?: string };
}

const initialState: DorvanState = {
  identification: { isNfcEnabled: pot.none, isCieSupported: pot.none },
  issuance: { integrityKeyTag: O.none },
  lifecycle: DorvanLifecycleState.DORVAN_LIFECYCLE_INSTALLED,
  credentials: { eid: O.none, credentials: [] },
  walletInstance: {}
};

export const dorvanReducer = (state: DorvanState = initialState): DorvanState => state;

/** The documents stay on the phone for the citizen who comes back. */
export const dorvanAfterLogout = ({
  issuance,
  lifecycle,
  credentials
}: DorvanState): DorvanState => ({ ...initialState, issuance, lifecycle, credentials });

const secureStorage = createSecureStorage();

export const dorvanPersistConfigs: ReadonlyArray<PersistConfig> = [
  {
    path: ["features", "dorvan"],
    key: "dorvan",
    storage: keyValueStorage,
    whitelist: ["issuance", "lifecycle"]
  },
  {
    path: ["features", "dorvan", "credentials"],
    key: "dorvanCredentials",
    storage: secureStorage,
    version: 1
  },
  {
    path: ["features", "dorvan", "walletInstance"],
    key: "dorvanWalletInstance",
    storage: secureStorage
  }
];

/** The citizen's identity is in the wallet. */
export const dorvanLifecycleIsValidSelector = ({ features: { dorvan } }: GlobalState): boolean =>
  O.isSome(dorvan.issuance.integrityKeyTag) && O.isSome(dorvan.credentials.eid);
/** No document besides the identity. */
export const dorvanIsWalletEmptySelector = ({ features: { dorvan } }: GlobalState): boolean =>
  !dorvan.credentials.credentials.some(O.isSome);

export const isDorvanEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ dorvan }) => supportsAppVersion(dorvan.min_app_version) && dorvan.enabled) ??
  false;
