import { isRecord } from "@/core/collections";
import { decodeBase64 } from "@/walletProtocol/encodings";
import { ZelvoWalletError } from "@/walletProtocol/errors";

type Members = Readonly<Record<string, unknown>>;

export interface DecodedJwt {
  readonly protectedHeader: Members;
  readonly payload: Members;
}

const membersOf = (segment: string): Members => {
  try {
    const members: unknown = JSON.parse(decodeBase64(segment));
    if (isRecord(members)) {
      return members;
    }
  } catch {
    // nothing of the text belongs into an error
  }
  throw new ZelvoWalletError("The text is no JWT");
};

/** What the token says; nobody has checked who says it. */
export const decode = (token: string): DecodedJwt => {
  const [header = "", payload = "", signature, ...others] = token.split(".");
  if (signature === undefined || others.length > 0) {
    throw new ZelvoWalletError("The text is no JWT");
  }
  return { protectedHeader: membersOf(header), payload: membersOf(payload) };
};
