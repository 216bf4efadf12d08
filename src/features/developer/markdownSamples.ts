/** What the markdown playgrounds offer. */
import { I18n } from "@/i18n/engine";

export interface MarkdownSample {
  readonly label: string;
  readonly content: string;
}

const levels = [1, 2, 3, 4, 5, 6];

const items = ["first item", "second item", "third item"];

/** For texts that are shown as web pages. */
export const webSamples: ReadonlyArray<MarkdownSample> = [
  {
    label: "Heading",
    content: levels
      .flatMap(level => {
        const heading = `${"#".repeat(level)} I am a Header ${level}`;
        return [heading, `${heading} with a title so long that it never fits into one line`];
      })
      .join("\n\n")
  },
  {
    label: "Paragraph",
    content: `I am a plain paragraph.

I am a paragraph with *emphasis by asterisks* and _emphasis by underscores_.

I am a paragraph with **bold text**.`
  },
  {
    label: "List",
    content: `Unordered list:

${items.map(item => `* ${item}`).join("\n")}

Ordered list:

${items.map((item, index) => `${index + 1}. ${item}`).join("\n")}`
  },
  // stays in the language in which it was first read
  { label: "All", content: I18n.t("global.markdown.reference") }
];

const all = `# Lorem ipsum dolor sit amet

## Introduction

Lorem ipsum dolor sit amet, *consectetur adipiscing* elit, sed do **eiusmod tempor** incididunt ut labore et dolore magna aliqua. More about it stands in [an encyclopedia](https://en.wikipedia.org/wiki/Lorem_ipsum).

### Purpose

Ut enim ad minim veniam, quis nostrud exercitation ullamco laboris nisi ut aliquip ex ea commodo consequat.

## Examples of Use

### In order

1. **Duis aute**
    - Irure dolor
    - In reprehenderit
2. **Voluptate velit**
    - Esse cillum
    - Dolore eu fugiat

### In any order

- Excepteur sint occaecat
- Cupidatat non proident
- Sunt in culpa

---

## Conclusion

Qui officia deserunt mollit anim id est laborum.
Sed ut perspiciatis unde omnis iste natus error sit voluptatem.`;

/** For texts that are drawn natively, as they stand beside each other. */
export const nativeSamples: ReadonlyArray<readonly [MarkdownSample, MarkdownSample]> = [
  [
    { label: "All", content: all },
    {
      label: "Headings",
      content: levels.map(level => `${"#".repeat(level)} Heading ${level}`).join("\n")
    }
  ],
  [
    {
      label: "Paragraph",
      content: `Lorem ipsum dolor sit amet, **consectetur adipiscing** elit,
sed do _eiusmod tempor_ incididunt ut labore et dolore magna aliqua.
Ut enim ad minim veniam, ***quis nostrud*** exercitation ullamco
laboris nisi ut aliquip ex ea commodo consequat. Duis aute irure
dolor in reprehenderit in voluptate velit esse cillum dolore.`
    },
    {
      label: "List",
      content: `## Unordered list

- Lorem ipsum
- Dolor sit amet
- Consectetur adipiscing

## Ordered list

1. Lorem ipsum
2. Dolor sit amet
3. Consectetur adipiscing

## Nested list

1. **Lorem ipsum**
    - Sed do eiusmod
    - Tempor incididunt
2. **Dolor sit amet**
    - Ut labore
    - Et dolore
3. **Consectetur adipiscing**
    - Magna aliqua
    - Ut enim`
    }
  ],
  [
    {
      label: "Banner",
      content: `> [!settings]
> # Settings
> Choose here how the app behaves.`
    },
    { label: "Link", content: "[This is a link](type_here_your_URL)" }
  ]
];
