/** What one sees while the app isn't on the screen, and how notifications show. */
import { useEffect, useState } from "react";
import { openApp, openNotification } from "@/devtools/phone/appLife";
import { useSection } from "@/devtools/phone/useSection";
import { type Notice, notices } from "@/platform/push";
import { activity } from "@/platform/simulated/phone";
import { shortTime, useClock } from "./Clock";
import { useSystem } from "./useSystem";

const Note = ({ notice }: { notice: Notice }) => (
  <button type="button" className="system-note" onClick={() => openNotification(notice.id)}>
    <b>{notice.title}</b>
    {notice.message}
  </button>
);

const BANNER_MS = 6000;

/** Over the app, only what has just come, for a moment. */
export const Banner = () => {
  const newest = useSection(notices).at(-1);
  const [gone, setGone] = useState(newest?.id);
  useEffect(() => {
    const timer = setTimeout(() => setGone(newest?.id), BANNER_MS);
    return () => clearTimeout(timer);
  }, [newest]);
  const { insets } = useSystem();
  return (
    newest &&
    newest.id !== gone && (
      <div className="system-banner" style={{ top: insets.top + 8 }} role="status">
        <Note notice={newest} />
      </div>
    )
  );
};

export const HomeScreen = () => {
  const { isAsleep } = useSection(activity);
  const { insets, language, texts } = useSystem();
  const now = useClock();
  return (
    <section
      className={isAsleep ? "system-home asleep" : "system-home"}
      style={{ paddingTop: insets.top + 32, paddingBottom: insets.bottom + 24 }}
      aria-label={texts.home}
    >
      <time>{shortTime(now)}</time>
      <p>{now.toLocaleDateString(language, { weekday: "long", day: "numeric", month: "long" })}</p>
      <div className="system-notes">
        {useSection(notices)
          .slice(-4)
          .map(notice => (
            <Note key={notice.id} notice={notice} />
          ))}
      </div>
      {isAsleep ? (
        <button type="button" className="system-wake" onClick={openApp}>
          {texts.wake}
        </button>
      ) : (
        <button type="button" className="system-app" onClick={openApp}>
          <img src="/icon.svg" alt="" />
          Zelvo
        </button>
      )}
    </section>
  );
};
