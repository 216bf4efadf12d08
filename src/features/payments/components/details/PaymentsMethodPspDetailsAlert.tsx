import Animated, { Easing, FadeOut, LinearTransition } from "react-native-reanimated";
import { Alert } from "@/design/Alert";
import { Banner } from "@/design/Banner";
import { VSpacer } from "@/design/Spacers";
import { Body } from "@/design/Text";
import { walletPayPalBannerClosedSelector } from "@/features/payments/store/methods";
import { paymentsPayPalBannerSetIsClosedAction } from "@/features/payments/store/methodsActions";
import { I18n } from "@/i18n/engine";
import { Moving } from "@/platform/Moving";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

const DURATION = 200;

/** PayPal's instalments don't come with a saved account. */
const PaymentsMethodPspPayPalBanner = () => {
  const dispatch = useZelvoDispatch();
  const isClosed = useZelvoSelector(walletPayPalBannerClosedSelector);
  return (
    !isClosed && (
      <Animated.View style={{ zIndex: 1 }} exiting={FadeOut.duration(DURATION)}>
        <Banner
          size="big"
          color="neutral"
          pictogramName="help"
          title={I18n.t("features.payments.details.payPal.banner.title")}
          content={I18n.t("features.payments.details.payPal.banner.content")}
          labelClose={I18n.t("varek.initiative.discountDetails.VarekCode.banner.close")}
          onClose={() => dispatch(paymentsPayPalBannerSetIsClosedAction(true))}
        />
        <VSpacer size={24} />
      </Animated.View>
    )
  );
};

const usePaymentsMethodPspDetailsBottomSheet = (pspBusinessName: string) =>
  useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("features.payments.details.pspAlert.title"),
    component: (
      <>
        <Body>
          {I18n.t("features.payments.details.pspAlert.explainationContent", { pspBusinessName })}
        </Body>
        <VSpacer size={16} />
      </>
    )
  });

/** Who handles the payments that are made with a saved PayPal account. */
export const PaymentsMethodPspDetailsAlert = ({ pspBusinessName }: { pspBusinessName: string }) => {
  const { present, bottomSheet } = usePaymentsMethodPspDetailsBottomSheet(pspBusinessName);
  return (
    <>
      <PaymentsMethodPspPayPalBanner />
      <Moving layout={LinearTransition.duration(DURATION).easing(Easing.linear)}>
        <Alert
          variant="info"
          content={I18n.t("features.payments.details.pspAlert.description", { pspBusinessName })}
          action={I18n.t("features.payments.details.pspAlert.action")}
          onPress={present}
        />
        <VSpacer size={24} />
        {bottomSheet}
      </Moving>
    </>
  );
};
