/** What covers the app while an expired session is renewed, or asks the citizen about it. */
import type { Action, Dispatch } from "@reduxjs/toolkit";
import type { ReactElement } from "react";
import type { ZelvoPictogram } from "@/design/Pictogram";
import { I18n } from "@/i18n/engine";
import { logoutRequest } from "@/session/store/authenticationActions";
import type { TokenRefreshStatus } from "@/session/store/tokenRefresh";
import {
  askUserToRefreshSessionToken,
  clearTokenRefreshError
} from "@/session/store/tokenRefreshActions";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";
import {
  type OperationResultProps,
  OperationResultScreenContent
} from "@/ui/OperationResultScreenContent";

type AskUserInteractionProps = { pictogramName: ZelvoPictogram } & Pick<
  OperationResultProps,
  "title" | "subtitle"
> & {
    primaryAction?: OperationResultProps["action"];
    secondaryAction?: OperationResultProps["secondaryAction"];
  };

export const AskUserInteractionScreen = ({
  pictogramName,
  title,
  subtitle,
  primaryAction,
  secondaryAction
}: AskUserInteractionProps) => (
  <OperationResultScreenContent
    pictogram={pictogramName}
    title={title}
    subtitle={subtitle}
    action={primaryAction}
    secondaryAction={secondaryAction}
  />
);

export const RefreshTokenLoadingScreen = () => (
  <LoadingScreenContent contentTitle={I18n.t("fastLogin.loadingScreen.title")} />
);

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
        <AskUserInteractionScreen
          pictogramName="time"
          {...texts("noPin")}
          primaryAction={{
            label: I18n.t("fastLogin.userInteraction.sessionExpired.noPin.submitButtonTitle"),
            onPress: () => {
              dispatch(clearTokenRefreshError());
              dispatch(logoutRequest({ withApiCall: false }));
            }
          }}
        />
      );
    case "transient-error":
      return <AskUserInteractionScreen pictogramName="umbrellaNew" {...texts("transientError")} />;
    case "in-progress":
      return <RefreshTokenLoadingScreen />;
    default:
      return isFastLoginUserInteractionNeeded ? (
        <AskUserInteractionScreen
          pictogramName="time"
          {...texts("continueNavigation")}
          primaryAction={{
            label: I18n.t(
              "fastLogin.userInteraction.sessionExpired.continueNavigation.submitButtonTitle"
            ),
            onPress: () => dispatch(askUserToRefreshSessionToken.success("yes"))
          }}
        />
      ) : undefined;
  }
};
