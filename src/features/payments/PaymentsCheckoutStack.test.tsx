import { CommonActions, StackActions } from "@react-navigation/native";
import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { Dimensions } from "react-native";
import { openScreen } from "@/../tests/openScreen";
import { applicationChangeState } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { getGenericError, getTimeoutError } from "@/core/errors";
import * as pot from "@/core/pot";
import { navigationRef } from "@/navigation/service/NavigationService";
import type { NestedScreen, PlainScreen } from "@/navigation/service/screens";
import { pressBack } from "@/platform/backButton";
import { HASTE_MS } from "@/platform/hastyPresses";
import { pressAlertButton } from "@/platform/simulated/alerts";
import { changeSettings } from "@/platform/simulated/phone";
import {
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";
import type { PaymentMethodResponse } from "./api/catalogue";
import type { WalletPaymentFailure } from "./api/checkout/faults";
import type { WalletInfo } from "./api/checkout/methods";
import { WalletPaymentOutcomeEnum } from "./api/checkout/outcomes";
import type { PaymentRequestsGetResponse } from "./api/checkout/records";
import { PaymentsCheckoutNavigator } from "./PaymentsCheckoutStack";
import { PaymentsOnboardingNavigator } from "./PaymentsOnboardingStack";
import {
  bankPageEndedAction,
  bankPageOpenedAction,
  checkPaymentAtBankAction,
  goToBankAction,
  isOutcomeAwaitedSelector,
  outcomeToldAction,
  paymentStandsAction,
  selectPaymentsAtBank
} from "./store/atBank";
import { selectCheckout } from "./store/checkout";
import {
  initPaymentStateAction,
  type PaymentStartOptions,
  paymentCompletedSuccess,
  paymentStepsLeftAction,
  paymentsCalculatePaymentFeesAction,
  paymentsCreateTransactionAction,
  paymentsDeleteTransactionAction,
  paymentsGetPaymentDetailsAction,
  paymentsGetPaymentMethodsAction,
  paymentsGetPaymentTransactionInfoAction,
  paymentsGetPaymentUserMethodsAction,
  paymentsStartPaymentAuthorizationAction,
  selectPaymentMethodAction,
  selectPaymentPspAction,
  walletPaymentSetCurrentStep
} from "./store/checkoutActions";
import { selectWalletPaymentCurrentStep } from "./store/checkoutSelectors";
import {
  paymentsInitOnboardingWithRptIdToResume,
  paymentsResetRptIdToResume
} from "./store/methodsActions";
import { PaymentsCheckoutRoutes, PaymentsOnboardingRoutes } from "./store/routes";

const mockEvents: Array<unknown> = [];
jest.mock("@/analytics/client", () => ({
  mixpanelTrack: (event: string, { screen: step }: { screen?: string } = {}) =>
    mockEvents.push(step ? [event, step] : event)
}));
// where there is no back key, a swipe leads back
jest.mock("@/navigation/links/urls", () => ({
  ...jest.requireActual("@/navigation/links/urls"),
  isGestureEnabled: true
}));

const {
  PAYMENT_CHECKOUT_NAVIGATOR,
  PAYMENT_CHECKOUT_DETAIL,
  PAYMENT_CHECKOUT_MAKE,
  PAYMENT_CHECKOUT_OUTCOME,
  PAYMENT_CHECKOUT_FAILURE
} = PaymentsCheckoutRoutes;
const {
  PAYMENT_ONBOARDING_NAVIGATOR,
  PAYMENT_ONBOARDING_SELECT_METHOD,
  PAYMENT_ONBOARDING_RESULT_FEEDBACK
} = PaymentsOnboardingRoutes;

const rptId = "77777777777302000000000000012";
const notice = { amount: 6140, paName: "Comune" } as PaymentRequestsGetResponse;
const transaction = { transactionId: "t1", status: "ACTIVATED", payments: [] } as const;
const typed = { startOrigin: "manual_insertion", onSuccess: "showTransaction" } as const;
const ofMessage = { startOrigin: "message" } as const;

/** The checkout at one of its screens, above the tabs; no worker answers. */
const open = async (place: NestedScreen, ...before: ReadonlyArray<Action>) => {
  const { store, navigation, dispatched } = openScreen(
    {
      [PAYMENT_CHECKOUT_NAVIGATOR]: PaymentsCheckoutNavigator,
      [ROUTES.MAIN]: undefined,
      [PAYMENT_ONBOARDING_NAVIGATOR]: PaymentsOnboardingNavigator,
      [ROUTES.WALLET_NAVIGATOR]: undefined
    },
    {
      over: ROUTES.MAIN,
      params: place,
      earlier: [
        applicationChangeState("active"),
        initPaymentStateAction({}),
        paymentsGetPaymentDetailsAction.request(rptId),
        paymentsGetPaymentDetailsAction.success(notice),
        ...before
      ]
    }
  );
  // the notice is read again whenever its screen opens
  await act(async () => void store.dispatch(paymentsGetPaymentDetailsAction.success(notice)));
  dispatched.length = 0;
  mockEvents.length = 0;
  return {
    store,
    dispatched,
    route: () => navigation.getCurrentRoute()?.name,
    params: () => navigation.getCurrentRoute()?.params,
    go: (screen: PlainScreen) =>
      act(async () => navigation.dispatch(CommonActions.navigate(screen))),
    leave: () => act(async () => navigation.goBack()),
    /** from a message that was tapped meanwhile: another notice's payment, which fails */
    payAnother: async () => {
      await act(async () => navigation.dispatch(CommonActions.navigate(ROUTES.WALLET_NAVIGATOR)));
      for (const action of [
        initPaymentStateAction({ startOrigin: "message" }),
        paymentsGetPaymentDetailsAction.request("77777777777302000000000000099"),
        paymentsGetPaymentDetailsAction.success(notice),
        walletPaymentSetCurrentStep(3),
        paymentsStartPaymentAuthorizationAction.failure({
          ...getGenericError(new Error("500")),
          transactionId: "t99"
        })
      ]) {
        await act(async () => void store.dispatch(action));
      }
      await act(async () => navigation.goBack());
    },
    isSwipeable: () =>
      (navigation.getCurrentOptions() as { gestureEnabled?: boolean }).gestureEnabled
  };
};

const back = () => act(async () => pressBack());
const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole("button", { name })));

const fees = (count: number) =>
  paymentsCalculatePaymentFeesAction.success({
    paymentMethodName: "CARDS",
    paymentMethodDescription: "Cards",
    paymentMethodStatus: "ENABLED",
    asset: "",
    bundles: Array.from({ length: count }, (_, index) => ({ idBundle: String(index) }))
  });

describe("back from a step", () => {
  const make = { screen: PAYMENT_CHECKOUT_MAKE } as const;

  it.each([
    ["the fees", [fees(2)], 1, "PICK_PSP"],
    ["the confirmation", [fees(2), walletPaymentSetCurrentStep(3)], 2, "PICK_PSP"],
    ["the confirmation of the only offer", [fees(1)], 1, "CONFIRM_TRANSACTION"],
    ["the confirmation without offers", [walletPaymentSetCurrentStep(3)], 2, "PICK_PSP"]
  ])("%s leads to the one before", async (_, before, step, told) => {
    const { store, route } = await open(make, ...before);
    await back();
    expect(selectWalletPaymentCurrentStep(store.getState())).toBe(step);
    expect(mockEvents).toContainEqual(["PAYMENT_BACK", told]);
    expect(route()).toBe(PAYMENT_CHECKOUT_MAKE);
  });

  const first = walletPaymentSetCurrentStep(1);

  it("the first one leaves the steps as long as nothing was begun", async () => {
    const detail = { screen: PAYMENT_CHECKOUT_DETAIL, params: { rptId } } as const;
    const { route, go, isSwipeable, dispatched } = await open(detail, first);
    await go(PAYMENT_CHECKOUT_MAKE);
    expect(isSwipeable()).toBe(true);
    await back();
    expect(route()).toBe(PAYMENT_CHECKOUT_DETAIL);
    // this frees its notice
    expect(dispatched).toContainEqual(paymentStepsLeftAction());
  });

  it("a transaction on its way can't be left", async () => {
    const create = paymentsCreateTransactionAction.request({ data: { paymentNotices: [] } });
    const { route, isSwipeable } = await open(make, first, create);
    expect(isSwipeable()).toBe(false);
    await back();
    expect(route()).toBe(PAYMENT_CHECKOUT_MAKE);
  });

  it("a transaction is given up only if the citizen says so", async () => {
    const { route, params, dispatched, isSwipeable } = await open(
      make,
      first,
      paymentsCreateTransactionAction.success(transaction)
    );
    expect(isSwipeable()).toBe(false);
    await back();
    await act(async () => pressAlertButton("No, torna indietro"));
    expect(dispatched).toEqual([]);
    expect(route()).toBe(PAYMENT_CHECKOUT_MAKE);

    await back();
    await act(async () => pressAlertButton("Sì, interrompi"));
    expect(dispatched).toContainEqual(paymentsDeleteTransactionAction.request("t1"));
    expect(params()).toEqual({ outcome: WalletPaymentOutcomeEnum.CANCELED_BY_USER });
  });
});

describe("from the notice to the payment", () => {
  const detail = { screen: PAYMENT_CHECKOUT_DETAIL, params: { rptId } } as const;
  const ask = async (...before: ReadonlyArray<Action>) => {
    const phone = await open(detail, ...before);
    await press("Vai al pagamento");
    const request = phone.dispatched.find(paymentsGetPaymentUserMethodsAction.request.match)!;
    return {
      ...phone,
      answer: (wallets?: ReadonlyArray<WalletInfo>) =>
        act(async () => request.payload.onResponse?.(wallets))
    };
  };

  it.each([
    ["saved methods", [{} as WalletInfo], PAYMENT_CHECKOUT_MAKE],
    ["none that could be read", undefined, PAYMENT_CHECKOUT_MAKE],
    ["no saved method", [], PAYMENT_CHECKOUT_OUTCOME]
  ])("%s lead to where the citizen can choose", async (_, wallets, expected) => {
    const { route, answer } = await ask();
    await answer(wallets);
    expect(route()).toBe(expected);
  });

  it("nobody is led there who has gone back", async () => {
    const { route, answer } = await ask();
    await press("Indietro");
    await answer([]);
    expect(route()).toBe(ROUTES.MAIN);
  });

  it("a price that has changed since it was read leads back to the notice, which reads itself anew", async () => {
    const { store, answer, dispatched, route } = await ask();
    await answer([]);
    await press("Usa altri metodi");
    const paymentMethod = { id: "cards" } as PaymentMethodResponse;
    await act(async () => {
      store.dispatch(paymentsGetPaymentUserMethodsAction.success({ wallets: [] }));
      store.dispatch(paymentsGetPaymentMethodsAction.success({ paymentMethods: [] }));
      store.dispatch(selectPaymentMethodAction({ paymentMethod }));
    });
    await press("Continua");
    const creation = dispatched.find(paymentsCreateTransactionAction.request.match);
    dispatched.length = 0;
    await act(async () =>
      creation?.payload.onError?.({
        faultCodeCategory: "DOMAIN_UNKNOWN",
        faultCodeDetail: "PAA_ATTIVA_RPT_IMPORTO_NON_VALIDO"
      })
    );
    expect(route()).toBe(PAYMENT_CHECKOUT_DETAIL);
    expect(dispatched).toContainEqual(paymentsGetPaymentDetailsAction.request(rptId));
  });

  const addCard = () => press("Aggiungi carta");
  it.each([
    ["itself", undefined, undefined],
    ["the choice of a method", [{} as WalletInfo], undefined],
    ["the offer to add a card", [], undefined],
    ["the methods that can be added", [], addCard]
  ])(
    "who has paid another notice over %s comes back to this one, which goes on as it was begun",
    async (_, wallets, goOn) => {
      const { store, route, params, answer, payAnother, leave, dispatched } = await ask(
        initPaymentStateAction(typed),
        paymentsGetPaymentDetailsAction.request(rptId),
        paymentsGetPaymentDetailsAction.success(notice)
      );
      if (wallets) {
        await answer(wallets);
      }
      await goOn?.();
      await payAnother();
      if (goOn) {
        expect(route()).toBe(PAYMENT_ONBOARDING_SELECT_METHOD);
        await leave();
      }
      expect(route()).toBe(PAYMENT_CHECKOUT_DETAIL);
      expect(params()).toEqual({ rptId });
      expect(screen.queryByText("61,40 €")).toBeNull();
      expect(selectCheckout(store.getState())).toMatchObject({
        rptId,
        beginning: typed,
        paymentDetails: pot.noneLoading,
        authorizationUrl: pot.none
      });
      const reads = dispatched.filter(paymentsGetPaymentDetailsAction.request.match);
      expect(reads.filter(({ payload }) => payload === rptId)).toHaveLength(1);
    }
  );

  it("nobody pays by an amount that is being asked for again", async () => {
    const { store } = await open(detail);
    act(() => void store.dispatch(paymentsGetPaymentDetailsAction.request(rptId)));
    expect(screen.getByRole("button", { name: "Vai al pagamento" })).toBeDisabled();
  });

  it("a check that fails by the network shows so, and another the notice", async () => {
    const { store, dispatched } = await open(detail);
    act(() => {
      store.dispatch(paymentsGetPaymentDetailsAction.failure(getTimeoutError()));
    });
    screen.getByRole("heading", { name: "Si è verificato un errore imprevisto" });
    screen.getByRole("button", { name: "Contatta l'assistenza" });
    screen.getByRole("button", { name: "Chiudi" });
    dispatched.length = 0;
    await press("Riprova");
    expect(dispatched).toEqual([paymentsGetPaymentDetailsAction.request(rptId)]);
    act(() => {
      store.dispatch(paymentsGetPaymentDetailsAction.success(notice));
    });
    screen.getByText("61,40 €");
  });

  const refuse = async (fault: object, ...before: ReadonlyArray<Action>) => {
    const { store } = await open(detail, ...before);
    const refusal = fault as WalletPaymentFailure;
    await act(async () => void store.dispatch(paymentsGetPaymentDetailsAction.failure(refusal)));
    return store.getState().entities.paymentByRptId;
  };
  const duplicated = {
    faultCodeCategory: "PAYMENT_DUPLICATED",
    faultCodeDetail: "PAA_PAGAMENTO_DUPLICATO"
  };
  const ongoing = {
    faultCodeCategory: "PAYMENT_ONGOING",
    faultCodeDetail: "PAA_PAGAMENTO_IN_CORSO"
  };

  it("a notice that was paid elsewhere counts as paid, one that is being paid doesn't", async () => {
    expect(await refuse(duplicated)).toEqual({ [rptId]: { kind: "DUPLICATED" } });
    expect(await refuse(ongoing)).toEqual({});
  });

  const page = "https://bank.example/1";
  const transactionId = "t1";
  const leftAtBank = (notice: string, authorizationUrl: string, paymentFees = 250) => [
    paymentsStartPaymentAuthorizationAction.request({
      rptId: notice,
      transactionId,
      paymentAmount: 6140,
      paymentFees,
      pspId: "",
      isAllCCP: false,
      paymentMethodId: "cards"
    }),
    paymentsStartPaymentAuthorizationAction.success({
      authorizationUrl,
      authorizationRequestId: "r",
      transactionId
    }),
    paymentStandsAction({ transactionId, phase: "waiting" })
  ];
  it.each([
    ["its own waits", ongoing, rptId, page, 1],
    ["another notice's does", ongoing, "77777777777302000000000000099", page, 0],
    ["its own does, but the notice is paid", duplicated, rptId, page, 0],
    ["its own does, on a page that nobody knows", ongoing, rptId, "", 0]
  ])(
    "a notice that is being paid leads back to the bank only for its own payment: %s",
    async (_, fault, waiting, url, ways) => {
      // another provider's fee was shown before
      await refuse(fault, ...leftAtBank(waiting, page, 110), ...leftAtBank(waiting, url));
      expect(screen.queryAllByRole("button", { name: "Paga 63,90 €" })).toHaveLength(ways);
    }
  );

  it("the way back to the bank outlasts another notice's payment", async () => {
    const { payAnother } = await open(
      { screen: PAYMENT_CHECKOUT_FAILURE, params: { error: ongoing } },
      ...leftAtBank(rptId, page)
    );
    await payAnother();
    screen.getByRole("button", { name: "Paga 63,90 €" });
  });

  it.each([
    ["who has confirmed it at the bank waits for the platform", "ios", true],
    // on Android the link that says so may be any app's
    ["who may not have confirmed it can go back there", "android", false]
  ] as const)("%s", async (_, os, isConfirmed) => {
    changeSettings({ os });
    await refuse(
      ongoing,
      ...leftAtBank(rptId, page),
      bankPageEndedAction({ transactionId, pageEnd: "0" }),
      paymentStandsAction({ transactionId, phase: "unclear" })
    );
    changeSettings({ os: "android" });
    screen.getByRole("heading", {
      name: isConfirmed
        ? "Attendi la conferma del pagamento"
        : "Hai già iniziato a pagare questo avviso"
    });
    const button = screen.queryByRole("button", { name: "Paga 63,90 €" });
    expect(button === null).toBe(isConfirmed);
  });
});

describe("from the choice to the bank", () => {
  afterEach(() => jest.useRealTimers());

  const card = (walletId: string, lastFourDigits: string) =>
    ({
      walletId,
      paymentMethodId: "cards",
      applications: [{ name: "TALLIX", status: "ENABLED" }],
      details: { type: "CARDS", brand: "VISA", lastFourDigits, expiryDate: "209912" }
    }) as unknown as WalletInfo; // nothing else is read
  const method = (id: string, max: number) =>
    ({
      id,
      description: id,
      status: "ENABLED",
      methodManagement: "NOT_ONBOARDABLE",
      ranges: [{ max }]
    }) as unknown as PaymentMethodResponse;
  const offers = paymentsCalculatePaymentFeesAction.success({
    paymentMethodName: "CARDS",
    paymentMethodDescription: "Cards",
    paymentMethodStatus: "ENABLED",
    asset: "",
    bundles: [
      { idBundle: "1", idPsp: "cheap", pspBusinessName: "Banca Uno", taxPayerFee: 100 },
      { idBundle: "2", idPsp: "dear", pspBusinessName: "Banca Due", taxPayerFee: 250 }
    ]
  });
  const authorise = paymentsStartPaymentAuthorizationAction;
  const choose = (name: RegExp) =>
    act(async () => fireEvent.press(screen.getByRole("radio", { name })));

  /** The steps lie side by side: presses count once the next one has slid in. */
  const slideTo = (page: number) => {
    const pager = screen.UNSAFE_getByProps({ pagingEnabled: true, scrollEnabled: false });
    const x = page * Dimensions.get("window").width;
    return act(async () => fireEvent.scroll(pager, { nativeEvent: { contentOffset: { x } } }));
  };

  /** `before`: a transaction that was begun for another method, and serves again */
  const pay = async (beginning: PaymentStartOptions = {}, ...before: ReadonlyArray<Action>) => {
    const phone = await open(
      { screen: PAYMENT_CHECKOUT_DETAIL, params: { rptId } },
      initPaymentStateAction(beginning),
      paymentsGetPaymentDetailsAction.request(rptId),
      paymentsGetPaymentDetailsAction.success(notice),
      paymentsGetPaymentUserMethodsAction.success({ wallets: [card("a", "1111"), card("b", "2")] }),
      walletPaymentSetCurrentStep(1),
      ...before
    );
    await phone.go(PAYMENT_CHECKOUT_MAKE);
    const dispatch = (action: Action) => act(async () => void phone.store.dispatch(action));
    const methods = [method("Borsellino", 61), method("Conto", 62)];
    await dispatch(paymentsGetPaymentMethodsAction.success({ paymentMethods: methods }));
    expect(screen.getByRole("radio", { name: /Borsellino/ })).toBeDisabled();
    expect(screen.getByRole("radio", { name: /Conto/ })).toBeEnabled();
    await choose(/1111/);
    await press("Continua");
    if (before.length === 0) {
      await dispatch(paymentsCreateTransactionAction.success(transaction));
    }
    expect(phone.dispatched.filter(paymentsCreateTransactionAction.request.match)).toHaveLength(
      1 - before.length
    );
    expect(phone.dispatched.filter(paymentsCalculatePaymentFeesAction.request.match)).toHaveLength(
      1
    );
    await dispatch(offers);
    await slideTo(1);
    await choose(/Banca Due/);
    await press("Continua");
    await slideTo(2);
    screen.getByText("2,50 €");
    screen.getByText("Applicata da Banca Due");
    // the card and the offer
    expect(screen.getAllByText("Modifica")).toHaveLength(2);
    await press("Paga 63,90 €");
    expect(phone.dispatched.findLast(authorise.request.match)?.payload).toMatchObject({
      paymentAmount: 6140,
      paymentFees: 250,
      pspId: "dear",
      walletId: "a",
      transactionId: "t1"
    });
    return { ...phone, dispatch };
  };

  it.each([
    ["an authorisation that may be on its way", getTimeoutError(), "17", false],
    ["one that was refused", getGenericError(new Error("403")), "1", true]
  ])("%s: the notice is free again only where nothing can be paid", async (_, why, end, isFree) => {
    const { dispatch, dispatched, params } = await pay(
      {},
      paymentsCreateTransactionAction.success(transaction)
    );
    await dispatch(authorise.failure({ ...why, transactionId }));
    expect(params()).toMatchObject({ outcome: end });
    expect(dispatched.some(paymentsDeleteTransactionAction.request.match)).toBe(isFree);
  });

  const transactionId = "t1";
  const page = {
    authorizationUrl: "https://bank.example/1",
    authorizationRequestId: "r",
    transactionId
  };
  const waits = { transactionId, phase: "waiting" } as const;
  const ends = (outcome: "0" | "2") => ({ transactionId, phase: "ended", outcome }) as const;
  const isUnclear = { transactionId, phase: "unclear", outcome: "17" } as const;

  it.each([
    ["waits at the bank", page, waits, "Hai già iniziato a pagare questo avviso", 1],
    [
      "waits on a lost page",
      undefined,
      waits,
      "C’è già un pagamento in corso, riprova più tardi",
      0
    ],
    ["may be confirmed", page, isUnclear, "Attendi la conferma del pagamento", 0],
    ["was made", page, ends("0"), "Hai pagato 63,90 €", 0],
    ["was refused", undefined, ends("2"), "Autorizzazione negata", 0]
  ] as const)(
    "who was told to wait reads that the payment %s",
    async (_, found, late, title, ways) => {
      const { dispatch, store } = await pay();
      if (found) {
        await dispatch(authorise.success(found));
        await dispatch(paymentStandsAction(isUnclear));
      } else {
        await dispatch(authorise.failure({ ...getTimeoutError(), transactionId }));
      }
      screen.getByRole("heading", { name: "Attendi la conferma del pagamento" });
      await dispatch(paymentStandsAction(late));
      screen.getByRole("heading", { name: title });
      expect(screen.queryAllByRole("button", { name: "Paga 63,90 €" })).toHaveLength(ways);
      expect(selectPaymentsAtBank(store.getState())).toHaveLength(late.phase === "ended" ? 0 : 1);
    }
  );

  it.each([
    ["by the page after the unlock", () => identificationSuccess({ isBiometric: false }), 1],
    ["elsewhere if that goes before", undefined, 0]
  ])("what became of a payment is told once: %s", async (_, unlock, times) => {
    const { dispatch, dispatched, store } = await pay();
    await dispatch(authorise.failure({ ...getTimeoutError(), transactionId }));
    await dispatch(identificationRequest());
    dispatched.length = 0;
    await dispatch(paymentStandsAction(ends("0")));
    const told = () => dispatched.filter(outcomeToldAction.match);
    expect(told()).toEqual([]);
    expect(isOutcomeAwaitedSelector(store.getState(), transactionId)).toBe(true);
    await (unlock ? dispatch(unlock()) : press("Chiudi"));
    expect(told()).toHaveLength(times);
    expect(isOutcomeAwaitedSelector(store.getState(), transactionId)).toBe(false);
  });

  it.each([
    ["fees", "Chiudi", "manual_insertion", paymentsCalculatePaymentFeesAction, "1"],
    ["transaction", "Chiudi", "qrcode_scan", paymentsGetPaymentTransactionInfoAction, undefined],
    ["transaction", "back", "qrcode_scan", paymentsGetPaymentTransactionInfoAction, undefined],
    ["fees", "Chiudi", "message", paymentsCalculatePaymentFeesAction, "1"]
  ] as const)(
    "a payment of whose %s nobody tells frees its notice, and %s leads to where that is: %s",
    async (_, way, startOrigin, asked, outcome) => {
      const { store, dispatched, params, route, leave } = await open(
        { screen: PAYMENT_CHECKOUT_MAKE },
        initPaymentStateAction({ startOrigin, onSuccess: "showTransaction" }),
        paymentsGetPaymentDetailsAction.request(rptId),
        paymentsGetPaymentUserMethodsAction.success({ wallets: [card("a", "1111")] }),
        walletPaymentSetCurrentStep(1),
        paymentsCreateTransactionAction.success(transaction)
      );
      const failure = asked.failure(getGenericError(new Error("500")));
      await act(async () => void store.dispatch(failure));
      expect(params()).toMatchObject(outcome ? { outcome } : { error: { kind: "generic" } });
      expect(dispatched).toContainEqual(paymentsDeleteTransactionAction.request("t1"));

      await (way === "Chiudi" ? press(way) : leave());
      if (startOrigin === "message") {
        expect(route()).toBe(ROUTES.MAIN);
        return;
      }
      expect(route()).toBe(PAYMENT_CHECKOUT_DETAIL);
      expect(params()).toEqual({ rptId });
      // what has failed would end the next try, too
      expect(selectCheckout(store.getState())).toMatchObject({
        pspList: pot.none,
        transaction: pot.none,
        onSuccess: "showTransaction"
      });
    }
  );

  it("where the saved methods are missing, they can be asked for again, or the others can pay", async () => {
    const failed = paymentsGetPaymentUserMethodsAction.failure(getGenericError(new Error("500")));
    const { store, dispatched } = await open(
      { screen: PAYMENT_CHECKOUT_MAKE },
      paymentsGetPaymentUserMethodsAction.request({}),
      failed,
      walletPaymentSetCurrentStep(1)
    );
    const paymentMethods = [method("Conto", 62)];
    const known = paymentsGetPaymentMethodsAction.success({ paymentMethods });
    await act(async () => void store.dispatch(known));
    dispatched.length = 0;
    await press("Riprova");
    expect(dispatched).toEqual([paymentsGetPaymentUserMethodsAction.request({})]);
    expect(screen.queryByText("Riprova")).toBeNull();
    await choose(/Conto/);
    await act(async () => void store.dispatch(failed));
    await press("Continua");
    expect(dispatched.some(paymentsCreateTransactionAction.request.match)).toBe(true);
  });

  it("a payment that waits at the bank is led back there, and never authorised twice", async () => {
    jest.useFakeTimers();
    const { dispatch, dispatched, params } = await pay();
    const visits = () => dispatched.filter(goToBankAction.match);
    await dispatch(authorise.success(page));
    expect(visits()).toHaveLength(1);
    await dispatch(bankPageOpenedAction(transactionId));
    expect(screen.getByRole("button", { name: "Paga 63,90 €" })).toBeDisabled();
    await dispatch(paymentStandsAction(waits));
    act(() => jest.advanceTimersByTime(HASTE_MS));
    await press("Paga 63,90 €");
    expect(visits()).toHaveLength(2);
    expect(dispatched.filter(authorise.request.match)).toHaveLength(1);
    await dispatch(paymentStandsAction(ends("0")));
    expect(params()).toMatchObject({ outcome: "0" });
  });

  it("who has gone elsewhere before the bank's page was there goes to it by a press", async () => {
    jest.useFakeTimers();
    const { dispatch, dispatched, go, leave } = await pay();
    const visits = () => dispatched.filter(goToBankAction.match);
    await go(ROUTES.WALLET_NAVIGATOR);
    await leave();
    expect(screen.getByRole("button", { name: "Paga 63,90 €" })).toBeDisabled();
    await dispatch(authorise.success(page));
    expect(visits()).toEqual([]);
    act(() => jest.advanceTimersByTime(HASTE_MS));
    await press("Paga 63,90 €");
    expect(visits()).toHaveLength(1);
    expect(dispatched.filter(authorise.request.match)).toHaveLength(1);
  });

  it("who has gone elsewhere before the bank's page was there can still choose another method", async () => {
    jest.useFakeTimers();
    const { dispatch, dispatched, go, leave, route, store } = await pay();
    await go(ROUTES.WALLET_NAVIGATOR);
    await dispatch(authorise.success(page));
    await leave();
    await back();
    expect(selectWalletPaymentCurrentStep(store.getState())).toBe(2);
    expect(route()).toBe(PAYMENT_CHECKOUT_MAKE);
    act(() => jest.advanceTimersByTime(HASTE_MS));
    await slideTo(1);
    await choose(/Banca Uno/);
    await press("Continua");
    await slideTo(2);
    await press("Paga 62,40 €");
    expect(dispatched.filter(authorise.request.match)).toHaveLength(2);
  });

  it("who chooses another method gives up no other notice's payment", async () => {
    const other = { rptId: "77777777777302000000000000099", transactionId: "t0" };
    const { store } = await open(
      { screen: PAYMENT_CHECKOUT_MAKE },
      authorise.request({
        ...other,
        paymentAmount: 3000,
        paymentFees: 100,
        pspId: "",
        isAllCCP: false,
        paymentMethodId: "cards"
      }),
      offers,
      walletPaymentSetCurrentStep(3)
    );
    await back();
    expect(selectPaymentsAtBank(store.getState())).toMatchObject([
      { ...other, phase: "requested" }
    ]);
  });

  it("the bank's page opens over no other app", async () => {
    const { dispatch, dispatched } = await pay();
    const visits = () => dispatched.filter(goToBankAction.match);
    await dispatch(applicationChangeState("background"));
    await dispatch(authorise.success(page));
    expect(visits()).toEqual([]);
    await dispatch(applicationChangeState("active"));
    expect(visits()).toHaveLength(1);
  });

  it("who has interrupted a payment goes on reading that until it has ended", async () => {
    const { dispatch } = await pay();
    await dispatch(authorise.success(page));
    await dispatch(bankPageOpenedAction(transactionId));
    await dispatch(paymentStandsAction({ ...waits, outcome: "24" }));
    await dispatch(checkPaymentAtBankAction(transactionId));
    await dispatch(paymentStandsAction(waits));
    screen.getByRole("heading", { name: "Hai interrotto il pagamento" });
    await dispatch(paymentStandsAction(ends("0")));
    screen.getByRole("heading", { name: "Hai pagato 63,90 €" });
  });

  it.each([
    [
      "who has closed the page may have confirmed it elsewhere, or can still do so",
      { pageEnd: "24" },
      { error: { faultCodeCategory: "PAYMENT_ONGOING" } }
    ],
    ["one whose page has led back may have made it", { pageEnd: "0" }, { outcome: "17" }],
    ["neither does a link that may be another one's tell", { linkEnd: "0" }, { outcome: "17" }]
  ] as const)("back while a payment is asked about: %s", async (_, end, shown) => {
    const { dispatch, params } = await pay();
    await dispatch(authorise.success(page));
    await dispatch(bankPageOpenedAction(transactionId));
    await dispatch(bankPageEndedAction({ transactionId, ...end }));
    await dispatch(checkPaymentAtBankAction(transactionId));
    await back();
    expect(params()).toMatchObject(shown);
  });

  const payments = { screen: ROUTES.PAYMENTS_HOME };

  it("who leaves a payment that they can still confirm finds the way back to the bank", async () => {
    const { dispatch, params } = await pay(typed);
    await dispatch(authorise.success(page));
    await dispatch(bankPageOpenedAction(transactionId));
    await dispatch(paymentStandsAction(waits));
    await back();
    screen.getByRole("heading", { name: "Hai già iniziato a pagare questo avviso" });
    screen.getByRole("button", { name: "Paga 63,90 €" });
    await press("Chiudi");
    expect(params()).toMatchObject(payments);
  });

  it("who comes back from a message to a payment that has run out meanwhile finds its notice", async () => {
    const { dispatch, go, leave, params, store } = await pay();
    await go(ROUTES.WALLET_NAVIGATOR);
    await dispatch(authorise.success(page));
    await dispatch(paymentStandsAction({ transactionId, phase: "ended", outcome: "24" }));
    const [payment] = selectPaymentsAtBank(store.getState());
    await dispatch(outcomeToldAction({ payment: payment!, outcome: "24" }));
    await leave();
    expect(params()).toEqual({ rptId });
    expect(selectCheckout(store.getState()).transaction).toEqual(pot.none);
  });

  const paid = ends("0");
  const refused = ends("2");
  it.each([
    ["the steps", typed, PAYMENT_CHECKOUT_MAKE, [], paid, { rptId }],
    ["the page that says to wait", typed, PAYMENT_CHECKOUT_OUTCOME, [isUnclear], paid, payments],
    ["that of a refused one", typed, PAYMENT_CHECKOUT_OUTCOME, [isUnclear], refused, { rptId }],
    [
      "that of a message's notice",
      ofMessage,
      PAYMENT_CHECKOUT_OUTCOME,
      [isUnclear],
      refused,
      undefined
    ],
    [
      "the way back to the bank",
      typed,
      PAYMENT_CHECKOUT_FAILURE,
      [isUnclear, waits],
      paid,
      payments
    ]
  ] as const)(
    "who comes back to %s finds that closed if the payment was told elsewhere",
    async (_, beginning, shown, stands, end, below) => {
      const { dispatch, go, leave, params, payAnother, route, store } = await pay(beginning);
      await dispatch(authorise.success(page));
      await dispatch(bankPageOpenedAction(transactionId));
      for (const phase of stands) {
        await dispatch(paymentStandsAction(phase));
      }
      expect(route()).toBe(shown);
      await go(ROUTES.WALLET_NAVIGATOR);
      expect(isOutcomeAwaitedSelector(store.getState(), transactionId)).toBe(false);
      await dispatch(paymentStandsAction(end));
      const [payment] = selectPaymentsAtBank(store.getState());
      await dispatch(outcomeToldAction({ payment: payment!, outcome: end.outcome }));
      if (end === paid) {
        await dispatch(paymentCompletedSuccess({ rptId, kind: "COMPLETED" }));
      }
      await (shown === PAYMENT_CHECKOUT_MAKE ? leave() : payAnother());
      expect(route()).toBe(below && "rptId" in below ? PAYMENT_CHECKOUT_DETAIL : ROUTES.MAIN);
      expect({ at: params() }).toMatchObject({ at: below });
      expect(selectCheckout(store.getState()).transaction).toEqual(pot.none);
    }
  );

  it("who was offered to add a card finds the notice, too", async () => {
    const { store, go, leave, params } = await open(
      { screen: PAYMENT_CHECKOUT_DETAIL, params: { rptId } },
      paymentsCreateTransactionAction.success(transaction),
      authorise.request({
        rptId,
        transactionId,
        paymentAmount: 6140,
        paymentFees: 100,
        pspId: "",
        isAllCCP: false,
        paymentMethodId: "cards"
      }),
      authorise.success(page),
      bankPageOpenedAction(transactionId),
      walletPaymentSetCurrentStep(3)
    );
    const offer = { outcome: WalletPaymentOutcomeEnum.PAYMENT_METHODS_NOT_AVAILABLE };
    await act(async () =>
      navigationRef.dispatch(StackActions.push(PAYMENT_CHECKOUT_OUTCOME, offer))
    );
    await go(PAYMENT_CHECKOUT_MAKE);
    await go(ROUTES.WALLET_NAVIGATOR);
    await act(async () => void store.dispatch(paymentStandsAction(ends("2"))));
    const [payment] = selectPaymentsAtBank(store.getState());
    store.dispatch(outcomeToldAction({ payment: payment!, outcome: "2" }));
    await leave();
    expect(params()).toEqual({ rptId });
  });
});

describe("the outcome", () => {
  type Outcome = (typeof WalletPaymentOutcomeEnum)[keyof typeof WalletPaymentOutcomeEnum];
  const at = (outcome: Outcome, total?: number) =>
    ({ screen: PAYMENT_CHECKOUT_OUTCOME, params: { outcome, total } }) as const;

  it.each([
    ["0", undefined, "COMPLETED", "Hai pagato 62,90 €"],
    // of a payment that was left at the bank before
    ["0", 1370, "COMPLETED", "Hai pagato 13,70 €"],
    ["2", undefined, undefined, "Autorizzazione negata"],
    ["4", undefined, undefined, "La sessione è scaduta"],
    ["8", undefined, undefined, "L’operazione è stata annullata"],
    ["9", undefined, "DUPLICATED", "Si è verificato un errore imprevisto"],
    ["17", undefined, undefined, "Attendi la conferma del pagamento"],
    ["18", undefined, undefined, "Il pagamento non è andato a buon fine"]
  ] as const)("%s (total %p): the notice counts as %s", async (outcome, total, kind, title) => {
    const chosen = selectPaymentPspAction({ idBundle: "1", taxPayerFee: 150 });
    const { store } = await open(at(outcome, total), chosen);
    screen.getByRole("heading", { name: title });
    expect(store.getState().entities.paymentByRptId).toEqual(kind ? { [rptId]: { kind } } : {});
  });

  const waiting = paymentsInitOnboardingWithRptIdToResume({ rptId });

  it.each([
    ["going back", () => press("Indietro"), ROUTES.MAIN, true],
    ["adding a card", () => press("Aggiungi carta"), PAYMENT_ONBOARDING_SELECT_METHOD, false],
    ["other methods", () => press("Usa altri metodi"), PAYMENT_CHECKOUT_MAKE, false]
  ])("a notice waits for a new card until %s", async (_, leave, expected, isForgotten) => {
    const { route, dispatched, isSwipeable } = await open(at("20"), waiting);
    expect(isSwipeable()).toBe(true);
    await leave();
    expect(route()).toBe(expected);
    expect(dispatched.some(paymentsResetRptIdToResume.match)).toBe(isForgotten);
  });

  it.each([
    ["a typed one", rptId, typed, ROUTES.MAIN],
    ["a message's, which stays below", rptId, ofMessage, ROUTES.WALLET_NAVIGATOR],
    ["one over which another was opened", "77777777777302000000000000099", typed, ROUTES.MAIN]
  ])(
    "with a new card its notice goes on as it was begun, if that is known: %s",
    async (_, lastRptId, beginning, below) => {
      const { leave, route, store } = await open(
        at("20"),
        initPaymentStateAction(beginning),
        paymentsGetPaymentDetailsAction.request(lastRptId)
      );
      await act(async () => {
        navigationRef.dispatch(StackActions.replace(ROUTES.WALLET_NAVIGATOR));
        store.dispatch(waiting);
        const screen = PAYMENT_ONBOARDING_RESULT_FEEDBACK;
        const params = { screen, params: { outcome: "0", walletId: "new" } };
        navigationRef.dispatch(CommonActions.navigate(PAYMENT_ONBOARDING_NAVIGATOR, params));
      });
      await press("Continua");
      expect(route()).toBe(PAYMENT_CHECKOUT_DETAIL);
      expect(selectCheckout(store.getState()).beginning).toEqual(
        lastRptId === rptId ? beginning : {}
      );
      await leave();
      expect(route()).toBe(below);
    }
  );

  it("a typed notice that was paid leads to the payments, whatever was paid since", async () => {
    const { payAnother, params } = await open(
      at("0", 6140),
      initPaymentStateAction({ onSuccess: "showTransaction" })
    );
    await payAnother();
    await press("Ok, chiudi");
    expect(params()).toMatchObject({ screen: ROUTES.PAYMENTS_HOME });
  });

  it("only its own button leaves any other", async () => {
    const { route, isSwipeable } = await open(at("8"));
    expect(isSwipeable()).toBe(false);
    await back();
    expect(route()).toBe(PAYMENT_CHECKOUT_OUTCOME);
    await press("Chiudi");
    expect(route()).toBe(ROUTES.MAIN);
  });
});

it("typed codes lead to the former payment system while the new one is off", async () => {
  const { route, params } = await open({
    screen: PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_INPUT_NOTICE_NUMBER
  });
  const type = (label: string, text: string) =>
    act(async () => fireEvent.changeText(screen.getByLabelText(label), text));
  await type("Codice avviso", " 3020 0000 0000 0000 12 345");
  await press("Continua");
  await type("Codice fiscale Ente Creditore", "777 777 777 77");
  await press("Continua");
  expect(route()).toBe(ROUTES.WALLET_NAVIGATOR);
  expect(params()).toMatchObject({
    screen: ROUTES.PAYMENT_TRANSACTION_SUMMARY,
    params: {
      initialAmount: "1",
      paymentStartOrigin: "manual_insertion",
      rptId: { organizationFiscalCode: "77777777777", paymentNoticeNumber: { checkDigit: "12" } }
    }
  });
});
