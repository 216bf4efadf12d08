/** The older screens' way to wait and to fail. */
import { useRef } from "react";
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoColors } from "@/design/colors";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { useReadFrom } from "@/design/headers/parts";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { I18n } from "@/i18n/engine";
import type { Text } from "@/platform/Text";
import { ActivityIndicator } from "./ActivityIndicator";
import { InfoScreenComponent } from "./InfoScreenComponent";
import { Body, H2 } from "./Text";

interface GenericErrorProps {
  onRetry: () => void;
  /**
   * Its presence alone decides between one button and two.
   */
  onCancel?: () => void;
  /**
   * An empty one falls back to the generic message, unlike `subText`, whose default steps in only
   * for undefined.
   */
  text?: string;
  /** an empty one says nothing; without one, how to get help */
  subText?: string;
  image?: ImageSourcePropType;
  retryButtonTitle?: string;
  cancelButtonTitle?: string;
  /** leaves the screen reader where it is */
  avoidNavigationEvents?: boolean;
  testID?: string;
}

/**
 * Content scrolls while the buttons stay below it, outside the ScrollView. The default texts are
 * parameter defaults, so they are looked up at each render and not once when the module loads.
 */
export const GenericErrorComponent = ({
  onRetry,
  onCancel,
  text,
  subText = I18n.t("wallet.errorTransaction.submitBugText"),
  image,
  retryButtonTitle = I18n.t("global.buttons.retry"),
  cancelButtonTitle = I18n.t("global.buttons.cancel"),
  avoidNavigationEvents = false,
  testID
}: GenericErrorProps) => {
  // Points at the heading, which is where the screen reader is sent unless `avoidNavigationEvents`
  // is set.
  const title = useRef<Text>(null);
  useReadFrom(title, !avoidNavigationEvents);
  // Built once for both footers: it is the secondary button beside a cancel button and the primary
  // one when alone. `as const` keeps `type` the literal "Solid" rather than a plain string.
  const retry = {
    type: "Solid",
    buttonProps: {
      label: retryButtonTitle,
      accessibilityLabel: retryButtonTitle,
      onPress: onRetry
    }
  } as const;
  // An empty `subText` still renders its Body, but `accessible` is then false, so that a screen
  // reader doesn't stop on a blank line.
  return (
    <>
      <ScrollView bounces={false} testID={testID} contentContainerStyle={styles.error}>
        <VSpacer size={40} />
        {image ? (
          <Image accessibilityIgnoresInvertColors source={image} />
        ) : (
          <Pictogram name="fatalError" size={120} />
        )}
        <VSpacer size={40} />
        <H2 ref={title} weight="Bold" role="heading" style={styles.text}>
          {text || I18n.t("wallet.errors.GENERIC_ERROR")}
        </H2>
        <VSpacer size={16} />
        <Body accessible={subText !== ""} style={styles.text}>
          {subText}
        </Body>
        <VSpacer size={40} />
      </ScrollView>
      {onCancel ? (
        <FooterWithButtons
          type="TwoButtonsInlineHalf"
          primary={{
            type: "Outline",
            buttonProps: {
              label: cancelButtonTitle,
              accessibilityLabel: cancelButtonTitle,
              onPress: onCancel
            }
          }}
          secondary={retry}
        />
      ) : (
        <FooterWithButtons type="SingleButton" primary={retry} />
      )}
    </>
  );
};

interface LoadingErrorProps {
  isLoading: boolean;
  loadingCaption?: string;
  loadingSubtitle?: string;
  onRetry: () => void;
  /**
   * Handed on as `onCancel`; without it the error shows the retry button alone.
   */
  onAbort?: () => void;
  errorText?: string;
  errorSubText?: string;
  testID?: string;
}

/**
 * A component of its own so that its hooks run only while loading, and anew each time loading
 * starts again: the switch back from the error mounts it afresh.
 */
const Loading = ({
  loadingCaption,
  loadingSubtitle,
  testID
}: Pick<LoadingErrorProps, "loadingCaption" | "loadingSubtitle" | "testID">) => {
  const theme = useZelvoTheme();
  // The ref sits on an `accessible` View, which groups what is inside, so that caption and
  // subtitle are read as one element. The spinner is hidden from the reader because it has nothing
  // to say.
  const content = useRef<View>(null);
  useReadFrom(content, true);
  return (
    <SafeAreaView style={ZelvoStyles.flex} testID={testID}>
      <View ref={content} accessible style={ZelvoStyles.flex} testID="LoadingErrorComponentLoading">
        <InfoScreenComponent
          image={
            <View aria-hidden>
              <ActivityIndicator color={ZelvoColors[theme["textBody-default"]]} />
            </View>
          }
          title={loadingCaption}
          body={loadingSubtitle}
        />
      </View>
    </SafeAreaView>
  );
};

/**
 * Picks one of two trees by `isLoading`. The caller's `testID` is on the outer view of both, while
 * the inner ones are fixed. `errorSubText` defaults to an empty string on purpose: passing
 * undefined on would bring in the help text that GenericErrorComponent shows by default.
 */
export const LoadingErrorComponent = ({
  isLoading,
  onRetry,
  onAbort,
  errorText,
  errorSubText = "",
  testID,
  ...loading
}: LoadingErrorProps) =>
  isLoading ? (
    <Loading {...loading} testID={testID} />
  ) : (
    <View style={ZelvoStyles.flex} testID={testID}>
      <GenericErrorComponent
        testID="LoadingErrorComponentError"
        onRetry={onRetry}
        onCancel={onAbort}
        text={errorText}
        subText={errorSubText}
      />
    </View>
  );

/**
 * `flexGrow` lets short content fill the scroll view and sit in its middle, while content taller
 * than the screen can still grow and scroll.
 */
const styles = StyleSheet.create({
  error: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  },
  text: { textAlign: "center" }
});
