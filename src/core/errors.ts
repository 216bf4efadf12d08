/** Whatever was thrown, in the few shapes that state and analytics keep. */
import { MaxRetries } from "@/core/http/fetch";

export type NetworkError =
  { readonly kind: "timeout" } | { readonly kind: "generic"; readonly value: Error };

/** also true of an error that another realm made, as a runtime's own may be */
const isError = (value: unknown): value is Error =>
  value instanceof Error || Object.prototype.toString.call(value) === "[object Error]";

export const getError = (value: unknown): Error =>
  isError(value) ? value : new Error(typeof value === "string" ? value : "unknown");

export const getGenericError = (value: Error): NetworkError => ({ kind: "generic", value });
export const getTimeoutError = (): NetworkError => ({ kind: "timeout" });

export const getNetworkError = (value: unknown): NetworkError =>
  (isError(value) ? value.message : value) === MaxRetries
    ? getTimeoutError()
    : getGenericError(getError(value));

/** What a request that failed ends in: `failure: failed(loadThings.failure)`. */
export const failed =
  <A>(failure: (error: NetworkError) => A) =>
  (error: Error): A =>
    failure(getNetworkError(error));

export const isTimeoutError = (error: NetworkError): boolean => error.kind === "timeout";

export const getNetworkErrorMessage = (error: NetworkError): string =>
  error.kind === "timeout" ? "timeout" : error.value.message;

export const getErrorFromNetworkError = (error: NetworkError): Error =>
  error.kind === "timeout" ? new Error("Timeout Error") : error.value;

export const convertUnknownToError = (value: unknown): Error =>
  isError(value) ? value : new Error(String(value));

/** A message list that failed to load, with the filter that it was asked for. */
export interface MessagesFailure {
  readonly error: Error;
  readonly filter: { readonly getArchived?: boolean };
}

const isMessagesFailure = (value: unknown): value is MessagesFailure =>
  typeof value === "object" && value !== null && "error" in value && "filter" in value;

export const convertUnknownToMessagesFailure = (value: unknown): MessagesFailure =>
  isMessagesFailure(value) ? value : { error: convertUnknownToError(value), filter: {} };
