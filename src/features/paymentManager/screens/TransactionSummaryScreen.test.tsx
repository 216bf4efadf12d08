import { createStackNavigator } from "@react-navigation/stack";
import type { Action, Store } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { emailStaysUnconfirmed, openScreen } from "@/../tests/openScreen";
import type { PaymentRequestsGetResponse } from "@/api/backend/paymentRequests";
import type { InitializedProfile } from "@/api/backend/profile";
import type { BackendStatus } from "@/api/content/backendStatus";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { ROUTES } from "@/app/store/routes";
import { shownToasts } from "@/design/toasts";
import type { LegacyWallet } from "@/features/paymentManager/api/convertWallet";
import {
  type PaymentStartOrigin,
  paymentAttiva,
  paymentCheck,
  paymentIdPolling,
  paymentInitializeState,
  paymentVerifica,
  pspForPaymentV2WithCallbacks
} from "@/features/paymentManager/store/paymentsActions";
import {
  fetchWalletsFailure,
  fetchWalletsSuccess
} from "@/features/paymentManager/store/walletsActions";
import { profileLoadSuccess } from "@/features/profile/store/profileActions";
import { I18n } from "@/i18n/engine";
import { NavigationService, navigationRef } from "@/navigation/service/NavigationService";
import type { ScreenList } from "@/navigation/service/screens";
import { openedLinks } from "@/platform/links";
import { alerts, pressAlertButton } from "@/platform/simulated/alerts";
import { identificationStart, identificationSuccess } from "@/session/store/identificationActions";
import { TransactionSummaryScreen } from "./TransactionSummaryScreen";

const Stack = createStackNavigator<ScreenList>();
const Page = () => null;
const quiet = { animation: "none", headerShown: false } as const;
const Wallet = () => (
  <Stack.Navigator screenOptions={quiet}>
    <Stack.Screen name={ROUTES.PAYMENT_TRANSACTION_SUMMARY} component={TransactionSummaryScreen} />
    <Stack.Screen name={ROUTES.PAYMENT_TRANSACTION_ERROR} component={Page} />
    <Stack.Screen name={ROUTES.PAYMENT_PICK_PAYMENT_METHOD} component={Page} />
    <Stack.Screen name={ROUTES.WALLET_ADD_PAYMENT_METHOD} component={Page} />
    <Stack.Screen name={ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD} component={Page} />
  </Stack.Navigator>
);

type Summary = ScreenList[typeof ROUTES.PAYMENT_TRANSACTION_SUMMARY];
// refined texts
const notice = {
  rptId: {
    organizationFiscalCode: "90000000019",
    paymentNoticeNumber: { auxDigit: "1", iuv17: "01000000000000001" }
  },
  paymentStartOrigin: "qrcode_scan",
  initialAmount: "1"
} as Summary;
const verifica = {
  codiceContestoPagamento: "context",
  importoSingoloVersamento: 8430
} as PaymentRequestsGetResponse;
const favourite = (kind: "PayPal" | "CreditCard", changes: object = {}) =>
  [
    {
      idWallet: 1,
      favourite: true,
      paymentMethod: {
        kind,
        tallix: true,
        enableableFunctions: ["tallix"],
        info: { pspInfo: [] },
        ...changes
      }
    }
  ] as unknown as ReadonlyArray<LegacyWallet>;
const profile = (is_email_validated: boolean) =>
  profileLoadSuccess({ email: "maria@posta.example", is_email_validated } as InitializedProfile);
const expired = { info: { expireMonth: "09", expireYear: "21" } };

let store: Store;
let actions: Array<Action>;
const dispatch = (...all: ReadonlyArray<Action>) =>
  act(async () => void all.forEach(store.dispatch));
const count = (wanted: string) => actions.filter(({ type }) => type === wanted).length;
const route = () => NavigationService.getCurrentRouteName();
const goOn = () => fireEvent.press(screen.getByRole("button", { name: I18n.t("wallet.continue") }));
/** each step has its answer before the next one is asked for */
const answerSteps = async () => {
  await dispatch(paymentAttiva.success(verifica));
  await dispatch(paymentIdPolling.success("payment"));
  await dispatch(paymentCheck.success(true));
};

const openNotice = async (paymentStartOrigin = notice.paymentStartOrigin) => {
  await act(async () =>
    NavigationService.navigate(ROUTES.WALLET_NAVIGATOR, {
      screen: ROUTES.PAYMENT_TRANSACTION_SUMMARY,
      params: { ...notice, paymentStartOrigin }
    })
  );
  await dispatch(paymentVerifica.success(verifica));
};

beforeEach(async () => {
  alerts.set([]);
  const config = { assistanceTool: { tool: "none" }, paypal: { enabled: false } };
  ({ store, dispatched: actions } = openScreen(
    {
      [ROUTES.MAIN]: undefined,
      [ROUTES.WALLET_NAVIGATOR]: Wallet,
      [ROUTES.PROFILE_NAVIGATOR]: undefined
    },
    {
      earlier: [backendStatusLoadSuccess({ config } as BackendStatus), profile(true)],
      backend: emailStaysUnconfirmed
    }
  ));
  await dispatch(paymentInitializeState());
  await openNotice();
});

it.each([
  ["goes on", fetchWalletsSuccess(favourite("CreditCard")), 1, []],
  [
    "says what is missing",
    fetchWalletsFailure(new Error("offline")),
    0,
    ["wallet.errors.loadingData"]
  ]
] as const)(
  "a press loads the saved methods that failed, and %s",
  async (_, answer, activations, told) => {
    await dispatch(fetchWalletsFailure(new Error("offline")));
    goOn();
    expect(count("WALLETS_LOAD_BACKOFF_REQUEST")).toBe(2);
    await dispatch(answer);
    expect(count("PAYMENT_ATTIVA_REQUEST")).toBe(activations);
    expect(shownToasts.get().map(({ message }) => message)).toEqual(told.map(key => I18n.t(key)));
    expect(alerts.get()).toEqual([]);
  }
);

it.each<PaymentStartOrigin>([
  "message",
  "manual_insertion",
  "qrcode_scan",
  "poste_datamatrix_scan"
])("a payment by %s reserves no notice before the e-mail address is confirmed", async origin => {
  await act(async () => navigationRef.goBack());
  await dispatch(profile(false));
  await openNotice(origin);
  await dispatch(fetchWalletsFailure(new Error("no session")));
  goOn();
  expect(alerts.get()).toMatchObject([
    { title: I18n.t("features.messages.payments.confirmEmail.title") }
  ]);
  await act(async () => pressAlertButton(I18n.t("features.messages.payments.confirmEmail.button")));
  expect(route()).toBe(ROUTES.PROFILE_NAVIGATOR);
  expect(count("PAYMENT_ATTIVA_REQUEST")).toBe(0);
});

it.each([
  ["as they are now", fetchWalletsSuccess([]), "offers another"],
  ["as they were stored, if need be", fetchWalletsFailure(new Error("offline")), "goes on"]
] as const)("a payment begins with the saved methods %s", async (_, answer, course) => {
  await dispatch(fetchWalletsSuccess(favourite("CreditCard")));
  await act(async () => navigationRef.goBack());
  await openNotice();
  goOn();
  expect(count("PAYMENT_ATTIVA_REQUEST")).toBe(0);
  await dispatch(answer);
  goOn();
  expect([alerts.get().length, count("PAYMENT_ATTIVA_REQUEST")]).toEqual(
    course === "goes on" ? [0, 1] : [1, 0]
  );
});

it("what comes due under the unlock prompt follows once, and a new method leads nowhere", async () => {
  // payments by PayPal are switched off
  await dispatch(fetchWalletsSuccess(favourite("PayPal")));
  goOn();
  await dispatch(identificationStart("890123"));
  await answerSteps();
  expect(route()).toBe(ROUTES.PAYMENT_TRANSACTION_SUMMARY);
  await dispatch(identificationSuccess({ isBiometric: false }));
  expect(route()).toBe(ROUTES.PAYMENT_PICK_PAYMENT_METHOD);

  await act(async () => navigationRef.goBack());
  await dispatch(fetchWalletsSuccess(favourite("CreditCard")));
  expect(route()).toBe(ROUTES.PAYMENT_TRANSACTION_SUMMARY);
});

it.each([
  ["switched off for payments", { tallix: false }],
  ["of a kind that can't pay now", { kind: "BPay" }],
  ["expired", expired]
])("a favourite that is %s isn't proposed", async (_, changes) => {
  const [able] = favourite("CreditCard");
  const [unable] = favourite("CreditCard", changes);
  await dispatch(
    fetchWalletsSuccess([{ ...able, idWallet: 2, favourite: false } as LegacyWallet, unable!])
  );
  goOn();
  await answerSteps();
  expect(count(pspForPaymentV2WithCallbacks.type)).toBe(0);
  expect(route()).toBe(ROUTES.PAYMENT_PICK_PAYMENT_METHOD);
});

it("who has no method that holds is led to add one, from which there is a way back to the notice", async () => {
  await dispatch(fetchWalletsSuccess(favourite("CreditCard", expired)));
  goOn();
  await act(async () => pressAlertButton(I18n.t("payment.alertNoPaymentMethods.buttons.ok")));
  expect(NavigationService.getCurrentRoute()).toMatchObject({
    name: ROUTES.WALLET_ADD_PAYMENT_METHOD,
    params: { isForNotice: true }
  });
});

it.each([
  ["fail", ROUTES.PAYMENT_TRANSACTION_ERROR, "onFailure"],
  ["are none", ROUTES.PAYMENT_PICK_PAYMENT_METHOD, "onSuccess"]
] as const)("the favourite's providers %s: %s", async (_, next, callback) => {
  await dispatch(fetchWalletsSuccess(favourite("CreditCard")));
  goOn();
  await answerSteps();
  const asked = actions.find(pspForPaymentV2WithCallbacks.match);
  await act(async () => asked?.payload[callback]([]));
  expect(route()).toBe(next);
});

it("who leaves is asked once there is something to cancel, be it by a link", async () => {
  await dispatch(fetchWalletsSuccess(favourite("CreditCard")));
  goOn();
  await answerSteps();
  const followLink = () => NavigationService.navigate(ROUTES.MAIN);
  for (const leave of [() => navigationRef.goBack(), followLink]) {
    await act(async () => leave());
    await act(async () => pressAlertButton(I18n.t("wallet.ConfirmPayment.confirmContinuePayment")));
    expect(route()).toBe(ROUTES.PAYMENT_TRANSACTION_SUMMARY);
  }
  expect(count("PAYMENT_INITIALIZE_STATE")).toBe(1);
  const giveUp = async (...meanwhile: ReadonlyArray<Action>) => {
    await act(async () => followLink());
    await dispatch(...meanwhile);
    await act(async () => pressAlertButton(I18n.t("wallet.ConfirmPayment.confirmCancelPayment")));
  };
  // the answer was for the payment that was asked about
  await giveUp(paymentIdPolling.success("another"));
  expect(count("PAYMENT_RUN_DELETE_ACTIVE_PAYMENT_SAGA")).toBe(0);
  await giveUp();
  expect(route()).toBe(ROUTES.MAIN);
  expect(count("PAYMENT_RUN_DELETE_ACTIVE_PAYMENT_SAGA")).toBe(1);
});

it.each([
  ["PAYMENT_ID_POLLING_REQUEST", [], paymentIdPolling.failure("PAYMENT_ID_TIMEOUT")],
  [
    "PAYMENT_CHECK_REQUEST",
    [paymentIdPolling.success("payment")],
    paymentCheck.failure(new Error("refused"))
  ]
] as const)("a failed %s isn't repeated", async (request, steps, failure) => {
  await dispatch(fetchWalletsSuccess(favourite("CreditCard")));
  goOn();
  await dispatch(paymentAttiva.success(verifica), ...steps);
  await dispatch(failure);
  expect(route()).toBe(ROUTES.PAYMENT_TRANSACTION_ERROR);
  expect(count(request)).toBe(1);
});

it("a message's notice that failed is asked about by a mail where there is no support desk", async () => {
  await act(async () => navigationRef.goBack());
  await openNotice("message");
  await dispatch(paymentVerifica.failure("PPT_SYSTEM_ERROR"));
  const help = I18n.t("payment.details.info.buttons.help");
  await act(async () => fireEvent.press(screen.getByRole("button", { name: help })));
  expect(openedLinks.get()).toEqual([expect.stringMatching(/^mailto:/)]);
});

it("a notice that is left before that is forgotten", async () => {
  await act(async () => navigationRef.goBack());
  expect(alerts.get()).toEqual([]);
  expect(count("PAYMENT_INITIALIZE_STATE")).toBe(2);
  expect(count("PAYMENT_VERIFICA_REQUEST")).toBe(1);
});

it.each([
  ["was paid elsewhere counts as paid", "PPT_PAGAMENTO_DUPLICATO", 1],
  ["is being paid doesn't", "PPT_PAGAMENTO_IN_CORSO", 0]
] as const)("a notice that %s", async (_, reason, times) => {
  await dispatch(paymentVerifica.failure(reason));
  expect(count("PAYMENT_COMPLETED_SUCCESS")).toBe(times);
});
