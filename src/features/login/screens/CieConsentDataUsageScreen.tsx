/** The citizen agrees to hand over the card's data; then the backend's last page holds the session. */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { SafeAreaView } from "react-native-safe-area-context";
import { ROUTES } from "@/app/store/routes";
import { decodedAddress } from "@/core/intents";
import { ZelvoStyles } from "@/design/constants";
import { trackLoginCieDataSharingError } from "@/features/login/analytics";
import { IdpCIE } from "@/features/login/cieIdp";
import { onLoginUriChanged, originSchemasWhiteList } from "@/features/login/loginAddress";
import { showAbortAlert } from "@/features/onboarding/components/abortAlert";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { WebView } from "@/platform/WebView";
import { loggedInAuthSelector } from "@/session/store/authentication";
import { loginFailure, loginSuccess } from "@/session/store/authenticationActions";
import { useZelvoStore } from "@/ui/hooks/store";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

const REFUSED_SHARING = "22";

export const LoaderComponent = () => <LoadingSpinnerOverlay isLoading loadingOpacity={1} />;

export const CieConsentDataUsageScreen = () => {
  const navigation = useZelvoNavigation();
  const { dispatch, getState } = useZelvoStore();
  const { cieConsentUri } = useScreenParams(ROUTES.CIE_CONSENT_DATA_USAGE);
  const address = decodedAddress(cieConsentUri);
  const [isDone, setIsDone] = useState(false);
  const [isLoading, setIsLoading] = useState(true);
  const lastAddress = useRef("");

  const showError = (errorCode?: string) => {
    if (errorCode === REFUSED_SHARING) {
      trackLoginCieDataSharingError();
    }
    navigation.replace(ROUTES.AUTH_ERROR_SCREEN, { errorCode, authMethod: "CIE", authLevel: "L2" });
  };
  const fail = (reason: string) =>
    dispatch(loginFailure({ error: new Error(reason), idp: IdpCIE.id }));

  const showAddressError = useEffectEvent(showError);
  useEffect(() => {
    if (address === undefined) {
      showAddressError();
    }
  }, [address]);
  const leave = () =>
    showAbortAlert(() => {
      // the login may have succeeded since the question was asked
      if (loggedInAuthSelector(getState()) === undefined) {
        navigation.popToTop();
      }
    });
  useHardwareBackButton(() => {
    if (!isDone) {
      leave();
    }
    return true;
  });
  useHeaderSecondLevel({ title: "", canGoBack: !isDone, goBack: leave });

  const isToken = onLoginUriChanged(
    errorCode => {
      fail(`login CIE failure with code ${errorCode ?? "n/a"}`);
      showError(errorCode);
    },
    token => {
      setIsDone(true);
      dispatch(loginSuccess({ token, idp: IdpCIE.id }));
    },
    lastAddress
  );
  if (isDone || address === undefined) {
    return <LoaderComponent />;
  }
  return (
    <SafeAreaView edges={["bottom"]} style={ZelvoStyles.flex}>
      <LoadingSpinnerOverlay isLoading={isLoading} loadingOpacity={1}>
        <WebView
          testID="cie-consent-page"
          source={{ uri: address }}
          originWhitelist={originSchemasWhiteList}
          onShouldStartLoadWithRequest={request => !isToken(request)}
          onLoadEnd={() => setIsLoading(false)}
          onError={() => showError()}
          onHttpError={({ description }) =>
            fail(`HTTP error ${description} with Authorization uri`)
          }
        />
      </LoadingSpinnerOverlay>
    </SafeAreaView>
  );
};
