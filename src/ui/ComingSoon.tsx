import { I18n } from "@/i18n/engine";
import { useHeaderSecondLevel } from "./hooks/useHeaderSecondLevel";
import { OperationResultScreenContent } from "./OperationResultScreenContent";

/** Where a section of the app will stand. */
export const ComingSoon = () => (
  <OperationResultScreenContent
    isHeaderVisible
    pictogram="workInProgress"
    title={I18n.t("wallet.incoming.title")}
  />
);

/** The same as a screen that one goes back from. */
export const NotYetScreen = () => {
  useHeaderSecondLevel({ title: "" });
  return <ComingSoon />;
};
