export const SERVICES_ROUTES = {
  SERVICES_NAVIGATOR: "SERVICES_NAVIGATOR",
  SERVICES_HOME: "SERVICES_HOME",
  INSTITUTION_SERVICES: "INSTITUTION_SERVICES",
  SEARCH: "SEARCH",
  SERVICE_DETAIL: "SERVICE_DETAIL"
} as const;

declare global {
  interface ZelvoScreens {
    [SERVICES_ROUTES.SERVICES_NAVIGATOR]: "navigator";
    [SERVICES_ROUTES.SERVICES_HOME]: undefined;
    [SERVICES_ROUTES.INSTITUTION_SERVICES]: {
      readonly institutionId: string;
      readonly institutionName: string;
    };
    [SERVICES_ROUTES.SEARCH]: undefined;
    [SERVICES_ROUTES.SERVICE_DETAIL]: { serviceId: string; activate?: boolean };
  }
}
