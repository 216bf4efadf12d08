import type { Bench } from "./main";
import { openSignedInPhone } from "./signedIn";

export const bench: Bench = {
  title: "the unlock code to readable messages, to the renewal and one request after it",
  atMost: 1.3,
  unit: "ms",
  rounds: 5,
  open: async () => {
    const { launch, requests, close } = await openSignedInPhone();
    return { app: launch, reference: () => requests(2), close };
  }
};
