/** A SPID login on the identity provider's pages, inside the app. */
import * as O from "fp-ts/Option";
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ROUTES } from "@/app/store/routes";
import { getIntentFallbackUrl } from "@/core/intents";
import { ZelvoStyles } from "@/design/constants";
import { trackSpidLoginError, trackSpidLoginIntent } from "@/features/login/analytics";
import { IdpSuccessfulAuthentication } from "@/features/login/components/IdpSuccessfulAuthentication";
import { useLollipopLoginSource } from "@/features/login/hooks/useLollipopLoginSource";
import { useSpidLoginHeader } from "@/features/login/hooks/useSpidLoginHeader";
import { useSpidLoginOutcome } from "@/features/login/hooks/useSpidLoginOutcome";
import {
  getIdpLoginUri,
  isLoginOver,
  onLoginUriChanged,
  originSchemasWhiteList
} from "@/features/login/loginAddress";
import { getUrlBasepath } from "@/navigation/links/urls";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { WebView } from "@/platform/WebView";
import type { WebViewRequest } from "@/platform/webViewTypes";
import {
  loggedInAuthSelector,
  selectedIdentityProviderSelector
} from "@/session/store/authentication";
import { idpLoginUrlChanged } from "@/session/store/authenticationActions";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { AboveKeyboard } from "@/ui/keyboard";
import { LoadingIndicator } from "@/ui/LoadingIndicator";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

export const IdpLoginScreen = () => {
  const navigation = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  // chosen before this page opened, and no longer "selected" once it led to a login
  const idp = useRef(useZelvoSelector(selectedIdentityProviderSelector)).current;
  const isLoggedIn = useZelvoSelector(loggedInAuthSelector) !== undefined;
  const [isLoading, setIsLoading] = useState(true);
  const lastBase = useRef<string | undefined>(undefined);
  const lastAddress = useRef("");
  const { fail, succeed } = useSpidLoginOutcome(idp?.id);

  const showError = (errorCode?: string) =>
    navigation.replace(ROUTES.AUTH_ERROR_SCREEN, {
      errorCode,
      authMethod: "SPID",
      authLevel: "L2"
    });
  const { webviewSource, shouldBlockUrlNavigationWhileCheckingLollipop } = useLollipopLoginSource(
    () => showError(),
    idp && getIdpLoginUri(idp.id, 2)
  );
  useSpidLoginHeader(idp, { isLoggedIn });

  const isEndOfLogin = onLoginUriChanged(
    errorCode => {
      fail(errorCode);
      showError(errorCode);
    },
    succeed,
    lastAddress
  );
  const shouldLoad = ({ url, isTopFrame }: WebViewRequest): boolean => {
    if (O.isSome(getIntentFallbackUrl(url))) {
      trackSpidLoginIntent(idp);
      // as no page can show it, the system gets it
      return true;
    }
    return (
      !shouldBlockUrlNavigationWhileCheckingLollipop(url) && !isEndOfLogin({ url, isTopFrame })
    );
  };
  const onNavigation = ({ url, loading }: { url: string; loading: boolean }) => {
    const base = getUrlBasepath(url);
    if (url && base !== lastBase.current) {
      lastBase.current = base;
      dispatch(idpLoginUrlChanged({ url: base }));
    }
    setIsLoading(loading || url.includes("/assertionConsumerService"));
  };

  if (isLoggedIn) {
    return <IdpSuccessfulAuthentication />;
  }
  if (!idp || !webviewSource) {
    return <LoadingSpinnerOverlay isLoading />;
  }
  return (
    <View style={ZelvoStyles.flex}>
      <AboveKeyboard>
        <WebView
          testID="idp-login-page"
          source={webviewSource}
          cacheEnabled={false}
          originWhitelist={originSchemasWhiteList}
          onShouldStartLoadWithRequest={shouldLoad}
          onNavigationStateChange={onNavigation}
          onError={error => {
            trackSpidLoginError(idp.id, error);
            showError();
          }}
          onHttpError={error => {
            trackSpidLoginError(idp.id, error);
            if (isLoginOver(error)) {
              showError();
            }
          }}
        />
      </AboveKeyboard>
      {isLoading && (
        <View style={styles.loading}>
          <LoadingIndicator />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  loading: {
    ...StyleSheet.absoluteFill,
    zIndex: 1000,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "none"
  }
});
