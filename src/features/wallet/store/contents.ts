/** What the citizen keeps with others than this phone, and whether the wallet knows of it. */
import type { Action } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import { dodDetailSelector, youthCard } from "@/features/bonus/store/dod";
import { noDodCard } from "@/features/bonus/store/dodActions";
import { paymentsWalletUserMethodsSelector, savedMethods } from "@/features/payments/store/methods";
import { isVarekTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { initiatives } from "@/features/varek/store/wallet";
import { varekWalletInitiativeListSelector } from "@/features/varek/store/walletSelectors";

type Content = pot.Pot<unknown, unknown>;

const contentsOf = (state: GlobalState): ReadonlyArray<readonly [Content, () => Action]> => [
  [paymentsWalletUserMethodsSelector(state), savedMethods.request],
  [dodDetailSelector(state), youthCard.request],
  // nobody asks for them otherwise
  ...(isVarekTestEnabledSelector(state)
    ? [[varekWalletInitiativeListSelector(state), initiatives.request] as const]
    : [])
];

/** To have no card is an answer. */
const isUnknown = (content: Content) =>
  pot.isNone(content) && pot.isError(content) && content.error !== noDodCard;

/** What couldn't be loaded, as the requests that ask for it again. */
export const missingContentsOf = (state: GlobalState) =>
  contentsOf(state).flatMap(([content, request]) => (isUnknown(content) ? [request] : []));

export const isWalletIncompleteSelector = (state: GlobalState) =>
  contentsOf(state).some(([content]) => isUnknown(content));
export const isWalletAwaitedSelector = (state: GlobalState) =>
  contentsOf(state).some(([content]) => pot.isNone(content) && !pot.isError(content));
