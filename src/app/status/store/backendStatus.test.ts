import * as O from "fp-ts/Option";
import type { BackendStatus } from "@/api/content/backendStatus";
import { rootReducer } from "@/app/root/reducer";
import { changeSettings } from "@/platform/simulated/phone";
import {
  isBackendServicesStatusOffSelector,
  isPropertyWithMinAppVersionEnabled
} from "./backendStatus";
import { backendStatusLoadSuccess } from "./backendStatusActions";

const from = (android: string, ios = android) => ({ min_app_version: { android, ios } });
const [held, later] = ["0.0.1", "99.0.0"];

/** The switch of a feature whose build is `[on, with its part on]`. */
const isOn = (property: object | undefined, [main, part]: readonly [boolean, boolean?]) =>
  isPropertyWithMinAppVersionEnabled({
    backendStatus: O.some({ config: { fims: property } } as unknown as BackendStatus), // nothing else is read
    mainLocalFlag: main,
    configPropertyName: "fims",
    ...(part !== undefined && { optionalLocalFlag: part, optionalConfig: "part" })
  });

it.each([
  ["this version has", from(held), true],
  ["a later version has", from(later), false],
  ["only another system's app has", from(later, held), false],
  ["is switched off for all", from("0"), false],
  ["is switched off for all", from("0.0.0"), false],
  ["nobody can read", from("soon"), false],
  ["has no minimum", {}, false],
  ["isn't named", undefined, false]
])("a feature that %s: %j", (_, property, expected) => {
  changeSettings({ os: "android" });
  expect([isOn(property, [true]), isOn(property, [false])]).toEqual([expected, false]);
});

it("a part of a feature is on when the feature is, the part is, and the build has both", () => {
  changeSettings({ os: "android" });
  const both = { ...from(held), part: from(held) };
  expect([
    isOn(both, [true, true]),
    isOn(both, [true, false]),
    isOn(both, [false, true]),
    isOn({ ...both, part: from(later) }, [true, true]),
    isOn({ ...both, ...from(later) }, [true, true])
  ]).toEqual([true, false, false, false, false]);
});

it("the app closes once two documents in a row say that the systems are down", () => {
  const told = [false, true, false, false, false, true];
  let state = rootReducer(undefined, { type: "start" });
  const isClosed = told.map(is_alive => {
    state = rootReducer(state, backendStatusLoadSuccess({ is_alive } as BackendStatus));
    return isBackendServicesStatusOffSelector(state);
  });
  expect(isClosed).toEqual([false, false, false, true, true, false]);
});
