import { act, renderHook } from "@testing-library/react-native";
import { brightness, phoneBrightness } from "@/platform/brightness";
import { changeSettings, moveAppTo } from "@/platform/simulated/phone";
import { useMaxBrightness } from "./useMaxBrightness";

it.each([
  ["android", 0.3],
  ["android", 0],
  ["ios", 0.3]
] as const)("on %s lights a code up, and gives the citizen's own %d back", async (os, own) => {
  changeSettings({ os });
  phoneBrightness.set(own);
  const { unmount } = renderHook(useMaxBrightness);
  const levelAfter = async (step: () => void) => {
    await act(async () => step());
    return brightness.get();
  };
  expect([
    await levelAfter(() => undefined),
    await levelAfter(() => moveAppTo("background")),
    await levelAfter(() => moveAppTo("active")),
    await levelAfter(unmount),
    // the citizen chooses another
    await levelAfter(() => phoneBrightness.set(0.8))
  ]).toEqual([1, own, 1, own, 0.8]);
});
