/*
 * Shows accordion items with bodies of different length and kind. The texts are constants above
 * the component, because two of the questions appear twice. Bodies are given as plain strings,
 * except for one that is a ready element, which shows that the item accepts both.
 */
import { AccordionItem } from "@/design/AccordionItem";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";
import { Body } from "@/ui/classic/Text";

/**
 * Puts the button's name into the sentence, so that the string body and the element body can share
 * one text.
 */
const removal = (button: string) =>
  `Trovi i metodi di pagamento salvati nella sezione Portafoglio. Per eliminarne uno, seleziona la sua carta e dopo premi il pulsante ${button}, che trovi in fondo alla pagina.`;

/**
 * Deliberately lengthy, next to a one-sentence answer and a middling one, so that items of very
 * different height open in the same list.
 */
const refund =
  "Se non hai ancora ricevuto un rimborso, è probabile che l’IBAN che hai indicato manchi o non sia valido. Per inserirlo o correggerlo apri il Portafoglio, scegli l’iniziativa e premi Modifica IBAN: ti basta scriverlo una volta sola, e vale per tutti gli importi che hai maturato. Quando la richiesta di accredito è stata elaborata avrai un messaggio con l’esito, di solito entro trenta giorni; se qualcosa non va, il messaggio spiega che cosa correggere. Hai tempo fino al 31 dicembre 2023 per completare i tuoi dati: dopo quella data gli importi non riscossi non possono più essere accreditati sul tuo conto corrente bancario.";

const removalTitle = "Come posso eliminare un metodo di pagamento?";
const refundTitle =
  "Nel 2021 ho maturato degli importi che non mi sono ancora stati rimborsati. Cosa posso fare?";

/**
 * Items stand 8 apart, and the heading 24 above the first.
 */
export const DSAccordion = () => (
  <DesignSystemScreen>
    <SampleSection title="AccordionItem" space={8} spaceBelowTitle={24}>
      <AccordionItem
        title="Come posso pagare su Zelvo?"
        body="Puoi pagare con carte di debito, credito e prepagate, con PayPal o BANCOMAT Pay."
      />
      <AccordionItem title={removalTitle} body={removal("'Elimina questo metodo")} />
      <AccordionItem title={refundTitle} body={refund} />
      <AccordionItem title={removalTitle} body={<Body>{removal("Elimina questo metodo")}</Body>} />
      <AccordionItem title={refundTitle} body={refund} />
    </SampleSection>
  </DesignSystemScreen>
);
