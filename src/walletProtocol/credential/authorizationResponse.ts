/** What an authorization ends with: a code, or a refusal. */
import * as t from "io-ts";
import { closedRecord } from "@/core/codecs/records";
import { readablePrivacyReport } from "@/core/codecs/reporters";
import { AuthorizationError, AuthorizationIdpError } from "@/walletProtocol/errors";

export const AuthorizationResultShape = closedRecord(
  "AuthorizationResultShape",
  { code: t.string, state: t.string },
  { iss: t.string }
);
export type AuthorizationResult = t.TypeOf<typeof AuthorizationResultShape>;

const AuthorizationErrorShape = closedRecord(
  "AuthorizationErrorShape",
  { error: t.string },
  { error_description: t.string, error_uri: t.string, state: t.string }
);

export const parseAuthroizationResponse = (
  parameters: Readonly<Record<string, unknown>>
): AuthorizationResult => {
  const result = AuthorizationResultShape.decode(parameters);
  if (result._tag === "Right") {
    return result.right;
  }
  const refusal = AuthorizationErrorShape.decode(parameters);
  throw refusal._tag === "Right"
    ? new AuthorizationIdpError(refusal.right.error, refusal.right.error_description)
    : new AuthorizationError(readablePrivacyReport(result.left));
};

const queryOf = (url: string) => {
  try {
    return Object.fromEntries(new URL(url).searchParams);
  } catch {
    // the phone's own error shows the address, and with it the code
    throw new AuthorizationError("Invalid authentication redirect url");
  }
};

export const parseRedirect = (url: string): AuthorizationResult =>
  parseAuthroizationResponse(queryOf(url));
