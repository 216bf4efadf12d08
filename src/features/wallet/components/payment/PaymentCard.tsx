/** The face of a saved payment method, as the wallet and the method's own page show it. */
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { LogoPaymentWithFallback } from "@/design/PaymentLogo";
import { Tag } from "@/design/Tag";
import { H6, LabelSmallAlt } from "@/design/Text";
import { CardSkeleton, cardColors, LightCard } from "@/features/wallet/components/LightCard";
import { I18n } from "@/i18n/engine";
import { BPayWordmarkSvgLogo, PayPalWordmarkSvgLogo } from "./PaymentLogos";
import { expiryText, spacedForSpeech, spokenCardNumber } from "./texts";

/**
 * No field is required, and what is filled in decides the face: an email makes it a PayPal
 * account, a phone number a BANCOMAT Pay one, and digits a card. The small card extends this type,
 * so a field added here reaches it too.
 */
export interface PaymentCardProps {
  isLoading?: boolean;
  /** the last four digits */
  hpan?: string;
  /** in any letter case */
  brand?: string;
  holderName?: string;
  /** masked, of a PayPal account */
  holderEmail?: string;
  /** masked, of a BANCOMAT Pay account */
  holderPhone?: string;
  expireDate?: Date;
  isExpired?: boolean;
  testID?: string;
}

/**
 * Used for the wordmarks and as the least height of the top row, so a title made of text takes as
 * much room as one made of a logo.
 */
const LOGO_HEIGHT = 48;

/** "MAESTRO" as "Maestro" */
const sentenceCased = (text: string): string =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/**
 * The checks run in order of precedence: an email wins over a phone number, and both win over
 * digits. An empty string counts as absent in each of them.
 */
const Title = ({ hpan, brand, holderEmail, holderPhone }: PaymentCardProps) => {
  if (holderEmail) {
    return (
      <PayPalWordmarkSvgLogo
        width={113}
        height={LOGO_HEIGHT}
        testID="paymentCardPayPalLogoTestId"
      />
    );
  }
  if (holderPhone) {
    return (
      <BPayWordmarkSvgLogo width={136} height={LOGO_HEIGHT} testID="paymentCardBPayLogoTestId" />
    );
  }
  // Without digits there is no title, but the top row still shows the brand's logo or the expired
  // tag.
  if (!hpan) {
    return null;
  }
  // An empty brand must fall back as well as a missing one, hence || and not ??.
  const circuit = brand || I18n.t("wallet.methodDetails.cardGeneric");
  const number = ` •••• ${hpan}`;
  // The first text's label already speaks the circuit together with the digits, so the second is
  // hidden from screen readers, or the number would be heard twice.
  return (
    <View style={styles.title}>
      <H6
        numberOfLines={1}
        style={styles.circuit}
        accessibilityLabel={spokenCardNumber(hpan, brand)}
      >
        {sentenceCased(circuit)}
      </H6>
      {/* on a narrow card the circuit's name is cut, never the digits */}
      <H6 aria-hidden style={styles.number}>
        {number}
      </H6>
    </View>
  );
};

/**
 * A missing or empty text renders nothing, so callers can pass optional fields straight in.
 * Without say the label is undefined and the text itself is what gets read.
 */
const Line = ({ text, say }: { text?: string; say?: (text: string) => string }) =>
  text ? <LabelSmallAlt accessibilityLabel={say?.(text)}>{text}</LabelSmallAlt> : null;

export const PaymentCard = ({ isLoading = false, ...card }: PaymentCardProps) => {
  // Loading wins over whatever card data came along; just the testID is carried over.
  if (isLoading) {
    return <PaymentCardSkeleton testID={card.testID} />;
  }
  const { brand, holderName, holderEmail, holderPhone, expireDate, isExpired, testID } = card;
  // The expired tag takes the place of the brand's logo. Boolean(brand) matters because a bare
  // empty string would otherwise become a child of the View, and React Native accepts strings only
  // inside a text element.
  return (
    <LightCard testID={testID} style={[styles.card, isExpired && styles.expired]}>
      <View style={[styles.top, isExpired && styles.expiredTop]}>
        <Title {...card} />
        {isExpired ? (
          <View testID={testID && `${testID}-expired`}>
            <Tag variant="error" text={I18n.t("features.payments.methods.status.expired")} />
          </View>
        ) : (
          Boolean(brand) && <LogoPaymentWithFallback isExtended brand={brand} />
        )}
      </View>
      <View>
        <Line
          text={holderName}
          say={fullOwnerName => I18n.t("wallet.methodDetails.a11y.bpay.owner", { fullOwnerName })}
        />
        <Line
          text={holderEmail}
          say={email => I18n.t("wallet.methodDetails.a11y.paypal.owner", { email })}
        />
        <Line
          text={holderPhone}
          say={phone =>
            I18n.t("wallet.methodDetails.a11y.bpay.phone", { phoneNumber: spacedForSpeech(phone) })
          }
        />
        <Line text={expireDate && expiryText(expireDate)} />
      </View>
    </LightCard>
  );
};

const Bar = ({ width, height }: { width: `${number}%`; height: number }) => (
  <CardSkeleton width={width} height={height} radius={28} />
);

/**
 * Uses the same card style as the loaded face, so proportions and padding hold when the data
 * arrives. It is hidden from screen readers, and the suffix is added only when there is a testID,
 * which avoids an "undefined-skeleton".
 */
const PaymentCardSkeleton = ({ testID }: { testID?: string }) => (
  <LightCard aria-hidden testID={testID && `${testID}-skeleton`} style={styles.card}>
    <View style={[styles.top, styles.loadingTop]}>
      <Bar width="60%" height={24} />
      <Bar width="20%" height={24} />
    </View>
    <View style={styles.loadingBottom}>
      <Bar width="55%" height={18} />
      <Bar width="45%" height={18} />
    </View>
  </LightCard>
);

/**
 * The ratio is width to height, so a card 320 wide is 200 high. In the title the circuit may
 * shrink and the number may not, which is what keeps the digits whole; loadingTop lifts the
 * minimum height that top sets for logos.
 */
const styles = StyleSheet.create({
  card: {
    aspectRatio: 1.6,
    justifyContent: "space-between",
    borderRadius: 8,
    borderCurve: "continuous",
    borderWidth: 1,
    borderColor: cardColors.border,
    backgroundColor: cardColors.background,
    padding: 16,
    paddingTop: 8
  },
  expired: { borderColor: ZelvoColors["error-600"], borderLeftWidth: 9, paddingLeft: 7 },
  top: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 8,
    minHeight: LOGO_HEIGHT
  },
  /** large texts leave no room beside the name for word of its end */
  expiredTop: { flexWrap: "wrap", alignContent: "center" },
  title: { flexDirection: "row", flexShrink: 1 },
  circuit: { flexShrink: 1 },
  number: { flexShrink: 0 },
  loadingTop: { minHeight: 0, paddingTop: 8 },
  loadingBottom: { rowGap: 8 }
});
