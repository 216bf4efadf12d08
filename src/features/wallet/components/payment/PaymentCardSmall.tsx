/** A saved payment method in a row of several. */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useTextScale } from "@/design/contexts";
import { Icon } from "@/design/Icon";
import { LogoPaymentWithFallback } from "@/design/PaymentLogo";
import { VSpacer } from "@/design/Spacers";
import { Chip } from "@/design/Text";
import { CardSkeleton, cardColors, cardDetailInk } from "@/features/wallet/components/LightCard";
import { I18n } from "@/i18n/engine";
import { CardPressableBase, type CardPressableBaseProps } from "@/ui/CardPressableBase";
import type { PaymentCardProps } from "./PaymentCard";
import { spokenCardNumber } from "./texts";

/**
 * The width at normal text size; usePaymentCardSmallWidth multiplies it by the text scale, so a
 * scale of 1.5 gives 190.5.
 */
const PAYMENT_CARD_SMALL_WIDTH = 127;
/**
 * Applied as a minimum, so larger text can make the box taller instead of being clipped.
 */
const PAYMENT_CARD_SMALL_HEIGHT = 80;

/** Larger texts need more room, or a name is cut. */
export const usePaymentCardSmallWidth = () => PAYMENT_CARD_SMALL_WIDTH * useTextScale();

/**
 * Joins what is shown with what the pressable takes, so one object describes a card in a row and
 * can be spread whole.
 */
export interface PaymentCardSmallProps extends PaymentCardProps, CardPressableBaseProps {
  bankName?: string;
}

/**
 * The digits come first, then the kind of account, then the bank's name, and the brand last.
 * Because of ||, an empty bank name also gives way to the brand. With none of them the result is
 * undefined and the text stays empty.
 */
const labelOf = ({ hpan, holderEmail, holderPhone, bankName, brand }: PaymentCardSmallProps) => {
  if (hpan) {
    return `•••• ${hpan}`;
  }
  if (holderEmail) {
    return "PayPal";
  }
  return holderPhone ? "BANCOMAT Pay" : bankName || brand;
};

/**
 * Accounts get a fixed logo name, since they may have no brand; otherwise the brand is passed on,
 * even when undefined.
 */
const logoOf = ({ holderEmail, holderPhone, brand }: PaymentCardSmallProps) => {
  if (holderEmail) {
    return "payPal";
  }
  return holderPhone ? "bancomatPay" : brand;
};

/**
 * Shared by the card and its skeleton, so both have the same scaled width and least height and a
 * row keeps its layout when loading ends. The expired style comes last in the list because it must
 * override the box's background.
 */
const Box = ({
  isExpired = false,
  testID,
  children
}: {
  isExpired?: boolean;
  testID?: string;
  children: ReactNode;
}) => (
  <View
    testID={testID}
    style={[styles.box, { width: usePaymentCardSmallWidth() }, isExpired && styles.expired]}
  >
    {children}
  </View>
);

export const PaymentCardSmall = (card: PaymentCardSmallProps) => {
  const { hpan, brand, isExpired, onPress, accessibilityLabel, testID } = card;
  // Digits get a spoken form that names the circuit; other labels are read as they stand. Expiry
  // is shown by colour and an icon, so the icon carries the word for those who can't see either.
  return (
    <CardPressableBase onPress={onPress} accessibilityLabel={accessibilityLabel} testID={testID}>
      <Box isExpired={isExpired} testID={testID}>
        <View style={styles.top}>
          <LogoPaymentWithFallback brand={logoOf(card)} />
          {isExpired && (
            <View testID={testID && `${testID}-errorIcon`}>
              <Icon
                name="errorFilled"
                size={16}
                color="error-850"
                accessibilityLabel={I18n.t("features.payments.methods.status.expired")}
              />
            </View>
          )}
        </View>
        <VSpacer size={8} />
        <Chip
          numberOfLines={1}
          weight="Regular"
          color={isExpired ? "error-850" : cardDetailInk}
          accessibilityLabel={hpan ? spokenCardNumber(hpan, brand) : undefined}
        >
          {labelOf(card)}
        </Chip>
      </Box>
    </CardPressableBase>
  );
};

/**
 * The carousel's skeleton passes no testID to its placeholders; the guard then leaves it undefined
 * instead of building a name from nothing.
 */
export const PaymentCardSmallSkeleton = ({ testID }: { testID?: string }) => (
  <Box testID={testID && `${testID}-skeleton`}>
    <CardSkeleton width={24} height={24} radius={12} />
    <VSpacer size={8} />
    <CardSkeleton width="100%" height={16} radius={8} />
  </Box>
);

const styles = StyleSheet.create({
  box: {
    minHeight: PAYMENT_CARD_SMALL_HEIGHT,
    borderRadius: 8,
    borderCurve: "continuous",
    padding: 16,
    backgroundColor: cardColors.background
  },
  expired: { backgroundColor: ZelvoColors["error-100"] },
  top: { flexDirection: "row", justifyContent: "space-between" }
});
