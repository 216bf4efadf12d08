import { isSettingsVisibleAndHideProfileSelector } from "@/features/profile/store/profileSettings";
import { I18n } from "@/i18n/engine";
import type { PlaceholderOf, TextKey } from "@/i18n/keys";
import { useZelvoSelector } from "./store";

/** The texts that say where in the app something can be changed. */
type PageNameKey = {
  [Key in TextKey]: [PlaceholderOf<Key>] extends ["pageName"] ? Key : never;
}[TextKey];

/** Such a text with the name that the page has now. */
export const useContentWithFF = (key: PageNameKey): string => {
  const hasSettings = useZelvoSelector(isSettingsVisibleAndHideProfileSelector);
  const pageName = I18n.t(hasSettings ? "global.buttons.settings" : "navigation.profile");
  return (I18n.t as (key: string, values: object) => string)(key, { pageName });
};
