import { configureStore, Tuple } from "@reduxjs/toolkit";
import createSagaMiddleware from "redux-saga";
import { rootReducer } from "@/app/root/reducer";
import * as pot from "@/core/pot";
import type { Transaction } from "@/features/paymentManager/api/records";
import { fetchTransactionsSuccess } from "@/features/paymentManager/store/transactionsActions";
import {
  getPaymentsTransactionDetailsAction,
  walletTransactionDetailsPotSelector
} from "@/features/payments/store/transactionDetails";
import { watchPaymentsTransactionSaga } from "./transactionDetails";

it("only a payment that succeeded is found, and never the one before", () => {
  const workers = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    middleware: () => new Tuple(workers),
    devTools: false
  });
  workers.run(watchPaymentsTransactionSaga);
  const data = [
    { id: 1, idStatus: 8 },
    { id: 2, idStatus: 3 }
  ] as ReadonlyArray<Partial<Transaction>> as ReadonlyArray<Transaction>;
  store.dispatch(fetchTransactionsSuccess({ data }));
  const ask = (transactionId: number) => {
    store.dispatch(getPaymentsTransactionDetailsAction.request({ transactionId }));
    return walletTransactionDetailsPotSelector(store.getState());
  };
  const notFound = (id: number) =>
    pot.noneError({
      kind: "generic",
      value: new Error(`Transaction details not found for transaction id ${id}`)
    });
  expect([1, 2, 3].map(ask)).toEqual([pot.some(data[0]), notFound(2), notFound(3)]);
});
