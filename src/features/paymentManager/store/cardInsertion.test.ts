import {
  type CardInsertionState,
  creditCardInsertionReducer,
  MAX_HISTORY_LENGTH
} from "./cardInsertion";
import { addCreditCardOutcomeCode } from "./outcomeCodes";
import {
  addCreditCardWebViewEnd,
  addWalletCreditCardFailure,
  addWalletCreditCardRequest,
  addWalletCreditCardSuccess,
  addWalletNewCreditCardSuccess,
  type NewCreditCard
} from "./walletsActions";

const adding = (hashedPan: number) =>
  addWalletCreditCardRequest({
    creditcard: {
      type: "CREDIT_CARD",
      creditCard: {
        hashedPan: `${hashedPan}`,
        blurredPan: "4042",
        expireMonth: "04",
        expireYear: "31"
      }
    },
    lookupId: "l"
  } as NewCreditCard);

const after = (...actions: ReadonlyArray<{ readonly type: string }>) =>
  actions.reduce<CardInsertionState>(creditCardInsertionReducer, []);

it("keeps the last fifteen cards, each once, the newest first", () => {
  const cards = [...Array(MAX_HISTORY_LENGTH + 1).keys()];
  const hashes = (state: CardInsertionState) => state.map(({ hashedPan }) => Number(hashedPan));
  expect(hashes(after(...cards.map(adding)))).toEqual(cards.slice(1).reverse());
  expect(hashes(after(adding(1), adding(2), adding(1), adding(1)))).toEqual([1, 2]);
});

it("tells how the last attempt went, and begins anew with the next", () => {
  const state = after(
    adding(1),
    addWalletCreditCardFailure({ kind: "GENERIC_ERROR", reason: "r" }),
    adding(1),
    addWalletCreditCardSuccess({ data: { idWallet: 7, creditCard: { brand: "VISA" } } }),
    addCreditCardOutcomeCode(undefined),
    addCreditCardWebViewEnd("EXIT_PATH"),
    addWalletNewCreditCardSuccess()
  );
  expect(state).toEqual([
    {
      hashedPan: "1",
      blurredPan: "4042",
      expireMonth: "04",
      expireYear: "31",
      startDate: expect.stringMatching(/^\d{4}-/),
      lookupId: "l",
      wallet: { idWallet: 7, brand: "VISA" },
      outcomeCode: "n/a",
      webViewCloseReason: "EXIT_PATH",
      onboardingComplete: true
    }
  ]);
  expect(after(addCreditCardOutcomeCode("0"))).toEqual([]);
});
