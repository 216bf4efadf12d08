/**
 * The identity provider's pages, from the login to the wallet's redirect address. On their way they ask
 * for the identity card.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { loginUserAgent } from "@/platform/loginUserAgent";
import { os } from "@/platform/os";
import { WebView } from "@/platform/WebView";
import { CieError, CieErrorType, withoutSecrets } from "./CieError";
import { CieEvent } from "./readerEvents";
import { startCieAndroid, startCieiOS } from "./startCie";

interface WebViewComponentProps {
  readonly authUrl: string;
  readonly pin: string;
  /** the identity provider's test server */
  readonly useUat: boolean;
  readonly onEvent: (event: CieEvent) => void;
  /** once, with the address that the pages end at */
  readonly onSuccess: (url: string) => void;
  readonly onError: (error: Error) => void;
  readonly redirectUrl: string;
}

const failureTitles = ["pagina web non disponibile", "errore"];

/** Tells where the link to the card reading leads. */
const findLinkScript = `(() => {
  const find = () => {
    const link = [...document.querySelectorAll("a[href]")].find(({ textContent }) =>
      textContent.toLowerCase().replace(/\\s+/g, " ").includes("lettura carta")
    );
    if (link) window.ReactNativeWebView.postMessage(link.href);
  };
  if (document.readyState === "complete") find();
  else addEventListener("load", find);
})(); true;`;

/** The local backend's pages are not encrypted, and lead only to itself. */
const isSafeLink = (link: string, authUrl: string) => {
  if (!URL.canParse(link)) {
    return false;
  }
  const { protocol, origin } = new URL(link);
  return protocol === "https:" || (protocol === "http:" && origin === new URL(authUrl).origin);
};

export const WebViewComponent = (props: WebViewComponentProps) => {
  const { authUrl, pin, useUat, redirectUrl } = props;
  const [continueUrl, setContinueUrl] = useState<string>();
  const isDone = useRef(false);
  const stopReading = useRef<() => void>(undefined);
  /** PINs that the card refused, took, or is looking at: the pages may load again, but no PIN is tried twice */
  const spentPins = useRef(new Set<string>());
  useEffect(() => () => stopReading.current?.(), []);

  // a reading outlives the drawing in which it began
  const onEvent = useEffectEvent(props.onEvent);
  const onError = useEffectEvent(props.onError);
  const onSuccess = useEffectEvent(props.onSuccess);

  const reportPage = (message: string) =>
    onError(
      new CieError({ type: CieErrorType.WEB_VIEW_ERROR, message: withoutSecrets(message, pin) })
    );

  const isEnd = (url: string) => url.startsWith(redirectUrl);
  const finish = (url: string) => {
    if (!isDone.current) {
      isDone.current = true;
      onSuccess(url);
    }
  };

  const readCard = (cardReadingUrl: string) => {
    if (!isSafeLink(cardReadingUrl, authUrl)) {
      reportPage("The page's link to the card reading can't be trusted");
      return;
    }
    if (spentPins.current.has(pin)) {
      return;
    }
    const start = os.isIos ? startCieiOS : startCieAndroid;
    stopReading.current = start({
      useUat,
      pin,
      cardReadingUrl,
      onEvent: event => {
        if (event === CieEvent.reading) {
          spentPins.current.add(pin);
        }
        onEvent(event);
      },
      onError: error => {
        const type = error instanceof CieError ? error.type : CieErrorType.GENERIC;
        if (type === CieErrorType.PIN_ERROR || type === CieErrorType.PIN_LOCKED) {
          spentPins.current.add(pin);
        } else if (type !== CieErrorType.GENERIC) {
          spentPins.current.delete(pin);
        }
        onError(error);
      },
      onContinue: url => {
        spentPins.current.add(pin);
        // Android wouldn't ask before it loads an address that the app itself names
        if (isEnd(url)) {
          finish(url);
        } else {
          setContinueUrl(url);
        }
      }
    });
  };

  return (
    <WebView
      testID="cie-pages"
      source={{ uri: continueUrl ?? authUrl }}
      userAgent={loginUserAgent}
      injectedJavaScript={findLinkScript}
      onMessage={readCard}
      onShouldStartLoadWithRequest={({ url }) => {
        if (continueUrl === undefined || !isEnd(url)) {
          return true;
        }
        finish(url);
        return false;
      }}
      onLoadEnd={({ title }) => {
        const name = title.toLowerCase();
        if (failureTitles.includes(name)) {
          reportPage(name);
        }
        if (continueUrl !== undefined) {
          onEvent(CieEvent.completed);
        }
      }}
      onError={({ description, code }) =>
        reportPage(`WebView error: ${description} with code: ${code}`)
      }
      onHttpError={({ description, statusCode }) =>
        reportPage(`WebView http error: ${description} with status code: ${statusCode}`)
      }
    />
  );
};
