import { zelvoWebSiteUrl } from "@/app/config";
import { Banner } from "@/design/Banner";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { H4 } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import { ComposedBodyFromArray } from "@/ui/ComposedBody";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

export const ProfileAboutApp = () => (
  <ZelvoScrollViewWithLargeHeader
    title={{ label: I18n.t("profile.main.appInfo.title") }}
    description={I18n.t("profile.main.appInfo.subtitle")}
  >
    <ContentWrapper>
      <H4 role="heading">{I18n.t("profile.main.appInfo.paragraphTitle")}</H4>
      <VSpacer size={8} />
      <ComposedBodyFromArray
        textAlign="left"
        body={[
          { text: I18n.t("profile.main.appInfo.paragraphBody1"), weight: "Semibold" },
          { text: I18n.t("profile.main.appInfo.paragraphBody2") }
        ]}
      />
      <VSpacer size={24} />
      <Banner
        size="big"
        color="neutral"
        pictogramName="charity"
        content={I18n.t("profile.main.appInfo.bannerBody")}
        action={I18n.t("profile.main.appInfo.bannerButton")}
        onPress={() => openWebUrl(zelvoWebSiteUrl)}
      />
    </ContentWrapper>
  </ZelvoScrollViewWithLargeHeader>
);
