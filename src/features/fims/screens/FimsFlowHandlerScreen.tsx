/** One sign-in to another body's site, from the button that leads there up to when the site opens. */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useLayoutEffect } from "react";
import { StyleSheet } from "react-native";
import * as pot from "@/core/pot";
import { useZelvoTheme } from "@/design/contexts";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body } from "@/design/Text";
import { trackAuthenticationError } from "@/features/fims/analytics";
import { FimsFlowSuccessBody } from "@/features/fims/components/FimsFlowSuccessBody";
import { FimsSSOFullScreenError } from "@/features/fims/components/FimsSSOFullScreenError";
import { FimsUpdateAppAlert } from "@/features/fims/components/FimsUpdateAppAlert";
import { FlowScreenContent } from "@/features/fims/components/FlowScreenContent";
import { fimsRequiresAppUpdateSelector } from "@/features/fims/store/fims";
import {
  fimsCancelOrAbortAction,
  fimsGetConsentsListAction
} from "@/features/fims/store/fimsActions";
import { CLOSING_MS, FIMS_ROUTES } from "@/features/fims/store/routes";
import {
  type FimsFlowState,
  fimsConsentsDataSelector,
  fimsErrorTagSelector,
  fimsLoadingStateSelector,
  fimsRelyingPartyUrlSelector
} from "@/features/fims/store/sso";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { backButton } from "@/platform/backButton";
import { expectUnseenPress, restPressedSpot } from "@/platform/hastyPresses";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";

/** The second of two quick presses would close the screen below: it is ignored even after this screen has gone. */
const useOneBackAtATime = () => {
  const navigation = useZelvoNavigation();
  useEffect(
    () =>
      navigation.addListener("beforeRemove", () => {
        expectUnseenPress();
        restPressedSpot();
        setTimeout(
          backButton.onPress(() => true),
          CLOSING_MS
        );
      }),
    [navigation]
  );
};

export const FimsFlowHandlerScreen = () => {
  const { ctaText, ctaUrl } = useScreenParams(FIMS_ROUTES.CONSENTS);
  const { dispatch, getState } = useZelvoStore();
  const needsUpdate = useZelvoSelector(fimsRequiresAppUpdateSelector);
  const errorTag = useZelvoSelector(fimsErrorTagSelector);
  const loadingState = useZelvoSelector(fimsLoadingStateSelector);
  const consents = pot.toUndefined(useZelvoSelector(fimsConsentsDataSelector));

  const cancel = () => {
    if (fimsLoadingStateSelector(getState()) !== "abort") {
      dispatch(fimsCancelOrAbortAction());
    }
  };
  useOneBackAtATime();
  useHardwareBackButton(() => {
    cancel();
    return true;
  });

  // before anything is drawn: the state may still hold how the last sign-in ended
  useLayoutEffect(() => {
    if (needsUpdate) {
      trackAuthenticationError({}, "update_required");
    } else if (ctaUrl) {
      dispatch(fimsGetConsentsListAction.request({ ctaText, ctaUrl }));
    }
  }, [needsUpdate, ctaText, ctaUrl, dispatch]);
  useFocusEffect(
    useCallback(() => {
      // another sign-in, begun over this one, has taken its place
      if (!needsUpdate && ctaUrl && fimsRelyingPartyUrlSelector(getState()) !== ctaUrl) {
        dispatch(fimsGetConsentsListAction.request({ ctaText, ctaUrl }));
      }
    }, [needsUpdate, ctaText, ctaUrl, dispatch, getState])
  );

  if (needsUpdate) {
    return <FimsUpdateAppAlert />;
  }
  if (errorTag) {
    return <FimsSSOFullScreenError errorTag={errorTag} />;
  }
  if (loadingState) {
    return (
      <FlowScreenContent onAbort={cancel}>
        <Waiting state={loadingState} />
      </FlowScreenContent>
    );
  }
  return consents ? (
    <FimsFlowSuccessBody consents={consents} onAbort={cancel} />
  ) : (
    <FimsSSOFullScreenError errorTag="GENERIC" />
  );
};

const Waiting = ({ state }: { state: FimsFlowState }) => {
  const theme = useZelvoTheme();
  return (
    <LoadingScreenContent headerVisible contentTitle={I18n.t(`FIMS.loadingScreen.${state}.title`)}>
      {(state === "in-app-browser-loading" || state === "abort") && (
        <ContentWrapper>
          <VSpacer size={8} />
          <Body color={theme["icon-default"]} style={styles.centred}>
            {I18n.t("FIMS.loadingScreen.subtitle")}
          </Body>
        </ContentWrapper>
      )}
    </LoadingScreenContent>
  );
};

const styles = StyleSheet.create({ centred: { textAlign: "center" } });
