import { useEffect, useState } from "react";
import { appCurrentStateSelector } from "@/app/store/appState";
import { Banner } from "@/design/Banner";
import { GradientScrollView } from "@/design/GradientScrollView";
import { VSpacer } from "@/design/Spacers";
import { CodeDisplayComponent } from "@/features/varek/components/code/CodeDisplayComponent";
import { useVarekInfoCieBottomSheet } from "@/features/varek/hooks/useVarekInfoCieBottomSheet";
import {
  isVarekCodeFailureSelector,
  isVarekCodeLoadingSelector,
  isVarekCodeSeenSelector,
  varekCodeSelector
} from "@/features/varek/store/code";
import { VarekCodeRoutes } from "@/features/varek/store/routes";
import { varekCodeSeen } from "@/features/varek/store/spendingActions";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { TopScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { Body, H2, Link } from "@/ui/classic/Text";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { useContentWithFF } from "@/ui/hooks/useContentWithFF";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

const texts = "varek.code.onboarding";

/** The only place that shows the code. */
export const VarekCodeDisplayScreen = () => {
  const params = useScreenParams(VarekCodeRoutes.VAREK_CODE_DISPLAY);
  const { isOnboarding } = params;
  const dispatch = useZelvoDispatch();
  const { goBack, replace } = useZelvoNavigation();
  const { present, bottomSheet } = useVarekInfoCieBottomSheet();
  const code = useZelvoSelector(varekCodeSelector);
  const isLoading = useZelvoSelector(isVarekCodeLoadingSelector);
  const isFailure = useZelvoSelector(isVarekCodeFailureSelector);
  const isKnown = useZelvoSelector(isVarekCodeSeenSelector);
  const [shownCode, setShownCode] = useState("");
  if (!isLoading && !isFailure && code !== shownCode) {
    setShownCode(code);
  }
  // a new code was refused over this page: the one that it shows still works
  const hasFailed = isFailure && !(isKnown && shownCode !== "");
  const isHidden = isLoading || hasFailed;
  const forgotten = useContentWithFF(`${texts}.banner.body`);
  useEffect(() => {
    if (hasFailed) {
      replace(VarekCodeRoutes.VAREK_CODE_RESULT, params);
    }
  }, [hasFailed, replace, params]);

  const isAppActive = useZelvoSelector(appCurrentStateSelector) === "active";
  useWhenInFront(isAppActive && !isHidden && code !== "", () => dispatch(varekCodeSeen(true)));

  const leave = () => {
    if (isOnboarding) {
      replace(VarekCodeRoutes.VAREK_CODE_RESULT);
    } else {
      goBack();
    }
  };
  useBackGesture(false);
  useHardwareBackButton(() => {
    // the code that is being made takes the place of the former one: it has to be seen
    if (!isHidden) {
      leave();
    }
    return true;
  });
  return (
    <TopScreenComponent contextualHelp={emptyContextualHelp}>
      <LoadingSpinnerOverlay isLoading={isHidden} loadingOpacity={1}>
        <GradientScrollView
          primaryActionProps={{
            label: I18n.t(isOnboarding ? "global.buttons.continue" : "global.buttons.close"),
            onPress: leave
          }}
        >
          <VSpacer size={24} />
          <H2 role="heading">{I18n.t(`${texts}.header`)}</H2>
          <VSpacer size={16} />
          <Body>
            {I18n.t(`${texts}.body1`)} <Body weight="Bold">{I18n.t(`${texts}.bodyBold`)}</Body>
          </Body>
          <VSpacer size={8} />
          <Link onPress={present}>{I18n.t(`${texts}.bodyCta`)}</Link>
          <VSpacer size={24} />
          <CodeDisplayComponent code={code} />
          <VSpacer size={24} />
          <Banner
            color="neutral"
            size="big"
            pictogramName="security"
            title={I18n.t(`${texts}.banner.header`)}
            content={forgotten}
          />
        </GradientScrollView>
      </LoadingSpinnerOverlay>
      {bottomSheet}
    </TopScreenComponent>
  );
};
