import { StyleSheet, View } from "react-native";
import type { ZelvoColor } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import type { ZelvoIcon } from "@/design/Icon";
import { H3, H6 } from "@/design/Text";
import type { TypographicStyleProps } from "@/design/Typography";
import { RowIcon, StaticRow } from "./parts";

interface ListItemAmountProps {
  label: string;
  valueString: string;
  iconName?: ZelvoIcon;
  iconColor?: ZelvoColor;
  valueElementProps?: Omit<TypographicStyleProps, "children">;
  accessibilityLabel?: string;
  testID?: string;
}

/** A total. */
export const ListItemAmount = ({
  label,
  valueString,
  iconName,
  iconColor,
  valueElementProps,
  accessibilityLabel,
  testID
}: ListItemAmountProps) => {
  const theme = useZelvoTheme();
  const spoken = accessibilityLabel || label;
  return (
    <StaticRow accessible accessibilityLabel={spoken} testID={testID}>
      {iconName && (
        <RowIcon name={iconName} color={iconColor ?? theme["icon-decorative"]} gap={8} />
      )}
      <View aria-hidden style={styles.label}>
        <H6 weight="Regular" color={theme["textBody-tertiary"]}>
          {label}
        </H6>
      </View>
      <H3
        weight="Semibold"
        color={theme["textBody-default"]}
        {...valueElementProps}
        accessibilityLabel={`${spoken}; ${valueElementProps?.accessibilityLabel ?? ""}`}
      >
        {valueString}
      </H3>
    </StaticRow>
  );
};

const styles = StyleSheet.create({
  label: { flex: 1, marginRight: 4 }
});
