/*
 * Checks the search for cards of other circuits, the addition of one, what is known of a chosen
 * bank, and the message on whether another card might be added. Most cases drive the launched app
 * and read its store, its events and the backend's requests. One runs the sagas on a bare store
 * instead, where the test itself decides when an answer comes.
 */
import { configureStore, Tuple } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import createSagaMiddleware from "redux-saga";
import { mariaRossi } from "@/../backends/data/citizens";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { rootReducer } from "@/app/root/reducer";
import * as pot from "@/core/pot";
import { isReady } from "@/core/remoteValue";
import {
  coBadgeAbiConfigurationSelector,
  getCoBadgeAbiConfigurationSelector,
  onboardingCoBadgeAbiSelectedSelector,
  onboardingCoBadgeFoundSelector,
  onboardingCoBadgeSearchRequestId
} from "@/features/paymentManager/store/coBadge";
import {
  addCoBadgeToWallet,
  searchUserCoBadge,
  walletAddCoBadgeStart
} from "@/features/paymentManager/store/coBadgeActions";
import { getWalletsById } from "@/features/paymentManager/store/wallets";
import {
  fetchWalletsRequest,
  runSendAddCobadgeTrackSaga
} from "@/features/paymentManager/store/walletsActions";
import { watchCoBadgeSaga } from "./coBadge";
import type { PaymentManager } from "./outcome";

let phone: Awaited<ReturnType<typeof switchOn>>;
let app: LaunchedApp;
beforeEach(async () => {
  phone = await switchOn();
  app = await phone.launch();
  await logIn(app);
  // A request dispatched before the handlers are there would go unheard, and the test would wait
  // in vain.
  await app.until(() => app.events.includes("WALLET_PAYMENT_HANDLERS_INITIALIZED"));
});
afterEach(() => phone.off());

const found = () => onboardingCoBadgeFoundSelector(app.store.getState());
const search = async (abi?: string) => {
  app.dispatch(searchUserCoBadge.request(abi));
  // Relies on the request turning the state to loading at once; otherwise the result of the search
  // before would be returned.
  await app.until(() => found().kind !== "loading");
  return found();
};
/**
 * Anything but a ready result is returned whole, so that a failed comparison shows the error and
 * not just undefined.
 */
const cardsOf = (result: ReturnType<typeof found>) =>
  isReady(result)
    ? result.value.payload?.paymentInstruments?.map(({ panPartialNumber }) => panPartialNumber)
    : result;
/**
 * Cuts off the id that follows search, which differs from one search to the next, so that only the
 * kind of request remains.
 */
const asked = () =>
  phone.backend
    .requests("/payment-manager/v1/cobadge/*", "GET")
    .map(({ path }) => path.replace(/search\/.*/, "search"));

it("a search goes on until it is answered, or forgotten", async () => {
  const { state } = phone.backend.paymentManager;
  state.cobadgeSearch = "pending";
  // The first answer is still pending and holds no cards, but leaves an id in the store. The next
  // search goes on under that id.
  expect(cardsOf(await search())).toEqual([]);
  // even for another bank: it is the same search
  expect(cardsOf(await search("90001"))).toEqual(["6012", "2287"]);

  // The search before was finished, so this starts a new one. Once the backend has lost it, going
  // on gives a 404.
  await search();
  state.cobadgeSearches.clear();
  expect(await search()).toMatchObject({ error: { value: { message: "response status 404" } } });
  state.cobadgeSearch = "works";
  // The 404 must have made the app forget the id, for this search starts afresh and is limited to
  // the chosen bank: 6012 alone, without 2287.
  expect(cardsOf(await search("90001"))).toEqual(["6012"]);
  const [start, goingOn] = [
    "/payment-manager/v1/cobadge/pans",
    "/payment-manager/v1/cobadge/search"
  ];
  // Two searches that were started and gone on with, the second in vain, and then the new start:
  // five requests in this order.
  expect(asked()).toEqual([start, goingOn, start, goingOn, start]);

  state.cobadgeSearch = "pending";
  await search();
  app.dispatch(walletAddCoBadgeStart());
  expect(onboardingCoBadgeSearchRequestId(app.store.getState())).toBeUndefined();
});

it("a search that was left decides nothing for the next one", async () => {
  // Holds the requests that wait for an answer, oldest first, so the test can answer them when it
  // likes.
  const answers: Array<(answer: unknown) => void> = [];
  const getCobadgePans = () => new Promise(resolve => answers.push(resolve));
  const manager = { withRefresh: (ask: (token: string) => unknown) => () => ask("") };
  const sagas = createSagaMiddleware();
  const { dispatch, getState } = configureStore({
    reducer: rootReducer,
    // This tuple replaces the toolkit's default middleware, so nothing but the sagas sees the
    // actions.
    middleware: () => new Tuple(sagas)
  });
  sagas.run(watchCoBadgeSaga, { client: { getCobadgePans }, manager } as unknown as PaymentManager);
  const payload = {
    searchRequestId: "left",
    searchRequestMetadata: [{ executionStatus: "PENDING" }]
  };
  const answer = async () => {
    answers.shift()?.(E.right({ status: 200, value: { data: { payload } }, headers: {} }));
    // Lets the promise callbacks and the sagas behind them run before the store is read.
    await new Promise(setImmediate);
    return onboardingCoBadgeSearchRequestId(getState());
  };
  dispatch(searchUserCoBadge.request());
  // Shows first that such an answer does leave its id when nobody has left the flow; without this
  // the last check would prove little.
  expect(await answer()).toBe("left");
  dispatch(walletAddCoBadgeStart());
  dispatch(searchUserCoBadge.request());
  // The flow starts anew while the second request is unanswered, so the late answer must not put
  // its id back.
  dispatch(walletAddCoBadgeStart());
  expect(await answer()).toBeUndefined();
});

it.each([
  ["90001", "enabled"],
  ["90002", "disabled"],
  ["90004", "unavailable"],
  // no provider names it
  ["91000", "disabled"]
])("of the chosen bank %s it is known whether it takes part: %s", async (abi, status) => {
  app.dispatch(walletAddCoBadgeStart(abi));
  // The predicate returns the state and not just true, so both checks below read the very state in
  // which the configuration had arrived.
  const state = await app.until(
    now => pot.isStrictSome(coBadgeAbiConfigurationSelector(now)) && now
  );
  expect(onboardingCoBadgeAbiSelectedSelector(state)).toBe(abi);
  expect(getCoBadgeAbiConfigurationSelector(state, abi)).toEqual(pot.some(status));
});

it("a card without a hash passes for no other, and an added one shows at once", async () => {
  await search();
  const result = found();
  const card = isReady(result) ? result.value.payload?.paymentInstruments?.[0] : undefined;
  if (card === undefined) {
    throw new Error("There is no card to add");
  }
  const add = async (chosen: typeof card) => {
    // Without this the second addition would find the event of the first and end at once.
    app.events.length = 0;
    app.dispatch(addCoBadgeToWallet.request(chosen));
    return app.until(() => app.events.find(type => /COBADGE_ADD_(SUCCESS|FAILURE)/.test(type)));
  };
  // This method carries no hash, like the card sent first, and two missing hashes must not match.
  // The fault holds for one request, so the second addition gets the backend's own answer.
  const added = { idWallet: 1, walletType: "Card", info: { type: "DEB" }, enableableFunctions: [] };
  phone.backend.addFault({
    path: "/payment-manager/v1/cobadge/add-wallets",
    kind: "status",
    status: 200,
    body: { data: [added] },
    times: 1
  });
  expect(await add({ ...card, hpan: undefined })).toBe("WALLET_ONBOARDING_COBADGE_ADD_FAILURE");
  expect(await add(card)).toBe("WALLET_ONBOARDING_COBADGE_ADD_SUCCESS");
  await app.until(() =>
    Object.values(pot.getOrElse(getWalletsById(app.store.getState()), {})).some(
      ({ paymentMethod }) =>
        paymentMethod?.kind === "CreditCard" && paymentMethod.info.hashPan === card.hpan
    )
  );
});

it("tells whether a bank of the citizen's may have issued another card", async () => {
  const { methods } = phone.backend.paymentManager.state;
  // Each call rewrites this first list, so the bank set by one call doesn't carry over to the
  // next.
  const all = methods.get(mariaRossi) ?? [];
  const canAdd = async (issuerAbiCode: string) => {
    methods.set(
      mariaRossi,
      all.map(method =>
        method.walletType === "Bancomat"
          ? { ...method, info: { ...method.info, issuerAbiCode } }
          : method
      )
    );
    app.events.length = 0;
    app.dispatch(fetchWalletsRequest());
    await app.until(() => app.events.includes("WALLETS_LOAD_SUCCESS"));
    app.dispatch(runSendAddCobadgeTrackSaga());
    await app.until(() => app.events.includes("SEND_ADD_COBADGE_MESSAGE"));
    // The events are emptied on each call, but the actions are not, so the latest message has to
    // be picked.
    return app.actions.findLast(({ type }) => type === "SEND_ADD_COBADGE_MESSAGE");
  };
  // its other card is there already
  expect(await canAdd("90001")).toMatchObject({ payload: false });
  // 90001 takes part, but a card of it is held; 90002 doesn't take part. For 90003 to give true it
  // must take part and have no card in the wallet.
  expect(await canAdd("90002")).toMatchObject({ payload: false });
  expect(await canAdd("90003")).toMatchObject({ payload: true });
});
