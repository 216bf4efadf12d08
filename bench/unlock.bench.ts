import type { Bench } from "./main";
import { openSignedIn } from "./signedIn";
import { launchAndUnlock } from "./unlocking";

/** Milliseconds that the renewal and one request after it take at least. */
const askTwice = async () => {
  const since = performance.now();
  for (let request = 0; request < 2; request++) {
    await (await fetch("/api/v1/session")).text();
  }
  return performance.now() - since;
};

export const bench: Bench = {
  title: "the unlock code to readable messages, to the renewal and one request after it",
  atMost: 1.3,
  unit: "ms",
  rounds: 5,
  open: async () => {
    const phone = await openSignedIn();
    return {
      app: () => launchAndUnlock(phone),
      reference: () => phone.page.evaluate(askTwice),
      close: phone.close
    };
  }
};
