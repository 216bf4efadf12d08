/** Past payments, and the providers that took them. */
import { call, put } from "typed-redux-saga";
import {
  fetchPsp,
  fetchTransactionFailure,
  type fetchTransactionRequest,
  fetchTransactionSuccess,
  fetchTransactionsFailure,
  type fetchTransactionsRequest,
  fetchTransactionsSuccess
} from "@/features/paymentManager/store/transactionsActions";
import { conclude, outcomeOf, type PaymentManager } from "./outcome";

export function* fetchTransactionsRequestHandler(
  paymentManager: PaymentManager,
  { payload }: ReturnType<typeof fetchTransactionsRequest>
) {
  const { client } = paymentManager;
  yield* put(
    yield* outcomeOf(
      paymentManager,
      access => client.getTransactions({ ...access, start: payload.start }),
      {
        answers: { 200: fetchTransactionsSuccess },
        failure: error => fetchTransactionsFailure(error, payload)
      }
    )
  );
}

export function* fetchTransactionRequestHandler(
  paymentManager: PaymentManager,
  { payload: id }: ReturnType<typeof fetchTransactionRequest>
) {
  const { client } = paymentManager;
  yield* put(
    yield* outcomeOf(paymentManager, access => client.getTransaction({ ...access, id }), {
      answers: { 200: ({ data }) => fetchTransactionSuccess(data) },
      failure: fetchTransactionFailure
    })
  );
}

export function* fetchPspRequestHandler(
  paymentManager: PaymentManager,
  { payload }: ReturnType<typeof fetchPsp.request>
) {
  const { client } = paymentManager;
  const { idPsp } = payload;
  const outcome = yield* outcomeOf(
    paymentManager,
    access => client.getPsp({ ...access, id: idPsp }),
    {
      answers: { 200: ({ data }) => fetchPsp.success({ idPsp, psp: data }) },
      failure: error => fetchPsp.failure({ idPsp, error })
    }
  );
  yield* call(conclude, outcome, fetchPsp, payload);
}
