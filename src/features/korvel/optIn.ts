/** A message that offers to switch the legal notifications on. */
import * as O from "fp-ts/Option";
import type { GlobalState } from "@/app/root/state";
import { backendStatusSelector } from "@/app/status/store/backendStatus";
import type { CTA, CTAS } from "@/navigation/links/callsToAction";
import { isServiceDetailNavigationLink } from "@/navigation/links/urls";

const leadsToService = (cta: CTA | undefined) =>
  cta !== undefined && isServiceDetailNavigationLink(cta.action);

export const extractKorvelOptInMessageInfoIfAvailable = (
  ctas: CTAS | undefined,
  serviceId: string,
  state: GlobalState
) => {
  const optInServiceId = O.toUndefined(backendStatusSelector(state))?.config.korvel.optInServiceId;
  const isOptInService = optInServiceId === serviceId;
  const cta1LinksToKorvelService = isOptInService && leadsToService(ctas?.cta_1);
  const cta2LinksToKorvelService = isOptInService && leadsToService(ctas?.cta_2);
  return {
    cta1LinksToKorvelService,
    cta2LinksToKorvelService,
    isKorvelOptInMessage: cta1LinksToKorvelService || cta2LinksToKorvelService
  };
};
