/** A bonus: its card, and below it what the screen has to say. */
import type { PropsWithChildren } from "react";
import { useWindowDimensions } from "react-native";
import type Animated from "react-native-reanimated";
import { useAnimatedRef } from "react-native-reanimated";
import { ZelvoColors } from "@/design/colors";
import { useZelvoThemeContext } from "@/design/contexts";
import type { HeaderAction } from "@/design/headers/parts";
import type { HelpMaterial } from "@/features/support/store/help";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { ZelvoScrollView, type ZelvoScrollViewActions } from "@/ui/ZelvoScrollView";
import { BonusCard, type BonusCardProps } from "./BonusCard";
import { useBonusCardColors } from "./colors";

/** On lower phones the logos give way to what follows the card. */
export const MIN_HEIGHT_TO_SHOW_FULL_RENDER = 700;

type BonusCardScreenProps = PropsWithChildren<
  BonusCardProps &
    Pick<HelpMaterial, "faqCategories" | "contextualHelp" | "contextualHelpMarkdown"> & {
      title?: string;
      headerAction?: HeaderAction;
      actions?: ZelvoScrollViewActions;
    }
>;

export const BonusCardScreenComponent = ({
  title = "",
  headerAction,
  actions,
  faqCategories,
  contextualHelp,
  contextualHelpMarkdown,
  children,
  ...card
}: BonusCardScreenProps) => {
  const { height } = useWindowDimensions();
  const animatedRef = useAnimatedRef<Animated.ScrollView>();
  const { themeType } = useZelvoThemeContext();
  const { card: cardColor } = useBonusCardColors();
  useHeaderSecondLevel({
    title,
    transparent: true,
    // in the dark theme too the header lies on a light card
    ...(themeType === "dark" && { variant: "neutral", backgroundColor: ZelvoColors[cardColor] }),
    supportRequest: true,
    faqCategories,
    contextualHelp,
    contextualHelpMarkdown,
    secondAction: headerAction,
    enableDiscreteTransition: true,
    isTitleInContent: true,
    animatedRef
  });
  return (
    <ZelvoScrollView animatedRef={animatedRef} includeContentMargins={false} actions={actions}>
      <BonusCard hideLogo={height < MIN_HEIGHT_TO_SHOW_FULL_RENDER} {...card} />
      {children}
    </ZelvoScrollView>
  );
};
