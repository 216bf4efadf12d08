import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { lazyScreen } from "./lazyScreen";

/** The support desk opens over any screen, before the login as after it. */
export const helpCenterRoute = {
  name: ZENDESK_ROUTES.MAIN,
  component: lazyScreen(() => import("@/features/support/SupportStack"), "ZendeskStackNavigator"),
  options: { presentation: "modal", headerShown: false }
} as const;
