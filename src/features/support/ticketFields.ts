/** The fields of a ticket by the desk's own numbers, and the topics that features choose for the citizen. */
import type { ZendeskCategory } from "@/api/content/zendesk";

export const zendeskCategoryId = "1900004702053";
export const zendeskPaymentOrgFiscalCode = "13442126418705";
export const zendeskPaymentNav = "13442200871953";
export const zendeskPaymentFailure = "13442145527057";
export const zendeskPaymentStartOrigin = "13442129971473";
export const zendeskKestoId = "14874226407825";
export const zendeskDeviceAndOSId = "4414316795921";
export const zendeskidentityProviderId = "4414310934673";
export const zendeskCurrentAppVersionId = "4414316660369";
export const zendeskVersionsHistoryId = "4419641151505";

export const zendeskPaymentCategory: ZendeskCategory = {
  value: "pagamenti_tallix",
  description: { "it-IT": "Pagamento tallix", "en-EN": "tallix payment" }
};
export const zendeskPaymentMethodCategory: ZendeskCategory = {
  value: "metodo_di_pagamento",
  description: { "it-IT": "Metodo di pagamento", "en-EN": "Payment method" }
};
export const zendeskKESTOCategory: ZendeskCategory = {
  value: "firma_con_zelvo",
  description: { "it-IT": "Firma con Zelvo", "en-EN": "Firma con Zelvo" }
};
