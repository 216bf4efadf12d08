import { ZENDESK_ROUTES } from "@/features/support/store/routes";
import { lazyScreen } from "./lazyScreen";

/** Help opens over any screen, before the login as after it. */
export const helpCenterRoute = {
  name: ZENDESK_ROUTES.MAIN,
  component: lazyScreen(
    () => import("@/features/support/screens/ZendeskSupportHelpCenter"),
    "ZendeskSupportHelpCenter"
  ),
  options: { presentation: "modal" }
} as const;
