/** The events of the screens that scan codes. */
import { mixpanelTrack } from "@/analytics/client";
import { action, fault, screen } from "@/analytics/events";
import type { BarcodeFailure, BarcodeOrigin, ZelvoBarcode } from "./barcodes";

/** The scan screen: the one for any code, for payment notices, or for discounts at a merchant's. */
export type BarcodeAnalyticsFlow = "home" | "avviso" | "varek";

const codeOf = (barcode: ZelvoBarcode) => {
  switch (barcode.type) {
    case "VAREK":
      return "varek";
    case "TALLIX":
      return barcode.format === "DATA_MATRIX" ? "data_matrix" : "avviso";
    case "KESTO":
      return undefined;
  }
};

const dataEntries = { camera: "qr code", file: "file" } as const;

export const trackBarcodeScanScreenView = (flow: BarcodeAnalyticsFlow) =>
  screen("QRCODE_SCAN_SCREEN", { flow });
export const trackBarcodeCameraAuthorizationNotDetermined = () =>
  screen("QRCODE_CAMERA_AUTHORIZATION");
export const trackBarcodeCameraAuthorizationDenied = () => screen("QRCODE_CAMERA_AUTHORIZATION_2");
export const trackBarcodeCameraAuthorized = () => action("QRCODE_CAMERA_AUTHORIZED");
export const trackBarcodeCameraAuthorizedFromSettings = () => action("QRCODE_CAMERA_AUTHORIZED_2");
export const trackBarcodeScanTorch = () => action("QRCODE_SCAN_TORCH");

export const trackBarcodeScanSuccess = (
  flow: BarcodeAnalyticsFlow,
  barcode: ZelvoBarcode,
  origin: BarcodeOrigin
) =>
  action("QRCODE_SCAN_SUCCESS", { flow, code: codeOf(barcode), data_entry: dataEntries[origin] });
/** beside the one above, for postal slips */
export const trackPosteDataMatrixSuccess = () =>
  mixpanelTrack("WALLET_SCAN_POSTE_DATAMATRIX_SUCCESS");
export const trackPosteDataMatrixFailure = () =>
  mixpanelTrack("WALLET_SCAN_POSTE_DATAMATRIX_FAILURE");

export const trackBarcodeNotFound = () => fault("QRCODE_NO_CODE_FOUND");
export const trackBarcodeScanFailure = (flow: BarcodeAnalyticsFlow, { reason }: BarcodeFailure) => {
  switch (reason) {
    case "UNSUPPORTED_FORMAT":
    case "INVALID_FILE":
      return fault("QRCODE_SCAN_FAILURE", { flow, reason: "qr code non valido" });
    case "UNKNOWN_CONTENT":
      return fault("QRCODE_SCAN_FAILURE", { flow, reason: "qr code flusso sbagliato" });
    case "BARCODE_NOT_FOUND":
      return trackBarcodeNotFound();
    case "UNEXPECTED":
      return undefined;
  }
};

export const trackBarcodeMultipleCodesScreenView = () => screen("QRCODE_MULTIPLE_CODES");
export const trackBarcodeMultipleCodesSelection = () => action("QRCODE_MULTIPLE_CODES_SELECTION");

export const trackBarcodeManualEntryPath = (flow: BarcodeAnalyticsFlow) =>
  action("QRCODE_MANUAL_ENTRY_PATH", { flow });
export const trackBarcodeUploadPath = (flow: BarcodeAnalyticsFlow) =>
  action("QRCODE_UPLOAD_PATH", { flow });
export const trackBarcodeImageUpload = (flow: BarcodeAnalyticsFlow) =>
  action("QRCODE_IMAGE_UPLOAD", { flow });
export const trackBarcodeFileUpload = (flow: BarcodeAnalyticsFlow) =>
  action("QRCODE_FILE_UPLOAD", { flow });

export const trackZendeskSupport = (screen_name: string, flow: BarcodeAnalyticsFlow) =>
  action("ZENDESK_SUPPORT_START", {
    screen_name,
    isAssistanceForPayment: flow === "avviso",
    isAssistanceForCard: false,
    isAssistanceForKesto: false
  });
