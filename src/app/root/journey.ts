import { NavigationService } from "@/navigation/service/NavigationService";
import { appProcess } from "@/platform/appProcess";
import { appState } from "@/platform/appState";

/** Nothing is typed or under way on the first screens. */
export const isAtRest = () => NavigationService.getCurrentState()?.routes.length === 1;

/**
 * A phone's script keeps the time zone of its start, and tells wrong hours after a journey. Left at rest, the app
 * ends then, as the system ends apps too, and is right when it is opened again.
 */
export const endAfterJourney = () => {
  const known = appProcess.timeZone();
  appState.onChange(state => {
    if (state === "background" && appProcess.timeZone() !== known && isAtRest()) {
      appProcess.endUnseen();
    }
  });
};
