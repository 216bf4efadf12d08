/** Draws a text as the codes that phones read. */
import { readFileSync } from "node:fs";
import { prepareZXingModule, writeBarcode } from "zxing-wasm/writer";

const prepare = () =>
  prepareZXingModule({
    overrides: {
      wasmBinary: new Uint8Array(
        readFileSync(require.resolve("zxing-wasm/writer/zxing_writer.wasm"))
      )
    }
  });

/** As a picture, and as the squares that it is made of. */
export const printedCode = async (text: string, format: "QRCode" | "DataMatrix") => {
  prepare();
  const { error, image, symbol } = await writeBarcode(text, {
    format,
    scale: 8,
    addQuietZones: true
  });
  if (image === null) {
    throw new Error(`The code can't be drawn: ${error}`);
  }
  return { picture: await image.arrayBuffer(), squares: symbol };
};
