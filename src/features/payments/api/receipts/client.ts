/** The receipts of paid notices. */
import { pathSegment } from "@/api/backend/client";
import { platformOperations } from "@/features/payments/api/operations";
import { AppInfo, NoticeDetailResponse, NoticeListWrapResponse, ProblemJson } from "./records";

const failures = { 401: "empty", 404: ProblemJson, 429: "empty", 500: ProblemJson } as const;

export const disablePaidNoticeDefaultResponses = { 200: "empty", ...failures } as const;
export const getPaidNoticesDefaultResponses = { 200: NoticeListWrapResponse, ...failures } as const;
export const getPaidNoticeDetailDefaultResponses = {
  200: NoticeDetailResponse,
  ...failures
} as const;
export const generatePDFDefaultResponses = {
  200: "bytes",
  422: ProblemJson,
  ...failures
} as const;
export const healthCheckDefaultResponses = {
  200: AppInfo,
  400: ProblemJson,
  401: "empty",
  403: "empty",
  429: "empty",
  500: ProblemJson
} as const;

interface RequestId {
  readonly "X-Request-Id"?: string;
}
interface EventId extends RequestId {
  readonly "event-id": string;
}
interface Page extends RequestId {
  /** as the page before told it in a header of this name */
  readonly "x-continuation-token"?: string;
  readonly size?: number;
  readonly is_payer?: string;
  readonly is_debtor?: string;
  readonly orderby?: string;
  readonly ordering?: string;
}

const requestId = {
  headers: (params: RequestId) => ({ "X-Request-Id": params["X-Request-Id"] })
};
const pathOf = (params: EventId) => `/paids/${pathSegment(params["event-id"])}`;

export const createTransactionClient = (baseUrl: string) => {
  const { ask, once } = platformOperations(
    baseUrl,
    "/bizevents/notices-service-jwt/v1",
    (params: { readonly Authorization: string }) => params.Authorization
  );
  return {
    disablePaidNotice: once(
      "post",
      (params: EventId) => `${pathOf(params)}/disable`,
      disablePaidNoticeDefaultResponses,
      { ...requestId, body: () => ({}) }
    ),
    getPaidNotices: ask("get", (_: Page) => "/paids", getPaidNoticesDefaultResponses, {
      query: ({ size, is_payer, is_debtor, orderby, ordering }) => ({
        size,
        is_payer,
        is_debtor,
        orderby,
        ordering
      }),
      headers: params => ({
        ...requestId.headers(params),
        "x-continuation-token": params["x-continuation-token"]
      })
    }),
    getPaidNoticeDetail: ask("get", pathOf, getPaidNoticeDetailDefaultResponses, requestId),
    generatePDF: ask(
      "get",
      (params: EventId) => `${pathOf(params)}/pdf`,
      generatePDFDefaultResponses,
      requestId
    ),
    healthCheck: ask("get", () => "/info", healthCheckDefaultResponses)
  };
};
export type TransactionClient = ReturnType<typeof createTransactionClient>;
