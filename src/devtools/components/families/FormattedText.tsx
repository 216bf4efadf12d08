/*
 * Renders a nested bullet list and one Markdown source through two renderers, Markdown and
 * LegacyMarkdown, so their results can be compared on the same input.
 */
import { VStack } from "@/design/Stack";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";
import { BulletList } from "@/ui/BulletList";
import { LegacyMarkdown, Markdown } from "@/ui/markdown/Markdown";

/**
 * Covers a heading, bold, italics, a link, a numbered list, a bullet list, a rule and inline code.
 * Lines start at the left margin because indentation inside a template literal is kept and has
 * meaning in Markdown. The backticks around the code are escaped, since a bare one would end the
 * literal.
 */
const markdown = `## Come pagare

Entro il **31 marzo**, *anche a rate*. [Scopri di più](https://example.com).

1. Apri l’avviso
2. Scegli una carta

- Carte
- Conti

---

Il codice è \`3020\`.`;

/**
 * The source is passed as a string in braces, which preserves its line breaks; written as JSX text
 * they would collapse and the blocks would run together.
 */
export const FormattedText = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection title="BulletList">
        <BulletList
          title="Il codice non può avere"
          list={[
            { id: "a", value: "cifre uguali" },
            { id: "b", value: "cifre in fila", list: [{ id: "c", value: "come 123456" }] }
          ]}
        />
      </SampleSection>
      <SampleSection title="Markdown">
        <Markdown>{markdown}</Markdown>
      </SampleSection>
      <SampleSection title="LegacyMarkdown">
        <LegacyMarkdown useCustomSortedList>{markdown}</LegacyMarkdown>
      </SampleSection>
    </VStack>
  </DesignSystemScreen>
);
