/** What a page gets to run in the simulated web view: it may show itself, but only the app moves it on. */

/** Nothing on a phone's screen has any: they would take some of its width. */
export const withoutScrollbars = "* { scrollbar-width: none; }";

/** What the app tells the page: a script to run, a message, or to hand over what it shows, by the port that comes with it. */
export type PageCommand =
  { readonly run: string } | { readonly message: string } | { readonly copy: true };

const bridge = (injected: string, isScrolled: boolean) => `
(() => {
  const tell = words => parent.postMessage(words, "*");
  window.ReactNativeWebView = { postMessage: text => tell({ kind: "message", text: String(text) }) };
  const run = script => new Function(script)();
  const copy = port => {
    const page = document.documentElement.cloneNode(true);
    for (const script of page.querySelectorAll("script")) script.remove();
    port.postMessage("<!doctype html>" + page.outerHTML);
  };
  addEventListener("message", event => {
    if (event.source !== parent || !event.data) return;
    event.stopImmediatePropagation();
    if (typeof event.data.run === "string") run(event.data.run);
    else if (event.data.copy) copy(event.ports[0]);
    else for (const target of [document, window])
      target.dispatchEvent(new MessageEvent("message", { data: event.data.message }));
  });
  addEventListener("click", event => {
    const link = event.target.closest && event.target.closest("a[href]");
    if (!link || event.defaultPrevented) return;
    event.preventDefault();
    const href = link.getAttribute("href");
    if (href.startsWith("#")) {
      const target = document.getElementById(decodeURIComponent(href.slice(1)));
      if (target) target.scrollIntoView();
    } else {
      tell({ kind: "navigate", url: link.href });
    }
  });
  const send = (form, submitter) => {
    const attribute = name =>
      (submitter && submitter.getAttribute("form" + name)) || form.getAttribute(name) || "";
    const fields = new URLSearchParams(new FormData(form, submitter)).toString();
    const isPost = attribute("method").toLowerCase() === "post";
    const url = new URL(attribute("action"), document.baseURI);
    if (!isPost) url.search = fields;
    tell({ kind: "navigate", url: url.href, body: isPost ? fields : undefined });
  };
  addEventListener("submit", event => {
    if (event.defaultPrevented) return;
    event.preventDefault();
    send(event.target, event.submitter);
  });
  // a script's own way, of which no event tells
  HTMLFormElement.prototype.submit = function () {
    send(this, null);
  };
  addEventListener("keydown", event => {
    if (event.key === "Escape" && !event.repeat) tell({ kind: "escape" });
  });
  addEventListener("DOMContentLoaded", () => {
    run(${JSON.stringify(injected)});
  });
  addEventListener("load", () => {
    const page = document.documentElement;
    if (${isScrolled} && page.scrollHeight > innerHeight && !document.querySelector("a, button, input")) {
      // or the keyboard is led past the page, and can't scroll it
      page.tabIndex = 0;
    }
    tell({ kind: "ready", text: document.title });
  });
})();`;

const attribute = (text: string) => text.replaceAll("&", "&amp;").replaceAll('"', "&quot;");

/** The page with its address as the base of relative ones, and the bridge before any script of its own. */
export const framedPage = (html: string, url: string, injected = "", isScrolled = true): string => {
  // a closing tag inside the script's texts would end it early
  const script = bridge(injected, isScrolled).replaceAll("</", "<\\/").replaceAll("<!--", "<\\!--");
  const base = /^https?:/i.test(url) ? `<base href="${attribute(url)}">` : "";
  const head = `${base}<script>${script}</script><style>${withoutScrollbars}</style>`;
  const start =
    /^\s*(?:<!doctype[^>]*>)?\s*(?:<html[^>]*>)?\s*(?:<head[^>]*>)?/i.exec(html)?.[0] ?? "";
  return `${start || "<!doctype html>"}${head}${html.slice(start.length)}`;
};

/**
 * A page's script could send its frame to another address without a question. This page's policy lets no
 * frame load any address, apart from documents that the app itself holds.
 */
export const holdFrames = () => {
  const policy = document.createElement("meta");
  policy.httpEquiv = "Content-Security-Policy";
  policy.content = "frame-src blob:";
  document.head.append(policy);
};
