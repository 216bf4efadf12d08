import * as O from "fp-ts/Option";
import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { maybeNotNullyString } from "@/core/text";
import { Alert } from "@/design/Alert";
import { ButtonOutline, ButtonSolid } from "@/design/Button";
import { ZelvoVisualCostants } from "@/design/constants";
import { CheckboxLabel } from "@/design/Selection";
import type { SigningOutcome } from "@/features/developer/signingTrial";
import { AboveKeyboard } from "@/ui/keyboard";
import { MultilineInput } from "./MultilineInput";

export interface LollipopPlaygroundState extends Partial<SigningOutcome> {
  /** the signature also covers the body */
  readonly doSignBody: boolean;
}

interface LollipopPlaygroundContentProps {
  playgroundState: LollipopPlaygroundState;
  onSignButtonPress: (message: string) => void;
  onCheckBoxPress: (doSignBody: boolean) => void;
  onClearButtonPress: () => void;
}

export const LollipopPlaygroundContent = ({
  playgroundState: { doSignBody, isVerificationSuccess, verificationResult = "" },
  onSignButtonPress,
  onCheckBoxPress,
  onClearButtonPress
}: LollipopPlaygroundContentProps) => {
  const [message, setMessage] = useState("");
  const isBlank = O.isNone(maybeNotNullyString(message));
  return (
    <AboveKeyboard>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <MultilineInput
          value={message}
          onChangeText={setMessage}
          placeholder="paste your body message here"
          accessibilityLabel="Change HTTP request body"
          accessibilityHint="Paste your body message here"
          style={styles.message}
        />
        <CheckboxLabel label="Sign body" checked={doSignBody} onValueChange={onCheckBoxPress} />
        <ButtonSolid
          fullWidth
          label={doSignBody ? "Sign message with body" : "Sign message"}
          accessibilityLabel="Sign body message"
          disabled={isBlank}
          onPress={() => onSignButtonPress(message)}
        />
        <ButtonOutline
          fullWidth
          label="Clear"
          disabled={isBlank}
          onPress={() => {
            setMessage("");
            onClearButtonPress();
          }}
        />
        {isVerificationSuccess !== undefined && (
          <Alert
            variant={isVerificationSuccess ? "success" : "error"}
            content={verificationResult}
          />
        )}
      </ScrollView>
    </AboveKeyboard>
  );
};

const styles = StyleSheet.create({
  content: { padding: ZelvoVisualCostants.appMarginDefault, rowGap: 16 },
  message: { minHeight: 120, maxHeight: 240 }
});
