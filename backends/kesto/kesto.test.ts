/** What the signing backend takes for a signature. */
import { decodePDFRawStream, PDFArray, PDFDocument, PDFRawStream } from "@cantoo/pdf-lib";
import * as E from "fp-ts/Either";
import { untilDelivered } from "@/../tests/answers";
import { toThumbprint } from "@/core/signing/keyInfo";
import { createKestoClientWithLollipop } from "@/features/kesto/api/client";
import type {
  FilledDocumentDetailView,
  QtspClausesMetadataDetailView,
  SignatureField,
  SignatureRequestDetailView
} from "@/features/kesto/api/records";
import { keyStore } from "@/platform/keyStore";
import { mariaRossi } from "../data/citizens";
import type { Attachment } from "../data/mailbox";
import { type RunningBackend, startBackend } from "../testing";
import { signChallenge, tosChallenge } from "./challenges";
import { openRequest } from "./state";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());

const base64 = (text: string) => Buffer.from(text).toString("base64");
const read = async (url: string) => new Uint8Array(await (await fetch(url)).arrayBuffer());

/** All that a signature needs; `choose` picks the fields of a document. */
const prepare = async (choose = (fields: ReadonlyArray<SignatureField>) => fields) => {
  backend.kesto.change("WAIT_FOR_SIGNATURE");
  const publicKey = await keyStore.generate("signer");
  const keyInfo = {
    keyTag: "signer",
    publicKey,
    publicKeyThumbprint: toThumbprint(publicKey)
  };
  const token = await backend.signIn(undefined, publicKey);
  const ask = async (path: string, body?: object) => {
    const answer = await fetch(`${backend.url}/api/v1/sign${path}`, {
      method: body ? "POST" : "GET",
      headers: { Authorization: `Bearer ${token}`, "x-zelvosign-issuer-environment": "TEST" },
      body: JSON.stringify(body)
    });
    return answer.json();
  };
  const found: SignatureRequestDetailView = await ask(`/signature-requests/${openRequest}`);
  const provider: QtspClausesMetadataDetailView = await ask("/qtsp/clauses");
  const filled: FilledDocumentDetailView = await ask("/qtsp/clauses/filled_document", {
    document_url: base64(provider.document_url)
  });
  const { nonce, clauses } = provider;
  const selections = found.documents.map(({ id, metadata }) => ({
    document_id: id,
    signature_fields: choose(metadata.signature_fields)
  }));
  const signed = await Promise.all(
    found.documents.map(async ({ url }, index) => ({
      content: await read(url),
      fields: selections[index]?.signature_fields ?? []
    }))
  );
  const body = {
    signature_request_id: found.id,
    documents_to_sign: selections,
    qtsp_clauses: {
      accepted_clauses: clauses,
      filled_document_url: base64(filled.filled_document_url),
      nonce
    }
  };
  const challenges = {
    "tos-challenge": tosChallenge(nonce, await read(filled.filled_document_url), clauses),
    "sign-challenge": signChallenge(signed)
  };
  return async (
    customContentToSign: Record<string, string> = challenges,
    signedNonce: string = nonce
  ) => {
    const config = { nonce: signedNonce, customContentToSign };
    const answer = await createKestoClientWithLollipop(
      backend.url,
      () => token,
      keyInfo,
      config
    ).createSignature({ body });
    return E.isRight(answer) ? answer.right.status : "unreadable";
  };
};

it("takes a nonce once, with both challenges signed", async () => {
  const sign = await prepare();
  expect(await sign({})).toBe(403);
  expect(await sign(undefined, "another")).toBe(403);
  expect(await sign({ "tos-challenge": "0", "sign-challenge": "0" })).toBe(400);
  expect(await sign()).toBe(200);
  backend.kesto.change("WAIT_FOR_SIGNATURE");
  expect(await sign()).toBe(400);
});

it.each<[string, number, (fields: ReadonlyArray<SignatureField>) => ReadonlyArray<SignatureField>]>(
  [
    ["no optional field", 200, fields => fields.filter(({ clause }) => clause.type !== "OPTIONAL")],
    ["a field twice", 400, fields => [...fields, ...fields]],
    [
      "no restrictive clause",
      400,
      fields => fields.filter(({ clause }) => clause.type !== "UNFAIR")
    ]
  ]
)("to a signature with %s it answers %i", async (_, status, choose) => {
  expect(await (await prepare(choose))()).toBe(status);
});

/** The numbers of the pages on which the name stands in a field. */
const signedPages = async ({ content }: Attachment) =>
  (await PDFDocument.load(content)).getPages().flatMap(({ node }, index) => {
    const contents = node.Contents();
    const streams = contents instanceof PDFArray ? contents.asArray() : [contents];
    const text = streams
      .map(reference => node.context.lookup(reference))
      .map(stream => (stream instanceof PDFRawStream ? decodePDFRawStream(stream).decode() : []))
      .map(bytes => Buffer.from(bytes).toString("latin1"))
      .join("");
    // no other text is as large
    return / 15 Tf [^(]+\(Maria Rossi\)/.test(text) ? [index + 1] : [];
  });

it("writes the name where it was signed, and nowhere else", async () => {
  backend.reset();
  backend.state.handlingMs = 0;
  const sign = await prepare(fields => fields.filter(({ clause }) => clause.type !== "OPTIONAL"));
  expect(await sign()).toBe(200);
  const maria = backend.state.citizens.get(mariaRossi)!;
  const { thirdParty } = await untilDelivered(maria, "Documenti firmati");
  expect(await Promise.all((thirdParty?.attachments ?? []).map(signedPages))).toEqual([
    [1, 7],
    [],
    [1]
  ]);
});

it.each<[string, () => void, string, number]>([
  ["brings the documents once it is done", () => undefined, "SIGNED", 3],
  [
    "brings nothing from a service that may not write",
    () => {
      const citizen = backend.state.citizens.get(mariaRossi)!;
      backend.services.choose(citizen, "anagrafe-montefiorito", { is_inbox_enabled: false });
    },
    "SIGNED",
    0
  ],
  ["ends with its request", () => backend.kesto.change("REJECTED"), "REJECTED", 0],
  ["is forgotten by a reset", () => backend.reset(), "WAIT_FOR_SIGNATURE", 0]
])("a signature %s", async (_, interfere, status, documents) => {
  backend.reset();
  backend.state.handlingMs = 3_600_000;
  const timers = jest.spyOn(globalThis, "setTimeout");
  expect(await (await prepare())()).toBe(200);
  const [finish] = timers.mock.calls.findLast(([, ms]) => ms === backend.state.handlingMs)!;
  const { messages } = backend.state.citizens.get(mariaRossi)!;
  const earlier = messages.length;
  interfere();
  await finish();
  expect(backend.kesto.state.requests[0]?.status).toBe(status);
  const [message] = backend.state.citizens.get(mariaRossi)!.messages.slice(earlier);
  expect(message?.thirdParty?.attachments ?? []).toHaveLength(documents);
});
