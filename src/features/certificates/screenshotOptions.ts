import { I18n } from "@/i18n/engine";
import { os } from "@/platform/os";
import type { ScreenshotOptions } from "@/ui/captureScreenshot";

export const screenshotOptions = (width: number): ScreenshotOptions => ({
  width,
  filename: I18n.t("features.euCovidCertificate.common.title"),
  album: os.isIos ? I18n.t("features.euCovidCertificate.save.album") : undefined
});
