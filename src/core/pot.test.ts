import * as O from "fp-ts/Option";
import * as pot from "@/core/pot";

type P = pot.Pot<number, string>;
const none = pot.none;
const noneLoading = pot.noneLoading;
const noneUpdating = pot.noneUpdating(2);
const noneError = pot.noneError("e");
const some = pot.some(1);
const someLoading = pot.someLoading(1);
const someUpdating = pot.someUpdating(1, 2);
const someError = pot.someError(1, "e");
const all: ReadonlyArray<P> = [
  none,
  noneLoading,
  noneUpdating,
  noneError,
  some,
  someLoading,
  someUpdating,
  someError
];

it("tells the kinds apart", () => {
  const holds = (test: (p: P) => boolean) => all.map(p => (test(p) ? "x" : ".")).join("");
  expect({
    isNone: holds(pot.isNone),
    isSome: holds(pot.isSome),
    isLoading: holds(pot.isLoading),
    isUpdating: holds(pot.isUpdating),
    isError: holds(pot.isError),
    isStrictNone: holds(pot.isStrictNone),
    isStrictSome: holds(pot.isStrictSome),
    isStrictSomeError: holds(pot.isStrictSomeError),
    isLoadingOrUpdating: holds(pot.isLoadingOrUpdating),
    isSomeLoadingOrSomeUpdating: holds(pot.isSomeLoadingOrSomeUpdating),
    isSomeOrSomeError: holds(pot.isSomeOrSomeError)
  }).toEqual({
    isNone: "xxxx....",
    isSome: "....xxxx",
    isLoading: ".x...x..",
    isUpdating: "..x...x.",
    isError: "...x...x",
    isStrictNone: "x.......",
    isStrictSome: "....x...",
    isStrictSomeError: ".......x",
    isLoadingOrUpdating: ".xx..xx.",
    isSomeLoadingOrSomeUpdating: ".....xx.",
    isSomeOrSomeError: "....x..x"
  });
  expect([...all, null, "PotNone", {}, { kind: "ready" }].map(pot.isPot)).toEqual([
    ...all.map(() => true),
    false,
    false,
    false,
    false
  ]);
});

it("forgets what was under way, and keeps the value", () => {
  for (const p of all) {
    const isSome = pot.isSome(p);
    expect(pot.toLoading(p)).toEqual(isSome ? someLoading : noneLoading);
    expect(pot.toUpdating(p, 3)).toEqual(isSome ? pot.someUpdating(1, 3) : pot.noneUpdating(3));
    expect(pot.toError(p, "new")).toEqual(isSome ? pot.someError(1, "new") : pot.noneError("new"));
  }
});

it("folds with what each kind carries", () => {
  const tell =
    (name: string) =>
    (...carried: ReadonlyArray<unknown>) =>
      [name, ...carried].join(" ");
  const fold = pot.foldK<number, string, string>(
    tell("none"),
    tell("none, loading"),
    tell("none, updating"),
    tell("none, error"),
    tell("some"),
    tell("some, loading"),
    tell("some, updating"),
    tell("some, error")
  );
  expect(all.map(fold)).toEqual([
    "none",
    "none, loading",
    "none, updating 2",
    "none, error e",
    "some 1",
    "some, loading 1",
    "some, updating 1 2",
    "some, error 1 e"
  ]);
  expect(
    all.map(p => pot.potFoldWithDefault(p, { default: tell("d"), someError: tell("own") }))
  ).toEqual(["d", "d", "d 2", "d e", "d 1", "d 1", "d 1 2", "own 1 e"]);
});

it("maps and filters without losing the rest", () => {
  expect(all.map(p => pot.map(p, n => n * 10))).toEqual([
    none,
    noneLoading,
    pot.noneUpdating(20),
    noneError,
    pot.some(10),
    pot.someLoading(10),
    pot.someUpdating(10, 20),
    pot.someError(10, "e")
  ]);
  expect(all.map(p => pot.filter(p, () => false))).toEqual([
    ...all.slice(0, 4),
    none,
    noneLoading,
    noneUpdating,
    noneError
  ]);
  expect(pot.filter(someUpdating, n => n === 1)).toBe(someUpdating);
  expect(pot.mapNullable(someError, () => null)).toEqual(noneError);
});

it("gives the value, or what stands in for it", () => {
  expect(all.map(p => pot.getOrElse(p, 9))).toEqual([9, 9, 9, 9, 1, 1, 1, 1]);
  expect(all.map(p => pot.getOrElseWithUpdating(p, 9))).toEqual([9, 9, 2, 9, 1, 1, 2, 1]);
  expect(all.map(p => pot.toUndefined(pot.orElse(p, pot.some(7))))).toEqual([
    7, 7, 7, 7, 1, 1, 1, 1
  ]);
  expect(pot.toOption(pot.some(null))).toEqual(O.none);
  expect(pot.getOrElse(pot.some(null), 9)).toBeNull();
});
