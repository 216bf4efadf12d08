import { changeSettings } from "@/platform/simulated/phone";
import { screenshotOptions } from "./screenshotOptions";

it.each([
  ["android", undefined],
  ["ios", "Zelvo"]
] as const)("the album on %s: %s", (os, album) => {
  changeSettings({ os });
  expect(screenshotOptions(390).album).toBe(album);
});
