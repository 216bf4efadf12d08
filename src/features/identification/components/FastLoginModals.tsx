/** What covers the app while an expired session is renewed, or asks the citizen about it. */
import type { Action, Dispatch } from "@reduxjs/toolkit";
import type { ReactElement } from "react";
import { I18n } from "@/i18n/engine";
import { logoutRequest } from "@/session/store/authenticationActions";
import type { TokenRefreshStatus } from "@/session/store/tokenRefresh";
import {
  askUserToRefreshSessionToken,
  clearTokenRefreshError,
  retryTokenRefresh
} from "@/session/store/tokenRefreshActions";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

const texts = (name: "noPin" | "transientError" | "continueNavigation") => ({
  title: I18n.t(`fastLogin.userInteraction.sessionExpired.${name}.title`),
  subtitle: I18n.t(`fastLogin.userInteraction.sessionExpired.${name}.subtitle`)
});

/** The one that the state of the renewal asks for, if any. */
export const FastLoginModals = (
  tokenRefreshing: TokenRefreshStatus,
  isFastLoginUserInteractionNeeded: boolean,
  dispatch: Dispatch<Action>
): ReactElement | undefined => {
  switch (tokenRefreshing.kind) {
    case "no-pin-error":
      return (
        <OperationResultScreenContent
          pictogram="time"
          {...texts("noPin")}
          action={{
            label: I18n.t("fastLogin.userInteraction.sessionExpired.noPin.submitButtonTitle"),
            onPress: () => {
              dispatch(clearTokenRefreshError());
              dispatch(logoutRequest({ withApiCall: false }));
            }
          }}
        />
      );
    case "transient-error":
      return (
        <OperationResultScreenContent
          pictogram="umbrellaNew"
          {...texts("transientError")}
          action={{
            label: I18n.t("global.buttons.retry"),
            onPress: () => dispatch(retryTokenRefresh())
          }}
        />
      );
    case "in-progress":
      return <LoadingScreenContent isLate contentTitle={I18n.t("fastLogin.loadingScreen.title")} />;
    default:
      return isFastLoginUserInteractionNeeded ? (
        <OperationResultScreenContent
          pictogram="time"
          {...texts("continueNavigation")}
          action={{
            label: I18n.t(
              "fastLogin.userInteraction.sessionExpired.continueNavigation.submitButtonTitle"
            ),
            onPress: () => dispatch(askUserToRefreshSessionToken.success("yes"))
          }}
        />
      ) : undefined;
  }
};
