import { useState } from "react";
import { DocumentViewer } from "@/features/kesto/components/DocumentViewer";
import { GenericErrorComponent } from "@/features/kesto/components/ErrorComponent";
import { kestoDownloadPathSelector } from "@/features/kesto/store/documents";
import { kestoDownloadPreviewClear, kestoEndRequest } from "@/features/kesto/store/kestoActions";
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
  const [hasFailed, setHasFailed] = useState(false);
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

  if (hasFailed) {
    return (
      <GenericErrorComponent
        isHeaderVisible
        title={I18n.t("features.kesto.errors.generic.default.title")}
        subTitle={I18n.t("features.kesto.errors.generic.default.subTitle")}
        onPress={() => dispatch(kestoEndRequest())}
      />
    );
  }
  return documentUrl ? (
    <DocumentViewer documentUrl={documentUrl} onError={() => setHasFailed(true)} />
  ) : null;
};
