export const BONUS_ROUTES = {
  MAIN: "BONUS_ROUTES_MAIN",
  BONUS_AVAILABLE_LIST: "BONUS_AVAILABLE_LIST"
} as const;

declare global {
  interface ZelvoScreens {
    [BONUS_ROUTES.MAIN]: "navigator";
    [BONUS_ROUTES.BONUS_AVAILABLE_LIST]: undefined;
  }
}
