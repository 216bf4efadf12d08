import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { trackCieLoginSelected, trackSpidLoginSelected } from "@/features/login/analytics";
import { IdpCIE } from "@/features/login/cieIdp";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { loginSession } from "@/platform/loginSession";
import { idpSelected } from "@/session/store/authenticationActions";
import { isCieLoginUatEnabledSelector, isCieSupportedSelector } from "@/session/store/cie";
import { fastLoginOptInFFEnabled } from "@/session/store/fastLogin";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";

export type LoginMethod = "SPID" | "CIE" | "CIE_ID";

export const loginMethodScreens: Readonly<Record<LoginMethod, string>> = {
  SPID: ROUTES.AUTHENTICATION_IDP_SELECTION,
  CIE: ROUTES.CIE_PIN_SCREEN,
  CIE_ID: ROUTES.AUTHENTICATION_CIE_ID_LOGIN
};

export interface CieIdLoginParams {
  /** such as "SpidL2" */
  readonly spidLevel: string;
  readonly isUat: boolean;
}

/** Leads to a login method, past the choice of the session's length where it is offered. */
export const useNavigateToLoginMethod = () => {
  const navigation = useZelvoNavigation();
  const { dispatch, getState } = useZelvoStore();
  const hasOptIn = useZelvoSelector(fastLoginOptInFFEnabled);
  const isCieSupported = pot.getOrElse(useZelvoSelector(isCieSupportedSelector), false);
  const isUat = useZelvoSelector(isCieLoginUatEnabledSelector);

  const open = (screen: string, params?: object) =>
    navigation.navigate(ROUTES.AUTHENTICATION, { screen, params });
  const go = (identifier: LoginMethod, params?: CieIdLoginParams) =>
    hasOptIn
      ? open(ROUTES.AUTHENTICATION_OPT_IN, { identifier, params })
      : open(loginMethodScreens[identifier], params);

  return {
    isCieSupported,
    navigateToIdpSelection: () => {
      trackSpidLoginSelected();
      go("SPID");
    },
    navigateToCiePinInsertion: () => {
      dispatch(idpSelected(IdpCIE));
      void trackCieLoginSelected(getState());
      go("CIE");
    },
    navigateToCieIdLoginScreen: (spidLevel = "SpidL2") => {
      dispatch(idpSelected(IdpCIE));
      if (loginSession.isCieIdAvailable(isUat)) {
        go("CIE_ID", { spidLevel, isUat });
      } else {
        open(ROUTES.CIE_NOT_INSTALLED, { isUat });
      }
    }
  };
};
