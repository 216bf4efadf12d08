/** Pages outside the app that more than one feature may open. */
import { website } from "@/app/config";

export const euCovidCertificateUrl = "https://www.dgc.gov.it";
export const dpr28Dec2000Url =
  "https://www.normattiva.it/uri-res/N2Ls?urn:nir:presidente.repubblica:decreto:2000-12-28;445";
export const zelvoSuppliersUrl = `${website}/app-content/fornitori`;
export const acceptedPaymentMethodsFaqUrl = `${website}/faq/#metodi-di-pagamento`;
