/** What the simulated phone's own system draws over the app. */
import { type ReactNode, useEffect, useState } from "react";
import { createPortal } from "react-dom";
import { useSection } from "@/devtools/phone/useSection";
import { cameraPrompt } from "@/platform/camera";
import { restPressedSpot } from "@/platform/hastyPresses";
import { shownOutside } from "@/platform/links";
import { browserSession, cieIdAppRequest, isPageInFront } from "@/platform/loginSession";
import { announcements } from "@/platform/screenReader";
import { shareSheetState } from "@/platform/share";
import { alerts } from "@/platform/simulated/alerts";
import { biometricPrompt } from "@/platform/simulated/biometricPrompt";
import { withoutScrollbars } from "@/platform/simulated/pageFrame";
import { activity, moveAppTo, settings } from "@/platform/simulated/phone";
import { deskScreen } from "@/platform/supportDesk";
import { useLanguage } from "@/ui/hooks/useLanguage";
import { Bars } from "./Bars";
import { Browser } from "./Browser";
import { goBack } from "./back";
import { Alerts, BiometricPrompt, CameraPrompt, CardApp, ShareSheet } from "./Dialogs";
import { Banner, HomeScreen } from "./HomeScreen";
import { Outside } from "./Outside";
import { SupportDesk } from "./SupportDesk";
import { systemStyle } from "./systemStyle";

/** Beside the app's own layers in the page, and above them all. */
const createHost = () => {
  const host = document.createElement("div");
  host.className = "system";
  // a window of the app would at once take the focus back
  const keepFocus = (event: FocusEvent) => {
    if (event.target instanceof Node && host.contains(event.target)) {
      event.stopPropagation();
    }
  };
  window.addEventListener("focus", keepFocus, { capture: true });
  document.body.append(host);
  return host;
};

/** While the system covers the app, nothing of it can be reached, its open modals included. */
const useCover = (host: HTMLElement, isCovered: boolean) => {
  useEffect(() => {
    restPressedSpot();
    if (!isCovered) {
      return;
    }
    const below = [...document.body.children].filter(
      (child): child is HTMLElement =>
        child instanceof HTMLElement && child !== host && !child.inert
    );
    for (const layer of below) {
      layer.inert = true;
    }
    return () => {
      for (const layer of below) {
        layer.inert = false;
      }
    };
  }, [host, isCovered]);
};

const useEscape = () => {
  useEffect(() => {
    const gone = new AbortController();
    const onKeyDown = ({ key, repeat }: KeyboardEvent) => {
      if (key === "Escape" && !repeat) {
        goBack();
      }
    };
    // else the same press would go on to close the app's windows
    const onKeyUp = (event: KeyboardEvent) => {
      if (event.key === "Escape" && event.isTrusted) {
        event.stopPropagation();
      }
    };
    // in the capture phase, since fields stop these events
    window.addEventListener("keydown", onKeyDown, { signal: gone.signal, capture: true });
    window.addEventListener("keyup", onKeyUp, { signal: gone.signal, capture: true });
    return () => gone.abort();
  }, []);
};

const HEARD_MS = 10_000;

/** What the app says to a screen reader. Once heard, it is gone: nobody meets it again while reading. */
const Voice = () => {
  const said = useSection(announcements);
  // by which a reader chooses its voice for the app
  const language = useLanguage();
  useEffect(() => {
    const timer = setTimeout(() => said.length > 0 && announcements.update(() => []), HEARD_MS);
    return () => clearTimeout(timer);
  }, [said]);
  return (
    <div className="system-voice" aria-live="polite" lang={language}>
      {said.map(({ id, text }) => (
        <p key={id}>{text}</p>
      ))}
    </div>
  );
};

const Layer = ({ host, children }: { host: HTMLElement; children: ReactNode }) =>
  createPortal(children, host);

export const SystemUi = () => {
  const [host] = useState(createHost);
  const { os, languages } = useSection(settings);
  const appLanguage = useLanguage();
  const now = useSection(activity);
  const isAway = now.appState !== "active";
  const open = [
    useSection(alerts).length > 0,
    useSection(biometricPrompt) !== undefined,
    useSection(cameraPrompt),
    useSection(shareSheetState) !== undefined,
    isPageInFront(useSection(browserSession), now),
    useSection(cieIdAppRequest) !== undefined,
    useSection(deskScreen) !== undefined
  ];
  useCover(host, isAway || open.includes(true));
  useEscape();
  const outside = useSection(shownOutside);
  useEffect(() => {
    if (outside !== undefined) {
      moveAppTo("background");
    }
  }, [outside]);
  useEffect(() => {
    host.dataset.os = os;
    host.lang = languages[0] ?? "it";
    document.documentElement.lang = appLanguage;
  }, [host, os, languages, appLanguage]);
  return (
    <Layer host={host}>
      <style>{withoutScrollbars + systemStyle}</style>
      <Voice />
      <SupportDesk />
      <Browser />
      <CardApp />
      <ShareSheet />
      <Alerts />
      <BiometricPrompt />
      <CameraPrompt />
      {!isAway && <Banner />}
      {isAway && (outside === undefined ? <HomeScreen /> : <Outside key={outside} url={outside} />)}
      <Bars />
    </Layer>
  );
};
