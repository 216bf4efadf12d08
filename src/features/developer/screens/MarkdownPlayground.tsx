import * as O from "fp-ts/Option";
import { useMemo, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { maybeNotNullyString } from "@/core/text";
import { ButtonOutline, ButtonSolid } from "@/design/Button";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { IconButtonSolid } from "@/design/IconButton";
import { HStack } from "@/design/Stack";
import { Label } from "@/design/Text";
import { MultilineInput } from "@/features/developer/components/MultilineInput";
import { webSamples } from "@/features/developer/markdownSamples";
import {
  cleanMarkdownFromCTAs,
  getMessageCTA,
  handleCtaAction
} from "@/navigation/links/callsToAction";
import { NavigationService } from "@/navigation/service/NavigationService";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { AboveKeyboard } from "@/ui/keyboard";
import { LegacyMarkdown } from "@/ui/markdown/Markdown";

/** A text as a message would show it, with the buttons that it brings. */
const RenderedMarkdown = ({ text }: { text: string }) => {
  const ctas = useMemo(() => getMessageCTA(text), [text]);
  const found = [ctas?.cta_1, ctas?.cta_2].filter(cta => cta !== undefined);
  return (
    <>
      <Label fontSize="small">
        {found.length > 0 ? `${found.length} cta found!` : "No CTA found"}
      </Label>
      {found.map((cta, index) => (
        <ButtonOutline
          // biome-ignore lint/suspicious/noArrayIndexKey: two may be the same
          key={index}
          fullWidth
          label={cta.text}
          onPress={() => handleCtaAction(cta, NavigationService.linkTo)}
        />
      ))}
      <LegacyMarkdown extraBodyHeight={60}>{cleanMarkdownFromCTAs(text)}</LegacyMarkdown>
    </>
  );
};

export const MarkdownPlayground = () => {
  const [typed, setTyped] = useState("");
  const [rendered, setRendered] = useState("");
  useHeaderSecondLevel({ title: "Markdown playground" });
  const show = (text: string) => {
    setTyped(text);
    setRendered(text);
  };
  return (
    <AboveKeyboard>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <HStack space={16} style={ZelvoStyles.alignCenter}>
          <MultilineInput
            value={typed}
            onChangeText={setTyped}
            placeholder="paste here your markdown and press the button"
            accessibilityLabel="Markdown content"
            style={styles.input}
          />
          <IconButtonSolid
            icon="arrowRight"
            accessibilityLabel="Invia"
            onPress={() => setRendered(typed)}
          />
        </HStack>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={styles.samples}
          contentContainerStyle={styles.samplesContent}
        >
          {webSamples.map(({ label, content }) => (
            <ButtonSolid key={label} label={label} onPress={() => show(content)} />
          ))}
        </ScrollView>
        <ButtonOutline fullWidth label="Clear" onPress={() => show("")} />
        {O.isSome(maybeNotNullyString(rendered)) && <RenderedMarkdown text={rendered} />}
      </ScrollView>
    </AboveKeyboard>
  );
};

const margin = ZelvoVisualCostants.appMarginDefault;
const styles = StyleSheet.create({
  content: { padding: margin, rowGap: 16 },
  input: { flex: 1, minHeight: 96, maxHeight: 192 },
  // they pass under the screen's edges
  samples: { marginHorizontal: -margin },
  samplesContent: { paddingHorizontal: margin, columnGap: 8 }
});
