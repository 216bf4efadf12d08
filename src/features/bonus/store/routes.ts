export const BONUS_ROUTES = {
  MAIN: "BONUS_ROUTES_MAIN",
  BONUS_AVAILABLE_LIST: "BONUS_AVAILABLE_LIST"
} as const;

/** The youth card. */
export const DOD_ROUTES = {
  DETAILS: { MAIN: "DOD_DETAILS_MAIN", DETAILS: "DOD_DETAILS" }
} as const;

declare global {
  interface ZelvoScreens {
    [BONUS_ROUTES.MAIN]: "navigator";
    [BONUS_ROUTES.BONUS_AVAILABLE_LIST]: undefined;
    [DOD_ROUTES.DETAILS.MAIN]: "navigator";
    [DOD_ROUTES.DETAILS.DETAILS]: undefined;
  }
}
