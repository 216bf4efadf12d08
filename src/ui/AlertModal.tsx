import { StyleSheet, View } from "react-native";
import { hexToRgba, ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { Body } from "./classic/Text";
import { useAvoidHardwareBackButton } from "./hooks/useHardwareBackButton";
import { Overlay } from "./Overlay";

/** Holds the citizen until the app is started again. */
export const AlertModal = ({ message }: { message: string }) => {
  useAvoidHardwareBackButton();
  return (
    <Overlay
      backgroundColor={hexToRgba(ZelvoColors.black, 0.6)}
      foreground={
        <View role="alert" style={styles.box}>
          <Body color="bluegreyDark">{message}</Body>
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  box: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    marginHorizontal: ZelvoVisualCostants.appMarginDefault,
    padding: 24,
    borderRadius: 16,
    borderCurve: "continuous",
    backgroundColor: ZelvoColors.white
  }
});
