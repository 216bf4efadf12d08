/** Goes to the site, which sends the citizen to the provider, which tells what the site wants to know. */
import * as E from "fp-ts/Either";
import { call, put, select } from "typed-redux-saga";
import { JsonFromString } from "@/core/codecs/json";
import { readablePrivacyReport } from "@/core/codecs/reporters";
import {
  formatHttpClientResponseForDebug,
  formatHttpClientResponseForMixPanel,
  isFastLoginFailure,
  isRedirect,
  isValidRedirectResponse
} from "@/features/fims/answers";
import { getDomainFromUrl, isSameOrigin } from "@/features/fims/api/addresses";
import { ConsentData } from "@/features/fims/api/records";
import { fimsDomainSelector } from "@/features/fims/store/fims";
import { fimsGetConsentsListAction } from "@/features/fims/store/fimsActions";
import { httpClient } from "@/platform/httpClient";
import { loginSession } from "@/platform/loginSession";
import { fimsTokenSelector } from "@/session/store/authentication";
import {
  ask,
  askProvider,
  fail,
  handleFimsResourcesDeallocation,
  isSessionOver,
  isSessionRefused
} from "./steps";

const TOKEN_COOKIE = "_qzsab_iwwm_ubipz";

const failed = (failure: Parameters<typeof fail>[1]) =>
  call(fail, fimsGetConsentsListAction, failure);

function* decodeSuccessfulConsentsResponse(body: string) {
  const consents = JsonFromString.pipe(ConsentData).decode(body);
  if (E.isRight(consents)) {
    yield* put(fimsGetConsentsListAction.success(consents.right));
    return;
  }
  yield* failed({
    standardMessage: "could not decode",
    debugMessage: `could not decode, body: ${body}`,
    detail: readablePrivacyReport(consents.left)
  });
}

export function* handleFimsGetConsentsList({
  payload: { ctaUrl }
}: ReturnType<typeof fimsGetConsentsListAction.request>) {
  yield* call(handleFimsResourcesDeallocation);

  // a session just renewed has another token, which may still be on its way
  if (!(yield* select(fimsTokenSelector)) && (yield* call(isSessionRefused))) {
    return;
  }
  const token = yield* select(fimsTokenSelector);
  const provider = getDomainFromUrl((yield* select(fimsDomainSelector)) ?? "");
  if (!token || !provider || !ctaUrl) {
    yield* failed({
      standardMessage: "missing FIMS data",
      debugMessage: `missing FIMS data: fimsToken: ${!!token}, oidcProviderUrl: ${!!provider}, fimsCTAUrl: ${!!ctaUrl}`
    });
    return;
  }
  if (!(yield* call(loginSession.canBrowse))) {
    yield* failed({
      errorTag: "MISSING_INAPP_BROWSER",
      standardMessage: "The InApp Browser is not supported on this device",
      debugMessage: "InApp Browser not supported"
    });
    return;
  }
  const siteAnswer = yield* ask({ verb: "get", url: ctaUrl });
  if (!isValidRedirectResponse(siteAnswer)) {
    yield* failed({
      standardMessage: "cta url has invalid redirect response",
      debugMessage: `cta url has invalid redirect response: ${formatHttpClientResponseForDebug(siteAnswer)}`,
      detail: formatHttpClientResponseForMixPanel(siteAnswer)
    });
    return;
  }
  const { location = "" } = siteAnswer.headers;
  if (/^\s/.test(location) || !isSameOrigin(location, provider)) {
    yield* failed({
      standardMessage: "relying party did not redirect to provider",
      debugMessage: `relying party did not redirect to provider, URL was: ${location}`
    });
    return;
  }

  // set only now: the site must not get the token
  yield* call(httpClient.setCookie, provider, "/", TOKEN_COOKIE, token);
  const answer = yield* askProvider(
    { verb: "get", url: location, headers: { "Accept-Language": "it-IT" } },
    provider
  );
  if (answer.type === "success" && !isRedirect(answer.status)) {
    yield* call(decodeSuccessfulConsentsResponse, answer.body);
    return;
  }
  if (isFastLoginFailure(answer) && (yield* call(isSessionOver))) {
    return;
  }
  yield* failed({
    standardMessage: "consent data fetch error",
    debugMessage: `consent data fetch error: ${formatHttpClientResponseForDebug(answer)}`,
    detail: formatHttpClientResponseForMixPanel(answer)
  });
}
