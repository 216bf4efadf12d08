import * as pot from "@/core/pot";
import { allAvailableBonusTypesSelector } from "@/features/bonus/store/availableBonuses";
import { loadAvailableBonuses } from "@/features/bonus/store/bonusActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

/**
 * In the place of a bonus that the catalogue doesn't hold: it may still come. `hasCome`: what follows is about to open.
 */
export const MissingBonus = ({ hasCome = false }: { hasCome?: boolean }) => {
  const dispatch = useZelvoDispatch();
  const bonuses = useZelvoSelector(allAvailableBonusTypesSelector);
  return hasCome || pot.isStrictNone(bonuses) || pot.isLoading(bonuses) ? (
    <LoadingScreenContent headerVisible contentTitle={I18n.t("global.remoteStates.loading")} />
  ) : (
    <OperationResultScreenContent
      isHeaderVisible
      title={I18n.t("global.genericError")}
      action={{
        label: I18n.t("global.buttons.retry"),
        onPress: () => dispatch(loadAvailableBonuses.request())
      }}
    />
  );
};
