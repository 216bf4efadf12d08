import { switchOn } from "@/../tests/launchedApp";
import { setMixpanelEnabled } from "@/analytics/store/mixpanelActions";

it("a change is done once the phone has stored it; whoever has a full one reads that it isn't", async () => {
  const phone = await switchOn();
  const app = await phone.launch();
  const { tellOnceStored }: typeof import("./storing") = require("./storing");
  const { shownToasts }: typeof import("@/design/toasts") = require("@/design/toasts");
  const { keyValueStore }: typeof import("@/platform/keyValueStore") =
    require("@/platform/keyValueStore");
  const change = async (isEnabled: boolean) => {
    app.dispatch(setMixpanelEnabled(isEnabled));
    await tellOnceStored(app.dispatch, ["root"], "Fatto!");
    return shownToasts.get().at(-1)?.variant;
  };
  const full = jest.spyOn(keyValueStore, "setItem").mockRejectedValue(new Error("full"));
  expect(await change(false)).toBe("error");
  full.mockRestore();
  expect(await change(true)).toBe("success");
  expect(await keyValueStore.getItem("persist:root")).toContain('"isMixpanelEnabled":true');
  await phone.off();
});
