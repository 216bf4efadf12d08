import { createAction } from "@reduxjs/toolkit";
import type { BackendStatus } from "@/api/content/backendStatus";

export const backendStatusLoadSuccess = createAction<BackendStatus>("BACKEND_STATUS_LOAD_SUCCESS");
