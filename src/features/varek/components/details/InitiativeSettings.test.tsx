import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import type { InitiativeDTO } from "@/features/varek/api/wallet";
import { VarekConfigurationRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { InitiativeRefundSettingsComponent } from "./InitiativeSettings";
import { MissingConfigurationAlert } from "./MissingConfigurationAlert";

const {
  VAREK_CONFIGURATION_NAVIGATOR,
  VAREK_CONFIGURATION_INTRO: all,
  VAREK_CONFIGURATION_IBAN_ENROLLMENT: account,
  VAREK_CONFIGURATION_INSTRUMENTS_ENROLLMENT: cards
} = VarekConfigurationRoutes;
const texts = "varek.initiative.details.initiativeDetailsScreen.configured";

it.each([
  ["NOT_REFUNDABLE", 0, undefined, "NOT_REFUNDABLE", all, [cards, account]],
  ["NOT_REFUNDABLE_ONLY_IBAN", 0, undefined, "NOT_REFUNDABLE_ONLY_IBAN", cards, [cards]],
  [
    "NOT_REFUNDABLE_ONLY_INSTRUMENT",
    1,
    "1 metodo",
    "NOT_REFUNDABLE_ONLY_INSTRUMENT",
    account,
    [account]
  ],
  ["REFUNDABLE", 1, "1 metodo", undefined, undefined, []],
  // a card that doesn't count yet
  ["NOT_REFUNDABLE", 1, "In attivazione", "NOT_REFUNDABLE_ONLY_INSTRUMENT", account, [account]],
  ["NOT_REFUNDABLE_ONLY_IBAN", 1, "In attivazione", undefined, undefined, []]
] as const)("one that is %s with %s methods leads to what it lacks", (...row) => {
  const [status, nInstr, linked, told, remedy, lacking] = row;
  const endDate = new Date();
  const initiative: InitiativeDTO = { initiativeId: "A", status, nInstr, endDate, iban: "IT60" };
  const { navigation } = openScreen({
    [ROUTES.MAIN]: () => (
      <>
        <MissingConfigurationAlert initiative={initiative} />
        <InitiativeRefundSettingsComponent initiative={initiative} />
      </>
    ),
    [VAREK_CONFIGURATION_NAVIGATOR]: undefined
  });
  const opens = (text: string) => {
    fireEvent.press(screen.getByText(text));
    const { name, params } = navigation.getCurrentRoute() ?? {};
    expect([name, params]).toMatchObject([
      VAREK_CONFIGURATION_NAVIGATOR,
      { params: { initiativeId: "A" } }
    ]);
    act(() => navigation.goBack());
    return (params as { screen: string }).screen;
  };
  if (told) {
    expect(opens(I18n.t(`${texts}.errorAlerts.${told}.action`))).toBe(remedy);
  } else {
    expect(screen.queryByRole("alert")).toBeNull();
  }
  expect(screen.queryByText(/^1 metodo|In attivazione/)?.children[0]).toBe(linked);
  expect(opens(I18n.t(`${texts}.settings.associatedPaymentMethods`))).toBe(cards);
  expect(opens(I18n.t(`${texts}.settings.selectedIBAN`))).toBe(account);
  const required = I18n.t(`${texts}.settings.actionsRequired`);
  expect(screen.queryAllByText(required)).toHaveLength(lacking.length);
});
