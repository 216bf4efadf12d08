import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { ZelvoAppMargin, ZelvoSpacer } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { Divider } from "@/design/Divider";
import { ContentWrapper, HStack, VStack } from "@/design/Stack";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import {
  DSComponentViewerBox,
  DSSpacerViewerBox
} from "@/features/designSystem/components/viewerBoxes";
import { Body, H1, H3, LabelSmall } from "@/ui/classic/Text";

const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <ContentWrapper>
    <VStack space={16}>
      <H1 accessibilityRole="header" color={useZelvoTheme()["textHeading-default"]}>
        {title}
      </H1>
      {children}
    </VStack>
  </ContentWrapper>
);

const Group = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <VStack space={16}>
    <H3 accessibilityRole="header" weight="Semibold" color={useZelvoTheme()["textHeading-default"]}>
      {title}
    </H3>
    {children}
  </VStack>
);

const Stripe = ({ margin }: { margin: ZelvoAppMargin }) => {
  const theme = useZelvoTheme();
  return (
    <View style={{ backgroundColor: ZelvoColors[theme["appBackground-tertiary"]] }}>
      <ContentWrapper margin={margin}>
        <View
          style={[
            styles.content,
            { backgroundColor: ZelvoColors[theme["appBackground-secondary"]] }
          ]}
        >
          <Body color={theme["textBody-secondary"]}>Content example</Body>
          <View style={styles.margin}>
            <LabelSmall fontSize="small" weight="Regular" color={theme["textBody-tertiary"]}>
              {margin}
            </LabelSmall>
          </View>
        </View>
      </ContentWrapper>
    </View>
  );
};

const Surface = ({ children }: PropsWithChildren) => (
  <View style={{ backgroundColor: ZelvoColors[useZelvoTheme()["appBackground-secondary"]] }}>
    {children}
  </View>
);

const Block = ({ style, label }: { style: keyof typeof blocks; label: string }) => {
  const theme = useZelvoTheme();
  return (
    <View
      style={[
        styles.block,
        blocks[style],
        { backgroundColor: ZelvoColors[theme["appBackground-tertiary"]] }
      ]}
    >
      <LabelSmall weight="Regular" color={theme["textBody-tertiary"]} style={styles.label}>
        {label}
      </LabelSmall>
    </View>
  );
};

export const DSLayout = () => (
  <DesignSystemScreen noMargin>
    <VStack space={40}>
      <VStack space={16}>
        <Section title="Grid">
          <Group title="ContentWrapper" />
        </Section>
        {ZelvoAppMargin.map(margin => (
          <Stripe key={margin} margin={margin} />
        ))}
      </VStack>
      <Section title="Spacing">
        <VStack space={24}>
          <Group title="VSpacer">
            {ZelvoSpacer.map(size => (
              <DSSpacerViewerBox key={size} size={size} />
            ))}
          </Group>
          <Group title="HSpacer">
            <HStack space={8} style={styles.wrapping}>
              {ZelvoSpacer.map(size => (
                <DSSpacerViewerBox key={size} orientation="horizontal" size={size} />
              ))}
            </HStack>
          </Group>
        </VStack>
      </Section>
      <Section title="Stack">
        <VStack space={24}>
          <Group title="VStack">
            <DSComponentViewerBox name="VStack, space 16">
              <Surface>
                <VStack space={16}>
                  <Block style="low" label="Block n.1" />
                  <Block style="low" label="Block n.2" />
                  <Block style="low" label="Block n.3" />
                  <Block style="high" label="Different height" />
                </VStack>
              </Surface>
            </DSComponentViewerBox>
          </Group>
          <Group title="HStack">
            <DSComponentViewerBox name="HStack, space 16">
              <Surface>
                <HStack space={16}>
                  <Block style="narrow" label="1" />
                  <Block style="narrow" label="2" />
                  <Block style="narrow" label="3" />
                  <Block style="growing" label="Growing block" />
                </HStack>
              </Surface>
            </DSComponentViewerBox>
          </Group>
        </VStack>
      </Section>
      <View>
        <Section title="Divider">
          <Group title="Default (Horizontal)">
            <Divider />
          </Group>
        </Section>
        <View style={styles.edgeToEdge}>
          <Divider />
        </View>
      </View>
    </VStack>
  </DesignSystemScreen>
);

const blocks = StyleSheet.create({
  low: { height: 32 },
  high: { height: 72 },
  narrow: { width: 48, paddingVertical: 8 },
  growing: { flex: 1, paddingVertical: 16 }
});

const styles = StyleSheet.create({
  content: { paddingVertical: 16 },
  margin: { position: "absolute", top: 4, right: 4 },
  block: { alignItems: "center", justifyContent: "center" },
  label: { textAlign: "center" },
  wrapping: { flexWrap: "wrap", rowGap: 8 },
  edgeToEdge: { marginTop: 16 }
});
