/**
 * Markdown that comes from outside, as HTML that is safe to show: whatever it holds, no script runs, no
 * address but those of known kinds is left, and what only looks like markup stands as it was written.
 */
import type { Element, Root as HtmlRoot } from "hast";
import type { Paragraph, Root } from "mdast";
import type { ContainerDirective, LeafDirective, TextDirective } from "mdast-util-directive";
import rehypeSanitize, { defaultSchema } from "rehype-sanitize";
import rehypeStringify from "rehype-stringify";
import remarkDirective from "remark-directive";
import remarkParse from "remark-parse";
import remarkRehype from "remark-rehype";
import { unified } from "unified";
import { FilterXSS } from "xss";

type Directive = ContainerDirective | LeafDirective | TextDirective;
interface AnyNode {
  type: string;
  children?: Array<AnyNode>;
}

const allowedTags = defaultSchema.tagNames ?? [];

const schema = {
  ...defaultSchema,
  attributes: {
    ...defaultSchema.attributes,
    div: ["className"],
    a: ["href", "title"],
    img: ["src", "alt", "title"]
  },
  // checked below, in any letter case
  protocols: {}
};

const linkSchemes = /^(https?|mailto|tel|zelvoit|zelvosso|zelvohandledlink):/i;
const imageSchemes = /^(https?:|data:image\/)/i;

const visit = (node: AnyNode, look: (node: AnyNode, index: number, parent: AnyNode) => void) => {
  // backwards: the visitor may replace a child by several
  for (let index = (node.children?.length ?? 0) - 1; index >= 0; index--) {
    const child = node.children?.[index];
    if (child) {
      visit(child, look);
      look(child, index, node);
    }
  }
};

const isDirective = (node: AnyNode): node is Directive => node.type.endsWith("Directive");

const isElement = (node: AnyNode): node is Element => node.type === "element";

/** "IBAN:IT60…" is no directive, though it is written like one. */
const isMeant = (directive: Directive) =>
  allowedTags.includes(directive.name) &&
  (directive.type !== "textDirective" ||
    directive.children.length > 0 ||
    Object.keys(directive.attributes ?? {}).length > 0);

const directives = () => (tree: Root, file: { value: unknown }) => {
  const source = String(file.value);
  visit(tree as AnyNode, (node, index, parent) => {
    if (!isDirective(node)) {
      return;
    }
    if (isMeant(node)) {
      const { class: names, ...attributes } = node.attributes ?? {};
      node.data = {
        ...node.data,
        hName: node.name,
        hProperties: { ...attributes, ...(names && { className: names.split(/\s+/) }) }
      };
      return;
    }
    const text = {
      type: "text" as const,
      value: source.slice(node.position?.start.offset, node.position?.end.offset)
    };
    const paragraph: Paragraph = { type: "paragraph", children: [text] };
    const written: Record<Directive["type"], ReadonlyArray<AnyNode>> = {
      textDirective: [text],
      leafDirective: [paragraph],
      containerDirective: node.children
    };
    parent.children?.splice(index, 1, ...written[node.type]);
  });
};

const addresses = () => (tree: HtmlRoot) => {
  visit(tree as AnyNode, node => {
    if (!isElement(node)) {
      return;
    }
    const { href, src } = node.properties;
    if (href !== undefined && !linkSchemes.test(String(href).trim())) {
      delete node.properties.href;
    }
    if (src !== undefined && !imageSchemes.test(String(src).trim())) {
      delete node.properties.src;
    }
  });
};

export const remarkProcessor = unified()
  .use(remarkParse)
  .use(remarkDirective)
  .use(directives)
  .use(remarkRehype)
  .use(addresses)
  .use(rehypeSanitize, schema)
  .use(rehypeStringify)
  .freeze();

const filter = new FilterXSS({ stripIgnoreTagBody: ["script"] });

const DEMO = /^\[demo\]([\s\S]+?)\[\/demo\]\s*?(\n{2,})/;

/** An old tag for a highlighted block at the very beginning. */
export const convertOldDemoMarkdownTag = (markdown: string): string =>
  markdown.replace(DEMO, (_, text: string) => `::div[${text}]{.zelvo-demo-block}\n`);

export const htmlOfMarkdown = async (markdown: string): Promise<string> =>
  String(await remarkProcessor.process(convertOldDemoMarkdownTag(filter.process(markdown))));
