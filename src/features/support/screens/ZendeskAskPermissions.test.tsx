import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import {
  getZendeskToken,
  zendeskSelectedCategory,
  zendeskStopPolling,
  zendeskSupportCompleted
} from "@/features/support/store/assistanceToolsActions";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { zendeskKESTOCategory } from "@/features/support/ticketFields";
import { isSupportDeskInstalled, supportDesk } from "@/platform/supportDesk";
import {
  idpSelected,
  loginSuccess,
  sessionInformationLoadSuccess
} from "@/session/store/authenticationActions";
import { identificationStart, identificationSuccess } from "@/session/store/identificationActions";
import { ZendeskAskPermissions } from "./ZendeskAskPermissions";

const matter = { assistanceForPayment: false, assistanceForCard: false, assistanceForKesto: true };

const open = (...earlier: ReadonlyArray<Action>) =>
  openScreen(
    { [ZENDESK_ROUTES.ASK_PERMISSIONS]: ZendeskAskPermissions },
    { params: matter, earlier: [...earlier, zendeskSelectedCategory(zendeskKESTOCategory)] }
  );

it.each([
  ["a mail", "Non consentire", true],
  ["a desk that closes at once", "Consenti", false]
])(
  "%s ends the polling that the request's end begins, and a second press does nothing",
  (_, button, hasDesk) => {
    isSupportDeskInstalled.set(hasDesk);
    const { dispatched } = open();
    fireEvent.press(screen.getByText(button));
    fireEvent.press(screen.getByText(button));
    expect(dispatched).toEqual([zendeskSupportCompleted(), zendeskStopPolling()]);
  }
);

it("a request that begins here is the citizen's: the desk opens with their token", () => {
  isSupportDeskInstalled.set(true);
  const identify = jest.spyOn(supportDesk, "identify");
  const openTicket = jest.spyOn(supportDesk, "openTicket").mockImplementation(() => {
    expect(identify).toHaveBeenLastCalledWith({ token: "support" });
  });
  const { store, dispatched } = open(
    idpSelected({ id: "posteid", name: "Poste ID", logo: "", profileUrl: "" }),
    loginSuccess({ token: "session", idp: "posteid" })
  );
  fireEvent.press(screen.getByText("Consenti"));
  expect(dispatched).toEqual([getZendeskToken.request()]);
  // an expired session is renewed for it first
  act(() => void store.dispatch(identificationStart("890123")));
  act(() => void store.dispatch(identificationSuccess({ isBiometric: false })));
  expect(openTicket).not.toHaveBeenCalled();
  act(() => {
    store.dispatch(sessionInformationLoadSuccess({ zendeskToken: "support" }));
    store.dispatch(getZendeskToken.success());
  });
  expect(openTicket).toHaveBeenCalledTimes(1);
});
