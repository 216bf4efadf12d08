import { varekGenerateBarcode } from "@/features/varek/store/spendingActions";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

export const BarcodeExpiredContent = ({ initiativeId }: { initiativeId: string }) => {
  const dispatch = useZelvoDispatch();
  const { goBack } = useZelvoNavigation();
  return (
    <OperationResultScreenContent
      pictogram="timing"
      title={I18n.t("varek.barCode.resultScreen.success.expired.header")}
      action={{
        label: I18n.t("varek.barCode.resultScreen.success.expired.CTA"),
        onPress: () => dispatch(varekGenerateBarcode.request({ initiativeId }))
      }}
      secondaryAction={{ label: I18n.t("global.buttons.close"), onPress: goBack }}
    />
  );
};
