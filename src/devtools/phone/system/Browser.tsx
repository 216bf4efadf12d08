/** The system's browser, in which a login or a payment may run: the app learns only where it ended. */
import { type ReactNode, useState } from "react";
import { useSection } from "@/devtools/phone/useSection";
import { browserSession, closeBrowser, returnFromBrowser } from "@/platform/loginSession";
import { WebView } from "@/platform/WebView";
import { focusWhenShown } from "./Dialogs";
import { useSystem } from "./useSystem";

interface WindowProps {
  title: string;
  /** for readers, when the title doesn't say what it is */
  label?: string;
  isLoading?: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** Anything that the phone has in front of the app, with a way back to it. */
export const SystemWindow = ({
  title,
  label = title,
  isLoading = false,
  onClose,
  children
}: WindowProps) => {
  const { texts, insets } = useSystem();
  return (
    <section
      className="system-browser"
      style={{ top: insets.top, paddingBottom: insets.bottom }}
      role="dialog"
      aria-modal
      aria-label={label}
      tabIndex={-1}
      ref={focusWhenShown}
    >
      <header aria-busy={isLoading}>
        <button type="button" onClick={onClose}>
          {texts.close}
        </button>
        <span>{title}</span>
      </header>
      {children}
    </section>
  );
};

interface PageProps {
  url: string;
  onClose: () => void;
  /** false: the address doesn't load here */
  mayLoad: (url: string) => boolean;
}

export const BrowserPage = ({ url: start, onClose, mayLoad }: PageProps) => {
  const { texts } = useSystem();
  const [url, setUrl] = useState(start);
  const [isLoading, setLoading] = useState(true);
  const [hasFailed, setFailed] = useState(false);
  return (
    <SystemWindow
      title={new URL(url).host}
      label={texts.browser}
      isLoading={isLoading}
      onClose={onClose}
    >
      {hasFailed && (
        <p role="alert">
          <b>{texts.unreachable}</b>
        </p>
      )}
      <WebView
        source={{ uri: start }}
        onShouldStartLoadWithRequest={request => mayLoad(request.url)}
        onNavigationStateChange={state => {
          setUrl(state.url);
          setLoading(state.loading);
          if (state.loading) {
            setFailed(false);
          }
        }}
        onError={() => setFailed(true)}
      />
    </SystemWindow>
  );
};

export const Browser = () => {
  const session = useSection(browserSession);
  return (
    session && (
      <BrowserPage
        key={session.url}
        url={session.url}
        onClose={closeBrowser}
        mayLoad={url => {
          const scheme = session.callbackScheme?.toLowerCase();
          const isBack = scheme !== undefined && url.toLowerCase().startsWith(`${scheme}:`);
          if (isBack) {
            returnFromBrowser(url);
          }
          return !isBack;
        }}
      />
    )
  );
};
