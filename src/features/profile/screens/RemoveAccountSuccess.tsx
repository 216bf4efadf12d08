/*
 * Shows the closing page of a removal, whose one button asks for the logout and shows as loading
 * while the store holds that request.
 */
import { I18n } from "@/i18n/engine";
import { isLogoutRequested } from "@/session/store/authentication";
import { logoutRequest } from "@/session/store/authenticationActions";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

/** The removal is on its way: all that is left is the logout. */
export const RemoveAccountSuccess = () => {
  const dispatch = useZelvoDispatch();
  const isLeaving = useZelvoSelector(isLogoutRequested);
  // Keeps Android's back button from leading away from this page to the screens before it.
  useAvoidHardwareBackButton();
  return (
    <OperationResultScreenContent
      pictogram="ended"
      title={I18n.t("profile.main.privacy.removeAccount.success.title")}
      subtitle={I18n.t("profile.main.privacy.removeAccount.success.body")}
      action={{
        label: I18n.t("profile.main.privacy.removeAccount.success.cta"),
        loading: isLeaving,
        // Nothing here navigates after the dispatch; this screen only follows the request through
        // `isLeaving`.
        onPress: () => dispatch(logoutRequest({ withApiCall: true }))
      }}
    />
  );
};
