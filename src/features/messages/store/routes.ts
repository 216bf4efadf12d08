export const MESSAGES_ROUTES = {
  MESSAGES_NAVIGATOR: "MESSAGES_NAVIGATOR",
  MESSAGES_HOME: "MESSAGES_HOME",
  MESSAGES_SEARCH: "MESSAGES_SEARCH",
  MESSAGE_ROUTER: "MESSAGE_ROUTER",
  MESSAGE_DETAIL: "MESSAGE_DETAIL",
  MESSAGE_DETAIL_ATTACHMENT: "MESSAGE_DETAIL_ATTACHMENT",
  MESSAGE_DETAIL_CALENDAR: "MESSAGE_DETAIL_CALENDAR"
} as const;

declare global {
  interface ZelvoScreens {
    [MESSAGES_ROUTES.MESSAGES_NAVIGATOR]: "navigator";
    /** the message whose notification led here: it has to be agreed to first */
    [MESSAGES_ROUTES.MESSAGES_HOME]: { messageId?: string } | undefined;
    [MESSAGES_ROUTES.MESSAGES_SEARCH]: undefined;
    [MESSAGES_ROUTES.MESSAGE_ROUTER]: {
      messageId: string;
      /** a tapped notification leads here */
      fromNotification: boolean;
      /** its notification was tapped before the login */
      isKept?: boolean;
      /** the citizen has read that it can't be opened */
      hasFailed?: boolean;
    };
    [MESSAGES_ROUTES.MESSAGE_DETAIL]: { messageId: string; serviceId: string };
    [MESSAGES_ROUTES.MESSAGE_DETAIL_ATTACHMENT]: {
      messageId: string;
      attachmentId: string;
      serviceId?: string;
    };
    [MESSAGES_ROUTES.MESSAGE_DETAIL_CALENDAR]: { messageId: string };
  }
}
