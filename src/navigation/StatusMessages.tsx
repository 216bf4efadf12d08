/** Notices of the backends: over the whole app for the current route, or for one section. */
import { type PropsWithChildren, useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { isMixpanelInitializedSelector } from "@/analytics/store/mixpanel";
import type { SectionStatusKey } from "@/api/content/backendStatus";
import { Alert, AlertEdgeToEdgeWrapper } from "@/design/Alert";
import { ZelvoColors } from "@/design/colors";
import { isMixpanelEnabled } from "@/features/profile/store/persistedPreferences";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useSpokenNotice } from "@/ui/hooks/useSpokenNotice";
import { useStatusAlertProps } from "@/ui/hooks/useStatusAlertProps";
import { type OnSectionRef, useSectionRef, useSectionStatus } from "@/ui/SectionStatus";

export const StatusMessages = ({ children }: PropsWithChildren) => {
  const alertProps = useStatusAlertProps();
  useSpokenNotice(alertProps?.content);
  return <AlertEdgeToEdgeWrapper alertProps={alertProps}>{children}</AlertEdgeToEdgeWrapper>;
};

interface ModalSectionStatusProps {
  sectionKey: SectionStatusKey;
  /** over the top of the screen instead of in the flow */
  sticky?: boolean;
  onSectionRef?: OnSectionRef;
  /** records that the banner shows */
  trackingAction?: () => void;
}

export const ModalSectionStatusComponent = ({
  sectionKey,
  sticky = false,
  onSectionRef,
  trackingAction
}: ModalSectionStatusProps) => {
  const { top } = useSafeAreaInsets();
  const { isVisible, message, variant, moreInfo } = useSectionStatus(sectionKey);
  const isAnalyticsOn = useZelvoSelector(isMixpanelInitializedSelector);
  const isRefused = useZelvoSelector(isMixpanelEnabled) === false;
  const track = useEffectEvent(() => trackingAction?.());
  useEffect(() => {
    if (isVisible && isAnalyticsOn && !isRefused) {
      track();
    }
  }, [isVisible, isAnalyticsOn, isRefused]);
  const alert = useSectionRef(isVisible, onSectionRef);
  return (
    isVisible && (
      <View
        style={[
          { paddingTop: top, backgroundColor: ZelvoColors[`${variant}-100`] },
          sticky && styles.sticky
        ]}
      >
        <Alert
          fullWidth
          ref={alert}
          content={message}
          variant={variant}
          testID={`ModalSectionStatusComponent${moreInfo ? "Pressable" : "Content"}`}
          {...(moreInfo || undefined)}
        />
      </View>
    )
  );
};

const styles = StyleSheet.create({
  sticky: { position: "absolute", top: 0, left: 0, right: 0, zIndex: 1000 }
});
