/** A request for help, from the press that asks for it until its last screen closes. */
import { call, put, take } from "typed-redux-saga";
import { ContentClient } from "@/api/content/client";
import { loadDocument } from "@/app/content/saga/content";
import { takeLatest } from "@/app/saga/watch";
import {
  executeWorkUnit,
  withFailureHandling,
  withResetNavigationStack
} from "@/app/saga/workUnit";
import { convertUnknownToError, getNetworkError } from "@/core/errors";
import {
  dismissSupport,
  hasOpenedTickets,
  isSupportDeskAvailable,
  writeMail
} from "@/features/support/desk";
import {
  getZendeskConfig,
  zendeskRequestTicketNumber,
  zendeskSelectedCategory,
  zendeskSupportBack,
  zendeskSupportCancel,
  zendeskSupportCompleted,
  zendeskSupportFailure,
  zendeskSupportStart
} from "@/features/support/store/assistanceToolsActions";
import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { NavigationService } from "@/navigation/service/NavigationService";
import { openOnTopAction } from "@/navigation/service/screens";
import { sessionEnds } from "@/session/store/authenticationActions";
import { identificationRequest } from "@/session/store/identificationActions";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";

function* zendeskSupport({ payload }: ReturnType<typeof zendeskSupportStart>) {
  const { assistanceForPayment, assistanceForCard, assistanceForKesto } = payload;
  const hasMatter = assistanceForPayment || assistanceForCard || assistanceForKesto;
  if (hasMatter && !isSupportDeskAvailable()) {
    // whoever starts a request selects its topic right afterwards
    const { payload: topic } = yield* take(zendeskSelectedCategory);
    yield* call(writeMail, topic);
    yield* put(zendeskSupportCompleted());
    return;
  }
  const unit = {
    startScreenNavigation: () =>
      NavigationService.dispatchNavigationAction(
        // help may be open below, covered by a message
        openOnTopAction(ZENDESK_ROUTES.MAIN, {
          screen: hasMatter ? ZENDESK_ROUTES.ASK_PERMISSIONS : ZENDESK_ROUTES.HELP_CENTER,
          params: payload
        })
      ),
    startScreenName: ZENDESK_ROUTES.HELP_CENTER,
    complete: zendeskSupportCompleted,
    cancel: zendeskSupportCancel,
    back: zendeskSupportBack,
    failure: zendeskSupportFailure
  };
  yield* withFailureHandling(() =>
    withResetNavigationStack(() => executeWorkUnit(unit), { ownScreen: ZENDESK_ROUTES.MAIN })
  );
}

function* handleHasOpenedTickets() {
  try {
    yield* put(zendeskRequestTicketNumber.success(yield* call(hasOpenedTickets)));
  } catch (error) {
    yield* put(zendeskRequestTicketNumber.failure(convertUnknownToError(error)));
  }
}

export function* watchZendeskSupportSaga() {
  const client = ContentClient();
  yield* takeLatest(zendeskSupportStart, zendeskSupport);
  yield* takeLatest(getZendeskConfig.request, () =>
    loadDocument(client.getZendeskConfig, {
      success: getZendeskConfig.success,
      failure: error => getZendeskConfig.failure(getNetworkError(error))
    })
  );
  yield* takeLatest(zendeskRequestTicketNumber.request, handleHasOpenedTickets);
  // nothing of the citizen's may lie over the lock or the login
  yield* takeLatest(
    [identificationRequest, refreshSessionToken.request, ...sessionEnds],
    dismissSupport
  );
}
