/*
 * Checks the precondition reducer as a full table of states against events, then the selector that
 * asks for an app update. Each state is built once with its own constructor, and each event is
 * applied to it on its own, not after the one before. A cell names the state expected next, or is
 * left undefined where the event must change nothing.
 */
import * as O from "fp-ts/Option";
import type { GlobalState } from "@/app/root/state";
import {
  type MessagePreconditionStatus,
  preconditionReducer,
  preconditionsRequireAppUpdateSelector,
  toErrorMPS,
  toIdleMPS,
  toLoadingContentMPS,
  toRetrievingDataMPS,
  toScheduledMPS,
  toShownMPS,
  toUpdateRequiredMPS
} from "./preconditions";
import {
  errorPreconditionStatusAction,
  idlePreconditionStatusAction,
  loadingContentPreconditionStatusAction,
  retrievingDataPreconditionStatusAction,
  scheduledPreconditionStatusAction,
  shownPreconditionStatusAction,
  toErrorPayload,
  toIdlePayload,
  toLoadingContentPayload,
  toRetrievingDataPayload,
  toScheduledPayload,
  toShownPayload,
  toUpdateRequiredPayload,
  updateRequiredPreconditionStatusAction
} from "./preconditionsActions";

const content = { title: "Read this", markdown: "first" } as Parameters<
  typeof toLoadingContentPayload
>[0];
/**
 * Only the scheduling event carries the second pair, so a result shows whether the id and tag come
 * from the state or from the event.
 */
const [old, recent] = [
  ["m", "KORVEL"],
  ["other", "GENERIC"]
] as const;

const idle = toIdleMPS();
const scheduled = toScheduledMPS(...old);
const retrieving = toRetrievingDataMPS(...old);
const loading = toLoadingContentMPS(...old, content);
const shown = toShownMPS(...old, content);
const update = toUpdateRequiredMPS();
const failed = toErrorMPS(...old, "first");

const events = [
  scheduledPreconditionStatusAction(toScheduledPayload(...recent)),
  retrievingDataPreconditionStatusAction(toRetrievingDataPayload()),
  loadingContentPreconditionStatusAction(toLoadingContentPayload(content)),
  shownPreconditionStatusAction(toShownPayload()),
  updateRequiredPreconditionStatusAction(toUpdateRequiredPayload()),
  errorPreconditionStatusAction(toErrorPayload("second")),
  idlePreconditionStatusAction(toIdlePayload())
];
/**
 * The id and tag stay those of the state, while the reason is the event's: "second", not the
 * "first" that the failed state holds.
 */
const failedAgain = toErrorMPS(...old, "second");
const no = undefined;

/**
 * The starting state comes first, then one cell for each of the seven events; a new event needs a
 * new column in every row.
 */
type Row = [MessagePreconditionStatus, ...ReadonlyArray<MessagePreconditionStatus | undefined>];

/** a column for each event, in their order */
it.each<Row>([
  [idle, toScheduledMPS(...recent), no, no, no, no, no, no],
  [scheduled, no, retrieving, no, no, update, no, no],
  [retrieving, no, no, loading, no, no, failedAgain, idle],
  [loading, no, no, no, shown, no, failedAgain, idle],
  [shown, no, no, no, no, no, no, idle],
  [update, no, no, no, no, no, no, idle],
  [failed, no, retrieving, no, no, no, no, idle]
])("from %j only the expected events lead on", (state, ...next) => {
  const reached = events.map(event => preconditionReducer(state, event));
  expect(reached).toEqual(next.map(expected => expected ?? state));
  // Equality alone would let a copy pass, so an ignored event must return the very same object.
  // From idle, only the first result may be a different one.
  expect(reached.map(result => result === state)).toEqual(next.map(expected => !expected));
});

// The last row has the tag that doesn't depend on this minimum, so even 99.0.0 asks for nothing.
it.each([
  ["KORVEL", "99.0.0", true],
  ["KORVEL", "1.0.0", false],
  ["GENERIC", "99.0.0", false]
])(
  "a message (%s) whose notifications need version %s asks for an update: %s",
  (tag, version, isAsked) => {
    const korvel = { min_app_version: { android: version, ios: version } };
    const state = {
      backendStatus: { status: O.some({ config: { korvel } }) },
      entities: { messages: { precondition: toScheduledMPS("m", tag) } }
    } as unknown as GlobalState; // the selector reads these branches only
    expect(preconditionsRequireAppUpdateSelector(state)).toBe(isAsked);
  }
);
