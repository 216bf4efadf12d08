/** Draws the pages of PDF documents, in a browser or in a phone's web view. */
import { getDocument } from "pdfjs-dist/legacy/build/pdf.mjs";
// found there by the library, which would else look for a script at an address of its own
import "pdfjs-dist/legacy/build/pdf.worker.mjs";
import type { PdfPictures } from "@/platform/types";

/** Enough for the squares of a postal code that is two centimetres wide on a letter. */
const LONGER_SIDE = 2100;

/** `loadDecoder`: by name, the parts that only scanned pages need. */
export const drawPages = async (
  data: Uint8Array,
  loadDecoder: (filename: string) => Promise<Uint8Array>
): Promise<PdfPictures> => {
  class BinaryDataFactory {
    fetch({ filename }: { filename: string }) {
      return loadDecoder(filename);
    }
  }
  const loading = getDocument({ data, BinaryDataFactory, useWorkerFetch: false });
  const document = await loading.promise;
  return {
    pageCount: document.numPages,
    picture: async number => {
      const page = await document.getPage(number);
      const { width, height } = page.getViewport({ scale: 1 });
      const viewport = page.getViewport({ scale: LONGER_SIDE / Math.max(width, height) });
      const canvas = globalThis.document.createElement("canvas");
      canvas.width = viewport.width;
      canvas.height = viewport.height;
      await page.render({ canvas, viewport }).promise;
      page.cleanup();
      const picture = canvas.toDataURL("image/jpeg", 1);
      // browsers keep the memory of a forgotten canvas for long
      canvas.width = 0;
      return picture.slice(picture.indexOf(",") + 1);
    },
    close: () => void loading.destroy()
  };
};
