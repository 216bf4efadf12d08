/** What the steps of both issuance machines have in common. */
import type { Store } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { DeferredPromise } from "@/core/deferred";
import { isWalletInstanceGone } from "@/features/dorvan/saga/walletInstance";
import {
  dorvanLifecycleWalletReset,
  dorvanWalletInstanceAttestationStore,
  dorvanWalletInstanceRequest,
  type WalletInstanceRequest
} from "@/features/dorvan/store/dorvanActions";
import { DorvanSessionExpiredError, outlastsIssuance } from "@/features/dorvan/walletProvider";
import { checkCurrentSession } from "@/session/store/authenticationActions";
import { errorOf } from "./events";

export type AppStore = Store<GlobalState>;

interface Snapshot {
  readonly context: { readonly walletInstanceAttestation?: string };
  readonly event: object;
}

export function required<T>(value: T | undefined, name: string): T {
  if (value === undefined) {
    throw new Error(`${name} is undefined`);
  }
  return value;
}

/** The session belongs to the workers: they ask the wallet provider. */
export const askWalletProvider = (
  store: AppStore,
  operation: WalletInstanceRequest["operation"]
): Promise<string> => {
  const { e1: result, e2: onSuccess, e3: onFailure } = DeferredPromise<string>();
  store.dispatch(dorvanWalletInstanceRequest({ operation, onSuccess, onFailure }));
  return result;
};

export const sharedGuards = {
  isSessionExpired: ({ event }: Snapshot) => errorOf(event) instanceof DorvanSessionExpiredError,
  isWalletInstanceGone: ({ event }: Snapshot) => isWalletInstanceGone(errorOf(event)),
  hasValidWalletInstanceAttestation: ({ context: { walletInstanceAttestation } }: Snapshot) =>
    walletInstanceAttestation !== undefined && outlastsIssuance(walletInstanceAttestation)
};

export const sharedActions = (store: AppStore) => ({
  handleSessionExpired: () => {
    store.dispatch(checkCurrentSession.success({ isSessionValid: false }));
  },
  forgetWalletInstance: () => {
    store.dispatch(dorvanLifecycleWalletReset());
  },
  storeWalletInstanceAttestation: ({ context }: Snapshot) => {
    store.dispatch(
      dorvanWalletInstanceAttestationStore(
        required(context.walletInstanceAttestation, "walletInstanceAttestation")
      )
    );
  }
});
