/*
 * Checks the wallet's preview cards through their spoken labels, against a store fed with the
 * backend's sample methods. The run is one sequence: an empty list, a loaded list with PayPal and
 * BANCOMAT Pay switched off, then both switched on while a second read fails. It ends with a tap
 * on one card and a look at the route that follows. Each step builds on the state left by the one
 * before, so their order matters.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { initialContent, statusDocument } from "@/../backends/data/status";
import { everyKindOfMethod } from "@/../backends/paymentManager/savedMethods";
import { openScreen } from "@/../tests/openScreen";
import type { BackendStatus } from "@/api/content/backendStatus";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { ROUTES } from "@/app/store/routes";
import { convertWalletV2toWalletV1 } from "@/features/paymentManager/api/convertWallet";
import type { PatchedWalletV2 } from "@/features/paymentManager/api/methods";
import {
  fetchWalletsFailure,
  fetchWalletsRequest,
  fetchWalletsSuccess
} from "@/features/paymentManager/store/walletsActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { WalletV2PreviewCards } from "./WalletV2PreviewCards";

/**
 * Cuts the shared call to action off each label, so that "PayPal, Vedi..." is compared as
 * "PayPal". queryAllByRole gives an empty list when there are no cards, where getAllByRole would
 * throw.
 */
const labels = () =>
  screen
    .queryAllByRole("button")
    .map(({ props }) => String(props.accessibilityLabel).split(", Vedi")[0]);

/**
 * Only the two switches differ from the initial content.
 */
const config = (paypal: boolean, display: boolean) =>
  backendStatusLoadSuccess(
    statusDocument("http://localhost", {
      ...initialContent,
      changes: { config: { paypal: { enabled: paypal }, bancomatPay: { display } } }
    }) as BackendStatus
  );
/**
 * Converted to the older wallet form first, because that is what fetchWalletsSuccess is given
 * here.
 */
const methods = everyKindOfMethod().map(method =>
  convertWalletV2toWalletV1(method as PatchedWalletV2)
);

/**
 * The methods that no switch hides, so they are expected both before and after the switches
 * change.
 */
const always = [
  "Carta VISA, il numero della carta finisce con 1234",
  "Carta MASTERCARD, il numero della carta finisce con 8210",
  "BANCOMAT PagoBANCOMAT",
  "Carta MAESTRO, nome banca non disponibile"
];

it("shows each method that the wallet handles, as long as it is switched on", async () => {
  const { dispatch } = openScreen({
    [ROUTES.MAIN]: WalletV2PreviewCards,
    [ROUTES.WALLET_NAVIGATOR]: undefined
  });
  // With the request under way and no list yet, nothing may be drawn.
  await dispatch(config(false, false), fetchWalletsRequest());
  expect(labels()).toEqual([]);
  await dispatch(fetchWalletsSuccess(methods));
  // Both sides are sorted, so the test doesn't fix the order of the cards. The copy keeps sort
  // from reordering the shared constant.
  expect(labels().sort()).toEqual([...always].sort());
  // they stay while the list is read again, and after that has failed
  await dispatch(
    config(true, true),
    fetchWalletsRequest(),
    fetchWalletsFailure(new Error("no network"))
  );
  // The digits of the phone number are spelled one by one in the spoken label, hence "4 8 2 1".
  expect(labels().sort()).toEqual(
    [...always, "BANCOMATPay Cassa Rurale di Montefiorito che termina con 4 8 2 1", "PayPal"].sort()
  );

  // getByLabelText throws on more than one match, so the pattern has to fit a single card: the one
  // whose bank's name is not available.
  await act(async () => fireEvent.press(screen.getByLabelText(/nome banca/)));
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({
    screen: ROUTES.WALLET_COBADGE_DETAIL,
    params: { cobadge: { idWallet: 39 } }
  });
});
