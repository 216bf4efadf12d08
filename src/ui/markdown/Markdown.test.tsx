/*
 * Exercises the markdown web views from outside, with the tests playing the part of the page. The
 * simulated web view ends its load by itself, but the messages that scripts in a real page would
 * post are sent by hand through `says`. The tests that render wait for `onLoadEnd` before they
 * send anything, because the page is built asynchronously. The last test skips rendering and looks
 * at the HTML text alone.
 */
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { openedLinks } from "@/platform/links";
import { changeSettings, moveAppTo } from "@/platform/simulated/phone";
import { LegacyMarkdown, Markdown } from "./Markdown";
import { generateHtml } from "./page";

jest.mock("@/platform/fonts", () => ({ fonts: { address: async () => "font" } }));

/**
 * The message goes as a JSON string because `onMessage` hands plain text to `messageOf`.
 */
const says = (message: object) =>
  // the loader, while there is one, stands above the page
  fireEvent(
    screen.getAllByTestId("text").at(-1) ?? screen.root,
    "message",
    JSON.stringify(message)
  );
const plain = "text";
const loading = I18n.t("global.accessibility.activityIndicator.label");
const hasLoaded = (onLoadEnd: jest.Mock) => waitFor(() => expect(onLoadEnd).toHaveBeenCalled());
const drawn = () => JSON.stringify(screen.toJSON());

test("the newest text is shown, as high as its page, and loads once", async () => {
  const onLoadEnd = jest.fn();
  const text = (children: string) => (
    <Markdown testID="text" extraBodyHeight={60} onLoadEnd={onLoadEnd}>
      {children}
    </Markdown>
  );
  render(text("first"));
  // The second text comes before the first page is built, so the cleanup in `usePage` drops the
  // first one and just one load is counted.
  screen.rerender(text("second"));
  await hasLoaded(onLoadEnd);
  expect(drawn()).toContain("<p>second</p>");

  // A load alone doesn't remove the loader: the page must have sent a message, and its height must
  // be known. The one resize message below brings both.
  expect(screen.queryByLabelText(loading)).not.toBeNull();
  says({ type: "RESIZE_MESSAGE", payload: { height: 400 } });
  expect(screen.queryByLabelText(loading)).toBeNull();
  // 400 from the page plus the 60 of `extraBodyHeight`.
  expect(drawn()).toContain('"height":460');

  // An equal string leaves the effect's dependencies unchanged, so no new page is built.
  screen.rerender(text("second"));
  await act(async () => undefined);
  expect(onLoadEnd).toHaveBeenCalledTimes(1);
});

test("its links lead into the app or out of it, if the screen wants them at all", async () => {
  const linkTo = jest.spyOn(NavigationService, "linkTo").mockReturnValue(undefined);
  const onLinkClicked = jest.fn();
  const onLoadEnd = jest.fn();
  render(
    <LegacyMarkdown
      testID="text"
      onLoadEnd={onLoadEnd}
      onLinkClicked={onLinkClicked}
      shouldHandleLink={link => !link.endsWith("/refused")}
    >
      {plain}
    </LegacyMarkdown>
  );
  await hasLoaded(onLoadEnd);
  // One link for each path: an internal one goes to `linkTo` and returns before `onLinkClicked`,
  // an outer one is opened and told, a refused one stops before both, and the last is told without
  // being among the opened links.
  for (const href of [
    "zelvoit://main/messages",
    "https://comune.it/a",
    "https://comune.it/refused",
    "zelvohandledlink://tel:1"
  ]) {
    says({ type: "LINK_MESSAGE", payload: { href } });
  }
  await waitFor(() => expect(openedLinks.get()).toEqual(["https://comune.it/a"]));
  expect(linkTo.mock.calls).toEqual([["/main/messages"]]);
  expect(onLinkClicked.mock.calls).toEqual([["https://comune.it/a"], ["zelvohandledlink://tel:1"]]);
});

test("a text that can't be processed stands unformatted, and loading ends", async () => {
  const onError = jest.fn();
  const onLoadEnd = jest.fn();
  const text = (children: string) => (
    <Markdown onError={onError} onLoadEnd={onLoadEnd}>
      {children}
    </Markdown>
  );
  render(text(plain));
  await hasLoaded(onLoadEnd);
  const { remarkProcessor } = await import("./html");
  // Just the next text fails, so the page for `plain` has to be finished before this.
  jest.spyOn(remarkProcessor, "process").mockRejectedValueOnce(new Error("too deep"));
  screen.rerender(text("**a** <b & c"));
  await waitFor(() => expect(onLoadEnd).toHaveBeenCalledTimes(2));
  expect(onError).toHaveBeenCalledWith(new Error("too deep"));
  expect(drawn()).toContain("**a** &lt;b &amp; c</p>");
});

test.each([
  ["ios", 2, [false, true, false, true]],
  ["android", 1, [false, true]]
] as const)(
  "on %s the page has loaded %d times when the app comes back",
  async (os, times, shown) => {
    // The system must be set before rendering, as `useForegroundCount` reads it once on mounting.
    changeSettings({ os });
    const onLoadEnd = jest.fn();
    const onShownChange = jest.fn();
    render(
      <Markdown testID="text" onLoadEnd={onLoadEnd} onShownChange={onShownChange}>
        {plain}
      </Markdown>
    );
    const measured = { type: "RESIZE_MESSAGE", payload: { height: 400 } };
    await hasLoaded(onLoadEnd);
    says(measured);
    act(() => moveAppTo("background"));
    act(() => moveAppTo("active"));
    await waitFor(() => expect(onLoadEnd).toHaveBeenCalledTimes(times));
    says(measured);
    // On iOS the return raises `webviewKey` from 0 to 1, so the old measurement stops counting
    // until the new view sends its own. On Android the second message changes nothing, and the
    // effect stays silent.
    expect(onShownChange.mock.calls.flat()).toEqual(shown);
  }
);

test("styles stand before the text, the later ones stronger", async () => {
  const page = await generateHtml("<p>text</p>", {
    cssStyle: "p{color:red}",
    avoidTextSelection: true,
    useCustomSortedList: true
  });
  const order = ["body{margin:0", "p{color:red}", "user-select:none", "counter-reset", "<p>text"];
  const places = order.map(part => page.indexOf(part));
  // The comparator is needed because a bare `sort` compares numbers as strings and would put 1000
  // before 200.
  expect(places).toEqual([...places].sort((a, b) => a - b));
  // A missing part has place -1, which could still pass the check of the order if it came first.
  expect(places).not.toContain(-1);
});
