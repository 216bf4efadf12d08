/** The ways to the support desk: its own screens over the app, or a mail. */
import type { ZendeskSubCategory } from "@/api/content/zendesk";
import {
  anonymousAssistanceAddress,
  zendeskDefaultAnonymousConfig,
  zendeskDefaultJwtConfig
} from "@/app/config";
import { ZelvoToast } from "@/design/toasts";
import { I18n } from "@/i18n/engine";
import { getFullLocale } from "@/i18n/locale";
import { handleItemOnPress } from "@/navigation/links/openLink";
import { supportDesk } from "@/platform/supportDesk";
import type { SupportDeskConfig } from "@/platform/types";
import { assistanceData, forgetSentData } from "./assistanceData";
import {
  zendeskKestoId,
  zendeskPaymentFailure,
  zendeskPaymentNav,
  zendeskPaymentOrgFiscalCode
} from "./ticketFields";

/** Without a desk on this phone only the mail is left. */
export const isSupportDeskAvailable = () => supportDesk.isAvailable();

export const getZendeskConfig = (token?: string): SupportDeskConfig =>
  token === undefined ? zendeskDefaultAnonymousConfig : { ...zendeskDefaultJwtConfig, token };

export const getZendeskIdentity = (token?: string): { readonly token?: string } =>
  token === undefined ? {} : { token };

export const initSupportAssistance = (config: SupportDeskConfig) => supportDesk.configure(config);
export const setUserIdentity = (identity: { readonly token?: string }) =>
  supportDesk.identify(identity);
export const openSupportTicket = (onClose: () => void) => {
  const details = assistanceData();
  supportDesk.openTicket(details, { onSent: () => forgetSentData(details), onClose });
};
export const showSupportTickets = (onClose: () => void) => supportDesk.showTickets(onClose);
export const hasOpenedTickets = () => supportDesk.countTickets();
export const dismissSupport = () => supportDesk.dismiss();

/** Blanks stay: some mail apps show "%20" as it stands. */
const inMailAddress = (text: string) =>
  // biome-ignore lint/suspicious/noControlCharactersInRegex: they would end the address or add a header
  text.replace(/[%&#\u0000-\u001f\u007f]/g, encodeURIComponent);

export const anonymousAssistanceAddressWithSubject = (subject: string, detail?: string): string =>
  `mailto:${anonymousAssistanceAddress}?subject=${inMailAddress(detail === undefined ? subject : `${subject}: ${detail}`)}`;

/** Of a topic, in the citizen's language. */
export const descriptionOf = ({ description }: ZendeskSubCategory) =>
  description[getFullLocale()] ?? "";

const openMail = (address: string) =>
  handleItemOnPress(address, "LINK", undefined, () =>
    ZelvoToast.warning(
      I18n.t("support.askPermissions.toast.emailClientNotFound", {
        emailAddress: anonymousAssistanceAddress
      })
    )
  )();

const mailAbout = (topic?: ZendeskSubCategory, detail?: ZendeskSubCategory) =>
  anonymousAssistanceAddressWithSubject(
    topic ? descriptionOf(topic) : I18n.t("support.helpCenter.header"),
    detail && descriptionOf(detail)
  );
type Topic = Parameters<typeof mailAbout>;

/** For whoever shares no data with the desk. Without a topic its subject is a general one. */
export const writeMail = (...topic: Topic) => openMail(mailAbout(...topic));

/** Where there is no desk: names the payment or signing that the ticket would name, for the citizen to read and send. */
export const writeMailInsteadOfTicket = (...topic: Topic) => {
  const { customFields } = assistanceData();
  const lines = [
    [I18n.t("wallet.payment.support.noticeNumber"), customFields[zendeskPaymentNav]],
    [I18n.t("wallet.payment.support.entityCode"), customFields[zendeskPaymentOrgFiscalCode]],
    [I18n.t("wallet.payment.support.errorCode"), customFields[zendeskPaymentFailure]],
    [I18n.t("support.askPermissions.kesto"), customFields[zendeskKestoId]]
  ].flatMap(([name, value]) => (value ? [`${name}: ${value}`] : []));
  const address = mailAbout(...topic);
  return openMail(
    lines.length > 0 ? `${address}&body=${inMailAddress(lines.join("\r\n"))}` : address
  );
};
