import { StyleSheet, View } from "react-native";
import { Badge, type BadgeProps } from "@/design/Badge";
import {
  ZelvoSelectionListItemStyles,
  ZelvoSelectionListItemVisualParams
} from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { Icon, type ZelvoIcon } from "@/design/Icon";
import { LoadingSpinner } from "@/design/LoadingSpinner";
import { NativeSwitch } from "@/design/NativeSwitch";
import { LogoPayment, type ZelvoPaymentLogo } from "@/design/PaymentLogo";
import { H6, LabelLink } from "@/design/Text";
import { os } from "@/platform/os";
import { SelectionDescription } from "./parts";

export interface ListItemSwitchProps {
  label: string;
  description?: string;
  icon?: ZelvoIcon;
  paymentLogo?: ZelvoPaymentLogo;
  value?: boolean;
  disabled?: boolean;
  action?: { label: string; onPress: () => void };
  /** a spinner stands in the switch's place */
  isLoading?: boolean;
  /** stands in the switch's place */
  badge?: BadgeProps;
  onSwitchValueChange?: (value: boolean) => void;
  switchTestID?: string;
  testID?: string;
}

const { iconSize, iconMargin, actionMargin } = ZelvoSelectionListItemVisualParams;

/** A setting to switch on and off. Readers stop once, at the switch. */
export const ListItemSwitch = ({
  label,
  description,
  icon,
  paymentLogo,
  value,
  disabled = false,
  action,
  isLoading = false,
  badge,
  onSwitchValueChange,
  switchTestID,
  testID = "ListItemSwitch"
}: ListItemSwitchProps) => {
  const theme = useZelvoTheme();
  // while a change is being saved, the switch stays where the keyboard and the reader are
  const hasSwitch = !badge && !(isLoading && value === undefined);
  return (
    <View
      testID={testID}
      aria-disabled={disabled}
      style={[ZelvoSelectionListItemStyles.listItem, disabled && styles.disabled]}
      needsOffscreenAlphaCompositing={disabled}
    >
      <View style={[ZelvoSelectionListItemStyles.listItemInner, styles.centred]}>
        <View
          accessible={!hasSwitch}
          aria-hidden={hasSwitch}
          aria-disabled={hasSwitch ? undefined : disabled}
          aria-busy={hasSwitch || os.isIos ? undefined : isLoading}
          style={styles.leading}
        >
          {icon && (
            <View style={styles.icon}>
              <Icon name={icon} color="grey-300" size={iconSize} />
            </View>
          )}
          {paymentLogo && (
            <View style={styles.start}>
              <LogoPayment name={paymentLogo} size={iconSize} />
            </View>
          )}
          <H6 color={theme["textBody-default"]} style={styles.label}>
            {label}
          </H6>
        </View>
        <View style={styles.end}>
          {badge && <Badge {...badge} />}
          {hasSwitch && (
            <NativeSwitch
              value={value ?? false}
              disabled={disabled}
              accessibilityState={{ busy: isLoading }}
              accessibilityLabel={label}
              onValueChange={isLoading ? undefined : onSwitchValueChange}
              testID={switchTestID}
              style={isLoading ? styles.unseen : undefined}
            />
          )}
          {isLoading && (
            <View style={hasSwitch && styles.overSwitch}>
              <LoadingSpinner size={24} color={theme["interactiveElem-default"]} />
            </View>
          )}
        </View>
      </View>
      {description && <SelectionDescription>{description}</SelectionDescription>}
      {action && (
        <View style={styles.action}>
          <LabelLink fontSize="small" onPress={disabled ? undefined : action.onPress}>
            {action.label}
          </LabelLink>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  disabled: { opacity: 0.5, pointerEvents: "none" },
  centred: { alignItems: "center" },
  leading: { flex: 1, flexDirection: "row", alignItems: "center" },
  icon: { alignSelf: "flex-start", marginRight: iconMargin },
  start: { marginRight: iconMargin },
  label: { flex: 1 },
  // what can't be seen at all isn't there for a phone's reader either
  unseen: { opacity: 0.011 },
  overSwitch: { ...StyleSheet.absoluteFill, alignItems: "flex-end", justifyContent: "center" },
  end: { alignSelf: "flex-start", minHeight: 32, justifyContent: "center", marginLeft: 8 },
  action: { marginTop: actionMargin, alignSelf: "flex-start" }
});
