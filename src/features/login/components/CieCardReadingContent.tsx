/*
 * Lays out the reading of an identity card: the animation, a heading, a subtitle if there is one
 * and, until the card has been read, the children and a button to close. It keeps no state of its
 * own, so the parent moves it on by passing another readingState with the texts that belong to it.
 * Of these texts, `content` is never drawn but goes to the screen reader.
 */
import { type ReactNode, useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ButtonLink } from "@/design/Button";
import { ZelvoColors } from "@/design/colors";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import type { ZelvoPictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { Body, H3 } from "@/design/Text";
import { ReadingState, type ReadingTexts } from "@/features/login/cardReading";
import { I18n } from "@/i18n/engine";
import { os } from "@/platform/os";
import { screenReader } from "@/platform/screenReader";
import { CieCardReadingAnimation } from "./CieCardReadingAnimation";

/**
 * Waiting and reading share the default, so the pictogram stays the same when the card is found
 * and only the ring starts to move.
 */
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

interface CieCardReadingContentProps {
  readingState: ReadingState;
  texts: ReadingTexts;
  /**
   * Can't be called from here once the reading is completed, as the button is gone by then.
   */
  onClose: () => void;
  /** above the way out */
  children?: ReactNode;
}

/** A whole screen, while the identity card is held to the phone. */
export const CieCardReadingContent = ({
  readingState,
  texts: { title, subtitle, content },
  onClose,
  children
}: CieCardReadingContentProps) => {
  // The theme gives the name of a colour, which ZelvoColors turns into the colour itself.
  const color = ZelvoColors[useZelvoTheme()["interactiveElem-default"]];
  // Depends on the text alone, so other renders don't repeat it. Two failures in a row with the
  // same message are announced once, unless another text came between them.
  useEffect(() => {
    // Skips a missing text and an empty one, both of which getTextForState can give.
    if (content) {
      screenReader.announce(content);
    }
  }, [content]);
  // With a subtitle the heading is read out as "title. subtitle" in one go, otherwise as the title
  // alone.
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
            {children}
            <View style={styles.centred}>
              <ButtonLink label={I18n.t("global.buttons.close")} onPress={onClose} />
            </View>
          </View>
        )}
      </ScrollView>
    </SafeAreaView>
  );
};

/**
 * flexGrow stretches short content to the full height, so that it can be centred; longer content
 * scrolls.
 */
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
