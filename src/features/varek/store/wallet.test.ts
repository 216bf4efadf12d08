import { linkKey, walletReducer } from "./wallet";
import {
  varekInitiativesFromInstrumentGet,
  varekInitiativesInstrumentEnroll
} from "./walletActions";

it("a card's switch waits until its change has ended, also when its list is opened anew", () => {
  const change = { idWallet: "card", initiativeId: "glasses" };
  const other = { ...change, idWallet: "other card" };
  const { request, success } = varekInitiativesInstrumentEnroll;
  const open = varekInitiativesFromInstrumentGet.request({ idWallet: "card" });
  const { initiativesAwaitingStatusUpdate } = [
    request(change),
    request(other),
    success(other),
    open
  ].reduce(walletReducer, walletReducer(undefined, { type: "" }));
  expect(initiativesAwaitingStatusUpdate).toEqual({ [linkKey(change)]: true });
});
