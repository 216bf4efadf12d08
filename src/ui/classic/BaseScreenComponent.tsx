/** The frame of the older screens: a header of their own over the content. */
import type { PropsWithChildren } from "react";
import { View } from "react-native";
import { ZelvoStyles } from "@/design/constants";
import { canShowHelpSelector, type HelpMaterial } from "@/features/support/store/help";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useStartSupportRequest } from "@/ui/hooks/useStartSupportRequest";
import { BaseHeader, type BaseHeaderProps } from "./BaseHeader";

/**
 * The three header props left out are set by this frame itself: the colour and the body come in
 * under other names, and onShowHelp is worked out from the help material.
 */
interface BaseScreenProps
  extends HelpMaterial,
    Omit<BaseHeaderProps, "backgroundColor" | "body" | "onShowHelp"> {
  /**
   * Drops the header only; the children are still drawn.
   */
  hideBaseHeader?: boolean;
  headerBackgroundColor?: string;
  /** in place of the title */
  headerBody?: BaseHeaderProps["body"];
  hideHelpButton?: boolean;
}

/**
 * Props not named here go straight on to BaseHeader, so a new header prop needs no change in this
 * component.
 */
export const BaseScreenComponent = ({
  hideBaseHeader = false,
  headerBackgroundColor,
  headerBody,
  hideHelpButton = false,
  contextualHelp,
  contextualHelpMarkdown,
  faqCategories,
  children,
  ...header
}: PropsWithChildren<BaseScreenProps>) => {
  const canShowHelp = useZelvoSelector(canShowHelpSelector);
  const startSupportRequest = useStartSupportRequest({
    contextualHelp,
    contextualHelpMarkdown,
    faqCategories
  });
  // Help needs consent from the store, no veto from the screen, and a text to show. A screen that
  // gives faqCategories alone gets no button.
  const hasHelp = canShowHelp && !hideHelpButton && (contextualHelp || contextualHelpMarkdown);
  return (
    <View style={ZelvoStyles.flex}>
      {!hideBaseHeader && (
        <BaseHeader
          {...header}
          backgroundColor={headerBackgroundColor}
          body={headerBody}
          onShowHelp={hasHelp ? startSupportRequest : undefined}
        />
      )}
      {children}
    </View>
  );
};

/**
 * Screens of this kind can't set the props left out here. Their title depends on goBack alone:
 * true or a function keeps it, while a customGoBack by itself does not.
 */
type TopScreenProps = Omit<
  BaseScreenProps,
  "primary" | "showChat" | "backButtonTestID" | "headerBackgroundColor" | "hideHelpButton"
>;

/** A title only stands beside a way back. */
export const TopScreenComponent = ({
  headerTitle,
  ...screen
}: PropsWithChildren<TopScreenProps>) => (
  <BaseScreenComponent {...screen} headerTitle={screen.goBack ? headerTitle : undefined} />
);
