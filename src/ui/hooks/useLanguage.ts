import { useSyncExternalStore } from "react";
import { onLocaleChange } from "@/i18n/engine";
import { getLocalePrimaryWithFallback } from "@/i18n/locale";

/** React's compiler keeps the texts of what is mounted: with this as its `key`, another language draws it anew. */
export const useLanguage = () => useSyncExternalStore(onLocaleChange, getLocalePrimaryWithFallback);
