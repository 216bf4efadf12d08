import { createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";

/** Whoever lacks a token may ask: one request at a time serves them all. */
export const paymentsGetTallixPlatformSessionTokenAction = asyncAction(
  "PAYMENTS_GET_NEW_SESSION_TOKEN"
)<void, { readonly token: string }, NetworkError>();

/** The payment platform no longer accepts the token. */
export const paymentsResetTallixPlatformSessionTokenAction = createAction(
  "PAYMENTS_RESET_SESSION_TOKEN"
);
