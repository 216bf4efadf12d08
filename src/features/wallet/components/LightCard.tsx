/** A card is light in every theme, since the marks of brands are made for light ground. */
import type { ComponentProps } from "react";
import { View, type ViewProps } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { ZelvoThemeContextProvider } from "@/design/contexts";
import { Skeleton } from "@/design/Skeleton";
import { ZelvoThemeLight } from "@/design/themes";

/** of what is said beside the main thing */
export const cardDetailInk = ZelvoThemeLight["textBody-tertiary"];
export const cardColors = {
  background: ZelvoColors[ZelvoThemeLight["appBackground-tertiary"]],
  border: ZelvoColors[ZelvoThemeLight["divider-default"]],
  badge: ZelvoColors[ZelvoThemeLight["appBackground-primary"]]
};

export const LightCard = (props: ViewProps) => (
  <ZelvoThemeContextProvider theme="light">
    <View {...props} />
  </ZelvoThemeContextProvider>
);

/** What is loading on a card. */
export const CardSkeleton = (props: Omit<ComponentProps<typeof Skeleton>, "color">) => (
  <Skeleton {...props} color={ZelvoThemeLight["divider-default"]} />
);
