import { StyleSheet, View } from "react-native";
import { Badge, type BadgeProps } from "@/design/Badge";
import { ZelvoListItemVisualParams } from "@/design/constants";
import { useTextScale, useZelvoTheme } from "@/design/contexts";
import { type OnPress, RowChevron } from "@/design/listItems/parts";
import { Skeleton } from "@/design/Skeleton";
import { HStack, VStack } from "@/design/Stack";
import { H6, LabelSmall, LabelSmallAlt } from "@/design/Text";
import { getAccessibleAmountText } from "@/i18n/amounts";
import { ModuleStatic, moduleStyles, PressableModuleBase } from "./parts";

const badges = {
  paid: "success",
  error: "error",
  expired: "default",
  revoked: "default",
  canceled: "default",
  "in-progress": "info"
} as const satisfies Record<string, BadgeProps["variant"]>;

/** what a due date needs in its one line */
const TITLE_WIDTH = 130;

export type PaymentNoticeStatus = "default" | keyof typeof badges;

export interface ModulePaymentNoticeProps {
  isLoading?: boolean;
  title?: string;
  subtitle?: string;
  /** "default": still to be paid, and the amount shows */
  paymentNoticeStatus: PaymentNoticeStatus;
  /** formatted */
  paymentNoticeAmount?: string;
  badgeText?: string;
  onPress?: OnPress;
  accessibilityLabel?: string;
  testID?: string;
}

export const ModulePaymentNotice = ({
  isLoading = false,
  title,
  subtitle,
  paymentNoticeStatus,
  paymentNoticeAmount,
  badgeText = "",
  ...pressable
}: ModulePaymentNoticeProps) => {
  const theme = useZelvoTheme();
  const color = theme["interactiveElem-default"];
  const titleWidth = TITLE_WIDTH * useTextScale();
  if (isLoading) {
    return <PaymentNoticeSkeleton />;
  }
  return (
    <PressableModuleBase {...pressable}>
      <HStack
        space={ZelvoListItemVisualParams.iconMargin}
        style={[moduleStyles.row, styles.wrapping]}
      >
        <View style={[moduleStyles.texts, { flexBasis: titleWidth }]}>
          {title && (
            <LabelSmall numberOfLines={1} weight="Regular" color={theme["textBody-tertiary"]}>
              {title}
            </LabelSmall>
          )}
          {subtitle && (
            <LabelSmallAlt numberOfLines={2} color={color}>
              {subtitle}
            </LabelSmallAlt>
          )}
        </View>
        <View style={[moduleStyles.end, styles.end]}>
          {paymentNoticeStatus === "default" ? (
            <H6
              numberOfLines={1}
              color={color}
              accessibilityLabel={getAccessibleAmountText(paymentNoticeAmount)}
            >
              {paymentNoticeAmount}
            </H6>
          ) : (
            badges[paymentNoticeStatus] && (
              <Badge text={badgeText} variant={badges[paymentNoticeStatus]} />
            )
          )}
          <RowChevron color={color} />
        </View>
      </HStack>
    </PressableModuleBase>
  );
};

const styles = StyleSheet.create({
  // beside a long amount, or in large texts, a narrow phone has no room for the title
  wrapping: { flexWrap: "wrap" },
  end: { marginLeft: "auto" }
});

const PaymentNoticeSkeleton = () => (
  <ModuleStatic
    startBlock={
      <VStack space={4}>
        <Skeleton width={120} height={12} radius={8} />
        <Skeleton width={180} height={16} radius={8} />
      </VStack>
    }
    endBlock={<Skeleton width={64} height={24} radius={16} />}
  />
);
