import { useEffect, useImperativeHandle, useRef, useState } from "react";
import { View } from "react-native";
import { connectionFailure } from "@/platform/requestFailure";
import { framedPage, type PageCommand, type PageMessage } from "@/platform/simulated/pageFrame";
import { loadPage, type PageRequest } from "@/platform/simulated/webClient";
import type { WebViewProps } from "@/platform/webViewTypes";

const MOST_REDIRECTS = 20;

interface Shown {
  readonly html: string;
  readonly url: string;
  /** a new one makes a new frame: nothing of the page before is left */
  readonly id: number;
}

/** Shows pages in a frame that can't reach the app, and asks the app before each address. */
export const WebView = (props: WebViewProps) => {
  const { ref, source, style, testID, accessibilityLabel } = props;
  const [shown, setShown] = useState<Shown>();
  const frame = useRef<HTMLIFrameElement>(null);
  const history = useRef<Array<PageRequest>>([]);
  const loads = useRef(0);
  // events always reach the newest handlers, and a page doesn't load again for them
  const handlers = useRef(props);
  useEffect(() => {
    handlers.current = props;
  });

  const report = (url: string, loading: boolean, title = "") =>
    handlers.current.onNavigationStateChange?.({
      url,
      loading,
      title,
      canGoBack: history.current.length > 1
    });

  const load = async (request: PageRequest) => {
    loads.current += 1;
    const id = loads.current;
    let next = request;
    for (let step = 0; step < MOST_REDIRECTS; step++) {
      if (handlers.current.onShouldStartLoadWithRequest?.({ url: next.url }) === false) {
        return;
      }
      report(next.url, true);
      if (step === 0) {
        handlers.current.onLoadStart?.();
      }
      const page = await (/^https?:/i.test(next.url)
        ? loadPage(next)
        : Promise.reject(connectionFailure())
      ).catch((error: Error) => error);
      if (id !== loads.current) {
        // another address was asked for meanwhile
        return;
      }
      if (page instanceof Error) {
        handlers.current.onError?.({ description: page.message, url: next.url });
        handlers.current.onLoadEnd?.({ url: next.url, title: "" });
        return;
      }
      if (page.location === undefined) {
        if (page.status >= 400) {
          handlers.current.onHttpError?.({
            statusCode: page.status,
            description: page.statusText,
            url: next.url
          });
        }
        history.current.push(next);
        setShown({ html: page.text, url: next.url, id });
        return;
      }
      next = { url: page.location, headers: next.headers };
    }
  };

  const sourceKey = JSON.stringify(source);
  // a source that says the same is not loaded again
  useEffect(() => {
    if ("uri" in source) {
      void load({ url: source.uri, headers: source.headers });
      return;
    }
    loads.current += 1;
    handlers.current.onLoadStart?.();
    setShown({ html: source.html, url: source.baseUrl ?? "about:blank", id: loads.current });
  }, [sourceKey]);

  useEffect(() => {
    const onMessage = ({ source: from, data }: MessageEvent<PageMessage>) => {
      if (from !== frame.current?.contentWindow || !shown) {
        return;
      }
      if (data.kind === "ready") {
        report(shown.url, false, data.title);
        handlers.current.onLoadEnd?.({ url: shown.url, title: data.title });
      } else if (data.kind === "message") {
        handlers.current.onMessage?.(data.data);
      } else if (data.kind === "navigate") {
        void load({
          url: data.url,
          ...(data.body !== undefined && { method: "POST", body: data.body })
        });
      }
    };
    window.addEventListener("message", onMessage);
    return () => window.removeEventListener("message", onMessage);
  }, [shown]);

  useImperativeHandle(ref, () => ({
    reload: () => {
      const last = history.current.pop();
      if (last) {
        void load(last);
      }
    },
    goBack: () => {
      history.current.pop();
      const last = history.current.pop();
      if (last) {
        void load(last);
      }
    },
    stopLoading: () => {
      loads.current += 1;
    },
    injectJavaScript: script => {
      const command: PageCommand = { run: script };
      // the page has no origin that could be named
      frame.current?.contentWindow?.postMessage(command, "*");
    }
  }));

  return (
    <View style={[{ flex: 1 }, style]} testID={testID}>
      {shown && (
        <iframe
          key={shown.id}
          ref={frame}
          title={accessibilityLabel ?? "Pagina web"}
          // scripts run, but without an origin: the app's storage and page stay out of reach
          sandbox="allow-scripts allow-forms"
          srcDoc={framedPage(
            shown.html,
            shown.url.startsWith("http") ? shown.url : undefined,
            props.injectedJavaScript
          )}
          style={{ border: 0, width: "100%", height: "100%", flex: 1 }}
        />
      )}
    </View>
  );
};
