import type { ThirdPartyAttachment } from "@/api/backend/messages";
import { AttachmentsDirectoryPath, savePath } from "./attachmentPath";

// the address isn't read
const saved = (messageId: string, id: string, name?: string) =>
  savePath(messageId, { id, name } as ThirdPartyAttachment).slice(AttachmentsDirectoryPath.length);

it.each([
  [saved("m", "a", "Perché no? 100%.pdf"), "/m/a/Perché no? 100%.pdf"],
  [saved("m", "a"), "/m/a/a"],
  [saved("m", "../../a", "..\\..\\x.pdf"), "/m/.._.._a/.._.._x.pdf"],
  [saved("..", ".", ""), "/_2/_1/_0"],
  [saved("m", "a", "x\0\n\ud83d.pdf"), "/m/a/x___.pdf"],
  [saved("m", "a", `${"n".repeat(251)}.pdf`), `/m/a/${"n".repeat(251)}.pdf`],
  [saved("m", "a", `${"📄".repeat(63)}.pdf`), `/m/a/${"📄".repeat(59)}.pdf`]
])("a sender's names can't leave the folder, nor break the file system: %s", (path, expected) => {
  expect(path).toBe(expected);
});
