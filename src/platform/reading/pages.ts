/** Draws the pages of PDF documents, in a browser or in a phone's web view. */
import {
  getDocument,
  PDFDataRangeTransport,
  type PDFDocumentProxy,
  PDFWorker
} from "pdfjs-dist/legacy/build/pdf.mjs";
// lets the library read in the page itself, without a worker
import "pdfjs-dist/legacy/build/pdf.worker.mjs";
import { fromBase64 } from "@/core/base64";
import type { PdfPictures, PiecewiseFile } from "@/platform/types";

/** Enough for the squares of a postal code that is two centimetres wide on a letter. */
const LONGER_SIDE = 2100;

/** By name, what only large documents or scanned pages need; in Base64. */
export type LoadDecoder = (filename: string) => Promise<string>;

/** Bytes that are asked for at once: whole groups of Base64. */
const PIECE = 3 * 0x10000;

/** The library asks for what the pages that show need. */
class Pieces extends PDFDataRangeTransport {
  constructor(
    private readonly file: PiecewiseFile,
    private readonly onError: (error: unknown) => void
  ) {
    super(file.size, null);
  }
  override requestDataRange(begin: number, end: number) {
    this.bytesOf(begin, end).then(bytes => this.onDataRange(begin, bytes), this.onError);
  }
  private async bytesOf(begin: number, end: number) {
    const bytes = new Uint8Array(end - begin);
    for (let start = begin; start < end; start += PIECE) {
      const piece = await this.file.read(start, Math.min(start + PIECE, end));
      bytes.set(fromBase64(piece), start - begin);
    }
    return bytes;
  }
}

/** From this size on a worker reads the document, so that the page can scroll; a smaller one opens sooner without. */
const LARGE = 2_000_000;

/** On phones the page is a file, and may read all files of the app. */
const isFile = () => window.location.protocol === "file:";

const addressOfWorker = async (loadDecoder: LoadDecoder) => {
  const address = require.unstable_resolveWorker("./documentWorker");
  if (!isFile()) {
    return new URL(address, window.location.href).href;
  }
  // a worker that begins from a file is under no policy, but one that begins from a copy is under its page's
  const script = fromBase64(await loadDecoder(address.slice(address.lastIndexOf("/") + 1)));
  return URL.createObjectURL(new Blob([script], { type: "text/javascript" }));
};

/** None where a web view refuses it, or its script can't be loaded. */
const startWorker = async (loadDecoder: LoadDecoder) => {
  try {
    const worker = new Worker(await addressOfWorker(loadDecoder));
    await new Promise((resolve, reject) => {
      worker.onmessage = resolve;
      worker.onerror = reject;
    });
    return worker;
  } catch {
    return undefined;
  }
};

/** A document that got hold of the page, by a fault of the library, finds no files, and can't make up scripts. */
const closePage = () => {
  const policy = document.createElement("meta");
  policy.httpEquiv = "Content-Security-Policy";
  policy.content =
    "default-src 'none'; script-src 'wasm-unsafe-eval'; worker-src blob:; style-src 'unsafe-inline'; img-src blob: data:; font-src data:";
  document.head.append(policy);
};

interface OpenDocument {
  readonly document: Promise<PDFDocumentProxy>;
  readonly close: () => void;
}

/** `onError`: a piece can't be read, and pages may wait for it */
export const openDocument = async (
  source: Uint8Array | PiecewiseFile,
  loadDecoder: LoadDecoder,
  onError: (error: unknown) => void = () => undefined
): Promise<OpenDocument> => {
  if (isFile()) {
    closePage();
  }
  class BinaryDataFactory {
    async fetch({ filename }: { filename: string }) {
      return fromBase64(await loadDecoder(filename));
    }
  }
  const isWhole = source instanceof Uint8Array;
  const isLarge = (isWhole ? source.length : source.size) >= LARGE;
  const port = isLarge ? await startWorker(loadDecoder) : undefined;
  const worker = PDFWorker.create({ port });
  const loading = getDocument({
    ...(isWhole ? { data: source } : { range: new Pieces(source, onError), rangeChunkSize: PIECE }),
    // only what is asked for
    disableAutoFetch: true,
    disableStream: true,
    BinaryDataFactory,
    useWorkerFetch: false,
    worker
  });
  return {
    document: loading.promise,
    close: () => {
      const end = () => {
        worker.destroy();
        port?.terminate();
      };
      loading.destroy().then(end, end);
    }
  };
};

export const drawPages = async (
  data: Uint8Array,
  loadDecoder: LoadDecoder
): Promise<PdfPictures> => {
  const opening = await openDocument(data, loadDecoder);
  const document = await opening.document.catch(error => {
    opening.close();
    throw error;
  });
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
    close: opening.close
  };
};
