import { useNavigation } from "@react-navigation/native";
import { StyleSheet, View } from "react-native";
import { ButtonLink } from "@/design/Button";
import type { ZelvoPictogram } from "@/design/Pictogram";
import {
  getPaymentEventProperties,
  trackPaymentErrorHelp,
  trackPaymentRequestFailure
} from "@/features/payments/analytics";
import type { WalletPaymentFailure } from "@/features/payments/api/checkout/faults";
import { WalletPaymentOutcomeEnum } from "@/features/payments/api/checkout/outcomes";
import { getPaymentPhaseFromStep } from "@/features/payments/checkout";
import { useBankPage } from "@/features/payments/hooks/useBankPage";
import { useEndCheckout } from "@/features/payments/hooks/useEndCheckout";
import { usePaymentFailureSupportModal } from "@/features/payments/hooks/usePaymentFailureSupportModal";
import { isConfirmedAtBank, isLinked } from "@/features/payments/store/atBank";
import { paymentCompletedSuccess } from "@/features/payments/store/checkoutActions";
import { selectWalletPaymentCurrentStep } from "@/features/payments/store/checkoutSelectors";
import {
  paymentAnalyticsDataSelector,
  selectOngoingPaymentHistory
} from "@/features/payments/store/history";
import { I18n } from "@/i18n/engine";
import type { PlainTextKey } from "@/i18n/keys";
import { formatNumberCurrencyCents } from "@/ui/formatters";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

interface Look {
  readonly pictogram: ZelvoPictogram;
  readonly title: PlainTextKey;
  readonly subtitle?: PlainTextKey;
  /** "first": it can't be solved otherwise */
  readonly support?: "first" | "second";
}

const looks: Readonly<Record<WalletPaymentFailure["faultCodeCategory"], Look>> = {
  PAYMENT_UNAVAILABLE: {
    pictogram: "fatalError",
    title: "wallet.payment.failure.PAYMENT_UNAVAILABLE.title",
    support: "first"
  },
  PAYMENT_DATA_ERROR: {
    pictogram: "attention",
    title: "wallet.payment.failure.PAYMENT_DATA_ERROR.title",
    support: "second"
  },
  DOMAIN_UNKNOWN: {
    pictogram: "comunicationProblem",
    title: "wallet.payment.failure.DOMAIN_UNKNOWN.title",
    subtitle: "wallet.payment.failure.DOMAIN_UNKNOWN.subtitle",
    support: "second"
  },
  PAYMENT_ONGOING: {
    pictogram: "timing",
    title: "wallet.payment.failure.PAYMENT_ONGOING.title",
    subtitle: "wallet.payment.failure.PAYMENT_ONGOING.subtitle",
    support: "second"
  },
  PAYMENT_EXPIRED: {
    pictogram: "time",
    title: "wallet.payment.failure.PAYMENT_EXPIRED.title",
    subtitle: "wallet.payment.failure.PAYMENT_EXPIRED.subtitle"
  },
  PAYMENT_CANCELED: {
    pictogram: "stopSecurity",
    title: "wallet.payment.failure.PAYMENT_CANCELED.title",
    subtitle: "wallet.payment.failure.PAYMENT_CANCELED.subtitle",
    support: "second"
  },
  PAYMENT_DUPLICATED: {
    pictogram: "moneyCheck",
    title: "wallet.payment.failure.PAYMENT_DUPLICATED.title"
  },
  PAYMENT_UNKNOWN: {
    pictogram: "searchLens",
    title: "wallet.payment.failure.PAYMENT_UNKNOWN.title",
    subtitle: "wallet.payment.failure.PAYMENT_UNKNOWN.subtitle"
  },
  GENERIC_ERROR: {
    pictogram: "umbrellaNew",
    title: "wallet.payment.failure.GENERIC_ERROR.title",
    subtitle: "wallet.payment.failure.GENERIC_ERROR.subtitle",
    support: "second"
  }
};

/** Nothing, unless the citizen has left this notice's payment open at their bank. */
const useWayBackToBank = ({ faultCodeCategory }: WalletPaymentFailure) => {
  const { payment, isBusy, open } = useBankPage(faultCodeCategory === "PAYMENT_ONGOING");
  const { endWithOutcome } = useEndCheckout();
  // who has confirmed it there isn't asked to pay again
  const isConfirmed =
    payment?.phase === "unclear" && (isConfirmedAtBank(payment) || !isLinked(payment));
  useWhenInFront(isConfirmed && payment.total, total =>
    endWithOutcome(WalletPaymentOutcomeEnum.WAITING_CONFIRMATION_EMAIL, total)
  );
  return payment?.url && !isConfirmed
    ? {
        label: `${I18n.t("payment.confirm.pay")} ${formatNumberCurrencyCents(payment.total)}`,
        loading: isBusy,
        onPress: open
      }
    : undefined;
};

interface FailureDetailProps {
  failure: WalletPaymentFailure;
  /** for failures that may be temporary, such as a lost connection */
  onRetry?: () => void;
  /** where the screen below isn't the one to go back to */
  onClose?: () => void;
}

/** Why the platform refuses the notice, and what the citizen can do. */
export const WalletPaymentFailureDetail = ({ failure, onRetry, onClose }: FailureDetailProps) => {
  const navigation = useNavigation();
  const dispatch = useZelvoDispatch();
  const ongoingRptId = useZelvoSelector(selectOngoingPaymentHistory)?.rptId;
  const properties = getPaymentEventProperties(useZelvoSelector(paymentAnalyticsDataSelector));
  const payment_phase = getPaymentPhaseFromStep(useZelvoSelector(selectWalletPaymentCurrentStep));
  const { present, bottomSheet } = usePaymentFailureSupportModal({ failure });
  const { faultCodeCategory } = failure;
  const { pictogram, title, subtitle, support } = looks[faultCodeCategory];
  const pay = useWayBackToBank(failure);

  useOnFirstRender(() => {
    if (faultCodeCategory === "PAYMENT_DUPLICATED" && ongoingRptId) {
      dispatch(paymentCompletedSuccess({ rptId: ongoingRptId, kind: "DUPLICATED" }));
    }
    trackPaymentRequestFailure(failure, { ...properties, payment_phase });
  });

  const close = { label: I18n.t("global.buttons.close"), onPress: onClose ?? navigation.goBack };
  const contactSupport = {
    label: I18n.t("wallet.payment.support.button"),
    onPress: () => {
      trackPaymentErrorHelp({ ...properties, error: faultCodeCategory });
      present();
    }
  };
  if (pay) {
    return (
      <OperationResultScreenContent
        pictogram={pictogram}
        title={I18n.t("wallet.payment.failure.PAYMENT_ONGOING.atBank.title")}
        subtitle={I18n.t("wallet.payment.failure.PAYMENT_ONGOING.atBank.subtitle")}
        action={pay}
        secondaryAction={close}
      />
    );
  }
  const first = support === "first" ? contactSupport : close;
  return (
    <>
      <OperationResultScreenContent
        pictogram={pictogram}
        title={I18n.t(title)}
        subtitle={subtitle && I18n.t(subtitle)}
        action={onRetry ? { label: I18n.t("global.buttons.retry"), onPress: onRetry } : first}
        secondaryAction={support && (support === "first" ? close : contactSupport)}
      >
        {onRetry && (
          <View style={styles.last}>
            <ButtonLink {...first} />
          </View>
        )}
      </OperationResultScreenContent>
      {bottomSheet}
    </>
  );
};

const styles = StyleSheet.create({
  last: { alignSelf: "center", marginTop: 24 }
});
