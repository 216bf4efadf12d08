/** The signature requests. */
import { kestoEnabled } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { fromConfig, supportsAppVersion } from "@/app/status/store/backendStatus";

export type KestoState = Readonly<Record<string, never>>;

const initialState: KestoState = {};

export const kestoReducer = (state: KestoState = initialState): KestoState => state;

export const isKestoEnabledSelector = (state: GlobalState) =>
  kestoEnabled &&
  (fromConfig(state, ({ kesto }) => supportsAppVersion(kesto.min_app_version)) ?? false);
