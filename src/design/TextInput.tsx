/** Fields to write in. The placeholder moves up and stays readable while the citizen writes. */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from "react";
import {
  type TextInputProps as PlatformTextInputProps,
  Pressable,
  StyleSheet,
  View
} from "react-native";
import Animated, {
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
  withTiming
} from "react-native-reanimated";
import { TextInput as PlatformTextInput } from "@/platform/Text";
import { type ZelvoColor, ZelvoColors } from "./colors";
import { useZelvoExperimentalDesign, useZelvoTheme } from "./contexts";
import { makeFontStyleObject } from "./fonts";
import { Icon, type ZelvoIcon } from "./Icon";
import { HSpacer } from "./Spacers";
import { LabelSmall } from "./Text";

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
  /** as many characters as the value has when it is complete */
  counterLimit?: number;
  textInputProps?: Omit<PlatformTextInputProps, "value" | "onChangeText" | "placeholder">;
}

interface FieldProps extends TextInputProps {
  isMasked?: boolean;
  errorMessage?: string;
  isValid?: boolean;
  onFocusChange?: (isFocused: boolean) => void;
  ref?: Ref<PlatformTextInput>;
}

const HEIGHT = 60;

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
  counterLimit,
  textInputProps,
  isMasked = false,
  errorMessage,
  isValid = false,
  onFocusChange,
  ref
}: FieldProps) => {
  const theme = useZelvoTheme();
  const { isExperimental } = useZelvoExperimentalDesign();
  const own = useRef<PlatformTextInput>(null);
  const [isFocused, setIsFocused] = useState(false);
  const focus = (next: boolean) => {
    setIsFocused(next);
    onFocusChange?.(next);
  };
  const accent = isExperimental ? theme["interactiveElem-default"] : "blue";
  const border: ZelvoColor = errorMessage
    ? theme.errorText
    : isFocused
      ? accent
      : theme["divider-default"];

  const isRaised = isFocused || value !== "";
  const progress = useDerivedValue(
    () => withTiming(isRaised ? 1 : 0, { duration: 150 }),
    [isRaised]
  );
  const labelStyle = useAnimatedStyle(() => ({
    fontSize: interpolate(progress.value, [0, 1], [16, 12]),
    transform: [{ translateY: interpolate(progress.value, [0, 1], [0, -14]) }]
  }));
  return (
    <View style={disabled && styles.disabled}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        disabled={disabled}
        onPress={() => own.current?.focus()}
        style={[styles.field, { borderColor: ZelvoColors[border] }, isFocused && styles.focused]}
      >
        {icon && (
          <>
            <Icon name={icon} size={24} color={theme["icon-decorative"]} />
            <HSpacer size={8} />
          </>
        )}
        <View style={styles.texts}>
          <Animated.Text
            allowFontScaling={false}
            aria-hidden
            numberOfLines={1}
            style={[
              styles.label,
              makeFontStyleObject("Regular", false, "TitilliumSansPro"),
              { color: ZelvoColors[theme["textBody-tertiary"]] },
              labelStyle
            ]}
          >
            {placeholder}
          </Animated.Text>
          <PlatformTextInput
            {...textInputProps}
            ref={node => {
              own.current = node;
              if (typeof ref === "function") {
                ref(node);
              } else if (ref) {
                ref.current = node;
              }
            }}
            value={value}
            onChangeText={onChangeText}
            editable={!disabled}
            autoFocus={autoFocus}
            secureTextEntry={isMasked}
            accessibilityLabel={accessibilityLabel}
            accessibilityHint={accessibilityHint}
            aria-disabled={disabled}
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
              makeFontStyleObject("Semibold", false, "TitilliumSansPro"),
              { color: ZelvoColors[theme["textBody-default"]] }
            ]}
          />
        </View>
        {isValid && <Icon name="success" size={24} color="success-700" />}
        {errorMessage && <Icon name="errorFilled" size={24} color={theme.errorIcon} />}
      </Pressable>
      {(errorMessage || counterLimit !== undefined) && (
        <View style={styles.below}>
          <View style={styles.message} aria-live="polite">
            {errorMessage && (
              <LabelSmall weight="Regular" color={theme.errorText}>
                {errorMessage}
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

export const TextInputPassword = (props: TextInputProps) => <Field {...props} isMasked />;

interface TextInputValidationProps extends TextInputProps {
  onValidate: (value: string) => boolean;
  errorMessage: string;
  /** the value was tried as it is: says what is wrong, also of nothing */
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

export interface SearchInputHandle {
  focus(): void;
}

interface SearchInputProps {
  placeholder: string;
  accessibilityLabel: string;
  cancelButtonLabel: string;
  clearAccessibilityLabel: string;
  value?: string;
  onChangeText?: (value: string) => void;
  onCancel?: () => void;
  keepCancelVisible?: boolean;
  autoFocus?: boolean;
  /** the field is a button that leads to the search */
  pressable?: { onPress: () => void };
  ref?: Ref<SearchInputHandle>;
  testID?: string;
}

const SearchBox = ({ children }: { children: ReactNode }) => {
  const theme = useZelvoTheme();
  return (
    <View
      style={[styles.search, { backgroundColor: ZelvoColors[theme["appBackground-secondary"]] }]}
    >
      <Icon name="search" size={16} color={theme["textBody-tertiary"]} />
      <HSpacer size={8} />
      {children}
    </View>
  );
};

export const SearchInput = ({
  placeholder,
  accessibilityLabel,
  cancelButtonLabel,
  clearAccessibilityLabel,
  value = "",
  onChangeText,
  onCancel,
  keepCancelVisible = false,
  autoFocus = false,
  pressable,
  ref,
  testID
}: SearchInputProps) => {
  const theme = useZelvoTheme();
  const { isExperimental } = useZelvoExperimentalDesign();
  const input = useRef<PlatformTextInput>(null);
  const [isFocused, setIsFocused] = useState(false);
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }));
  if (pressable) {
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        onPress={pressable.onPress}
        testID={testID}
      >
        <SearchBox>
          <LabelSmall weight="Regular" color={theme["textBody-tertiary"]}>
            {placeholder}
          </LabelSmall>
        </SearchBox>
      </Pressable>
    );
  }
  return (
    <View style={styles.searchRow}>
      <View style={styles.texts}>
        <SearchBox>
          <PlatformTextInput
            ref={input}
            value={value}
            onChangeText={onChangeText}
            placeholder={placeholder}
            placeholderTextColor={ZelvoColors[theme["textBody-tertiary"]]}
            accessibilityLabel={accessibilityLabel}
            autoFocus={autoFocus}
            autoCorrect={false}
            returnKeyType="search"
            inputMode="search"
            onFocus={() => setIsFocused(true)}
            onBlur={() => setIsFocused(false)}
            testID={testID}
            style={[
              styles.searchText,
              makeFontStyleObject("Regular", false, "TitilliumSansPro"),
              { color: ZelvoColors[theme["textBody-default"]] }
            ]}
          />
          {value !== "" && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={clearAccessibilityLabel}
              hitSlop={8}
              onPress={() => {
                onChangeText?.("");
                input.current?.focus();
              }}
            >
              <Icon name="closeSmall" size={16} color={theme["textBody-tertiary"]} />
            </Pressable>
          )}
        </SearchBox>
      </View>
      {(keepCancelVisible || isFocused || value !== "") && (
        <Pressable
          accessibilityRole="button"
          onPress={() => {
            onChangeText?.("");
            input.current?.blur();
            onCancel?.();
          }}
          style={styles.cancel}
        >
          <LabelSmall
            weight="Semibold"
            color={isExperimental ? theme["interactiveElem-default"] : "blue"}
          >
            {cancelButtonLabel}
          </LabelSmall>
        </Pressable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  disabled: { opacity: 0.5 },
  field: {
    height: HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    borderWidth: 1,
    borderRadius: 8,
    borderCurve: "continuous",
    paddingHorizontal: 12
  },
  focused: { borderWidth: 2, paddingHorizontal: 11 },
  texts: { flex: 1 },
  label: { position: "absolute", top: 18, lineHeight: 24, pointerEvents: "none" },
  input: {
    height: HEIGHT - 4,
    paddingTop: 18,
    paddingBottom: 0,
    paddingHorizontal: 0,
    fontSize: 16,
    outlineStyle: "none" as "solid"
  },
  below: { flexDirection: "row", marginTop: 8, paddingHorizontal: 12 },
  message: { flex: 1 },
  searchRow: { flexDirection: "row", alignItems: "center" },
  search: {
    height: 40,
    flexDirection: "row",
    alignItems: "center",
    borderRadius: 8,
    borderCurve: "continuous",
    paddingHorizontal: 12
  },
  // a browser gives a field a width of its own
  searchText: { flex: 1, minWidth: 0, fontSize: 14, padding: 0, outlineStyle: "none" as "solid" },
  cancel: { paddingLeft: 16, paddingVertical: 8 }
});
