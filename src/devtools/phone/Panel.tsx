/** Plain controls for what a person does to a phone outside of the app. */
import { type ReactNode, useSyncExternalStore } from "react";
import type { Section } from "@/platform/simulated/phone";
import type { OS } from "@/platform/types";
import type { PhoneControls } from "./controls";

const useSection = <T,>(section: Section<T>) =>
  useSyncExternalStore(section.subscribe, section.get, section.get);

const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <fieldset>
    <legend>{title}</legend>
    <div className="row">{children}</div>
  </fieldset>
);

interface PressProps {
  onPress: () => void;
  children: string;
  isOn?: boolean;
}
const Press = ({ onPress, children, isOn }: PressProps) => (
  <button type="button" aria-pressed={isOn} onClick={onPress}>
    {children}
  </button>
);

const insetsOf: Record<OS, { top: number; right: number; bottom: number; left: number }> = {
  android: { top: 24, right: 0, bottom: 24, left: 0 },
  ios: { top: 47, right: 0, bottom: 34, left: 0 }
};

const System = ({ phone, onReload }: { phone: PhoneControls; onReload: () => void }) => {
  const { os, fontScale, languages } = useSection(phone.settings);
  const choose = (next: OS) => {
    phone.changeSettings({ os: next, insets: insetsOf[next] });
    onReload();
  };
  return (
    <Group title="System">
      <Press isOn={os === "android"} onPress={() => choose("android")}>
        Android
      </Press>
      <Press isOn={os === "ios"} onPress={() => choose("ios")}>
        iOS
      </Press>
      <select
        aria-label="Language of the phone"
        value={languages[0]}
        onChange={event => {
          phone.changeSettings({ languages: [event.target.value] });
          onReload();
        }}
      >
        <option value="it-IT">Italiano</option>
        <option value="en-GB">English</option>
        <option value="de-DE">Deutsch</option>
      </select>
      <select
        aria-label="Text size"
        value={fontScale}
        onChange={event => {
          phone.changeSettings({ fontScale: Number(event.target.value) });
          onReload();
        }}
      >
        <option value={1}>Text 100%</option>
        <option value={1.3}>Text 130%</option>
        <option value={2}>Text 200%</option>
      </select>
    </Group>
  );
};

const MINUTE = 60_000;

const Use = ({ phone }: { phone: PhoneControls }) => {
  const { appState, isAsleep } = useSection(phone.activity);
  const { isOnline, clockOffset } = useSection(phone.settings);
  return (
    <Group title="In the hand">
      <Press
        isOn={appState === "background" && !isAsleep}
        onPress={() => phone.moveAppTo("background")}
      >
        To the background
      </Press>
      <Press isOn={isAsleep} onPress={phone.sleep}>
        Lock the phone
      </Press>
      <Press onPress={phone.wake}>Back to the app</Press>
      <Press isOn={!isOnline} onPress={() => phone.changeSettings({ isOnline: !isOnline })}>
        No network
      </Press>
      <Press
        isOn={clockOffset < 0}
        onPress={() => phone.changeSettings({ clockOffset: clockOffset < 0 ? 0 : -60 * MINUTE })}
      >
        Clock an hour back
      </Press>
    </Group>
  );
};

const Identity = ({ phone }: { phone: PhoneControls }) => {
  const { pin, triesLeft } = useSection(phone.identityCard);
  const isPromptOpen = useSection(phone.biometricPrompt) !== undefined;
  const isReading = useSection(phone.isReading);
  return (
    <Group title="Identity card and fingerprint">
      <Press isOn={isReading} onPress={() => void phone.holdCard("identityCard")}>
        Hold the identity card
      </Press>
      <Press onPress={() => void phone.holdCard("otherCard")}>Another card</Press>
      <Press onPress={() => void phone.holdCard("lostCard")}>Take it away early</Press>
      <Press isOn={isPromptOpen} onPress={() => phone.answerBiometricPrompt("match")}>
        Right finger
      </Press>
      <Press onPress={() => phone.answerBiometricPrompt("fail")}>Wrong finger</Press>
      <output>
        Card PIN {pin}, {triesLeft} tries left
      </output>
    </Group>
  );
};

const deliver = (phone: PhoneControls) => {
  const id = window.prompt("Identifier of the message");
  if (id) {
    phone.deliverNotification({
      title: "Zelvo",
      message: "Hai ricevuto un nuovo messaggio",
      payload: { message_id: id }
    });
  }
};

const Outside = ({ phone }: { phone: PhoneControls }) => {
  const opened = useSection(phone.openedLinks).at(-1);
  const isSecure = useSection(phone.isWindowSecure);
  return (
    <Group title="From outside">
      <Press onPress={() => deliver(phone)}>Send a notification</Press>
      <Press
        onPress={() => {
          const url = window.prompt("Address", "zelvoit://main/messages");
          if (url) {
            phone.deliverLink(url);
          }
        }}
      >
        Open a link
      </Press>
      {opened !== undefined && <output>Opened outside: {opened}</output>}
      {isSecure && <output>Screenshots are blocked</output>}
    </Group>
  );
};

const faults = {
  Slow: { path: "/api/*", kind: "slow", delayMs: 12_000 },
  "401": { path: "/api/*", kind: "status", status: 401, times: 1 },
  "500": { path: "/api/*", kind: "status", status: 500 },
  Offline: { path: "/*", kind: "offline" }
};

const post = (path: string, body?: object) =>
  fetch(path, {
    method: "POST",
    headers: { "Content-Type": "application/json" },
    body: JSON.stringify(body ?? {})
  });

const Backends = () => (
  <Group title="Backends">
    {Object.entries(faults).map(([name, fault]) => (
      <Press key={name} onPress={() => void post("/__control/faults", fault)}>
        {name}
      </Press>
    ))}
    <Press onPress={() => void fetch("/__control/faults", { method: "DELETE" })}>Healthy</Press>
    <Press onPress={() => void post("/__control/reset")}>Start over</Press>
  </Group>
);

export const Panel = ({ phone, onReload }: { phone: PhoneControls; onReload: () => void }) => (
  <aside className="desk-panel" aria-label="Around the phone">
    <header>
      <h1>Around the phone</h1>
      <p>What happens to a phone, but not on its screen.</p>
    </header>
    <System phone={phone} onReload={onReload} />
    <Use phone={phone} />
    <Identity phone={phone} />
    <Outside phone={phone} />
    <Backends />
    <Group title="This phone">
      <Press onPress={onReload}>Restart the app</Press>
      <Press
        onPress={() => {
          void phone.resetPhone().then(onReload);
        }}
      >
        Factory reset
      </Press>
    </Group>
  </aside>
);
