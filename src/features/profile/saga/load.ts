import * as E from "fp-ts/Either";
import { call, put, select, take } from "typed-redux-saga";
import * as pot from "@/core/pot";
import { profileSelector } from "@/features/profile/store/profile";
import {
  profileLoadFailure,
  profileLoadRequest,
  profileLoadSuccess
} from "@/features/profile/store/profileActions";
import { request } from "@/session/saga/request";
import type { Session } from "@/session/session";

/** For who can use it only after another answer. Nothing when it failed, which says nothing of the next try. */
export const askForProfile = ({ client }: Session) =>
  client.getProfile({}).then(
    answer => (E.isRight(answer) && answer.right.status === 200 ? answer.right.value : undefined),
    () => undefined
  );

/** Gives the profile, or nothing when the load failed. */
export function* loadProfile(session: Session) {
  const answer = yield* request(session, () => session.client.getProfile({}), {
    answers: { 200: profileLoadSuccess },
    failure: profileLoadFailure
  });
  return profileLoadSuccess.match(answer) ? answer.payload : undefined;
}

/** The same with what was asked for before, unless the citizen has changed the profile since. */
export function* loadAskedProfile(asked: ReturnType<typeof askForProfile>) {
  const profile = yield* call(() => asked);
  const held = pot.toUndefined(yield* select(profileSelector));
  if (profile && profile.version >= (held?.version ?? 0)) {
    yield* put(profileLoadSuccess(profile));
    return profile;
  }
  // behind the updates that run or wait
  yield* put(profileLoadRequest());
  const answer = yield* take([profileLoadSuccess, profileLoadFailure]);
  return profileLoadSuccess.match(answer) ? answer.payload : undefined;
}
