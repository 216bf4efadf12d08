import { useFocusEffect } from "@react-navigation/native";
import { trackDorvanIdNotMatch, trackWalletNewIdReset } from "@/features/dorvan/analytics";
import {
  dorvanLifecycleIdentityCheckCompleted,
  dorvanLifecycleWalletReset
} from "@/features/dorvan/store/dorvanActions";
import { I18n } from "@/i18n/engine";
import { logoutRequest } from "@/session/store/authenticationActions";
import { useZelvoStore } from "@/ui/hooks/store";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

/** The wallet on this phone is somebody else's than who has logged in. */
export const DorvanIdentityNotMatchingScreen = () => {
  const { dispatch, getState } = useZelvoStore();
  useAvoidHardwareBackButton();
  useFocusEffect(trackDorvanIdNotMatch);
  return (
    <OperationResultScreenContent
      pictogram="attention"
      title={I18n.t("features.dorvan.identification.notMatchingIdentityScreen.title")}
      subtitle={I18n.t("features.dorvan.identification.notMatchingIdentityScreen.subtitle")}
      action={{
        label: I18n.t("features.dorvan.identification.notMatchingIdentityScreen.action"),
        onPress: () => {
          dispatch(dorvanLifecycleWalletReset());
          dispatch(dorvanLifecycleIdentityCheckCompleted());
          trackWalletNewIdReset(getState());
        }
      }}
      secondaryAction={{
        label: I18n.t("global.buttons.cancel"),
        onPress: () => dispatch(logoutRequest({ withApiCall: true }))
      }}
    />
  );
};
