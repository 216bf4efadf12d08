/** Swatches of the palette, its themes and its gradients. */
import { LinearGradient } from "expo-linear-gradient";
import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { hexToRgba, type ZelvoColor, ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { VStack } from "@/design/Stack";
import { H6 } from "@/design/Text";
import { BaseTypography } from "@/design/Typography";
import { themeVariables, ZelvoStyles } from "@/ui/classic/theme";

/**
 * The keys also define which values a box's mode may take, so a theme added here widens that type
 * too.
 */
const borderColors = {
  light: hexToRgba(ZelvoColors.black, 0.1),
  dark: hexToRgba(ZelvoColors.white, 0.25)
};

/**
 * White text on translucent black, so that the value can still be read on a light swatch.
 */
const Pill = ({ children }: { children: string }) => (
  <View style={styles.pill}>
    <BaseTypography color="white" fontStyle={styles.pillText}>
      {children}
    </BaseTypography>
  </View>
);

const Name = ({ color, children }: { color: ZelvoColor; children: string }) => (
  <BaseTypography numberOfLines={1} color={color} fontStyle={styles.name}>
    {children}
  </BaseTypography>
);

/**
 * With themeVariable, color is a key of the palette and is looked up there; without it, color is a
 * value that can be painted as it stands. The union lets the compiler reject an unknown palette
 * key.
 */
type ColorBoxProps = {
  name?: string;
  /** it stands on a band of this theme, whatever the app's own */
  mode?: keyof typeof borderColors;
  /**
   * Affects the name below the swatch: its colour then follows mode instead of the app's theme.
   */
  isThemeColor?: boolean;
  /** not seen, but keeps its place */
  ghostMode?: boolean;
} & ({ themeVariable: true; color: ZelvoColor } | { themeVariable?: false; color: string });

/**
 * The rest object keeps themeVariable and color together, so that testing the one narrows the type
 * of the other. With themeVariable and "grey-700", the swatch is painted with the palette's value
 * while the pill prints "grey-700".
 */
export const ColorBox = ({
  name,
  mode = "light",
  isThemeColor = false,
  ghostMode = false,
  ...shown
}: ColorBoxProps) => {
  const theme = useZelvoTheme();
  // Fixed shades, because the band keeps its colour when the app changes theme. A theme's text
  // colour could vanish on it.
  const onBand = mode === "dark" ? "grey-450" : "grey-700";
  return (
    <View aria-hidden={ghostMode} style={[styles.box, ghostMode && styles.ghost]}>
      <View
        style={[
          styles.swatch,
          {
            borderColor: borderColors[mode],
            backgroundColor: shown.themeVariable ? ZelvoColors[shown.color] : shown.color
          }
        ]}
      >
        <Pill>{shown.color}</Pill>
      </View>
      {name && <Name color={isThemeColor ? onBand : theme["textBody-tertiary"]}>{name}</Name>}
    </View>
  );
};

const Group = ({ name, children }: PropsWithChildren<{ name: string }>) => (
  <VStack space={16}>
    <H6 accessibilityRole="header" color={useZelvoTheme()["textHeading-default"]}>
      {name}
    </H6>
    {children}
  </VStack>
);

interface ColorGroupProps {
  name: string;
  colorObject: Readonly<Record<string, string>>;
}

/**
 * The key becomes the name and the value is both painted and printed in the pill. Swatches follow
 * the object's own key order.
 */
export const ColorGroup = ({ name, colorObject }: ColorGroupProps) => (
  <Group name={name}>
    {Object.entries(colorObject).map(([key, value]) => (
      <ColorBox key={key} name={key} color={value} />
    ))}
  </Group>
);

const SmallCapsTitle = ({ title, darkMode = false }: { title: string; darkMode?: boolean }) => (
  <BaseTypography color={darkMode ? "grey-450" : "bluegrey"} fontStyle={styles.smallCaps}>
    {title}
  </BaseTypography>
);

interface ColorThemeGroupProps {
  name: string;
  colorObjectLightMode: Readonly<Record<string, ZelvoColor>>;
  /** the same keys */
  colorObjectDarkMode: Readonly<Record<string, ZelvoColor>>;
}

/** Both themes beside each other. A colour that they share is one swatch across both. */
export const ColorThemeGroup = ({
  name,
  colorObjectLightMode,
  colorObjectDarkMode
}: ColorThemeGroupProps) => {
  // Rows line up only if both objects list their keys in the same order, as each column walks its
  // own. Where a key has the same colour in both, the left swatch is stretched over both columns
  // and the right one becomes a ghost that holds the row's height. Where the colours differ, two
  // separate swatches stand side by side. The left column is raised, or the right one, which comes
  // later, would lie over the stretched swatch.
  return (
    <Group name={name}>
      <View style={ZelvoStyles.row}>
        <View style={[styles.band, styles.lightBand]} />
        <View style={[styles.band, styles.darkBand]} />
        <View style={styles.columns}>
          <View style={[styles.column, styles.above]}>
            <SmallCapsTitle title="Light mode" />
            <VStack space={16}>
              {Object.entries(colorObjectLightMode).map(([key, color]) => (
                <View key={key} style={color === colorObjectDarkMode[key] && styles.acrossColumns}>
                  <View style={color === colorObjectDarkMode[key] && styles.acrossGap}>
                    <ColorBox themeVariable isThemeColor name={key} color={color} />
                  </View>
                </View>
              ))}
            </VStack>
          </View>
          <View style={styles.column}>
            <SmallCapsTitle darkMode title="Dark mode" />
            <VStack space={16}>
              {Object.entries(colorObjectDarkMode).map(([key, color]) => (
                <ColorBox
                  key={key}
                  themeVariable
                  isThemeColor
                  mode="dark"
                  ghostMode={color === colorObjectLightMode[key]}
                  name={key}
                  color={color}
                />
              ))}
            </VStack>
          </View>
        </View>
      </View>
    </Group>
  );
};

interface GradientBoxProps {
  name: string;
  /**
   * Exactly two, the first at the top and the last at the bottom. The pills are pushed to the same
   * ends, so each stands on the colour it names.
   */
  colors: readonly [string, string];
}

export const GradientBox = ({ name, colors }: GradientBoxProps) => (
  <View style={styles.gradientTile}>
    <View style={styles.gradientFrame}>
      <LinearGradient colors={colors} style={styles.gradient}>
        <Pill>{colors[0]}</Pill>
        <Pill>{colors[1]}</Pill>
      </LinearGradient>
    </View>
    <Name color={useZelvoTheme()["textBody-tertiary"]}>{name}</Name>
  </View>
);

/**
 * A stretched swatch needs two nested margins, since one value cannot add a percentage to a
 * length. With columns 360 wide, each is 180 and holds 148 inside its padding; -100% adds another
 * 148 and -32 the two inner paddings, which gives 328. The bands reach past the content by
 * contentPadding on their outer side and meet in the middle.
 */
const styles = StyleSheet.create({
  box: { rowGap: 4 },
  ghost: { opacity: 0 },
  swatch: { alignItems: "flex-end", padding: 8, borderRadius: 4, borderWidth: 1 },
  pill: {
    overflow: "hidden",
    padding: 4,
    borderRadius: 4,
    backgroundColor: hexToRgba(ZelvoColors.black, 0.2)
  },
  pillText: { fontSize: 9 },
  name: { fontSize: 10 },
  smallCaps: { fontSize: 10, textAlign: "right", textTransform: "uppercase", marginBottom: 12 },
  band: { position: "absolute", top: 0, bottom: 0, borderCurve: "continuous" },
  lightBand: {
    left: -themeVariables.contentPadding,
    right: "50%",
    backgroundColor: ZelvoColors.white,
    borderTopRightRadius: 24,
    borderBottomRightRadius: 24
  },
  darkBand: {
    left: "50%",
    right: -themeVariables.contentPadding,
    backgroundColor: ZelvoColors.black,
    borderTopLeftRadius: 24,
    borderBottomLeftRadius: 24
  },
  columns: { flex: 1, flexDirection: "row", marginHorizontal: -16 },
  column: { width: "50%", paddingHorizontal: 16, paddingTop: 16, paddingBottom: 12 },
  above: { zIndex: 1 },
  acrossColumns: { marginRight: "-100%" },
  acrossGap: { marginRight: -32 },
  gradientTile: { width: "50%", rowGap: 4, paddingHorizontal: 8, marginBottom: 16 },
  // beneath a border of its own the gradient would begin anew
  gradientFrame: {
    aspectRatio: 2,
    overflow: "hidden",
    borderRadius: 8,
    borderWidth: 1,
    borderColor: borderColors.light
  },
  gradient: { flex: 1, alignItems: "flex-end", justifyContent: "space-between", padding: 12 }
});
