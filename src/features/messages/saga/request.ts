/** How the workers of the messages ask the backend: what fails is recorded, what expired is repeated. */
import type { Action } from "@reduxjs/toolkit";
import { isRecord } from "@/core/collections";
import { getNetworkError, getNetworkErrorMessage } from "@/core/errors";
import type { DecodedResponse } from "@/core/http/request";
import type { Ask } from "@/session/saga/refreshApiCall";
import * as backend from "@/session/saga/request";
import type { Session } from "@/session/session";

/** "timeout" once every attempt of a request has failed */
export const unknownToReason = (thrown: unknown): string =>
  getNetworkErrorMessage(getNetworkError(thrown));

const titleOf = (problem: unknown) =>
  isRecord(problem) && typeof problem.title === "string" ? problem.title : undefined;

const reason = ({ status, value }: DecodedResponse) =>
  (status === 500 && titleOf(value)) || "UNKNOWN";

interface Outcomes<R extends DecodedResponse>
  extends Pick<backend.Outcomes<R>, "answers" | "ifLost" | "endsWithSession"> {
  readonly failure: (error: Error) => Action;
  /** records why the request failed */
  readonly track: (reason: string) => void;
}

export function* request<R extends DecodedResponse>(
  session: Session,
  action: Action,
  ask: Ask<R>,
  { failure, track, ...meanings }: Outcomes<R>
) {
  yield* backend.request(session, ask, {
    ...meanings,
    failure: error => {
      track(unknownToReason(error));
      return failure(error);
    },
    reason,
    repeat: action
  });
}
