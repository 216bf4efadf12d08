import { requireNativeModule } from "expo";
import { File } from "expo-file-system";
import { startActivityAsync } from "expo-intent-launcher";
import { requestPermissionsAsync } from "expo-media-library/legacy";
import { isAvailableAsync, shareAsync } from "expo-sharing";
import { Platform, Share } from "react-native";
import { sharedPath, toFileUri } from "@/platform/fileUris";
import { os } from "@/platform/os";
import type { ShareSheet } from "@/platform/types";

/** Android: lets the other app read this one file. */
const FLAG_GRANT_READ_URI_PERMISSION = 1;

/** The version of Android's API from which on apps add to the Download folder without a permission. */
const FREE_DOWNLOADS = 29;

/** Who presses again before Android has brought up a sheet or another app is about to get what they want. */
const oneAtATime = <Given extends Array<unknown>>(open: (...given: Given) => Promise<unknown>) => {
  let isUnderWay = false;
  return async (...given: Given) => {
    if (isUnderWay && os.isAndroid) {
      return;
    }
    isUnderWay = true;
    try {
      await open(...given);
    } finally {
      isUnderWay = false;
    }
  };
};
const openSheet = oneAtATime(shareAsync);
const openApp = oneAtATime(startActivityAsync);

interface Downloads {
  add(path: string, name: string, mimeType: string): Promise<void>;
}

export const shareSheet: ShareSheet = {
  open: async ({ url, message, title, type, failOnCancel }) => {
    const path = sharedPath(url);
    if (path !== undefined) {
      if (!(await isAvailableAsync())) {
        throw new Error("This phone can't share files");
      }
      // the system doesn't tell whether a file was really shared
      await openSheet(toFileUri(path), { dialogTitle: title, mimeType: type });
      return { success: true, message: "shared" };
    }
    const { action } = await Share.share(
      os.isIos && url
        ? { url, message, title }
        : { message: [message, url].filter(Boolean).join("\n"), title }
    );
    const isShared = action !== Share.dismissedAction;
    if (!isShared && failOnCancel) {
      throw new Error("User did not share");
    }
    return { success: isShared, message: action };
  },
  presentDocumentMenu: path => shareAsync(toFileUri(path)),
  openInOtherApp: async (path, mimeType) => {
    await openApp("android.intent.action.VIEW", {
      data: new File(toFileUri(path)).contentUri,
      type: mimeType,
      flags: FLAG_GRANT_READ_URI_PERMISSION
    });
  },
  copyToDownloads: async (path, name, mimeType) => {
    if (Number(Platform.Version) < FREE_DOWNLOADS) {
      await requestPermissionsAsync(true, ["photo"]);
    }
    // the app's own native module, `modules/downloads`
    await requireNativeModule<Downloads>("Downloads").add(path, name, mimeType);
  }
};
