/** What the screens of the checkout and its analytics share. */
import { makerWebsite, zelvoWebSiteUrl } from "@/app/config";
import { WalletPaymentStepEnum } from "./store/checkoutActions";

/** as analytics calls them */
export const WalletPaymentStepScreenNames: Readonly<Record<number, string>> = {
  [WalletPaymentStepEnum.PICK_PAYMENT_METHOD]: "PICK_PAYMENT_METHOD",
  [WalletPaymentStepEnum.PICK_PSP]: "PICK_PSP",
  [WalletPaymentStepEnum.CONFIRM_TRANSACTION]: "CONFIRM_TRANSACTION"
};

export const getPaymentPhaseFromStep = (
  step: number | undefined
): "verifica" | "attiva" | "pagamento" => {
  switch (step) {
    case WalletPaymentStepEnum.PICK_PAYMENT_METHOD:
    case WalletPaymentStepEnum.PICK_PSP:
      return "attiva";
    case WalletPaymentStepEnum.CONFIRM_TRANSACTION:
      return "pagamento";
    default:
      return "verifica";
  }
};

/** Only its digits, however they were grouped. */
export const trimAndLimitValue = (value: string, maxLength: number): string =>
  value.replace(/\D/g, "").slice(0, maxLength);

export const WALLET_PAYMENT_TERMS_AND_CONDITIONS_URL = `${makerWebsite}/it/prestatori-servizi-di-pagamento/elenco-PSP-attivi/`;
/** where else a notice can be paid */
export const WALLET_PAYMENT_SHOW_OTHER_CHANNELS_URL = `${makerWebsite}/it/cittadini/dove-pagare/`;
/** @public */
export const WALLET_PAYMENT_FEEDBACK_URL = `${zelvoWebSiteUrl}/diccilatua/ces-pagamento`;
