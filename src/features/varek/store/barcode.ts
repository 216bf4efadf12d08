/** The bar codes that the citizen shows at a merchant's, by initiative. */
import { createReducer, createSelector, isAnyOf } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import type { NetworkError } from "@/core/errors";
import { type KeyedPots, readPot, toError, toLoading, toNone, toSome } from "@/core/keyedPots";
import * as pot from "@/core/pot";
import type { TransactionErrorDTO } from "@/features/varek/api/errors";
import type { InitiativeDTO } from "@/features/varek/api/wallet";
import { varekInitiativeGet, varekLeft } from "./initiativeActions";
import {
  type ReceivedBarcode,
  varekGenerateBarcode,
  varekPurchaseConfirm
} from "./spendingActions";
import { varekWalletGet } from "./walletActions";

type Barcodes = KeyedPots<ReceivedBarcode, TransactionErrorDTO | NetworkError>;

/** Drops a code that promises something else than what the citizen has of its initiative now. */
const dropIfBelied = (
  state: Barcodes,
  { initiativeId, status, amountCents }: InitiativeDTO
): Barcodes => {
  const held = readPot(initiativeId, state);
  const isBelied =
    pot.isStrictSome(held) &&
    (status === "UNSUBSCRIBED" ||
      ![held.value.residualBudgetCents, undefined].includes(amountCents));
  return isBelied ? toNone(initiativeId, state) : state;
};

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
    .addCase(varekInitiativeGet.success, (state: Barcodes, { payload }) =>
      dropIfBelied(state, payload)
    )
    .addCase(varekWalletGet.success, (state: Barcodes, { payload }) =>
      payload.initiativeList.reduce(dropIfBelied, state)
    )
    // a purchase may be paid whatever comes back
    .addMatcher(isAnyOf(varekPurchaseConfirm, varekLeft), () => ({}))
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
