import { mariaRossi } from "@/../backends/data/citizens";
import type { Fault } from "@/../backends/state";
import { holdAnswer } from "@/../tests/answers";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { sourceHidden, sourceShown } from "@/app/store/sources";
import { StartupStatusEnum } from "@/app/store/startupActions";
import * as pot from "@/core/pot";
import {
  initPaymentStateAction,
  paymentsGetPaymentUserMethodsAction
} from "@/features/payments/store/checkoutActions";
import { storePaymentOutcomeToHistory } from "@/features/payments/store/historyActions";
import { hasPaymentFeature } from "@/features/payments/store/methodRules";
import {
  methodDetails,
  paymentsWalletUserMethodsFromPotSelector,
  paymentsWalletUserMethodsSelector,
  savedMethodIdsSelector,
  savedMethodSelector,
  savedMethods,
  selectPaymentMethodDetails,
  selectPaymentOnboardingMethods,
  selectPaymentOnboardingRequestResult,
  selectPaymentOnboardingRptIdToResume,
  selectPaymentOnboardingSelectedMethod
} from "@/features/payments/store/methods";
import {
  getPaymentsWalletUserMethods,
  paymentsDeleteMethodAction,
  paymentsFindAddedMethodAction,
  paymentsGetMethodDetailsAction,
  paymentsInitOnboardingWithRptIdToResume,
  paymentsOnboardingGetMethodsAction,
  paymentsOnboardingPageLeftAction,
  paymentsOnboardingPageOpenedAction,
  paymentsStartOnboardingAction,
  paymentsToggleTallixCapabilityAction
} from "@/features/payments/store/methodsActions";
import { profileLoadRequest } from "@/features/profile/store/profileActions";
import { selectWalletCards } from "@/features/wallet/store/wallet";

const annaColombo = "CLMNNA68E61L219N";
const wallets = "/wallet/zelvo-payment-wallet/v1/wallets";
const oneWallet = `${wallets}/*`;
const switches = `${wallets}/*/applications`;

const rptId = "90000000019302000000000000001";

let phone: Awaited<ReturnType<typeof switchOn>>;
let app: LaunchedApp;

const state = () => app.store.getState();
const saved = (fiscalCode = mariaRossi) =>
  phone.backend.payments.state.methods.get(fiscalCode) ?? [];
const idsShown = () => ({
  list: paymentsWalletUserMethodsFromPotSelector(state()).map(({ walletId }) => walletId),
  cards: selectWalletCards(state()).map(({ key }) => key)
});
/** The newest comes first; the cards keep the platform's order. */
const idsOf = (methods: ReturnType<typeof saved>) => ({
  list: methods.toSorted((a, b) => b.createdAt.localeCompare(a.createdAt)).map(({ id }) => id),
  cards: methods.map(({ id }) => `method_${id}`)
});

const load = async () => {
  app.dispatch(getPaymentsWalletUserMethods.request());
  return app.until(() => {
    const methods = paymentsWalletUserMethodsSelector(state());
    return !pot.isLoading(methods) && methods;
  });
};

/** the methods that the checkout gets */
const idsToPayWith = () =>
  new Promise<ReadonlyArray<string> | undefined>(resolve => {
    const onResponse = (wallets?: ReadonlyArray<{ readonly walletId: string }>) =>
      resolve(wallets?.map(({ walletId }) => walletId));
    app.dispatch(paymentsGetPaymentUserMethodsAction.request({ onResponse }));
  });

const open = async (walletId: string) => {
  app.dispatch(paymentsGetMethodDetailsAction.request({ walletId }));
  return app.until(() => {
    const details = selectPaymentMethodDetails(state());
    return pot.isStrictSome(details) && details.value;
  });
};

/** How a change ended, as its screen hears it. */
const change = (
  action: typeof paymentsDeleteMethodAction | typeof paymentsToggleTallixCapabilityAction,
  walletId: string
) =>
  new Promise<string>(resolve =>
    app.dispatch(
      action.request({
        walletId,
        onSuccess: () => resolve("done"),
        onFailure: () => resolve("failed")
      })
    )
  );

beforeEach(async () => {
  phone = await switchOn();
  app = await phone.launch({ FETCH_TIMEOUT_MS: "2000" });
  await logIn(app);
});
afterEach(async () => {
  await phone.off();
});

it("loads the list, none, and keeps the last one over a failure", async () => {
  const failing = (status: number) =>
    phone.backend.addFault({ path: wallets, kind: "status", status, times: 1 });
  failing(500);
  expect(pot.isError(await load())).toBe(true);
  await load();
  expect(idsShown()).toEqual(idsOf(saved()));
  failing(500);
  expect(pot.isError(await load())).toBe(true);
  expect(idsShown()).toEqual(idsOf(saved()));
  failing(404);
  expect(await load()).toEqual(pot.some([]));
});

it("removes two methods within a second, also when an answer gets lost", async () => {
  await load();
  const [first, second, ...others] = saved();
  phone.backend.addFault(
    { path: oneWallet, method: "DELETE", kind: "offline", afterWork: true, times: 1 },
    { path: oneWallet, method: "DELETE", kind: "slow", delayMs: 100, times: 1 }
  );
  const ends = [first, second].map(method => change(paymentsDeleteMethodAction, method?.id ?? ""));
  expect(await Promise.all(ends)).toEqual(["done", "done"]);
  expect(saved()).toEqual(others);
  expect(idsShown()).toEqual(idsOf(others));

  // what is gone already needn't be removed
  const [gone] = saved().splice(0, 1);
  expect(await change(paymentsDeleteMethodAction, gone?.id ?? "")).toBe("done");
  expect(idsShown()).toEqual(idsOf(saved()));
});

it("a removed method stays away for a minute, in which the platform may answer as before", async () => {
  await load();
  const before = [...saved()];
  const [removed, ...others] = before;
  expect(await change(paymentsDeleteMethodAction, removed!.id)).toBe("done");
  saved().splice(0, others.length, ...before);
  await load();
  expect(idsShown()).toEqual(idsOf(others));
  expect(await idsToPayWith()).not.toContain(removed!.id);

  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() + 60_000);
  await load();
  clock.mockRestore();
  expect(idsShown().list).toEqual(idsOf(before).list);
});

it.each<[string, Fault]>([
  ["refused", { path: oneWallet, method: "DELETE", kind: "status", status: 400 }],
  ["that never arrives", { path: oneWallet, method: "DELETE", kind: "offline" }],
  ["of which nobody knows", { path: oneWallet, kind: "offline" }]
])("a removal %s leaves the method where it is", async (_, fault) => {
  await load();
  phone.backend.addFault(fault);
  expect(await change(paymentsDeleteMethodAction, saved()[0]?.id ?? "")).toBe("failed");
  expect(idsShown()).toEqual(idsOf(saved()));
});

it.each<[string, ReadonlyArray<Fault>, "done" | "failed"]>([
  ["answered", [], "done"],
  ["whose answer is lost", [{ path: switches, kind: "offline", afterWork: true }], "done"],
  ["that never arrives", [{ path: switches, kind: "offline" }], "failed"],
  ["refused", [{ path: switches, kind: "status", status: 409 }], "failed"]
])("a switch %s shows what the method may do", async (_, faults, end) => {
  const [method] = saved();
  const { walletId } = await open(method?.id ?? "");
  phone.backend.addFault(...faults);
  expect(await change(paymentsToggleTallixCapabilityAction, walletId)).toBe(end);
  expect(method?.isEnabled).toBe(end === "failed");
  const details = pot.toUndefined(selectPaymentMethodDetails(state()));
  expect(hasPaymentFeature(details)).toBe(method?.isEnabled);
});

it("a method that only the list knows can be switched, too", async () => {
  await load();
  const [method] = saved();
  const walletId = method?.id ?? "";
  expect(await change(paymentsToggleTallixCapabilityAction, walletId)).toBe("done");
  expect(method?.isEnabled).toBe(false);
  expect(hasPaymentFeature(savedMethodSelector(state(), walletId))).toBe(false);
});

it("a switch that is answered late changes nothing that was read since", async () => {
  const [method] = saved();
  const walletId = method?.id ?? "";
  await open(walletId);
  const answer = holdAnswer(phone.backend, { path: switches, afterWork: true });
  const end = change(paymentsToggleTallixCapabilityAction, walletId);
  await app.until(() => method?.isEnabled === false);
  expect(hasPaymentFeature(await open(walletId))).toBe(false);
  answer();
  expect(await end).toBe("done");
  expect(hasPaymentFeature(pot.toUndefined(selectPaymentMethodDetails(state())))).toBe(false);
});

it("offers what can be added, and forgets an addition that is given up", async () => {
  app.dispatch(paymentsOnboardingGetMethodsAction.request());
  const offered = await app.until(() => pot.toUndefined(selectPaymentOnboardingMethods(state())));
  expect(offered.map(({ id }) => id)).toEqual(["cards", "paypal", "bancomatpay", "prepaid"]);

  const begin = paymentsStartOnboardingAction.request({ paymentMethodId: "paypal" });
  phone.backend.addFault({ path: wallets, method: "POST", kind: "slow", delayMs: 200, times: 1 });
  app.dispatch(begin);
  expect(selectPaymentOnboardingSelectedMethod(state())).toBe("paypal");
  app.dispatch(paymentsStartOnboardingAction.cancel());
  const posts = () => phone.backend.requests(wallets, "POST");
  await app.until(() => posts()[0]?.status === 201);
  await load();
  expect(selectPaymentOnboardingRequestResult(state())).toEqual(pot.none);

  app.dispatch(begin);
  const { redirectUrl } = await app.until(() =>
    pot.toUndefined(selectPaymentOnboardingRequestResult(state()))
  );
  expect(redirectUrl).toContain("/wallet/pages/onboarding/");
  expect(JSON.parse(posts()[1]?.body ?? "")).toEqual({
    applications: ["TALLIX"],
    useDiagnosticTracing: true,
    paymentMethodId: "paypal"
  });
});

it("a method counts as added once the platform has saved it, however late, and not before", async () => {
  await load();
  const find = () => {
    const knownIds = savedMethodIdsSelector(state());
    return new Promise<unknown>(onEnd => {
      app.dispatch(paymentsFindAddedMethodAction({ knownIds, onEnd }));
    });
  };
  expect(await find()).toEqual({});
  phone.backend.addFault({ path: wallets, kind: "status", status: 500, times: 1 });
  const asked = phone.backend.requests(wallets).length;
  const late = find();
  await app.until(() => phone.backend.requests(wallets).length > asked + 1);
  saved().push({ ...saved()[0]!, id: "new" });
  expect(await late).toEqual({ walletId: "new" });

  // another page opens meanwhile, and its own end tells what it has added
  const onEnd = jest.fn();
  app.dispatch(paymentsFindAddedMethodAction({ knownIds: [], onEnd }));
  app.dispatch(paymentsOnboardingPageOpenedAction({}));
  await load();
  expect(onEnd).not.toHaveBeenCalled();
});

it("leaves nothing to the next citizen", async () => {
  const store = () => JSON.stringify(state().features);
  const [method] = saved();
  await load();
  await open(method?.id ?? "");
  app.dispatch(paymentsInitOnboardingWithRptIdToResume({ rptId }));
  app.dispatch(paymentsStartOnboardingAction.request({ paymentMethodId: "paypal" }));
  await app.until(() => pot.toUndefined(selectPaymentOnboardingRequestResult(state())));
  expect(store()).toContain(rptId);

  phone.backend.revokeSessions();
  app.dispatch(profileLoadRequest());
  await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  // so that nothing is asked of her but a code
  Object.assign(phone.backend.state.citizens.get(annaColombo)?.profile ?? {}, {
    email: "anna.colombo@posta.example",
    is_email_validated: true
  });
  await logIn(app, annaColombo);
  const left = store();
  for (const trace of [rptId, "/wallet/pages/onboarding/", ...saved().map(({ id }) => id)]) {
    expect(left).not.toContain(trace);
  }
  expect(await load()).toEqual(pot.some([]));
});

it("forgets the notice that waits for a method once a payment begins, or has ended", () => {
  for (const end of [initPaymentStateAction({}), storePaymentOutcomeToHistory("0")]) {
    app.dispatch(paymentsInitOnboardingWithRptIdToResume({ rptId }));
    expect(selectPaymentOnboardingRptIdToResume(state())).toBe(rptId);
    app.dispatch(end);
    expect(selectPaymentOnboardingRptIdToResume(state())).toBeUndefined();
  }
});

it("a method that was removed elsewhere loses its card, and an id can't lead elsewhere", async () => {
  await load();
  const [gone] = saved().splice(0, 1);
  const failsToOpen = async (walletId: string) => {
    app.dispatch(paymentsGetMethodDetailsAction.request({ walletId }));
    await app.until(() => pot.isError(selectPaymentMethodDetails(state())));
  };
  await failsToOpen(gone!.id);
  expect(idsShown()).toEqual(idsOf(saved()));
  const since = phone.backend.state.log.length;
  await failsToOpen("..");
  expect(phone.backend.state.log.slice(since)).toEqual([]);
});

it("a method that the platform doesn't find yet is there again as soon as it knows it", async () => {
  await load();
  const [added] = saved();
  phone.backend.addFault({ path: oneWallet, kind: "status", status: 404, times: 1 });
  app.dispatch(paymentsGetMethodDetailsAction.request({ walletId: added!.id }));
  await app.until(() => pot.isError(selectPaymentMethodDetails(state())));
  expect(await idsToPayWith()).toContain(added!.id);
  await load();
  expect(idsShown().list).toEqual(idsOf(saved()).list);
});

it("a method is asked for at once, whatever became of it and of another one before", async () => {
  const [first, second] = saved().map(({ id }) => id) as [string, string];
  const visit = (walletId: string) => {
    app.dispatch(sourceShown(methodDetails(walletId)));
    app.dispatch(sourceHidden(methodDetails(walletId)));
  };
  const failsToOpen = async (walletId: string) => {
    phone.backend.addFault({
      path: `${wallets}/${walletId}`,
      kind: "status",
      status: 500,
      times: 1
    });
    visit(walletId);
    await app.until(() => pot.isError(selectPaymentMethodDetails(state())));
  };
  const asked = () =>
    app.actions.flatMap(action =>
      paymentsGetMethodDetailsAction.request.match(action) ? [action.payload.walletId] : []
    );
  // left before the answer comes
  visit(first);
  await failsToOpen(second);
  visit(first);
  expect(asked()).toEqual([first, second, first]);
  await app.until(() => pot.isStrictSome(selectPaymentMethodDetails(state())));
  await failsToOpen(second);
  visit(first);
  expect(asked()).toEqual([first, second, first, second, first]);
});

it("the list is asked for again once the app has changed it, and else after a minute", async () => {
  const visit = () => {
    app.dispatch(sourceShown(savedMethods));
    app.dispatch(sourceHidden(savedMethods));
    return app.until(() => {
      const methods = paymentsWalletUserMethodsSelector(state());
      return pot.isStrictSome(methods) && phone.backend.requests(wallets).length;
    });
  };
  const [first, second] = saved();
  expect([await visit(), await visit()]).toEqual([1, 1]);
  await open(first!.id);
  await change(paymentsToggleTallixCapabilityAction, first!.id);
  expect([await visit(), await visit()]).toEqual([2, 2]);
  app.dispatch(paymentsOnboardingPageLeftAction());
  expect([await visit(), await visit()]).toEqual([3, 3]);

  saved().splice(saved().indexOf(second!), 1);
  const now = Date.now();
  const clock = jest.spyOn(Date, "now").mockReturnValue(now + 60_000);
  expect(await visit()).toBe(4);
  clock.mockRestore();
  expect(idsShown()).toEqual(idsOf(saved()));
});
