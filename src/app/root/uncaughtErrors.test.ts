import { startCrashReports } from "@/analytics/crashReports";
import * as environment from "@/app/config/environment";
import { alerts } from "@/platform/simulated/alerts";
import { resetPhone } from "@/platform/simulated/phone";
import { raiseScriptError } from "@/platform/uncaughtErrors";
import { watchUncaughtErrors } from "./uncaughtErrors";

const mockTrack = jest.fn();
jest.mock("@/analytics/client", () => ({
  mixpanelTrack: (...event: ReadonlyArray<unknown>) => mockTrack(...event)
}));
jest.mock("@/app/config", () => ({
  ...jest.requireActual("@/app/config"),
  sentryDsn: "https://local@crashes.test/1"
}));
const mockReport = jest.fn();
const mockInit = jest.fn();
jest.mock("@sentry/react-native", () => ({
  reactNavigationIntegration: jest.fn(),
  reactNativeErrorHandlersIntegration: jest.fn(),
  setUser: jest.fn(),
  init: (options: unknown) => mockInit(options),
  captureException: (error: unknown) => mockReport(error)
}));

watchUncaughtErrors();
beforeEach(async () => {
  mockTrack.mockClear();
  await resetPhone();
});

const circular = new TypeError("broken");
Object.assign(circular, { cause: circular, request: { error: circular } });

it.each([
  ["an error that holds itself", circular, "TypeError", "broken"],
  ["a text", "broken", "Error", "broken"],
  ["what has no text", Object.create(null), "Error", "unknown"]
])("%s that nobody caught is told by name and message", (_, thrown, name, message) => {
  raiseScriptError(thrown, true);
  expect(mockTrack.mock.calls).toEqual([
    [
      "APPLICATION_ERROR",
      expect.objectContaining({ TYPE: "js", ERROR: JSON.stringify({ name, message }) })
    ]
  ]);
  expect(alerts.get()).toMatchObject([
    { message: expect.stringContaining(`Error: Fatal: ${name} ${message}\n`) }
  ]);
});

it("only what the development server can't build needs no restart", () => {
  const { HMRMetroBuildError } = jest.requireActual("expo/src/async-require/buildErrors");
  const development = jest.replaceProperty(environment, "isDevEnv", true);
  raiseScriptError(new HMRMetroBuildError("Unexpected token", "TransformError"), true);
  expect(alerts.get()).toEqual([]);
  raiseScriptError(new TypeError("broken"), true);
  expect(alerts.get()).toHaveLength(1);

  development.restore();
  raiseScriptError(new HMRMetroBuildError("Unexpected token", "TransformError"), true);
  expect(alerts.get()).toHaveLength(2);
});

it("the crash service hears of all errors, also of those that came before it", async () => {
  jest.useFakeTimers();
  const early = new Error("early");
  raiseScriptError(early, true);
  const started = startCrashReports();
  await jest.advanceTimersByTimeAsync(1000);
  await started;
  expect(mockReport).toHaveBeenLastCalledWith(early);
  // the reporting service hears nothing of an app that works
  expect(mockInit).toHaveBeenCalledWith(
    expect.objectContaining({ enableAutoSessionTracking: false })
  );

  const late = new Error("late");
  raiseScriptError(late, true);
  expect(mockReport).toHaveBeenLastCalledWith(late);
  jest.useRealTimers();
});
