/** What the device key vouches for: that these very documents were shown, and these fields and clauses chosen. */
import { sha256 } from "@noble/hashes/sha2";
import { bytesToHex } from "@noble/hashes/utils";
import { fetchFile } from "@/core/http/download";
import { files } from "@/platform/files";
import { random } from "@/platform/random";
import {
  type ClausesAcceptance,
  type DocumentSelection,
  hasUniqueName,
  type SignatureField
} from "./api/records";
import { KestoDownloadPreviewDirectoryPath, savePath } from "./files";

/** By the phone's own means: a document may be large. */
export const digestOf = async (path: string) =>
  bytesToHex(new Uint8Array(await crypto.subtle.digest("SHA-256", await files.readBytes(path))));

/** The network, or the server behind it, may be back in a moment. */
export class UnreachableError extends Error {
  override readonly name = "UnreachableError";
  constructor(cause?: unknown) {
    super("A document can't be downloaded", { cause });
  }
}

/** Of the file as it is there now. The reasons of a failure go to analytics, and name no address: it opens the file. */
export const getFileDigest = async (url: string, signal: AbortSignal): Promise<string> => {
  const path = `${KestoDownloadPreviewDirectoryPath}/${random.uuid()}`;
  try {
    const { status } = await fetchFile({ url, path, signal }).catch(cause => {
      throw new UnreachableError(cause);
    });
    if (status !== 200) {
      throw new Error(`response status ${status} for a document`);
    }
    return await digestOf(path);
  } finally {
    await files.remove(path);
  }
};

/** Fails on another file than the citizen has seen. */
const digestAsShown = async (url: string, signal: AbortSignal, isAlwaysShown: boolean) => {
  const current = await getFileDigest(url, signal);
  const shown = savePath(url);
  const isShown = isAlwaysShown || (await files.exists(shown));
  if (isShown && (await digestOf(shown)) !== current) {
    throw new Error("A document has changed since it was shown");
  }
  return current;
};

const challenge = (parts: ReadonlyArray<string>) =>
  bytesToHex(sha256(parts.join("+").replaceAll("\r\n", "")));

/** `filled_document_url` is the plain address. */
export const getTosSignature = async (
  { accepted_clauses, filled_document_url, nonce }: ClausesAcceptance,
  signal: AbortSignal
): Promise<string> =>
  challenge([
    nonce,
    await digestAsShown(filled_document_url, signal, false),
    ...accepted_clauses.map(({ text }) => text)
  ]);

const identifierOf = ({ attrs }: SignatureField): string => {
  if (hasUniqueName(attrs)) {
    return attrs.unique_name;
  }
  const corners = [attrs.bottom_left, attrs.top_right].flatMap(({ x = 0, y = 0 }) => [x, y]);
  return [attrs.page, ...corners].join("-");
};

export type SignableDocument = Pick<DocumentSelection, "signature_fields"> & {
  readonly url: string;
};

export const getCustomSignature = async (
  documents: ReadonlyArray<SignableDocument>,
  signal: AbortSignal
): Promise<string> => {
  const parts: Array<string> = [];
  for (const { url, signature_fields } of documents) {
    parts.push(await digestAsShown(url, signal, true), ...signature_fields.map(identifierOf));
  }
  return challenge(parts);
};
