/** Which statuses each operation of the backend expects, and what comes with them. */
import type * as t from "io-ts";
import { isPage } from "@/core/http/body";
import {
  bufferArrayResponseDecoder,
  constantResponseDecoder,
  type DecodedResponse,
  ioResponseDecoder,
  type ResponseDecoder
} from "@/core/http/request";
import { KorvelActivation } from "./korvelActivation";
import {
  CreatedMessageWithContentAndAttachments,
  MessageStatusAttributes,
  PaginatedPublicMessagesCollection,
  ThirdPartyMessagePrecondition,
  ThirdPartyMessageWithContent
} from "./messages";
import { PaymentProblemJson } from "./paymentProblem";
import {
  PaymentActivationsGetResponse,
  PaymentActivationsPostResponse,
  PaymentRequestsGetResponse
} from "./paymentRequests";
import { ProblemJson } from "./problem";
import { ExtendedProfile, InitializedProfile, UserMetadata } from "./profile";
import { PaginatedServiceTupleCollection, ServicePreference, ServicePublic } from "./services";
import { PublicSession, SessionsList, SuccessResponse, SupportToken } from "./session";
import { Subscription } from "./trials";
import { UserDataProcessing } from "./userData";

/** The status is expected, its body isn't read. */
const empty = "empty";
/** The body is read as bytes. */
const bytes = "bytes";

type Body = t.Mixed | typeof empty | typeof bytes;
export type Responses = Readonly<Record<number, Body>>;

type ValueOf<B extends Body> = B extends t.Mixed
  ? t.TypeOf<B>
  : B extends typeof bytes
    ? Uint8Array
    : undefined;

export type ResponseOf<R extends Responses> = {
  [S in keyof R & number]: DecodedResponse<S, ValueOf<R[S]>>;
}[keyof R & number];

/** A gateway may itself refuse a token (401), and say that the backend behind it can't answer (5xx). */
const mayBeToldByPage = (status: number) => status === 401 || status >= 500;

const unlessPage =
  (decoder: ResponseDecoder<DecodedResponse>): ResponseDecoder<DecodedResponse> =>
  async response =>
    isPage(new Uint8Array(await response.arrayBuffer())) ? undefined : decoder(response);

/** Reads an answer by the table's entry for its status; a status without one is no match. */
export const responsesDecoder = <R extends Responses>(
  responses: R
): ResponseDecoder<ResponseOf<R>> => {
  const decoders = new Map(
    Object.entries(responses).map(([key, body]) => {
      const status = Number(key);
      const decoder: ResponseDecoder<DecodedResponse> =
        body === empty
          ? constantResponseDecoder(status, undefined)
          : body === bytes
            ? bufferArrayResponseDecoder(status)
            : ioResponseDecoder(status, body);
      const isJson = body !== empty && body !== bytes;
      return [status, isJson || mayBeToldByPage(status) ? decoder : unlessPage(decoder)];
    })
  );
  // each decoder gives what the table holds for its status, which the map's type doesn't say
  return (async response => decoders.get(response.status)?.(response)) as ResponseDecoder<
    ResponseOf<R>
  >;
};

const problems = {
  400: ProblemJson,
  404: ProblemJson,
  429: ProblemJson,
  500: ProblemJson
} as const;

export const getSessionStateDefaultResponses = {
  200: PublicSession,
  400: ProblemJson,
  401: empty,
  500: ProblemJson
} as const;
/** @public */
export const logoutDefaultResponses = {
  200: SuccessResponse,
  400: ProblemJson,
  401: empty,
  500: ProblemJson
} as const;

export const getServiceDefaultResponses = { 200: ServicePublic, 401: empty, ...problems } as const;
export const getServicePreferencesDefaultResponses = {
  200: ServicePreference,
  400: ProblemJson,
  401: empty,
  404: empty,
  409: empty,
  429: empty,
  500: empty
} as const;
export const upsertServicePreferencesDefaultResponses = getServicePreferencesDefaultResponses;
/** @public */
export const getVisibleServicesDefaultResponses = {
  200: PaginatedServiceTupleCollection,
  401: empty,
  429: ProblemJson,
  500: ProblemJson
} as const;

export const getKorvelActivationDefaultResponses = {
  200: KorvelActivation,
  401: empty,
  500: ProblemJson
} as const;
export const upsertKorvelActivationDefaultResponses = {
  204: empty,
  400: ProblemJson,
  401: empty,
  500: ProblemJson
} as const;

export const getSubscriptionDefaultResponses = {
  200: Subscription,
  401: empty,
  404: empty,
  429: empty,
  500: ProblemJson
} as const;
export const createSubscriptionDefaultResponses = {
  201: Subscription,
  202: empty,
  400: ProblemJson,
  401: empty,
  409: empty,
  429: empty,
  500: ProblemJson
} as const;

export const getUserMessagesDefaultResponses = {
  200: PaginatedPublicMessagesCollection,
  401: empty,
  ...problems
} as const;
export const getUserMessageDefaultResponses = {
  200: CreatedMessageWithContentAndAttachments,
  401: empty,
  ...problems
} as const;
export const upsertMessageStatusAttributesDefaultResponses = {
  200: MessageStatusAttributes,
  401: empty,
  403: empty,
  ...problems
} as const;
export const getThirdPartyMessageDefaultResponses = {
  200: ThirdPartyMessageWithContent,
  401: empty,
  403: empty,
  410: empty,
  501: empty,
  502: ProblemJson,
  504: empty,
  ...problems
} as const;
/** @public */
export const getThirdPartyMessageAttachmentDefaultResponses = {
  200: bytes,
  400: empty,
  401: empty,
  403: empty,
  404: ProblemJson,
  410: empty,
  415: empty,
  429: empty,
  500: empty,
  501: empty,
  504: empty
} as const;
export const getThirdPartyMessagePreconditionDefaultResponses = {
  200: ThirdPartyMessagePrecondition,
  204: empty,
  401: empty,
  403: empty,
  410: empty,
  501: empty,
  504: empty,
  ...problems
} as const;

export const getUserProfileDefaultResponses = {
  200: InitializedProfile,
  400: ProblemJson,
  401: empty,
  429: ProblemJson,
  500: ProblemJson
} as const;
export const updateProfileDefaultResponses = {
  200: InitializedProfile,
  401: empty,
  409: ProblemJson,
  412: ProblemJson,
  ...problems
} as const;
/** @public */
export const getApiUserProfileDefaultResponses = {
  200: ExtendedProfile,
  401: empty,
  ...problems
} as const;
export const startEmailValidationProcessDefaultResponses = {
  202: empty,
  401: empty,
  ...problems
} as const;
/** @public */
export const getUserMetadataDefaultResponses = {
  200: UserMetadata,
  204: empty,
  401: empty,
  500: ProblemJson
} as const;
/** @public */
export const upsertUserMetadataDefaultResponses = {
  200: UserMetadata,
  400: ProblemJson,
  401: empty,
  409: ProblemJson,
  500: ProblemJson
} as const;
export const createOrUpdateInstallationDefaultResponses = {
  200: SuccessResponse,
  401: empty,
  500: ProblemJson
} as const;
/** @public */
export const listUserSessionsDefaultResponses = {
  200: SessionsList,
  400: ProblemJson,
  401: empty,
  500: ProblemJson
} as const;
/** @public */
export const getSupportTokenDefaultResponses = {
  200: SupportToken,
  400: ProblemJson,
  401: empty,
  500: ProblemJson
} as const;

export const getPaymentInfoDefaultResponses = {
  200: PaymentRequestsGetResponse,
  400: ProblemJson,
  401: empty,
  500: PaymentProblemJson,
  504: PaymentProblemJson
} as const;
export const activatePaymentDefaultResponses = {
  200: PaymentActivationsPostResponse,
  400: ProblemJson,
  401: empty,
  500: PaymentProblemJson,
  504: PaymentProblemJson
} as const;
export const getActivationStatusDefaultResponses = {
  200: PaymentActivationsGetResponse,
  400: ProblemJson,
  401: empty,
  404: ProblemJson,
  500: ProblemJson
} as const;

export const upsertUserDataProcessingDefaultResponses = {
  200: UserDataProcessing,
  400: ProblemJson,
  401: empty,
  409: ProblemJson,
  429: empty,
  500: ProblemJson
} as const;
export const getUserDataProcessingDefaultResponses = {
  200: UserDataProcessing,
  401: empty,
  404: ProblemJson,
  429: empty
} as const;
export const abortUserDataProcessingDefaultResponses = {
  202: empty,
  400: ProblemJson,
  401: empty,
  404: empty,
  409: ProblemJson,
  429: empty,
  500: ProblemJson
} as const;
