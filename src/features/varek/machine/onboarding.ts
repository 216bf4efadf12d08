/** The steps by which a citizen joins an initiative. */
import { put, type SagaGenerator } from "typed-redux-saga";
import { ZelvoToast } from "@/design/toasts";
import type { VarekClient } from "@/features/varek/api/client";
import type { OnboardingErrorDTO } from "@/features/varek/api/errors";
import type { OnboardingStatusEnum } from "@/features/varek/api/onboarding";
import { type OnboardingFailure, OnboardingFailureEnum } from "@/features/varek/onboardingFailures";
import { consentOf } from "@/features/varek/selfDeclarations";
import { varekJoined } from "@/features/varek/store/initiativeActions";
import { VarekDetailsRoutes, VarekOnboardingRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import type { useHeldNavigator } from "@/navigation/service/hooks";
import { type AppStore, changeReply, fail, flowActor, NotDoneYetError, varekReply } from "./flow";
import type { OnboardingContext, varekOnboardingMachine } from "./onboardingMachine";

type Steps = Parameters<typeof varekOnboardingMachine.provide>[0];

interface OfInitiative {
  readonly initiativeId?: string;
}

/** With any other status the citizen can go on. */
const statusFailures: Partial<Record<OnboardingStatusEnum, OnboardingFailure>> = {
  ONBOARDING_OK: OnboardingFailureEnum.USER_ONBOARDED,
  SUSPENDED: OnboardingFailureEnum.USER_ONBOARDED,
  ELIGIBLE_KO: OnboardingFailureEnum.NOT_ELIGIBLE,
  ON_EVALUATION: OnboardingFailureEnum.ON_EVALUATION,
  UNSUBSCRIBED: OnboardingFailureEnum.USER_UNSUBSCRIBED,
  ONBOARDING_KO: OnboardingFailureEnum.GENERIC
};

const errorFailures: Partial<Record<OnboardingErrorDTO["code"], OnboardingFailure>> = {
  ONBOARDING_INITIATIVE_NOT_FOUND: OnboardingFailureEnum.INITIATIVE_NOT_FOUND,
  ONBOARDING_UNSATISFIED_REQUIREMENTS: OnboardingFailureEnum.UNSATISFIED_REQUIREMENTS,
  ONBOARDING_USER_NOT_IN_WHITELIST: OnboardingFailureEnum.USER_NOT_IN_WHITELIST,
  ONBOARDING_INITIATIVE_NOT_STARTED: OnboardingFailureEnum.INITIATIVE_NOT_STARTED,
  ONBOARDING_INITIATIVE_ENDED: OnboardingFailureEnum.INITIATIVE_ENDED,
  ONBOARDING_BUDGET_EXHAUSTED: OnboardingFailureEnum.BUDGET_EXHAUSTED,
  ONBOARDING_USER_UNSUBSCRIBED: OnboardingFailureEnum.USER_UNSUBSCRIBED
};

const { GENERIC } = OnboardingFailureEnum;

export const mapOnboardingStatusToFailure = (status: OnboardingStatusEnum) =>
  statusFailures[status];
export const mapErrorCodeToFailure = (code: OnboardingErrorDTO["code"]): OnboardingFailure =>
  errorFailures[code] ?? GENERIC;

const wanted = (initiativeId: string | undefined): string => initiativeId ?? fail(GENERIC);

/** None before the citizen has begun. */
function* readStatus(client: VarekClient, initiativeId: string) {
  const answer = yield* varekReply(citizen =>
    client.onboardingStatus({ ...citizen, initiativeId })
  );
  switch (answer.status) {
    case 200:
      return answer.value.status;
    case 404:
      return undefined;
    default:
      throw new Error(`response status ${answer.status}`);
  }
}

/** Ends a step that was refused without a reason: the citizen may have applied on another phone. */
function* failByStatus(client: VarekClient, initiativeId: string): SagaGenerator<never> {
  let status: OnboardingStatusEnum | undefined;
  try {
    status = yield* readStatus(client, initiativeId);
  } catch {
    // the refusal stands without it
  }
  return fail((status && mapOnboardingStatusToFailure(status)) ?? GENERIC);
}

/** Whether the backend has taken the request to join. */
const hasApplied = (client: VarekClient, initiativeId: string) =>
  function* askForStatus() {
    const status = yield* readStatus(client, initiativeId);
    return status !== undefined && mapOnboardingStatusToFailure(status) !== undefined;
  };

function* askForCriteria(client: VarekClient, initiativeId: string) {
  const ask = () =>
    changeReply(
      citizen => client.checkPrerequisites({ ...citizen, body: { initiativeId } }),
      GENERIC,
      hasApplied(client, initiativeId)
    );
  try {
    return yield* ask();
  } catch (error) {
    if (error instanceof NotDoneYetError) {
      // nobody has joined yet, so that the lost criteria can be asked for again
      return yield* ask();
    }
    throw error;
  }
}

function* readCriteria(client: VarekClient, { initiativeId }: OfInitiative) {
  const answer = yield* askForCriteria(client, wanted(initiativeId));
  switch (answer?.status) {
    case 200:
      return answer.value;
    case undefined:
    case 202:
      yield* put(varekJoined());
      return undefined;
    case 403:
      return fail(mapErrorCodeToFailure(answer.value.code));
    default:
      return fail(GENERIC);
  }
}

/** no failure of the flow, since the citizen can send it again */
const NOT_TAKEN = "NOT_TAKEN";

/** A consent whose request has failed may have been taken since. */
function* isConsentTaken(client: VarekClient, { failure, initiative }: OnboardingContext) {
  const isTaken =
    failure !== undefined && (yield* hasApplied(client, wanted(initiative?.initiativeId))());
  if (isTaken) {
    yield* put(varekJoined());
  }
  return isTaken;
}

function* sendConsent(client: VarekClient, context: OnboardingContext): SagaGenerator<void> {
  const body = consentOf(context) ?? fail(GENERIC);
  if (yield* isConsentTaken(client, context)) {
    return;
  }
  const answer = yield* changeReply(
    citizen => client.consentOnboarding({ ...citizen, body }),
    NOT_TAKEN,
    hasApplied(client, body.initiativeId)
  );
  if (answer && answer.status !== 202) {
    yield* failByStatus(client, body.initiativeId);
  }
  yield* put(varekJoined());
}

export const createActorsImplementation = (store: AppStore) => ({
  getInitiativeInfo: flowActor(store, function* (client, serviceId: string) {
    const answer = yield* varekReply(citizen =>
      client.getInitiativeData({ ...citizen, serviceId })
    );
    return answer.status === 200 ? answer.value : fail(GENERIC);
  }),
  getOnboardingStatus: flowActor(store, function* (client, { initiativeId }: OfInitiative) {
    const status = yield* readStatus(client, wanted(initiativeId));
    const failure = status && mapOnboardingStatusToFailure(status);
    return failure ? fail(failure) : status;
  }),
  acceptTos: flowActor(store, function* (client, { initiativeId }: OfInitiative) {
    const body = { initiativeId: wanted(initiativeId) };
    const answer = yield* varekReply(citizen => client.onboardingCitizen({ ...citizen, body }));
    if (answer.status === 403) {
      fail(mapErrorCodeToFailure(answer.value.code));
    } else if (answer.status !== 204) {
      yield* failByStatus(client, body.initiativeId);
    }
  }),
  isConsentTaken: flowActor(store, isConsentTaken),
  getRequiredCriteria: flowActor(store, readCriteria),
  acceptRequiredCriteria: flowActor(store, sendConsent)
});

export const createActionsImplementation = (
  moves: Pick<ReturnType<typeof useHeldNavigator>, "show" | "close" | "replaceBy">
): Steps["actions"] => {
  const show = (screen: Parameters<typeof moves.show>[0]) => () => moves.show(screen);
  return {
    navigateToInitiativeDetailsScreen: show(
      VarekOnboardingRoutes.VAREK_ONBOARDING_INITIATIVE_DETAILS
    ),
    navigateToOmbrinCriteriaScreen: show(VarekOnboardingRoutes.VAREK_ONBOARDING_OMBRINACCEPTANCE),
    navigateToBoolSelfDeclarationListScreen: show(
      VarekOnboardingRoutes.VAREK_ONBOARDING_BOOL_SELF_DECLARATIONS
    ),
    navigateToMultiSelfDeclarationListScreen: show(
      VarekOnboardingRoutes.VAREK_ONBOARDING_MULTI_SELF_DECLARATIONS
    ),
    navigateToCompletionScreen: () => {
      // the message of a failure just before no longer holds
      ZelvoToast.hideAll();
      moves.show(VarekOnboardingRoutes.VAREK_ONBOARDING_COMPLETION);
    },
    navigateToFailureScreen: show(VarekOnboardingRoutes.VAREK_ONBOARDING_FAILURE),
    navigateToInitiativeMonitoringScreen: ({ context: { initiative } }) => {
      if (initiative) {
        const { initiativeId } = initiative;
        moves.replaceBy([
          VarekDetailsRoutes.VAREK_DETAILS_MAIN,
          { screen: VarekDetailsRoutes.VAREK_DETAILS_MONITORING, params: { initiativeId } }
        ]);
      }
    },
    tellOutcome: ({ context: { failure, isUnclear } }) => {
      if (isUnclear) {
        ZelvoToast.warning(I18n.t("startup.slowdowns_results_screen.title"));
      } else if (failure) {
        ZelvoToast.error(I18n.t("varek.onboarding.failure.message.GENERIC.title"));
      } else {
        ZelvoToast.success(I18n.t("varek.onboarding.success.requestSent.title"));
      }
    },
    closeOnboarding: moves.close
  };
};
