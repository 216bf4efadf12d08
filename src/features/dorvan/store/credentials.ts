/** The citizen's identity, and at most one document of each other type. */
import { createReducer, createSelector } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import type { GlobalState } from "@/app/root/state";
import { createEncryptedStorage } from "@/app/store/encryptedStorage";
import type { PersistConfig, StoredRecord } from "@/app/store/persistence";
import { isRecord, toIndexed } from "@/core/collections";
import { getFiscalCodeFromCredential } from "@/features/dorvan/api/claims";
import { CredentialType, type StoredCredential } from "@/features/dorvan/api/credential";
import { decode } from "@/walletProtocol/sdJwt/sdJwt";
import {
  dorvanCredentialsRemove,
  dorvanCredentialsStatusUpdated,
  dorvanCredentialsStore,
  dorvanLifecycleStoresReset
} from "./dorvanActions";

export interface DorvanCredentialsState {
  readonly eid: O.Option<StoredCredential>;
  /** in the order in which their types first came */
  readonly credentials: ReadonlyArray<O.Option<StoredCredential>>;
}

export const dorvanCredentialsInitialState: DorvanCredentialsState = {
  eid: O.none,
  credentials: []
};

const present = (credentials: DorvanCredentialsState["credentials"]) =>
  credentials.flatMap(credential => (O.isSome(credential) ? [credential.value] : []));

const typeOf = ({ credentialType }: StoredCredential) => credentialType;

const stored = (
  state: DorvanCredentialsState,
  added: ReadonlyArray<StoredCredential>
): DorvanCredentialsState => {
  const { [CredentialType.PID]: eid, ...others } = toIndexed(added, typeOf);
  if (!eid && O.isNone(state.eid)) {
    // no document without the identity to which it belongs
    return state;
  }
  const credentials = { ...toIndexed(present(state.credentials), typeOf), ...others };
  return {
    eid: eid ? O.some(eid) : state.eid,
    credentials: Object.values(credentials).map(credential => O.some(credential))
  };
};

export const dorvanCredentialsReducer = createReducer(dorvanCredentialsInitialState, builder =>
  builder
    .addCase(dorvanCredentialsStore, (state, { payload }) =>
      stored(state as DorvanCredentialsState, payload)
    )
    .addCase(dorvanCredentialsRemove, ({ eid, credentials }, { payload }) => ({
      eid,
      credentials: credentials.filter(
        each => O.isSome(each) && each.value.credentialType !== payload.credentialType
      )
    }))
    .addCase(dorvanCredentialsStatusUpdated, ({ eid, credentials }, { payload }) => ({
      eid,
      credentials: credentials.map(
        O.map(credential => {
          const update = payload.find(({ keyTag }) => keyTag === credential.keyTag);
          return update
            ? { ...credential, storedStatusAttestation: update.storedStatusAttestation }
            : credential;
        })
      )
    }))
    .addCase(dorvanLifecycleStoresReset, () => dorvanCredentialsInitialState)
);

type Change = (credential: StoredRecord) => StoredRecord;

/** A record that can't be changed stays as it is, and doesn't stop the change of the others. */
const toEach =
  (change: Change) =>
  ({ eid, credentials, ...others }: StoredRecord): StoredRecord => {
    const changed = (option: unknown) => {
      if (!isRecord(option) || !isRecord(option.value)) {
        return option;
      }
      return O.some(change(option.value));
    };
    return {
      ...others,
      eid: changed(eid),
      credentials: Array.isArray(credentials) ? credentials.map(changed) : []
    };
  };

const toIso = (seconds: number) => new Date(seconds * 1000).toISOString();

const timesOf = (credential: unknown) => {
  try {
    const { sdJwt, disclosures } = decode(String(credential));
    const issuedAt = disclosures.find(({ decoded: [, name] }) => name === "iat")?.decoded[2];
    return {
      expiration: toIso(sdJwt.payload.exp),
      ...(typeof issuedAt === "number" && { issuedAt: toIso(issuedAt) })
    };
  } catch {
    return {};
  }
};

export const CURRENT_REDUX_DORVAN_CREDENTIALS_STORE_VERSION = 1;

export const dorvanCredentialsStateMigrations = {
  0: toEach(credential => ({ ...credential, storedStatusAttestation: undefined })),
  1: toEach(credential => ({ ...credential, jwt: timesOf(credential.credential) }))
};

export const dorvanCredentialsPersistConfig: PersistConfig = {
  path: ["features", "dorvan", "credentials"],
  key: "dorvanCredentials",
  // the citizen waits until it is stored, and photos and documents make it megabytes long
  urgent: true,
  storage: createEncryptedStorage(),
  version: CURRENT_REDUX_DORVAN_CREDENTIALS_STORE_VERSION,
  migrations: dorvanCredentialsStateMigrations
};

export const dorvanCredentialsSelector = ({ features }: GlobalState): DorvanCredentialsState =>
  features.dorvan.credentials;

export const dorvanCredentialsEidSelector = (state: GlobalState): O.Option<StoredCredential> =>
  dorvanCredentialsSelector(state).eid;

/** Those besides the identity. */
export const dorvanDocumentsSelector = createSelector(
  (state: GlobalState) => dorvanCredentialsSelector(state).credentials,
  present
);

type ByType = Readonly<Record<string, O.Option<StoredCredential>>>;

/** The identity comes first, held or not. */
export const dorvanCredentialsByTypeSelector = createSelector(
  dorvanCredentialsSelector,
  ({ eid, credentials }): ByType => ({
    [CredentialType.PID]: eid,
    ...Object.fromEntries(
      present(credentials).map(credential => [credential.credentialType, O.some(credential)])
    )
  })
);

export const dorvanCredentialByTypeSelector =
  (credentialType: string) =>
  (state: GlobalState): O.Option<StoredCredential> => {
    const credentials = dorvanCredentialsByTypeSelector(state);
    // links may name any type, even "constructor"
    return (Object.hasOwn(credentials, credentialType) && credentials[credentialType]) || O.none;
  };
/** @public */
export const dorvanCredentialsTypesSelector = createSelector(
  dorvanCredentialsByTypeSelector,
  Object.keys
);

export const selectFiscalCodeFromEid = createSelector(dorvanCredentialsEidSelector, eid =>
  getFiscalCodeFromCredential(O.toUndefined(eid))
);

/** No document besides the identity. */
export const dorvanIsWalletEmptySelector = (state: GlobalState): boolean =>
  dorvanDocumentsSelector(state).length === 0;
