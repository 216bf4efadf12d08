/** The bar codes that the citizen shows at a merchant's, by initiative. */
import { createReducer, createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { NetworkError } from "@/core/errors";
import { type KeyedPots, readPot, toError, toLoading, toSome } from "@/core/keyedPots";
import * as pot from "@/core/pot";
import type { TransactionErrorDTO } from "@/features/varek/api/errors";
import { type ReceivedBarcode, varekGenerateBarcode } from "./spendingActions";

type Barcodes = KeyedPots<ReceivedBarcode, TransactionErrorDTO | NetworkError>;

export const barcodeReducer = createReducer<Barcodes>({}, builder =>
  builder
    .addCase(varekGenerateBarcode.request, (state: Barcodes, { payload }) =>
      toLoading(payload.initiativeId, state)
    )
    .addCase(varekGenerateBarcode.success, (state: Barcodes, { payload }) =>
      toSome(payload.initiativeId, state, payload)
    )
    .addCase(varekGenerateBarcode.failure, (state: Barcodes, { payload }) =>
      toError(payload.initiativeId, state, payload.error)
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
  barcodes => (initiativeId: string) => readPot(initiativeId, barcodes)
);
/** Counts from now at each call. */
export const varekBarcodeSecondsTillExpireSelector = createSelector(
  barcodesSelector,
  barcodes => (initiativeId: string) => {
    const barcode = pot.toUndefined(readPot(initiativeId, barcodes));
    return barcode ? calculateVarekBarcodeSecondsToExpire(barcode) : 0;
  }
);
