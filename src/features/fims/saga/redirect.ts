/** Tells the provider that the citizen consents, and brings its answer to the site, signed by the device key. */
import * as E from "fp-ts/Either";
import { call, type SagaGenerator, select } from "typed-redux-saga";
import { getError } from "@/core/errors";
import { lollipopRequestInit } from "@/core/signing/requestInit";
import {
  extractValidRedirect,
  foldNativeHttpClientResponse,
  formatHttpClientResponseForDebug,
  formatHttpClientResponseForMixPanel,
  isFastLoginFailure,
  isRedirect
} from "@/features/fims/answers";
import { buildAbsoluteUrl, isWebAddress } from "@/features/fims/api/addresses";
import { extractFormPostDataFromHTML } from "@/features/fims/redirectionPage";
import { fimsDomainSelector } from "@/features/fims/store/fims";
import { fimsGetRedirectUrlAndOpenIABAction } from "@/features/fims/store/fimsActions";
import type { HttpClientRequest, HttpClientResponse } from "@/platform/types";
import { getKeyInfo } from "@/session/saga/lollipop";
import { loadMarkup } from "@/ui/markdown/loadMarkup";
import { ask, askProvider, fail, isSessionOver } from "./steps";

const failed = (failure: Parameters<typeof fail>[1]) =>
  call(fail, fimsGetRedirectUrlAndOpenIABAction, failure);

/** The answer by which the provider leaves the citizen to the site: a redirect, or a page with a form. */
export function* recurseUntilRPUrl(
  request: HttpClientRequest,
  provider: string
): SagaGenerator<HttpClientResponse> {
  const response: HttpClientResponse = yield* askProvider(request, provider);
  if (
    response.type === "failure" ||
    extractValidRedirect(response, request.url) !== undefined ||
    (response.status >= 200 && response.status < 300)
  ) {
    return response;
  }
  const { status: code, headers } = response;
  const message = `malformed HTTP redirect response, location header value: ${headers.location}`;
  return { type: "failure", code, message, headers };
}

/** A name that comes twice keeps its last value. */
export const getLollipopParamsFromUrlString = (
  url: string
): ReadonlyMap<string, string> | undefined =>
  URL.canParse(url) ? new Map(new URL(url).searchParams) : undefined;

/** The same signatures sign documents: a site could have the citizen do so unseen. */
const SIGNS_DOCUMENTS = /^(tos|sign)-challenge$/i;

/** Signs as for a GET request, also where the fields are posted: sites expect this form. */
export function* generateLollipopSignature(
  nonce: string,
  params: ReadonlyMap<string, string>,
  url: string
) {
  try {
    const filled = [...params].filter(([, value]) => value.trim() !== "");
    if (filled.some(([name]) => SIGNS_DOCUMENTS.test(name))) {
      throw new Error("the site asks for a document's signature");
    }
    const { headers } = yield* call(
      lollipopRequestInit,
      { nonce, customContentToSign: Object.fromEntries(filled) },
      yield* call(getKeyInfo),
      url,
      { method: "GET", headers: {} }
    );
    return E.right(headers);
  } catch (error) {
    return E.left(getError(error).message);
  }
}

interface RelyingPartyStep {
  readonly relyingPartyUrl: string;
  readonly response: HttpClientResponse;
}

export function* redirectToRelyingPartyWithAuthorizationCodeFlow({
  headers: { location = "" }
}: HttpClientResponse) {
  const params = getLollipopParamsFromUrlString(location);
  const state = params?.get("state");
  if (!params || !state) {
    yield* failed({
      standardMessage: "could not extract data from RelyingParty URL",
      debugMessage: `could not extract lollipop params or state from RelyingParty URL, params: ${!!params}, state: ${!!state}`
    });
    return undefined;
  }
  const relyingPartyUrl = new URL(location).href;
  const signed = yield* call(generateLollipopSignature, state, params, relyingPartyUrl);
  if (E.isLeft(signed)) {
    yield* failed({
      standardMessage: "could not sign request with LolliPoP, Authorization code flow",
      debugMessage: `Could not sign request with LolliPoP, Authorization code flow: ${signed.left}`
    });
    return undefined;
  }
  const response = yield* ask({
    verb: "get",
    url: relyingPartyUrl,
    headers: signed.right
  });
  return { relyingPartyUrl, response } satisfies RelyingPartyStep;
}

export function* postToRelyingPartyWithImplicitCodeFlow(page: string) {
  const { readHtml } = yield* call(loadMarkup);
  const form = extractFormPostDataFromHTML(page, readHtml);
  if (E.isLeft(form)) {
    yield* failed({
      standardMessage: "Could notprocess redirection page, Implicit code flow",
      debugMessage: `Form extraction from HTML page failed, implicit code flow: ${form.left}`
    });
    return undefined;
  }
  const { params, state, url: relyingPartyUrl } = form.right;
  const signed = yield* call(generateLollipopSignature, state, params, relyingPartyUrl);
  if (E.isLeft(signed)) {
    yield* failed({
      standardMessage: "could not sign request with LolliPoP, Implicit code flow",
      debugMessage: `Could not sign request with LolliPoP, Implicit code flow: ${signed.left}`
    });
    return undefined;
  }
  const response = yield* ask({
    verb: "post",
    url: relyingPartyUrl,
    headers: signed.right,
    body: new URLSearchParams([...params]).toString()
  });
  return { relyingPartyUrl, response } satisfies RelyingPartyStep;
}

/** Gives the address at which the site expects the citizen. */
export function* handleFimsGetRedirectUrlAndOpenIAB({
  payload: { acceptUrl }
}: ReturnType<typeof fimsGetRedirectUrlAndOpenIABAction.request>) {
  const provider = yield* select(fimsDomainSelector);
  if (!provider) {
    yield* failed({
      standardMessage: "missing FIMS domain",
      debugMessage: `missing FIMS, domain is ${provider}`
    });
    return undefined;
  }
  const url = buildAbsoluteUrl(acceptUrl, provider);
  if (url === undefined) {
    yield* failed({
      standardMessage: "unable to accept grants: invalid URL",
      debugMessage: `unable to accept grants, could not buld url. obtained URL: ${acceptUrl}`
    });
    return undefined;
  }

  const answer = yield* recurseUntilRPUrl({ verb: "post", url }, provider);
  if (answer.type === "failure") {
    if (!isFastLoginFailure(answer) || !(yield* call(isSessionOver))) {
      yield* failed({
        standardMessage: "could not get RelyingParty redirect URL",
        debugMessage: `could not get RelyingParty redirect URL, ${formatHttpClientResponseForDebug(answer)}`,
        detail: formatHttpClientResponseForMixPanel(answer)
      });
    }
    return undefined;
  }
  const step = isRedirect(answer.status)
    ? yield* call(redirectToRelyingPartyWithAuthorizationCodeFlow, answer)
    : yield* call(postToRelyingPartyWithImplicitCodeFlow, answer.body);
  if (!step) {
    return undefined;
  }

  const target = extractValidRedirect(step.response, step.relyingPartyUrl);
  if (target !== undefined && isWebAddress(target)) {
    return target;
  }
  const code = foldNativeHttpClientResponse(
    ({ status }) => `${status}`,
    ({ code, message }) => `${code}, message: ${message}`
  )(step.response);
  yield* failed({
    standardMessage: "IAB url call failed or without a valid redirect",
    debugMessage: `IAB url call failed or without a valid redirect, code: ${code}`,
    detail: formatHttpClientResponseForMixPanel(step.response)
  });
  return undefined;
}
