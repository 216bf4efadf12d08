import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { emailStaysUnconfirmed, openScreen } from "@/../tests/openScreen";
import type { InitializedProfile } from "@/api/backend/profile";
import { ROUTES } from "@/app/store/routes";
import { shownToasts } from "@/design/toasts";
import { loadAvailableBonuses } from "@/features/bonus/store/bonusActions";
import type { Transaction } from "@/features/paymentManager/api/records";
import {
  fetchTransactionsFailure,
  fetchTransactionsLoadComplete,
  fetchTransactionsRequestWithExpBackoff,
  fetchTransactionsSuccess
} from "@/features/paymentManager/store/transactionsActions";
import {
  fetchWalletsFailure,
  fetchWalletsRequestWithExpBackoff,
  fetchWalletsSuccess
} from "@/features/paymentManager/store/walletsActions";
import { profileLoadSuccess } from "@/features/profile/store/profileActions";
import { I18n } from "@/i18n/engine";
import { navigationRef } from "@/navigation/service/NavigationService";
import type { ScreenList } from "@/navigation/service/screens";
import { alerts } from "@/platform/simulated/alerts";
import { WalletHomeScreen } from "./WalletHomeScreen";

const Tabs = createBottomTabNavigator<ScreenList>();

const Home = () => (
  <Tabs.Navigator>
    <Tabs.Screen name={ROUTES.WALLET_HOME} component={WalletHomeScreen} />
    <Tabs.Screen name={ROUTES.PROFILE_MAIN}>{() => null}</Tabs.Screen>
  </Tabs.Navigator>
);

const profile = (is_email_validated: boolean) =>
  profileLoadSuccess({ email: "maria@posta.example", is_email_validated } as InitializedProfile);

const open = (isEmailConfirmed = true) => {
  const { dispatched, count, dispatch } = openScreen(
    { [ROUTES.MAIN]: Home },
    { earlier: [profile(isEmailConfirmed)], backend: emailStaysUnconfirmed }
  );
  return { count, last: () => dispatched.at(-1), answer: dispatch };
};
const goTo = (name: typeof ROUTES.WALLET_HOME | typeof ROUTES.PROFILE_MAIN) =>
  act(async () => navigationRef.navigate(name));

it("says what is missing, tells a failure to who has asked, and a return asks for nothing anew", async () => {
  const { answer, count } = open();
  const pay = () => screen.queryByRole("button", { name: I18n.t("wallet.payNotice") });
  const missing = () => screen.queryByText(I18n.t("global.notLoaded"));
  const failure = fetchWalletsFailure(new Error("no network"));
  expect(missing()).toBeNull();
  await answer(failure);
  expect([shownToasts.get().length, pay()]).toEqual([0, null]);
  fireEvent.press(screen.getByRole("button", { name: I18n.t("global.genericRetry") }));
  expect(count(fetchWalletsRequestWithExpBackoff)).toBe(2);
  expect(missing()).not.toBeNull();
  await answer(failure);
  expect(shownToasts.get()).toMatchObject([{ message: I18n.t("wallet.errors.loadingData") }]);

  await answer(fetchWalletsSuccess([]));
  await answer(loadAvailableBonuses.success([]));
  await goTo(ROUTES.PROFILE_MAIN);
  await goTo(ROUTES.WALLET_HOME);
  expect(count(fetchWalletsRequestWithExpBackoff)).toBe(2);
  expect(count(loadAvailableBonuses.request)).toBe(1);
  expect([missing(), pay() === null]).toEqual([null, false]);
  await answer(failure);
  expect(shownToasts.get()).toHaveLength(1);
});

it("asks who hasn't confirmed their e-mail address to do so, in place of loading anything", async () => {
  const { answer, count } = open(false);
  await answer(fetchWalletsFailure(new Error("no session")));
  const asked = count(fetchWalletsRequestWithExpBackoff);
  const request = () => screen.queryByText(I18n.t("features.messages.payments.confirmEmail.title"));
  expect(request()).not.toBeNull();
  expect(screen.queryByText(I18n.t("global.notLoaded"))).toBeNull();
  fireEvent.press(screen.getByLabelText(I18n.t("wallet.accessibility.sectionCardLabel")));
  fireEvent.press(screen.getByRole("button", { name: I18n.t("wallet.transactionsShow") }));
  expect(alerts.get()).toHaveLength(2);
  alerts.set([]);
  expect(count(fetchWalletsRequestWithExpBackoff)).toBe(asked);
  await answer(profile(true));
  expect(request()).toBeNull();
});

it("goes on after the payments that it has, also when a page didn't come", async () => {
  const { answer, count, last } = open();
  const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }));
  const page = (id: number) =>
    fetchTransactionsSuccess({
      data: [
        {
          id,
          merchant: `Comune ${id}`,
          created: new Date(2024, 1, id),
          amount: { amount: 1850 },
          accountingStatus: 1
        } as Transaction
      ],
      total: 2
    });
  const show = I18n.t("wallet.transactionsShow");
  const more = I18n.t("wallet.transactionsLoadMore");

  press(show);
  expect(last()).toEqual(fetchTransactionsRequestWithExpBackoff({ start: 0 }));
  screen.getByText(I18n.t("wallet.transactionsLoadMessage"));
  await answer(page(1));
  press(more);
  screen.getByText("Comune 1");
  expect(
    screen.getByRole("button", { name: I18n.t("wallet.transacionsLoadingMore") })
  ).toBeDisabled();
  await answer(fetchTransactionsFailure(new Error("no network")));
  press(show);
  expect(last()).toEqual(fetchTransactionsRequestWithExpBackoff({ start: 1 }));
  await answer(page(2));
  screen.getByText("Comune 1");
  screen.getByText("Comune 2");
  expect(screen.queryByText(more)).toBeNull();
  expect(count(fetchTransactionsLoadComplete)).toBe(1);
});
