import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useIsDark, useZelvoTheme } from "@/design/contexts";
import { IconButton } from "@/design/IconButton";
import { H6 } from "@/design/Text";
import { I18n } from "@/i18n/engine";

interface DocumentsNavigationBarProps {
  /** where the page is told, between the buttons that turn it */
  indicatorPosition: "left" | "right";
  titleLeft: string;
  titleRight: string;
  iconLeftDisabled: boolean;
  iconRightDisabled: boolean;
  onPrevious: () => void;
  onNext: () => void;
}

export const DocumentsNavigationBar = ({
  indicatorPosition,
  titleLeft,
  titleRight,
  iconLeftDisabled,
  iconRightDisabled,
  onPrevious,
  onNext
}: DocumentsNavigationBarProps) => {
  const theme = useZelvoTheme();
  const isDark = useIsDark();
  const isLeft = indicatorPosition === "left";
  const pages = (
    <View style={styles.pages}>
      <IconButton
        icon="chevronLeft"
        accessibilityLabel={I18n.t("global.accessibility.previousPage")}
        disabled={iconLeftDisabled}
        onPress={onPrevious}
      />
      <H6 style={styles.title}>{isLeft ? titleLeft : titleRight}</H6>
      <IconButton
        icon="chevronRight"
        accessibilityLabel={I18n.t("global.accessibility.nextPage")}
        disabled={iconRightDisabled}
        onPress={onNext}
      />
    </View>
  );
  const title = <H6 style={styles.title}>{isLeft ? titleRight : titleLeft}</H6>;
  return (
    <View
      style={[
        styles.bar,
        { backgroundColor: ZelvoColors[theme["appBackground-primary"]] },
        isDark && { borderBottomWidth: 1, borderBottomColor: ZelvoColors[theme["divider-default"]] }
      ]}
    >
      {isLeft ? pages : title}
      {isLeft ? title : pages}
    </View>
  );
};

const styles = StyleSheet.create({
  // large texts need two lines
  bar: {
    zIndex: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
    paddingVertical: 8,
    boxShadow: "0px 4px 10px rgba(14, 15, 19, 0.1)"
  },
  pages: { flexDirection: "row", alignItems: "center", gap: 4, flexShrink: 1, marginLeft: "auto" },
  title: { flexShrink: 1 }
});
