import {
  Image,
  type ImageSourcePropType,
  StyleSheet,
  useWindowDimensions,
  View
} from "react-native";
import { hexToRgba, ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { VSpacer } from "@/design/Spacers";
import { I18n } from "@/i18n/engine";
import { ZelvoBadge } from "@/ui/classic/badges";
import { TouchableDefaultOpacity } from "@/ui/classic/controls";
import { H3 } from "@/ui/classic/Text";
import { ZelvoStyles } from "@/ui/classic/theme";

interface FeaturedCardProps {
  title: string;
  image?: ImageSourcePropType;
  isNew: boolean;
  onPress: () => void;
}

const WIDTH = 0.4213;
const GAP = 0.0293;

/** A bonus that the wallet's home offers. */
export const FeaturedCard = ({ title, image, isNew, onPress }: FeaturedCardProps) => {
  const { width } = useWindowDimensions();
  const theme = useZelvoTheme();
  return (
    <TouchableDefaultOpacity
      accessibilityRole="button"
      onPress={onPress}
      style={[
        styles.card,
        {
          width: width * WIDTH,
          marginRight: width * GAP,
          backgroundColor: ZelvoColors[theme["appBackground-primary"]]
        }
      ]}
    >
      <View style={ZelvoStyles.rowSpaceBetween}>
        {image ? (
          <Image
            accessibilityIgnoresInvertColors
            source={image}
            resizeMode="contain"
            style={styles.image}
          />
        ) : (
          <View style={styles.image} />
        )}
        {isNew && (
          <View style={styles.badge}>
            <ZelvoBadge small text={I18n.t("wallet.methods.newCome")} />
          </View>
        )}
      </View>
      <VSpacer size={8} />
      <H3 weight="Semibold" color={theme["interactiveElem-default"]}>
        {title}
      </H3>
    </TouchableDefaultOpacity>
  );
};

const styles = StyleSheet.create({
  card: {
    borderRadius: 8,
    padding: 10,
    boxShadow: `0 2px 6px ${hexToRgba(ZelvoColors.black, 0.2)}`
  },
  image: { width: 40, height: 40 },
  badge: { alignSelf: "flex-start" }
});
