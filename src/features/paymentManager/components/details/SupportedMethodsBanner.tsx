import { Banner } from "@/design/Banner";
import { I18n } from "@/i18n/engine";
import { loginSession } from "@/platform/loginSession";
import { acceptedPaymentMethodsFaqUrl } from "@/ui/webPages";

/** For methods that can't pay in the app: which can. */
export const SupportedMethodsBanner = () => (
  <Banner
    size="big"
    color="neutral"
    pictogramName="help"
    title={I18n.t("wallet.methodDetails.isSupportedBanner.title")}
    content={I18n.t("wallet.methodDetails.isSupportedBanner.content")}
    action={I18n.t("wallet.methodDetails.isSupportedBanner.cta")}
    onPress={() => loginSession.browse(acceptedPaymentMethodsFaqUrl)}
  />
);
