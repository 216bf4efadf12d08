import { useEffect, useRef } from "react";
import { isDevEnv } from "@/app/config/environment";
import { isDebugModeEnabledSelector } from "@/app/store/debug";
import { setDebugModeEnabled } from "@/app/store/debugActions";
import { ZelvoToast } from "@/design/toasts";
import { I18n } from "@/i18n/engine";
import { useZelvoStore } from "@/ui/hooks/store";

const TAPS = 5;
const PAUSE_MS = 2000;

/** Five taps, none long after the one before, switch the developer mode on. */
export const useDeveloperModeTaps = () => {
  const { dispatch, getState } = useZelvoStore();
  const taps = useRef(0);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);
  return () => {
    clearTimeout(pause.current);
    if (isDevEnv || isDebugModeEnabledSelector(getState())) {
      return;
    }
    taps.current += 1;
    if (taps.current < TAPS) {
      pause.current = setTimeout(() => {
        taps.current = 0;
      }, PAUSE_MS);
      return;
    }
    taps.current = 0;
    dispatch(setDebugModeEnabled(true));
    ZelvoToast.show(I18n.t("profile.main.developerModeOn"));
  };
};
