import { formPage, watchPage } from "./payWebPage";

const host = "https://pay.example";
const bye = "/pm/v3/webview/logout/bye";

/** An address, or one of a frame inside the page. */
type Step = string | readonly [frame: string];

const follow = (...steps: ReadonlyArray<Step>) => {
  const onEnd = jest.fn();
  const isEnd = watchPage(
    {
      postUri: `${host}/pm/v3/webview/transactions/cc/verify`,
      finishPathName: "/v3/webview/logout/bye",
      outcomeQueryparamName: "outcome"
    },
    onEnd
  );
  const ends = steps.map(step =>
    isEnd(
      typeof step === "string"
        ? { url: step, isTopFrame: true }
        : { url: step[0], isTopFrame: false }
    )
  );
  return { ends, calls: onEnd.mock.calls };
};

it.each<[string, ReadonlyArray<Step>, string | undefined]>([
  ["on the last address", [`${host}${bye}?outcome=2`], "2"],
  ["in any letter case", [`${host}/V3/WebView/Logout/Bye/now?OUTCOME=0`], "0"],
  ["on an address before", [`${host}/a?OUTCOME=0`, "https://bank.example/b", host + bye], "0"],
  ["nowhere", [host + bye], undefined],
  ["not from another host", ["https://bank.example/?outcome=0", host + bye], undefined],
  ["not from a frame", [[`${host}/frame?outcome=0`], host + bye], undefined]
])("the outcome is found %s", (_, steps, outcome) => {
  const { calls } = follow(...steps);
  expect(calls).toEqual([[outcome, expect.any(Array)]]);
});

it.each<[string, Step]>([
  ["another host", `https://bank.example${bye}?outcome=0`],
  ["the same host without encryption", `http://pay.example${bye}?outcome=0`],
  ["a frame", [`${host}${bye}?outcome=0`]],
  ["no address at all", ""]
])("%s ends nothing, and may load", (_, step) => {
  expect(follow(step)).toEqual({ ends: [false], calls: [] });
});

it("ends once, however often it is told, and knows the way that led there", () => {
  const step = `${host}/step`;
  const { ends, calls } = follow(
    "about:blank",
    step,
    ["https://ads.example/"],
    // Android tells of it again as it loads
    step,
    "https://bank.example/",
    `${host}${bye}?outcome=0`,
    `${host}${bye}?outcome=0`,
    `${host}${bye}?outcome=2`
  );
  expect(ends).toEqual([false, false, false, false, false, true, true, true]);
  expect(calls).toEqual([["0", [host, "https://ads.example", "https://bank.example", host]]]);
});

it("a field's value can't alter the page", () => {
  const page = formPage(`${host}/?a=1&b=2`, { name: `"><script>'&`, idWallet: 7 });
  expect(page).toContain('action="https://pay.example/?a=1&amp;b=2"');
  expect(page).toContain('name="name" value="&quot;&gt;&lt;script&gt;&#39;&amp;"');
  expect(page).toContain('name="idWallet" value="7"');
  expect(page).not.toContain("<script");
});
