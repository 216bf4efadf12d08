/** What the app opened outside of itself: a web page, another app or the phone's settings. */
import { useEffect } from "react";
import { useSection } from "@/devtools/phone/useSection";
import { answerCameraPrompt, cameraState } from "@/platform/camera";
import { APP_SETTINGS, shownOutside } from "@/platform/links";
import { arePhotosOpen, openPhotos, permissionState } from "@/platform/permissions";
import { pushState } from "@/platform/push";
import { wake } from "@/platform/simulated/phone";
import { BrowserPage, SystemWindow } from "./Browser";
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
  useSection(permissionState);
  return (
    <>
      <Switch
        label={texts.allowNotifications}
        isOn={isAllowed}
        onChange={isOn => pushState.update(state => ({ ...state, isAllowed: isOn }))}
      />
      <Switch
        label={texts.allowCamera}
        isOn={permission === "granted"}
        onChange={answerCameraPrompt}
      />
      <Switch label={texts.allowPhotos} isOn={arePhotosOpen()} onChange={openPhotos} />
    </>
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
