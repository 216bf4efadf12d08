import type { ComponentRef } from "react";
import { PixelRatio, type View } from "react-native";
import { captureRef } from "react-native-view-shot";
import { os } from "@/platform/os";
import { writePicture } from "@/platform/pictures";
import type { ViewCapture } from "@/platform/types";
import { withCoveredPages } from "@/platform/wholePages.native";

const sizeOf = (view: ComponentRef<typeof View>) =>
  new Promise<{ width: number; height: number }>(resolve =>
    view.measure((_x, _y, width, height) => resolve({ width, height }))
  );

/** iOS counts in points, Android in pixels; neither scales a picture of which it knows one side only. */
const resized = async (view: ComponentRef<typeof View>, wanted: number) => {
  const { width, height } = await sizeOf(view);
  const scale = os.isAndroid ? PixelRatio.get() : 1;
  return {
    width: Math.round(wanted * scale),
    height: Math.round(((wanted * height) / width) * scale)
  };
};

export const viewCapture: ViewCapture = {
  capture: async (reference, width) => {
    const view = reference as ComponentRef<typeof View>; // callers hand over what React gave them
    const size = width === undefined ? undefined : await resized(view, width);
    const options = { ...size, format: "png", result: "base64" } as const;
    return writePicture(
      os.isIos
        ? // its other way to draw leaves large views blank
          await withCoveredPages(view, () =>
            captureRef(view, { ...options, useRenderInContext: true })
          )
        : await captureRef(view, options)
    );
  }
};
