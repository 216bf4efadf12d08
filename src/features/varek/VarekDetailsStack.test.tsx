import { StackActions } from "@react-navigation/native";
import type { Middleware } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { sourceShown } from "@/app/store/sources";
import { getNetworkError } from "@/core/errors";
import { deleteWalletSuccess } from "@/features/paymentManager/store/walletsActions";
import { paymentsDeleteMethodAction } from "@/features/payments/store/methodsActions";
import type { InitiativeDTO, InitiativeStatusEnum } from "@/features/varek/api/wallet";
import { varekInitiativeInstrumentsGet } from "@/features/varek/store/configurationActions";
import {
  varekBeneficiaryDetailsGet,
  varekInitiativeGet,
  varekOnboardingStatusGet
} from "@/features/varek/store/initiativeActions";
import { VarekDetailsRoutes, VarekUnsubscriptionRoutes } from "@/features/varek/store/routes";
import { NavigationService, navigationRef } from "@/navigation/service/NavigationService";
import { VarekDetailsNavigator } from "./VarekDetailsStack";

const { VAREK_DETAILS_MAIN, VAREK_DETAILS_MONITORING } = VarekDetailsRoutes;

const initiative = (initiativeId: string): InitiativeDTO => ({
  initiativeId,
  initiativeName: `Bonus ${initiativeId}`,
  initiativeRewardType: "REFUND",
  status: "REFUNDABLE",
  endDate: new Date("2027-01-31"),
  nInstr: 1
});

let failures = 0;
/** Answers at once. */
const backend: Middleware = api => next => action => {
  next(action);
  if (sourceShown.match(action)) {
    api.dispatch(action.payload.request());
  }
  if (varekInitiativeGet.request.match(action)) {
    next(varekInitiativeGet.success(initiative(action.payload.initiativeId)));
  }
  if (varekBeneficiaryDetailsGet.request.match(action)) {
    const ruleDescription = `- **Regole** di ${action.payload.initiativeId}`;
    next(varekBeneficiaryDetailsGet.success({ ruleDescription }));
  }
  if (varekOnboardingStatusGet.request.match(action)) {
    next(
      failures-- > 0
        ? varekOnboardingStatusGet.failure(getNetworkError(new Error("offline")))
        : varekOnboardingStatusGet.success({ status: "ONBOARDING_OK", statusDate: new Date() })
    );
  }
};

const detailsOf = (initiativeId: string) =>
  ({ screen: VAREK_DETAILS_MONITORING, params: { initiativeId } }) as const;

it("tells the rules of the initiative that stands there, wherever links have led meanwhile", async () => {
  openScreen(
    {
      [VAREK_DETAILS_MAIN]: VarekDetailsNavigator,
      [ROUTES.MAIN]: undefined,
      [VarekUnsubscriptionRoutes.VAREK_UNSUBSCRIPTION_MAIN]: undefined
    },
    { over: ROUTES.MAIN, params: detailsOf("A"), backend }
  );
  failures = 1;
  fireEvent.press(await screen.findByLabelText("info"));
  act(() => navigationRef.dispatch(StackActions.push(ROUTES.MAIN)));
  expect(screen.queryByText("Rimuovi Bonus A")).toBeNull();
  act(() => navigationRef.goBack());
  await screen.findByText("Rimuovi Bonus A");
  act(() => NavigationService.navigate(VAREK_DETAILS_MAIN, detailsOf("B")));
  fireEvent.press(await screen.findByLabelText("info"));
  await screen.findByText("Rimuovi Bonus B");
  act(() => navigationRef.goBack());
  act(() => navigationRef.goBack());
  await screen.findByText("Regole di A");
  fireEvent.press(screen.getByText("Rimuovi Bonus A"));
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
    params: { initiativeId: "A", initiativeName: "Bonus A", initiativeType: "REFUND" }
  });
});

it("rules that couldn't be read are asked for again, and nothing else", async () => {
  const { count } = openScreen(
    { [VAREK_DETAILS_MAIN]: VarekDetailsNavigator },
    { params: detailsOf("A"), backend }
  );
  failures = 1;
  fireEvent.press(await screen.findByLabelText("info"));
  fireEvent.press(await screen.findByText("Riprova"));
  await screen.findByText("Rimuovi Bonus A");
  expect(
    [varekBeneficiaryDetailsGet, varekOnboardingStatusGet].map(({ request }) => count(request))
  ).toEqual([1, 2]);
});

const code = "Abilita ora";
const payment = "Autorizza un pagamento";
const methods = "Metodi di pagamento associati";
it.each<[string, InitiativeStatusEnum, Date, ReadonlyArray<string>]>([
  // at once: it is known that no code is linked
  ["pays", "REFUNDABLE", new Date(), [code, payment, methods]],
  ["has ended", "REFUNDABLE", new Date(0), []],
  ["is paused", "SUSPENDED", new Date(), []],
  ["was left", "UNSUBSCRIBED", new Date(), []]
])("a discount that %s offers what can be done with it", async (_, status, endDate, offered) => {
  const initiativeId = "A";
  openScreen(
    { [VAREK_DETAILS_MAIN]: VarekDetailsNavigator },
    {
      params: detailsOf(initiativeId),
      earlier: [
        varekInitiativeGet.success({
          ...initiative(initiativeId),
          initiativeRewardType: "DISCOUNT",
          status,
          endDate,
          lastCounterUpdate: new Date(0)
        }),
        varekInitiativeInstrumentsGet.success({ initiativeId, instrumentList: [] })
      ]
    }
  );
  await screen.findByText("1 metodo");
  const isOffered = (name: string) =>
    screen.queryByRole("button", { name: new RegExp(name) }) !== null;
  expect([code, payment, methods].filter(isOffered)).toEqual(offered);
  // under a card without a balance it would mean nothing
  const hasBalance = status !== "UNSUBSCRIBED" && endDate.getTime() > 0;
  expect(
    [/Disponibile/, /Saldo aggiornato/].map(text => screen.queryByText(text) !== null)
  ).toEqual([hasBalance, hasBalance]);
});

const [offers, card, account] = [/Disponibile|Inizia/, /socia metodo/, /Modifica IBAN/];
it.each<[InitiativeStatusEnum, number, "lasts" | "has ended", ReadonlyArray<RegExp>]>([
  ["NOT_REFUNDABLE", 0, "lasts", [offers]],
  ["NOT_REFUNDABLE", 0, "has ended", []],
  ["NOT_REFUNDABLE_ONLY_IBAN", 0, "lasts", [offers, card]],
  ["NOT_REFUNDABLE_ONLY_IBAN", 0, "has ended", []],
  ["REFUNDABLE", 1, "has ended", []],
  // what was spent before is still due
  ["NOT_REFUNDABLE_ONLY_INSTRUMENT", 1, "has ended", [account]]
])(
  "a refund that is %s with %s methods and %s offers %s",
  async (status, nInstr, time, offered) => {
    const endDate = time === "lasts" ? new Date() : new Date(0);
    const { dispatch } = openScreen(
      { [VAREK_DETAILS_MAIN]: VarekDetailsNavigator },
      { params: detailsOf("A"), backend }
    );
    await dispatch(varekInitiativeGet.success({ ...initiative("A"), status, nInstr, endDate }));
    screen.getByText("Da rimborsare");
    const isOffered = (text: RegExp) => screen.queryAllByText(text).length > 0;
    expect([offers, card, account].filter(isOffered)).toEqual(offered);
  }
);

it("who has left an initiative is told what is still due, and of nothing to spend or to leave", async () => {
  const left = { ...initiative("A"), status: "UNSUBSCRIBED", amountCents: 20_100 } as const;
  const { dispatch } = openScreen(
    { [VAREK_DETAILS_MAIN]: VarekDetailsNavigator },
    { params: detailsOf("A"), backend }
  );
  await dispatch(varekInitiativeGet.success(left));
  screen.getByText("Da rimborsare");
  fireEvent.press(screen.getByLabelText("info"));
  await screen.findByText("Preferenze & Privacy");
  expect(screen.queryByText(/201,00|Rimuovi/)).toBeNull();
});

it.each([
  ["the payment platform", paymentsDeleteMethodAction.success("1")],
  ["the former wallet", deleteWalletSuccess([])]
])("asks again how an initiative is paid when a method is removed from %s", async (_, removed) => {
  const { dispatch, count } = openScreen(
    { [VAREK_DETAILS_MAIN]: VarekDetailsNavigator },
    { params: detailsOf("A"), backend }
  );
  await screen.findByText("1 metodo");
  const before = count(varekInitiativeGet.request);
  await dispatch(removed);
  expect(count(varekInitiativeGet.request)).toBe(before + 1);
});
