/** What the app's own scripts do in a page, and what the page says back. */
import * as E from "fp-ts/Either";
import * as t from "io-ts";

export const WebViewMessage = t.union([
  t.type({ type: t.literal("LINK_MESSAGE"), payload: t.type({ href: t.string }) }),
  t.type({ type: t.literal("RESIZE_MESSAGE"), payload: t.type({ height: t.number }) }),
  t.type({ type: t.literal("SCROLL_END_MESSAGE") })
]);
export type WebViewMessage = t.TypeOf<typeof WebViewMessage>;

export const NOTIFY_LINK_CLICK_SCRIPT = `
document.body.addEventListener("click", function (event) {
  var node = event.target;
  while (node && String(node.nodeName).toLowerCase() !== "a") {
    node = node.parentNode;
  }
  var written = node && node.getAttribute("href");
  // what lies further down in the page itself is the page's own affair
  if (node && String(written)[0] !== "#") {
    // a browser would read "copy:007" as a host with the port 7
    var href = /^zelvohandledlink:/i.test(written) ? written : node.href;
    window.ReactNativeWebView.postMessage(
      JSON.stringify({ type: "LINK_MESSAGE", payload: { href: href } })
    );
    event.preventDefault();
  }
});`;

export const NOTIFY_BODY_HEIGHT_SCRIPT = `
window.ReactNativeWebView.postMessage(
  JSON.stringify({ type: "RESIZE_MESSAGE", payload: { height: document.body.scrollHeight } })
);`;

/** As soon as the text has its fonts, which the first look at its height makes the page load. */
export const NOTIFY_TEXT_HEIGHT_SCRIPT = `
document.body.scrollHeight;
document.fonts.ready.then(function () {${NOTIFY_BODY_HEIGHT_SCRIPT}
});`;

export const AVOID_ZOOM_SCRIPT = `
(function () {
  var meta = document.querySelector("meta[name=viewport]") || document.createElement("meta");
  meta.name = "viewport";
  meta.content = "width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no";
  document.head.appendChild(meta);
})();`;

/** A phone's web view complains of a script whose value it can't hand over. */
export const closeInjectedScript = (script: string) => `${script}\ntrue;`;

export const messageOf = (text: string): WebViewMessage | undefined => {
  try {
    const message = WebViewMessage.decode(JSON.parse(text));
    return E.isRight(message) ? message.right : undefined;
  } catch {
    return undefined;
  }
};

/** The link that was pressed, if the page speaks of one. */
export const linkMessageOf = (text: string): string | undefined => {
  const message = messageOf(text);
  return message?.type === "LINK_MESSAGE" ? message.payload.href : undefined;
};
