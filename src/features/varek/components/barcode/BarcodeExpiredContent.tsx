import * as pot from "@/core/pot";
import { varekBarcodeByInitiativeIdSelector } from "@/features/varek/store/barcode";
import { varekGenerateBarcode } from "@/features/varek/store/spendingActions";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

const texts = "varek.barCode.resultScreen";

export const BarcodeExpiredContent = ({ initiativeId }: { initiativeId: string }) => {
  const dispatch = useZelvoDispatch();
  const { goBack } = useZelvoNavigation();
  // the former code stays when there is no new one
  const hasFailed = pot.isError(useZelvoSelector(varekBarcodeByInitiativeIdSelector)(initiativeId));
  return (
    <OperationResultScreenContent
      pictogram="timing"
      title={I18n.t(`${texts}.success.expired.header`)}
      subtitle={hasFailed ? I18n.t(`${texts}.error.generic.body`) : undefined}
      action={{
        label: I18n.t(`${texts}.success.expired.CTA`),
        onPress: () => dispatch(varekGenerateBarcode.request({ initiativeId }))
      }}
      secondaryAction={{ label: I18n.t("global.buttons.close"), onPress: goBack }}
    />
  );
};
