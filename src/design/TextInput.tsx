/** Fields to write in. The placeholder moves up and stays readable while the citizen writes. */
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from "react";
import { type TextInputProps as PlatformTextInputProps, StyleSheet, View } from "react-native";
import Animated, {
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
  withTiming
} from "react-native-reanimated";
import { I18n } from "@/i18n/engine";
import { Pressable } from "@/platform/Pressable";
import { screenReader } from "@/platform/screenReader";
import { TextInput as PlatformTextInput } from "@/platform/Text";
import { type ZelvoColor, ZelvoColors } from "./colors";
import { useInteractiveColor, useTextScale, useZelvoTheme } from "./contexts";
import { makeFontStyleObject } from "./fonts";
import { Icon, type ZelvoIcon } from "./Icon";
import { LabelSmall } from "./Text";

/** An iPhone's number pads have no return key, but a button above them, which is English unless it is named. */
export const padButtonOf = ({
  returnKeyType
}: Pick<PlatformTextInputProps, "returnKeyType"> = {}): string | undefined =>
  returnKeyType === "done" ? I18n.t("global.buttons.done") : undefined;

export interface TextInputProps {
  value: string;
  onChangeText: (value: string) => void;
  placeholder: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  testID?: string;
  disabled?: boolean;
  autoFocus?: boolean;
  icon?: ZelvoIcon;
  /** a card's number is written in groups; its value has only the digits */
  inputType?: "credit-card";
  /** helps below the field, as long as no error stands there */
  bottomMessage?: string;
  /** what is wrong with the value */
  errorMessage?: string;
  /** as many characters as the value has when it is complete */
  counterLimit?: number;
  textInputProps?: Omit<PlatformTextInputProps, "value" | "onChangeText" | "placeholder">;
}

interface FieldProps extends TextInputProps {
  isMasked?: boolean;
  end?: ReactNode;
  isValid?: boolean;
  onFocusChange?: (isFocused: boolean) => void;
  ref?: Ref<PlatformTextInput>;
}

const HEIGHT = 60;
/** known to browsers, not to React Native's types */
const invalid = { "aria-invalid": true } as object;

const LONGEST_CARD_NUMBER = 19;
const cardDigits = (text: string) => text.replace(/\D/g, "").slice(0, LONGEST_CARD_NUMBER);
const inGroups = (digits: string) => digits.replace(/\d{4}(?=\d)/g, "$& ");

const Field = ({
  value,
  onChangeText,
  placeholder,
  accessibilityLabel = placeholder,
  accessibilityHint,
  testID,
  disabled = false,
  autoFocus = false,
  icon,
  inputType,
  bottomMessage,
  counterLimit,
  textInputProps,
  isMasked = false,
  end,
  errorMessage,
  isValid = false,
  onFocusChange,
  ref
}: FieldProps) => {
  const theme = useZelvoTheme();
  const accent = useInteractiveColor();
  const scale = useTextScale();
  const own = useRef<PlatformTextInput>(null);
  useImperativeHandle<PlatformTextInput | null, PlatformTextInput | null>(ref, () => own.current);
  const [isFocused, setIsFocused] = useState(false);
  const focus = (next: boolean) => {
    setIsFocused(next);
    onFocusChange?.(next);
  };
  const isCard = inputType === "credit-card";
  const message = errorMessage || bottomMessage;
  const border: ZelvoColor = errorMessage
    ? theme.errorText
    : isFocused
      ? accent
      : theme["divider-default"];

  useEffect(() => {
    if (errorMessage) {
      screenReader.announce(errorMessage, { queue: true });
    }
  }, [errorMessage]);

  const isRaised = isFocused || value !== "";
  const progress = useDerivedValue(
    () => withTiming(isRaised ? 1 : 0, { duration: 150 }),
    [isRaised]
  );
  const labelStyle = useAnimatedStyle(() => ({
    fontSize: interpolate(progress.value, [0, 1], [16 * scale, 12 * scale]),
    transform: [{ translateY: interpolate(progress.value, [0, 1], [0, -14 * scale]) }]
  }));
  return (
    <View style={disabled && styles.disabled}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        disabled={disabled}
        onPress={() => own.current?.focus()}
        style={[
          styles.field,
          { height: HEIGHT * scale, borderColor: ZelvoColors[border] },
          isFocused && styles.focused
        ]}
      >
        {icon && <Icon name={icon} size={24} color={theme["icon-decorative"]} />}
        <View style={styles.texts}>
          <Animated.Text
            allowFontScaling={false}
            aria-hidden
            numberOfLines={1}
            style={[
              styles.label,
              { top: 18 * scale, lineHeight: 24 * scale },
              makeFontStyleObject("Regular", false, "TitilliumSansPro"),
              { color: ZelvoColors[theme["textBody-tertiary"]] },
              labelStyle
            ]}
          >
            {placeholder}
          </Animated.Text>
          <PlatformTextInput
            inputMode={isCard ? "numeric" : undefined}
            {...textInputProps}
            inputAccessoryViewButtonLabel={padButtonOf(textInputProps)}
            ref={own}
            value={isCard ? inGroups(value) : value}
            onChangeText={text => onChangeText(isCard ? cardDigits(text) : text)}
            editable={!disabled}
            autoFocus={autoFocus}
            secureTextEntry={isMasked}
            accessibilityLabel={accessibilityLabel}
            accessibilityHint={errorMessage || accessibilityHint}
            aria-disabled={disabled}
            {...(errorMessage && invalid)}
            testID={testID}
            onFocus={event => {
              focus(true);
              textInputProps?.onFocus?.(event);
            }}
            onBlur={event => {
              focus(false);
              textInputProps?.onBlur?.(event);
            }}
            style={[
              styles.input,
              { height: (HEIGHT - 4) * scale, paddingTop: 18 * scale, fontSize: 16 * scale },
              makeFontStyleObject("Semibold", false, "TitilliumSansPro"),
              { color: ZelvoColors[theme["textBody-default"]] }
            ]}
          />
        </View>
        {isValid && <Icon name="success" size={24} color="success-700" />}
        {errorMessage && <Icon name="errorFilled" size={24} color={theme.errorIcon} />}
        {end}
      </Pressable>
      {(message || counterLimit !== undefined) && (
        <View style={styles.below}>
          <View style={styles.message}>
            {message && (
              <LabelSmall
                weight="Regular"
                color={errorMessage ? theme.errorText : theme["textBody-tertiary"]}
              >
                {message}
              </LabelSmall>
            )}
          </View>
          {counterLimit !== undefined && (
            <LabelSmall weight="Regular" color={theme["textBody-tertiary"]}>
              {`${value.length} / ${counterLimit}`}
            </LabelSmall>
          )}
        </View>
      )}
    </View>
  );
};

export const TextInput = (props: TextInputProps & { ref?: Ref<PlatformTextInput> }) => (
  <Field {...props} />
);

export const TextInputPassword = (props: TextInputProps) => {
  const theme = useZelvoTheme();
  const [isShown, setShown] = useState(false);
  return (
    <Field
      {...props}
      isMasked={!isShown}
      end={
        <Pressable
          disabled={props.disabled}
          hitSlop={8}
          role="switch"
          aria-checked={isShown}
          accessibilityLabel={I18n.t("global.buttons.show")}
          onPress={() => setShown(!isShown)}
        >
          <Icon name={isShown ? "eyeHide" : "eyeShow"} color={theme["icon-default"]} />
        </Pressable>
      }
    />
  );
};

interface TextInputValidationProps extends TextInputProps {
  onValidate: (value: string) => boolean;
  errorMessage: string;
  /** the citizen wanted to go on with this value: the error shows, also for an empty one */
  isTried?: boolean;
  ref?: Ref<PlatformTextInput>;
}

/** Says what is wrong once the citizen has finished writing, and from then on while they mend it. */
export const TextInputValidation = ({
  onValidate,
  errorMessage,
  isTried = false,
  ...field
}: TextInputValidationProps) => {
  const [wasLeft, setWasLeft] = useState(false);
  const isFilled = field.value !== "";
  const isValid = isFilled && onValidate(field.value);
  return (
    <Field
      {...field}
      isValid={isValid}
      errorMessage={!isValid && (isTried || (wasLeft && isFilled)) ? errorMessage : undefined}
      onFocusChange={isFocused => {
        if (!isFocused) {
          setWasLeft(isFilled);
        }
      }}
    />
  );
};

const styles = StyleSheet.create({
  disabled: { opacity: 0.5 },
  field: {
    flexDirection: "row",
    alignItems: "center",
    columnGap: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderCurve: "continuous",
    paddingHorizontal: 12
  },
  focused: { borderWidth: 2, paddingHorizontal: 11 },
  texts: { flex: 1 },
  label: { position: "absolute", pointerEvents: "none" },
  input: {
    paddingBottom: 0,
    paddingHorizontal: 0,
    outlineStyle: "none" as "solid"
  },
  below: { flexDirection: "row", marginTop: 8, paddingHorizontal: 12 },
  message: { flex: 1 }
});
