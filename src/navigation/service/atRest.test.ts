import { NavigationService } from "@/navigation/service/NavigationService";
import { isAtRest } from "./atRest";

type Open = ReadonlyArray<string | Open>;
const routesOf = (open: Open): unknown =>
  open.map(name => (typeof name === "string" ? { name } : { state: { routes: routesOf(name) } }));

it.each<[string, Open, boolean]>([
  ["on the first screens", ["MAIN"], true],
  ["while a payment is open", ["MAIN", "PAYMENT"], false],
  ["in the middle of a login", [["LANDING", "PROVIDERS"]], false]
])("%s", (_, names, isResting) => {
  const state = { routes: routesOf(names) };
  jest.spyOn(NavigationService, "getCurrentState").mockReturnValue(state as never);
  expect(isAtRest()).toBe(isResting);
});
