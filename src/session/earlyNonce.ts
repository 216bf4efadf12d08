/** A renewal of the session begins with a nonce, which can be asked for while the unlock code is being typed. */
import * as E from "fp-ts/Either";
import { lvGenerateNonce } from "@/api/backend/fastLogin";
import { apiUrlPrefix } from "@/app/config";
import { withTimeout } from "@/core/timers";
import type { Session } from "./session";

/** the citizen may leave the phone at the prompt for the code */
const NONCE_LIFE_MS = 60_000;
/** how long the early nonce is awaited after the code, before another one is asked for */
const LITTLE_LATER_MS = 300;

/** Nothing when it couldn't be had. */
const askForNonce = () =>
  lvGenerateNonce(apiUrlPrefix)().then(
    answer =>
      E.isRight(answer) && answer.right.status === 200 ? answer.right.value.nonce : undefined,
    () => undefined
  );

/** Call it when the renewal only waits for the unlock code. */
export const prepareRenewal = (session: Session | undefined) => {
  if (session) {
    session.earlyNonce = { value: askForNonce(), askedAt: Date.now() };
  }
};

/** Nothing when there is none that still holds. One that may have got lost is raced by another. */
export const takeEarlyNonce = async (session: Session | undefined) => {
  const nonce = session?.earlyNonce;
  if (!session || !nonce) {
    return undefined;
  }
  session.earlyNonce = undefined;
  const age = Date.now() - nonce.askedAt;
  if (age < 0 || age >= NONCE_LIFE_MS) {
    return undefined;
  }
  const early = await withTimeout(nonce.value, LITTLE_LATER_MS);
  return E.isRight(early) ? early.right : Promise.race([nonce.value, askForNonce()]);
};
