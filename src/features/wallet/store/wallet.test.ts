import type { Action } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import { dodDetails, dodRequestActivation } from "@/features/bonus/store/dodActions";
import type { StoredCredential } from "@/features/dorvan/api/credential";
import {
  DorvanLifecycleState,
  dorvanCredentialsStatusUpdated,
  dorvanCredentialsStore
} from "@/features/dorvan/store/dorvanActions";
import {
  getPaymentsWalletUserMethods,
  paymentsStartOnboardingAction
} from "@/features/payments/store/methodsActions";
import { varekJoined } from "@/features/varek/store/initiativeActions";
import { varekWalletGet } from "@/features/varek/store/walletActions";
import { selectWalletCategoryFilter } from "./wallet";
import { walletAddCards, walletSetCategoryFilter } from "./walletActions";

const document = { credentialType: "MDL" } as StoredCredential;
const held = O.some(document);

it.each([
  ["without an identity", O.none, [held], undefined],
  ["with nothing besides the identity", held, [O.none], undefined],
  ["with a document", held, [held], "other"]
])("a section can be chosen only from two: %s", (_, eid, credentials, expected) => {
  const { features, ...state } = rootReducer(undefined, walletSetCategoryFilter("other"));
  const dorvan = {
    ...features.dorvan,
    lifecycle: DorvanLifecycleState.DORVAN_LIFECYCLE_VALID,
    issuance: { integrityKeyTag: O.some("key") },
    credentials: { eid, credentials }
  };
  expect(selectWalletCategoryFilter({ ...state, features: { ...features, dorvan } })).toBe(
    expected
  );
});

it.each<[string, "all" | "other", Action]>([
  ["a document is added", "all", dorvanCredentialsStore([document])],
  ["the youth card is asked for", "all", dodRequestActivation()],
  [
    "a payment method is added at its provider",
    "all",
    paymentsStartOnboardingAction.success({ redirectUrl: "https://wallet.example" })
  ],
  ["an initiative is joined", "all", varekJoined()],
  ["documents are checked", "other", dorvanCredentialsStatusUpdated([])],
  ["the youth card is read", "other", dodDetails.success({ status: "PENDING" })],
  ["payment methods are read", "other", getPaymentsWalletUserMethods.success({ wallets: [] })],
  ["initiatives are read", "other", varekWalletGet.success({ initiativeList: [] })],
  ["cards come", "other", walletAddCards([])]
])("when %s the wallet shows: %s", (_, expected, action) => {
  const state = [walletSetCategoryFilter("other"), action].reduce<GlobalState | undefined>(
    rootReducer,
    undefined
  );
  expect(state?.features.wallet.preferences.categoryFilter ?? "all").toBe(expected);
});
