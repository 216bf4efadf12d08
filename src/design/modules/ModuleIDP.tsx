import { Image, type ImageSourcePropType, StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { ZelvoListItemLogoMargin } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { addCacheTimestampToUri } from "@/design/imageSource";
import { ControlText } from "@/design/Text";
import { PressableModuleBase } from "./parts";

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

const PLATE_EDGE = 4;

/** The capitals of a name, without what all providers are called. */
const monogramOf = (name: string) =>
  (name.replace(/\b(?:sp)?id\b/gi, "").match(/\p{Lu}/gu) ?? [name.charAt(0).toUpperCase()])
    .slice(0, 3)
    .join("");

/** Stands in for a missing logo, in the same colours for everyone. */
const Monogram = ({ name }: { name: string }) => (
  <View aria-hidden style={styles.monogram}>
    <ControlText allowFontScaling={false} style={styles.letters}>
      {monogramOf(name)}
    </ControlText>
  </View>
);

/** An identity provider. */
export const ModuleIDP = ({
  name,
  localLogo,
  logo,
  accessibilityLabel,
  ...pressable
}: ModuleIDPProps) => {
  const theme = useZelvoTheme();
  const source = localLogo ?? (logo ? addCacheTimestampToUri({ uri: logo }) : undefined);
  return (
    <PressableModuleBase {...pressable}>
      <ControlText
        accessibilityLabel={accessibilityLabel ?? name}
        style={[styles.name, { color: ZelvoColors[theme["textBody-tertiary"]] }]}
      >
        {name}
      </ControlText>
      {source ? (
        <View style={styles.plate}>
          <Image
            accessibilityIgnoresInvertColors
            source={source}
            resizeMode="contain"
            style={styles.logo}
          />
        </View>
      ) : (
        <Monogram name={name} />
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
  // the providers' logos are drawn for white
  plate: {
    margin: -PLATE_EDGE,
    marginStart: ZelvoListItemLogoMargin - PLATE_EDGE,
    padding: PLATE_EDGE,
    borderRadius: 4,
    backgroundColor: ZelvoColors.white
  },
  logo: { width: 120, height: 30 },
  monogram: {
    width: 40,
    height: 30,
    marginStart: ZelvoListItemLogoMargin,
    borderRadius: 8,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: ZelvoColors["turquoise-50"]
  },
  letters: { fontSize: 14, lineHeight: 18, color: ZelvoColors["blueZelvo-850"] }
});
