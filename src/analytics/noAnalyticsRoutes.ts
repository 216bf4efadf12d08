import { euCovidCertificateEnabled } from "@/app/config";
import { EUCOVIDCERT_ROUTES } from "@/features/certificates/store/routes";

/** Screens whose views aren't counted: they tell about the citizen's health. */
export const noAnalyticsRoutes: ReadonlySet<string> = new Set(
  euCovidCertificateEnabled ? Object.values(EUCOVIDCERT_ROUTES) : []
);
