import type * as pot from "@/core/pot";

/** The citizen's part in each pilot programme, by the programme's identifier. */
export type TrialSystemState = Readonly<Record<string, pot.Pot<string, Error>>>;

const initialState: TrialSystemState = {};

export const trialSystemActivationStatusReducer = (
  state: TrialSystemState = initialState
): TrialSystemState => state;
