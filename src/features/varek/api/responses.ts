/** Which statuses each operation of the backend expects, and what comes with them. */
import type * as t from "io-ts";
import {
  IbanErrorDTO,
  InitiativeErrorDTO,
  OnboardingErrorDTO,
  PaymentInstrumentErrorDTO,
  TimelineErrorDTO,
  TransactionErrorDTO,
  WalletErrorDTO
} from "./errors";
import { IbanDTO, IbanListDTO } from "./iban";
import { InitiativesWithInstrumentDTO, InstrumentListDTO } from "./instruments";
import { InitiativeDataDTO, OnboardingStatusDTO, RequiredCriteriaDTO } from "./onboarding";
import {
  AuthPaymentResponseDTO,
  CheckEnrollmentDTO,
  GenerateCodeRespDTO,
  TransactionBarCodeResponse
} from "./payments";
import { InitiativeDetailDTO } from "./rules";
import { OperationDTO, TimelineDTO } from "./timeline";
import { InitiativeDTO, WalletDTO, WalletStatusDTO } from "./wallet";

const errors = <E extends t.Mixed, S extends number>(error: E, ...statuses: ReadonlyArray<S>) =>
  Object.fromEntries(statuses.map(status => [status, error])) as { readonly [K in S]: E };

/** Any operation may be refused so; `statuses` are those that it adds. */
const refusals = <E extends t.Mixed, S extends number = never>(
  error: E,
  ...statuses: ReadonlyArray<S>
) => ({ 401: "empty", ...errors<E, 429 | 500 | S>(error, 429, 500, ...statuses) }) as const;

// accounts
export const getIbanDefaultResponses = { 200: IbanDTO, ...refusals(IbanErrorDTO, 404) } as const;
export const getIbanListDefaultResponses = { 200: IbanListDTO, ...refusals(IbanErrorDTO) } as const;

// joining
export const getInitiativeDataDefaultResponses = {
  200: InitiativeDataDTO,
  ...refusals(InitiativeErrorDTO, 400, 404)
} as const;
export const onboardingCitizenDefaultResponses = {
  204: "empty",
  ...refusals(OnboardingErrorDTO, 400, 403, 404)
} as const;
export const checkPrerequisitesDefaultResponses = {
  200: RequiredCriteriaDTO,
  /** nothing is required */
  202: "empty",
  ...refusals(OnboardingErrorDTO, 400, 403, 404)
} as const;
export const consentOnboardingDefaultResponses = {
  202: "empty",
  ...refusals(OnboardingErrorDTO, 400, 403, 404)
} as const;
export const onboardingStatusDefaultResponses = {
  200: OnboardingStatusDTO,
  ...refusals(OnboardingErrorDTO, 400, 404)
} as const;

// what happened
export const getTimelineDefaultResponses = {
  200: TimelineDTO,
  ...refusals(TimelineErrorDTO, 400, 404)
} as const;
export const getTimelineDetailDefaultResponses = {
  200: OperationDTO,
  ...refusals(TimelineErrorDTO, 404)
} as const;

// initiatives
export const getWalletDefaultResponses = { 200: WalletDTO, ...refusals(WalletErrorDTO) } as const;
export const getInitiativeBeneficiaryDetailDefaultResponses = {
  200: InitiativeDetailDTO,
  ...refusals(InitiativeErrorDTO, 404)
} as const;
export const getWalletDetailDefaultResponses = {
  200: InitiativeDTO,
  ...refusals(WalletErrorDTO, 404)
} as const;
export const getWalletStatusDefaultResponses = {
  200: WalletStatusDTO,
  ...refusals(WalletErrorDTO, 400, 404)
} as const;
export const unsubscribeDefaultResponses = {
  204: "empty",
  ...refusals(WalletErrorDTO, 400, 404)
} as const;

// what pays for them
export const enrollIbanDefaultResponses = {
  200: "empty",
  ...refusals(WalletErrorDTO, 400, 403)
} as const;
export const enrollInstrumentDefaultResponses = {
  200: "empty",
  ...refusals(WalletErrorDTO, 400, 403, 404)
} as const;
export const getInstrumentListDefaultResponses = {
  200: InstrumentListDTO,
  ...refusals(PaymentInstrumentErrorDTO)
} as const;
export const deleteInstrumentDefaultResponses = enrollInstrumentDefaultResponses;
export const getInitiativesWithInstrumentDefaultResponses = {
  200: InitiativesWithInstrumentDTO,
  ...refusals(WalletErrorDTO, 404)
} as const;

// the payment code
export const getVarekCodeStatusDefaultResponses = {
  200: CheckEnrollmentDTO,
  ...refusals(PaymentInstrumentErrorDTO)
} as const;
export const generateCodeDefaultResponses = {
  200: GenerateCodeRespDTO,
  ...refusals(PaymentInstrumentErrorDTO, 400, 403, 404)
} as const;
export const enrollInstrumentCodeDefaultResponses = {
  200: "empty",
  ...refusals(WalletErrorDTO, 400, 404)
} as const;

// at a merchant's
export const putPreAuthPaymentDefaultResponses = {
  200: AuthPaymentResponseDTO,
  ...refusals(TransactionErrorDTO, 400, 403, 404)
} as const;
export const putAuthPaymentDefaultResponses = putPreAuthPaymentDefaultResponses;
export const deletePaymentDefaultResponses = {
  200: "empty",
  ...refusals(TransactionErrorDTO, 400, 403, 404)
} as const;
export const createBarCodeTransactionDefaultResponses = {
  201: TransactionBarCodeResponse,
  ...refusals(TransactionErrorDTO, 400, 403, 404)
} as const;
