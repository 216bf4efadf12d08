/** What modules share. A module is a bordered block that stands for one thing to open or act on. */
import type { PropsWithChildren, ReactNode } from "react";
import { Image, type ImageSourcePropType, StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { ZelvoColors } from "@/design/colors";
import {
  ZelvoModuleIDPSavedVSpacing,
  ZelvoModuleStyles,
  ZelvoSelectionListItemVisualParams
} from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { Icon, type ZelvoIcon } from "@/design/Icon";
import type { OnPress, RowAccessibility } from "@/design/listItems/parts";
import { useModuleSpringAnimation } from "@/design/motion";
import { HStack } from "@/design/Stack";
import { LabelSmallAlt } from "@/design/Text";
import type { TypographicStyleProps } from "@/design/Typography";
import { os } from "@/platform/os";
import { Pressable } from "@/platform/Pressable";

const useBorder = () => ({ borderColor: ZelvoColors[useZelvoTheme()["cardBorder-default"]] });

export const ModuleStatic = ({
  disabled = false,
  startBlock,
  endBlock,
  children
}: PropsWithChildren<{ disabled?: boolean; startBlock?: ReactNode; endBlock?: ReactNode }>) => (
  <View style={[ZelvoModuleStyles.button, useBorder(), disabled && styles.disabled]}>
    {startBlock && (
      <HStack space={8} style={styles.centred}>
        <View style={styles.start}>{startBlock}</View>
        {endBlock}
      </HStack>
    )}
    {children}
  </View>
);

export const ModuleTitle = (props: Pick<TypographicStyleProps, "children" | "style">) => (
  <LabelSmallAlt
    {...props}
    color={useZelvoTheme()["interactiveElem-default"]}
    numberOfLines={2}
    // Android can't shorten several lines in the middle, and would cut the text without a sign
    ellipsizeMode={os.isIos ? "middle" : "tail"}
  />
);

export interface PressableModuleProps extends RowAccessibility {
  onPress?: OnPress;
  withLooseSpacing?: boolean;
  "aria-busy"?: boolean;
}

export const PressableModuleBase = ({
  withLooseSpacing = false,
  children,
  ...pressable
}: PropsWithChildren<PressableModuleProps>) => {
  const { handlePressIn, handlePressOut, animatedStyle } = useModuleSpringAnimation();
  const border = useBorder();
  return (
    <Pressable
      {...pressable}
      accessible
      accessibilityRole="button"
      onPressIn={handlePressIn}
      onPressOut={handlePressOut}
      onTouchEnd={handlePressOut}
    >
      <Animated.View
        style={[
          ZelvoModuleStyles.button,
          border,
          withLooseSpacing && { paddingVertical: ZelvoModuleIDPSavedVSpacing },
          animatedStyle
        ]}
      >
        {children}
      </Animated.View>
    </Pressable>
  );
};

/** An icon, or else a picture of the same size. */
export const ModulePicture = ({
  icon,
  image
}: {
  icon?: ZelvoIcon;
  image?: ImageSourcePropType;
}) => {
  if (icon) {
    return <Icon name={icon} size={iconSize} color="grey-300" />;
  }
  return (
    image && (
      <Image
        accessibilityIgnoresInvertColors
        source={image}
        resizeMode="contain"
        style={styles.picture}
      />
    )
  );
};

const { iconSize } = ZelvoSelectionListItemVisualParams;

export const moduleStyles = StyleSheet.create({
  row: { flexGrow: 1, flexShrink: 1, alignItems: "center" },
  texts: { flexGrow: 1, flexShrink: 1 },
  shrinking: { flexShrink: 1 },
  end: { flexDirection: "row", alignItems: "center", justifyContent: "flex-end" }
});

const styles = StyleSheet.create({
  disabled: { opacity: 0.5 },
  centred: { flexGrow: 1, flexShrink: 1, alignItems: "center" },
  start: { flexGrow: 1, flexShrink: 1 },
  picture: { width: iconSize, height: iconSize, borderRadius: 4 }
});
