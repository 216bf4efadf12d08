import * as pot from "@/core/pot";
import { BonusInformationComponent } from "@/features/bonus/components/activation/BonusInformationComponent";
import { MissingBonus } from "@/features/bonus/components/activation/MissingBonus";
import {
  allAvailableBonusTypesSelector,
  availableBonusTypesSelectorFromId,
  ID_DOD_TYPE
} from "@/features/bonus/store/availableBonuses";
import { loadAvailableBonuses } from "@/features/bonus/store/bonusActions";
import { dodActivationBack, dodRequestActivation } from "@/features/bonus/store/dodActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";

const dodSelector = availableBonusTypesSelectorFromId(ID_DOD_TYPE);

/** The flow may start before the catalogue is there. */
const Waiting = () => {
  const dispatch = useZelvoDispatch();
  const isLoading = useZelvoSelector(state => pot.isLoading(allAvailableBonusTypesSelector(state)));
  useHeaderSecondLevel({ title: "" });
  useOnFirstRender(() => {
    if (!isLoading) {
      dispatch(loadAvailableBonuses.request());
    }
  });
  return <MissingBonus />;
};

export const DodInformationScreen = () => {
  const dispatch = useZelvoDispatch();
  const bonus = useZelvoSelector(dodSelector);
  const goBack = () => dispatch(dodActivationBack());
  useHardwareBackButton(() => {
    goBack();
    return true;
  });
  return bonus ? (
    <BonusInformationComponent
      bonus={bonus}
      primaryCtaText={I18n.t("bonus.dod.cta.activeBonus")}
      secondaryCtaText={I18n.t("bonus.dod.cta.back")}
      onConfirm={() => dispatch(dodRequestActivation())}
      onBack={goBack}
    />
  ) : (
    <Waiting />
  );
};
