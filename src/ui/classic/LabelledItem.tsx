/** The older screens' text field: a label, the entry over a line, and a description. */
import { useIsFocused } from "@react-navigation/native";
import { isValidElement, type ReactElement, useEffect, useEffectEvent, useState } from "react";
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  View
} from "react-native";
import { isStringNullyOrEmpty } from "@/core/text";
import { type ZelvoColor, ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { Icon, type ZelvoIcon } from "@/design/Icon";
import { HSpacer } from "@/design/Spacers";
import { padButtonOf } from "@/design/TextInput";
import { I18n } from "@/i18n/engine";
import { TextInput } from "@/platform/Text";
import { TouchableDefaultOpacity } from "./controls";
import { makeFontStyleObject } from "./fonts";
import { MaskedTextInput, type MaskedTextInputProps } from "./MaskedTextInput";
import { H5 } from "./Text";
import { themeVariables, useGroundColors, ZelvoStyles } from "./theme";

/**
 * The type of `icon` decides how it is drawn: a string is the name of an icon, a React element is
 * used untouched, and the rest is taken as an image source. That is why plain strings are excluded
 * from the image sources.
 */
interface IconOrImage {
  icon: ZelvoIcon | Exclude<ImageSourcePropType, string> | ReactElement;
  /** of an icon, not of an image */
  iconColor?: ZelvoColor;
  imageStyle?: StyleProp<ImageStyle>;
  accessibilityLabelIcon?: string;
  /**
   * Also gives the touchable its button role; without it no role is set.
   */
  onPress?: () => void;
}

/**
 * The string is tested before the element, and the image comes last as the remaining case. Only a
 * named icon gets the colour and the label, and only an image gets imageStyle.
 */
export const LabelledItemIconOrImage = ({
  icon,
  iconColor,
  imageStyle,
  accessible = true,
  accessibilityLabelIcon,
  onPress
}: IconOrImage & { accessible?: boolean }) => (
  <TouchableDefaultOpacity
    testID="ButtonDefaultOpacity"
    accessible={accessible}
    accessibilityRole={onPress && "button"}
    onPress={onPress}
    style={ZelvoStyles.selfCenter}
  >
    {typeof icon === "string" ? (
      <Icon
        name={icon}
        size={24}
        color={iconColor}
        accessibilityLabel={accessibilityLabelIcon}
        testID="LabelledItem_Icon"
      />
    ) : isValidElement(icon) ? (
      icon
    ) : (
      <Image
        accessibilityIgnoresInvertColors
        source={icon}
        style={imageStyle}
        testID="LabelledItem_Image"
      />
    )}
  </TouchableDefaultOpacity>
);

/** Runs `onLeave` when the screen is covered or left, not when the citizen turns to another field. */
const ScreenWatch = ({ onLeave }: { onLeave: () => void }) => {
  // The hook needs a navigator around it. Kept in a component of its own, it is called only for
  // fields that ask for navigation events, so the others can stand outside one.
  const isFocused = useIsFocused();
  const leave = useEffectEvent(onLeave);
  // The work is done in the cleanup, which runs when the screen loses the focus or the field is
  // unmounted while focused. After a loss the effect returns nothing, so a later unmount doesn't
  // call onLeave again. The effect event makes it the newest onLeave.
  useEffect(() => (isFocused ? () => leave() : undefined), [isFocused]);
  return null;
};

interface LabelledItemProps extends Partial<IconOrImage> {
  label?: string;
  description?: string;
  iconPosition?: "left" | "right";
  /** `onPress` runs also when the screen loses the focus */
  hasNavigationEvents?: boolean;
  /**
   * `disabled` is this field's own switch: it picks the grey colours, is told to assistive
   * technology and overrules any `editable` given here.
   */
  inputProps?: TextInputProps & { disabled?: boolean };
  /**
   * Independent of inputProps: each of the two that is given draws its own input in the row.
   */
  inputMaskProps?: MaskedTextInputProps;
  /** false makes the description red; the line's colour is the caller's choice */
  isValid?: boolean;
  /**
   * Wins over every other line colour, that of a disabled field included.
   */
  overrideBorderColor?: string;
  focusBorderColor?: string;
  /**
   * Not spoken alone, but put into the translated sentence for text fields.
   */
  accessibilityLabel?: string;
  accessibilityHint?: string;
  /**
   * A stem for the inputs' own ids: "tax" gives "taxInput" for the plain one and "taxInputMask"
   * for the masked one.
   */
  testID?: string;
  inputAccessoryViewID?: string;
}

/**
 * The ZelvoColor entries are names that still pass through useGroundColors when drawn, whereas the
 * placeholder is a finished colour value used directly.
 */
interface FieldColors {
  readonly label: ZelvoColor;
  readonly description: ZelvoColor;
  readonly icon: ZelvoColor;
  readonly placeholder: string;
  readonly line?: ZelvoColor;
}

/**
 * Having a `line` here keeps focus and emptiness from changing the line of a disabled field.
 */
const disabledColors: FieldColors = {
  label: "bluegreyLight",
  description: "bluegreyLight",
  icon: "bluegreyLight",
  placeholder: ZelvoColors.bluegreyLight,
  line: "greyLight"
};

/**
 * Leaves `line` out, so that the component can choose it by focus and content.
 */
const enabledColors: FieldColors = {
  label: "bluegreyDark",
  description: "bluegreyDark",
  icon: "bluegrey",
  placeholder: "#BEC5CB"
};

/**
 * Keeps just two facts in state, focus and emptiness, and uses them for the line colour alone. The
 * text itself belongs to the caller, who gets every change through the handlers in inputProps or
 * inputMaskProps.
 */
export const LabelledItem = ({
  label,
  description,
  icon,
  iconPosition = "left",
  iconColor,
  imageStyle,
  accessibilityLabelIcon,
  onPress,
  hasNavigationEvents = false,
  inputProps,
  inputMaskProps,
  isValid,
  overrideBorderColor,
  focusBorderColor,
  accessibilityLabel = "",
  accessibilityHint,
  testID = "",
  inputAccessoryViewID
}: LabelledItemProps) => {
  const [isEmpty, setIsEmpty] = useState(true);
  const [hasFocus, setHasFocus] = useState(false);
  const isDisabled = inputProps?.disabled === true;
  const colors = isDisabled ? disabledColors : enabledColors;
  const onGround = useGroundColors();
  const theme = useZelvoTheme();
  // For an enabled field this is "bluegrey" only while it has the focus and nothing has been
  // typed; after the first character it is undefined and the next choices below apply.
  const lineColor = colors.line ?? (hasFocus && isEmpty ? "bluegrey" : undefined);
  // The first colour found wins. Disabled without an override gives greyLight; enabled, focused
  // and filled gives focusBorderColor, or the theme's text colour if there is none. An undefined
  // lineColor stays undefined through the && and so falls on to the next.
  const line =
    overrideBorderColor ??
    (lineColor && ZelvoColors[onGround(lineColor)]) ??
    focusBorderColor ??
    ZelvoColors[theme["textBody-default"]];

  // Defaults spread before the caller's props, which may therefore replace them. Android's own
  // underline is made transparent because the row already draws a line.
  const common = {
    accessible: true,
    accessibilityLabel: I18n.t("global.accessibility.textField", {
      inputLabel: accessibilityLabel
    }),
    accessibilityHint,
    underlineColorAndroid: "transparent",
    placeholderTextColor: colors.placeholder
  };
  // Spread after the caller's props, so these handlers take the place of those in inputProps and
  // have to call them themselves.
  const watched: TextInputProps = {
    // The caller hears of the focus first, then the state changes; onBlur keeps the same order.
    onFocus: event => {
      inputProps?.onFocus?.(event);
      setHasFocus(true);
    },
    onBlur: event => {
      inputProps?.onBlur?.(event);
      setHasFocus(false);
    },
    inputAccessoryViewID,
    inputAccessoryViewButtonLabel: padButtonOf(inputMaskProps ?? inputProps)
  };
  // Undefined without an icon, and then no spacer is drawn either. On the left it is hidden from
  // assistive technology as an element of its own; on the right it is accessible.
  const iconOrImage = icon && {
    icon,
    iconColor: iconColor ?? onGround(colors.icon),
    imageStyle,
    accessibilityLabelIcon,
    onPress
  };

  return (
    <View aria-disabled={isDisabled} style={styles.field}>
      {label && (
        <View testID="label" aria-hidden>
          <H5 color={onGround(colors.label)}>{label}</H5>
        </View>
      )}
      <View testID="Item" style={[styles.row, { borderColor: line }]}>
        {hasNavigationEvents && onPress && <ScreenWatch onLeave={onPress} />}
        {iconPosition === "left" && iconOrImage && (
          <>
            <LabelledItemIconOrImage {...iconOrImage} accessible={false} />
            <HSpacer size={8} />
          </>
        )}
        {inputMaskProps && (
          <MaskedTextInput
            {...common}
            style={[styles.masked, { color: ZelvoColors[theme["textBody-secondary"]] }]}
            {...inputMaskProps}
            {...watched}
            onChangeText={(text, rawValue) => {
              inputMaskProps.onChangeText?.(text, rawValue);
              // Goes by the raw value and not by the masked text, so characters added by the mask
              // don't make the field count as filled.
              setIsEmpty(isStringNullyOrEmpty(rawValue));
            }}
            testID={`${testID}InputMask`}
          />
        )}
        {inputProps && (
          <TextInput
            {...common}
            {...inputProps}
            {...watched}
            onChangeText={text => {
              // Passed on before the state is set, since this handler replaces the one from
              // inputProps.
              inputProps.onChangeText?.(text);
              setIsEmpty(isStringNullyOrEmpty(text));
            }}
            testID={`${testID}Input`}
            editable={!isDisabled}
            placeholderTextColor={colors.placeholder}
            style={[styles.plain, { color: ZelvoColors[theme["textBody-default"]] }]}
          />
        )}
        {iconPosition === "right" && iconOrImage && <LabelledItemIconOrImage {...iconOrImage} />}
      </View>
      {description && (
        <View testID="description" aria-hidden>
          <H5
            testID="H5-description"
            weight="Regular"
            color={onGround(!isDisabled && isValid === false ? "red" : colors.description)}
          >
            {description}
          </H5>
        </View>
      )}
    </View>
  );
};

/** A browser draws one around the field that has the focus; here the line below it says so. */
const noFrame = { outlineStyle: "none" as "solid" };

/**
 * The row has only a bottom border, whose colour is set inline. The masked input may shrink below
 * its content's width, which leaves room for an icon beside it.
 */
const styles = StyleSheet.create({
  // by its content first: fields below each other differ in height
  field: { flexGrow: 1, flexShrink: 1 },
  row: { flexDirection: "row", borderBottomWidth: 1 },
  masked: {
    ...makeFontStyleObject("Regular"),
    ...noFrame,
    flex: 1,
    minWidth: 0,
    height: themeVariables.inputHeightBase,
    paddingHorizontal: 5,
    fontSize: themeVariables.inputFontSize
  },
  plain: { ...makeFontStyleObject("Regular"), ...noFrame, flexGrow: 1, paddingVertical: 8 }
});
