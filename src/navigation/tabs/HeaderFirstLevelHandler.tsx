/** The title and the actions above each tab. */
import type { ReactNode } from "react";
import { ROUTES } from "@/app/store/routes";
import { HeaderFirstLevel, type HeaderFirstLevelProps } from "@/design/headers/HeaderFirstLevel";
import type { HeaderAction, HeaderActions } from "@/design/headers/parts";
import {
  isArchivingInProcessingModeSelector,
  isArchivingInSchedulingModeSelector
} from "@/features/messages/store/archiving";
import { resetMessageArchivingAction } from "@/features/messages/store/archivingActions";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { isNewPaymentSectionEnabledSelector } from "@/features/payments/store/payments";
import { isSettingsVisibleAndHideProfileSelector } from "@/features/profile/store/profileSettings";
import { trackSearchStart } from "@/features/services/analytics";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import type { HelpMaterial } from "@/features/support/store/help";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useContentWithFF } from "@/ui/hooks/useContentWithFF";
import { useStartSupportRequest } from "@/ui/hooks/useStartSupportRequest";
import { useStatusAlertProps } from "@/ui/hooks/useStatusAlertProps";
import { useServicesHomeBottomSheet, useWalletHomeHeaderBottomSheet } from "./sheets";

const walletHelp: HelpMaterial = {
  faqCategories: ["wallet", "wallet_methods"],
  contextualHelpMarkdown: {
    title: "wallet.contextualHelpTitle",
    body: "wallet.contextualHelpContent"
  }
};

const helpByRoute: Readonly<Record<string, HelpMaterial>> = {
  [MESSAGES_ROUTES.MESSAGES_HOME]: {
    faqCategories: ["messages"],
    contextualHelpMarkdown: {
      title: "messages.contextualHelpTitle",
      body: "messages.contextualHelpContent"
    }
  },
  [SERVICES_ROUTES.SERVICES_HOME]: {
    faqCategories: ["services"],
    contextualHelpMarkdown: {
      title: "services.contextualHelpTitle",
      body: "services.contextualHelpContent"
    }
  },
  [ROUTES.WALLET_HOME]: walletHelp,
  [ROUTES.PAYMENTS_HOME]: walletHelp
};

const withActions = ([first, second, third]: ReadonlyArray<HeaderAction>): HeaderActions => {
  if (!first) {
    return { type: "base" };
  }
  if (!second) {
    return { type: "singleAction", firstAction: first };
  }
  return third
    ? { type: "threeActions", firstAction: first, secondAction: second, thirdAction: third }
    : { type: "twoActions", firstAction: first, secondAction: second };
};

const useHelpOf = (route: string): HelpMaterial => {
  const profileTitle = useContentWithFF("profile.main.contextualHelpTitle");
  return route === ROUTES.PROFILE_MAIN
    ? {
        faqCategories: ["profile"],
        contextualHelp: {
          title: profileTitle,
          // once the settings have a page of their own, this tab is gone
          body: I18n.t("profile.main.legacyContextualHelpContent")
        }
      }
    : (helpByRoute[route] ?? {});
};

const useHeader = (route: string): HeaderFirstLevelProps & { openSheets: ReactNode } => {
  const navigation = useZelvoNavigation();
  const { getState, dispatch } = useZelvoStore();
  const hasSettings = useZelvoSelector(isSettingsVisibleAndHideProfileSelector);
  const hasPayments = useZelvoSelector(isNewPaymentSectionEnabledSelector);
  const startSupportRequest = useStartSupportRequest(useHelpOf(route));
  const servicesSheet = useServicesHomeBottomSheet();
  const walletSheet = useWalletHomeHeaderBottomSheet();

  /** messages that are being moved must not lose their screen; those only chosen are given up */
  const whenNotArchiving = (go: () => void) => () => {
    if (isArchivingInProcessingModeSelector(getState())) {
      return;
    }
    if (isArchivingInSchedulingModeSelector(getState())) {
      dispatch(resetMessageArchivingAction());
    }
    go();
  };
  const toSettings = () =>
    navigation.navigate(ROUTES.PROFILE_NAVIGATOR, { screen: ROUTES.SETTINGS_MAIN });

  const help: HeaderAction = {
    icon: "help",
    accessibilityLabel: I18n.t("global.accessibility.contextualHelp.open.label"),
    onPress: startSupportRequest
  };
  const gear = (onPress: () => void): HeaderAction => ({
    icon: "coggle",
    accessibilityLabel: I18n.t("global.buttons.settings"),
    onPress
  });
  const search = (onPress: () => void): HeaderAction => ({
    icon: "search",
    accessibilityLabel: I18n.t("global.accessibility.search"),
    onPress
  });
  const add: HeaderAction = {
    icon: "add",
    accessibilityLabel: I18n.t("wallet.accessibility.addElement"),
    testID: "walletAddNewPaymentMethodTestId",
    onPress: walletSheet.present
  };
  const header = (
    title: string,
    actions: ReadonlyArray<HeaderAction | false>,
    look: Partial<Pick<HeaderFirstLevelProps, "backgroundColor" | "testID">> = {}
  ) => ({
    title,
    ...look,
    ...withActions(actions.filter(action => action !== false)),
    openSheets: (
      <>
        {servicesSheet.bottomSheet}
        {walletSheet.bottomSheet}
      </>
    )
  });

  switch (route) {
    case SERVICES_ROUTES.SERVICES_HOME:
      return header(I18n.t("services.title"), [
        help,
        gear(
          hasSettings
            ? servicesSheet.present
            : () =>
                navigation.navigate(ROUTES.PROFILE_NAVIGATOR, {
                  screen: ROUTES.PROFILE_PREFERENCES_SERVICES
                })
        ),
        search(() => {
          trackSearchStart({ source: "header_icon" });
          navigation.navigate(SERVICES_ROUTES.SEARCH);
        })
      ]);
    case ROUTES.PROFILE_MAIN:
      return header(I18n.t("profile.main.title"), [help]);
    case ROUTES.WALLET_HOME:
      return header(
        I18n.t("wallet.wallet"),
        [help, hasSettings && gear(toSettings), !hasPayments && add],
        {
          testID: "wallet-home-header-title",
          backgroundColor: hasPayments ? "light" : "dark"
        }
      );
    case ROUTES.PAYMENTS_HOME:
      return header(I18n.t("features.payments.title"), [help, hasSettings && gear(toSettings)]);
    default:
      return header(I18n.t("messages.contentTitle"), [
        help,
        hasSettings && gear(whenNotArchiving(toSettings)),
        search(whenNotArchiving(() => navigation.navigate(MESSAGES_ROUTES.MESSAGES_SEARCH)))
      ]);
  }
};

export const HeaderFirstLevelHandler = ({ currentRouteName }: { currentRouteName: string }) => {
  const { openSheets, ...header } = useHeader(currentRouteName);
  const hasAlert = useStatusAlertProps(currentRouteName) !== undefined;
  return (
    <>
      <HeaderFirstLevel {...header} ignoreSafeAreaMargin={hasAlert} />
      {openSheets}
    </>
  );
};
