/** A SPID login in the system's own browser. */
import * as O from "fp-ts/Option";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ROUTES } from "@/app/store/routes";
import { ButtonLink, ButtonSolid } from "@/design/Button";
import { ZelvoVisualCostants } from "@/design/constants";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { Body, H3 } from "@/design/Text";
import { trackSpidBrowserError } from "@/features/login/analytics";
import { IdpSuccessfulAuthentication } from "@/features/login/components/IdpSuccessfulAuthentication";
import { useSpidLoginHeader } from "@/features/login/hooks/useSpidLoginHeader";
import { useSpidLoginOutcome } from "@/features/login/hooks/useSpidLoginOutcome";
import { extractLoginResult, getIdpLoginUri, LOGIN_SCHEME } from "@/features/login/loginAddress";
import { isMixpanelEnabled } from "@/features/profile/store/persistedPreferences";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { loginSession } from "@/platform/loginSession";
import { trackLollipopIdpLoginFailure } from "@/session/analytics";
import { isLoginUtilsError, regenerateKeyGetRedirectsAndVerifySaml } from "@/session/loginKey";
import { selectedIdentityProviderSelector } from "@/session/store/authentication";
import {
  browserLoginLeft,
  disableNativeAuthentication
} from "@/session/store/authenticationActions";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { lollipopKeyTagSelector } from "@/session/store/lollipop";
import { nativeLoginSelector } from "@/session/store/nativeLogin";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

type RequestState = "LOADING" | "AUTHORIZING" | "AUTHORIZED";

/** From the second retry on, a browser that still fails is given up. */
const MOST_RETRIES = 1;

export const AuthSessionPage = () => {
  const navigation = useZelvoNavigation();
  const { dispatch, getState } = useZelvoStore();
  const idp = useRef(useZelvoSelector(selectedIdentityProviderSelector)).current;
  const [requestState, setRequestState] = useState<RequestState>("LOADING");
  const { fail, succeed } = useSpidLoginOutcome(idp?.id);
  const canGoBack = requestState === "AUTHORIZING";
  const [providerUrl, setProviderUrl] = useState("");
  /** what an abandoned attempt brings changes nothing */
  const isLeft = useRef(false);
  const isAnswerAwaited = useRef(false);

  const showError = (errorCode?: string) =>
    navigation.replace(ROUTES.AUTH_ERROR_SCREEN, {
      errorCode,
      authMethod: "SPID",
      authLevel: "L2"
    });

  const onBrowserFailure = (error?: unknown) => {
    const description = isLoginUtilsError(error) ? error.userInfo.error : undefined;
    trackSpidBrowserError(idp?.id, description);
    if (description === "NativeAuthSessionClosed") {
      navigation.goBack();
      return;
    }
    isAnswerAwaited.current = false;
    if (nativeLoginSelector(getState()).retries > MOST_RETRIES) {
      dispatch(disableNativeAuthentication());
      navigation.goBack();
    } else {
      showError();
    }
  };

  /** The same address again brings back the page as the citizen left it, with the code that it waits for. */
  const awaitAnswer = async (url: string) => {
    isAnswerAwaited.current = true;
    const answer = await loginSession.open(url, LOGIN_SCHEME).then(
      link => ({ link }),
      (error: unknown) => ({ error })
    );
    if (isLeft.current) {
      return;
    }
    if ("error" in answer) {
      onBrowserFailure(answer.error);
      return;
    }
    isAnswerAwaited.current = false;
    const result = extractLoginResult(answer.link);
    if (result?.success) {
      setRequestState("AUTHORIZED");
      succeed(result.token);
    } else {
      fail(result?.errorCode);
      showError(result?.errorCode);
    }
  };

  const logIn = useEffectEvent(async () => {
    if (!idp) {
      onBrowserFailure();
      return;
    }
    if (!(await loginSession.canBrowse())) {
      if (!isLeft.current) {
        dispatch(disableNativeAuthentication());
        navigation.replace(ROUTES.AUTHENTICATION_IDP_LOGIN);
      }
      return;
    }
    const state = getState();
    const keyTag = lollipopKeyTagSelector(state);
    if (O.isNone(keyTag)) {
      trackLollipopIdpLoginFailure("Missing keyTag while trying to login with lollipop");
      showError();
      return;
    }
    const url = await regenerateKeyGetRedirectsAndVerifySaml(
      getIdpLoginUri(idp.id, 2),
      keyTag.value,
      isMixpanelEnabled(state),
      isFastLoginEnabledSelector(state),
      dispatch
    ).catch(() => undefined);
    if (isLeft.current) {
      return;
    }
    if (url === undefined) {
      showError();
      return;
    }
    setProviderUrl(url);
    setRequestState("AUTHORIZING");
    await awaitAnswer(url);
  });

  useEffect(() => {
    void logIn();
    return () => {
      isLeft.current = true;
    };
  }, []);
  // this screen may still be on its way out when the next provider is chosen
  useEffect(
    () =>
      navigation.addListener("beforeRemove", () => {
        if (idp && isAnswerAwaited.current) {
          dispatch(browserLoginLeft(idp.id));
        }
      }),
    [navigation, dispatch, idp]
  );

  useSpidLoginHeader(idp, { canGoBack });

  switch (requestState) {
    case "AUTHORIZED":
      return <IdpSuccessfulAuthentication />;
    case "LOADING":
      return <LoadingSpinnerOverlay isLoading onCancel={navigation.goBack} />;
    default:
      return (
        <PendingLogin onResume={() => void awaitAnswer(providerUrl)} onBack={navigation.goBack} />
      );
  }
};

const PendingLogin = ({ onResume, onBack }: { onResume: () => void; onBack: () => void }) => (
  <SafeAreaView edges={["bottom"]} style={styles.screen}>
    <View style={styles.content}>
      <Pictogram name="processing" size={120} />
      <VSpacer size={16} />
      <H3 role="heading" style={styles.text}>
        {I18n.t("spid.pending_login.title")}
      </H3>
      <VSpacer size={16} />
      <Body style={styles.text}>{I18n.t("spid.pending_login.details")}</Body>
    </View>
    <ButtonSolid fullWidth label={I18n.t("spid.pending_login.resume")} onPress={onResume} />
    <VSpacer size={24} />
    <View style={styles.link}>
      <ButtonLink label={I18n.t("spid.pending_login.button")} onPress={onBack} />
    </View>
    <VSpacer size={24} />
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  },
  content: { flex: 1, alignItems: "center", justifyContent: "center" },
  text: { textAlign: "center" },
  link: { alignSelf: "center" }
});
