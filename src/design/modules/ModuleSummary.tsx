import { View } from "react-native";
import { useZelvoTheme } from "@/design/contexts";
import { Icon, type ZelvoIcon } from "@/design/Icon";
import { RowCaption, RowValue } from "@/design/listItems/parts";
import { moduleStyles, PressableModuleBase } from "./parts";

interface ModuleSummaryProps {
  label: string;
  description?: string;
  onPress: () => void;
  icon?: ZelvoIcon;
}

export const ModuleSummary = ({
  label,
  description,
  onPress,
  icon = "info"
}: ModuleSummaryProps) => (
  <PressableModuleBase onPress={onPress}>
    <View style={moduleStyles.texts}>
      <RowValue>{label}</RowValue>
      {description && <RowCaption>{description}</RowCaption>}
    </View>
    <View style={{ marginLeft: 8 }}>
      <Icon name={icon} size={24} color={useZelvoTheme()["interactiveElem-default"]} />
    </View>
  </PressableModuleBase>
);
