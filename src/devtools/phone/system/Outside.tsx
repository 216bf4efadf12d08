/** What the app opened outside of itself: a web page, another app or the phone's settings. */
import { useEffect, useState } from "react";
import { followLink } from "@/devtools/phone/appLife";
import { useSection } from "@/devtools/phone/useSection";
import { calendarState } from "@/platform/calendar";
import { allowCamera, cameraState } from "@/platform/camera";
import { identityCard } from "@/platform/cardReader";
import { APP_SETTINGS, isForCieId, shownOutside } from "@/platform/links";
import { confirmIdentity } from "@/platform/loginSession";
import { pushState } from "@/platform/push";
import { wake } from "@/platform/simulated/phone";
import { BrowserPage, SystemWindow } from "./Browser";
import { CardAppWindow } from "./Dialogs";
import { useSystem } from "./useSystem";

const isWebPage = (url: string) => /^https?:/i.test(url);

const Switch = ({
  label,
  isOn,
  onChange
}: {
  label: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
}) => (
  <label>
    <input type="checkbox" checked={isOn} onChange={({ target }) => onChange(target.checked)} />
    {label}
  </label>
);

const AppSettings = () => {
  const { texts } = useSystem();
  const { isAllowed } = useSection(pushState);
  const { permission } = useSection(cameraState);
  const calendar = useSection(calendarState);
  return (
    <>
      <Switch
        label={texts.allowNotifications}
        isOn={isAllowed}
        onChange={isOn => pushState.update(state => ({ ...state, isAllowed: isOn }))}
      />
      <Switch label={texts.allowCamera} isOn={permission === "granted"} onChange={allowCamera} />
      <Switch
        label={texts.allowCalendar}
        isOn={calendar.permission === "authorized"}
        onChange={isOn =>
          calendarState.set({ ...calendar, permission: isOn ? "authorized" : "denied" })
        }
      />
    </>
  );
};

/** A login that began in the app, and goes on there by a link. */
const CieIdLogin = ({ url }: { url: string }) => {
  const [hasFailed, setFailed] = useState(false);
  const confirm = () =>
    confirmIdentity(url, identityCard.get().citizen).then(followLink, () => setFailed(true));
  return (
    <CardAppWindow
      onAnswer={answer => (answer === "confirm" ? confirm() : wake())}
      hasFailed={hasFailed}
    />
  );
};

export const Outside = ({ url }: { url: string }) => {
  const { texts } = useSystem();
  // however the citizen leaves it, it isn't there the next time
  useEffect(() => () => shownOutside.update(shown => (shown === url ? undefined : shown)), [url]);
  if (isForCieId(url)) {
    return <CieIdLogin url={url} />;
  }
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
