import { View } from "react-native";
import { Icon } from "@/design/Icon";
import { HSpacer } from "@/design/Spacers";
import { LabelSmall } from "@/ui/classic/Text";
import { useGroundColors, ZelvoStyles } from "@/ui/classic/theme";

/** Where in the app accounts can be changed later. */
export const ProfileAdvice = ({ text, iconSize }: { text: string; iconSize?: number }) => {
  const color = useGroundColors()("bluegrey");
  return (
    <View style={[ZelvoStyles.row, ZelvoStyles.alignCenter]}>
      <Icon name="profile" size={iconSize} color={color} />
      <HSpacer size={16} />
      <LabelSmall weight="Regular" color={color} style={ZelvoStyles.flex}>
        {text}
      </LabelSmall>
    </View>
  );
};
