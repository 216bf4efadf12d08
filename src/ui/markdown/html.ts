/**
 * Markdown that comes from outside, as HTML that is safe to show: whatever it holds, no script runs, no
 * address but those of known kinds is left, and what only looks like markup stands as it was written.
 */
import type { Root as HtmlRoot } from "hast";
import type { Html, Root } from "mdast";
import type { Construct, Extension } from "micromark-util-types";
import rehypeSanitize, { defaultSchema, type Options as Schema } from "rehype-sanitize";
import rehypeStringify from "rehype-stringify";
import remarkDirective from "remark-directive";
import remarkParse from "remark-parse";
import remarkRehype from "remark-rehype";
import { type Processor, unified } from "unified";
import { SKIP, visit } from "unist-util-visit";
import { FilterXSS } from "xss";
import { webAddress } from "@/navigation/links/urls";
import { lettersIndent } from "./parse";

const allowedTags = (defaultSchema.tagNames ?? []).filter(
  name => !["input", "picture", "source"].includes(name)
);

const schema: Schema = {
  ...defaultSchema,
  tagNames: allowedTags,
  attributes: {
    "*": ["className", "id", "title"],
    a: ["href"],
    img: ["src", "alt", "width", "height"],
    ol: ["start"]
  },
  // `addresses` looks at them, in any letter case
  protocols: {}
};
const linkSchemes = /^(?:https?|mailto|tel|zelvoit|zelvosso|zelvohandledlink):/i;
const imageSchemes = /^(?:https?:|data:image\/)/i;

/** "IBAN:IT60…" is written like a directive and is none: the parser has to read on as if there were no such syntax. */
const onlyMeant = (construct: Construct): Construct => ({
  ...construct,
  tokenize(effects, ok, nok) {
    const start = this.events.length;
    return effects.attempt(
      construct,
      code => {
        const tokens = this.events
          .slice(start)
          .flatMap(([on, token]) => (on === "enter" ? token : []));
        const name = tokens.find(({ type }) => /^directive(?:Text|Leaf)Name$/.test(type));
        const isMeant =
          name !== undefined &&
          allowedTags.includes(this.sliceSerialize(name)) &&
          tokens.some(({ type }) => /^directive(?:Leaf|TextLabelString|TextAttribute)$/.test(type));
        return isMeant ? ok(code) : nok(code);
      },
      nok
    );
  }
});

const MOST_NESTED = 10;

/** What lies in blocks is read once more for each of them: one that is nested deeper stands as written. */
const shallow = (construct: Construct): Construct => {
  /** for each character of a text, how many blocks lie around it */
  const depths = new WeakMap<object, Array<number>>();
  return {
    ...construct,
    tokenize(effects, ok, nok) {
      const depthAt = depths.get(this.parser) ?? [];
      depths.set(this.parser, depthAt);
      const start = this.now().offset;
      const depth = depthAt[start] ?? 0;
      return depth < MOST_NESTED
        ? construct.tokenize.call(
            this,
            effects,
            code => {
              const end = this.now().offset;
              while (depthAt.length < end) {
                depthAt.push(0);
              }
              depthAt.fill(depth + 1, start + 1, end);
              return ok(code);
            },
            nok
          )
        : nok;
    }
  };
};

function syntax(this: Processor) {
  const narrowed = (extension: Extension): Extension => {
    const text = extension.text?.[58];
    const [container, leaf] = [extension.flow?.[58] ?? []].flat();
    return text && container && leaf
      ? {
          text: { 58: [text].flat().map(onlyMeant) },
          flow: { 58: [shallow(container), onlyMeant(leaf)] }
        }
      : extension;
  };
  const data = this.data();
  data.micromarkExtensions = [
    ...(data.micromarkExtensions ?? []).map(narrowed),
    // a block of HTML would vanish with its text; read as a paragraph, only its tags do
    { disable: { null: ["htmlFlow"] } },
    lettersIndent
  ];
}

const directives = () => (tree: Root) => {
  visit(tree, (node, index, parent) => {
    if (
      node.type !== "textDirective" &&
      node.type !== "leafDirective" &&
      node.type !== "containerDirective"
    ) {
      return undefined;
    }
    if (node.type === "containerDirective" && !allowedTags.includes(node.name)) {
      parent?.children.splice(index ?? 0, 1, ...node.children);
      return [SKIP, index ?? 0];
    }
    const { class: names, ...attributes } = node.attributes ?? {};
    node.data = {
      ...node.data,
      hName: node.name,
      hProperties: { ...attributes, className: names?.split(/\s+/) }
    };
    return undefined;
  });
};

const addresses = () => (tree: HtmlRoot) => {
  visit(tree, "element", element => {
    if (element.tagName === "a") {
      const address = webAddress(String(element.properties.href));
      if (linkSchemes.test(address)) {
        element.properties.href = address;
      } else {
        element.tagName = "span";
      }
    }
    if (!imageSchemes.test(String(element.properties.src))) {
      delete element.properties.src;
    }
  });
};

/** These parted the words around them. */
const partingTags = /^<\/?(?:blockquote|br|d[dt]|div|h[1-6r]|li|[ou]l|p|section|t[dhr])\b/i;

export const remarkProcessor = unified()
  .use(remarkParse)
  .use(remarkDirective)
  .use(syntax)
  .use(directives)
  .use(remarkRehype, {
    handlers: {
      html: (_: unknown, { value }: Html) =>
        partingTags.test(value) ? { type: "text", value: "\n" } : undefined
    }
  })
  .use(addresses)
  .use(rehypeSanitize, schema)
  .use(rehypeStringify)
  .freeze();

const filter = new FilterXSS({ stripIgnoreTagBody: ["script"] });

const DEMO = /^\[demo\]([\s\S]+?)\[\/demo\]\s*?(?:\r?\n){2,}/;

/** An old tag for a highlighted block at the very beginning. */
export const convertOldDemoMarkdownTag = (markdown: string): string =>
  markdown.replace(DEMO, (_, text: string) =>
    // a label ends with its line
    /[\r\n]/.test(text)
      ? `:::div{.zelvo-demo-block}\n${text}\n:::\n`
      : `::div[${text}]{.zelvo-demo-block}\n`
  );

export const htmlOfMarkdown = async (markdown: string): Promise<string> =>
  String(await remarkProcessor.process(convertOldDemoMarkdownTag(filter.process(markdown))));
