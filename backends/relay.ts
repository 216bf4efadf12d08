/**
 * Loads pages for the browser phone: of this very server under its two names, and of the sites that only
 * exist in it. It opens no door to anywhere else.
 */
import { Hono } from "hono";
import type { PageRequest } from "@/platform/redirects";
import { RELAY_PATH, type RelayResponse } from "@/platform/simulated/webClient";
import { jsonBody, originOf, problem } from "./lib/http";
import { SITE_HEADER, siteAddress } from "./sites/backend";

const ownHosts = ["localhost", "127.0.0.1"];

const isOwn = (address: string, ports: ReadonlySet<number>) => {
  const { protocol, hostname, port } = new URL(address);
  return protocol === "http:" && ownHosts.includes(hostname) && ports.has(Number(port));
};

const isRequest = (value: object | undefined): value is PageRequest =>
  value !== undefined && "url" in value && typeof value.url === "string";

/** `ports`: those of this server, since the `Host` of a request may name any other. */
export const relayRoutes = (ports: ReadonlySet<number>) =>
  new Hono().post(RELAY_PATH, async c => {
    const request = await jsonBody(c);
    if (!isRequest(request) || !URL.canParse(request.url)) {
      return problem(c, 400, "Bad Request", { detail: "Expected an address" });
    }
    const address = siteAddress(request.url, originOf(c));
    if (!isOwn(address, ports)) {
      return problem(c, 403, "Forbidden", { detail: "No page of this server" });
    }
    // a web page learns the language of the browser
    const language = c.req.header("accept-language") ?? "it-IT";
    const headers = new Headers({ "accept-language": language });
    for (const [name, value] of Object.entries(request.headers ?? {})) {
      headers.set(name, value);
    }
    if (address !== request.url) {
      headers.set(SITE_HEADER, new URL(request.url).host);
    }
    if (request.body !== undefined) {
      headers.set("content-type", "application/x-www-form-urlencoded");
    }
    const answer = await fetch(address, {
      method: request.method ?? "GET",
      redirect: "manual",
      body: request.body,
      // whoever gives up here gives up there
      signal: c.req.raw.signal,
      headers
    }).catch(() => undefined);
    if (answer === undefined) {
      return problem(c, 502, "Bad Gateway", { detail: "The page doesn't answer" });
    }
    return c.json({
      status: answer.status,
      statusText: answer.statusText,
      headers: Object.fromEntries(answer.headers),
      cookies: answer.headers.getSetCookie(),
      body: Buffer.from(await answer.arrayBuffer()).toString("base64")
    } satisfies RelayResponse);
  });
