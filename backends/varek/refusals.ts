/** How the backend refuses: every code belongs to one record, and comes with a status. */
import type { Context, MiddlewareHandler } from "hono";
import type { ContentfulStatusCode } from "hono/utils/http-status";
import {
  InitiativeErrorCodeEnum,
  OnboardingErrorCodeEnum,
  PaymentInstrumentErrorCodeEnum,
  TimelineErrorCodeEnum,
  TransactionErrorCodeEnum,
  WalletErrorCodeEnum
} from "@/features/varek/api/errors";
import type { VarekState } from "./participations";

export const refusalCodes = {
  ...TimelineErrorCodeEnum,
  ...WalletErrorCodeEnum,
  ...PaymentInstrumentErrorCodeEnum,
  ...InitiativeErrorCodeEnum,
  ...OnboardingErrorCodeEnum,
  ...TransactionErrorCodeEnum
};
export type RefusalCode = keyof typeof refusalCodes;

const statuses: ReadonlyArray<readonly [RegExp, ContentfulStatusCode]> = [
  [/TOO_MANY_REQUESTS$/, 429],
  [/(GENERIC|TECHNICAL|CRYPTION)_ERROR$/, 500],
  [/(NOT_FOUND|NOT_ONBOARDED)$/, 404],
  [/(INVALID_REQUEST|INVALID_LOCALE_FORMAT|NOT_VALID)$/, 400]
];

const statusOf = (code: string) => statuses.find(([pattern]) => pattern.test(code))?.[1] ?? 403;

export const refuse = (c: Context, code: RefusalCode, status = statusOf(code)) =>
  c.json({ code, message: `Refused: ${code}` }, status);

/** Plays the chosen refusal wherever it can come: each request knows its codes and, beside 429 and 500, its statuses. */
export const refusable =
  (
    own: VarekState,
    codes: Readonly<Record<string, string>>,
    ...own4xx: ReadonlyArray<ContentfulStatusCode>
  ): MiddlewareHandler =>
  async (c, next) => {
    const { refusal } = own;
    return refusal !== "" && refusal in codes && [429, 500, ...own4xx].includes(statusOf(refusal))
      ? refuse(c, refusal, statusOf(refusal))
      : next();
  };
