import { shufflePinPadOnPayment } from "@/app/config";
import { VarekCodeRoutes } from "@/features/varek/store/routes";
import { varekGenerateCode } from "@/features/varek/store/spendingActions";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { identificationRequest } from "@/session/store/identificationActions";
import { useZelvoDispatch } from "@/ui/hooks/store";

/** Makes a code, and shows it, once the citizen has shown again who holds the phone. */
export const useCodeGeneration = ({
  initiativeId,
  isOnboarding
}: {
  initiativeId?: string;
  isOnboarding: boolean;
}) => {
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();
  const onSuccess = () => {
    // a code that nobody sees would take the place of one that works
    if (navigation.isFocused()) {
      dispatch(varekGenerateCode.request({ initiativeId }));
      navigation.replace(VarekCodeRoutes.VAREK_CODE_DISPLAY, { isOnboarding, initiativeId });
    }
  };
  return () =>
    dispatch(
      identificationRequest({
        isValidatingTask: true,
        identificationCancelData: {
          label: I18n.t("global.buttons.cancel"),
          onCancel: () => undefined
        },
        identificationSuccessData: { onSuccess },
        shufflePad: isOnboarding && shufflePinPadOnPayment
      })
    );
};
