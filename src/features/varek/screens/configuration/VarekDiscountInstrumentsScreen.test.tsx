/*
 * Takes the discount instruments screen through three answers from the store: a list that failed
 * to load, one with a code in it, and one without. The switch is found by its label and its props
 * are read after each answer. Turning it off must dispatch a delete request, and turning it on
 * must change the route.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import {
  varekInitiativeInstrumentDelete,
  varekInitiativeInstrumentsGet
} from "@/features/varek/store/configurationActions";
import { VarekCodeRoutes, VarekConfigurationRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { VarekDiscountInstrumentsScreen } from "./VarekDiscountInstrumentsScreen";

it("the identity card's switch removes the code that is linked, and leads to one where there is none", async () => {
  const initiativeId = "A";
  const { dispatch, dispatched, navigation } = openScreen(
    {
      [VarekConfigurationRoutes.VAREK_CONFIGURATION_DISCOUNT_INSTRUMENTS]:
        VarekDiscountInstrumentsScreen,
      [VarekCodeRoutes.VAREK_CODE_MAIN]: undefined
    },
    { params: { initiativeId } }
  );
  // A function, so that each check reads the switch as it was last rendered.
  const card = () =>
    screen.getByLabelText(I18n.t("varek.configuration.instruments.paymentMethods.VAREKCODE.title"));
  // a list that can't be read counts as empty
  await dispatch(varekInitiativeInstrumentsGet.failure({ kind: "timeout", initiativeId }));
  expect(card().props).toMatchObject({ on: false, accessibilityState: { busy: false } });
  // Comes before the code in the list, so the screen has to find the code by its type and not by
  // its place.
  const app = { instrumentId: "P", instrumentType: "APP_ZELVO_PAYMENT" } as const;
  const code = { instrumentId: "C", instrumentType: "VAREKCODE" } as const;
  await dispatch(
    varekInitiativeInstrumentsGet.success({ initiativeId, instrumentList: [app, code] })
  );
  expect(card().props.on).toBe(true);
  const newCode = /Se dimentichi il codice, puoi generarne uno nuovo da/;
  screen.getByText(newCode);
  fireEvent(card(), "valueChange", false);
  // The id is the code's `C` and not the app's `P`.
  expect(dispatched.at(-1)).toEqual(
    varekInitiativeInstrumentDelete.request({ initiativeId, instrumentId: "C" })
  );
  await dispatch(varekInitiativeInstrumentsGet.success({ initiativeId, instrumentList: [app] }));
  expect(card().props.on).toBe(false);
  expect(screen.queryByText(newCode)).toBeNull();
  fireEvent(card(), "valueChange", true);
  // The code's screen sits in a nested navigator, so the initiative is one level further down, in
  // `params.params`.
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: VarekCodeRoutes.VAREK_CODE_MAIN,
    params: { params: { initiativeId } }
  });
});
