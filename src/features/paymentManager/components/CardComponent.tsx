import { StyleSheet, View } from "react-native";
import * as pot from "@/core/pot";
import { hexToRgba, ZelvoColors } from "@/design/colors";
import { IconButton } from "@/design/IconButton";
import { VSpacer } from "@/design/Spacers";
import type { LegacyWallet } from "@/features/paymentManager/api/convertWallet";
import { CreditCardType } from "@/features/paymentManager/api/methods";
import { CreditCardDetector } from "@/features/paymentManager/cardForm";
import {
  cardIcons,
  FOUR_UNICODE_CIRCLES,
  getCardIconFromBrandLogo,
  hasExpired
} from "@/features/paymentManager/store/paymentMethods";
import { I18n } from "@/i18n/engine";
import { Body, H5 } from "@/ui/classic/Text";
import { ZelvoStyles } from "@/ui/classic/theme";
import { useToday } from "@/ui/hooks/useNow";
import { BlurredPan } from "./BlurredPan";
import { BrandImage } from "./BrandImage";

interface CardComponentProps {
  wallet: Pick<LegacyWallet, "creditCard" | "paymentMethod">;
  type: "Full" | "Header" | "Preview" | "Picking";
  hideFavoriteIcon?: boolean;
  isFavorite?: pot.Pot<boolean, Error>;
  onSetFavorite?: (isFavorite: boolean) => void;
}

const brandIcon = (pan = "") => {
  const type = CreditCardDetector.validate(pan).name.toUpperCase();
  return cardIcons[CreditCardType.is(type) ? type : "UNKNOWN"];
};

const FavoriteStar = ({
  isFavorite,
  onSetFavorite
}: Required<Pick<CardComponentProps, "isFavorite">> &
  Pick<CardComponentProps, "onSetFavorite">) => {
  const isBusy = pot.isLoadingOrUpdating(isFavorite);
  const shown = pot.isUpdating(isFavorite) ? isFavorite.newValue : pot.getOrElse(isFavorite, false);
  return (
    <IconButton
      icon={shown ? "starFilled" : "starEmpty"}
      color={isBusy ? "neutral" : "primary"}
      disabled={isBusy || !onSetFavorite}
      accessibilityLabel={I18n.t(
        shown ? "cardComponent.unsetFavorite" : "cardComponent.setFavorite"
      )}
      onPress={() => onSetFavorite?.(!pot.getOrElse(isFavorite, true))}
    />
  );
};

/** A card as one knows it from one's purse, all but its number. */
export const CardComponent = ({
  wallet: { creditCard, paymentMethod },
  type,
  hideFavoriteIcon = false,
  isFavorite,
  onSetFavorite
}: CardComponentProps) => {
  const today = useToday();
  if (!creditCard) {
    return null;
  }
  const { pan, expireMonth, expireYear, holder } = creditCard;
  const number = `${FOUR_UNICODE_CIRCLES} ${pan?.slice(-4) ?? ""}`;
  const validity = `${I18n.t("cardComponent.validUntil")} ${expireMonth}/${expireYear}`;
  const isExpired = paymentMethod && hasExpired(paymentMethod, today);
  return (
    <View style={styles.card}>
      <View style={[ZelvoStyles.rowSpaceBetween, ZelvoStyles.alignCenter]}>
        <BlurredPan>{number}</BlurredPan>
        {(type === "Preview" || type === "Picking") && (
          <BrandImage icon={getCardIconFromBrandLogo(creditCard)} />
        )}
        {type === "Header" && !hideFavoriteIcon && isFavorite && (
          <FavoriteStar isFavorite={isFavorite} onSetFavorite={onSetFavorite} />
        )}
      </View>
      {type !== "Preview" && (
        <>
          <VSpacer size={16} />
          <View style={ZelvoStyles.rowSpaceBetween}>
            <View style={ZelvoStyles.flex}>
              <H5 weight="Regular" color={isExpired ? "red" : "bluegreyDark"}>
                {validity}
              </H5>
              <Body color="bluegreyDark" numberOfLines={1}>
                {holder.toUpperCase()}
              </Body>
            </View>
            {(type === "Full" || type === "Header") && <BrandImage icon={brandIcon(pan)} />}
          </View>
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    borderRadius: 8,
    padding: 16,
    backgroundColor: ZelvoColors.greyUltraLight,
    boxShadow: `0 0 10px ${hexToRgba(ZelvoColors.black, 0.2)}`
  }
});
