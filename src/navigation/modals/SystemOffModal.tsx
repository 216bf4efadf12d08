import * as O from "fp-ts/Option";
import { backendStatusSelector } from "@/app/status/store/backendStatus";
import { I18n } from "@/i18n/engine";
import { getFullLocale } from "@/i18n/locale";
import { useZelvoSelector } from "@/ui/hooks/store";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

/** The backends are down. */
export const SystemOffModal = () => {
  const locale = getFullLocale();
  const message = useZelvoSelector(
    state => O.toUndefined(backendStatusSelector(state))?.message[locale]
  );
  const advice = I18n.t("systemsOff.closeApp");
  return (
    <OperationResultScreenContent
      pictogram="umbrellaNew"
      title={I18n.t("systemsOff.title")}
      subtitle={message ? `${message}\n${advice}` : advice}
    />
  );
};
