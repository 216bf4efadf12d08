import { View } from "react-native";
import { Icon } from "@/design/Icon";
import { HSpacer } from "@/design/Spacers";
import { profileNameSurnameSelector } from "@/features/profile/store/profile";
import { BPayWordmarkSvgLogo } from "@/features/wallet/components/payment/PaymentLogos";
import { I18n } from "@/i18n/engine";
import { getCurrentLocale } from "@/i18n/locale";
import { Body } from "@/ui/classic/Text";
import { ZelvoStyles } from "@/ui/classic/theme";
import { useZelvoSelector } from "@/ui/hooks/store";
import { BaseCardComponent } from "./BaseCardComponent";

/** The account's phone number as its bank shows it, and the bank's name for a screen reader. */
export const BPayCard = ({ phone, bankName = "" }: { phone?: string; bankName?: string }) => {
  const name = useZelvoSelector(profileNameSurnameSelector);
  return (
    <BaseCardComponent
      accessibilityLabel={[
        I18n.t("wallet.accessibility.folded.bancomatPay", { bankName }).trim(),
        name && `${I18n.t("wallet.accessibility.cardHolder")} ${name}`,
        phone
      ]
        .filter(Boolean)
        .join(", ")}
      topLeftCorner={
        phone && (
          <View style={[ZelvoStyles.row, ZelvoStyles.alignCenter]}>
            <Icon name="phone" size={24} color="bluegreyDark" />
            <HSpacer size={8} />
            <Body color="bluegreyDark">{phone}</Body>
          </View>
        )
      }
      bottomLeftCorner={
        name && <Body color="bluegreyDark">{name.toLocaleUpperCase(getCurrentLocale())}</Body>
      }
      bottomRightCorner={<BPayWordmarkSvgLogo width={80} height={40} />}
    />
  );
};
