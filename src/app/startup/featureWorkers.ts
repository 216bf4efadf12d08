/** The workers of the features, in the order in which a session begins them. */
import { cdcEnabled, euCovidCertificateEnabled, zendeskEnabled } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { watchSources } from "@/app/saga/sources";
import { watchBonusDodSaga } from "@/features/bonus/saga/dod";
import { watchEUCovidCertificateSaga } from "@/features/certificates/saga/certificate";
import { watchBonusCdcSaga } from "@/features/cultureCard/saga/cdc";
import { watchCacheClearing } from "@/features/developer/saga/cacheClearing";
import { watchDorvanSaga } from "@/features/dorvan/saga/dorvan";
import { watchDorvanLifecycleSaga } from "@/features/dorvan/saga/lifecycle";
import { watchTrialSystemSaga } from "@/features/dorvan/saga/trialSystem";
import { watchFimsSaga } from "@/features/fims/saga/fims";
import { watchKestoSaga } from "@/features/kesto/saga/kesto";
import { watchKorvelSaga } from "@/features/korvel/saga/korvel";
import { watchMessagesSaga } from "@/features/messages/saga/messages";
import { pushNotificationTokenUpload } from "@/features/notifications/saga/tokenUpload";
import { watchPaymentManagerSaga } from "@/features/paymentManager/saga/paymentManager";
import { watchPaymentsSaga } from "@/features/payments/saga/payments";
import { isVarekTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { watchServicesSaga } from "@/features/services/saga/services";
import {
  watchGetZendeskTokenSaga,
  watchZendeskGetSessionSaga
} from "@/features/support/saga/session";
import { watchVarekSaga } from "@/features/varek/saga/varek";
import { watchWalletSaga } from "@/features/wallet/saga/wallet";
import type { Session } from "@/session/session";

export interface Worker {
  readonly run: (session: Session) => Generator;
  /** asked at each startup, until the worker runs */
  readonly isNeeded?: (state: GlobalState) => boolean;
}

/** For what is already loaded or drawn beneath the unlock code and the first run. */
export const sessionWorkers: ReadonlyArray<Worker> = [
  { run: watchSources },
  { run: watchServicesSaga },
  { run: watchMessagesSaga },
  // what the inbox offers is settled by the time it is seen
  { run: watchTrialSystemSaga },
  { run: watchGetZendeskTokenSaga },
  // another citizen may empty the wallet before the startup is over
  { run: watchDorvanLifecycleSaga },
  ...(zendeskEnabled ? [{ run: watchZendeskGetSessionSaga }] : [])
];

/** All others: once the citizen is in. */
export const featureWorkers: ReadonlyArray<Worker> = [
  // before those that put cards into the wallet
  { run: watchWalletSaga },
  { run: watchBonusDodSaga },
  ...(cdcEnabled ? [{ run: () => watchBonusCdcSaga() }] : []),
  { run: watchKorvelSaga },
  ...(euCovidCertificateEnabled ? [{ run: watchEUCovidCertificateSaga }] : []),
  { run: watchKestoSaga },
  { run: watchFimsSaga },
  { run: pushNotificationTokenUpload },
  { run: watchPaymentsSaga },
  { run: watchPaymentManagerSaga },
  { run: watchDorvanSaga },
  { run: watchVarekSaga, isNeeded: isVarekTestEnabledSelector },
  { run: watchCacheClearing }
];
