import { isValidElement, type ReactElement } from "react";
import { type ImageURISource, StyleSheet, View } from "react-native";
import { Avatar } from "@/design/Avatar";
import { Badge, type BadgeProps } from "@/design/Badge";
import type { ZelvoColor } from "@/design/colors";
import {
  ZelvoListItemLogoMargin,
  ZelvoListItemVisualParams,
  ZelvoVisualCostants
} from "@/design/constants";
import {
  type ThemeType,
  useInteractiveColor,
  useZelvoTheme,
  useZelvoThemeContext
} from "@/design/contexts";
import { isImageUri } from "@/design/imageSource";
import { LogoPaymentWithFallback } from "@/design/PaymentLogo";
import { Skeleton } from "@/design/Skeleton";
import { VSpacer } from "@/design/Spacers";
import { H6, LabelSmallAlt } from "@/design/Text";
import { getAccessibleAmountText } from "@/i18n/amounts";
import { type OnPress, PressableListItemBase, RowCaption, RowChevron, StaticRow } from "./parts";

/** An amount, in a colour of its own or the text's, or a badge. */
const ends = {
  success: { amountColor: undefined },
  refunded: { amountColor: { light: "success-700", dark: "success-400" } },
  failure: { badge: "error" },
  cancelled: { badge: "error" },
  reversal: { badge: "lightBlue" },
  pending: { badge: "info" }
} as const satisfies Record<
  string,
  | { amountColor: Readonly<Record<ThemeType, ZelvoColor>> | undefined }
  | { badge: BadgeProps["variant"] }
>;

type ListItemTransactionStatus = keyof typeof ends;

export interface ListItemTransactionProps {
  title: string;
  subtitle: string;
  transactionStatus?: ListItemTransactionStatus;
  /** formatted */
  transactionAmount?: string;
  badgeText?: string | null;
  /** a picture's address, an element, or a brand */
  paymentLogoIcon?: ImageURISource | ReactElement | string;
  hasChevronRight?: boolean;
  numberOfLines?: number;
  /** absent: the row is only read */
  onPress?: OnPress | null;
  accessibilityLabel?: string;
  accessible?: boolean;
  isLoading?: boolean;
  testID?: string;
}

/** A payment or another operation. */
export const ListItemTransaction = ({
  isLoading = false,
  onPress,
  accessible,
  accessibilityLabel,
  testID,
  ...content
}: ListItemTransactionProps) => {
  if (isLoading) {
    return <TransactionSkeleton />;
  }
  return onPress ? (
    <PressableListItemBase
      onPress={onPress}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
    >
      <TransactionContent {...content} />
    </PressableListItemBase>
  ) : (
    <StaticRow accessible={accessible} accessibilityLabel={accessibilityLabel} testID={testID}>
      <TransactionContent {...content} />
    </StaticRow>
  );
};

const TransactionContent = ({
  title,
  subtitle,
  transactionStatus = "success",
  transactionAmount,
  badgeText,
  paymentLogoIcon,
  hasChevronRight = false,
  numberOfLines = 2
}: ListItemTransactionProps) => {
  const theme = useZelvoTheme();
  const { themeType } = useZelvoThemeContext();
  const chevronColor = useInteractiveColor();
  const end = ends[transactionStatus] as (typeof ends)[ListItemTransactionStatus] | undefined;
  return (
    <>
      {paymentLogoIcon !== undefined && (
        <View style={styles.logo}>
          <TransactionLogo logo={paymentLogoIcon} />
        </View>
      )}
      <View style={styles.texts}>
        <LabelSmallAlt numberOfLines={numberOfLines} color={theme["textBody-default"]}>
          {title}
        </LabelSmallAlt>
        <RowCaption>{subtitle}</RowCaption>
      </View>
      <View style={styles.end}>
        {end && "amountColor" in end && (
          <H6
            numberOfLines={numberOfLines}
            color={
              hasChevronRight
                ? chevronColor
                : (end.amountColor?.[themeType] ?? theme["textBody-default"])
            }
            accessibilityLabel={getAccessibleAmountText(transactionAmount)}
          >
            {transactionAmount ?? ""}
          </H6>
        )}
        {end && "badge" in end && <Badge text={badgeText ?? "-"} variant={end.badge} />}
        {hasChevronRight && <RowChevron color={chevronColor} />}
      </View>
    </>
  );
};

const TransactionLogo = ({
  logo
}: {
  logo: NonNullable<ListItemTransactionProps["paymentLogoIcon"]>;
}) => {
  if (isImageUri(logo)) {
    return <Avatar size="small" logoUri={logo} />;
  }
  return isValidElement(logo) ? (
    logo
  ) : (
    <LogoPaymentWithFallback brand={typeof logo === "string" ? logo : undefined} size={24} />
  );
};

const { avatarSizeSmall, avatarRadiusSizeSmall } = ZelvoVisualCostants;

const TransactionSkeleton = () => (
  <StaticRow accessible={false}>
    <View style={styles.skeletonLogo}>
      <Skeleton width={avatarSizeSmall} height={avatarSizeSmall} radius={avatarRadiusSizeSmall} />
    </View>
    <View style={styles.texts}>
      <Skeleton width={62} height={16} radius={8} />
      <VSpacer size={4} />
      <Skeleton width={107} height={16} radius={8} />
    </View>
    <View style={styles.end}>
      <Skeleton width={70} height={24} radius={8} />
    </View>
  </StaticRow>
);

const styles = StyleSheet.create({
  logo: { width: avatarSizeSmall, alignItems: "center", marginRight: ZelvoListItemLogoMargin },
  skeletonLogo: { marginRight: ZelvoListItemVisualParams.iconMargin },
  texts: { flex: 1 },
  end: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "stretch",
    marginLeft: ZelvoListItemVisualParams.iconMargin
  }
});
