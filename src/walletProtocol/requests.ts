import type * as t from "io-ts";
import { JsonFromString } from "@/core/codecs/json";
import { decodedOrThrow, readablePrivacyReport } from "@/core/codecs/reporters";
import { isRecord } from "@/core/collections";
import { toFetchTimeout } from "@/core/http/fetch";
import { UnexpectedStatusCodeError, ValidationFailed } from "@/walletProtocol/errors";
import { parseJson } from "@/walletProtocol/json";

/** Ends in time, and never asks twice: codes, nonces and proofs are spent by the first request. */
export const defaultFetch = toFetchTimeout();
/** Waits longer: an issuer may have to gather data, and a citizen whose code is lost must identify themselves anew. */
export const patientFetch = toFetchTimeout(60_000);

export const FORM = { "Content-Type": "application/x-www-form-urlencoded" };
export const JSON_BODY = { "Content-Type": "application/json" };

type Pairs = ReadonlyArray<readonly [name: string, value: string]>;

/** A query or a form's body, in the order given. */
export const encodeForm = (pairs: Pairs): string =>
  new URLSearchParams(pairs.map(([name, value]) => [name, value])).toString();

/** The address of a peer as tokens name it: without port and path. */
export const hostOf = (url: string): string => {
  const { protocol, hostname } = new URL(url);
  return `${protocol}//${hostname}`;
};

/** Milliseconds by which the phone's clock is ahead of the peer that has just answered; NaN if it doesn't say. */
export const clockLeadOver = ({ headers }: Response): number =>
  Date.now() - Date.parse(headers.get("date") ?? "");

/** `fetch(url).then(hasStatus(200))`: any other status fails. */
export const hasStatus =
  (expected: number) =>
  (response: Response): Response => {
    if (response.status !== expected) {
      throw new UnexpectedStatusCodeError(
        `Expected the status ${expected}, not ${response.status}`,
        response.status,
        clockLeadOver(response)
      );
    }
    return response;
  };

/** Whether the peer itself refused: it says so in JSON, if at all. A gateway before it answers with a page. */
export const isOwnRefusal = (text: string): boolean =>
  text === "" || isRecord(JsonFromString.read(text));

/** The answer's JSON, in its shape. */
export const answerOf = async <A>(response: Response, shape: t.Decoder<unknown, A>): Promise<A> =>
  decodedOrThrow(shape.decode(parseJson(await response.text())));

/** Like the shape's own reading, but fails with `ValidationFailed`. */
export const validated = <A>(shape: t.Decoder<unknown, A>, value: unknown, message?: string): A => {
  const result = shape.decode(value);
  if (result._tag === "Left") {
    const reason = readablePrivacyReport(result.left);
    throw new ValidationFailed(message ?? reason, message && reason);
  }
  return result.right;
};

export const validAnswerOf = async <A>(
  response: Response,
  shape: t.Decoder<unknown, A>,
  message?: string
): Promise<A> => validated(shape, parseJson(await response.text()), message);
