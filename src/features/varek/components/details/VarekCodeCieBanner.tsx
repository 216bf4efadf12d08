import { Banner } from "@/design/Banner";
import { VSpacer } from "@/design/Spacers";
import { showVarekCodeBannerSelector } from "@/features/varek/store/code";
import { VarekCodeRoutes } from "@/features/varek/store/routes";
import { varekCodeCieBannerClose } from "@/features/varek/store/spendingActions";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

/** Offers the payment code, with which the electronic identity card pays. */
export const VarekCodeCieBanner = ({ initiativeId }: { initiativeId: string }) => {
  const dispatch = useZelvoDispatch();
  const { navigate } = useZelvoNavigation();
  const isOffered = useZelvoSelector(showVarekCodeBannerSelector);
  return (
    isOffered && (
      <>
        <Banner
          color="turquoise"
          size="big"
          pictogramName="cie"
          title={I18n.t("varek.initiative.discountDetails.VarekCode.banner.title")}
          content={I18n.t("varek.initiative.discountDetails.VarekCode.banner.body")}
          action={I18n.t("varek.initiative.discountDetails.VarekCode.banner.action")}
          onPress={() =>
            navigate(VarekCodeRoutes.VAREK_CODE_MAIN, {
              screen: VarekCodeRoutes.VAREK_CODE_ONBOARDING,
              params: { initiativeId }
            })
          }
          labelClose={I18n.t("varek.initiative.discountDetails.VarekCode.banner.close")}
          onClose={() => dispatch(varekCodeCieBannerClose({ initiativeId }))}
        />
        <VSpacer size={8} />
      </>
    )
  );
};
