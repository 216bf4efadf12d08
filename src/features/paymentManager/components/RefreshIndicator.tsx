import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { os } from "@/platform/os";
import { ActivityIndicator } from "@/ui/classic/ActivityIndicator";

const SIZE = 42;

/** Over a web page that loads. */
export const RefreshIndicator = ({ testID = "refreshIndicator" }: { testID?: string }) => {
  const theme = useZelvoTheme();
  return os.isAndroid ? (
    <View style={[styles.disc, { backgroundColor: ZelvoColors[theme["appBackground-primary"]] }]}>
      <ActivityIndicator size="small" testID={testID} />
    </View>
  ) : (
    <ActivityIndicator testID={testID} />
  );
};

const styles = StyleSheet.create({
  disc: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: "center",
    justifyContent: "center",
    elevation: 4
  }
});
