/** Reads pictures and documents, in a browser or in a phone's web view: only these have what the libraries need. */
import { fromBase64 } from "@/core/base64";
import type { PictureCodes } from "@/platform/types";
import { findCodes, prepareCodes } from "./codes";
import { drawPages, type LoadDecoder } from "./pages";

export const createReader = async (loadDecoder: LoadDecoder) => {
  prepareCodes(fromBase64(await loadDecoder("zxing_reader.wasm")).buffer);
  return {
    findCodes,
    detectCodes: async (picture: string): Promise<PictureCodes> => {
      const codes = await findCodes(new Blob([fromBase64(picture)]));
      // a notice may show both: every screen accepts a QR code
      const isPostal = codes.length > 0 && codes.every(({ kind }) => kind === "DataMatrix");
      const type = isPostal ? "DataMatrix" : "QRCode";
      return { type, texts: codes.filter(({ kind }) => kind === type).map(({ text }) => text) };
    },
    openPdf: (document: string) => drawPages(fromBase64(document), loadDecoder)
  };
};
