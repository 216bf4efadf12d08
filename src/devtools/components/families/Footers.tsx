import { StyleSheet, View } from "react-native";
import { BlockButtons, type BlockButtonsProps, FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { FooterActions, type FooterActionsProps } from "@/design/FooterActions";
import { FooterActionsInline } from "@/design/FooterActionsInline";
import { ForceScrollDownView } from "@/design/ForceScrollDownView";
import { GradientScrollView } from "@/design/GradientScrollView";
import { Body } from "@/design/Text";
import { Each, Samples } from "@/devtools/components/Samples";
import { Frame } from "@/devtools/components/Screen";
import { FooterStackButton } from "@/ui/ZelvoScrollView";

const onPress = () => undefined;
const goOn = { label: "Continua", onPress };
const cancel = { label: "Annulla", onPress };
const later = { label: "Più tardi", onPress };

const LongText = () => <Body>{"Leggi fino in fondo prima di continuare. ".repeat(20)}</Body>;

const Page = () => (
  <View style={styles.page}>
    <LongText />
  </View>
);

const footers: ReadonlyArray<FooterActionsProps> = [
  { actions: { type: "SingleButton", primary: goOn } },
  { actions: { type: "TwoButtons", primary: goOn, secondary: later } },
  { actions: { type: "ThreeButtons", primary: goOn, secondary: cancel, tertiary: later } }
];

const primary = { type: "Solid", buttonProps: goOn } as const;
const secondary = { type: "Outline", buttonProps: cancel } as const;
const blocks: ReadonlyArray<BlockButtonsProps> = [
  { type: "SingleButton", primary },
  { type: "TwoButtonsInlineHalf", primary: secondary, secondary: primary },
  { type: "TwoButtonsInlineThird", primary: secondary, secondary: primary },
  { type: "TwoButtonsInlineThirdInverted", primary: secondary, secondary: primary }
];

export const Footers = () => (
  <>
    <Samples title="FooterActions">
      {footers.map(footer => (
        <Frame key={footer.actions?.type}>
          <Page />
          <FooterActions {...footer} />
        </Frame>
      ))}
    </Samples>
    <Samples title="FooterActionsInline">
      <Frame>
        <Page />
        <FooterActionsInline startAction={cancel} endAction={goOn} />
      </Frame>
    </Samples>
    <Samples title="GradientScrollView">
      <Frame>
        <GradientScrollView primaryActionProps={goOn} secondaryActionProps={later}>
          <LongText />
        </GradientScrollView>
      </Frame>
    </Samples>
    <Samples title="ForceScrollDownView">
      <Frame>
        <ForceScrollDownView contentContainerStyle={styles.page}>
          <LongText />
        </ForceScrollDownView>
      </Frame>
    </Samples>
    <Samples title="BlockButtons">
      <Each of={BlockButtons} samples={blocks} />
    </Samples>
    <Samples title="FooterWithButtons">
      <Frame>
        <Page />
        <FooterWithButtons sticky type="SingleButton" primary={primary} />
      </Frame>
    </Samples>
    <Samples title="FooterStackButton">
      <Frame>
        <View style={ZelvoStyles.flex}>
          <Page />
        </View>
        <FooterStackButton primaryActionProps={goOn} secondaryActionProps={cancel} />
      </Frame>
    </Samples>
  </>
);

const styles = StyleSheet.create({
  page: { padding: 24 }
});
