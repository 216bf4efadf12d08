/** What a markdown text is made of, for drawing it natively. */
import { toBase64 } from "@/core/base64";
import { os } from "@/platform/os";

export type TxtNodeType =
  | "Header"
  | "Paragraph"
  | "Emphasis"
  | "Strong"
  | "Str"
  | "Link"
  | "Image"
  | "List"
  | "ListItem"
  | "Comment"
  | "Spacer"
  | "BlockQuote"
  | "CodeBlock"
  | "Code"
  | "Break"
  | "Html"
  | "HorizontalRule"
  | "Table"
  | "TableRow"
  | "TableCell";

export interface TxtNode {
  readonly type: TxtNodeType;
  /** as written */
  readonly raw: string;
  readonly loc: { readonly start: { readonly line: number; readonly column: number } };
  readonly parent?: TxtNode;
  children?: ReadonlyArray<TxtNode>;
  readonly depth?: 1 | 2 | 3 | 4 | 5 | 6;
  readonly ordered?: boolean;
  readonly url?: string;
  readonly alt?: string;
  readonly value?: string;
  readonly key?: string;
  readonly size?: number;
  /** how much of the text's width a picture takes, from 0 to 1 */
  readonly share?: number;
}

/** The text may hold half an emoji, which only an encoder of bytes takes. */
export const getTxtNodeKey = ({ type, raw, loc }: TxtNode): string =>
  `${type}_${toBase64(new TextEncoder().encode(raw.slice(0, 10) + JSON.stringify(loc.start)))}`;

export const getNodeNestingLevel = ({ parent }: TxtNode, type?: TxtNodeType): number =>
  parent
    ? getNodeNestingLevel(parent, type) + (type === undefined || parent.type === type ? 1 : 0)
    : 0;

/** The text without its marks. */
export const getStrValue = ({ type, value = "", children = [] }: TxtNode): string =>
  type === "Str" || type === "Code" ? value : children.map(getStrValue).join("");

/** A paragraph's only picture or link, which iPhones draw without the text around it: their reader doesn't reach it there. */
export const getSoleNode = ({ children = [] }: TxtNode): TxtNode | undefined =>
  os.isIos && children.length === 1
    ? children.find(({ type }) => type === "Image" || type === "Link")
    : undefined;

/** What stands between blocks has no text, and blocks may hold others. */
const getLines = (node: TxtNode): ReadonlyArray<string> =>
  ["List", "ListItem", "BlockQuote"].includes(node.type)
    ? (node.children ?? []).flatMap(getLines)
    : [getStrValue(node)].filter(Boolean);

/** A whole text without its marks, each paragraph and each item of a list in a line of its own. */
export const getPlainText = (nodes: ReadonlyArray<TxtNode>): string =>
  nodes.flatMap(getLines).join("\n");

const BLOCK_SPACE = 16;

/** Blocks with the space that stands between them. */
export const spaced = (blocks: ReadonlyArray<TxtNode>): ReadonlyArray<TxtNode> =>
  blocks.flatMap((block, index) => {
    const spacer: TxtNode = {
      type: "Spacer",
      raw: "",
      loc: block.loc,
      key: `spacer-${index}`,
      size: BLOCK_SPACE
    };
    return index === 0 ? [block] : [spacer, block];
  });
