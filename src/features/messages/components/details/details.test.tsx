import { configureStore, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import * as E from "fp-ts/Either";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { openScreen } from "@/../tests/openScreen";
import { ThirdPartyMessageWithContent } from "@/api/backend/messages";
import type { Detail_v2Enum } from "@/api/backend/paymentProblem";
import type { PaymentRequestsGetResponse } from "@/api/backend/paymentRequests";
import { rootReducer } from "@/app/root/reducer";
import { ZelvoToast } from "@/design/toasts";
import { MessagesStackNavigator } from "@/features/messages/MessagesStack";
import type { UIMessageDetails } from "@/features/messages/store/message";
import {
  downloadAttachment,
  loadMessageDetails,
  loadThirdPartyMessage,
  updatePaymentForMessage
} from "@/features/messages/store/messagesActions";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { loadServiceDetail } from "@/features/services/store/detailsActions";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { files } from "@/platform/files";
import { links } from "@/platform/links";
import { MessageDetailsAttachments } from "./MessageDetailsAttachments";
import { ContactsListItem } from "./MessageDetailsFooter";
import { MessageDetailsReminder } from "./MessageDetailsReminder";
import { computeFooterData } from "./MessageDetailsStickyFooter";
import { MessagePaymentItem } from "./MessagePaymentItem";

const mockTrack = jest.fn();
jest.mock("@/analytics/client", () => ({
  ...jest.requireActual("@/analytics/client"),
  mixpanelTrack: (...event: ReadonlyArray<unknown>) => mockTrack(...event)
}));

/** A sheet that always lies open: the real one needs a screen that measures. */
jest.mock("@/ui/sheets/bottomSheet", () => ({
  useZelvoBottomSheetAutoresizableModal: ({ component }: { component: ReactNode }) => ({
    bottomSheet: component
  })
}));

const messageId = "01MAG3EQT1000000000000YGJ4";
const content = ThirdPartyMessageWithContent.decode({
  id: messageId,
  fiscal_code: "RSSMRA85D52H501P",
  created_at: "2026-05-20T10:00:00.000Z",
  sender_service_id: "korvel",
  content: { subject: "Una notifica a valore legale", markdown: "Leggi la notifica. ".repeat(5) },
  third_party_message: {
    attachments: [
      { id: "verbale", url: "/verbale", name: "Verbale.pdf" },
      { id: "modello", url: "/modello", name: "Modello.pdf", category: "F24" }
    ]
  }
});

const path = `${files.cachesDirectory}/Verbale.pdf`;

afterEach(() => {
  mockTrack.mockClear();
  jest.restoreAllMocks();
});

/** The documents of a legal notification, and the first of them. */
const showDocuments = () => {
  if (E.isLeft(content)) {
    throw new Error("The message is refused");
  }
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
  store.dispatch(loadThirdPartyMessage.success({ id: messageId, content: content.right }));
  render(
    <Provider store={store}>
      <MessageDetailsAttachments messageId={messageId} isKorvel />
    </Provider>
  );
  const [attachment] = content.right.third_party_message.attachments ?? [];
  return { store, document: { messageId, attachment: attachment! } };
};

it.each([
  ["can't fetch again", new Error("offline"), "scaricare"],
  ["has no room for any more", Object.assign(new Error(), { name: "NoRoom" }), "spazio"]
])("a document that the phone has deleted and %s says so", async (_, error, text) => {
  const { store, document } = showDocuments();
  act(() => {
    store.dispatch(downloadAttachment.success({ ...document, path }));
  });
  fireEvent.press(screen.getByText("Verbale.pdf"));
  const { downloads } = store.getState().entities.messages;
  await waitFor(() => expect(store.getState().entities.messages.downloads).not.toBe(downloads));
  const toast = jest.spyOn(ZelvoToast, "error").mockReturnValue();
  act(() => {
    store.dispatch(downloadAttachment.failure({ ...document, error }));
  });
  expect(toast.mock.calls).toEqual([[expect.stringContaining(text)]]);
});

it("a legal notification's documents open in its own screens, its payment models elsewhere", async () => {
  const navigate = jest.spyOn(NavigationService, "navigate").mockReturnValue();
  const { store, document } = showDocuments();
  expect(screen.queryByText("Modello.pdf")).toBeNull();

  fireEvent.press(screen.getByText("Verbale.pdf"));
  await files.writeText(path, "%PDF-");
  act(() => {
    store.dispatch(downloadAttachment.success({ ...document, path }));
  });
  await waitFor(() =>
    expect(navigate.mock.calls).toEqual([
      [
        "MESSAGES_NAVIGATOR",
        {
          screen: "KORVEL_ROUTES_MAIN",
          params: {
            screen: "KORVEL_ROUTES_MESSAGE_ATTACHMENT",
            params: { attachmentId: "verbale", messageId }
          }
        }
      ]
    ])
  );
  expect(mockTrack.mock.calls).toEqual([
    ["KORVEL_ATTACHMENT_OPENING", expect.objectContaining({ category: "DOCUMENT" })]
  ]);
});

it("a document that the phone holds opens though its sender replaces it right after the press", async () => {
  if (E.isLeft(content)) {
    throw new Error("The message is refused");
  }
  const [attachment] = content.right.third_party_message.attachments ?? [];
  const loaded = loadThirdPartyMessage.success({ id: messageId, content: content.right });
  await files.writeText(path, "%PDF-");
  const { dispatch, navigation } = openScreen(
    {
      [MESSAGES_ROUTES.MESSAGES_HOME]: () => <MessageDetailsAttachments messageId={messageId} />,
      [MESSAGES_ROUTES.MESSAGES_NAVIGATOR]: MessagesStackNavigator
    },
    {
      earlier: [loaded, downloadAttachment.success({ messageId, attachment: attachment!, path })]
    }
  );
  fireEvent.press(screen.getByText("Verbale.pdf"));
  await dispatch(loaded);
  await waitFor(() =>
    expect(navigation.getCurrentRoute()?.name).toBe(MESSAGES_ROUTES.MESSAGE_DETAIL_ATTACHMENT)
  );
  expect(screen.queryByText(I18n.t("global.genericError"))).toBeNull();
  screen.getByText(I18n.t("messagePDFPreview.save"));
});

it.each([
  ["call", "Chiama", "06 123"],
  ["mail", "Invia un’email", "a@b.example"]
])("who has no app for a %s learns how to reach the sender", async (_, way, contact) => {
  const { dispatch } = openScreen({
    [MESSAGES_ROUTES.MESSAGES_HOME]: () => <ContactsListItem serviceId="s" />
  });
  const service_metadata = { phone: "06 123", email: "a@b.example" };
  await dispatch(loadServiceDetail.success({ service_id: "s", service_metadata } as never));
  jest.spyOn(links, "open").mockRejectedValue(new Error("no app"));
  const toast = jest.spyOn(ZelvoToast, "warning").mockReturnValue();
  await act(async () => fireEvent.press(screen.getByText(way)));
  expect(toast).toHaveBeenCalledWith(expect.stringContaining(contact));
});

const cta_1 = { text: "Prenota", action: "zelvoit://messages" };
const cta_2 = { text: "Disdici", action: "zelvoit://messages" };
const payment = { noticeNumber: "301000000000100080", payee: { fiscalCode: "90000000035" } };

it.each([
  ["PaymentWithDoubleCTA", "loading", { cta_1, cta_2 }],
  ["PaymentWithCTA", "enabled", { cta_1 }],
  ["Payment", "enabled", undefined],
  // a second one never stands alone
  ["Payment", "enabled", { cta_2 }],
  ["None", "hidden", { cta_2 }],
  ["DoubleCTA", "hidden", { cta_1, cta_2 }],
  ["CTA", "hidden", { cta_1 }],
  ["None", "hidden", undefined]
] as const)("%s is what a message ends with: %s, %j", (tag, button, ctas) => {
  expect(computeFooterData(payment as never, button, ctas)).toMatchObject({ tag });
});

const dueDate = new Date(2026, 2, 31);
const rptId = payment.payee.fiscalCode + payment.noticeNumber;
const checked = { messageId, serviceId: "s", paymentId: rptId };
const refused = (details: Detail_v2Enum) =>
  updatePaymentForMessage.failure({ ...checked, details });

it.each([
  [
    "61,40 €",
    updatePaymentForMessage.success({
      ...checked,
      paymentData: { importoSingoloVersamento: 6140 } as PaymentRequestsGetResponse
    }),
    undefined
  ],
  ["Scaduto", refused("PAA_PAGAMENTO_SCADUTO"), /31/],
  ["Revocato", refused("PAA_PAGAMENTO_ANNULLATO"), undefined],
  ["In corso", refused("PPT_PAGAMENTO_IN_CORSO"), undefined],
  ["Pagato", refused("PPT_PAGAMENTO_DUPLICATO"), undefined]
] as const)("a notice says %s, and when it was due only if that is past", (text, check, due) => {
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
  const details = { id: messageId, dueDate, paymentData: payment } as unknown as UIMessageDetails;
  store.dispatch(loadMessageDetails.success(details));
  store.dispatch(check);
  const { noticeNumber } = payment;
  const isPayable = updatePaymentForMessage.success.match(check);
  render(
    <Provider store={store}>
      {!isPayable && <MessageDetailsReminder dueDate={dueDate} messageId={messageId} title="" />}
      <MessagePaymentItem {...{ messageId, serviceId: "s", rptId, noticeNumber }} />
    </Provider>
  );
  screen.getByText(text);
  // also one that can be paid, but has no description
  screen.getByText(/^3010/);
  expect(screen.queryAllByText(due ?? /31/)).toHaveLength(due ? 1 : 0);
});
