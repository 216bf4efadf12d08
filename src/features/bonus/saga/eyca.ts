/** The European youth card: how far it is, and its activation. */
import { call, put, race, select, take } from "typed-redux-saga";
import { screenClosed, screenInFront } from "@/app/saga/screens";
import { getNetworkError } from "@/core/errors";
import { startTimer } from "@/core/timers";
import type { EycaActivationDetail } from "@/features/bonus/api/card";
import type { BackendDOD } from "@/features/bonus/api/client";
import { navigateToDodDetails, navigateToEycaActivationLoading } from "@/features/bonus/navigation";
import { isEycaJustActivatedSelector } from "@/features/bonus/store/eyca";
import {
  dodEycaActivation,
  dodEycaActivationCancel,
  type dodEycaActivationStatusRequest,
  dodEycaStatus
} from "@/features/bonus/store/eycaActions";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { NavigationService } from "@/navigation/service/NavigationService";
import { outcome, request } from "@/session/saga/request";
import type { Session } from "@/session/session";

export function* handleGetEycaStatus(
  session: Session,
  client: BackendDOD,
  action: ReturnType<typeof dodEycaStatus.request>
) {
  const isActivated = yield* select(isEycaJustActivatedSelector, Date.now());
  yield* request(session, () => client.getEycaStatus({}), {
    answers: {
      200: card => dodEycaStatus.success({ status: "FOUND", card }),
      403: () => dodEycaStatus.success({ status: "INELIGIBLE" }),
      404: () =>
        dodEycaStatus.success(
          isActivated ? { status: "FOUND", card: { status: "PENDING" } } : { status: "NOT_FOUND" }
        ),
      409: () => dodEycaStatus.success({ status: "ERROR" })
    },
    failure: error => dodEycaStatus.failure(getNetworkError(error)),
    repeat: action
  });
}

// the activation

const { success } = dodEycaActivation;
const failure = (error: Error) => dodEycaActivation.failure(getNetworkError(error));

const reading = {
  answers: {
    200: ({ status }: EycaActivationDetail) => {
      switch (status) {
        case "COMPLETED":
        case "ERROR":
          return success(status);
        case "PENDING":
        case "RUNNING":
          return success("PROCESSING");
        default:
          return failure(new Error(`unexpected status result ${status}`));
      }
    },
    404: () => success("NOT_FOUND")
  },
  failure
};

export function* getEycaActivationStatusSaga(
  session: Session,
  client: BackendDOD,
  action: ReturnType<typeof dodEycaActivationStatusRequest>
) {
  const isActivated = yield* select(isEycaJustActivatedSelector, Date.now());
  yield* request(session, () => client.getEycaActivation({}), {
    ...reading,
    answers: {
      ...reading.answers,
      404: () => success(isActivated ? "COMPLETED" : "NOT_FOUND")
    },
    repeat: action
  });
}

type Activation = ReturnType<typeof dodEycaActivation.request>;

// after a new login it goes on from its page

const getActivation = (session: Session, client: BackendDOD, repeat: Activation) =>
  outcome(session, () => client.getEycaActivation({}), { ...reading, repeat });

const handleStartActivation = (session: Session, client: BackendDOD, repeat: Activation) =>
  outcome(session, () => client.startEycaActivation({}), {
    answers: {
      201: () => success("PROCESSING"),
      202: () => success("PROCESSING"),
      403: () => success("INELIGIBLE"),
      409: () => success("ALREADY_ACTIVE")
    },
    failure,
    repeat
  });

const POLLING_PAUSE_MS = 1000;
const POLLING_TIMEOUT_MS = 10_000;

/** The time counts also while the phone holds the app back: one last reading follows a long pause. */
function* handleEycaActivationSaga(session: Session, client: BackendDOD, action: Activation) {
  const start = Date.now();
  while (true) {
    const isLast = Date.now() - start >= POLLING_TIMEOUT_MS;
    const answer = yield* getActivation(session, client, action);
    if (!success.match(answer) || answer.payload !== "PROCESSING") {
      yield* put(answer);
      return;
    }
    yield* put(success(isLast ? "POLLING_TIMEOUT" : "POLLING"));
    if (isLast) {
      return;
    }
    yield* call(startTimer, POLLING_PAUSE_MS);
  }
}

const { LOADING } = DOD_ROUTES.EYCA.ACTIVATION;

function* backToCard() {
  // something may cover the screen meanwhile, such as a message
  yield* call(screenInFront, LOADING);
  yield* call(navigateToDodDetails);
}

function* eycaActivationWorker(session: Session, client: BackendDOD, action: Activation) {
  if (!NavigationService.isOpen(DOD_ROUTES.DETAILS.DETAILS)) {
    // after a new login: the wait must not stay below the card's page
    yield* call(navigateToDodDetails);
  }
  yield* call(navigateToEycaActivationLoading);
  let answer = yield* getActivation(session, client, action);
  if (success.match(answer)) {
    if (answer.payload !== "PROCESSING") {
      answer = yield* handleStartActivation(session, client, action);
    }
    if (!success.match(answer)) {
      // the screen tells, and offers another try
      yield* put(answer);
      return;
    }
    if (answer.payload !== "PROCESSING") {
      yield* put(answer);
      yield* backToCard();
      return;
    }
    yield* handleEycaActivationSaga(session, client, action);
  } else {
    yield* put(answer);
  }
  yield* put(dodEycaStatus.request());
  yield* backToCard();
}

export function* eycaActivationSaga(session: Session, client: BackendDOD, action: Activation) {
  const { left } = yield* race({
    work: call(eycaActivationWorker, session, client, action),
    cancelled: take(dodEycaActivationCancel),
    left: call(screenClosed, LOADING)
  });
  if (left) {
    yield* put(dodEycaActivationCancel());
  }
}
