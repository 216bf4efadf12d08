import { shownToasts, ZelvoToast } from "./toasts";

const messages = () => shownToasts.get().map(({ variant, message }) => [variant, message]);

it("keeps what is raised until a layer shows it, and tells the same failure once", () => {
  ZelvoToast.error("No network");
  ZelvoToast.show("Copied");
  ZelvoToast.error("No network");
  expect(messages()).toEqual([
    [undefined, "Copied"],
    ["error", "No network"]
  ]);

  const onChange = jest.fn();
  const stop = shownToasts.subscribe(onChange);
  ZelvoToast.hideAll();
  expect(messages()).toEqual([]);
  expect(onChange).toHaveBeenCalledTimes(1);
  stop();
});
