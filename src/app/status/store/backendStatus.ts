/** The newest copy of the app's remote configuration, and whether the backends count as down. */
import { createReducer, createSelector } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import type { BackendStatus, Config } from "@/api/content/backendStatus";
import type { VersionPerPlatform } from "@/api/content/versions";
import type { GlobalState } from "@/app/root/state";
import { getAppVersion, isVersionSupported } from "@/core/versions";
import { os } from "@/platform/os";
import { backendStatusLoadSuccess } from "./backendStatusActions";

export interface BackendStatusState {
  readonly status: O.Option<BackendStatus>;
  readonly areSystemsDead: boolean;
  /** copies in a row that said the backends aren't alive */
  readonly deadsCounter: number;
}

export const DEAD_COUNTER_THRESHOLD = 2;

const initialState: BackendStatusState = {
  status: O.none,
  areSystemsDead: false,
  deadsCounter: 0
};

export const areSystemsDeadReducer = (
  { deadsCounter }: BackendStatusState,
  status: BackendStatus
): BackendStatusState => {
  const deads = status.is_alive ? 0 : Math.min(deadsCounter + 1, DEAD_COUNTER_THRESHOLD);
  return {
    status: O.some(status),
    areSystemsDead: deads >= DEAD_COUNTER_THRESHOLD,
    deadsCounter: deads
  };
};

export const backendServicesStatusReducer = createReducer(initialState, builder =>
  builder.addCase(backendStatusLoadSuccess, (state, { payload }) =>
    areSystemsDeadReducer(state as BackendStatusState, payload)
  )
);

export const backendServicesStatusSelector = (state: GlobalState) => state.backendStatus;
export const backendStatusSelector = (state: GlobalState) => state.backendStatus.status;
export const isBackendStatusLoadedSelector = (state: GlobalState) =>
  O.isSome(state.backendStatus.status);
export const isBackendServicesStatusOffSelector = (state: GlobalState) =>
  state.backendStatus.areSystemsDead;
export const configSelector = createSelector(
  backendStatusSelector,
  O.map(({ config }) => config)
);

/** Reads the held document's configuration; nothing while there is none. */
export const fromConfig = <T>(state: GlobalState, read: (config: Config) => T): T | undefined =>
  O.isSome(state.backendStatus.status) ? read(state.backendStatus.status.value.config) : undefined;

// minimum versions

export const platformVersion = (pair: VersionPerPlatform | undefined): string | undefined =>
  os.isIos ? pair?.ios : pair?.android;

/** Without a minimum, every version will do. */
export const supportsAppVersion = (pair: VersionPerPlatform | undefined): boolean =>
  isVersionSupported(platformVersion(pair), getAppVersion());

type VersionedProperty = {
  [K in keyof Config]-?: "min_app_version" extends keyof NonNullable<Config[K]> ? K : never;
}[keyof Config];

interface MinVersionOptions {
  readonly backendStatus: O.Option<BackendStatus>;
  /** the build's own switch */
  readonly mainLocalFlag: boolean;
  readonly configPropertyName: VersionedProperty;
  /** with `optionalConfig`: the build's switch of that part */
  readonly optionalLocalFlag?: boolean;
  /** a part of the property with a minimum of its own */
  readonly optionalConfig?: string;
}

const isZero = (version: string) => /^0(\.0)*$/.test(version);

/** On when the build, the property and its part all say so; a minimum that is absent or zero switches off. */
export const isPropertyWithMinAppVersionEnabled = ({
  backendStatus,
  mainLocalFlag,
  configPropertyName,
  optionalLocalFlag,
  optionalConfig
}: MinVersionOptions): boolean => {
  if (!mainLocalFlag || O.isNone(backendStatus)) {
    return false;
  }
  const property = backendStatus.value.config[configPropertyName];
  if (optionalConfig !== undefined) {
    const isMainOn = isPropertyWithMinAppVersionEnabled({
      backendStatus,
      mainLocalFlag,
      configPropertyName
    });
    const parts = property as Readonly<Record<string, { min_app_version?: VersionPerPlatform }>>;
    return optionalLocalFlag === true && isMainOn && isMinimumOn(parts[optionalConfig]);
  }
  return isMinimumOn(property);
};

const isMinimumOn = (property: { min_app_version?: VersionPerPlatform } | undefined): boolean => {
  const minimum = platformVersion(property?.min_app_version);
  return (
    minimum !== undefined &&
    /^\d+(\.\d+)*$/.test(minimum) &&
    !isZero(minimum) &&
    isVersionSupported(minimum, getAppVersion())
  );
};
