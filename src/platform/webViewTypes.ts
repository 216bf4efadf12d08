import type { Ref } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export type WebViewSource =
  | { readonly uri: string; readonly headers?: Readonly<Record<string, string>> }
  | { readonly html: string; readonly baseUrl?: string };

/** An address that a page, or the app, wants to load. */
export interface WebViewRequest {
  readonly url: string;
  /** false for a frame inside the page; Android tells of no such one */
  readonly isTopFrame: boolean;
}

export interface WebViewNavigation {
  readonly url: string;
  readonly loading: boolean;
  readonly title: string;
  readonly canGoBack: boolean;
}

export interface WebViewHandle {
  reload(): void;
  goBack(): void;
  stopLoading(): void;
  injectJavaScript(script: string): void;
  /** reaches the page as a "message" event */
  postMessage(text: string): void;
}

/** `platform/WebView` → `WebView`: a page inside the app */
export interface WebViewProps {
  /** one that says the same as before isn't loaded again */
  source: WebViewSource;
  ref?: Ref<WebViewHandle>;
  style?: StyleProp<ViewStyle>;
  userAgent?: string;
  /** false: nothing of the pages is kept for the next time */
  cacheEnabled?: boolean;
  /** runs in each page once it is there */
  injectedJavaScript?: string;
  /** beginnings of the addresses that belong here, `*` standing for any text; the system opens the others, but never the app itself. All, when absent */
  originWhitelist?: ReadonlyArray<string>;
  /** asked before an address loads, redirects included; false: it doesn't. Android asks neither for the first nor for what a form posts to */
  onShouldStartLoadWithRequest?: (request: WebViewRequest) => boolean;
  onLoadStart?: () => void;
  /** also after a failure */
  onLoadEnd?: (page: { readonly url: string; readonly title: string }) => void;
  /** no answer came */
  onError?: (error: {
    /** the system's own number */
    readonly code: number;
    readonly description: string;
    readonly url: string;
  }) => void;
  /** an answer of 400 and above came */
  onHttpError?: (error: {
    readonly statusCode: number;
    readonly description: string;
    readonly url: string;
  }) => void;
  /** the phone has ended the page to have its memory, mostly while the app was left; without this, it begins anew */
  onEnded?: () => void;
  onNavigationStateChange?: (state: WebViewNavigation) => void;
  /** what the page says through `window.ReactNativeWebView.postMessage` */
  onMessage?: (text: string) => void;
  scrollEnabled?: boolean;
  /** iOS: a swipe leads back and forth between the pages */
  allowsBackForwardNavigationGestures?: boolean;
  /** iOS: videos play where they stand instead of over the whole display */
  allowsInlineMediaPlayback?: boolean;
  /** Android: a page inside of what scrolls itself scrolls too */
  nestedScrollEnabled?: boolean;
  accessibilityLabel?: string;
  testID?: string;
}
