import { Banner } from "@/design/Banner";
import { VSpacer } from "@/design/Spacers";
import { trackPaymentFeedback } from "@/features/payments/analytics";
import {
  isPaymentsFeedbackBannerEnabledSelector,
  paymentsFeedbackBannerConfigSelector
} from "@/features/payments/store/payments";
import { getFullLocale } from "@/i18n/locale";
import { loginSession } from "@/platform/loginSession";
import { useZelvoSelector } from "@/ui/hooks/store";

/** Asks how paying went, while the backends want to know. */
export const WalletPaymentFeebackBanner = () => {
  const isEnabled = useZelvoSelector(isPaymentsFeedbackBannerEnabledSelector);
  const banner = useZelvoSelector(paymentsFeedbackBannerConfigSelector);
  if (!isEnabled || !banner) {
    return null;
  }
  const locale = getFullLocale();
  const { title, description, action } = banner;
  return (
    <>
      <VSpacer size={24} />
      <Banner
        color="neutral"
        pictogramName="feedback"
        size="big"
        title={title?.[locale]}
        content={description[locale]}
        action={action?.label[locale]}
        onPress={() => {
          if (action) {
            trackPaymentFeedback();
            loginSession.browse(action.url);
          }
        }}
      />
    </>
  );
};
