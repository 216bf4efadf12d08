import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import {
  ZelvoColorGradients,
  ZelvoColorsExtra,
  ZelvoColorsLegacy,
  ZelvoColorsNeutral,
  ZelvoColorsStatus,
  ZelvoColorsTints
} from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { VStack } from "@/design/Stack";
import { H3 } from "@/design/Text";
import {
  themeStatusColorsDarkMode,
  themeStatusColorsLightMode,
  ZelvoThemeDark,
  ZelvoThemeLight
} from "@/design/themes";
import {
  ColorBox,
  ColorGroup,
  ColorThemeGroup,
  GradientBox
} from "@/features/designSystem/components/colorBoxes";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { LabelSmall } from "@/ui/classic/Text";

const Block = ({ title, note, children }: PropsWithChildren<{ title: string; note?: string }>) => {
  const theme = useZelvoTheme();
  return (
    <VStack space={16}>
      <View>
        <H3 accessibilityRole="header" color={theme["textHeading-default"]}>
          {title}
        </H3>
        {note && (
          <LabelSmall weight="Regular" color={theme["textBody-tertiary"]}>
            {note}
          </LabelSmall>
        )}
      </View>
      {children}
    </VStack>
  );
};

export const DSColors = () => (
  <DesignSystemScreen>
    <VStack space={48}>
      <Block title="Color scales">
        <VStack space={32}>
          <ColorGroup name="Neutrals" colorObject={ZelvoColorsNeutral} />
          <ColorGroup name="Main tints" colorObject={ZelvoColorsTints} />
          <ColorGroup name="Status" colorObject={ZelvoColorsStatus} />
          <ColorGroup name="Extra" colorObject={ZelvoColorsExtra} />
        </VStack>
      </Block>
      <Block title="Theme">
        <VStack space={40}>
          <ColorThemeGroup
            name="Main"
            colorObjectLightMode={ZelvoThemeLight}
            colorObjectDarkMode={ZelvoThemeDark}
          />
          <ColorThemeGroup
            name="Status"
            colorObjectLightMode={themeStatusColorsLightMode}
            colorObjectDarkMode={themeStatusColorsDarkMode}
          />
        </VStack>
      </Block>
      <Block title="Gradients">
        <View style={styles.gradients}>
          {Object.entries(ZelvoColorGradients).map(([name, colors]) => (
            <GradientBox key={name} name={name} colors={colors} />
          ))}
        </View>
      </Block>
      <Block
        title="Legacy palette (†2023)"
        note="Not moved to the “Legacy” category yet, because it's currently used everywhere"
      >
        {Object.entries(ZelvoColorsLegacy).map(([name, color]) => (
          <ColorBox key={name} name={name} color={color} />
        ))}
      </Block>
    </VStack>
  </DesignSystemScreen>
);

const styles = StyleSheet.create({
  gradients: { flexDirection: "row", flexWrap: "wrap", marginHorizontal: -8 }
});
