/** What a payment that can't go on tells the citizen, by what has stopped it. */
import type { ZelvoPictogram } from "@/design/Pictogram";
import { getV2ErrorMainType } from "@/features/payments/store/problemDetails";
import { I18n } from "@/i18n/engine";

interface Look {
  readonly image: ZelvoPictogram;
  readonly title: string;
  readonly subtitle?: string;
  /** the code stands in place of a subtitle: support asks for it */
  readonly isCodeShown?: boolean;
  /** where the way to support stands, if it helps at all */
  readonly report?: "first" | "second";
}

const lookOf = (error: string | undefined): Look => {
  if (error === "PAYMENT_ID_TIMEOUT") {
    return { image: "ended", title: I18n.t("wallet.errors.MISSING_PAYMENT_ID") };
  }
  // the payee has refused the former amount, but has no problem: the notice, read anew, tells the present one
  if (error === "PAA_ATTIVA_RPT_IMPORTO_NON_VALIDO") {
    return {
      image: "attention",
      title: I18n.t("features.payments.errors.amountChanged"),
      report: "second"
    };
  }
  const type = getV2ErrorMainType(error);
  switch (type) {
    case "TECHNICAL":
      return {
        image: "fatalError",
        title: I18n.t("wallet.errors.TECHNICAL"),
        isCodeShown: true,
        report: "first"
      };
    case "DATA":
      return {
        image: "attention",
        title: I18n.t("wallet.errors.DATA"),
        isCodeShown: true,
        report: "second"
      };
    case "EC":
      return {
        image: "attention",
        title: I18n.t("wallet.errors.EC"),
        isCodeShown: true,
        report: "first"
      };
    case "DUPLICATED":
      return { image: "attention", title: I18n.t("wallet.errors.DUPLICATED") };
    case "ONGOING":
      return {
        image: "timing",
        title: I18n.t("wallet.errors.ONGOING"),
        subtitle: I18n.t("wallet.errors.ONGOING_SUBTITLE"),
        report: "second"
      };
    case "EXPIRED":
      return {
        image: "ended",
        title: I18n.t("wallet.errors.EXPIRED"),
        subtitle: I18n.t("wallet.errors.contactECsubtitle")
      };
    case "REVOKED":
      return {
        image: "fatalError",
        title: I18n.t("wallet.errors.REVOKED"),
        subtitle: I18n.t("wallet.errors.contactECsubtitle")
      };
    case "NOT_FOUND":
      return {
        image: "attention",
        title: I18n.t("wallet.errors.NOT_FOUND"),
        subtitle: I18n.t("wallet.errors.NOT_FOUND_SUBTITLE")
      };
    default:
      return {
        image: type ? "umbrellaNew" : "fatalError",
        title: I18n.t("wallet.errors.GENERIC_ERROR"),
        subtitle: I18n.t("wallet.errors.GENERIC_ERROR_SUBTITLE"),
        report: "second"
      };
  }
};

interface Ways {
  readonly onClose: () => void;
  /** none where there is no support desk */
  readonly onReport?: () => void;
}

export const errorTransactionUIElements = (
  error: string | undefined,
  { onClose, onReport }: Ways
) => {
  const { report, ...look } = lookOf(error);
  const button = (label: string, onPress: () => void) => ({
    label,
    accessibilityLabel: label,
    onPress
  });
  const close = button(I18n.t("global.buttons.close"), onClose);
  const buttons =
    onReport && report ? [close, button(I18n.t("wallet.errors.sendReport"), onReport)] : [close];
  return { ...look, buttons: report === "first" ? buttons.toReversed() : buttons };
};
