/** A page of a shop, with the words of the app when it doesn't load. */
import { useLayoutEffect, useRef, useState } from "react";
import { trackLandingPageLoadError } from "@/features/bonus/analytics";
import { openWebUrl } from "@/navigation/links/openLink";
import { isForBrowser, isGestureEnabled, isHttp, webAddress } from "@/navigation/links/urls";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { WebView } from "@/platform/WebView";
import type { WebViewHandle } from "@/platform/webViewTypes";
import { GenericErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { AboveKeyboard } from "@/ui/keyboard";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

interface Source {
  uri: string;
  headers?: Readonly<Record<string, string>>;
}

/** Back leads through the shop's pages first: by Android's key, on iPhones by a swipe. */
const useWayBack = () => {
  const page = useRef<WebViewHandle>(null);
  const navigation = useZelvoNavigation();
  const [canGoBack, setCanGoBack] = useState(false);
  useHardwareBackButton(() => {
    if (canGoBack) {
      page.current?.goBack();
    }
    return canGoBack;
  });
  useLayoutEffect(() => {
    // the same swipe would close the screen
    navigation.setOptions({ gestureEnabled: isGestureEnabled && !canGoBack });
  }, [navigation, canGoBack]);
  return { page, setCanGoBack };
};

interface WebviewProps {
  source: Source;
  /** the phone's browser has the page instead */
  onLeft?: () => void;
}

export const WebviewComponent = ({ source: { uri, headers }, onLeft }: WebviewProps) => {
  const source = { uri: webAddress(uri), headers };
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  const { page, setCanGoBack } = useWayBack();
  const onFailure = (error: Readonly<Record<string, string | number>>) => {
    trackLandingPageLoadError({ uri: source.uri, ...error });
    setHasFailed(true);
    setCanGoBack(false);
  };
  // a shop's text could name a file of the phone, or a script
  if (hasFailed || !isHttp(source.uri)) {
    return (
      <GenericErrorComponent
        onRetry={() => {
          setHasFailed(false);
          setIsLoading(true);
        }}
      />
    );
  }
  return (
    <AboveKeyboard hasFooter>
      <LoadingSpinnerOverlay isLoading={isLoading}>
        <WebView
          testID="shop-page"
          ref={page}
          source={source}
          allowsBackForwardNavigationGestures
          allowsInlineMediaPlayback
          onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
            const isLeft = isTopFrame && isForBrowser(url);
            if (isLeft) {
              openWebUrl(url);
              if (isLoading) {
                onLeft?.();
              }
            }
            return !isLeft;
          }}
          onNavigationStateChange={state => setCanGoBack(state.canGoBack)}
          onLoadEnd={() => setIsLoading(false)}
          onError={onFailure}
          onHttpError={onFailure}
        />
      </LoadingSpinnerOverlay>
    </AboveKeyboard>
  );
};
