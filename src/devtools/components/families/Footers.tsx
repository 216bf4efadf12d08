import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { BlockButtons, type BlockButtonsProps, FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { FooterActions, type FooterActionsProps } from "@/design/FooterActions";
import { FooterActionsInline } from "@/design/FooterActionsInline";
import { ForceScrollDownView } from "@/design/ForceScrollDownView";
import { GradientScrollView } from "@/design/GradientScrollView";
import { Body } from "@/design/Text";
import { Each, Samples } from "@/devtools/components/Samples";

const onPress = () => undefined;
const goOn = { label: "Continua", onPress };
const cancel = { label: "Annulla", onPress };
const later = { label: "Più tardi", onPress };

/** As much of a screen as a footer needs. */
const Screen = ({ children }: PropsWithChildren) => {
  const theme = useZelvoTheme();
  return (
    <View style={[styles.screen, { borderColor: ZelvoColors[theme["divider-default"]] }]}>
      {children}
    </View>
  );
};

const LongText = () => (
  <Body color={useZelvoTheme()["textBody-default"]}>
    {"Leggi fino in fondo prima di continuare. ".repeat(20)}
  </Body>
);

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
        <Screen key={footer.actions?.type}>
          <Page />
          <FooterActions {...footer} />
        </Screen>
      ))}
    </Samples>
    <Samples title="FooterActionsInline">
      <Screen>
        <Page />
        <FooterActionsInline startAction={cancel} endAction={goOn} />
      </Screen>
    </Samples>
    <Samples title="GradientScrollView">
      <Screen>
        <GradientScrollView primaryActionProps={goOn} secondaryActionProps={later}>
          <LongText />
        </GradientScrollView>
      </Screen>
    </Samples>
    <Samples title="ForceScrollDownView">
      <Screen>
        <ForceScrollDownView contentContainerStyle={styles.page}>
          <LongText />
        </ForceScrollDownView>
      </Screen>
    </Samples>
    <Samples title="BlockButtons">
      <Each of={BlockButtons} samples={blocks} />
    </Samples>
    <Samples title="FooterWithButtons">
      <FooterWithButtons type="SingleButton" primary={primary} />
    </Samples>
  </>
);

const styles = StyleSheet.create({
  page: { padding: 24 },
  screen: { height: 320, overflow: "hidden", borderWidth: 1, borderRadius: 8 }
});
