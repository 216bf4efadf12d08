import { type ComponentRef, useImperativeHandle, useRef } from "react";
import { WebView as NativeWebView } from "react-native-webview";
import type { WebViewProps } from "@/platform/webViewTypes";

export const WebView = ({
  ref,
  source,
  onShouldStartLoadWithRequest,
  onLoadEnd,
  onError,
  onHttpError,
  onMessage,
  ...props
}: WebViewProps) => {
  const view = useRef<ComponentRef<typeof NativeWebView>>(null);
  useImperativeHandle(ref, () => ({
    reload: () => view.current?.reload(),
    goBack: () => view.current?.goBack(),
    stopLoading: () => view.current?.stopLoading(),
    injectJavaScript: script => view.current?.injectJavaScript(script)
  }));
  return (
    <NativeWebView
      {...props}
      ref={view}
      source={"uri" in source ? { ...source, headers: { ...source.headers } } : source}
      // the decision is the caller's, for every address
      originWhitelist={["*"]}
      onShouldStartLoadWithRequest={({ url }) => onShouldStartLoadWithRequest?.({ url }) ?? true}
      onLoadEnd={({ nativeEvent: { url, title } }) => onLoadEnd?.({ url, title })}
      onError={({ nativeEvent: { description, url } }) => onError?.({ description, url })}
      onHttpError={({ nativeEvent: { statusCode, description, url } }) =>
        onHttpError?.({ statusCode, description, url })
      }
      onMessage={({ nativeEvent: { data } }) => onMessage?.(data)}
    />
  );
};
