/** A login that the CieID app on the same phone confirms. */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { SafeAreaView } from "react-native-safe-area-context";
import { ROUTES } from "@/app/store/routes";
import { ZelvoStyles } from "@/design/constants";
import { IdpCIE } from "@/features/login/cieIdp";
import { IdpSuccessfulAuthentication } from "@/features/login/components/IdpSuccessfulAuthentication";
import { useLollipopLoginSource } from "@/features/login/hooks/useLollipopLoginSource";
import {
  isLoginOver,
  onLoginUriChanged,
  originSchemasWhiteList
} from "@/features/login/loginAddress";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { alert } from "@/platform/alert";
import { links } from "@/platform/links";
import { loginSession } from "@/platform/loginSession";
import { loginUserAgent } from "@/platform/loginUserAgent";
import { os } from "@/platform/os";
import { WebView } from "@/platform/WebView";
import type { WebViewRequest } from "@/platform/webViewTypes";
import { loggedInAuthSelector } from "@/session/store/authentication";
import { loginSuccess } from "@/session/store/authenticationActions";
import { getCieIDLoginUri } from "@/session/store/cie";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { AboveKeyboard } from "@/ui/keyboard";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

const RETURN_PREFIX = "zelvologincie:";
const ERROR_MARKER = "cieiderror";

// without "intent:", as the system has to open such links in their app
const origins = originSchemasWhiteList.filter(origin => !origin.startsWith("intent:"));

/** A page on which only the CieID app can go on. */
const isHandOver = (url: string): boolean =>
  ["livello1", "nextUrl", "openApp"].some(marker => url.includes(marker)) ||
  (url.includes("livello2") && !url.includes("livello2mobile"));

/** Only web addresses have an origin: all others would seem to share the origin "null". */
const originOf = (url: string) =>
  /^https?:/i.test(url) && URL.canParse(url) ? new URL(url).origin : undefined;

export const CieIdLoginScreen = () => {
  const { spidLevel, isUat } = useScreenParams(ROUTES.AUTHENTICATION_CIE_ID_LOGIN);
  const navigation = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  const isLoggedIn = useZelvoSelector(loggedInAuthSelector) !== undefined;
  const [isLoading, setIsLoading] = useState(true);
  const [answerUrl, setAnswerUrl] = useState<string | undefined>();
  // the site whose page waits for the CieID app; nobody else's answer counts
  const waitingSite = useRef<string | undefined>(undefined);
  const isOpen = useRef(true);
  const lastAddress = useRef("");

  const leave = (lead: () => void) => {
    if (isOpen.current) {
      isOpen.current = false;
      lead();
    }
  };
  const showError = () => leave(() => navigation.replace(ROUTES.AUTHENTICATION_CIE_ID_ERROR));
  const showMissingApp = () => leave(() => navigation.replace(ROUTES.CIE_NOT_INSTALLED, { isUat }));
  const { webviewSource, shouldBlockUrlNavigationWhileCheckingLollipop } = useLollipopLoginSource(
    showError,
    getCieIDLoginUri(spidLevel, isUat)
  );

  // on an iPhone nothing else leads away from a page that waits for the CieID app
  useHeaderSecondLevel({ title: "", canGoBack: !isLoggedIn });
  useBackGesture(!isLoggedIn);

  const goOnAt = (url: string) => {
    if (waitingSite.current !== undefined && originOf(url) === waitingSite.current) {
      waitingSite.current = undefined;
      setAnswerUrl(url);
    }
  };
  const receive = useEffectEvent((link: string) => {
    const answer = link.startsWith(RETURN_PREFIX) ? link.slice(RETURN_PREFIX.length) : "";
    if (!answer || waitingSite.current === undefined) {
      return;
    }
    if (answer.includes(ERROR_MARKER)) {
      // any page can send such a link: none of its words are shown, and the true answer still counts
      alert.show(I18n.t("authentication.cie_id.error_screen.title"), I18n.t("global.genericError"));
    } else {
      goOnAt(answer);
    }
  });
  useEffect(() => {
    isOpen.current = true;
    // on Android the answer comes to `openCieIdApp` instead
    const stop = os.isIos ? links.onUrl(link => receive(link)) : undefined;
    return () => {
      isOpen.current = false;
      stop?.();
    };
  }, []);

  /** Android ends the CieID app's page also when the citizen comes back by this app's icon, after a look at a code. */
  const offerAgain = (url: string) =>
    alert.show(
      I18n.t("authentication.cie_id.error_screen.title"),
      undefined,
      [
        { text: I18n.t("global.buttons.cancel"), style: "cancel", onPress: showError },
        { text: I18n.t("global.buttons.retry"), onPress: () => handOver(url) }
      ],
      { onDismiss: showError }
    );

  const handOver = (url: string) => {
    waitingSite.current = originOf(url);
    if (os.isIos) {
      links.open(`CIEID://${url}&sourceApp=zelvologincie`).catch(showMissingApp);
      return;
    }
    loginSession.openCieIdApp(
      url,
      answer => {
        if (!isOpen.current) {
          return;
        }
        if (answer.id === "URL") {
          goOnAt(answer.url);
        } else if (answer.code === "NOT_INSTALLED") {
          showMissingApp();
        } else {
          offerAgain(url);
        }
      },
      isUat
    );
  };
  const isEndOfLogin = onLoginUriChanged(
    showError,
    token => dispatch(loginSuccess({ token, idp: IdpCIE.id })),
    lastAddress
  );
  const shouldLoad = (request: WebViewRequest): boolean => {
    const { url, isTopFrame } = request;
    if (shouldBlockUrlNavigationWhileCheckingLollipop(url) || isEndOfLogin(request)) {
      return false;
    }
    if (isTopFrame && isHandOver(url)) {
      handOver(url);
      return false;
    }
    return true;
  };

  if (isLoggedIn) {
    return <IdpSuccessfulAuthentication />;
  }
  return (
    <SafeAreaView edges={["bottom"]} style={ZelvoStyles.flex}>
      <AboveKeyboard hasFooter>
        <LoadingSpinnerOverlay isLoading={isLoading} loadingOpacity={1} onCancel={showError}>
          {webviewSource && (
            <WebView
              testID="cie-id-page"
              source={answerUrl ? { uri: answerUrl } : webviewSource}
              userAgent={loginUserAgent}
              originWhitelist={origins}
              onShouldStartLoadWithRequest={shouldLoad}
              onLoadEnd={() => setIsLoading(false)}
              onError={showError}
              onHttpError={error => {
                if (isLoginOver(error)) {
                  showError();
                }
              }}
            />
          )}
        </LoadingSpinnerOverlay>
      </AboveKeyboard>
    </SafeAreaView>
  );
};
