/** Payment notices: their numbers, the QR codes printed on them, and amounts in euro cents. */
import type { Either } from "fp-ts/Either";
import * as E from "fp-ts/Either";
import { pipe } from "fp-ts/function";
import * as t from "io-ts";
import { Codec, FAILED } from "@/core/codecs/codec";
import { shiftDecimalPoint } from "@/core/codecs/numbers";
import { record, union } from "@/core/codecs/records";
import { OrganizationFiscalCode, PatternString } from "@/core/codecs/strings";

export const MIN_AMOUNT_DIGITS = 1;
export const MAX_AMOUNT_DIGITS = 10;
export const CENTS_IN_ONE_EURO = 100;

export const AmountInEuroCents = PatternString(
  `^[0-9]{${MIN_AMOUNT_DIGITS},${MAX_AMOUNT_DIGITS}}$`
);
export type AmountInEuroCents = t.TypeOf<typeof AmountInEuroCents>;

export const ApplicationCode = PatternString("[0-9]{2}");
export type ApplicationCode = t.TypeOf<typeof ApplicationCode>;
export const SegregationCode = PatternString("[0-9]{2}");
export type SegregationCode = t.TypeOf<typeof SegregationCode>;
export const CheckDigit = PatternString("[0-9]{2}");
export type CheckDigit = t.TypeOf<typeof CheckDigit>;

/** unique payment identifiers */
export const IUV13 = PatternString("[0-9]{13}");
export type IUV13 = t.TypeOf<typeof IUV13>;
export const IUV15 = PatternString("[0-9]{15}");
export type IUV15 = t.TypeOf<typeof IUV15>;
export const IUV17 = PatternString("[0-9]{17}");
export type IUV17 = t.TypeOf<typeof IUV17>;
export const IUV = union("IUV", IUV13, IUV15, IUV17);
export type IUV = t.TypeOf<typeof IUV>;

/** An amount in euro; what is less than a cent is cut off. */
export const AmountInEuroCentsFromNumber = new Codec<AmountInEuroCents, number>(
  "AmountInEuroCentsFromNumber",
  AmountInEuroCents.is,
  input => {
    if (typeof input !== "number") {
      return FAILED;
    }
    const cents = String(Math.trunc(shiftDecimalPoint(input, 2)));
    return AmountInEuroCents.read(input < 0.1 ? `0${cents}` : cents);
  },
  cents => Number.parseInt(cents, 10) / CENTS_IN_ONE_EURO
);

type Reader<A> = Pick<Codec<A, never>, "read" | "decode">;

/** Reads the record that a text spells; a value that already is one passes. */
const spelledOut = <A>(
  name: string,
  is: t.Is<A>,
  /** the record's codec and its fields; undefined for a text that can't be one */
  split: (text: string) => readonly [Reader<A>, unknown] | undefined,
  encode: (value: A) => string
): Codec<A, string> => {
  const parts = (input: unknown) => (typeof input === "string" ? split(input) : undefined);
  return new Codec(
    name,
    is,
    input => {
      if (is(input)) {
        return input;
      }
      const [codec, fields] = parts(input) ?? [];
      return codec === undefined ? FAILED : codec.read(fields);
    },
    encode,
    (input, context) => {
      const [codec, fields] = parts(input) ?? [];
      const result = codec?.decode(fields);
      return result?._tag === "Left" ? result.left : [{ value: input, context }];
    }
  );
};

export const PaymentNoticeNumber0 = record("PaymentNoticeNumber0", {
  auxDigit: t.literal("0"),
  applicationCode: ApplicationCode,
  iuv13: IUV13,
  checkDigit: CheckDigit
});
export type PaymentNoticeNumber0 = t.TypeOf<typeof PaymentNoticeNumber0>;

export const PaymentNoticeNumber1 = record("PaymentNoticeNumber1", {
  auxDigit: t.literal("1"),
  iuv17: IUV17
});
export type PaymentNoticeNumber1 = t.TypeOf<typeof PaymentNoticeNumber1>;

export const PaymentNoticeNumber2 = record("PaymentNoticeNumber2", {
  auxDigit: t.literal("2"),
  iuv15: IUV15,
  checkDigit: CheckDigit
});
export type PaymentNoticeNumber2 = t.TypeOf<typeof PaymentNoticeNumber2>;

export const PaymentNoticeNumber3 = record("PaymentNoticeNumber3", {
  auxDigit: t.literal("3"),
  segregationCode: SegregationCode,
  iuv13: IUV13,
  checkDigit: CheckDigit
});
export type PaymentNoticeNumber3 = t.TypeOf<typeof PaymentNoticeNumber3>;

export const PaymentNoticeNumber = union(
  "PaymentNoticeNumber",
  PaymentNoticeNumber0,
  PaymentNoticeNumber1,
  PaymentNoticeNumber2,
  PaymentNoticeNumber3
);
export type PaymentNoticeNumber = t.TypeOf<typeof PaymentNoticeNumber>;

type Layout = ReadonlyArray<readonly [field: string, digits: number]>;

/** by the first digit */
const NOTICE_LAYOUTS = new Map<string | undefined, readonly [Reader<PaymentNoticeNumber>, Layout]>([
  [
    "0",
    [
      PaymentNoticeNumber0,
      Object.entries({ auxDigit: 1, applicationCode: 2, iuv13: 13, checkDigit: 2 })
    ]
  ],
  ["1", [PaymentNoticeNumber1, Object.entries({ auxDigit: 1, iuv17: 17 })]],
  ["2", [PaymentNoticeNumber2, Object.entries({ auxDigit: 1, iuv15: 15, checkDigit: 2 })]],
  [
    "3",
    [
      PaymentNoticeNumber3,
      Object.entries({ auxDigit: 1, segregationCode: 2, iuv13: 13, checkDigit: 2 })
    ]
  ]
]);
const RPT_ID_LAYOUT = Object.entries({ organizationFiscalCode: 11, paymentNoticeNumber: 18 });

/** No field at all when something else than digits is among them. */
const takeDigits = (text: string, layout: Layout): Readonly<Record<string, string>> => {
  const fields: Record<string, string> = {};
  if (/^\d*$/.test(text)) {
    let start = 0;
    for (const [name, length] of layout) {
      fields[name] = text.slice(start, start + length);
      start += length;
    }
  }
  return fields;
};

const writeNoticeNumber = (notice: PaymentNoticeNumber): string => {
  switch (notice.auxDigit) {
    case "0":
      return notice.auxDigit + notice.applicationCode + notice.iuv13 + notice.checkDigit;
    case "1":
      return notice.auxDigit + notice.iuv17;
    case "2":
      return notice.auxDigit + notice.iuv15 + notice.checkDigit;
    case "3":
      return notice.auxDigit + notice.segregationCode + notice.iuv13 + notice.checkDigit;
  }
};

/** 18 digits */
export const PaymentNoticeNumberFromString = spelledOut(
  "PaymentNoticeNumberFromString",
  PaymentNoticeNumber.is,
  text => {
    const [codec, layout] = (text.length === 18 && NOTICE_LAYOUTS.get(text[0])) || [];
    return codec && layout && [codec, takeDigits(text, layout)];
  },
  writeNoticeNumber
);

export const PaymentNoticeQrCode = record("PaymentNoticeQrCode", {
  identifier: t.literal("TALLIX"),
  version: t.literal("002"),
  paymentNoticeNumber: PaymentNoticeNumberFromString,
  organizationFiscalCode: OrganizationFiscalCode,
  amount: AmountInEuroCents
});
export type PaymentNoticeQrCode = t.TypeOf<typeof PaymentNoticeQrCode>;

/** all but the amount */
const QR_FIXED_LENGTH = 42;

export const PaymentNoticeQrCodeFromString = spelledOut(
  "PaymentNoticeQrCodeFromString",
  PaymentNoticeQrCode.is,
  text => {
    const amountLength = text.length - QR_FIXED_LENGTH;
    if (amountLength < MIN_AMOUNT_DIGITS || amountLength > MAX_AMOUNT_DIGITS) {
      return undefined;
    }
    const [identifier, version, paymentNoticeNumber, organizationFiscalCode, amount] =
      text.split("|");
    return [
      PaymentNoticeQrCode,
      { identifier, version, paymentNoticeNumber, organizationFiscalCode, amount }
    ];
  },
  qrCode =>
    [
      qrCode.identifier,
      qrCode.version,
      writeNoticeNumber(qrCode.paymentNoticeNumber),
      qrCode.organizationFiscalCode,
      qrCode.amount
    ].join("|")
);

/** What identifies a notice in every payment. */
export const RptId = record("RptId", {
  organizationFiscalCode: OrganizationFiscalCode,
  paymentNoticeNumber: PaymentNoticeNumberFromString
});
export type RptId = t.TypeOf<typeof RptId>;

/** 29 digits: the organisation's, then the notice's */
export const RptIdFromString = spelledOut(
  "RptIdFromString",
  RptId.is,
  text => (text.length === 29 ? [RptId, takeDigits(text, RPT_ID_LAYOUT)] : undefined),
  ({ organizationFiscalCode, paymentNoticeNumber }) =>
    organizationFiscalCode + writeNoticeNumber(paymentNoticeNumber)
);

export const rptIdFromPaymentNoticeQrCode = ({
  organizationFiscalCode,
  paymentNoticeNumber
}: PaymentNoticeQrCode): Either<t.Errors, RptId> =>
  RptId.decode({ organizationFiscalCode, paymentNoticeNumber });

export const rptIdFromQrCodeString = (text: string): Either<t.Errors, RptId> =>
  pipe(PaymentNoticeQrCodeFromString.decode(text), E.chain(rptIdFromPaymentNoticeQrCode));

export interface ScannedNotice {
  readonly rptId: RptId;
  readonly amount: AmountInEuroCents;
}

/** Of the QR code that is printed on a notice. */
export const decodeTallixQrCode = (text: string): ScannedNotice | undefined => {
  const qrCode = PaymentNoticeQrCodeFromString.read(text);
  if (qrCode === FAILED) {
    return undefined;
  }
  const { organizationFiscalCode, paymentNoticeNumber, amount } = qrCode;
  return { rptId: { organizationFiscalCode, paymentNoticeNumber }, amount };
};

/** Of a postal payment slip, whose fields have fixed places. */
export const decodePosteDataMatrix = (text: string): ScannedNotice | undefined => {
  if (!text.startsWith("codfase=NBPA;")) {
    return undefined;
  }
  const amount = AmountInEuroCents.read(text.slice(49, 59));
  const rptId = RptId.read({
    organizationFiscalCode: text.slice(66, 77),
    paymentNoticeNumber: text.slice(15, 33)
  });
  return amount === FAILED || rptId === FAILED ? undefined : { rptId, amount };
};
