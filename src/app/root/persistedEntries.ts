/**
 * What of the state tree is stored, in the order of writing: the session goes before what depends on it. The root entry
 * comes last, since it says whose data all the rest is.
 */
import { debugPersistConfig } from "@/app/store/debug";
import { entitiesPersistConfig } from "@/app/store/entities";
import {
  DateISO8601Transform,
  keyValueStorage,
  type PersistConfig,
  PotTransform
} from "@/app/store/persistence";
import { whatsNewPersistConfig } from "@/app/store/whatsNew";
import { dodBucketPersistConfig } from "@/features/bonus/store/discountCodes";
import { dodDetailPersistConfig } from "@/features/bonus/store/dod";
import { dorvanPersistConfigs } from "@/features/dorvan/store/dorvan";
import { notificationsPersistConfig } from "@/features/notifications/store/notifications";
import { walletsPersistConfig } from "@/features/paymentManager/store/wallet";
import { paymentsPersistConfigs } from "@/features/payments/store/payments";
import { profileSettingsPersistConfig } from "@/features/profile/store/profileSettings";
import { userDataProcessingPersistConfig } from "@/features/profile/store/userDataProcessing";
import { clearedChannelsPersistConfig } from "@/features/services/store/clearedChannels";
import { varekCodePersistConfig } from "@/features/varek/store/code";
import { walletPersistConfigs } from "@/features/wallet/store/wallet";
import { authenticationPersistConfig } from "@/session/store/authentication";
import { identificationPersistConfig } from "@/session/store/identification";
import { leftSessionsPersistConfig } from "@/session/store/leftSessions";
import { loginFeaturesPersistConfigs } from "@/session/store/loginFeatures";
import { lollipopPersistConfig } from "@/session/store/lollipop";
import { ROOT_VERSION, rootMigrations } from "./migrations";

/** The branches without an entry of their own. */
export const rootPersistConfig: PersistConfig = {
  path: [],
  key: "root",
  storage: keyValueStorage,
  version: ROOT_VERSION,
  migrations: rootMigrations,
  whitelist: [
    "onboarding",
    "profile",
    "persistedPreferences",
    "installation",
    "payments",
    "content",
    "crossSessions"
  ],
  transforms: [DateISO8601Transform, PotTransform]
};

export const persistedEntries: ReadonlyArray<PersistConfig> = [
  leftSessionsPersistConfig,
  authenticationPersistConfig,
  identificationPersistConfig,
  lollipopPersistConfig,
  notificationsPersistConfig,
  entitiesPersistConfig,
  debugPersistConfig,
  walletsPersistConfig,
  ...loginFeaturesPersistConfigs,
  whatsNewPersistConfig,
  profileSettingsPersistConfig,
  userDataProcessingPersistConfig,
  clearedChannelsPersistConfig,
  varekCodePersistConfig,
  dodBucketPersistConfig,
  dodDetailPersistConfig,
  ...paymentsPersistConfigs,
  ...walletPersistConfigs,
  ...dorvanPersistConfigs,
  rootPersistConfig
];
