import { createTranslator } from "./translator";

const italian = {
  greeting: "Ciao {{name}}, {{name}}! Hai {{count}} messaggi",
  empty: "",
  onlyItalian: "Solo qui",
  methods: { one: "1 metodo", other: "{{count}} metodi" },
  filter: { zero: "Applica", one: "Applica ({{count}})", other: "Applica ({{count}})" },
  group: { text: "dentro" }
};
const german = { greeting: "Hallo {{name}}", empty: "nicht leer", group: {} };
const translate = createTranslator([german, italian]);
const translateItalian = createTranslator([italian, { ...german, empty: "nicht leer" }]);

it.each([
  ["$& {{count}} $1", "Ciao $& {{count}} $1, $& {{count}} $1! Hai 0 messaggi"],
  ["", "Ciao , ! Hai 0 messaggi"]
])("inserts %p as it is", (name, expected) => {
  expect(translateItalian("greeting", { name, count: 0 })).toBe(expected);
});

it("searches the catalogues in order, and takes an empty text for a text", () => {
  expect(translate("greeting", { name: "Eva" })).toBe("Hallo Eva");
  expect(translate("onlyItalian")).toBe("Solo qui");
  expect(translate("group.text")).toBe("dentro");
  expect(translateItalian("empty", { defaultValue: "x" })).toBe("");
  expect(translateItalian("empty")).toBe("");
});

it.each([
  ["methods", 0, "0 metodi"],
  ["methods", 1, "1 metodo"],
  ["methods", 3, "3 metodi"],
  ["filter", 0, "Applica"],
  ["filter", 1, "Applica (1)"],
  ["filter", 3, "Applica (3)"]
])("%s with %d gives %s", (key, count, expected) => {
  expect(translate(key, { count })).toBe(expected);
  expect(translate(key, { count })).toBe(expected);
});

it.each([
  "missing",
  "group.missing",
  "onlyItalian.length",
  "constructor",
  "group.toString",
  "group",
  ""
])("%p has no text: the default is given, or the key is shown", key => {
  expect(translate(key, { defaultValue: "non trovato: {{code}}", code: "$$" })).toBe(
    "non trovato: $$"
  );
  expect(translate(key)).toBe(`[${key}]`);
});

it("searches and splits a text once", () => {
  const reads: Array<string> = [];
  const watched = new Proxy(italian, {
    get: (target, name: keyof typeof italian) => {
      reads.push(name);
      return target[name];
    }
  });
  const translateWatched = createTranslator([watched]);
  for (let row = 0; row < 3; row++) {
    expect(translateWatched("greeting", { name: "Eva", count: row })).toContain(`${row} messaggi`);
  }
  expect(reads).toEqual(["greeting"]);
});
