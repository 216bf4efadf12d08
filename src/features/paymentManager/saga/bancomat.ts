/*
 * Searches the banks for the citizen's cards and adds a chosen one to the wallet. Each request
 * action starts a handler that calls the payment manager's client and ends in the success or
 * failure of the same action group. The search puts its outcome itself, while the addition leaves
 * that to addFoundMethod.
 */
import { put } from "typed-redux-saga";
import { takeLatest } from "@/app/saga/watch";
import { getNetworkError } from "@/core/errors";
import { isRawBancomat } from "@/features/paymentManager/api/methodKinds";
import {
  addBancomatToWallet,
  searchUserPans
} from "@/features/paymentManager/store/bancomatActions";
import { addFoundMethod } from "./foundMethods";
import { outcomeOf, type PaymentManager } from "./outcome";

function* handleLoadPans(
  paymentManager: PaymentManager,
  { payload: abi }: ReturnType<typeof searchUserPans.request>
) {
  const { client } = paymentManager;
  const { success, failure } = searchUserPans;
  yield* put(
    yield* outcomeOf(paymentManager, access => client.getPans({ ...access, abi }), {
      answers: {
        // The body holds data within data, and both levels may be absent: an empty body still
        // gives no cards and no messages.
        200: ({ data: { data: cards = [], messages = [] } = {} }) => success({ cards, messages })
      },
      failure: error => failure(getNetworkError(error)),
      insists: true
    })
  );
}

function* handleAddPan(
  paymentManager: PaymentManager,
  { payload: card }: ReturnType<typeof addBancomatToWallet.request>
) {
  const { client } = paymentManager;
  const { success, failure } = addBancomatToWallet;
  // Errors go to failure as they are here, whereas the search above turns them into network errors
  // first.
  yield* addFoundMethod(paymentManager, {
    ask: access => client.addPans({ ...access, body: { data: { data: [card] } } }),
    isOfKind: isRawBancomat,
    hash: card.hpan,
    notFound: "cannot find added bancomat in wallets list response",
    success,
    failure
  });
}

export function* watchBancomatSaga(paymentManager: PaymentManager) {
  yield* takeLatest(searchUserPans.request, handleLoadPans, paymentManager);
  yield* takeLatest(addBancomatToWallet.request, handleAddPan, paymentManager);
}
