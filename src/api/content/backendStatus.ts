/**
 * The app's remote configuration: whether the backends are alive, which features are on and from which app
 * version, and what the sections of the app have to say. Fields that nothing reads are checked all the same.
 */
import * as t from "io-ts";
import { closedRecord, dictionary, enumeration, list } from "@/core/codecs/records";
import { PatternString } from "@/core/codecs/strings";
import { VersionPerPlatform } from "./versions";

const localized = { "it-IT": t.string, "en-EN": t.string };
export const BackendStatusMessage = closedRecord("BackendStatusMessage", localized);
export type BackendStatusMessage = t.TypeOf<typeof BackendStatusMessage>;
export const LocalizedText = closedRecord("LocalizedText", localized);
export type LocalizedText = t.TypeOf<typeof LocalizedText>;

export const LevelEnum = { critical: "critical", warning: "warning", normal: "normal" } as const;
const Level = enumeration("level", LevelEnum);

export const ToolEnum = {
  none: "none",
  zendesk: "zendesk",
  instabug: "instabug",
  web: "web"
} as const;
export type ToolEnum = keyof typeof ToolEnum;

export const BannerAction = closedRecord("BannerAction", { label: LocalizedText, url: t.string });
export const Banner = closedRecord(
  "Banner",
  { min_app_version: VersionPerPlatform, description: LocalizedText },
  { title: LocalizedText, action: BannerAction }
);
export type Banner = t.TypeOf<typeof Banner>;

/** Providers to offer for a payment, by where it was started; other origins may hold anything. */
export const PreferredPspsByOrigin = closedRecord(
  "PreferredPspsByOrigin",
  {},
  { poste_datamatrix_scan: list(t.string) }
);
export type PreferredPspsByOrigin = t.TypeOf<typeof PreferredPspsByOrigin>;

const minVersion = { min_app_version: VersionPerPlatform };
const enabled = { enabled: t.boolean };

export const Config = closedRecord(
  "Config",
  {
    payments: closedRecord("PaymentsConfig", {}, { preferredPspsByOrigin: PreferredPspsByOrigin }),
    bpd: closedRecord("BpdConfig", {
      enroll_bpd_after_add_payment_method: t.boolean,
      program_active: t.boolean,
      opt_in_payment_methods: t.boolean,
      opt_in_payment_methods_v2: t.boolean
    }),
    bpd_ranking: t.boolean,
    bpd_ranking_v2: t.boolean,
    dod_merchants_v2: t.boolean,
    assistanceTool: closedRecord("AssistanceToolConfig", { tool: enumeration("tool", ToolEnum) }),
    paypal: closedRecord("PaypalConfig", enabled),
    bancomatPay: closedRecord("BancomatPayConfig", {
      display: t.boolean,
      onboarding: t.boolean,
      payment: t.boolean
    }),
    dod: closedRecord("DodConfig", { ...enabled, merchants_v2: t.boolean }),
    fims: closedRecord(
      "FimsConfig",
      { domain: t.string, ...enabled },
      { historyEnabled: t.boolean, ...minVersion }
    ),
    premiumMessages: closedRecord("PremiumMessagesConfig", { opt_in_out_enabled: t.boolean }),
    cdc: closedRecord("CdcConfig", enabled),
    barcodesScanner: closedRecord("BarcodesScannerConfig", { dataMatrixPosteEnabled: t.boolean }),
    kesto: closedRecord("KestoConfig", { ...enabled, ...minVersion }),
    varek: closedRecord("VarekConfig", minVersion),
    newPaymentSection: closedRecord(
      "NewPaymentSectionConfig",
      { ...enabled, ...minVersion },
      { feedbackBanner: Banner }
    ),
    lollipop: closedRecord("LollipopConfig", enabled, minVersion),
    korvel: closedRecord("KorvelConfig", {
      ...enabled,
      ...minVersion,
      frontend_url: t.string,
      optInServiceId: t.string
    }),
    tos: closedRecord("TosConfig", {
      tos_version: t.number,
      tos_url: PatternString("^https://")
    }),
    dorvan: closedRecord("DorvanConfig", { ...enabled, ...minVersion })
  },
  {
    uaDonations: closedRecord("UaDonationsConfig", {
      ...enabled,
      banner: dictionary(t.unknown, "UaDonationsBanner")
    }),
    fastLogin: closedRecord(
      "FastLoginConfig",
      {},
      {
        ...minVersion,
        opt_in: closedRecord("FastLoginConfigOpt_in", {}, minVersion),
        sessionRefresh: closedRecord("FastLoginConfigSessionRefresh", {}, minVersion)
      }
    ),
    nativeLogin: closedRecord("NativeLoginConfig", {}, minVersion),
    emailUniquenessValidation: closedRecord("EmailUniquenessConfig", {}, minVersion),
    cie_id: closedRecord("CieIDConfig", {}, minVersion),
    landing_banners: closedRecord("LandingBannersConfig", {}, { priority_order: list(t.string) })
  }
);
export type Config = t.TypeOf<typeof Config>;

export const SectionStatus = closedRecord(
  "SectionStatus",
  { is_visible: t.boolean, message: BackendStatusMessage, level: Level },
  { badge: BackendStatusMessage, web_url: BackendStatusMessage }
);
export type SectionStatus = t.TypeOf<typeof SectionStatus>;

export const Sections = closedRecord(
  "Sections",
  {
    bancomat: SectionStatus,
    bancomatpay: SectionStatus,
    cashback: SectionStatus,
    cobadge: SectionStatus,
    credit_card: SectionStatus,
    paypal: SectionStatus,
    digital_payments: SectionStatus,
    email_validation: SectionStatus,
    euCovidCert: SectionStatus,
    ingress: SectionStatus,
    login: SectionStatus,
    messages: SectionStatus,
    satispay: SectionStatus,
    services: SectionStatus,
    wallets: SectionStatus,
    favourite_language: SectionStatus,
    app_update_required: SectionStatus,
    dod: SectionStatus,
    fims: SectionStatus
  },
  { cdc: SectionStatus, payments: SectionStatus }
);
export type Sections = t.TypeOf<typeof Sections>;
export type SectionStatusKey = keyof Sections;

export const StatusMessage = closedRecord(
  "StatusMessage",
  { routes: list(t.string), level: Level, message: BackendStatusMessage },
  { web_url: BackendStatusMessage }
);
export type StatusMessage = t.TypeOf<typeof StatusMessage>;
export const StatusMessages = closedRecord("StatusMessages", { items: list(StatusMessage) });

export const BackendStatus = closedRecord(
  "BackendStatus",
  { config: Config, sections: Sections, is_alive: t.boolean, message: BackendStatusMessage },
  { statusMessages: StatusMessages }
);
export type BackendStatus = t.TypeOf<typeof BackendStatus>;
