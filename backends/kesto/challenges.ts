/** What the device key vouches for, computed from the backend's own files. */
import { createHash } from "node:crypto";
import type { QtspClause, SignatureField } from "@/features/kesto/api/records";

const sha256 = (content: Uint8Array | string) => createHash("sha256").update(content).digest("hex");

const challenge = (parts: ReadonlyArray<string>) => sha256(parts.join("+").replaceAll("\r\n", ""));

export const tosChallenge = (
  nonce: string,
  filledDocument: Uint8Array,
  accepted: ReadonlyArray<QtspClause>
) => challenge([nonce, sha256(filledDocument), ...accepted.map(({ text }) => text)]);

const nameOf = ({ attrs }: SignatureField) => {
  if ("unique_name" in attrs) {
    return attrs.unique_name;
  }
  const { page, bottom_left, top_right } = attrs;
  return [page, bottom_left.x, bottom_left.y, top_right.x, top_right.y].join("-");
};

export const signChallenge = (
  documents: ReadonlyArray<{ content: Uint8Array; fields: ReadonlyArray<SignatureField> }>
) =>
  challenge(documents.flatMap(({ content, fields }) => [sha256(content), ...fields.map(nameOf)]));
