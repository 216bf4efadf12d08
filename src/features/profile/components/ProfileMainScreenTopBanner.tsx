import { ROUTES } from "@/app/store/routes";
import { Alert } from "@/design/Alert";
import { Banner } from "@/design/Banner";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import {
  profileBannerToShowSelector,
  setShowProfileBanner
} from "@/features/profile/store/profileSettings";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { push } from "@/platform/push";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

export const ProfileMainScreenTopBanner = () => {
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();
  const banner = useZelvoSelector(profileBannerToShowSelector);
  return (
    banner && (
      <ContentWrapper>
        <VSpacer size={16} />
        {banner === "NOTIFICATIONS" ? (
          <Alert
            testID="notifications-banner"
            variant="error"
            content={I18n.t("notifications.profileBanner.title")}
            action={I18n.t("notifications.profileBanner.cta")}
            onPress={push.openSettings}
          />
        ) : (
          <Banner
            testID="fiscal-code-banner"
            size="big"
            color="neutral"
            pictogramName="help"
            title={I18n.t("profile.main.banner.title")}
            action={I18n.t("profile.main.banner.action")}
            onPress={() =>
              navigation.navigate(ROUTES.PROFILE_NAVIGATOR, { screen: ROUTES.PROFILE_DATA })
            }
            labelClose={I18n.t("profile.main.banner.close")}
            onClose={() => dispatch(setShowProfileBanner(false))}
          />
        )}
      </ContentWrapper>
    )
  );
};
