import { act, renderHook } from "@testing-library/react-native";
import { screenBrightness } from "@/platform/brightness";
import { moveAppTo } from "@/platform/simulated/phone";
import { useMaxBrightness } from "./useMaxBrightness";

it.each([0.3, 0])("lights a code up, and gives the citizen's own %d back", async own => {
  screenBrightness.set(own);
  const { unmount } = renderHook(useMaxBrightness);
  const levelAfter = async (step: () => void) => {
    await act(async () => step());
    return screenBrightness.get();
  };
  expect([
    await levelAfter(() => undefined),
    await levelAfter(() => moveAppTo("background")),
    await levelAfter(() => moveAppTo("active")),
    await levelAfter(unmount)
  ]).toEqual([1, own, 1, own]);
});
