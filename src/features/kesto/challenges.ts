/** What the device key vouches for: that these very documents were shown, and these fields and clauses chosen. */
import { sha256 } from "@noble/hashes/sha2";
import { bytesToHex } from "@noble/hashes/utils";
import { fetchFile } from "@/core/http/download";
import { NothingDoneError } from "@/core/http/fetch";
import { files } from "@/platform/files";
import { random } from "@/platform/random";
import {
  type ClausesAcceptance,
  type DocumentSelection,
  hasUniqueName,
  type SignatureField
} from "./api/records";
import { KestoDownloadPreviewDirectoryPath } from "./files";

/** Only ends a connection that has died: a document may take its time. */
const SILENCE_MS = 30_000;

/** By the phone's own means: a document may be large. */
export const digestOf = async (path: string) =>
  bytesToHex(new Uint8Array(await crypto.subtle.digest("SHA-256", await files.readBytes(path))));

/** The network, or the server behind it, may be back in a moment. */
export class UnreachableError extends NothingDoneError {
  constructor(cause?: unknown) {
    super("A document can't be downloaded", { cause });
  }
}

/** Whoever gave the address may have taken it back. */
export class RefusedError extends Error {
  override readonly name = "RefusedError";
  constructor(status: number) {
    super(`response status ${status} for a document`);
  }
}

/** The request, or the provider's conditions, can't be signed any more as they were loaded. */
export class OutdatedRequestError extends Error {
  override readonly name = "OutdatedRequestError";
}

/** What came back doesn't tell whether the request is signed. */
export class UnclearError extends Error {
  override readonly name = "UnclearError";
}

/** The citizen would sign what they haven't read. */
export class ReplacedError extends NothingDoneError {
  constructor(
    /** of the request's own documents that are to be read again */
    readonly titles: ReadonlyArray<string>,
    /** so are the provider's conditions */
    readonly areConditionsReplaced: boolean
  ) {
    super("A document has changed since it was shown");
  }
}

/** The provider has taken back what the citizen has accepted: the same conditions are to be made and accepted anew. */
export class ExpiredConditionsError extends NothingDoneError {
  constructor() {
    super("The accepted conditions have expired");
  }
}

/** Of the file as it is there now. The reasons of a failure go to analytics, and name no address: it opens the file. */
export const getFileDigest = async (
  url: string,
  signal: AbortSignal,
  onProgress?: () => void
): Promise<string> => {
  const path = `${KestoDownloadPreviewDirectoryPath}/${random.uuid()}`;
  try {
    const { status } = await fetchFile({
      url,
      path,
      signal,
      onProgress,
      timeout: SILENCE_MS
    }).catch(cause => {
      throw new UnreachableError(cause);
    });
    if (status === 429 || status >= 500) {
      throw new UnreachableError(status);
    }
    if (status !== 200) {
      throw new RefusedError(status);
    }
    return await digestOf(path);
  } finally {
    await files.remove(path);
  }
};

const challenge = (parts: ReadonlyArray<string>) =>
  bytesToHex(sha256(parts.join("+").replaceAll("\r\n", "")));

/** `digest`: of the provider's document */
export const getTosSignature = (
  { accepted_clauses, nonce }: Pick<ClausesAcceptance, "accepted_clauses" | "nonce">,
  digest: string
): string => challenge([nonce, digest, ...accepted_clauses.map(({ text }) => text)]);

const identifierOf = ({ attrs }: SignatureField): string => {
  if (hasUniqueName(attrs)) {
    return attrs.unique_name;
  }
  const corners = [attrs.bottom_left, attrs.top_right].flatMap(({ x = 0, y = 0 }) => [x, y]);
  return [attrs.page, ...corners].join("-");
};

export type SignedDocument = Pick<DocumentSelection, "signature_fields"> & {
  readonly digest: string;
};

export const getCustomSignature = (documents: ReadonlyArray<SignedDocument>): string =>
  challenge(
    documents.flatMap(({ digest, signature_fields }) => [
      digest,
      ...signature_fields.map(identifierOf)
    ])
  );
