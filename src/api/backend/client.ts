/** Every operation of the app's own backend. */
import * as t from "io-ts";
import { record } from "@/core/codecs/records";
import { DeferredPromise } from "@/core/deferred";
import { cautiousFetch, constantPollingFetch, defaultRetryingFetch } from "@/core/http/fetch";
import {
  ApiHeaderJson,
  type ApiOperation,
  composeHeaderProducers,
  composeResponseDecoders,
  constantResponseDecoder,
  createFetchRequestForApi,
  type DecodedResponse,
  type FetchFunction,
  givenEntries,
  type HeaderProducer,
  ioResponseDecoder,
  type RequestDefinition
} from "@/core/http/request";
import type { KeyInfo } from "@/core/signing/keyInfo";
import { lollipopFetch } from "@/core/signing/lollipopFetch";
import { Tuple2 } from "@/core/tuples";
import { random } from "@/platform/random";
import type { KorvelActivation } from "./korvelActivation";
import { ProblemJson } from "./problem";
import type { InitializedProfile } from "./profile";
import {
  abortUserDataProcessingDefaultResponses,
  activatePaymentDefaultResponses,
  createOrUpdateInstallationDefaultResponses,
  createSubscriptionDefaultResponses,
  getActivationStatusDefaultResponses,
  getKorvelActivationDefaultResponses,
  getPaymentInfoDefaultResponses,
  getServiceDefaultResponses,
  getServicePreferencesDefaultResponses,
  getSessionStateDefaultResponses,
  getSubscriptionDefaultResponses,
  getThirdPartyMessageDefaultResponses,
  getThirdPartyMessagePreconditionDefaultResponses,
  getUserDataProcessingDefaultResponses,
  getUserMessageDefaultResponses,
  getUserMessagesDefaultResponses,
  getUserProfileDefaultResponses,
  type ResponseOf,
  type Responses,
  responsesDecoder,
  startEmailValidationProcessDefaultResponses,
  updateProfileDefaultResponses,
  upsertKorvelActivationDefaultResponses,
  upsertMessageStatusAttributesDefaultResponses,
  upsertServicePreferencesDefaultResponses,
  upsertUserDataProcessingDefaultResponses
} from "./responses";
import type { ServicePreference } from "./services";
import type { UserDataProcessingChoice } from "./userData";

export interface BearerToken {
  readonly Bearer: string;
}

export const tokenHeaderProducer: HeaderProducer<BearerToken> = ({ Bearer }) => ({
  Authorization: `Bearer ${Bearer}`
});

/** Calls an operation with the session token of that moment, unless the caller names another one. */
export const withBearerToken =
  (token: () => string) =>
  <P extends BearerToken, R extends DecodedResponse>(
    operation: ApiOperation<P, R>
  ): ApiOperation<Omit<P, "Bearer"> & Partial<BearerToken>, R> =>
  params =>
    // the token completes the parameters, which the compiler can't see through Omit
    operation({ Bearer: token(), ...params } as unknown as P);

export const baseResponseDecoder = <A, O>(codec: t.Type<A, O>) =>
  composeResponseDecoders(
    composeResponseDecoders(ioResponseDecoder(200, codec), constantResponseDecoder(401, undefined)),
    ioResponseDecoder(500, ProblemJson)
  );

/** One segment of a path. "." and ".." would lead elsewhere, encoded or not. */
export const pathSegment = (value: string): string => {
  if (value === "." || value === ".." || value === "") {
    throw new Error("The identifier can't be part of an address");
  }
  return encodeURIComponent(value);
};

const withTokenAndJson = composeHeaderProducers(tokenHeaderProducer, ApiHeaderJson);
const noQuery = () => ({});

const get = <P, R extends Responses>(
  url: (params: P) => string,
  responses: R,
  options: {
    query?: (params: P) => Readonly<Record<string, string | number | boolean>>;
    headers?: HeaderProducer<BearerToken>;
  } = {}
): RequestDefinition<P & BearerToken, ResponseOf<R>> => ({
  method: "get",
  url,
  query: options.query ?? noQuery,
  headers: options.headers ?? tokenHeaderProducer,
  response_decoder: responsesDecoder(responses)
});

const send = <P, R extends Responses>(
  method: "post" | "put" | "delete",
  url: (params: P) => string,
  body: (params: P) => unknown,
  responses: R
): RequestDefinition<P & BearerToken, ResponseOf<R>> => ({
  method,
  url,
  query: noQuery,
  headers: withTokenAndJson,
  body: params => JSON.stringify(body(params)),
  response_decoder: responsesDecoder(responses)
});

type Id = { readonly id: string };
type ServiceParam = { readonly service_id: string };
type Choice = { readonly choice: UserDataProcessingChoice };
type Test = { readonly test: boolean };
type IsTest = { readonly isTest: boolean };
type TrialId = { readonly trialId: string };
type NoParams = Readonly<Record<never, never>>;
const nothing = () => ({});

export interface PageParams {
  readonly maximum_id?: string;
  readonly enrich_result_data?: boolean;
  readonly minimum_id?: string;
  readonly page_size?: number;
  readonly archived?: boolean;
}

export type MessageStatusChange =
  | { readonly change_type: "reading"; readonly is_read: true }
  | { readonly change_type: "archiving"; readonly is_archived: boolean }
  | { readonly change_type: "bulk"; readonly is_read: true; readonly is_archived: boolean };

export interface Installation {
  readonly platform: "apns" | "gcm";
  readonly pushChannel: string;
}

export interface PaymentActivation {
  readonly rptId: string;
  readonly codiceContestoPagamento: string;
  readonly importoSingoloVersamento: number;
}

const definitions = {
  getSession: get(() => "/api/v1/session", getSessionStateDefaultResponses, {
    query: ({ fields }: { readonly fields?: string }) => givenEntries({ fields }),
    headers: withTokenAndJson
  }),
  getService: get(
    ({ service_id }: ServiceParam) => `/api/v1/services/${pathSegment(service_id)}`,
    getServiceDefaultResponses
  ),
  getServicePreference: get(
    ({ service_id }: ServiceParam) => `/api/v1/services/${pathSegment(service_id)}/preferences`,
    getServicePreferencesDefaultResponses
  ),
  upsertServicePreference: send(
    "post",
    ({ service_id }: ServiceParam & { readonly body: ServicePreference }) =>
      `/api/v1/services/${pathSegment(service_id)}/preferences`,
    ({ body }) => body,
    upsertServicePreferencesDefaultResponses
  ),
  getKorvelActivation: get(
    ({ isTest }: IsTest) => `/api/v1/korvel/activation?isTest=${isTest}`,
    getKorvelActivationDefaultResponses
  ),
  upsertKorvelActivation: send(
    "post",
    ({ isTest }: IsTest & { readonly body: KorvelActivation }) =>
      `/api/v1/korvel/activation?isTest=${isTest}`,
    ({ body }) => body,
    upsertKorvelActivationDefaultResponses
  ),
  getSubscription: get(
    ({ trialId }: TrialId) => `/api/v1/trials/${trialId}/subscriptions`,
    getSubscriptionDefaultResponses
  ),
  createSubscription: send(
    "post",
    ({ trialId }: TrialId) => `/api/v1/trials/${trialId}/subscriptions`,
    () => ({}),
    createSubscriptionDefaultResponses
  ),
  getMessages: get(() => "/api/v1/messages", getUserMessagesDefaultResponses, {
    query: ({ maximum_id, enrich_result_data, minimum_id, page_size, archived }: PageParams) =>
      givenEntries<string | number | boolean>({
        maximum_id,
        enrich_result_data,
        minimum_id,
        page_size,
        archived
      })
  }),
  getMessage: get(
    ({ id }: Id & { readonly public_message?: boolean }) => `/api/v1/messages/${pathSegment(id)}`,
    getUserMessageDefaultResponses,
    { query: ({ public_message }) => givenEntries({ public_message }) }
  ),
  getThirdPartyMessage: get(
    ({ id }: Id) => `/api/v1/third-party-messages/${pathSegment(id)}`,
    getThirdPartyMessageDefaultResponses,
    { headers: withTokenAndJson }
  ),
  getThirdPartyMessagePrecondition: get(
    ({ id }: Id) => `/api/v1/third-party-messages/${pathSegment(id)}/precondition`,
    getThirdPartyMessagePreconditionDefaultResponses,
    { headers: withTokenAndJson }
  ),
  upsertMessageStatusAttributes: send(
    "put",
    ({ id }: Id & { readonly body: MessageStatusChange }) =>
      `/api/v1/messages/${pathSegment(id)}/message-status`,
    ({ body }) => body,
    upsertMessageStatusAttributesDefaultResponses
  ),
  getProfile: get((_: NoParams) => "/api/v1/profile", getUserProfileDefaultResponses),
  createOrUpdateProfile: send(
    "post",
    (_: { readonly body: Partial<InitializedProfile> }) => "/api/v1/profile",
    ({ body }) => body,
    updateProfileDefaultResponses
  ),
  createOrUpdateInstallation: send(
    "put",
    ({ installationID }: { readonly installationID: string; readonly body: Installation }) =>
      `/api/v1/installations/${pathSegment(installationID)}`,
    ({ body }) => body,
    createOrUpdateInstallationDefaultResponses
  ),
  getVerificaRpt: get(
    ({ rptId, test }: Test & { readonly rptId: string }) =>
      `/api/v1/payment-requests/${pathSegment(rptId)}?test=${test}`,
    getPaymentInfoDefaultResponses
  ),
  postAttivaRpt: send(
    "post",
    ({ test }: Test & { readonly body: PaymentActivation }) =>
      `/api/v1/payment-activations?test=${test}`,
    ({ body }) => body,
    activatePaymentDefaultResponses
  ),
  getPaymentId: get(
    ({ codiceContestoPagamento, test }: Test & { readonly codiceContestoPagamento: string }) =>
      `/api/v1/payment-activations/${pathSegment(codiceContestoPagamento)}?test=${test}`,
    getActivationStatusDefaultResponses
  ),
  startEmailValidationProcess: send(
    "post",
    (_: NoParams) => "/api/v1/email-validation-process",
    nothing,
    startEmailValidationProcessDefaultResponses
  ),
  getUserDataProcessingRequest: get(
    ({ choice }: Choice) => `/api/v1/user-data-processing/${choice}`,
    getUserDataProcessingDefaultResponses
  ),
  postUserDataProcessingRequest: send(
    "post",
    (_: { readonly body: Choice }) => "/api/v1/user-data-processing",
    ({ body }) => body,
    upsertUserDataProcessingDefaultResponses
  ),
  deleteUserDataProcessingRequest: send(
    "delete",
    ({ choice }: Choice) => `/api/v1/user-data-processing/${choice}`,
    nothing,
    abortUserDataProcessingDefaultResponses
  )
};

const logout = {
  method: "post",
  url: () => "/logout",
  query: noQuery,
  headers: withTokenAndJson,
  body: () => "{}",
  response_decoder: baseResponseDecoder(record("LogoutResponse", { message: t.string }))
} as const;

const PAYMENT_ID_ATTEMPTS = 180;
const PAYMENT_ID_INTERVAL_MS = 1000;

/** The operations of one session: each request leaves with the token that holds at that moment. */
export const BackendClient = (
  baseUrl: string,
  token: () => string,
  keyInfo: KeyInfo = {},
  fetchApi: FetchFunction = defaultRetryingFetch(),
  fetchOnce: FetchFunction = cautiousFetch()
) => {
  const bind = withBearerToken(token);
  const through =
    (fetchFunction: FetchFunction) =>
    <P extends BearerToken, R extends DecodedResponse>(definition: RequestDefinition<P, R>) =>
      bind(createFetchRequestForApi(definition, { baseUrl, fetchApi: fetchFunction }));
  /** Sent again a few times if no answer comes. */
  const plain = through(fetchApi);
  /** What would do harm if done twice. */
  const once = through(fetchOnce);
  /** Each load has its own nonce; a retry of it keeps the nonce and is signed anew. */
  const signed =
    <P extends BearerToken, R extends DecodedResponse>(definition: RequestDefinition<P, R>) =>
    () =>
      through(lollipopFetch({ nonce: random.uuid() }, keyInfo))(definition);

  return {
    getSession: plain(definitions.getSession),
    getService: plain(definitions.getService),
    getServicePreference: plain(definitions.getServicePreference),
    upsertServicePreference: plain(definitions.upsertServicePreference),
    getKorvelActivation: plain(definitions.getKorvelActivation),
    // sent again later, it would undo what the citizen has chosen since
    upsertKorvelActivation: once(definitions.upsertKorvelActivation),
    getSubscription: plain(definitions.getSubscription),
    createSubscription: plain(definitions.createSubscription),
    getMessages: plain(definitions.getMessages),
    getMessage: plain(definitions.getMessage),
    getThirdPartyMessage: signed(definitions.getThirdPartyMessage),
    getThirdPartyMessagePrecondition: signed(definitions.getThirdPartyMessagePrecondition),
    upsertMessageStatusAttributes: plain(definitions.upsertMessageStatusAttributes),
    getProfile: plain(definitions.getProfile),
    createOrUpdateProfile: plain(definitions.createOrUpdateProfile),
    createOrUpdateInstallation: plain(definitions.createOrUpdateInstallation),
    logout: plain(logout),
    getVerificaRpt: plain(definitions.getVerificaRpt),
    postAttivaRpt: once(definitions.postAttivaRpt),
    /** A poll: `e1` stops it (`e1.e2(true)`), `e2` asks until the payment has its identifier. */
    getPaymentId: () => {
      const abort = DeferredPromise<boolean>();
      const poll = constantPollingFetch(abort.e1, PAYMENT_ID_ATTEMPTS, PAYMENT_ID_INTERVAL_MS);
      return Tuple2(abort, through(poll)(definitions.getPaymentId));
    },
    startEmailValidationProcess: plain(definitions.startEmailValidationProcess),
    getUserDataProcessingRequest: plain(definitions.getUserDataProcessingRequest),
    postUserDataProcessingRequest: once(definitions.postUserDataProcessingRequest),
    deleteUserDataProcessingRequest: once(definitions.deleteUserDataProcessingRequest)
  };
};
export type BackendClient = ReturnType<typeof BackendClient>;
