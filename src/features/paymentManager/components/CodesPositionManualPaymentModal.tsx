import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { IconButton } from "@/design/IconButton";
import { I18n } from "@/i18n/engine";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { PanAndZoom } from "@/ui/PanAndZoom";
import { SampleNotice } from "./SampleNotice";

/** Where the codes to type are printed, over the whole app. */
export const CodesPositionManualPaymentModal = ({ onCancel }: { onCancel: () => void }) => {
  const theme = useZelvoTheme();
  useHardwareBackButton(() => {
    onCancel();
    return true;
  });
  return (
    <SafeAreaView
      style={[styles.layer, { backgroundColor: ZelvoColors[theme["appBackground-primary"]] }]}
    >
      <View style={styles.header}>
        <IconButton
          icon="closeLarge"
          color="neutral"
          accessibilityLabel={I18n.t("global.buttons.close")}
          onPress={onCancel}
        />
      </View>
      <PanAndZoom testID="sampleNotice">
        <View
          accessible
          role="img"
          accessibilityLabel={I18n.t("wallet.insertManually.link")}
          style={styles.picture}
        >
          <SampleNotice />
        </View>
      </PanAndZoom>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  layer: { flex: 1 },
  header: { alignItems: "flex-end", paddingHorizontal: 24, paddingVertical: 12 },
  picture: { flex: 1 }
});
