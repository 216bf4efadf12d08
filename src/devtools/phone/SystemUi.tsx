/** What the simulated phone's own system draws over the app. */
import { type ReactNode, useEffect, useState } from "react";
import { createPortal } from "react-dom";
import { browserSession, cieIdAppRequest } from "@/platform/loginSession";
import { shareSheetState } from "@/platform/share";
import { alerts } from "@/platform/simulated/alerts";
import { biometricPrompt } from "@/platform/simulated/biometricPrompt";
import { activity, settings } from "@/platform/simulated/phone";
import { Bars } from "./system/Bars";
import { Browser } from "./system/Browser";
import { closeTopmost } from "./system/back";
import { Alerts, BiometricPrompt, CardApp, ShareSheet } from "./system/Dialogs";
import { Banner, HomeScreen } from "./system/HomeScreen";
import { systemStyle } from "./systemStyle";
import { useSection } from "./useSection";

/** what had the keyboard in the app before the system took it */
let focusedBelow: HTMLElement | undefined;

/** Beside the app's own layers in the page, and above them all. */
const createHost = () => {
  const host = document.createElement("div");
  host.className = "system";
  host.addEventListener("focusin", ({ relatedTarget: before }) => {
    if (before instanceof HTMLElement && !host.contains(before)) {
      focusedBelow = before;
    }
  });
  document.body.append(host);
  return host;
};

/** While the system covers the app, nothing of it can be reached, its open modals included. */
const useCover = (host: HTMLElement, isCovered: boolean) => {
  useEffect(() => {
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
      focusedBelow?.focus({ preventScroll: true });
    };
  }, [host, isCovered]);
};

const useEscape = () => {
  useEffect(() => {
    const onKeyDown = ({ key }: KeyboardEvent) => {
      if (key === "Escape") {
        closeTopmost();
      }
    };
    window.addEventListener("keydown", onKeyDown);
    return () => window.removeEventListener("keydown", onKeyDown);
  }, []);
};

const Layer = ({ host, children }: { host: HTMLElement; children: ReactNode }) =>
  createPortal(children, host);

export const SystemUi = () => {
  const [host] = useState(createHost);
  const { os, languages } = useSection(settings);
  const isAway = useSection(activity).appState !== "active";
  const open = [
    useSection(alerts).length > 0,
    useSection(biometricPrompt) !== undefined,
    useSection(shareSheetState) !== undefined,
    useSection(browserSession) !== undefined,
    useSection(cieIdAppRequest) !== undefined
  ];
  useCover(host, isAway || open.includes(true));
  useEscape();
  useEffect(() => {
    host.dataset.os = os;
    host.lang = languages[0] ?? "it";
  }, [host, os, languages]);
  return (
    <Layer host={host}>
      <style>{systemStyle}</style>
      <Browser />
      <CardApp />
      <ShareSheet />
      <Alerts />
      <BiometricPrompt />
      {isAway ? <HomeScreen /> : <Banner />}
      <Bars />
    </Layer>
  );
};
