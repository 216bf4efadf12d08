/** The saved methods among which a payment lets choose. */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import * as pot from "@/core/pot";
import { Icon } from "@/design/Icon";
import { LogoPaymentWithFallback } from "@/design/PaymentLogo";
import { VSpacer } from "@/design/Spacers";
import { hasExpired, type PaymentMethod } from "@/features/paymentManager/store/paymentMethods";
import { getFavoriteWalletId } from "@/features/paymentManager/store/wallets";
import { getPickPaymentMethodDescription } from "@/features/paymentManager/texts";
import { profileNameSurnameSelector } from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { TouchableDefaultOpacity } from "@/ui/classic/controls";
import { Body, H4 } from "@/ui/classic/Text";
import { ZelvoStyles } from "@/ui/classic/theme";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useToday } from "@/ui/hooks/useNow";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

const describe = (method: PaymentMethod, citizen: string | undefined) => {
  switch (method.kind) {
    case "PayPal":
      return { title: I18n.t("wallet.methods.paypal.name"), description: method.caption };
    case "BPay":
      return { title: method.caption, description: method.info.numberObfuscated };
    default:
      return {
        title: method.caption,
        description: getPickPaymentMethodDescription(method, citizen)
      };
  }
};

interface BaseItemProps {
  paymentMethod: PaymentMethod;
  rightElement: ReactNode;
  /** none: what is on the right is pressed instead */
  onPress?: () => void;
  testID?: string;
}

const PickPaymentMethodBaseListItem = ({
  paymentMethod,
  rightElement,
  onPress,
  testID
}: BaseItemProps) => {
  const citizen = useZelvoSelector(profileNameSurnameSelector);
  const favorite = pot.toUndefined(useZelvoSelector(getFavoriteWalletId));
  const { title, description } = describe(paymentMethod, citizen);
  const content = (
    <>
      <View testID="cardImage" style={styles.logo}>
        <LogoPaymentWithFallback isExtended size={LOGO_WIDTH} brand={paymentMethod.icon} />
      </View>
      <View style={ZelvoStyles.flex}>
        <H4 numberOfLines={1}>{title}</H4>
        <Body numberOfLines={2}>{description}</Body>
      </View>
      {favorite === paymentMethod.idWallet && <Icon name="starFilled" size={24} color="blue" />}
      {rightElement}
    </>
  );
  return onPress ? (
    <TouchableDefaultOpacity
      accessibilityRole="button"
      onPress={onPress}
      testID={testID}
      style={styles.row}
    >
      {content}
    </TouchableDefaultOpacity>
  ) : (
    <View testID={testID} style={styles.row}>
      {content}
    </View>
  );
};

const Chevron = () => <Icon name="chevronRightListItem" size={24} color="blue" />;

export const PickAvailablePaymentMethodListItem = ({
  paymentMethod,
  rightElement = <Chevron />,
  onPress
}: Omit<BaseItemProps, "rightElement" | "testID"> & { rightElement?: ReactNode }) => (
  <PickPaymentMethodBaseListItem
    testID={`availableMethod-${paymentMethod.idWallet}`}
    paymentMethod={paymentMethod}
    rightElement={rightElement}
    onPress={onPress}
  />
);

/** A press tells why it can't pay. */
export const PickNotAvailablePaymentMethodListItem = ({
  paymentMethod
}: Pick<BaseItemProps, "paymentMethod">) => {
  const today = useToday();
  const reason = paymentMethod.kind === "Bancomat" ? "unaccepted" : "payment_disabled";
  const { present, bottomSheet } = useZelvoBottomSheetAutoresizableModal({
    title: I18n.t(`wallet.payWith.pickPaymentMethod.notAvailable.${reason}.bottomSheetTitle`),
    component: (
      <>
        <Body>
          {hasExpired(paymentMethod, today)
            ? I18n.t("wallet.methodDetails.expired")
            : I18n.t(
                `wallet.payWith.pickPaymentMethod.notAvailable.${reason}.bottomSheetDescription`
              )}
        </Body>
        <VSpacer size={24} />
      </>
    )
  });
  return (
    <>
      <PickPaymentMethodBaseListItem
        paymentMethod={paymentMethod}
        rightElement={<Icon name="info" size={24} color="blue" />}
        onPress={present}
      />
      {bottomSheet}
    </>
  );
};

const LOGO_WIDTH = 41;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 16, paddingVertical: 16 },
  logo: { width: LOGO_WIDTH, height: 26, alignItems: "center", justifyContent: "center" }
});
