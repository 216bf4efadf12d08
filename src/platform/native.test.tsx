/** What the real phones' packages leave to us. */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Alert, Linking, PixelRatio } from "react-native";
import * as config from "@/app/config";
import { DeferredPromise } from "@/core/deferred";
import { files } from "@/platform/files";
import { beginPress, HASTE_MS } from "@/platform/hastyPresses";
import { dropAlerts, holdAlerts, releaseAlerts } from "@/platform/heldAlerts";
import { deliverLink } from "@/platform/simulated/incomingLinks";
import { changeSettings, moveAppTo } from "@/platform/simulated/phone";
import { AnimationPlayer } from "./AnimationPlayer.native";
import { alert } from "./alert.native";
import { backButton } from "./backButton.native";
import { brightness } from "./brightness.native";
import { CameraView } from "./CameraView.native";
import { fonts } from "./fonts.native";
import { httpFetch } from "./http.native";
import { httpClient } from "./httpClient.native";
import { links } from "./links.native";
import { loginSession } from "./loginSession.native";
import { network } from "./network.native";
import { push } from "./push.native";
import { shareSheet } from "./share.native";
import { TextInput } from "./Text.native";
import { viewCapture } from "./viewCapture.native";
import { WebView } from "./WebView.native";

const mockFetch = jest.fn();
jest.mock("expo/fetch", () => ({
  fetch: (...args: ReadonlyArray<unknown>) => mockFetch(...args)
}));
const mockOpenBrowser = jest.fn();
const mockDismissBrowser = jest.fn(async () => undefined);
jest.mock("expo-web-browser", () => ({
  openBrowserAsync: (url: string) => mockOpenBrowser(url),
  dismissBrowser: () => mockDismissBrowser()
}));
jest.mock("./assets.native", () => ({ readAsset: async (file: number) => `AAEC${file}` }));
const mockStartActivity = jest.fn();
jest.mock("expo-intent-launcher", () => ({
  startActivityAsync: (...args: ReadonlyArray<unknown>) => mockStartActivity(...args)
}));
jest.mock("expo-media-library/legacy", () => ({}));
const mockShare = jest.fn();
jest.mock("expo-sharing", () => ({
  isAvailableAsync: async () => true,
  shareAsync: () => mockShare()
}));
jest.mock("react-native-webview", () => ({ WebView: "web-view" }));
/** The animations that a new view began to play. */
const mockBegun: Array<string> = [];
jest.mock("lottie-react-native", () => {
  const { useEffect } = jest.requireActual<typeof import("react")>("react");
  return ({ source }: { source: { nm: string } }) => {
    // as a real view, which begins once
    useEffect(() => {
      mockBegun.push(source.nm);
    }, []);
    return null;
  };
});
const mockBrightness = jest.fn();
const mockTellBrightness = jest.fn();
jest.mock("expo-brightness", () => ({
  getBrightnessAsync: async () => mockTellBrightness(),
  setBrightnessAsync: (level: number) => mockBrightness(level),
  restoreSystemBrightnessAsync: () => mockBrightness("the phone's own")
}));
/** What was done for the web pages in a picture. */
const mockPageSteps: Array<string> = [];
jest.mock("expo", () => ({
  requireNativeModule: () => ({
    enable: () => mockPageSteps.push("enable"),
    cover: (tag: number) => mockPageSteps.push(`cover ${tag}`),
    uncover: () => mockPageSteps.push("uncover"),
    clear: () => mockClearWebCookies(),
    addresses: async () => mockLeftPages,
    end: async () => mockLeftPages.splice(0)
  })
}));
/** Android leaves a page open when the citizen goes elsewhere. */
const mockLeftPages: Array<string> = [];
const mockClearWebCookies = jest.fn(async () => undefined);
const mockCapture = jest.fn(async (..._: ReadonlyArray<unknown>) => {
  mockPageSteps.push("draw");
  return "iVBORw0KGgo=";
});
jest.mock("react-native-view-shot", () => ({
  captureRef: (...args: ReadonlyArray<unknown>) => mockCapture(...args)
}));

/** What the phone tells of notifications, and the tap that it keeps until it is taken. */
const mockNotices: {
  arrive: (told: unknown) => void;
  tellOfTap: () => void;
  keptTap: unknown;
} = { arrive: () => undefined, tellOfTap: () => undefined, keptTap: null };
/** An iPhone's provisional permission, which comes without a question. */
const mockQuietPermission = { granted: false, ios: { status: 3 } };
jest.mock("expo-notifications", () => ({
  AndroidImportance: { NONE: 2 },
  IosAuthorizationStatus: { PROVISIONAL: 3 },
  getNotificationChannelsAsync: async () => [{ importance: mockImportance }],
  getPermissionsAsync: async () => mockQuietPermission,
  requestPermissionsAsync: async () => mockQuietPermission,
  setNotificationHandler: () => undefined,
  addPushTokenListener: () => undefined,
  getDevicePushTokenAsync: async () => undefined,
  getLastNotificationResponse: () => mockNotices.keptTap,
  clearLastNotificationResponse: () => {
    mockNotices.keptTap = null;
  },
  addNotificationReceivedListener: (listener: (told: unknown) => void) => {
    mockNotices.arrive = listener;
  },
  addNotificationResponseReceivedListener: (listener: () => void) => {
    mockNotices.tellOfTap = listener;
  }
}));

/** of the app's notifications, as the citizen set it on Android */
let mockImportance = 6;

/** What Android's code reader was last asked for. */
const mockReader = { outputResolution: "", onBarcodeScanned: (_: ReadonlyArray<object>) => {} };
jest.mock("react-native-vision-camera-barcode-scanner", () => ({
  useBarcodeScannerOutput: (wanted: typeof mockReader) => void Object.assign(mockReader, wanted)
}));
jest.mock("react-native-vision-camera", () => ({
  Camera: () => null,
  useCameraDevice: () => ({ hasTorch: false })
}));

const mockTellNetwork = jest.fn();
const mockAskNetwork = jest.fn();
jest.mock("@react-native-community/netinfo", () => ({
  configure: () => undefined,
  fetch: async () => mockAskNetwork(),
  addEventListener: (listener: (state: object) => void) =>
    mockTellNetwork.mockImplementation(listener)
}));

const emptyAnimation = {
  v: "4.8.0",
  fr: 25,
  ip: 0,
  op: 50,
  w: 480,
  h: 480,
  meta: {},
  assets: [],
  layers: [],
  markers: []
};

it("Android shows the page that is opened, not the one that was left, and the same page as it was", async () => {
  mockOpenBrowser.mockImplementation(async url => {
    if (mockLeftPages.length === 0) {
      mockLeftPages.push(`${url}, new`);
    }
  });
  const shown = async (url: string) => {
    loginSession.browse(url);
    await new Promise(setImmediate);
    return mockLeftPages.join();
  };
  expect(await shown("https://bank.example/1")).toBe("https://bank.example/1, new");
  mockLeftPages.splice(0, 1, "https://bank.example/1");
  expect(await shown("https://bank.example/1")).toBe("https://bank.example/1");
  expect(await shown("https://bank.example/2")).toBe("https://bank.example/2, new");
  loginSession.endPage();
  expect(mockLeftPages).toEqual([]);
});

it("an iPhone's page covers the app until it ends, which the app can bring about", async () => {
  changeSettings({ os: "ios" });
  let close = (): void => undefined;
  mockOpenBrowser.mockReturnValue(new Promise<void>(resolve => (close = resolve)));
  mockDismissBrowser.mockImplementation(async () => void close());
  const covers: Array<boolean> = [];
  const stop = loginSession.onPageOver(isOpen => covers.push(isOpen));
  loginSession.browse("https://site.example");
  expect(covers).toEqual([true]);
  loginSession.giveWay();
  await new Promise(setImmediate);
  expect(covers).toEqual([true, false]);
  stop();
  changeSettings({ os: "android" });
});

it("a login in Android's browser outlasts a look at the app", async () => {
  mockOpenBrowser.mockResolvedValue({ type: "opened" });
  const answer = loginSession.open("https://id.example", "zelvologin");
  moveAppTo("background");
  moveAppTo("active");
  deliverLink("zelvoit://main/messages");
  deliverLink("zelvologin://backend.example/profile.html?token=t");
  expect(await answer).toBe("zelvologin://backend.example/profile.html?token=t");

  mockOpenBrowser.mockRejectedValue(new Error("There is no browser"));
  await expect(loginSession.open("https://id.example", "zelvologin")).rejects.toThrow("no browser");
});

it("a login in Android's browser ends once its page is closed, and a payment may still be confirmed elsewhere", async () => {
  jest.useFakeTimers();
  mockOpenBrowser.mockImplementation(async url => mockLeftPages.push(url));
  const comeBack = () => {
    moveAppTo("background");
    moveAppTo("active");
    return jest.advanceTimersByTimeAsync(5000);
  };
  const onClosed = jest.fn();
  loginSession.open("https://id.example", "zelvologin").catch(onClosed);
  await comeBack();
  expect(onClosed).not.toHaveBeenCalled();
  mockLeftPages.splice(0);
  await comeBack();
  expect(onClosed.mock.lastCall).toMatchObject([
    { userInfo: { error: "NativeAuthSessionClosed" } }
  ]);

  const bank = loginSession.open("https://bank.example", "zelvowallet", { isLateLinkWanted: true });
  await comeBack();
  mockLeftPages.splice(0);
  await comeBack();
  deliverLink("zelvowallet://localhost/wallets/outcomes?outcome=0");
  expect(await bank).toContain("outcome=0");
  jest.useRealTimers();
});

it("on the way to the identity provider only the backend hears the login's headers", async () => {
  const way = ["/key", "https://id.example/", "/login?SAMLRequest=key"];
  for (const location of way) {
    mockFetch.mockResolvedValueOnce({ headers: new Headers({ location }) });
  }
  const headers = { "x-key": "public" };
  const met = await loginSession.getRedirects("https://api.example/", headers, "SAMLRequest");
  expect(met.at(-1)).toBe("https://id.example/login?SAMLRequest=key");
  expect(mockFetch.mock.calls.slice(-3).map(([url, asked]) => [url, asked.headers])).toEqual([
    ["https://api.example/", headers],
    ["https://api.example/key", headers],
    ["https://id.example/", undefined]
  ]);
});

it("what sites have kept goes on both phones", async () => {
  for (const [os, calls] of [
    ["ios", 1],
    ["android", 2]
  ] as const) {
    changeSettings({ os });
    await loginSession.clearCookies();
    expect(mockClearWebCookies).toHaveBeenCalledTimes(calls);
  }
});

describe("the identity card's app", () => {
  const url = "https://id.example/livello2";
  const component = { packageName: "id.cardapp", className: "id.cardapp.Login" };
  const known = {
    packageName: component.packageName,
    activity: component.className,
    answerKey: "ANSWER"
  };
  const ask = (isUat = false) =>
    new Promise(resolve => loginSession.openCieIdApp(url, resolve, isUat));
  afterEach(() => {
    Object.assign(config.cieIdAndroidApp, { packageName: undefined });
  });

  it("counts as missing on Android until the settings name it, and is always tried on iPhones", async () => {
    expect(loginSession.isCieIdAvailable(false)).toBe(false);
    expect(await ask()).toEqual({ id: "ERROR", code: "NOT_INSTALLED" });
    Object.assign(config.cieIdAndroidApp, known);
    expect([false, true].map(loginSession.isCieIdAvailable)).toEqual([true, false]);
    changeSettings({ os: "ios" });
    expect(loginSession.isCieIdAvailable(true)).toBe(true);
  });

  it.each([
    ["confirms", async () => ({ extra: { ANSWER: url } }), { id: "URL", url }],
    ["refuses", async () => ({ resultCode: 0 }), { id: "ERROR" }],
    [
      "is missing",
      () => Promise.reject(new Error("No Activity")),
      { id: "ERROR", code: "NOT_INSTALLED" }
    ]
  ])("gives its answer when it %s", async (_, answer, expected) => {
    Object.assign(config.cieIdAndroidApp, known);
    mockStartActivity.mockImplementation(answer);
    expect(await ask()).toEqual(expected);
    expect(mockStartActivity.mock.lastCall).toEqual([
      "android.intent.action.VIEW",
      { ...component, data: url }
    ]);
  });
});

it("sites that only exist beside the local backends are loaded from there", async () => {
  Object.assign(config, { sitesUrl: "http://192.168.1.5:3000/sites" });
  const here = "http://192.168.1.5:3000/sites/www.zelvo.example/terms?a=1";
  const url = "https://www.zelvo.example/terms?a=1";
  const openUrl = jest.spyOn(Linking, "openURL").mockResolvedValue(undefined);
  await links.open(url);
  await links.open("https://www.example.com/");
  expect(openUrl.mock.calls).toEqual([[here], ["https://www.example.com/"]]);

  render(<WebView testID="page" source={{ uri: url }} />);
  expect(screen.getByTestId("page").props.source).toMatchObject({ uri: here });

  mockFetch.mockResolvedValue({ status: 200, headers: new Headers(), text: async () => "" });
  await httpClient.request({ verb: "get", url });
  expect(mockFetch.mock.lastCall).toMatchObject([
    here,
    { headers: { "X-Forwarded-Host": "www.zelvo.example" } }
  ]);
  Object.assign(config, { sitesUrl: undefined });
});

it("a page that is given as text brings its font along", async () => {
  expect(await fonts.address(7)).toBe("data:font/ttf;base64,AAEC7");
});

it("a notification that came while the app was open leads back to it once it was left", () => {
  const onNotification = jest.fn();
  mockNotices.keptTap = { notification: { request: { identifier: "start", content: {} } } };
  push.configure({ onRegister: () => undefined, onNotification });
  // the phone may tell of the tap that started the app as soon as that listens
  mockNotices.tellOfTap();
  expect(onNotification).toHaveBeenCalledTimes(1);
  for (const wasLeft of [false, true]) {
    const notification = { request: { identifier: `left: ${wasLeft}`, content: {} } };
    mockNotices.arrive(notification);
    if (wasLeft) {
      moveAppTo("background");
      moveAppTo("active");
    }
    mockNotices.keptTap = { notification };
    mockNotices.tellOfTap();
    expect(onNotification.mock.lastCall).toMatchObject([{ foreground: !wasLeft }]);
  }
  expect(onNotification).toHaveBeenCalledTimes(5);
});

it("notifications that an iPhone tries out are shown, but nobody has agreed to them", async () => {
  expect(await push.checkPermission()).toBe(true);
  expect(await push.requestPermission()).toBe(false);
});

it("Android's notifications are off when they were turned off at one of them", async () => {
  changeSettings({ os: "android" });
  mockImportance = 2;
  expect(await push.checkPermission()).toBe(false);
  mockImportance = 6;
  expect(await push.checkPermission()).toBe(true);
});

it("only a connection that was lost comes back", () => {
  const onReconnect = jest.fn();
  network.onReconnect(onReconnect);
  const returns = [true, true, false, null, true, true].map(isConnected => {
    mockTellNetwork({ isConnected });
    return onReconnect.mock.calls.length;
  });
  expect(returns).toEqual([0, 0, 0, 0, 1, 1]);
});

it("a phone that hasn't looked yet isn't taken for one without a network", async () => {
  const unknown = { type: "unknown", isConnected: false };
  mockAskNetwork.mockReturnValue({ type: "wifi", isConnected: true }).mockReturnValueOnce(unknown);
  expect(await network.isConnected()).toBe(true);
  const onReconnect = jest.fn();
  network.onReconnect(onReconnect);
  mockTellNetwork(unknown);
  mockTellNetwork({ type: "wifi", isConnected: true });
  expect(onReconnect).not.toHaveBeenCalled();
});

it("Android's camera gives its largest pictures after some seconds without a code, until it is off", () => {
  jest.useFakeTimers();
  const camera = (isActive: boolean) => (
    <CameraView isActive={isActive} isTorchOn={false} codeTypes={[]} onCodes={() => undefined} />
  );
  const after = (ms: number) => {
    act(() => jest.advanceTimersByTime(ms));
    return mockReader.outputResolution;
  };
  render(camera(true));
  expect(after(3000)).toBe("preview");
  mockReader.onBarcodeScanned([{ format: "qr-code", rawValue: "" }]);
  expect(after(3000)).toBe("preview");
  mockReader.onBarcodeScanned([]);
  expect(after(1000)).toBe("full");
  screen.rerender(camera(false));
  expect(after(4000)).toBe("preview");
  jest.useRealTimers();
});

it("a press asks once, and nothing counts right after a dialog of Android, which doesn't tell where it was pressed", () => {
  jest.useFakeTimers();
  const open = jest.spyOn(Alert, "alert").mockReturnValue();
  const pressed = { x: 200, y: 400 };
  const below = { x: 10, y: 10 };
  for (const [os, counts] of [
    ["ios", true],
    ["android", false]
  ] as const) {
    changeSettings({ os });
    beginPress(pressed);
    alert.show("Leave?");
    expect(beginPress(pressed)).toBe(false);
    open.mock.lastCall?.[2]?.[0]?.onPress?.();
    expect(beginPress(below)).toBe(counts);
    jest.advanceTimersByTime(HASTE_MS);
    expect(beginPress(below)).toBe(true);
  }
  jest.useRealTimers();
});

it("a dialog of Android that is asked for while the citizen is elsewhere opens on their return", () => {
  changeSettings({ os: "android" });
  const open = jest.spyOn(Alert, "alert").mockReset();
  moveAppTo("background");
  alert.show("The session has ended");
  expect(open).not.toHaveBeenCalled();
  moveAppTo("active");
  expect(open).toHaveBeenCalledTimes(1);

  moveAppTo("background");
  alert.show("Of a session that ends meanwhile");
  dropAlerts();
  moveAppTo("active");
  expect(open).toHaveBeenCalledTimes(1);

  jest.useFakeTimers();
  moveAppTo("background");
  alert.show("After the unlock");
  holdAlerts();
  moveAppTo("active");
  expect(open).toHaveBeenCalledTimes(1);
  releaseAlerts();
  jest.runAllTimers();
  expect(open).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

it("a share sheet that is asked for again before it has come up is no failure", async () => {
  changeSettings({ os: "android" });
  const { e1: closed, e2: close } = DeferredPromise<void>();
  mockShare.mockReturnValue(closed);
  const open = () => shareSheet.open({ url: "file:///cache/receipt.pdf" });
  const first = open();
  await expect(open()).resolves.toMatchObject({ success: true });
  expect(mockShare).toHaveBeenCalledTimes(1);
  close();
  await first;
  await open();
  expect(mockShare).toHaveBeenCalledTimes(2);
});

it("other bodies' sites are asked with their own cookies, not with those of the web views", async () => {
  const headers = new Headers({ "set-cookie": "a=1; Path=/, b=2", location: "next" });
  mockFetch.mockResolvedValue({ status: 302, headers, text: async () => "" });
  const url = "https://site.example/start";
  expect(await httpClient.request({ verb: "get", url })).toMatchObject({
    status: 302,
    headers: { location: "next" }
  });
  await httpClient.request({ verb: "get", url });
  expect(mockFetch.mock.lastCall).toMatchObject([
    url,
    { credentials: "omit", redirect: "manual", headers: { Cookie: "a=1; b=2" } }
  ]);
});

it("no answer stays on the phone", async () => {
  const ask = jest.spyOn(globalThis, "fetch").mockResolvedValue(new Response());
  await httpFetch("https://api.example", {
    method: "post",
    headers: { Authorization: "Bearer T" }
  });
  const { headers, method } = ask.mock.lastCall?.[1] ?? {};
  expect([method, Object.fromEntries(new Headers(headers))]).toEqual([
    "post",
    { authorization: "Bearer T", "cache-control": "no-store" }
  ]);
  ask.mockRestore();

  mockFetch.mockResolvedValue({ status: 200, headers: new Headers(), text: async () => "" });
  await httpClient.request({ verb: "get", url: "https://site.example" });
  expect(mockFetch.mock.lastCall?.[1].headers).toMatchObject({ "Cache-Control": "no-store" });
});

it.each([
  ["Ada D’Angelo", "Ada D'Angelo"],
  ["‘A Putega", "'A Putega"],
  ["٣٠٢٠ ۰۱۲۳ ४५६७ ৮৯", "3020 0123 4567 89"],
  ["Città è “bella” 👍🏽", "Città è “bella” 👍🏽"]
])("of %j, typed on a phone's keyboard, a form gets %j", (typed, text) => {
  const onChangeText = jest.fn();
  render(<TextInput testID="field" onChangeText={onChangeText} />);
  fireEvent.changeText(screen.getByTestId("field"), typed);
  expect(onChangeText.mock.calls).toEqual([[text]]);
});

it.each([
  ["android", ["enable"]],
  ["ios", []]
] as const)("a web view on %s is made ready for pictures: %j", (os, steps) => {
  changeSettings({ os });
  mockPageSteps.length = 0;
  render(<WebView source={{ uri: "https://id.example" }} />);
  expect(mockPageSteps).toEqual(steps);
});

it("a page that the phone has ended begins anew once the app is seen", () => {
  const onError = jest.fn();
  render(<WebView testID="page" source={{ uri: "https://id.example" }} onError={onError} />);
  const { onContentProcessDidTerminate, onRenderProcessGone } = screen.getByTestId("page").props;
  moveAppTo("background");
  for (const end of [onContentProcessDidTerminate, onRenderProcessGone]) {
    act(end);
  }
  expect(screen.queryByTestId("page")).toBeNull();
  act(() => moveAppTo("active"));

  const clock = jest.spyOn(performance, "now").mockReturnValue(performance.now() + 20_000);
  const endAgain = () => act(screen.getByTestId("page").props.onRenderProcessGone);
  endAgain();
  expect(onError).not.toHaveBeenCalled();
  // too much for this phone
  endAgain();
  expect(onError).toHaveBeenCalledTimes(1);
  expect(screen.queryByTestId("page")).toBeNull();
  clock.mockRestore();
});

it("an address without a frame, as Android tells it, is the page's own", () => {
  const mayLoad = jest.fn(() => false);
  render(
    <WebView
      testID="page"
      source={{ uri: "https://id.example" }}
      onShouldStartLoadWithRequest={mayLoad}
    />
  );
  screen.getByTestId("page").props.onShouldStartLoadWithRequest({ url: "https://id.example/a" });
  expect(mayLoad).toHaveBeenCalledWith({ url: "https://id.example/a", isTopFrame: true });
});

it("a page can't open the app by an address that it leads to", () => {
  const mayLoad = jest.fn(() => true);
  render(
    <WebView
      testID="page"
      source={{ uri: "https://id.example" }}
      originWhitelist={["https://*"]}
      onShouldStartLoadWithRequest={mayLoad}
    />
  );
  const { originWhitelist, onShouldStartLoadWithRequest } = screen.getByTestId("page").props;
  // what isn't in the list goes to the system, past the app's own rules
  expect(originWhitelist).toEqual(["*"]);
  expect(onShouldStartLoadWithRequest({ url: "zelvoit://main/wallet" })).toBe(false);
  expect(mayLoad).not.toHaveBeenCalled();
});

it.each([
  ["android", "the phone's own"],
  ["ios", 0.3]
] as const)("the brightness after a code, on %s: %s", async (os, level) => {
  changeSettings({ os });
  mockTellBrightness.mockImplementation(() => {
    if (os === "android") {
      throw new Error("screen_auto_brightness_adj");
    }
    return level;
  });
  await brightness.restore(await brightness.get());
  expect(mockBrightness.mock.lastCall).toEqual([level]);
});

const mail = "mailto:a@b.example?subject=Città %26 servizi";

it.each([
  ["ios", mail, "mailto:a@b.example?subject=Citt%C3%A0%20%26%20servizi"],
  ["android", mail, mail],
  ["ios", "tel:+39 06 123 456", "tel:+3906123456"]
] as const)(
  "the apps of %s take a subject and a number with blanks: %s",
  async (os, url, expected) => {
    changeSettings({ os });
    const openUrl = jest.spyOn(Linking, "openURL").mockResolvedValue(undefined);
    await links.open(url);
    expect(openUrl).toHaveBeenLastCalledWith(expected);
  }
);

it("a web address is known however its beginning is written", async () => {
  const canOpen = jest.spyOn(Linking, "canOpenURL").mockResolvedValue(true);
  await links.canOpen(" Https://www.comune.example/Orari");
  expect(canOpen).toHaveBeenLastCalledWith("https://www.comune.example/Orari");
});

it.each([
  ["android", { width: 390 * PixelRatio.get(), height: 780 * PixelRatio.get() }, ["draw"]],
  ["ios", { width: 390, height: 780, useRenderInContext: true }, ["cover 7", "draw", "uncover"]]
] as const)("a picture keeps its proportions, in what %s counts in", async (os, size, steps) => {
  changeSettings({ os });
  mockPageSteps.length = 0;
  const view = {
    _nativeTag: 7,
    measure: (tell: (x: number, y: number, width: number, height: number) => void) =>
      tell(0, 0, 195, 390)
  };
  const path = await viewCapture.capture(view, 390);
  expect(mockCapture).toHaveBeenLastCalledWith(view, { ...size, format: "png", result: "base64" });
  expect(await files.readBase64(path)).toBe("iVBORw0KGgo=");
  expect(mockPageSteps).toEqual(steps);
});

it("another animation is played from its start, the same one isn't begun again", () => {
  const named = (nm: string) => ({ ...emptyAnimation, nm });
  const [first, second] = [named("first"), named("second")];
  const { rerender } = render(<AnimationPlayer document={first} size={180} autoplay />);
  rerender(<AnimationPlayer document={first} size={180} autoplay loop />);
  rerender(<AnimationPlayer document={second} size={180} autoplay loop />);
  expect(mockBegun).toEqual(["first", "second"]);
});

it("an iPhone's reader leads back as Android's control does: the newest answers first", () => {
  changeSettings({ os: "ios" });
  const asked: Array<string> = [];
  const asks = (name: string, isDone: boolean) =>
    backButton.onPress(() => {
      asked.push(name);
      return isDone;
    });
  asks("app", true);
  asks("page", true);
  const close = asks("sheet", false);
  backButton.press();
  close();
  backButton.press();
  expect(asked).toEqual(["sheet", "page", "page"]);
});
