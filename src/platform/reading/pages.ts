/** Draws the pages of PDF documents, in a browser or in a phone's web view. */
import { getDocument } from "pdfjs-dist/legacy/build/pdf.mjs";
// found there by the library, which would else look for a script at an address of its own
import "pdfjs-dist/legacy/build/pdf.worker.mjs";
import { fromBase64 } from "@/core/base64";
import type { PdfPictures } from "@/platform/types";

/** Enough for the squares of a postal code that is two centimetres wide on a letter. */
const LONGER_SIDE = 2100;

/** By name, what only scanned pages need; in Base64. */
export type LoadDecoder = (filename: string) => Promise<string>;

export const openDocument = (data: Uint8Array, loadDecoder: LoadDecoder) => {
  class BinaryDataFactory {
    async fetch({ filename }: { filename: string }) {
      return fromBase64(await loadDecoder(filename));
    }
  }
  return getDocument({ data, BinaryDataFactory, useWorkerFetch: false });
};

export const drawPages = async (
  data: Uint8Array,
  loadDecoder: LoadDecoder
): Promise<PdfPictures> => {
  const loading = openDocument(data, loadDecoder);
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
      // for the screen it would wait for animation frames, which a hidden view may never get
      await page.render({ canvas, viewport, intent: "print" }).promise;
      page.cleanup();
      const picture = canvas.toDataURL("image/jpeg", 1);
      // browsers keep the memory of a forgotten canvas for long
      canvas.width = 0;
      return picture.slice(picture.indexOf(",") + 1);
    },
    close: () => void loading.destroy()
  };
};
