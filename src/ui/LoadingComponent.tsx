import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ButtonOutline } from "@/design/Button";
import { VSpacer } from "@/design/Spacers";
import { Body, H3 } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { screenReader } from "@/platform/screenReader";
import { useLateOpacity } from "./hooks/useHasLasted";
import { LoadingIndicator } from "./LoadingIndicator";
import { SlowNotice } from "./SlowNotice";

/** A whole screen that waits. */
export const LoadingComponent = ({
  captionTitle = I18n.t("global.remoteStates.wait"),
  captionSubtitle,
  onCancel,
  testID
}: {
  captionTitle?: string;
  captionSubtitle?: string;
  /** for a screen that nothing else leads away from */
  onCancel?: () => void;
  testID?: string;
}) => {
  const lateOpacity = useLateOpacity();
  const isSeen = lateOpacity.opacity > 0;
  useEffect(() => {
    if (isSeen) {
      screenReader.announce(captionTitle, { queue: true });
    }
  }, [isSeen, captionTitle]);
  return (
    <SafeAreaView style={styles.screen} testID={testID}>
      <View style={[styles.content, lateOpacity]}>
        <View aria-hidden>
          <LoadingIndicator />
        </View>
        <VSpacer size={48} />
        <H3 role="heading" style={styles.text} testID="LoadingSpinnerCaptionTitleID">
          {captionTitle}
        </H3>
        {captionSubtitle && (
          <>
            <VSpacer size={16} />
            <Body style={styles.text} testID="LoadingSpinnerCaptionSubTitleID">
              {captionSubtitle}
            </Body>
          </>
        )}
        <SlowNotice />
        {onCancel && (
          <>
            <VSpacer size={48} />
            <View style={styles.action}>
              <ButtonOutline label={I18n.t("global.buttons.cancel")} onPress={onCancel} />
            </View>
          </>
        )}
      </View>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: "center", justifyContent: "center", paddingHorizontal: 24 },
  content: { alignSelf: "stretch", alignItems: "center" },
  text: { textAlign: "center" },
  action: { alignSelf: "center" }
});
