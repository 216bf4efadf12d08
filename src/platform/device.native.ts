import { getAndroidId, nativeApplicationVersion, nativeBuildVersion } from "expo-application";
import { modelName, osVersion, platformApiLevel } from "expo-device";
import { getFreeDiskStorageAsync } from "expo-file-system/legacy";
import { getLocales } from "expo-localization";
import * as SecureStore from "expo-secure-store";
import { PixelRatio } from "react-native";
import { os } from "@/platform/os";
import { random } from "@/platform/random";
import type { DeviceService } from "@/platform/types";

const ID_KEY = "deviceId";
const ID_OPTIONS = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

let id: string | undefined;

/** iOS tells no lasting identifier at once: one of the app's own, which outlives a new installation. */
const iosId = () => {
  const stored = SecureStore.getItem(ID_KEY, ID_OPTIONS);
  if (stored) {
    return stored;
  }
  const made = random.uuid();
  SecureStore.setItem(ID_KEY, made, ID_OPTIONS);
  return made;
};

const version = nativeApplicationVersion ?? "";
const buildNumber = nativeBuildVersion ?? "";

export const device: DeviceService = {
  get id() {
    id ??= os.isAndroid ? getAndroidId() : iosId();
    return id;
  },
  model: modelName ?? "",
  osVersion: osVersion ?? "",
  apiLevel: platformApiLevel ?? 0,
  get languages() {
    return getLocales().map(({ languageTag }) => languageTag);
  },
  appVersion: version,
  readableVersion: `${version}.${buildNumber}`,
  buildNumber,
  fontScale: () => PixelRatio.getFontScale(),
  freeDiskStorage: () => getFreeDiskStorageAsync()
};
