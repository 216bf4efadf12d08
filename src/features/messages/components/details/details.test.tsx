import { configureStore, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import * as E from "fp-ts/Either";
import { Provider } from "react-redux";
import { ThirdPartyMessageWithContent } from "@/api/backend/messages";
import { rootReducer } from "@/app/root/reducer";
import { ZelvoToast } from "@/design/toasts";
import {
  downloadAttachment,
  loadThirdPartyMessage
} from "@/features/messages/store/messagesActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { files } from "@/platform/files";
import { MessageDetailsAttachments } from "./MessageDetailsAttachments";
import { computeFooterData } from "./MessageDetailsStickyFooter";

const mockTrack = jest.fn();
jest.mock("@/analytics/client", () => ({
  ...jest.requireActual("@/analytics/client"),
  mixpanelTrack: (...event: ReadonlyArray<unknown>) => mockTrack(...event)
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

it("a document that the phone has deleted and can't fetch again says so", async () => {
  const { store, document } = showDocuments();
  act(() => {
    store.dispatch(downloadAttachment.success({ ...document, path }));
  });
  fireEvent.press(screen.getByText("Verbale.pdf"));
  const { downloads } = store.getState().entities.messages;
  await waitFor(() => expect(store.getState().entities.messages.downloads).not.toBe(downloads));
  const toast = jest.spyOn(ZelvoToast, "error").mockReturnValue();
  act(() => {
    store.dispatch(downloadAttachment.failure({ ...document, error: new Error("offline") }));
  });
  expect(toast.mock.calls).toEqual([[expect.stringContaining("scaricare")]]);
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
