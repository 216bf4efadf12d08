import { expo } from "../../app.json";
import { isVersionSupported } from "./versions";

it.each([
  ["2.3.0", "2.3.0", true],
  ["2.3.1", "2.3.0", false],
  ["2.10.0", "2.9.9", false],
  ["2.3", "2.3.0", true],
  ["2.3.0.5", "2.3.0.4", false],
  ["2.3.0.5", "2.3.0.5", true],
  ["2.3.0.5", "2.3.0", true],
  ["2.3.0", "2.3.0.1", true],
  ["2.3.1.0", "2.3.0.9", false],
  ["", "1.0.0", true],
  ["1.2.3.4.5", "1.0.0", true],
  ["1.2.x", "1.0.0", true],
  ["01.2.3", "1.0.0", true],
  [undefined, "1.0.0", true]
])("a minimum of %s against %s: %s", (minimum, current, expected) => {
  expect(isVersionSupported(minimum, current)).toBe(expected);
});

it.each([
  ["android", expo.version, "market://details?id=it.zelvo.app"],
  ["ios", `${expo.version}.1`, "itms-apps://apps.apple.com/app/id7"]
] as const)("on %s the app is version %s, and newer ones are at %s", (os, version, store) => {
  globalThis.ZELVO_CONFIG = { APP_STORE_ID: "7" };
  jest.isolateModules(() => {
    const phone: typeof import("@/platform/simulated/phone") = require("@/platform/simulated/phone");
    phone.settings.update(settings => ({ ...settings, os }));
    const { getAppVersion, storeUrl }: typeof import("./versions") = require("./versions");
    expect([getAppVersion(), storeUrl]).toEqual([version, store]);
  });
  globalThis.ZELVO_CONFIG = undefined;
});
