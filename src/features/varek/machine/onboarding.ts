/** The steps by which a citizen joins an initiative. */
import type { SagaGenerator } from "typed-redux-saga";
import type { VarekClient } from "@/features/varek/api/client";
import type { OnboardingErrorDTO } from "@/features/varek/api/errors";
import type { OnboardingStatusEnum } from "@/features/varek/api/onboarding";
import { type OnboardingFailure, OnboardingFailureEnum } from "@/features/varek/onboardingFailures";
import { consentOf } from "@/features/varek/selfDeclarations";
import { VarekDetailsRoutes, VarekOnboardingRoutes } from "@/features/varek/store/routes";
import type { useHeldNavigator } from "@/navigation/service/hooks";
import { type AppStore, fail, flowActor, isUnclear, varekReply } from "./flow";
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
      return fail(GENERIC);
  }
}

/** When a step ended without a reply, the backend may have taken the request to join all the same. */
function* hasApplied(client: VarekClient, initiativeId: string, error: unknown) {
  const status = isUnclear(error) ? yield* readStatus(client, initiativeId) : undefined;
  return status !== undefined && mapOnboardingStatusToFailure(status) !== undefined;
}

function* readCriteria(client: VarekClient, { initiativeId }: OfInitiative) {
  const body = { initiativeId: wanted(initiativeId) };
  try {
    const answer = yield* varekReply(citizen => client.checkPrerequisites({ ...citizen, body }));
    switch (answer.status) {
      case 200:
        return answer.value;
      case 202:
        return undefined;
      case 403:
        return fail(mapErrorCodeToFailure(answer.value.code));
      default:
        return fail(GENERIC);
    }
  } catch (error) {
    if (yield* hasApplied(client, body.initiativeId, error)) {
      return undefined;
    }
    throw error;
  }
}

function* sendConsent(client: VarekClient, context: OnboardingContext): SagaGenerator<void> {
  const body = consentOf(context) ?? fail(GENERIC);
  try {
    const { status } = yield* varekReply(citizen => client.consentOnboarding({ ...citizen, body }));
    if (status !== 202) {
      throw new Error(`response status code ${status}`);
    }
  } catch (error) {
    if (!(yield* hasApplied(client, body.initiativeId, error))) {
      throw error;
    }
  }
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
    if (answer.status !== 204) {
      fail(answer.status === 403 ? mapErrorCodeToFailure(answer.value.code) : GENERIC);
    }
  }),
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
    navigateToCompletionScreen: show(VarekOnboardingRoutes.VAREK_ONBOARDING_COMPLETION),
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
    closeOnboarding: moves.close
  };
};
