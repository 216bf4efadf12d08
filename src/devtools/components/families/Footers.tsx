/*
 * Shows four ways of pairing long content with actions or forced scrolling, each inside its own
 * Frame within a DesignSystemScreen. The same filler text and the same two button descriptions
 * feed the samples, so the differences on screen come from the containers and footers.
 */
import { StyleSheet, View } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { ForceScrollDownView } from "@/design/ForceScrollDownView";
import { GradientScrollView } from "@/design/GradientScrollView";
import { VStack } from "@/design/Stack";
import { Body } from "@/design/Text";
import { Frame } from "@/devtools/components/Frame";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";
import { FooterStackButton } from "@/ui/ZelvoScrollView";

const onPress = () => undefined;
/**
 * Passed as it is to primaryActionProps, but FooterWithButtons wants it wrapped as buttonProps
 * beside a button type. A field added here therefore reaches three samples through two prop
 * shapes.
 */
const goOn = { label: "Continua", onPress };
const later = { label: "Più tardi", onPress };

/**
 * Repeats a sentence of 41 characters, trailing space included, 20 times, giving 820 characters.
 * The trailing space keeps the repeated sentences apart.
 */
const LongText = () => <Body>{"Leggi fino in fondo prima di continuare. ".repeat(20)}</Body>;

/**
 * Reads styles, which is declared at the end of the module. That works because the lookup happens
 * at render time, after the module has finished loading; reading styles at module level up here
 * would throw.
 */
const Page = () => (
  <View style={styles.page}>
    <LongText />
  </View>
);

/**
 * GradientScrollView and ForceScrollDownView wrap their content, whereas the two footers are
 * siblings placed after a Page. In the FooterStackButton sample the Page sits in a View styled
 * with ZelvoStyles.flex, and the footer follows outside that View.
 */
export const Footers = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection title="GradientScrollView">
        <Frame>
          <GradientScrollView primaryActionProps={goOn} secondaryActionProps={later}>
            <LongText />
          </GradientScrollView>
        </Frame>
      </SampleSection>
      <SampleSection title="ForceScrollDownView">
        <Frame>
          <ForceScrollDownView contentContainerStyle={styles.page}>
            <LongText />
          </ForceScrollDownView>
        </Frame>
      </SampleSection>
      <SampleSection title="FooterWithButtons">
        <Frame>
          <Page />
          <FooterWithButtons
            sticky
            type="SingleButton"
            primary={{ type: "Solid", buttonProps: goOn }}
          />
        </Frame>
      </SampleSection>
      <SampleSection title="FooterStackButton">
        <Frame>
          <View style={ZelvoStyles.flex}>
            <Page />
          </View>
          <FooterStackButton primaryActionProps={goOn} secondaryActionProps={later} />
        </Frame>
      </SampleSection>
    </VStack>
  </DesignSystemScreen>
);

const styles = StyleSheet.create({
  page: { padding: 24 }
});
