/**
 * One tab of the simulated phone: it asks the app before every address, redirects included, and remembers
 * where it was. What it loads is shown by someone else.
 */
import { links } from "@/platform/links";
import { os } from "@/platform/os";
import { pageRules } from "@/platform/pageRules";
import { type PageRequest, redirected } from "@/platform/redirects";
import { loadPage } from "@/platform/simulated/webClient";
import type { WebViewProps, WebViewSource } from "@/platform/webViewTypes";

const MOST_REDIRECTS = 20;

/** what both systems call an unknown failure */
const UNKNOWN_FAILURE = -1;

export interface ShownPage {
  readonly html: string;
  readonly url: string;
  /** a new one asks for a new frame: nothing of the page before is left */
  readonly id: number;
}

type Entry = PageRequest | Extract<WebViewSource, { html: string }>;

type Answers = Pick<
  WebViewProps,
  | "originWhitelist"
  | "userAgent"
  | "onShouldStartLoadWithRequest"
  | "onLoadStart"
  | "onLoadEnd"
  | "onError"
  | "onHttpError"
  | "onNavigationStateChange"
  | "onMessage"
>;

const escaped = (text: string) => text.replaceAll("&", "&amp;").replaceAll("<", "&lt;");

/** Texts are shown as they are; what no web view can show is a failure. */
const asHtml = (text: string, type = "text/html") => {
  if (/html/i.test(type)) {
    return text;
  }
  if (/^text\/|json|xml/i.test(type)) {
    return `<pre>${escaped(text)}</pre>`;
  }
  throw new Error("The page can't be shown");
};

const member = (value: object, name: string): unknown =>
  Object.getOwnPropertyDescriptor(value, name)?.value;

export const createTab = (answers: () => Answers, show: (page: ShownPage) => void) => {
  const history: Array<Entry> = [];
  let position = -1;
  let loads = 0;
  let shown: ShownPage | undefined;

  const report = (url: string, loading: boolean, title = "") =>
    answers().onNavigationStateChange?.({ url, loading, title, canGoBack: position > 0 });

  const end = (url: string, title = "") => {
    report(url, false, title);
    answers().onLoadEnd?.({ url, title });
  };

  const mayLoad = (url: string) => pageRules(answers(), links.open)({ url, isTopFrame: true });

  const display = (entry: Entry, at: number, page: ShownPage) => {
    history.splice(at, history.length, entry);
    position = at;
    shown = page;
    show(page);
  };

  const load = async (request: PageRequest, at: number, isByPage = false) => {
    // Android asks neither for what the app itself opens nor for what a form posts to
    const isAsked = os.isIos || (isByPage && request.method !== "POST");
    if (isAsked && !mayLoad(request.url)) {
      return;
    }
    if (isByPage && !/^https?:/i.test(request.url)) {
      // only frames go there
      return;
    }
    loads += 1;
    const id = loads;
    const { userAgent } = answers();
    let next = request;
    answers().onLoadStart?.();
    try {
      for (let step = 0; step < MOST_REDIRECTS; step++) {
        report(next.url, true);
        if (!/^https?:/i.test(next.url)) {
          throw new Error("The address can't be opened here");
        }
        const page = await loadPage({
          ...next,
          headers: { ...next.headers, ...(userAgent && { "User-Agent": userAgent }) }
        });
        if (id !== loads) {
          return;
        }
        if (page.location === undefined) {
          const html = asHtml(page.text, page.headers["content-type"]);
          if (page.status >= 400) {
            answers().onHttpError?.({
              statusCode: page.status,
              description: page.statusText,
              url: next.url
            });
          }
          display(next, at, { html, url: next.url, id });
          return;
        }
        if (!mayLoad(page.location) || id !== loads) {
          return;
        }
        next = redirected(next, page);
      }
      throw new Error("The address redirects without end");
    } catch (error) {
      if (id === loads) {
        const description = error instanceof Error ? error.message : String(error);
        answers().onError?.({ code: UNKNOWN_FAILURE, description, url: next.url });
        end(next.url);
      }
    }
  };

  const enter = (entry: Entry | undefined, at: number) => {
    if (entry && "html" in entry) {
      loads += 1;
      answers().onLoadStart?.();
      display(entry, at, { html: entry.html, url: entry.baseUrl || "about:blank", id: loads });
    } else if (entry) {
      void load(entry, at);
    }
  };

  /** What the page's bridge tells; the page itself may forge it, so it is read as any page's words. */
  const hear = (words: unknown) => {
    if (typeof words !== "object" || words === null || !shown) {
      return;
    }
    const url = member(words, "url");
    const text = member(words, "text");
    const body = member(words, "body");
    switch (member(words, "kind")) {
      case "ready":
        end(shown.url, String(text));
        break;
      case "message":
        answers().onMessage?.(String(text));
        break;
      case "navigate":
        if (typeof url === "string" && URL.canParse(url)) {
          void load(
            { url, ...(typeof body === "string" && { method: "POST", body }) },
            position + 1,
            true
          );
        }
    }
  };

  return {
    open: (source: WebViewSource) =>
      enter("uri" in source ? { url: source.uri, headers: source.headers } : source, position + 1),
    reload: () => enter(history[position], position),
    goBack: () => enter(history[position - 1], position - 1),
    stop: () => {
      loads += 1;
    },
    hear
  };
};
