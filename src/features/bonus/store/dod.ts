/** What the app knows of the citizen's youth card. */
import { type Action, combineReducers, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { loadedBy, remoteLoadedBy } from "@/app/store/loaded";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import { createSource } from "@/app/store/sources";
import { isSpreading } from "@/core/dates";
import * as pot from "@/core/pot";
import type { DodActivationDetail } from "@/features/bonus/api/card";
import { bucketReducer, otpReducer } from "./discountCodes";
import {
  type DodActivationProgress,
  DodActivationProgressEnum,
  dodActivationComplete,
  dodActivationStatus,
  dodDetails,
  dodRequestActivation,
  dodUnsubscribe,
  noDodCard
} from "./dodActions";
import { eycaReducer } from "./eyca";
import { categoriesReducer, merchantsReducer } from "./merchants";

export interface DodActivationState {
  readonly status: DodActivationProgress;
  /** of the activation that was completed */
  readonly value?: DodActivationDetail;
}

const activationReducer = createReducer<DodActivationState>(
  { status: DodActivationProgressEnum.UNDEFINED },
  builder => {
    const inProgress = (state: DodActivationState): DodActivationState => ({
      ...state,
      status: DodActivationProgressEnum.PROGRESS
    });
    builder
      .addCase(dodRequestActivation, inProgress)
      .addCase(dodActivationStatus.request, inProgress)
      .addCase(dodActivationStatus.success, (_, { payload }) => ({
        status: payload.status,
        value: payload.activation
      }))
      .addCase(dodActivationStatus.failure, state => ({
        ...state,
        status: DodActivationProgressEnum.ERROR
      }));
  }
);

const MINUTE_MS = 60_000;

/** It may come at any time, also to who has left its activation. */
const isCardAwaited = (state: GlobalState) => {
  const card = pot.toUndefined(dodDetailSelector(state));
  return card
    ? card.status === "PENDING"
    : activationSelector(state).status === DodActivationProgressEnum.PROGRESS;
};

export const youthCard = createSource(dodDetails, {
  isAnswer: error => error === noDodCard,
  changedBy: [dodRequestActivation, dodActivationComplete],
  lastsMs: state => (isCardAwaited(state) ? 0 : MINUTE_MS)
});

const readCard = loadedBy(dodDetails);
const isWithoutCard = (action: Action) =>
  // who has given it back has none: nobody needs to ask
  dodUnsubscribe.success.match(action) ||
  (dodDetails.failure.match(action) && action.payload === noDodCard);
/** Only another failure leaves the card that was held before. */
const informationReducer: typeof readCard = (state, action) =>
  isWithoutCard(action) ? pot.noneError(noDodCard) : readCard(state, action);

interface CardChange {
  readonly kind: "activated" | "givenBack";
  readonly madeAt: number;
}

const detailReducer = combineReducers({
  information: informationReducer,
  /** On this phone, and no other card was seen since. The backend still has it for a while. */
  isGivenBack: createReducer(false, builder =>
    builder
      .addCase(dodUnsubscribe.success, () => true)
      .addCase(
        dodDetails.success,
        (isGivenBack, { payload }) => isGivenBack && payload.status === "PENDING"
      )
  ),
  /** what this phone has done last, until a card is seen */
  lastChange: createReducer<CardChange | null>(null, builder =>
    builder
      .addCase(dodUnsubscribe.success, () => ({ kind: "givenBack", madeAt: Date.now() }))
      .addCase(dodActivationStatus.success, (last, { payload }) =>
        payload.status === DodActivationProgressEnum.INELIGIBLE
          ? last
          : { kind: "activated", madeAt: Date.now() }
      )
      .addCase(dodDetails.success, (last, { payload }) =>
        payload.status === "PENDING" ? last : null
      )
  )
});

export const dodDetailPersistConfig: PersistConfig = {
  path: ["bonus", "dod", "detail"],
  key: "dodDetail",
  storage: keyValueStorage,
  whitelist: ["isGivenBack"]
};

export const dodReducer = combineReducers({
  activation: activationReducer,
  detail: detailReducer,
  merchants: merchantsReducer,
  categories: categoriesReducer,
  otp: otpReducer,
  bucket: bucketReducer,
  eyca: eycaReducer,
  unsubscribe: remoteLoadedBy(dodUnsubscribe, {
    read: () => true,
    emptiedBy: [dodDetails.request, dodActivationComplete]
  })
});

/** Nothing of the card but that it was given back: the backend may go on having it after the next login. */
export const dodWithoutCard = (
  { detail }: ReturnType<typeof dodReducer>,
  initial: ReturnType<typeof dodReducer>
) => ({ ...initial, detail: { ...initial.detail, isGivenBack: detail.isGivenBack } });

export const activationSelector = ({ bonus }: GlobalState) => bonus.dod.activation;
/** All that hasn't failed shows as loading. */
export const isDodActivationLoading = (state: GlobalState) =>
  activationSelector(state).status !== DodActivationProgressEnum.ERROR;

export const dodDetailSelector = ({ bonus }: GlobalState) => bonus.dod.detail.information;
export const isDodGivenBackSelector = ({ bonus }: GlobalState) => bonus.dod.detail.isGivenBack;
/** none once it has spread */
export const recentCardChangeSelector = ({ bonus }: GlobalState, now: number) => {
  const { lastChange } = bonus.dod.detail;
  return lastChange && isSpreading(lastChange.madeAt, now) ? lastChange.kind : undefined;
};
export const isDodDetailsLoading = (state: GlobalState) => pot.isLoading(dodDetailSelector(state));
/** Also while it is read again, and after that failed, which says nothing of the card. */
export const dodDetailsInformationSelector = (state: GlobalState) => {
  const card = pot.toUndefined(dodDetailSelector(state));
  return card?.status === "PENDING" ? undefined : card;
};
export const isDodInformationAvailableSelector = (state: GlobalState) =>
  dodDetailsInformationSelector(state) !== undefined;
/** undefined: nobody knows yet */
export const isDodEnrolledSelector = (state: GlobalState): boolean | undefined => {
  const information = dodDetailSelector(state);
  if (pot.isError(information) && information.error === noDodCard) {
    return false;
  }
  const card = pot.toUndefined(information);
  return card && card.status !== "PENDING";
};

export const dodUnsubscribeSelector = ({ bonus }: GlobalState) => bonus.dod.unsubscribe;
