import type { PartlyTranslated } from "@/i18n/keys";
import type { features as italian } from "@/i18n/texts/it/features";

export const features: PartlyTranslated<typeof italian> = {
  euCovidCertificate: {
    save: {
      album: "Zelvo"
    },
    common: {
      title: "Grünes COVID-19-Zertifikat"
    }
  },
  korvel: {
    details: {
      timeline: {
        status: {
          ACCEPTED: "Hinterlegt",
          CANCELLED: "Annulliert",
          DELIVERED: "Zugestellt",
          DELIVERING: "In Zustellung",
          EFFECTIVE_DATE: "Abgeschlossen wegen Ablaufs der Hinterlegungsfrist",
          UNREACHABLE: "Empfänger nicht auffindbar",
          VIEWED: "Gelesen",
          PAID: "Bezahlt",
          REFUSED: "VERWEIGERT",
          IN_VALIDATION: "IN VALIDIERUNG"
        }
      }
    }
  },
  payments: {
    transactions: {
      status: {
        success: ""
      }
    }
  }
};
