import { ListItemAction } from "@/design/listItems/ListItemAction";
import { ZelvoToast } from "@/design/toasts";
import type { WalletInfo } from "@/features/payments/api/wallet/records";
import { paymentsDeleteMethodAction } from "@/features/payments/store/methodsActions";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { alert } from "@/platform/alert";
import { os } from "@/platform/os";
import { useZelvoDispatch } from "@/ui/hooks/store";

export const PaymentsMethodDetailsDeleteButton = ({
  paymentMethod: { walletId }
}: {
  paymentMethod: WalletInfo;
}) => {
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();

  const deleteWallet = () => {
    dispatch(
      paymentsDeleteMethodAction.request({
        walletId,
        onSuccess: () => ZelvoToast.success(I18n.t("wallet.delete.successful")),
        onFailure: () => ZelvoToast.error(I18n.t("wallet.delete.failed"))
      })
    );
    // another screen may have come while the question was open
    if (navigation.isFocused()) {
      navigation.goBack();
    }
  };

  return (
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
              text: I18n.t(
                os.isIos ? "wallet.delete.ios.confirm" : "wallet.delete.android.confirm"
              ),
              style: "destructive",
              onPress: deleteWallet
            },
            { text: I18n.t("global.buttons.cancel"), style: "default" }
          ],
          { cancelable: false }
        )
      }
    />
  );
};
