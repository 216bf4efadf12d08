/** Finds codes in pictures, in a browser or in a phone's web view. */
import { prepareZXingModule, readBarcodes } from "zxing-wasm/reader";
import { largestScale } from "./canvasSize";

const kinds = ["QRCode", "DataMatrix"] as const;
export type CodeKind = (typeof kinds)[number];

export interface FoundCode {
  readonly kind: CodeKind;
  readonly text: string;
}

/** To be called first, with the library's other half. */
export const prepareCodes = (wasmBinary: ArrayBuffer) =>
  prepareZXingModule({ overrides: { wasmBinary } });

/** Browsers show more kinds of pictures than the library opens. */
const pixelsOf = async (picture: Blob) => {
  const bitmap = await createImageBitmap(picture);
  const scale = Math.min(1, largestScale(bitmap));
  const width = Math.floor(bitmap.width * scale);
  const height = Math.floor(bitmap.height * scale);
  const canvas = document.createElement("canvas");
  Object.assign(canvas, { width, height });
  const drawing = canvas.getContext("2d", { willReadFrequently: true });
  if (!drawing) {
    throw new Error("The picture is too large");
  }
  // what is transparent was meant for white
  drawing.fillStyle = "white";
  drawing.fillRect(0, 0, width, height);
  drawing.drawImage(bitmap, 0, 0, width, height);
  bitmap.close();
  return drawing.getImageData(0, 0, width, height);
};

/** Of the kinds that the app knows: to look for all of them takes four times as long. */
export const findCodes = async (picture: Blob): Promise<ReadonlyArray<FoundCode>> => {
  const codes = await readBarcodes(await pixelsOf(picture), {
    formats: [...kinds],
    textMode: "Plain"
  });
  return codes.flatMap(({ format, text }) => {
    const kind = kinds.find(known => known === format);
    return kind ? { kind, text } : [];
  });
};
