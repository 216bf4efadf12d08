import { useFocusEffect, useIsFocused, useRoute } from "@react-navigation/native";
import { LinearGradient } from "expo-linear-gradient";
import { useCallback, useEffect } from "react";
import { StatusBar, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { hexToRgba, ZelvoColors } from "@/design/colors";
import { IconButton } from "@/design/IconButton";
import { TabItem, TabNavigation } from "@/design/TabNavigation";
import { useFreeOfToasts } from "@/design/toastPlace";
import {
  type BarcodeAnalyticsFlow,
  trackBarcodeCameraAuthorizationDenied,
  trackBarcodeCameraAuthorizationNotDetermined,
  trackBarcodeCameraAuthorized,
  trackBarcodeCameraAuthorizedFromSettings,
  trackBarcodeScanScreenView,
  trackBarcodeScanTorch,
  trackZendeskSupport
} from "@/features/barcodes/analytics";
import { canShowHelpSelector, type HelpMaterial } from "@/features/support/store/help";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { os } from "@/platform/os";
import { BaseHeader } from "@/ui/classic/BaseHeader";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useIsInFront } from "@/ui/hooks/useIsInFront";
import { useStartSupportRequest } from "@/ui/hooks/useStartSupportRequest";
import { CameraPermissionView } from "./CameraPermissionView";
import {
  type CameraScannerOptions,
  useZelvoBarcodeCameraScanner
} from "./useZelvoBarcodeCameraScanner";

interface BarcodeScanBaseScreenProps
  extends HelpMaterial,
    Omit<CameraScannerOptions, "isDisabled"> {
  onFileInputPressed: () => void;
  onManualInputPressed: () => void;
  /** the camera is off */
  isDisabled?: boolean;
  hideHelpButton?: boolean;
  barcodeAnalyticsFlow: BarcodeAnalyticsFlow;
}

const useHelp = (
  { contextualHelp, contextualHelpMarkdown, faqCategories }: HelpMaterial,
  flow: BarcodeAnalyticsFlow
) => {
  const { name } = useRoute();
  const canShowHelp = useZelvoSelector(canShowHelpSelector);
  const start = useStartSupportRequest({ contextualHelp, contextualHelpMarkdown, faqCategories });
  return canShowHelp && (contextualHelp || contextualHelpMarkdown)
    ? () => {
        trackZendeskSupport(name, flow);
        start();
      }
    : undefined;
};

/** The camera with its tabs: what becomes of a code, a file or typed data is the screen's own. */
export const BarcodeScanBaseScreenComponent = ({
  onFileInputPressed,
  onManualInputPressed,
  isDisabled = false,
  hideHelpButton = false,
  barcodeAnalyticsFlow: flow,
  contextualHelp,
  contextualHelpMarkdown,
  faqCategories,
  ...scannerOptions
}: BarcodeScanBaseScreenProps) => {
  const { top, bottom } = useSafeAreaInsets();
  const { goBack } = useZelvoNavigation();
  const isFocused = useIsFocused();
  const isInFront = useIsInFront();
  const scanner = useZelvoBarcodeCameraScanner({
    ...scannerOptions,
    isDisabled: isDisabled || !isInFront
  });
  const startHelp = useHelp({ contextualHelp, contextualHelpMarkdown, faqCategories }, flow);

  useFocusEffect(useCallback(() => void trackBarcodeScanScreenView(flow), [flow]));
  const { cameraPermissionStatus: status } = scanner;
  useEffect(() => {
    if (status === "not-determined") {
      trackBarcodeCameraAuthorizationNotDetermined();
    } else if (status !== "granted") {
      trackBarcodeCameraAuthorizationDenied();
    }
  }, [status]);

  const cameraView = () => {
    if (status === "granted") {
      return scanner.cameraComponent;
    }
    const isUndecided = status === "not-determined";
    const texts = isUndecided ? "undefined" : "denied";
    const label = I18n.t(`barcodeScan.permissions.${texts}.action`);
    return (
      <CameraPermissionView
        // a new button for each label: a reused one would do for a moment what its old label said
        key={texts}
        pictogram={isUndecided ? "cameraRequest" : "cameraDenied"}
        title={I18n.t(`barcodeScan.permissions.${texts}.title`)}
        body={I18n.t(`barcodeScan.permissions.${texts}.label`)}
        action={{
          label,
          accessibilityLabel: label,
          onPress: () => {
            if (isUndecided) {
              trackBarcodeCameraAuthorized();
              void scanner.requestCameraPermission();
            } else {
              trackBarcodeCameraAuthorizedFromSettings();
              void scanner.openCameraSettings();
            }
          }
        }}
      />
    );
  };

  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <View style={styles.camera}>{cameraView()}</View>
      <View ref={useFreeOfToasts()} style={styles.tabs}>
        <TabNavigation tabAlignment="stretch" selectedIndex={0} color="dark">
          <TabItem
            label={I18n.t("barcodeScan.tabs.scan")}
            accessibilityLabel={I18n.t("barcodeScan.tabs.a11y.scan")}
          />
          <TabItem
            label={I18n.t("barcodeScan.tabs.upload")}
            accessibilityLabel={I18n.t("barcodeScan.tabs.a11y.upload")}
            onPress={onFileInputPressed}
          />
          <TabItem
            label={I18n.t("barcodeScan.tabs.input")}
            accessibilityLabel={I18n.t("barcodeScan.tabs.a11y.input")}
            onPress={onManualInputPressed}
          />
        </TabNavigation>
      </View>
      <LinearGradient
        colors={[hexToRgba(ground, 0.5), hexToRgba(ground, 0)]}
        style={[styles.header, { paddingTop: top }]}
      >
        <BaseHeader
          hideSafeArea
          dark
          backgroundColor="transparent"
          customGoBack={
            <IconButton
              icon="closeLarge"
              color="contrast"
              accessibilityLabel={I18n.t("global.buttons.close")}
              onPress={goBack}
            />
          }
          onShowHelp={hideHelpButton ? undefined : startHelp}
          customRightIcon={
            status === "granted" && scanner.hasTorch
              ? {
                  iconName: scanner.isTorchOn ? "lightFilled" : "light",
                  accessibilityLabel: I18n.t(
                    scanner.isTorchOn
                      ? "accessibility.buttons.torch.turnOff"
                      : "accessibility.buttons.torch.turnOn"
                  ),
                  onPress: () => {
                    trackBarcodeScanTorch();
                    scanner.toggleTorch();
                  }
                }
              : undefined
          }
        />
        {isFocused && (
          <StatusBar
            barStyle="light-content"
            backgroundColor={os.isAndroid ? ground : "transparent"}
            translucent={false}
          />
        )}
      </LinearGradient>
    </View>
  );
};

const ground = ZelvoColors["blueZelvo-850"];
const RADIUS = 24;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ground },
  camera: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderBottomLeftRadius: RADIUS,
    borderBottomRightRadius: RADIUS,
    borderCurve: "continuous"
  },
  tabs: { paddingVertical: 16 },
  header: { position: "absolute", top: 0, width: "100%", height: 160, pointerEvents: "box-none" }
});
