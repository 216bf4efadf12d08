import { ROUTES } from "@/app/store/routes";
import { ZelvoToast } from "@/design/toasts";
import { trackCreatePinSuccess } from "@/features/onboarding/analytics";
import { createPinSuccess } from "@/features/onboarding/store/onboardingActions";
import { useAssistanceLog } from "@/features/support/hooks";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { os } from "@/platform/os";
import { isRoomFailure } from "@/platform/room";
import { screenReader } from "@/platform/screenReader";
import { setPin } from "@/session/pin";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { useFlow } from "./useFlow";

/** Keeps a confirmed unlock code. */
export const useCreatePin = ({ isOnboarding = false }: { isOnboarding?: boolean } = {}) => {
  const navigation = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  const log = useAssistanceLog();
  const flow = useFlow(isOnboarding);
  const handleSubmit = async (pin: string): Promise<boolean> => {
    try {
      await setPin(pin);
    } catch (error) {
      log("setPin error");
      ZelvoToast.error(
        I18n.t(isRoomFailure(error) ? "global.noRoom.title" : "global.genericError")
      );
      return false;
    }
    log("createPinSuccess");
    dispatch(createPinSuccess());
    trackCreatePinSuccess(flow);
    if (!isOnboarding) {
      const done = I18n.t("onboarding.pin.success.message");
      ZelvoToast.success(done);
      if (os.isAndroid) {
        screenReader.announce(done);
      }
      navigation.navigate(ROUTES.PROFILE_NAVIGATOR, { screen: ROUTES.PROFILE_SECURITY });
    }
    return true;
  };
  return { handleSubmit };
};
