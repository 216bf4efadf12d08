/** Leaves a sign-in: the provider hears that the citizen doesn't consent, and the screen closes. */
import { StackActions } from "@react-navigation/native";
import { call, select } from "typed-redux-saga";
import { screenInFront } from "@/app/saga/screens";
import { computeAndTrackAuthenticationError } from "@/features/fims/analytics";
import { formatHttpClientResponseForMixPanel } from "@/features/fims/answers";
import { buildAbsoluteUrl } from "@/features/fims/api/addresses";
import { fimsDomainSelector } from "@/features/fims/store/fims";
import { FIMS_ROUTES } from "@/features/fims/store/routes";
import { fimsPartialAbortUrl } from "@/features/fims/store/sso";
import { NavigationService } from "@/navigation/service/NavigationService";
import { httpClient } from "@/platform/httpClient";
import { ask, handleFimsResourcesDeallocation } from "./steps";

/** The citizen waits for it. */
export const abortTimeoutMillisecondsGenerator = () => 8000;

function* tellProvider(provider: string, abortUrl: string) {
  const url = buildAbsoluteUrl(abortUrl, provider);
  if (url === undefined) {
    return "Unable to compose absolute Abort call url";
  }
  const response = yield* ask({
    verb: "post",
    url,
    followRedirects: true,
    timeoutMilliseconds: abortTimeoutMillisecondsGenerator()
  });
  return response.type === "failure"
    ? `Abort call failed: ${formatHttpClientResponseForMixPanel(response)}`
    : undefined;
}

/** Closes nothing but the sign-in's own screen, however often it is called. */
export function* deallocateFimsResourcesAndNavigateBack() {
  yield* call(handleFimsResourcesDeallocation);
  if (NavigationService.isOpen(FIMS_ROUTES.CONSENTS)) {
    // going back would close what covers it
    yield* call(screenInFront, FIMS_ROUTES.CONSENTS);
    yield* call(NavigationService.dispatchNavigationAction, StackActions.pop());
  }
}

export function* handleFimsAbortOrCancel() {
  httpClient.cancelAll();
  const provider = yield* select(fimsDomainSelector);
  const abortUrl = yield* select(fimsPartialAbortUrl);
  const reason = provider && abortUrl && (yield* call(tellProvider, provider, abortUrl));
  if (reason) {
    yield* call(computeAndTrackAuthenticationError, reason, yield* select());
  }
  yield* call(deallocateFimsResourcesAndNavigateBack);
}
