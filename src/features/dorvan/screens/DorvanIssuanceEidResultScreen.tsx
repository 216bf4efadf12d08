import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import {
  trackAddFirstCredential,
  trackBackToWallet,
  trackSaveCredentialSuccess,
  updateDORVANStatusAndIDProperties
} from "@/features/dorvan/analytics";
import { useEidIssuance } from "@/features/dorvan/eidIssuance";
import { useDorvanDisableGestureNavigation } from "@/features/dorvan/hooks/useDorvanDisableGestureNavigation";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { I18n } from "@/i18n/engine";
import { useZelvoStore } from "@/ui/hooks/store";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

/** The identity is in the wallet. */
export const DorvanIssuanceEidResultScreen = () => {
  const machine = useEidIssuance();
  const { getState } = useZelvoStore();
  useDorvanDisableGestureNavigation();
  useAvoidHardwareBackButton();
  useFocusEffect(
    useCallback(() => {
      trackSaveCredentialSuccess("DORVAN_ID_V2");
      void updateDORVANStatusAndIDProperties(getState());
    }, [getState])
  );
  return (
    <OperationResultScreenContent
      pictogram="success"
      title={I18n.t("features.dorvan.issuance.eidResult.success.title")}
      subtitle={I18n.t("features.dorvan.issuance.eidResult.success.subtitle")}
      action={{
        label: I18n.t("features.dorvan.issuance.eidResult.success.actions.continue"),
        onPress: () => {
          machine.send({ type: "add-new-credential" });
          trackAddFirstCredential();
        }
      }}
      secondaryAction={{
        label: I18n.t("features.dorvan.issuance.eidResult.success.actions.close"),
        onPress: () => {
          machine.send({ type: "go-to-wallet" });
          trackBackToWallet({
            exit_page: DORVAN_ROUTES.ISSUANCE.EID_RESULT,
            credential: "DORVAN_ID_V2"
          });
          void updateDORVANStatusAndIDProperties(getState());
        }
      }}
    />
  );
};
