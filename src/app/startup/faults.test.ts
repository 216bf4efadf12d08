import type { Action } from "@reduxjs/toolkit";
import { mariaRossi } from "@/../backends/data/citizens";
import type { Fault } from "@/../backends/state";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { UserDataProcessingChoiceEnum } from "@/api/backend/userData";
import * as pot from "@/core/pot";
import {
  getMessageDataAction,
  loadNextPageMessages,
  loadThirdPartyMessage,
  type MessageStatusUpdate,
  reloadAllMessages,
  updatePaymentForMessage,
  upsertMessageStatusAttributes
} from "@/features/messages/store/messagesActions";
import { getPaginatedMessageById } from "@/features/messages/store/paginatedById";
import {
  profileLoadRequest,
  profileUpsert,
  startEmailValidation
} from "@/features/profile/store/profileActions";
import { upsertUserDataProcessing } from "@/features/profile/store/userDataProcessingActions";
import { loadServiceDetail } from "@/features/services/store/detailsActions";

type Phone = Awaited<ReturnType<typeof switchOn>>;

let phone: Phone;
let app: LaunchedApp;
const page = { pageSize: 12, filter: {}, fromUserAction: true };

beforeAll(async () => {
  phone = await switchOn();
  app = await phone.launch({ FETCH_MAX_RETRIES: "1" });
  await logIn(app);
  app.dispatch(reloadAllMessages.request(page));
  await app.until(() => app.events.includes("MESSAGES_RELOAD_SUCCESS"));
});
afterAll(() => phone.off());

const faults: ReadonlyArray<Omit<Fault, "path">> = [
  { kind: "offline" },
  ...[403, 404, 429, 500].map(status => ({ kind: "status" as const, status })),
  { kind: "malformed" }
];

const messageOf = (service: string) => {
  const message = phone.backend.state.citizens
    .get(mariaRossi)
    ?.messages.find(({ service: { id } }) => id === service);
  if (!message) {
    throw new Error(`There is no message from "${service}"`);
  }
  return message;
};
const open = (service: string) => () =>
  getMessageDataAction.request({ messageId: messageOf(service).id, fromPushNotification: false });
const loadContent = () => {
  const { id, tag, service } = messageOf("anagrafe-montefiorito");
  return loadThirdPartyMessage.request({ id, serviceId: service.id, tag });
};
const change = (service: string, update: MessageStatusUpdate) => () => {
  const { id } = messageOf(service);
  const message = pot.toUndefined(getPaginatedMessageById(app.store.getState(), id));
  if (!message) {
    throw new Error("The message isn't loaded");
  }
  return upsertMessageStatusAttributes.request({ message, update });
};
const checkNotice = () => {
  const { id, payment } = messageOf("tari-montefiorito");
  const notice = { paymentId: payment?.notice.rptId ?? "", serviceId: "tari-montefiorito" };
  return updatePaymentForMessage.request({ messageId: id, ...notice });
};

const status = "/api/v1/messages/*/message-status";

it.each<[string, string, string, () => Action]>([
  [
    "the service of a message",
    "GET",
    "/api/v1/services/*",
    () => loadServiceDetail.request("patente-veicoli")
  ],
  ["a message's text", "GET", "/api/v1/messages/*", open("estratto-contributivo")],
  ["its sender's part", "GET", "/api/v1/third-party-messages/*", loadContent],
  ["that it was read", "PUT", status, change("biblioteca-montefiorito", { tag: "reading" })],
  [
    "a move to the archive",
    "PUT",
    status,
    change("patente-veicoli", { tag: "archiving", isArchived: true })
  ],
  ["a notice", "GET", "/api/v1/payment-requests/*", checkNotice],
  ["the list", "GET", "/api/v1/messages", () => reloadAllMessages.request(page)],
  [
    "an older page",
    "GET",
    "/api/v1/messages",
    () => loadNextPageMessages.request({ ...page, cursor: messageOf("mensa-calvino").id })
  ],
  ["the profile", "GET", "/api/v1/profile", () => profileLoadRequest()],
  [
    "a change of the profile",
    "POST",
    "/api/v1/profile",
    () => profileUpsert.request({ is_email_enabled: false })
  ],
  [
    "a mail that confirms the address",
    "POST",
    "/api/v1/email-validation-process",
    () => startEmailValidation.request()
  ],
  [
    "a copy of the citizen's data",
    "POST",
    "/api/v1/user-data-processing",
    () => upsertUserDataProcessing.request(UserDataProcessingChoiceEnum.DOWNLOAD)
  ]
])("a failure ends the wait for %s, and asking again works", async (_, method, path, ask) => {
  const outcome = async () => {
    const seen = app.events.length;
    const request = ask();
    const name = request.type.replace(/_REQUEST$/, "");
    app.dispatch(request);
    return app.until(() =>
      app.events
        .slice(seen)
        .find(type => type === `${name}_SUCCESS` || type === `${name}_FAILURE`)
        ?.slice(name.length + 1)
    );
  };
  const outcomes = [];
  for (const fault of faults) {
    phone.backend.addFault({ method, path, ...fault });
    outcomes.push(await outcome());
    phone.backend.clearFaults();
  }
  expect(outcomes).toEqual(faults.map(() => "FAILURE"));
  expect(await outcome()).toBe("SUCCESS");
});
