import { ActivationOutcome } from "@/features/bonus/components/activation/ActivationOutcome";
import { dodActivationCancel } from "@/features/bonus/store/dodActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch } from "@/ui/hooks/store";

export const DodActivationPendingScreen = () => {
  const dispatch = useZelvoDispatch();
  return (
    <ActivationOutcome
      pictogram="pending"
      title={I18n.t("bonus.dod.activation.pending.title")}
      subtitle={I18n.t("bonus.dod.activation.pending.body")}
      actionLabel={I18n.t("global.buttons.close")}
      onClose={() => dispatch(dodActivationCancel())}
    />
  );
};
