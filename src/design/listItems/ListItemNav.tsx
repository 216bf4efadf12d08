import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";
import { Avatar, type AvatarProps } from "@/design/Avatar";
import { Badge, type BadgeProps } from "@/design/Badge";
import type { ZelvoColor } from "@/design/colors";
import { ZelvoListItemVisualParams } from "@/design/constants";
import { useInteractiveColor, useZelvoExperimentalDesign, useZelvoTheme } from "@/design/contexts";
import { Icon, type ZelvoIcon } from "@/design/Icon";
import { LoadingSpinner } from "@/design/LoadingSpinner";
import { LogoPayment, type ZelvoPaymentLogo } from "@/design/PaymentLogo";
import { HSpacer, VSpacer } from "@/design/Spacers";
import { Caption } from "@/design/Text";
import {
  type OnPress,
  PressableListItemBase,
  type RowAccessibility,
  RowCaption,
  RowChevron,
  RowIcon,
  RowValue
} from "./parts";

interface ListItemNavProps extends RowAccessibility {
  value: ReactNode;
  description?: ReactNode;
  /** not called while the row is loading */
  onPress: OnPress;
  icon?: ZelvoIcon;
  iconColor?: ZelvoColor;
  avatarProps?: Partial<AvatarProps>;
  paymentLogo?: ZelvoPaymentLogo;
  paymentLogoUri?: string;
  hideChevron?: boolean;
  /** above the value */
  topElement?: { badgeProps?: BadgeProps; dateValue?: string };
  loading?: boolean;
  numberOfLines?: number;
}

/** A row that leads somewhere. */
export const ListItemNav = ({
  value,
  description,
  onPress,
  icon,
  iconColor,
  avatarProps,
  paymentLogo,
  paymentLogoUri,
  hideChevron = false,
  topElement,
  loading = false,
  numberOfLines,
  ...accessibility
}: ListItemNavProps) => {
  const chevronColor = useInteractiveColor();
  const { isExperimental } = useZelvoExperimentalDesign();
  return (
    <PressableListItemBase
      {...accessibility}
      aria-busy={loading}
      onPress={event => {
        if (!loading) {
          onPress(event);
        }
      }}
    >
      {icon && <RowIcon name={icon} color={iconColor} />}
      {paymentLogo && (
        <View style={styles.start}>
          <LogoPayment name={paymentLogo} />
        </View>
      )}
      {paymentLogoUri && (
        <Image
          accessibilityIgnoresInvertColors
          source={{ uri: paymentLogoUri }}
          style={[styles.logo, styles.start]}
        />
      )}
      {avatarProps && (
        <View style={styles.start}>
          <Avatar size="small" {...avatarProps} />
        </View>
      )}
      <View style={styles.texts}>
        {topElement?.badgeProps && (
          <>
            <View style={styles.ownWidth}>
              <Badge {...topElement.badgeProps} />
            </View>
            <VSpacer size={8} />
          </>
        )}
        {topElement?.dateValue && <RowDate>{topElement.dateValue}</RowDate>}
        <RowValue numberOfLines={numberOfLines}>{value}</RowValue>
        {description && <RowCaption>{description}</RowCaption>}
      </View>
      {loading && <LoadingSpinner color={isExperimental ? "blueZelvo-500" : "blue"} />}
      {!(loading || hideChevron) && <RowChevron color={chevronColor} />}
    </PressableListItemBase>
  );
};

const RowDate = ({ children }: { children: string }) => (
  <View style={styles.date}>
    <Icon name="calendar" size={16} color="grey-300" />
    <HSpacer size={4} />
    <Caption color={useZelvoTheme()["textBody-tertiary"]}>{children}</Caption>
  </View>
);

const styles = StyleSheet.create({
  start: { marginRight: ZelvoListItemVisualParams.iconMargin },
  logo: { width: 24, height: 24 },
  texts: { flex: 1 },
  ownWidth: { alignSelf: "flex-start" },
  date: { flexDirection: "row", alignItems: "center", alignSelf: "flex-start", marginBottom: 4 }
});
