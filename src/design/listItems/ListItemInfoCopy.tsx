import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoListItemVisualParams } from "@/design/constants";
import { useInteractiveColor } from "@/design/contexts";
import { Icon, type ZelvoIcon } from "@/design/Icon";
import {
  type OnPress,
  PressableListItemBase,
  type RowAccessibility,
  RowCaption,
  RowIcon,
  RowValue,
  spokenRow
} from "./parts";

interface ListItemInfoCopyProps extends RowAccessibility {
  label: string;
  value: ReactNode;
  numberOfLines?: number;
  /** copies the value */
  onPress?: OnPress;
  icon?: ZelvoIcon;
}

export const ListItemInfoCopy = ({
  label,
  value,
  numberOfLines = 2,
  icon,
  accessibilityLabel,
  ...row
}: ListItemInfoCopyProps) => {
  const copyColor = useInteractiveColor();
  return (
    <PressableListItemBase
      {...row}
      accessibilityLabel={spokenRow(accessibilityLabel, label, value)}
    >
      {icon && <RowIcon name={icon} />}
      <View style={styles.texts}>
        <RowCaption>{label}</RowCaption>
        <RowValue color={copyColor} numberOfLines={numberOfLines}>
          {value}
        </RowValue>
      </View>
      <View style={styles.end}>
        <Icon name="copy" color={copyColor} size={ZelvoListItemVisualParams.chevronSize} />
      </View>
    </PressableListItemBase>
  );
};

const styles = StyleSheet.create({
  texts: { flex: 1 },
  end: { marginLeft: ZelvoListItemVisualParams.iconMargin }
});
