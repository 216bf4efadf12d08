import { createAction } from "@reduxjs/toolkit";

/** the citizen's choice: true shares how the app is used */
export const setMixpanelEnabled = createAction<boolean>("MIXPANEL_SET_ENABLED");
export const setIsMixpanelInitialized = createAction<boolean>("SET_IS_MIXPANEL_INITIALIZED");
