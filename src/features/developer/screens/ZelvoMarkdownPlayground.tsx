import { LinearGradient } from "expo-linear-gradient";
import { useState } from "react";
import { Keyboard, ScrollView, StyleSheet } from "react-native";
import { hexToRgba, ZelvoColors } from "@/design/colors";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { IconButton } from "@/design/IconButton";
import { HStack } from "@/design/Stack";
import { MultilineInput } from "@/features/developer/components/MultilineInput";
import { ZelvoMarkdownSuggestions } from "@/features/developer/components/ZelvoMarkdownSuggestions";
import { nativeSamples } from "@/features/developer/markdownSamples";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { AboveKeyboard } from "@/ui/keyboard";
import { ZelvoMarkdown } from "@/ui/markdown/ZelvoMarkdown";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

/** Shows a text while it is typed. */
export const ZelvoMarkdownPlayground = () => {
  const [content, setContent] = useState("");
  const ink = ZelvoColors[useZelvoTheme()["textBody-default"]];
  const { present, bottomSheet } = useZelvoBottomSheetAutoresizableModal({
    title: "Components",
    component: <ZelvoMarkdownSuggestions suggestions={nativeSamples} setContent={setContent} />
  });
  useHeaderSecondLevel({ title: "ZelvoMarkdown Playground" });
  return (
    <>
      <AboveKeyboard>
        <ScrollView style={ZelvoStyles.flex} contentContainerStyle={styles.content}>
          <ZelvoMarkdown content={content} />
        </ScrollView>
        <LinearGradient colors={[hexToRgba(ink, 0), hexToRgba(ink, 0.1)]} style={styles.shade} />
        <HStack space={16} style={styles.bar}>
          <MultilineInput
            value={content}
            onChangeText={setContent}
            placeholder="Insert here your markdown"
            accessibilityLabel="Text input field"
            style={styles.input}
          />
          <IconButton
            icon="magicWand"
            color="neutral"
            accessibilityLabel="Components"
            onPress={() => {
              Keyboard.dismiss();
              present();
            }}
          />
        </HStack>
      </AboveKeyboard>
      {bottomSheet}
    </>
  );
};

const styles = StyleSheet.create({
  content: { padding: ZelvoVisualCostants.appMarginDefault },
  shade: { height: 2 },
  bar: {
    alignItems: "center",
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
    paddingVertical: 12
  },
  input: { flex: 1, maxHeight: 128 }
});
