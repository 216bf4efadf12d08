/** The document by which the backends steer the app from afar, and what can be changed in it while it is served. */
import { isRecord } from "@/core/collections";
import { providerHost } from "../fims/state";
import { siteAddress } from "../sites/backend";
import { korvelOptInServiceId } from "./services";

export interface ContentSettings {
  /** "late" answers after 12 seconds; "invalid" lacks a member that must be there */
  status: "alive" | "notAlive" | "invalid" | "late" | "unreachable";
  appTooOld: boolean;
  /** the same for payments alone */
  appTooOldToPay: boolean;
  /** the new payments section, with which the profile's tab gives way to the settings */
  hasSettings: boolean;
  /** how bad things are with payments, told in their section */
  paymentsAlert: keyof typeof paymentsAlerts;
  /** in the former wallet, and where a card is added to it */
  hasWalletAlerts: boolean;
  hasLanguageNotice: boolean;
  /** what the support desk's document says, "late" after some seconds */
  supportTopics: "offered" | "late" | "missing" | "none" | "outOfOrder";
  /** laid over the status document, member by member */
  changes: JsonRecord;
}

export type JsonRecord = { readonly [member: string]: unknown };

export const initialContent: ContentSettings = {
  status: "alive",
  appTooOld: false,
  appTooOldToPay: false,
  hasSettings: true,
  paymentsAlert: "none",
  hasWalletAlerts: false,
  hasLanguageNotice: false,
  supportTopics: "offered",
  changes: {}
};

const everyVersion = { ios: "0.0.1", android: "0.0.1" };
/** of sections that are switched off */
const noVersion = { ios: "1000.0.0", android: "1000.0.0" };

const texts = (italian: string, english: string) => ({ "it-IT": italian, "en-EN": english });

const paymentsAlerts = {
  none: undefined,
  normal: texts("I pagamenti sono più veloci.", "Payments have become faster."),
  warning: texts(
    "I pagamenti potrebbero richiedere più tempo del solito.",
    "Payments may take longer than usual."
  ),
  critical: texts(
    "I pagamenti non sono al momento disponibili.",
    "Payments are not available at the moment."
  )
};

const sectionNames = [
  "bancomat",
  "bancomatpay",
  "cashback",
  "cobadge",
  "credit_card",
  "paypal",
  "digital_payments",
  "email_validation",
  "euCovidCert",
  "ingress",
  "login",
  "messages",
  "satispay",
  "services",
  "wallets",
  "app_update_required",
  "dod",
  "fims",
  "cdc",
  "payments"
];

export const merge = (base: JsonRecord, changes: JsonRecord): JsonRecord => {
  const merged: Record<string, unknown> = { ...base };
  for (const [member, change] of Object.entries(changes)) {
    const old = merged[member];
    merged[member] = isRecord(old) && isRecord(change) ? merge(old, change) : change;
  }
  return merged;
};

export const statusDocument = (origin: string, settings: ContentSettings): JsonRecord => {
  const document: JsonRecord = {
    is_alive: settings.status !== "notAlive",
    message: texts(
      "I sistemi non sono al momento disponibili: stiamo lavorando per ripristinarli. Riprova tra poco.",
      "The systems are not available at the moment: we are working to restore them. Try again soon."
    ),
    statusMessages: { items: [] },
    sections: {
      ...Object.fromEntries(
        sectionNames.map(name => [
          name,
          {
            is_visible: false,
            level: "normal",
            message: texts("Il servizio funziona regolarmente.", "The service works as usual.")
          }
        ])
      ),
      ...(settings.paymentsAlert !== "none" && {
        payments: {
          is_visible: true,
          level: settings.paymentsAlert,
          message: paymentsAlerts[settings.paymentsAlert],
          web_url: texts(
            siteAddress("https://www.zelvo.example/pagamenti", origin),
            siteAddress("https://www.zelvo.example/payments", origin)
          )
        }
      }),
      ...(settings.hasWalletAlerts && {
        wallets: {
          is_visible: true,
          level: "warning",
          message: texts(
            "Il Portafoglio potrebbe non essere aggiornato.",
            "The wallet may not be up to date."
          )
        },
        credit_card: {
          is_visible: true,
          level: "critical",
          badge: texts("Non disponibile", "Not available"),
          message: texts(
            "Al momento non si possono aggiungere carte.",
            "No card can be added at the moment."
          )
        }
      }),
      favourite_language: {
        is_visible: settings.hasLanguageNotice,
        level: "normal",
        message: texts(
          "Aiutaci a tradurre Zelvo nella tua lingua.",
          "Help us to translate Zelvo into your language."
        ),
        web_url: texts(
          siteAddress("https://www.zelvo.example/lingue", origin),
          siteAddress("https://www.zelvo.example/languages", origin)
        )
      }
    },
    config: {
      payments: { preferredPspsByOrigin: { poste_datamatrix_scan: ["BancoPostale"] } },
      bpd: {
        enroll_bpd_after_add_payment_method: false,
        program_active: false,
        opt_in_payment_methods: false,
        opt_in_payment_methods_v2: false
      },
      bpd_ranking: false,
      bpd_ranking_v2: false,
      dod_merchants_v2: false,
      assistanceTool: { tool: "zendesk" },
      paypal: { enabled: true },
      bancomatPay: { display: true, onboarding: true, payment: true },
      dod: { enabled: true, merchants_v2: false },
      fims: {
        enabled: true,
        domain: `https://${providerHost}`,
        historyEnabled: true,
        min_app_version: everyVersion
      },
      premiumMessages: { opt_in_out_enabled: true },
      cdc: { enabled: true },
      barcodesScanner: { dataMatrixPosteEnabled: true },
      kesto: { enabled: true, min_app_version: everyVersion },
      varek: { min_app_version: everyVersion },
      newPaymentSection: {
        enabled: settings.hasSettings,
        min_app_version: settings.hasSettings ? everyVersion : noVersion
      },
      lollipop: { enabled: true, min_app_version: everyVersion },
      korvel: {
        enabled: true,
        min_app_version: everyVersion,
        frontend_url: "https://cittadini.korvel.example",
        optInServiceId: korvelOptInServiceId
      },
      tos: {
        tos_version: 4.91,
        tos_url: "https://www.zelvo.example/app-content/tos_privacy.html"
      },
      dorvan: { enabled: true, min_app_version: everyVersion },
      fastLogin: {
        min_app_version: everyVersion,
        opt_in: { min_app_version: everyVersion },
        sessionRefresh: { min_app_version: everyVersion }
      },
      nativeLogin: { min_app_version: everyVersion },
      emailUniquenessValidation: { min_app_version: everyVersion },
      cie_id: { min_app_version: everyVersion },
      landing_banners: { priority_order: ["DORVAN_DISCOVERY", "SETTINGS_DISCOVERY"] }
    }
  };
  const { config, ...rest } = merge(document, settings.changes);
  return settings.status === "invalid" ? rest : { ...rest, config };
};

export const versionDocument = ({ appTooOld, appTooOldToPay }: ContentSettings): JsonRecord => {
  const tooNew = { ios: "999.0.0", android: "999.0.0" };
  const released = { ios: "3.0.0", android: "3.0.0" };
  return {
    min_app_version: appTooOld ? tooNew : everyVersion,
    min_app_version_tallix: appTooOldToPay ? tooNew : everyVersion,
    latest_released_app_version: released,
    rollout_app_version: released
  };
};
