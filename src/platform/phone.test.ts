import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { alert } from "@/platform/alert";
import { appState } from "@/platform/appState";
import { backButton, pressBack } from "@/platform/backButton";
import { biometrics } from "@/platform/biometrics";
import { device } from "@/platform/device";
import { keyValueStore } from "@/platform/keyValueStore";
import { permissionState, permissions } from "@/platform/permissions";
import { secureStorage, secureStorageFaults } from "@/platform/secureStorage";
import { alerts, pressAlertButton } from "@/platform/simulated/alerts";
import {
  answerBiometricPrompt,
  type BiometricGesture,
  biometricPrompt,
  biometricState,
  enrol
} from "@/platform/simulated/biometricPrompt";
import { startPhoneClock } from "@/platform/simulated/clock";
import {
  changeSettings,
  keepPhoneIn,
  moveAppTo,
  resetPhone,
  section,
  settings,
  sleep,
  wake
} from "@/platform/simulated/phone";
import { backgroundTimer } from "@/platform/timers";

beforeEach(resetPhone);
afterEach(() => {
  jest.useRealTimers();
  keepPhoneIn(undefined);
});

test("a kept phone is the same after a reload, a reset one is new", async () => {
  const texts = new Map<string, string>();
  const storage = {
    getItem: (key: string) => texts.get(key) ?? null,
    setItem: (key: string, text: string) => void texts.set(key, text),
    removeItem: (key: string) => void texts.delete(key)
  };
  keepPhoneIn(storage);
  const open = section("open", 0, { transient: true });
  open.set(1);
  changeSettings({ os: "ios" });
  const { id } = device;

  keepPhoneIn(undefined);
  expect(settings.get().os).toBe("android");
  // as an older version left it, without members that came later
  texts.set("phone/settings", JSON.stringify({ os: "ios" }));
  keepPhoneIn(storage);
  expect(settings.get()).toMatchObject({ os: "ios", fontScale: 1 });
  expect(device.id).toBe(id);
  expect([...texts.keys()].sort()).toEqual(["phone/device", "phone/settings"]);

  await resetPhone();
  expect(texts.size).toBe(0);
  expect(device.id).not.toBe(id);
});

test("the phone's clock can be set back", () => {
  const stop = startPhoneClock();
  const hour = 3_600_000;
  const real = Date.now();
  changeSettings({ clockOffset: -hour });
  for (const now of [Date.now(), Date.parse(Date()), Date.parse(new Date().toISOString())]) {
    expect(Math.abs(now - (real - hour))).toBeLessThan(5000);
  }
  expect(new Date(0).toISOString()).toBe("1970-01-01T00:00:00.000Z");
  expect(new Date()).toBeInstanceOf(Date);
  changeSettings({ clockOffset: 0 });
  expect(Date.now()).toBeGreaterThanOrEqual(real);
  stop();
});

test("timers count in the background and wait while the phone sleeps", () => {
  jest.useFakeTimers();
  const once = jest.fn();
  const repeated = jest.fn();
  backgroundTimer.setTimeout(once, 1000);
  const id = backgroundTimer.setInterval(repeated, 400);
  const stopped = backgroundTimer.setTimeout(repeated, 10);
  backgroundTimer.clearTimeout(stopped);

  moveAppTo("background");
  jest.advanceTimersByTime(900);
  expect([once.mock.calls.length, repeated.mock.calls.length]).toEqual([0, 2]);

  sleep();
  jest.advanceTimersByTime(5000);
  expect([once.mock.calls.length, repeated.mock.calls.length]).toEqual([0, 2]);
  wake();
  expect([once.mock.calls.length, repeated.mock.calls.length]).toEqual([1, 3]);

  backgroundTimer.clearInterval(id);
  jest.advanceTimersByTime(5000);
  expect(repeated).toHaveBeenCalledTimes(3);
  expect(jest.getTimerCount()).toBe(0);
});

test("the app state tells changes only", () => {
  const states: Array<string> = [];
  const stop = appState.onChange(state => states.push(state));
  moveAppTo("inactive");
  moveAppTo("inactive");
  sleep();
  wake();
  stop();
  moveAppTo("background");
  expect(states).toEqual(["inactive", "background", "active"]);
  expect(appState.current()).toBe("background");
});

test("both storages forget what is removed, missing things included", async () => {
  await keyValueStore.setItem("a", "1");
  await keyValueStore.setItem("b", "2");
  await keyValueStore.multiRemove(["a", "none"]);
  expect([await keyValueStore.getItem("a"), await keyValueStore.getItem("b")]).toEqual([null, "2"]);
  expect(await keyValueStore.getAllKeys()).toEqual(["b"]);
  await keyValueStore.clear();
  expect(await keyValueStore.getAllKeys()).toEqual([]);

  await secureStorage.store("PIN", "123456");
  await secureStorage.store("OTHER", "text", "slice");
  await secureStorage.remove();
  await secureStorage.remove("none");
  expect(await secureStorage.read()).toBeUndefined();
  expect(await secureStorage.read("slice")).toEqual({ account: "OTHER", password: "text" });

  secureStorageFaults.set({ store: { code: "E1", message: "locked" } });
  await expect(secureStorage.store("PIN", "1")).rejects.toMatchObject({
    code: "E1",
    message: "locked"
  });
});

describe("biometrics", () => {
  const prompt = { title: "Title", description: "Why", cancelLabel: "Cancel" };
  const permit = async () => {
    const permission = biometrics.permit(prompt);
    answerBiometricPrompt("match");
    await permission;
  };

  test.each<[BiometricGesture, string]>([
    ["fail", "AuthenticationFailed"],
    ["cancel", "UserCancel"],
    ["lock", "DeviceLocked"],
    ["lockForGood", "DeviceLockedPermanent"]
  ])("the gesture %s rejects with %s", async (gesture, name) => {
    await permit();
    const answer = biometrics.authenticate(prompt);
    expect(biometricPrompt.get()).toEqual(prompt);
    answerBiometricPrompt(gesture);
    await expect(answer).rejects.toMatchObject({ name });
    expect(biometricPrompt.get()).toBeUndefined();
  });

  test("a match resolves the newest prompt", async () => {
    await permit();
    const older = biometrics.authenticate(prompt);
    const newer = biometrics.authenticate(prompt);
    await expect(older).rejects.toMatchObject({ name: "SystemCancel" });
    expect(answerBiometricPrompt("match")).toBe(true);
    await newer;
    expect(answerBiometricPrompt("match")).toBe(false);
  });

  test("who is enrolled after the permission has none", async () => {
    const lost = { name: "PermissionLost" };
    await expect(biometrics.authenticate(prompt)).rejects.toMatchObject(lost);
    await permit();
    enrol();
    await expect(biometrics.authenticate(prompt)).rejects.toMatchObject(lost);
    expect(biometricPrompt.get()).toBeUndefined();

    // Touch ID takes the permission without a touch
    biometricState.update(state => ({ ...state, sensor: "TOUCH_ID" }));
    await biometrics.permit(prompt);
    const answer = biometrics.authenticate(prompt);
    answerBiometricPrompt("match");
    await answer;
  });

  test("the sensor tells why it can't be used", async () => {
    expect(await biometrics.sensor()).toEqual({ type: "BIOMETRICS" });
    biometricState.update(state => ({ ...state, isEnrolled: false }));
    expect(await biometrics.sensor()).toEqual({ failure: "NotEnrolled" });
    biometricState.update(state => ({ ...state, sensor: "none" }));
    expect(await biometrics.sensor()).toEqual({ failure: "NotSupported" });
    await expect(biometrics.authenticate(prompt)).rejects.toMatchObject({
      name: "FingerprintScannerNotAvailable"
    });
  });
});

test("a refused permission is asked for again unless the answer was final", async () => {
  const ask = () => permissions.request("CAMERA");
  const answer = (value: "denied" | "never_ask_again" | "granted") =>
    permissionState.update(state => ({ ...state, answer: value }));
  answer("denied");
  expect(await ask()).toBe("denied");
  answer("never_ask_again");
  expect(await ask()).toBe("never_ask_again");
  answer("granted");
  expect(await ask()).toBe("never_ask_again");
  expect(await permissions.check("CAMERA")).toBe(false);
});

test("back goes to the open alert, then the newest willing handler, then out of the app", () => {
  const pressed: Array<string> = [];
  backButton.onPress(() => pressed.push("older") > 0);
  const stop = backButton.onPress(() => pressed.push("newer") < 0);
  alert.show("Sure?", undefined, [{ text: "Yes", onPress: () => pressed.push("yes") }]);

  pressBack();
  expect(alerts.get()).toHaveLength(1);
  expect(() => pressAlertButton("No")).toThrow('no button "No", only: Yes');
  pressAlertButton("Yes");
  alert.show("Note", "text", [], { cancelable: true, onDismiss: () => pressed.push("dismissed") });
  pressBack();
  expect(alerts.get()).toEqual([]);
  pressBack();
  stop();
  pressBack();
  expect(pressed).toEqual(["yes", "dismissed", "newer", "older", "older"]);
  expect(appState.current()).toBe("active");
});

test("every simulated service has its real side, or phones would get the simulated one", () => {
  const files = readdirSync(__dirname).filter(file => /^\w+(?:\.native)?\.tsx?$/.test(file));
  const simulated = files.filter(
    file =>
      !file.includes(".native.") &&
      readFileSync(join(__dirname, file), "utf8").includes("@/platform/simulated/")
  );
  expect(simulated).not.toEqual([]);
  const isAlone = (file: string) =>
    !files.some(other => other.startsWith(`${file.replace(/\.tsx?$/, "")}.native.`));
  expect(simulated.filter(isAlone)).toEqual([]);
});
