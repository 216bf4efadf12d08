import { Samples } from "@/devtools/components/Samples";
import { BulletList } from "@/ui/BulletList";
import { ComposedBodyFromArray } from "@/ui/ComposedBody";
import { LegacyMarkdown, Markdown } from "@/ui/markdown/Markdown";
import { ZelvoMarkdown } from "@/ui/markdown/ZelvoMarkdown";

const markdown = `## Come pagare

Entro il **31 marzo**, *anche a rate*. [Scopri di più](https://example.com).

1. Apri l’avviso
2. Scegli una carta

- Carte
- Conti

---

Il codice è \`3020\`.`;

const quote = "> [!security]\n> ## Attenzione\n> Non dare a nessuno il tuo codice.";

export const FormattedText = () => (
  <>
    <Samples title="ComposedBodyFromArray">
      <ComposedBodyFromArray
        textAlign="left"
        body={[{ text: "Paga entro il " }, { text: "31 marzo", weight: "Bold" }, { text: "." }]}
      />
    </Samples>
    <Samples title="BulletList">
      <BulletList
        title="Il codice non può avere"
        list={[
          { id: "a", value: "cifre uguali" },
          { id: "b", value: "cifre in fila", list: [{ id: "c", value: "come 123456" }] }
        ]}
      />
    </Samples>
    <Samples title="ZelvoMarkdown">
      <ZelvoMarkdown content={markdown} />
      <ZelvoMarkdown content={quote} />
    </Samples>
    <Samples title="Markdown">
      <Markdown>{markdown}</Markdown>
    </Samples>
    <Samples title="LegacyMarkdown">
      <LegacyMarkdown useCustomSortedList>{markdown}</LegacyMarkdown>
    </Samples>
  </>
);
