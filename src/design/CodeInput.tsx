/**
 * Codes of a fixed length. Each completed code is checked once, however often the screen is drawn: a check
 * may be a counted try. No digit of a secret code stands in a text or in a label.
 */
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming
} from "react-native-reanimated";
import { I18n } from "@/i18n/engine";
import { haptics } from "@/platform/haptics";
import { Pressable } from "@/platform/Pressable";
import { screenReader } from "@/platform/screenReader";
import { TextInput } from "@/platform/Text";
import { type ZelvoColor, ZelvoColors } from "./colors";
import { useInteractiveColor, useZelvoExperimentalDesign, useZelvoTheme } from "./contexts";
import { BodyMonospace, LabelSmall } from "./Text";

const SHAKES = [8, -8, 6, -6, 0];

const useShake = () => {
  const offset = useSharedValue(0);
  const style = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));
  const shake = () => {
    haptics.trigger("notificationError");
    offset.set(withSequence(...SHAKES.map(x => withTiming(x, { duration: 60 }))));
  };
  return { style, shake };
};

/** Runs `validate` once for every time that the code comes to its full length. */
const useCompletedCode = (
  value: string,
  length: number,
  validate: ((code: string) => boolean) | undefined,
  onWrong: () => void
) => {
  const isChecked = useRef(false);
  const check = useEffectEvent(() => {
    // keys pressed faster than the screen is drawn may bring more digits than the code has
    if (validate && !validate(value.slice(0, length))) {
      onWrong();
    }
  });
  const isComplete = value.length >= length;
  useEffect(() => {
    if (isComplete && !isChecked.current) {
      isChecked.current = true;
      check();
    } else if (!isComplete) {
      isChecked.current = false;
    }
  }, [isComplete]);
};

/** A reader tells of each key. Dots that empty at once belong to a wrong code, which is told elsewhere. */
const useSpokenCount = (count: number, length: number): string => {
  const text = I18n.t("identification.unlockCode.accessibility.unlockHint", {
    count,
    length
  });
  const last = useRef(count);
  const announce = useEffectEvent(() => screenReader.announce(text));
  useEffect(() => {
    const change = Math.abs(count - last.current);
    // the first digit of the next code may come while the wrong one still stands
    if (change === 1 || (change > 1 && count === 1)) {
      announce();
    }
    last.current = count;
  }, [count]);
  return text;
};

interface CodeInputProps {
  /** typed so far, on a keypad beside it */
  value: string;
  length: number;
  /** of the dots, not of what lies behind them */
  variant?: "light" | "dark";
  onValueChange?: (value: string) => void;
  /** whether the complete code is right */
  onValidate: (code: string) => boolean;
  testID?: string;
}

export const CodeInput = ({
  value,
  length,
  variant = "light",
  onValueChange,
  onValidate,
  testID
}: CodeInputProps) => {
  const { isExperimental } = useZelvoExperimentalDesign();
  const { style, shake } = useShake();
  useCompletedCode(value, length, onValidate, () => {
    shake();
    onValueChange?.("");
  });
  const spokenCount = useSpokenCount(Math.min(value.length, length), length);
  const color: ZelvoColor =
    variant === "light" ? "white" : isExperimental ? "blueZelvo-500" : "blue";
  return (
    <Animated.View
      accessible
      role="img"
      accessibilityLabel={spokenCount}
      testID={testID}
      style={[styles.dots, style]}
    >
      {Array.from({ length }, (_, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a digit is its place
          key={index}
          style={[
            styles.dot,
            { borderColor: ZelvoColors[color] },
            index < value.length && { backgroundColor: ZelvoColors[color] }
          ]}
        />
      ))}
    </Animated.View>
  );
};

interface OTPInputProps {
  value: string;
  length: number;
  onValueChange: (value: string) => void;
  secret?: boolean;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  deleteButtonAccessibilityLabel?: string;
  autoFocus?: boolean;
  onValidate?: (code: string) => boolean;
  errorMessage?: string;
  /** the field itself: a reader can't stand on what lies around it */
  ref?: Ref<TextInput>;
  testID?: string;
}

/** One box for each digit; the phone's own keyboard writes into them. */
export const OTPInput = ({
  value,
  length,
  onValueChange,
  secret = false,
  accessibilityLabel,
  accessibilityHint,
  deleteButtonAccessibilityLabel,
  autoFocus = false,
  onValidate,
  errorMessage,
  ref,
  testID
}: OTPInputProps) => {
  const theme = useZelvoTheme();
  const accent = useInteractiveColor();
  const input = useRef<TextInput>(null);
  useImperativeHandle<TextInput | null, TextInput | null>(ref, () => input.current);
  const [isFocused, setIsFocused] = useState(false);
  const [isWrong, setIsWrong] = useState(false);
  const { style, shake } = useShake();
  useCompletedCode(value, length, onValidate, () => {
    shake();
    setIsWrong(true);
    if (errorMessage) {
      screenReader.announce(errorMessage, { queue: true });
    }
    onValueChange("");
  });
  const change = (text: string) => {
    const digits = text.replace(/\D/g, "");
    // what is too long is no code: its first digits would be tried as one
    if (digits.length <= length && digits !== value) {
      setIsWrong(false);
      onValueChange(digits);
    }
  };
  const boxColor = (index: number): ZelvoColor =>
    isWrong
      ? theme.errorText
      : isFocused && index === Math.min(value.length, length - 1)
        ? accent
        : theme["divider-default"];
  return (
    <View>
      <Pressable accessible={false} tabIndex={-1} onPress={() => input.current?.focus()}>
        <Animated.View aria-hidden style={[styles.boxes, style]}>
          {Array.from({ length }, (_, index) => (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: a digit is its place
              key={index}
              style={[styles.digit, { borderColor: ZelvoColors[boxColor(index)] }]}
            >
              {index < value.length &&
                (secret ? (
                  <View
                    style={[
                      styles.secretDigit,
                      { backgroundColor: ZelvoColors[theme["textBody-default"]] }
                    ]}
                  />
                ) : (
                  <BodyMonospace color={theme["textBody-default"]}>{value[index]}</BodyMonospace>
                ))}
            </View>
          ))}
        </Animated.View>
        <TextInput
          ref={input}
          value={value}
          onChangeText={change}
          inputMode="numeric"
          autoComplete="off"
          textContentType={secret ? "none" : "oneTimeCode"}
          secureTextEntry={secret}
          autoFocus={autoFocus}
          caretHidden
          accessibilityLabel={accessibilityLabel}
          accessibilityHint={accessibilityHint}
          accessibilityActions={
            deleteButtonAccessibilityLabel
              ? [{ name: "delete", label: deleteButtonAccessibilityLabel }]
              : undefined
          }
          onAccessibilityAction={() => change(value.slice(0, -1))}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          testID={testID}
          style={styles.hidden}
        />
      </Pressable>
      {isWrong && errorMessage && (
        <View style={styles.error}>
          <LabelSmall weight="Regular" color={theme.errorText}>
            {errorMessage}
          </LabelSmall>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  dots: { flexDirection: "row", justifyContent: "center", columnGap: 16 },
  dot: { width: 16, height: 16, borderRadius: 8, borderWidth: 2 },
  boxes: { flexDirection: "row", justifyContent: "center", columnGap: 8 },
  digit: {
    flex: 1,
    maxWidth: 48,
    height: 60,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 8,
    borderCurve: "continuous"
  },
  secretDigit: { width: 10, height: 10, borderRadius: 5 },
  // lies over the boxes, so that readers and pointers find the field where it is seen
  hidden: { ...StyleSheet.absoluteFill, opacity: 0.011, color: "transparent" },
  error: { marginTop: 8, alignItems: "center" }
});
