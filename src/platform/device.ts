import { random } from "@/platform/random";
import { section, settings } from "@/platform/simulated/phone";
import type { DeviceService, OS } from "@/platform/types";
import { expo } from "../../app.json";

const MODELS: Record<OS, { model: string; osVersion: string; apiLevel: number }> = {
  android: { model: "Simulated Android phone", osVersion: "14", apiLevel: 34 },
  ios: { model: "Simulated iPhone", osVersion: "17.5", apiLevel: 0 }
};

export const deviceState = section("device", { id: "", freeDiskStorage: 8 * 1024 ** 3 });

const model = () => MODELS[settings.get().os];

export const device: DeviceService = {
  get id() {
    if (!deviceState.get().id) {
      deviceState.update(state => ({ ...state, id: random.uuid() }));
    }
    return deviceState.get().id;
  },
  get model() {
    return model().model;
  },
  get osVersion() {
    return model().osVersion;
  },
  get apiLevel() {
    return model().apiLevel;
  },
  get languages() {
    return settings.get().languages;
  },
  appVersion: expo.version,
  readableVersion: `${expo.version}.1`,
  buildNumber: "1",
  fontScale: () => settings.get().fontScale,
  freeDiskStorage: async () => deviceState.get().freeDiskStorage
};
