import { mariaRossi } from "@/../backends/data/citizens";
import { holdAnswer, untilAsked } from "@/../tests/answers";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { applicationChangeState } from "@/app/store/applicationActions";
import * as pot from "@/core/pot";
import { getWalletsById } from "@/features/paymentManager/store/wallets";
import {
  deleteWalletRequest,
  fetchWalletsRequest,
  setFavouriteWalletRequest,
  updatePaymentStatus
} from "@/features/paymentManager/store/walletsActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { identificationSuccess } from "@/session/store/identificationActions";
import {
  askUserToRefreshSessionToken,
  refreshSessionToken
} from "@/session/store/tokenRefreshActions";

const list = "/payment-manager/v3/wallet";
const removal = "/payment-manager/v1/wallet/*";
const card = 31;

let phone: Awaited<ReturnType<typeof switchOn>>;
let app: LaunchedApp;
beforeEach(async () => {
  phone = await switchOn();
  app = await phone.launch({ FETCH_PAYMENT_MANAGER_TIMEOUT_MS: "1000" });
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  await logIn(app);
  app.dispatch(fetchWalletsRequest());
  await app.until(() => held());
  phone.backend.state.log.length = 0;
});
afterEach(() => phone.off());

const wallets = () => getWalletsById(app.store.getState());
const held = () => pot.toUndefined(wallets());
const saved = () =>
  phone.backend.paymentManager.state.methods.get(mariaRossi)?.map(({ idWallet }) => idWallet);

const remove = (walletId = card) => {
  const told: Array<string> = [];
  app.dispatch(
    deleteWalletRequest({
      walletId,
      onSuccess: () => told.push("gone"),
      onFailure: ({ payload }) => told.push(payload.message)
    })
  );
  return app.until(() => told[0]);
};

it("a card that is removed while the session is renewed and the list loads stays away", async () => {
  // read before the removal, and told after it
  const answerList = holdAnswer(phone.backend, { path: list, afterWork: true, times: 1 });
  const answerRemoval = holdAnswer(phone.backend, { path: removal, afterWork: true });
  app.dispatch(fetchWalletsRequest());
  await untilAsked(phone.backend, list);
  const removed = remove();

  const now = Date.now();
  const clock = jest.spyOn(Date, "now").mockReturnValue(now);
  app.dispatch(applicationChangeState("background"));
  clock.mockReturnValue(now + 180_000);
  app.dispatch(applicationChangeState("active"));
  clock.mockRestore();
  await app.until(({ identification }) => identification.progress.kind === "started");
  app.dispatch(identificationSuccess({ isBiometric: false }));
  app.dispatch(
    refreshSessionToken.request({
      withUserInteraction: false,
      showIdentificationModalAtStartup: false,
      showLoader: true
    })
  );
  await app.until(() => app.events.includes("REFRESH_SESSION_TOKEN_SUCCESS"));
  answerRemoval();
  expect(await removed).toBe("gone");
  answerList();
  await app.until(() => phone.backend.requests(list).every(({ status }) => status !== undefined));
  await app.until(() => !pot.isLoading(wallets()));
  expect(held()).not.toHaveProperty(String(card));
  expect(phone.backend.requests(removal, "DELETE")).toHaveLength(1);
});

it.each([
  ["whose answer got lost", { path: removal, kind: "silent", afterWork: true }, "gone"],
  ["that was never heard", { path: removal, kind: "silent" }, "max-retries"],
  ["that was refused", { path: removal, kind: "status", status: 403 }, "response status 403"],
  [
    "of what is gone already",
    { path: removal, kind: "status", status: 404, afterWork: true },
    "gone"
  ],
  ["after which no list comes", { path: list, kind: "status", status: 500 }, "gone"]
] as const)("a removal %s is told as it is", async (_, fault, expected) => {
  phone.backend.addFault(fault);
  expect(await remove()).toBe(expected);
  const isGone = expected === "gone";
  expect(saved()?.includes(card)).toBe(!isGone);
  expect(held()?.[card] === undefined).toBe(isGone);
  expect(pot.isLoading(wallets())).toBe(false);
});

it("of two removals in a row each is told, and none comes back", async () => {
  // the list after the first is read before the second, and told after it
  const answerSecond = holdAnswer(phone.backend, { path: removal.replace("*", "32") });
  const answerList = holdAnswer(phone.backend, { path: list, afterWork: true, times: 1 });
  const before = saved()?.toSorted();
  const removals = [remove(), remove(32)];
  await untilAsked(phone.backend, list);
  answerSecond();
  await removals[1];
  answerList();
  expect(await Promise.all(removals)).toEqual(["gone", "gone"]);
  const others = before?.filter(id => ![card, 32].includes(id));
  expect([Object.keys(held() ?? {}).map(Number), saved()?.toSorted()]).toEqual([others, others]);
});

it.each([
  ["got lost", true],
  ["never came, since nobody heard", false]
])("a change whose answer %s is told as it is", async (_, afterWork) => {
  const fault = { kind: "silent", afterWork, times: 1 } as const;
  phone.backend.addFault({ path: "/payment-manager/v1/wallet/32/actions/favourite", ...fault });
  phone.backend.addFault({ path: `/payment-manager/v2/wallet/${card}/payment-status`, ...fault });
  app.dispatch(setFavouriteWalletRequest(32));
  const told = (...events: ReadonlyArray<string>) =>
    app.until(() => events.find(event => app.events.includes(event)));
  expect([
    await told("WALLET_SET_FAVOURITE_SUCCESS", "WALLET_SET_FAVOURITE_FAILURE"),
    held()?.[32]?.favourite
  ]).toEqual([`WALLET_SET_FAVOURITE_${afterWork ? "SUCCESS" : "FAILURE"}`, afterWork]);
  app.dispatch(updatePaymentStatus.request({ idWallet: card, paymentEnabled: false }));
  expect([
    await told("WALLET_UPDATE_PAYMENT_STATUS_SUCCESS", "WALLET_UPDATE_PAYMENT_STATUS_FAILURE"),
    held()?.[card]?.paymentMethod?.tallix
  ]).toEqual([`WALLET_UPDATE_PAYMENT_STATUS_${afterWork ? "SUCCESS" : "FAILURE"}`, !afterWork]);
});

it("what expired sessions have refused is done once, after the login", async () => {
  phone.backend.paymentManager.expireTokens();
  phone.backend.expireSessions();
  const removed = remove();
  app.dispatch(setFavouriteWalletRequest(32));
  await app.until(() => app.events.includes("ASK_USER_TO_REFRESH_SESSION_TOKEN_REQUEST"));
  app.dispatch(askUserToRefreshSessionToken.success("yes"));
  await app.until(({ identification }) => identification.progress.kind === "started");
  app.dispatch(identificationSuccess({ isBiometric: false }));
  expect(await removed).toBe("gone");
  await app.until(() => held()?.[32]?.favourite);
  for (const method of ["DELETE", "POST"]) {
    const changes = phone.backend.requests(removal, method);
    expect(changes.map(({ status }) => status)).toEqual([401, 200]);
  }
});

it("changes of a method show, whatever a list that was read before them says", async () => {
  const reload = async () => {
    phone.backend.state.log.length = 0;
    const answer = holdAnswer(phone.backend, { path: list, afterWork: true, times: 1 });
    app.dispatch(fetchWalletsRequest());
    await untilAsked(phone.backend, list);
    return answer;
  };
  const settled = () => app.until(() => !pot.isLoading(wallets()));
  const answerFirst = await reload();
  app.dispatch(setFavouriteWalletRequest(32));
  app.dispatch(setFavouriteWalletRequest(undefined));
  await app.until(() => app.events.includes("WALLET_SET_FAVOURITE_SUCCESS"));
  answerFirst();
  await settled();
  expect([held()?.[32]?.favourite, held()?.[card]?.favourite]).toEqual([true, false]);
  expect(phone.backend.requests("/payment-manager/*", "POST")).toHaveLength(1);

  const answerSecond = await reload();
  app.dispatch(updatePaymentStatus.request({ idWallet: card, paymentEnabled: false }));
  await app.until(() => app.events.includes("WALLET_UPDATE_PAYMENT_STATUS_SUCCESS"));
  answerSecond();
  await settled();
  await app.until(() => phone.backend.requests(list).every(({ status }) => status !== undefined));
  const canPay = (idWallet: number) => held()?.[idWallet]?.paymentMethod?.tallix;
  expect(canPay(card)).toBe(false);
  const { shownToasts }: typeof import("@/design/toasts") = require("@/design/toasts");
  expect(shownToasts.get()).toMatchObject([{ message: "Operazione completata!" }]);

  app.dispatch(updatePaymentStatus.request({ idWallet: card, paymentEnabled: true }));
  app.dispatch(updatePaymentStatus.request({ idWallet: 32, paymentEnabled: false }));
  await app.until(() => canPay(card) === true && canPay(32) === false);
});
