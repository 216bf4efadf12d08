import { StyleSheet } from "react-native";
import { Divider } from "@/design/Divider";
import { FooterActions } from "@/design/FooterActions";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { DorvanMarkdown } from "@/features/dorvan/DorvanMarkdown";
import { I18n } from "@/i18n/engine";
import { openPageLink } from "@/navigation/links/openLink";
import { WebView } from "@/platform/WebView";
import {
  AVOID_ZOOM_SCRIPT,
  closeInjectedScript,
  linkMessageOf,
  NOTIFY_LINK_CLICK_SCRIPT
} from "@/ui/webPageScripts";

export const DorvanPrivacyWebViewComponent = ({
  source,
  onAcceptTos,
  onLoadEnd,
  onError
}: {
  /** the page's address */
  source: string;
  onAcceptTos: () => void;
  onLoadEnd: () => void;
  onError: () => void;
}) => (
  <>
    <WebView
      testID="ipzs-privacy-page"
      source={{ uri: source }}
      injectedJavaScript={closeInjectedScript(AVOID_ZOOM_SCRIPT + NOTIFY_LINK_CLICK_SCRIPT)}
      onLoadEnd={onLoadEnd}
      onError={onError}
      onHttpError={onError}
      onMessage={text => {
        const href = linkMessageOf(text);
        if (href) {
          openPageLink(href);
        }
      }}
      nestedScrollEnabled
      style={styles.page}
    />
    <Divider />
    <VSpacer size={16} />
    <ContentWrapper>
      <DorvanMarkdown>{I18n.t("features.dorvan.ipzsPrivacy.warning")}</DorvanMarkdown>
    </ContentWrapper>
    <FooterActions
      fixed={false}
      actions={{
        type: "SingleButton",
        primary: {
          label: I18n.t("features.dorvan.ipzsPrivacy.button.label"),
          onPress: onAcceptTos
        }
      }}
    />
  </>
);

const styles = StyleSheet.create({
  page: { minHeight: 200 }
});
