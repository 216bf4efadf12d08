/** Lets the phone's clock differ from the computer's, as when a citizen sets it back. */
import { settings } from "@/platform/simulated/phone";

const ComputerDate = globalThis.Date;

const now = () => ComputerDate.now() + settings.get().clockOffset;

const PhoneDate: DateConstructor = new Proxy(ComputerDate, {
  construct: (target, values, newTarget) =>
    Reflect.construct(
      target,
      values.length === 0 ? [now()] : values,
      newTarget === PhoneDate ? target : newTarget
    ),
  apply: () => new ComputerDate(now()).toString(),
  get: (target, member) => (member === "now" ? now : Reflect.get(target, member))
});

const follow = () => {
  const isShifted = settings.get().clockOffset !== 0;
  if (isShifted && globalThis.Date === ComputerDate) {
    globalThis.Date = PhoneDate;
  } else if (!isShifted && globalThis.Date === PhoneDate) {
    globalThis.Date = ComputerDate;
  }
};

/** To be called once, before the app starts. */
export const startPhoneClock = () => {
  follow();
  return settings.subscribe(follow);
};
