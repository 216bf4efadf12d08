/*
 * Renders a page for trying the OTP input: plain, secret, validated and focused on appearing. Each
 * sample keeps its typed value to itself, so clearing one leaves the others alone. The autofocus
 * sample is mounted on demand by a button, because its focus has to be seen at the moment it
 * appears. After that press the page waits briefly, measures where the sample landed and scrolls
 * to it.
 */
import { type PropsWithChildren, type RefObject, useRef, useState } from "react";
import { ScrollView, View } from "react-native";
import { ButtonOutline, ButtonSolid } from "@/design/Button";
import { OTPInput } from "@/design/CodeInput";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { ContentWrapper, VStack } from "@/design/Stack";
import { Body, H4, H5 } from "@/design/Text";
import { AboveKeyboard } from "@/ui/keyboard";
import { useScreenEndMargin } from "@/ui/ZelvoScrollView";

const CODE_LENGTH = 8;
/**
 * Must have exactly CODE_LENGTH digits, or the validated sample could never be filled in
 * correctly.
 */
const DEMO_CODE = "80642975";

interface OTPWrapperProps {
  secret?: boolean;
  /** only the demo code is right */
  validation?: boolean;
  autoFocus?: boolean;
}

/**
 * Without validation every code passes, so the error message has no cause to appear; with it,
 * 80642975 passes and 80642976 fails.
 */
const OTPWrapper = ({ secret, validation = false, autoFocus }: OTPWrapperProps) => {
  const [value, setValue] = useState("");
  return (
    <VStack space={16}>
      <OTPInput
        value={value}
        onValueChange={setValue}
        accessibilityLabel="OTP Input"
        length={CODE_LENGTH}
        secret={secret}
        autoFocus={autoFocus}
        onValidate={code => !validation || code === DEMO_CODE}
        errorMessage="Wrong OTP"
      />
      <ButtonSolid label="Pulisci valore" onPress={() => setValue("")} />
    </VStack>
  );
};

/**
 * Takes the refs and not their current values, since it runs from a timer and has to see what is
 * mounted by then.
 */
const scrollVerticallyToView = (
  scrollView: RefObject<ScrollView | null>,
  content: RefObject<View | null>,
  target: RefObject<View | null>
) => {
  if (content.current) {
    // The content view is the scroll view's single child, so a y measured against it is also the
    // offset to scroll to. A target that is not mounted, as after hiding the sample, leaves the
    // page where it is.
    target.current?.measureLayout(content.current, (_, y) => scrollView.current?.scrollTo({ y }));
  }
};

const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <VStack space={16}>
    <H5 accessibilityRole="header" color={useZelvoTheme()["textHeading-default"]}>
      {title}
    </H5>
    {children}
  </VStack>
);

/** until the sample has its place and its keyboard */
const SCROLL_DELAY_MS = 100;

export const DSOTPInput = () => {
  const theme = useZelvoTheme();
  const { screenEndMargin } = useScreenEndMargin();
  const scrollView = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const autofocusSample = useRef<View>(null);
  const [isAutofocusShown, setAutofocusShown] = useState(false);
  // The two states are different component types, so React replaces the button on each toggle
  // instead of updating it.
  const ToggleButton = isAutofocusShown ? ButtonSolid : ButtonOutline;
  return (
    <AboveKeyboard hasFooter>
      <ScrollView
        ref={scrollView}
        contentContainerStyle={{ paddingBottom: 100 + screenEndMargin }}
        keyboardShouldPersistTaps="handled"
      >
        <View ref={content}>
          <ContentWrapper>
            <H4
              accessibilityRole="header"
              color={theme["textHeading-default"]}
              style={{ marginVertical: ZelvoVisualCostants.appMarginDefault }}
            >
              OTP Input
            </H4>
            <VStack space={40}>
              <Section title="Default">
                <OTPWrapper />
              </Section>
              <Section title="Secret">
                <OTPWrapper secret />
              </Section>
              <Section title="Validation + Secret">
                <Body>{`Correct OTP ${DEMO_CODE}`}</Body>
                <OTPWrapper secret validation />
              </Section>
              <Section title="Autofocus">
                <ToggleButton
                  label={`${isAutofocusShown ? "Hide" : "Show"} Autofocusable OTP`}
                  onPress={() => {
                    setAutofocusShown(!isAutofocusShown);
                    // The sample isn't mounted yet while this handler runs, so its ref would still
                    // be null. If the page has been left before the delay is over, the refs are
                    // null and nothing happens.
                    setTimeout(
                      () => scrollVerticallyToView(scrollView, content, autofocusSample),
                      SCROLL_DELAY_MS
                    );
                  }}
                />
                {isAutofocusShown && (
                  <View ref={autofocusSample}>
                    <OTPWrapper autoFocus />
                  </View>
                )}
              </Section>
            </VStack>
          </ContentWrapper>
        </View>
      </ScrollView>
    </AboveKeyboard>
  );
};
