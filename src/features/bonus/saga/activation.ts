/** The activation of the youth card: its screens, and the request that the citizen confirms on the first of them. */
import type { NavigationState } from "@react-navigation/native";
import * as E from "fp-ts/Either";
import { call, put, race, take } from "typed-redux-saga";
import { askWhatHolds } from "@/app/saga/lostAnswer";
import { screenClosed, screenInFront } from "@/app/saga/screens";
import {
  executeWorkUnit,
  type WorkUnitResult,
  withResetNavigationStack
} from "@/app/saga/workUnit";
import { ROUTES } from "@/app/store/routes";
import { readablePrivacyReport } from "@/core/codecs/reporters";
import { getError } from "@/core/errors";
import { startTimer } from "@/core/timers";
import { trackUnexpectedActivationStatus } from "@/features/bonus/analytics";
import type { BackendDOD } from "@/features/bonus/api/client";
import {
  navigateToDodActivationCompleted,
  navigateToDodActivationIneligible,
  navigateToDodActivationInformationTos,
  navigateToDodActivationLoading,
  navigateToDodActivationPending,
  navigateToDodActivationTimeout,
  navigateToDodAlreadyActive
} from "@/features/bonus/navigation";
import {
  type DodActivationProgress,
  dodActivationBack,
  dodActivationCancel,
  dodActivationComplete,
  dodActivationFailure,
  dodActivationStatus
} from "@/features/bonus/store/dodActions";
import { BONUS_ROUTES, DOD_ROUTES } from "@/features/bonus/store/routes";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { NavigationService } from "@/navigation/service/NavigationService";
import { holdsFlow } from "@/navigation/service/screens";
import { isUnauthorized, withRefreshApiCall } from "@/session/saga/refreshApiCall";
import type { Session } from "@/session/session";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";

const { ACTIVATION, DETAILS } = DOD_ROUTES;

// the screens

const unit = {
  startScreenNavigation: () => {
    // it may be open already, below what was begun since
    NavigationService.raise(ACTIVATION.MAIN);
    navigateToDodActivationInformationTos();
  },
  startScreenName: ACTIVATION.INFORMATION_TOS,
  complete: dodActivationComplete,
  cancel: dodActivationCancel,
  back: dodActivationBack,
  failure: dodActivationFailure
};

/** Screens from which the card can be chosen: they close once the citizen has it. */
const lists: ReadonlySet<string | undefined> = new Set([
  BONUS_ROUTES.BONUS_AVAILABLE_LIST,
  DORVAN_ROUTES.ONBOARDING,
  // the page that had no card to show
  DETAILS.DETAILS
]);

/** Where the citizen is afterwards. Whoever has got the card sees it, above the place where they began. */
const landingFrom =
  (start: string | undefined, stack: string | undefined) =>
  (result: WorkUnitResult, routes: NavigationState["routes"]) => {
    const isCompleted = result === "completed";
    const card = isCompleted ? [{ name: DETAILS.MAIN, params: { screen: DETAILS.DETAILS } }] : [];
    if (start === ACTIVATION.CTA_START_DOD && !holdsFlow(routes)) {
      const main = { screen: MESSAGES_ROUTES.MESSAGES_HOME };
      return [...routes.slice(0, 1).map(tabs => ({ ...tabs, params: main })), ...card];
    }
    // something else may have been begun over the list since
    const isListDone = isCompleted && lists.has(start) && routes.at(-1)?.key === stack;
    const others = isListDone ? routes.slice(0, -1) : routes;
    if (isListDone && start === DORVAN_ROUTES.ONBOARDING && !holdsFlow(others)) {
      // a new wallet tab, which tells of the new card
      const main = { screen: ROUTES.WALLET_HOME, params: { newMethodAdded: true } };
      return [{ name: ROUTES.MAIN, params: main }, ...card];
    }
    return [...others, ...card];
  };

export function* dodActivationWorkUnit(start: string | undefined) {
  const stack = NavigationService.getNavigator().current?.getRootState()?.routes.at(-1)?.key;
  return yield* withResetNavigationStack(() => executeWorkUnit(unit), {
    ownScreen: ACTIVATION.MAIN,
    landing: landingFrom(start, stack)
  });
}

export function* handleDodStartActivationSaga() {
  // a screen that begins at once isn't the current one yet
  const start = NavigationService.isOpen(ACTIVATION.CTA_START_DOD)
    ? ACTIVATION.CTA_START_DOD
    : NavigationService.getCurrentRouteName();
  yield* race({
    flow: call(dodActivationWorkUnit, start),
    // a link or a notification has led elsewhere, and nothing leads back from there
    left: call(screenClosed, ACTIVATION.MAIN)
  });
}

// the request

const POLLING_PAUSE_MS = 1000;
const POLLING_TIMEOUT_MS = 10_000;

const reached = (status: DodActivationProgress) => dodActivationStatus.success({ status });

/** One reading; nothing while the activation is still under way, and while nobody can tell. */
function* readActivation(session: Session, { getDodActivation }: BackendDOD) {
  const ask = () => getDodActivation({});
  const answer = yield* askWhatHolds(() => withRefreshApiCall(session, ask));
  if (!answer) {
    throw new Error("unknown");
  }
  if (E.isLeft(answer) || answer.right.status !== 200) {
    return undefined;
  }
  const activation = answer.right.value;
  switch (activation.status) {
    case "COMPLETED":
      return dodActivationStatus.success({ status: "SUCCESS", activation });
    case "ERROR":
      throw new Error(`DOD Activation status ${activation.status}`);
    case "PENDING":
      return undefined;
    default:
      trackUnexpectedActivationStatus(activation.status);
      return undefined;
  }
}

/** The time counts also while the phone holds the app back: one last reading follows a long pause. */
function* handleDodStatusPolling(session: Session, client: BackendDOD) {
  const start = Date.now();
  while (true) {
    const isLast = Date.now() - start >= POLLING_TIMEOUT_MS;
    const outcome = yield* readActivation(session, client);
    if (outcome) {
      return outcome;
    }
    if (isLast) {
      return reached("TIMEOUT");
    }
    yield* call(startTimer, POLLING_PAUSE_MS);
  }
}

/** The request may have been heard: the card tells. */
function* afterLostAnswer(session: Session, client: BackendDOD, lost: unknown) {
  const ask = () => client.getDodStatus({});
  const answer = yield* askWhatHolds(function* () {
    const read = yield* withRefreshApiCall(session, ask);
    // whatever failed the activation may last a little longer
    return E.isRight(read) && read.right.status < 500 ? read.right : undefined;
  }, lost);
  switch (answer?.status === 200 ? answer.value.status : undefined) {
    case "ACTIVATED":
      return reached("SUCCESS");
    case "PENDING":
      return yield* handleDodStatusPolling(session, client);
    default:
      throw lost;
  }
}

/**
 * Outlasts a renewal of the session that fails, but no new login: its page would be gone, and nothing would answer the
 * buttons of the next ones.
 */
function* startActivation(session: Session, client: BackendDOD) {
  try {
    while (true) {
      const token = session.token();
      const answer = yield* withRefreshApiCall(session, () => client.startDodActivation({}));
      if (!isUnauthorized(answer) || session.token() !== token) {
        return answer;
      }
      yield* take(refreshSessionToken.success);
    }
  } catch (lost) {
    return { lost };
  }
}

/** Never throws. */
export function* dodActivationSaga(session: Session, client: BackendDOD) {
  try {
    const answer = yield* startActivation(session, client);
    if ("lost" in answer) {
      return yield* afterLostAnswer(session, client, answer.lost);
    }
    if (E.isLeft(answer)) {
      const unreadable = new Error(readablePrivacyReport(answer.left));
      return yield* afterLostAnswer(session, client, unreadable);
    }
    const { status } = answer.right;
    switch (status) {
      case 201:
        return yield* handleDodStatusPolling(session, client);
      case 202:
        return reached("PENDING");
      case 403:
        return reached("INELIGIBLE");
      case 409:
        return reached("EXISTS");
      case 500:
        return yield* afterLostAnswer(session, client, new Error("response status 500"));
      default:
        throw new Error(`response status ${status}`);
    }
  } catch (error) {
    return dodActivationStatus.failure(getError(error));
  }
}

/** The loading screen itself tells of a failure. */
const outcomeScreens: Readonly<Partial<Record<DodActivationProgress, () => void>>> = {
  SUCCESS: navigateToDodActivationCompleted,
  PENDING: navigateToDodActivationPending,
  TIMEOUT: navigateToDodActivationTimeout,
  INELIGIBLE: navigateToDodActivationIneligible,
  EXISTS: navigateToDodAlreadyActive
};

function* dodActivationWorker(session: Session, client: BackendDOD) {
  const route = NavigationService.getCurrentRouteName();
  if (route !== undefined && route !== ACTIVATION.LOADING) {
    yield* call(navigateToDodActivationLoading);
  }
  const outcome = yield* call(dodActivationSaga, session, client);
  yield* put(outcome);
  const showOutcome =
    dodActivationStatus.success.match(outcome) && outcomeScreens[outcome.payload.status];
  if (showOutcome) {
    // something may cover it meanwhile, such as a message
    yield* call(screenInFront, ACTIVATION.LOADING);
    yield* call(showOutcome);
  }
}

export function* handleDodActivationSaga(session: Session, client: BackendDOD) {
  yield* race({
    work: call(dodActivationWorker, session, client),
    ended: take([
      dodActivationComplete,
      dodActivationCancel,
      dodActivationBack,
      dodActivationFailure
    ]),
    left: call(screenClosed, ACTIVATION.LOADING)
  });
}
