import type { Context } from "hono";
import { html } from "hono/html";

const headers = ["referer", "x-tallix-dod-referer"] as const;

export const knowsReferer = (c: Context) => c.req.header(headers[1]) !== undefined;

/** What a page learns of where the citizen comes from. */
export const referers = (c: Context) =>
  html`<ul class="choices">${headers.map(
    name =>
      html`<li><a><strong>${name}</strong><small>${c.req.header(name) || "manca"}</small></a></li>`
  )}</ul>`;
