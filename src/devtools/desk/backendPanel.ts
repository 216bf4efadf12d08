/** What the local backends let a person see and do. They say it themselves; here it's only shown. */
import { useCallback, useEffect, useState } from "react";
import type { PanelAnswer, PanelPress } from "@/../backends/lib/panel";

/** The app, too, changes what there is to see. */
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

export const useBackendPanel = (onAnswer: (answer: PanelAnswer) => void) => {
  const [sections, setSections] = useState<PanelAnswer["sections"]>([]);
  const show = useCallback(
    (answer: PanelAnswer | undefined) => answer && setSections(answer.sections),
    []
  );
  useEffect(() => {
    const refresh = () => void ask().then(show);
    refresh();
    const timer = setInterval(refresh, REFRESH_MS);
    return () => clearInterval(timer);
  }, [show]);
  const press = async (made: PanelPress) => {
    const answer = await ask(made);
    show(answer);
    if (answer) {
      onAnswer(answer);
    }
  };
  return { sections, press };
};
