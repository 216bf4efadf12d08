import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useRef } from "react";
import * as pot from "@/core/pot";
import { BeneficiaryDetailsContent } from "@/features/varek/components/beneficiary/BeneficiaryDetailsContent";
import {
  varekBeneficiaryDetailsSelector,
  varekInitiativeDetailsSelector,
  varekInitiativeIdSelector,
  varekOnboardingStatusSelector
} from "@/features/varek/store/initiative";
import {
  varekBeneficiaryDetailsGet,
  varekInitiativeGet,
  varekOnboardingStatusGet
} from "@/features/varek/store/initiativeActions";
import { VarekDetailsRoutes } from "@/features/varek/store/routes";
import { useScreenParams } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useFirstRender } from "@/ui/hooks/useOnFirstRender";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

/** A link may lead from this screen to another initiative, whose data are held when the citizen comes back. */
const useOwnData = (initiativeId: string) => {
  const { getState } = useZelvoStore();
  const dispatch = useZelvoDispatch();
  const left = useRef<unknown>(undefined);
  useFocusEffect(
    useCallback(() => {
      if (varekInitiativeIdSelector(getState()) !== initiativeId) {
        dispatch(varekInitiativeGet.request({ initiativeId }));
      }
      const held = varekBeneficiaryDetailsSelector(getState());
      const isComplete = pot.isSome(held) && pot.isSome(varekOnboardingStatusSelector(getState()));
      if (!isComplete || held !== left.current) {
        dispatch(varekBeneficiaryDetailsGet.request({ initiativeId }));
        dispatch(varekOnboardingStatusGet.request({ initiativeId }));
      }
      return () => {
        left.current = varekBeneficiaryDetailsSelector(getState());
      };
    }, [dispatch, getState, initiativeId])
  );
};

/** The rules of one initiative, how the citizen stands in it, and the way out. */
export const VarekBeneficiaryDetailsScreen = () => {
  const { initiativeId, initiativeName = "" } = useScreenParams(
    VarekDetailsRoutes.VAREK_DETAILS_BENEFICIARY
  );
  useOwnData(initiativeId);
  const isFirstRender = useFirstRender();
  const held = pot.toUndefined(useZelvoSelector(varekInitiativeDetailsSelector));
  const initiativeDetails = held?.initiativeId === initiativeId ? held : undefined;
  const beneficiaryDetails = pot.toUndefined(useZelvoSelector(varekBeneficiaryDetailsSelector));
  const onboardingStatus = pot.toUndefined(useZelvoSelector(varekOnboardingStatusSelector));
  useHeaderSecondLevel({
    title: initiativeDetails ? (initiativeDetails.initiativeName ?? "") : initiativeName
  });
  return (
    <ZelvoScrollView>
      {!isFirstRender && initiativeDetails && beneficiaryDetails && onboardingStatus ? (
        <BeneficiaryDetailsContent
          initiativeDetails={initiativeDetails}
          beneficiaryDetails={beneficiaryDetails}
          onboardingStatus={onboardingStatus}
        />
      ) : (
        <BeneficiaryDetailsContent isLoading />
      )}
    </ZelvoScrollView>
  );
};
