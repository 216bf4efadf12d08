import { ROUTES } from "@/app/store/routes";

jest.mock("@/analytics/client", () => ({ mixpanelTrack: jest.fn() }));

const start = () => {
  jest.resetModules();
  const { startSettled } = require("@/analytics/startSettled");
  const onSettled = jest.fn();
  startSettled().then(onSettled);
  const { mixpanelTrack } = require("@/analytics/client");
  return { onSettled, show: require("./analytics").trackScreen, mixpanelTrack };
};

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

it("large libraries and events wait for the first screen that can be used", async () => {
  const { onSettled, show, mixpanelTrack } = start();
  show(undefined, ROUTES.INGRESS);
  show(ROUTES.INGRESS, ROUTES.AUTHENTICATION);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(onSettled).not.toHaveBeenCalled();
  expect(mixpanelTrack).not.toHaveBeenCalled();

  show(ROUTES.AUTHENTICATION, ROUTES.AUTHENTICATION_LANDING);
  await jest.advanceTimersByTimeAsync(1000);
  expect(onSettled).toHaveBeenCalled();
  const seen = { SCREEN_NAME: ROUTES.AUTHENTICATION_LANDING };
  expect(mixpanelTrack.mock.calls).toEqual([
    ["SCREEN_CHANGE_V2", seen],
    ["SCREEN_CHANGE", seen]
  ]);
});

it("a start that comes to no screen doesn't hold them back for good", async () => {
  const { onSettled } = start();
  await jest.advanceTimersByTimeAsync(15_000);
  expect(onSettled).toHaveBeenCalled();
});
