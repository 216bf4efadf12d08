/** One initiative: what is left in it, what happened last, and how it is set up. */
import { useMemo } from "react";
import * as pot from "@/core/pot";
import { ContentWrapper } from "@/design/Stack";
import { getInitiativeDetailsContent } from "@/features/varek/components/details/InitiativeDetailsContent";
import { InitiativeTimelineComponentSkeleton } from "@/features/varek/components/details/InitiativeTimelineComponent";
import { useVarekDiscountDetailsBottomSheet } from "@/features/varek/components/details/useVarekDiscountDetailsBottomSheet";
import {
  canPay,
  hasEnded,
  VarekCardStatus
} from "@/features/varek/components/details/VarekCardStatus";
import { VarekInitiativeLastUpdateCounter } from "@/features/varek/components/details/VarekInitiativeLastUpdateCounter";
import { NotLoadedPage } from "@/features/varek/components/NotLoadedPage";
import { getInitiativeCounters } from "@/features/varek/counters";
import { useOverInitiative } from "@/features/varek/hooks/useOverInitiative";
import { initiativeInstruments } from "@/features/varek/store/configuration";
import {
  initiativeDetails,
  LATEST_SIZE,
  latestOperations,
  varekInitiativeDetailsSelector
} from "@/features/varek/store/initiative";
import { VarekDetailsRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { BonusCardScreenComponent } from "@/ui/bonusCard/BonusCardScreenComponent";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useFailure } from "@/ui/hooks/useFailure";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useNow } from "@/ui/hooks/useNow";
import { useSource } from "@/ui/hooks/useSource";

export const VarekInitiativeDetailsScreen = () => {
  const { initiativeId } = useScreenParams(VarekDetailsRoutes.VAREK_DETAILS_MONITORING);
  // going to another initiative may change the screen that is open: no sheet of the former may stay
  return <InitiativeDetails key={initiativeId} initiativeId={initiativeId} />;
};

const faqCategories = ["bonus_detail", "bonus_eligible"];

const InitiativeNotLoaded = ({ onRetry }: { onRetry: () => void }) => {
  useHeaderSecondLevel({ title: "", supportRequest: true, faqCategories });
  return <NotLoadedPage onRetry={onRetry} />;
};

const InitiativeDetails = ({ initiativeId }: { initiativeId: string }) => {
  const now = useNow();
  const openOver = useOverInitiative();
  const { present, bottomSheet } = useVarekDiscountDetailsBottomSheet(initiativeId);
  const details = useZelvoSelector(varekInitiativeDetailsSelector);
  const held = pot.toUndefined(details);
  const dispatch = useZelvoDispatch();
  const [hasFailed, retry] = useFailure(pot.isError(details), pot.isLoading(details), () => {
    dispatch(initiativeDetails(initiativeId).request());
    dispatch(latestOperations(initiativeId).request());
  });
  useSource(useMemo(() => initiativeDetails(initiativeId), [initiativeId]));
  useSource(useMemo(() => latestOperations(initiativeId), [initiativeId]));
  // they decide whether a banner stands above the operations
  useSource(useMemo(() => initiativeInstruments(initiativeId), [initiativeId]));

  // until the request goes out, another initiative may be held
  const isKnown = held?.initiativeId === initiativeId;
  if (!isKnown && hasFailed) {
    return <InitiativeNotLoaded onRetry={retry} />;
  }
  if (!isKnown) {
    return (
      <BonusCardScreenComponent isLoading faqCategories={faqCategories}>
        <ContentWrapper>
          <VarekInitiativeLastUpdateCounter isLoading />
          <InitiativeTimelineComponentSkeleton size={LATEST_SIZE} />
        </ContentWrapper>
      </BonusCardScreenComponent>
    );
  }
  const { initiativeName, organizationName = "", logoURL, lastCounterUpdate } = held;
  const counters = getInitiativeCounters(held, hasEnded(now, held.endDate));
  return (
    <BonusCardScreenComponent
      faqCategories={faqCategories}
      headerAction={{
        icon: "info",
        accessibilityLabel: "info",
        onPress: () =>
          openOver({
            screen: VarekDetailsRoutes.VAREK_DETAILS_BENEFICIARY,
            params: { initiativeId, initiativeName }
          })
      }}
      logoUris={[{ uri: logoURL }]}
      name={initiativeName ?? ""}
      organizationName={organizationName}
      status={<VarekCardStatus now={now} initiative={held} />}
      counters={counters}
      actions={
        held.initiativeRewardType === "DISCOUNT" && canPay(now, held)
          ? {
              type: "SingleButton",
              primary: {
                label: I18n.t("varek.initiative.discountDetails.authorizeButton"),
                onPress: present
              }
            }
          : undefined
      }
    >
      {counters.length > 0 && (
        <VarekInitiativeLastUpdateCounter lastUpdateDate={lastCounterUpdate} />
      )}
      {getInitiativeDetailsContent(held)}
      {bottomSheet}
    </BonusCardScreenComponent>
  );
};
