/** Saved methods in the first form, as the older screens know them, made of the second. */
import { isValidDate } from "@/core/dates";
import {
  fromPatchedWalletV2ToRawPaymentMethod,
  isRawCreditCard,
  type RawPaymentMethod
} from "./methodKinds";
import { CardInfo, type PatchedWalletV2, type Wallet } from "./methods";

/** What the payment manager tells of a saved card, unchecked. */
interface KnownCard extends Pick<CardInfo, "expireMonth" | "expireYear" | "brandLogo" | "brand"> {
  readonly holder: string;
  /** its last digits */
  readonly pan?: string;
  readonly flag3dsVerified: boolean;
  readonly onUs: boolean;
}

export interface LegacyWallet extends Omit<Wallet, "creditCard"> {
  /** none for a private card */
  readonly creditCard?: KnownCard;
  /** of its issuer's own circuit */
  readonly privateCard?: CardInfo;
  /** none for a kind that the app doesn't handle */
  readonly paymentMethod?: RawPaymentMethod;
}

const dateOf = (text = ""): Date | undefined => {
  const date = new Date(text.replace(" ", "T"));
  return isValidDate(date) ? date : undefined;
};

const cardOf = ({
  holder = "",
  blurredNumber,
  expireMonth,
  expireYear,
  brandLogo,
  brand
}: CardInfo): KnownCard => ({
  holder,
  pan: blurredNumber,
  expireMonth,
  expireYear,
  brandLogo,
  brand,
  flag3dsVerified: true,
  onUs: true
});

export const convertWalletV2toWalletV1 = (wallet: PatchedWalletV2): LegacyWallet => {
  const paymentMethod = fromPatchedWalletV2ToRawPaymentMethod(wallet);
  const { info } = wallet;
  return {
    idWallet: wallet.idWallet,
    type: wallet.walletType === "Card" ? "CREDIT_CARD" : "EXTERNAL_PS",
    favourite: wallet.favourite,
    creditCard: isRawCreditCard(paymentMethod) ? cardOf(paymentMethod.info) : undefined,
    privateCard: CardInfo.is(info) && info.type === "PRV" ? info : undefined,
    pspEditable: false,
    isPspToIgnore: false,
    registeredNexi: false,
    saved: true,
    lastUsage: dateOf(wallet.updateDate),
    paymentMethod
  };
};
