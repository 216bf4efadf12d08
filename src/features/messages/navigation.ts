import { navigateAction, type ScreenParams } from "@/navigation/service/screens";
import { MESSAGES_ROUTES } from "./store/routes";

/** Only makes the action: callers differ in who dispatches it. */
export const navigateToMessageRouterAction = (
  params: ScreenParams<typeof MESSAGES_ROUTES.MESSAGE_ROUTER>
) =>
  navigateAction(MESSAGES_ROUTES.MESSAGES_NAVIGATOR, {
    screen: MESSAGES_ROUTES.MESSAGE_ROUTER,
    params
  });
