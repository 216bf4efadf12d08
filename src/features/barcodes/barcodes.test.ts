import { ZELVO_UNIVERSAL_LINK_PREFIX } from "@/navigation/links/urls";
import {
  decodeMultipleZelvoBarcodes,
  decodeZelvoBarcode,
  getUniqueBarcodes,
  getZelvoBarcodesByType,
  type ZelvoBarcode
} from "./barcodes";

const ORGANISATION = "80000000001";
const NOTICE = "301000000000000012";
const rptId = {
  organizationFiscalCode: ORGANISATION,
  paymentNoticeNumber: {
    auxDigit: "3",
    segregationCode: "01",
    iuv13: "0000000000000",
    checkDigit: "12"
  }
};
const qr = (end = "6140") => `TALLIX|002|${NOTICE}|${ORGANISATION}|${end}`;
const postal = (notice = NOTICE) =>
  `codfase=NBPA;18${notice}12000010203040100000006140${"3896"}1P1${ORGANISATION}RSSMRA85D52H501P`;
const varek = `${ZELVO_UNIVERSAL_LINK_PREFIX}/varek/auth/a1B2c3D4`;
const kesto = `${ZELVO_UNIVERSAL_LINK_PREFIX}/kesto/main?signatureRequestId=01ABC`;

const discount = { type: "VAREK", authUrl: varek, trxCode: "a1B2c3D4" };
const notice = { type: "TALLIX", rptId, amount: "6140" };

it.each([
  [` ${qr()}\n`, notice],
  [qr("6140|more"), notice],
  // 53 characters
  [qr("6140|morethan"), undefined],
  [qr(""), undefined],
  [postal(), { ...notice, amount: "0000006140" }],
  [postal().slice(0, 76), undefined],
  [postal(`4${NOTICE.slice(1)}`), undefined],
  [`  ${varek} `, discount],
  [`${varek}5`, undefined],
  [varek.slice(0, -1), undefined],
  [`${varek}/`, undefined],
  [varek.replace("https://", "https://www."), undefined],
  [varek.replace(".", "x"), undefined],
  [kesto, { type: "KESTO", signatureRequestId: "01ABC" }],
  [`${kesto}&next=1`, undefined],
  [kesto.slice(0, -5), undefined],
  [" ", undefined],
  [undefined, undefined]
])("%j says %j", (text, expected) => {
  expect(decodeZelvoBarcode(text)).toEqual(expected);
});

it("only reads what the screen is for", () => {
  const texts = ["x", varek, qr(), qr()];
  expect(decodeMultipleZelvoBarcodes(texts)).toEqual([discount, notice, notice]);
  expect(decodeMultipleZelvoBarcodes(texts, { barcodeTypes: ["TALLIX"] })).toEqual([
    notice,
    notice
  ]);
  expect(decodeMultipleZelvoBarcodes(texts, { barcodeTypes: [] })).toEqual([]);
});

it("tells codes apart by what they say and how they are printed", () => {
  const read = (text: string, format: ZelvoBarcode["format"]) =>
    decodeMultipleZelvoBarcodes([text]).map((barcode): ZelvoBarcode => ({ ...barcode, format }));
  const [printed, link, again, slip] = [
    ...read(qr(), "QR_CODE"),
    ...read(varek, "QR_CODE"),
    ...read(qr(), "QR_CODE"),
    ...read(qr(), "DATA_MATRIX")
  ];
  const all = [printed, link, again, slip].flatMap(barcode => barcode ?? []);
  expect(getUniqueBarcodes(all)).toEqual([printed, link, slip]);
  expect(getZelvoBarcodesByType(all)).toEqual({ VAREK: [link], TALLIX: [printed, again, slip] });
});
