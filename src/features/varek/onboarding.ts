/** How screens reach the machine that leads a citizen into an initiative. */

import { createSelector } from "@reduxjs/toolkit";
import { createContext } from "react";
import type { ActorRefFrom, SnapshotFrom } from "xstate";
import { useFlowSelector, useFlowSend } from "./flows";
import type { varekOnboardingMachine } from "./machine/onboardingMachine";
import {
  getBooleanSelfDeclarationListFromContext,
  getMultiSelfDeclarationListFromContext,
  isAllDeclared
} from "./selfDeclarations";

type Machine = typeof varekOnboardingMachine;
type Snapshot = SnapshotFrom<Machine>;

export const VarekOnboardingMachineContext = createContext<ActorRefFrom<Machine> | undefined>(
  undefined
);

export const useOnboardingSend = () => useFlowSend(VarekOnboardingMachineContext);
export const useOnboardingSelector = <T>(select: (snapshot: Snapshot) => T): T =>
  useFlowSelector(VarekOnboardingMachineContext, select);

export const selectServiceId = ({ context }: Snapshot) => context.serviceId;
/** Of the initiative that is just being joined: none once that has ended. */
export const joiningServiceIdOf = (snapshot: Snapshot) =>
  snapshot.matches("OnboardingCompleted") || snapshot.matches("OnboardingFailure")
    ? undefined
    : (snapshot.context.nextServiceId ?? selectServiceId(snapshot));
export const selectInitiative = ({ context }: Snapshot) => context.initiative;
export const selectOnboardingFailure = ({ context }: Snapshot) => context.failure;
/** Nobody knows whether the citizen has joined. */
export const selectIsUnclear = ({ context }: Snapshot) => context.isUnclear;
export const selectSelfDeclarationBoolAnswers = ({ context }: Snapshot) =>
  context.selfDeclarationsBoolAnswers;
export const selectCurrentMultiSelfDeclarationPage = ({ context }: Snapshot) =>
  context.selfDeclarationsMultiPage;

const selectRequiredCriteria = ({ context }: Snapshot) => context.requiredCriteria;

export const ombrinCriteriaSelector = createSelector(
  selectRequiredCriteria,
  requiredCriteria => requiredCriteria?.ombrinCriteria ?? []
);
export const boolRequiredCriteriaSelector = createSelector(
  selectRequiredCriteria,
  requiredCriteria => getBooleanSelfDeclarationListFromContext({ requiredCriteria })
);
export const multiRequiredCriteriaSelector = createSelector(
  selectRequiredCriteria,
  requiredCriteria => getMultiSelfDeclarationListFromContext({ requiredCriteria })
);
export const areAllSelfDeclarationsToggledSelector = ({ context }: Snapshot) =>
  isAllDeclared(context);
