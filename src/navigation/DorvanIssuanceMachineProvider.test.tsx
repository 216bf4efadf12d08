import { act } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import * as eidIssuance from "@/features/dorvan/machine/eidIssuance";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { DorvanIssuanceMachineProvider } from "./DorvanIssuanceMachineProvider";
import { beginsPile, navigateAction, openAnewAction, openOnTopAction } from "./service/screens";

const { MAIN: WALLET, ISSUANCE } = DORVAN_ROUTES;
const { MESSAGES_NAVIGATOR } = MESSAGES_ROUTES;

const begun = navigateAction(WALLET, { screen: DORVAN_ROUTES.DISCOVERY.INFO });
const message = openOnTopAction(MESSAGES_NAVIGATOR);
const proven = openAnewAction(WALLET, [ISSUANCE.EID_PREVIEW]);

it.each([
  [
    "takes away what was begun anew",
    [begun, message, proven],
    "goToTab",
    [MESSAGES_NAVIGATOR],
    true
  ],
  [
    "leads to the documents above what else is open",
    [begun, message, proven],
    "openCatalogue",
    [MESSAGES_NAVIGATOR, WALLET],
    true
  ],
  ["leads to the documents in the wallet", [begun], "openCatalogue", [WALLET], false]
] as const)("a stored identity %s", async (_, opened, move, left, isApart) => {
  const create = jest.spyOn(eidIssuance, "createEidIssuanceActionsImplementation");
  const { navigation } = openScreen({
    [ROUTES.MAIN]: undefined,
    [WALLET]: () => <DorvanIssuanceMachineProvider>{null}</DorvanIssuanceMachineProvider>,
    [MESSAGES_NAVIGATOR]: undefined
  });
  for (const action of opened) {
    await act(async () => navigation.dispatch(action));
  }
  const [moves] = create.mock.lastCall ?? [];
  await act(async () => moves?.[move]());
  const routes = navigation.getRootState()?.routes ?? [];
  expect(routes.map(({ name }) => name)).toEqual([ROUTES.MAIN, ...left]);
  expect(routes.slice(-1).some(beginsPile)).toBe(isApart);
});
