import { euCovidCertificateEnabled } from "@/app/config";

/** Screens whose views aren't counted: they tell about the citizen's health. */
export const noAnalyticsRoutes: ReadonlySet<string> = new Set(
  euCovidCertificateEnabled
    ? [
        "EUCOVIDCERT_ROUTES_MAIN",
        "EUCOVIDCERT_CERTIFICATE",
        "EUCOVIDCERT_QRCODE",
        "EUCOVIDCERT_MARKDOWN_DETAILS"
      ]
    : []
);
