import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import * as pot from "@/core/pot";
import { ButtonLink } from "@/design/Button";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { Divider } from "@/design/Divider";
import { NativeSwitch } from "@/design/NativeSwitch";
import { VSpacer } from "@/design/Spacers";
import { Body, H6, LabelSmall } from "@/design/Text";
import { handleSetFavourite } from "@/features/paymentManager/alerts";
import {
  hasPaymentFeature,
  isEnabledToPay,
  type PaymentMethod
} from "@/features/paymentManager/store/paymentMethods";
import {
  getFavoriteWalletId,
  updatingFavouriteWalletSelector
} from "@/features/paymentManager/store/wallets";
import { setFavouriteWalletRequest } from "@/features/paymentManager/store/walletsActions";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import { ActivityIndicator } from "@/ui/classic/ActivityIndicator";
import { ZelvoBadge } from "@/ui/classic/badges";
import { TouchableDefaultOpacity } from "@/ui/classic/controls";
import { ZelvoStyleVariables } from "@/ui/classic/theme";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useToday } from "@/ui/hooks/useNow";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";
import { acceptedPaymentMethodsFaqUrl } from "@/ui/webPages";
import { PaymentStatusSwitch } from "./PaymentStatusSwitch";

interface SettingProps {
  paymentMethod: PaymentMethod;
}

const PreferencesListItem = ({
  title,
  description,
  rightElement
}: {
  title: string;
  description: string;
  rightElement: ReactNode;
}) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <H6>{title}</H6>
      <LabelSmall weight="Regular" color={useZelvoTheme()["textBody-tertiary"]}>
        {description}
      </LabelSmall>
    </View>
    {rightElement}
  </View>
);

/** Why a method can't pay in the app. */
const useIncompatibilitySheet = () =>
  useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("wallet.methods.card.tallixCapability.bottomSheetTitle"),
    component: (
      <>
        <Body>{I18n.t("wallet.methods.card.tallixCapability.bottomSheetBody")}</Body>
        <VSpacer size={16} />
        <ButtonLink
          label={I18n.t("wallet.methods.card.tallixCapability.bottomSheetCTA")}
          onPress={() => openWebUrl(acceptedPaymentMethodsFaqUrl)}
        />
        <VSpacer size={24} />
      </>
    )
  });

const TallixPaymentCapability = ({ paymentMethod }: SettingProps) => {
  const { present, bottomSheet } = useIncompatibilitySheet();
  const texts = {
    title: I18n.t("wallet.methods.card.tallixCapability.title"),
    description: I18n.t("wallet.methods.card.tallixCapability.description")
  };
  return hasPaymentFeature(paymentMethod) ? (
    <PreferencesListItem
      {...texts}
      rightElement={<PaymentStatusSwitch paymentMethod={paymentMethod} />}
    />
  ) : (
    <>
      <TouchableDefaultOpacity accessibilityRole="button" onPress={present}>
        <PreferencesListItem
          {...texts}
          rightElement={
            <ZelvoBadge
              variant="outline"
              text={I18n.t("wallet.methods.card.tallixCapability.incompatible")}
            />
          }
        />
      </TouchableDefaultOpacity>
      {bottomSheet}
    </>
  );
};

const FavoritePaymentMethodSwitch = ({ paymentMethod: { idWallet } }: SettingProps) => {
  const dispatch = useZelvoDispatch();
  const theme = useZelvoTheme();
  const updating = useZelvoSelector(updatingFavouriteWalletSelector);
  const favourite = pot.toUndefined(useZelvoSelector(getFavoriteWalletId));
  const title = I18n.t("wallet.favourite.setFavoriteTitle");
  return (
    <PreferencesListItem
      title={title}
      description={I18n.t("wallet.favourite.setFavoriteSubtitle")}
      rightElement={
        pot.isUpdating(updating) && updating.newValue === idWallet ? (
          <View aria-hidden style={styles.switchPlace}>
            <ActivityIndicator size="small" color={ZelvoColors[theme["textBody-default"]]} />
          </View>
        ) : (
          <NativeSwitch
            accessibilityLabel={title}
            value={favourite === idWallet}
            onValueChange={isFavourite =>
              handleSetFavourite(isFavourite, () => dispatch(setFavouriteWalletRequest(idWallet)))
            }
          />
        )
      }
    />
  );
};

/** Whether a saved method pays in the app, and is the first one offered. */
export const PaymentMethodSettings = ({ paymentMethod }: SettingProps) => (
  <>
    <H6 role="heading" color={useZelvoTheme()["textBody-tertiary"]}>
      {I18n.t("global.buttons.settings")}
    </H6>
    <TallixPaymentCapability paymentMethod={paymentMethod} />
    <Divider />
    {isEnabledToPay(paymentMethod, useToday()) && (
      <FavoritePaymentMethodSwitch paymentMethod={paymentMethod} />
    )}
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", paddingVertical: 16 },
  texts: { flex: 1, paddingRight: 8 },
  switchPlace: { width: ZelvoStyleVariables.switchWidth, justifyContent: "center" }
});
