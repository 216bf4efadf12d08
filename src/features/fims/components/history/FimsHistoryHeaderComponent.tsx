import { VSpacer } from "@/design/Spacers";
import { Body } from "@/design/Text";
import { I18n } from "@/i18n/engine";

export const FimsHistoryHeaderComponent = () => (
  <>
    <Body>{I18n.t("FIMS.history.historyScreen.body")}</Body>
    <VSpacer size={16} />
  </>
);
