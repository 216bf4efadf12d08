/** The initiative that shows: what is left, its rules, what happened in it. */
import { combineReducers, createReducer, createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import { loadedBy } from "@/features/payments/store/loaded";
import type { OperationListDTO, TimelineDTO } from "@/features/varek/api/timeline";
import {
  varekBeneficiaryDetailsGet,
  varekInitiativeGet,
  varekOnboardingStatusGet,
  varekTimelineDetailsGet,
  varekTimelinePageGet
} from "./initiativeActions";

/** by their numbers, from 0 */
type Pages = Readonly<Record<number, TimelineDTO>>;
const noPages: Pages = {};

const timeline = createReducer<pot.Pot<Pages, NetworkError>>(pot.none, builder =>
  builder
    .addCase(varekTimelinePageGet.request, (state, { payload }) =>
      payload.page === 0 ? pot.noneLoading : pot.toUpdating(state, pot.getOrElse(state, noPages))
    )
    .addCase(varekTimelinePageGet.success, (state, { payload }) =>
      pot.some({ ...pot.getOrElse(state, noPages), [payload.page]: payload.timeline })
    )
    .addCase(varekTimelinePageGet.failure, (state, { payload }) => pot.toError(state, payload))
);

export const initiativeReducer = combineReducers({
  details: loadedBy(varekInitiativeGet, undefined, pot.none),
  beneficiaryDetails: loadedBy(varekBeneficiaryDetailsGet, undefined, pot.none),
  onboardingStatus: loadedBy(varekOnboardingStatusGet, undefined, pot.none),
  timeline
});

/** One operation. */
export const timelineReducer = combineReducers({
  details: loadedBy(varekTimelineDetailsGet, undefined, pot.none)
});

const initiativeSelector = ({ features }: GlobalState) => features.varek.initiative;

export const varekInitiativeDetailsSelector = (state: GlobalState) =>
  initiativeSelector(state).details;
export const varekInitiativeIdSelector = (state: GlobalState) =>
  pot.toUndefined(varekInitiativeDetailsSelector(state))?.initiativeId;
export const varekInitiativeTypeSelector = (state: GlobalState) =>
  pot.toUndefined(varekInitiativeDetailsSelector(state))?.initiativeRewardType;
export const varekBeneficiaryDetailsSelector = (state: GlobalState) =>
  initiativeSelector(state).beneficiaryDetails;
export const varekOnboardingStatusSelector = (state: GlobalState) =>
  initiativeSelector(state).onboardingStatus;
export const varekTimelineDetailsSelector = ({ features }: GlobalState) =>
  features.varek.timeline.details;

// what happened in it

export const varekPaginatedTimelineSelector = (state: GlobalState) =>
  initiativeSelector(state).timeline;
const pagesSelector = (state: GlobalState) =>
  pot.getOrElse(varekPaginatedTimelineSelector(state), noPages);

export const varekOperationListSelector = createSelector(
  pagesSelector,
  // the keys are numbers, which come in ascending order
  (pages): ReadonlyArray<OperationListDTO> => {
    const operations = Object.values(pages).flatMap(({ operationList }) => operationList);
    // what happens between the loads of two pages moves an operation to the second, too
    return [...new Map(operations.map(each => [each.operationId, each])).values()];
  }
);
export const varekOperationListLengthSelector = (state: GlobalState) =>
  varekOperationListSelector(state).length;

/** Nothing has been set up, and nothing has happened but that the citizen joined. */
export const initiativeNeedsConfigurationSelector = (state: GlobalState) =>
  pot.toUndefined(varekInitiativeDetailsSelector(state))?.status === "NOT_REFUNDABLE" &&
  varekOperationListLengthSelector(state) <= 1;

/** -1 before the first */
export const varekTimelineCurrentPageSelector = (state: GlobalState) =>
  Object.keys(pagesSelector(state)).length - 1;
export const varekTimelineLastUpdateSelector = (state: GlobalState) =>
  pagesSelector(state)[0]?.lastUpdate;
export const varekTimelineIsLastPageSelector = (state: GlobalState) => {
  const current = varekTimelineCurrentPageSelector(state);
  const page = pagesSelector(state)[current];
  return page !== undefined && current >= page.totalPages - 1;
};
