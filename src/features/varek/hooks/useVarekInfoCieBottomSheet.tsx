import { FeatureInfo } from "@/design/FeatureInfo";
import { VSpacer } from "@/design/Spacers";
import { H4 } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { useContentWithFF } from "@/ui/hooks/useContentWithFF";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

/** How the electronic identity card pays. */
export const useVarekInfoCieBottomSheet = () => {
  const forgotten = useContentWithFF("varek.initiative.cie.bottomSheet.featureThree");
  return useZelvoBottomSheetAutoresizableModal({
    title: <H4>{I18n.t("varek.initiative.cie.bottomSheet.title")}</H4>,
    component: (
      <>
        <FeatureInfo
          iconName="contactless"
          body={I18n.t("varek.initiative.cie.bottomSheet.featureOne")}
        />
        <VSpacer size={24} />
        <FeatureInfo
          iconName="keyboard"
          body={I18n.t("varek.initiative.cie.bottomSheet.featureTwo")}
        />
        <VSpacer size={24} />
        <FeatureInfo iconName="change" body={forgotten} />
        <VSpacer size={24} />
      </>
    )
  });
};
