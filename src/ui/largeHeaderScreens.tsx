/** Pages that begin with a large title, which scrolls away into the header. */
import { useNavigation } from "@react-navigation/native";
import {
  type PropsWithChildren,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState
} from "react";
import { type LayoutChangeEvent, StyleSheet, View } from "react-native";
import Animated, { useAnimatedScrollHandler, useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { HeaderSecondLevel, type HeaderSecondLevelProps } from "@/design/headers/HeaderSecondLevel";
import { type HeaderAction, useReadFrom } from "@/design/headers/parts";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { H2, LabelSmall } from "@/design/Text";
import type { HelpMaterial } from "@/features/support/store/help";
import { I18n } from "@/i18n/engine";
import { type ComposedBody, Explanation } from "./ComposedBody";
import { headerActions } from "./hooks/useHeaderSecondLevel";
import { useStartSupportRequest } from "./hooks/useStartSupportRequest";
import { ZelvoScrollView, type ZelvoScrollViewActions } from "./ZelvoScrollView";

interface HeaderActionsProp {
  showHelp?: boolean;
  secondAction?: HeaderAction;
  thirdAction?: HeaderAction;
}

interface HeaderArguments
  extends HelpMaterial,
    HeaderActionsProp,
    Pick<HeaderSecondLevelProps, "title" | "goBack" | "backAccessibilityLabel" | "scrollValues"> {}

export const useHeaderProps = ({
  title,
  goBack,
  backAccessibilityLabel,
  scrollValues,
  showHelp = false,
  secondAction,
  thirdAction,
  ...help
}: HeaderArguments): HeaderSecondLevelProps => {
  const startSupportRequest = useStartSupportRequest(help);
  return {
    title,
    goBack,
    backAccessibilityLabel,
    scrollValues,
    ...headerActions(showHelp ? startSupportRequest : undefined, secondAction, thirdAction)
  };
};

interface LargeTitle {
  label: string;
  section?: string;
  testID?: string;
  accessibilityLabel?: string;
}

interface LargeHeaderProps extends HelpMaterial {
  title: LargeTitle;
  goBack?: () => void;
  canGoback?: boolean;
  headerActionsProp?: HeaderActionsProp;
}

const useBack = ({ goBack, canGoback = true }: LargeHeaderProps) => {
  const navigation = useNavigation();
  return canGoback
    ? {
        goBack: goBack ?? navigation.goBack,
        backAccessibilityLabel: I18n.t("global.buttons.back")
      }
    : undefined;
};

const LargeTitleBlock = ({
  title,
  onLayout,
  ref
}: {
  title: LargeTitle;
  onLayout: (event: LayoutChangeEvent) => void;
  ref?: Ref<View>;
}) => {
  const theme = useZelvoTheme();
  const block = useRef<View>(null);
  useImperativeHandle<View | null, View | null>(ref, () => block.current);
  useReadFrom(block, title.label);
  return (
    <View
      ref={block}
      accessible
      role="heading"
      accessibilityLabel={title.accessibilityLabel}
      onLayout={onLayout}
      style={styles.title}
    >
      {title.section && (
        <LabelSmall weight="Semibold" color={theme["textBody-tertiary"]}>
          {title.section}
        </LabelSmall>
      )}
      <H2 color={theme["textHeading-default"]} testID={title.testID}>
        {title.label}
      </H2>
    </View>
  );
};

const Description = ({ children }: { children: string | ComposedBody }) => (
  <ContentWrapper>
    <VSpacer size={16} />
    <Explanation textAlign="left" color={useZelvoTheme()["textBody-tertiary"]}>
      {children}
    </Explanation>
  </ContentWrapper>
);

type WithLargeHeaderProps = PropsWithChildren<
  LargeHeaderProps & {
    description?: string | ComposedBody;
    actions?: ZelvoScrollViewActions;
    ignoreSafeAreaMargin?: boolean;
    excludeEndContentMargin?: boolean;
    testID?: string;
    /** of the title block, for moving a screen reader there */
    ref?: Ref<View>;
  }
>;

export const ZelvoScrollViewWithLargeHeader = ({
  description,
  actions,
  ignoreSafeAreaMargin = false,
  excludeEndContentMargin,
  testID,
  ref,
  children,
  ...large
}: WithLargeHeaderProps) => {
  const { title, headerActionsProp, contextualHelp, contextualHelpMarkdown, faqCategories } = large;
  const [titleHeight, setTitleHeight] = useState(0);
  const headerProps = {
    ...useHeaderProps({
      title: title.label,
      contextualHelp,
      contextualHelpMarkdown,
      faqCategories,
      ...useBack(large),
      ...headerActionsProp
    }),
    isTitleInContent: true
  };
  return (
    <ZelvoScrollView
      headerConfig={{ ignoreSafeAreaMargin, ...headerProps }}
      snapOffset={titleHeight}
      includeContentMargins={false}
      actions={actions}
      excludeEndContentMargin={excludeEndContentMargin}
      testID={testID}
    >
      <LargeTitleBlock
        ref={ref}
        title={title}
        onLayout={({ nativeEvent }) => setTitleHeight(nativeEvent.layout.height)}
      />
      {description && <Description>{description}</Description>}
      {children && (
        <>
          <VSpacer size={16} />
          {children}
        </>
      )}
    </ZelvoScrollView>
  );
};

/** Without floating actions, and with a place that stays below the content. */
export const RNavScreenWithLargeHeader = ({
  description,
  fixedBottomSlot,
  children,
  ...large
}: PropsWithChildren<LargeHeaderProps & { description?: string; fixedBottomSlot?: ReactNode }>) => {
  const { title, headerActionsProp, contextualHelp, contextualHelpMarkdown, faqCategories } = large;
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const [titleHeight, setTitleHeight] = useState(0);
  const offset = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => offset.set(contentOffset.y));
  const headerProps = useHeaderProps({
    title: title.label,
    contextualHelp,
    contextualHelpMarkdown,
    faqCategories,
    ...useBack(large),
    ...headerActionsProp,
    scrollValues: { contentOffsetY: offset, triggerOffset: titleHeight }
  });
  const header = <HeaderSecondLevel {...headerProps} isTitleInContent />;
  useLayoutEffect(() => {
    navigation.setOptions({ header: () => header });
  }, [navigation, header]);
  return (
    <>
      <Animated.ScrollView
        onScroll={onScroll}
        scrollEventThrottle={8}
        snapToOffsets={[0, titleHeight]}
        snapToEnd={false}
        decelerationRate="normal"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom }}
      >
        <LargeTitleBlock
          title={title}
          onLayout={({ nativeEvent }) => setTitleHeight(nativeEvent.layout.height)}
        />
        {description && <Description>{description}</Description>}
        <VSpacer size={16} />
        {children}
      </Animated.ScrollView>
      {fixedBottomSlot}
    </>
  );
};

const styles = StyleSheet.create({
  title: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault }
});
