import { type Action, configureStore, Tuple } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import createSagaMiddleware from "redux-saga";
import type { BackendClient } from "@/api/backend/client";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import { applicationChangeState, applicationInitialized } from "@/app/store/applicationActions";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import {
  startProcessingMessageArchivingAction,
  toggleScheduledMessageArchivingAction
} from "@/features/messages/store/archivingActions";
import type { UIMessage } from "@/features/messages/store/message";
import {
  loadMessageById,
  loadPreviousPageMessages,
  reloadAllMessages,
  requestAutomaticMessagesRefresh
} from "@/features/messages/store/messagesActions";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { browserSession, loginSession } from "@/platform/loginSession";
import { deliverNotification, notices, pushState, tapNotification } from "@/platform/push";
import { changeSettings, moveAppTo, resetPhone } from "@/platform/simulated/phone";
import type { Session } from "@/session/session";
import {
  idpSelected,
  leftSessionEnded,
  loginSuccess,
  logoutRequest,
  sessionExpired,
  sessionInvalid
} from "@/session/store/authenticationActions";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";
import { configurePushNotifications } from "./configure";
import { handlePendingMessageStateIfAllowed, preparePendingMessage } from "./saga/pendingMessage";
import { pushNotificationTokenUpload } from "./saga/tokenUpload";
import { notificationsInstallationSelector } from "./store/installation";
import {
  newPushNotificationsToken,
  pushNotificationsTokenUploaded
} from "./store/installationActions";
import {
  pendingMessageStateSelector,
  shouldShowEngagementScreenSelector
} from "./store/notifications";
import {
  notificationsInfoScreenConsent,
  setEngagementScreenShown,
  updateNotificationsPendingMessage,
  updateSystemNotificationsEnabled
} from "./store/notificationsActions";

// the same without React Native
jest.mock("@react-navigation/native", () => jest.requireActual("@react-navigation/core"));
const mockTrack = jest.fn();
jest.mock("@/analytics/client", () => ({
  __esModule: true,
  mixpanel: undefined,
  mixpanelTrack: (event: string) => mockTrack(event)
}));
let mockIsPaymentOngoing = false;
jest.mock("@/features/paymentManager/store/payment", () => ({
  ...jest.requireActual("@/features/paymentManager/store/payment"),
  isPaymentOngoingSelector: () => mockIsPaymentOngoing
}));

const start = () => {
  const actions: Array<Action> = [];
  const sagas = createSagaMiddleware();
  const store = configureStore({
    reducer: (state: GlobalState | undefined, action: Action) => {
      actions.push(action);
      return rootReducer(state, action);
    },
    middleware: () => new Tuple(sagas)
  });
  store.dispatch(idpSelected({ id: "posteid", name: "Poste ID", logo: "", profileUrl: "" }));
  store.dispatch(loginSuccess({ token: "token", idp: "posteid" }));
  configurePushNotifications(store);
  mockTrack.mockClear();
  actions.length = 0;
  return { store, actions, run: sagas.run };
};
const tap = (payload: unknown) => {
  deliverNotification({ title: "", message: "", payload });
  tapNotification(notices.get()[0]?.id ?? "");
};

beforeEach(async () => {
  await resetPhone();
  pushState.update(state => ({ ...state, isAllowed: true }));
  mockIsPaymentOngoing = false;
});
afterEach(() => jest.restoreAllMocks());

const TAP = ["NOTIFICATIONS_MESSAGE_TAP"];

it.each([
  [{ message_id: "A", data: { message_id: "B" } }, "A", TAP],
  [{ data: { message_id: "B" }, other: 1 }, "B", TAP],
  [{ message_id: "" }, undefined, ["NOTIFICATION_PARSING_FAILURE"]],
  [{ data: { message_id: 7 } }, undefined, ["NOTIFICATION_PARSING_FAILURE"]],
  [{ data: {} }, undefined, []]
])("a tap leads to the message that %j names", (payload, id, events) => {
  const { store } = start();
  moveAppTo("background");
  tap(payload);
  expect(pendingMessageStateSelector(store.getState())).toEqual(
    id ? { id, foreground: false, trackEvent: true } : null
  );
  expect(mockTrack.mock.calls.flat()).toEqual(events);
});

describe("a notification that comes while the app is open", () => {
  const common = { filter: {}, fromUserAction: false };
  const load = reloadAllMessages.request({ ...common, pageSize: 12 });
  const loaded = reloadAllMessages.success({
    ...common,
    messages: [],
    pagination: { previous: "newest" }
  });

  it.each([
    ["the first page", [], load],
    [
      "what is newer than the list",
      [load, loaded],
      loadPreviousPageMessages.request({ ...common, cursor: "newest", pageSize: 100 })
    ],
    ["nothing while a list loads", [load], undefined],
    [
      "nothing while messages are moved",
      [
        toggleScheduledMessageArchivingAction({ messageId: "m", fromInboxToArchive: true }),
        startProcessingMessageArchivingAction()
      ],
      undefined
    ]
  ])("loads %s when it is tapped", (_, before, expected) => {
    const { store, actions } = start();
    for (const action of before) {
      store.dispatch(action);
    }
    actions.length = 0;
    deliverNotification({ title: "", message: "", payload: { message_id: "A" } });
    expect(actions).toEqual([]);
    tapNotification(notices.get()[0]?.id ?? "");
    expect(actions).toEqual(expected ? [expected] : []);
    expect(pendingMessageStateSelector(store.getState())).toBeNull();
  });
});

it("the tapped message opens once: not before the app has started, nor over a payment", () => {
  const { store, run } = start();
  const navigate = jest.spyOn(NavigationService, "dispatchNavigationAction").mockReturnValue();
  const take = () => run(handlePendingMessageStateIfAllowed);
  store.dispatch(
    updateNotificationsPendingMessage({ id: "A", foreground: false, trackEvent: true })
  );
  store.dispatch(
    toggleScheduledMessageArchivingAction({ messageId: "m", fromInboxToArchive: true })
  );

  take();
  store.dispatch(startupLoadSuccess(StartupStatusEnum.AUTHENTICATED));
  mockIsPaymentOngoing = true;
  take();
  expect(navigate).not.toHaveBeenCalled();

  mockIsPaymentOngoing = false;
  changeSettings({ os: "ios" });
  loginSession.browse("https://site.example");
  run(handlePendingMessageStateIfAllowed, true);
  take();
  // an iPhone's would cover the message
  expect(browserSession.get()).toBeUndefined();
  expect(navigate.mock.calls).toEqual([
    [expect.objectContaining({ type: "RESET", payload: { index: 0, routes: [{ name: "MAIN" }] } })],
    [
      expect.objectContaining({
        payload: expect.objectContaining({
          name: "MESSAGES_NAVIGATOR",
          params: { screen: "MESSAGE_ROUTER", params: { messageId: "A", fromNotification: true } }
        })
      })
    ]
  ]);
  expect(store.getState().entities.messages.archiving.status).toBe("disabled");
  expect(mockTrack.mock.calls.flat()).toEqual([...TAP, ...TAP]);
});

it.each([
  [undefined, 1],
  // it may be what the backend refuses, and would end each session at the unlock
  [true, 0]
])(
  "a tapped message that was kept over a login (%p) is asked for beforehand %d times",
  (isKept, times) => {
    const { store, run, actions } = start();
    store.dispatch(
      reloadAllMessages.success({ filter: {}, fromUserAction: false, messages: [], pagination: {} })
    );
    const message = { id: "A", foreground: false, trackEvent: false, isKept };
    store.dispatch(updateNotificationsPendingMessage(message));
    run(preparePendingMessage);
    expect(actions.filter(loadMessageById.request.match)).toHaveLength(times);
  }
);

it.each([
  ["as it is when it lists the message", "A", 0],
  ["anew when it came before the message", "B", 1]
])("back from a tapped message, the inbox is shown %s", (_, id, refreshes) => {
  const { store, run, actions } = start();
  jest.spyOn(NavigationService, "dispatchNavigationAction").mockReturnValue();
  store.dispatch(startupLoadSuccess(StartupStatusEnum.AUTHENTICATED));
  store.dispatch(
    reloadAllMessages.success({
      filter: {},
      fromUserAction: false,
      messages: [{ id: "A" } as UIMessage],
      pagination: {}
    })
  );
  store.dispatch(updateNotificationsPendingMessage({ id, foreground: false, trackEvent: false }));
  run(handlePendingMessageStateIfAllowed);
  expect(actions.filter(requestAutomaticMessagesRefresh.match)).toHaveLength(refreshes);
});

it.each([
  ["android", true],
  ["ios", false]
] as const)("the set-up asks for the permission on one system only: %s", (os, isAllowed) => {
  pushState.update(state => ({ ...state, isAllowed: false }));
  changeSettings({ os });
  start();
  expect(pushState.get().isAllowed).toBe(isAllowed);
});

const opened = applicationInitialized({ actionsToWaitFor: [] });
it.each([
  ["asked for, once the app is open", [opened], true],
  ["not asked for before", [], false],
  ["there already", [opened, updateSystemNotificationsEnabled(true)], false],
  ["asked for a moment ago, at the first login", [notificationsInfoScreenConsent(), opened], false],
  ["never asked for twice", [setEngagementScreenShown(), opened], false]
])("the permission to notify is %s", (_, actions: ReadonlyArray<Action>, isAsked) => {
  const { store } = start();
  actions.forEach(store.dispatch);
  expect(shouldShowEngagementScreenSelector(store.getState())).toBe(isAsked);
});

it.each([
  logoutRequest({ withApiCall: true }),
  sessionExpired(),
  sessionInvalid(),
  clearCache(),
  leftSessionEnded("earlier")
])("after $type the phone is to be registered again", end => {
  const { store } = start();
  store.dispatch(pushNotificationsTokenUploaded("token"));
  store.dispatch(end);
  expect(notificationsInstallationSelector(store.getState()).registeredToken).toBeUndefined();
});

it("the backend hears of each new token, until it knows it", async () => {
  const { store, run } = start();
  let sent: Array<string> = [];
  let status: 200 | 401 = 200;
  const client: Pick<BackendClient, "createOrUpdateInstallation"> = {
    createOrUpdateInstallation: async ({ body }) => {
      sent.push(body.pushChannel);
      const headers = new Headers();
      return E.right(
        status === 200 ? { status, value: {}, headers } : { status, value: undefined, headers }
      );
    }
  };
  const sentAfter = async (happen: () => unknown) => {
    sent = [];
    happen();
    await new Promise(setImmediate);
    return sent;
  };
  const comeBack = () => store.dispatch(applicationChangeState("active"));
  const reconnect = () => {
    changeSettings({ isOnline: false });
    changeSettings({ isOnline: true });
  };
  store.dispatch(newPushNotificationsToken("A"));
  store.dispatch(pushNotificationsTokenUploaded("A"));
  expect(await sentAfter(() => run(pushNotificationTokenUpload, { client } as Session))).toEqual(
    []
  );
  status = 401;
  expect(await sentAfter(() => store.dispatch(newPushNotificationsToken("B")))).toEqual(["B"]);
  expect(await sentAfter(comeBack)).toEqual(["B"]);
  expect(await sentAfter(reconnect)).toEqual(["B"]);
  status = 200;
  expect(await sentAfter(() => store.dispatch(refreshSessionToken.success("token")))).toEqual([
    "B"
  ]);
  expect(await sentAfter(comeBack)).toEqual([]);
  expect(await sentAfter(reconnect)).toEqual([]);
  expect(notificationsInstallationSelector(store.getState()).registeredToken).toBe("B");
});

it.each([
  [false, null],
  [true, { id: "A", foreground: false, trackEvent: true }]
])("a tapped message waits for the first citizen only (new install: %p)", (isNewInstall, left) => {
  const { store } = start();
  store.dispatch(
    updateNotificationsPendingMessage({ id: "A", foreground: false, trackEvent: true })
  );
  store.dispatch(differentProfileLoggedIn({ isNewInstall }));
  expect(pendingMessageStateSelector(store.getState())).toEqual(left);
});
