import { useEffect, useState } from "react";

const SECOND = 1000;

/** The phone's time, which may differ from the computer's. */
export const useClock = () => {
  const [now, setNow] = useState(() => Date.now());
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), SECOND);
    return () => clearInterval(timer);
  }, []);
  return new Date(now);
};

export const shortTime = (time: Date) =>
  `${time.getHours()}:${String(time.getMinutes()).padStart(2, "0")}`;
