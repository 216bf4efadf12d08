/** The help of the screen from which it was opened. */
import * as O from "fp-ts/Option";
import { useEffect, useMemo } from "react";
import {
  contextualHelpDataSelector,
  getContextualHelpDataFromRouteSelector,
  idpsSelector
} from "@/app/content/store/content";
import { loadContextualHelpData } from "@/app/content/store/contentActions";
import { isStartupLoaded } from "@/app/store/startup";
import { StartupStatusEnum } from "@/app/store/startupActions";
import * as pot from "@/core/pot";
import { isUndefined } from "@/core/remoteValue";
import { AccordionItem } from "@/design/AccordionItem";
import { FeatureInfo } from "@/design/FeatureInfo";
import { VSpacer } from "@/design/Spacers";
import { VStack } from "@/design/Stack";
import { Body, H4, H6 } from "@/design/Text";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { kestoSignatureRequestIdSelector } from "@/features/kesto/store/signatureRequest";
import { isProfileEmailValidated, profileSelector } from "@/features/profile/store/profile";
import { tosConfigSelector } from "@/features/profile/store/tos";
import { trackShownTickets } from "@/features/support/analytics";
import { addTicketCustomField } from "@/features/support/assistanceData";
import { PrivacyLink } from "@/features/support/components/PrivacyLink";
import { isSupportDeskAvailable } from "@/features/support/desk";
import {
  getContextualHelpConfig,
  getContextualHelpData,
  getFAQsFromCategories,
  recoveryPagesOf
} from "@/features/support/faqs";
import { matterOf, useContactSupport, useDeskToken } from "@/features/support/requestHooks";
import { zendeskConfigSelector } from "@/features/support/store/assistanceTools";
import {
  getZendeskConfig,
  type SupportRequest,
  zendeskSupportCancel
} from "@/features/support/store/assistanceToolsActions";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { zendeskKestoId } from "@/features/support/ticketFields";
import { I18n } from "@/i18n/engine";
import { getRemoteLocale } from "@/i18n/locale";
import { isZELVOIT } from "@/navigation/links/urls";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { NavigationService } from "@/navigation/service/NavigationService";
import { useZelvoDispatch, useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useHasLasted } from "@/ui/hooks/useHasLasted";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useRetryOnReturn } from "@/ui/hooks/useRetryOnReturn";
import { getTxtNodeKey } from "@/ui/markdown/nodes";
import { DEFAULT_RULES, type RenderRules, ZelvoMarkdown } from "@/ui/markdown/ZelvoMarkdown";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

/** A launch asks for it once, and may have had no network. */
const usePublicHelp = () => {
  const dispatch = useZelvoDispatch();
  const help = useZelvoSelector(contextualHelpDataSelector);
  const isMissing = !pot.isSome(help) && !pot.isLoading(help);
  const load = () => void dispatch(loadContextualHelpData.request());
  useOnFirstRender(() => isMissing && load());
  useRetryOnReturn(isMissing, load);
  return help;
};

const useHelp = ({ startingRoute, faqCategories = [], ...material }: SupportRequest) => {
  const remoteHelp = useMemo(
    () => getContextualHelpDataFromRouteSelector(startingRoute),
    [startingRoute]
  );
  const allHelp = usePublicHelp();
  const remote = pot.toUndefined(useZelvoSelector(remoteHelp));
  const helpDesks = pot.toUndefined(allHelp)?.[getRemoteLocale()].idps;
  const recoveryPages = recoveryPagesOf(useZelvoSelector(idpsSelector), helpDesks);
  const tosUrl = useZelvoSelector(tosConfigSelector).tos_url;
  return getContextualHelpData(remote && O.toUndefined(remote), {
    ...getContextualHelpConfig(material),
    faqs: getFAQsFromCategories(faqCategories, { recoveryPages, tosUrl })
  });
};

/** Before the app has started its own screens can't open: a link to one would wait, and open it much later. */
const rulesBeforeStart: RenderRules = {
  Link: (node, render) =>
    isZELVOIT(node.url ?? "") ? (
      <Body key={getTxtNodeKey(node)}>{node.children?.map(render)}</Body>
    ) : (
      DEFAULT_RULES.Link(node, render)
    )
};

const HelpText = ({ content }: { content: string }) => {
  const hasStarted = useZelvoSelector(isStartupLoaded) === StartupStatusEnum.AUTHENTICATED;
  return <ZelvoMarkdown content={content} rules={hasStarted ? undefined : rulesBeforeStart} />;
};

type SupportRequestKind = "ON_GOING_REQUEST" | "OPEN_NEW_REQUEST";

const useWaysOn = (request: SupportRequest) => {
  const { getState } = useZelvoStore();
  const { navigate } = useZelvoNavigation();
  const { isWaiting, handleContactSupport, giveUp } = useContactSupport(request);
  const { awaited, goOnWithToken } = useDeskToken((kind: SupportRequestKind) => {
    if (kind === "OPEN_NEW_REQUEST") {
      handleContactSupport();
      return;
    }
    trackShownTickets();
    navigate(
      pot.isSome(profileSelector(getState()))
        ? ZENDESK_ROUTES.ASK_SEE_REPORTS_PERMISSIONS
        : ZENDESK_ROUTES.SEE_REPORTS_ROUTERS,
      matterOf(request)
    );
  });
  return {
    isOpening: isWaiting || awaited === "OPEN_NEW_REQUEST",
    press: (kind: SupportRequestKind) => {
      giveUp();
      goOnWithToken(kind);
    }
  };
};

/** The second press of a quick pair on "?" meets the X, which has come to stand in its place. */
const SECOND_PRESS_MS = 400;

/** A start that finds the help centre open forgets the topics: they load again. */
const useTopics = () => {
  const dispatch = useZelvoDispatch();
  const isMissing = isUndefined(useZelvoSelector(zendeskConfigSelector));
  useEffect(() => {
    if (isMissing) {
      dispatch(getZendeskConfig.request());
    }
  }, [isMissing, dispatch]);
};

/** Who asks for help in the middle of a signing needn't say which one it is. */
const useSigningInTicket = () => {
  const signatureRequestId = useZelvoSelector(kestoSignatureRequestIdSelector);
  useEffect(() => {
    // one that was left, by whatever way, isn't what they ask about
    if (signatureRequestId !== undefined && NavigationService.isOpen(KESTO_ROUTES.MAIN)) {
      addTicketCustomField(zendeskKestoId, signatureRequestId);
    }
  }, [signatureRequestId]);
};

export const ZendeskSupportHelpCenter = () => {
  useTopics();
  useSigningInTicket();
  const dispatch = useZelvoDispatch();
  const request = useScreenParams(ZENDESK_ROUTES.HELP_CENTER);
  const { title, content, faqs } = useHelp(request);
  const { isOpening, press } = useWaysOn(request);
  const profile = pot.toUndefined(useZelvoSelector(profileSelector));
  const hasDesk = isSupportDeskAvailable();
  // the desk answers to the address that it knows, a mail brings its own
  const canAsk = !hasDesk || !profile || isProfileEmailValidated(profile);
  const canClose = useHasLasted(SECOND_PRESS_MS);
  return (
    <ZelvoScrollView
      includeContentMargins
      actions={
        canAsk
          ? {
              type: "TwoButtons",
              primary: {
                label: I18n.t("support.helpCenter.cta.contactSupport"),
                loading: isOpening,
                onPress: () => press("OPEN_NEW_REQUEST")
              },
              secondary: hasDesk
                ? {
                    label: I18n.t("support.helpCenter.cta.seeReports"),
                    onPress: () => press("ON_GOING_REQUEST")
                  }
                : undefined
            }
          : undefined
      }
      headerConfig={{
        type: "singleAction",
        title: I18n.t("support.helpCenter.header"),
        firstAction: {
          icon: "closeLarge",
          accessibilityLabel: I18n.t("global.accessibility.contextualHelp.close"),
          onPress: () => canClose && dispatch(zendeskSupportCancel())
        }
      }}
    >
      {title.trim() !== "" && <H4 role="heading">{title}</H4>}
      {content !== "" && (
        <>
          <VSpacer size={16} />
          <HelpText content={content} />
        </>
      )}
      {faqs.length > 0 && (
        <>
          <VSpacer size={24} />
          <VStack space={8}>
            {faqs.map(faq => (
              <AccordionItem
                key={faq.title}
                title={faq.title}
                body={<HelpText content={faq.content} />}
              />
            ))}
          </VStack>
        </>
      )}
      {canAsk && (
        <>
          <VSpacer size={24} />
          <H6 role="heading">{I18n.t("support.helpCenter.supportComponent.title")}</H6>
          <VSpacer size={8} />
          <Body>
            {I18n.t(
              hasDesk
                ? "support.helpCenter.supportComponent.subtitle"
                : "support.helpCenter.supportComponent.subtitleWithoutDesk"
            )}
          </Body>
          <VSpacer size={16} />
          <PrivacyLink />
          <VSpacer size={24} />
          <FeatureInfo
            iconName="notice"
            body={I18n.t("support.helpCenter.supportComponent.adviceMessage")}
          />
        </>
      )}
    </ZelvoScrollView>
  );
};
