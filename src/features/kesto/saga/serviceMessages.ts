/** Finds out whether the service may write to the citizen, and lets it. */
import type { Action } from "@reduxjs/toolkit";
import { put, select, take } from "typed-redux-saga";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import { kestoMetadataRequest, kestoServiceMessages } from "@/features/kesto/store/kestoActions";
import {
  kestoMetadataSelector,
  kestoMetadataServiceIdSelector
} from "@/features/kesto/store/signatureRequest";
import {
  isErrorServicePreferenceSelector,
  servicePreferencePotSelector,
  servicePreferenceResponseSuccessSelector
} from "@/features/services/store/details";
import {
  loadServicePreference,
  upsertServicePreference
} from "@/features/services/store/detailsActions";

function* askAndWait(
  question: Action,
  answerSelector: (state: GlobalState) => pot.Pot<unknown, unknown>
) {
  yield* put(question);
  while (pot.isLoadingOrUpdating(yield* select(answerSelector))) {
    yield* take("*");
  }
}

/** Nothing when it isn't known, or another service's has taken its place in the state meanwhile. */
function* preferenceAfter(question: Action, id: string) {
  yield* askAndWait(question, servicePreferencePotSelector);
  return (yield* select(isErrorServicePreferenceSelector, id))
    ? undefined
    : yield* select(servicePreferenceResponseSuccessSelector, id);
}

function* findService() {
  if ((yield* select(kestoMetadataServiceIdSelector)) === undefined) {
    yield* askAndWait(kestoMetadataRequest.request(), kestoMetadataSelector);
  }
  return yield* select(kestoMetadataServiceIdSelector);
}

function* findPreference(turnOn: boolean) {
  const id = yield* findService();
  const found =
    id === undefined ? undefined : yield* preferenceAfter(loadServicePreference.request(id), id);
  return found && turnOn && !found.value.inbox
    ? yield* preferenceAfter(
        upsertServicePreference.request({
          ...found.value,
          id: found.id,
          inbox: true,
          isToldElsewhere: true
        }),
        found.id
      )
    : found;
}

export function* handleServiceMessages({
  payload: { turnOn }
}: ReturnType<typeof kestoServiceMessages.request>) {
  const { success, failure } = kestoServiceMessages;
  const isOn = (yield* findPreference(turnOn))?.value.inbox;
  yield* put(isOn === undefined || (turnOn && !isOn) ? failure() : success(isOn));
}
