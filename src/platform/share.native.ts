import { File } from "expo-file-system";
import { startActivityAsync } from "expo-intent-launcher";
import { isAvailableAsync, shareAsync } from "expo-sharing";
import { Share } from "react-native";
import { os } from "@/platform/os";
import type { ShareSheet } from "@/platform/types";

const asUri = (path: string) => (path.startsWith("file://") ? path : `file://${path}`);

export const shareSheet: ShareSheet = {
  open: async ({ url, message, title, type, failOnCancel }) => {
    if (url?.startsWith("file://")) {
      if (!(await isAvailableAsync())) {
        throw new Error("This phone can't share files");
      }
      // the system doesn't tell whether a file was really shared
      await shareAsync(url, { dialogTitle: title, mimeType: type });
      return { success: true, message: "shared" };
    }
    const content = url ? { url, message, title } : { message: message ?? "", title };
    const { action } = await Share.share(os.isAndroid && url ? { message: url, title } : content);
    const isShared = action !== Share.dismissedAction;
    if (!isShared && failOnCancel) {
      throw new Error("User did not share");
    }
    return { success: isShared, message: action };
  },
  presentDocumentMenu: path => shareAsync(asUri(path)),
  copyToDownloads: async (path, name, mimeType) => {
    // Android lets an app write there only where the citizen says so, in the system's own dialog
    const { data: copy } = await startActivityAsync("android.intent.action.CREATE_DOCUMENT", {
      type: mimeType,
      category: "android.intent.category.OPENABLE",
      extra: { "android.intent.extra.TITLE": name }
    });
    if (copy === undefined) {
      throw new Error("The citizen chose no place for the file");
    }
    new File(copy).write(await new File(asUri(path)).bytes());
  }
};
