/** A renewal of the session begins with a nonce, which can be asked for while the unlock code is being typed. */
import * as E from "fp-ts/Either";
import { lvGenerateNonce } from "@/api/backend/fastLogin";
import { apiUrlPrefix } from "@/app/config";
import type { Session } from "./session";

/** the citizen may leave the phone at the prompt for the code */
const NONCE_LIFE_MS = 60_000;

/** For when the renewal only waits for the unlock code. */
export const prepareRenewal = (session: Session | undefined) => {
  if (session) {
    const value = lvGenerateNonce(apiUrlPrefix)().then(
      answer =>
        E.isRight(answer) && answer.right.status === 200 ? answer.right.value.nonce : undefined,
      () => undefined
    );
    session.earlyNonce = { value, askedAt: Date.now() };
  }
};

/** Nothing when there is none that still holds. */
export const takeEarlyNonce = async (session: Session | undefined) => {
  const nonce = session?.earlyNonce;
  if (!session || !nonce) {
    return undefined;
  }
  session.earlyNonce = undefined;
  const age = Date.now() - nonce.askedAt;
  return age >= 0 && age < NONCE_LIFE_MS ? nonce.value : undefined;
};
