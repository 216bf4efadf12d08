import { shownToasts, ZelvoToast } from "@/design/toasts";
import { I18n } from "@/i18n/engine";

/** Whoever just reads of another failure needn't read of what followed from it. */
export const tellFailure = () => {
  const words = I18n.t("global.genericError");
  const isToldAlready = shownToasts
    .get()
    .some(({ variant, message }) => variant === "error" && message !== words);
  if (!isToldAlready) {
    ZelvoToast.error(words);
  }
};
