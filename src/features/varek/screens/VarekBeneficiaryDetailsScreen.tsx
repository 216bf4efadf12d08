import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useRef } from "react";
import * as pot from "@/core/pot";
import { BeneficiaryDetailsContent } from "@/features/varek/components/beneficiary/BeneficiaryDetailsContent";
import { NotLoadedPage } from "@/features/varek/components/NotLoadedPage";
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
import { useFailedLoad } from "@/ui/hooks/useFailedLoad";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useFirstRender } from "@/ui/hooks/useOnFirstRender";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

/**
 * A link may lead from this screen to another initiative, whose data are held when the citizen comes back. Gives what
 * asks again for all that is missing.
 */
const useOwnData = (initiativeId: string) => {
  const { getState } = useZelvoStore();
  const dispatch = useZelvoDispatch();
  const left = useRef<unknown>(undefined);
  const load = useCallback(
    (isOfAnother = false) => {
      const state = getState();
      if (varekInitiativeIdSelector(state) !== initiativeId) {
        dispatch(varekInitiativeGet.request({ initiativeId }));
      }
      if (isOfAnother || pot.isNone(varekBeneficiaryDetailsSelector(state))) {
        dispatch(varekBeneficiaryDetailsGet.request({ initiativeId }));
      }
      if (isOfAnother || pot.isNone(varekOnboardingStatusSelector(state))) {
        dispatch(varekOnboardingStatusGet.request({ initiativeId }));
      }
    },
    [dispatch, getState, initiativeId]
  );
  useFocusEffect(
    useCallback(() => {
      load(varekBeneficiaryDetailsSelector(getState()) !== left.current);
      return () => {
        left.current = varekBeneficiaryDetailsSelector(getState());
      };
    }, [getState, load])
  );
  return load;
};

/** The rules of one initiative, how the citizen stands in it, and the way out. */
export const VarekBeneficiaryDetailsScreen = () => {
  const { initiativeId, initiativeName = "" } = useScreenParams(
    VarekDetailsRoutes.VAREK_DETAILS_BENEFICIARY
  );
  const load = useOwnData(initiativeId);
  const isFirstRender = useFirstRender();
  const initiative = useZelvoSelector(varekInitiativeDetailsSelector);
  const rules = useZelvoSelector(varekBeneficiaryDetailsSelector);
  const status = useZelvoSelector(varekOnboardingStatusSelector);
  const parts: ReadonlyArray<pot.Pot<unknown, unknown>> = [initiative, rules, status];
  const isError = parts.some(pot.isError);
  const [hasFailed, retry] = useFailedLoad(isError, parts.some(pot.isLoading), load);
  const held = pot.toUndefined(initiative);
  const initiativeDetails = held?.initiativeId === initiativeId ? held : undefined;
  const beneficiaryDetails = pot.toUndefined(rules);
  const onboardingStatus = pot.toUndefined(status);
  useHeaderSecondLevel({
    title: initiativeDetails ? (initiativeDetails.initiativeName ?? "") : initiativeName
  });
  if (!isFirstRender && initiativeDetails && beneficiaryDetails && onboardingStatus) {
    return (
      <ZelvoScrollView>
        <BeneficiaryDetailsContent
          initiativeDetails={initiativeDetails}
          beneficiaryDetails={beneficiaryDetails}
          onboardingStatus={onboardingStatus}
        />
      </ZelvoScrollView>
    );
  }
  return hasFailed ? (
    <NotLoadedPage onRetry={retry} />
  ) : (
    <ZelvoScrollView>
      <BeneficiaryDetailsContent isLoading />
    </ZelvoScrollView>
  );
};
