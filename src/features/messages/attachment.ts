/**
 * How a file beside a message is called, where the app fetches it and where it lies on the phone. The
 * sender chose its identifier, name and address: none of them is trusted with a place.
 */
import { pathSegment } from "@/api/backend/client";
import type { ThirdPartyAttachment } from "@/api/backend/messages";
import { apiUrlPrefix } from "@/app/config";
import { safeFileName } from "@/core/fileNames";
import { files } from "@/platform/files";

export const attachmentDisplayName = ({ name, id }: ThirdPartyAttachment): string => name ?? id;

/** The endings by which other apps know a file; "Verbale" and "Mod.F24" have none of them. */
const ENDING =
  /\.(?:pdf|p7m|xml|html?|txt|csv|rtf|docx?|odt|xlsx?|ods|pptx?|zip|jpe?g|png|gif|tiff?|eml|ics)$/i;

/** A message shows its documents as PDFs, so that senders may leave the ending out. */
export const attachmentFileName = (attachment: ThirdPartyAttachment): string => {
  const name = attachmentDisplayName(attachment);
  return ENDING.test(name) ? name : `${name}.pdf`;
};

export const attachmentContentType = ({ content_type }: ThirdPartyAttachment): string =>
  content_type ?? "application/octet-stream";

/** stands in for the backend's own address where the app and its backend share one */
const SOME_ORIGIN = "https://backend.invalid";

/**
 * Throws when the address leaves the message's own attachments: the request bears the citizen's token,
 * so a sender could have the app fetch anything else of the backend.
 */
export const attachmentDownloadUrl = (messageId: string, { url }: ThirdPartyAttachment): string => {
  const folder = `${apiUrlPrefix}/api/v1/third-party-messages/${pathSegment(messageId)}/attachments/`;
  const address = folder + url.replace(/^\//, "");
  const { origin, pathname } = new URL(folder, SOME_ORIGIN);
  const parsed = new URL(address, SOME_ORIGIN);
  // "%2F" hides a separator that a backend may read as one
  const segments = parsed.pathname.replace(/%2f|%5c/gi, "/").split("/");
  if (
    parsed.origin !== origin ||
    !parsed.pathname.startsWith(pathname) ||
    segments.some(segment => /^(\.|%2e){1,2}$/i.test(segment))
  ) {
    throw new Error("The attachment's address lies outside its message");
  }
  return address;
};

export const AttachmentsDirectoryPath = `${files.cachesDirectory}/attachments`;

export const savePath = (messageId: string, attachment: ThirdPartyAttachment): string =>
  [
    AttachmentsDirectoryPath,
    ...[messageId, attachment.id, attachmentFileName(attachment)].map(safeFileName)
  ].join("/");
