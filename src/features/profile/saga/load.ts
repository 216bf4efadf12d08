import { profileLoadFailure, profileLoadSuccess } from "@/features/profile/store/profileActions";
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";

/** Gives the profile, or nothing when the load failed. */
export function* loadProfile(session: Session) {
  const answer = yield* request(session, () => session.client.getProfile({}), {
    answers: { 200: profileLoadSuccess },
    failure: profileLoadFailure
  });
  return answer && profileLoadSuccess.match(answer) ? answer.payload : undefined;
}
