import { useRef, useState } from "react";
import { I18n } from "@/i18n/engine";
import type { PdfViewHandle } from "@/platform/pdfDocuments";
import { screenReader } from "@/platform/screenReader";
import { DocumentsNavigationBar } from "./DocumentsNavigationBar";

/**
 * The `pages` of a `PdfView`, with a bar that turns them. Nobody knows how many there are before the document is open.
 * `title`: stands at the bar's beginning
 */
export const useTurnedPages = (
  title: string,
  [currentPage, setCurrentPage]: readonly [page: number, setPage: (page: number) => void]
) => {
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
        titleLeft={title}
        titleRight={placeOf(currentPage)}
        iconLeftDisabled={!isOpen || currentPage <= 1}
        iconRightDisabled={!isOpen || currentPage >= totalPages}
        onPrevious={() => turnTo(currentPage - 1)}
        onNext={() => turnTo(currentPage + 1)}
      />
    ),
    pages: {
      ref: pdf,
      initialPage: currentPage,
      onLoadComplete: ({ pageCount }: { readonly pageCount: number }) => setTotalPages(pageCount),
      onPageChanged: setCurrentPage
    }
  };
};
