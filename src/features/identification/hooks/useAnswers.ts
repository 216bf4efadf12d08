import * as O from "fp-ts/Option";
import { preferenceFingerprintIsEnabledSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import {
  getBiometricsType,
  isBiometricsValidType,
  mayUserActivateBiometric
} from "@/session/biometrics";
import {
  hasTwoMinutesElapsedSinceLastActivitySelector,
  isFastLoginEnabledSelector
} from "@/session/store/fastLogin";
import { areTwoMinElapsedFromLastActivity } from "@/session/store/fastLoginActions";
import {
  type IdentificationProgress,
  identificationFailSelector,
  progressSelector
} from "@/session/store/identification";
import {
  identificationCancel,
  identificationFailure,
  identificationForceLogout,
  identificationPinReset,
  identificationSuccess
} from "@/session/store/identificationActions";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";
import { useZelvoDispatch, useZelvoStore } from "@/ui/hooks/store";

export type Started = Extract<IdentificationProgress, { kind: "started" }>;

/** What the citizen's answers do, as long as they are still asked for. */
export const useAnswers = (progress: Started) => {
  const store = useZelvoStore();
  const dispatch = useZelvoDispatch();
  return {
    succeed: (isBiometric: boolean) => {
      const asked = progressSelector(store.getState());
      // who comes back is asked anew while the answer is under way; it unlocks, but authorises nothing else
      if (asked.kind !== "started" || (asked !== progress && asked.isValidatingTask)) {
        return;
      }
      asked.identificationSuccessData?.onSuccess();
      dispatch(identificationSuccess({ isBiometric }));
      const state = store.getState();
      if (
        hasTwoMinutesElapsedSinceLastActivitySelector(state) &&
        isFastLoginEnabledSelector(state)
      ) {
        dispatch(
          refreshSessionToken.request({
            withUserInteraction: false,
            showIdentificationModalAtStartup: false,
            showLoader: true
          })
        );
        dispatch(areTwoMinElapsedFromLastActivity({ hasTwoMinPassed: false }));
      }
    },
    fail: () => {
      const earlier = O.toUndefined(identificationFailSelector(store.getState()));
      dispatch(
        earlier?.remainingAttempts === 1 ? identificationForceLogout() : identificationFailure()
      );
    },
    cancel: () => dispatch(identificationCancel()),
    /** Offers the sensor again, now that the code was given. Until the citizen answers, their earlier choice stands. */
    renewBiometrics: async () => {
      if (!isBiometricsValidType(await getBiometricsType())) {
        return;
      }
      alert.show(
        I18n.t("identification.biometric.renewal.title"),
        I18n.t("identification.biometric.renewal.message"),
        [
          {
            text: I18n.t("global.buttons.notNow"),
            style: "cancel",
            onPress: () =>
              dispatch(preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: false }))
          },
          {
            text: I18n.t("global.buttons.activate2"),
            // who fails is asked again after the next unlock
            onPress: () => void mayUserActivateBiometric().catch(() => undefined)
          }
        ],
        // who leaves it open is asked at the next unlock
        { id: "biometricRenewal" }
      );
    },
    /** `onKept`: the citizen goes on with their code */
    forget: (onKept: () => void) =>
      alert.show(
        I18n.t("identification.forgetCode.confirmTitle"),
        progress.isValidatingTask
          ? I18n.t("identification.forgetCode.confirmMsgWithTask")
          : I18n.t("identification.forgetCode.confirmMsg"),
        [
          {
            text: I18n.t("global.buttons.confirm"),
            style: "default",
            onPress: () => dispatch(identificationPinReset())
          },
          { text: I18n.t("global.buttons.cancel"), style: "cancel", onPress: onKept }
        ],
        { isForAnyone: true }
      )
  };
};
