/** The youth card and the European card, on the app's backend. */
import { ProblemJson } from "@/api/backend/problem";
import { JSON_HEADER, platformOperations } from "@/features/payments/api/operations";
import { Card, DodActivationDetail, EycaActivationDetail, EycaCard, InstanceId, Otp } from "./card";

/**
 * Spread into each table below, so a change here reaches all the operations. Only a 500 has a
 * codec for its body.
 */
const refusals = { 401: "empty", 403: "empty", 500: ProblemJson } as const;
/**
 * Both 201 and 202 carry the id of an instance, and 409 is listed as an answer of its own. The two
 * activations and the unsubscription share this one object.
 */
const start = { 201: InstanceId, 202: InstanceId, 409: "empty", ...refusals } as const;

export const startDodActivationDefaultResponses = start;
export const getDodActivationDefaultResponses = {
  200: DodActivationDetail,
  404: "empty",
  ...refusals
} as const;
export const getDodStatusDefaultResponses = { 200: Card, 404: "empty", ...refusals } as const;
export const startEycaActivationDefaultResponses = start;
export const getEycaActivationDefaultResponses = {
  200: EycaActivationDetail,
  404: "empty",
  ...refusals
} as const;
/**
 * Besides 404, the European card's status can answer 409, which the youth card's can't.
 */
export const getEycaStatusDefaultResponses = {
  200: EycaCard,
  404: "empty",
  409: "empty",
  ...refusals
} as const;
/**
 * No 404 or 409 is expected when a code is asked for.
 */
export const generateOtpDefaultResponses = { 200: Otp, ...refusals } as const;
export const startDodUnsubscriptionDefaultResponses = start;

/**
 * An object type without keys: the operations here take no parameters from their callers.
 */
type NoParams = Readonly<Record<never, never>>;

/**
 * The three operations that start a process go through `once`; the reads go through `ask`, and so
 * does `generateOtp`, although it is a POST. All paths are relative to `/api/v1/dod`.
 */
export const BackendDOD = (baseUrl: string, token: () => string) => {
  const { ask, once } = platformOperations<NoParams>(baseUrl, "/api/v1/dod", token, JSON_HEADER);
  return {
    startDodActivation: once("post", () => "/activation", startDodActivationDefaultResponses),
    getDodActivation: ask("get", () => "/activation", getDodActivationDefaultResponses),
    getDodStatus: ask("get", () => "/status", getDodStatusDefaultResponses),
    startEycaActivation: once(
      "post",
      () => "/eyca/activation",
      startEycaActivationDefaultResponses
    ),
    getEycaActivation: ask("get", () => "/eyca/activation", getEycaActivationDefaultResponses),
    getEycaStatus: ask("get", () => "/eyca/status", getEycaStatusDefaultResponses),
    generateOtp: ask("post", () => "/otp", generateOtpDefaultResponses),
    startDodUnsubscription: once("post", () => "/delete", startDodUnsubscriptionDefaultResponses, {
      // Sends an empty JSON object, where the two activations define no body.
      body: () => ({})
    })
  };
};
export type BackendDOD = ReturnType<typeof BackendDOD>;
