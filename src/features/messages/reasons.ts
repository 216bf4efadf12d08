/** Failures in the few words that the state and the analytics keep. */
import { getNetworkError, getNetworkErrorMessage } from "@/core/errors";

export const errorToReason = (error: Error): string => error.message;

/** "timeout" once every attempt of a request has failed */
export const unknownToReason = (thrown: unknown): string =>
  getNetworkErrorMessage(getNetworkError(thrown));
