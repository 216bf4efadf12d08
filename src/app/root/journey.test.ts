import { NavigationService } from "@/navigation/service/NavigationService";
import { hasEndedUnseen, phoneTimeZone } from "@/platform/appProcess";
import { moveAppTo, resetPhone } from "@/platform/simulated/phone";
import { endAfterJourney } from "./journey";

afterEach(resetPhone);

it.each([
  ["ends after a journey", "America/New_York", ["MAIN"], true],
  ["goes on at home", "Europe/Rome", ["MAIN"], false],
  ["goes on while a payment is open", "America/New_York", ["MAIN", "PAYMENT"], false],
  ["goes on in the middle of a login", "America/New_York", [["LANDING", "PROVIDERS"]], false]
])("an app that is left %s", (_, zone, names, hasEnded) => {
  phoneTimeZone.set("Europe/Rome");
  endAfterJourney();
  const routesOf = (open: ReadonlyArray<string | ReadonlyArray<string>>): unknown =>
    open.map(name => (typeof name === "string" ? { name } : { state: { routes: routesOf(name) } }));
  const routes = routesOf(names);
  jest.spyOn(NavigationService, "getCurrentState").mockReturnValue({ routes } as never);
  phoneTimeZone.set(zone);
  expect(hasEndedUnseen.get()).toBe(false);
  moveAppTo("background");
  expect(hasEndedUnseen.get()).toBe(hasEnded);
});
