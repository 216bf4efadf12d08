/** Names the failures of a request alike, whatever the runtime's fetch calls them. */

const CONNECTION_FAILURE =
  /^(?:fetch failed|failed to fetch|load failed|network request failed|networkerror)/i;

export const abortedFailure = (cause?: unknown): Error =>
  Object.assign(new Error("The request was aborted", { cause }), { name: "Aborted" });

export const connectionFailure = (cause?: unknown): Error =>
  Object.assign(new Error("The server could not be reached", { cause }), {
    name: "Network request failed"
  });

export const requestFailure = (error: unknown, signal?: AbortSignal | null): unknown => {
  // by shape: a runtime's own errors may come from another realm than this one's `Error`
  const { name, message } = Object(error) as Partial<Error>;
  if (signal?.aborted || name === "AbortError") {
    return abortedFailure(error);
  }
  return CONNECTION_FAILURE.test(message ?? "") ? connectionFailure(error) : error;
};
