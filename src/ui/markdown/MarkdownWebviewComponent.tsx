import type { Ref } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { handleInternalLink, handleLinkMessage } from "@/navigation/links/openLink";
import { isZelvoInternalLink } from "@/navigation/links/urls";
import { NavigationService } from "@/navigation/service/NavigationService";
import { WebView } from "@/platform/WebView";
import type { WebViewHandle } from "@/platform/webViewTypes";
import { AVOID_ZOOM_SCRIPT, closeInjectedScript, messageOf } from "@/ui/webPageScripts";

export interface MarkdownWebviewOptions {
  /** by default every link is handled */
  shouldHandleLink?: (link: string) => boolean;
  /** told of each pressed link that leads out of the app, after it was handled */
  onLinkClicked?: (link: string) => void;
  letUserZoom?: boolean;
  webViewStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

interface MarkdownWebviewProps extends MarkdownWebviewOptions {
  html: string;
  injectedJavascript: string;
  /** a new one builds the web view anew */
  webviewKey: number;
  webViewRef: Ref<WebViewHandle>;
  handleLoadEnd: () => void;
  setLoadingFalse: () => void;
  setHtmlBodyHeight: (height: number) => void;
}

/** A page of the app's own that never leads anywhere itself: the app hears of its links and opens them. */
export const MarkdownWebviewComponent = ({
  html,
  injectedJavascript,
  webviewKey,
  webViewRef,
  handleLoadEnd,
  setLoadingFalse,
  setHtmlBodyHeight,
  shouldHandleLink = () => true,
  onLinkClicked,
  letUserZoom = false,
  webViewStyle,
  testID
}: MarkdownWebviewProps) => {
  const onLink = (href: string) => {
    if (!shouldHandleLink(href)) {
      return;
    }
    if (isZelvoInternalLink(href)) {
      handleInternalLink(NavigationService.linkTo, href);
      return;
    }
    handleLinkMessage(href);
    onLinkClicked?.(href);
  };
  const onMessage = (text: string) => {
    setLoadingFalse();
    const message = messageOf(text);
    if (message?.type === "LINK_MESSAGE") {
      onLink(message.payload.href);
    } else if (message?.type === "RESIZE_MESSAGE") {
      setHtmlBodyHeight(message.payload.height);
    }
  };
  return (
    <WebView
      key={webviewKey}
      ref={webViewRef}
      source={{ html, baseUrl: "" }}
      onShouldStartLoadWithRequest={({ url }) => url === "" || url === "about:blank"}
      scrollEnabled={false}
      injectedJavaScript={closeInjectedScript(
        injectedJavascript + (letUserZoom ? "" : AVOID_ZOOM_SCRIPT)
      )}
      onLoadEnd={handleLoadEnd}
      onMessage={onMessage}
      style={webViewStyle}
      testID={testID}
    />
  );
};
