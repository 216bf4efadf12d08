import type { Settings } from "./settings";

const load = (settings: Settings): typeof import("./index") => {
  let config: typeof import("./index") | undefined;
  globalThis.ZELVO_CONFIG = settings;
  jest.isolateModules(() => {
    config = require("./index");
  });
  globalThis.ZELVO_CONFIG = undefined;
  return config!;
};

// the test run sets a time-out of its own
beforeAll(() => {
  delete process.env.EXPO_PUBLIC_FETCH_TIMEOUT_MS;
});

it.each<[keyof typeof import("./index"), Settings, unknown]>([
  ["fetchTimeout", { FETCH_TIMEOUT_MS: "20000" }, 20_000],
  ["fetchTimeout", { FETCH_TIMEOUT_MS: "12ms" }, 12],
  ["fetchTimeout", { FETCH_TIMEOUT_MS: "soon" }, 8000],
  ["fetchTimeout", {}, 8000],
  ["zendeskEnabled", { ZENDESK_ENABLED: "YES" }, true],
  ["zendeskEnabled", { ZENDESK_ENABLED: "yes" }, false],
  ["privacyUrl", { PRIVACY_URL: "" }, ""],
  [
    "unsupportedDeviceLearnMoreUrl",
    { UNSUPPORTED_DEVICE_LEARN_MORE_URL: "", WEBSITE_URL: "https://web.test" },
    "https://web.test/faq/#n1_15"
  ],
  [
    "EMAIL_ALREADY_TAKEN",
    { WEBSITE_URL: "https://web.test" },
    "https://web.test/problems/email-already-taken"
  ],
  [
    "POSTE_DATAMATRIX_SCAN_PREFERRED_PSPS",
    { POSTE_DATAMATRIX_SCAN_PREFERRED_PSPS_CSL: " B , ,A" },
    ["B", "A"]
  ],
  ["POSTE_DATAMATRIX_SCAN_PREFERRED_PSPS", { POSTE_DATAMATRIX_SCAN_PREFERRED_PSPS_CSL: "" }, []],
  ["POSTE_DATAMATRIX_SCAN_PREFERRED_PSPS", {}, undefined],
  ["varekTestToken", { VAREK_API_TEST_TOKEN: "" }, undefined],
  ["defaultPin", { DEFAULT_PIN: "908817" }, undefined]
])("%s of %j is %j", (name, settings, expected) => {
  expect(load(settings)[name]).toEqual(expected);
});

it("takes what the build's environment says where the server says nothing", () => {
  process.env.EXPO_PUBLIC_API_URL_PREFIX = "https://built.test";
  expect(load({}).apiUrlPrefix).toBe("https://built.test");
  expect(load({ API_URL_PREFIX: "https://served.test" }).apiUrlPrefix).toBe("https://served.test");
  delete process.env.EXPO_PUBLIC_API_URL_PREFIX;
});
