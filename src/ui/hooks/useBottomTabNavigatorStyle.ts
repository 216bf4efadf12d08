import { useMemo } from "react";
import type { ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ZelvoColors } from "@/design/colors";
import { useIsDark, useZelvoTheme } from "@/design/contexts";

const BAR_HEIGHT = 54;
const WITHOUT_INSET = 10;

/** Of the bar below the tabs; a screen that hides it gives it back with this. */
export const useBottomTabNavigatorStyle = (): ReadonlyArray<ViewStyle> => {
  const { bottom } = useSafeAreaInsets();
  const theme = useZelvoTheme();
  const isDark = useIsDark();
  return useMemo(
    () => [
      {
        backgroundColor: ZelvoColors[theme["appBackground-primary"]],
        paddingHorizontal: 3,
        paddingTop: 8,
        borderTopWidth: 0,
        zIndex: 1,
        boxShadow: "0 50px 37px rgba(0, 0, 0, 0.5)",
        elevation: 20
      },
      { height: BAR_HEIGHT + (bottom || WITHOUT_INSET) },
      ...(isDark
        ? [{ borderTopWidth: 1, borderTopColor: ZelvoColors[theme["divider-default"]] }]
        : []),
      { paddingBottom: bottom || WITHOUT_INSET }
    ],
    [bottom, theme, isDark]
  );
};
