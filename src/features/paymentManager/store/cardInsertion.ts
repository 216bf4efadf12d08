/** The last cards that the citizen tried to add, the newest first, and how each attempt went. */
import { type Action, isAnyOf } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import { addCreditCardOutcomeCode } from "./outcomeCodes";
import {
  type AddCreditCardFailure,
  addCreditCardWebViewEnd,
  addWalletCreditCardFailure,
  addWalletCreditCardRequest,
  addWalletCreditCardSuccess,
  addWalletNewCreditCardSuccess,
  type CardTraces,
  creditCardPaymentNavigationUrls
} from "./walletsActions";

export const MAX_HISTORY_LENGTH = 15;

export interface CardInsertionAttempt extends CardTraces {
  /** ISO 8601 */
  readonly startDate: string;
  /** the bank has confirmed the card */
  readonly onboardingComplete: boolean;
  readonly lookupId?: string;
  readonly wallet?: {
    readonly idWallet: number;
    readonly idCreditCard?: number;
    readonly brand?: string;
  };
  readonly failureReason?: AddCreditCardFailure;
  readonly payNavigationUrls?: ReadonlyArray<string>;
  /** "n/a" for a page that ended without one */
  readonly outcomeCode?: string;
  readonly webViewCloseReason?: "EXIT_PATH" | "USER_ABORT";
}
export type CardInsertionState = ReadonlyArray<CardInsertionAttempt>;

const initialState: CardInsertionState = [];

/** What the action tells of the card that was tried last. */
const newsIn = (action: Action): Partial<CardInsertionAttempt> | undefined => {
  if (addWalletCreditCardSuccess.match(action)) {
    const { idWallet, creditCard } = action.payload.data;
    return { wallet: { idWallet, idCreditCard: creditCard?.id, brand: creditCard?.brand } };
  }
  if (addWalletCreditCardFailure.match(action)) {
    return { failureReason: action.payload };
  }
  if (creditCardPaymentNavigationUrls.match(action)) {
    return { payNavigationUrls: action.payload };
  }
  if (addWalletNewCreditCardSuccess.match(action)) {
    return { onboardingComplete: true };
  }
  if (addCreditCardOutcomeCode.match(action)) {
    return { outcomeCode: action.payload ?? "n/a" };
  }
  return addCreditCardWebViewEnd.match(action) ? { webViewCloseReason: action.payload } : undefined;
};

const isCitizenGone = isAnyOf(differentProfileLoggedIn, clearCache);

export const creditCardInsertionReducer = (
  state: CardInsertionState = initialState,
  action: Action
): CardInsertionState => {
  if (addWalletCreditCardRequest.match(action)) {
    const {
      creditcard: { creditCard },
      lookupId
    } = action.payload;
    const others = state.filter(({ hashedPan }) => hashedPan !== creditCard.hashedPan);
    const startDate = new Date().toISOString();
    return [{ ...creditCard, startDate, onboardingComplete: false, lookupId }, ...others].slice(
      0,
      MAX_HISTORY_LENGTH
    );
  }
  if (isCitizenGone(action)) {
    return initialState;
  }
  const [first, ...others] = state;
  const news = first && newsIn(action);
  return news ? [{ ...first, ...news }, ...others] : state;
};

export const creditCardAttemptsSelector = ({ payments }: GlobalState): CardInsertionState =>
  payments.creditCardInsertion;
