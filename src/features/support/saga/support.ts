/** Opens the help centre over the screen that asked for it. */
import { CommonActions } from "@react-navigation/native";
import { call } from "typed-redux-saga";
import { takeLatest } from "@/app/saga/watch";
import { zendeskSupportStart } from "@/features/support/store/help";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { NavigationService } from "@/navigation/service/NavigationService";

function* openHelpCenter({ payload }: ReturnType<typeof zendeskSupportStart>) {
  yield* call(
    NavigationService.dispatchNavigationAction,
    CommonActions.navigate(ZENDESK_ROUTES.MAIN, payload)
  );
}

export function* watchSupportSaga() {
  yield* takeLatest(zendeskSupportStart, openHelpCenter);
}
