/** Where the citizen has been with the app. */
import { useEffect, useLayoutEffect, useRef } from "react";
import { ZelvoToast } from "@/design/toasts";
import { trackHistoryFailure, trackHistoryScreen } from "@/features/fims/analytics";
import { FimsUpdateAppAlert } from "@/features/fims/components/FimsUpdateAppAlert";
import { FimsHistoryEmptyContent } from "@/features/fims/components/history/FimsHistoryEmptyContent";
import { FimsHistoryKoScreen } from "@/features/fims/components/history/FimsHistoryKoScreen";
import { FimsHistoryNonEmptyContent } from "@/features/fims/components/history/FimsHistoryNonEmptyContent";
import { fimsRequiresAppUpdateSelector } from "@/features/fims/store/fims";
import {
  fimsHistoryGet,
  resetFimsHistoryExportState,
  resetFimsHistoryState
} from "@/features/fims/store/fimsActions";
import {
  fimsHistoryErrorSelector,
  fimsHistoryToUndefinedSelector,
  isFimsHistoryLoadingSelector
} from "@/features/fims/store/history";
import { useUntilLeft } from "@/features/services/hooks/useUntilLeft";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useFailure } from "@/ui/hooks/useFailure";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

export const FimsHistoryScreen = () =>
  useZelvoSelector(fimsRequiresAppUpdateSelector) ? <UpdateRequired /> : <History />;

const UpdateRequired = () => {
  useEffect(() => trackHistoryFailure("update_required"), []);
  return <FimsUpdateAppAlert />;
};

/** for so long after a failed page, the end of the list loads no other */
const QUIET_MS = 500;

const History = () => {
  const dispatch = useZelvoDispatch();
  const { consents, error, isLoading } = useUntilLeft(
    {
      consents: useZelvoSelector(fimsHistoryToUndefinedSelector),
      error: useZelvoSelector(fimsHistoryErrorSelector),
      isLoading: useZelvoSelector(isFimsHistoryLoadingSelector)
    },
    () => {
      dispatch(resetFimsHistoryState());
      dispatch(resetFimsHistoryExportState());
    }
  );
  useHeaderSecondLevel({
    title: I18n.t("FIMS.history.historyScreen.header"),
    supportRequest: true
  });
  useLayoutEffect(() => {
    trackHistoryScreen();
    dispatch(fimsHistoryGet.request({ shouldReloadFromScratch: true }));
  }, [dispatch]);

  const failedAt = useRef(Number.NEGATIVE_INFINITY);
  const isFailureTold = useRef(false);
  useEffect(() => {
    isFailureTold.current &&= error === "ALERT_ONLY";
  }, [error]);
  useWhenInFront(error === "ALERT_ONLY", () => {
    // else who looked elsewhere would think that these are all accesses
    if (!isFailureTold.current) {
      isFailureTold.current = true;
      failedAt.current = Date.now();
      ZelvoToast.error(I18n.t("FIMS.history.errorStates.toast"));
    }
  });
  const continuationToken = consents?.continuationToken;
  const fetchMore = () => {
    if (continuationToken && Date.now() - failedAt.current >= QUIET_MS) {
      dispatch(fimsHistoryGet.request({ continuationToken }));
    }
  };
  const [hasPageFailed, retry] = useFailure(error === "ALERT_ONLY", isLoading, () =>
    dispatch(fimsHistoryGet.request({ continuationToken }))
  );

  if (error === "FULL_KO") {
    return <FimsHistoryKoScreen />;
  }
  return consents && !isLoading && consents.items.length === 0 && !consents.continuationToken ? (
    <FimsHistoryEmptyContent />
  ) : (
    <FimsHistoryNonEmptyContent
      consents={consents}
      isLoading={isLoading || !consents}
      fetchMore={fetchMore}
      onRetry={hasPageFailed && retry}
    />
  );
};
