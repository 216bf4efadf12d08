/** Long texts from outside the app, as a page as high as its content. */
import { type ReactElement, useEffect, useEffectEvent, useRef, useState } from "react";
import { ActivityIndicator, LayoutAnimation, ScrollView, View } from "react-native";
import { convertUnknownToError } from "@/core/errors";
import { ZelvoColors } from "@/design/colors";
import { useIsDark, useTextScale } from "@/design/contexts";
import { I18n } from "@/i18n/engine";
import { appState } from "@/platform/appState";
import { os } from "@/platform/os";
import type { WebViewHandle } from "@/platform/webViewTypes";
import { LoadingSkeleton } from "@/ui/LoadingSkeleton";
import {
  closeInjectedScript,
  NOTIFY_BODY_HEIGHT_SCRIPT,
  NOTIFY_LINK_CLICK_SCRIPT,
  NOTIFY_TEXT_HEIGHT_SCRIPT
} from "@/ui/webPageScripts";
import { loadMarkup } from "./loadMarkup";
import { MarkdownWebviewComponent, type MarkdownWebviewOptions } from "./MarkdownWebviewComponent";
import { escapedText, generateHtml, type PageStyle } from "./page";

export interface MarkdownProps extends PageStyle, MarkdownWebviewOptions {
  /** the markdown */
  children: string;
  /** the page appears with an animation of the layout */
  animated?: boolean;
  /** the text then stands unformatted */
  onError?: (error: Error) => void;
  /** each time that the page has loaded */
  onLoadEnd?: () => void;
  /** whether the whole text stands there; not yet in a web view that was made anew */
  onShownChange?: (isShown: boolean) => void;
  /** added to the height that the page has */
  extraBodyHeight?: number;
}

/** A page may settle after its text has. */
const MEASURE_AGAIN_MS = 100;

interface Page {
  readonly markdown: string;
  readonly html: string;
}

/** What takes longer than a frame waits for it, so that the rest of the screen shows first. */
const painted = () =>
  new Promise<void>(resolve => requestAnimationFrame(() => setTimeout(resolve)));

/** The page of the newest text; a text that was replaced meanwhile is forgotten. */
const usePage = ({
  children: markdown,
  cssStyle,
  useCustomSortedList,
  avoidTextSelection,
  animated,
  onError
}: MarkdownProps): Page | undefined => {
  const [page, setPage] = useState<Page>();
  const isDark = useIsDark();
  const textScale = useTextScale();
  const show = useEffectEvent((html: string) => {
    if (animated) {
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    }
    setPage({ markdown, html });
  });
  const tellError = useEffectEvent((error: unknown) => onError?.(convertUnknownToError(error)));
  useEffect(() => {
    let isNewest = true;
    void Promise.all([loadMarkup(), painted()])
      .then(([{ htmlOfMarkdown }]) => htmlOfMarkdown(markdown))
      .catch(error => {
        if (isNewest) {
          tellError(error);
        }
        return escapedText(markdown);
      })
      .then(content =>
        generateHtml(content, {
          cssStyle,
          useCustomSortedList,
          avoidTextSelection,
          isDark,
          textScale
        })
      )
      .then(html => {
        if (isNewest) {
          show(html);
        }
      });
    return () => {
      isNewest = false;
    };
  }, [markdown, cssStyle, useCustomSortedList, avoidTextSelection, isDark, textScale]);
  return page;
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

interface LoadedPage {
  readonly html: string;
  readonly webviewKey: number;
}

const MarkdownPage = ({ loader, ...props }: MarkdownProps & { loader: ReactElement }) => {
  const { children, onLoadEnd, onShownChange, extraBodyHeight = 0 } = props;
  const page = usePage(props);
  const webviewKey = useForegroundCount();
  const [htmlBodyHeight, setHtmlBodyHeight] = useState(0);
  const [heardHtml, setHeardHtml] = useState<string>();
  const loaded = useRef<LoadedPage>(undefined);
  const [measured, setMeasured] = useState<LoadedPage>();
  const webView = useRef<WebViewHandle>(null);
  const width = useRef<number>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const run = (script: string) => webView.current?.injectJavaScript(closeInjectedScript(script));
  const handleLoadEnd = () => {
    onLoadEnd?.();
    loaded.current = page && { html: page.html, webviewKey };
    run(NOTIFY_TEXT_HEIGHT_SCRIPT);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => run(NOTIFY_BODY_HEIGHT_SCRIPT), MEASURE_AGAIN_MS);
  };
  // a page that is the same as before doesn't load again, and has nothing more to say
  const isLoading = page?.markdown !== children || page.html !== heardHtml;
  const isShown = !isLoading && measured?.html === page.html && measured.webviewKey === webviewKey;
  const tellShown = useEffectEvent((isNowShown: boolean) => onShownChange?.(isNowShown));
  useEffect(() => tellShown(isShown), [isShown]);
  // the first text takes the loader's place once its height is known, or what is around it would shrink and grow
  const isFlat = !measured && htmlBodyHeight === 0;
  const height = htmlBodyHeight + extraBodyHeight;
  return (
    <>
      {(isLoading || isFlat) && loader}
      {page && (
        <ScrollView
          nestedScrollEnabled={false}
          style={{ height }}
          onLayout={({ nativeEvent }) => {
            // a text takes more lines in a narrower window
            if (width.current !== nativeEvent.layout.width) {
              width.current = nativeEvent.layout.width;
              run(NOTIFY_BODY_HEIGHT_SCRIPT);
            }
          }}
        >
          <View style={{ height }}>
            <MarkdownWebviewComponent
              html={page.html}
              webviewKey={webviewKey}
              webViewRef={webView}
              injectedJavascript={NOTIFY_LINK_CLICK_SCRIPT}
              handleLoadEnd={handleLoadEnd}
              setLoadingFalse={() => setHeardHtml(page.html)}
              setHtmlBodyHeight={bodyHeight => {
                setHtmlBodyHeight(bodyHeight);
                // a page that still loads has no height that counts
                setMeasured(loaded.current);
              }}
              shouldHandleLink={props.shouldHandleLink}
              onLinkClicked={props.onLinkClicked}
              letUserZoom={props.letUserZoom}
              webViewStyle={props.webViewStyle}
              testID={props.testID}
            />
          </View>
        </ScrollView>
      )}
    </>
  );
};

export const Markdown = ({ loadingLines, ...props }: MarkdownProps & { loadingLines?: number }) => (
  <MarkdownPage
    {...props}
    loader={<LoadingSkeleton lines={loadingLines} testID={props.testID} />}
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
        testID={props.testID}
      />
    }
  />
);
