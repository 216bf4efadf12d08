/** Counts down, also while the app is in the background. */
import {
  createContext,
  type PropsWithChildren,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState
} from "react";
import { backgroundTimer } from "@/platform/timers";

interface Countdown {
  readonly timerCount: number;
  readonly startTimer?: () => void;
  readonly resetTimer?: () => void;
  readonly isRunning?: () => boolean;
}

const CountdownContext = createContext<Countdown>({ timerCount: 0 });

export const CountdownProvider = ({
  timerTiming,
  intervalDuration,
  children
}: PropsWithChildren<{
  timerTiming: number;
  /** milliseconds between two steps */
  intervalDuration: number;
}>) => {
  const [timerCount, setTimerCount] = useState(timerTiming);
  const interval = useRef<number | undefined>(undefined);
  const controls = useMemo(() => {
    const stop = () => {
      if (interval.current !== undefined) {
        backgroundTimer.clearInterval(interval.current);
        interval.current = undefined;
      }
    };
    return {
      stop,
      startTimer: () => {
        interval.current ??= backgroundTimer.setInterval(
          () => setTimerCount(count => Math.max(0, count - 1)),
          intervalDuration
        );
      },
      resetTimer: () => {
        stop();
        setTimerCount(timerTiming);
      },
      isRunning: () => interval.current !== undefined
    };
  }, [timerTiming, intervalDuration]);
  useEffect(() => controls.stop, [controls]);
  const value = useMemo(() => ({ ...controls, timerCount }), [controls, timerCount]);
  return <CountdownContext.Provider value={value}>{children}</CountdownContext.Provider>;
};

export const useCountdown = () => useContext(CountdownContext);
