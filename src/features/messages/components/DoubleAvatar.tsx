import { Image, type ImageURISource, StyleSheet, View } from "react-native";
import { hexToRgba, ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { Icon } from "@/design/Icon";
import { useLogo } from "@/design/useLogo";

type Logo = number | ImageURISource;

export const AVATAR_SIZE = 44;

/** A sender's logo behind the sign of a payment notice. */
export const DoubleAvatar = ({
  backgroundLogoUri
}: {
  backgroundLogoUri?: Logo | ReadonlyArray<Logo>;
}) => {
  const theme = useZelvoTheme();
  const { logo, onError } = useLogo(backgroundLogoUri);
  const background = { backgroundColor: ZelvoColors[logo === undefined ? "grey-50" : "white"] };
  return (
    <View style={styles.box}>
      <View
        style={[styles.square, styles.behind, background, { padding: logo === undefined ? 6 : 3 }]}
      >
        {logo === undefined ? (
          <Icon name="institution" color={theme["icon-decorative"]} size="100%" />
        ) : (
          <Image
            source={logo}
            style={styles.logo}
            resizeMode="contain"
            accessibilityIgnoresInvertColors
            onError={onError}
          />
        )}
      </View>
      <View style={[styles.square, styles.front, background]}>
        <Icon name="productTallix" color="zodeRedavi-500" size={20} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { width: AVATAR_SIZE, height: AVATAR_SIZE },
  square: {
    position: "absolute",
    width: 30,
    height: 30,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: hexToRgba(ZelvoColors.black, 0.1)
  },
  behind: { right: 0, bottom: 0 },
  front: { left: 0, top: 0, alignItems: "center", justifyContent: "center" },
  logo: { flex: 1, borderRadius: 3 }
});
