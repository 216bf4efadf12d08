import * as TE from "fp-ts/TaskEither";
import { convertUnknownToError } from "@/core/errors";
import { I18n } from "@/i18n/engine";
import { photoLibrary } from "@/platform/photoLibrary";
import { shareSheet } from "@/platform/share";
import { requestSaveToGalleryPermission } from "@/ui/permissions";

/** Opens the system's share sheet; `url` is as a rule "file://" and a path. */
export const share = (
  url: string,
  message?: string,
  failOnCancel = false
): TE.TaskEither<Error, { success: boolean; message: string }> =>
  TE.tryCatch(() => shareSheet.open({ url, message, failOnCancel }), convertUnknownToError);

/** Gives the address of the saved image. */
export const saveImageToGallery = (uri: string, album?: string): TE.TaskEither<Error, string> =>
  TE.tryCatch(async () => {
    const isAllowed = await requestSaveToGalleryPermission({
      title: I18n.t("permissionRationale.storage.title"),
      message: I18n.t("permissionRationale.storage.message"),
      buttonPositive: I18n.t("global.buttons.choose")
    });
    if (!isAllowed) {
      throw new Error("some error occurred");
    }
    return photoLibrary.save(uri, album);
  }, convertUnknownToError);
