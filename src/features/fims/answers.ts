/** How the answers of provider and sites are read. */
import type { HttpClientResponse } from "@/platform/types";

type Success = Extract<HttpClientResponse, { type: "success" }>;
type Failure = Extract<HttpClientResponse, { type: "failure" }>;

export const foldNativeHttpClientResponse =
  <A, B>(onSuccess: (response: Success) => A, onFailure: (response: Failure) => B) =>
  (response: HttpClientResponse): A | B =>
    response.type === "success" ? onSuccess(response) : onFailure(response);

export const isRedirect = (status: number): boolean => status >= 300 && status < 400;

export const isValidRedirectResponse = (response: HttpClientResponse): boolean =>
  response.type === "success" &&
  isRedirect(response.status) &&
  (response.headers.location ?? "").trim() !== "";

/** Where a browser would go from `base`. */
export const extractValidRedirect = (
  response: HttpClientResponse,
  base: string
): string | undefined => {
  const { location = "" } = response.headers;
  return isValidRedirectResponse(response) && URL.canParse(location, base)
    ? new URL(location, base).href
    : undefined;
};

export const isFastLoginFailure = (response: HttpClientResponse): boolean =>
  response.type === "failure" && response.code === 401;

/** All that was answered, but for the headers: for the screen in debug mode. */
export const formatHttpClientResponseForDebug = foldNativeHttpClientResponse(
  ({ type, status, body }) => [type, status, body].join(", "),
  ({ type, code, message }) => [type, code, message].join(", ")
);

/** What may leave the phone of it. */
export const formatHttpClientResponseForMixPanel = foldNativeHttpClientResponse(
  ({ status }) => `status ${status}`,
  ({ code }) => `status ${code}`
);
