import { type RunningBackend, startBackend } from "@/../backends/testing";
import { holdAnswer } from "@/../tests/answers";
import { messageFrom, type SignedIn, signedIn } from "@/../tests/signedIn";
import { navigateToMessageRouterAction } from "@/features/messages/navigation";
import {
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
jest.mock("@/session/store/fastLogin", () => ({
  ...jest.requireActual("@/session/store/fastLogin"),
  isFastLoginEnabledSelector: () => true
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

it("an expired session delays what has to be read", async () => {
  backend.expireSessions();
  const { id } = press("korvel-notifiche");
  await session.refused();
  expect(status()).toMatchObject({ state: "retrievingData", messageId: id });
  await session.renew();
  await settled();
  expect(status()).toMatchObject({ state: "loadingContent", messageId: id });
});
