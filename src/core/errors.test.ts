import {
  convertUnknownToError,
  convertUnknownToMessagesFailure,
  getErrorFromNetworkError,
  getNetworkError,
  getNetworkErrorMessage
} from "@/core/errors";

it.each([
  ["max-retries", "timeout", "Timeout Error"],
  [new Error("max-retries"), "timeout", "Timeout Error"],
  ["retry-aborted", "retry-aborted", "retry-aborted"],
  [new TypeError("no"), "no", "no"],
  [{ message: "no" }, "unknown", "unknown"]
])("reads the failure %p", (failure, message, errorMessage) => {
  const error = getNetworkError(failure);
  expect(getNetworkErrorMessage(error)).toBe(message);
  expect(getErrorFromNetworkError(error).message).toBe(errorMessage);
});

it("makes an error of anything", () => {
  const error = new Error("x");
  expect(convertUnknownToError(error)).toBe(error);
  expect(convertUnknownToError(42).message).toBe("42");
  const failure = { error, filter: { getArchived: true } };
  expect(convertUnknownToMessagesFailure(failure)).toBe(failure);
  expect(convertUnknownToMessagesFailure(error)).toEqual({ error, filter: {} });
});
