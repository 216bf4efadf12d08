/*
 * Runs real actions through the root reducer and reads the outcome with the payment selectors, so
 * reducers and selectors are tested together. One table covers the two conditions for going to a
 * payment: a confirmed address and a supported version. The other makes a notice's check fail
 * twice and expects the first finding to survive, both in its status and in the banner.
 */
import type { Action } from "@reduxjs/toolkit";
import type { Detail_v2Enum } from "@/api/backend/paymentProblem";
import type { InitializedProfile } from "@/api/backend/profile";
import type { VersionPerPlatform } from "@/api/content/versions";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import { versionInfoLoadSuccess } from "@/app/status/store/versionInfoActions";
import * as remote from "@/core/remoteValue";
import { profileLoadSuccess } from "@/features/profile/store/profileActions";
import type { UIMessageDetails } from "./message";
import { loadMessageDetails, updatePaymentForMessage } from "./messagesActions";
import {
  canNavigateToPaymentFromMessageSelector,
  paymentExpirationBannerStateSelector,
  paymentStatusForUISelector
} from "./payments";

const initial = rootReducer(undefined, { type: "start" });
/**
 * Every call starts from the same initial state, so no row sees what another one did.
 */
const after = (...actions: ReadonlyArray<Action>) =>
  actions.reduce<GlobalState>(rootReducer, initial);

const version = (text: string) => ({ android: text, ios: text }) as VersionPerPlatform; // refined texts

it.each([
  [true, "0.0.1", true],
  [false, "0.0.1", false],
  [true, "99.0.0", false]
])(
  "an address that is confirmed: %p, payments from version %s on: a message's notice can be paid: %p",
  (is_email_validated, minimum, isPayable) => {
    const state = after(
      profileLoadSuccess({ email: "m@posta.example", is_email_validated } as InitializedProfile),
      versionInfoLoadSuccess({
        min_app_version: version("0.0.1"),
        latest_released_app_version: version("0.0.1"),
        rollout_app_version: version("0.0.1"),
        min_app_version_tallix: version(minimum)
      })
    );
    expect(canNavigateToPaymentFromMessageSelector(state)).toBe(isPayable);
  }
);

const payee = { fiscalCode: "90000000035" };
/**
 * The paymentId is the payee's 11 digits followed by the 18 of the notice number. The banner's
 * selector builds its key from the payment data, so if these differed it would find no check and
 * read "loading".
 */
const notice = { messageId: "m", serviceId: "s", paymentId: "90000000035301000000000100080" };
const checked = (details: Detail_v2Enum) => updatePaymentForMessage.failure({ ...notice, details });
/**
 * The due date is needed: without one the banner is hidden whatever the check said.
 */
const details = loadMessageDetails.success({
  id: "m",
  dueDate: new Date(2026, 2, 31),
  paymentData: { payee, noticeNumber: "301000000000100080" }
} as unknown as UIMessageDetails); // nothing else is read

it.each<[Detail_v2Enum, string]>([
  ["PAA_PAGAMENTO_SCADUTO", "visibleExpired"],
  ["PAA_PAGAMENTO_ANNULLATO", "hidden"],
  ["PAA_PAGAMENTO_DUPLICATO", "hidden"],
  ["PAA_PAGAMENTO_IN_CORSO", "hidden"]
])(
  "a notice known as %s stays so when its next check goes wrong, and warns: %s",
  (known, banner) => {
    // The first failure is stored because nothing is known yet. The second says nothing of the
    // notice, so the reducer returns the state as it was.
    const state = after(details, checked(known), checked("PPT_SYSTEM_ERROR"));
    expect(paymentStatusForUISelector(state, "m", notice.paymentId)).toEqual(
      remote.remoteError(known)
    );
    expect(paymentExpirationBannerStateSelector(state, "m")).toBe(banner);
  }
);
