/** Why the identity card could not be read. */
import { ROUTES } from "@/app/store/routes";
import {
  CieExpiredOrInvalid,
  CieUnexpectedError,
  CieWrongCard,
  CieWrongPin
} from "@/features/login/components/cieResults";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

const useWaysOut = () => {
  const navigation = useZelvoNavigation();
  return {
    retry: () => navigation.navigate(ROUTES.AUTHENTICATION, { screen: ROUTES.CIE_PIN_SCREEN }),
    close: navigation.popToTop
  };
};

export const CieUnexpectedErrorScreen = () => <CieUnexpectedError {...useWaysOut()} />;

export const CieExtendedApduNotSupportedScreen = () => (
  <OperationResultScreenContent
    pictogram="attention"
    title={I18n.t("authentication.cie.card.error.genericErrorTitle")}
    subtitle={I18n.t("authentication.cie.nfc.apduNotSupported")}
    action={{ label: I18n.t("global.buttons.close"), onPress: useWaysOut().close }}
  />
);

export const CieWrongCardScreen = () => <CieWrongCard {...useWaysOut()} />;

export const CieExpiredOrInvalidScreen = () => <CieExpiredOrInvalid close={useWaysOut().close} />;

export const CieWrongCiePinScreen = () => {
  const { remainingCount } = useScreenParams(ROUTES.CIE_WRONG_PIN_SCREEN);
  return <CieWrongPin remainingCount={remainingCount} {...useWaysOut()} />;
};
