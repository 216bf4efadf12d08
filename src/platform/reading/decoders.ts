/** The compiled parts of the reading libraries, delivered with the app. */
import jbig2 from "pdfjs-dist/wasm/jbig2.wasm";
import openjpeg from "pdfjs-dist/wasm/openjpeg.wasm";
import zxing from "zxing-wasm/reader/zxing_reader.wasm";

const decoders: Readonly<Record<string, string>> = {
  "zxing_reader.wasm": zxing,
  "jbig2.wasm": jbig2,
  "openjpeg.wasm": openjpeg
};

export const decoderNamed = (filename: string): string => {
  const decoder = decoders[filename];
  if (decoder === undefined) {
    throw new Error(`The app has no ${filename}`);
  }
  return decoder;
};
