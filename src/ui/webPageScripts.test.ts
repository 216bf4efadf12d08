import { NOTIFY_LINK_CLICK_SCRIPT } from "./webPageScripts";

/** What the page tells of a press on a text inside of this link. */
const told = (written: string) => {
  const href = URL.canParse(written) ? new URL(written).href : written;
  const link = { nodeName: "A", href, getAttribute: () => written };
  const postMessage = jest.fn();
  new Function("document", "window", NOTIFY_LINK_CLICK_SCRIPT)(
    {
      body: {
        addEventListener: (_: string, press: (event: object) => void) =>
          press({ target: { nodeName: "B", parentNode: link }, preventDefault: () => undefined })
      }
    },
    { ReactNativeWebView: { postMessage } }
  );
  return JSON.parse(postMessage.mock.lastCall[0]).payload.href;
};

it.each([
  ["HTTPS://Comune.IT/Tari", "https://comune.it/Tari"],
  [
    "ZELVOIT://services/service-detail?serviceId=aB",
    "zelvoit://services/service-detail?serviceId=aB"
  ],
  ["zelvohandledlink://copy:00417", "zelvohandledlink://copy:00417"],
  ["ZelvoHandledLink://copy:INPS:44:B", "ZelvoHandledLink://copy:INPS:44:B"]
])("a press on %s is told as %s", (written, href) => {
  expect(told(written)).toBe(href);
});
