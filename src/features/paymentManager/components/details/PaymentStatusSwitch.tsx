import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import * as pot from "@/core/pot";
import { Icon } from "@/design/Icon";
import { useZelvoToast } from "@/design/toasts";
import { trackPaymentStatusSwitchIdNotInWalletList } from "@/features/paymentManager/analytics";
import { useOnFailure } from "@/features/paymentManager/hooks/useOnFailure";
import type { PaymentMethod } from "@/features/paymentManager/store/paymentMethods";
import { getPaymentStatusById } from "@/features/paymentManager/store/wallets";
import {
  fetchWalletsRequestWithExpBackoff,
  updatePaymentStatus
} from "@/features/paymentManager/store/walletsActions";
import { I18n } from "@/i18n/engine";
import { RemoteSwitch } from "@/ui/classic/controls";
import { ZelvoStyleVariables } from "@/ui/classic/theme";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";

const UnknownMethod = () => {
  useOnFirstRender(trackPaymentStatusSwitchIdNotInWalletList);
  return (
    <View style={styles.unknown}>
      <Icon name="closeLarge" size={24} color="blue" />
    </View>
  );
};

const isKnown = (status: boolean | undefined): status is boolean => status !== undefined;

/** Whether notices can be paid with a saved method. */
export const PaymentStatusSwitch = ({
  paymentMethod: { idWallet }
}: {
  paymentMethod: Pick<PaymentMethod, "idWallet">;
}) => {
  const dispatch = useZelvoDispatch();
  const toast = useZelvoToast();
  const held = useZelvoSelector(state => getPaymentStatusById(state, idWallet));
  const status = pot.filter(held, isKnown);
  // what the citizen has asked for: the saved methods fail for other reasons, too
  const wanted = useRef<boolean>(undefined);
  useOnFailure(held, () => {
    if (wanted.current !== undefined && wanted.current !== pot.toUndefined(status)) {
      toast.error(I18n.t("wallet.methods.card.tallixCapability.operationError"));
    }
    wanted.current = undefined;
  });
  return pot.isSome(held) && pot.isNone(status) ? (
    <UnknownMethod />
  ) : (
    <RemoteSwitch
      value={status}
      accessibilityLabel={I18n.t("wallet.methods.card.tallixCapability.title")}
      onRetry={() => dispatch(fetchWalletsRequestWithExpBackoff())}
      onValueChange={paymentEnabled => {
        wanted.current = paymentEnabled;
        dispatch(updatePaymentStatus.request({ idWallet, paymentEnabled }));
      }}
    />
  );
};

const styles = StyleSheet.create({
  unknown: { width: ZelvoStyleVariables.switchWidth, alignItems: "flex-end" }
});
