/** A request for help, from the press that asks for it until its last screen closes. */
import type { Action } from "@reduxjs/toolkit";
import { call, put, take } from "typed-redux-saga";
import { ContentClient } from "@/api/content/client";
import { loadDocument } from "@/app/content/saga/content";
import { takeEvery, takeLatest } from "@/app/saga/watch";
import { closeScreens } from "@/app/saga/workUnit";
import { convertUnknownToError, getNetworkError } from "@/core/errors";
import {
  dismissSupport,
  hasOpenedTickets,
  isSupportDeskAvailable,
  writeMailInsteadOfTicket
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
import { navigateToWorkunitGenericFailureScreen } from "@/navigation/service/actions";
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
    yield* call(writeMailInsteadOfTicket, topic);
    yield* put(zendeskSupportCompleted());
    return;
  }
  if (NavigationService.getCurrentRouteName() !== ZENDESK_ROUTES.HELP_CENTER) {
    NavigationService.dispatchNavigationAction(
      // help may be open below, covered by a message
      openOnTopAction(ZENDESK_ROUTES.MAIN, {
        screen: hasMatter ? ZENDESK_ROUTES.ASK_PERMISSIONS : ZENDESK_ROUTES.HELP_CENTER,
        params: payload
      })
    );
  }
}

/** Whichever request ends, no help stays open: an earlier one has lost its topic to the last. */
function* zendeskSupportEnd(end: Action) {
  yield* call(closeScreens, ZENDESK_ROUTES.MAIN);
  if (zendeskSupportFailure.match(end)) {
    yield* call(navigateToWorkunitGenericFailureScreen);
  }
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
  yield* takeEvery(
    [zendeskSupportCompleted, zendeskSupportCancel, zendeskSupportBack, zendeskSupportFailure],
    zendeskSupportEnd
  );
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
