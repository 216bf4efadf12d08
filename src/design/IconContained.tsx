import { View } from "react-native";
import { ZelvoColors } from "./colors";
import { ZelvoRadiusScale, ZelvoVisualCostants } from "./constants";
import { Icon, type ZelvoIcon } from "./Icon";

const size = ZelvoVisualCostants.iconContainedSizeDefault;

/** An icon on a tinted square. */
export const IconContained = ({
  icon
}: {
  icon: ZelvoIcon;
  variant: "tonal";
  color: "neutral";
}) => (
  <View
    style={{
      width: size,
      height: size,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: ZelvoRadiusScale[1],
      borderCurve: "continuous",
      backgroundColor: ZelvoColors["grey-50"]
    }}
  >
    <Icon name={icon} color="grey-700" />
  </View>
);
