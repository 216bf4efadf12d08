/** Pages outside the app that more than one feature may open. */
import { zelvoWebSiteUrl } from "@/app/config";

export const euCovidCertificateUrl = "https://www.dgc.gov.it";
export const dpr28Dec2000Url =
  "https://www.normattiva.it/uri-res/N2Ls?urn:nir:presidente.repubblica:decreto:2000-12-28;445";
export const zelvoSuppliersUrl = `${zelvoWebSiteUrl}/app-content/fornitori`;
export const acceptedPaymentMethodsFaqUrl = `${zelvoWebSiteUrl}/faq/#metodi-di-pagamento`;
export const paymentsFaqUrl = `${zelvoWebSiteUrl}/faq/#pagamenti`;
