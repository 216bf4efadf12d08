import { useEffect } from "react";
import {
  trackGetProfileEndpointTransientErrorScreen,
  trackGetSessionEndpointTransientErrorScreen
} from "@/app/analytics";
import { isStartupLoaded } from "@/app/store/startup";
import { retryStartup, StartupStatusEnum } from "@/app/store/startupActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

const StartupErrorModal = ({ track }: { track: (isLoggingIn: boolean) => void }) => {
  const dispatch = useZelvoDispatch();
  const isLoggingIn = useZelvoSelector(isStartupLoaded) === StartupStatusEnum.NOT_AUTHENTICATED;
  useEffect(() => track(isLoggingIn), [track, isLoggingIn]);
  return (
    <OperationResultScreenContent
      pictogram="umbrellaNew"
      title={I18n.t("fastLogin.userInteraction.sessionExpired.transientError.title")}
      subtitle={I18n.t("fastLogin.userInteraction.sessionExpired.transientError.subtitle")}
      action={{
        label: I18n.t("fastLogin.userInteraction.sessionExpired.transientError.submitButtonTitle"),
        onPress: () => dispatch(retryStartup())
      }}
    />
  );
};

/** The session's information can't be loaded. */
export const GetSessionEndpointTransientError = () => (
  <StartupErrorModal track={trackGetSessionEndpointTransientErrorScreen} />
);

/** The profile can't be loaded. */
export const GetProfileEndpointTransientError = () => (
  <StartupErrorModal track={trackGetProfileEndpointTransientErrorScreen} />
);
