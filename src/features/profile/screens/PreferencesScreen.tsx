import { ROUTES } from "@/app/store/routes";
import { checkAndRequestPermission, showCalendarDenied } from "@/features/profile/calendar";
import { NavigationRows } from "@/features/profile/components/NavigationRows";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import type { PlainScreen } from "@/navigation/service/screens";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

export const PreferencesScreen = () => {
  const navigation = useZelvoNavigation();
  const open = (screen: PlainScreen) => navigation.navigate(ROUTES.PROFILE_NAVIGATOR, { screen });
  const openCalendars = async () => {
    const { authorized, asked } = await checkAndRequestPermission();
    if (!navigation.isFocused()) {
      return;
    }
    if (authorized) {
      open(ROUTES.PROFILE_PREFERENCES_CALENDAR);
    } else if (!asked) {
      showCalendarDenied();
    }
  };
  const row = (title: string, description: string, onPress: () => void) => ({
    title,
    description,
    accessibilityLabel: `${title} ${description}`,
    onPress
  });
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{ label: I18n.t("profile.preferences.title") }}
      description={I18n.t("profile.preferences.subtitle")}
      headerActionsProp={{ showHelp: true }}
      contextualHelpMarkdown={{
        title: "profile.preferences.contextualHelpTitle",
        body: "profile.preferences.contextualHelpContent"
      }}
      faqCategories={["profile", "privacy", "authentication_SPID"]}
    >
      <NavigationRows
        rows={[
          row(
            I18n.t("profile.preferences.list.notifications.title"),
            I18n.t("profile.preferences.list.notifications.subtitle"),
            () => open(ROUTES.PROFILE_PREFERENCES_NOTIFICATIONS)
          ),
          row(
            I18n.t("profile.preferences.list.preferred_calendar.title"),
            I18n.t("profile.preferences.list.preferred_calendar.description"),
            () => void openCalendars()
          ),
          row(
            I18n.t("profile.preferences.list.service_contact.title"),
            I18n.t("profile.preferences.list.service_contact.subtitle"),
            () => open(ROUTES.PROFILE_PREFERENCES_SERVICES)
          ),
          row(
            I18n.t("profile.preferences.list.send_email_messages.title"),
            I18n.t("profile.preferences.list.send_email_messages.subtitle"),
            () => open(ROUTES.PROFILE_PREFERENCES_EMAIL_FORWARDING)
          ),
          row(
            I18n.t("profile.preferences.list.language.title"),
            I18n.t("profile.preferences.list.language.subtitle"),
            () => open(ROUTES.PROFILE_PREFERENCES_LANGUAGE)
          )
        ]}
      />
    </ZelvoScrollViewWithLargeHeader>
  );
};
