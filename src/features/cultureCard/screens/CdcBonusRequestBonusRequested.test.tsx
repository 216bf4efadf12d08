import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { applicationChangeState } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import type { Anno, StatoBeneficiario } from "@/features/cultureCard/api/records";
import { CdcStackNavigator } from "@/features/cultureCard/CdcStack";
import { CdcServiceCta } from "@/features/cultureCard/components/CdcServiceCta";
import {
  type CdcSelectedBonusItem,
  cdcEnrollUserToBonus,
  cdcRequestBonusList,
  cdcSelectedBonus
} from "@/features/cultureCard/store/cdcActions";
import { CDC_ROUTES } from "@/features/cultureCard/store/routes";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { I18n } from "@/i18n/engine";
import { CdcBonusRequestBonusRequested } from "./CdcBonusRequestBonusRequested";

const years: ReadonlyArray<CdcSelectedBonusItem> = [{ year: "2022" as Anno, residence: "italy" }];
afterEach(() => jest.useRealTimers());
const retry = () => screen.queryByRole("button", { name: I18n.t("global.buttons.retry") });

it("a request that has failed is sent again as it was, one that was answered isn't", async () => {
  const { dispatch, dispatched } = openScreen(
    { [CDC_ROUTES.BONUS_REQUESTED]: CdcBonusRequestBonusRequested },
    { earlier: [cdcSelectedBonus(years)] }
  );
  await dispatch(cdcEnrollUserToBonus.failure({ kind: "timeout" }));
  fireEvent.press(retry()!);
  expect(retry()).toBeNull();
  expect(dispatched.filter(cdcEnrollUserToBonus.request.match)).toEqual([
    cdcEnrollUserToBonus.request(years),
    cdcEnrollUserToBonus.request(years)
  ]);
  await dispatch(cdcEnrollUserToBonus.success({ kind: "requirementsError" }));
  expect(retry()).toBeNull();
});

it("asked for again, the card's request stays answered, and another one begins at its first page", async () => {
  jest.useFakeTimers();
  const { dispatch, navigation } = openScreen(
    {
      [CDC_ROUTES.BONUS_REQUEST_MAIN]: CdcStackNavigator,
      [SERVICES_ROUTES.SERVICE_DETAIL]: CdcServiceCta
    },
    {
      params: { screen: CDC_ROUTES.BONUS_REQUESTED, initial: false },
      earlier: [applicationChangeState("active"), cdcSelectedBonus(years)]
    }
  );
  const askAgain = async (status: StatoBeneficiario, ...meanwhile: ReadonlyArray<Action>) => {
    await act(async () =>
      navigation.navigate(SERVICES_ROUTES.SERVICE_DETAIL, { serviceId: "carta-cultura" })
    );
    fireEvent.press(screen.getByRole("button", { name: "Richiedi la carta" }));
    const items = [{ year: "2024" as Anno, status }];
    await dispatch(...meanwhile, cdcRequestBonusList.success(items));
  };
  const outcome = "La tua richiesta è stata inviata!";
  // nobody has read it yet, nor in the moment before a link covers it
  await askAgain("ATTIVABILE", cdcEnrollUserToBonus.success({ kind: "success", value: [] }));
  screen.getByText(outcome);
  await askAgain("ATTIVABILE");
  screen.getByText(outcome);
  act(() => jest.advanceTimersByTime(1000));
  await askAgain("VALUTAZIONE");
  await act(async () => navigation.goBack());
  screen.getByText(outcome);
  await askAgain("ATTIVABILE");
  expect(navigation.getCurrentRoute()?.name).toBe(CDC_ROUTES.INFORMATION_TOS);

  // the new request goes on where it was left
  const { BONUS_REQUEST_MAIN, SELECT_BONUS_YEAR } = CDC_ROUTES;
  await act(async () => navigation.navigate(BONUS_REQUEST_MAIN, { screen: SELECT_BONUS_YEAR }));
  await askAgain("ATTIVABILE");
  expect(navigation.getCurrentRoute()?.name).toBe(SELECT_BONUS_YEAR);
});

it("who looks at something else before the card's years are known finds its request open on return", async () => {
  const { dispatch, navigation } = openScreen({
    [SERVICES_ROUTES.SERVICE_DETAIL]: CdcServiceCta,
    [CDC_ROUTES.BONUS_REQUEST_MAIN]: undefined,
    [ROUTES.WORKUNIT_GENERIC_FAILURE]: undefined
  });
  const shown = () => navigation.getCurrentRoute()?.name;
  fireEvent.press(screen.getByRole("button", { name: "Richiedi la carta" }));
  await act(async () => navigation.navigate(ROUTES.WORKUNIT_GENERIC_FAILURE));
  await dispatch(cdcRequestBonusList.success([{ year: "2024" as Anno, status: "ATTIVABILE" }]));
  expect(shown()).toBe(ROUTES.WORKUNIT_GENERIC_FAILURE);
  await act(async () => navigation.goBack());
  expect(shown()).toBe(CDC_ROUTES.BONUS_REQUEST_MAIN);
  await act(async () => navigation.goBack());
  expect(shown()).toBe(SERVICES_ROUTES.SERVICE_DETAIL);
});
