/** Who has pressed something for which the e-mail address must be confirmed waits until the app has looked whether it is. */
import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { sessionEnds } from "@/session/store/authenticationActions";
import { emailConfirmationAwaited, emailConfirmationLookedUp } from "./emailConfirmationActions";

export const isEmailConfirmationAwaitedReducer = createReducer(false, builder =>
  builder
    .addCase(emailConfirmationAwaited, () => true)
    .addCase(emailConfirmationLookedUp, () => false)
    // nobody looks any more
    .addMatcher(
      action => sessionEnds.some(end => end.match(action)),
      () => false
    )
);

export const isEmailConfirmationAwaitedSelector = ({ features }: GlobalState) =>
  features.payments.isEmailConfirmationAwaited;
