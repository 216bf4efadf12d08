/** The identity card is held to the phone, which reads it. */
import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ButtonLink, ButtonSolid } from "@/design/Button";
import { ZelvoColors } from "@/design/colors";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { useInteractiveColor } from "@/design/contexts";
import type { ZelvoPictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { Body, H3 } from "@/design/Text";
import { ReadingState } from "@/features/login/cardReading";
import { CieCardReadingAnimation } from "@/features/login/components/CieCardReadingAnimation";
import { useCardReading } from "@/features/login/hooks/useCardReading";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { os } from "@/platform/os";
import { screenReader } from "@/platform/screenReader";

const getPictogramName = (state: ReadingState): ZelvoPictogram => {
  switch (state) {
    case ReadingState.completed:
      return "success";
    case ReadingState.error:
      return "empty";
    default:
      return os.isIos ? "nfcScaniOS" : "nfcScanAndroid";
  }
};

export const CieCardReaderScreenWrapper = () => {
  const { popToTop } = useZelvoNavigation();
  const { readingState, texts, restart } = useCardReading();
  const color = ZelvoColors[useInteractiveColor()];
  const { title, subtitle, content } = texts;
  useEffect(() => {
    if (content) {
      screenReader.announce(content);
    }
  }, [content]);
  return (
    <SafeAreaView style={ZelvoStyles.flex}>
      <ScrollView centerContent contentContainerStyle={styles.content}>
        <CieCardReadingAnimation
          readingState={readingState}
          circleColor={color}
          pictogramName={getPictogramName(readingState)}
        />
        <VSpacer size={32} />
        <H3
          role="heading"
          accessibilityLabel={subtitle ? `${title}. ${subtitle}` : title}
          style={styles.text}
        >
          {title}
        </H3>
        {subtitle && (
          <>
            <VSpacer size={8} />
            {/* the heading says it too */}
            <Body aria-hidden style={styles.text}>
              {subtitle}
            </Body>
          </>
        )}
        {readingState !== ReadingState.completed && (
          <View style={styles.centred}>
            <VSpacer size={24} />
            {os.isIos && (
              <>
                <ButtonSolid label={I18n.t("authentication.cie.nfc.retry")} onPress={restart} />
                <VSpacer size={24} />
              </>
            )}
            <View style={styles.centred}>
              <ButtonLink label={I18n.t("global.buttons.close")} onPress={popToTop} />
            </View>
          </View>
        )}
      </ScrollView>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
    paddingVertical: 16
  },
  text: { textAlign: "center" },
  // buttons keep to the left of what holds them
  centred: { alignSelf: "center" }
});
