import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { localeDE } from "./texts/de";
import { localeEN } from "./texts/en";
import { localeIT } from "./texts/it";
import type { Texts } from "./translator";

/** every text of a catalogue by its key; of a list, the items by their number */
const flatten = (texts: Texts, path = ""): ReadonlyArray<readonly [key: string, text: string]> =>
  Object.entries(texts).flatMap(([name, found]) =>
    typeof found === "string"
      ? [[path + name, found] as const]
      : flatten({ ...found } as Texts, `${path}${name}.`)
  );

const texts = {
  it: new Map(flatten(localeIT)),
  en: new Map(flatten(localeEN)),
  de: new Map(flatten(localeDE))
};
const all = Object.entries(texts).flatMap(([language, byKey]) =>
  [...byKey].map(([key, text]) => ({ language, key, text }))
);
const named = ({ language, key }: { language: string; key: string }) => `${language}: ${key}`;

const PLURAL_FORM = /\.(?:zero|one|other)$/;
const placeholders = (text: string | undefined) =>
  [...new Set(text?.match(/\{\{\w+\}\}/g))].sort().join();

describe("the catalogues", () => {
  it("hold the same keys and plural forms in Italian and English, and no others in German", () => {
    expect([...texts.en.keys()].sort()).toEqual([...texts.it.keys()].sort());
    expect([...texts.de.keys()].filter(key => !texts.it.has(key))).toEqual([]);
  });

  it("use the same placeholders in each language", () => {
    const differing = all.filter(
      ({ key, text }) => placeholders(text) !== placeholders(texts.it.get(key))
    );
    expect(differing.map(named)).toEqual([]);
  });

  it("name no value that the other plural forms don't know", () => {
    const strangers = all.filter(({ key, text }) => {
      const other = texts.it.get(key.replace(PLURAL_FORM, ".other"));
      return (
        PLURAL_FORM.test(key) && placeholders(text) && placeholders(text) !== placeholders(other)
      );
    });
    expect(strangers.map(named)).toEqual([]);
  });

  it("write placeholders only as {{name}}", () => {
    const malformed = all.filter(({ text }) => /\{\{|\}\}/.test(text.replace(/\{\{\w+\}\}/g, "")));
    expect(malformed.map(named)).toEqual([]);
  });

  it("leave a text empty only where nothing is to be shown", () => {
    const empty = all.filter(({ language, text }) => language !== "de" && text === "");
    expect([...new Set(empty.map(({ key }) => key))]).toEqual([
      "wallet.onboarding.outcome.SUCCESS.subtitle",
      "wallet.onboarding.outcome.CANCELED_BY_USER.subtitle",
      "wallet.onboarding.outcome.ALREADY_ONBOARDED.subtitle",
      "features.payments.transactions.status.success"
    ]);
  });

  it("have words for every key", () => {
    expect(all.filter(({ text }) => text.includes("⟦")).map(named)).toEqual([]);
  });
});

it("every key that the sources name exists, also where a default text would hide that it doesn't", () => {
  const root = join(__dirname, "..");
  const sources = readdirSync(root, { recursive: true, encoding: "utf8" }).filter(
    file => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file)
  );
  const asked = sources.flatMap(file =>
    [...readFileSync(join(root, file), "utf8").matchAll(/\bI18n\.t\(\s*"([^"]+)"/g)].map(
      ([, key = ""]) => ({ file, key })
    )
  );
  const lacking = asked.filter(({ key }) => !texts.it.has(key) && !texts.it.has(`${key}.other`));
  expect(lacking).toEqual([]);
});
