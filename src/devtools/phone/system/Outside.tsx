/** What the app opened outside of itself: a web page, another app or the phone's settings. */
import { useEffect } from "react";
import { useSection } from "@/devtools/phone/useSection";
import { APP_SETTINGS, shownOutside } from "@/platform/links";
import { pushState } from "@/platform/push";
import { wake } from "@/platform/simulated/phone";
import { BrowserPage, SystemWindow } from "./Browser";
import { useSystem } from "./useSystem";

const isWebPage = (url: string) => /^https?:/i.test(url);

const AppSettings = () => {
  const { texts } = useSystem();
  const { isAllowed } = useSection(pushState);
  return (
    <label>
      <input
        type="checkbox"
        checked={isAllowed}
        onChange={({ target }) =>
          pushState.update(state => ({ ...state, isAllowed: target.checked }))
        }
      />
      {texts.allowNotifications}
    </label>
  );
};

export const Outside = ({ url }: { url: string }) => {
  const { texts } = useSystem();
  // however the citizen leaves it, it isn't there the next time
  useEffect(() => () => shownOutside.update(shown => (shown === url ? undefined : shown)), [url]);
  if (isWebPage(url)) {
    return <BrowserPage url={url} onClose={wake} mayLoad={isWebPage} />;
  }
  return url === APP_SETTINGS ? (
    <SystemWindow title={texts.settings} onClose={wake}>
      <AppSettings />
    </SystemWindow>
  ) : (
    <SystemWindow title={texts.otherApp} onClose={wake}>
      <p>{url}</p>
    </SystemWindow>
  );
};
