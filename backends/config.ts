/** The settings of the web build that this server delivers: every backend is this server. */
import { Hono } from "hono";
import type { Settings } from "@/app/config/settings";
import { originOf } from "./lib/http";
import { emailTaken } from "./profile/backend";
import { supportDeskAccount } from "./supportDesk/account";
import { walletTrial } from "./trials/backend";

/** the addresses of all test environments begin with it */
export const TEST_ENVIRONMENTS = "/test";

const settings = (origin: string): Settings => ({
  ENVIRONMENT: "DEV",
  API_URL_PREFIX: origin,
  CONTENT_REPO_URL: `${origin}/content`,
  SITES_URL: `${origin}/sites`,
  EMAIL_ALREADY_TAKEN_PROBLEM: emailTaken,
  BONUS_API_URL_PREFIX: `${origin}/bonus`,
  TALLIX_API_URL_PREFIX: `${origin}/payment-manager`,
  TALLIX_API_URL_PREFIX_TEST: `${origin}${TEST_ENVIRONMENTS}/payment-manager`,
  // the client adds "/varek"
  VAREK_API_BASEURL: origin,
  VAREK_API_UAT_BASEURL: `${origin}${TEST_ENVIRONMENTS}`,
  WALLET_API_BASEURL: `${origin}/wallet`,
  WALLET_API_UAT_BASEURL: `${origin}${TEST_ENVIRONMENTS}/wallet`,
  DORVAN_WALLET_PROVIDER_BASE_URL: `${origin}/dorvan/wallet-provider`,
  DORVAN_PID_PROVIDER_BASE_URL: `${origin}/dorvan/identity-provider`,
  DORVAN_EAA_PROVIDER_BASE_URL: `${origin}/dorvan/attestation-provider`,
  DORVAN_EAA_VERIFIER_BASE_URL: `${origin}/dorvan/verifier`,
  DORVAN_ISSUANCE_REDIRECT_URI: "zelvowallet://credential",
  DORVAN_ISSUANCE_REDIRECT_URI_CIE: "https://wallet.zelvo.example/credential",
  DORVAN_TRIAL_ID: walletTrial,
  DORVAN_GOOGLE_CLOUD_PROJECT_NUMBER: "100000000001",
  DORVAN_BYPASS_IDENTITY_MATCH: "NO",
  DORVAN_IDP_HINT_TEST: "NO",
  MIXPANEL_URL: `${origin}/collectors`,
  MIXPANEL_TOKEN: "local",
  SENTRY_DSN: `${origin.replace("://", "://local@")}/collectors/1`,
  SPID_RELAY_STATE: "zelvo",
  FAST_LOGIN_ENABLED: "YES",
  FAST_LOGIN_OPTIN: "YES",
  NATIVE_LOGIN_ENABLED: "YES",
  CIE_LOGIN_WITH_DEV_SERVER_ENABLED: "NO",
  ZENDESK_ENABLED: "YES",
  ZENDESK_URL: `${origin}/support-desk`,
  ...supportDeskAccount,
  ANONYMOUS_ASSISTANCE_ADDRESS: "assistenza@zelvo.example",
  TALLIX_SUPPORT_PHONE_NUMBER: "0600000000",
  EU_COVID_CERT_ENABLED: "YES",
  KESTO_ENABLED: "YES",
  CDC_ENABLED: "YES",
  DOD_MERCHANTS_V2_ENABLED: "YES",
  PREMIUM_MESSAGES_OPT_IN_ENABLED: "YES",
  SCAN_ADDITIONAL_BARCODES_ENABLED: "YES",
  POSTE_DATAMATRIX_SCAN_PREFERRED_PSPS_CSL: "BancoPostale",
  PLAYGROUNDS_ENABLED: "YES",
  SHUFFLE_PINPAD_ON_PAYMENT: "NO",
  DEFAULT_PIN: "908817",
  DEVELOPER_ACCESS_CODE: "123456"
});

export const configRoutes = () =>
  new Hono().get("/config.js", c =>
    c.body(`globalThis.ZELVO_CONFIG = ${JSON.stringify(settings(originOf(c)), null, 2)};\n`, 200, {
      "content-type": "text/javascript; charset=utf-8",
      "cache-control": "no-store"
    })
  );
