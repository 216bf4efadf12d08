import { useFailure } from "./useFailure";
import { useRetryOnReturn } from "./useRetryOnReturn";

/** `useFailure` for what no source stands for: what has failed is also asked for after each return. */
export const useFailedLoad = <Failure>(failure: Failure, isLoading: boolean, load: () => void) => {
  useRetryOnReturn(Boolean(failure), load);
  return useFailure(failure, isLoading, load);
};
