/** Why the identity card could not be read. */
import { cardIssuerWebsite } from "@/app/config";
import { ROUTES } from "@/app/store/routes";
import type { ZelvoPictogram } from "@/design/Pictogram";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { links } from "@/platform/links";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

const openPage = (path: string) => () =>
  void links.open(`${cardIssuerWebsite}${path}`).catch(() => undefined);

const useWaysOut = () => {
  const navigation = useZelvoNavigation();
  return {
    retry: {
      label: I18n.t("global.buttons.retry"),
      onPress: () => navigation.navigate(ROUTES.AUTHENTICATION, { screen: ROUTES.CIE_PIN_SCREEN })
    },
    close: { label: I18n.t("global.buttons.close"), onPress: navigation.popToTop }
  };
};

export const CieUnexpectedErrorScreen = () => {
  const { retry, close } = useWaysOut();
  return (
    <OperationResultScreenContent
      pictogram="umbrellaNew"
      title={I18n.t("authentication.cie.card.error.genericErrorTitle")}
      subtitle={I18n.t("authentication.cie.card.error.genericErrorSubtitle")}
      action={retry}
      secondaryAction={close}
    />
  );
};

export const CieExtendedApduNotSupportedScreen = () => (
  <OperationResultScreenContent
    pictogram="attention"
    title={I18n.t("authentication.cie.card.error.genericErrorTitle")}
    subtitle={I18n.t("authentication.cie.nfc.apduNotSupported")}
    action={useWaysOut().close}
  />
);

export const CieWrongCardScreen = () => {
  const { retry, close } = useWaysOut();
  return (
    <OperationResultScreenContent
      pictogram="cardQuestion"
      title={I18n.t("authentication.cie.card.error.genericErrorTitle")}
      subtitle={I18n.t("authentication.cie.card.error.unknownCardContent")}
      action={retry}
      secondaryAction={close}
    />
  );
};

export const CieExpiredOrInvalidScreen = () => (
  <OperationResultScreenContent
    pictogram="attention"
    title={I18n.t("authentication.landing.expiredCardTitle")}
    subtitle={I18n.t("authentication.landing.expiredCardContent")}
    action={useWaysOut().close}
  />
);

export const CieWrongCiePinScreen = () => {
  const { remainingCount } = useScreenParams(ROUTES.CIE_WRONG_PIN_SCREEN);
  const { retry, close } = useWaysOut();
  const attention: ZelvoPictogram = "attention";
  switch (remainingCount) {
    case 2:
      return (
        <OperationResultScreenContent
          pictogram={attention}
          title={I18n.t("authentication.cie.pin.incorrectCiePinTitle1")}
          subtitle={I18n.t("authentication.cie.pin.incorrectCiePinContent1")}
          action={retry}
          secondaryAction={close}
        />
      );
    case 1:
      return (
        <OperationResultScreenContent
          pictogram={attention}
          title={I18n.t("authentication.cie.pin.incorrectCiePinTitle2")}
          subtitle={I18n.t("authentication.cie.pin.incorrectCiePinContent2")}
          action={retry}
          secondaryAction={{
            label: I18n.t("authentication.cie.pin.incorrectCiePinSecondaryActionLabel2"),
            onPress: openPage("/info-utili/codici-di-sicurezza-pin-e-puk/")
          }}
        />
      );
    case 0:
      return (
        <OperationResultScreenContent
          pictogram="fatalError"
          title={I18n.t("authentication.cie.pin.lockedCiePinTitle")}
          subtitle={I18n.t("authentication.cie.pin.lockedCiePinContent")}
          action={close}
          secondaryAction={{
            label: I18n.t("authentication.cie.pin.lockedSecondaryActionLabel"),
            onPress: openPage("/info-utili/recupero-puk/")
          }}
        />
      );
    default:
      return (
        <OperationResultScreenContent
          pictogram={attention}
          title={I18n.t("global.genericError")}
          subtitle={remainingCount.toString()}
          action={retry}
          secondaryAction={close}
        />
      );
  }
};
