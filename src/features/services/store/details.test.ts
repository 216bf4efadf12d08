import type { Action } from "@reduxjs/toolkit";
import type { ServicePublic } from "@/api/backend/services";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import { dodUnsubscribe } from "@/features/bonus/store/dodActions";
import { korvelActivationUpsert } from "@/features/korvel/store/korvelActions";
import {
  isServicePreferenceMissedSelector,
  servicePreferenceResponseSuccessSelector
} from "./details";
import {
  loadServiceDetail,
  loadServicePreference,
  type ServicePreferenceValue,
  upsertServicePreference
} from "./detailsActions";

const id = "s";
const record = loadServiceDetail.success({
  service_id: id,
  service_metadata: { scope: "NATIONAL", category: "SPECIAL", custom_special_flow: "korvel" }
} as ServicePublic);
const open = (service = id) => loadServicePreference.request(service);
const read = (inbox: boolean, settings_version: number) => {
  const value = { inbox, settings_version } as ServicePreferenceValue;
  return loadServicePreference.success({ id, kind: "success", value });
};
const switched = korvelActivationUpsert.success;
const withoutPush = { inbox: true, push: false, settings_version: 1 } as ServicePreferenceValue;
const change = upsertServicePreference.request({ id, ...withoutPush });
const saved = upsertServicePreference.success({ id, kind: "success", value: withoutPush });

it.each<[string, ReadonlyArray<Action>, boolean, boolean]>([
  [
    "the state between two switches",
    [record, open(), read(true, 0), switched(false), read(true, 0), switched(true), read(false, 1)],
    true,
    true
  ],
  [
    "a switch on another phone, after another service was looked at",
    [record, open(), read(false, 0), switched(true), open("other"), open(), read(false, 2)],
    false,
    false
  ],
  [
    "a switch on another phone, after one that was made elsewhere in the app",
    [record, switched(true), open(), read(true, 1), read(false, 2)],
    false,
    false
  ],
  [
    "the former state, before the service's own record",
    [switched(true), open(), read(false, 0), record],
    true,
    true
  ],
  [
    "a change of its channels that was saved meanwhile",
    [record, open(), read(true, 0), change, switched(false), saved],
    false,
    true
  ],
  [
    "the former state, after another service was switched, too",
    [record, switched(false), dodUnsubscribe.success(), open(), read(true, 0)],
    false,
    true
  ]
])("what is read after a switch: %s", (_, actions, isOn, isMissed) => {
  const state = actions.reduce<GlobalState>(rootReducer, rootReducer(undefined, { type: "" }));
  expect(servicePreferenceResponseSuccessSelector(state, id)?.value.inbox).toBe(isOn);
  expect(isServicePreferenceMissedSelector(state, id)).toBe(isMissed);
});
