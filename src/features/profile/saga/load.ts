import { profileLoadFailure, profileLoadSuccess } from "@/features/profile/store/profileActions";
import { isUnauthorized } from "@/session/saga/refreshApiCall";
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";

const ask = ({ client }: Session) => client.getProfile({});

/** For who can use it only after another answer. Nothing when it failed: whoever then needs it asks again. */
export const askForProfile = (session: Session) =>
  ask(session).then(
    answer => (isUnauthorized(answer) ? undefined : answer),
    () => undefined
  );

/** Gives the profile, or nothing when the load failed. */
export function* loadProfile(session: Session, early?: ReturnType<typeof askForProfile>) {
  const answer = yield* request(session, async () => (await early) ?? ask(session), {
    answers: { 200: profileLoadSuccess },
    failure: profileLoadFailure
  });
  return answer && profileLoadSuccess.match(answer) ? answer.payload : undefined;
}
