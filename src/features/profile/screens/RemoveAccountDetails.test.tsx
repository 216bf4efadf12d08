/*
 * Walks one removal from a press that has to do nothing to the action that carries the reason. The
 * steps share one store, one list of alerts and one of toasts, so their order counts: the card
 * arrives before the second press, and the identification request exists before its callbacks are
 * called by hand.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { shownToasts, ZelvoToast } from "@/design/toasts";
import type { Card } from "@/features/bonus/api/card";
import { dodDetails } from "@/features/bonus/store/dodActions";
import {
  RemoveAccountMotivationEnum,
  removeAccountMotivation
} from "@/features/profile/store/profileActions";
import { localeIT } from "@/i18n/texts/it";
import { alerts, pressAlertButton } from "@/platform/simulated/alerts";
import { identificationRequest } from "@/session/store/identificationActions";
import { RemoveAccountDetails } from "./RemoveAccountDetails";

const { removeAccount } = localeIT.profile.main.privacy;

it("waits for the youth card on a slow network, and warns who holds one", async () => {
  // The earlier request leaves the card's details loading, which is what holds back the first
  // press.
  const { store, dispatched } = openScreen(
    { [ROUTES.PROFILE_REMOVE_ACCOUNT_DETAILS]: RemoveAccountDetails },
    { earlier: [dodDetails.request()] }
  );
  const remove = () =>
    fireEvent.press(screen.getByRole("button", { name: removeAccount.details.cta }));
  remove();
  expect([store.getState().identification.progress.kind, alerts.get()]).toEqual([
    "unidentified",
    []
  ]);
  await act(async () => void store.dispatch(dodDetails.success({ status: "ACTIVATED" } as Card)));
  // Without a toast on show here, the empty list expected further down would prove nothing.
  act(() => ZelvoToast.error("Unexpected"));
  remove();
  expect(alerts.get()).toMatchObject([{ title: removeAccount.alert.activeBonusTitle }]);

  // who goes on shows by the code that the account is theirs
  pressAlertButton(removeAccount.alert.cta.continue);
  // what the first try has come to isn't said of this one
  expect(shownToasts.get()).toEqual([]);
  const [request] = dispatched.filter(identificationRequest.match);
  expect(request?.payload.isValidatingTask).toBe(true);
  // Cancelling comes before success, so that an action sent by the cancel callback would be
  // caught.
  request?.payload.identificationCancelData?.onCancel();
  expect(dispatched.filter(removeAccountMotivation.match)).toEqual([]);
  request?.payload.identificationSuccessData?.onSuccess();
  // No answer was picked, so the payload carries `UNDEFINED` and no `userText`.
  expect(dispatched.at(-1)).toEqual(
    removeAccountMotivation({ reason: RemoveAccountMotivationEnum.UNDEFINED })
  );
});
