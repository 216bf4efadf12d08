import { StyleSheet, View } from "react-native";
import { ButtonOutline, ButtonSolid } from "@/design/Button";
import { ZelvoStyles } from "@/design/constants";
import { HStack, VStack } from "@/design/Stack";
import type { MarkdownSample } from "@/features/developer/markdownSamples";

interface ZelvoMarkdownSuggestionsProps {
  /** each pair is a row */
  suggestions: ReadonlyArray<readonly [MarkdownSample, MarkdownSample]>;
  setContent: (content: string) => void;
}

export const ZelvoMarkdownSuggestions = ({
  suggestions,
  setContent
}: ZelvoMarkdownSuggestionsProps) => (
  <VStack space={16} style={styles.end}>
    {suggestions.map(pair => (
      <HStack key={pair[0].label} space={8}>
        {pair.map(({ label, content }) => (
          <View key={label} style={ZelvoStyles.flex}>
            <ButtonSolid fullWidth label={label} onPress={() => setContent(content)} />
          </View>
        ))}
      </HStack>
    ))}
    <ButtonOutline fullWidth label="Clear" onPress={() => setContent("")} />
  </VStack>
);

const styles = StyleSheet.create({ end: { paddingBottom: 24 } });
