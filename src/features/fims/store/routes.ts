export const FIMS_ROUTES = {
  MAIN: "FIMS_MAIN",
  CONSENTS: "FIMS_SSO_CONSENTS",
  HISTORY: "FIMS_HISTORY"
} as const;

/** The screen of a sign-in shows how it ended until it has slid away. */
export const CLOSING_MS = 500;

declare global {
  interface ZelvoScreens {
    [FIMS_ROUTES.MAIN]: "navigator";
    [FIMS_ROUTES.CONSENTS]: { ctaText?: string; ctaUrl?: string };
    [FIMS_ROUTES.HISTORY]: undefined;
  }
}
