/** One initiative: what is left in it, what happened last, and how it is set up. */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import * as pot from "@/core/pot";
import { ContentWrapper } from "@/design/Stack";
import { getInitiativeDetailsContent } from "@/features/varek/components/details/InitiativeDetailsContent";
import { InitiativeTimelineComponentSkeleton } from "@/features/varek/components/details/InitiativeTimelineComponent";
import { useVarekDiscountDetailsBottomSheet } from "@/features/varek/components/details/useVarekDiscountDetailsBottomSheet";
import { VarekCardStatus } from "@/features/varek/components/details/VarekCardStatus";
import { VarekInitiativeLastUpdateCounter } from "@/features/varek/components/details/VarekInitiativeLastUpdateCounter";
import { getInitiativeCounters } from "@/features/varek/counters";
import { useOverInitiative } from "@/features/varek/hooks/useOverInitiative";
import { varekInitiativeDetailsSelector } from "@/features/varek/store/initiative";
import { varekInitiativeGet, varekTimelinePageGet } from "@/features/varek/store/initiativeActions";
import { VarekDetailsRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { BonusCardScreenComponent } from "@/ui/bonusCard/BonusCardScreenComponent";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

const LATEST = 5;

export const VarekInitiativeDetailsScreen = () => {
  const { initiativeId } = useScreenParams(VarekDetailsRoutes.VAREK_DETAILS_MONITORING);
  // a link to another initiative changes the screen that is open: no sheet of the former may stay
  return <InitiativeDetails key={initiativeId} initiativeId={initiativeId} />;
};

const InitiativeDetails = ({ initiativeId }: { initiativeId: string }) => {
  const dispatch = useZelvoDispatch();
  const openOver = useOverInitiative();
  const { present, bottomSheet } = useVarekDiscountDetailsBottomSheet(initiativeId);
  const held = pot.toUndefined(useZelvoSelector(varekInitiativeDetailsSelector));
  useFocusEffect(
    useCallback(() => {
      dispatch(varekInitiativeGet.request({ initiativeId }));
      dispatch(varekTimelinePageGet.request({ initiativeId, page: 0, pageSize: LATEST }));
    }, [dispatch, initiativeId])
  );

  // until the request goes out, another initiative may be held
  if (held?.initiativeId !== initiativeId) {
    return (
      <BonusCardScreenComponent isLoading>
        <ContentWrapper>
          <VarekInitiativeLastUpdateCounter isLoading />
          <InitiativeTimelineComponentSkeleton size={LATEST} />
        </ContentWrapper>
      </BonusCardScreenComponent>
    );
  }
  const { initiativeName, organizationName = "", logoURL, lastCounterUpdate } = held;
  return (
    <BonusCardScreenComponent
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
      status={<VarekCardStatus now={new Date()} initiative={held} />}
      counters={getInitiativeCounters(held)}
      actions={
        held.initiativeRewardType === "DISCOUNT"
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
      <VarekInitiativeLastUpdateCounter lastUpdateDate={lastCounterUpdate} />
      {getInitiativeDetailsContent(held)}
      {bottomSheet}
    </BonusCardScreenComponent>
  );
};
