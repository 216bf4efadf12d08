export const FIMS_ROUTES = {
  MAIN: "FIMS_MAIN",
  CONSENTS: "FIMS_SSO_CONSENTS",
  HISTORY: "FIMS_HISTORY"
} as const;

declare global {
  interface ZelvoScreens {
    [FIMS_ROUTES.MAIN]: "navigator";
    [FIMS_ROUTES.CONSENTS]: { ctaText?: string; ctaUrl?: string };
    [FIMS_ROUTES.HISTORY]: undefined;
  }
}
