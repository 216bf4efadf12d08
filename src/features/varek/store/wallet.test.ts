import { rootReducer } from "@/app/root/reducer";
import * as pot from "@/core/pot";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import { logoutSuccess } from "@/session/store/authenticationActions";
import { varekLeft } from "./initiativeActions";
import { linkKey, walletReducer } from "./wallet";
import {
  varekInitiativesFromInstrumentGet,
  varekInitiativesInstrumentEnroll
} from "./walletActions";
import { varekInitiativesFromInstrumentSelector } from "./walletSelectors";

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

it.each([
  ["stays left when the session expires", clearCache(), 0],
  ["is forgotten at a logout", logoutSuccess(), 1],
  ["doesn't concern another citizen", differentProfileLoggedIn({ isNewInstall: false }), 1]
])("an initiative that was left %s", (_, end, offered) => {
  const method = varekInitiativesFromInstrumentGet.success({
    idWallet: "card",
    maskedPan: "4242",
    brand: "VISA",
    initiativeList: [{ initiativeId: "glasses", initiativeName: "", status: "ACTIVE" }]
  });
  const state = [varekLeft({ initiativeId: "glasses" }), end, method].reduce(
    rootReducer,
    rootReducer(undefined, { type: "" })
  );
  const held = pot.toUndefined(varekInitiativesFromInstrumentSelector(state));
  expect(held?.initiativeList).toHaveLength(offered);
});
