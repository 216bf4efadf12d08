/** A signing as its screens lead through it, without them: the real workers against the signing backend. */
import { mariaRossi } from "@/../backends/data/citizens";
import type { TemplateName } from "@/../backends/kesto/dossier";
import { openRequest } from "@/../backends/kesto/state";
import type { Fault } from "@/../backends/state";
import { holdAnswer, untilAnswered, untilAsked } from "@/../tests/answers";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { applicationChangeState } from "@/app/store/applicationActions";
import { StartupStatusEnum } from "@/app/store/startupActions";
import { getNetworkErrorMessage } from "@/core/errors";
import * as pot from "@/core/pot";
import type { SigningInput } from "@/features/kesto/api/records";
import {
  kestoDocumentSignaturesSelector,
  kestoDownloadPathSelector,
  kestoDownloadPreviewSelector
} from "@/features/kesto/store/documents";
import {
  kestoClearStateRequest,
  kestoDocumentRead,
  kestoDownloadPreview,
  kestoDownloadPreviewClear,
  kestoEndRequest,
  kestoLoadQtspClauses,
  kestoResumeQtspRequest,
  kestoServiceMessages,
  kestoSignatureRequestFromId,
  kestoSignaturesListRequest,
  kestoStartRequest,
  kestoStartSigningRequest,
  kestoUpdateDocumentSignaturesRequest
} from "@/features/kesto/store/kestoActions";
import {
  isKestoEmailUnconfirmedSelector,
  kestoFailedQtspStepSelector,
  kestoPollFilledDocumentErrorSelector,
  kestoPollFilledDocumentReadySelector,
  kestoQtspFilledDocumentUrlSelector,
  kestoSignatureSelector
} from "@/features/kesto/store/qtsp";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import {
  areKestoServiceMessagesOnSelector,
  isKestoCheckingServiceSelector,
  kestoEnvironmentSelector,
  kestoSignatureDetailDocumentsSelector,
  kestoSignatureRequestSelector,
  kestoSignaturesListRequestSelector
} from "@/features/kesto/store/signatureRequest";
import { hasProfileEmailSelector } from "@/features/profile/store/profile";
import { profileLoadRequest } from "@/features/profile/store/profileActions";
import { I18n } from "@/i18n/engine";
import { sessionExpired } from "@/session/store/authenticationActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import {
  identificationPinReset,
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";
import { savedPendingActionsSelector } from "@/session/store/tokenRefresh";
import { askUserToRefreshSessionToken } from "@/session/store/tokenRefreshActions";

const emmaClark = "CLRMME90P61Z114T";
const signatures = "/api/v1/sign/signatures";
const requestPath = `/api/v1/sign/signature-requests/${openRequest}`;

let phone: Awaited<ReturnType<typeof switchOn>>;
let app: LaunchedApp;
let token: string;
/** of the launched app's own phone */
let files: typeof import("@/platform/files").files;
let folder: string;

beforeEach(async () => {
  phone = await switchOn();
  // the provider is at work for as long as a test lasts
  phone.backend.state.handlingMs = 3_600_000;
  app = await phone.launch();
  ({ files } = require("@/platform/files"));
  folder = require("@/features/kesto/files").KestoDownloadPreviewDirectoryPath;
  token = await logIn(app);
  app.dispatch(applicationChangeState("active"));
});
afterEach(() => phone.off());

const load = async (id = openRequest) => {
  app.dispatch(kestoSignatureRequestFromId.request(id));
  return app.until(state => {
    const request = kestoSignatureRequestSelector(state);
    return !pot.isLoading(request) && !pot.isStrictNone(request) && request;
  });
};

const show = async (url: string) => {
  app.dispatch(kestoDownloadPreview.request({ url }));
  return app.until(state => {
    const preview = kestoDownloadPreviewSelector(state);
    return !pot.isLoading(preview) && preview;
  });
};

/** Reads every document and chooses all its fields. */
const read = async (isShown = true) => {
  for (const { id, url, metadata } of kestoSignatureDetailDocumentsSelector(app.store.getState())) {
    const { digest = "" } = pot.toUndefined(await show(url)) ?? {};
    if (isShown) {
      app.dispatch(kestoDocumentRead({ document_id: id, digest }));
    }
    const { signature_fields } = metadata;
    app.dispatch(kestoUpdateDocumentSignaturesRequest({ document_id: id, signature_fields }));
  }
};

const filledDocument = () =>
  app.until(state => kestoQtspFilledDocumentUrlSelector(state) || undefined);

const begin = async () => {
  app.dispatch(kestoStartRequest());
  await app.until(kestoPollFilledDocumentReadySelector);
};

const prompted = () =>
  app.until(
    ({ identification: { progress } }) =>
      progress.kind === "started" && progress.isValidatingTask && progress
  );

const confirm = async () => {
  const prompt = await prompted();
  prompt.identificationSuccessData?.onSuccess();
  app.dispatch(identificationSuccess({ isBiometric: false }));
};

const sign = async () => {
  app.dispatch(kestoStartSigningRequest());
  await confirm();
  await app.shows(KESTO_ROUTES.TYP);
  return app.until(state => {
    const signature = kestoSignatureSelector(state);
    return !pot.isLoading(signature) && signature;
  });
};

const filesGone = async () => {
  while (await files.exists(folder)) {
    await new Promise(setImmediate);
  }
};

const sent = () =>
  phone.backend
    .requests(signatures, "POST")
    .map(({ body = "" }) => JSON.parse(body) as SigningInput);

it("signs once what was shown, also after two quick presses, and leaves no file behind", async () => {
  await load();
  expect(kestoEnvironmentSelector(app.store.getState())).toBe("test");
  await begin();
  await read();
  app.dispatch(kestoStartSigningRequest());
  expect(await sign()).toMatchObject({ kind: "PotSome", value: { status: "CREATED" } });
  expect(phone.backend.kesto.state.signatures).toHaveLength(1);
  expect(await load()).toMatchObject({ value: { status: "WAIT_FOR_QTSP" } });

  expect(await files.exists(folder)).toBe(true);
  app.dispatch(kestoEndRequest());
  await app.shows("MAIN");
  await filesGone();
});

const refuseDocuments = (status: number, times?: number) =>
  phone.backend.addFault({ path: "/sign-files/*RULES/*", kind: "status", status, times });

it.each<[string, (document: TemplateName) => void]>([
  ["its server has failed for a moment", () => refuseDocuments(503, 2)],
  ["its server was too busy for it", () => refuseDocuments(429, 2)],
  ["its address has changed meanwhile", name => phone.backend.kesto.expireLinks(name)]
])("signs a document that was shown though %s", async (_, spoil) => {
  await load();
  await begin();
  await read();
  spoil("rules");
  expect(await sign()).toMatchObject({ kind: "PotSome" });
  expect(phone.backend.kesto.state.signatures).toHaveLength(1);
});

const showFirst = () => {
  const [document] = kestoSignatureDetailDocumentsSelector(app.store.getState());
  return show(document!.url);
};

it("shows a document whose address has expired, unless the new one is refused too", async () => {
  await load();
  phone.backend.kesto.expireLinks();
  expect(await showFirst()).toMatchObject({ kind: "PotSome" });
  phone.backend.addFault({ path: "/sign-files/*CONTRACT/*", kind: "status", status: 403 });
  expect(await showFirst()).toMatchObject({ kind: "PotNoneError", error: { kind: "generic" } });
  expect(phone.backend.requests("/sign-files/*CONTRACT/*")).toHaveLength(4);
});

it.each(["SIGNED", "CANCELLED", "EXPIRED", "gone"] as const)(
  "shows no document by a new address once its request is %s",
  async status => {
    await load();
    phone.backend.kesto.expireLinks();
    if (status === "gone") {
      phone.backend.addFault({ path: requestPath, kind: "status", status: 404 });
    } else {
      phone.backend.kesto.change(status);
    }
    expect(await showFirst()).toMatchObject({ error: { value: { name: "OutdatedRequestError" } } });
  }
);

it("signs nothing that was never shown", async () => {
  await load();
  await begin();
  await read(false);
  expect(pot.isError(await sign())).toBe(true);
  expect(sent()).toEqual([]);
});

it("leads away from the provider's conditions once they lie there no more", async () => {
  await load();
  await begin();
  phone.backend.kesto.state.filledDocuments.clear();
  const preview = await show(await filledDocument());
  expect(preview).toMatchObject({ error: { value: { name: "OutdatedRequestError" } } });
});

const replace = (name: TemplateName) => phone.backend.kesto.replaceDocument(name);
it.each<[string, (document: TemplateName) => void, string]>([
  ["replaced", replace, "A document has changed"],
  [
    "replaced, and has another address,",
    name => {
      replace(name);
      phone.backend.kesto.expireLinks(name);
    },
    "A document has changed"
  ],
  ["withdrawn", () => refuseDocuments(403), "response status 403"],
  [
    "the provider's, which nobody need open, and replaced",
    () => {
      for (const document of phone.backend.kesto.state.filledDocuments.values()) {
        document.content = new Uint8Array([...document.content, 10]);
      }
    },
    "A document has changed"
  ],
  [
    "the provider's, and withdrawn",
    () => phone.backend.kesto.state.filledDocuments.clear(),
    "The accepted conditions have expired"
  ]
])("signs nothing when a document was %s after it was shown", async (_, spoil, reason) => {
  await load();
  await begin();
  await read();
  spoil("rules");
  const signature = await sign();
  const message = pot.isError(signature) ? getNetworkErrorMessage(signature.error) : "";
  expect(message).toContain(reason);
  expect(message).not.toContain("http");
  expect(sent()).toEqual([]);
});

const requestNow = async () => {
  const headers = { Authorization: `Bearer ${token}` };
  return (await fetch(phone.backend.url + requestPath, { headers })).json();
};
/** what the app reads of the request, once */
const answerRequest = (body: unknown) =>
  phone.backend.addFault({ path: requestPath, kind: "status", status: 200, body, times: 1 });

it("a signature whose answer gets lost isn't sent again, and its request tells that it is signed", async () => {
  await load();
  await begin();
  await read();
  phone.backend.kesto.state.signatureAnswer = "lost";
  // as if the backend were still at work when it is first asked
  answerRequest(await requestNow());
  expect(pot.isError(await sign())).toBe(true);
  expect(sent()).toHaveLength(1);
  expect(kestoSignatureRequestSelector(app.store.getState())).toMatchObject({
    kind: "PotSome",
    value: { status: "WAIT_FOR_QTSP" }
  });
});

it.each([
  ["unknown after a gateway's answer", { status: 504 }, "UnclearError", "response status 504"],
  ["unknown after one that can't be read", { status: 200, body: {} }, "UnclearError", "[root.id]"],
  ["failed when the backend says so", { status: 500 }, "Error", "response status 500"],
  [
    "failed when the provider's did",
    {
      status: 200,
      body: {
        id: "S",
        signature_request_id: openRequest,
        qtsp_signature_request_id: "Q",
        status: "FAILED"
      }
    },
    "Error",
    "The provider couldn't sign"
  ]
])("a signature is %s", async (_, answer, name, reason) => {
  await load();
  await begin();
  await read();
  phone.backend.addFault({ path: signatures, kind: "status", ...answer, times: 1 });
  const signature = await sign();
  expect(signature).toMatchObject({ kind: "PotNoneError", error: { value: { name } } });
  expect(pot.isError(signature) && getNetworkErrorMessage(signature.error)).toContain(reason);
});

it("nothing was sent when the phone's key refuses to sign, and the next try looks for no signature", async () => {
  await load();
  await begin();
  await read();
  const { keyStore }: typeof import("@/platform/keyStore") = require("@/platform/keyStore");
  jest.spyOn(keyStore, "sign").mockRejectedValueOnce(new Error("The key is locked"));
  const reads = phone.backend.requests(requestPath).length;
  expect(await sign()).toMatchObject({ error: { value: { name: "NothingDoneError" } } });
  expect(sent()).toEqual([]);
  expect(await sign()).toMatchObject({ kind: "PotSome" });
  expect(phone.backend.requests(requestPath)).toHaveLength(reads);
});

const bringFilledDocuments = (readsUntilReady = 0) => {
  for (const document of phone.backend.kesto.state.filledDocuments.values()) {
    document.readsUntilReady = readsUntilReady;
  }
};

it("fails when there was nothing to sign with at the press", async () => {
  phone.backend.kesto.state.filledDocument = "never";
  await load();
  app.dispatch(kestoStartRequest());
  await read();
  await filledDocument();
  app.dispatch(kestoStartSigningRequest());
  await prompted();
  bringFilledDocuments();
  await app.until(kestoPollFilledDocumentReadySelector);
  await confirm();
  expect(await app.until(state => pot.isError(kestoSignatureSelector(state)))).toBe(true);
  expect(sent()).toEqual([]);
});

const changeProfile = (changes: Parameters<typeof phone.backend.profile.change>[1]) => {
  const { profile, state } = phone.backend;
  profile.change(state.citizens.get(mariaRossi)!, changes);
  app.dispatch(profileLoadRequest());
};
const changeEmail = () => changeProfile({ email: "maria@orto.example" });

it.each<[string, () => unknown]>([
  ["a link to the same request", () => load()],
  ["a link to another one", () => load("01J0SIGNED")],
  ["another e-mail address, for which the conditions are made anew,", changeEmail]
])("%s closes the prompt, whose code would sign nothing", async (_, change) => {
  await load();
  await begin();
  app.dispatch(kestoStartSigningRequest());
  await prompted();
  const isChanged = change();
  await app.until(({ identification }) => identification.progress.kind === "unidentified");
  await isChanged;
});

it.each([
  ["the clauses", "/api/v1/sign/qtsp/clauses"],
  ["the provider's document", "/api/v1/sign/qtsp/clauses/filled_document"],
  ["the search for it", "/sign-files/filled/*"],
  ["the signature", signatures]
])("nothing of %s lands once the signing is over", async (_, path) => {
  await load();
  await read();
  const answer = holdAnswer(phone.backend, { path });
  app.dispatch(kestoStartRequest());
  if (path === signatures) {
    await app.until(kestoPollFilledDocumentReadySelector);
    app.dispatch(kestoStartSigningRequest());
    await confirm();
  }
  await untilAsked(phone.backend, path);
  app.dispatch(kestoClearStateRequest());
  const before = app.events.length;
  const answerList = holdAnswer(phone.backend, { path: "/api/v1/sign/signature-requests" });
  app.dispatch(kestoSignaturesListRequest.request());
  answer();
  await untilAnswered(phone.backend, path);
  answerList();
  await app.until(state => pot.isSome(kestoSignaturesListRequestSelector(state)));
  expect(app.events.slice(before).filter(type => type.startsWith("KESTO"))).toEqual([
    kestoSignaturesListRequest.request.type,
    kestoSignaturesListRequest.success.type
  ]);
});

it("leaving a preview deletes its file", async () => {
  await load();
  await begin();
  await show(await filledDocument());
  const path = kestoDownloadPathSelector(app.store.getState());
  expect(await files.exists(path)).toBe(true);
  app.dispatch(kestoDownloadPreviewClear({ path }));
  while (await files.exists(path)) {
    await new Promise(setImmediate);
  }
});

const tryAgain = async () => {
  app.dispatch(kestoLoadQtspClauses.request());
  await app.until(kestoPollFilledDocumentReadySelector);
  return sign();
};

it("what is signed although the backend has said that it failed isn't sent again", async () => {
  await load();
  await begin();
  await read();
  const failed = { kind: "status", status: 500 } as const;
  phone.backend.addFault({ path: signatures, ...failed, afterWork: true, times: 1 });
  // as if the backend were still at work
  answerRequest(await requestNow());
  expect(pot.isError(await sign())).toBe(true);
  phone.backend.addFault({ path: requestPath, ...failed });
  expect(await tryAgain()).toMatchObject({ error: { value: { name: "NothingDoneError" } } });
  phone.backend.clearFaults();
  expect(pot.isError(await sign())).toBe(true);
  expect(kestoSignatureRequestSelector(app.store.getState())).toMatchObject({
    kind: "PotSome",
    value: { status: "WAIT_FOR_QTSP" }
  });
  expect(sent()).toHaveLength(1);
});

it.each([
  ["after a signature has failed", false],
  ["before it is tried again", true]
])("a clause that comes %s is shown before it is signed", async (_, isLate) => {
  await load();
  await begin();
  await read();
  phone.backend.addFault({ path: signatures, kind: "status", status: 500, times: 1 });
  const request = await requestNow();
  if (isLate) {
    answerRequest(structuredClone(request));
  }
  const { title, signature_fields } = request.documents[1].metadata;
  const clause = { title: "A new one", type: "REQUIRED" };
  signature_fields.push({ clause, attrs: { unique_name: "new" } });
  answerRequest(request);
  const first = await sign();
  const last = isLate ? await tryAgain() : first;
  expect(last).toMatchObject({ error: { value: { titles: [title] } } });
  expect(sent()).toHaveLength(1);
});

it.each([
  ["a signature", false],
  ["another try", true]
])("a document that leaves the request before %s isn't signed", async (_, isSecond) => {
  await load();
  await begin();
  await read();
  if (isSecond) {
    phone.backend.addFault({ path: signatures, kind: "status", status: 500, times: 1 });
    await sign();
  }
  const request = await requestNow();
  request.documents.splice(1);
  answerRequest(request);
  if (isSecond) {
    await tryAgain();
  } else {
    await load();
    await sign();
  }
  const ids = sent()
    .at(-1)
    ?.documents_to_sign.map(({ document_id }) => document_id);
  expect(ids).toEqual(request.documents.map(({ id }: { id: string }) => id));
});

it("a second attempt has another nonce and another document of the provider, and signs only what was read", async () => {
  await load();
  await begin();
  await read();
  phone.backend.addFault({ path: signatures, kind: "status", status: 500, times: 1 });
  expect(pot.isError(await sign())).toBe(true);
  replace("rules");
  expect(pot.isError(await tryAgain())).toBe(true);
  expect(sent()).toHaveLength(1);
  await read();
  expect(pot.isSome(await tryAgain())).toBe(true);
  const [first, second] = sent().map(({ qtsp_clauses }) => qtsp_clauses);
  expect(second?.nonce).not.toBe(first?.nonce);
  expect(second?.filled_document_url).not.toBe(first?.filled_document_url);
});

it("the provider's document is waited for while the citizen is here, and made anew for another e-mail address", async () => {
  phone.backend.kesto.state.filledDocument = "never";
  await load();
  app.dispatch(kestoStartRequest());
  await filledDocument();
  app.dispatch(applicationChangeState("background"));
  bringFilledDocuments();
  app.dispatch(applicationChangeState("active"));
  await app.until(kestoPollFilledDocumentReadySelector);

  phone.backend.kesto.state.filledDocument = "late";
  changeEmail();
  await app.until(state => !kestoPollFilledDocumentReadySelector(state));
  await app.until(kestoPollFilledDocumentReadySelector);
  expect(phone.backend.kesto.state.filledDocuments.size).toBe(2);

  phone.backend.kesto.state.filledDocument = "never";
  app.dispatch(kestoStartRequest());
  await app.until(kestoPollFilledDocumentErrorSelector);
});

it("the provider's document waits until an e-mail address is confirmed, but not for who has none", async () => {
  await load();
  await begin();
  changeProfile({ is_email_validated: false });
  await app.until(isKestoEmailUnconfirmedSelector);
  expect(kestoPollFilledDocumentReadySelector(app.store.getState())).toBe(false);
  changeProfile({ is_email_validated: true });
  await app.until(kestoPollFilledDocumentReadySelector);

  changeProfile({ email: undefined, is_email_validated: false });
  await app.until(state => !hasProfileEmailSelector(state));
  await app.until(kestoPollFilledDocumentReadySelector);
  expect(phone.backend.kesto.state.filledDocuments.size).toBe(3);
});

it("a look for the provider's document may take longer than an answer", async () => {
  await load();
  Object.assign(require("@/app/config"), { fetchTimeout: 5 });
  phone.backend.addFault({ path: "/sign-files/filled/*", kind: "slow", delayMs: 50 });
  await begin();
});

it("a look for the provider's document that gets lost is followed by another", async () => {
  phone.backend.addFault({ path: "/sign-files/filled/*", kind: "offline", times: 2 });
  await load();
  await begin();
});

it.each([
  ["clauses", "/api/v1/sign/qtsp/clauses"],
  ["document", "/api/v1/sign/qtsp/clauses/filled_document"],
  ["search", "/sign-files/filled/*"]
])("a signing goes on where a lost network has stopped it: %s", async (step, path) => {
  await load();
  phone.backend.addFault({ path, kind: "offline" });
  app.dispatch(kestoStartRequest());
  await read();
  expect(await app.until(kestoFailedQtspStepSelector)).toBe(step);
  phone.backend.clearFaults();
  app.dispatch(kestoResumeQtspRequest());
  expect(kestoFailedQtspStepSelector(app.store.getState())).toBeUndefined();
  await app.until(kestoPollFilledDocumentReadySelector);
  expect(await sign()).toMatchObject({ kind: "PotSome" });
  expect(phone.backend.kesto.state.filledDocuments.size).toBe(1);
});

it("a new try goes on looking for a document that the provider is still preparing", async () => {
  phone.backend.kesto.state.filledDocument = "never";
  await load();
  app.dispatch(kestoStartRequest());
  await read();
  await app.until(kestoPollFilledDocumentErrorSelector);
  bringFilledDocuments(2);
  app.dispatch(kestoResumeQtspRequest());
  await app.until(kestoPollFilledDocumentReadySelector);
  expect(await sign()).toMatchObject({ kind: "PotSome" });
});

it.each<[string, (id: string) => void]>([
  ["has lost it", id => phone.backend.kesto.state.filledDocuments.delete(id)],
  [
    "doesn't answer there any more",
    id => phone.backend.addFault({ path: `/sign-files/filled/${id}`, kind: "silent" })
  ]
])("a later try has the provider's document made anew when its server %s", async (_, lose) => {
  const { filledDocuments } = phone.backend.kesto.state;
  await load();
  phone.backend.addFault({ path: "/sign-files/filled/*", kind: "offline" });
  app.dispatch(kestoStartRequest());
  await read();
  await app.until(kestoPollFilledDocumentErrorSelector);
  phone.backend.clearFaults();
  [...filledDocuments.keys()].forEach(lose);
  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() + 120_000);
  app.dispatch(kestoResumeQtspRequest());
  clock.mockRestore();
  await app.until(kestoPollFilledDocumentReadySelector);
  expect(await sign()).toMatchObject({ kind: "PotSome" });
});

it("another request ends the signing under way, the same one keeps what was chosen", async () => {
  phone.backend.kesto.state.filledDocument = "never";
  await load();
  await read();
  app.dispatch(kestoStartRequest());
  await filledDocument();
  await load();
  expect(kestoDocumentSignaturesSelector(app.store.getState())).toHaveLength(3);

  expect(await load("01J0SIGNED")).toMatchObject({ value: { id: "01J0SIGNED" } });
  expect(kestoDocumentSignaturesSelector(app.store.getState())).toEqual([]);
  expect(kestoQtspFilledDocumentUrlSelector(app.store.getState())).toBe("");
  // another citizen's
  const refused = await load("01J0ANOTHERS");
  expect(pot.isError(refused) && getNetworkErrorMessage(refused.error)).toContain('"status":404');
});

it("who gives up the unlock code gives up what they were signing", async () => {
  await load();
  app.dispatch(identificationPinReset());
  await app.until(() => app.events.includes(kestoClearStateRequest.type));
});

it("an expired session leaves nothing of the documents", async () => {
  await load();
  await read();
  app.dispatch(sessionExpired());
  expect(pot.isStrictNone(kestoSignatureRequestSelector(app.store.getState()))).toBe(true);
  expect(kestoDocumentSignaturesSelector(app.store.getState())).toEqual([]);
  await filesGone();
});

it.each(["clauses", "clauses/filled_document"])(
  "the provider makes no document after the next login for a signing that has ended: %s",
  async path => {
    await load();
    const refused = `/api/v1/sign/qtsp/${path}`;
    phone.backend.addFault({ path: refused, kind: "status", status: 401, times: 1 });
    app.dispatch(kestoStartRequest());
    await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
    expect(phone.backend.requests(refused)).toHaveLength(1);
    expect(savedPendingActionsSelector(app.store.getState())).toEqual([]);
  }
);

const service = "anagrafe-montefiorito";

const turnMessagesOn = async () => {
  app.dispatch(kestoServiceMessages.request({ turnOn: true }));
  await app.until(state => !isKestoCheckingServiceSelector(state));
  return areKestoServiceMessagesOnSelector(app.store.getState());
};
const turnMessagesOff = () => {
  const { services, state } = phone.backend;
  services.choose(state.citizens.get(mariaRossi)!, service, { is_inbox_enabled: false });
};
const mayWrite = () =>
  phone.backend.state.citizens.get(mariaRossi)?.preferences.get(service)?.is_inbox_enabled;

it.each<[string, Omit<Fault, "path">, boolean]>([
  ["are on after a slow answer", { method: "POST", kind: "slow", delayMs: 50 }, true],
  [
    "are on although the answer got lost",
    { method: "POST", kind: "offline", afterWork: true },
    true
  ],
  ["stay off when the backend refuses", { method: "POST", kind: "status", status: 500 }, false],
  ["stay off when nobody knows how they are", { method: "GET", kind: "status", status: 500 }, false]
])("the service's messages %s, and the citizen is told so", async (_, fault, isOn) => {
  turnMessagesOff();
  phone.backend.addFault({ ...fault, path: `/api/v1/services/${service}/preferences`, times: 1 });
  expect([await turnMessagesOn(), mayWrite()]).toEqual([isOn, isOn]);
  expect([await turnMessagesOn(), mayWrite()]).toEqual([true, true]);
});

const renew = async () => {
  await app.until(() => app.events.includes(askUserToRefreshSessionToken.request.type));
  app.events.length = 0;
  app.dispatch(askUserToRefreshSessionToken.success("yes"));
  await app.until(({ identification: { progress } }) => progress.kind === "started");
  app.dispatch(identificationSuccess({ isBiometric: false }));
};

it("a session that is renewed meanwhile delays the service's messages and the signature", async () => {
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  turnMessagesOff();
  await load();
  await begin();
  await read();
  phone.backend.expireSessions();
  const [isOn] = await Promise.all([turnMessagesOn(), renew()]);
  expect([isOn, mayWrite()]).toEqual([true, true]);

  phone.backend.expireSessions();
  const [signature] = await Promise.all([sign(), renew()]);
  expect(signature).toMatchObject({ kind: "PotSome" });
  expect(phone.backend.kesto.state.signatures).toHaveLength(1);
});

it("what a session that can't be renewed now has refused wasn't signed, and may be tried again as it stands", async () => {
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  await load();
  await begin();
  await read();
  phone.backend.expireSessions();
  phone.backend.addFault({ path: "/api/v1/fast-login*", kind: "status", status: 500 });
  const [signature] = await Promise.all([sign(), renew()]);
  expect(signature).toMatchObject({ error: { value: { name: "NothingDoneError" } } });
});

it("nothing is signed for who has begun anew before the session was renewed", async () => {
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  await load();
  await begin();
  await read();
  phone.backend.expireSessions();
  app.dispatch(kestoStartSigningRequest());
  await confirm();
  await untilAsked(phone.backend, signatures);
  await app.until(() => app.events.includes(askUserToRefreshSessionToken.request.type));
  app.dispatch(kestoStartRequest());
  await renew();
  await app.until(kestoPollFilledDocumentReadySelector);
  expect(phone.backend.requests(signatures).map(({ status }) => status)).toEqual([401]);
});

/** what the dialogs say that are open */
const told = (): ReadonlyArray<string> =>
  require("@/platform/simulated/alerts")
    .alerts.get()
    .map(({ message }: { message: string }) => message);

it.each<[string, Omit<Fault, "path">, boolean]>([
  ["refused", { kind: "status", status: 401, times: 1 }, true],
  ["not yet answered", { kind: "silent", afterWork: true }, false]
])(
  "whoever must log in anew while a signature is %s learns what is known of it",
  async (_, fault, isRefused) => {
    await load();
    await begin();
    await read();
    phone.backend.addFault({ ...fault, path: signatures });
    app.dispatch(kestoStartSigningRequest());
    await confirm();
    await untilAsked(phone.backend, signatures);
    if (!isRefused) {
      expect(told()).toEqual([]);
      app.dispatch(sessionExpired());
    }
    await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
    const known = isRefused ? "notSigned" : "subTitle";
    expect(told()).toEqual([I18n.t(`features.kesto.errors.sessionEnded.${known}`)]);
    expect(savedPendingActionsSelector(app.store.getState())).toEqual([]);
  }
);

it("so does who gives up the unlock code meanwhile, and the answer reaches nobody after them", async () => {
  await load();
  await begin();
  await read();
  const answer = holdAnswer(phone.backend, { path: signatures });
  app.dispatch(kestoStartSigningRequest());
  await confirm();
  await untilAsked(phone.backend, signatures);
  app.dispatch(identificationRequest());
  await app.until(
    ({ identification: { progress } }) => progress.kind === "started" && !progress.isValidatingTask
  );
  app.dispatch(identificationPinReset());
  await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  const unknown = [I18n.t("features.kesto.errors.sessionEnded.subTitle")];
  expect(told()).toEqual(unknown);

  await logIn(app, emmaClark);
  answer();
  await untilAnswered(phone.backend, signatures);
  app.dispatch(kestoSignaturesListRequest.request());
  await app.until(state => pot.isSome(kestoSignaturesListRequestSelector(state)));
  expect(told()).toEqual(unknown);
  expect(pot.isStrictNone(kestoSignatureSelector(app.store.getState()))).toBe(true);
  expect(pot.isStrictNone(kestoSignatureRequestSelector(app.store.getState()))).toBe(true);
});
