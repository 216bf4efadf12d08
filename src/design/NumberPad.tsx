/** The keypad of the unlock code. It only reports presses: the digits are the caller's. */
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { countEachPress } from "@/platform/hastyPresses";
import { keypad } from "@/platform/keypad";
import { ButtonFrame, type ButtonLook } from "./ButtonFrame";
import { hexToRgba, ZelvoColors } from "./colors";
import { ZelvoNumberPadButtonStyles, ZelvoStyles } from "./constants";
import { useZelvoExperimentalDesign } from "./contexts";
import type { ZelvoIcon } from "./Icon";
import { IconButton } from "./IconButton";
import { VStack } from "./Stack";
import { H3 } from "./Text";

/** The colour of what lies behind the keys. */
type Variant = "dark" | "light";

const experimentalColors: Record<Variant, ButtonLook> = {
  light: {
    background: ZelvoColors["grey-50"],
    pressed: ZelvoColors["grey-200"],
    label: "blueZelvo-500"
  },
  dark: {
    background: ZelvoColors["blueZelvo-400"],
    pressed: ZelvoColors["blueZelvo-200"],
    label: "white"
  }
};
const classicColors: Record<Variant, ButtonLook> = {
  light: { background: ZelvoColors["grey-100"], pressed: ZelvoColors["grey-200"], label: "blue" },
  dark: {
    background: hexToRgba(ZelvoColors.black, 0.1),
    pressed: hexToRgba(ZelvoColors.white, 0.5),
    label: "white"
  }
};

interface NumberButtonProps {
  number: number;
  variant: Variant;
  onPress: (digit: number) => void;
}

export const NumberButton = ({ number, variant, onPress }: NumberButtonProps) => {
  const { isExperimental } = useZelvoExperimentalDesign();
  const look = (isExperimental ? experimentalColors : classicColors)[variant];
  return (
    <ButtonFrame
      look={look}
      shape={[
        ZelvoNumberPadButtonStyles.button,
        ZelvoNumberPadButtonStyles.circularShape,
        ZelvoNumberPadButtonStyles.buttonSize
      ]}
      onPress={() => onPress(number)}
    >
      <H3 color={look.label}>{String(number)}</H3>
    </ButtonFrame>
  );
};

const biometricIcons: Record<string, { icon: ZelvoIcon; iconSize: 24 | 32 }> = {
  FACE_ID: { icon: "biomFaceID", iconSize: 32 },
  TOUCH_ID: { icon: "fingerprint", iconSize: 24 },
  BIOMETRICS: { icon: "fingerprint", iconSize: 24 }
};

interface NumberPadProps {
  variant?: Variant;
  /** "FACE_ID", "TOUCH_ID" or "BIOMETRICS"; without one its place stays empty */
  biometricType?: string;
  biometricAccessibilityLabel?: string;
  deleteAccessibilityLabel?: string;
  onNumberPress: (digit: number) => void;
  onBiometricPress?: () => void;
  onDeletePress?: () => void;
}

const rows = [
  [1, 2, 3],
  [4, 5, 6],
  [7, 8, 9]
];

export const NumberPad = ({
  variant = "dark",
  biometricType = "",
  biometricAccessibilityLabel = "",
  deleteAccessibilityLabel = "",
  onNumberPress,
  onBiometricPress,
  onDeletePress
}: NumberPadProps) => {
  const iconColor = variant === "dark" ? "contrast" : "primary";
  const biometric = biometricIcons[biometricType];
  const keys = useRef<View>(null);
  const onKey = useEffectEvent((typed: number | "Backspace") =>
    typed === "Backspace" ? onDeletePress?.() : onNumberPress(typed)
  );
  useEffect(() => keypad.onKey(keys.current, typed => onKey(typed)), []);
  // quick presses aren't hasty ones here: the citizen types on where the next code begins
  useLayoutEffect(countEachPress, []);
  const key = (digit: number) => (
    <NumberButton key={digit} number={digit} variant={variant} onPress={onNumberPress} />
  );
  return (
    <View ref={keys} style={ZelvoStyles.horizontalContentPadding}>
      <VStack space={16}>
        {rows.map(digits => (
          <View key={digits[0]} style={styles.row}>
            {digits.map(key)}
          </View>
        ))}
        <View style={styles.row}>
          <View style={styles.place}>
            {biometric && (
              <IconButton
                {...biometric}
                color={iconColor}
                accessibilityLabel={biometricAccessibilityLabel}
                onPress={() => onBiometricPress?.()}
              />
            )}
          </View>
          {key(0)}
          <View style={styles.place}>
            <IconButton
              icon="cancel"
              color={iconColor}
              accessibilityLabel={deleteAccessibilityLabel}
              onPress={() => onDeletePress?.()}
            />
          </View>
        </View>
      </VStack>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "space-between"
  },
  place: { width: 56, height: 56, alignItems: "center", justifyContent: "center" }
});
