/** The system's browser, in which a login may run: the app learns only where it ended. */
import { useState } from "react";
import { useSection } from "@/devtools/phone/useSection";
import {
  type BrowserSession,
  browserSession,
  closeBrowser,
  returnFromBrowser
} from "@/platform/loginSession";
import { WebView } from "@/platform/WebView";
import { focusWhenShown } from "./Dialogs";
import { useSystem } from "./useSystem";

const Session = ({ url: start, callbackScheme }: BrowserSession) => {
  const { texts, insets } = useSystem();
  const [url, setUrl] = useState(start);
  const [isLoading, setLoading] = useState(true);
  const [hasFailed, setFailed] = useState(false);
  return (
    <section
      className="system-browser"
      style={{ top: insets.top, paddingBottom: insets.bottom }}
      role="dialog"
      aria-modal
      aria-label={texts.browser}
      tabIndex={-1}
      ref={focusWhenShown}
    >
      <header aria-busy={isLoading}>
        <button type="button" onClick={closeBrowser}>
          {texts.close}
        </button>
        <span>{new URL(url).host}</span>
      </header>
      {hasFailed && (
        <p role="alert">
          <b>{texts.unreachable}</b>
        </p>
      )}
      <WebView
        source={{ uri: start }}
        onShouldStartLoadWithRequest={request => {
          const isBack = request.url.toLowerCase().startsWith(`${callbackScheme.toLowerCase()}:`);
          if (isBack) {
            returnFromBrowser(request.url);
          }
          return !isBack;
        }}
        onNavigationStateChange={state => {
          setUrl(state.url);
          setLoading(state.loading);
          if (state.loading) {
            setFailed(false);
          }
        }}
        onError={() => setFailed(true)}
      />
    </section>
  );
};

export const Browser = () => {
  const session = useSection(browserSession);
  return session && <Session key={session.url} {...session} />;
};
