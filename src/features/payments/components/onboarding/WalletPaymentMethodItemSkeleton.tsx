import { StyleSheet, View } from "react-native";
import { ZelvoListItemVisualParams } from "@/design/constants";
import { Skeleton } from "@/design/Skeleton";

const { iconSize, iconMargin } = ZelvoListItemVisualParams;

export const WalletPaymentMethodItemSkeleton = () => (
  <View style={styles.row}>
    <Skeleton width={iconSize} height={iconSize} radius={4} />
    <View style={styles.text}>
      <Skeleton width="100%" height={24} radius={4} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", paddingVertical: 16 },
  text: { flex: 1, marginLeft: iconMargin }
});
