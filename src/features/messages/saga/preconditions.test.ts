import { mariaRossi } from "@/../backends/data/citizens";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { holdAnswer } from "@/../tests/answers";
import { messageFrom, type SignedIn, signedIn } from "@/../tests/signedIn";
import { navigateToMessageRouterAction } from "@/features/messages/navigation";
import { reloadAllMessages } from "@/features/messages/store/messagesActions";
import { messageListForCategorySelector } from "@/features/messages/store/paginated";
import {
  isPreconditionOfWithdrawnSelector,
  isPreconditionOverSelector,
  preconditionsContentMarkdownSelector,
  preconditionsContentSelector
} from "@/features/messages/store/preconditions";
import {
  idlePreconditionStatusAction,
  retrievingDataPreconditionStatusAction,
  scheduledPreconditionStatusAction,
  toIdlePayload,
  toRetrievingDataPayload,
  toScheduledPayload
} from "@/features/messages/store/preconditionsActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { watchMessagesSaga } from "./messages";

const mockTrack = jest.fn();
jest.mock("@/analytics/client", () => ({
  ...jest.requireActual("@/analytics/client"),
  mixpanelTrack: (event: string) => mockTrack(event)
}));

let backend: RunningBackend;
let session: SignedIn;

beforeEach(async () => {
  mockTrack.mockClear();
  backend = await startBackend();
  session = await signedIn(backend, watchMessagesSaga);
});
afterEach(async () => {
  session.end();
  await backend.close();
});

const status = () => session.store.getState().entities.messages.precondition;
const retrieve = () =>
  session.store.dispatch(retrievingDataPreconditionStatusAction(toRetrievingDataPayload()));
const press = (service: string) => {
  const message = messageFrom(backend, service);
  session.store.dispatch(
    scheduledPreconditionStatusAction(toScheduledPayload(message.id, message.tag))
  );
  retrieve();
  return message;
};
const settled = () => session.until(state => preconditionsContentSelector(state) !== "loading");

it("shows what the sender wants to be read first, and not that of a sheet closed before", async () => {
  const path = "/api/v1/third-party-messages/*";
  const answer = holdAnswer(backend, { path, times: 1 });
  press("korvel-notifiche");
  session.store.dispatch(idlePreconditionStatusAction(toIdlePayload()));
  expect(status()).toEqual({ state: "idle" });

  answer();
  const { precondition } = press("fascicolo-valsole");
  await settled();
  expect(preconditionsContentMarkdownSelector(session.store.getState())).toBe(
    precondition?.markdown
  );
  expect(mockTrack).not.toHaveBeenCalled();
});

it("opens the message when its sender wants nothing to be read any more", async () => {
  const dispatchNavigation = jest
    .spyOn(NavigationService, "dispatchNavigationAction")
    .mockReturnValue(undefined);
  const message = messageFrom(backend, "fascicolo-valsole");
  message.isRead = true;
  press("fascicolo-valsole");
  await session.until(isPreconditionOverSelector);
  expect(dispatchNavigation.mock.calls).toEqual([
    [navigateToMessageRouterAction({ messageId: message.id, fromNotification: false })]
  ]);
  expect(mockTrack).not.toHaveBeenCalled();
});

it("a failure can be tried again", async () => {
  const path = "/api/v1/third-party-messages/*";
  const body = { title: 7, markdown: "secret" };
  backend.addFault({ path, kind: "status", status: 200, body, times: 1 });
  const { id } = press("korvel-notifiche");
  await settled();
  const reason = expect.not.stringContaining("secret");
  expect(status()).toEqual({ state: "error", messageId: id, categoryTag: "KORVEL", reason });
  expect(mockTrack.mock.calls).toEqual([["KORVEL_DISCLAIMER_LOAD_ERROR"]]);

  retrieve();
  await settled();
  expect(status()).toMatchObject({ state: "loadingContent", messageId: id });
});

it("a message that was withdrawn can't be tried again, one whose sender has just nothing to be read can", async () => {
  const { messages } = backend.state.citizens.get(mariaRossi)!;
  const message = messageFrom(backend, "fascicolo-valsole");
  await session.ask(
    reloadAllMessages.request({ pageSize: 12, filter: {}, fromUserAction: false }),
    reloadAllMessages.success.match
  );
  const path = "/api/v1/third-party-messages/*";
  backend.addFault({ path, kind: "status", status: 404, body: {}, times: 1 });
  press("fascicolo-valsole");
  await settled();
  expect(isPreconditionOfWithdrawnSelector(session.store.getState())).toBe(false);

  messages.splice(messages.indexOf(message), 1);
  retrieve();
  await settled();
  expect(isPreconditionOfWithdrawnSelector(session.store.getState())).toBe(true);
  const inbox = () => messageListForCategorySelector(session.store.getState(), "INBOX");
  await session.until(() => inbox()?.every(({ id }) => id !== message.id) === true);
});

it("an expired session delays what has to be read", async () => {
  backend.expireSessions();
  const { id } = press("korvel-notifiche");
  await session.refused();
  expect(status()).toMatchObject({ state: "retrievingData", messageId: id });
  await session.renew();
  await settled();
  expect(status()).toMatchObject({ state: "loadingContent", messageId: id });
});
