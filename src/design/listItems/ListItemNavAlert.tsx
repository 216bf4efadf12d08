import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoListItemVisualParams } from "@/design/constants";
import { useInteractiveColor, useZelvoTheme } from "@/design/contexts";
import {
  type OnPress,
  PressableListItemBase,
  type RowAccessibility,
  RowCaption,
  RowChevron,
  RowIcon,
  RowValue,
  spokenRow
} from "./parts";

interface ListItemNavAlertProps extends RowAccessibility {
  value: ReactNode;
  description?: ReactNode;
  withoutIcon?: boolean;
  onPress?: OnPress;
}

/** A row that leads to what needs the citizen's attention. */
export const ListItemNavAlert = ({
  value,
  description,
  withoutIcon = false,
  accessibilityLabel,
  ...row
}: ListItemNavAlertProps) => {
  const theme = useZelvoTheme();
  const chevronColor = useInteractiveColor();
  return (
    <PressableListItemBase
      {...row}
      accessibilityLabel={spokenRow(accessibilityLabel, value, description)}
    >
      {!withoutIcon && <RowIcon name="errorFilled" color={theme.errorIcon} />}
      <View style={styles.texts}>
        <RowValue>{value}</RowValue>
        {description && (
          <RowCaption weight="Semibold" color={theme.errorText}>
            {description}
          </RowCaption>
        )}
      </View>
      <View style={styles.chevron}>
        <RowChevron color={chevronColor} />
      </View>
    </PressableListItemBase>
  );
};

const styles = StyleSheet.create({
  texts: { flex: 1 },
  chevron: { marginLeft: ZelvoListItemVisualParams.iconMargin }
});
