import { type ReactElement, type RefObject, useEffect, useRef, useState } from "react";
import { useWindowDimensions, type View } from "react-native";
import { DeferredPromise } from "@/core/deferred";
import {
  captureScreenshot,
  savingToasts,
  screenshotOptions
} from "@/features/certificates/captureScreenshot";
import { FlashAnimatedComponent, type FlashState } from "./FlashAnimatedComponent";

/** A logo that takes longer is left out. */
const PATIENCE_MS = 5000;

interface GalleryPicture {
  /** of what the picture shows */
  readonly view: RefObject<View | null>;
  /** the view may show more, which the flash hides from the citizen */
  readonly isTaking: boolean;
  readonly take: () => void;
  /** to be called once the view shows all that it shall */
  readonly onReady: () => void;
  /** to be placed once, over the screen */
  readonly flash: ReactElement;
}

export const useGalleryPicture = (): GalleryPicture => {
  const { width } = useWindowDimensions();
  const view = useRef<View>(null);
  const [isTaking, setTaking] = useState(false);
  const [flash, setFlash] = useState<FlashState>();
  const ready = useRef(DeferredPromise<void>());
  // who leaves now is told at once
  useEffect(() => () => ready.current.e2(), []);

  const end = () => {
    setTaking(false);
    setFlash("fadeOut");
  };
  const save = async () => {
    const timer = setTimeout(ready.current.e2, PATIENCE_MS);
    await ready.current.e1;
    clearTimeout(timer);
    if (!view.current) {
      savingToasts.onError();
      return;
    }
    await captureScreenshot(view, screenshotOptions(width), { ...savingToasts, onEnd: end });
  };
  return {
    view,
    isTaking,
    take: () => {
      if (!isTaking) {
        ready.current = DeferredPromise();
        setTaking(true);
        setFlash("fadeIn");
      }
    },
    onReady: () => ready.current.e2(),
    flash: <FlashAnimatedComponent state={flash} onFadeInCompleted={save} />
  };
};
