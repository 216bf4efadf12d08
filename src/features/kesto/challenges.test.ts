import { createHash } from "node:crypto";
import { files } from "@/platform/files";
import type { QtspClause, SignatureField } from "./api/records";
import { getCustomSignature, getFileDigest, getTosSignature } from "./challenges";
import { getFileNameFromUrl, savePath } from "./files";

const { signal } = new AbortController();
const sha256 = (text: string) => createHash("sha256").update(text).digest("hex");
const address = (text: string) => `data:text/plain,${text}`;

const acceptance = (...texts: ReadonlyArray<string>) => ({
  nonce: "n7",
  filled_document_url: address("terms"),
  accepted_clauses: texts.map(text => ({ text: text as QtspClause["text"] })) // none is empty
});

it("the clauses' challenge ignores the line breaks of one system only", async () => {
  const challenge = await getTosSignature(acceptance("Primo\r\nSecondo", "Terzo\nQuarto"), signal);
  expect(challenge).toMatch(/^12ee9782038a/);
  expect(await getTosSignature(acceptance(), signal)).toBe(sha256(`n7+${sha256("terms")}`));

  await files.writeText(savePath(address("terms")), "what the citizen has read");
  await expect(getTosSignature(acceptance(), signal)).rejects.toThrow("has changed");
});

const field = (attrs: SignatureField["attrs"]): SignatureField => ({
  clause: { title: "", type: "OPTIONAL" },
  attrs
});

it("the documents' challenge names them, and the fields chosen on them, in order", async () => {
  const documents = [
    {
      url: address("one"),
      signature_fields: [
        field({ page: 0, bottom_left: { x: 10, y: 20 }, top_right: { x: 110.5, y: 70 } }),
        field({ unique_name: "firma" })
      ]
    },
    { url: address("two"), signature_fields: [] }
  ];
  await expect(getCustomSignature(documents, signal)).rejects.toThrow();

  await files.writeText(savePath(address("one")), "one");
  await files.writeText(savePath(address("two")), "two");
  const text = `${sha256("one")}+0-10-20-110.5-70+firma+${sha256("two")}`;
  expect(await getCustomSignature(documents, signal)).toBe(sha256(text));

  await files.writeText(savePath(address("two")), "2");
  await expect(getCustomSignature(documents, signal)).rejects.toThrow("has changed");
});

it("no copy of a document stays behind", async () => {
  const move = jest.spyOn(files, "move");
  await getFileDigest(address("one"), signal);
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
