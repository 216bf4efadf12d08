/** The browser's page: a phone, and what one can do around it. */
import { useRef, useState } from "react";
import type { PhoneControls } from "./controls";
import { deskStyle } from "./deskStyle";
import { Panel } from "./Panel";

const POLL_MS = 50;

export const Desk = () => {
  const frame = useRef<HTMLIFrameElement>(null);
  const [phone, setPhone] = useState<PhoneControls>();
  const size = { width: 390, height: Math.min(844, Math.max(568, window.innerHeight - 72)) };

  /** The phone's script starts a little after its page has loaded. */
  const connect = () => {
    const controls = frame.current?.contentWindow?.simulatedPhone;
    if (controls) {
      setPhone(controls);
    } else {
      setTimeout(connect, POLL_MS);
    }
  };

  return (
    <main className="desk">
      <style>{deskStyle}</style>
      <div className="desk-phone">
        <iframe ref={frame} title="Phone" src="/?phone" style={size} onLoad={connect} />
      </div>
      {phone && (
        <Panel
          phone={phone}
          onReload={() => {
            setPhone(undefined);
            frame.current?.contentWindow?.location.reload();
          }}
        />
      )}
    </main>
  );
};
