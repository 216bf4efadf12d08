import { NavigationService } from "@/navigation/service/NavigationService";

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
