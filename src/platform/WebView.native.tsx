import {
  type ComponentRef,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState
} from "react";
import { StyleSheet, View } from "react-native";
import { WebView as NativeWebView } from "react-native-webview";
import { appState } from "@/platform/appState";
import { links } from "@/platform/links";
import { os } from "@/platform/os";
import { openForPage, pageRules } from "@/platform/pageRules";
import { siteAt } from "@/platform/sites.native";
import type { WebViewProps } from "@/platform/webViewTypes";
import { useWholePages } from "@/platform/wholePages.native";

/** Covers the system's own words on a page that failed: the screen finds better ones. */
const Nothing = () => <View style={styles.nothing} />;

const SOON_MS = 10_000;

const everything = ["*"];

/** Android knows no web view that doesn't scroll: the page itself has to stay, and its edges not to glow. */
const unscrolled = (script = "") =>
  ({
    injectedJavaScript: `document.documentElement.style.overflow = "hidden";\n${script}`,
    overScrollMode: "never"
  }) as const;

export const WebView = ({
  ref,
  source,
  originWhitelist,
  onShouldStartLoadWithRequest,
  onLoadEnd,
  onError,
  onHttpError,
  onMessage,
  onEnded,
  ...props
}: WebViewProps) => {
  useWholePages();
  const [isEnded, setIsEnded] = useState(false);
  const begunAnewAt = useRef(-Infinity);
  const giveUp = useEffectEvent(() =>
    onError?.({
      code: -1,
      description: "The page ends again and again",
      url: "uri" in source ? source.uri : ""
    })
  );
  useEffect(() => {
    if (!isEnded) {
      return undefined;
    }
    // a page behind the app would soon be ended again, or open another app from there
    const beginAnew = () => {
      if (appState.current() === "active") {
        begunAnewAt.current = performance.now();
        setIsEnded(false);
      }
    };
    // one that is too much for the phone would end again and again
    if (appState.current() === "active" && performance.now() - begunAnewAt.current < SOON_MS) {
      giveUp();
    } else {
      beginAnew();
    }
    return appState.onChange(beginAnew);
  }, [isEnded]);
  const end = onEnded ?? (() => setIsEnded(true));
  const mayLoad = pageRules({ originWhitelist, onShouldStartLoadWithRequest }, links.open);
  const view = useRef<ComponentRef<typeof NativeWebView>>(null);
  useImperativeHandle(ref, () => ({
    reload: () => view.current?.reload(),
    goBack: () => view.current?.goBack(),
    stopLoading: () => view.current?.stopLoading(),
    injectJavaScript: script => view.current?.injectJavaScript(script),
    postMessage: text => view.current?.postMessage(text)
  }));
  if (isEnded) {
    return <View style={styles.place} />;
  }
  return (
    <NativeWebView
      {...props}
      {...(props.scrollEnabled === false && os.isAndroid && unscrolled(props.injectedJavaScript))}
      ref={view}
      source={
        "uri" in source
          ? { ...source, uri: siteAt(source.uri).address, headers: { ...source.headers } }
          : source
      }
      // unlisted addresses are opened only if the system says beforehand that an app takes them, which it never does
      originWhitelist={everything}
      mediaCapturePermissionGrantType="deny"
      // pages keep their designed size, as the app's texts do
      textZoom={100}
      // a released Android app leaves the frame out
      onShouldStartLoadWithRequest={({ url, isTopFrame = true }) => mayLoad({ url, isTopFrame })}
      onLoadEnd={({ nativeEvent: { url, title } }) => onLoadEnd?.({ url, title })}
      onError={({ nativeEvent: { code, description, url } }) =>
        onError?.({ code, description, url })
      }
      onHttpError={({ nativeEvent: { statusCode, description, url } }) =>
        onHttpError?.({ statusCode, description, url })
      }
      renderError={Nothing}
      onContentProcessDidTerminate={end}
      onRenderProcessGone={end}
      // Android would open it where nobody sees it
      onOpenWindow={({ nativeEvent: { targetUrl } }) => {
        if (/^https?:/i.test(targetUrl)) {
          view.current?.injectJavaScript(`location.assign(${JSON.stringify(targetUrl)}); true;`);
        } else {
          openForPage(targetUrl, links.open);
        }
      }}
      // the page gets its way to speak only where someone listens
      onMessage={onMessage && (({ nativeEvent: { data } }) => onMessage(data))}
    />
  );
};

const styles = StyleSheet.create({
  nothing: { ...StyleSheet.absoluteFill, backgroundColor: "white" },
  place: { flex: 1 }
});
