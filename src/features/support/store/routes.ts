export const ZENDESK_ROUTES = { MAIN: "ZENDESK_MAIN" } as const;
