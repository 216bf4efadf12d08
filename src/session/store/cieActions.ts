import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";

export const cieIsSupported = asyncAction("CIE_IS_SUPPORTED")<void, boolean, Error>();
export const hasApiLevelSupport = asyncAction("CIE_HAS_API_LEVEL")<void, boolean, Error>();
export const hasNFCFeature = asyncAction("CIE_HAS_NFC_FEATURE")<void, boolean, Error>();
export const nfcIsEnabled = asyncAction("NFC_IS_ENABLED")<void, boolean, Error>();

/** `reason`: the card reader's event or the name of its error */
export const cieAuthenticationError = createAction<{
  readonly reason: string;
  readonly cieDescription: string;
}>("CIE_AUTHENTICATION_ERROR");
