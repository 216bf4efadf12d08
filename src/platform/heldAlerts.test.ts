import { dropAlerts, holdAlerts, holdable, locateAlerts, releaseAlerts } from "./heldAlerts";
import type { AlertService } from "./types";

/** As Android shows them: one at a time, and none that is closed comes back by itself. */
const screen = () => {
  let shown: Parameters<AlertService["show"]> | undefined;
  const close = () => {
    const closed = shown;
    shown = undefined;
    return closed;
  };
  const { show } = holdable((...next) => {
    const closed = close();
    shown = next;
    closed?.[3]?.onDismiss?.();
  });
  return {
    show,
    title: () => shown?.[0],
    press: () => close()?.[2]?.[0]?.onPress?.(),
    dismiss: () => close()?.[3]?.onDismiss?.()
  };
};

const ask = ({ show }: ReturnType<typeof screen>, title: string, isForAnyone = false) => {
  const answers = { onPress: jest.fn(), onDismiss: jest.fn() };
  const { onPress, onDismiss } = answers;
  show(title, undefined, [{ text: "OK", onPress }], { onDismiss, isForAnyone });
  return answers;
};

const unlock = () => {
  releaseAlerts();
  jest.runAllTimers();
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it("after the unlock every question comes back, one after the other", () => {
  const phone = screen();
  const first = ask(phone, "open before");
  holdAlerts();
  ask(phone, "for anyone", true);
  ask(phone, "asked behind the prompt");
  ask(phone, "and another");
  expect(phone.title()).toBe("for anyone");
  phone.press();
  expect(phone.title()).toBeUndefined();

  unlock();
  expect(phone.title()).toBe("open before");
  ask(phone, "new");
  expect(phone.title()).toBe("new");
  expect(first.onDismiss).not.toHaveBeenCalled();
  const rest: Array<string | undefined> = [];
  while (phone.title()) {
    rest.push(phone.title());
    phone.dismiss();
  }
  expect(rest).toEqual(["new", "asked behind the prompt", "and another", "open before"]);
  expect(first.onDismiss).toHaveBeenCalledTimes(1);
});

it("a question that was left open makes way for those that were held, and waits for them", () => {
  const phone = screen();
  const { onPress, onDismiss } = ask(phone, "left open");
  holdAlerts();
  ask(phone, "held");
  unlock();
  expect(phone.title()).toBe("held");
  phone.press();
  expect(phone.title()).toBe("left open");
  phone.press();
  expect([onPress.mock.calls.length, onDismiss.mock.calls.length]).toEqual([1, 0]);
});

it("a question that is asked anew takes the place of the one that was left", () => {
  const phone = screen();
  const onPress = { left: jest.fn(), anew: jest.fn() };
  const askRenewal = (which: keyof typeof onPress) =>
    phone.show(which, undefined, [{ text: "OK", onPress: onPress[which] }], { id: "renewal" });
  for (const isPressedBefore of [true, false]) {
    askRenewal("left");
    holdAlerts();
    if (isPressedBefore) {
      phone.press();
    }
    askRenewal("anew");
    unlock();
    expect(phone.title()).toBe("anew");
    phone.press();
    expect(phone.title()).toBeUndefined();
  }
  expect([onPress.left.mock.calls.length, onPress.anew.mock.calls.length]).toEqual([0, 2]);
});

it("what was asked in a session that has ended does nothing any more", () => {
  const phone = screen();
  const { onPress } = ask(phone, "left open");
  holdAlerts();
  ask(phone, "held");
  dropAlerts();
  unlock();
  phone.press();
  expect(onPress).not.toHaveBeenCalled();
  expect(phone.title()).toBeUndefined();
});

it("a question doesn't follow the citizen to the screen that the unlock leads to", () => {
  const phone = screen();
  let inFront = "methods";
  locateAlerts(() => inFront);
  const { onPress, onDismiss } = ask(phone, "left open");
  holdAlerts();
  phone.press();
  releaseAlerts();
  inFront = "message";
  jest.runAllTimers();
  expect(phone.title()).toBeUndefined();
  expect([onPress.mock.calls.length, onDismiss.mock.calls.length]).toEqual([0, 1]);
});
