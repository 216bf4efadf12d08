import { useSyncExternalStore } from "react";
import { onLocaleChange } from "@/i18n/engine";
import { getFullLocale, getLocalePrimaryWithFallback } from "@/i18n/locale";

/** React's compiler keeps the texts of what is mounted: with this as its `key`, another language draws it anew. */
export const useLanguage = () => useSyncExternalStore(onLocaleChange, getLocalePrimaryWithFallback);

/** For a remote text above the screens that another language draws anew. */
export const useFullLocale = () => useSyncExternalStore(onLocaleChange, getFullLocale);
