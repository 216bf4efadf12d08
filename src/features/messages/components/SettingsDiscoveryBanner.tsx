import { View } from "react-native";
import { ROUTES } from "@/app/store/routes";
import { Banner } from "@/design/Banner";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import {
  hasUserAcknowledgedSettingsBannerSelector,
  isSettingsVisibleAndHideProfileSelector,
  setHasUserAcknowledgedSettingsBanner
} from "@/features/profile/store/profileSettings";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

/** Tells where the profile went when it lost its tab. */
export const SettingsDiscoveryBanner = () => {
  const dispatch = useZelvoDispatch();
  const hasMoved = useZelvoSelector(isSettingsVisibleAndHideProfileSelector);
  const isAcknowledged = useZelvoSelector(hasUserAcknowledgedSettingsBannerSelector);
  return (
    hasMoved &&
    !isAcknowledged && (
      <View>
        <VSpacer size={16} />
        <ContentWrapper>
          <Banner
            size="big"
            color="neutral"
            pictogramName="settings"
            content={I18n.t("settings.informativeBanner.content")}
            action={I18n.t("settings.informativeBanner.action")}
            onPress={() =>
              NavigationService.navigate(ROUTES.PROFILE_NAVIGATOR, { screen: ROUTES.SETTINGS_MAIN })
            }
            labelClose={I18n.t("global.buttons.close")}
            onClose={() => dispatch(setHasUserAcknowledgedSettingsBanner(true))}
          />
        </ContentWrapper>
        <VSpacer size={16} />
      </View>
    )
  );
};
