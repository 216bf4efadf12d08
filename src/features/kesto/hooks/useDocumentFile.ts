import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useState } from "react";
import { getErrorFromNetworkError, type NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import { OutdatedRequestError } from "@/features/kesto/challenges";
import { savePath } from "@/features/kesto/files";
import { kestoDownloadPreviewSelector } from "@/features/kesto/store/documents";
import { kestoDownloadPreview } from "@/features/kesto/store/kestoActions";
import { I18n } from "@/i18n/engine";
import { isRoomFailure } from "@/platform/room";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useFailedLoad } from "@/ui/hooks/useFailedLoad";

const textsOf = (error: NetworkError | undefined) =>
  error && isRoomFailure(getErrorFromNetworkError(error))
    ? { title: I18n.t("global.noRoom.title"), subTitle: I18n.t("global.noRoom.body") }
    : {};

/** The file of a document, which comes anew each time that its screen does. */
export const useDocumentFile = (url: string | undefined) => {
  const dispatch = useZelvoDispatch();
  const preview = useZelvoSelector(kestoDownloadPreviewSelector);
  // a failure may be another screen's
  const [hasAsked, setHasAsked] = useState(false);
  const load = useCallback(() => {
    if (url !== undefined) {
      dispatch(kestoDownloadPreview.request({ url }));
      setHasAsked(true);
    }
    return () => setHasAsked(false);
  }, [dispatch, url]);
  useFocusEffect(load);

  const outcome = hasAsked && pot.isError(preview) ? preview.error : undefined;
  const isOutdated =
    outcome !== undefined && getErrorFromNetworkError(outcome) instanceof OutdatedRequestError;
  const error = isOutdated ? undefined : outcome;
  const reload = () => void load();
  const [failure, retry] = useFailedLoad(error, pot.isLoading(preview), reload);
  const [isUnreadable, setIsUnreadable] = useState(false);

  const file = pot.toUndefined(preview);
  return {
    /** nothing until it is this very document's */
    file: url !== undefined && file?.path === savePath(url) ? file : undefined,
    /** it can't be brought to the phone, or not be shown there */
    hasFailed: failure !== undefined || isUnreadable,
    /** what an error page says of it, unless that says it by itself */
    failureTexts: textsOf(failure),
    /** what it belongs to can't be signed any more, and has to be loaded anew */
    isOutdated,
    retry: () => {
      setIsUnreadable(false);
      retry();
    },
    onUnreadable: () => setIsUnreadable(true)
  };
};
