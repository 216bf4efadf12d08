import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";
import {
  ZelvoSelectionListItemStyles,
  ZelvoSelectionListItemVisualParams
} from "@/design/constants";
import { Icon, type ZelvoIcon } from "@/design/Icon";
import { LogoPayment, type ZelvoPaymentLogo } from "@/design/PaymentLogo";
import { AnimatedRadio } from "@/design/Radio";
import { useOwnSelection } from "@/design/Selection";
import { Skeleton } from "@/design/Skeleton";
import { type RowAccessibility, SelectionRow } from "./parts";

interface StartImage {
  icon?: ZelvoIcon;
  uri?: string;
  paymentLogo?: ZelvoPaymentLogo;
}

export interface ListItemRadioProps extends RowAccessibility {
  value: string;
  description?: ReactNode;
  startImage?: StartImage;
  selected?: boolean;
  disabled?: boolean;
  onValueChange?: (value: boolean) => void;
  loadingProps?: { state: boolean; skeletonIcon?: boolean; skeletonDescription?: boolean };
}

const { iconSize, iconMargin } = ZelvoSelectionListItemVisualParams;

/** One of several choices. */
export const ListItemRadio = ({
  value,
  description,
  startImage,
  selected,
  disabled = false,
  onValueChange,
  loadingProps,
  ...accessibility
}: ListItemRadioProps) => {
  const { isChecked, toggle } = useOwnSelection(selected, onValueChange);
  if (loadingProps?.state) {
    return <RadioSkeleton {...loadingProps} isChecked={isChecked} disabled={disabled} />;
  }
  return (
    <SelectionRow
      {...accessibility}
      accessibilityRole="radio"
      aria-checked={isChecked}
      disabled={disabled}
      onPress={toggle}
      start={startImage && <Start {...startImage} />}
      label={value}
      description={description}
      end={<AnimatedRadio checked={isChecked} />}
    />
  );
};

const Start = ({ icon, uri, paymentLogo }: StartImage) => (
  <View style={styles.start}>
    {icon && <Icon name={icon} color="grey-300" size={iconSize} />}
    {uri && (
      <Image
        accessibilityIgnoresInvertColors
        source={{ uri }}
        resizeMode="contain"
        style={styles.picture}
      />
    )}
    {paymentLogo && <LogoPayment name={paymentLogo} size={iconSize} />}
  </View>
);

const LINES = [1, 2, 3];

const RadioSkeleton = ({
  skeletonIcon,
  skeletonDescription,
  isChecked,
  disabled
}: NonNullable<ListItemRadioProps["loadingProps"]> & {
  isChecked: boolean;
  disabled: boolean;
}) => (
  <View style={ZelvoSelectionListItemStyles.listItem}>
    <View style={[ZelvoSelectionListItemStyles.listItemInner, styles.skeletonRow]}>
      <View style={styles.row}>
        {skeletonIcon && (
          <View style={styles.start}>
            <Skeleton width={iconSize} height={iconSize} radius={4} />
          </View>
        )}
        <Skeleton width={179} height={16} radius={8} />
      </View>
      <View aria-hidden style={[styles.untouchable, disabled && styles.disabled]}>
        <AnimatedRadio checked={isChecked} />
      </View>
    </View>
    {skeletonDescription &&
      LINES.map(line => (
        <View key={line} style={styles.line}>
          <Skeleton width="100%" height={8} radius={8} />
        </View>
      ))}
  </View>
);

const styles = StyleSheet.create({
  start: { flexDirection: "row", marginRight: iconMargin },
  picture: { width: iconSize, height: iconSize },
  skeletonRow: { alignItems: "center" },
  row: { flexDirection: "row", alignItems: "center" },
  untouchable: { pointerEvents: "none" },
  disabled: { opacity: 0.5 },
  line: { marginTop: 8 }
});
