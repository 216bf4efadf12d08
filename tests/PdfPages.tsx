/** Stands in for the pages of a PDF document, which tests can't draw: they turn like the real ones. */
import { PDFDocument } from "@cantoo/pdf-lib";
import { type ComponentProps, useEffect, useEffectEvent, useState } from "react";
import type RealPages from "@/platform/reading/PdfPages";

type PdfPagesProps = ComponentProps<typeof RealPages>;

function PdfPages({ openFile, readFile, turn, onOpened, onPage, onFailure }: PdfPagesProps) {
  const [isOpen, setIsOpen] = useState(false);
  const open = useEffectEvent(async () => {
    try {
      const document = await PDFDocument.load(await readFile(0, await openFile()));
      setIsOpen(true);
      await onOpened(document.getPageCount());
    } catch (error) {
      await onFailure("InvalidPDFException", String(error));
    }
  });
  const tellPage = useEffectEvent(() => void onPage(turn.page));
  useEffect(() => void open(), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new page is told
  useEffect(() => {
    if (isOpen) {
      tellPage();
    }
  }, [isOpen, turn]);
  return null;
}

export const documentLibrary = { PdfPages };
