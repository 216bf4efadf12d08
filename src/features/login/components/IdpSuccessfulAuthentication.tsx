import { useEffect } from "react";
import { trackIdpAuthenticationSuccessScreen } from "@/analytics/onboardingEvents";
import { profileNameSelector } from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { screenReader } from "@/platform/screenReader";
import { loggedInIdpSelector } from "@/session/store/authentication";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

/** The citizen is in; the app is on its way. */
export const IdpSuccessfulAuthentication = () => {
  const idp = useZelvoSelector(loggedInIdpSelector);
  const name = useZelvoSelector(profileNameSelector);
  const greeting = name && I18n.t("authentication.idp_login_success.contentTitle", { name });
  useOnFirstRender(() => trackIdpAuthenticationSuccessScreen(idp?.id));
  useEffect(() => {
    if (greeting) {
      screenReader.announce(greeting);
    }
  }, [greeting]);
  return (
    <OperationResultScreenContent isHeaderVisible pictogram="success" title={greeting || " "} />
  );
};
