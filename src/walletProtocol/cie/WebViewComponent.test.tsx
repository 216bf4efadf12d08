import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { holdCard, identityCard, isReading } from "@/platform/cardReader";
import { changeSettings, resetPhone } from "@/platform/simulated/phone";
import { loadPage } from "@/platform/simulated/webClient";
import { WebViewComponent } from "./WebViewComponent";

const REDIRECT = "https://wallet.example/credential";

let backend: RunningBackend;
let told: Array<string>;
let authUrl: string;
/** where the provider's page leads to the card reading */
let link: string;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());
beforeEach(async () => {
  await resetPhone();
  told = [];
  const login = `${backend.url}/login?authLevel=SpidL3&entityID=xx_servizicie&RelayState=zelvo`;
  ({ location: authUrl = "" } = await loadPage({ url: login }));
  ({ location: link = "" } = await loadPage({ url: authUrl }));
});

const open = (pin: string) =>
  render(
    <WebViewComponent
      authUrl={authUrl}
      pin={pin}
      useUat={false}
      redirectUrl={REDIRECT}
      onEvent={event => told.push(event)}
      onSuccess={url => told.push(url)}
      onError={error => told.push(String(error))}
    />
  );
const page = () => screen.getByTestId("cie-pages");
const loadsPage = (url: string) =>
  fireEvent(page(), "shouldStartLoadWithRequest", { url, isTopFrame: true });
/** as the page's script does after each load */
const postLink = async (address = link) => {
  fireEvent(page(), "message", address);
  await new Promise(setImmediate);
};
const leaveCard = async () => {
  for (let second = 0; second < 10; second++) {
    await holdCard("identityCard");
  }
};

test.each(["android", "ios"] as const)(
  "on %s a wrong PIN costs one try, though the card stays and the page loads again",
  async os => {
    changeSettings({ os });
    open("11111111");
    await postLink();
    await leaveCard();
    await postLink();
    await leaveCard();
    expect(identityCard.get().triesLeft).toBe(2);
    expect(told.filter(text => text.includes("PIN_ERROR"))).toHaveLength(1);
  }
);

test("the card leads on to the redirect address, once", async () => {
  open("12345678");
  await postLink();
  await holdCard("lostCard");
  // the page loads again before the card is there
  await postLink();
  expect(loadsPage(`${REDIRECT}?code=early`)).toBe(true);
  await act(async () => {
    const held = holdCard("identityCard");
    // and while the card is being read
    await postLink();
    await held;
  });
  await waitFor(() => expect(told.at(-1)).toBe("completed"));
  await postLink();
  expect(isReading.get()).toBe(false);

  expect(loadsPage(`https://idp.example/?next=${REDIRECT}`)).toBe(true);
  expect(loadsPage(`${REDIRECT}?code=1`)).toBe(false);
  expect(loadsPage(`${REDIRECT}?code=1`)).toBe(false);
  expect(told).toEqual([
    "waiting_card",
    "reading",
    expect.stringContaining("NFC_ERROR"),
    "waiting_card",
    "reading",
    "completed",
    `${REDIRECT}?code=1`
  ]);
});

test("a reading ends with the component", async () => {
  const { unmount } = open("11111111");
  await postLink();
  expect(isReading.get()).toBe(true);
  unmount();
  await leaveCard();
  expect(isReading.get()).toBe(false);
  expect(told).toEqual(["waiting_card"]);
});

const description = "No answer of https://idp.example/?code=1";
test.each<[event: string, value: unknown, message: string]>([
  ["loadEnd", { title: "Errore", url: "" }, "errore"],
  ["error", { description, code: -2 }, "WebView error: No answer of … with code: -2"],
  [
    "httpError",
    { description, statusCode: 500 },
    "WebView http error: No answer of … with status code: 500"
  ],
  [
    "message",
    "http://elsewhere.example/card",
    "The page's link to the card reading can't be trusted"
  ],
  ["message", "no address", "The page's link to the card reading can't be trusted"]
])("%s %p of the pages is told, and starts no reading", async (event, value, message) => {
  open("12345678");
  fireEvent(page(), event, value);
  await new Promise(setImmediate);
  expect(told).toEqual([JSON.stringify({ name: "CieError", type: "WEB_VIEW_ERROR", message })]);
  expect(isReading.get()).toBe(false);
});
