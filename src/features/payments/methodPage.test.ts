import { rootReducer } from "@/app/root/reducer";
import { leftPageEndIn } from "./methodPage";
import { bankPageOpenedAction } from "./store/atBank";
import { paymentsOnboardingPageOpenedAction } from "./store/methodsActions";

const address = "zelvowallet://pagine.example/wallets/outcomes?outcome=0";

afterEach(() => jest.restoreAllMocks());

it.each([
  ["ends with its provider's link", [], 0, true],
  ["doesn't end with a bank's, opened since", [bankPageOpenedAction("t")], 0, false],
  ["doesn't end with a link of the next day", [], 24 * 60 * 60_000, false]
])("an addition that outlasts the app %s", (_, since, later, isEnd) => {
  const opened = [paymentsOnboardingPageOpenedAction({ knownIds: ["w1"] }), ...since];
  const state = opened.reduce(rootReducer, rootReducer(undefined, { type: "START" }));
  jest.spyOn(Date, "now").mockReturnValue(Date.now() + later);
  expect(leftPageEndIn(address, state)).toEqual(
    isEnd ? { end: { outcome: "0" }, knownIds: ["w1"] } : undefined
  );
});
