/** The system's browser, in which a login or a payment may run: the app learns only where it ended. */
import { type ReactNode, useState } from "react";
import { closePage, followLink } from "@/devtools/phone/appLife";
import { useSection } from "@/devtools/phone/useSection";
import {
  type BrowserSession,
  browserSession,
  isPageInFront,
  returnFromBrowser
} from "@/platform/loginSession";
import { os } from "@/platform/os";
import { isListed, ownSchemes } from "@/platform/pageRules";
import { activity } from "@/platform/simulated/phone";
import { WebView } from "@/platform/WebView";
import { focusWhenShown } from "./Dialogs";
import { useSystem } from "./useSystem";

interface WindowProps {
  title: string;
  /** for readers, when the title doesn't say what it is */
  label?: string;
  isLoading?: boolean;
  /** on iPhones a web page runs to the glass, below the bar that leads home */
  isWebPage?: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** Anything that the phone has in front of the app, with a way back to it. */
export const SystemWindow = ({
  title,
  label = title,
  isLoading = false,
  isWebPage = false,
  onClose,
  children
}: WindowProps) => {
  const { texts, insets } = useSystem();
  return (
    <section
      className="system-browser"
      style={{ top: insets.top, paddingBottom: isWebPage && os.isIos ? 0 : insets.bottom }}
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
  /** to another page */
  onMove?: (url: string) => void;
  onClose: () => void;
  /** false: the address doesn't load here */
  mayLoad: (url: string) => boolean;
}

export const BrowserPage = ({ url: start, onMove, onClose, mayLoad }: PageProps) => {
  const { texts } = useSystem();
  const [url, setUrl] = useState(start);
  const [isLoading, setLoading] = useState(true);
  const [hasFailed, setFailed] = useState(false);
  return (
    <SystemWindow
      title={new URL(url).host}
      label={texts.browser}
      isLoading={isLoading}
      isWebPage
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
          } else {
            onMove?.(state.url);
          }
        }}
        onError={() => setFailed(true)}
      />
    </SystemWindow>
  );
};

const LastPage = ({ page }: { page: BrowserSession }) => {
  const [start] = useState(page.current ?? page.url);
  return (
    <BrowserPage
      url={start}
      onMove={current => browserSession.update(left => left && { ...left, current })}
      onClose={closePage}
      mayLoad={url => {
        // on Android any page may lead into the app
        const isBack = isListed(url, os.isAndroid ? ownSchemes : [`${page.callbackScheme}:`]);
        if (isBack) {
          (os.isAndroid ? followLink : returnFromBrowser)(url);
        }
        return !isBack;
      }}
    />
  );
};

export const Browser = () => {
  const page = useSection(browserSession);
  const isInFront = isPageInFront(page, useSection(activity));
  return (
    page && (
      // a page that was left stays as it is, out of sight
      <div hidden={!isInFront}>
        <LastPage key={page.url} page={page} />
      </div>
    )
  );
};
