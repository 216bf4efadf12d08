import type { ThirdPartyAttachment } from "@/api/backend/messages";
import {
  AttachmentsDirectoryPath,
  attachmentDownloadUrl,
  attachmentFileName,
  savePath
} from "./attachment";

/** with what a case is about; nothing else is read */
const attachment = (fields: Partial<Record<keyof ThirdPartyAttachment, string>>) =>
  fields as ThirdPartyAttachment;

const saved = (messageId: string, id: string, name?: string) =>
  savePath(messageId, attachment({ id, name })).slice(AttachmentsDirectoryPath.length);

it.each([
  [saved("m", "a", "Perché no? 100%.pdf"), "/m/a/Perché no? 100%.pdf"],
  [saved("m", "a"), "/m/a/a.pdf"],
  [saved("m", "../../a", "..\\..\\x.pdf"), "/m/.._.._a/.._.._x.pdf"],
  [saved("..", "."), "/_2/_1/..pdf"],
  [saved("m", "a", "x\0\n\ud83d.pdf"), "/m/a/x___.pdf"],
  [saved("m", "a", `${"n".repeat(251)}.pdf`), `/m/a/${"n".repeat(251)}.pdf`],
  [saved("m", "a", `${"📄".repeat(63)}.pdf`), `/m/a/${"📄".repeat(59)}.pdf`]
])("a sender's names can't leave the folder, nor break the file system: %s", (path, expected) => {
  expect(path).toBe(expected);
});

it.each([
  ["Verbale", "Verbale.pdf"],
  ["Delibera n.12", "Delibera n.12.pdf"],
  ["Mod.F24", "Mod.F24.pdf"],
  ["Verbale del 3.3.2026", "Verbale del 3.3.2026.pdf"],
  ["Verbale.PDF", "Verbale.PDF"],
  ["Verbale.pdf.p7m", "Verbale.pdf.p7m"],
  ["foto.jpeg", "foto.jpeg"]
])("a document has an ending, by which other apps open it: %s", (name, expected) => {
  expect(attachmentFileName(attachment({ id: "a", name }))).toBe(expected);
});

it.each([
  ["one.pdf", "/attachments/one.pdf"],
  ["/one.pdf", "/attachments/one.pdf"],
  ["//a/../one.pdf?size=1", "/attachments//a/../one.pdf?size=1"],
  ["../../../profile", undefined],
  ["%2E%2e/precondition", undefined],
  ["a/..%2f..%2fprecondition", undefined],
  ["..\\..\\m2", undefined]
])("an attachment's address stays inside its message: %s", (url, expected) => {
  const address = () => attachmentDownloadUrl("m", attachment({ url }));
  if (expected === undefined) {
    expect(address).toThrow("outside its message");
  } else {
    expect(address().endsWith(`/api/v1/third-party-messages/m${expected}`)).toBe(true);
  }
});
