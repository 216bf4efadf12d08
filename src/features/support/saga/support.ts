/** Opens the help centre over the screen that asked for it. */
import { call } from "typed-redux-saga";
import { takeLatest } from "@/app/saga/watch";
import { zendeskSupportStart } from "@/features/support/store/help";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { NavigationService } from "@/navigation/service/NavigationService";
import { navigateAction } from "@/navigation/service/screens";

function* openHelpCenter({ payload }: ReturnType<typeof zendeskSupportStart>) {
  yield* call(
    NavigationService.dispatchNavigationAction,
    navigateAction(ZENDESK_ROUTES.MAIN, payload)
  );
}

export function* watchSupportSaga() {
  yield* takeLatest(zendeskSupportStart, openHelpCenter);
}
