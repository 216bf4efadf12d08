import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { isStorageKeyLost, secureStorage } from "@/platform/secureStorage";
import { changeSettings, resetPhone } from "@/platform/simulated/phone";
import { Text } from "@/platform/Text";
import { PersistGate } from "./PersistGate";

beforeEach(async () => {
  await resetPhone();
  jest.useFakeTimers();
});
afterEach(() => void jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

const start = () => {
  let open = () => {};
  const ready = new Promise<void>(resolve => {
    open = resolve;
  });
  const { unmount } = render(
    <PersistGate ready={ready} giveUp={secureStorage.renew}>
      <Text>The app</Text>
    </PersistGate>
  );
  return { open: () => act(async () => open()), close: unmount };
};

const waitText = "Chiudi l’app e riprova tra qualche minuto.";

it("waits for the stored state, and tells of storage that stays closed until it opens", async () => {
  const { open } = start();
  expect(screen.toJSON()).toBeNull();
  await wait(10_000);
  expect(screen.getByText(waitText)).toBeTruthy();
  await open();
  expect(screen.getByText("The app")).toBeTruthy();
  expect(screen.queryByText(/Chiudi/)).toBeNull();
});

it("a new login takes the place of what Android refuses for minutes, also at several starts", async () => {
  await secureStorage.store("REDUX_PERSIST", "{}", "persist:authentication");
  const refuse = async (ms: number) => {
    isStorageKeyLost.set(true);
    const app = start();
    await wait(10_000);
    await wait(ms);
    expect(screen.getByText(waitText)).toBeTruthy();
    return app;
  };
  // the storage was only busy: a later refusal is timed anew
  const busy = await refuse(60_000);
  isStorageKeyLost.set(false);
  await busy.open();
  busy.close();
  await wait(600_000);

  (await refuse(60_000)).close();
  await wait(60_000);
  start();
  await wait(10_000);
  expect(screen.queryByText("Accedi")).toBeNull();
  await wait(30_000);
  fireEvent.press(screen.getByText("Accedi"));
  await wait(0);
  expect(isStorageKeyLost.get()).toBe(false);
  expect(await secureStorage.read("persist:authentication")).toBeUndefined();
});

it("an iPhone's storage opens again, however long that takes", async () => {
  changeSettings({ os: "ios" });
  await secureStorage.store("REDUX_PERSIST", "{}", "persist:authentication");
  isStorageKeyLost.set(true);
  start();
  await wait(3_600_000);
  expect(screen.getByText(waitText)).toBeTruthy();
  expect(screen.queryByText("Accedi")).toBeNull();
});
