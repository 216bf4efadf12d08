import { StyleSheet, View } from "react-native";
import { hexToRgba, ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { Body } from "./classic/Text";
import { useGroundColors } from "./classic/theme";
import { useAvoidHardwareBackButton } from "./hooks/useHardwareBackButton";
import { Overlay } from "./Overlay";

/** Holds the citizen until the app is started again. */
export const AlertModal = ({ message }: { message: string }) => {
  const theme = useZelvoTheme();
  const onGround = useGroundColors();
  useAvoidHardwareBackButton();
  return (
    <Overlay
      backgroundColor={hexToRgba(ZelvoColors.black, 0.6)}
      foreground={
        <View
          role="alert"
          style={[
            styles.box,
            {
              backgroundColor: ZelvoColors[theme["appBackground-primary"]],
              borderColor: ZelvoColors[theme["cardBorder-default"]]
            }
          ]}
        >
          <Body color={onGround("bluegreyDark")}>{message}</Body>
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
    borderWidth: 1,
    borderRadius: 16,
    borderCurve: "continuous"
  }
});
