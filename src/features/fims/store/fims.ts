/** Accesses to external services. */
import type { GlobalState } from "@/app/root/state";
import {
  backendStatusSelector,
  fromConfig,
  isPropertyWithMinAppVersionEnabled
} from "@/app/status/store/backendStatus";

export type FimsState = Readonly<Record<string, never>>;

const initialState: FimsState = {};

export const fimsReducer = (state: FimsState = initialState): FimsState => state;

export const fimsDomainSelector = (state: GlobalState) =>
  fromConfig(state, ({ fims }) => fims.domain);
export const fimsRequiresAppUpdateSelector = (state: GlobalState) =>
  !isPropertyWithMinAppVersionEnabled({
    backendStatus: backendStatusSelector(state),
    mainLocalFlag: true,
    configPropertyName: "fims"
  });
/** the citizen may look up their accesses */
export const fimsIsHistoryEnabledSelector = (state: GlobalState) =>
  fromConfig(state, ({ fims }) => fims.historyEnabled !== false) ?? false;
