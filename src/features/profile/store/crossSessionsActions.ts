import { createAction } from "@reduxjs/toolkit";

/** the fiscal code itself: only its digest is kept */
export const setProfileHashedFiscalCode = createAction<string>("CROSS_SESSION_SET_HASHED_CF");

/** Another citizen than the last one is here, or the first of this installation. */
export const differentProfileLoggedIn = createAction<{ readonly isNewInstall: boolean }>(
  "CROSS_SESSION_DIFFERENT_PROFILE_LOGGED_ID"
);
