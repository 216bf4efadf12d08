/** HTML as the same tree that markdown is read into, for drawing it natively. Tags without a meaning there only give their text. */
import type { Element, Root, RootContent } from "hast";
import rehypeParse from "rehype-parse";
import { unified } from "unified";
import { spaced, type TxtNode, type TxtNodeType } from "./nodes";

const headings: Readonly<Record<string, TxtNode["depth"]>> = {
  h1: 1,
  h2: 2,
  h3: 3,
  h4: 4,
  h5: 5,
  h6: 6
};
const lists = new Set(["ul", "ol"]);
const groups = new Set(
  "article blockquote body center div main section tbody tfoot thead".split(" ")
);
const tables: Readonly<Record<string, TxtNodeType>> = {
  table: "Table",
  tr: "TableRow",
  th: "TableCell",
  td: "TableCell"
};
const inlines: Readonly<Record<string, TxtNodeType>> = {
  a: "Link",
  b: "Strong",
  br: "Break",
  em: "Emphasis",
  i: "Emphasis",
  img: "Image",
  strong: "Strong"
};
const unseen = new Set(["head", "noscript", "script", "style", "template", "title"]);

const parser = unified().use(rehypeParse, { fragment: true }).freeze();

export const readHtml = (html: string): Root => parser.parse(html);

const addressOf = ({ properties }: Element) => String(properties.href ?? properties.src ?? "");

/** Of a picture whose width is told in per cent. */
const shareOf = ({ properties: { width, style } }: Element) => {
  const [, percent] =
    /^([\d.]+)%$/.exec(String(width)) ??
    /(?:^|[;\s])width\s*:\s*([\d.]+)%/i.exec(String(style)) ??
    [];
  return percent === undefined ? undefined : Math.min(Number(percent) / 100, 1);
};

const isBlock = ({ tagName }: Element) =>
  tagName === "p" ||
  tagName === "hr" ||
  tagName in headings ||
  tagName in tables ||
  lists.has(tagName) ||
  groups.has(tagName);

export const parseHtml = (content: string): ReadonlyArray<TxtNode> => {
  const make = (
    { position }: Root | RootContent,
    parent: TxtNode | undefined,
    details: Pick<TxtNode, "type"> & Partial<TxtNode>
  ): TxtNode => ({
    raw: content.slice(position?.start.offset, position?.end.offset),
    loc: { start: position?.start ?? { line: 0, column: 0 } },
    parent,
    ...details
  });

  const inlineOf = (node: RootContent, parent: TxtNode): ReadonlyArray<TxtNode> => {
    if (node.type === "text") {
      return [make(node, parent, { type: "Str", value: node.value.replace(/\s+/g, " ") })];
    }
    if (node.type !== "element" || unseen.has(node.tagName)) {
      return [];
    }
    const type = inlines[node.tagName];
    if (!type) {
      return node.children.flatMap(child => inlineOf(child, parent));
    }
    const url = addressOf(node);
    const alt = String(node.properties.alt ?? "");
    const inline = make(node, parent, { type, url, alt, share: shareOf(node) });
    inline.children = node.children.flatMap(child => inlineOf(child, inline));
    return [inline];
  };

  const blockOf = (node: Element, parent?: TxtNode): ReadonlyArray<TxtNode> => {
    const { tagName } = node;
    if (groups.has(tagName)) {
      return blocksOf(node.children, parent);
    }
    if (lists.has(tagName)) {
      const list = make(node, parent, { type: "List", ordered: tagName === "ol" });
      list.children = node.children.flatMap(child => {
        if (child.type !== "element") {
          return [];
        }
        const item = make(child, list, { type: "ListItem" });
        item.children = blocksOf(child.children, item);
        return [item];
      });
      return [list];
    }
    if (tagName === "hr") {
      return [make(node, parent, { type: "HorizontalRule" })];
    }
    const type = tables[tagName];
    if (type) {
      const part = make(node, parent, { type });
      const isHead = tagName === "th";
      part.children = blocksOf(isHead ? [{ ...node, tagName: "b" }] : node.children, part);
      return [part];
    }
    const depth = headings[tagName];
    const block = make(node, parent, depth ? { type: "Header", depth } : { type: "Paragraph" });
    block.children = node.children.flatMap(child => inlineOf(child, block));
    return [block];
  };

  /** What stands between blocks is a paragraph too. */
  const blocksOf = (
    nodes: ReadonlyArray<RootContent>,
    parent?: TxtNode
  ): ReadonlyArray<TxtNode> => {
    const blocks: Array<TxtNode> = [];
    let loose: TxtNode | undefined;
    for (const node of nodes) {
      if (node.type === "element" && isBlock(node)) {
        blocks.push(...blockOf(node, parent));
        loose = undefined;
      } else if (loose || node.type !== "text" || node.value.trim() !== "") {
        const paragraph: TxtNode = loose ?? make(node, parent, { type: "Paragraph" });
        const children = inlineOf(node, paragraph);
        paragraph.children = [...(paragraph.children ?? []), ...children];
        if (!loose && children.length > 0) {
          blocks.push(paragraph);
          loose = paragraph;
        }
      }
    }
    return blocks;
  };

  return spaced(blocksOf(readHtml(content).children));
};
