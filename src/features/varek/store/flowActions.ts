import { createAction } from "@reduxjs/toolkit";
import type { SagaGenerator } from "typed-redux-saga";
import type { VarekClient } from "@/features/varek/api/client";

/** What a running flow has a worker do with the citizen's session. */
export interface VarekFlowWork {
  readonly work: (client: VarekClient) => SagaGenerator<void>;
  readonly onFailure: (error: unknown) => void;
  /** aborted once the flow goes on without it */
  readonly signal: AbortSignal;
}

export const varekFlowWork = createAction<VarekFlowWork>("VAREK_FLOW_WORK");
