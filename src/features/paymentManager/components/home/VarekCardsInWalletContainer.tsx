import { Image, StyleSheet } from "react-native";
import * as pot from "@/core/pot";
import { VSpacer } from "@/design/Spacers";
import { CardLayoutPreview } from "@/features/paymentManager/components/CardLayoutPreview";
import { VarekDetailsRoutes } from "@/features/varek/store/routes";
import { initiatives } from "@/features/varek/store/wallet";
import { varekWalletSubscribedInitiativeListSelector } from "@/features/varek/store/walletSelectors";
import { cardColors } from "@/features/wallet/components/LightCard";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { H5 } from "@/ui/classic/Text";
import { formatNumberCurrencyCentsOrDefault } from "@/ui/formatters";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useSource } from "@/ui/hooks/useSource";

interface VarekCardPreviewProps {
  initiativeName?: string;
  /** in cents */
  availableAmount?: number;
  isPaused: boolean;
  logoUrl?: string;
  onPress: () => void;
}

const VarekCardPreviewComponent = ({
  initiativeName = "",
  availableAmount,
  isPaused,
  logoUrl,
  onPress
}: VarekCardPreviewProps) => {
  const standing = isPaused
    ? I18n.t("bonusCard.paused")
    : formatNumberCurrencyCentsOrDefault(availableAmount);
  return (
    <CardLayoutPreview
      accessibilityLabel={`${initiativeName}, ${standing}`}
      left={
        <>
          <H5 color="bluegreyDark" numberOfLines={1}>
            {initiativeName}
          </H5>
          <VSpacer size={4} />
          <H5 color="bluegreyDark">{standing}</H5>
        </>
      }
      right={
        logoUrl && (
          <Image
            accessibilityIgnoresInvertColors
            source={{ uri: logoUrl }}
            resizeMode="contain"
            style={styles.logo}
          />
        )
      }
      onPress={onPress}
    />
  );
};

/** The initiatives that the citizen takes part in. */
export const VarekCardsInWalletContainer = () => {
  const { navigate } = useZelvoNavigation();
  const subscribed = useZelvoSelector(varekWalletSubscribedInitiativeListSelector);
  useSource(initiatives);
  return pot
    .toUndefined(subscribed)
    ?.map(({ initiativeId, initiativeName, amountCents, status, logoURL }) => (
      <VarekCardPreviewComponent
        key={initiativeId}
        initiativeName={initiativeName}
        availableAmount={amountCents}
        isPaused={status === "SUSPENDED"}
        logoUrl={logoURL}
        onPress={() =>
          navigate(VarekDetailsRoutes.VAREK_DETAILS_MAIN, {
            screen: VarekDetailsRoutes.VAREK_DETAILS_MONITORING,
            params: { initiativeId }
          })
        }
      />
    ));
};

const styles = StyleSheet.create({
  logo: { width: 32, height: 32, borderRadius: 8, backgroundColor: cardColors.badge }
});
