/** The kinds of saved payment methods that the app handles, and how they are told apart. */
import { BPayInfo, CardInfo, type PatchedWalletV2, PayPalInfo } from "./methods";

interface InfoOfKind {
  readonly CreditCard: CardInfo;
  readonly Bancomat: CardInfo;
  readonly BPay: BPayInfo;
  readonly PayPal: PayPalInfo;
}
type Kind = keyof InfoOfKind;

export type RawPaymentMethod<K extends Kind = Kind> = {
  readonly [Each in K]: Omit<PatchedWalletV2, "info"> & {
    readonly kind: Each;
    readonly info: InfoOfKind[Each];
  };
}[K];

/** Nothing for a method of another kind, private cards included, and for one whose details can't be read. */
export const fromPatchedWalletV2ToRawPaymentMethod = (
  wallet: PatchedWalletV2
): RawPaymentMethod | undefined => {
  const { walletType, info } = wallet;
  switch (walletType) {
    case "Card":
      return CardInfo.is(info) && info.type !== "PRV"
        ? { ...wallet, kind: "CreditCard", info }
        : undefined;
    case "Bancomat":
      return CardInfo.is(info) ? { ...wallet, kind: "Bancomat", info } : undefined;
    case "BPay":
      return BPayInfo.is(info) ? { ...wallet, kind: "BPay", info } : undefined;
    case "PayPal":
      return PayPalInfo.is(info) ? { ...wallet, kind: "PayPal", info } : undefined;
    default:
      return undefined;
  }
};

interface OfAnyKind {
  readonly kind: Kind;
}
const isOfKind =
  <K extends Kind>(kind: K) =>
  <M extends OfAnyKind>(method: M | undefined): method is Extract<M, { readonly kind: K }> =>
    method?.kind === kind;

export const isRawCreditCard = isOfKind("CreditCard");
export const isRawBancomat = isOfKind("Bancomat");
export const isRawBPay = isOfKind("BPay");
export const isRawPayPal = isOfKind("PayPal");

/** Private cards don't count as credit cards. */
export const isCreditCard = <M extends OfAnyKind & { readonly info: object }>(
  method: M | undefined
): method is Extract<M, { readonly kind: "CreditCard" }> =>
  isRawCreditCard(method) && !("type" in method.info && method.info.type === "PRV");
export const isBancomat = isRawBancomat;
export const isBPay = isRawBPay;
export const isPayPal = isRawPayPal;
