import { settings } from "./settings";

export const isLocalEnv = settings.ENVIRONMENT === "DEV";

/** fixed when the app is built; outside of a bundle nothing defines the constant */
export const isDevEnv = typeof __DEV__ === "boolean" && __DEV__;
