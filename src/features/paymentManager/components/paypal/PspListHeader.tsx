import { StyleSheet, View } from "react-native";
import { H5 } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";

/** Says what the two columns of a list of providers hold. */
export const PspListHeader = ({ left, right }: { left: string; right: string }) => {
  const color = useGroundColors()("bluegrey");
  return (
    <View style={styles.row}>
      <H5 color={color}>{left}</H5>
      <H5 color={color}>{right}</H5>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-between", gap: 16, paddingBottom: 8 }
});
