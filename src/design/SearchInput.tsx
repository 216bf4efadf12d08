/** The field of a search, or the button that leads to it. */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Pressable } from "@/platform/Pressable";
import { TextInput } from "@/platform/Text";
import { ZelvoColors } from "./colors";
import { useInteractiveColor, useTextScale, useZelvoTheme } from "./contexts";
import { makeFontStyleObject } from "./fonts";
import { Icon } from "./Icon";
import { HSpacer } from "./Spacers";
import { LabelSmall } from "./Text";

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
  const interactive = useInteractiveColor();
  const fontSize = 14 * useTextScale();
  const input = useRef<TextInput>(null);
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
          <LabelSmall
            weight="Regular"
            color={theme["textBody-tertiary"]}
            style={styles.placeholder}
          >
            {placeholder}
          </LabelSmall>
        </SearchBox>
      </Pressable>
    );
  }
  return (
    <View style={styles.searchRow}>
      <View style={styles.filling}>
        <SearchBox>
          <TextInput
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
              { fontSize, color: ZelvoColors[theme["textBody-default"]] }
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
          <LabelSmall weight="Semibold" color={interactive}>
            {cancelButtonLabel}
          </LabelSmall>
        </Pressable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  filling: { flex: 1 },
  searchRow: { flexDirection: "row", alignItems: "center" },
  search: {
    // large texts may need two lines
    minHeight: 40,
    paddingVertical: 4,
    flexDirection: "row",
    alignItems: "center",
    borderRadius: 8,
    borderCurve: "continuous",
    paddingHorizontal: 12
  },
  placeholder: { flexShrink: 1 },
  // a browser gives a field a width of its own
  searchText: { flex: 1, minWidth: 0, padding: 0, outlineStyle: "none" as "solid" },
  cancel: { paddingLeft: 16, paddingVertical: 8 }
});
