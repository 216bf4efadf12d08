import type { ReactElement } from "react";
import { KeyboardAvoidingView } from "react-native";
import { os } from "@/platform/os";

/** Keeps content clear of the phone's keyboard. `hasHeader`: the screen has one above the content. */
export const withKeyboard = (content: ReactElement, hasHeader = false): ReactElement =>
  os.isIos ? (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={hasHeader ? 110 : 0}>
      {content}
    </KeyboardAvoidingView>
  ) : (
    <KeyboardAvoidingView keyboardVerticalOffset={24}>{content}</KeyboardAvoidingView>
  );
