import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import {
  type Anno,
  EsitoRichiestaEnum,
  type RichiestaCartaErrataMotivo,
  type StatoBeneficiario
} from "@/features/cultureCard/api/records";

export interface CdcBonusRequestItem {
  readonly year: Anno;
  readonly status: StatoBeneficiario;
}

export interface CdcSelectedBonusItem {
  readonly year: Anno;
  /** where the citizen lived in that year */
  readonly residence?: "italy" | "notItaly";
}

export const RequestOutcomeEnum = {
  ...EsitoRichiestaEnum,
  /** never asked for */
  RESIDENCE_ABROAD: "RESIDENCE_ABROAD",
  /** the backend has told nothing, and doesn't hold it */
  NOT_TAKEN: "NOT_TAKEN"
} as const;
export interface CdcRequestOutcome {
  readonly year: Anno;
  readonly outcome: keyof typeof RequestOutcomeEnum;
}

export type CdcEnrollResult =
  | {
      readonly kind: "success" | "partialSuccess";
      readonly value: ReadonlyArray<CdcRequestOutcome>;
    }
  | { readonly kind: "requirementsError" | "genericError" }
  | { readonly kind: "wrongFormat"; readonly reason?: RichiestaCartaErrataMotivo };

/** The years, and whether the card can be asked for in each. */
export const cdcRequestBonusList = asyncAction("CDC_REQUEST_BONUS_LIST")<
  void,
  ReadonlyArray<CdcBonusRequestItem>,
  NetworkError
>();
export const cdcEnrollUserToBonus = asyncAction("CDC_ENROLL")<
  ReadonlyArray<CdcSelectedBonusItem>,
  CdcEnrollResult,
  NetworkError
>();
/** The citizen has read how the last request ended. */
export const cdcOutcomeTold = createAction("CDC_OUTCOME_TOLD");
export const cdcSelectedBonus =
  createAction<ReadonlyArray<CdcSelectedBonusItem>>("CDC_SELECTED_BONUS");
