import type { Action } from "@reduxjs/toolkit";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { messageFrom, type SignedIn, signedIn } from "@/../tests/signedIn";
import type { ThirdPartyAttachment } from "@/api/backend/messages";
import * as config from "@/app/config";
import { watchForgottenDocumentsSaga } from "@/app/saga/forgottenDocuments";
import { AttachmentsDirectoryPath, attachmentDisplayName } from "@/features/messages/attachment";
import {
  downloadedMessageAttachmentSelector,
  isRequestedAttachmentDownloadSelector
} from "@/features/messages/store/downloads";
import {
  cancelPreviousAttachmentDownload,
  clearRequestedAttachmentDownload,
  downloadAttachment,
  loadThirdPartyMessage,
  removeCachedAttachment
} from "@/features/messages/store/messagesActions";
import { files } from "@/platform/files";
import { keyStore } from "@/platform/keyStore";
import { logoutFailure } from "@/session/store/authenticationActions";
import { watchMessagesSaga } from "./messages";

const mockTrack = jest.fn();
jest.mock("@/analytics/client", () => ({
  ...jest.requireActual("@/analytics/client"),
  mixpanelTrack: (event: string) => mockTrack(event)
}));
jest.mock("@/app/config", () => ({ ...jest.requireActual("@/app/config"), __esModule: true }));

const mockWaits: Array<number> = [];
jest.mock("@redux-saga/delay-p", () => ({
  __esModule: true,
  default: async (ms: number) => mockWaits.push(ms)
}));

const ATTACHMENTS = "/api/v1/third-party-messages/*/attachments/*";
const EVENT = "THIRD_PARTY_MESSAGE_ATTACHMENT";

let backend: RunningBackend;
let session: SignedIn;
let messageId: string;
let certificate: ThirdPartyAttachment;
let family: ThirdPartyAttachment;

beforeEach(async () => {
  backend = await startBackend();
  Object.assign(config, { apiUrlPrefix: backend.url });
  session = await signedIn(backend, watchMessagesSaga);
  session.run(watchForgottenDocumentsSaga);
  messageId = messageFrom(backend, "anagrafe-montefiorito").id;
  const { payload } = await session.ask(
    loadThirdPartyMessage.request({ id: messageId, serviceId: "s", tag: "GENERIC" }),
    loadThirdPartyMessage.success.match
  );
  [certificate, family] = payload.content.third_party_message.attachments as [
    ThirdPartyAttachment,
    ThirdPartyAttachment
  ];
  mockTrack.mockClear();
});
afterEach(async () => {
  jest.restoreAllMocks();
  session.end();
  await files.remove(AttachmentsDirectoryPath);
  await backend.close();
});

const request = (attachment: ThirdPartyAttachment, skipMixpanelTrackingOnFailure = false) =>
  downloadAttachment.request({ messageId, attachment, skipMixpanelTrackingOnFailure });
const download = (attachment: ThirdPartyAttachment) =>
  session.ask(request(attachment), downloadAttachment.success.match);
const failure = async (attachment: ThirdPartyAttachment, isSilent = false) =>
  (await session.ask(request(attachment, isSilent), downloadAttachment.failure.match)).payload.error
    .message;
const downloads = () => backend.state.log.filter(({ path }) => path.includes("/attachments/"));
const nonces = () =>
  downloads().map(({ headers }) => /nonce="([^"]+)"/.exec(headers["signature-input"] ?? "")?.[1]);

it("a document is kept inside its folder whatever its name, and gone after an offline logout", async () => {
  const hostile = { ...family, name: "../../x.pdf" as ThirdPartyAttachment["name"] };
  const { path } = (await download(hostile)).payload;
  expect(attachmentDisplayName(hostile)).toBe("../../x.pdf");
  expect(path).toBe(`${AttachmentsDirectoryPath}/${messageId}/famiglia/.._.._x.pdf`);
  expect(await files.readText(path)).toMatch(/^%PDF/);
  expect(
    downloadedMessageAttachmentSelector(session.store.getState(), messageId, family.id)
  ).toEqual({ attachment: hostile, path });
  const other = (await download(certificate)).payload;
  const removed = jest.spyOn(files, "remove");
  session.store.dispatch(removeCachedAttachment({ ...other, path: other.path }));
  await removed.mock.results[0]?.value;
  expect([await files.exists(path), await files.exists(other.path)]).toEqual([true, false]);

  session.store.dispatch(logoutFailure({ error: new Error("offline") }));
  await removed.mock.results[1]?.value;
  expect(await files.exists(AttachmentsDirectoryPath)).toBe(false);
});

it("a document whose session had expired is fetched after the renewal", async () => {
  backend.addFault({ path: ATTACHMENTS, kind: "status", status: 401, times: 1 });
  session.store.dispatch(request(certificate));
  await session.refused();
  const arrived = () => session.actions.some(downloadAttachment.success.match);
  await session.renew();
  await session.until(arrived);
  expect(session.actions.some(downloadAttachment.failure.match)).toBe(false);
  expect(downloads()).toHaveLength(2);
});

it("waits as long as a busy backend asks, and signs each try anew", async () => {
  const busy = { path: ATTACHMENTS, kind: "status", status: 503 } as const;
  mockWaits.length = 0;
  for (const seconds of ["2", "0", ""]) {
    backend.addFault({ ...busy, headers: { "Retry-After": seconds }, times: 1 });
  }
  await download(certificate);
  expect(mockWaits).toEqual([2000, 1000, 1000]);
  expect(new Set(nonces()).size).toBe(4);
  expect(nonces()).not.toContain(undefined);

  await keyStore.deleteKey("device");
  await download(certificate);
  expect(nonces()[4]).toBeUndefined();
});

it.each([
  [
    503,
    { "retry-after": "Wed, 21 Oct 2026 07:28:00 GMT" },
    "response status 503",
    "DOWNLOAD_FAILED"
  ],
  [503, { "retry-after": "-1" }, "response status 503", "DOWNLOAD_FAILED"],
  [500, {}, "L'allegato non è al momento disponibile", "UNAVAILABLE"],
  [415, {}, "Il formato dell'allegato non è supportato", "BAD_FORMAT"],
  [404, {}, "L'allegato non è al momento disponibile", "DOWNLOAD_FAILED"],
  [200, {}, "page", "DOWNLOAD_FAILED"],
  [204, {}, "L'allegato non è al momento disponibile", undefined]
])("says why an attachment can't be had: %s %j", async (status, headers, text, event) => {
  const body = "<!DOCTYPE html><title>Maintenance</title>";
  backend.addFault({ path: ATTACHMENTS, kind: "status", status, headers, body });
  expect(await failure(certificate)).toContain(text);
  expect(await failure(certificate, true)).toContain(text);
  expect(mockTrack.mock.calls).toEqual(event ? [[`${EVENT}_${event}`]] : []);
  expect(await files.exists(AttachmentsDirectoryPath)).toBe(false);
});

it("keeps a table that its sender's program wrote as a page", async () => {
  const body = '<html xmlns:x="urn:schemas-microsoft-com:office:excel"><table></table></html>';
  backend.addFault({ path: ATTACHMENTS, kind: "status", status: 200, body });
  await download({ ...certificate, name: "Graduatoria.xls" } as never);
});

it("asks nothing else of the backend for a sender", async () => {
  expect(await failure({ ...certificate, url: "../../../profile" } as never)).toContain("outside");
  expect(downloads()).toEqual([]);
});

it("the attachment asked for last replaces the one before", async () => {
  backend.addFault({ path: "*/residenza", kind: "slow", delayMs: 50 });
  session.store.dispatch(request(certificate));
  await download(family);
  const state = session.store.getState();
  expect(isRequestedAttachmentDownloadSelector(state, messageId, family.id)).toBe(true);
  expect(downloadedMessageAttachmentSelector(state, messageId, certificate.id)).toBeUndefined();
  const answers = session.actions.filter(
    (action: Action) => action.type.startsWith("DOWNLOAD_") && !action.type.endsWith("REQUEST")
  );
  expect(answers.map(({ type }) => type)).toEqual([
    "DOWNLOAD_ATTACHMENT_CANCEL",
    "DOWNLOAD_ATTACHMENT_SUCCESS"
  ]);
});

it("an attachment comes, though another message was left, or other documents, and is forgotten with its own", async () => {
  const isWaitedFor = () =>
    isRequestedAttachmentDownloadSelector(session.store.getState(), messageId, certificate.id);
  const leave = (left: Parameters<typeof cancelPreviousAttachmentDownload>[0]) =>
    session.store.dispatch(cancelPreviousAttachmentDownload(left));
  const isDone = session.ask(request(certificate), downloadAttachment.success.match);
  leave({ messageId: "another" });
  leave({ messageId, ids: [family.id] });
  await isDone;
  expect(isWaitedFor()).toBe(true);
  leave({ messageId });
  expect(isWaitedFor()).toBe(false);

  const isOver = session.ask(request(family), downloadAttachment.cancel.match);
  leave({ messageId, ids: [family.id] });
  await isOver;
});

it("a document that the sender may have replaced is fetched anew once the message was read again", async () => {
  const held = ({ id }: ThirdPartyAttachment) =>
    downloadedMessageAttachmentSelector(session.store.getState(), messageId, id);
  const readAgain = () =>
    session.ask(
      loadThirdPartyMessage.request({ id: messageId, serviceId: "s", tag: "GENERIC" }),
      loadThirdPartyMessage.success.match
    );
  await download(certificate);
  await download(family);
  await readAgain();
  expect(held(certificate)).toBeUndefined();
  // the citizen hasn't seen it yet
  expect(held(family)).toBeDefined();
  session.store.dispatch(clearRequestedAttachmentDownload());
  await readAgain();
  expect(held(family)).toBeUndefined();
});

it.each(["download", "move"] as const)(
  "nothing lands on the phone after a download was called off during its %s",
  async step => {
    const original = files[step] as (...args: ReadonlyArray<unknown>) => Promise<unknown>;
    const removals = jest.spyOn(files, "remove");
    const end = new Promise<void>(resolve => {
      jest.spyOn(files, step).mockImplementation(async (...args: ReadonlyArray<unknown>) => {
        session.store.dispatch(cancelPreviousAttachmentDownload());
        try {
          return (await original(...args)) as never; // as the original answers
        } finally {
          setImmediate(resolve);
        }
      });
    });
    await session.ask(request(certificate), downloadAttachment.cancel.match);
    await end;
    await Promise.all(removals.mock.results.map(({ value }) => value));
    expect(removals).toHaveBeenCalled();
    expect(await files.exists(AttachmentsDirectoryPath)).toBe(false);
  }
);
