/**
 * The web sites that messages, services and the app itself link to. They exist nowhere else: all of their
 * hosts end in ".example", and whoever loads a page for the browser phone asks `siteAddress` where it is.
 */
import { type Context, Hono } from "hono";
import { html } from "hono/html";
import { originOf } from "../lib/http";
import { bodyOwner } from "../lib/owners";
import { type Owner, page } from "../lib/page";
import { knowsReferer, referers } from "../lib/referers";
import { pageOfBody } from "./bodies";
import { pages } from "./pages";

/** The address under which this server has the page; other addresses stay as they are. */
export const siteAddress = (address: string, origin: string) => {
  const { hostname, pathname, search } = new URL(address);
  return hostname.endsWith(".example")
    ? `${origin}/sites/${hostname}${pathname}${search}`
    : address;
};

/** The relay names the site that it was asked for. */
export const SITE_HEADER = "x-forwarded-host";

/** The address by which whoever asked knows the page. */
export const publicAddress = (c: Context) => {
  const host = c.req.header(SITE_HEADER);
  const { pathname, search } = new URL(c.req.url);
  return host === undefined
    ? c.req.url
    : `https://${host}${pathname.slice(`/sites/${host}`.length)}${search}`;
};

/** The sites that belong to no public body. */
const owners: Readonly<Record<string, string>> = {
  "www.zelvo.example": "Zelvo",
  "www.maker.example": "Zelvo",
  "www.identity-card.example": "Carta d'identità elettronica",
  "www.spid.example": "SPID"
};

const ownerOf = (c: Context, host: string): Owner => {
  const name = owners[host] ?? host;
  return { name, logo: name === "Zelvo" ? `${originOf(c)}/icon.svg` : undefined };
};

const unknown = (c: Context) => html`<h1>Torniamo presto</h1>
<p>Stiamo aggiornando questa pagina. Riprova tra qualche giorno.</p>${knowsReferer(c) ? referers(c) : ""}`;

export const sites = () => ({
  prefix: "/sites",
  title: "Web pages",
  routes: new Hono().get("/:host/*", c => {
    const { host } = c.req.param();
    const path = c.req.path.slice(`/sites/${host}`.length);
    const address = (host + path).replace(/\/$/, "");
    const found = pages.find(([end]) => address.endsWith(end));
    if (found) {
      const [, title, content] = found;
      return c.html(page(title, ownerOf(c, host), content));
    }
    const ofBody = pageOfBody(host, path, c.req.header(SITE_HEADER) ? "" : `/sites/${host}`);
    return ofBody
      ? c.html(page(ofBody.body.name, bodyOwner(c, ofBody.body), ofBody.content))
      : c.html(page(host, ownerOf(c, host), unknown(c)));
  })
});
