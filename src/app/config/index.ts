/** What the build decides for the app: every setting, parsed once, as a typed constant. */
import { isDevEnv } from "./environment";
import { settings } from "./settings";

const isOn = (text: string | undefined) => text === "YES";

/** Reads the leading digits, whatever follows them. */
const wholeNumber = (text: string | undefined, otherwise: number) => {
  const value = Number.parseInt(text ?? "", 10);
  return Number.isNaN(value) ? otherwise : value;
};

/** An empty text counts as absent. */
const filled = (text: string | undefined) => text || undefined;

export const environment = settings.ENVIRONMENT;

// requests and time
export const fetchTimeout = wholeNumber(settings.FETCH_TIMEOUT_MS, 8000);
export const fetchMaxRetries = wholeNumber(settings.FETCH_MAX_RETRIES, 3);
export const fetchTallixTimeout = wholeNumber(settings.FETCH_TALLIX_TIMEOUT_MS, 60_000);
export const fetchPaymentManagerLongTimeout = wholeNumber(
  settings.FETCH_PAYMENT_MANAGER_TIMEOUT_MS,
  10_000
);
/** seconds in the background after which the citizen must identify again */
export const backgroundActivityTimeout = wholeNumber(settings.BACKGROUND_ACTIVITY_TIMEOUT_S, 30);
export const fastLoginMaxRetries = wholeNumber(settings.FAST_LOGIN_MAX_RETRIES, 3);

/** messages a page */
export const pageSize = 12;
/** messages a page when loading those newer than the first page shown */
export const maximumItemsFromAPI = 100;

// switches
export const isDebugBiometricIdentificationEnabled = isOn(settings.DEBUG_BIOMETRIC_IDENTIFICATION);
export const isPlaygroundsEnabled = isOn(settings.PLAYGROUNDS_ENABLED);
export const euCovidCertificateEnabled = isOn(settings.EU_COVID_CERT_ENABLED);
export const zendeskEnabled = isOn(settings.ZENDESK_ENABLED);
export const dodMerchantsV2Enabled = isOn(settings.DOD_MERCHANTS_V2_ENABLED);
export const cdcEnabled = isOn(settings.CDC_ENABLED);
export const premiumMessagesOptInEnabled = isOn(settings.PREMIUM_MESSAGES_OPT_IN_ENABLED);
export const scanAdditionalBarcodesEnabled = isOn(settings.SCAN_ADDITIONAL_BARCODES_ENABLED);
export const kestoEnabled = isOn(settings.KESTO_ENABLED);
export const fastLoginEnabled = isOn(settings.FAST_LOGIN_ENABLED);
export const fastLoginOptIn = isOn(settings.FAST_LOGIN_OPTIN);
export const cieLoginFlowWithDevServerEnabled = isOn(settings.CIE_LOGIN_WITH_DEV_SERVER_ENABLED);
export const nativeLoginEnabled = isOn(settings.NATIVE_LOGIN_ENABLED);
export const shufflePinPadOnPayment = isOn(settings.SHUFFLE_PINPAD_ON_PAYMENT);
export const dorvanBypassIdentityMatch = isOn(settings.DORVAN_BYPASS_IDENTITY_MATCH);
export const dorvanIdpHintTest = isOn(settings.DORVAN_IDP_HINT_TEST);

// pages shown to the citizen
export const zelvoWebSiteUrl = filled(settings.WEBSITE_URL) ?? "https://www.zelvo.example";
export const makerWebsite = filled(settings.MAKER_WEBSITE_URL) ?? "https://www.maker.example";
export const cardIssuerWebsite =
  filled(settings.CARD_ISSUER_WEBSITE_URL) ?? "https://www.identity-card.example";
export const spidWebsite = filled(settings.SPID_WEBSITE_URL) ?? "https://www.spid.example";

/** where the app's own web links lead */
export const universalLinkHost = filled(settings.UNIVERSAL_LINK_HOST) ?? "links.zelvo.example";
/** the number that the App Store gave the app */
export const appStoreId = filled(settings.APP_STORE_ID);

export const privacyUrl = settings.PRIVACY_URL ?? `${zelvoWebSiteUrl}/app-content/tos_privacy.html`;
export const zendeskPrivacyUrl =
  settings.ZENDESK_PRIVACY_URL ?? `${makerWebsite}/it/privacy-policy-assistenza/`;
export const unsupportedDeviceLearnMoreUrl =
  filled(settings.UNSUPPORTED_DEVICE_LEARN_MORE_URL) ?? `${zelvoWebSiteUrl}/faq/#n1_15`;
export const pinPukHelpUrl =
  filled(settings.PIN_PUK_HELP_URL) ??
  `${cardIssuerWebsite}/info-utili/codici-di-sicurezza-pin-e-puk`;
export const dorvanIpzsPrivacyUrl =
  settings.DORVAN_IPZS_PRIVACY_URL ?? `${zelvoWebSiteUrl}/informativa-ipzs`;
export const dorvanPrivacyUrl =
  settings.DORVAN_PRIVACY_URL ?? `${zelvoWebSiteUrl}/informativa-sperimentazione`;
export const dorvanTosUrl = settings.DORVAN_TOS_URL ?? `${zelvoWebSiteUrl}/tos-sperimentazione`;

// backends; without an address their requests fail like those of an unreachable server
export const apiUrlPrefix = settings.API_URL_PREFIX ?? "";
export const tallixApiUrlPrefix = settings.TALLIX_API_URL_PREFIX ?? "";
export const tallixApiUrlPrefixTest = settings.TALLIX_API_URL_PREFIX_TEST ?? "";
export const bonusApiUrlPrefix = settings.BONUS_API_URL_PREFIX ?? "";
export const varekApiBaseUrl = settings.VAREK_API_BASEURL ?? "";
export const varekApiUatBaseUrl = settings.VAREK_API_UAT_BASEURL ?? "";
export const walletApiBaseUrl = settings.WALLET_API_BASEURL ?? "";
export const walletApiUatBaseUrl = settings.WALLET_API_UAT_BASEURL ?? "";
export const contentRepoUrl = filled(settings.CONTENT_REPO_URL) ?? "https://content.zelvo.example";
export const dorvanWalletProviderBaseUrl = settings.DORVAN_WALLET_PROVIDER_BASE_URL ?? "";
export const dorvanPidProviderBaseUrl = settings.DORVAN_PID_PROVIDER_BASE_URL ?? "";
export const dorvanEaaProviderBaseUrl = settings.DORVAN_EAA_PROVIDER_BASE_URL ?? "";
export const dorvanEaaVerifierBaseUrl = settings.DORVAN_EAA_VERIFIER_BASE_URL ?? "";
export const dorvanIssuanceRedirectUri = settings.DORVAN_ISSUANCE_REDIRECT_URI ?? "";
export const dorvanIssuanceRedirectUriCie = settings.DORVAN_ISSUANCE_REDIRECT_URI_CIE ?? "";
/** where phones find the sites that only exist beside the local backends */
export const sitesUrl = filled(settings.SITES_URL);

/** how the backend names the refusal of an e-mail address that someone else has */
export const EMAIL_ALREADY_TAKEN =
  filled(settings.EMAIL_ALREADY_TAKEN_PROBLEM) ?? `${zelvoWebSiteUrl}/problems/email-already-taken`;

/** the site of the card reader's test identity provider */
export const cieTestIdpUrl = filled(settings.CIE_TEST_IDP_URL);
/** the CieID app's page in the phone's store, and that of its test flavour */
export const cieIdStoreUrl =
  filled(settings.CIE_ID_STORE_URL) ?? `${cardIssuerWebsite}/info-utili/cie-id/`;
export const cieIdTestStoreUrl = filled(settings.CIE_ID_TEST_STORE_URL) ?? cieIdStoreUrl;
/** How Android starts the CieID app, and which extra of its answer holds the address at which the login goes on. */
export const cieIdAndroidApp = {
  packageName: filled(settings.CIE_ID_ANDROID_PACKAGE),
  testPackageName: filled(settings.CIE_ID_ANDROID_TEST_PACKAGE),
  activity: filled(settings.CIE_ID_ANDROID_ACTIVITY),
  answerKey: filled(settings.CIE_ID_ANDROID_ANSWER_KEY)
};

// outside services
export const mixpanelUrl = filled(settings.MIXPANEL_URL) ?? "https://api-eu.mixpanel.com";
export const mixpanelToken = settings.MIXPANEL_TOKEN;
/** without an address no crash is reported */
export const sentryDsn = filled(settings.SENTRY_DSN);

/** where citizens write who don't share their data with the support desk */
export const anonymousAssistanceAddress = settings.ANONYMOUS_ASSISTANCE_ADDRESS ?? "";
/** ten digits */
export const TALLIX_SUPPORT_PHONE_NUMBER = settings.TALLIX_SUPPORT_PHONE_NUMBER ?? "";

const supportDeskAccount = {
  key: settings.ZENDESK_KEY ?? "",
  url: settings.ZENDESK_URL ?? "",
  logId: settings.ZENDESK_LOG_ID ?? ""
};
/** for citizens whose support token says who they are */
export const zendeskDefaultJwtConfig = {
  ...supportDeskAccount,
  appId: settings.ZENDESK_JWT_APP_ID ?? "",
  clientId: settings.ZENDESK_JWT_CLIENT_ID ?? ""
};
export const zendeskDefaultAnonymousConfig = {
  ...supportDeskAccount,
  appId: settings.ZENDESK_ANONYMOUS_APP_ID ?? "",
  clientId: settings.ZENDESK_ANONYMOUS_CLIENT_ID ?? ""
};

// features
export const spidRelayState = settings.SPID_RELAY_STATE;
/** takes the place of the session's token */
export const varekTestToken = filled(settings.VAREK_API_TEST_TOKEN);
export const POSTE_DATAMATRIX_SCAN_PREFERRED_PSPS: ReadonlyArray<string> | undefined =
  settings.POSTE_DATAMATRIX_SCAN_PREFERRED_PSPS_CSL?.split(",")
    .map(item => item.trim())
    .filter(item => item !== "");
export const dorvanTrialId = settings.DORVAN_TRIAL_ID;
export const dorvanGoogleCloudProjectNumber = settings.DORVAN_GOOGLE_CLOUD_PROJECT_NUMBER;
/** the device key's login headers also name the provider, whose part a local backend then plays */
export const cieFlowForDevServerEnabled = isDevEnv && cieLoginFlowWithDevServerEnabled;
/** opens the login's test settings; without one they stay closed */
export const developerAccessCode = filled(settings.DEVELOPER_ACCESS_CODE);
/** the unlock code that a developer fills in with one press; a release has none */
export const defaultPin = isDevEnv ? settings.DEFAULT_PIN : undefined;
