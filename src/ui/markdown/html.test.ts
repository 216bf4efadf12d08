import { Session } from "node:inspector/promises";
import { convertOldDemoMarkdownTag, htmlOfMarkdown } from "./html";

test.each([
  ["a script", "a<script>alert(1)</script>b", "<p>ab</p>"],
  ["a handler on an image", ":img[x]{src=x onerror=alert(1)}", "<p><img>x</img></p>"],
  ["a frame", ":::iframe{src=https://x.it}\nText\n:::", "<p>Text</p>"],
  ["a frame in a line", "a :iframe[b]{srcdoc=c}", "<p>a :iframe[b]{srcdoc=c}</p>"],
  ["rules of style", ":span[a]{style=position:fixed onclick=b}", "<p><span>a</span></p>"],
  ["a script as link", "[a](javascript:alert(1))", "<p><span>a</span></p>"],
  ["an encoded script as link", "[a](&#106;avascript:b)", "<p><span>a</span></p>"],
  ["a script as a directive's link", ':a[b]{href=" javascript:c"}', "<p><span>b</span></p>"],
  ["a page as picture", "![a](data:text/html,b)", '<p><img alt="a"></p>'],
  ["a tag hidden in a tag", "<scr<b>ipt>a", "<p>&#x3C;script>a</p>"]
])("is safe: %s", async (_, markdown, html) => {
  expect(await htmlOfMarkdown(markdown)).toBe(html);
});

test.each([
  "IBAN:IT60X0542811101000000123456",
  "Ore 9:a, sala:bis[1]",
  "::Importante[leggi]",
  "Nota:nome{a=b}",
  "> citazione",
  "5 > 3",
  "a:b:c"
])("stands as written: %s", async text => {
  const html = await htmlOfMarkdown(text);
  expect(html.replaceAll("&#x3C;", "<")).toBe(`<p>${text}</p>`);
});

test.each([
  [
    "Vedi:qui[il **sito**](https://a.it)",
    '<p>Vedi:qui<a href="https://a.it">il <strong>sito</strong></a></p>'
  ],
  ["a < b e :nota[c < d]", "<p>a &#x3C; b e :nota[c &#x3C; d]</p>"],
  ["<div>Paga <b>entro</b> oggi</div>", "<p>\nPaga entro oggi\n</p>"],
  ["Via Roma 1<br>00100 Roma", "<p>Via Roma 1\n00100 Roma</p>"],
  ["[a](ZelvoIt://main) [b](tel:1)", '<p><a href="ZelvoIt://main">a</a> <a href="tel:1">b</a></p>'],
  [":::avviso[Titolo]\nTesto\n:::", "<p>Titolo</p>\n<p>Testo</p>"],
  ["::div[a *b*]{.c}", '<div class="c">a <em>b</em></div>'],
  ["\tSi comunica\nche 5 > 3", "<p>Si comunica\nche 5 > 3</p>"],
  ["Ciao\n\n    Si **comunica**", "<p>Ciao</p>\n<p>Si <strong>comunica</strong></p>"],
  ["[a](www.comune.it)", '<p><a href="https://www.comune.it">a</a></p>']
])("keeps the text of %s", async (markdown, html) => {
  expect(await htmlOfMarkdown(markdown)).toBe(html);
});

test("blocks are nested ten deep at most, and the text of deeper ones stands as written", async () => {
  const html = await htmlOfMarkdown(":::div\n".repeat(200));
  const depth = html.split("<div>").length - 1;
  expect([depth, html.split(":::div").length - 1]).toEqual([10, 190]);
  const row = await htmlOfMarkdown(":::div\na\n:::\n".repeat(20));
  expect(row.split("<div>")).toHaveLength(21);
});

/** How often functions of `html.ts` are called to read so many blocks. */
const callsFor = async (blocks: number) => {
  const session = new Session();
  session.connect();
  await session.post("Profiler.enable");
  await session.post("Profiler.startPreciseCoverage", { callCount: true });
  await htmlOfMarkdown(":::div\na\n:::\n".repeat(blocks));
  const { result } = await session.post("Profiler.takePreciseCoverage");
  session.disconnect();
  return result
    .filter(({ url }) => url.endsWith("/ui/markdown/html.ts"))
    .flatMap(({ functions }) => functions)
    .reduce((calls, { ranges }) => calls + (ranges[0]?.count ?? 0), 0);
};

test("twice as many blocks in a row are twice the work", async () => {
  const calls = await callsFor(200);
  expect(calls).toBeGreaterThan(200);
  expect(await callsFor(400)).toBeLessThan(2.1 * calls);
});

test.each([
  ["[demo]a[/demo]\n\nb", "::div[a]{.zelvo-demo-block}\nb"],
  ["[demo]a\nb[/demo]\n\nc", ":::div{.zelvo-demo-block}\na\nb\n:::\nc"],
  ["[demo]a[/demo]\nb", "[demo]a[/demo]\nb"],
  ["a [demo]b[/demo]\n\n", "a [demo]b[/demo]\n\n"]
])("only a block at the beginning is a demo: %j", (markdown, converted) => {
  expect(convertOldDemoMarkdownTag(markdown)).toBe(converted);
});
