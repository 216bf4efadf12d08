/** What the payment platform offers: the kinds of payment methods, and the providers that carry out payments. */

export const paymentMethods = [
  {
    id: "cards",
    name: "CARDS",
    description: "Carta di credito o debito",
    status: "ENABLED",
    paymentTypeCode: "CP",
    methodManagement: "ONBOARDABLE",
    ranges: [{ min: 0, max: 999_999 }]
  },
  {
    id: "paypal",
    name: "PAYPAL",
    description: "PayPal",
    status: "ENABLED",
    paymentTypeCode: "PPAL",
    methodManagement: "ONBOARDABLE",
    ranges: [{ min: 0, max: 999_999 }]
  },
  {
    id: "bancomatpay",
    name: "BANCOMATPAY",
    description: "BANCOMAT Pay",
    status: "ENABLED",
    paymentTypeCode: "BPAY",
    methodManagement: "ONBOARDABLE_WITH_PAYMENT",
    ranges: [{ min: 0, max: 999_999 }]
  },
  {
    id: "prepaid",
    name: "PREPAID",
    description: "Carta prepagata del Comune",
    status: "ENABLED",
    paymentTypeCode: "CP",
    methodManagement: "ONBOARDABLE_ONLY",
    ranges: [{ min: 0, max: 999_999 }]
  },
  {
    id: "account",
    name: "ACCOUNT",
    description: "Addebito in conto",
    status: "ENABLED",
    paymentTypeCode: "RBPR",
    methodManagement: "REDIRECT",
    ranges: [{ min: 0, max: 999_999 }]
  },
  {
    id: "small-change",
    name: "SMALLCHANGE",
    description: "Borsellino, fino a 50 euro",
    status: "ENABLED",
    paymentTypeCode: "SATY",
    methodManagement: "NOT_ONBOARDABLE",
    ranges: [{ min: 0, max: 50 }]
  },
  {
    id: "out-of-service",
    name: "OUTOFSERVICE",
    description: "Assegno digitale",
    status: "DISABLED",
    paymentTypeCode: "AD",
    methodManagement: "ONBOARDABLE",
    ranges: [{ min: 0, max: 999_999 }]
  },
  {
    id: "to-come",
    name: "TOCOME",
    description: "Orologio",
    status: "INCOMING",
    paymentTypeCode: "APPL",
    methodManagement: "ONBOARDABLE",
    ranges: [{ min: 0, max: 999_999 }]
  }
] as const;

export const methodOf = (id: unknown) => paymentMethods.find(method => method.id === id);

export const logoOfMethod = (origin: string, id: string) =>
  `${origin}/content/logos/methods/${id}.png`;

export interface Offer {
  idBundle: string;
  idPsp: string;
  pspBusinessName: string;
  /** in euro cents */
  taxPayerFee: number;
  /** the bank that issues the citizens' cards */
  issuesCards: boolean;
}

const offer = (idPsp: string, pspBusinessName: string, taxPayerFee: number, issuesCards = false) =>
  ({
    idBundle: `offer-${idPsp}`,
    idPsp,
    pspBusinessName,
    taxPayerFee,
    issuesCards
  }) satisfies Offer;

const homeBank = offer("BancaValsole", "Banca di Valsole", 110, true);

/** by the names that the panel uses */
export const offers: Readonly<Record<"several" | "dearer" | "one" | "none", ReadonlyArray<Offer>>> =
  {
    several: [
      offer("BancoPostale", "Banco Postale", 150),
      offer("CassaMontefiorito", "Cassa Rurale di Montefiorito", 70),
      homeBank,
      offer("CreditoBorgolago", "Credito Borgolago", 70)
    ],
    dearer: [
      offer("CassaMontefiorito", "Cassa Rurale di Montefiorito", 120),
      { ...homeBank, taxPayerFee: 160 }
    ],
    one: [homeBank],
    none: []
  };
