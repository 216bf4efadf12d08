/** What covers the whole app: the first of these that holds. */
import { type PropsWithChildren, useEffect, useRef } from "react";
import { View } from "react-native";
import { isBackendServicesStatusOffSelector } from "@/app/status/store/backendStatus";
import { isAppSupportedSelector, versionInfoDataSelector } from "@/app/status/store/versionInfo";
import { startupTransientErrorSelector } from "@/app/store/startup";
import { ZelvoStyles } from "@/design/constants";
import { FastLoginModals } from "@/features/identification/components/FastLoginModals";
import { IdentificationModal } from "@/features/identification/components/IdentificationModal";
import { trackUpdateAppModal } from "@/navigation/service/analytics";
import { Cover } from "@/platform/Cover";
import {
  trackLoginSessionTimeoutPostPin,
  trackLoginSessionTimeoutPrePin
} from "@/session/analytics";
import { isDeviceSupportedSelector } from "@/session/store/lollipop";
import {
  isFastLoginUserInteractionNeededForSessionExpiredSelector,
  tokenRefreshSelector
} from "@/session/store/tokenRefresh";
import { setAccessibilityFocus } from "@/ui/accessibility";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { useCoveringScreen } from "@/ui/PressGround";
import {
  GetProfileEndpointTransientError,
  GetSessionEndpointTransientError
} from "./StartupErrorModal";
import { SystemOffModal } from "./SystemOffModal";
import { UnsupportedDeviceScreen } from "./UnsupportedDeviceScreen";
import { UpdateAppModal } from "./UpdateAppModal";

/** There is no way back from it, and the screen reader begins at its top, not at its first button. */
const Blocking = ({ children }: PropsWithChildren) => {
  useAvoidHardwareBackButton();
  useCoveringScreen();
  const content = useRef<View>(null);
  useEffect(() => setAccessibilityFocus(content), []);
  return (
    <Cover>
      <View ref={content} style={ZelvoStyles.flex}>
        {children}
      </View>
    </Cover>
  );
};

/** Records each time that its content is drawn. */
const Recorded = ({ record, children }: PropsWithChildren<{ record: () => void }>) => {
  useEffect(record);
  return children;
};

export const RootModal = () => {
  const dispatch = useZelvoDispatch();
  const isDeviceSupported = useZelvoSelector(isDeviceSupportedSelector);
  const areSystemsOff = useZelvoSelector(isBackendServicesStatusOffSelector);
  const isAppSupported = useZelvoSelector(isAppSupportedSelector);
  const versionInfo = useZelvoSelector(versionInfoDataSelector);
  const tokenRefreshing = useZelvoSelector(tokenRefreshSelector);
  const isInteractionNeeded = useZelvoSelector(
    isFastLoginUserInteractionNeededForSessionExpiredSelector
  );
  const startupError = useZelvoSelector(startupTransientErrorSelector);

  if (!isDeviceSupported) {
    return (
      <Blocking>
        <UnsupportedDeviceScreen />
      </Blocking>
    );
  }
  if (areSystemsOff) {
    return (
      <Blocking>
        <SystemOffModal />
      </Blocking>
    );
  }
  if (!isAppSupported) {
    return (
      <Recorded record={() => trackUpdateAppModal(versionInfo?.min_app_version)}>
        <Blocking>
          <UpdateAppModal />
        </Blocking>
      </Recorded>
    );
  }
  const fastLogin = FastLoginModals(tokenRefreshing, isInteractionNeeded, dispatch);
  if (fastLogin) {
    return (
      <Recorded
        record={
          tokenRefreshing.kind === "no-pin-error"
            ? trackLoginSessionTimeoutPrePin
            : trackLoginSessionTimeoutPostPin
        }
      >
        <Blocking>{fastLogin}</Blocking>
      </Recorded>
    );
  }
  if (startupError.showError && startupError.kind !== "NOT_SET") {
    return (
      <Blocking>
        {startupError.kind === "GET_SESSION_DOWN" ? (
          <GetSessionEndpointTransientError />
        ) : (
          <GetProfileEndpointTransientError />
        )}
      </Blocking>
    );
  }
  return <IdentificationModal />;
};
