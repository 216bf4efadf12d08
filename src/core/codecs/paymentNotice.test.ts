import * as E from "fp-ts/Either";
import {
  AmountInEuroCentsFromNumber,
  PaymentNoticeNumberFromString,
  PaymentNoticeQrCodeFromString,
  RptIdFromString,
  rptIdFromQrCodeString
} from "@/core/codecs/paymentNotice";
import { errorsToReadableMessages } from "@/core/codecs/reporters";

const NOTICE = "312345678901234599";
const ORGANIZATION = "12345678901";
const qrCode = (notice = NOTICE, amount = "1500", head = "TALLIX|002") =>
  [head, notice, ORGANIZATION, amount].join("|");

it.each([
  [0, "00"],
  [0.05, "05"],
  [0.1, "10"],
  [0.29, "29"],
  [12.34, "1234"],
  [19.99, "1999"],
  [19.999, "1999"],
  [-1, undefined],
  [100_000_000, undefined],
  [Number.NaN, undefined]
])("reads %d euro as %s cents", (euro, cents) => {
  const result = AmountInEuroCentsFromNumber.decode(euro);
  expect(E.isRight(result) ? result.right : undefined).toBe(cents);
});

it.each([
  [
    "012345678901234599",
    { auxDigit: "0", applicationCode: "12", iuv13: "3456789012345", checkDigit: "99" }
  ],
  ["112345678901234599", { auxDigit: "1", iuv17: "12345678901234599" }],
  ["212345678901234599", { auxDigit: "2", iuv15: "123456789012345", checkDigit: "99" }],
  [NOTICE, { auxDigit: "3", segregationCode: "12", iuv13: "3456789012345", checkDigit: "99" }]
])("reads the notice number %s and writes it back", (text, notice) => {
  const result = PaymentNoticeNumberFromString.decode(text);
  expect(result).toEqual(E.right(notice));
  expect(E.map(PaymentNoticeNumberFromString.encode)(result)).toEqual(E.right(text));
  expect(PaymentNoticeNumberFromString.decode(notice)).toEqual(E.right(notice));
});

it("reads a QR code, and the notice that it stands for", () => {
  const result = PaymentNoticeQrCodeFromString.decode(qrCode());
  expect(result).toMatchObject(E.right({ amount: "1500", organizationFiscalCode: ORGANIZATION }));
  expect(E.map(PaymentNoticeQrCodeFromString.encode)(result)).toEqual(E.right(qrCode()));
  const rptId = rptIdFromQrCodeString(qrCode());
  expect(E.map(RptIdFromString.encode)(rptId)).toEqual(E.right(ORGANIZATION + NOTICE));
  expect(RptIdFromString.decode(ORGANIZATION + NOTICE)).toEqual(rptId);
});

it.each(["5", "1234567890"])("a QR code may ask for %s cents", amount => {
  const result = PaymentNoticeQrCodeFromString.decode(qrCode(NOTICE, amount));
  expect(result).toMatchObject(E.right({ amount }));
});

it.each([
  [PaymentNoticeNumberFromString, `4${NOTICE.slice(1)}`, ["root"]],
  [PaymentNoticeNumberFromString, NOTICE.slice(1), ["root"]],
  [PaymentNoticeNumberFromString, "11234567890123459x", ["root.auxDigit", "root.iuv17"]],
  [PaymentNoticeQrCodeFromString, qrCode(NOTICE, "1500", "tallix|002"), ["root.identifier"]],
  [PaymentNoticeQrCodeFromString, qrCode(NOTICE, "1500", "TALLIX|001"), ["root.version"]],
  [PaymentNoticeQrCodeFromString, qrCode(NOTICE, ""), ["root"]],
  [PaymentNoticeQrCodeFromString, qrCode(NOTICE, "12345678901"), ["root"]],
  [
    RptIdFromString,
    `x${ORGANIZATION.slice(1)}${NOTICE}`,
    ["root.organizationFiscalCode", "root.paymentNoticeNumber"]
  ]
])("%# $name refuses %s", (codec, text, places) => {
  const result = codec.decode(text);
  const messages = E.isLeft(result) ? errorsToReadableMessages(result.left) : [];
  expect(messages.map(message => /at \[(.*?)\]/.exec(message)?.[1])).toEqual(places);
});
