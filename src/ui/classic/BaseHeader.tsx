/*
 * Draws the top bar of the older screens: a logo or a way back on the left, the title or a body in
 * the middle, and help, a custom icon or search on the right. The props are first boiled down to a
 * few flags, which then decide both what is drawn and how a screen reader is led to the title. An
 * enabled search in the store clears the row of everything but the search button. GoBackButton
 * ties the visible button and the phone's back control to one action, so the two can't drift
 * apart.
 */
import { useNavigation } from "@react-navigation/native";
import { type ReactNode, useEffect, useEffectEvent, useRef } from "react";
import { StatusBar, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { isStringNullyOrEmpty } from "@/core/text";
import { ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { BackButton } from "@/design/headers/BackButton";
import { useReadFrom } from "@/design/headers/parts";
import { Icon } from "@/design/Icon";
import { IconButton, type IconButtonProps } from "@/design/IconButton";
import { HSpacer } from "@/design/Spacers";
import { isSearchEnabledSelector } from "@/features/messages/store/search";
import { I18n } from "@/i18n/engine";
import { screenReader } from "@/platform/screenReader";
import { useScreenReaderEnabled } from "@/ui/accessibility";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { SearchButton, type SearchButtonProps } from "./SearchButton";
import { Body } from "./Text";
import { themeVariables, useGroundColors } from "./theme";

export interface BaseHeaderProps {
  /** true leads back the usual way */
  goBack?: boolean | (() => void);
  /** in place of the back button; an empty one keeps the title in the middle */
  customGoBack?: ReactNode;
  /**
   * Cut to a single line when shown. A screen reader with a filled accessibilityLabel gets that
   * text in its place.
   */
  headerTitle?: string;
  /** in place of the title */
  body?: ReactNode;
  /**
   * Takes the left side even when a way back is given; the back button is then not drawn.
   */
  appLogo?: boolean;
  /** wins over `primary` */
  dark?: boolean;
  primary?: boolean;
  /** wins over both */
  backgroundColor?: string;
  /**
   * Only "white" is taken as it is; otherwise bluegrey is used, after useGroundColors has had its
   * say.
   */
  titleColor?: "white" | "bluegrey";
  customRightIcon?: {
    iconName: IconButtonProps["icon"];
    onPress: () => void;
    accessibilityLabel: string;
  };
  onShowHelp?: () => void;
  /**
   * The search button appears only with `enabled` set, but the object alone already counts as
   * content on the right and drops the spacer there.
   */
  isSearchAvailable?: SearchButtonProps & { enabled: boolean };
  showChat?: boolean;
  /** what a screen reader finds as the title */
  accessibilityLabel?: string;
  /**
   * With avoidNavigationEventsUsage the title is read by an effect of this component and no longer
   * through useReadFrom. With disableAccessibilityFocus neither way is used, and the focus
   * callback isn't called from here.
   */
  accessibilityEvents?: {
    avoidNavigationEventsUsage?: boolean;
    disableAccessibilityFocus?: boolean;
  };
  onAccessibilityNavigationHeaderFocus?: () => void;
  backButtonTestID?: string;
  /** no room for the phone's upper edge */
  hideSafeArea?: boolean;
}

/**
 * One shared function, so a header without a callback passes the same reference on every render.
 */
const nothing = () => undefined;

export const BaseHeader = ({
  goBack = false,
  customGoBack,
  headerTitle,
  body,
  appLogo = false,
  dark = false,
  primary = false,
  backgroundColor,
  titleColor,
  customRightIcon,
  onShowHelp,
  isSearchAvailable,
  showChat = false,
  accessibilityLabel,
  accessibilityEvents: {
    avoidNavigationEventsUsage = false,
    disableAccessibilityFocus = false
  } = {},
  onAccessibilityNavigationHeaderFocus = nothing,
  backButtonTestID = "back-button",
  hideSafeArea = false
}: BaseHeaderProps) => {
  const theme = useZelvoTheme();
  const onGround = useGroundColors();
  // A key of ZelvoColors, not a colour value. With both dark and primary set it is "bluegrey",
  // because dark is asked first; a backgroundColor from the caller replaces the result below.
  const ground = dark ? "bluegrey" : primary ? "blue" : theme["appBackground-primary"];
  const { top } = useSafeAreaInsets();
  // While this is true the back button is unmounted as well, and with it its hold on the phone's
  // back control.
  const isSearching = useZelvoSelector(isSearchEnabledSelector);
  const hasReader = useScreenReaderEnabled();

  // Needs both a running reader and a label with text in it. With headerTitle "Carta" and
  // accessibilityLabel "Carta, pagina 1", the second is drawn while a reader is on and the first
  // otherwise.
  const spokenTitle = hasReader && !isStringNullyOrEmpty(accessibilityLabel);
  const shownTitle = spokenTitle ? accessibilityLabel : headerTitle;
  const hasTitle = !isStringNullyOrEmpty(shownTitle);
  // A body would hide the label, since it is drawn before the title, so it gives way when the
  // label is the one to be read.
  const content = spokenTitle ? undefined : body;

  const title = useRef<View>(null);
  // There must be something to read: without a body or a title the ref below isn't attached, and
  // the reader would be led to nothing.
  const isRead = !disableAccessibilityFocus && (Boolean(content) || hasTitle);
  useReadFrom(title, isRead && !avoidNavigationEventsUsage, onAccessibilityNavigationHeaderFocus);
  // The other way to read, exclusive with useReadFrom above: one needs avoidNavigationEventsUsage
  // to be false, the other true. It also waits for a reader, so turning one on while the header is
  // mounted starts the reading.
  const isReadOnce = isRead && avoidNavigationEventsUsage && hasReader;
  // Always calls the newest callback without being a dependency, so a parent that passes a new
  // function on each render doesn't cause another reading.
  const tell = useEffectEvent(onAccessibilityNavigationHeaderFocus);
  // Runs on mount and when the flag changes, not when the title's text does. What
  // screenReader.lead returns serves as the cleanup.
  useEffect(
    () => (isReadOnce ? screenReader.lead(title, false, () => tell()) : undefined),
    [isReadOnce]
  );

  // Only dark changes the icons; on a primary ground they stay neutral, while the logo turns white
  // on both.
  const iconColor = dark ? "contrast" : "neutral";
  // Compares with undefined and false on purpose: an empty element as customGoBack still takes up
  // the left side and so keeps the title centred.
  const hasBack = customGoBack !== undefined || goBack !== false;
  // Decides just one thing, whether the right side needs a spacer to fill it.
  const hasRightContent = customRightIcon || isSearchAvailable || onShowHelp || showChat;
  return (
    <View
      style={[
        styles.bar,
        {
          backgroundColor: backgroundColor ?? ZelvoColors[ground],
          paddingTop: hideSafeArea ? 0 : top
        }
      ]}
    >
      <StatusBar barStyle="dark-content" backgroundColor={themeVariables.androidStatusBarColor} />
      <View style={styles.row}>
        {!isSearching && (
          <>
            {appLogo ? (
              <View aria-hidden style={styles.side}>
                <Icon name="productZelvoApp" color={primary || dark ? "white" : "blue"} />
              </View>
            ) : (
              hasBack && (
                <View style={styles.side}>
                  {customGoBack ?? (
                    <GoBackButton testID={backButtonTestID} onPress={goBack} white={dark} />
                  )}
                </View>
              )
            )}
            <View
              ref={content || hasTitle ? title : undefined}
              accessible={Boolean(content) || hasTitle}
              role={!content && hasTitle ? "heading" : undefined}
              style={hasBack ? styles.centredTitle : styles.title}
            >
              {content ||
                (hasTitle && (
                  <Body
                    numberOfLines={1}
                    weight="Regular"
                    color={titleColor === "white" ? "white" : onGround("bluegrey")}
                    testID="bodyLabel"
                  >
                    {shownTitle}
                  </Body>
                ))}
            </View>
            <View style={[styles.side, styles.right]}>
              {customRightIcon && (
                <IconButton
                  icon={customRightIcon.iconName}
                  onPress={customRightIcon.onPress}
                  accessibilityLabel={customRightIcon.accessibilityLabel}
                  color={iconColor}
                />
              )}
              {customRightIcon && onShowHelp && <HSpacer size={16} />}
              {onShowHelp && (
                <IconButton
                  icon="help"
                  color={iconColor}
                  accessibilityLabel={I18n.t("global.accessibility.contextualHelp.open.label")}
                  accessibilityHint={I18n.t("global.accessibility.contextualHelp.open.hint")}
                  onPress={onShowHelp}
                  testID="helpButton"
                />
              )}
              {!hasRightContent && <HSpacer size={16} />}
            </View>
          </>
        )}
        {isSearchAvailable?.enabled && (
          <SearchButton
            searchType={isSearchAvailable.searchType}
            onSearchTap={isSearchAvailable.onSearchTap}
          />
        )}
      </View>
    </View>
  );
};

/** Android's back control does the same. */
export const GoBackButton = ({
  onPress,
  white = false,
  ...button
}: { onPress?: boolean | (() => void); white?: boolean } & Partial<
  Omit<IconButtonProps, "onPress">
>) => {
  // Needs a navigation context, so the button can't be rendered outside a navigator.
  const navigation = useNavigation();
  // Anything but a function, such as true or nothing at all, means the navigator's own goBack.
  const leave = typeof onPress === "function" ? onPress : navigation.goBack;
  // Returning true is React Native's sign that the press has been handled; without it the system
  // would go on to its default and could leave a second time.
  useHardwareBackButton(() => {
    leave();
    return true;
  });
  return (
    <BackButton
      {...button}
      color={white ? "contrast" : "neutral"}
      accessibilityLabel={I18n.t("global.buttons.back")}
      onPress={leave}
    />
  );
};

/**
 * The least width of a side, in points, so that a long title can't squeeze an icon away.
 */
const ICON = 24;

/**
 * Both sides grow from zero by the same share, which is what centres the title: in a row of 350
 * with a title of 150, each side gets 100. Without a left side the title begins at the left edge
 * and the right side takes the rest.
 */
const styles = StyleSheet.create({
  bar: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault },
  row: {
    height: ZelvoVisualCostants.headerHeight,
    flexDirection: "row",
    alignItems: "center"
  },
  // as wide as the other side, so that the title stands in the middle
  side: { flex: 1, minWidth: ICON, justifyContent: "center", alignItems: "flex-start" },
  title: {
    flexShrink: 1,
    marginLeft: themeVariables.contentPadding - themeVariables.appHeaderPaddingHorizontal
  },
  centredTitle: { flexShrink: 1, alignItems: "center", paddingHorizontal: 8 },
  right: { flexDirection: "row", alignItems: "center", justifyContent: "flex-end" }
});
