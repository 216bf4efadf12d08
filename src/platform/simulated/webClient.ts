/**
 * Loads pages for the phone's web views and browser. A browser hides redirects and cookies from a page, so
 * there each address is loaded by the local server, one step at a time; elsewhere the phone asks itself.
 */

import { fromBase64 } from "@/core/base64";
import { connectionFailure } from "@/platform/requestFailure";
import { onReset, settings } from "@/platform/simulated/phone";

export interface PageRequest {
  readonly url: string;
  readonly method?: "GET" | "POST";
  readonly headers?: Readonly<Record<string, string>>;
  /** a form's fields */
  readonly body?: string;
}

/** What the local server is asked, and how it answers. */
export interface RelayRequest extends PageRequest {
  readonly cookie?: string;
}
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

const keepCookies = (host: string, cookies: ReadonlyArray<string>) => {
  const own = jar.get(host) ?? new Map<string, string>();
  for (const cookie of cookies) {
    const [pair = ""] = cookie.split(";");
    const end = pair.indexOf("=");
    own.set(pair.slice(0, end).trim(), pair.slice(end + 1).trim());
  }
  jar.set(host, own);
};

const cookiesFor = (host: string) =>
  [...(jar.get(host) ?? [])].map(([name, value]) => `${name}=${value}`).join("; ");

const throughServer = async (request: RelayRequest): Promise<RelayResponse> => {
  const response = await fetch(RELAY_PATH, {
    method: "POST",
    headers: { "Content-Type": "application/json" },
    body: JSON.stringify(request)
  });
  if (!response.ok) {
    throw connectionFailure();
  }
  return response.json();
};

const directly = async ({ url, method, headers, body, cookie }: RelayRequest) => {
  const response = await fetch(url, {
    method,
    body,
    redirect: "manual",
    headers: {
      ...headers,
      ...(cookie && { Cookie: cookie }),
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

/** Loads one address and never goes on to where it redirects: whoever asked decides on that. */
export const loadPage = async (request: PageRequest): Promise<LoadedPage> => {
  if (!settings.get().isOnline) {
    throw connectionFailure();
  }
  const { host } = new URL(request.url);
  const withCookies = { ...request, cookie: cookiesFor(host) || undefined };
  const answer =
    typeof document === "undefined"
      ? await directly(withCookies)
      : await throughServer(withCookies).then(({ body, ...rest }) => ({
          ...rest,
          text: new TextDecoder().decode(fromBase64(body))
        }));
  keepCookies(host, answer.cookies);
  const { location } = answer.headers;
  const isRedirect = answer.status >= 300 && answer.status < 400 && location !== undefined;
  return {
    status: answer.status,
    statusText: answer.statusText,
    headers: answer.headers,
    text: answer.text,
    ...(isRedirect && { location: new URL(location, request.url).href })
  };
};
