/** How long a session may last: the choice before each login. */
import { useRef } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { ROUTES } from "@/app/store/routes";
import { Badge } from "@/design/Badge";
import { FeatureInfo } from "@/design/FeatureInfo";
import { GradientScrollView } from "@/design/GradientScrollView";
import { useReadFrom } from "@/design/headers/parts";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { H3 } from "@/design/Text";
import {
  trackLoginSessionChoice,
  trackLoginSessionInfo,
  trackLoginSessionOptIn
} from "@/features/login/analytics";
import { loginScreenOf } from "@/features/login/hooks/useNavigateToLoginMethod";
import { useSecuritySuggestionsBottomSheet } from "@/features/messages/components/SecuritySuggestions";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { useZelvoStore } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";

export const MIN_HEIGHT_TO_SHOW_FULL_RENDER = 820;

export const OptInScreen = () => {
  const choice = useScreenParams(ROUTES.AUTHENTICATION_OPT_IN);
  const navigation = useZelvoNavigation();
  const { dispatch, getState } = useZelvoStore();
  const title = useRef<View>(null);
  const { height } = useWindowDimensions();
  const { securitySuggestionBottomSheet, presentSecuritySuggestionBottomSheet } =
    useSecuritySuggestionsBottomSheet();
  useOnFirstRender(trackLoginSessionOptIn);
  useReadFrom(title, true);
  useHeaderSecondLevel({
    title: "",
    supportRequest: true,
    contextualHelpMarkdown: {
      title: "authentication.opt_in.contextualHelpTitle",
      body: "authentication.opt_in.contextualHelpContent"
    }
  });
  const choose = (enabled: boolean) => () => {
    void trackLoginSessionChoice(enabled ? "365" : "30", getState());
    // first: the next screen's request to the backend already tells it
    dispatch(setFastLoginOptIn({ enabled }));
    navigation.navigate(ROUTES.AUTHENTICATION, loginScreenOf(choice));
  };
  return (
    <>
      <GradientScrollView
        primaryActionProps={{
          label: I18n.t("authentication.opt_in.button_accept_lv"),
          onPress: choose(true)
        }}
        secondaryActionProps={{
          label: I18n.t("authentication.opt_in.button_decline_lv"),
          onPress: choose(false)
        }}
      >
        {height > MIN_HEIGHT_TO_SHOW_FULL_RENDER && (
          <View style={styles.centred}>
            <Pictogram name="passcode" size={120} />
            <VSpacer size={16} />
          </View>
        )}
        <View style={styles.centred}>
          <Badge variant="info" text={I18n.t("authentication.opt_in.news")} />
        </View>
        <VSpacer size={16} />
        <View ref={title} accessible role="heading">
          <H3 style={styles.text}>{I18n.t("authentication.opt_in.title")}</H3>
        </View>
        <VSpacer size={24} />
        <FeatureInfo
          pictogramName="identityCheck"
          body={I18n.t("authentication.opt_in.identity_check")}
        />
        <VSpacer size={24} />
        <FeatureInfo pictogramName="passcode" body={I18n.t("authentication.opt_in.passcode")} />
        <VSpacer size={24} />
        <FeatureInfo
          pictogramName="notification"
          body={I18n.t("authentication.opt_in.notification")}
          actionLabel={I18n.t("authentication.opt_in.security_suggests")}
          actionOnPress={() => {
            trackLoginSessionInfo();
            presentSecuritySuggestionBottomSheet();
          }}
        />
      </GradientScrollView>
      {securitySuggestionBottomSheet}
    </>
  );
};

const styles = StyleSheet.create({
  centred: { alignItems: "center" },
  text: { textAlign: "center" }
});
