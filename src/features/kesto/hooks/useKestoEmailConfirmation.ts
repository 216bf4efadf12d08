import { ROUTES } from "@/app/store/routes";
import { useZelvoNavigation } from "@/navigation/service/hooks";

/** To where the citizen confirms their e-mail address, and from there back to the step that they have left. */
export const useKestoEmailConfirmation = () => {
  const navigation = useZelvoNavigation();
  return () =>
    navigation.openOnTop(ROUTES.PROFILE_NAVIGATOR, {
      screen: ROUTES.EMAIL_VERIFICATION_SCREEN,
      params: { sendEmailAtFirstRender: true, isKestoEditEmailFlow: true }
    });
};
