/** Four pieces of advice on keeping the account safe. */
import { useEffect } from "react";
import { zelvoWebSiteUrl } from "@/app/config";
import { FeatureInfo } from "@/design/FeatureInfo";
import { VSpacer } from "@/design/Spacers";
import { VStack } from "@/design/Stack";
import { trackWhatsNewScreen } from "@/features/messages/analytics";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import {
  isFastLoginFFEnabledSelector,
  isSecurityAdviceAcknowledgedEnabled,
  isSecurityAdviceReadyToShow
} from "@/session/store/fastLogin";
import { setSecurityAdviceAcknowledged } from "@/session/store/fastLoginActions";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

const Suggestions = () => {
  const dispatch = useZelvoDispatch();
  useEffect(() => {
    dispatch(setSecurityAdviceAcknowledged(true));
    trackWhatsNewScreen();
  }, [dispatch]);
  const toWebsite = {
    actionLabel: I18n.t("authentication.security_suggestions.navigate_to_the_site"),
    actionOnPress: () => openWebUrl(zelvoWebSiteUrl)
  };
  return (
    <>
      <VStack space={24}>
        <FeatureInfo
          iconName="fingerprint"
          body={I18n.t("authentication.security_suggestions.fingerprint")}
        />
        <FeatureInfo
          iconName="logout"
          body={I18n.t("authentication.security_suggestions.zelvo_logout")}
          {...toWebsite}
        />
        <FeatureInfo
          iconName="locked"
          body={I18n.t("authentication.security_suggestions.zelvo_lock_access")}
          {...toWebsite}
        />
        <FeatureInfo
          iconName="device"
          body={I18n.t("authentication.security_suggestions.access_new_device")}
        />
      </VStack>
      <VSpacer size={24} />
    </>
  );
};

/** `isOnlyOnDemand`: false also opens the sheet by itself, once for each citizen */
export const useSecuritySuggestionsBottomSheet = (isOnlyOnDemand = true) => {
  const isAcknowledged = useZelvoSelector(isSecurityAdviceAcknowledgedEnabled);
  const isReady = useZelvoSelector(isSecurityAdviceReadyToShow);
  const hasLongSessions = useZelvoSelector(isFastLoginFFEnabledSelector);
  const { bottomSheet, present } = useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("authentication.opt_in.security_suggests"),
    fullScreen: true,
    component: <Suggestions />
  });
  const isDue = !isOnlyOnDemand && isReady && !isAcknowledged && hasLongSessions;
  useWhenInFront(isDue, () => present());
  return {
    securitySuggestionBottomSheet: bottomSheet,
    presentSecuritySuggestionBottomSheet: present
  };
};

export const SecuritySuggestions = () =>
  useSecuritySuggestionsBottomSheet(false).securitySuggestionBottomSheet;
