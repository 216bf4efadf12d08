import { files } from "@/platform/files";
import { sharedPath } from "@/platform/fileUris";
import { openOutside } from "@/platform/links";
import { os } from "@/platform/os";
import { onReset, section } from "@/platform/simulated/phone";
import type { ShareSheet } from "@/platform/types";

export type SharedContent = Parameters<ShareSheet["open"]>[0];

/** The share sheet that waits for the citizen. */
export const shareSheetState = section<SharedContent | undefined>("share", undefined, {
  transient: true
});

/** What was copied to the phone's Download folder. */
export const downloads = section<ReadonlyArray<{ name: string; mimeType: string }>>(
  "downloads",
  []
);

let settle: ((isShared: boolean) => void) | undefined;

export const answerShareSheet = (isShared: boolean) => {
  const waiting = settle;
  settle = undefined;
  shareSheetState.set(undefined);
  waiting?.(isShared);
};

onReset(() => answerShareSheet(false));

const checkExists = async (path: string) => {
  if (!(await files.exists(path))) {
    throw new Error("The file doesn't exist");
  }
};

export const shareSheet: ShareSheet = {
  open: async content => {
    answerShareSheet(false);
    const path = sharedPath(content.url);
    if (path !== undefined) {
      await checkExists(path);
    }
    const isShared = await new Promise<boolean>(resolve => {
      settle = resolve;
      shareSheetState.set(content);
    });
    if (isShared || os.isAndroid || path !== undefined) {
      return { success: true, message: "shared" };
    }
    if (content.failOnCancel) {
      throw new Error("User did not share");
    }
    return { success: false, message: "dismissed" };
  },
  presentDocumentMenu: async path => {
    await shareSheet.open({ url: `file://${path}` });
  },
  openInOtherApp: async path => {
    await checkExists(path);
    openOutside(`file://${path}`);
  },
  copyToDownloads: async (path, name, mimeType) => {
    await checkExists(path);
    downloads.update(copied => [...copied, { name, mimeType }]);
  }
};
