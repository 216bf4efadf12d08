import { ActivationOutcome } from "@/features/bonus/components/activation/ActivationOutcome";
import { dodActivationComplete } from "@/features/bonus/store/dodActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch } from "@/ui/hooks/store";

export const DodActivationCompletedScreen = () => {
  const dispatch = useZelvoDispatch();
  return (
    <ActivationOutcome
      pictogram="success"
      title={I18n.t("bonus.dod.activation.success.title")}
      subtitle={I18n.t("bonus.dod.activation.success.body")}
      actionLabel={I18n.t("bonus.dod.cta.goToDetail")}
      onClose={() => dispatch(dodActivationComplete())}
    />
  );
};
