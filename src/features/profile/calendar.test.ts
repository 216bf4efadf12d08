import { calendar } from "@/platform/calendar";
import { changeSettings } from "@/platform/simulated/phone";
import { checkAndRequestPermission } from "./calendar";

it.each([
  ["android", "authorized", { authorized: true, asked: false }],
  ["android", "undetermined", { authorized: true, asked: true }],
  ["android", "denied", { authorized: true, asked: true }],
  ["ios", "denied", { authorized: false, asked: false }],
  ["ios", "restricted", { authorized: false, asked: false }]
] as const)("on %s, a permission that is %s", async (os, status, outcome) => {
  changeSettings({ os });
  jest.spyOn(calendar, "checkPermission").mockResolvedValue(status);
  jest.spyOn(calendar, "requestPermission").mockResolvedValue("authorized");
  expect(await checkAndRequestPermission()).toEqual(outcome);
});

it("fails as a refusal", async () => {
  jest.spyOn(calendar, "checkPermission").mockRejectedValue(new Error("No calendar"));
  expect(await checkAndRequestPermission()).toEqual({ authorized: false, asked: false });
});
