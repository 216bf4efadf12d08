/** How a saved payment method is told to the citizen. */
import { findFirstCaseInsensitive } from "@/core/collections";
import { getDateFromExpiryDate } from "@/core/dates";
import { ZelvoPaymentLogos } from "@/design/logos/marks";
import type { ZelvoPaymentLogo } from "@/design/PaymentLogo";
import type { PaymentMethodResponse } from "@/features/payments/api/catalogue";
import type { WalletInfo } from "@/features/payments/api/wallet/records";
import type { PaymentWalletCard } from "@/features/wallet/store/walletActions";

/** A card's, a PayPal account's or a BANCOMAT Pay account's, in either backend's form. */
interface MethodDetails {
  readonly brand?: string;
  readonly lastFourDigits?: string;
  /** "202612" */
  readonly expiryDate?: string;
  readonly maskedEmail?: string;
  /** PayPal's provider, shown for an account without an e-mail address */
  readonly pspBusinessName?: string;
  readonly maskedNumber?: string;
}
interface Method {
  readonly details?: MethodDetails;
}

export const getPaymentLogoFromWalletDetails = ({
  brand,
  maskedEmail,
  pspBusinessName,
  maskedNumber
}: MethodDetails): ZelvoPaymentLogo | undefined => {
  if (maskedEmail || pspBusinessName) {
    return "payPal";
  }
  if (maskedNumber) {
    return "bancomatPay";
  }
  return brand === undefined
    ? undefined
    : (findFirstCaseInsensitive(ZelvoPaymentLogos)(brand)?.[0] as ZelvoPaymentLogo | undefined);
};

const logosByMethod: Readonly<Record<string, ZelvoPaymentLogo | undefined>> = {
  PAYPAL: "payPal",
  BANCOMATPAY: "bancomatPay"
};

/** A method on offer bears the same mark as one that is saved; where the app has none, the platform's picture. */
export const getPaymentLogoFromMethod = ({
  name
}: Pick<PaymentMethodResponse, "name">): ZelvoPaymentLogo | undefined => logosByMethod[name];

/** A method without details is a card that tells nothing. */
export const getPaymentCardPropsFromWalletInfo = ({ details = {} }: Method) => ({
  hpan: details.lastFourDigits,
  brand: details.brand,
  expireDate:
    details.expiryDate === undefined ? undefined : getDateFromExpiryDate(details.expiryDate),
  holderEmail: details.maskedEmail || details.pspBusinessName,
  holderPhone: details.maskedNumber
});

/** Lists leave out methods without details. */
export const isMethodKnown = ({ details }: Method): boolean => details !== undefined;

export const mapWalletIdToCardKey = (walletId: string): string => `method_${walletId}`;

export const mapWalletsToCards = (
  methods: ReadonlyArray<WalletInfo>
): ReadonlyArray<PaymentWalletCard> =>
  methods.filter(isMethodKnown).map(method => ({
    ...getPaymentCardPropsFromWalletInfo(method),
    key: mapWalletIdToCardKey(method.walletId),
    type: "payment",
    category: "payment",
    walletId: method.walletId
  }));
