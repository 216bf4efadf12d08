import { pictureReader } from "@/platform/pictureReader";
import type { PictureCodes } from "@/platform/types";
import type { AcceptedBarcodes } from "./barcodes";
import { documentDecodingTask, imageDecodingTask } from "./fileReading";

const notice = (serial: number) => `TALLIX|002|3010000000000000${serial}|80000000001|6140`;
const codes = (...texts: ReadonlyArray<string>): PictureCodes => ({ type: "QRCode", texts });

it.each<[PictureCodes | Error, AcceptedBarcodes, object]>([
  [codes(), {}, { reason: "BARCODE_NOT_FOUND" }],
  [codes("a", "b", "a"), {}, { reason: "UNKNOWN_CONTENT", format: "QR_CODE", content: "a,b" }],
  [
    { type: "DataMatrix", texts: [notice(11)] },
    { barcodeFormats: ["QR_CODE"] },
    { reason: "UNSUPPORTED_FORMAT" }
  ],
  [new Error("No such picture"), {}, { reason: "UNEXPECTED" }]
])("a picture with %j gives no code", async (found, accepted, failure) => {
  jest.spyOn(pictureReader, "detectCodes").mockImplementation(async () => {
    if (found instanceof Error) {
      throw found;
    }
    return found;
  });
  expect(await imageDecodingTask("picture", accepted)).toEqual({ _tag: "Left", left: failure });
});

/** Seven pages, whose numbers are their pictures: the last is read by itself. */
const openDocument = (found: Readonly<Record<string, PictureCodes>>) => {
  const held = { now: 0, most: 0 };
  const close = jest.fn();
  const picture = jest.fn(async (page: number) => {
    held.now += 1;
    held.most = Math.max(held.most, held.now);
    return String(page);
  });
  jest.spyOn(pictureReader, "openPdf").mockResolvedValue({ pageCount: 7, picture, close });
  jest.spyOn(pictureReader, "detectCodes").mockImplementation(async page => {
    // later pages are done first
    for (let turn = Number(page); turn < 7; turn++) {
      await undefined;
    }
    held.now -= 1;
    if (page === "4") {
      throw new Error("A page that can't be read");
    }
    return found[page] ?? codes();
  });
  return { held, picture, close };
};

it("reads a long document a few pages at a time, and tells its codes in their order", async () => {
  const { held, close } = openDocument({
    1: codes(notice(12)),
    2: codes("x"),
    3: codes(notice(11)),
    7: codes(notice(12), notice(13))
  });
  const { signal } = new AbortController();
  expect(await documentDecodingTask("document", {}, signal)).toMatchObject({
    right: ["12", "11", "13"].map(checkDigit => ({
      rptId: { paymentNoticeNumber: { checkDigit } }
    }))
  });
  expect(held.most).toBe(3);
  expect(close).toHaveBeenCalled();
});

it("stops when nobody waits any more", async () => {
  const { picture, close } = openDocument({});
  const reading = new AbortController();
  picture.mockImplementation(async page => {
    reading.abort();
    return String(page);
  });
  expect(await documentDecodingTask("document", {}, reading.signal)).toMatchObject({
    left: { reason: "BARCODE_NOT_FOUND" }
  });
  expect(picture).toHaveBeenCalledTimes(3);
  expect(close).toHaveBeenCalled();
});
