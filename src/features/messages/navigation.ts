import { CommonActions } from "@react-navigation/native";
import { MESSAGES_ROUTES } from "./store/routes";

export interface MessageRouterParams {
  readonly messageId: string;
  /** a tapped notification leads here */
  readonly fromNotification: boolean;
}

/** Only makes the action: callers differ in who dispatches it. */
export const navigateToMessageRouterAction = (params: MessageRouterParams) =>
  CommonActions.navigate(MESSAGES_ROUTES.MESSAGES_NAVIGATOR, {
    screen: MESSAGES_ROUTES.MESSAGE_ROUTER,
    params
  });
