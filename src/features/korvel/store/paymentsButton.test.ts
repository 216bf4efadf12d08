/*
 * Every case plays one action per notice through the real root reducer, then checks what
 * paymentsButtonStateSelector makes of the resulting state with a limit of 5. A row lists action
 * creators, and a creator's place in the row is the place of its notice among the payments. So the
 * order of a row decides which answers fall within the first five.
 */
import type { Action } from "@reduxjs/toolkit";
import type { PaymentRequestsGetResponse } from "@/api/backend/paymentRequests";
import { rootReducer } from "@/app/root/reducer";
import type { NotificationPaymentInfo } from "@/features/korvel/api/notification";
import { updatePaymentForMessage } from "@/features/messages/store/messagesActions";
import { getRptIdStringFromPayment } from "./notification";
import { paymentsButtonStateSelector } from "./paymentsButton";

const messageId = "01MAG3EQT1000000000000YGJ4";
const paymentData = {
  importoSingoloVersamento: 8733,
  codiceContestoPagamento: "0".repeat(32)
} as PaymentRequestsGetResponse;

// what became of a notice's check
type Notice = Parameters<typeof updatePaymentForMessage.request>[0];
const asked = (notice: Notice): Action => updatePaymentForMessage.request(notice);
const payable = (notice: Notice): Action =>
  updatePaymentForMessage.success({ ...notice, paymentData });
const refused = (notice: Notice): Action =>
  updatePaymentForMessage.failure({ ...notice, details: "PAA_PAGAMENTO_SCADUTO" });

it.each([
  ["hidden", "there is no notice", []],
  ["visibleLoading", "none has answered", [asked, asked]],
  ["visibleEnabled", "one can be paid", [asked, payable]],
  ["visibleEnabled", "one can't, and another may", [refused, asked]],
  ["hidden", "none of the five can be paid", Array(5).fill(refused)],
  ["visibleEnabled", "none of the first five of six can be paid", Array(6).fill(refused)],
  ["visibleLoading", "only the sixth has answered", [...Array(5).fill(asked), payable]]
])("is %s where %s", (expected, _, answers: ReadonlyArray<typeof asked>) => {
  // The index ends the notice code, which gives each notice an identifier of its own and keeps its
  // answer apart from the others'.
  const payments = answers.map(
    (_answer, index) =>
      ({
        creditorTaxId: "00000000011",
        noticeCode: `30200000000000000${index}`
      }) as NotificationPaymentInfo
  );
  // Starts from the reducer's initial state, and each answer builds on the state the one before it
  // left.
  const state = answers.reduce(
    (before, answer, index) =>
      rootReducer(
        before,
        answer({
          messageId,
          serviceId: "korvel",
          paymentId: getRptIdStringFromPayment(payments[index]!)
        })
      ),
    rootReducer(undefined, { type: "" })
  );
  // With six refusals the count, 6, is above 5, so the button stays although the five that are
  // looked at failed.
  expect(paymentsButtonStateSelector(state, messageId, payments, 5)).toBe(expected);
});
