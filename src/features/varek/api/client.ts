/** The backend of the welfare initiatives. */
import { pathSegment } from "@/api/backend/client";
import { platformOperations } from "@/features/payments/api/operations";
import type { PreferredLanguageEnum } from "@/i18n/preferredLanguage";
import type { Consent } from "./onboarding";
import * as responses from "./responses";

interface Localized {
  readonly "Accept-Language": PreferredLanguageEnum;
}
interface OfInitiative extends Localized {
  readonly initiativeId: string;
}
interface OfPayment {
  readonly trxCode: string;
}

const localized = {
  headers: (params: Localized) => ({ "Accept-Language": params["Accept-Language"] })
};
/** an empty record is sent */
const nothing = { body: () => ({}) };
const theBody = { body: ({ body }: { readonly body: unknown }) => body };

export const createVarekClient = (baseUrl: string) => {
  const { ask, once } = platformOperations(
    baseUrl,
    "/varek",
    ({ bearerAuth }: { readonly bearerAuth: string }) => bearerAuth
  );
  const initiative = ({ initiativeId }: OfInitiative) => `/wallet/${pathSegment(initiativeId)}`;
  const payment = ({ trxCode }: OfPayment) => `/payment/qr-code/${pathSegment(trxCode)}`;
  return {
    getIban: ask(
      "get",
      ({ iban }: Localized & { readonly iban: string }) => `/iban/${pathSegment(iban)}`,
      responses.getIbanDefaultResponses,
      localized
    ),
    getIbanList: ask(
      "get",
      (_: Localized) => "/iban/",
      responses.getIbanListDefaultResponses,
      localized
    ),

    getInitiativeData: ask(
      "get",
      ({ serviceId }: Localized & { readonly serviceId: string }) =>
        `/onboarding/service/${pathSegment(serviceId)}`,
      responses.getInitiativeDataDefaultResponses,
      localized
    ),
    onboardingCitizen: ask(
      "put",
      (_: Localized & { readonly body: { readonly initiativeId: string } }) => "/onboarding/",
      responses.onboardingCitizenDefaultResponses,
      { ...localized, ...theBody }
    ),
    /** An initiative that asks for nothing is joined by it. */
    checkPrerequisites: once(
      "put",
      (_: Localized & { readonly body: { readonly initiativeId: string } }) =>
        "/onboarding/initiative",
      responses.checkPrerequisitesDefaultResponses,
      { ...localized, ...theBody }
    ),
    consentOnboarding: once(
      "put",
      (_: Localized & { readonly body: Consent }) => "/onboarding/consent",
      responses.consentOnboardingDefaultResponses,
      { ...localized, ...theBody }
    ),
    onboardingStatus: ask(
      "get",
      ({ initiativeId }: OfInitiative) => `/onboarding/${pathSegment(initiativeId)}/status`,
      responses.onboardingStatusDefaultResponses,
      localized
    ),

    getTimeline: ask(
      "get",
      ({
        initiativeId
      }: OfInitiative & {
        readonly operationType?: string;
        /** from 0 */
        readonly page?: number;
        readonly size?: number;
      }) => `/timeline/${pathSegment(initiativeId)}`,
      responses.getTimelineDefaultResponses,
      { ...localized, query: ({ operationType, page, size }) => ({ operationType, page, size }) }
    ),
    getTimelineDetail: ask(
      "get",
      ({ initiativeId, operationId }: OfInitiative & { readonly operationId: string }) =>
        `/timeline/${pathSegment(initiativeId)}/${pathSegment(operationId)}`,
      responses.getTimelineDetailDefaultResponses,
      localized
    ),

    getWallet: ask(
      "get",
      (_: Localized) => "/wallet/",
      responses.getWalletDefaultResponses,
      localized
    ),
    getInitiativeBeneficiaryDetail: ask(
      "get",
      (params: OfInitiative) => `${initiative(params)}/detail`,
      responses.getInitiativeBeneficiaryDetailDefaultResponses,
      localized
    ),
    getWalletDetail: ask("get", initiative, responses.getWalletDetailDefaultResponses, localized),
    getWalletStatus: ask(
      "get",
      (params: OfInitiative) => `${initiative(params)}/status`,
      responses.getWalletStatusDefaultResponses,
      localized
    ),
    unsubscribe: once(
      "delete",
      (params: OfInitiative) => `${initiative(params)}/unsubscribe`,
      responses.unsubscribeDefaultResponses,
      localized
    ),

    enrollIban: ask(
      "put",
      (
        params: OfInitiative & {
          readonly body: { readonly iban: string; readonly description: string };
        }
      ) => `${initiative(params)}/iban`,
      responses.enrollIbanDefaultResponses,
      { ...localized, ...theBody }
    ),
    enrollInstrument: once(
      "put",
      (params: OfInitiative & { readonly idWallet: string }) =>
        `${initiative(params)}/instruments/${pathSegment(params.idWallet)}`,
      responses.enrollInstrumentDefaultResponses,
      { ...localized, ...nothing }
    ),
    getInstrumentList: ask(
      "get",
      (params: OfInitiative) => `${initiative(params)}/instruments`,
      responses.getInstrumentListDefaultResponses,
      localized
    ),
    deleteInstrument: once(
      "delete",
      (params: OfInitiative & { readonly instrumentId: string }) =>
        `${initiative(params)}/instruments/${pathSegment(params.instrumentId)}`,
      responses.deleteInstrumentDefaultResponses,
      localized
    ),
    getInitiativesWithInstrument: ask(
      "get",
      ({ idWallet }: Localized & { readonly idWallet: string }) =>
        `/wallet/instrument/${pathSegment(idWallet)}/initiatives`,
      responses.getInitiativesWithInstrumentDefaultResponses,
      localized
    ),

    getVarekCodeStatus: ask(
      "get",
      () => "/wallet/code/status",
      responses.getVarekCodeStatusDefaultResponses
    ),
    generateCode: once(
      "post",
      (_: { readonly body: { readonly initiativeId?: string } }) => "/wallet/code/generate",
      responses.generateCodeDefaultResponses,
      theBody
    ),
    enrollInstrumentCode: once(
      "put",
      (params: OfInitiative) => `${initiative(params)}/code/instruments`,
      responses.enrollInstrumentCodeDefaultResponses,
      { ...localized, ...nothing }
    ),

    putPreAuthPayment: ask(
      "put",
      (params: OfPayment) => `${payment(params)}/relate-user`,
      responses.putPreAuthPaymentDefaultResponses,
      nothing
    ),
    putAuthPayment: once(
      "put",
      (params: OfPayment) => `${payment(params)}/authorize`,
      responses.putAuthPaymentDefaultResponses,
      nothing
    ),
    deletePayment: once("delete", payment, responses.deletePaymentDefaultResponses),
    createBarCodeTransaction: once(
      "post",
      (_: { readonly body: { readonly initiativeId: string } }) => "/payment/bar-code",
      responses.createBarCodeTransactionDefaultResponses,
      theBody
    )
  };
};
export type VarekClient = ReturnType<typeof createVarekClient>;
