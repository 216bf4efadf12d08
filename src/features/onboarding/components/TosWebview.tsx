/** The terms of service, as the backends publish them. */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import type { FlowType } from "@/analytics/properties";
import { FooterWithButtons } from "@/design/BlockButtons";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { H3 } from "@/design/Text";
import { trackToSWebViewError, trackToSWebViewErrorRetry } from "@/features/onboarding/analytics";
import { I18n } from "@/i18n/engine";
import { openPageLink } from "@/navigation/links/openLink";
import { WebView } from "@/platform/WebView";
import {
  AVOID_ZOOM_SCRIPT,
  closeInjectedScript,
  linkMessageOf,
  NOTIFY_LINK_CLICK_SCRIPT
} from "@/ui/webPageScripts";

interface TosWebviewProps {
  /** the page's address */
  webViewSource: string;
  handleLoadEnd: () => void;
  handleReload: () => void;
  shouldRenderFooter?: boolean;
  onAcceptTos?: () => void;
  flow: FlowType;
}

export const TosWebviewErrorComponent = ({
  handleRetry,
  onClose
}: {
  handleRetry: () => void;
  onClose?: () => void;
}) => {
  const retry = {
    type: "Solid",
    buttonProps: { label: I18n.t("global.buttons.retry"), onPress: handleRetry }
  } as const;
  return (
    <View style={styles.filling}>
      <View style={[styles.filling, styles.centred]}>
        <Pictogram name="stopSecurity" />
        <VSpacer size={24} />
        <H3 role="heading" style={styles.text}>
          {I18n.t("onboarding.tos.error")}
        </H3>
      </View>
      {onClose ? (
        <FooterWithButtons
          type="TwoButtonsInlineHalf"
          primary={{
            type: "Outline",
            buttonProps: { label: I18n.t("global.buttons.close"), onPress: onClose }
          }}
          secondary={retry}
        />
      ) : (
        <FooterWithButtons type="SingleButton" primary={retry} />
      )}
    </View>
  );
};

export const TosWebviewComponent = ({
  webViewSource,
  handleLoadEnd,
  handleReload,
  shouldRenderFooter = false,
  onAcceptTos,
  flow
}: TosWebviewProps) => {
  const [hasFailed, setHasFailed] = useState(false);
  const onFailure = () => {
    handleLoadEnd();
    setHasFailed(true);
    trackToSWebViewError(flow);
  };
  if (hasFailed) {
    return (
      <TosWebviewErrorComponent
        handleRetry={() => {
          handleReload();
          setHasFailed(false);
          trackToSWebViewErrorRetry(flow);
        }}
      />
    );
  }
  return (
    <SafeAreaView edges={shouldRenderFooter ? [] : ["bottom"]} style={styles.filling}>
      <WebView
        testID="tos-page"
        source={{ uri: webViewSource }}
        injectedJavaScript={closeInjectedScript(AVOID_ZOOM_SCRIPT + NOTIFY_LINK_CLICK_SCRIPT)}
        onLoadEnd={handleLoadEnd}
        onError={onFailure}
        onHttpError={onFailure}
        onMessage={text => {
          const href = linkMessageOf(text);
          if (href) {
            openPageLink(href);
          }
        }}
      />
      {shouldRenderFooter && onAcceptTos && (
        <FooterWithButtons
          type="SingleButton"
          primary={{
            type: "Solid",
            buttonProps: { label: I18n.t("onboarding.tos.accept"), onPress: onAcceptTos }
          }}
        />
      )}
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  filling: { flex: 1 },
  centred: { alignItems: "center", justifyContent: "center", padding: 24 },
  text: { textAlign: "center" }
});
