/** The showcase of the design system. Each page is named in a function, so that its code runs when it is first shown. */
import { createStackNavigator, type StackNavigationOptions } from "@react-navigation/stack";
import type { ComponentType } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoExperimentalDesign, ZelvoThemeContextProvider } from "@/design/contexts";
import { BackButton } from "@/design/headers/BackButton";
import { HeaderFirstLevel } from "@/design/headers/HeaderFirstLevel";
import { IconButton } from "@/design/IconButton";
import { DesignSystem } from "@/features/designSystem/screens/DesignSystem";
import { DSAccordion } from "@/features/designSystem/screens/DSAccordion";
import { DSAdvice } from "@/features/designSystem/screens/DSAdvice";
import { DSAlert } from "@/features/designSystem/screens/DSAlert";
import { DSAnimatedPictograms } from "@/features/designSystem/screens/DSAnimatedPictograms";
import { DSBadges } from "@/features/designSystem/screens/DSBadges";
import { DSBonusCardScreen } from "@/features/designSystem/screens/DSBonusCardScreen";
import { DSBottomSheet } from "@/features/designSystem/screens/DSBottomSheet";
import { DSButtons } from "@/features/designSystem/screens/DSButtons";
import { DSCards } from "@/features/designSystem/screens/DSCards";
import { DSColors } from "@/features/designSystem/screens/DSColors";
import { DSDynamicBackground } from "@/features/designSystem/screens/DSDynamicBackground";
import { DSEdgeToEdgeArea } from "@/features/designSystem/screens/DSEdgeToEdgeArea";
import { DSFooterActions } from "@/features/designSystem/screens/DSFooterActions";
import { DSFooterActionsInline } from "@/features/designSystem/screens/DSFooterActionsInline";
import { DSFooterActionsInlineNotFixed } from "@/features/designSystem/screens/DSFooterActionsInlineNotFixed";
import { DSFooterActionsNotFixed } from "@/features/designSystem/screens/DSFooterActionsNotFixed";
import { DSFooterActionsSticky } from "@/features/designSystem/screens/DSFooterActionsSticky";
import { DSFullScreenModal } from "@/features/designSystem/screens/DSFullScreenModal";
import { DSHapticFeedback } from "@/features/designSystem/screens/DSHapticFeedback";
import { DSHeaderFirstLevel } from "@/features/designSystem/screens/DSHeaderFirstLevel";
import { DSHeaderSecondLevel } from "@/features/designSystem/screens/DSHeaderSecondLevel";
import { DSHeaderSecondLevelWithSectionTitle } from "@/features/designSystem/screens/DSHeaderSecondLevelWithSectionTitle";
import { DSIcons } from "@/features/designSystem/screens/DSIcons";
import { DSLayout } from "@/features/designSystem/screens/DSLayout";
import { DSLegacyAccordion } from "@/features/designSystem/screens/DSLegacyAccordion";
import { DSLegacyAdvice } from "@/features/designSystem/screens/DSLegacyAdvice";
import { DSLegacyAlert } from "@/features/designSystem/screens/DSLegacyAlert";
import { DSLegacyBadges } from "@/features/designSystem/screens/DSLegacyBadges";
import { DSLegacyButtons } from "@/features/designSystem/screens/DSLegacyButtons";
import { DSLegacyListItems } from "@/features/designSystem/screens/DSLegacyListItems";
import { DSLegacyPictograms } from "@/features/designSystem/screens/DSLegacyPictograms";
import { DSLegacySelection } from "@/features/designSystem/screens/DSLegacySelection";
import { DSLegacyTextFields } from "@/features/designSystem/screens/DSLegacyTextFields";
import { DSLegacyTypography } from "@/features/designSystem/screens/DSLegacyTypography";
import { DSListItems } from "@/features/designSystem/screens/DSListItems";
import { DSLoaders } from "@/features/designSystem/screens/DSLoaders";
import { DSLogos } from "@/features/designSystem/screens/DSLogos";
import { DSModules } from "@/features/designSystem/screens/DSModules";
import { DSNumberPad } from "@/features/designSystem/screens/DSNumberPad";
import { DSOTPInput } from "@/features/designSystem/screens/DSOTPInput";
import { DSPictograms } from "@/features/designSystem/screens/DSPictograms";
import { DSSafeArea } from "@/features/designSystem/screens/DSSafeArea";
import { DSSafeAreaCentered } from "@/features/designSystem/screens/DSSafeAreaCentered";
import { DSScreenEndMargin } from "@/features/designSystem/screens/DSScreenEndMargin";
import { DSScreenOperationResult } from "@/features/designSystem/screens/DSScreenOperationResult";
import { DSSelection } from "@/features/designSystem/screens/DSSelection";
import { DSStepper } from "@/features/designSystem/screens/DSStepper";
import { DSTabNavigation } from "@/features/designSystem/screens/DSTabNavigation";
import { DSTextFields } from "@/features/designSystem/screens/DSTextFields";
import { DSToastNotifications } from "@/features/designSystem/screens/DSToastNotifications";
import { DSTypography } from "@/features/designSystem/screens/DSTypography";
import { DSWallet } from "@/features/designSystem/screens/DSWallet";
import { DSZelvoMarkdown } from "@/features/designSystem/screens/DSZelvoMarkdown";
import { DSZelvoScrollView } from "@/features/designSystem/screens/DSZelvoScrollView";
import { DSZelvoScrollViewCentredContent } from "@/features/designSystem/screens/DSZelvoScrollViewCentredContent";
import { DSZelvoScrollViewScreenWithLargeHeader } from "@/features/designSystem/screens/DSZelvoScrollViewScreenWithLargeHeader";
import { DSZelvoScrollViewWithListItems } from "@/features/designSystem/screens/DSZelvoScrollViewWithListItems";
import { DSZelvoScrollViewWithoutActions } from "@/features/designSystem/screens/DSZelvoScrollViewWithoutActions";
import {
  type DesignSystemEntry,
  type DesignSystemRoute,
  designSystemGroups,
  designSystemIndex
} from "@/features/designSystem/store/routes";
import { I18n } from "@/i18n/engine";
import { isGestureEnabled } from "@/navigation/links/urls";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import type { ScreenList } from "@/navigation/service/screens";
import { alert } from "@/platform/alert";
import { makeFontStyleObject } from "@/ui/classic/fonts";
import { useModalOptions } from "@/ui/hooks/useModalOptions";

export const designSystemPages: Readonly<Record<DesignSystemRoute, () => ComponentType>> = {
  DESIGN_SYSTEM_MAIN: () => DesignSystem,
  DESIGN_SYSTEM_COLOR: () => DSColors,
  DESIGN_SYSTEM_TYPOGRAPHY: () => DSTypography,
  DESIGN_SYSTEM_LAYOUT: () => DSLayout,
  DESIGN_SYSTEM_ICONS: () => DSIcons,
  DESIGN_SYSTEM_PICTOGRAMS: () => DSPictograms,
  DESIGN_SYSTEM_LOGOS: () => DSLogos,
  DESIGN_SYSTEM_LOADERS: () => DSLoaders,
  DESIGN_SYSTEM_HAPTIC: () => DSHapticFeedback,
  DESIGN_SYSTEM_BUTTONS: () => DSButtons,
  DESIGN_SYSTEM_TEXT_FIELDS: () => DSTextFields,
  DESIGN_SYSTEM_LIST_ITEMS: () => DSListItems,
  DESIGN_SYSTEM_MODULES: () => DSModules,
  DESIGN_SYSTEM_BADGE: () => DSBadges,
  DESIGN_SYSTEM_TOASTS: () => DSToastNotifications,
  DESIGN_SYSTEM_SELECTION: () => DSSelection,
  DESIGN_SYSTEM_ACCORDION: () => DSAccordion,
  DESIGN_SYSTEM_ALERT: () => DSAlert,
  DESIGN_SYSTEM_STEPPER: () => DSStepper,
  DESIGN_SYSTEM_OTP_INPUT: () => DSOTPInput,
  DESIGN_SYSTEM_ADVICE: () => DSAdvice,
  DESIGN_SYSTEM_CARDS: () => DSCards,
  DESIGN_SYSTEM_BOTTOM_SHEET: () => DSBottomSheet,
  DESIGN_SYSTEM_TAB_NAVIGATION: () => DSTabNavigation,
  DESIGN_SYSTEM_WALLET: () => DSWallet,
  ZELVO_MARKDOWN: () => DSZelvoMarkdown,
  DS_HEADER_1LEVEL: () => DSHeaderFirstLevel,
  DS_HEADER_2LEVEL: () => DSHeaderSecondLevel,
  DS_HEADER_2LEVEL_SECTITLE: () => DSHeaderSecondLevelWithSectionTitle,
  DS_SCREEN_OPERATION_RESULT: () => DSScreenOperationResult,
  ZELVOSCROLLVIEW: () => DSZelvoScrollView,
  ZELVOSCROLLVIEW_WO_ACTIONS: () => DSZelvoScrollViewWithoutActions,
  ZELVOSCROLLVIEW_LARGEHEADER: () => DSZelvoScrollViewScreenWithLargeHeader,
  ZELVOSCROLLVIEW_CENTRED_CONTENT: () => DSZelvoScrollViewCentredContent,
  ZELVOSCROLLVIEW_WITH_LIST_ITEMS: () => DSZelvoScrollViewWithListItems,
  BONUS_CARD_SCREEN: () => DSBonusCardScreen,
  DS_NUMBERPAD: () => DSNumberPad,
  DS_SAFE_AREA: () => DSSafeArea,
  DS_SAFE_AREA_CENTERED: () => DSSafeAreaCentered,
  DS_EDGE_TO_EDGE_AREA: () => DSEdgeToEdgeArea,
  DS_FULLSCR_MODAL: () => DSFullScreenModal,
  DS_SCREEN_END_MARGIN: () => DSScreenEndMargin,
  DESIGN_SYSTEM_FOOTER_ACTIONS: () => DSFooterActions,
  DS_FOOTER_ACTIONS_STICKY: () => DSFooterActionsSticky,
  DS_FOOTER_ACTIONS_NOT_FIXED: () => DSFooterActionsNotFixed,
  DS_FOOTER_ACTIONS_INLINE: () => DSFooterActionsInline,
  DS_FOOTER_ACTIONS_INLINE_NOT_FIXED: () => DSFooterActionsInlineNotFixed,
  DS_DYNAMIC_BACKGROUND: () => DSDynamicBackground,
  DS_ANIMATED_PICTOGRAMS: () => DSAnimatedPictograms,
  DESIGN_SYSTEM_LEGACY_TYPOGRAPHY: () => DSLegacyTypography,
  DESIGN_SYSTEM_LEGACY_PICTOGRAMS: () => DSLegacyPictograms,
  DESIGN_SYSTEM_LEGACY_BUTTONS: () => DSLegacyButtons,
  DESIGN_SYSTEM_LEGACY_TEXT_FIELDS: () => DSLegacyTextFields,
  DESIGN_SYSTEM_LEGACY_LIST_ITEMS: () => DSLegacyListItems,
  DESIGN_SYSTEM_LEGACY_BADGES: () => DSLegacyBadges,
  DESIGN_SYSTEM_LEGACY_SELECTION: () => DSLegacySelection,
  DESIGN_SYSTEM_LEGACY_ACCORDION: () => DSLegacyAccordion,
  DESIGN_SYSTEM_LEGACY_ALERT: () => DSLegacyAlert,
  DESIGN_SYSTEM_LEGACY_ADVICE: () => DSLegacyAdvice
};

const entries: ReadonlyArray<DesignSystemEntry> = [
  designSystemIndex,
  ...Object.values(designSystemGroups).flatMap<DesignSystemEntry>(group => Object.values(group))
];

const RNNBackButton = () => (
  <View style={styles.back}>
    <BackButton
      color="neutral"
      onPress={useZelvoNavigation().goBack}
      accessibilityLabel={I18n.t("global.buttons.back")}
    />
  </View>
);

const RNNCloseButton = () => (
  <View style={styles.close}>
    <IconButton
      icon="closeMedium"
      color="neutral"
      onPress={useZelvoNavigation().goBack}
      accessibilityLabel={I18n.t("global.buttons.close")}
    />
  </View>
);

const sampleAction = "Tap to trigger test alert";

const HeaderFirstLevelComponent = () => (
  <ZelvoThemeContextProvider theme="light">
    <HeaderFirstLevel
      title="Portafoglio"
      type="twoActions"
      firstAction={{
        icon: "help",
        accessibilityLabel: sampleAction,
        onPress: () => alert.show("Assistance")
      }}
      secondAction={{
        icon: "coggle",
        accessibilityLabel: sampleAction,
        onPress: () => alert.show("Settings")
      }}
    />
  </ZelvoThemeContextProvider>
);

const hidden: StackNavigationOptions = { headerShown: false };
const firstLevel: StackNavigationOptions = { header: HeaderFirstLevelComponent };
/** until the page has set its own */
const untitled: StackNavigationOptions = { title: "" };

const headers: Readonly<Partial<Record<DesignSystemRoute, StackNavigationOptions>>> = {
  DS_DYNAMIC_BACKGROUND: hidden,
  DS_SCREEN_OPERATION_RESULT: hidden,
  DS_NUMBERPAD: hidden,
  DS_SAFE_AREA: hidden,
  DS_SAFE_AREA_CENTERED: hidden,
  DS_EDGE_TO_EDGE_AREA: hidden,
  DS_HEADER_1LEVEL: firstLevel,
  DS_HEADER_2LEVEL_SECTITLE: firstLevel,
  DS_HEADER_2LEVEL: untitled,
  BONUS_CARD_SCREEN: untitled,
  ZELVOSCROLLVIEW_CENTRED_CONTENT: untitled,
  ZELVOSCROLLVIEW_WITH_LIST_ITEMS: untitled
};

const Stack = createStackNavigator<ScreenList>();

export const DesignSystemNavigator = () => {
  const { isExperimental } = useZelvoExperimentalDesign();
  const modal: StackNavigationOptions = {
    ...useModalOptions(),
    title: "",
    headerLeft: () => null,
    headerRight: RNNCloseButton
  };
  const font = isExperimental
    ? makeFontStyleObject("Regular", false, "ReadexPro")
    : makeFontStyleObject("Semibold", false, "TitilliumSansPro");
  return (
    <Stack.Navigator
      initialRouteName={designSystemIndex.route}
      screenOptions={{
        // pages without a header have no other way back on iOS
        gestureEnabled: isGestureEnabled,
        headerMode: "screen",
        headerTitleAlign: "center",
        headerTitleStyle: [font, styles.title],
        headerLeft: RNNBackButton
      }}
    >
      {entries.map(({ route, title }) => (
        <Stack.Screen
          key={route}
          name={route}
          getComponent={designSystemPages[route]}
          options={{ title, ...(route === "DS_FULLSCR_MODAL" ? modal : headers[route]) }}
        />
      ))}
    </Stack.Navigator>
  );
};

const styles = StyleSheet.create({
  title: { fontSize: 14 },
  back: { marginLeft: ZelvoVisualCostants.appMarginDefault },
  close: { marginRight: ZelvoVisualCostants.appMarginDefault }
});
