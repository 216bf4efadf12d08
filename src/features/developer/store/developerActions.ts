import { createAction } from "@reduxjs/toolkit";

/** Empties the app while it runs, and loads it again. */
export const cacheClearingRequest = createAction("DEVELOPER_CACHE_CLEARING_REQUEST");
