import { type ComponentProps, useRef, useState } from "react";
import { ZelvoColors } from "@/design/colors";
import { kestoSignatureDetailDocumentsSelector } from "@/features/kesto/store/signatureRequest";
import { I18n } from "@/i18n/engine";
import { PdfView } from "@/platform/PdfView";
import type { PdfViewHandle } from "@/platform/pdfDocuments";
import { screenReader } from "@/platform/screenReader";
import { useZelvoSelector } from "@/ui/hooks/store";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { DocumentsNavigationBar } from "./DocumentsNavigationBar";

/**
 * The pages of a `PagedDocument`, with a bar that turns them. Nobody knows how many there are before the document
 * is open. `currentDoc`: its place in the request, from 0
 */
export const useDocumentPages = (
  currentDoc: number,
  [currentPage, setCurrentPage]: readonly [page: number, setPage: (page: number) => void]
) => {
  const totalDocs = useZelvoSelector(kestoSignatureDetailDocumentsSelector).length;
  const pdf = useRef<PdfViewHandle>(null);
  const [totalPages, setTotalPages] = useState<number>();
  const isOpen = totalPages !== undefined;
  const placeOf = (page: number) =>
    isOpen
      ? I18n.t("features.kesto.documentsBar.titleRight", { currentPage: page, totalPages })
      : "";

  const turnTo = (page: number) => {
    setCurrentPage(page);
    pdf.current?.setPage(page);
    // the reader stays on the button
    screenReader.announce(placeOf(page));
  };
  return {
    currentPage,
    totalPages,
    turnTo,
    bar: (
      <DocumentsNavigationBar
        indicatorPosition="right"
        titleLeft={I18n.t("features.kesto.documentsBar.titleLeft", {
          currentDoc: currentDoc + 1,
          totalDocs
        })}
        titleRight={placeOf(currentPage)}
        iconLeftDisabled={!isOpen || currentPage <= 1}
        iconRightDisabled={!isOpen || currentPage >= totalPages}
        onPrevious={() => turnTo(currentPage - 1)}
        onNext={() => turnTo(currentPage + 1)}
      />
    ),
    pages: {
      isOpen,
      ref: pdf,
      initialPage: currentPage,
      onLoadComplete: ({ pageCount }: { readonly pageCount: number }) => setTotalPages(pageCount),
      onPageChanged: setCurrentPage
    }
  };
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
