/**
 * One sign-in after the other, each as long as its screen is open. Whatever the citizen does next ends what runs
 * of it: an answer that comes late opens no site.
 */
import type { Action } from "@reduxjs/toolkit";
import { call, delay, put, race, type SagaGenerator, select, take } from "typed-redux-saga";
import { screenClosed } from "@/app/saga/screens";
import { guarded } from "@/app/saga/watch";
import {
  applicationInitialized,
  startApplicationInitialization
} from "@/app/store/applicationActions";
import { isDeepEqual } from "@/core/equality";
import * as pot from "@/core/pot";
import { computeAndTrackInAppBrowserOpening } from "@/features/fims/analytics";
import type { ConsentData } from "@/features/fims/api/records";
import {
  fimsCancelOrAbortAction,
  fimsFlowClosed,
  fimsGetConsentsListAction,
  fimsGetRedirectUrlAndOpenIABAction
} from "@/features/fims/store/fimsActions";
import { CLOSING_MS, FIMS_ROUTES } from "@/features/fims/store/routes";
import {
  fimsConsentsDataSelector,
  fimsCtaTextSelector,
  fimsRelyingPartyUrlIfFastLoginSelector,
  fimsRelyingPartyUrlSelector
} from "@/features/fims/store/sso";
import { NavigationService } from "@/navigation/service/NavigationService";
import { loginSession } from "@/platform/loginSession";
import { isCitizenHereSelector } from "@/session/store/identification";
import { deallocateFimsResourcesAndNavigateBack, handleFimsAbortOrCancel } from "./abort";
import { handleFimsGetConsentsList } from "./consents";
import { handleFimsGetRedirectUrlAndOpenIAB } from "./redirect";
import { handleFimsResourcesDeallocation } from "./steps";

const { request: begin } = fimsGetConsentsListAction;
const { request: accept } = fimsGetRedirectUrlAndOpenIABAction;

interface Site {
  readonly url: string;
  readonly serviceId: string;
}

/** The site shows the citizen's data: it waits for who looks at another screen, has left the phone, or must unlock it. */
function* untilCitizenLooks() {
  while (
    !(yield* select(isCitizenHereSelector)) ||
    NavigationService.getCurrentRouteName() !== FIMS_ROUTES.CONSENTS
  ) {
    yield* take("*");
    // who returns after a while is asked for the code in the same moment
    yield* call(() => Promise.resolve());
  }
}

function* findSite(action: ReturnType<typeof accept>): SagaGenerator<Site | undefined> {
  const url = yield* call(handleFimsGetRedirectUrlAndOpenIAB, action);
  if (url === undefined) {
    return undefined;
  }
  yield* call(untilCitizenLooks);
  return { url, serviceId: action.payload.serviceId };
}

interface Question {
  readonly begun: Action;
  /** what the site wants to know */
  consents?: ConsentData;
  agreed?: ConsentData;
}

/** The session may be renewed just after the citizen has agreed: they are asked again only about something else. */
function* ask(action: ReturnType<typeof begin>, question: Question) {
  yield* call(handleFimsGetConsentsList, action);
  const consents = pot.toUndefined(yield* select(fimsConsentsDataSelector));
  const { agreed } = question;
  question.consents = consents;
  if (consents && agreed && isDeepEqual({ ...consents, _links: agreed._links }, agreed)) {
    const { _links, service_id: serviceId } = consents;
    yield* put(accept({ acceptUrl: _links.consent.href, serviceId }));
  }
}

/** The renewed session holds another token for the provider, which the startup reads. */
function* beginAnew(asked: Action) {
  const ctaText = yield* select(fimsCtaTextSelector);
  const ctaUrl = yield* select(fimsRelyingPartyUrlIfFastLoginSelector);
  // any other start has forgotten the sign-in, whose screen still waits for it
  const isForgotten = (yield* select(fimsRelyingPartyUrlSelector)) === undefined;
  if (isForgotten || (ctaText && ctaUrl)) {
    yield* take(applicationInitialized);
    yield* put(asked);
  }
}

function* step(action: Action, question: Question): SagaGenerator<Site | undefined> {
  if (accept.match(action)) {
    question.agreed = question.consents;
    return yield* call(findSite, action);
  }
  yield* begin.match(action) ? call(ask, action, question) : call(beginAnew, question.begun);
  return undefined;
}

/** Gives the site that is to be opened, or nothing once the citizen has cancelled. */
function* signIn(first: Action): SagaGenerator<Site | undefined> {
  let action = first;
  let question: Question = { begun: first };
  while (!fimsCancelOrAbortAction.match(action)) {
    const current = action;
    if (begin.match(current) && current !== question.begun) {
      question = { begun: current };
    }
    const isNext = (next: Action) =>
      [begin, fimsCancelOrAbortAction, startApplicationInitialization].some(({ match }) =>
        match(next)
      ) ||
      // a press that comes twice consents once
      (accept.match(next) && !accept.match(current));
    const { site, next } = yield* race({
      site: call(step, action, question),
      next: take(isNext)
    });
    if (site) {
      return site;
    }
    action = next ?? (yield* take(isNext));
  }
  const { next } = yield* race({ left: call(handleFimsAbortOrCancel), next: take(begin) });
  return next && (yield* signIn(next));
}

function* signInWithScreen(first: Action) {
  try {
    const { site } = yield* race({
      site: call(signIn, first),
      closed: call(screenClosed, FIMS_ROUTES.CONSENTS)
    });
    if (site) {
      yield* put(fimsGetRedirectUrlAndOpenIABAction.success());
      yield* call(computeAndTrackInAppBrowserOpening, site.serviceId, yield* select());
      yield* call(deallocateFimsResourcesAndNavigateBack);
      yield* call(loginSession.browse, site.url);
    }
  } finally {
    // also when the session ends
    yield* call(handleFimsResourcesDeallocation);
  }
}

export function* watchFimsSSOSaga() {
  let next: Action = yield* take([begin, fimsCancelOrAbortAction]);
  while (true) {
    yield* call(guarded, signInWithScreen, next);
    const { again } = yield* race({ again: take(begin), closed: delay(CLOSING_MS) });
    if (!again) {
      yield* put(fimsFlowClosed());
    }
    next = again ?? (yield* take([begin, fimsCancelOrAbortAction]));
  }
}
