/** Who offers to take a payment, and for which fee. */
import type { OutputOf } from "io-ts";
import type { Psp, PspData } from "@/features/paymentManager/api/records";
import type { PaymentManagerState } from "./state";
import { providers } from "./transactions";

type Provider = OutputOf<typeof Psp>;
type Offer = OutputOf<typeof PspData>;

/** for postal slips */
const postal: Provider = {
  id: 43,
  idPsp: "BancoPostale",
  logoPSP: "",
  fixedCost: { amount: 150, currency: "EUR", decimalDigits: 2 },
  businessName: "Banco Postale",
  lingua: "IT"
};

/** What a saved method can pay through. */
export const takers: ReadonlyArray<Provider> = [
  ...providers.map(provider => ({ ...provider, idPsp: `PSP${provider.id}` })),
  postal
];

const all = takers.map(
  ({ id, idPsp = "", businessName = "", fixedCost }, index): Offer => ({
    id,
    idPsp,
    codiceAbi: `9000${index + 1}`,
    ragioneSociale: businessName,
    fee: fixedCost.amount,
    defaultPsp: index === 0,
    onboard: index === 0
  })
);

/** by the names that the panel uses */
export const offers: Readonly<
  Record<"withDefault" | "withoutDefault" | "none", ReadonlyArray<Offer>>
> = {
  withDefault: all,
  withoutDefault: all.map(offer => ({ ...offer, defaultPsp: false })),
  none: []
};

const paypalOffers = { several: all, one: all.slice(0, 1), none: [] };

/** Who offers to take payments by PayPal. */
export const paypalProviders = ({ paypal }: Pick<PaymentManagerState, "paypal">) =>
  paypalOffers[paypal];
