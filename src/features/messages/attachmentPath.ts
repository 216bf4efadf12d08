/** Where an attachment lies on the phone. The sender chose its identifier and name: neither may leave the folder. */
import type { ThirdPartyAttachment } from "@/api/backend/messages";
import { files } from "@/platform/files";
import { attachmentDisplayName } from "./store/attachment";

export const AttachmentsDirectoryPath = `${files.cachesDirectory}/attachments`;

// what file systems take; no character needs more than four
const MAX_BYTES = 255;

/** An ordinary name stays as it is. Of one that is too long the end is kept, which tells the format. */
const safeFileName = (name: string): string => {
  const safe = name.replace(/[/\\\p{Cc}\p{Cs}]/gu, "_");
  if (/^\.*$/.test(safe)) {
    return `_${safe.length}`;
  }
  return new TextEncoder().encode(safe).length > MAX_BYTES
    ? Array.from(safe)
        .slice(-Math.floor(MAX_BYTES / 4))
        .join("")
    : safe;
};

export const savePath = (messageId: string, attachment: ThirdPartyAttachment): string =>
  [AttachmentsDirectoryPath]
    .concat([messageId, attachment.id, attachmentDisplayName(attachment)].map(safeFileName))
    .join("/");
