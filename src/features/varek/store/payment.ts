/** What the citizen has paid at a merchant's, as far as anybody knows. */
import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { varekPurchaseConfirm } from "./spendingActions";

/** The codes of purchases whose confirmation was sent: they may be paid, whatever came back. */
export const confirmedPurchasesReducer = createReducer<ReadonlyArray<string>>([], builder =>
  builder.addCase(varekPurchaseConfirm, (codes, { payload }) => [...codes, payload.trxCode])
);

export const confirmedPurchasesSelector = ({ features }: GlobalState) =>
  features.varek.confirmedPurchases;
