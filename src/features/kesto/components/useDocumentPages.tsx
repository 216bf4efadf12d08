import type { ComponentProps } from "react";
import { ZelvoColors } from "@/design/colors";
import { kestoSignatureDetailDocumentsSelector } from "@/features/kesto/store/signatureRequest";
import { I18n } from "@/i18n/engine";
import { PdfView } from "@/platform/PdfView";
import { useZelvoSelector } from "@/ui/hooks/store";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { useTurnedPages } from "@/ui/useTurnedPages";

/** The pages of a `PagedDocument`, with a bar that turns them. `currentDoc`: its place in the request, from 0 */
export const useDocumentPages = (
  currentDoc: number,
  page: Parameters<typeof useTurnedPages>[1]
) => {
  const totalDocs = useZelvoSelector(kestoSignatureDetailDocumentsSelector).length;
  const title = I18n.t("features.kesto.documentsBar.titleLeft", {
    currentDoc: currentDoc + 1,
    totalDocs
  });
  const { pages, ...turned } = useTurnedPages(title, page);
  return { ...turned, pages: { ...pages, isOpen: turned.totalPages !== undefined } };
};

/** Takes the `pages` of `useDocumentPages`. */
export const PagedDocument = ({
  isOpen,
  ...document
}: ComponentProps<typeof PdfView> & { isOpen: boolean }) => (
  <LoadingSpinnerOverlay
    isLoading={!isOpen}
    loadingCaption={I18n.t("messageDetails.attachments.loading")}
  >
    <PdfView {...document} style={{ backgroundColor: ZelvoColors.bluegrey }} />
  </LoadingSpinnerOverlay>
);
