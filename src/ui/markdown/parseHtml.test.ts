import type { TxtNode } from "./nodes";
import { parseHtml } from "./parseHtml";

/** "Type(children)", and texts as they are */
const outline = ({ type, value, url, ordered, depth, children = [] }: TxtNode): string => {
  const detail = url || depth || (ordered && "ordered") || "";
  return type === "Str"
    ? `${value}`
    : `${type}${detail && `:${detail}`}(${children.map(outline).join("|")})`;
};

test.each([
  ["Solo <b>testo</b> libero", "Paragraph(Solo |Strong(testo)| libero)"],
  ["<h2>Uno</h2>\n\n<p>due\n  tre</p>", "Header:2(Uno)|Spacer()|Paragraph(due tre)"],
  [
    "<div><p>a</p>poi <a href='https://a.example'>qui</a></div>",
    "Paragraph(a)|Spacer()|Paragraph(poi |Link:https://a.example(qui))"
  ],
  [
    "<ol><li>uno</li><li><p>due</p><ul><li>tre</li></ul></li></ol>",
    "List:ordered(ListItem(Paragraph(uno))|ListItem(Paragraph(due)|List(ListItem(Paragraph(tre)))))"
  ],
  ["<script>alert(1)</script><style>p{}</style>a<br>b", "Paragraph(a|Break()|b)"],
  ["<p>aperto <i>mai chiuso", "Paragraph(aperto |Emphasis(mai chiuso))"]
])("%s", (html, expected) => {
  expect(parseHtml(html).map(outline).join("|")).toBe(expected);
});
