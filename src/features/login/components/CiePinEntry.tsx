import { useIsFocused } from "@react-navigation/native";
import { type PropsWithChildren, useEffect, useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { pinPukHelpUrl } from "@/app/config";
import { withTrailingPoliceCarLightEmojii } from "@/core/text";
import { OTPInput } from "@/design/CodeInput";
import { ZelvoVisualCostants } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import { H2, LabelLink } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import type { TextInput } from "@/platform/Text";
import { isCieLoginUatEnabledSelector } from "@/session/store/cie";
import { setAccessibilityFocus } from "@/ui/accessibility";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { AboveKeyboard } from "@/ui/keyboard";
import { LegacyMarkdown } from "@/ui/markdown/Markdown";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

export const CIE_PIN_LENGTH = 8;
const READER_FOCUS_DELAY_MS = 300;

const ForgottenPin = ({ onForgotten }: { onForgotten?: () => void }) => (
  <>
    <LegacyMarkdown avoidTextSelection>{I18n.t("bottomSheets.ciePin.content")}</LegacyMarkdown>
    <VSpacer size={24} />
    <LabelLink
      onPress={() => {
        onForgotten?.();
        openWebUrl(pinPukHelpUrl);
      }}
    >
      {I18n.t("authentication.cie.pin.bottomSheetCTA")}
    </LabelLink>
    <VSpacer size={24} />
  </>
);

type CiePinEntryProps = PropsWithChildren<{
  /** typed so far */
  pin: string;
  onPinChange: (pin: string) => void;
  /** another number empties the field and puts the cursor into it */
  attempt?: number;
  /** the citizen asks where the PIN is found */
  onHelp: () => void;
  onForgotten?: () => void;
}>;

/** A whole screen that asks for the identity card's PIN. */
export const CiePinEntry = ({
  pin,
  onPinChange,
  attempt = 1,
  onHelp,
  onForgotten,
  children
}: CiePinEntryProps) => {
  const isFocused = useIsFocused();
  const pinEntry = useRef<TextInput>(null);
  const isUat = useZelvoSelector(isCieLoginUatEnabledSelector);
  const { bottomSheet, present } = useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("bottomSheets.ciePin.title"),
    component: <ForgottenPin onForgotten={onForgotten} />
  });
  useEffect(() => {
    if (isFocused) {
      setAccessibilityFocus(pinEntry, READER_FOCUS_DELAY_MS);
    }
  }, [isFocused]);
  useHeaderSecondLevel({
    title: withTrailingPoliceCarLightEmojii("", isUat),
    supportRequest: true,
    faqCategories: ["authentication_CIE"],
    contextualHelpMarkdown: {
      title: "authentication.cie.pin.contextualHelpTitle",
      body: "authentication.cie.pin.contextualHelpBody"
    }
  });
  return (
    <AboveKeyboard>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <H2 role="heading">{I18n.t("authentication.cie.pin.pinCardTitle")}</H2>
        <VSpacer size={8} />
        <LabelLink
          onPress={() => {
            onHelp();
            present();
          }}
        >
          {I18n.t("authentication.cie.pin.subtitleCTA")}
        </LabelLink>
        <VSpacer size={24} />
        <OTPInput
          // the cursor comes back with the screen, and for another attempt
          key={`${isFocused} ${attempt}`}
          ref={pinEntry}
          secret
          autoFocus={isFocused}
          value={pin}
          length={CIE_PIN_LENGTH}
          onValueChange={onPinChange}
          accessibilityLabel={I18n.t("authentication.cie.pin.accessibility.label")}
          accessibilityHint={I18n.t("authentication.cie.pin.accessibility.hint")}
          deleteButtonAccessibilityLabel={I18n.t("identification.unlockCode.accessibility.delete")}
          testID="cie-pin"
        />
        {children}
      </ScrollView>
      {bottomSheet}
    </AboveKeyboard>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault, paddingVertical: 16 }
});
