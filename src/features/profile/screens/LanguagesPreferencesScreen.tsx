import * as O from "fp-ts/Option";
import { useState } from "react";
import { sectionStatusSelector } from "@/app/status/store/sections";
import { Banner } from "@/design/Banner";
import { RadioGroup } from "@/design/RadioGroup";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { ZelvoToast } from "@/design/toasts";
import { useProfileUpdate } from "@/features/profile/hooks/useProfileUpdate";
import { preferredLanguageSelector } from "@/features/profile/store/persistedPreferences";
import { preferredLanguageSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import { profileIsUpdatingSelector } from "@/features/profile/store/profile";
import { availableTranslations, I18n, type Locale, setLocale } from "@/i18n/engine";
import {
  fromLocaleToPreferredLanguage,
  fromPreferredLanguageToLocale,
  getFullLocale,
  getLocalePrimaryWithFallback
} from "@/i18n/locale";
import { openWebUrl } from "@/navigation/links/openLink";
import { alert } from "@/platform/alert";
import { AlertModal } from "@/ui/AlertModal";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useLightModal } from "@/ui/LightModal";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

export const LanguagesPreferencesScreen = () => {
  const dispatch = useZelvoDispatch();
  const { showUntilRestart } = useLightModal();
  const isUpdating = useZelvoSelector(profileIsUpdatingSelector);
  const [isChanging, setIsChanging] = useState(false);
  const section = useZelvoSelector(sectionStatusSelector("favourite_language"));
  const chosen = O.toUndefined(useZelvoSelector(preferredLanguageSelector));
  // who has chosen none reads the phone's
  const selected = chosen ?? getLocalePrimaryWithFallback();

  const { update } = useProfileUpdate({
    onSuccess: async ({ preferred_languages: [language] = [] }) => {
      if (!language) {
        return;
      }
      const preferredLanguage = fromPreferredLanguageToLocale(language);
      setIsChanging(true);
      // what is said now is already said in the new language
      await setLocale(preferredLanguage);
      setIsChanging(false);
      dispatch(preferredLanguageSaveSuccess({ preferredLanguage }));
      showUntilRestart(
        <AlertModal message={I18n.t("profile.main.tallixEnvironment.alertMessage")} />
      );
      ZelvoToast.hideAll();
      ZelvoToast.success(I18n.t("profile.preferences.list.preferred_language.toast.success.title"));
    },
    onFailure: () => ZelvoToast.error(I18n.t("errors.profileUpdateError"))
  });

  const onPress = (language: Locale) => {
    if (language === selected) {
      return;
    }
    const question = I18n.t("profile.preferences.list.preferred_language.alert.title");
    alert.show(
      `${question} ${I18n.t(`locales.${language}`)}?`,
      I18n.t("profile.preferences.list.preferred_language.alert.subtitle"),
      [
        { text: I18n.t("global.buttons.cancel"), style: "cancel" },
        {
          text: I18n.t("global.buttons.confirm"),
          style: "default",
          onPress: () => update({ preferred_languages: [fromLocaleToPreferredLanguage(language)] })
        }
      ],
      { cancelable: false }
    );
  };
  return (
    <LoadingSpinnerOverlay isLoading={isUpdating || isChanging}>
      <ZelvoScrollViewWithLargeHeader
        title={{ label: I18n.t("profile.preferences.list.preferred_language.title") }}
        description={I18n.t("profile.preferences.list.preferred_language.subtitle")}
        headerActionsProp={{ showHelp: true }}
        contextualHelpMarkdown={{
          title: "profile.preferences.language.contextualHelpTitle",
          body: "profile.preferences.language.contextualHelpContent"
        }}
      >
        <ContentWrapper>
          <VSpacer size={16} />
          <RadioGroup<string>
            type="radioListItem"
            selectedItem={selected}
            items={availableTranslations.map(id => ({ id, value: I18n.t(`locales.${id}`) }))}
            onPress={id => {
              const language = availableTranslations.find(available => available === id);
              if (language) {
                onPress(language);
              }
            }}
          />
          <VSpacer size={16} />
          {section?.is_visible && (
            <Banner
              size="big"
              color="neutral"
              pictogramName="charity"
              content={section.message[getFullLocale()]}
              action={I18n.t("profile.preferences.list.preferred_language.banner.button")}
              onPress={() => openWebUrl(section.web_url?.[getFullLocale()] ?? "")}
            />
          )}
        </ContentWrapper>
      </ZelvoScrollViewWithLargeHeader>
    </LoadingSpinnerOverlay>
  );
};
