/** Everything that is known of the citizen's messages. Nothing of it is stored. */
import { type Action, combineReducers } from "@reduxjs/toolkit";
import { premiumMessagesOptInEnabled } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { fromConfig } from "@/app/status/store/backendStatus";
import { isSessionOver } from "@/session/store/authenticationActions";
import { archivingReducer } from "./archiving";
import { detailsByIdReducer } from "./details";
import { downloadsReducer } from "./downloads";
import { messageGetStatusReducer, openMessageId } from "./messageGetStatus";
import { reloadAllMessages } from "./messagesActions";
import { allPaginatedReducer } from "./paginated";
import { paginatedByIdReducer } from "./paginatedById";
import { paymentsReducer } from "./payments";
import { preconditionReducer } from "./preconditions";
import { thirdPartyByIdReducer } from "./thirdParty";
import { withdrawnReducer } from "./withdrawn";

const branchesReducer = combineReducers({
  allPaginated: allPaginatedReducer,
  archiving: archivingReducer,
  detailsById: detailsByIdReducer,
  downloads: downloadsReducer,
  messageGetStatus: messageGetStatusReducer,
  paginatedById: paginatedByIdReducer,
  payments: paymentsReducer,
  precondition: preconditionReducer,
  thirdPartyById: thirdPartyByIdReducer,
  withdrawn: withdrawnReducer
});

export type MessagesState = ReturnType<typeof branchesReducer>;

const only = <T>(record: Readonly<Record<string, T>>, key: string): Readonly<Record<string, T>> => {
  const value = record[key];
  return value === undefined ? {} : { [key]: value };
};

/**
 * A reload forgets what was loaded of single messages. One that begins by itself, or is repeated after a
 * renewed session, can do so while a message is on screen: that one stays.
 */
const keepOpenMessage = (
  state: MessagesState,
  reloaded: MessagesState,
  isAskedFor: boolean
): MessagesState => {
  const { messageGetStatus, detailsById, thirdPartyById, payments } = state;
  const id = openMessageId(messageGetStatus);
  if (id === undefined) {
    return reloaded;
  }
  // An opening that was given up still counts as loading; the citizen who reloads the list is past it.
  const isGivenUp = isAskedFor && messageGetStatus.status === "loading";
  return {
    ...reloaded,
    messageGetStatus: isGivenUp ? reloaded.messageGetStatus : messageGetStatus,
    detailsById: only(detailsById, id),
    thirdPartyById: only(thirdPartyById, id),
    payments: { ...payments, byMessageId: only(payments.byMessageId, id) }
  };
};

export const messagesReducer = (
  state: MessagesState | undefined,
  action: Action
): MessagesState => {
  if (isSessionOver(action)) {
    // the next one to log in may be another citizen
    return branchesReducer(undefined, action);
  }
  const next = branchesReducer(state, action);
  return state && reloadAllMessages.request.match(action)
    ? keepOpenMessage(state, next, action.payload.fromUserAction)
    : next;
};

export const isPremiumMessagesOptInOutEnabledSelector = (state: GlobalState) =>
  premiumMessagesOptInEnabled &&
  (fromConfig(state, ({ premiumMessages }) => premiumMessages.opt_in_out_enabled) ?? false);
