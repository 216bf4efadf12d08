/*
 * Lists the ways into the app that the citizen can manage: the unlock code, the Varek code,
 * biometrics and the history of accesses. The screen decides which rows exist, from the store for
 * two of them and from the phone for the biometric one, and each row carries out its own action.
 * Changing the unlock code and turning biometrics on both go through `codeRequest`, whose callback
 * does the rest. What the phone says is kept in local state and read again when the app becomes
 * active.
 */
import { type ReactElement, useEffect, useRef, useState } from "react";
import { View } from "react-native";
import { ROUTES } from "@/app/store/routes";
import { Divider } from "@/design/Divider";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { ListItemSwitch } from "@/design/listItems/ListItemSwitch";
import { ContentWrapper } from "@/design/Stack";
import { ZelvoToast } from "@/design/toasts";
import { fimsIsHistoryEnabledSelector } from "@/features/fims/store/fims";
import { FIMS_ROUTES } from "@/features/fims/store/routes";
import {
  trackBiometricActivationAccepted,
  trackBiometricActivationDeclined
} from "@/features/onboarding/analytics";
import { trackPinUpdate } from "@/features/profile/analytics";
import { isFingerprintEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { preferenceFingerprintIsEnabledSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import { isVarekCodeOnboardedSelector } from "@/features/varek/store/code";
import { VarekCodeRoutes } from "@/features/varek/store/routes";
import { isVarekEnabledSelector } from "@/features/varek/store/varek";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { appState } from "@/platform/appState";
import { links } from "@/platform/links";
import {
  biometricAuthenticationRequest,
  getBiometricsType,
  isBiometricsRefused,
  isBiometricsValidType,
  isPermissionLost,
  mayUserActivateBiometric
} from "@/session/biometrics";
import { codeRequest } from "@/session/store/identificationActions";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

const flow = "preferenze";

const UnlockCodeRow = () => {
  const navigation = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  // Runs as the callback of the code request, so neither the tracking nor the screen for the new
  // code comes before the current code is confirmed.
  const onSuccess = () => {
    trackPinUpdate();
    navigation.navigate(ROUTES.PROFILE_NAVIGATOR, { screen: ROUTES.PIN_SCREEN });
  };
  return (
    <ListItemNav
      value={I18n.t("identification.unlockCode.reset.button_short")}
      description={I18n.t("identification.unlockCode.reset.subtitle")}
      onPress={() => dispatch(codeRequest(onSuccess))}
    />
  );
};

const VarekCodeRow = () => {
  const navigation = useZelvoNavigation();
  // Picks the destination: whoever has a Varek code goes to its renewal, anyone else to the
  // onboarding that creates one.
  const isOnboarded = useZelvoSelector(isVarekCodeOnboardedSelector);
  return (
    <ListItemNav
      value={I18n.t("varek.code.reset.title")}
      description={I18n.t("varek.code.reset.body")}
      onPress={() =>
        navigation.navigate(
          VarekCodeRoutes.VAREK_CODE_MAIN,
          isOnboarded
            ? { screen: VarekCodeRoutes.VAREK_CODE_RENEW }
            : { screen: VarekCodeRoutes.VAREK_CODE_ONBOARDING, params: {} }
        )
      }
    />
  );
};

/**
 * Shows the stored preference and changes it only after a confirmation: the unlock code to turn it
 * on, a biometric prompt to turn it off. The switch's own new value is ignored, so until `save` is
 * called the row stays as it was.
 */
const BiometricRow = () => {
  const dispatch = useZelvoDispatch();
  // Anything other than a stored `true`, a missing answer included, counts as off.
  const isEnabled = useZelvoSelector(isFingerprintEnabledSelector) === true;
  // A ref and not a state: a second press in the same render would still see the old state, while
  // the ref has changed at once.
  const isAsking = useRef(false);
  const save = (isFingerprintEnabled: boolean) =>
    dispatch(preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled }));
  // Comes after the code. If the activation is turned down, nothing is tracked or saved and the
  // switch stays off. The empty handler is the second argument of `then`, so it doesn't hide an
  // error from the saving itself.
  const activate = () =>
    mayUserActivateBiometric().then(
      () => {
        trackBiometricActivationAccepted(flow);
        save(true);
      },
      () => undefined
    );
  const turnOn = () => dispatch(codeRequest(() => void activate()));
  const deactivate = () => {
    trackBiometricActivationDeclined(flow);
    save(false);
  };
  // Any failure but a lost permission leaves biometrics on and says that a confirmation is needed.
  const turnOff = () =>
    biometricAuthenticationRequest(deactivate, error => {
      if (isPermissionLost(error)) {
        // nobody could confirm it, and it opens nothing any more
        deactivate();
      } else {
        ZelvoToast.error(I18n.t("profile.security.list.biometric_recognition.needed_to_disable"));
      }
    });
  const change = async () => {
    // a second press would take the prompt away from the first
    if (!isAsking.current) {
      isAsking.current = true;
      // The direction comes from the stored preference: on leads to `turnOff`, off to `turnOn`.
      await (isEnabled ? turnOff() : turnOn());
      isAsking.current = false;
    }
  };
  return (
    <ListItemSwitch
      label={I18n.t("profile.security.list.biometric_recognition.title")}
      description={I18n.t("profile.security.list.biometric_recognition.subtitle")}
      value={isEnabled}
      onSwitchValueChange={() => void change()}
    />
  );
};

/**
 * Stands in for `BiometricRow` once the permission was refused, when only the phone's settings can
 * give it back. Its value is fixed to off, and the stored preference isn't touched.
 */
const RefusedBiometricRow = () => (
  <ListItemSwitch
    label={I18n.t("profile.security.list.biometric_recognition.title")}
    description={I18n.t("profile.security.list.biometric_recognition.subtitle")}
    value={false}
    onSwitchValueChange={() => void links.openAppSettings().catch(() => undefined)}
  />
);

const SignInHistoryRow = () => {
  const navigation = useZelvoNavigation();
  return (
    <ListItemNav
      value={I18n.t("FIMS.history.profileCTA.title")}
      description={I18n.t("FIMS.history.profileCTA.subTitle")}
      onPress={() => navigation.navigate(FIMS_ROUTES.MAIN, { screen: FIMS_ROUTES.HISTORY })}
    />
  );
};

/**
 * Ties the divider to its row, so an absent row leaves no stray line. The unlock code comes first
 * and needs none.
 */
const Below = ({ children }: { children: ReactElement }) => (
  <View>
    <Divider />
    {children}
  </View>
);

export const SecurityScreen = () => {
  const isVarekEnabled = useZelvoSelector(isVarekEnabledSelector);
  const isHistoryEnabled = useZelvoSelector(fimsIsHistoryEnabledSelector);
  // Both flags start as `false`, so no biometric row shows until the phone has answered.
  const [hasSensor, setHasSensor] = useState(false);
  const [isRefused, setIsRefused] = useState(false);
  useEffect(() => {
    const look = () => {
      // The two answers come separately and in no fixed order. A refusal outweighs the sensor:
      // with Face ID present and refused, `RefusedBiometricRow` is shown whatever `hasSensor`
      // says.
      void getBiometricsType().then(type => setHasSensor(isBiometricsValidType(type)));
      void isBiometricsRefused().then(setIsRefused);
    };
    look();
    // the phone's settings, where fingers come and go, lie outside of the app
    return appState.onChange(state => {
      // Other states are passed over, since a change made in the settings matters once the citizen
      // is back.
      if (state === "active") {
        look();
      }
    });
  }, []);
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{ label: I18n.t("profile.security.title") }}
      description={I18n.t("profile.security.subtitle")}
      headerActionsProp={{ showHelp: true }}
      contextualHelpMarkdown={{
        title: "profile.preferences.contextualHelpTitle",
        body: "profile.preferences.contextualHelpContent"
      }}
      faqCategories={["profile", "privacy", "authentication_SPID"]}
    >
      <ContentWrapper>
        <UnlockCodeRow />
        {isVarekEnabled && (
          <Below>
            <VarekCodeRow />
          </Below>
        )}
        {(hasSensor || isRefused) && (
          <Below>{isRefused ? <RefusedBiometricRow /> : <BiometricRow />}</Below>
        )}
        {isHistoryEnabled && (
          <Below>
            <SignInHistoryRow />
          </Below>
        )}
      </ContentWrapper>
    </ZelvoScrollViewWithLargeHeader>
  );
};
