import type { TxtNode } from "./nodes";
import { parseHtml } from "./parseHtml";

/** "Type(children)", and texts as they are */
const outline = ({ type, value, url, share, ordered, depth, children = [] }: TxtNode): string => {
  const detail = share || url || depth || (ordered && "ordered") || "";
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
  [
    "<table><caption>Importi</caption><tr><th>Anno <i>di nascita</i></th><td>2022</td></tr></table>a<hr>b",
    "Table(Paragraph(Importi)|TableRow(TableCell(Paragraph(Strong(Anno |Emphasis(di nascita))))|TableCell(Paragraph(2022))))" +
      "|Spacer()|Paragraph(a)|Spacer()|HorizontalRule()|Spacer()|Paragraph(b)"
  ],
  [
    '<img src="a.png" width="25%"><img src="a.png" style="max-width:9%; width: 50%"><img src="a.png" width="80">',
    "Paragraph(Image:0.25()|Image:0.5()|Image:a.png())"
  ],
  ["<p>aperto <i>mai chiuso", "Paragraph(aperto |Emphasis(mai chiuso))"]
])("%s", (html, expected) => {
  expect(parseHtml(html).map(outline).join("|")).toBe(expected);
});
