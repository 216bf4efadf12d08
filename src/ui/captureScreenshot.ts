/** Puts a picture of a view among the phone's photos. */
import * as E from "fp-ts/Either";
import type { RefObject } from "react";
import { files } from "@/platform/files";
import { toFileUri } from "@/platform/fileUris";
import { viewCapture } from "@/platform/viewCapture";
import { saveImageToGallery } from "@/ui/sharing";

export interface ScreenshotOptions {
  /** of the picture, in points */
  readonly width: number;
  readonly filename: string;
  readonly album?: string;
}

interface CaptureCallbacks {
  readonly onSuccess?: () => void;
  /** the gallery took no picture */
  readonly onNoPermissions?: () => void;
  readonly onError?: () => void;
  /** the view is no longer needed; how it ended is told later */
  readonly onEnd?: () => void;
}

const moveToGallery = async (
  path: string,
  { filename, album }: ScreenshotOptions,
  { onSuccess, onNoPermissions, onError }: CaptureCallbacks
) => {
  const folder = path.slice(0, path.lastIndexOf("/"));
  const target = `${folder}/${filename}.png`;
  let tell = onError;
  try {
    await files.move(path, target);
    const saved = await saveImageToGallery(toFileUri(target), album)();
    tell = E.isRight(saved) ? onSuccess : onNoPermissions;
  } catch {
    // told below
  }
  // a logout tries again
  await files.remove(folder).catch(() => undefined);
  tell?.();
};

export const captureScreenshot = async (
  view: RefObject<unknown>,
  options: ScreenshotOptions,
  callbacks: CaptureCallbacks
): Promise<void> => {
  try {
    const path = await viewCapture.capture(view.current, options.width);
    void moveToGallery(path, options, callbacks);
  } catch {
    callbacks.onError?.();
  }
  callbacks.onEnd?.();
};
