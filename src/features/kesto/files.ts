/** Where the documents of a signing lie on the phone. */
import { sha256 } from "@noble/hashes/sha2";
import { bytesToHex } from "@noble/hashes/utils";
import { safeFileName } from "@/core/fileNames";
import { files } from "@/platform/files";

export const KestoDownloadPreviewDirectoryPath = `${files.cachesDirectory}/kesto`;

/** as the citizen sees it when the file is shared or saved */
export const getFileNameFromUrl = (url: string): string =>
  `${url.replace(/\?.*$/s, "").replace(/^.*\//s, "")}.pdf`;

/** Each address has a folder of its own: two documents may have the same name. */
export const savePath = (url: string): string =>
  [
    KestoDownloadPreviewDirectoryPath,
    bytesToHex(sha256(url)),
    safeFileName(getFileNameFromUrl(url))
  ].join("/");
