import { createHash } from "node:crypto";
import { mariaRossi } from "@/../backends/data/citizens";
import { holdAnswer, untilAsked } from "@/../tests/answers";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import * as pot from "@/core/pot";
import { getValue, isError } from "@/core/remoteValue";
import type { CreditCard } from "@/features/paymentManager/api/methods";
import { creditCardAttemptsSelector } from "@/features/paymentManager/store/cardInsertion";
import { addCreditCardOutcomeCode } from "@/features/paymentManager/store/outcomeCodes";
import {
  addWalletCreditCardEnd,
  addWalletCreditCardInit,
  runStartOrResumeAddCreditCardSaga
} from "@/features/paymentManager/store/walletsActions";

const saving = "/payment-manager/v1/wallet/cc";

const typed = (pan: string) =>
  ({
    pan,
    holder: "Maria Rossi",
    expireMonth: "04",
    expireYear: "31",
    securityCode: "739"
  }) as CreditCard; // refined texts
const first = typed("5100000000004040");
const second = typed("4100000000007171");

let phone: Awaited<ReturnType<typeof switchOn>>;
let app: LaunchedApp;
let told: Array<string>;
beforeEach(async () => {
  phone = await switchOn();
  app = await phone.launch({ FETCH_PAYMENT_MANAGER_TIMEOUT_MS: "3000" });
  await logIn(app);
  told = [];
});
afterEach(() => phone.off());

const state = () => app.store.getState().wallet;
const token = () => getValue(state().payment.pmSessionToken);
const added = () => state().wallets.creditCardAddWallet;
const methods = () => phone.backend.paymentManager.state.methods.get(mariaRossi) ?? [];
const lastDigits = () => methods().map(({ info }) => "blurredNumber" in info && info.blurredNumber);
const favourite = () => methods().find(({ favourite }) => favourite)?.idWallet;

const held = (): typeof import("@/features/paymentManager/newCard").newCard =>
  require("@/features/paymentManager/newCard").newCard;
/** As the screen does when it opens. */
const open = (card: CreditCard) => {
  held().hold(card);
  app.dispatch(addWalletCreditCardInit());
};
/** As its "Continue" does. */
const save = (setAsFavorite = true) =>
  app.dispatch(
    runStartOrResumeAddCreditCardSaga({
      setAsFavorite,
      onSuccess: wallet => told.push(`added ${wallet?.creditCard?.pan}`),
      onFailure: reason => told.push(`failed ${reason}`)
    })
  );

/** What the bank's page does, and the address at which it ends. */
const decide = async (outcome: string) => {
  const sessionToken = await app.until(token);
  const idWallet = String(pot.toUndefined(added())?.data.idWallet);
  const body = new URLSearchParams({ idWallet, securityCode: "739", sessionToken });
  const verification = "/payment-manager/v3/webview/transactions/cc/verify";
  const page = await fetch(phone.backend.url + verification, { method: "POST", body });
  const [link] = /[^"]+(?=\/end\/0)/.exec(await page.text()) ?? [];
  await fetch(`${phone.backend.url}${link}/end/${outcome}`, { redirect: "manual" });
};
const confirm = async (outcome: string) => {
  await decide(outcome);
  app.dispatch(addCreditCardOutcomeCode(outcome));
};

it("a confirmed card is told once it stands in the wallet, and nothing but traces is left of it", async () => {
  open(first);
  save();
  await confirm("0");
  await app.until(() => told[0]);
  expect(told).toEqual(["added 4040"]);
  expect(app.waits).toContain(2000);
  expect(favourite()).toBe(101);
  expect(held().get()).toBeUndefined();

  await app.flush();
  const { keyValueStore }: typeof import("@/platform/keyValueStore") =
    require("@/platform/keyValueStore");
  const all = JSON.stringify([
    app.actions,
    app.store.getState(),
    await Promise.all(["persist:root", "persist:wallets"].map(keyValueStore.getItem))
  ]);
  expect(all).toContain("4040");
  expect(creditCardAttemptsSelector(app.store.getState())).toMatchObject([
    {
      hashedPan: expect.stringMatching(/^[\da-f]{64}$/),
      blurredPan: "4040",
      onboardingComplete: true
    }
  ]);
  const hash = createHash("sha256").update(first.pan).digest("hex");
  for (const secret of [first.pan, hash, '"739"']) {
    expect(all).not.toContain(secret);
  }
});

it("a refused card isn't added, and fails at once", async () => {
  open(first);
  save();
  await confirm("2");
  await app.until(() => told[0]);
  expect(told).toEqual(["failed undefined"]);
  expect(lastDigits()).not.toContain("4040");
  expect(added()).toEqual(pot.none);
});

it("a card that was given up counts for no other one, however late its answer comes", async () => {
  const answer = holdAnswer(phone.backend, { path: saving, afterWork: true, times: 1 });
  open(first);
  save();
  await app.until(() => phone.backend.requests(saving).length === 1);
  app.dispatch(addWalletCreditCardEnd());
  open(second);
  answer();
  await app.until(() => phone.backend.requests(saving)[0]?.status === 200);
  expect([added(), token()]).toEqual([pot.none, undefined]);
  save();
  await confirm("0");
  await app.until(() => told[0]);
  expect(told).toEqual(["added 7171"]);
  expect(lastDigits()).toContain("7171");
  expect(lastDigits()).not.toContain("4040");
});

it.each([
  ["fails", { kind: "status", status: 500 }],
  ["is done, and nobody told", { kind: "offline", afterWork: true }]
] as const)(
  "another try after one that %s adds the card, and leaves the favourite",
  async (_, fault) => {
    phone.backend.addFault({ path: saving, times: 1, ...fault });
    const before = favourite();
    open(first);
    save(false);
    await app.until(() => pot.isError(added()));
    expect(told).toEqual([]);
    save(false);
    await confirm("0");
    await app.until(() => told[0]);
    expect([told, favourite()]).toEqual([["added 4040"], before]);
  }
);

it("a card whose bank's page can't open stays as it was typed, and goes on there at another try", async () => {
  const sessions = "/payment-manager/v1/users/actions/start-session";
  open(first);
  const answer = holdAnswer(phone.backend, { path: saving, times: 1 });
  save();
  await untilAsked(phone.backend, saving);
  phone.backend.addFault({ path: sessions, kind: "status", status: 500, times: 1 });
  answer();
  await app.until(({ wallet }) => isError(wallet.payment.pmSessionToken));
  expect([told, held().get()]).toEqual([[], first]);
  save();
  await confirm("0");
  await app.until(() => told[0]);
  expect(told).toEqual(["added 4040"]);
  expect(phone.backend.requests(saving)).toHaveLength(1);
});

it.each([
  ["left", () => app.dispatch(addWalletCreditCardEnd()), []],
  ["tried again after it failed", () => save(), ["added 4040"]]
])(
  "a card is known to be added when its bank's page is %s behind its word",
  async (_, go, news) => {
    open(first);
    save();
    await decide("0");
    go();
    await app.until(state => creditCardAttemptsSelector(state)[0]?.onboardingComplete);
    await app.until(() => told.length === news.length);
    expect(told).toEqual(news);
    expect(Object.keys(pot.getOrElse(state().wallets.walletById, {}))).toContain("101");
    expect(phone.backend.requests("/payment-manager/v3/webview/*", "POST")).toHaveLength(1);
  }
);

it("a card that is there already is told, and a list that can't be read again too", async () => {
  open(typed("4000000000001234"));
  save();
  await app.until(() => told[0]);
  open(first);
  save();
  await app.until(token);
  phone.backend.addFault({ path: "/payment-manager/v3/wallet", kind: "status", status: 500 });
  await confirm("0");
  await app.until(() => told[1]);
  expect(told).toEqual(["failed ALREADY_EXISTS", "added undefined"]);
});
