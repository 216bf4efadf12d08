/** What a screen's help consists of: its own text, and the questions of its subjects. */
import type { IdpData, ScreenCHData } from "@/api/content/contextualHelp";
import type { SpidIdp } from "@/api/content/idps";
import { makerWebsite, pinPukHelpUrl, privacyUrl, zelvoWebSiteUrl } from "@/app/config";
import type { HelpMaterial } from "@/features/support/store/help";
import { I18n } from "@/i18n/engine";
import { dpr28Dec2000Url } from "@/ui/webPages";

const FAQs = {
  landing_SPID: [1, 2, 3],
  landing_CIE: [4, 5],
  authentication_SPID: [8, 9, 11, 12, 13, 14],
  authentication_CIE: [4, 5, 15, 16],
  authentication_IPD_selection: [6, 7, 8],
  profile: [13, 53, 54],
  privacy: [13, 55, 56],
  onboarding_pin: [17, 18, 19],
  onboarding_fingerprint: [20, 21, 22],
  unlock: [17, 18],
  messages: [23, 24, 25, 26, 27],
  messages_detail: [27, 28, 29, 30, 31, 32],
  wallet: [57, 78, 33, 34, 35, 36, 37],
  wallet_insert_notice_data: [33, 35],
  wallet_methods: [37, 41, 42, 66, 79, 80],
  wallet_methods_security: [81],
  wallet_transaction: [38, 39, 40],
  payment: [43, 44, 45, 46],
  services: [47, 48, 49],
  services_detail: [50, 51, 52],
  bonus_information: [58, 59, 67, 68, 69, 70, 71, 72, 77],
  bonus_eligible: [60, 61, 69, 71, 72, 73, 75],
  bonus_eligible_discrepancies: [62],
  bonus_detail: [63, 64, 65, 76],
  bonus_available_list: [66, 74]
} as const;

export interface Faq {
  readonly title: string;
  readonly content: string;
}

export interface ContextualHelpData extends Faq {
  readonly faqs: ReadonlyArray<Faq>;
}

const isCategory = (name: string): name is keyof typeof FAQs => Object.hasOwn(FAQs, name);

/** Ends a sentence: with a link to each page where a provider gives forgotten credentials back, if any is known. */
export const recoveryPagesOf = (providers: ReadonlyArray<SpidIdp>, helpDesks: IdpData = {}) => {
  const links = providers.flatMap(({ id, name }) => {
    const page = helpDesks[id as keyof IdpData]?.recover_password;
    return page ? [`- [${name}](${page})`] : [];
  });
  return links.length > 0 ? `:\n\n${links.join("\n")}` : ".";
};

/** Each question once, in the order of the subjects. The answers lead to the pages that the app knows. */
export const getFAQsFromCategories = (
  categories: ReadonlyArray<string>,
  { recoveryPages = ".", tosUrl = privacyUrl } = {}
): ReadonlyArray<Faq> => {
  const pages = {
    recoveryPages,
    privacyUrl: tosUrl,
    pinPukUrl: pinPukHelpUrl,
    zelvoUrl: zelvoWebSiteUrl,
    makerUrl: makerWebsite,
    selfDeclarationsUrl: dpr28Dec2000Url,
    bookingUrl: I18n.t("cie.booking_url")
  };
  return [...new Set(categories.filter(isCategory).flatMap(name => [...FAQs[name]]))].map(
    number => ({
      title: I18n.t(`faq.${number}.title`),
      content: I18n.t(`faq.${number}.content`, pages)
    })
  );
};

export const getContextualHelpConfig = ({
  contextualHelp,
  contextualHelpMarkdown
}: HelpMaterial): Faq => {
  if (contextualHelp) {
    const { title, body } = contextualHelp;
    return { title, content: typeof body === "string" ? body : "" };
  }
  return contextualHelpMarkdown
    ? { title: I18n.t(contextualHelpMarkdown.title), content: I18n.t(contextualHelpMarkdown.body) }
    : { title: "", content: "" };
};

/** What the backends say of a screen comes before what the app says itself. */
export const getContextualHelpData = (
  remote: ScreenCHData | undefined,
  fallback: ContextualHelpData
): ContextualHelpData =>
  remote
    ? {
        title: remote.title,
        content: remote.content,
        faqs: remote.faqs?.length
          ? remote.faqs.map(({ title, body }) => ({ title, content: body }))
          : fallback.faqs
      }
    : fallback;
