import { useNavigation } from "@react-navigation/native";
import { useLayoutEffect } from "react";
import { ZelvoThemeContextProvider } from "@/design/contexts";
import { HeaderSecondLevel, type HeaderSecondLevelProps } from "@/design/headers/HeaderSecondLevel";
import type { HeaderAction, HeaderActions } from "@/design/headers/parts";
import type { HelpMaterial } from "@/features/support/store/help";
import { I18n } from "@/i18n/engine";
import { useStartSupportRequest } from "./useStartSupportRequest";
import { useStatusAlertProps } from "./useStatusAlertProps";

/** The question mark, and what a screen puts beside it. */
export const headerActions = (
  onHelp: (() => void) | undefined,
  secondAction?: HeaderAction,
  thirdAction?: HeaderAction
): HeaderActions => {
  if (!onHelp) {
    return { type: "base" };
  }
  const firstAction: HeaderAction = {
    icon: "help",
    accessibilityLabel: I18n.t("global.accessibility.contextualHelp.open.label"),
    onPress: onHelp
  };
  if (!secondAction) {
    return { type: "singleAction", firstAction };
  }
  return thirdAction
    ? { type: "threeActions", firstAction, secondAction, thirdAction }
    : { type: "twoActions", firstAction, secondAction };
};

interface HeaderOptions
  extends HelpMaterial,
    Pick<
      HeaderSecondLevelProps,
      | "title"
      | "isTitleInContent"
      | "goBack"
      | "backAccessibilityLabel"
      | "backTestID"
      | "transparent"
      | "scrollValues"
      | "variant"
      | "backgroundColor"
      | "enableDiscreteTransition"
      | "animatedRef"
    > {
  canGoBack?: boolean;
  /** shows the question mark; further actions only show beside it */
  supportRequest?: boolean;
  secondAction?: HeaderAction;
  thirdAction?: HeaderAction;
  headerShown?: boolean;
}

/** Gives the screen its header. */
export const useHeaderSecondLevel = ({
  title,
  canGoBack = true,
  goBack,
  backAccessibilityLabel = I18n.t("global.buttons.back"),
  backTestID,
  supportRequest = false,
  secondAction,
  thirdAction,
  headerShown = true,
  transparent = false,
  scrollValues,
  variant,
  backgroundColor,
  enableDiscreteTransition,
  // as a rule the header's title appears as the same title in the content scrolls away
  isTitleInContent = scrollValues !== undefined && !enableDiscreteTransition,
  animatedRef,
  ...help
}: HeaderOptions) => {
  const navigation = useNavigation();
  const startSupportRequest = useStartSupportRequest(help);
  const hasAlert = useStatusAlertProps() !== undefined;
  const discrete = enableDiscreteTransition &&
    animatedRef && { enableDiscreteTransition, animatedRef, ignoreSafeAreaMargin: hasAlert };
  const back = canGoBack && {
    goBack: goBack ?? navigation.goBack,
    backAccessibilityLabel,
    backTestID
  };
  const actions = headerActions(
    supportRequest ? startSupportRequest : undefined,
    secondAction,
    thirdAction
  );
  const bar = (
    <HeaderSecondLevel
      title={title}
      isTitleInContent={isTitleInContent}
      transparent={transparent}
      scrollValues={scrollValues}
      variant={variant}
      backgroundColor={backgroundColor}
      {...discrete}
      {...back}
      {...actions}
    />
  );
  // a ground of its own stays light in the dark theme, so what stands on it stays dark
  const isOnLight = backgroundColor !== undefined && variant === "neutral";
  const header = isOnLight ? (
    <ZelvoThemeContextProvider theme="light">{bar}</ZelvoThemeContextProvider>
  ) : (
    bar
  );
  useLayoutEffect(() => {
    navigation.setOptions({
      header: () => header,
      headerShown,
      headerTransparent: transparent
    });
  }, [navigation, header, headerShown, transparent]);
};
