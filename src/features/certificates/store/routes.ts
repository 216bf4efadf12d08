export const EUCOVIDCERT_ROUTES = {
  MAIN: "EUCOVIDCERT_ROUTES_MAIN",
  CERTIFICATE: "EUCOVIDCERT_CERTIFICATE",
  QRCODE: "EUCOVIDCERT_QRCODE",
  MARKDOWN_DETAILS: "EUCOVIDCERT_MARKDOWN_DETAILS"
} as const;

declare global {
  interface ZelvoScreens {
    [EUCOVIDCERT_ROUTES.MAIN]: "navigator";
    [EUCOVIDCERT_ROUTES.CERTIFICATE]: { authCode: string; messageId: string };
    [EUCOVIDCERT_ROUTES.QRCODE]: { authCode: string };
    [EUCOVIDCERT_ROUTES.MARKDOWN_DETAILS]: { markdownDetails: string };
  }
}
