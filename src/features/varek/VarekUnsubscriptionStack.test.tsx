import { StackActions } from "@react-navigation/native";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import type { InitiativeRewardTypeEnum } from "@/features/varek/api/wallet";
import { varekLeft, varekUnsubscribeAction } from "@/features/varek/store/initiativeActions";
import {
  VarekConfigurationRoutes,
  VarekDetailsRoutes,
  VarekPaymentRoutes,
  VarekUnsubscriptionRoutes
} from "@/features/varek/store/routes";
import { NavigationService, navigationRef } from "@/navigation/service/NavigationService";
import { openOnTopAction } from "@/navigation/service/screens";
import { VarekUnsubscriptionNavigator } from "./VarekUnsubscriptionStack";

const { VAREK_UNSUBSCRIPTION_MAIN, VAREK_UNSUBSCRIPTION_CONFIRMATION } = VarekUnsubscriptionRoutes;
const { VAREK_DETAILS_MAIN } = VarekDetailsRoutes;
const { VAREK_PAYMENT_MAIN } = VarekPaymentRoutes;
const { VAREK_CONFIGURATION_NAVIGATOR, VAREK_CONFIGURATION_IBAN_ENROLLMENT } =
  VarekConfigurationRoutes;

const open = async (initiativeType: InitiativeRewardTypeEnum) => {
  const params = { initiativeId: "A", initiativeName: "Bonus A", initiativeType };
  const { store } = openScreen(
    {
      [VAREK_UNSUBSCRIPTION_MAIN]: VarekUnsubscriptionNavigator,
      [VAREK_DETAILS_MAIN]: undefined,
      [VAREK_PAYMENT_MAIN]: undefined,
      [VAREK_CONFIGURATION_NAVIGATOR]: undefined,
      [ROUTES.MAIN]: undefined
    },
    { params: { screen: VAREK_UNSUBSCRIPTION_CONFIRMATION, params }, over: ROUTES.MAIN }
  );
  await screen.findByText("Vuoi rimuovere Bonus A?");
  return store;
};

const isReady = () =>
  !screen.getByRole("button", { name: "Rimuovi" }).props.accessibilityState.disabled;

it.each([
  ["REFUND", 4],
  ["DISCOUNT", 2]
] as const)("a %s is left by who has ticked %i statements", async (type, count) => {
  await open(type);
  const boxes = screen.getAllByRole("checkbox");
  expect(boxes).toHaveLength(count);
  for (const box of boxes) {
    expect(isReady()).toBe(false);
    fireEvent.press(box);
  }
  expect(isReady()).toBe(true);
  fireEvent.press(boxes[0]!);
  expect(isReady()).toBe(false);
});

it("what was ticked to leave one initiative doesn't count for another", async () => {
  await open("DISCOUNT");
  screen.getAllByRole("checkbox").forEach(box => void fireEvent.press(box));
  expect(isReady()).toBe(true);
  const params = {
    initiativeId: "B",
    initiativeName: "Bonus B",
    initiativeType: "DISCOUNT"
  } as const;
  act(() =>
    NavigationService.navigate(VAREK_UNSUBSCRIPTION_MAIN, {
      screen: VAREK_UNSUBSCRIPTION_CONFIRMATION,
      params
    })
  );
  await screen.findByText("Vuoi rimuovere Bonus B?");
  expect(isReady()).toBe(false);
});

it("a failure stays one until its page is gone, and what was ticked still is", async () => {
  const { dispatch } = await open("DISCOUNT");
  screen.getAllByRole("checkbox").forEach(box => void fireEvent.press(box));
  act(() => void dispatch(varekUnsubscribeAction.request({ initiativeId: "A" })));
  expect(screen.queryByRole("checkbox")).toBeNull();
  act(() => void dispatch(varekUnsubscribeAction.failure({ kind: "timeout" })));
  fireEvent.press(await screen.findByText("Chiudi"));
  const closing = { includeHiddenElements: true };
  screen.getByText("C’è un problema sui nostri sistemi", closing);
  expect(screen.queryByText("Operazione completata!", closing)).toBeNull();
  expect(isReady()).toBe(true);
  act(() => void dispatch(varekUnsubscribeAction.request({ initiativeId: "A" })));
  act(() => void dispatch(varekUnsubscribeAction.success()));
  await screen.findByText("Operazione completata!");
});

it.each([
  [[], [ROUTES.MAIN]],
  [[VAREK_PAYMENT_MAIN], [ROUTES.MAIN, VAREK_PAYMENT_MAIN]]
])(
  "who has left an initiative that was opened over %j doesn't see its pages again",
  async (begun, left) => {
    const { dispatch } = await open("DISCOUNT");
    for (const name of [...begun, VAREK_DETAILS_MAIN]) {
      act(() => NavigationService.navigate(name));
    }
    act(() => NavigationService.raise(VAREK_UNSUBSCRIPTION_MAIN));
    screen.getAllByRole("checkbox").forEach(box => void fireEvent.press(box));
    act(() => void dispatch(varekUnsubscribeAction.request({ initiativeId: "A" })));
    act(() => void dispatch(varekUnsubscribeAction.success()));
    fireEvent.press(await screen.findByText("Torna a Portafoglio"));
    expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(left);
  }
);

it("nor what was begun for it in another pile", async () => {
  const { dispatch } = await open("DISCOUNT");
  for (const initiativeId of ["A", "B"]) {
    const iban = { screen: VAREK_CONFIGURATION_IBAN_ENROLLMENT, params: { initiativeId } } as const;
    act(() =>
      NavigationService.dispatchNavigationAction(
        StackActions.push(VAREK_CONFIGURATION_NAVIGATOR, iban)
      )
    );
  }
  act(() => NavigationService.dispatchNavigationAction(openOnTopAction(VAREK_DETAILS_MAIN)));
  act(() => NavigationService.raise(VAREK_UNSUBSCRIPTION_MAIN));
  screen.getAllByRole("checkbox").forEach(box => void fireEvent.press(box));
  act(() => void dispatch(varekUnsubscribeAction.request({ initiativeId: "A" })));
  act(() => void dispatch(varekLeft({ initiativeId: "A" })));
  act(() => void dispatch(varekUnsubscribeAction.success()));
  fireEvent.press(await screen.findByText("Torna a Portafoglio"));
  expect(navigationRef.getRootState()?.routes.map(({ params }) => params)).toMatchObject([
    undefined,
    { params: { initiativeId: "B" } }
  ]);
});
