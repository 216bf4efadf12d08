import { ROUTES } from "@/app/store/routes";
import { Pictogram } from "@/design/Pictogram";
import { OutcomeCodeMessageComponent } from "@/features/paymentManager/components/OutcomeCodeMessageComponent";
import { leadOn } from "@/features/paymentManager/newCardSteps";
import { lastPaymentOutcomeCodeSelector } from "@/features/paymentManager/store/outcomeCodes";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { InfoScreenComponent } from "@/ui/classic/InfoScreenComponent";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";

const CardAdded = () => (
  <InfoScreenComponent
    image={<Pictogram name="completed" size={120} />}
    title={I18n.t("wallet.outcomeMessage.addCreditCard.success.title")}
  />
);

/** How the bank's check of a new card has ended. After a success the worker leads on. */
export const AddCreditCardOutcomeCodeMessage = () => {
  const dispatch = useZelvoDispatch();
  const params = useScreenParams(ROUTES.ADD_CREDIT_CARD_OUTCOMECODE_MESSAGE);
  const { outcomeCode } = useZelvoSelector(lastPaymentOutcomeCodeSelector);
  const close = () => leadOn(dispatch, params);
  useHardwareBackButton(() => {
    close();
    return true;
  });
  return (
    outcomeCode && (
      <OutcomeCodeMessageComponent
        outcomeCode={outcomeCode}
        successComponent={CardAdded}
        onClose={close}
      />
    )
  );
};
