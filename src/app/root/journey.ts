import { NavigationService } from "@/navigation/service/NavigationService";
import { appProcess } from "@/platform/appProcess";
import { appState } from "@/platform/appState";

interface Place {
  readonly type?: string;
  readonly routes: ReadonlyArray<{ readonly state?: Place }>;
}
const isFirstScreen = ({ type, routes }: Place): boolean =>
  type === "tab" ||
  (routes.length === 1 && routes.every(({ state }) => !state || isFirstScreen(state)));

/** Nothing is typed or under way on the first screens, behind the tabs and before the login. */
export const isAtRest = () => {
  const state = NavigationService.getCurrentState();
  return state !== undefined && isFirstScreen(state);
};

/**
 * A phone's script keeps the time zone of its start, and tells wrong hours when it is opened after a journey. Left at
 * rest, the app ends then, as the system ends apps too, and is right from the next opening on.
 */
export const endAfterJourney = () => {
  const known = appProcess.timeZone();
  appState.onChange(state => {
    if (state === "background" && appProcess.timeZone() !== known && isAtRest()) {
      appProcess.endUnseen();
    }
  });
};
