/*
 * Runs the launched app against a backend that can be given faults, and checks how accounts are
 * searched for, how accounts and cards are added, and where the citizen lands when a flow ends.
 * Each test gets a newly launched app with the citizen logged in, dispatches actions, waits on
 * selectors and often counts the requests that reached the backend. The navigation cases at the
 * end record the moves of a faked navigation state, or work on plain lists of routes.
 */
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import {
  onboardingBancomatAddingResultSelector,
  onboardingBancomatFoundPansSelector
} from "@/features/paymentManager/store/bancomat";
import {
  addBancomatToWallet,
  searchUserPans
} from "@/features/paymentManager/store/bancomatActions";
import {
  onboardingBPayAddingResultSelector,
  onboardingBPayFoundAccountsSelector
} from "@/features/paymentManager/store/bPay";
import {
  addBPayToWalletAction,
  searchUserBPay,
  walletAddBPayBack,
  walletAddBPayCancel,
  walletAddBPayCompleted,
  walletAddBPayStart
} from "@/features/paymentManager/store/bPayActions";
import { getPaymentMethodHash } from "@/features/paymentManager/store/paymentMethods";
import { getWalletsById } from "@/features/paymentManager/store/wallets";
import { inWalletHome } from "./landings";

const search = "/payment-manager/v1/bpay/list";
/**
 * The wildcard takes in the additions of both kinds, so one fault or one count serves accounts and
 * cards alike.
 */
const adding = "/payment-manager/v1/*/add-wallets";
const list = "/payment-manager/v3/wallet";

let phone: Awaited<ReturnType<typeof switchOn>>;
let app: LaunchedApp;
beforeEach(async () => {
  phone = await switchOn();
  // A request that is kept silent ends only when the app gives up on it, so this limit of one
  // second bounds how long those cases last.
  app = await phone.launch({ FETCH_PAYMENT_MANAGER_TIMEOUT_MS: "1000" });
  await logIn(app);
});
afterEach(() => phone.off());

/**
 * Gives false until the value is ready or in error, which keeps app.until waiting, and then the
 * value itself, so that the caller can go on with it.
 */
const settled = <T extends { readonly kind: string }>(remote: T) =>
  (remote.kind === "ready" || remote.kind === "error") && remote;

const accounts = async (abi?: string) => {
  app.dispatch(searchUserBPay.request(abi));
  return app.until(state => settled(onboardingBPayFoundAccountsSelector(state)));
};

// The last column holds the hashes expected from a search that succeeds, or the message of one
// that fails. A 404 belongs to the first sort, because the saga takes it for an empty list, while
// a 403 stays an error.
it.each([
  ["at all banks, without those switched off", undefined, undefined, ["account-0", "account-2"]],
  ["at a bank that knows only one switched off", "90003", undefined, []],
  ["of a citizen whom no bank knows", undefined, 404, []],
  ["that is refused", undefined, 403, "response status 403"]
])("a search for accounts %s", async (_, abi, status, expected) => {
  if (status) {
    phone.backend.addFault({ path: search, kind: "status", status });
  }
  const found = await accounts(abi);
  expect(
    found.kind === "ready"
      ? found.value.map(({ uidHash }) => uidHash)
      : found.kind === "error" && found.error.kind === "generic" && found.error.value.message
  ).toEqual(expected);
});

/** Adds the first account, or the first card, and tells how that ended. */
const kinds = {
  account: async () => {
    const found = await accounts();
    const account = found.kind === "ready" ? found.value[0] : undefined;
    // With nothing found an empty account is sent, so a failed search shows up as a failed
    // addition and not as a crash here.
    app.dispatch(addBPayToWalletAction.request(account ?? {}));
    return app.until(state => settled(onboardingBPayAddingResultSelector(state)));
  },
  card: async () => {
    app.dispatch(searchUserPans.request(undefined));
    const found = await app.until(state => settled(onboardingBancomatFoundPansSelector(state)));
    const card = found.kind === "ready" ? found.value.cards[0] : undefined;
    app.dispatch(addBancomatToWallet.request(card ?? {}));
    return app.until(state => settled(onboardingBancomatAddingResultSelector(state)));
  }
};
/**
 * These belong to the first account and the first card, the ones that the functions above pick;
 * the two must change together.
 */
const hashes = { account: "account-0", card: "bancomat-0" };

/**
 * Reads what the wallet in the store holds, apart from what the addition said of itself. Wallets
 * that haven't been loaded count as none.
 */
const savedHashes = () =>
  Object.values(pot.getOrElse(getWalletsById(app.store.getState()), {})).map(
    ({ paymentMethod }) => paymentMethod && getPaymentMethodHash(paymentMethod)
  );

/**
 * With afterWork the backend makes the addition and then keeps silent. The app is still expected
 * to tell it as ready, so it has to learn of it from something other than the lost answer. Without
 * afterWork nothing was made, and the same silence must end as an error.
 */
const ways = [
  ["that is answered", undefined, "ready"],
  ["after which no list comes", { path: list, kind: "status", status: 500 }, "ready"],
  ["whose answer got lost", { path: adding, kind: "silent", afterWork: true }, "ready"],
  ["that was never heard", { path: adding, kind: "silent" }, "error"],
  ["that was refused", { path: adding, kind: "status", status: 403 }, "error"]
] as const;

it.each((["account", "card"] as const).flatMap(kind => ways.map(way => [kind, ...way] as const)))(
  "%s: an addition %s is told as it is",
  async (kind, _, fault, expected) => {
    if (fault) {
      phone.backend.addFault(fault);
    }
    expect((await kinds[kind]()).kind).toBe(expected);
    if (expected === "ready") {
      // The wallets in the store may change later than the result of the addition, so the hash is
      // waited for before it is checked.
      await app.until(() => savedHashes().includes(hashes[kind]));
    }
    expect(savedHashes().includes(hashes[kind])).toBe(expected === "ready");
    // One request even when the answer got lost: an addition must not be sent again blindly.
    expect(phone.backend.requests(adding)).toHaveLength(1);
  }
);

it.each([
  ["was made", true, 1],
  ["was never heard", false, 2]
])(
  "an addition that %s, unknown to the app, is sent only until it is made",
  async (_, afterWork, sent) => {
    // The addition is silent once and the list fails until the faults are cleared, so the app
    // can't find out whether the first attempt was made.
    phone.backend.addFault({ path: adding, kind: "silent", afterWork, times: 1 });
    phone.backend.addFault({ path: list, kind: "status", status: 500 });
    expect((await kinds.account()).kind).toBe("error");
    expect((await kinds.account()).kind).toBe("error");
    // The second attempt has ended in an error without sending anything, since the first might
    // have been made after all.
    expect(phone.backend.requests(adding)).toHaveLength(1);
    phone.backend.clearFaults();
    // Now the list can be read. An addition that was made is found there and the count stays at 1;
    // one that was never heard is sent again, which makes 2.
    expect((await kinds.account()).kind).toBe("ready");
    expect(phone.backend.requests(adding)).toHaveLength(sent);
  }
);

it("no other method passes for an account that nothing tells apart", async () => {
  // Neither this method nor the empty account below has a hash. Two missing hashes must not count
  // as equal, or a stranger's method would be told as the added one.
  const method = {
    idWallet: 7,
    walletType: "BPay",
    info: {},
    tallix: true,
    enableableFunctions: []
  };
  phone.backend.addFault({ path: adding, kind: "status", status: 200, body: { data: [method] } });
  app.dispatch(addBPayToWalletAction.request({}));
  expect(
    await app.until(state => settled(onboardingBPayAddingResultSelector(state)))
  ).toMatchObject({
    error: { value: { message: "cannot find added bpay in wallets list response" } }
  });
});

const tabs = { key: "tabs", name: ROUTES.MAIN, params: { screen: "before" } };
const pay = { key: "pay", name: ROUTES.PAYMENT_PICK_PAYMENT_METHOD };
const chooser = { key: "chooser", name: ROUTES.WALLET_ADD_PAYMENT_METHOD };
const elsewhere = { key: "elsewhere", name: ROUTES.WALLET_BPAY_DETAIL };
/**
 * The last route given is the one on top, so walletOf(pay, chooser) has the index 1 and shows the
 * chooser.
 */
const walletOf = (...routes: ReadonlyArray<{ readonly key: string }>) => ({
  key: "wallet",
  name: ROUTES.WALLET_NAVIGATOR,
  state: { stale: false, routes, index: routes.length - 1 }
});
const home = [{ ...tabs, params: { screen: ROUTES.WALLET_HOME } }];

it.each([
  ["completed", "the wallet", [chooser], {}, walletAddBPayCompleted, home],
  ["given up", "the wallet", [chooser], {}, walletAddBPayCancel, home],
  [
    "left by the way back",
    "the wallet",
    [chooser],
    {},
    walletAddBPayBack,
    [tabs, walletOf(chooser)]
  ],
  [
    "completed",
    "a payment",
    [pay, chooser],
    { inPayment: {} },
    walletAddBPayCompleted,
    [tabs, walletOf(pay)]
  ],
  [
    "completed",
    "a notice",
    [pay, chooser],
    { isForNotice: true },
    walletAddBPayCompleted,
    [tabs, walletOf(pay)]
  ],
  [
    "given up",
    "a payment",
    [pay, chooser],
    { inPayment: {} },
    walletAddBPayCancel,
    [tabs, walletOf(pay, chooser)]
  ],
  ["completed", "elsewhere", [elsewhere], {}, walletAddBPayCompleted, [tabs, walletOf(elsewhere)]]
])("a flow that is %s, begun from %s, ends in one move", (_, __, open, params, end, expected) => {
  // Required only now, after the launch, so that the reference is taken from the module registry
  // in use at this point; the import type serves the compiler alone.
  const { navigationRef }: typeof import("@/navigation/service/NavigationService") =
    require("@/navigation/service/NavigationService");
  const moves: Array<{ readonly type: string; readonly payload?: object }> = [];
  // The fakes show the wallet stack on top of the tabs and its last route as the current one, with
  // the params of the case. Moves are recorded and not carried out, so the root state stays the
  // same throughout.
  Object.assign(navigationRef.current ?? {}, {
    getRootState: () => ({ routes: [tabs, walletOf(...open)], index: 1 }),
    getCurrentRoute: () => ({ ...open.at(-1), params }),
    dispatch: (move: (typeof moves)[number]) => moves.push(move)
  });
  // Nothing is awaited between the two, so the flow must already be listening for its end when the
  // first dispatch returns.
  app.dispatch(walletAddBPayStart());
  app.dispatch(end());
  // The lengths of the lists must match too: a second reset, or a step back before it, would fail
  // the case.
  expect(moves).toMatchObject([
    { type: "NAVIGATE" },
    { type: "RESET", payload: { routes: expected, index: expected.length - 1 } }
  ]);
});

it("who has added a method over another flow goes on with that", () => {
  const signing = { key: "signing", name: KESTO_ROUTES.MAIN };
  const wallet = { key: "wallet", name: ROUTES.WALLET_NAVIGATOR };
  // The wallet on top is dropped, and the tabs keep their params, since the flow beneath it is
  // what shows next.
  expect(inWalletHome([tabs, signing, wallet])).toEqual([tabs, signing]);
});
