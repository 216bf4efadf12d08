/** The initiative that shows: what is left, its rules, what happened in it. */
import { type Action, combineReducers, createReducer, createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { loadedBy, never } from "@/app/store/loaded";
import { createSource } from "@/app/store/sources";
import type { AsyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import { deleteWalletSuccess } from "@/features/paymentManager/store/walletsActions";
import { paymentsDeleteMethodAction } from "@/features/payments/store/methodsActions";
import type { OperationListDTO, TimelineDTO } from "@/features/varek/api/timeline";
import type { InitiativeDTO, InitiativeStatusEnum } from "@/features/varek/api/wallet";
import { varekInitiativeInstrumentDelete } from "./configurationActions";
import { varekFlowWork } from "./flowActions";
import {
  type InitiativeFailure,
  varekBeneficiaryDetailsGet,
  varekInitiativeGet,
  varekOnboardingStatusGet,
  varekTimelineDetailsGet,
  varekTimelinePageGet,
  varekWithdrawn
} from "./initiativeActions";
import { varekBarcodeLeft, varekEnrollCode, varekGenerateCode } from "./spendingActions";
import { leftInitiativesSelector, markLeft } from "./unsubscription";
import {
  varekInitiativesInstrumentDelete,
  varekInitiativesInstrumentEnroll
} from "./walletActions";

interface OfInitiative {
  readonly initiativeId: string;
}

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

const isSameInitiative = (held: OfInitiative, asked: OfInitiative) =>
  held.initiativeId === asked.initiativeId;

/** The first page, whichever screen asked for it: it stays while the list of all starts afresh. */
const loadedLatest = loadedBy(varekTimelinePageGet, { isKept: isSameInitiative });
const latest = (state: ReturnType<typeof loadedLatest> | undefined, action: Action) => {
  const { request, success } = varekTimelinePageGet;
  const isFurtherPage = (request.match(action) || success.match(action)) && action.payload.page > 0;
  return state && isFurtherPage ? state : loadedLatest(state, action);
};

/** Joining, setting up, paying and leaving, here or at the till. */
export const initiativeChanges = [
  varekFlowWork,
  varekBarcodeLeft,
  // the payment code may be linked whatever comes back
  varekGenerateCode.request,
  varekEnrollCode.request,
  varekInitiativeInstrumentDelete.success,
  varekInitiativesInstrumentEnroll.success,
  varekInitiativesInstrumentDelete.success,
  // a payment method that is gone pays for none
  paymentsDeleteMethodAction.success,
  deleteWalletSuccess,
  varekWithdrawn
];

/** What shows of one initiative. Another one's takes its place. */
export const sourceOfInitiative = <Request extends OfInitiative, Success extends OfInitiative>(
  operation: AsyncAction<Request, Success, InitiativeFailure>,
  payload: Request,
  isShown: (payload: Request | Success) => boolean = () => true
) => {
  const id = payload.initiativeId;
  const isAskedForAnother = (action: Action) =>
    operation.request.match(action) && action.payload.initiativeId !== id;
  const cancel = {
    match: (action: Action) => isAskedForAnother(action) || operation.cancel.match(action)
  };
  return createSource(
    { ...operation, cancel },
    {
      payload,
      id,
      isOwn: told => told.initiativeId === id && ("kind" in told || isShown(told)),
      changedBy: initiativeChanges
    }
  );
};

export const LATEST_SIZE = 5;

export const initiativeDetails = (initiativeId: string) =>
  sourceOfInitiative(varekInitiativeGet, { initiativeId });
export const latestOperations = (initiativeId: string) =>
  sourceOfInitiative(
    varekTimelinePageGet,
    { initiativeId, page: 0, pageSize: LATEST_SIZE },
    ({ page }) => page === 0
  );

export const initiativeReducer = combineReducers({
  details: loadedBy(varekInitiativeGet, { isKept: isSameInitiative }),
  latest,
  beneficiaryDetails: loadedBy(varekBeneficiaryDetailsGet, { isKept: never }),
  onboardingStatus: loadedBy(varekOnboardingStatusGet, { isKept: never }),
  timeline
});

/** One operation. */
export const timelineReducer = combineReducers({
  details: loadedBy(varekTimelineDetailsGet, { isKept: never })
});

const initiativeSelector = ({ features }: GlobalState) => features.varek.initiative;

export const varekInitiativeDetailsSelector = createSelector(
  (state: GlobalState) => initiativeSelector(state).details,
  leftInitiativesSelector,
  (details, left) => pot.map(details, markLeft(left))
);
export const varekInitiativeIdSelector = (state: GlobalState) =>
  pot.toUndefined(varekInitiativeDetailsSelector(state))?.initiativeId;
/** @public */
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

export const varekLatestOperationsSelector = createSelector(
  (state: GlobalState) => initiativeSelector(state).latest,
  latest => pot.map(latest, ({ timeline }) => timeline.operationList)
);

/**
 * Tells what the citizen still has to set up. It may take hours until a payment method that they have linked counts,
 * and nothing is to be done about it meanwhile. After the end only an account is of use, for what is still due.
 */
export const setUpStatusOf = (
  { status, nInstr, accruedCents = 0 }: Pick<InitiativeDTO, "status" | "nInstr" | "accruedCents">,
  hasEnded = false
): InitiativeStatusEnum => {
  if (hasEnded && (status === "NOT_REFUNDABLE" || status === "NOT_REFUNDABLE_ONLY_IBAN")) {
    const isDue = status === "NOT_REFUNDABLE" && (nInstr > 0 || accruedCents > 0);
    return isDue ? "NOT_REFUNDABLE_ONLY_INSTRUMENT" : "REFUNDABLE";
  }
  if (nInstr > 0 && status === "NOT_REFUNDABLE") {
    return "NOT_REFUNDABLE_ONLY_INSTRUMENT";
  }
  return nInstr > 0 && status === "NOT_REFUNDABLE_ONLY_IBAN" ? "REFUNDABLE" : status;
};

/** Nothing has been set up, and nothing has happened but that the citizen joined. */
export const initiativeNeedsConfigurationSelector = (state: GlobalState) => {
  const initiative = pot.toUndefined(varekInitiativeDetailsSelector(state));
  return (
    initiative !== undefined &&
    setUpStatusOf(initiative) === "NOT_REFUNDABLE" &&
    pot.getOrElse(varekLatestOperationsSelector(state), []).length <= 1
  );
};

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
