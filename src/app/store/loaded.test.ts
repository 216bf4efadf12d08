import { type Action, createAction } from "@reduxjs/toolkit";
import { asyncAction } from "@/core/actions";
import * as pot from "@/core/pot";
import { remoteError, remoteLoading, remoteReady, remoteUndefined } from "@/core/remoteValue";
import { loadedBy, never, remoteLoadedBy, withLoaded } from "./loaded";

interface Page {
  readonly of: string;
  readonly rows: ReadonlyArray<number>;
}
const load = asyncAction("LOAD")<string, Page, string>();
const left = createAction("LEFT");
const page = (...rows: ReadonlyArray<number>): Page => ({ of: "a", rows });

const emptiedBy = [left];
const same = loadedBy(load, { emptiedBy });
const another = loadedBy(load, { emptiedBy, isKept: never });
const ofOne = loadedBy(load, { emptiedBy, isKept: (held, asked) => held.of === asked });
const rows = loadedBy(load, {
  read: (answer, held: ReadonlyArray<number> = []) => [...held, ...answer.rows]
});
const remote = remoteLoadedBy(load, { emptiedBy, read: answer => answer.rows.length });

const success = load.success(page(1));
it.each<[string, (state: undefined, action: Action) => unknown, ReadonlyArray<Action>, unknown]>([
  ["shows on while it loads again", same, [success, load.request("b")], pot.someLoading(page(1))],
  ["outlasts a failure", same, [success, load.failure("no")], pot.someError(page(1), "no")],
  ["is forgotten before another", another, [success, load.request("a")], pot.noneLoading],
  ["stays for its own request", ofOne, [success, load.request("a")], pot.someLoading(page(1))],
  ["goes with any other one", ofOne, [success, load.request("b")], pot.noneLoading],
  ["ends with a cancel", same, [success, load.cancel()], pot.none],
  ["ends with what empties it", same, [success, left()], pot.none],
  ["grows by each page", rows, [success, load.success(page(2, 3))], pot.some([1, 2, 3])],
  ["is what was read", remote, [success], remoteReady(1)],
  ["isn't kept as a remote value", remote, [success, load.request("a")], remoteLoading],
  ["fails as a remote value", remote, [success, load.failure("no")], remoteError("no")],
  ["ends as a remote value", remote, [success, left()], remoteUndefined]
])("what was loaded %s", (_, reducer, actions, expected) => {
  expect(actions.reduce<unknown>(reducer as never, undefined)).toEqual(expected);
});

it("a record changes with what it loads, and only then", () => {
  interface Choice {
    readonly chosen?: string;
    readonly found: pot.Pot<Page, string>;
  }
  const nothing: Choice = { found: pot.none };
  const choice = (state = nothing, action: Action): Choice =>
    load.request.match(action) ? { ...nothing, chosen: action.payload } : state;
  const reducer = withLoaded(choice, { found: loadedBy(load) });

  const asked = [success, load.request("b")].reduce<Choice | undefined>(reducer, undefined);
  expect(asked).toEqual({ chosen: "b", found: pot.noneLoading });
  expect(reducer(asked, left())).toBe(asked);
});
