import { fireEvent, screen } from "@testing-library/react-native";
import { emailStaysUnconfirmed, openScreen } from "@/../tests/openScreen";
import type { InitializedProfile } from "@/api/backend/profile";
import type { BackendStatus, SectionStatus } from "@/api/content/backendStatus";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { type PaymentInProgress, ROUTES } from "@/app/store/routes";
import type { LegacyWallet } from "@/features/paymentManager/api/convertWallet";
import { walletAddPaypalStart } from "@/features/paymentManager/store/paypalActions";
import {
  fetchWalletsFailure,
  fetchWalletsRequest,
  fetchWalletsSuccess
} from "@/features/paymentManager/store/walletsActions";
import { profileLoadSuccess } from "@/features/profile/store/profileActions";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { alerts } from "@/platform/simulated/alerts";
import { AddPaymentMethodScreen } from "./AddPaymentMethodScreen";

interface Status {
  card?: Partial<SectionStatus>;
  bancomatPay?: { onboarding: boolean; payment: boolean };
  isPaying?: boolean;
  isEmailConfirmed?: boolean;
}

const open = (status?: Status) => {
  const config = {
    assistanceTool: { tool: "none" },
    paypal: { enabled: true },
    bancomatPay: status?.bancomatPay
  };
  const sections = { credit_card: status?.card };
  const profile = {
    email: "m@posta.example",
    is_email_validated: status?.isEmailConfirmed ?? true
  };
  const payment = { verifica: { importoSingoloVersamento: 6140 } } as PaymentInProgress;
  return openScreen(
    { [ROUTES.WALLET_ADD_PAYMENT_METHOD]: AddPaymentMethodScreen },
    {
      params: { keyFrom: "home", inPayment: status?.isPaying ? payment : undefined },
      backend: emailStaysUnconfirmed,
      earlier: status && [
        backendStatusLoadSuccess({ config, sections } as BackendStatus),
        profileLoadSuccess(profile as InitializedProfile)
      ]
    }
  );
};

const card = I18n.t("wallet.methods.card.name");
const paypal = I18n.t("wallet.methods.paypal.name");
const bancomatPay = I18n.t("wallet.methods.bancomatPay.name");
const onlyFromWallet = { onboarding: true, payment: false };

it.each([
  ["nothing is known yet", undefined, [card]],
  [
    "BANCOMAT Pay can be added, but can't pay",
    { bancomatPay: onlyFromWallet },
    [card, paypal, bancomatPay]
  ],
  ["the same during a payment", { bancomatPay: onlyFromWallet, isPaying: true }, [card, paypal]]
])("offers what can be added: %s", (_, status, offered) => {
  open(status);
  expect([card, paypal, bancomatPay].filter(name => screen.queryByText(name))).toEqual(offered);
});

it("tells no costs of a payment before its provider is known", () => {
  open({ isPaying: true });
  expect(screen.getAllByText(/€/)).toHaveLength(1);
  screen.getByText("€ 61,40");
});

const account = { idWallet: 1, paymentMethod: { kind: "PayPal", info: { pspInfo: [] } } };
it.each([
  ["there is one", fetchWalletsSuccess([account as unknown as LegacyWallet]), true],
  ["there is none", fetchWalletsSuccess([]), false],
  ["nobody can tell", fetchWalletsFailure(new Error()), true]
])("a PayPal account replaces no other one without a question: %s", async (_, answer, isAsked) => {
  const { dispatch, count } = open({});
  const begun = () => [alerts.get().length, count(walletAddPaypalStart)];
  fireEvent.press(screen.getByText(paypal));
  expect([count(fetchWalletsRequest), ...begun()]).toEqual([1, 0, 0]);
  await dispatch(answer);
  expect(begun()).toEqual(isAsked ? [1, 0] : [0, 1]);
  alerts.set([]);
});

const badge = { "it-IT": "Ferme", "en-EN": "Down" };
const message = { "it-IT": "Riprova domani", "en-EN": "Try tomorrow" };
const down = { is_visible: true, level: "critical", badge, message } as const;

it.each([
  ["cards are down", { card: down }, badge["it-IT"]],
  ["cards are down, without a badge", { card: { ...down, badge: undefined } }, undefined],
  ["cards were down", { card: { ...down, is_visible: false } }, undefined],
  ["cards are slow", { card: { ...down, level: "warning" } }, undefined],
  [
    "the e-mail address isn't confirmed",
    { isEmailConfirmed: false },
    I18n.t("features.messages.payments.confirmEmail.title")
  ]
] as const)("leads to the card's form, or says why not: %s", (_, status, reason) => {
  const navigate = jest.spyOn(NavigationService, "dispatchNavigationAction").mockReturnValue();
  open(status);
  fireEvent.press(screen.getByText(card));
  const said = alerts.get().map(({ title }) => title);
  const led = navigate.mock.calls.map(([{ payload }]) => payload);
  alerts.set([]);
  navigate.mockRestore();
  const form = { screen: ROUTES.WALLET_ADD_CARD, params: { keyFrom: "home" } };
  expect({ said, led }).toEqual(
    reason
      ? { said: [reason], led: [] }
      : { said: [], led: [{ name: ROUTES.WALLET_NAVIGATOR, params: form }] }
  );
});
