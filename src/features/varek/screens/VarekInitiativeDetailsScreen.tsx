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
import { getInitiativeCounters } from "@/features/varek/counters";
import { useOverInitiative } from "@/features/varek/hooks/useOverInitiative";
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
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useNow } from "@/ui/hooks/useNow";
import { useFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useSource } from "@/ui/hooks/useSource";
import { useUntilLoaded } from "@/ui/hooks/useUntilLoaded";
import { NotLoaded } from "@/ui/NotLoaded";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

export const VarekInitiativeDetailsScreen = () => {
  const { initiativeId } = useScreenParams(VarekDetailsRoutes.VAREK_DETAILS_MONITORING);
  // going to another initiative may change the screen that is open: no sheet of the former may stay
  return <InitiativeDetails key={initiativeId} initiativeId={initiativeId} />;
};

const faqCategories = ["bonus_detail", "bonus_eligible"];

const InitiativeNotLoaded = ({ initiativeId }: { initiativeId: string }) => {
  const dispatch = useZelvoDispatch();
  useHeaderSecondLevel({ title: "", supportRequest: true, faqCategories });
  return (
    <ZelvoScrollView>
      <NotLoaded
        onRetry={() => {
          dispatch(initiativeDetails(initiativeId).request());
          dispatch(latestOperations(initiativeId).request());
        }}
      />
    </ZelvoScrollView>
  );
};

const InitiativeDetails = ({ initiativeId }: { initiativeId: string }) => {
  const now = useNow();
  const openOver = useOverInitiative();
  const { present, bottomSheet } = useVarekDiscountDetailsBottomSheet(initiativeId);
  const details = useZelvoSelector(varekInitiativeDetailsSelector);
  const held = pot.toUndefined(details);
  // how another one's request has ended is no news
  const isAwaited = useFirstRender() || pot.isLoading(details);
  const hasFailed = useUntilLoaded(pot.isError(details), isAwaited);
  useSource(useMemo(() => initiativeDetails(initiativeId), [initiativeId]));
  useSource(useMemo(() => latestOperations(initiativeId), [initiativeId]));

  // until the request goes out, another initiative may be held
  if (held?.initiativeId !== initiativeId) {
    return hasFailed ? (
      <InitiativeNotLoaded initiativeId={initiativeId} />
    ) : (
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
