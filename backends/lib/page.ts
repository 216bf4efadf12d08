/** The frame of the pages that others than the app show. They work without scripts, links and forms only. */
import { html, raw } from "hono/html";
import type { HtmlEscapedString } from "hono/utils/html";

export type Html = HtmlEscapedString | Promise<HtmlEscapedString>;

const style = raw(`
:root { color-scheme: light; --tint: #0b3ee3; --ink: #17324d; --soft: #4a5f75; --line: #d9e1ec; }
* { box-sizing: border-box; }
body { display: flex; flex-direction: column; min-height: 100vh; margin: 0; background: #fff; color: var(--ink); font: 16px/1.5 "Titillium Web", system-ui, -apple-system, "Segoe UI", Roboto, sans-serif; overflow-wrap: break-word; }
header { display: flex; align-items: center; gap: 12px; padding: 12px 20px; border-bottom: 3px solid var(--tint); font-weight: 700; line-height: 1.2; }
header img { display: block; height: 40px; }
main { flex: 1; width: 100%; max-width: 640px; margin: 0 auto; padding: 24px 20px 40px; }
footer { padding: 20px 20px 40px; background: #f1f5fa; color: var(--soft); font-size: 13px; }
footer p { max-width: 600px; margin: 0 auto; }
h1 { font-size: 26px; line-height: 1.2; margin: 0 0 10px; text-wrap: balance; }
h2 { font-size: 18px; line-height: 1.3; margin: 28px 0 6px; }
p { margin: 0 0 14px; }
a { color: var(--tint); }
.lead, small { color: var(--soft); }
main li { margin-bottom: 6px; }
main ul.choices { list-style: none; margin: 18px 0; padding: 0; background: #fff; border: 1px solid var(--line); border-radius: 10px; overflow: hidden; }
.choices li { margin: 0; }
.choices li + li { border-top: 1px solid var(--line); }
.choices a { display: block; padding: 12px 16px; color: inherit; text-decoration: none; }
.choices a[href]:hover, .choices a:focus-visible { background: #eaf0ff; outline: none; }
.choices strong { display: block; }
.choices a[href] strong { color: var(--tint); }
dl { margin: 18px 0; padding: 2px 16px; background: #f1f5fa; border-radius: 10px; }
dl div { display: flex; justify-content: space-between; gap: 20px; padding: 10px 0; }
dl div + div { border-top: 1px solid var(--line); }
dt { color: var(--soft); flex-shrink: 0; }
dd { margin: 0; font-weight: 600; text-align: right; overflow-wrap: anywhere; }
.button { display: block; width: 100%; margin: 12px 0; padding: 13px; border-radius: 8px; border: 2px solid var(--tint); background: var(--tint); color: #fff; font: inherit; font-weight: 600; text-align: center; text-decoration: none; }
.button.plain { background: none; color: var(--tint); }
details { margin-top: 28px; } summary { cursor: pointer; font-weight: 600; margin-bottom: 10px; }
`);

/** Whose page it is. */
export interface Owner {
  name: string;
  /** the address of a picture; one that holds the name already stands alone */
  logo?: string;
  isWordmark?: boolean;
  tint?: string;
  /** at the foot of each page */
  imprint?: string;
}

export const page = (title: string, owner: Owner | undefined, content: Html) =>
  html`<!doctype html>
<html lang="it">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>${style}</style>
</head>
<body${owner?.tint === undefined ? "" : html` style="--tint: ${owner.tint}"`}>
${
  owner === undefined
    ? ""
    : html`<header>${owner.logo === undefined ? "" : html`<img src="${owner.logo}" alt="${owner.isWordmark ? owner.name : ""}">`}${owner.isWordmark ? "" : owner.name}</header>`
}
<main>${content}</main>
${owner?.imprint === undefined ? "" : html`<footer><p>${owner.imprint}</p></footer>`}
</body>
</html>`;

export const facts = (rows: ReadonlyArray<readonly [what: string, value: string]>) =>
  html`<dl>${rows.map(([what, value]) => html`<div><dt>${what}</dt><dd>${value}</dd></div>`)}</dl>`;

export interface Choice {
  href: string;
  title: string;
  text: string;
}

export const choices = (list: ReadonlyArray<Choice>) =>
  html`<ul class="choices">${list.map(
    ({ href, title, text }) =>
      html`<li><a href="${href}"><strong>${title}</strong><small>${text}</small></a></li>`
  )}</ul>`;
