import * as O from "fp-ts/Option";
import { ROUTES } from "@/app/store/routes";
import { withEmailBreak } from "@/core/text";
import { ContentWrapper } from "@/design/Stack";
import {
  hasProfileEmailSelector,
  profileEmailSelector,
  profileFiscalCodeSelector,
  profileNameSurnameSelector,
  profileSource
} from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useSource } from "@/ui/hooks/useSource";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";
import { ItemsList } from "@/ui/screenLayouts";

const button = (label: string, onPress: () => void) => ({
  type: "buttonLink" as const,
  componentProps: { label, onPress }
});

export const ProfileDataScreen = () => {
  const navigation = useZelvoNavigation();
  const name = useZelvoSelector(profileNameSurnameSelector);
  const fiscalCode = useZelvoSelector(profileFiscalCodeSelector);
  const email = useZelvoSelector(profileEmailSelector);
  const hasEmail = useZelvoSelector(hasProfileEmailSelector);
  useSource(profileSource);

  const showFiscalCode = () =>
    navigation.navigate(ROUTES.PROFILE_NAVIGATOR, { screen: ROUTES.PROFILE_FISCAL_CODE });
  const editEmail = () => {
    if (hasEmail) {
      navigation.navigate(ROUTES.PROFILE_NAVIGATOR, {
        screen: ROUTES.INSERT_EMAIL_SCREEN,
        params: { isOnboarding: false }
      });
    }
  };
  const rows = [
    { label: I18n.t("profile.data.list.nameSurname"), value: name },
    {
      label: I18n.t("profile.data.list.fiscalCode"),
      value: fiscalCode,
      endElement: button(I18n.t("global.buttons.show"), showFiscalCode)
    },
    {
      label: I18n.t("profile.data.list.email"),
      value: O.isSome(email)
        ? withEmailBreak(email.value)
        : I18n.t("global.remoteStates.notAvailable"),
      endElement: button(I18n.t("global.buttons.edit"), editEmail)
    }
  ];
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{ label: I18n.t("profile.data.title") }}
      description={I18n.t("profile.data.subtitle")}
      headerActionsProp={{ showHelp: true }}
      contextualHelpMarkdown={{
        title: "profile.preferences.contextualHelpTitle",
        body: "profile.preferences.contextualHelpContent"
      }}
      faqCategories={["profile", "privacy", "authentication_SPID"]}
    >
      <ContentWrapper>
        <ItemsList items={rows.filter(({ value }) => value !== undefined)} />
      </ContentWrapper>
    </ZelvoScrollViewWithLargeHeader>
  );
};
