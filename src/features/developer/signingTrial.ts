import * as E from "fp-ts/Either";
import type { KeyInfo } from "@/core/signing/keyInfo";
import { createLollipopClient } from "./api/signing";

const nonce = "sample";

export interface SigningOutcome {
  readonly isVerificationSuccess: boolean;
  readonly verificationResult: string | undefined;
}

const failed = (verificationResult: string): SigningOutcome => ({
  isVerificationSuccess: false,
  verificationResult
});

/** Has the backend check a message that the device key signs, and tells developers what came back. */
export const trySigning = async (
  baseUrl: string,
  keyInfo: KeyInfo,
  request: { readonly token: string; readonly message: string; readonly signBody: boolean }
): Promise<SigningOutcome> => {
  const { token, message, signBody } = request;
  try {
    const { signMessage } = createLollipopClient(baseUrl, keyInfo, { nonce, signBody });
    const answer = await signMessage({ token, body: { message } });
    if (E.isLeft(answer)) {
      return failed(JSON.stringify(answer.left));
    }
    const { status, value } = answer.right;
    return status === 200
      ? { isVerificationSuccess: true, verificationResult: value.response }
      : failed(`${status} - ${value?.title ?? ""}\n${value?.detail ?? ""}`);
  } catch (error) {
    return failed(String(error));
  }
};
