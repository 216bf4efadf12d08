/**
 * Finds a text by its dotted key and fills in its values. Each key is searched, and each text split
 * at its placeholders, only the first time it is asked for in a language.
 */
export type TextValue = string | number;

export interface TextOptions {
  /** given when the key is found nowhere */
  readonly defaultValue?: string;
  /** chooses the plural form, and fills `{{count}}` */
  readonly count?: number;
  readonly [placeholder: string]: TextValue | undefined;
}

export interface Texts {
  readonly [name: string]: string | ReadonlyArray<string> | Texts | undefined;
}

/** `pieces` stand around the values of `names`: one more piece than names */
interface Template {
  readonly pieces: ReadonlyArray<string>;
  readonly names: ReadonlyArray<string>;
}
interface Plural {
  readonly zero?: string | Template;
  readonly one: string | Template;
  readonly other: string | Template;
}

const PLACEHOLDER = /\{\{(\w+)\}\}/;

const parse = (text: string): string | Template => {
  if (!text.includes("{{")) {
    return text;
  }
  const parts = text.split(PLACEHOLDER);
  return {
    pieces: parts.filter((_, index) => index % 2 === 0),
    names: parts.filter((_, index) => index % 2 === 1)
  };
};

const fill = (template: string | Template, options: TextOptions | undefined): string => {
  if (typeof template === "string") {
    return template;
  }
  let text = template.pieces[0] ?? "";
  template.names.forEach((name, index) => {
    text += `${options?.[name] ?? ""}${template.pieces[index + 1]}`;
  });
  return text;
};

type Found = Texts[string];

const find = (texts: Texts, path: ReadonlyArray<string>): Found => {
  let found: Found = texts;
  for (const name of path) {
    if (typeof found !== "object" || !Object.hasOwn(found, name)) {
      return undefined;
    }
    found = (found as Texts)[name];
  }
  return found;
};

const prepare = (found: Found): string | Template | Plural | undefined => {
  if (typeof found === "string") {
    return parse(found);
  }
  const { zero, one, other } = (found ?? {}) as Texts;
  return typeof one === "string" && typeof other === "string"
    ? {
        zero: typeof zero === "string" ? parse(zero) : undefined,
        one: parse(one),
        other: parse(other)
      }
    : undefined;
};

const choose = (plural: Plural, count: number | undefined) =>
  count === 1 ? plural.one : count === 0 ? (plural.zero ?? plural.other) : plural.other;

/** `chain`: the catalogues to search, in order. An empty text is a text, and ends the search. */
export const createTranslator = (chain: ReadonlyArray<Texts>) => {
  const prepared = new Map<string, string | Template | Plural>();

  const search = (key: string) => {
    const path = key.split(".");
    for (const texts of chain) {
      const found = find(texts, path);
      if (found !== undefined) {
        const text = prepare(found);
        if (text !== undefined) {
          prepared.set(key, text);
        }
        return text;
      }
    }
    return undefined;
  };

  return (key: string, options?: TextOptions): string => {
    const text = prepared.get(key) ?? search(key);
    if (typeof text === "string") {
      return text;
    }
    if (text === undefined) {
      return options?.defaultValue === undefined
        ? `[${key}]`
        : fill(parse(options.defaultValue), options);
    }
    return fill("other" in text ? choose(text, options?.count) : text, options);
  };
};
