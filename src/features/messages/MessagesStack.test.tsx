import { act, screen } from "@testing-library/react-native";
import * as E from "fp-ts/Either";
import { korvelNotification } from "@/../backends/korvel/notifications";
import { openScreen } from "@/../tests/openScreen";
import {
  CreatedMessageWithContentAndAttachments,
  ThirdPartyMessageWithContent
} from "@/api/backend/messages";
import { applicationChangeState } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { I18n } from "@/i18n/engine";
import { pressBack } from "@/platform/backButton";
import { changeSettings } from "@/platform/simulated/phone";
import { MessagesStackNavigator } from "./MessagesStack";
import { navigateToMessageRouterAction } from "./navigation";
import { toUIMessage, toUIMessageDetails } from "./store/message";
import {
  getMessageDataAction,
  loadMessageById,
  loadMessageDetails,
  loadThirdPartyMessage,
  type MessageGetStatusSuccess,
  reloadAllMessages
} from "./store/messagesActions";
import { MESSAGES_ROUTES } from "./store/routes";

const messageId = "01MAG3EQT1000000000000YGJ4";
const maria = { fiscalCode: "RSSMRA85D52H501P", name: "Maria Rossi" };
const { draft } = korvelNotification("One notice, one F24", maria, Date.now(), 1);
const wire = {
  id: messageId,
  fiscal_code: maria.fiscalCode,
  created_at: "2026-05-20T10:00:00.000Z",
  sender_service_id: draft.service,
  content: { subject: "Una comunicazione del Comune", markdown: draft.markdown }
};
const message = CreatedMessageWithContentAndAttachments.decode(wire);
const content = ThirdPartyMessageWithContent.decode({
  ...wire,
  third_party_message: { details: draft.thirdParty?.details }
});

/** through the real router */
const openMessage = async (kind: Partial<MessageGetStatusSuccess> = {}) => {
  if (E.isLeft(message) || E.isLeft(content)) {
    throw new Error("The message is refused");
  }
  const opened = openScreen(
    { [MESSAGES_ROUTES.MESSAGES_NAVIGATOR]: MessagesStackNavigator, [ROUTES.MAIN]: undefined },
    {
      over: ROUTES.MAIN,
      params: {
        screen: MESSAGES_ROUTES.MESSAGE_ROUTER,
        params: { messageId, fromNotification: false }
      },
      earlier: [
        loadMessageById.success(toUIMessage(message.right)),
        loadMessageDetails.success(toUIMessageDetails(message.right)),
        loadThirdPartyMessage.success({ id: messageId, content: content.right })
      ]
    }
  );
  await opened.dispatch(
    getMessageDataAction.success({
      containsAttachments: false,
      firstTimeOpening: false,
      hasRemoteContent: false,
      isKorvelMessage: false,
      messageId,
      serviceId: draft.service,
      ...kind
    })
  );
  const openAndLeaveAnother = async () => {
    const other = { messageId: "other", fromNotification: false };
    await act(async () => opened.navigation.dispatch(navigateToMessageRouterAction(other)));
    await act(async () => pressBack());
  };
  return { ...opened, openAndLeaveAnother };
};

it.each<[Partial<MessageGetStatusSuccess>, string]>([
  [{}, wire.content.subject],
  [{ isKorvelMessage: true }, "Verbale di accertamento V/4471"],
  [{ euCovidCerficateAuthCode: "code" }, I18n.t("features.euCovidCertificate.loading.title")]
])("what is open outlasts a new list, also after another above it: %j", async (kind, title) => {
  const { store, dispatch, openAndLeaveAnother } = await openMessage(kind);
  const reload = reloadAllMessages.request({ pageSize: 12, filter: {}, fromUserAction: true });
  await dispatch(reload);
  screen.getByText(title);

  await openAndLeaveAnother();
  await dispatch(reload);
  screen.getByText(title);

  await act(async () => pressBack());
  expect(store.getState().entities.messages.messageGetStatus).toEqual({ status: "idle" });
});

it.each([{}, { isKorvelMessage: true }])(
  "what can't be loaded for who comes back to it is asked for again once there is a network: %j",
  async kind => {
    const { dispatch, count, openAndLeaveAnother } = await openMessage(kind);
    await dispatch(applicationChangeState("active"));
    await openAndLeaveAnother();
    act(() => changeSettings({ isOnline: false }));
    await dispatch(getMessageDataAction.failure({ messageId: "?", phase: "messageDetails" }));
    const asked = count(getMessageDataAction.request);
    await act(async () => changeSettings({ isOnline: true }));
    expect(count(getMessageDataAction.request)).toBe(asked + 1);
  }
);
