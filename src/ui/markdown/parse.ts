/** Markdown as a tree whose nodes know their source and their parent, for drawing it natively. */
import type { Nodes } from "mdast";
import type { Extension } from "micromark-util-types";
import remarkParse from "remark-parse";
import { unified } from "unified";
import { spaced, type TxtNode } from "./nodes";

const detailsOf = (node: Nodes): Pick<TxtNode, "type"> & Partial<TxtNode> => {
  switch (node.type) {
    case "heading":
      return { type: "Header", depth: node.depth };
    case "emphasis":
      return { type: "Emphasis" };
    case "strong":
      return { type: "Strong" };
    case "text":
      return { type: "Str", value: node.value };
    case "link":
      return { type: "Link", url: node.url };
    case "image":
      return { type: "Image", url: node.url, alt: node.alt ?? undefined };
    case "list":
      return { type: "List", ordered: node.ordered === true };
    case "listItem":
      return { type: "ListItem" };
    case "blockquote":
      return { type: "BlockQuote" };
    case "code":
      return { type: "CodeBlock", value: node.value };
    case "inlineCode":
      return { type: "Code", value: node.value };
    case "break":
      return { type: "Break" };
    case "thematicBreak":
      return { type: "HorizontalRule" };
    case "html":
      return { type: node.value.startsWith("<!--") ? "Comment" : "Html", value: node.value };
    default:
      return { type: "Paragraph" };
  }
};

/** Letters indent their paragraphs: markdown would take those for code, whose lines never wrap. */
export const lettersIndent: Extension = { disable: { null: ["codeIndented"] } };

const parser = unified().data("micromarkExtensions", [lettersIndent]).use(remarkParse).freeze();

export const parseMarkdown = (content: string): ReadonlyArray<TxtNode> => {
  const convert = (node: Nodes, parent?: TxtNode): TxtNode => {
    const { start, end } = node.position ?? { start: undefined, end: undefined };
    const converted: TxtNode = {
      ...detailsOf(node),
      raw: content.slice(start?.offset, end?.offset),
      loc: { start: { line: start?.line ?? 0, column: start?.column ?? 0 } },
      parent
    };
    if ("children" in node) {
      converted.children = node.children.map(child => convert(child, converted));
    }
    return converted;
  };
  return spaced(parser.parse(content).children.map(node => convert(node)));
};
