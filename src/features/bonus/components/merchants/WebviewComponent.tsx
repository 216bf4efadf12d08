/** A page of a shop, with the words of the app when it doesn't load. */
import { useState } from "react";
import { trackLandingPageLoadError } from "@/features/bonus/analytics";
import { isHttp, webAddress } from "@/navigation/links/urls";
import { WebView } from "@/platform/WebView";
import { GenericErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

interface Source {
  uri: string;
  headers?: Readonly<Record<string, string>>;
}

export const WebviewComponent = ({ source: { uri, headers } }: { source: Source }) => {
  const source = { uri: webAddress(uri), headers };
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  const onFailure = (error: Readonly<Record<string, string | number>>) => {
    trackLandingPageLoadError({ uri: source.uri, ...error });
    setHasFailed(true);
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
    <LoadingSpinnerOverlay isLoading={isLoading}>
      <WebView
        testID="shop-page"
        source={source}
        onLoadEnd={() => setIsLoading(false)}
        onError={onFailure}
        onHttpError={onFailure}
      />
    </LoadingSpinnerOverlay>
  );
};
