/** Where an attachment lies on the phone. The sender chose its identifier and name: neither may leave the folder. */
import type { ThirdPartyAttachment } from "@/api/backend/messages";
import { files } from "@/platform/files";
import { attachmentDisplayName } from "./store/attachment";

export const AttachmentsDirectoryPath = `${files.cachesDirectory}/attachments`;

// file systems take up to 255 bytes; the end of a name tells the format
const MAX_LENGTH = 80;

/** An ordinary name stays as it is. */
const safeFileName = (name: string): string => {
  // biome-ignore lint/suspicious/noControlCharactersInRegex: they are what must go
  const safe = name.replace(/[/\\\u0000-\u001f\u007f]/g, "_").slice(-MAX_LENGTH);
  return /^\.*$/.test(safe) ? `_${safe.length}` : safe;
};

export const savePath = (messageId: string, attachment: ThirdPartyAttachment): string =>
  [AttachmentsDirectoryPath]
    .concat([messageId, attachment.id, attachmentDisplayName(attachment)].map(safeFileName))
    .join("/");
