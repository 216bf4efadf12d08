/*
 * Shows the module components with sample props, one titled section for each, all rendered through
 * Each from arrays of props. The cases move between icon, image and badge, between pressable and
 * read-only, and between loaded, fetching and loading. Payment notices are declared separately
 * since they share a title, subtitle and handler and differ by status. Modules returns a fragment,
 * so the caller decides the layout around it.
 */
import { ModuleAttachment } from "@/design/modules/ModuleAttachment";
import { ModuleCheckout } from "@/design/modules/ModuleCheckout";
import { ModuleCredential } from "@/design/modules/ModuleCredential";
import { ModuleIDP } from "@/design/modules/ModuleIDP";
import { ModuleNavigation } from "@/design/modules/ModuleNavigation";
import {
  ModulePaymentNotice,
  type ModulePaymentNoticeProps
} from "@/design/modules/ModulePaymentNotice";
import { ModuleSummary } from "@/design/modules/ModuleSummary";
import { Each, Samples } from "@/devtools/components/Samples";
import { samplePicture } from "@/devtools/components/samplePicture";

/**
 * Shared stub for the pressable samples. Samples titled "Solo da leggere" leave it out, which is
 * what makes them differ from their neighbours.
 */
const onPress = () => undefined;

/**
 * Spread before the status fields of each notice, so one code and one handler serve all the loaded
 * cases.
 */
const notice = { title: "Codice avviso", subtitle: "3020 0000 0000 1234 56", onPress };
/**
 * The default notice carries an amount, while the six other statuses carry a badge text instead.
 * The loading entry skips the shared fields and passes just a status and isLoading, so it shows
 * the component with no title available. Mind the spelling: the status here is "canceled", whereas
 * the transaction samples for ListItemTransaction use "cancelled".
 */
const notices: ReadonlyArray<ModulePaymentNoticeProps> = [
  { ...notice, paymentNoticeStatus: "default", paymentNoticeAmount: "120,00 €" },
  { ...notice, paymentNoticeStatus: "paid", badgeText: "Pagato" },
  { ...notice, paymentNoticeStatus: "in-progress", badgeText: "In corso" },
  { ...notice, paymentNoticeStatus: "error", badgeText: "Errore" },
  { ...notice, paymentNoticeStatus: "expired", badgeText: "Scaduto" },
  { ...notice, paymentNoticeStatus: "revoked", badgeText: "Revocato" },
  { ...notice, paymentNoticeStatus: "canceled", badgeText: "Annullato" },
  { paymentNoticeStatus: "default", isLoading: true }
];

/**
 * Two flags cover different kinds of waiting: isFetching is set on samples that still have their
 * title or label, while isLoading mostly stands alone in place of the content. ModuleAttachment is
 * the exception, as its loading sample also passes title, format and onPress. The long attachment
 * title tests text that doesn't fit on one line. In the ModuleIDP samples localLogo takes the
 * samplePicture object and logo takes its uri string, so the two aren't interchangeable. The same
 * picture object goes to the image prop of the other modules.
 */
export const Modules = () => (
  <>
    <Samples title="ModuleNavigation">
      <Each
        of={ModuleNavigation}
        samples={[
          { title: "Inquadra il codice QR", icon: "qrCode", onPress },
          { title: "Carica un’immagine", subtitle: "Dalla galleria", icon: "gallery", onPress },
          { title: "Comune di Ripalta", image: samplePicture, onPress },
          {
            title: "Patente",
            icon: "car",
            badge: { text: "Novità", variant: "blue" },
            withLooseSpacing: true,
            onPress
          },
          { title: "Solo da leggere", icon: "info" },
          { isLoading: true }
        ]}
      />
    </Samples>
    <Samples title="ModuleCredential">
      <Each
        of={ModuleCredential}
        samples={[
          { label: "Patente di guida", icon: "car", onPress },
          {
            label: "Tessera sanitaria",
            icon: "healthCard",
            badge: { text: "Già presente", variant: "success" }
          },
          { label: "Carta europea", image: samplePicture, isFetching: true, onPress },
          { isLoading: true }
        ]}
      />
    </Samples>
    <Samples title="ModulePaymentNotice">
      <Each of={ModulePaymentNotice} samples={notices} />
    </Samples>
    <Samples title="ModuleCheckout">
      <Each
        of={ModuleCheckout}
        samples={[
          {
            title: "Mastercard",
            subtitle: "•••• 4242",
            paymentLogo: "mastercard",
            ctaText: "Modifica",
            onPress
          },
          {
            title: "Banca di Ripalta",
            subtitle: "1,00 €",
            image: samplePicture,
            ctaText: "Modifica",
            onPress
          },
          { title: "Solo da leggere", paymentLogo: "payPal" },
          { isLoading: true }
        ]}
      />
    </Samples>
    <Samples title="ModuleAttachment">
      <Each
        of={ModuleAttachment}
        samples={[
          { title: "Avviso di pagamento", format: "pdf", onPress },
          { title: "Un documento dal nome lungo che non sta in una riga", format: "pdf", onPress },
          { title: "In arrivo", format: "pdf", isFetching: true, onPress },
          { title: "Non disponibile", format: "pdf", disabled: true, onPress },
          { title: "", format: "", isLoading: true, onPress }
        ]}
      />
    </Samples>
    <Samples title="ModuleSummary">
      <Each
        of={ModuleSummary}
        samples={[
          {
            label: "Dati richiesti",
            description: "Nome, codice fiscale",
            icon: "security",
            onPress
          },
          { label: "Dati richiesti", onPress }
        ]}
      />
    </Samples>
    <Samples title="ModuleIDP">
      <Each
        of={ModuleIDP}
        samples={[
          { name: "Identità Uno", localLogo: samplePicture, onPress },
          { name: "Identità Due", logo: samplePicture.uri, withLooseSpacing: true, onPress }
        ]}
      />
    </Samples>
  </>
);
