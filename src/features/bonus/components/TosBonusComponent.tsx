/** The terms of a bonus, over the whole app. */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoColors } from "@/design/colors";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { IconButton } from "@/design/IconButton";
import { TosWebviewErrorComponent } from "@/features/onboarding/components/TosWebview";
import { I18n } from "@/i18n/engine";
import { openPageLink } from "@/navigation/links/openLink";
import { WebView } from "@/platform/WebView";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import {
  AVOID_ZOOM_SCRIPT,
  closeInjectedScript,
  linkMessageOf,
  NOTIFY_LINK_CLICK_SCRIPT
} from "@/ui/webPageScripts";

/**
 * The header icon, the hardware back button, the footer button and the error view all leave
 * through `onClose`; the component never hides itself, so the owner has to take it away.
 */
export const TosBonusComponent = ({
  tos_url,
  onClose
}: {
  /** the page's address */
  tos_url: string;
  onClose: () => void;
}) => {
  // Starts at "loading" and moves to "loaded" or "failed". The end of loading counts only while
  // still "loading", so one that follows an error can't cover up the failure. "failed" takes the
  // WebView out of the tree, and a retry goes back to "loading", which mounts a new one that loads
  // the address from the start.
  const [status, setStatus] = useState<"loading" | "loaded" | "failed">("loading");
  const backgroundColor = ZelvoColors[useZelvoTheme()["appBackground-primary"]];
  // Returning `true` marks the press as handled, so it doesn't also navigate on the screen
  // underneath.
  useHardwareBackButton(() => {
    onClose();
    return true;
  });
  // Serves both kinds of error: a page that can't be reached, and one answered with an HTTP error
  // status, whose error page would otherwise pass for the terms.
  const onFailure = () => setStatus("failed");
  const close = I18n.t("global.buttons.close");
  // The header stays outside the status switch, so the page can be closed while it loads and after
  // a failure. The footer button comes only once the terms are loaded.
  return (
    <SafeAreaView edges={["top"]} style={[ZelvoStyles.flex, { backgroundColor }]}>
      <View style={styles.header}>
        <IconButton icon="closeLarge" accessibilityLabel={close} onPress={onClose} />
      </View>
      {status === "failed" ? (
        <TosWebviewErrorComponent handleRetry={() => setStatus("loading")} onClose={onClose} />
      ) : (
        <LoadingSpinnerOverlay isLoading={status === "loading"}>
          <WebView
            source={{ uri: tos_url }}
            injectedJavaScript={closeInjectedScript(AVOID_ZOOM_SCRIPT + NOTIFY_LINK_CLICK_SCRIPT)}
            onLoadEnd={() => setStatus(now => (now === "loading" ? "loaded" : now))}
            onError={onFailure}
            onHttpError={onFailure}
            onMessage={text => {
              const href = linkMessageOf(text);
              // Messages in which `linkMessageOf` finds no link are dropped.
              if (href) {
                openPageLink(href);
              }
            }}
          />
          {status === "loaded" && (
            <FooterWithButtons
              type="SingleButton"
              primary={{ type: "Outline", buttonProps: { label: close, onPress: onClose } }}
            />
          )}
        </LoadingSpinnerOverlay>
      )}
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  header: { alignItems: "flex-end", padding: ZelvoVisualCostants.appMarginDefault }
});
