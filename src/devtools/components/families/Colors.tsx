import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, View } from "react-native";
import {
  ZelvoColorGradients,
  ZelvoColors,
  ZelvoColorsExtra,
  ZelvoColorsLegacy,
  ZelvoColorsNeutral,
  ZelvoColorsStatus,
  ZelvoColorsTints
} from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { Caption } from "@/design/Text";
import { Samples } from "@/devtools/components/Samples";

const palette = {
  Neutral: ZelvoColorsNeutral,
  Tints: ZelvoColorsTints,
  Status: ZelvoColorsStatus,
  Extra: ZelvoColorsExtra,
  Legacy: ZelvoColorsLegacy
};

/** One colour, or the two ends of a gradient. */
const Swatch = ({ name, colors }: { name: string; colors: readonly [string, string] }) => {
  const theme = useZelvoTheme();
  return (
    <View style={styles.swatch}>
      <LinearGradient
        colors={colors}
        style={[styles.color, { borderColor: ZelvoColors[theme["divider-default"]] }]}
      />
      <Caption color={theme["textBody-tertiary"]}>{name}</Caption>
    </View>
  );
};

export const Colors = () => {
  const theme = useZelvoTheme();
  return (
    <>
      <Samples title="Roles" isRow>
        {Object.entries(theme).map(([role, color]) => (
          <Swatch key={role} name={role} colors={[ZelvoColors[color], ZelvoColors[color]]} />
        ))}
      </Samples>
      {Object.entries(palette).map(([title, colors]) => (
        <Samples key={title} title={title} isRow>
          {Object.entries(colors).map(([name, value]) => (
            <Swatch key={name} name={name} colors={[value, value]} />
          ))}
        </Samples>
      ))}
      <Samples title="Gradients" isRow>
        {Object.entries(ZelvoColorGradients).map(([name, colors]) => (
          <Swatch key={name} name={name} colors={colors} />
        ))}
      </Samples>
    </>
  );
};

const styles = StyleSheet.create({
  swatch: { width: 98, rowGap: 4 },
  color: { height: 40, borderRadius: 8, borderWidth: 1 }
});
