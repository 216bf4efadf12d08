/** What the steps of a sign-in have in common. */
import { call, put, race, type SagaGenerator, select, take } from "typed-redux-saga";
import { computeAndTrackAuthenticationError } from "@/features/fims/analytics";
import { extractValidRedirect } from "@/features/fims/answers";
import { isSameOrigin } from "@/features/fims/api/addresses";
import type {
  FimsErrorState,
  fimsGetConsentsListAction,
  fimsGetRedirectUrlAndOpenIABAction
} from "@/features/fims/store/fimsActions";
import { isFimsSessionRenewedSelector } from "@/features/fims/store/sso";
import { httpClient } from "@/platform/httpClient";
import type { HttpClientRequest, HttpClientResponse } from "@/platform/types";
import { checkCurrentSession } from "@/session/store/authenticationActions";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";

/** Nothing of a sign-in is left for whoever comes next. */
export const handleFimsResourcesDeallocation = () => {
  httpClient.cancelAll();
  httpClient.clearCookies();
};

interface Failure extends Omit<FimsErrorState, "errorTag"> {
  readonly errorTag?: FimsErrorState["errorTag"];
  /** for analytics, beside the standard message: no answer and no address, which may hold personal data and codes */
  readonly detail?: string;
}

export function* fail(
  { failure }: typeof fimsGetConsentsListAction | typeof fimsGetRedirectUrlAndOpenIABAction,
  { errorTag = "GENERIC", standardMessage, debugMessage, detail }: Failure
) {
  const reason = detail === undefined ? standardMessage : `${standardMessage}, ${detail}`;
  yield* call(computeAndTrackAuthenticationError, reason, yield* select());
  yield* put(failure({ errorTag, standardMessage, debugMessage }));
}

export const ask = (request: HttpClientRequest) => call(httpClient.request, request);

const MOST_REDIRECTS = 20;

/** Follows redirects as long as they stay with the provider. Gives the first answer that doesn't. */
export function* askProvider(
  first: HttpClientRequest,
  provider: string
): SagaGenerator<HttpClientResponse> {
  let request = first;
  for (let step = 0; step <= MOST_REDIRECTS; step++) {
    const response: HttpClientResponse = yield* ask(request);
    const url = extractValidRedirect(response, request.url);
    if (url === undefined || !isSameOrigin(url, provider)) {
      return response;
    }
    request = { verb: "get", url, headers: first.headers };
  }
  return { type: "failure", code: 0, message: "Too many redirects", headers: {} };
}

export function* deallocateFimsAndRenewFastLoginSession() {
  yield* call(handleFimsResourcesDeallocation);
  yield* put(
    refreshSessionToken.request({
      showIdentificationModalAtStartup: false,
      showLoader: true,
      withUserInteraction: true
    })
  );
}

/** Asks for the session's record, which brings the provider's token. Other workers handle a refusal. */
export function* isSessionRefused() {
  yield* put(checkCurrentSession.request());
  const { success } = yield* race({
    success: take(checkCurrentSession.success),
    failure: take(checkCurrentSession.failure)
  });
  return success?.payload.isSessionValid === false;
}

/** For a session that the provider doesn't know. True if it is renewed now, or has ended: the sign-in stops here. */
export function* isSessionOver() {
  // it was renewed already: to do so again would change nothing
  if (yield* select(isFimsSessionRenewedSelector)) {
    return false;
  }
  if (yield* select(isFastLoginEnabledSelector)) {
    yield* call(deallocateFimsAndRenewFastLoginSession);
    return true;
  }
  return yield* call(isSessionRefused);
}
