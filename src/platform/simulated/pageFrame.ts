/** What a page gets to run in the simulated web view: it may show itself, but only the app moves it on. */

/** What the page tells the app. */
export type PageMessage =
  | { readonly kind: "ready"; readonly title: string }
  | { readonly kind: "navigate"; readonly url: string; readonly body?: string }
  | { readonly kind: "message"; readonly data: string };

/** What the app tells the page. */
export interface PageCommand {
  readonly run: string;
}

const bridge = (injected: string) => `
(() => {
  const tell = message => parent.postMessage(message, "*");
  window.ReactNativeWebView = { postMessage: data => tell({ kind: "message", data: String(data) }) };
  addEventListener("click", event => {
    const link = event.target.closest && event.target.closest("a[href]");
    if (link && !event.defaultPrevented) {
      event.preventDefault();
      const href = link.getAttribute("href");
      if (href.startsWith("#")) {
        const target = document.getElementById(href.slice(1));
        if (target) target.scrollIntoView();
      } else {
        tell({ kind: "navigate", url: link.href });
      }
    }
  });
  addEventListener("submit", event => {
    event.preventDefault();
    const fields = new URLSearchParams(new FormData(event.target, event.submitter)).toString();
    const isPost = event.target.method === "post";
    const url = new URL(event.target.action);
    if (!isPost) url.search = fields;
    tell({ kind: "navigate", url: url.href, body: isPost ? fields : undefined });
  });
  addEventListener("message", event => {
    if (event.source === parent && event.data && typeof event.data.run === "string") {
      new Function(event.data.run)();
    }
  });
  addEventListener("DOMContentLoaded", () => {
    try { new Function(${JSON.stringify(injected)})(); } finally {
      tell({ kind: "ready", title: document.title });
    }
  });
})();`;

const attribute = (text: string) => text.replaceAll("&", "&amp;").replaceAll('"', "&quot;");

/** The page with its address as the base of relative ones, and the bridge before any script of its own. */
export const framedPage = (html: string, url: string | undefined, injected = ""): string => {
  // a closing tag inside the script's texts would end it early
  const script = bridge(injected).replaceAll("</", "<\\/");
  const head = `${url ? `<base href="${attribute(url)}">` : ""}<script>${script}</script>`;
  return /<head[^>]*>/i.test(html)
    ? html.replace(/<head[^>]*>/i, tag => tag + head)
    : /<html[^>]*>/i.test(html)
      ? html.replace(/<html[^>]*>/i, tag => `${tag}<head>${head}</head>`)
      : `<!doctype html><html><head>${head}</head><body>${html}</body></html>`;
};
