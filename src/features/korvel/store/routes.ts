/**
 * Names the screens and, by merging into the global ZelvoScreens, ties each name to the parameters
 * its screen takes. `as const` keeps the literal types that the computed keys of the interface
 * need.
 */
export const KORVEL_ROUTES = {
  MAIN: "KORVEL_ROUTES_MAIN",
  MESSAGE_DETAILS: "KORVEL_ROUTES_MESSAGE_DETAILS",
  MESSAGE_ATTACHMENT: "KORVEL_ROUTES_MESSAGE_ATTACHMENT",
  CANCELLED_MESSAGE_PAID_PAYMENT: "KORVEL_CANCELLED_MESSAGE_PAID_PAYMENT"
} as const;

declare global {
  interface ZelvoScreens {
    [KORVEL_ROUTES.MAIN]: "navigator";
    [KORVEL_ROUTES.MESSAGE_DETAILS]: {
      messageId: string;
      serviceId: string;
      firstTimeOpening: boolean;
    };
    [KORVEL_ROUTES.MESSAGE_ATTACHMENT]: { messageId: string; attachmentId: string };
    [KORVEL_ROUTES.CANCELLED_MESSAGE_PAID_PAYMENT]: {
      noticeCode: string;
      creditorTaxId?: string;
    };
  }
}
