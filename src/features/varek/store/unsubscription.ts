/** How the withdrawal from an initiative ended. */
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";

const unsubscriptionSelector = ({ features }: GlobalState) => features.varek.unsubscription;

export const isUnsubscriptionSuccessSelector = (state: GlobalState) =>
  pot.isSome(unsubscriptionSelector(state));
export const isLoadingSelector = (state: GlobalState) =>
  pot.isLoading(unsubscriptionSelector(state));
export const isFailureSelector = (state: GlobalState) => pot.isError(unsubscriptionSelector(state));
