/** The frame of the pages that identity providers show. They work without scripts, links and forms only. */
import { html, raw } from "hono/html";
import type { HtmlEscapedString } from "hono/utils/html";

type Html = HtmlEscapedString | Promise<HtmlEscapedString>;

const style = raw(`
:root { color-scheme: light; --tint: #0b3ee3; --ink: #17324d; --line: #d9e1ec; }
* { box-sizing: border-box; }
body { margin: 0; background: #f4f7fb; color: var(--ink); font: 16px/1.5 "Titillium Web", system-ui, sans-serif; }
header { background: #fff; border-bottom: 1px solid var(--line); padding: 14px 20px; }
header img { display: block; height: 32px; }
main { max-width: 460px; margin: 0 auto; padding: 24px 20px 40px; }
h1 { font-size: 24px; line-height: 1.25; margin: 0 0 6px; }
h2 { font-size: 15px; margin: 28px 0 8px; }
p { margin: 0 0 18px; color: #435a70; }
ul { list-style: none; margin: 0; padding: 0; background: #fff; border: 1px solid var(--line); border-radius: 10px; overflow: hidden; }
li + li { border-top: 1px solid var(--line); }
li a { display: block; padding: 12px 16px; color: inherit; text-decoration: none; }
li a:hover, li a:focus-visible { background: #eaf0ff; outline: none; }
li strong { display: block; color: var(--tint); }
li small { color: #435a70; }
.button { display: block; margin: 12px 0; padding: 13px; border-radius: 8px; border: 2px solid var(--tint); background: var(--tint); color: #fff; font-weight: 600; text-align: center; text-decoration: none; }
.button.plain { background: none; color: var(--tint); }
details { margin-top: 28px; } summary { cursor: pointer; font-weight: 600; margin-bottom: 10px; }
`);

export const page = (title: string, logo: string | undefined, content: Html) =>
  html`<!doctype html>
<html lang="it">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>${style}</style>
</head>
<body>
${logo === undefined ? "" : html`<header><img src="${logo}" alt=""></header>`}
<main>${content}</main>
</body>
</html>`;

export interface Choice {
  href: string;
  title: string;
  text: string;
}

export const choices = (list: ReadonlyArray<Choice>) =>
  html`<ul>${list.map(
    ({ href, title, text }) =>
      html`<li><a href="${href}"><strong>${title}</strong><small>${text}</small></a></li>`
  )}</ul>`;
