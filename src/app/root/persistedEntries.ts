/** What of the state tree is stored, in the order of writing: the session goes before what depends on it. */
import { debugPersistConfig } from "@/app/store/debug";
import { entitiesPersistConfig } from "@/app/store/entities";
import {
  DateISO8601Transform,
  keyValueStorage,
  type PersistConfig,
  PotTransform
} from "@/app/store/persistence";
import { whatsNewPersistConfig } from "@/app/store/whatsNew";
import {
  dorvanCredentialsPersistConfig,
  dorvanPersistConfig,
  dorvanWalletInstancePersistConfig
} from "@/features/dorvan/store/dorvan";
import { notificationsPersistConfig } from "@/features/notifications/store/notifications";
import { walletsPersistConfig } from "@/features/paymentManager/store/wallet";
import {
  paymentHistoryPersistConfig,
  paymentsHomePersistConfig
} from "@/features/payments/store/payments";
import { profileSettingsPersistConfig } from "@/features/profile/store/profileSettings";
import { varekCodePersistConfig } from "@/features/varek/store/varek";
import {
  walletPlaceholdersPersistConfig,
  walletPreferencesPersistConfig
} from "@/features/wallet/store/wallet";
import { authenticationPersistConfig } from "@/session/store/authentication";
import { cieLoginPersistConfig } from "@/session/store/cieLogin";
import {
  fastLoginOptInPersistConfig,
  securityAdviceAcknowledgedPersistConfig
} from "@/session/store/fastLogin";
import { identificationPersistConfig } from "@/session/store/identification";
import { lollipopPersistConfig } from "@/session/store/lollipop";
import { ROOT_VERSION, rootMigrations } from "./migrations";
import type { PersistedEntry } from "./persistor";

/** The branches without an entry of their own. */
export const rootPersistConfig: PersistConfig = {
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

const entries: ReadonlyArray<readonly [path: string, config: PersistConfig]> = [
  ["authentication", authenticationPersistConfig],
  ["identification", identificationPersistConfig],
  ["lollipop", lollipopPersistConfig],
  ["", rootPersistConfig],
  ["notifications", notificationsPersistConfig],
  ["entities", entitiesPersistConfig],
  ["debug", debugPersistConfig],
  ["wallet.wallets", walletsPersistConfig],
  ["features.loginFeatures.fastLogin.optIn", fastLoginOptInPersistConfig],
  [
    "features.loginFeatures.fastLogin.securityAdviceAcknowledged",
    securityAdviceAcknowledgedPersistConfig
  ],
  ["features.loginFeatures.cieLogin", cieLoginPersistConfig],
  ["features.whatsNew", whatsNewPersistConfig],
  ["features.profileSettings", profileSettingsPersistConfig],
  ["features.varek.code", varekCodePersistConfig],
  ["features.payments.history", paymentHistoryPersistConfig],
  ["features.payments.home", paymentsHomePersistConfig],
  ["features.wallet.preferences", walletPreferencesPersistConfig],
  ["features.wallet.placeholders", walletPlaceholdersPersistConfig],
  ["features.dorvan", dorvanPersistConfig],
  ["features.dorvan.credentials", dorvanCredentialsPersistConfig],
  ["features.dorvan.walletInstance", dorvanWalletInstancePersistConfig]
];

export const persistedEntries: ReadonlyArray<PersistedEntry> = entries.map(([path, config]) => ({
  path: path ? path.split(".") : [],
  config
}));
