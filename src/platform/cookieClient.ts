/** The part of the HTTP client that is the same on every phone: its cookies, redirects, and how requests end. */
import type { CookieJar } from "tough-cookie";
import { DeferredPromise } from "@/core/deferred";
import { type PageRequest, redirected } from "@/platform/redirects";
import type { HttpClient, HttpClientRequest, HttpClientResponse } from "@/platform/types";

export interface LoadedAnswer {
  readonly status: number;
  /** their names in lower case */
  readonly headers: Readonly<Record<string, string>>;
  readonly cookies: ReadonlyArray<string>;
  readonly text: string;
}

/** Asks one address, with no cookies but those in the headers, and never goes on to where it redirects. */
export type Load = (request: PageRequest, signal: AbortSignal) => Promise<LoadedAnswer>;

const MOST_REDIRECTS = 20;
const USUAL_TIMEOUT_MS = 30_000;

const failure = (
  code: number,
  message: string,
  headers: HttpClientResponse["headers"] = {}
): HttpClientResponse => ({ type: "failure", code, message, headers });

/** Some phones give all cookies of an answer in one line, whose dates hold commas too. */
export const splitCookies = (line: string): ReadonlyArray<string> =>
  line === "" ? [] : line.split(/,\s*(?=[^\s;,=]+=)/);

interface Jar {
  readonly cookies: CookieJar;
  /** The origins of the cookies that the app has set itself, by name. */
  readonly owners: Map<string, string>;
}

const newJar = async (): Promise<Jar> => ({
  cookies: new (await import("tough-cookie")).CookieJar(),
  owners: new Map()
});

/** Cookies reach every port of a host, and a site can set some for its whole domain. The app's own do neither. */
const cookiesFor = async ({ cookies, owners }: Jar, url: string) => {
  const { origin } = new URL(url);
  const found = await cookies.getCookies(url);
  return found
    .filter(({ key, hostOnly }) => !owners.has(key) || (hostOnly && owners.get(key) === origin))
    .map(cookie => cookie.cookieString())
    .join("; ");
};

const loadWithCookies = async (
  load: Load,
  jar: Jar,
  { headers, ...request }: PageRequest,
  signal: AbortSignal
) => {
  const cookie = await cookiesFor(jar, request.url);
  const answer = await load(
    { ...request, headers: { ...headers, ...(cookie !== "" && { Cookie: cookie }) } },
    signal
  );
  for (const received of answer.cookies) {
    await jar.cookies.setCookie(received, request.url, { ignoreError: true });
  }
  return answer;
};

export const createHttpClient = (load: Load): HttpClient => {
  // an answer that comes after the jar was emptied fills the old one
  let currentJar: Promise<Jar> | undefined;
  const getJar = () => {
    currentJar ??= newJar();
    return currentJar;
  };
  const running = new Set<(reason: string) => void>();

  const ask = async (
    { verb, url, headers, body, followRedirects }: HttpClientRequest,
    signal: AbortSignal
  ): Promise<HttpClientResponse> => {
    const jar = await getJar();
    let next: PageRequest = {
      // phones read some addresses otherwise than the jar does, unless they are written out
      url: new URL(url).href,
      method: verb === "post" ? "POST" : "GET",
      headers,
      body
    };
    for (let step = 0; step <= MOST_REDIRECTS; step++) {
      if (!/^https?:/i.test(next.url)) {
        return failure(0, "Not an address of the web");
      }
      const answer = await loadWithCookies(load, jar, next, signal);
      const { status, headers: received, text } = answer;
      const { location } = received;
      if (status === 401) {
        return failure(status, "Unauthorized", received);
      }
      if (!followRedirects || status < 300 || status > 399 || location === undefined) {
        return { type: "success", status, headers: received, body: text };
      }
      next = redirected(next, { status, location: new URL(location, next.url).href });
    }
    return failure(0, "Too many redirects");
  };

  return {
    request: async request => {
      const controller = new AbortController();
      // not all phones let go of an answer that stalls halfway
      const { e1: ended, e2: settle } = DeferredPromise<HttpClientResponse>();
      const end = (reason: string) => {
        settle(failure(0, reason));
        controller.abort();
      };
      const limit = request.timeoutMilliseconds ?? USUAL_TIMEOUT_MS;
      const timer = setTimeout(end, limit, "Timeout");
      running.add(end);
      try {
        return await Promise.race([ended, ask(request, controller.signal)]);
      } catch (error) {
        return failure(0, error instanceof Error ? error.message : String(error));
      } finally {
        clearTimeout(timer);
        running.delete(end);
      }
    },
    cancelAll: () => {
      for (const end of running) {
        end("Cancelled");
      }
    },
    setCookie: async (origin, path, name, value) => {
      const isSecure = new URL(origin).protocol === "https:";
      const { cookies, owners } = await getJar();
      owners.set(name, new URL(origin).origin);
      await cookies.setCookie(
        `${name}=${value}; Path=${path}; HttpOnly${isSecure ? "; Secure" : ""}`,
        origin
      );
    },
    clearCookies: () => {
      currentJar = undefined;
    }
  };
};
