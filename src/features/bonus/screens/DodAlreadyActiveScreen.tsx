import { ActivationOutcome } from "@/features/bonus/components/activation/ActivationOutcome";
import { navigateToDodDetails } from "@/features/bonus/navigation";
import { dodActivationCancel } from "@/features/bonus/store/dodActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch } from "@/ui/hooks/store";

export const DodAlreadyActiveScreen = () => {
  const dispatch = useZelvoDispatch();
  return (
    <ActivationOutcome
      pictogram="cardFavourite"
      title={I18n.t("bonus.dod.activation.alreadyActive.title")}
      subtitle={I18n.t("bonus.dod.activation.alreadyActive.body")}
      actionLabel={I18n.t("bonus.dod.cta.goToDetail")}
      onClose={() => {
        dispatch(dodActivationCancel());
        navigateToDodDetails();
      }}
    />
  );
};
