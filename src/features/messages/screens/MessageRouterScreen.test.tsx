import { CommonActions, StackActions } from "@react-navigation/native";
import { act, fireEvent, screen } from "@testing-library/react-native";
import createSagaMiddleware from "redux-saga";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { MessagesStackNavigator } from "@/features/messages/MessagesStack";
import type { UIMessage } from "@/features/messages/store/message";
import {
  cancelGetMessageDataAction,
  getMessageDataAction,
  loadMessageById
} from "@/features/messages/store/messagesActions";
import { shouldPresentPreconditionsBottomSheetSelector } from "@/features/messages/store/preconditions";
import {
  idlePreconditionStatusAction,
  retrievingDataPreconditionStatusAction,
  toIdlePayload,
  toRetrievingDataPayload
} from "@/features/messages/store/preconditionsActions";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { keepAwaitedMessage } from "@/features/notifications/saga/awaitedMessage";
import { pendingMessageStateSelector } from "@/features/notifications/store/notifications";
import {
  clearNotificationPendingMessage,
  updateNotificationsPendingMessage
} from "@/features/notifications/store/notificationsActions";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import { MessageRouterScreen } from "./MessageRouterScreen";

// it follows a scrolling that needs native views
jest.mock("@/ui/hooks/useHeaderSecondLevel", () => ({
  ...jest.requireActual("@/ui/hooks/useHeaderSecondLevel"),
  useHeaderSecondLevel: () => undefined
}));

it("offers no other try of a message that was withdrawn", async () => {
  const { dispatch, navigation } = openScreen(
    { [MESSAGES_ROUTES.MESSAGE_ROUTER]: MessageRouterScreen, [ROUTES.MAIN]: undefined },
    { params: { messageId: "A", fromNotification: false }, over: ROUTES.MAIN }
  );
  await dispatch(
    getMessageDataAction.failure({ messageId: "A", phase: "messageDetails", isWithdrawn: true })
  );
  screen.getByText("Questo messaggio non è più disponibile");
  expect(screen.queryByRole("button", { name: "Riprova" })).toBeNull();
  await act(async () => fireEvent.press(screen.getByRole("button", { name: "Chiudi" })));
  expect(navigation.getCurrentRoute()?.name).toBe(ROUTES.MAIN);
});

it("asks again once it is in front, if another message was opened over it meanwhile", async () => {
  const { dispatch, count, navigation } = openScreen(
    { [MESSAGES_ROUTES.MESSAGE_ROUTER]: MessageRouterScreen, [ROUTES.MAIN]: undefined },
    { params: { messageId: "A", fromNotification: false }, over: ROUTES.MAIN }
  );
  const cover = () => act(async () => navigation.dispatch(StackActions.push(ROUTES.MAIN)));
  const back = () => act(async () => navigation.goBack());
  await cover();
  await back();
  expect(count(getMessageDataAction.request)).toBe(1);
  await cover();
  await dispatch(
    getMessageDataAction.request({ messageId: "B", fromPushNotification: true }),
    cancelGetMessageDataAction()
  );
  expect(count(getMessageDataAction.request)).toBe(2);
  await back();
  expect(count(getMessageDataAction.request)).toBe(3);

  await dispatch(getMessageDataAction.failure({ messageId: "A", phase: "messageDetails" }));
  await cover();
  await dispatch(
    getMessageDataAction.request({ messageId: "B", fromPushNotification: true }),
    getMessageDataAction.failure({ messageId: "B", phase: "messageDetails", isWithdrawn: true })
  );
  await back();
  expect(count(getMessageDataAction.request)).toBe(5);
  // what was said of the other one
  expect(screen.queryByText("Questo messaggio non è più disponibile")).toBeNull();
  screen.getByRole("button", { name: "Riprova" });
  await back();
  expect(count(getMessageDataAction.request)).toBe(5);
});

it.each([
  [true, true],
  [true, false],
  [false, true]
])(
  "closes nothing to ask whether a message may open, if something was begun: %s (not read yet: %s)",
  async (isBegun, hasPrecondition) => {
    const below = isBegun
      ? PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_NAVIGATOR
      : ROUTES.PROFILE_NAVIGATOR;
    const { MESSAGES_NAVIGATOR, MESSAGE_ROUTER } = MESSAGES_ROUTES;
    const message = { id: "A", hasPrecondition, category: { tag: "KORVEL" } } as UIMessage;
    const { dispatch, store, navigation } = openScreen(
      {
        [MESSAGES_NAVIGATOR]: MessagesStackNavigator,
        [below]: undefined,
        [ROUTES.MAIN]: undefined
      },
      {
        params: { screen: MESSAGE_ROUTER, params: { messageId: "A", fromNotification: true } },
        over: below,
        earlier: [loadMessageById.success(message)]
      }
    );
    await dispatch(
      getMessageDataAction.failure({
        messageId: "A",
        phase: "preconditions",
        blockedFromPushNotificationOpt: true
      })
    );
    const isAsked = () => shouldPresentPreconditionsBottomSheetSelector(store.getState());
    const inFront = () => navigation.getCurrentRoute()?.name;
    // the list asks there
    expect([inFront(), isAsked()]).toEqual([isBegun ? MESSAGE_ROUTER : ROUTES.MAIN, isBegun]);
    if (isBegun) {
      await dispatch(retrievingDataPreconditionStatusAction(toRetrievingDataPayload()));
      await dispatch(idlePreconditionStatusAction(toIdlePayload()));
      expect([inFront(), isAsked()]).toEqual([below, false]);
    }
  }
);

it("is opened again after a login if its message still loaded, and none was tapped since", async () => {
  const workers = createSagaMiddleware();
  const { store, dispatch, navigation } = openScreen(
    { [MESSAGES_ROUTES.MESSAGE_ROUTER]: MessageRouterScreen },
    { params: { messageId: "A", fromNotification: true }, backend: workers }
  );
  const keptId = () => {
    workers.run(keepAwaitedMessage);
    const message = pendingMessageStateSelector(store.getState());
    store.dispatch(clearNotificationPendingMessage());
    return message?.isKept ? message.id : undefined;
  };
  expect(keptId()).toBe("A");
  // what opens for the second time may be what the backend refuses
  await act(async () => navigation.dispatch(CommonActions.setParams({ isKept: true })));
  expect(keptId()).toBeUndefined();
  await act(async () => navigation.dispatch(CommonActions.setParams({ isKept: false })));

  const later = { id: "B", foreground: false, trackEvent: false };
  await dispatch(updateNotificationsPendingMessage(later));
  expect(keptId()).toBe("B");

  await dispatch(getMessageDataAction.failure({ messageId: "A", phase: "paginatedMessage" }));
  // as it does by itself when the citizen comes back
  await dispatch(getMessageDataAction.request({ messageId: "A", fromPushNotification: true }));
  expect(keptId()).toBeUndefined();
  await dispatch(getMessageDataAction.failure({ messageId: "A", phase: "paginatedMessage" }));
  fireEvent.press(await screen.findByRole("button", { name: "Riprova" }));
  expect(keptId()).toBe("A");
});
