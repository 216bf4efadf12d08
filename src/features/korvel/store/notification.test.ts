import { mariaRossi } from "@/../backends/data/citizens";
import { type CaseName, korvelNotification } from "@/../backends/korvel/notifications";
import type { ThirdPartyMessageWithContent } from "@/api/backend/messages";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import {
  addUserSelectedPaymentRptId,
  loadThirdPartyMessage
} from "@/features/messages/store/messagesActions";
import {
  canShowMorePaymentsLink,
  containsF24FromKorvelMessagePot,
  isCancelledFromKorvelMessagePot,
  korvelMessageFromIdSelector,
  korvelUserSelectedPaymentRptIdSelector,
  paymentsFromKorvelMessagePot,
  shouldUseBottomSheetForPayments
} from "./notification";

const id = "m";
const start = rootReducer(undefined, { type: "START" });

const loaded = (name: CaseName) => {
  const citizen = { fiscalCode: mariaRossi, name: "Maria Rossi" };
  const { draft, notices } = korvelNotification(name, citizen, Date.now(), 1);
  const attachments = draft.thirdParty?.attachments.map(({ category }, index) => ({
    id: `${index}`,
    url: `/${index}`,
    category
  }));
  const content = {
    created_at: new Date(),
    third_party_message: { attachments, details: draft.thirdParty?.details }
  } as ThirdPartyMessageWithContent; // the other members aren't read
  return { state: rootReducer(start, loadThirdPartyMessage.success({ id, content })), notices };
};

const read = (state: GlobalState) => {
  const message = korvelMessageFromIdSelector(state, id);
  const payments = paymentsFromKorvelMessagePot(mariaRossi, message);
  const isCancelled = isCancelledFromKorvelMessagePot(message);
  return [
    payments?.length,
    isCancelled,
    containsF24FromKorvelMessagePot(message),
    shouldUseBottomSheetForPayments(isCancelled, payments),
    canShowMorePaymentsLink(isCancelled, payments)
  ];
};

it.each<[CaseName, ReturnType<typeof read>]>([
  ["One notice, one F24", [1, false, true, false, false]],
  ["Three notices, one of someone else", [2, false, false, true, false]],
  ["Seven notices, one of someone else", [6, false, false, true, true]],
  ["No notice", [0, false, false, false, false]],
  ["Cancelled, one notice paid", [2, true, true, false, false]],
  ["Unreadable", [undefined, false, false, false, false]]
])("own payments, cancelled, F24, in a sheet, more than fit: %s", (name, expected) => {
  expect(read(loaded(name).state)).toEqual(expected);
});

it("a notification is read once for each content, and knows the payment that was begun", () => {
  const { state, notices } = loaded("Three notices, one of someone else");
  const message = korvelMessageFromIdSelector(state, id);
  expect(korvelUserSelectedPaymentRptIdSelector(state, message)).toBeUndefined();

  const rptId = notices[2]?.rptId ?? "";
  const later = rootReducer(state, addUserSelectedPaymentRptId(rptId));
  expect(korvelMessageFromIdSelector(later, id)).toBe(message);
  expect(rptId).toMatch(/^\d{29}$/);
  expect(korvelUserSelectedPaymentRptIdSelector(later, message)).toBe(rptId);
});
