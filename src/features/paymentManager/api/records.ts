/** What the payment manager tells of payments and of their providers. Amounts are in euro cents. */
import * as t from "io-ts";
import { UTCISODateFromString } from "@/core/codecs/dates";
import { Integer } from "@/core/codecs/numbers";
import { enumeration, list, record } from "@/core/codecs/records";

/** The header or form field by which it knows what belongs to one payment. */
export const pmLookupHeaderKey = "Request-Id";

const currency = { currency: t.string, currencyNumber: t.string, decimalDigits: Integer };
const Amount = record("Amount", { amount: Integer }, currency);
const PossibleAmount = record("Amount", {}, { amount: Integer, ...currency });

/** One of the notices that a payment was for. */
export const Dettaglio = record(
  "Dettaglio",
  {},
  {
    CCP: t.string,
    IUV: t.string,
    codicePagatore: t.string,
    enteBeneficiario: t.string,
    idDominio: t.string,
    idPayment: t.string,
    importo: t.number,
    nomePagatore: t.string,
    tipoPagatore: t.string
  }
);
export type Dettaglio = t.TypeOf<typeof Dettaglio>;

export const Transaction = record(
  "Transaction",
  {
    amount: Amount,
    created: UTCISODateFromString,
    description: t.string,
    grandTotal: Amount,
    id: Integer,
    idPayment: Integer,
    idWallet: Integer,
    merchant: t.string,
    statusMessage: t.string
  },
  {
    accountingStatus: Integer,
    authorizationCode: t.string,
    detailsList: list(Dettaglio),
    directAcquirer: t.boolean,
    error: t.boolean,
    fee: Amount,
    idPsp: Integer,
    idStatus: Integer,
    nodoIdPayment: t.string,
    numAut: t.string,
    orderNumber: Integer,
    paymentCancelled: t.boolean,
    paymentModel: Integer,
    rrn: t.string,
    spcNodeDescription: t.string,
    spcNodeStatus: Integer,
    success: t.boolean,
    token: t.string,
    updated: UTCISODateFromString,
    urlCheckout3ds: t.string,
    urlRedirectPSP: t.string
  }
);
export type Transaction = t.TypeOf<typeof Transaction>;

const COMPLETED = 3;
export const isCompletedTransaction = ({ idStatus }: Pick<Transaction, "idStatus">): boolean =>
  idStatus === COMPLETED;

const ACCOUNTED = [1, 5];
const CONFIRMED = [8, 9];

/** What the accounts say counts before what the payment's own end said. */
export const isSuccessTransaction = (
  transaction: Pick<Transaction, "accountingStatus" | "idStatus"> | undefined
): boolean => {
  const { accountingStatus, idStatus } = transaction ?? {};
  return accountingStatus === undefined
    ? idStatus !== undefined && CONFIRMED.includes(idStatus)
    : ACCOUNTED.includes(accountingStatus);
};

export const TransactionListResponse = record(
  "TransactionListResponse",
  { data: list(Transaction) },
  { size: Integer, start: Integer, total: Integer }
);
export const TransactionResponse = record("TransactionResponse", { data: Transaction });

/** What a notice's activation has left to pay. */
const Payment = record(
  "Payment",
  {},
  {
    amount: PossibleAmount,
    bolloDigitale: t.boolean,
    detailsList: list(Dettaglio),
    email: t.string,
    fiscalCode: t.string,
    iban: t.string,
    id: Integer,
    idCarrello: t.string,
    idPayment: t.string,
    isCancelled: t.boolean,
    origin: t.string,
    receiver: t.string,
    subject: t.string,
    urlRedirectEc: t.string
  }
);
export const PaymentResponse = record("PaymentResponse", {}, { data: Payment });

const LinguaEnum = { IT: "IT", EN: "EN", FR: "FR", DE: "DE", SL: "SL" } as const;

const JiffyInfoPsp = record(
  "JiffyInfoPsp",
  {},
  {
    codiceEsito: t.string,
    numeroTelefonicoCriptato: t.string,
    numeroTelefonicoOffuscato: t.string,
    primitiva: t.string
  }
);

const pspDetails = {
  appChannel: t.boolean,
  businessName: t.string,
  cancelled: t.boolean,
  codiceAbi: t.string,
  codiceConvenzione: t.string,
  favoriteSellerCharge: Integer,
  flagStamp: t.boolean,
  idCard: Integer,
  idChannel: t.string,
  idIntermediary: t.string,
  idPsp: t.string,
  isCancelled: t.boolean,
  isDirectAcquirer: t.boolean,
  isPspOnus: t.boolean,
  jiffyInfoPsp: JiffyInfoPsp,
  lingua: enumeration("lingua", LinguaEnum),
  participant: t.string,
  paymentModel: Integer,
  paymentType: t.string,
  serviceAvailability: t.string,
  serviceDescription: t.string,
  serviceLogo: t.string,
  serviceName: t.string,
  solvedByPan: t.boolean,
  tags: list(t.string),
  urlInfoChannel: t.string
};
/** A payment service provider. */
export const Psp = record("Psp", { id: Integer, logoPSP: t.string, fixedCost: Amount }, pspDetails);
export type Psp = t.TypeOf<typeof Psp>;

/** One that a saved method might be used with. */
export const PossiblePsp = record(
  "Psp",
  {},
  { id: Integer, logoPSP: t.string, fixedCost: PossibleAmount, ...pspDetails }
);

export const PspResponse = record("PspResponse", { data: Psp });
export const PspListResponse = record("PspListResponse", { data: list(Psp) });

/** Offers to take one payment. */
export const PspData = record(
  "PspData",
  {
    codiceAbi: t.string,
    defaultPsp: t.boolean,
    fee: Integer,
    id: Integer,
    idPsp: t.string,
    onboard: t.boolean,
    ragioneSociale: t.string
  },
  { privacyUrl: t.string }
);
export type PspData = t.TypeOf<typeof PspData>;
export const PspDataListResponse = record("PspDataListResponse", { data: list(PspData) });

/** Serves PayPal accounts. */
export const PayPalPsp = record("PayPalPsp", {
  avgFee: t.number,
  codiceAbi: t.string,
  idPsp: t.string,
  maxFee: Integer,
  onboard: t.boolean,
  privacyUrl: t.string,
  ragioneSociale: t.string
});
export type PayPalPsp = t.TypeOf<typeof PayPalPsp>;
export const PaypalPspListResponse = record("PaypalPspListResponse", { data: list(PayPalPsp) });

const StatusEnum = {
  ANONYMOUS: "ANONYMOUS",
  REGISTERED: "REGISTERED",
  REGISTERED_SPID: "REGISTERED_SPID",
  REGISTERED_CIE: "REGISTERED_CIE",
  NEED_OTP: "NEED_OTP",
  NEED_PASSWORD: "NEED_PASSWORD",
  WAITING_NEW_PASSWORD: "WAITING_NEW_PASSWORD",
  DELETED: "DELETED"
} as const;

const User = record(
  "User",
  {},
  {
    acceptTerms: t.boolean,
    activationDate: UTCISODateFromString,
    cellphone: t.string,
    cellphoneVerified: t.boolean,
    email: t.string,
    emailVerified: t.boolean,
    fiscalCode: t.string,
    name: t.string,
    notificationEmail: t.string,
    otp: record("Otp", {}, { value: t.string }),
    puk: t.string,
    registeredDate: UTCISODateFromString,
    spidSessionId: Integer,
    status: enumeration("status", StatusEnum),
    surname: t.string,
    temporaryCellphone: t.string,
    username: t.string
  }
);

export const Session = record(
  "Session",
  { sessionToken: t.string },
  { idPayment: t.string, user: User }
);
export const SessionResponse = record("SessionResponse", { data: Session });

/** Why something was refused. */
export const TallixErrorResponse = record("TallixErrorResponse", {
  code: t.string,
  message: t.string
});
