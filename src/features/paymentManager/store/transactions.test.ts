import type { Action } from "@reduxjs/toolkit";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import type { Transaction } from "@/features/paymentManager/api/records";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import {
  areMoreTransactionsAvailable,
  getTransactionsLoadedLength,
  isPaymentsLegacyTransactionsEmptySelector,
  latestTransactionsSelector,
  nextTransactionsStartSelector
} from "./transactions";
import {
  clearTransactions,
  fetchTransactionsFailure,
  fetchTransactionsRequestWithExpBackoff,
  fetchTransactionsSuccess
} from "./transactionsActions";

const transaction = (id: number, more: Partial<Transaction> = {}) =>
  ({
    id,
    created: new Date(2024, 0, id),
    statusMessage: "Confermato",
    idStatus: 8,
    ...more
  }) as Transaction;
const many = (length: number) => Array.from({ length }, (_, index) => transaction(index + 1));
const page = (data: ReadonlyArray<Transaction>, total?: number) =>
  fetchTransactionsSuccess({ data, total });

const after = (...actions: ReadonlyArray<Action>) =>
  actions.reduce<GlobalState>(rootReducer, rootReducer(undefined, { type: "start" }));
const listed = (state: GlobalState) =>
  pot.toUndefined(latestTransactionsSelector(state))?.map(({ id }) => id);

it.each<[string, Partial<Transaction>, boolean]>([
  ["confirmed", { idStatus: 9 }, true],
  ["failed", { idStatus: 3 }, false],
  ["without a status", { idStatus: undefined }, false],
  ["accounted after a failure", { idStatus: 3, accountingStatus: 1 }, true],
  ["not accounted", { accountingStatus: 2 }, false],
  ["refused", { statusMessage: "rifiutato" }, false]
])("a payment that was %s is counted, and listed if it succeeded", (_, more, isListed) => {
  const state = after(page([transaction(1, more)], 1));
  expect(getTransactionsLoadedLength(state)).toBe(1);
  expect(listed(state)).toEqual(isListed ? [1] : []);
  expect(isPaymentsLegacyTransactionsEmptySelector(state)).toBe(!isListed);
});

it("pages are merged, the newest payment first", () => {
  const changed = transaction(2, { created: new Date(2025, 0, 1) });
  const state = after(page(many(3), 4), page([changed, transaction(4)], 4));
  expect(listed(state)).toEqual([2, 4, 3, 1]);
});

it.each([
  [20, 25, true],
  [25, 25, false],
  [20, undefined, false],
  [500, 1200, false]
])("with %i loaded of %s there are more: %s", (loaded, total, expected) => {
  expect(areMoreTransactionsAvailable(after(page(many(loaded), total)))).toBe(expected);
});

it("a failure takes nothing away, and tells nobody that there was nothing", () => {
  const failure = fetchTransactionsFailure(new Error("offline"));
  const again = fetchTransactionsRequestWithExpBackoff({ start: 0 });
  expect(isPaymentsLegacyTransactionsEmptySelector(after(again, failure))).toBe(false);
  const state = after(page(many(2), 3), again, failure);
  expect(listed(state)).toEqual([2, 1]);
  expect(areMoreTransactionsAvailable(state)).toBe(true);
});

it("a page that didn't come is the next to ask for", () => {
  const again = fetchTransactionsRequestWithExpBackoff({ start: 0 });
  const failed = after(page(many(2), 9), again, fetchTransactionsFailure(new Error("offline")));
  expect(nextTransactionsStartSelector(failed)).toBe(0);
  const state = [again, page([transaction(3)], 10)].reduce<GlobalState>(rootReducer, failed);
  expect([listed(state), nextTransactionsStartSelector(state)]).toEqual([[3, 2, 1], 3]);
});

it.each([clearTransactions(), clearCache(), differentProfileLoggedIn({ isNewInstall: true })])(
  "$type leaves no payment of the former citizen",
  action => {
    expect(after(page(many(2), 3), action).wallet.transactions).toEqual(
      after().wallet.transactions
    );
  }
);
