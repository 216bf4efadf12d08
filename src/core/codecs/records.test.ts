import * as t from "io-ts";
import { UTCISODateFromString } from "@/core/codecs/dates";
import { NumberFromString } from "@/core/codecs/numbers";
import {
  dictionary,
  enumeration,
  intersection,
  list,
  record,
  union,
  withDefault
} from "@/core/codecs/records";
import {
  assert,
  errorsToReadableMessages,
  PrivacyReporter,
  ReadableReporter,
  readablePrivacyReport
} from "@/core/codecs/reporters";
import { NonEmptyString } from "@/core/codecs/strings";

const at = "2025-03-01T10:00:00.000Z";
const Base = record("Base", { id: NonEmptyString, read: withDefault(t.boolean, false) });
const Dated = record("Dated", { at: UTCISODateFromString }, { count: NumberFromString });
const Whole = intersection("Whole", Base, Dated);
/** both parts read the same field */
const Overlapping = intersection(
  "Overlapping",
  Dated,
  record("Again", { at: UTCISODateFromString })
);
const Kind = enumeration("Kind", { A: "A", B: "B" } as const);
const Any = union("Any", Whole, record("Short", { id: t.string, kind: Kind }));
const Page = record("Page", { items: list(Any) }, { blocked: dictionary(list(t.string)) });

const decoded = (codec: t.Mixed, input: unknown) => {
  const result = codec.decode(input);
  return result._tag === "Right" ? result.right : errorsToReadableMessages(result.left);
};

it("gives the very same object when nothing reads differently", () => {
  const page = { items: [{ id: "1", kind: "A", more: 1 }], blocked: { x: ["y"] } };
  expect(decoded(Page, page)).toBe(page);
});

it("reads defaults, dates and unlisted fields without touching the input", () => {
  const input = Object.freeze({ id: "1", at, count: "2", more: null });
  const expected = { id: "1", at: new Date(at), count: 2, more: null, read: false };
  expect(decoded(Whole, input)).toEqual(expected);
  expect(decoded(Overlapping, { at, more: 1 })).toEqual({ at: new Date(at), more: 1 });
  expect(Page.encode({ items: [decoded(Whole, input) as t.TypeOf<typeof Whole>] })).toEqual({
    items: [{ ...input, read: false }]
  });
});

it("takes the first variant that accepts, and no default of the others", () => {
  expect(decoded(Any, { id: "1", kind: "B" })).toEqual({ id: "1", kind: "B" });
});

it("knows a decoded value from its wire form", () => {
  expect(Whole.is({ id: "1", read: true, at: new Date(at) })).toBe(true);
  expect(Whole.is({ id: "1", read: true, at })).toBe(false);
  expect(Whole.is({ id: "1", at: new Date(at) })).toBe(false);
});

it.each<[t.Mixed, unknown, ReadonlyArray<string>]>([
  [Base, [], ["value [[]] at [root] is not a valid [Base]"]],
  [
    Base,
    { id: "", read: null },
    [
      'value [""] at [root.id] is not a valid [non empty string]',
      "value [null] at [root.read] is not a valid [boolean]"
    ]
  ],
  [Dated, { at, count: null }, ["value [null] at [root.count] is not a valid [NumberFromString]"]],
  [
    Any,
    { id: "1", kind: "C" },
    [
      "value [undefined] at [root.0.1.at] is not a valid [UtcOnlyIsoDateFromString]",
      "value [undefined] at [root.0.1.at] is not a valid [TimezoneOnlyIsoDateFromString]",
      'value ["C"] at [root.1.kind] is not a valid [Kind]'
    ].map((message, i) => (i < 2 ? message.replace(".at]", `.at.${i}]`) : message))
  ],
  [
    Page,
    { items: [], blocked: { x: ["y", 1] } },
    ["value [1] at [root.blocked.x.1] is not a valid [string]"]
  ]
])("$name tells what is wrong in %j", (codec, input, messages) => {
  expect(decoded(codec, input)).toEqual(messages);
});

describe("reports", () => {
  const Tagged = record("Tagged", { tags: list(t.string) });
  const result = Tagged.decode({ tags: ["a", 1] });

  it("can hide every value", () => {
    expect(PrivacyReporter.report(result)[0]).toBe(
      "some value at [root.tags.1] is not a valid [string]"
    );
  });

  it("name what a record doesn't allow, and what came from no codec", () => {
    const never = { key: "extra", type: t.never };
    const unknown = [
      { value: "secret", context: [{ key: "", type: Tagged }, never] },
      { value: "secret", context: [] }
    ];
    expect(errorsToReadableMessages(unknown)).toEqual([
      'value ["secret"] at [root.extra] is not a known property',
      'value ["secret"] at [root] (decoder info n/a)'
    ]);
    expect(readablePrivacyReport(unknown)).toBe(
      "some value at [root.extra] is not a known property\nsome value at [root] is not a known property"
    );
  });

  it("say so when there is nothing to tell", () => {
    expect(ReadableReporter.report(t.string.decode("a"))).toEqual(["No errors!"]);
  });
});

it("asserts", () => {
  expect(() => assert(0)).toThrow("Assertion failed");
  expect(() => assert("", "Missing session token")).toThrow("Missing session token");
  expect(assert(1)).toBeUndefined();
});
