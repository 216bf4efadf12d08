import { StyleSheet, View } from "react-native";
import { trackIdpAuthenticationSuccessScreen } from "@/features/login/analytics";
import { profileNameSelector } from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { screenReader } from "@/platform/screenReader";
import { loggedInIdpSelector } from "@/session/store/authentication";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { useHasLasted } from "@/ui/hooks/useHasLasted";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { LoadingIndicator } from "@/ui/LoadingIndicator";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { SlowNotice } from "@/ui/SlowNotice";

const GREETING_MS = 1000;

/** The citizen is in; the app is on its way. */
export const IdpSuccessfulAuthentication = () => {
  const idp = useZelvoSelector(loggedInIdpSelector);
  const name = useZelvoSelector(profileNameSelector);
  const greeting = name && I18n.t("authentication.idp_login_success.contentTitle", { name });
  useAvoidHardwareBackButton();
  useOnFirstRender(() => trackIdpAuthenticationSuccessScreen(idp?.id));
  useWhenInFront(greeting || undefined, screenReader.announce);
  // the session and the profile are still being read
  const isWaiting = useHasLasted(GREETING_MS) && !greeting;
  return (
    <OperationResultScreenContent
      isHeaderVisible
      isReadFrom={false}
      pictogram="success"
      title={greeting || (isWaiting ? I18n.t("global.genericWaiting") : " ")}
    >
      {isWaiting && (
        <View style={styles.below}>
          <SlowNotice />
          <View style={styles.spinner}>
            <LoadingIndicator />
          </View>
        </View>
      )}
    </OperationResultScreenContent>
  );
};

const styles = StyleSheet.create({
  // what stands above doesn't move
  below: { height: 0 },
  spinner: { position: "absolute", top: 56, alignSelf: "center" }
});
