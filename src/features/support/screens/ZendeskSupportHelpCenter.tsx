/** The help of the screen from which it was opened. */
import * as O from "fp-ts/Option";
import { useMemo } from "react";
import { getContextualHelpDataFromRouteSelector } from "@/app/content/store/content";
import * as pot from "@/core/pot";
import { AccordionItem } from "@/design/AccordionItem";
import { FeatureInfo } from "@/design/FeatureInfo";
import { VSpacer } from "@/design/Spacers";
import { VStack } from "@/design/Stack";
import { H4 } from "@/design/Text";
import {
  getContextualHelpConfig,
  getContextualHelpData,
  getFAQsFromCategories
} from "@/features/support/faqs";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import type { ScreenParams } from "@/navigation/service/screens";
import { useZelvoSelector } from "@/ui/hooks/store";
import { ZelvoMarkdown } from "@/ui/markdown/ZelvoMarkdown";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

const useHelp = ({
  startingRoute,
  faqCategories = [],
  ...material
}: ScreenParams<typeof ZENDESK_ROUTES.MAIN>) => {
  const remoteHelp = useMemo(
    () => getContextualHelpDataFromRouteSelector(startingRoute),
    [startingRoute]
  );
  const remote = pot.toUndefined(useZelvoSelector(remoteHelp));
  return getContextualHelpData(remote && O.toUndefined(remote), {
    ...getContextualHelpConfig(material),
    faqs: getFAQsFromCategories(faqCategories)
  });
};

export const ZendeskSupportHelpCenter = () => {
  const { goBack } = useZelvoNavigation();
  const { title, content, faqs } = useHelp(useScreenParams(ZENDESK_ROUTES.MAIN));
  return (
    <ZelvoScrollView
      includeContentMargins
      headerConfig={{
        type: "singleAction",
        title: I18n.t("support.helpCenter.header"),
        firstAction: {
          icon: "closeLarge",
          accessibilityLabel: I18n.t("global.accessibility.contextualHelp.close"),
          onPress: goBack
        }
      }}
    >
      <H4 role="heading">{title.trim() || I18n.t("support.helpCenter.header")}</H4>
      {content !== "" && (
        <>
          <VSpacer size={16} />
          <ZelvoMarkdown content={content} />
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
                body={<ZelvoMarkdown content={faq.content} />}
              />
            ))}
          </VStack>
        </>
      )}
      <VSpacer size={24} />
      <FeatureInfo
        iconName="notice"
        body={I18n.t("support.helpCenter.supportComponent.adviceMessage")}
      />
    </ZelvoScrollView>
  );
};
