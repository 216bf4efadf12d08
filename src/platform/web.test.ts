/** Pages, redirects and logins on the simulated phone, against real answers. */
import app from "@/../app.json";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { isForCieId, links, openedLinks, shownOutside } from "@/platform/links";
import {
  answerCieIdApp,
  browserSession,
  cieIdApp,
  closeBrowser,
  confirmIdentity,
  loginSession,
  returnFromBrowser
} from "@/platform/loginSession";
import { pageRules } from "@/platform/pageRules";
import { deliverLink } from "@/platform/simulated/incomingLinks";
import { framedPage } from "@/platform/simulated/pageFrame";
import { changeSettings, resetPhone } from "@/platform/simulated/phone";
import { createTab, type ShownPage } from "@/platform/simulated/tab";
import type { WebViewProps, WebViewSource } from "@/platform/webViewTypes";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());
beforeEach(async () => {
  await resetPhone();
  backend.reset();
});

const login = (entity = "posteid", level = 2) =>
  `${backend.url}/login?authLevel=SpidL${level}&entityID=${entity}&RelayState=zelvo`;

/** A tab whose events are kept, and which waits until a page is shown or a load failed. */
const openTab = (answers: Partial<WebViewProps> = {}) => {
  const events: Array<string> = [];
  let settle: (page?: ShownPage) => void = () => undefined;
  const path = (url: string) => url.replace(/^\w+:\/\/[^/]*/, "").split("?")[0];
  const tab = createTab(
    () => ({
      onShouldStartLoadWithRequest: ({ url }) => {
        events.push(`ask ${path(url)}`);
        return true;
      },
      onHttpError: ({ statusCode }) => events.push(`status ${statusCode}`),
      onError: () => {
        events.push("failure");
        settle();
      },
      ...answers
    }),
    page => settle(page)
  );
  const shown = (act: () => void) =>
    new Promise<ShownPage | undefined>(resolve => {
      settle = resolve;
      act();
    });
  return {
    ...tab,
    events,
    opens: (source: WebViewSource) => shown(() => tab.open(source)),
    goesBack: () => shown(tab.goBack),
    follows: (url: string) => shown(() => tab.hear({ kind: "navigate", url }))
  };
};

const linkTo = (page: ShownPage | undefined, text: string) =>
  [...(page?.html ?? "").matchAll(/href="([^"]+)"/g)]
    .map(([, link = ""]) => link.replaceAll("&amp;", "&"))
    .find(link => link.includes(text)) ?? "";

describe("a web view", () => {
  // Android doesn't ask for what the app itself opens
  test.each([
    ["ios", ["/login", "/idp/posteid", "/assertionConsumerService", "/profile.html"]],
    ["android", ["/idp/posteid", "/assertionConsumerService", "/profile.html"]]
  ] as const)(
    "on %s asks for %j, and never loads what the app refuses",
    async (name, addresses) => {
      changeSettings({ os: name });
      const asked: Array<string> = [];
      let refused: (url: string) => void = () => undefined;
      const end = new Promise<string>(resolve => {
        refused = resolve;
      });
      const tab = openTab({
        onShouldStartLoadWithRequest: ({ url }) => {
          asked.push(new URL(url).pathname);
          const isEnd = url.includes("profile.html?token=");
          if (isEnd) {
            refused(url);
          }
          return !isEnd;
        }
      });
      const provider = await tab.opens({ uri: login() });
      void tab.follows(linkTo(provider, "citizen="));
      expect(await end).toMatch(/token=./);
      expect(asked).toEqual(addresses);
      expect(backend.state.log.map(({ path }) => path)).not.toContain("/profile.html");
    }
  );

  test("sends headers and its name to the first site, not to the one it redirects to", async () => {
    const tab = openTab({ userAgent: "Zelvo" });
    await tab.opens({ uri: login(), headers: { "x-secret": "1" } });
    const headers = backend.state.log.map(entry => entry.headers);
    expect(headers.map(entry => entry["x-secret"])).toEqual(["1", undefined]);
    expect(headers.map(entry => entry["user-agent"])).toEqual(["Zelvo", "Zelvo"]);
  });

  test("goes back to where it was, and tells errors apart", async () => {
    const tab = openTab();
    await tab.opens({ html: "<p>own</p>" });
    expect((await tab.follows(`${backend.url}/nowhere`))?.html).toContain("Nothing answers");
    expect((await tab.goesBack())?.html).toBe("<p>own</p>");
    changeSettings({ isOnline: false });
    expect(await tab.follows(login())).toBeUndefined();
    expect(tab.events).toEqual(["ask /nowhere", "status 404", "ask /login", "failure"]);
  });

  test.each(["javascript:alert(1)", "data:text/html,x", "file:///etc/passwd"])(
    "neither loads nor opens %s",
    async url => {
      expect(await openTab().opens({ uri: url })).toBeUndefined();
      const strict = openTab({ originWhitelist: ["https://*"] });
      await strict.opens({ html: "" });
      strict.hear({ kind: "navigate", url });
      expect([strict.events, openedLinks.get()]).toEqual([[], []]);
    }
  );

  test.each(app.expo.scheme)("never opens the app itself by %s:", async scheme => {
    const opened = jest.fn();
    links.onUrl(opened);
    const tab = openTab({ originWhitelist: ["https://*", "zelvologin://*"] });
    await tab.opens({ html: "" });
    tab.hear({ kind: "navigate", url: `${scheme}://host/path` });
    expect(opened).not.toHaveBeenCalled();
    // the screen reads the answer that it lists
    expect(tab.events).toEqual(scheme === "zelvologin" ? ["ask /path"] : []);
  });

  test.each([
    // what no page can show, whether or not the screen names what belongs to it
    ["tel:800123456", undefined, ["tel:800123456"]],
    ["tel:800123456", ["http://*"], ["tel:800123456"]],
    ["intent://800123456#Intent;scheme=tel;end", ["intent://*"], ["tel://800123456"]],
    [
      "intent://pay#Intent;scheme=bankapp;S.browser_fallback_url=https://bank.example;end",
      undefined,
      ["https://bank.example"]
    ],
    ["https://bank.example/", ["http://*"], ["https://bank.example/"]],
    ["intent://x#Intent;scheme=zelvoit;end", undefined, []],
    ["intent://links.zelvo.example/services#Intent;scheme=https;end", undefined, []]
  ])("hands %s to the system", async (url, originWhitelist, opened) => {
    const tab = openTab({ originWhitelist });
    await tab.opens({ html: "" });
    tab.hear({ kind: "navigate", url });
    await new Promise(setImmediate);
    expect(openedLinks.get()).toEqual(opened);
  });

  test.each([
    ["about:srcdoc", true],
    ["blob:https://bank.example/1", true],
    ["https://bank.example/frame", true],
    ["http://bank.example/frame", false],
    ["bankapp://pay", false]
  ])("a frame in a page may load %s: %s, and opens no app", (url, isAllowed) => {
    const open = jest.fn(async () => undefined);
    const mayLoad = pageRules({ originWhitelist: ["https://*"] }, open);
    expect(mayLoad({ url, isTopFrame: false })).toBe(isAllowed);
    expect(open).not.toHaveBeenCalled();
  });

  test("ignores words that no bridge says", async () => {
    const tab = openTab();
    await tab.opens({ html: "" });
    for (const words of [null, "x", {}, { kind: "navigate" }, { kind: "navigate", url: 1 }]) {
      tab.hear(words);
    }
    expect(tab.events).toEqual([]);
  });
});

test("the bridge comes before the page's own scripts and can't be ended early", () => {
  const framed = framedPage(
    "<!doctype html><html><head><script>own()</script>",
    'https://a.example/?q="',
    "'</script><script>'"
  );
  expect(framed).toMatch(/^<!doctype html><html><head><base href="[^"]*&quot;"><script>/);
  expect(framed.indexOf("ReactNativeWebView")).toBeLessThan(framed.indexOf("own()"));
  expect(framed.match(/<\/script>/g)).toHaveLength(2);
});

describe("a login session", () => {
  test("gives every redirect up to the provider's", async () => {
    const [provider = "", ...others] = await loginSession.getRedirects(login(), {}, "SAMLRequest");
    expect(new URL(provider).searchParams.get("SAMLRequest")).toBeTruthy();
    expect(others).toEqual([]);
  });

  test("tells where the way ended", async () => {
    backend.addFault({ path: "/login", kind: "status", status: 403 });
    await expect(loginSession.getRedirects(login(), {}, "SAMLRequest")).rejects.toMatchObject({
      userInfo: { statusCode: 403, url: login() }
    });
  });

  test("ends with the address it returned to, or with the citizen's no", async () => {
    const returned = loginSession.open(login(), "zelvologin");
    returnFromBrowser("zelvologin://x/profile.html?token=t");
    expect(await returned).toContain("token=t");
    changeSettings({ os: "ios" });
    const closed = loginSession.open(login(), "zelvologin");
    closeBrowser();
    await expect(closed).rejects.toMatchObject({ userInfo: { error: "NativeAuthSessionClosed" } });
    // by way of another browser: the page over the app still waits
    const ledElsewhere = loginSession.open(login(), "zelvologin");
    deliverLink("zelvologin://x/profile.html?token=t");
    expect(await ledElsewhere).toContain("token=t");
    expect(browserSession.get()).toBeUndefined();
  });

  test("the card's app gives the address to go on with", async () => {
    const provider = await openTab().opens({ uri: login("xx_servizicie") });
    const ask = (answer: "confirm" | "cancel") =>
      new Promise(resolve => {
        loginSession.openCieIdApp(linkTo(provider, "livello2"), resolve, false);
        void answerCieIdApp(answer);
      });
    expect(await ask("confirm")).toMatchObject({ url: expect.stringContaining("/consent?") });
    expect(await ask("cancel")).toMatchObject({ id: "ERROR" });
  });
});

test("the card's app opens a login at its provider, and leads back by a link", async () => {
  const heard: Array<string> = [];
  links.onUrl(url => heard.push(url));
  const provider = await openTab().opens({ uri: login("xx_servizicie") });
  const loginAt = (hint: string) =>
    `${linkTo(provider, "livello2")}&${new URLSearchParams({ idphint: hint })}`;
  const url = loginAt("https://card.example/idp/profile/SAML2/POST/SSO");
  expect([url, loginAt("https://posteid.example"), "tel:112"].map(isForCieId)).toEqual([
    true,
    false,
    false
  ]);
  await links.open(url);
  deliverLink(await confirmIdentity(shownOutside.get() ?? ""));
  expect(heard).toEqual([expect.stringContaining("/consent?")]);
  cieIdApp.update(() => ({ isInstalled: false }));
  expect(isForCieId(url)).toBe(false);
});

test("a link reaches the app when it is the app's, and no script ever opens", async () => {
  const heard: Array<string> = [];
  links.onUrl(url => heard.push(url));
  await links.open("zelvoit://main/messages");
  await links.open("https://comune.example");
  const opensMaps = () => links.canOpen("maps:0,0?q=Comune");
  expect(await opensMaps()).toBe(false);
  changeSettings({ os: "ios" });
  expect(await opensMaps()).toBe(true);
  await expect(links.open("JavaScript:alert(1)")).rejects.toThrow("javascript:");
  expect([heard, openedLinks.get()]).toEqual([
    ["zelvoit://main/messages"],
    ["https://comune.example"]
  ]);
});
