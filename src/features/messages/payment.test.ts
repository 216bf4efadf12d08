import type { GlobalState } from "@/app/root/state";
import { none } from "@/core/pot";
import { emailConfirmationAwaited } from "@/features/payments/store/emailConfirmationActions";
import { alerts } from "@/platform/simulated/alerts";
import { initializeAndNavigateToWalletForPayment } from "./payment";

const mockNavigate = jest.fn();
jest.mock("@/navigation/service/NavigationService", () => {
  const navigate = (name: string, params: { screen: string; params: object }) =>
    mockNavigate(name, params.screen, params.params ?? {});
  return {
    NavigationService: {
      getCurrentRouteKey: () => "message",
      onceInFront: (_: string, act: () => void) => act(),
      navigate,
      raise: () => undefined
    }
  };
});

const RPT_ID = "00000000001002000000000000000";

it.each([
  ["a notice that isn't one", { rptId: RPT_ID.slice(1) }, ["decode error"], undefined],
  [
    "an app that is too old",
    { canPay: false, leastVersion: "999.0.0" },
    ["before"],
    ["PAYMENT_CHECKOUT_NAVIGATOR", "PAYMENT_CHECKOUT_UPDATE_APP", {}]
  ],
  [
    "who hasn't confirmed their address",
    { canPay: false },
    ["before"],
    ["PROFILE_NAVIGATOR", "EMAIL_VERIFICATION_SCREEN", { isDetour: true }]
  ],
  [
    "the new payments",
    {},
    ["before", "start", "MESSAGES_ADD_USER_SELECTED_PAYMENT_RPTID", "PAYMENTS_INIT_PAYMENT_STATE"],
    ["PAYMENT_CHECKOUT_NAVIGATOR", "PAYMENT_CHECKOUT_DETAIL", { rptId: RPT_ID }]
  ],
  [
    "the older payments, after a failed check",
    { isNew: false, skipSelection: true, amount: 1050 },
    ["before", "start", "PAYMENT_INITIALIZE_STATE"],
    ["WALLET_NAVIGATOR", "PAYMENT_TRANSACTION_SUMMARY", { initialAmount: "1050", messageId: "m" }]
  ],
  [
    "the older payments, without an amount",
    { isNew: false },
    ["before", "start", "MESSAGES_ADD_USER_SELECTED_PAYMENT_RPTID", "PAYMENT_INITIALIZE_STATE"],
    ["WALLET_NAVIGATOR", "PAYMENT_TRANSACTION_SUMMARY", { initialAmount: "0000" }]
  ]
])("a payment begins from a message: %s", (_, options, expectedSteps, destination) => {
  const { rptId, canPay, isNew, skipSelection, amount, leastVersion } = {
    rptId: RPT_ID,
    canPay: true,
    isNew: true,
    skipSelection: false,
    amount: undefined,
    leastVersion: "0.0.0",
    ...options
  };
  const steps: Array<string> = [];
  mockNavigate.mockClear();
  initializeAndNavigateToWalletForPayment(
    isNew,
    "m",
    rptId,
    skipSelection,
    amount,
    canPay,
    {
      dispatch: action => {
        if (emailConfirmationAwaited.match(action)) {
          action.payload();
        } else {
          steps.push(action.type);
        }
        return action;
      },
      getState: () =>
        ({
          profile: none,
          wallet: { lookUp: {} },
          versionInfo: { min_app_version_tallix: { android: leastVersion, ios: leastVersion } }
        }) as GlobalState
    },
    () => steps.push("start"),
    () => steps.push("decode error"),
    start => {
      steps.push("before");
      start();
    }
  );
  for (const { buttons } of alerts.get()) {
    buttons.at(-1)?.onPress?.();
  }
  alerts.set([]);
  expect(steps).toEqual(expectedSteps);
  expect(mockNavigate.mock.calls).toEqual(
    destination ? [[destination[0], destination[1], expect.objectContaining(destination[2])]] : []
  );
});
