/** One initiative: what the citizen has of it, its rules, what happened in it, and how to leave it. */
import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import type { OnboardingStatusDTO } from "@/features/varek/api/onboarding";
import type { InitiativeDetailDTO } from "@/features/varek/api/rules";
import type { OperationDTO, TimelineDTO } from "@/features/varek/api/timeline";
import type { InitiativeDTO } from "@/features/varek/api/wallet";

interface OfInitiative {
  readonly initiativeId: string;
}

export type InitiativeFailure = NetworkError & OfInitiative;

export const varekInitiativeGet = asyncAction("VAREK_INITIATIVE_DETAILS")<
  OfInitiative,
  InitiativeDTO,
  InitiativeFailure
>();

/** Page 0 starts the list afresh. */
export const varekTimelinePageGet = asyncAction("VAREK_TIMELINE_PAGE")<
  OfInitiative & { readonly page: number; readonly pageSize: number },
  OfInitiative & { readonly timeline: TimelineDTO; readonly page: number },
  InitiativeFailure
>();

export const varekTimelineDetailsGet = asyncAction("VAREK_TIMELINE_DETAILS")<
  OfInitiative & { readonly operationId: string },
  OperationDTO,
  NetworkError
>();

export const varekBeneficiaryDetailsGet = asyncAction("VAREK_BENEFICIARY_DETAILS")<
  OfInitiative,
  InitiativeDetailDTO,
  NetworkError
>();

/** The backend has taken the citizen's request, and may decide on it later. */
export const varekJoined = createAction("VAREK_JOINED");

export const varekOnboardingStatusGet = asyncAction("VAREK_ONBOARDNIG_STATUS")<
  OfInitiative,
  OnboardingStatusDTO,
  NetworkError
>();

/** `cancel` forgets how it ended. What is still under way goes on, and is told apart from the next one. */
export const varekUnsubscribeAction = asyncAction("VAREK_UNSUBSCRIBE")<
  OfInitiative,
  void,
  NetworkError
>();

/** The citizen is out, as the backend says. */
export const varekLeft = createAction<OfInitiative>("VAREK_LEFT");

/** A withdrawal has ended, whether or not its page still shows. The citizen may be out whatever came back. */
export const varekWithdrawn = createAction("VAREK_WITHDRAWN");
