import { useRef, useState } from "react";
import { ZelvoToast } from "@/design/toasts";
import { trackExportHistory } from "@/features/fims/analytics";
import { fimsHistoryExport } from "@/features/fims/store/fimsActions";
import { fimsHistoryExportStateSelector } from "@/features/fims/store/history";
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

/** Has a copy of all accesses sent. Another can be asked for once the citizen has read how the last one went. */
export const useFimsHistoryExport = () => {
  const dispatch = useZelvoDispatch();
  const exportState = useZelvoSelector(fimsHistoryExportStateSelector);
  const isUnderWay = useRef(false);
  const end = () => {
    isUnderWay.current = false;
  };

  const [told, setTold] = useState(exportState);
  // over the lock or another screen nobody would look for it
  useWhenInFront(exportState !== told && exportState, () => {
    setTold(exportState);
    if (exportState.kind === "error") {
      ZelvoToast.error(I18n.t("FIMS.history.exportData.errorToast"));
      end();
    } else if (exportState.kind === "ready" && exportState.value === "SUCCESS") {
      ZelvoToast.success(I18n.t("FIMS.history.exportData.successToast"));
      end();
    } else if (exportState.kind === "ready") {
      alert.show(
        I18n.t("FIMS.history.exportData.alerts.alreadyExporting.title"),
        I18n.t("FIMS.history.exportData.alerts.alreadyExporting.body"),
        [{ text: I18n.t("global.buttons.ok"), onPress: end }],
        { onDismiss: end }
      );
    }
  });

  return {
    handleExportOnPress: () => {
      if (isUnderWay.current) {
        return;
      }
      isUnderWay.current = true;
      alert.show(
        I18n.t("FIMS.history.exportData.alerts.areYouSure"),
        undefined,
        [
          { text: I18n.t("global.buttons.cancel"), style: "cancel", onPress: end },
          {
            text: I18n.t("global.buttons.confirm"),
            isPreferred: true,
            onPress: () => {
              trackExportHistory();
              dispatch(fimsHistoryExport.request());
            }
          }
        ],
        // a notification may lead elsewhere before it is answered
        { onDismiss: end }
      );
    }
  };
};
