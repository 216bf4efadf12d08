/** Why the identity card could not be read, and the ways on. */
import { cardIssuerWebsite } from "@/app/config";
import { I18n } from "@/i18n/engine";
import { links } from "@/platform/links";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

interface WaysOut {
  /** leads to the PIN */
  retry: () => void;
  close: () => void;
}

const retryButton = ({ retry }: WaysOut) => ({
  label: I18n.t("global.buttons.retry"),
  onPress: retry
});
const closeButton = ({ close }: Pick<WaysOut, "close">) => ({
  label: I18n.t("global.buttons.close"),
  onPress: close
});

const openPage = (path: string) =>
  void links.open(`${cardIssuerWebsite}${path}`).catch(() => undefined);

export const CieUnexpectedError = (ways: WaysOut) => (
  <OperationResultScreenContent
    pictogram="umbrellaNew"
    title={I18n.t("authentication.cie.card.error.genericErrorTitle")}
    subtitle={I18n.t("authentication.cie.card.error.genericErrorSubtitle")}
    action={retryButton(ways)}
    secondaryAction={closeButton(ways)}
  />
);

export const CieWrongCard = (ways: WaysOut) => (
  <OperationResultScreenContent
    pictogram="cardQuestion"
    title={I18n.t("authentication.cie.card.error.genericErrorTitle")}
    subtitle={I18n.t("authentication.cie.card.error.unknownCardContent")}
    action={retryButton(ways)}
    secondaryAction={closeButton(ways)}
  />
);

export const CieExpiredOrInvalid = (ways: Pick<WaysOut, "close">) => (
  <OperationResultScreenContent
    pictogram="attention"
    title={I18n.t("authentication.landing.expiredCardTitle")}
    subtitle={I18n.t("authentication.landing.expiredCardContent")}
    action={closeButton(ways)}
  />
);

interface WrongPinProps extends WaysOut {
  /** tries that the card still allows */
  remainingCount: number;
  onPinForgotten?: () => void;
  onPukForgotten?: () => void;
}

export const CieWrongPin = ({
  remainingCount,
  onPinForgotten,
  onPukForgotten,
  ...ways
}: WrongPinProps) => {
  switch (remainingCount) {
    case 2:
      return (
        <OperationResultScreenContent
          pictogram="attention"
          title={I18n.t("authentication.cie.pin.incorrectCiePinTitle1")}
          subtitle={I18n.t("authentication.cie.pin.incorrectCiePinContent1")}
          action={retryButton(ways)}
          secondaryAction={closeButton(ways)}
        />
      );
    case 1:
      return (
        <OperationResultScreenContent
          pictogram="attention"
          title={I18n.t("authentication.cie.pin.incorrectCiePinTitle2")}
          subtitle={I18n.t("authentication.cie.pin.incorrectCiePinContent2")}
          action={retryButton(ways)}
          secondaryAction={{
            label: I18n.t("authentication.cie.pin.incorrectCiePinSecondaryActionLabel2"),
            onPress: () => {
              onPinForgotten?.();
              openPage("/info-utili/codici-di-sicurezza-pin-e-puk/");
            }
          }}
        />
      );
    case 0:
      return (
        <OperationResultScreenContent
          pictogram="fatalError"
          title={I18n.t("authentication.cie.pin.lockedCiePinTitle")}
          subtitle={I18n.t("authentication.cie.pin.lockedCiePinContent")}
          action={closeButton(ways)}
          secondaryAction={{
            label: I18n.t("authentication.cie.pin.lockedSecondaryActionLabel"),
            onPress: () => {
              onPukForgotten?.();
              openPage("/info-utili/recupero-puk/");
            }
          }}
        />
      );
    default:
      return (
        <OperationResultScreenContent
          pictogram="attention"
          title={I18n.t("global.genericError")}
          subtitle={remainingCount.toString()}
          action={retryButton(ways)}
          secondaryAction={closeButton(ways)}
        />
      );
  }
};
