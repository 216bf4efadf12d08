import { type ReactElement, type RefObject, useEffect, useRef, useState } from "react";
import { useWindowDimensions, type View } from "react-native";
import { DeferredPromise } from "@/core/deferred";
import { ZelvoToast } from "@/design/toasts";
import { screenshotOptions } from "@/features/certificates/screenshotOptions";
import { I18n } from "@/i18n/engine";
import { captureScreenshot } from "@/ui/captureScreenshot";
import { FlashAnimatedComponent, type FlashState } from "./FlashAnimatedComponent";

/** A logo that takes longer is left out; without its text no picture is taken. */
const PATIENCE_MS = 5000;

interface GalleryPicture {
  /** of what the picture shows */
  readonly view: RefObject<View | null>;
  /** the view may show more, which the flash hides from the citizen */
  readonly isTaking: boolean;
  readonly take: () => void;
  /** to be called for each picture: its logo is there, or won't come */
  readonly onLogoEnd: () => void;
  /** to be told of a text in the view, which a picture waits for */
  readonly onTextShownChange: (isShown: boolean) => void;
  /** to be placed once, over the screen */
  readonly flash: ReactElement;
}

export const useGalleryPicture = (): GalleryPicture => {
  const { width } = useWindowDimensions();
  const view = useRef<View>(null);
  const [isTaking, setTaking] = useState(false);
  const [flash, setFlash] = useState<FlashState>();
  const missing = useRef({ logo: false, text: false });
  const ready = useRef(DeferredPromise<void>());
  // who leaves while the picture is still awaited reads at once that it wasn't saved
  useEffect(() => () => ready.current.e2(), []);

  const fail = () => ZelvoToast.error(I18n.t("global.genericError"));
  const end = () => {
    setTaking(false);
    setFlash("fadeOut");
  };
  const save = async () => {
    const timer = setTimeout(ready.current.e2, PATIENCE_MS);
    await ready.current.e1;
    clearTimeout(timer);
    if (!view.current || missing.current.text) {
      fail();
      end();
      return;
    }
    await captureScreenshot(view, screenshotOptions(width), {
      onSuccess: () => ZelvoToast.success(I18n.t("features.euCovidCertificate.save.ok")),
      onNoPermissions: () =>
        ZelvoToast.info(I18n.t("features.euCovidCertificate.save.noPermission")),
      onError: fail,
      onEnd: end
    });
  };
  const tellMissing = (part: "logo" | "text", isMissing: boolean) => {
    missing.current[part] = isMissing;
    if (!missing.current.logo && !missing.current.text) {
      ready.current.e2();
    }
  };
  return {
    view,
    isTaking,
    take: () => {
      if (!isTaking) {
        ready.current = DeferredPromise();
        missing.current.logo = true;
        setTaking(true);
        setFlash("fadeIn");
      }
    },
    onLogoEnd: () => tellMissing("logo", false),
    onTextShownChange: isShown => tellMissing("text", !isShown),
    flash: <FlashAnimatedComponent state={flash} onFadeInCompleted={save} />
  };
};
