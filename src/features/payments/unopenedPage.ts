/** A bank's or a provider's page that the phone can't open: nobody has seen it then. */
import { ZelvoToast } from "@/design/toasts";
import { I18n } from "@/i18n/engine";
import { loginSession } from "@/platform/loginSession";
import type { LoginError } from "@/platform/types";

/** `error`: with which the browser's session has ended */
export const isPageUnopened = (error: unknown): boolean =>
  (error as LoginError).userInfo?.error !== "NativeAuthSessionClosed";

/** An Android phone may have no browser. */
export const tellUnopenedPage = async (): Promise<void> => {
  const canBrowse = await loginSession.canBrowse();
  ZelvoToast.error(canBrowse ? I18n.t("global.genericError") : I18n.t("global.noBrowser"));
};
