/** Asks the card issuer, on a page that nobody sees, where the card's proof has to go. */
import * as O from "fp-ts/Option";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { trackSpidLoginError } from "@/features/login/analytics";
import { IdpCIE } from "@/features/login/cieIdp";
import { getIdpLoginUri } from "@/features/login/loginAddress";
import { isMixpanelEnabled } from "@/features/profile/store/persistedPreferences";
import { I18n } from "@/i18n/engine";
import { loginSession } from "@/platform/loginSession";
import { loginUserAgent } from "@/platform/loginUserAgent";
import { os } from "@/platform/os";
import { WebView } from "@/platform/WebView";
import type { WebViewHandle } from "@/platform/webViewTypes";
import { regenerateKeyGetRedirectsAndVerifySaml } from "@/session/loginKey";
import { selectedIdentityProviderSelector } from "@/session/store/authentication";
import { isCieLoginUatEnabledSelector } from "@/session/store/cie";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { lollipopKeyTagSelector } from "@/session/store/lollipop";
import { useZelvoStore } from "@/ui/hooks/store";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

export const CieEntityIds = { PROD: "xx_servizicie", DEV: "xx_servizicie_coll" } as const;

const authenticationMarkers = os.isIos ? ["authnRequestString", "OpenApp"] : ["OpenApp"];
const failureTitles = ["pagina web non disponibile", "errore"];

/** Makes the page go on by itself to the address that is waited for. */
const goOnScript = os.isIos
  ? "seconds = 0; if (typeof apriIosUL === 'function') { apriIosUL(); } true;"
  : undefined;

interface CieRequestProps {
  onClose: () => void;
  /** with the address that the card reader needs */
  onSuccess: (authorizationUri: string) => void;
}

const clearCookies = () =>
  loginSession.clearCookies().catch(() => {
    throw new Error("Error clearing cookies");
  });

export const ErrorComponent = ({
  onRetry,
  onClose
}: {
  onRetry: () => void;
  onClose: () => void;
}) => (
  <OperationResultScreenContent
    pictogram="umbrellaNew"
    title={I18n.t("authentication.errors.network.title")}
    action={{ label: I18n.t("global.buttons.retry"), onPress: onRetry }}
    secondaryAction={{ label: I18n.t("global.buttons.cancel"), onPress: onClose }}
  />
);

export const CieWebView = ({ onClose, onSuccess }: CieRequestProps) => {
  const [hasFailed, setHasFailed] = useState(false);
  if (hasFailed) {
    return <ErrorComponent onClose={onClose} onRetry={() => setHasFailed(false)} />;
  }
  return (
    <HiddenRequest
      onClose={onClose}
      onSuccess={onSuccess}
      onFailure={error => {
        trackSpidLoginError(IdpCIE.id, error);
        setHasFailed(true);
      }}
    />
  );
};

const HiddenRequest = ({
  onClose,
  onSuccess,
  onFailure
}: CieRequestProps & { onFailure: (error: unknown) => void }) => {
  const { dispatch, getState } = useZelvoStore();
  const [pageUrl, setPageUrl] = useState<string | undefined>();
  const page = useRef<WebViewHandle>(null);
  const isCaptured = useRef(false);

  const request = useEffectEvent(async (isWanted: () => boolean) => {
    const state = getState();
    const keyTag = lollipopKeyTagSelector(state);
    if (O.isNone(keyTag)) {
      return;
    }
    const entityId = isCieLoginUatEnabledSelector(state) ? CieEntityIds.DEV : CieEntityIds.PROD;
    try {
      await clearCookies();
      const url = await regenerateKeyGetRedirectsAndVerifySaml(
        getIdpLoginUri(entityId, 3),
        keyTag.value,
        isMixpanelEnabled(state),
        isFastLoginEnabledSelector(state),
        dispatch,
        selectedIdentityProviderSelector(state)?.id
      );
      if (isWanted()) {
        setPageUrl(url);
      }
    } catch (error) {
      if (isWanted()) {
        onFailure(error);
      }
    }
  });
  useEffect(() => {
    let isOpen = true;
    void request(() => isOpen);
    return () => {
      isOpen = false;
    };
  }, []);

  const shouldLoad = (url: string): boolean => {
    if (isCaptured.current) {
      return false;
    }
    if (!authenticationMarkers.some(marker => url.includes(marker))) {
      return true;
    }
    isCaptured.current = true;
    // after this call, for whose answer the web view still waits
    setTimeout(() => onSuccess(url));
    return false;
  };
  return (
    <LoadingSpinnerOverlay
      isLoading
      loadingOpacity={1}
      loadingCaption={I18n.t("global.genericWaiting")}
      onCancel={onClose}
    >
      {pageUrl && (
        <WebView
          ref={page}
          source={{ uri: pageUrl }}
          userAgent={loginUserAgent}
          injectedJavaScript={goOnScript}
          onShouldStartLoadWithRequest={({ url }) => shouldLoad(url)}
          onLoadEnd={({ title }) => {
            if (failureTitles.includes(title.toLowerCase())) {
              onFailure(new Error(title));
            } else if (goOnScript) {
              page.current?.injectJavaScript(goOnScript);
            }
          }}
          onError={onFailure}
          onHttpError={onFailure}
        />
      )}
    </LoadingSpinnerOverlay>
  );
};

export const CieRequestAuthenticationOverlay = (props: CieRequestProps) => {
  const theme = useZelvoTheme();
  useHardwareBackButton(() => {
    props.onClose();
    return true;
  });
  return (
    <View style={{ flex: 1, backgroundColor: ZelvoColors[theme["appBackground-primary"]] }}>
      <CieWebView {...props} />
    </View>
  );
};
