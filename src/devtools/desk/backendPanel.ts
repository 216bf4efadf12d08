/** What the local backends let a person see and do. They say it themselves; here it's only shown. */
import { useCallback, useEffect, useState } from "react";
import type { PanelAnswer, PanelPress } from "@/../backends/lib/panel";
import type { PhoneControls } from "@/devtools/phone/controls";

/** asked for again and again, since the app changes the backends, too */
const REFRESH_MS = 1000;

const ask = async (press?: PanelPress): Promise<PanelAnswer | undefined> => {
  const answer = await fetch(
    "/__control/panel",
    press && {
      method: "POST",
      headers: { "Content-Type": "application/json" },
      body: JSON.stringify(press)
    }
  ).catch(() => undefined);
  return answer?.ok ? answer.json() : undefined;
};

/** False when they can't be reached. */
export const resetBackends = () =>
  fetch("/__control/reset", { method: "POST" }).then(
    ({ ok }) => ok,
    () => false
  );

/** Lets the phone do its part, and says what can't be seen there. */
const follow = (phone: PhoneControls, { notification, restart, said }: PanelAnswer) => {
  const isSilent = notification && !phone.deliverNotification(notification);
  if (restart) {
    void phone.restartApp();
  }
  return [said, isSilent && "Notifications are off."].filter(Boolean).join(" ");
};

export const useBackendPanel = (phone: PhoneControls) => {
  const [sections, setSections] = useState<PanelAnswer["sections"]>([]);
  /** to the last press */
  const [answer, setAnswer] = useState<{ to: PanelPress; text: string }>();
  const show = useCallback(
    (shown: PanelAnswer | undefined) => shown && setSections(shown.sections),
    []
  );
  useEffect(() => {
    const refresh = () => void ask().then(show);
    refresh();
    const timer = setInterval(refresh, REFRESH_MS);
    return () => clearInterval(timer);
  }, [show]);
  /** `sign`: what to say where nothing else shows that it's done */
  const press = async (to: PanelPress, sign = "") => {
    // emptied first: only so does a screen reader read the same answer again
    setAnswer(undefined);
    const shown = await ask(to);
    show(shown);
    const text = shown ? follow(phone, shown) : "The backends can't be reached.";
    setAnswer({ to, text: text || sign });
  };
  return { sections, answer, press, forgetAnswer: () => setAnswer(undefined) };
};
export type BackendPanel = ReturnType<typeof useBackendPanel>;
