import type { zendeskSupportStart } from "./help";

export const ZENDESK_ROUTES = { MAIN: "ZENDESK_MAIN" } as const;

declare global {
  interface ZelvoScreens {
    [ZENDESK_ROUTES.MAIN]: ReturnType<typeof zendeskSupportStart>["payload"];
  }
}
