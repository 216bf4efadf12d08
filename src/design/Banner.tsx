import type { Ref } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import Animated from "react-native-reanimated";
import { Pressable } from "@/platform/Pressable";
import { ZelvoColors } from "./colors";
import {
  ZelvoBannerBigSpacing,
  ZelvoBannerRadius,
  ZelvoBannerSmallHSpacing,
  ZelvoBannerSmallVSpacing
} from "./constants";
import { useInteractiveColor, ZelvoThemeContextProvider } from "./contexts";
import { IconButton } from "./IconButton";
import { useScaleStyle, useSpringPressProgressValue, ZelvoScaleValues } from "./motion";
import { PictogramBleed, type ZelvoPictogramBleed } from "./Pictogram";
import { ButtonText, H6, LabelSmall } from "./Text";

const backgrounds = { neutral: "grey-50", turquoise: "turquoise-50" } as const;
type BannerColor = keyof typeof backgrounds;
export const bannerBackgroundColours: ReadonlyArray<BannerColor> = ["neutral", "turquoise"];

const sizes = {
  big: {
    pictogram: 80,
    paddingVertical: ZelvoBannerBigSpacing,
    paddingHorizontal: ZelvoBannerBigSpacing
  },
  small: {
    pictogram: 64,
    paddingVertical: ZelvoBannerSmallVSpacing,
    paddingHorizontal: ZelvoBannerSmallHSpacing
  }
} as const;

interface Content {
  size: keyof typeof sizes;
  color: BannerColor;
  pictogramName: ZelvoPictogramBleed;
  title?: string;
  content?: string;
  /** makes the whole banner one button */
  action?: string;
}

export interface BannerProps extends Content {
  onPress?: () => void;
  /** both, or there is no close control */
  labelClose?: string;
  onClose?: () => void;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  viewRef?: Ref<View>;
  testID?: string;
}

/** Promotes something on a screen. */
export const Banner = ({
  onPress,
  labelClose,
  onClose,
  accessibilityLabel,
  accessibilityHint,
  viewRef,
  testID,
  ...content
}: BannerProps) => {
  const outer = { ref: viewRef, testID, accessibilityLabel, accessibilityHint };
  const isClosable = onClose !== undefined && labelClose !== undefined;
  return (
    <View>
      {content.action ? (
        <PressableBanner {...outer} onPress={onPress} content={{ ...content, isClosable }} />
      ) : (
        <View {...outer} accessible role={accessibilityLabel ? "group" : undefined}>
          <BannerContent {...content} isClosable={isClosable} />
        </View>
      )}
      {isClosable && (
        // beside the banner's own button, never inside it: each answers for itself
        <View style={styles.close}>
          {/* the banner's ground is light in every theme */}
          <ZelvoThemeContextProvider theme="light">
            <IconButton
              icon="closeSmall"
              color="neutral"
              onPress={onClose}
              accessibilityLabel={labelClose}
            />
          </ZelvoThemeContextProvider>
        </View>
      )}
    </View>
  );
};

const PressableBanner = ({
  content,
  ...pressable
}: Pick<BannerProps, "onPress" | "accessibilityLabel" | "accessibilityHint" | "testID"> & {
  ref?: Ref<View>;
  content: ContentProps;
}) => {
  const { progress, onPressIn, onPressOut } = useSpringPressProgressValue();
  const scale = useScaleStyle(progress, ZelvoScaleValues.magnifiedButton.pressedState);
  return (
    <Pressable
      {...pressable}
      accessibilityRole="button"
      onPressIn={onPressIn}
      onPressOut={onPressOut}
    >
      <Animated.View style={scale}>
        <BannerContent {...content} />
      </Animated.View>
    </Pressable>
  );
};

interface ContentProps extends Content {
  isClosable: boolean;
}

/** where the close control's cross ends */
const CLOSE_END = 24;

const BannerContent = ({
  size,
  color,
  pictogramName,
  title,
  content,
  action,
  isClosable
}: ContentProps) => {
  const { pictogram, ...padding } = sizes[size];
  const lowered = isClosable ? CLOSE_END - padding.paddingVertical : 0;
  const actionColor = useInteractiveColor();
  const box: StyleProp<ViewStyle> = [
    styles.box,
    padding,
    { backgroundColor: ZelvoColors[backgrounds[color]] }
  ];
  return (
    <View style={box}>
      <View style={styles.texts}>
        {title && (
          <H6 color="blueZelvo-850" style={styles.title}>
            {title}
          </H6>
        )}
        {content && (
          <LabelSmall weight="Regular" color="grey-700">
            {content}
          </LabelSmall>
        )}
        {action && (
          <ButtonText color={actionColor} style={content ? styles.actionBelow : styles.action}>
            {action}
          </ButtonText>
        )}
      </View>
      <View
        style={[
          styles.pictogram,
          { marginRight: -padding.paddingHorizontal, marginTop: lowered, marginBottom: -lowered }
        ]}
      >
        <PictogramBleed name={pictogramName} pictogramStyle="dark-content" size={pictogram} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    flexDirection: "row",
    alignItems: "flex-start",
    borderRadius: ZelvoBannerRadius,
    borderCurve: "continuous",
    overflow: "hidden"
  },
  texts: { flex: 1, alignSelf: "center" },
  title: { marginBottom: 4 },
  action: { marginTop: 4 },
  actionBelow: { marginTop: 12 },
  pictogram: { alignSelf: "center" },
  close: { position: "absolute", top: 4, right: 4, opacity: 0.6 }
});
