import { createAction } from "@reduxjs/toolkit";

/** the version of the app that runs */
export const appVersionHistory = createAction<string>("INSTALLATION_APP_VERSION");

export const previousInstallationDataDeleteSuccess = createAction(
  "PREV_INSTALLATION_DATA_DELETE_SUCCESS"
);
