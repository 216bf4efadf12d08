/** Prints any text as a code, for the phone's camera to read. */
import { readFileSync } from "node:fs";
import { Hono } from "hono";
import { prepareZXingModule, writeBarcode } from "zxing-wasm/writer";
import { problem } from "../lib/http";

const prepare = () =>
  prepareZXingModule({
    overrides: {
      wasmBinary: new Uint8Array(
        readFileSync(require.resolve("zxing-wasm/writer/zxing_writer.wasm"))
      )
    }
  });

export const printedCodes = () => ({
  prefix: "/printed-codes",
  routes: new Hono().get("/:format{QRCode|DataMatrix}", async c => {
    prepare();
    const { image, error } = await writeBarcode(c.req.query("text") ?? "", {
      format: c.req.param("format") === "QRCode" ? "QRCode" : "DataMatrix",
      scale: 8,
      addQuietZones: true
    });
    return image
      ? c.body(await image.arrayBuffer(), 200, { "content-type": "image/png" })
      : problem(c, 400, "Bad Request", { detail: error });
  })
});
