import { type LoginChoice, ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { trackCieLoginSelected, trackSpidLoginSelected } from "@/features/login/analytics";
import { IdpCIE } from "@/features/login/cieIdp";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import type { NestedScreen } from "@/navigation/service/screens";
import { loginSession } from "@/platform/loginSession";
import { idpSelected } from "@/session/store/authenticationActions";
import { isCieLoginUatEnabledSelector, isCieSupportedSelector } from "@/session/store/cie";
import { fastLoginOptInFFEnabled } from "@/session/store/fastLogin";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";

export const loginScreenOf = (choice: LoginChoice): NestedScreen => {
  switch (choice.identifier) {
    case "SPID":
      return { screen: ROUTES.AUTHENTICATION_IDP_SELECTION };
    case "CIE":
      return { screen: ROUTES.CIE_PIN_SCREEN };
    case "CIE_ID":
      return { screen: ROUTES.AUTHENTICATION_CIE_ID_LOGIN, params: choice.params };
  }
};

/** Leads to a login method, past the choice of the session's length where it is offered. */
export const useNavigateToLoginMethod = () => {
  const navigation = useZelvoNavigation();
  const { dispatch, getState } = useZelvoStore();
  const hasOptIn = useZelvoSelector(fastLoginOptInFFEnabled);
  const isCieSupported = pot.getOrElse(useZelvoSelector(isCieSupportedSelector), false);
  const isUat = useZelvoSelector(isCieLoginUatEnabledSelector);

  const open = (screen: NestedScreen) => navigation.navigate(ROUTES.AUTHENTICATION, screen);
  const go = (choice: LoginChoice) =>
    open(
      hasOptIn ? { screen: ROUTES.AUTHENTICATION_OPT_IN, params: choice } : loginScreenOf(choice)
    );

  return {
    isCieSupported,
    navigateToIdpSelection: () => {
      trackSpidLoginSelected();
      go({ identifier: "SPID" });
    },
    navigateToCiePinInsertion: () => {
      dispatch(idpSelected(IdpCIE));
      void trackCieLoginSelected(getState());
      go({ identifier: "CIE" });
    },
    navigateToCieIdLoginScreen: (spidLevel = "SpidL2") => {
      dispatch(idpSelected(IdpCIE));
      if (loginSession.isCieIdAvailable(isUat)) {
        go({ identifier: "CIE_ID", params: { spidLevel, isUat } });
      } else {
        open({ screen: ROUTES.CIE_NOT_INSTALLED, params: { isUat } });
      }
    }
  };
};
