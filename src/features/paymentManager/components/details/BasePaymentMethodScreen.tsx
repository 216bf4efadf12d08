import { type PropsWithChildren, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { ListItemAction } from "@/design/listItems/ListItemAction";
import { VSpacer } from "@/design/Spacers";
import { useZelvoToast } from "@/design/toasts";
import type { PaymentMethod } from "@/features/paymentManager/store/paymentMethods";
import { deleteWalletRequest } from "@/features/paymentManager/store/walletsActions";
import { isDesignSystemEnabledSelector } from "@/features/profile/store/persistedPreferences";
import {
  PaymentCardBig,
  type PaymentCardBigProps
} from "@/features/wallet/components/payment/PaymentCardBig";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { alert } from "@/platform/alert";
import { os } from "@/platform/os";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { FocusAwareStatusBar } from "@/ui/classic/controls";
import { themeVariables } from "@/ui/classic/theme";
import { WorkunitGenericFailure } from "@/ui/classic/WorkunitGenericFailure";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { useOnceInFront } from "@/ui/hooks/useWhenInFront";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";

/** Closes the page of a removed method as soon as it is in front. */
const useRemoval = () => {
  const dispatch = useZelvoDispatch();
  const { goBack } = useZelvoNavigation();
  const toast = useZelvoToast();
  const onceInFront = useOnceInFront();
  const [isRemoving, setIsRemoving] = useState(false);
  return {
    isRemoving,
    remove: (walletId: number) => {
      setIsRemoving(true);
      dispatch(
        deleteWalletRequest({
          walletId,
          onSuccess: () => {
            toast.success(I18n.t("wallet.delete.successful"));
            onceInFront(goBack);
          },
          onFailure: () => {
            toast.error(I18n.t("wallet.delete.failed"));
            setIsRemoving(false);
          }
        })
      );
    }
  };
};

const DeleteButton = ({ onConfirm }: { onConfirm: () => void }) => (
  <ListItemAction
    variant="danger"
    icon="trashcan"
    label={I18n.t("cardComponent.removeCta")}
    onPress={() =>
      alert.show(
        I18n.t("wallet.newRemove.title"),
        I18n.t("wallet.newRemove.body"),
        [
          {
            text: I18n.t(os.isIos ? "wallet.delete.ios.confirm" : "wallet.delete.android.confirm"),
            style: "destructive",
            onPress: onConfirm
          },
          { text: I18n.t("global.buttons.cancel"), style: "default" }
        ],
        { cancelable: false }
      )
    }
  />
);

interface BasePaymentMethodProps {
  /** absent: it isn't saved, or no longer */
  paymentMethod: PaymentMethod | undefined;
  headerTitle: string;
  card: PaymentCardBigProps;
}

/** A saved method's card, half on a band of colour, its details, and the way to remove it. */
export const BasePaymentMethodScreen = ({
  paymentMethod,
  headerTitle,
  card,
  children
}: PropsWithChildren<BasePaymentMethodProps>) => {
  const isNewLook = useZelvoSelector(isDesignSystemEnabledSelector);
  const backgroundColor = ZelvoColors[isNewLook ? "blueZelvo-600" : "blue"];
  const { isRemoving, remove } = useRemoval();
  if (isRemoving) {
    return <LoadingScreenContent contentTitle={I18n.t("cardComponent.deleteLoading")} />;
  }
  if (!paymentMethod) {
    return <WorkunitGenericFailure />;
  }
  return (
    <BaseScreenComponent
      goBack
      dark
      headerTitle={headerTitle}
      titleColor="white"
      headerBackgroundColor={backgroundColor}
      contextualHelp={emptyContextualHelp}
      faqCategories={["wallet_methods"]}
    >
      <FocusAwareStatusBar backgroundColor={backgroundColor} barStyle="light-content" />
      <ScrollView>
        <View style={styles.card}>
          <View style={[styles.band, { backgroundColor }]} />
          <PaymentCardBig {...card} />
        </View>
        <View style={styles.content}>
          {children}
          <VSpacer size={24} />
          <DeleteButton onConfirm={() => remove(paymentMethod.idWallet)} />
          <VSpacer size={40} />
        </View>
      </ScrollView>
    </BaseScreenComponent>
  );
};

const styles = StyleSheet.create({
  card: { paddingTop: 8, paddingHorizontal: themeVariables.contentPadding },
  // goes on above the content, for when that is pulled down
  band: { position: "absolute", top: -1000, bottom: "40%", left: 0, right: 0 },
  content: { padding: themeVariables.contentPadding, paddingBottom: 0 }
});
