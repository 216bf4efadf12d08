import { useRef, useState } from "react";
import { Keyboard, ScrollView } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import type { ZelvoIcon } from "@/design/Icon";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body, H2 } from "@/design/Text";
import { TextInputValidation } from "@/design/TextInput";
import { I18n } from "@/i18n/engine";
import type { TextInput } from "@/platform/Text";
import { setAccessibilityFocus } from "@/ui/accessibility";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { AboveKeyboard } from "@/ui/keyboard";

interface NoticeCodeEntryProps {
  code: "noticeNumber" | "fiscalCode";
  icon: ZelvoIcon;
  value: string;
  onChangeText: (value: string) => void;
  onValidate: (value: string) => boolean;
  counterLimit?: number;
  /** of a valid code */
  onContinue: () => void;
}

/** Where the citizen types one of the codes that are printed on a notice. */
export const NoticeCodeEntry = ({
  code,
  icon,
  value,
  onChangeText,
  onValidate,
  counterLimit,
  onContinue
}: NoticeCodeEntryProps) => {
  const field = useRef<TextInput>(null);
  const [tried, setTried] = useState<string>();
  const onPress = () => {
    if (onValidate(value)) {
      onContinue();
    } else {
      setTried(value);
      Keyboard.dismiss();
      setAccessibilityFocus(field);
    }
  };
  const placeholder = I18n.t(`wallet.payment.manual.${code}.placeholder`);
  return (
    <BaseScreenComponent goBack contextualHelp={emptyContextualHelp}>
      <AboveKeyboard hasFooter>
        <ScrollView keyboardShouldPersistTaps="handled">
          <ContentWrapper>
            <H2 role="heading">{I18n.t(`wallet.payment.manual.${code}.title`)}</H2>
            <VSpacer size={16} />
            <Body>{I18n.t(`wallet.payment.manual.${code}.subtitle`)}</Body>
            <VSpacer size={16} />
            <TextInputValidation
              ref={field}
              autoFocus
              placeholder={placeholder}
              accessibilityLabel={placeholder}
              errorMessage={I18n.t(`wallet.payment.manual.${code}.validationError`)}
              icon={icon}
              value={value}
              onChangeText={onChangeText}
              onValidate={onValidate}
              isTried={tried === value}
              counterLimit={counterLimit}
              textInputProps={{
                keyboardType: "number-pad",
                inputMode: "numeric",
                returnKeyType: "done"
              }}
            />
          </ContentWrapper>
        </ScrollView>
        <FooterWithButtons
          type="SingleButton"
          primary={{
            type: "Solid",
            buttonProps: { label: I18n.t("global.buttons.continue"), onPress }
          }}
        />
      </AboveKeyboard>
    </BaseScreenComponent>
  );
};
