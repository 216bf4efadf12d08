import { DocumentViewer } from "@/features/kesto/components/DocumentViewer";
import { kestoDownloadPathSelector } from "@/features/kesto/store/documents";
import {
  kestoDownloadPreviewClear,
  kestoLoadQtspClauses
} from "@/features/kesto/store/kestoActions";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { useZelvoStore } from "@/ui/hooks/store";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

/** A document to which the trust service provider's clauses lead. */
export const KestoDocumentPreviewScreen = () => {
  const { documentUrl } = useScreenParams(KESTO_ROUTES.DOC_PREVIEW);
  const { dispatch, getState } = useZelvoStore();
  const goBack = () =>
    dispatch(kestoDownloadPreviewClear({ path: kestoDownloadPathSelector(getState()) }));
  useHeaderSecondLevel({
    title: I18n.t("messagePDFPreview.title"),
    contextualHelp: emptyContextualHelp,
    supportRequest: true,
    goBack
  });
  useHardwareBackButton(() => {
    goBack();
    return true;
  });

  const renewConditions = () => {
    dispatch(kestoLoadQtspClauses.request());
    goBack();
  };
  return documentUrl ? (
    <DocumentViewer documentUrl={documentUrl} onOutdated={renewConditions} />
  ) : null;
};
