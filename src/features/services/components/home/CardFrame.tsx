import type { ComponentProps, PropsWithChildren } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { Skeleton } from "@/design/Skeleton";

interface CardFrameProps {
  width: number;
  isNew?: boolean;
  style?: ViewStyle;
}

/** The frame of a featured card. */
export const CardFrame = ({
  width,
  isNew = false,
  style,
  children
}: PropsWithChildren<CardFrameProps>) => {
  const theme = useZelvoTheme();
  return (
    <View
      style={[
        styles.card,
        style,
        {
          width,
          borderColor: ZelvoColors[isNew ? "hanPurple-100" : theme["cardBorder-default"]],
          backgroundColor: ZelvoColors[isNew ? "hanPurple-50" : theme["appBackground-secondary"]]
        }
      ]}
    >
      {children}
    </View>
  );
};

/** Stands in the frame for what is loading. */
export const CardFrameSkeleton = (props: Omit<ComponentProps<typeof Skeleton>, "color">) => (
  <Skeleton {...props} color={useZelvoTheme()["appBackground-tertiary"]} />
);

const styles = StyleSheet.create({
  card: { flexGrow: 1, borderRadius: 8, borderCurve: "continuous", borderWidth: 1, padding: 16 }
});
