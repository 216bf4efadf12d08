import { act, render, screen } from "@testing-library/react-native";
import { Text } from "@/platform/Text";
import { PersistGate } from "./PersistGate";

it("waits for the stored state, and tells of storage that stays closed until it opens", async () => {
  jest.useFakeTimers();
  let open = () => {};
  const ready = new Promise<void>(resolve => {
    open = resolve;
  });
  render(
    <PersistGate ready={ready}>
      <Text>The app</Text>
    </PersistGate>
  );
  expect(screen.toJSON()).toBeNull();
  act(() => void jest.advanceTimersByTime(10_000));
  expect(screen.getByText("Chiudi l’app e riprova tra qualche minuto.")).toBeTruthy();
  await act(async () => open());
  expect(screen.getByText("The app")).toBeTruthy();
  expect(screen.queryByText(/Chiudi/)).toBeNull();
  jest.useRealTimers();
});
