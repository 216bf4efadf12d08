/** What was paid, as the platform remembers it. Amounts and dates are texts here. */
import * as t from "io-ts";
import { integerBetween } from "@/core/codecs/numbers";
import { list, record } from "@/core/codecs/records";

/** Not the common problem document: fewer fields, and a status 600. */
export const ProblemJson = record(
  "ProblemJson",
  {},
  { title: t.string, status: integerBetween(100, 600), detail: t.string }
);

export const NoticeListItem = record(
  "NoticeListItem",
  {
    eventId: t.string,
    payeeTaxCode: t.string,
    /** in euro, perhaps with a comma */
    amount: t.string,
    noticeDate: t.string,
    isCart: t.boolean,
    isPayer: t.boolean,
    isDebtor: t.boolean
  },
  { payeeName: t.string }
);
export type NoticeListItem = t.TypeOf<typeof NoticeListItem>;

export const NoticeListWrapResponse = record("NoticeListWrapResponse", {
  notices: list(NoticeListItem)
});
export type NoticeListWrapResponse = t.TypeOf<typeof NoticeListWrapResponse>;

export const OriginEnum = {
  INTERNAL: "INTERNAL",
  PM: "PM",
  NDP001PROD: "NDP001PROD",
  NDP002PROD: "NDP002PROD",
  NDP003PROD: "NDP003PROD",
  UNKNOWN: "UNKNOWN"
} as const;
export const PaymentMethodEnum = {
  BBT: "BBT",
  BP: "BP",
  AD: "AD",
  CP: "CP",
  PO: "PO",
  OBEP: "OBEP",
  JIF: "JIF",
  MYBK: "MYBK",
  PPAL: "PPAL",
  UNKNOWN: "UNKNOWN"
} as const;

export const WalletInfo = record(
  "WalletInfo",
  {},
  { accountHolder: t.string, brand: t.string, blurredNumber: t.string, maskedEmail: t.string }
);
export type WalletInfo = t.TypeOf<typeof WalletInfo>;

export const UserDetail = record("UserDetail", { taxCode: t.string }, { name: t.string });
export type UserDetail = t.TypeOf<typeof UserDetail>;

export const InfoNotice = record(
  "InfoNotice",
  {
    eventId: t.string,
    rrn: t.string,
    noticeDate: t.string,
    pspName: t.string,
    amount: t.string,
    /** one of `OriginEnum`, or newer */
    origin: t.string
  },
  {
    authCode: t.string,
    walletInfo: WalletInfo,
    /** one of `PaymentMethodEnum`, or newer */
    paymentMethod: t.string,
    payer: UserDetail,
    fee: t.string
  }
);
export type InfoNotice = t.TypeOf<typeof InfoNotice>;

export const CartItem = record(
  "CartItem",
  { subject: t.string, amount: t.string, refNumberValue: t.string, refNumberType: t.string },
  { payee: UserDetail, debtor: UserDetail }
);
export type CartItem = t.TypeOf<typeof CartItem>;

export const NoticeDetailResponse = record(
  "NoticeDetailResponse",
  {},
  { infoNotice: InfoNotice, carts: list(CartItem) }
);
export type NoticeDetailResponse = t.TypeOf<typeof NoticeDetailResponse>;

export const AppInfo = record(
  "AppInfo",
  {},
  { name: t.string, version: t.string, environment: t.string }
);
