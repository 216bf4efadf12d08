/** A veil with a spinner over a screen's content while something runs. */
import type { PropsWithChildren, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ButtonOutline } from "@/design/Button";
import { hexToRgba, ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { VSpacer } from "@/design/Spacers";
import { H3 } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { useLateOpacity } from "./hooks/useHasLasted";
import { LoadingIndicator } from "./LoadingIndicator";
import { Overlay } from "./Overlay";
import { SlowNotice } from "./SlowNotice";

export const BoxedRefreshIndicator = ({
  caption,
  action,
  white = false,
  isOnText = false
}: {
  caption?: ReactNode;
  action?: ReactNode;
  white?: boolean;
  /** sets the words off from those that shine through the veil */
  isOnText?: boolean;
}) => {
  const theme = useZelvoTheme();
  const backgroundColor = ZelvoColors[theme["appBackground-primary"]];
  return (
    <View style={[styles.box, useLateOpacity(), white && { backgroundColor }]}>
      <View
        style={[
          styles.content,
          isOnText && [
            styles.panel,
            { backgroundColor, borderColor: ZelvoColors[theme["cardBorder-default"]] }
          ]
        ]}
      >
        <LoadingIndicator testID="refreshIndicator" />
        {caption}
        {action}
      </View>
    </View>
  );
};

export interface LoadingSpinnerProps {
  isLoading?: boolean;
  loadingCaption?: string;
  /** of the veil; 1 hides the content */
  loadingOpacity?: number;
  onCancel?: () => void;
}

export const LoadingSpinnerOverlay = ({
  isLoading = false,
  loadingCaption,
  loadingOpacity = 0.7,
  onCancel,
  children
}: PropsWithChildren<LoadingSpinnerProps>) => (
  <Overlay
    backgroundColor={hexToRgba(
      ZelvoColors[useZelvoTheme()["appBackground-primary"]],
      loadingOpacity
    )}
    foreground={
      isLoading && (
        <BoxedRefreshIndicator
          isOnText={loadingOpacity < 1}
          caption={
            <View accessible style={styles.caption}>
              <H3 style={styles.centred}>{loadingCaption || I18n.t("global.remoteStates.wait")}</H3>
              {!onCancel && <SlowNotice />}
            </View>
          }
          action={
            onCancel && (
              <>
                <View style={styles.action}>
                  <ButtonOutline
                    label={I18n.t("global.buttons.cancel")}
                    accessibilityLabel={I18n.t("global.buttons.cancel")}
                    testID="loadingSpinnerOverlayCancelButton"
                    onPress={onCancel}
                  />
                </View>
                <SlowNotice />
                <VSpacer size={24} />
              </>
            )
          }
        />
      )
    }
  >
    {children}
  </Overlay>
);

const styles = StyleSheet.create({
  box: { height: 100, flex: 1, alignItems: "center", justifyContent: "center" },
  content: { alignItems: "center" },
  panel: {
    marginHorizontal: ZelvoVisualCostants.appMarginDefault,
    paddingTop: 24,
    paddingBottom: 16,
    borderWidth: 1,
    borderRadius: 16,
    borderCurve: "continuous"
  },
  caption: { padding: 24 },
  centred: { textAlign: "center" },
  action: { alignSelf: "center" }
});
