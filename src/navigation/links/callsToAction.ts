/** Buttons that a public body attaches to a message or to its service, in front of the text. */
import * as E from "fp-ts/Either";
import * as t from "io-ts";
import { load } from "js-yaml";
import type { ServiceMetadata } from "@/api/backend/services";
import { record } from "@/core/codecs/records";
import { isRecord } from "@/core/collections";
import { FIMS_ROUTES } from "@/features/fims/store/routes";
import { trackMessageCTAFrontMatterDecodingError } from "@/features/messages/analytics";
import { getRemoteLocale } from "@/i18n/locale";
import { NavigationService } from "@/navigation/service/NavigationService";
import { openOnTopAction } from "@/navigation/service/screens";
import { clipboardSetStringWithFeedback, handleInternalLink, taskLinking } from "./openLink";
import {
  deriveCustomHandledLink,
  getInternalRoute,
  isZelvoFIMSLink,
  isZelvoInternalLink,
  removeFIMSPrefixFromUrl,
  textToCopy
} from "./urls";

export const CTA = record("CTA", { text: t.string, action: t.string });
export type CTA = t.TypeOf<typeof CTA>;

export const CTAS = record("CTAS", { cta_1: CTA }, { cta_2: CTA });
export type CTAS = t.TypeOf<typeof CTAS>;

const FIRST_BLOCK = /^\uFEFF?---[ \t]*\r?\n([\s\S]*?)(?:^|\r?\n)---[ \t]*(?:\r?\n|$)/;
const LANGUAGE = /^[ \t]*(["']?)(?:it|en)\1[ \t]*:(?:\s|$)/m;

/** Plain messages may begin with a "---" line, too: what follows it is text, unless it names a language. */
const frontMatterOf = (text: string) => {
  const [whole = "", content = ""] = FIRST_BLOCK.exec(text) ?? [];
  return LANGUAGE.test(content) ? { whole, content } : undefined;
};

const hasMetadataTokenName = (metadata: ServiceMetadata | undefined) =>
  metadata?.token_name !== undefined;

/** Routes that not every service can use. */
const routeChecks: Readonly<Record<string, (metadata: ServiceMetadata | undefined) => boolean>> = {
  "/services/webview": hasMetadataTokenName
};

const isCtaActionValid = ({ action }: CTA, metadata: ServiceMetadata | undefined): boolean => {
  if (isZelvoInternalLink(action)) {
    return routeChecks[getInternalRoute(action)]?.(metadata) ?? true;
  }
  return isZelvoFIMSLink(action)
    ? URL.canParse(action)
    : E.isRight(deriveCustomHandledLink(action));
};

const hasCtaValidActions = ({ cta_1, cta_2 }: CTAS, metadata: ServiceMetadata | undefined) =>
  isCtaActionValid(cta_1, metadata) || (cta_2 !== undefined && isCtaActionValid(cta_2, metadata));

const extractCTAs = (
  text: string,
  metadata: ServiceMetadata | undefined,
  serviceId?: string
): CTAS | undefined => {
  const frontMatter = frontMatterOf(text);
  if (!frontMatter) {
    return undefined;
  }
  let parsed: unknown;
  try {
    parsed = load(frontMatter.content);
  } catch {
    trackMessageCTAFrontMatterDecodingError(serviceId);
    return undefined;
  }
  const ctas = CTAS.decode(isRecord(parsed) ? parsed[getRemoteLocale()] : undefined);
  return E.isRight(ctas) && hasCtaValidActions(ctas.right, metadata) ? ctas.right : undefined;
};

export const getMessageCTA = (
  markdown: string,
  metadata?: ServiceMetadata,
  serviceId?: string
): CTAS | undefined => extractCTAs(markdown, metadata, serviceId);

export const getServiceCTA = (metadata?: ServiceMetadata): CTAS | undefined =>
  metadata?.cta === undefined ? undefined : extractCTAs(metadata.cta, metadata);

export const cleanMarkdownFromCTAs = (markdown: string): string =>
  markdown.slice(frontMatterOf(markdown)?.whole.length);

export type CTAActionType = "zelvo_internal_link" | "fims" | "zelvo_handled_link" | "none";

export const handleCtaAction = (
  { text, action }: CTA,
  linkTo: (path: string) => void,
  onKind: (kind: CTAActionType) => void = () => undefined
): void => {
  if (isZelvoInternalLink(action)) {
    onKind("zelvo_internal_link");
    handleInternalLink(linkTo, action);
    return;
  }
  if (isZelvoFIMSLink(action)) {
    onKind("fims");
    // the list of accesses may be open below: going back to it would close what the button stands on
    NavigationService.dispatchNavigationAction(
      openOnTopAction(FIMS_ROUTES.MAIN, {
        screen: FIMS_ROUTES.CONSENTS,
        params: { ctaText: text, ctaUrl: removeFIMSPrefixFromUrl(action) }
      })
    );
    return;
  }
  const handled = deriveCustomHandledLink(action);
  if (E.isLeft(handled)) {
    onKind("none");
    return;
  }
  onKind("zelvo_handled_link");
  if (handled.right.schema === "copy") {
    clipboardSetStringWithFeedback(textToCopy(handled.right));
  } else {
    void taskLinking(handled.right.url)();
  }
};
