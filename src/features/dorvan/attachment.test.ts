import { files } from "@/platform/files";
import { resetPhone } from "@/platform/simulated/phone";
import {
  copyDocument,
  getFileNameWithExtension,
  removeShownDocuments,
  ShownDocumentsDirectoryPath
} from "./attachment";

beforeEach(resetPhone);

const id = "content";
const document = { id, label: "Tessera", value: "data:application/pdf;base64,JVBERi0=" };

it.each([
  ["Tessera Sanitaria", "Tessera Sanitaria.pdf"],
  ["tessera.v2.pdf", "tessera.pdf"],
  ["../../altrove", "content.pdf"],
  ["a/../b", "a_.pdf"],
  ["/etc/passwd", "_etc_passwd.pdf"],
  [".nascosto", "content.pdf"],
  ["", "content.pdf"]
])("a document called %j is shared as %j", (label, name) => {
  expect(getFileNameWithExtension({ id, label })).toBe(name);
});

it("a copy goes when nobody sees it any more, even if it wasn't whole yet, and at the next start", async () => {
  const copy = copyDocument(document);
  expect(await files.readText(await copy.path)).toBe("%PDF-");
  await copy.remove();
  await copyDocument(document).remove();
  expect(await files.exists(ShownDocumentsDirectoryPath)).toBe(false);

  await copyDocument(document).path;
  await removeShownDocuments();
  expect(await files.exists(ShownDocumentsDirectoryPath)).toBe(false);
});

it("only a PDF document is one", async () => {
  const copy = copyDocument({ ...document, value: "data:text/html;base64,JVBERi0=" });
  await expect(copy.path).rejects.toThrow("no PDF");
  await copy.remove();
});
