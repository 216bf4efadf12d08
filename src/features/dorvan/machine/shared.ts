/** What the steps of both issuance machines have in common. */
import type { Store } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { DeferredPromise } from "@/core/deferred";
import { NotStoredError } from "@/features/dorvan/issuanceFailures";
import { isWalletInstanceGone } from "@/features/dorvan/saga/walletInstance";
import { walletEntries } from "@/features/dorvan/store/dorvan";
import {
  dorvanLifecycleWalletReset,
  dorvanWalletInstanceAttestationStore,
  dorvanWalletInstanceRequest,
  type WalletInstanceRequest
} from "@/features/dorvan/store/dorvanActions";
import { DorvanSessionExpiredError, outlastsIssuance } from "@/features/dorvan/walletProvider";
import { NavigationService } from "@/navigation/service/NavigationService";
import { appState } from "@/platform/appState";
import { checkCurrentSession } from "@/session/store/authenticationActions";
import { isCoveredSelector } from "@/session/store/identification";
import { isStored } from "@/ui/storing";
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

/** What the citizen has just taken into the wallet, and what the wallet itself needs to be known again. */
export const waitUntilStored = async ({ dispatch }: AppStore): Promise<void> => {
  if (!(await isStored(dispatch, walletEntries))) {
    throw new NotStoredError();
  }
};

const stackInFront = () => {
  const state = NavigationService.getNavigator().getRootState();
  return state?.routes[state.index]?.key;
};

/**
 * Gives a function that waits until the wallet, in front now, is in front again and the app unlocked. Otherwise a
 * browser or another app could open over the prompt for the code, or over what a notification has led to.
 */
export const whenInFront = (store: AppStore, signal: AbortSignal) => {
  const stack = stackInFront();
  const isAway = () =>
    appState.current() !== "active" ||
    isCoveredSelector(store.getState()) ||
    stackInFront() !== stack;
  return async () => {
    while (isAway() && !signal.aborted) {
      // who returns after a while is asked for the code in the same moment, before this goes on
      await new Promise<void>(resolve => {
        const stop = store.subscribe(() => {
          stop();
          resolve();
        });
      });
    }
  };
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
