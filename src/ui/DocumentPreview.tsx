import { useState } from "react";
import { type ZelvoColor, ZelvoColors } from "@/design/colors";
import { ZelvoStyles } from "@/design/constants";
import { I18n } from "@/i18n/engine";
import { PdfView } from "@/platform/PdfView";
import { LoadingSpinnerOverlay } from "./LoadingSpinnerOverlay";
import { OperationResultScreenContent } from "./OperationResultScreenContent";
import { useTurnedPages } from "./useTurnedPages";

interface DocumentPreviewProps {
  path: string;
  /** shows one page at a time on this colour; without it, the pages scroll */
  pagedOn?: ZelvoColor;
  onLoadComplete?: () => void;
  onError?: (error: Error) => void;
}

/** A PDF document, or word that this phone can't show it: the citizen may still open it elsewhere. */
export const DocumentPreview = ({
  path,
  pagedOn,
  onLoadComplete,
  onError
}: DocumentPreviewProps) => {
  const [status, setStatus] = useState<"loading" | "shown" | "failed">("loading");
  const { totalPages = 1, bar, pages } = useTurnedPages("", useState(1));
  if (status === "failed") {
    return (
      <OperationResultScreenContent
        isHeaderVisible
        pictogram="umbrellaNew"
        title={I18n.t("messagePDFPreview.errors.previewing.title")}
        subtitle={I18n.t("messagePDFPreview.errors.previewing.body")}
      />
    );
  }
  return (
    <LoadingSpinnerOverlay
      isLoading={status === "loading"}
      loadingCaption={I18n.t("messageDetails.attachments.loading")}
    >
      {pagedOn && totalPages > 1 && bar}
      <PdfView
        {...(pagedOn && pages)}
        source={path}
        isContinuous={!pagedOn}
        accessibilityLabel={I18n.t("messagePDFPreview.pdfAccessibility")}
        style={[ZelvoStyles.flex, { backgroundColor: ZelvoColors[pagedOn ?? "bluegrey"] }]}
        onLoadComplete={document => {
          pages.onLoadComplete(document);
          setStatus("shown");
          onLoadComplete?.();
        }}
        onError={error => {
          setStatus("failed");
          onError?.(error);
        }}
      />
    </LoadingSpinnerOverlay>
  );
};
