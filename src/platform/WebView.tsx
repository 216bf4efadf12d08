import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from "react";
import { View } from "react-native";
import { framedPage, type PageCommand } from "@/platform/simulated/pageFrame";
import { createTab, type ShownPage } from "@/platform/simulated/tab";
import type { WebViewProps } from "@/platform/webViewTypes";

const isInBrowser = typeof document !== "undefined";

const isEscape = (words: unknown) =>
  typeof words === "object" && words !== null && "kind" in words && words.kind === "escape";

/** Shows pages in a frame that can't reach the app, and asks the app before each address. */
export const WebView = (props: WebViewProps) => {
  const { ref, source, style, testID, accessibilityLabel, injectedJavaScript, scrollEnabled } =
    props;
  const frame = useRef<HTMLIFrameElement>(null);
  const [shown, setShown] = useState<ShownPage>();
  // events reach the newest handlers, and a page doesn't load again for them
  const newest = useRef(props);
  useLayoutEffect(() => {
    newest.current = props;
  });
  const [tab] = useState(() => createTab(() => newest.current, setShown));

  const sourceKey = JSON.stringify(source);
  useEffect(() => tab.open(JSON.parse(sourceKey)), [tab, sourceKey]);
  useEffect(() => tab.stop, [tab]);

  useEffect(() => {
    if (!isInBrowser) {
      // no page runs here, so none says that it is ready
      if (shown) {
        tab.hear({ kind: "ready", text: /<title>([^<]*)/i.exec(shown.html)?.[1] ?? "" });
      }
      return;
    }
    const onMessage = ({ source: from, data }: MessageEvent<unknown>) => {
      if (from !== frame.current?.contentWindow) {
        return;
      }
      if (isEscape(data)) {
        // the phone's back control, wherever the keyboard is
        frame.current.dispatchEvent(new KeyboardEvent("keydown", { key: "Escape", bubbles: true }));
      } else {
        tab.hear(data);
      }
    };
    window.addEventListener("message", onMessage);
    return () => window.removeEventListener("message", onMessage);
  }, [shown, tab]);

  useImperativeHandle(ref, () => {
    // the page has no origin that could be named
    const command = (words: PageCommand) => frame.current?.contentWindow?.postMessage(words, "*");
    return {
      reload: tab.reload,
      goBack: tab.goBack,
      stopLoading: tab.stop,
      injectJavaScript: run => command({ run }),
      postMessage: message => command({ message })
    };
  }, [tab]);

  return (
    <View style={[{ flex: 1 }, style]} testID={testID}>
      {shown && (
        <iframe
          key={shown.id}
          ref={frame}
          title={accessibilityLabel ?? "Pagina web"}
          // scripts run, but without an origin: the app's storage and page stay out of reach
          sandbox="allow-scripts allow-forms"
          referrerPolicy="no-referrer"
          scrolling={scrollEnabled === false ? "no" : undefined}
          srcDoc={framedPage(shown.html, shown.url, injectedJavaScript, scrollEnabled)}
          // pages that name no ground of their own are meant for white
          style={{ border: 0, width: "100%", height: "100%", flex: 1, background: "white" }}
        />
      )}
    </View>
  );
};
