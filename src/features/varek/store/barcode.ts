/** The bar codes that the citizen shows at a merchant's, by initiative. */
import { createReducer, createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import type { TransactionErrorDTO } from "@/features/varek/api/errors";
import { type ReceivedBarcode, varekGenerateBarcode } from "./spendingActions";

type Barcode = pot.Pot<ReceivedBarcode, TransactionErrorDTO | NetworkError>;
type Barcodes = Readonly<Record<string, Barcode>>;

const of = (barcodes: Barcodes, initiativeId: string): Barcode =>
  barcodes[initiativeId] ?? pot.none;

export const barcodeReducer = createReducer<Barcodes>({}, builder =>
  builder
    .addCase(varekGenerateBarcode.request, (state: Barcodes, { payload: { initiativeId } }) => ({
      ...state,
      [initiativeId]: pot.toLoading(of(state, initiativeId))
    }))
    .addCase(varekGenerateBarcode.success, (state: Barcodes, { payload }) => ({
      ...state,
      [payload.initiativeId]: pot.some(payload)
    }))
    .addCase(
      varekGenerateBarcode.failure,
      (state: Barcodes, { payload: { initiativeId, error } }) => ({
        ...state,
        [initiativeId]: pot.toError(of(state, initiativeId), error)
      })
    )
);

/** How many whole seconds it still counts. */
export const calculateVarekBarcodeSecondsToExpire = ({
  receivedAt,
  trxExpirationSeconds
}: Pick<ReceivedBarcode, "receivedAt" | "trxExpirationSeconds">): number =>
  Math.max(0, Math.floor((receivedAt + trxExpirationSeconds * 1000 - Date.now()) / 1000));

const barcodesSelector = ({ features }: GlobalState) => features.varek.barcode;

export const varekBarcodeByInitiativeIdSelector = createSelector(
  barcodesSelector,
  barcodes => (initiativeId: string) => of(barcodes, initiativeId)
);
/** Counts from now at each call. */
export const varekBarcodeSecondsTillExpireSelector = createSelector(
  barcodesSelector,
  barcodes => (initiativeId: string) => {
    const barcode = pot.toUndefined(of(barcodes, initiativeId));
    return barcode ? calculateVarekBarcodeSecondsToExpire(barcode) : 0;
  }
);
