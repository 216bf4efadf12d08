/**
 * The browser's page: a phone, and what one can do around it. The phone is a page of its own, so that the
 * app measures the phone, not the browser, and its layers stay within.
 */
import { useCallback, useEffect, useState, useSyncExternalStore } from "react";
import type { PhoneControls } from "@/devtools/phone/controls";
import { deskStyle } from "./deskStyle";
import { Panel } from "./Panel";
import { type PhoneSize, phoneSizes } from "./phoneSizes";

/** the device's edge and some air around it */
const AROUND = 72;

const onResize = (listener: () => void) => {
  window.addEventListener("resize", listener);
  return () => window.removeEventListener("resize", listener);
};
const useWindowHeight = () => useSyncExternalStore(onResize, () => window.innerHeight);

/** A low window gets a somewhat shorter phone, a very low one shows it smaller. */
const shownSize = (size: PhoneSize, windowHeight: number) => {
  const { width, height, lowest } = phoneSizes[size];
  const room = windowHeight - AROUND;
  const shown = Math.min(height, Math.max(lowest, room));
  return { width, height: shown, zoom: Math.min(1, room / shown) };
};

export const Desk = () => {
  const [phone, setPhone] = useState<PhoneControls>();
  const [size, setSize] = useState<PhoneSize>("everyday");
  const [isPanelOpen, setPanelOpen] = useState(false);
  const [name, setName] = useState<string>();
  const frame = useCallback((element: HTMLIFrameElement | null) => {
    const onReady = () => setPhone(element?.contentWindow?.simulatedPhone);
    element?.addEventListener("phoneready", onReady);
    return () => element?.removeEventListener("phoneready", onReady);
  }, []);

  useEffect(() => {
    const tell = () => setName(phone?.settings.get().os);
    tell();
    return phone?.settings.subscribe(tell);
  }, [phone]);

  return (
    <main className={isPanelOpen ? "desk open" : "desk"}>
      <style>{deskStyle}</style>
      <div className="desk-phone" data-os={name} style={shownSize(size, useWindowHeight())}>
        <iframe ref={frame} title="Phone" src="/?phone" />
        <div className="desk-edge" />
      </div>
      <button
        type="button"
        className="desk-handle"
        aria-expanded={isPanelOpen}
        onClick={() => setPanelOpen(!isPanelOpen)}
      >
        {isPanelOpen ? "Back to the phone" : "Around the phone"}
      </button>
      {phone && <Panel phone={phone} size={size} onResize={setSize} />}
    </main>
  );
};
