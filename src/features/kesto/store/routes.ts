export const KESTO_ROUTES = {
  MAIN: "KESTO_MAIN",
  USER_DATA_SHARE: "KESTO_USER_DATA_SHARE"
} as const;

declare global {
  interface ZelvoScreens {
    [KESTO_ROUTES.MAIN]: "navigator";
    [KESTO_ROUTES.USER_DATA_SHARE]: undefined;
  }
}
