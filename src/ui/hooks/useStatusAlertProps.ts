import { statusMessageByRouteSelector } from "@/app/status/store/sections";
import { getFullLocale } from "@/i18n/locale";
import { useZelvoSelector } from "./store";

/** How a notice of the backends looks, by its level. */
export const alertVariantByLevel = {
  normal: "info",
  warning: "warning",
  critical: "error"
} as const;

/** The notice for a route; for the current one when none is named. */
export const useStatusAlertProps = (routeName?: string) => {
  const [message] = useZelvoSelector(statusMessageByRouteSelector(routeName)) ?? [];
  return (
    message && {
      content: message.message[getFullLocale()],
      variant: alertVariantByLevel[message.level]
    }
  );
};
