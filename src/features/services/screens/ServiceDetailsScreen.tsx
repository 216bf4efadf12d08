/** One service: what it is for, what the citizen lets it do, and how to reach its public body. */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useMemo } from "react";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import {
  availableBonusTypesSelectorFromId,
  ID_CDC_TYPE
} from "@/features/bonus/store/availableBonuses";
import { availableBonuses, isCdcEnabledSelector } from "@/features/bonus/store/bonus";
import { trackServiceDetails } from "@/features/services/analytics";
import { logosForService } from "@/features/services/api/logos";
import {
  CARD_OVERLAP,
  CardWithMarkdownContent,
  CardWithMarkdownContentSkeleton
} from "@/features/services/components/CardWithMarkdownContent";
import { ServiceDetailsActions } from "@/features/services/components/ServiceDetailsActions";
import { ServiceDetailsFailure } from "@/features/services/components/ServiceDetailsFailure";
import { ServiceDetailsMetadata } from "@/features/services/components/ServiceDetailsMetadata";
import { ServiceDetailsPreferences } from "@/features/services/components/ServiceDetailsPreferences";
import { ServiceDetailsScreenComponent } from "@/features/services/components/ServiceDetailsScreenComponent";
import { ServiceDetailsTosAndPrivacy } from "@/features/services/components/ServiceDetailsTosAndPrivacy";
import { CULTURE_CARD_FLOW } from "@/features/services/components/ServiceSpecialAction";
import { ServicesHeaderSection } from "@/features/services/components/ServicesHeaderSection";
import {
  isErrorServiceByIdSelector,
  isLoadingServiceByIdSelector,
  isServicePreferenceMissedSelector,
  mayServiceReturnSelector,
  serviceByIdSelector,
  serviceMetadataInfoSelector
} from "@/features/services/store/details";
import { loadServiceDetail, loadServicePreference } from "@/features/services/store/detailsActions";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { getServiceCTA } from "@/navigation/links/callsToAction";
import { useScreenParams } from "@/navigation/service/hooks";
import type { ScreenParams } from "@/navigation/service/screens";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useFailure } from "@/ui/hooks/useFailure";
import { useFirstRender, useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useRetryOnReturn } from "@/ui/hooks/useRetryOnReturn";
import { useSource } from "@/ui/hooks/useSource";

/**
 * The catalogue stands beside the details and not inside them, so a change of service, which
 * mounts the details anew, leaves it in place. It is mounted only while the culture card is
 * enabled.
 */
export const ServiceDetailsScreen = () => {
  const { serviceId, activate } = useScreenParams(SERVICES_ROUTES.SERVICE_DETAIL);
  const isCdcEnabled = useZelvoSelector(isCdcEnabledSelector);
  return (
    <>
      {isCdcEnabled && <BonusCatalogue />}
      {/* going to another service may change the screen that is open: nothing of the former may stay */}
      <ServiceDetails key={serviceId} serviceId={serviceId} activate={activate} />
    </>
  );
};

/**
 * Made once here, because a selector built during a draw would be a new function each time.
 */
const cultureCardSelector = availableBonusTypesSelectorFromId(ID_CDC_TYPE);

/** Only it tells which service is the culture card's. */
const BonusCatalogue = () => {
  // A component of its own although it draws nothing: a hook can't be called under a condition,
  // but a component can be mounted under one.
  useSource(availableBonuses);
  return null;
};

/**
 * Asks for the details once when mounted and for the preferences on each focus, and draws from
 * whatever the store holds by then. The two are asked for and retried separately, so preferences
 * that couldn't be read don't take the details off the screen.
 */
const ServiceDetails = ({
  serviceId,
  activate
}: ScreenParams<typeof SERVICES_ROUTES.SERVICE_DETAIL>) => {
  const dispatch = useZelvoDispatch();
  const service = useZelvoSelector(state => serviceByIdSelector(state, serviceId));
  const info = useZelvoSelector(state => serviceMetadataInfoSelector(state, serviceId));
  // While the catalogue is missing this compares undefined with the id and gives false. Once it
  // arrives, the store's change draws the screen again and the offer can appear.
  const isOfCultureCard = useZelvoSelector(cultureCardSelector)?.service_id === serviceId;
  // The catalogue wins over the service's own metadata, so the culture card's service gets its
  // action even if the metadata names no special flow.
  const flow = isOfCultureCard
    ? { isSpecialService: true, customSpecialFlow: CULTURE_CARD_FLOW }
    : info;
  const isLoading = useZelvoSelector(state => isLoadingServiceByIdSelector(state, serviceId));
  const isError = useZelvoSelector(state => isErrorServiceByIdSelector(state, serviceId));
  const isFirstRender = useFirstRender();
  const metadata = service?.service_metadata;
  // The calls to action are worked out again only when the metadata object changes, not at every
  // draw.
  const ctas = useMemo(() => getServiceCTA(metadata), [metadata]);

  const load = () => {
    dispatch(loadServiceDetail.request(serviceId));
  };
  // Runs even if the service is already in the store, so that what is shown gets brought up to
  // date.
  useOnFirstRender(load);
  // what is known stays, unless there is no such service any more
  const mayReturn = useZelvoSelector(state => mayServiceReturnSelector(state, serviceId));
  // With an error, details that are held and may return stay on screen. With none held, or with a
  // service that is gone for good, the failure takes over. Without an error nothing is lost, even
  // before the first answer.
  const isLost = isError && !(service && mayReturn);
  const [hasFailed, retry] = useFailure(isLost, isLoading, load);
  // Takes isError and not isLost: old details still on show hide the failure from the citizen, but
  // they too need another try.
  useRetryOnReturn(isError, load);
  const isPreferenceMissed = useZelvoSelector(state =>
    isServicePreferenceMissedSelector(state, serviceId)
  );
  // Must keep its identity between draws, because the focus effect runs again whenever its
  // callback changes. A new function each time would send a request at every draw.
  const loadPreference = useCallback(() => {
    dispatch(loadServicePreference.request(serviceId));
  }, [dispatch, serviceId]);
  // Runs at each focus, so a preference changed on another screen is read again on the way back.
  useFocusEffect(loadPreference);
  useRetryOnReturn(isPreferenceMissed, loadPreference);
  // The second function holds the event back until the service is known, since its names would
  // otherwise be empty. The category comes from the metadata and not from flow, so the culture
  // card alone doesn't make a service special here.
  useOnFirstRender(
    () =>
      trackServiceDetails({
        bottom_cta_available: metadata?.cta !== undefined,
        organization_fiscal_code: service?.organization_fiscal_code ?? "",
        organization_name: service?.organization_name ?? "",
        service_category: info.isSpecialService ? "special" : "standard",
        service_id: serviceId,
        service_name: service?.service_name ?? ""
      }),
    () => service !== undefined
  );

  // Must come before the check for a missing service: one that no longer exists may still be held
  // in the store, and would otherwise be drawn as if nothing had happened.
  if (hasFailed) {
    return <ServiceDetailsFailure onRetry={retry} />;
  }
  if (!service) {
    // On the first draw the request may not have reached the store yet, so isLoading alone would
    // leave the screen blank for a moment. The skeleton has the same header padding as the loaded
    // screen, so the card sits in the same place.
    return isFirstRender || isLoading ? (
      <ServiceDetailsScreenComponent>
        <ServicesHeaderSection
          isLoading
          logoUri={[]}
          title=""
          subTitle=""
          extraBottomPadding={CARD_OVERLAP}
        />
        <ContentWrapper>
          <CardWithMarkdownContentSkeleton />
        </ContentWrapper>
      </ServiceDetailsScreenComponent>
    ) : null;
  }
  // Actions are passed only for a special flow or when the metadata yields calls to action;
  // otherwise the screen component gets undefined. They get flow, the choice made above, and not
  // info, or the culture card's action would be missed.
  return (
    <ServiceDetailsScreenComponent
      title={service.service_name}
      actions={
        flow.isSpecialService || ctas ? (
          <ServiceDetailsActions service={service} info={flow} ctas={ctas} activate={activate} />
        ) : undefined
      }
    >
      <ServicesHeaderSection
        isLoading={false}
        logoUri={logosForService(service)}
        title={service.service_name}
        subTitle={service.organization_name}
        extraBottomPadding={CARD_OVERLAP}
      />
      {metadata?.description && (
        <ContentWrapper>
          <CardWithMarkdownContent content={metadata.description} />
        </ContentWrapper>
      )}
      <ServiceDetailsTosAndPrivacy serviceId={serviceId} />
      <VSpacer size={40} />
      <ServiceDetailsPreferences
        serviceId={serviceId}
        availableChannels={service.available_notification_channels}
      />
      <VSpacer size={40} />
      <ServiceDetailsMetadata
        serviceId={serviceId}
        organizationFiscalCode={service.organization_fiscal_code}
      />
    </ServiceDetailsScreenComponent>
  );
};
