import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "./colors";
import { ZelvoRadiusScale, ZelvoVisualCostants } from "./constants";
import { useZelvoTheme } from "./contexts";
import { Icon, type ZelvoIcon } from "./Icon";

interface IconContainedProps {
  icon: ZelvoIcon;
  variant: "tonal";
  color: "neutral";
}

/** An icon on a tinted square. */
export const IconContained = ({ icon }: IconContainedProps) => {
  const theme = useZelvoTheme();
  return (
    <View
      style={[styles.square, { backgroundColor: ZelvoColors[theme["appBackground-secondary"]] }]}
    >
      <Icon name={icon} color={theme["textBody-tertiary"]} />
    </View>
  );
};

const styles = StyleSheet.create({
  square: {
    width: ZelvoVisualCostants.iconContainedSizeDefault,
    height: ZelvoVisualCostants.iconContainedSizeDefault,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: ZelvoRadiusScale[1],
    borderCurve: "continuous"
  }
});
