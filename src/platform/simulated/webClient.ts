/**
 * Loads pages for the phone's web views and browser. A browser hides redirects and cookies from a page, so
 * there each address is loaded by the local server, one step at a time; elsewhere the phone asks itself.
 */

import { fromBase64 } from "@/core/base64";
import { httpFetch } from "@/platform/http";
import type { PageRequest } from "@/platform/redirects";
import { connectionFailure } from "@/platform/requestFailure";
import { onReset } from "@/platform/simulated/phone";

/** How the local server answers when it is asked for a page. */
export interface RelayResponse {
  readonly status: number;
  readonly statusText: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly cookies: ReadonlyArray<string>;
  /** Base64 */
  readonly body: string;
}
export const RELAY_PATH = "/__phone/relay";

export interface LoadedPage {
  readonly status: number;
  readonly statusText: string;
  readonly headers: Readonly<Record<string, string>>;
  /** where a redirect leads, as a whole address */
  readonly location?: string;
  readonly text: string;
}

/** by host, then by name */
const jar = new Map<string, Map<string, string>>();
export const clearCookies = () => jar.clear();
onReset(clearCookies);

const isOver = (attributes: ReadonlyArray<string>) => {
  const attribute = (name: string) =>
    attributes.find(text => text.toLowerCase().startsWith(`${name}=`))?.slice(name.length + 1);
  const maxAge = attribute("max-age");
  return maxAge === undefined
    ? Date.parse(attribute("expires") ?? "") <= Date.now()
    : Number(maxAge) <= 0;
};

const keepCookies = (host: string, cookies: ReadonlyArray<string>) => {
  const own = jar.get(host) ?? new Map<string, string>();
  for (const cookie of cookies) {
    const [pair = "", ...attributes] = cookie.split(";").map(text => text.trim());
    const end = pair.indexOf("=");
    const name = pair.slice(0, end);
    if (isOver(attributes)) {
      own.delete(name);
    } else {
      own.set(name, pair.slice(end + 1));
    }
  }
  jar.set(host, own);
};

const cookiesFor = (host: string) =>
  [...(jar.get(host) ?? [])].map(([name, value]) => `${name}=${value}`).join("; ");

const throughServer = async (request: PageRequest, signal?: AbortSignal) => {
  const response = await httpFetch(RELAY_PATH, {
    signal,
    method: "POST",
    headers: { "Content-Type": "application/json" },
    body: JSON.stringify(request)
  });
  if (!response.ok) {
    throw connectionFailure();
  }
  const { body, ...answer }: RelayResponse = await response.json();
  return { ...answer, text: new TextDecoder().decode(fromBase64(body)) };
};

const directly = async ({ url, method, headers, body }: PageRequest, signal?: AbortSignal) => {
  const response = await httpFetch(url, {
    signal,
    method,
    body,
    redirect: "manual",
    headers: {
      ...headers,
      ...(body !== undefined && { "Content-Type": "application/x-www-form-urlencoded" })
    }
  });
  return {
    status: response.status,
    statusText: response.statusText,
    headers: Object.fromEntries(response.headers),
    cookies: response.headers.getSetCookie(),
    text: await response.text()
  };
};

/** Without the web views' cookies. */
export const loadOnce = typeof document === "undefined" ? directly : throughServer;

/** Loads one address and never goes on to where it redirects: whoever asked decides on that. */
export const loadPage = async ({ headers, ...request }: PageRequest): Promise<LoadedPage> => {
  const { hostname } = new URL(request.url);
  const cookie = cookiesFor(hostname);
  const { cookies, ...page } = await loadOnce({
    ...request,
    headers: { ...headers, ...(cookie && { Cookie: cookie }) }
  });
  keepCookies(hostname, cookies);
  const { location } = page.headers;
  const isRedirect = page.status >= 300 && page.status < 400 && location !== undefined;
  return { ...page, ...(isRedirect && { location: new URL(location, request.url).href }) };
};
