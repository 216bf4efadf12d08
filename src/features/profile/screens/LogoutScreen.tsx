import { I18n } from "@/i18n/engine";
import { logoutRequest } from "@/session/store/authenticationActions";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";

/** Stays until the session has ended: on a bad network that takes half a minute. */
export const LogoutScreen = () => {
  const dispatch = useZelvoDispatch();
  useAvoidHardwareBackButton();
  useOnFirstRender(() => dispatch(logoutRequest({ withApiCall: true })));
  return <LoadingScreenContent contentTitle={I18n.t("profile.logout.loading")} />;
};
