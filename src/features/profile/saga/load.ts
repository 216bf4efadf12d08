import * as E from "fp-ts/Either";
import { call, put, select, take } from "typed-redux-saga";
import type { InitializedProfile } from "@/api/backend/profile";
import { isSpreading } from "@/core/dates";
import * as pot from "@/core/pot";
import { profileSelector } from "@/features/profile/store/profile";
import {
  profileLoadFailure,
  profileLoadRequest,
  profileLoadSuccess
} from "@/features/profile/store/profileActions";
import { outcome } from "@/session/saga/request";
import type { Session } from "@/session/session";

/** Asks for the profile ahead of its use by `loadAskedProfile`. Gives nothing when that failed. */
export const askForProfile = ({ client }: Session) =>
  client.getProfile({}).then(
    answer => (E.isRight(answer) && answer.right.status === 200 ? answer.right.value : undefined),
    () => undefined
  );

/** A profile that has yet to be created bears the number of its first version. */
const versionOf = ({ has_profile, version }: InitializedProfile) => (has_profile ? version : -1);

/**
 * Not all of the backend knows of a change at once, and some may still tell what the profile was before it. If a minute
 * passes and nothing else is told, it was deleted and made anew: its versions begin again.
 */
const newest = (session: Session, held: InitializedProfile, read: InitializedProfile) => {
  const than = versionOf(held);
  if (versionOf(read) >= than) {
    session.olderProfile = undefined;
    return read;
  }
  if (session.olderProfile?.than !== than) {
    session.olderProfile = { than, since: Date.now() };
  }
  return isSpreading(session.olderProfile.since) ? held : read;
};

/** Gives the profile, or nothing when the load failed. */
export function* loadProfile(session: Session) {
  const answer = yield* outcome(session, () => session.client.getProfile({}), {
    answers: { 200: profileLoadSuccess },
    failure: profileLoadFailure
  });
  if (!profileLoadSuccess.match(answer)) {
    yield* put(answer);
    return undefined;
  }
  const held = pot.toUndefined(yield* select(profileSelector));
  const profile = held ? newest(session, held, answer.payload) : answer.payload;
  yield* put(profileLoadSuccess(profile));
  return profile;
}

/** The same with what `askForProfile` brings, unless the citizen has changed the profile since. */
export function* loadAskedProfile(asked: ReturnType<typeof askForProfile>) {
  const profile = yield* call(() => asked);
  const held = pot.toUndefined(yield* select(profileSelector));
  if (profile && (!held || versionOf(profile) >= versionOf(held))) {
    yield* put(profileLoadSuccess(profile));
    return profile;
  }
  // behind the updates that run or wait
  yield* put(profileLoadRequest());
  const answer = yield* take([profileLoadSuccess, profileLoadFailure]);
  return profileLoadSuccess.match(answer) ? answer.payload : undefined;
}
