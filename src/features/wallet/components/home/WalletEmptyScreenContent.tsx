/*
 * Fills the wallet when it has nothing to show, with a picture, a message and a full-width button.
 * The button's label, icon and press handler come from addToWalletAction, so a change there shows
 * here too.
 */
import { StyleSheet, View } from "react-native";
import { ButtonSolid } from "@/design/Button";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { Body } from "@/design/Text";
import { trackEmptyWallet } from "@/features/dorvan/analytics";
import { I18n } from "@/i18n/engine";
import { useZelvoStore } from "@/ui/hooks/store";
import { useActionOnFocus } from "@/ui/hooks/useActionOnFocus";
import { addToWalletAction } from "./addToWallet";

export const WalletEmptyScreenContent = () => {
  const { getState } = useZelvoStore();
  // The state is read inside the callback, so the event gets what the store holds when the
  // callback runs, not what it held at render.
  useActionOnFocus(() => void trackEmptyWallet(getState()));
  return (
    <View style={styles.content}>
      <Pictogram name="cardAdd" size={120} />
      <VSpacer size={16} />
      <Body style={styles.text}>{I18n.t("features.wallet.home.emptyMessage")}</Body>
      <VSpacer size={24} />
      <View style={styles.action}>
        <ButtonSolid fullWidth {...addToWalletAction()} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center", paddingVertical: 16 },
  text: { textAlign: "center" },
  action: { width: "100%" }
});
