/*
 * Lists the list item components with sample props, one titled section for each component and a
 * last one for Divider. Most sections hand Each a component and an array of props, so adding a
 * case means adding an object to that array. Transactions are declared separately because they
 * share a base payment and vary mainly in status, amount and logo. ListItems returns a fragment
 * and leaves the surrounding layout to its caller.
 */
import { Divider } from "@/design/Divider";
import { ListItemAction } from "@/design/listItems/ListItemAction";
import { ListItemAmount } from "@/design/listItems/ListItemAmount";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { ListItemInfoCopy } from "@/design/listItems/ListItemInfoCopy";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { ListItemNavAlert } from "@/design/listItems/ListItemNavAlert";
import {
  ListItemTransaction,
  type ListItemTransactionProps
} from "@/design/listItems/ListItemTransaction";
import { Each, Samples } from "@/devtools/components/Samples";
import { samplePicture } from "@/devtools/components/samplePicture";

/**
 * Does nothing when called, but its presence still matters: it gives a sample a press handler, so
 * entries with and without it exercise different props.
 */
const onPress = () => undefined;

/**
 * Spread first in each transaction, so a field written after it in an entry would replace the
 * shared title or subtitle.
 */
const payment = { title: "Comune di Ripalta", subtitle: "12 mar 2026, 10:24" };
/**
 * The explicit type checks each entry and keeps statuses such as "refunded" as literals instead of
 * widening them to string. Amounts are ready-made text: the plus sign in "+ 8,50 €" is typed in,
 * not derived from the refunded status. The logo can be a name, as in "visa", or a picture object,
 * as in samplePicture. Entries that have a pending, failed, cancelled or reversed status carry a
 * badge text and no amount, and the loading entry still includes the shared title and subtitle.
 */
const transactions: ReadonlyArray<ListItemTransactionProps> = [
  { ...payment, transactionAmount: "120,00 €", paymentLogoIcon: "visa" },
  {
    ...payment,
    transactionStatus: "refunded",
    transactionAmount: "+ 8,50 €",
    paymentLogoIcon: samplePicture
  },
  { ...payment, transactionAmount: "16,00 €", hasChevronRight: true, onPress },
  { ...payment, transactionStatus: "pending", badgeText: "In corso", paymentLogoIcon: "banca" },
  {
    ...payment,
    transactionStatus: "failure",
    badgeText: "Fallito",
    hasChevronRight: true,
    onPress
  },
  { ...payment, transactionStatus: "cancelled", badgeText: "Annullato" },
  { ...payment, transactionStatus: "reversal", badgeText: "Stornato" },
  { ...payment, isLoading: true }
];

/**
 * In the header samples onPress goes inside the componentProps of endElement, so it belongs to the
 * trailing button and not to the header. The navigation samples use the same picture in two
 * shapes: avatarProps.logoUri takes the whole samplePicture object, while paymentLogoUri takes
 * just its uri string. An empty avatarProps is a case of its own, an avatar requested without a
 * logo, and differs from leaving the prop out. The Divider section is written by hand because Each
 * renders a single component type and can't place a divider between two items.
 */
export const ListItems = () => (
  <>
    <Samples title="ListItemHeader" isList>
      <Each
        of={ListItemHeader}
        samples={[
          { label: "I tuoi dati" },
          { label: "I tuoi dati", iconName: "profile" },
          {
            label: "Metodi di pagamento",
            endElement: { type: "buttonLink", componentProps: { label: "Aggiungi", onPress } }
          },
          {
            label: "Ricevute",
            endElement: {
              type: "iconButton",
              componentProps: { icon: "info", accessibilityLabel: "Informazioni", onPress }
            }
          },
          {
            label: "Documenti",
            endElement: { type: "badge", componentProps: { text: "Novità", variant: "blue" } }
          }
        ]}
      />
    </Samples>
    <Samples title="ListItemNav" isList>
      <Each
        of={ListItemNav}
        samples={[
          { value: "Preferenze", onPress },
          {
            value: "Sicurezza",
            description: "Codice di sblocco e biometria",
            icon: "security",
            onPress
          },
          { value: "Comune di Ripalta", avatarProps: { logoUri: samplePicture }, onPress },
          { value: "Un ente senza logo", avatarProps: {}, hideChevron: true, onPress },
          { value: "Carta", paymentLogoUri: samplePicture.uri, onPress },
          {
            value: "Visita di controllo",
            topElement: {
              dateValue: "12 mar 2026",
              badgeProps: { text: "Nuovo", variant: "turquoise" }
            },
            onPress
          },
          { value: "Dati in arrivo", icon: "profile", loading: true, onPress }
        ]}
      />
    </Samples>
    <Samples title="ListItemNavAlert" isList>
      <Each
        of={ListItemNavAlert}
        samples={[
          { value: "Indirizzo e-mail", description: "Da confermare", onPress },
          { value: "Indirizzo e-mail", description: "Da confermare", withoutIcon: true, onPress }
        ]}
      />
    </Samples>
    <Samples title="ListItemInfo" isList>
      <Each
        of={ListItemInfo}
        samples={[
          { label: "Nome e cognome", value: "Luca Bianchi" },
          { label: "Codice fiscale", value: "BNCLCU85C12H501T", icon: "fiscalCodeIndividual" },
          { label: "Carta", value: "Termina con 4242", paymentLogoIcon: "mastercard" },
          {
            label: "Indirizzo e-mail",
            value: "luca.bianchi@example.com",
            icon: "email",
            endElement: { type: "buttonLink", componentProps: { label: "Modifica", onPress } }
          },
          {
            label: "Stato",
            value: "Richiesta",
            endElement: { type: "badge", componentProps: { text: "Attiva", variant: "success" } }
          }
        ]}
      />
    </Samples>
    <Samples title="ListItemInfoCopy" isList>
      <Each
        of={ListItemInfoCopy}
        samples={[
          { label: "Codice avviso", value: "3020 0000 0000 1234 56", onPress },
          { label: "Codice ente", value: "01234567890", icon: "entityCode", onPress }
        ]}
      />
    </Samples>
    <Samples title="ListItemAction" isList>
      <Each
        of={ListItemAction}
        samples={[
          { variant: "primary", label: "Chiedi aiuto", icon: "chat", onPress },
          { variant: "primary", label: "Condividi", onPress },
          { variant: "danger", label: "Elimina", icon: "trashcan", onPress }
        ]}
      />
    </Samples>
    <Samples title="ListItemAmount" isList>
      <Each
        of={ListItemAmount}
        samples={[
          { label: "Totale", valueString: "120,50 €" },
          { label: "Costo", valueString: "0,50 €", iconName: "psp" }
        ]}
      />
    </Samples>
    <Samples title="ListItemTransaction" isList>
      <Each of={ListItemTransaction} samples={transactions} />
    </Samples>
    <Samples title="Divider" isList>
      <ListItemNav value="Sopra" onPress={onPress} />
      <Divider />
      <ListItemNav value="Sotto" onPress={onPress} />
    </Samples>
  </>
);
