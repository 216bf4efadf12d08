/** Logs in a citizen that exists for tests only, by name and password. */
import { useFocusEffect } from "@react-navigation/native";
import * as E from "fp-ts/Either";
import * as O from "fp-ts/Option";
import { useCallback, useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { FiscalCode } from "@/core/codecs/strings";
import { getAppVersion } from "@/core/versions";
import { Alert } from "@/design/Alert";
import { VSpacer } from "@/design/Spacers";
import { Body } from "@/design/Text";
import { TextInputPassword, TextInputValidation } from "@/design/TextInput";
import { PasswordLogin } from "@/features/login/api/passwordLogin";
import { isMixpanelEnabled } from "@/features/profile/store/persistedPreferences";
import { useAssistanceLog } from "@/features/support/hooks";
import { I18n } from "@/i18n/engine";
import { handleRegenerateKey } from "@/session/loginKey";
import { testLoginCleanUp, testLoginRequest } from "@/session/store/authenticationActions";
import { lollipopKeyTagSelector } from "@/session/store/lollipop";
import { testLoginSelector } from "@/session/store/testLogin";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

const textInputProps = {
  inputMode: "text",
  returnKeyType: "done",
  autoCorrect: false,
  autoCapitalize: "none"
} as const;

export const TestAuthenticationScreen = () => {
  const { dispatch, getState } = useZelvoStore();
  const log = useAssistanceLog();
  const testLogin = useZelvoSelector(testLoginSelector);
  const [username, setUsername] = useState("");
  const [password, setPassword] = useState("");
  const isRequested = testLogin.kind === "requested";
  useHeaderSecondLevel({ title: "Test login" });
  useFocusEffect(useCallback(() => () => void dispatch(testLoginCleanUp()), [dispatch]));

  const onConfirm = async () => {
    const keyTag = lollipopKeyTagSelector(getState());
    if (O.isNone(keyTag)) {
      log("Missing keyTag");
      return;
    }
    await handleRegenerateKey(keyTag.value, isMixpanelEnabled(getState()), dispatch);
    const login = PasswordLogin.decode({ username, password });
    if (E.isRight(login)) {
      dispatch(testLoginRequest(login.right));
    }
  };
  const label = I18n.t("global.username");
  return (
    <ZelvoScrollView
      actions={{
        type: "SingleButton",
        primary: {
          label: I18n.t("global.buttons.confirm"),
          disabled: !password || !FiscalCode.is(username) || isRequested,
          onPress: () => void onConfirm(),
          testID: "test-login-confirm"
        }
      }}
    >
      <VSpacer size={16} />
      <TextInputValidation
        placeholder={label}
        icon="profile"
        value={username}
        disabled={isRequested}
        onChangeText={setUsername}
        onValidate={FiscalCode.is}
        errorMessage={`${label} is invalid`}
        textInputProps={textInputProps}
        testID="test-login-username"
      />
      <VSpacer size={16} />
      <TextInputPassword
        placeholder={I18n.t("global.password")}
        icon="locked"
        value={password}
        disabled={isRequested}
        onChangeText={setPassword}
        textInputProps={textInputProps}
        testID="test-login-password"
      />
      <VSpacer size={16} />
      <View style={styles.version}>
        <Body>{I18n.t("profile.main.appVersion")}</Body>
        <Body weight="Semibold" numberOfLines={1}>
          {getAppVersion()}
        </Body>
      </View>
      <VSpacer size={16} />
      {isRequested && (
        <ActivityIndicator
          size="large"
          accessibilityHint={I18n.t("global.accessibility.activityIndicator.hint")}
          accessibilityLabel={I18n.t("global.accessibility.activityIndicator.label")}
        />
      )}
      {testLogin.kind === "failed" && (
        <Alert variant="error" title="Error" content={testLogin.errorMessage} />
      )}
      {testLogin.kind === "succedeed" && <Alert variant="success" content="Success" />}
    </ZelvoScrollView>
  );
};

const styles = StyleSheet.create({
  version: { flexDirection: "row", justifyContent: "space-between" }
});
