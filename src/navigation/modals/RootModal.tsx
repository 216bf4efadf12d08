/** What covers the whole app: the first of these that holds. */
import { type PropsWithChildren, useEffect, useRef, useState } from "react";
import { View } from "react-native";
import { isBackendServicesStatusOffSelector } from "@/app/status/store/backendStatus";
import { isAppSupportedSelector, versionInfoDataSelector } from "@/app/status/store/versionInfo";
import { startupTransientErrorSelector } from "@/app/store/startup";
import { ZelvoStyles } from "@/design/constants";
import { FastLoginModals } from "@/features/identification/components/FastLoginModals";
import { IdentificationModal } from "@/features/identification/components/IdentificationModal";
import { trackUpdateAppModal } from "@/navigation/service/analytics";
import { useIsVeiled } from "@/navigation/useIsVeiled";
import { Cover } from "@/platform/Cover";
import {
  trackLoginSessionTimeoutPostPin,
  trackLoginSessionTimeoutPrePin
} from "@/session/analytics";
import { isCoveredSelector } from "@/session/store/identification";
import { isDeviceSupportedSelector } from "@/session/store/lollipop";
import {
  isFastLoginUserInteractionNeededForSessionExpiredSelector,
  tokenRefreshSelector
} from "@/session/store/tokenRefresh";
import { setAccessibilityFocus } from "@/ui/accessibility";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { HELD_MS, UNNOTICED_MS } from "@/ui/hooks/useHasLasted";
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
const Recorded = ({ record, children }: PropsWithChildren<{ record?: () => void }>) => {
  useEffect(() => record?.());
  return children;
};

/**
 * Whether the prompt for the unlock code stays a little over a launch or a renewal that goes on from there. Once it has
 * gone, it doesn't come back without a question.
 */
const useIsDoorHeld = (isRenewing: boolean) => {
  const isCovered = useZelvoSelector(isCoveredSelector);
  const isGoingOn = useIsVeiled() || isRenewing;
  const [isHeld, setIsHeld] = useState(isCovered);
  if (isHeld !== isCovered && (isCovered || !isGoingOn)) {
    setIsHeld(isCovered);
  }
  useEffect(() => {
    if (!isCovered) {
      const timer = setTimeout(() => setIsHeld(false), HELD_MS);
      return () => clearTimeout(timer);
    }
  }, [isCovered]);
  return isHeld && !isCovered;
};

/** Whether a renewal takes long enough to be told of, or goes on from the page that told of its failure. */
const useIsRenewalNoticed = () => {
  const { kind } = useZelvoSelector(tokenRefreshSelector);
  const [isNoticed, setIsNoticed] = useState(false);
  useEffect(() => {
    if (kind === "in-progress") {
      const timer = setTimeout(() => setIsNoticed(true), UNNOTICED_MS);
      return () => clearTimeout(timer);
    }
    setIsNoticed(kind === "transient-error");
  }, [kind]);
  return isNoticed;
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
  const isRenewalNoticed = useIsRenewalNoticed();
  const isRenewing = tokenRefreshing.kind === "in-progress";
  const isDoorHeld = useIsDoorHeld(isRenewing);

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
  const isUnnoticed = isRenewing && (isDoorHeld || !isRenewalNoticed);
  if ((!fastLogin || isUnnoticed) && startupError.showError && startupError.kind !== "NOT_SET") {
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
  const record =
    tokenRefreshing.kind === "no-pin-error"
      ? trackLoginSessionTimeoutPrePin
      : trackLoginSessionTimeoutPostPin;
  return (
    <Recorded record={fastLogin && !isUnnoticed ? record : undefined}>
      {fastLogin && !isUnnoticed ? (
        <Blocking>{fastLogin}</Blocking>
      ) : (
        <IdentificationModal isHeld={isDoorHeld} />
      )}
    </Recorded>
  );
};
