import { Image, type ImageSourcePropType, StyleSheet } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { ZelvoListItemLogoMargin, ZelvoVisualCostants } from "@/design/constants";
import { useZelvoExperimentalDesign, useZelvoTheme } from "@/design/contexts";
import { makeFontStyleObject } from "@/design/fonts";
import { addCacheTimestampToUri } from "@/design/imageSource";
import { Text } from "@/platform/Text";
import { PressableModuleBase } from "./frames";

interface ModuleIDPProps {
  name: string;
  /** shipped with the app; wins over the address */
  localLogo?: ImageSourcePropType;
  logo?: string;
  withLooseSpacing?: boolean;
  onPress?: () => void;
  testID?: string;
  accessibilityLabel?: string;
}

/** An identity provider. */
export const ModuleIDP = ({
  name,
  localLogo,
  logo,
  accessibilityLabel,
  ...pressable
}: ModuleIDPProps) => {
  const theme = useZelvoTheme();
  const { isExperimental } = useZelvoExperimentalDesign();
  const source = localLogo ?? (logo ? addCacheTimestampToUri({ uri: logo }) : undefined);
  return (
    <PressableModuleBase {...pressable}>
      <Text
        accessibilityLabel={accessibilityLabel ?? name}
        allowFontScaling={isExperimental}
        maxFontSizeMultiplier={ZelvoVisualCostants.maxFontSizeMultiplier}
        style={[
          styles.name,
          isExperimental
            ? makeFontStyleObject("Regular", false, "ReadexPro")
            : makeFontStyleObject("Semibold", false, "TitilliumSansPro"),
          { color: ZelvoColors[theme["textBody-tertiary"]] }
        ]}
      >
        {name}
      </Text>
      {source && (
        <Image
          accessibilityIgnoresInvertColors
          source={source}
          resizeMode="contain"
          style={styles.logo}
        />
      )}
    </PressableModuleBase>
  );
};

const styles = StyleSheet.create({
  name: {
    alignSelf: "center",
    flexShrink: 1,
    fontSize: 12,
    lineHeight: 16,
    textTransform: "uppercase"
  },
  logo: { width: 120, height: 30, marginStart: ZelvoListItemLogoMargin }
});
