import { statusMessageByRouteSelector } from "@/app/status/store/sections";
import { useZelvoSelector } from "./store";
import { useFullLocale } from "./useLanguage";

/** How a notice of the backends looks, by its level. */
export const alertVariantByLevel = {
  normal: "info",
  warning: "warning",
  critical: "error"
} as const;

/** The notice for a route; for the current one when none is named. */
export const useStatusAlertProps = (routeName?: string) => {
  const [message] = useZelvoSelector(statusMessageByRouteSelector(routeName)) ?? [];
  const locale = useFullLocale();
  return (
    message && {
      content: message.message[locale],
      variant: alertVariantByLevel[message.level]
    }
  );
};
