/** Long texts from outside the app, as a page as high as its content. */
import { type ReactElement, useEffect, useEffectEvent, useRef, useState } from "react";
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from "react-native";
import { convertUnknownToError } from "@/core/errors";
import { ZelvoColors } from "@/design/colors";
import { I18n } from "@/i18n/engine";
import { handleInternalLink, handleLinkMessage } from "@/navigation/links/openLink";
import { isZelvoInternalLink } from "@/navigation/links/urls";
import { NavigationService } from "@/navigation/service/NavigationService";
import { appState } from "@/platform/appState";
import { os } from "@/platform/os";
import { WebView } from "@/platform/WebView";
import type { WebViewHandle } from "@/platform/webViewTypes";
import { LoadingSkeleton } from "@/ui/LoadingSkeleton";
import {
  AVOID_ZOOM_SCRIPT,
  closeInjectedScript,
  messageOf,
  NOTIFY_BODY_HEIGHT_SCRIPT,
  NOTIFY_LINK_CLICK_SCRIPT
} from "@/ui/webPageScripts";
import { escapedText, generateHtml, type PageStyle } from "./page";

export interface MarkdownProps extends PageStyle {
  /** the markdown */
  children: string;
  /** the text then stands unformatted */
  onError?: (error: Error) => void;
  onLoadEnd?: () => void;
  /** added to the height that the page has */
  extraBodyHeight?: number;
  webViewStyle?: StyleProp<ViewStyle>;
  shouldHandleLink?: (link: string) => boolean;
  /** told of each pressed link that leads out of the app */
  onLinkClicked?: (link: string) => void;
  letUserZoom?: boolean;
  testID?: string;
}

const MEASURE_DELAY_MS = 100;

/** The page of the newest text; a text that was replaced meanwhile is forgotten. */
const usePage = ({
  children: markdown,
  cssStyle,
  useCustomSortedList,
  avoidTextSelection,
  onError
}: MarkdownProps): string | undefined => {
  const [html, setHtml] = useState<string | undefined>();
  const reportError = useEffectEvent((error: unknown) => onError?.(convertUnknownToError(error)));
  useEffect(() => {
    let isNewest = true;
    const build = async () => {
      let content: string;
      try {
        const { htmlOfMarkdown } = await import("./html");
        content = await htmlOfMarkdown(markdown);
      } catch (error) {
        if (isNewest) {
          reportError(error);
        }
        content = escapedText(markdown);
      }
      if (isNewest) {
        setHtml(generateHtml(content, { cssStyle, useCustomSortedList, avoidTextSelection }));
      }
    };
    void build();
    return () => {
      isNewest = false;
    };
  }, [markdown, cssStyle, useCustomSortedList, avoidTextSelection]);
  return html;
};

/** iOS empties web views in the background: a new one loads the page again. */
const useForegroundCount = () => {
  const [count, setCount] = useState(0);
  useEffect(
    () =>
      os.isIos
        ? appState.onChange(state => {
            if (state === "active") {
              setCount(earlier => earlier + 1);
            }
          })
        : undefined,
    []
  );
  return count;
};

const MarkdownPage = ({ loader, ...props }: MarkdownProps & { loader: ReactElement }) => {
  const { extraBodyHeight = 0, letUserZoom = false, testID, webViewStyle } = props;
  const html = usePage(props);
  const webviewKey = useForegroundCount();
  const [htmlBodyHeight, setHtmlBodyHeight] = useState(0);
  const [shownHtml, setShownHtml] = useState<string | undefined>();
  const page = useRef<WebViewHandle>(null);
  const timer = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const onLink = (href: string) => {
    if (props.shouldHandleLink?.(href) === false) {
      return;
    }
    if (isZelvoInternalLink(href)) {
      handleInternalLink(NavigationService.linkTo, href);
      return;
    }
    handleLinkMessage(href);
    props.onLinkClicked?.(href);
  };
  const onMessage = (text: string) => {
    setShownHtml(html);
    const message = messageOf(text);
    if (message?.type === "LINK_MESSAGE") {
      onLink(message.payload.href);
    } else if (message?.type === "RESIZE_MESSAGE") {
      setHtmlBodyHeight(message.payload.height);
    }
  };
  const onLoadEnd = () => {
    props.onLoadEnd?.();
    clearTimeout(timer.current);
    timer.current = setTimeout(
      () => page.current?.injectJavaScript(closeInjectedScript(NOTIFY_BODY_HEIGHT_SCRIPT)),
      MEASURE_DELAY_MS
    );
  };
  return (
    <>
      {(html === undefined || shownHtml !== html) && loader}
      {html !== undefined && (
        <View style={{ height: htmlBodyHeight + extraBodyHeight }}>
          <WebView
            key={webviewKey}
            ref={page}
            source={{ html, baseUrl: "" }}
            originWhitelist={["*"]}
            // the page never leads anywhere itself
            onShouldStartLoadWithRequest={({ url }) => url === "" || url.startsWith("about:")}
            scrollEnabled={false}
            injectedJavaScript={closeInjectedScript(
              NOTIFY_LINK_CLICK_SCRIPT + (letUserZoom ? "" : AVOID_ZOOM_SCRIPT)
            )}
            onLoadEnd={onLoadEnd}
            onMessage={onMessage}
            style={webViewStyle}
            testID={testID}
          />
        </View>
      )}
    </>
  );
};

export const Markdown = ({ loadingLines, ...props }: MarkdownProps & { loadingLines?: number }) => (
  <MarkdownPage
    {...props}
    loader={
      <LoadingSkeleton lines={loadingLines} testID={props.testID && `${props.testID}-loader`} />
    }
  />
);

export const LegacyMarkdown = (props: MarkdownProps) => (
  <MarkdownPage
    {...props}
    loader={
      <ActivityIndicator
        size="large"
        color={ZelvoColors.blue}
        accessible
        accessibilityLabel={I18n.t("global.accessibility.activityIndicator.label")}
        accessibilityHint={I18n.t("global.accessibility.activityIndicator.hint")}
        testID={props.testID && `${props.testID}-loader`}
      />
    }
  />
);
