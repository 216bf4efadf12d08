import * as E from "fp-ts/Either";
import * as O from "fp-ts/Option";
import { ProblemJson } from "@/api/backend/problem";
import { getNetworkErrorMessage, type NetworkError } from "@/core/errors";

/** Why the backend refused a request for a signature: the worker puts the answer's problem into the message. */
export const problemOf = (error: NetworkError): ProblemJson | undefined =>
  O.toUndefined(
    O.fromEither(
      E.chainW(ProblemJson.decode)(
        E.tryCatch((): unknown => JSON.parse(getNetworkErrorMessage(error)), String)
      )
    )
  );
