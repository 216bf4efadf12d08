import * as O from "fp-ts/Option";
import type { GlobalState } from "@/app/root/state";
import { statusMessageByRouteSelector } from "./sections";

const message = { "it-IT": "Torniamo presto", "en-EN": "Back soon" };
const notice = (...routes: ReadonlyArray<string>) => ({ routes, level: "normal", message });
const home = notice("HOME");
const both = notice("CARD", "HOME");

const stateWith = (statusMessages: unknown) =>
  ({
    navigation: { currentRoute: "HOME" },
    backendStatus: { status: O.some({ statusMessages }) }
  }) as unknown as GlobalState; // the selector reads these branches only

it.each([
  ["the screen that shows", undefined, [home, both]],
  ["another one", "CARD", [both]],
  ["one without", "PROFILE", []]
])("tells the notices for %s, in the document's order", (_, route, expected) => {
  const state = stateWith({ items: [home, notice("LOGIN"), both] });
  expect(statusMessageByRouteSelector(route)(state)).toEqual(expected);
});

it("tells nothing where the document has none", () => {
  expect(statusMessageByRouteSelector()(stateWith(undefined))).toBeUndefined();
});
