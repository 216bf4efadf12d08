/** What of the state tree is stored, in the order of writing: the session goes before what depends on it. */
import { authenticationPersistConfig } from "@/session/store/authentication";
import { cieLoginPersistConfig } from "@/session/store/cieLogin";
import {
  fastLoginOptInPersistConfig,
  securityAdviceAcknowledgedPersistConfig
} from "@/session/store/fastLogin";
import type { PersistedEntry } from "./persistor";

export const persistedEntries: ReadonlyArray<PersistedEntry> = [
  { path: ["authentication"], config: authenticationPersistConfig },
  {
    path: ["features", "loginFeatures", "fastLogin", "optIn"],
    config: fastLoginOptInPersistConfig
  },
  {
    path: ["features", "loginFeatures", "fastLogin", "securityAdviceAcknowledged"],
    config: securityAdviceAcknowledgedPersistConfig
  },
  { path: ["features", "loginFeatures", "cieLogin"], config: cieLoginPersistConfig }
];
