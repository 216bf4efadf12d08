/** What the citizen shows or types at a merchant's: the payment code, and a discount's bar code. */
import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import type { TransactionErrorDTO } from "@/features/varek/api/errors";
import type {
  CheckEnrollmentDTO,
  GenerateCodeRespDTO,
  TransactionBarCodeResponse
} from "@/features/varek/api/payments";

interface OfInitiative {
  readonly initiativeId: string;
}

export const varekGetCodeStatus = asyncAction("VAREK_GET_CODE_STATUS")<
  void,
  CheckEnrollmentDTO,
  NetworkError
>();

/** Replaces the code that the citizen had. */
export const varekGenerateCode = asyncAction("VAREK_GENERATE_CODE")<
  Partial<OfInitiative>,
  Required<GenerateCodeRespDTO>,
  NetworkError
>();

/** Whether the citizen has seen the code that counts now. */
export const varekCodeSeen = createAction<boolean>("VAREK_CODE_SEEN");

/** Links the code to an initiative. */
export const varekEnrollCode = asyncAction("VAREK_ENROLL_CODE")<
  OfInitiative,
  OfInitiative,
  OfInitiative & { readonly error: NetworkError }
>();

/** Forgets the code that showed, and how its making or linking ended; answers to come don't count. */
export const varekResetCode = createAction("VAREK_RESET_CODE");

export const varekCodeCieBannerClose = createAction<OfInitiative>("VAREK_CODE_CIE_BANNER_CLOSE");

/** The confirmation of what a merchant's till asks for is about to be sent. */
export const varekPurchaseConfirm = createAction<{ readonly trxCode: string }>(
  "VAREK_PURCHASE_CONFIRM"
);

export interface ReceivedBarcode extends TransactionBarCodeResponse {
  /** By the phone's clock, which may differ from that of `trxDate`. */
  readonly receivedAt: number;
}

export const varekGenerateBarcode = asyncAction("VAREK_GENERATE_BARCODE")<
  OfInitiative,
  ReceivedBarcode,
  OfInitiative & { readonly error: TransactionErrorDTO | NetworkError }
>();

/** The citizen was at a till with a bar code, and may have paid there. */
export const varekBarcodeLeft = createAction("VAREK_BARCODE_LEFT");
