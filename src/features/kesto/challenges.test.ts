import { createHash } from "node:crypto";
import { runSaga } from "redux-saga";
import { startBackend } from "@/../backends/testing";
import * as config from "@/app/config";
import { timeoutPromise } from "@/core/timers";
import { files } from "@/platform/files";
import type { QtspClause, SignatureField } from "./api/records";
import { getCustomSignature, getFileDigest, getTosSignature } from "./challenges";
import { getFileNameFromUrl, savePath } from "./files";
import { readDigest } from "./saga/documents";

const { signal } = new AbortController();
const sha256 = (text: string) => createHash("sha256").update(text).digest("hex");

const acceptance = (...texts: ReadonlyArray<string>) => ({
  nonce: "n7",
  accepted_clauses: texts.map(text => ({ text: text as QtspClause["text"] })) // none is empty
});

it("the clauses' challenge ignores the line breaks of one system only", () => {
  const terms = sha256("terms");
  const challenge = getTosSignature(acceptance("Primo\r\nSecondo", "Terzo\nQuarto"), terms);
  expect(challenge).toMatch(/^12ee9782038a/);
  expect(getTosSignature(acceptance(), terms)).toBe(sha256(`n7+${terms}`));
});

const field = (attrs: SignatureField["attrs"]): SignatureField => ({
  clause: { title: "", type: "OPTIONAL" },
  attrs
});

it("the documents' challenge names them, and the fields chosen on them, in order", () => {
  const documents = [
    {
      digest: "one",
      signature_fields: [
        field({ page: 0, bottom_left: { x: 10, y: 20 }, top_right: { x: 110.5, y: 70 } }),
        field({ unique_name: "firma" })
      ]
    },
    { digest: "two", signature_fields: [] }
  ];
  expect(getCustomSignature(documents)).toBe(sha256("one+0-10-20-110.5-70+firma+two"));
});

it("a document may take longer than an answer", async () => {
  const backend = await startBackend();
  const path = "/sign-files/provider/privacy";
  backend.addFault({ path, kind: "slow", delayMs: 50 });
  Object.assign(config, { fetchTimeout: 5 });
  expect(await getFileDigest(backend.url + path, signal)).toHaveLength(64);
  await backend.close();
});

it("a large one over a slow line is read to its end, however long that takes", async () => {
  jest.useFakeTimers();
  const pieces = ["one ", "two ", "three ", "four"];
  const body = new ReadableStream({
    pull: async controller => {
      await timeoutPromise(25_000);
      const piece = pieces.shift();
      if (piece === undefined) {
        controller.close();
      } else {
        controller.enqueue(new TextEncoder().encode(piece));
      }
    }
  });
  const fetch = jest.spyOn(globalThis, "fetch").mockResolvedValue(new Response(body));
  const digest = runSaga({}, readDigest, "https://sign.example/contract").toPromise();
  await jest.advanceTimersByTimeAsync(125_000);
  jest.useRealTimers();
  expect(await digest).toBe(sha256("one two three four"));
  fetch.mockRestore();
});

it("no copy of a document stays behind", async () => {
  const move = jest.spyOn(files, "move");
  expect(await getFileDigest("data:text/plain,one", signal)).toBe(sha256("one"));
  expect(await files.exists(move.mock.lastCall?.[1] ?? "")).toBe(false);
});

it.each([
  ["https://a.example/x/contratto?sig=a/b", "contratto.pdf"],
  ["https://a.example/x/contratto.pdf", "contratto.pdf.pdf"],
  ["https://a.example/x/", ".pdf"]
])("%s is called %s, and lies apart from others of that name", (url, name) => {
  expect(getFileNameFromUrl(url)).toBe(name);
  expect(savePath(url)).not.toBe(savePath(url.replace("/x/", "/y/")));
});
