import { useEffect, useRef } from "react";
import { View } from "react-native";
import type { SpidIdp } from "@/api/content/idps";
import { loadIdps } from "@/app/content/store/contentActions";
import { ROUTES } from "@/app/store/routes";
import { ZelvoStyles } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import { trackLoginSpidIdpSelected, trackSpidLoginIdpSelection } from "@/features/login/analytics";
import { IdpsGrid } from "@/features/login/components/IdpsGrid";
import { SessionLengthBanner } from "@/features/login/components/SessionLengthBanner";
import { useShuffledIdps } from "@/features/login/components/useShuffledIdps";
import { useAssistanceLog } from "@/features/support/hooks";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import type { PlainScreen } from "@/navigation/service/screens";
import { device } from "@/platform/device";
import { os } from "@/platform/os";
import { Pressable } from "@/platform/Pressable";
import { idpSelected } from "@/session/store/authenticationActions";
import {
  isBrowserServingSelector,
  isNativeLoginEnabledSelector
} from "@/session/store/nativeLogin";
import { useZelvoStore } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";

const TOUCHES_TO_TEST_IDP = 5;

const testIdp: SpidIdp = {
  id: "test",
  name: "Test Idp",
  logo: "",
  profileUrl: "",
  isTestIdp: true
};

/** The system's browser takes logins from iOS 14 on. */
const hasBrowserSession = () => !os.isIos || Number.parseInt(device.osVersion, 10) > 13;

export const IdpSelectionScreen = () => {
  const navigation = useZelvoNavigation();
  const { dispatch, getState } = useZelvoStore();
  const log = useAssistanceLog();
  const idps = useShuffledIdps();
  const touches = useRef(0);
  const open = (screen: PlainScreen) => navigation.navigate(ROUTES.AUTHENTICATION, { screen });

  useEffect(() => {
    dispatch(loadIdps.request());
  }, [dispatch]);
  useOnFirstRender(trackSpidLoginIdpSelection);
  useHeaderSecondLevel({
    title: I18n.t("authentication.idp_selection.headerTitle"),
    supportRequest: true,
    faqCategories: ["authentication_IPD_selection"],
    contextualHelpMarkdown: {
      title: "authentication.idp_selection.contextualHelpTitle",
      body: "authentication.idp_selection.contextualHelpContent"
    }
  });

  const onIdpSelected = (idp: SpidIdp) => {
    dispatch(idpSelected(idp));
    log(`IDP selected: ${idp.id}`);
    void trackLoginSpidIdpSelected(idp.id, getState());
    // read after the dispatch, which counts when a provider is chosen again after its page gave no answer
    const state = getState();
    const isNativeLoginOn =
      isBrowserServingSelector(state) && isNativeLoginEnabledSelector(state) && hasBrowserSession();
    open(isNativeLoginOn ? ROUTES.AUTHENTICATION_AUTH_SESSION : ROUTES.AUTHENTICATION_IDP_LOGIN);
  };
  const onBannerPress = () => {
    touches.current = (touches.current + 1) % TOUCHES_TO_TEST_IDP;
    if (touches.current === 0) {
      dispatch(idpSelected(testIdp));
      open(ROUTES.AUTHENTICATION_IDP_TEST);
    }
  };
  return (
    <View style={ZelvoStyles.flex}>
      <IdpsGrid
        idps={idps}
        onIdpSelected={onIdpSelected}
        headerComponent={
          <>
            <Pressable
              accessible={false}
              tabIndex={-1}
              onPress={onBannerPress}
              testID="idp-selection-banner"
            >
              <SessionLengthBanner />
            </Pressable>
            <VSpacer size={8} />
          </>
        }
        footerComponent={<VSpacer size={40} />}
      />
    </View>
  );
};
