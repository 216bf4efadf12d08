/** What the screens of an institution and of a service begin with: a band that goes on behind their header. */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Avatar, type AvatarProps } from "@/design/Avatar";
import { ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { Skeleton } from "@/design/Skeleton";
import { VSpacer } from "@/design/Spacers";
import { H3, LabelSmall } from "@/design/Text";
import { PageTitle } from "@/ui/PageTitle";

interface ServicesHeaderProps {
  logoUri: AvatarProps["logoUri"];
  title: string;
  subTitle: string;
}

export const ServicesHeader = ({ logoUri, title, subTitle }: ServicesHeaderProps) => (
  <View style={styles.row}>
    <Avatar size="medium" logoUri={logoUri} />
    <View style={styles.texts}>
      <PageTitle as={H3}>{title}</PageTitle>
      <LabelSmall weight="Regular" color={useZelvoTheme()["textBody-tertiary"]}>
        {subTitle}
      </LabelSmall>
    </View>
  </View>
);

export const ServicesHeaderSkeleton = () => (
  <View accessible style={styles.row}>
    <Skeleton
      width={ZelvoVisualCostants.avatarSizeMedium}
      height={ZelvoVisualCostants.avatarSizeMedium}
      radius={ZelvoVisualCostants.avatarRadiusSizeMedium}
    />
    <View style={[styles.texts, styles.bars]}>
      <Skeleton width="100%" height={16} radius={8} />
      <Skeleton width="80%" height={16} radius={8} />
      <Skeleton width="60%" height={8} radius={8} />
    </View>
  </View>
);

/** As wide as what it stands in: it brings the page's margins itself. */
export const ServicesHeaderSection = ({
  isLoading,
  extraBottomPadding = 0,
  ...header
}: ServicesHeaderProps & {
  isLoading: boolean;
  /** for what overlaps the band's end */
  extraBottomPadding?: number;
}) => {
  const theme = useZelvoTheme();
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  return (
    <View
      style={[
        styles.band,
        {
          backgroundColor: ZelvoColors[theme["appBackground-secondary"]],
          // content that is pulled down shows more of the band
          marginTop: -height,
          paddingTop: height + top + ZelvoVisualCostants.headerHeight,
          paddingBottom: extraBottomPadding
        }
      ]}
    >
      {isLoading ? <ServicesHeaderSkeleton /> : <ServicesHeader {...header} />}
      <VSpacer size={16} />
    </View>
  );
};

const styles = StyleSheet.create({
  band: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault },
  row: { flexDirection: "row", alignItems: "center", columnGap: 16 },
  texts: { flex: 1 },
  bars: { rowGap: 8 }
});
