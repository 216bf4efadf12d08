/** Where links to the youth card's activation lead: it begins as soon as the catalogue knows the card. */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useRef } from "react";
import { MissingBonus } from "@/features/bonus/components/activation/MissingBonus";
import {
  availableBonusTypesSelectorFromId,
  ID_DOD_TYPE,
  supportedAvailableBonusSelector
} from "@/features/bonus/store/availableBonuses";
import { loadAvailableBonuses } from "@/features/bonus/store/bonusActions";
import { dodActivationBack, dodActivationStart } from "@/features/bonus/store/dodActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

const dodSelector = availableBonusTypesSelectorFromId(ID_DOD_TYPE);

export const DodCTAStartOnboardingScreen = () => {
  const dispatch = useZelvoDispatch();
  const isKnown = useZelvoSelector(
    state => supportedAvailableBonusSelector(state).length > 0 && dodSelector(state) !== undefined
  );
  const hasStarted = useRef(false);
  useHeaderSecondLevel({ title: I18n.t("bonus.dod.name"), transparent: true });
  useFocusEffect(
    useCallback(() => {
      // back from the activation, there is nothing more to do here
      dispatch(hasStarted.current ? dodActivationBack() : loadAvailableBonuses.request());
    }, [dispatch])
  );
  useWhenInFront(isKnown, () => {
    if (!hasStarted.current) {
      hasStarted.current = true;
      dispatch(dodActivationStart());
    }
  });
  return <MissingBonus hasCome={isKnown} />;
};
