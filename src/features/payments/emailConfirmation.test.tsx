import { act } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import type { InitializedProfile } from "@/api/backend/profile";
import { ROUTES } from "@/app/store/routes";
import { profileLoadSuccess } from "@/features/profile/store/profileActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { openOnTopAction } from "@/navigation/service/screens";
import { onceEmailIsConfirmed } from "./emailConfirmation";
import { emailConfirmationAwaited } from "./store/emailConfirmationActions";

const confirmed = { email: "maria@posta.example", is_email_validated: true } as InitializedProfile;

it.each([
  ["looks at something else pays on return, once", false, 1],
  ["goes back doesn't pay", true, 0]
])("who %s, before it is known whether their address is confirmed", async (_, isLeft, payments) => {
  const { store, dispatch, dispatched, navigation } = openScreen(
    {
      [ROUTES.PAYMENT_TRANSACTION_SUMMARY]: undefined,
      [ROUTES.MAIN]: undefined,
      [ROUTES.WORKUNIT_GENERIC_FAILURE]: undefined
    },
    { over: ROUTES.MAIN }
  );
  const cover = () =>
    act(async () =>
      NavigationService.dispatchNavigationAction(openOnTopAction(ROUTES.WORKUNIT_GENERIC_FAILURE))
    );
  const goBack = () => act(async () => navigation.goBack());
  const pay = jest.fn();
  onceEmailIsConfirmed(store, pay);
  if (isLeft) {
    await goBack();
  }
  await cover();
  await act(async () => void dispatched.findLast(emailConfirmationAwaited.match)?.payload());
  await dispatch(profileLoadSuccess(confirmed));
  expect(pay).not.toHaveBeenCalled();
  for (const _time of ["first", "second"]) {
    await goBack();
    expect(pay).toHaveBeenCalledTimes(payments);
    await cover();
  }
});
