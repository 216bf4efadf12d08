/** The events of the national credential wallet, and the properties by which analytics know what it holds. */
import { mixpanelTrack } from "@/analytics/client";
import { action, confirm, error, exit, screen, tech } from "@/analytics/events";
import { updateMixpanelProfileProperties } from "@/analytics/profileProperties";
import { buildEventProperties } from "@/analytics/properties";
import type { PropertyOverride } from "@/analytics/propertyValues";
import type { AnalyticsProperties } from "@/analytics/service";
import { updateMixpanelSuperProperties } from "@/analytics/superProperties";
import type { GlobalState } from "@/app/root/state";
import { isRecord } from "@/core/collections";
import { CredentialType } from "./api/credential";

export type TrackedCredential = "DORVAN_ID_V2" | "DORVAN_PG_V2" | "DORVAN_CED_V2" | "DORVAN_TS_V2";

/** What analytics call a type of document, also as a property. */
export const CREDENTIALS_MAP: Readonly<Record<string, TrackedCredential>> = {
  [CredentialType.PID]: "DORVAN_ID_V2",
  [CredentialType.DRIVING_LICENSE]: "DORVAN_PG_V2",
  [CredentialType.EUROPEAN_DISABILITY_CARD]: "DORVAN_CED_V2",
  [CredentialType.EUROPEAN_HEALTH_INSURANCE_CARD]: "DORVAN_TS_V2"
};

/** as the machine calls it */
type IdentificationMode = "spid" | "ciePin" | "cieId";

interface Failure {
  /** any error: only its name and status are told */
  readonly reason?: unknown;
  readonly type?: string;
}
interface CredentialFailure extends Failure {
  readonly credential?: TrackedCredential;
}

interface TrackedBanner {
  readonly banner_id: string;
  /** the route that shows it */
  readonly banner_page: string;
  readonly banner_landing: string;
}

interface TrackedExit {
  /** the route that is left */
  readonly exit_page: string;
  readonly credential?: TrackedCredential;
}

/** An error's message can quote what documents and tokens say. */
const reasonOf = (reason: unknown) => {
  if (!isRecord(reason)) {
    return undefined;
  }
  const { name, statusCode } = reason;
  return [name, statusCode].filter(part => part !== undefined).join(" ");
};
const told = (failure: Failure): AnalyticsProperties => ({
  ...failure,
  reason: reasonOf(failure.reason)
});

const failed = (event: string, properties?: AnalyticsProperties) =>
  mixpanelTrack(event, buildEventProperties("KO", "error", properties));

const ofCredential =
  (record: typeof screen, event: string) =>
  (credential: TrackedCredential | undefined): void =>
    record(event, { credential });

// the wallet tab

export const trackOpenWalletScreen = () => screen("WALLET");
export const trackWalletAdd = () => action("WALLET_ADD");
export const trackWalletCategoryFilter = (wallet_category: string) =>
  action("WALLET_CATEGORY_FILTER", { wallet_category });
export const trackDorvanBannerVisualized = (banner: TrackedBanner) =>
  screen("BANNER", { ...banner });
export const trackDorvanBannerTap = (banner: TrackedBanner) => action("TAP_BANNER", { ...banner });
export const trackDorvanBannerClosure = (banner: TrackedBanner) =>
  action("CLOSE_BANNER", { ...banner });

// the catalogue

export const trackShowCredentialsList = () => screen("WALLET_ADD_LIST_ITEM");
export const trackStartAddNewCredential = (
  wallet_item: TrackedCredential | "DOD" | "payment_method" | undefined
) =>
  action("WALLET_ADD_START", {
    wallet_item,
    add_entry_point: "wallet_home",
    payment_home_status: "not_set"
  });

// activation

export const trackDorvanIntroScreen = () => screen("DORVAN_INTRO");
export const trackDorvanActivationStart = () => action("DORVAN_ID_START");
export const trackOpenDorvanTos = () => action("DORVAN_TOS");
export const trackOpenDorvanTosAccepted = () => action("DORVAN_TOS_ACCEPTED");
export const trackDorvanIDMethod = () => screen("DORVAN_ID_METHOD");
export const trackDorvanIDMethodSelected = (properties: {
  readonly DORVAN_ID_method: "spid" | "cie_pin" | "cieid";
}) => action("DORVAN_ID_METHOD_SELECTED", properties);
export const trackDorvanSpidIDPSelection = () => screen("DORVAN_SPID_IDP_SELECTION");
/** `idp`: the provider's name */
export const trackDorvanSpidIDPSelected = (properties: { readonly idp: string }) =>
  action("DORVAN_SPID_IDP_SELECTED", properties);
export const trackDorvanUnsupportedDevice = ({ reason }: Failure) =>
  failed("DORVAN_DEVICE_NOT_SUPPORTED", { reason: reasonOf(reason) });

// the identity card

export const trackDorvanCiePinEnter = () => screen("DORVAN_CIE_PIN_ENTER");
export const trackDorvanCiePinInfo = () => action("DORVAN_CIE_PIN_INFO");
export const trackDorvanCiePinForgotten = () => action("DORVAN_CIE_PIN_FORGOTTEN");
export const trackDorvanCiePukForgotten = () => action("DORVAN_CIE_PUK_FORGOTTEN");
export const trackDorvanCieNfcActivation = () => screen("DORVAN_CIE_NFC_ACTIVATION");
export const trackDorvanCieNfcGoToSettings = () => action("DORVAN_CIE_NFC_GO_TO_SETTINGS");
export const trackDorvanCieCardReading = () => screen("DORVAN_CIE_CARD_READING");
export const trackDorvanCieCardReadingSuccess = () => screen("DORVAN_CARD_READING_SUCCESS");
export const trackDorvanErrorCardReading = () => error("DORVAN_CIE_CARD_READING_ERROR");
export const trackDorvanCieCardReadingFailure = (properties: {
  readonly reason: "APDU not supported" | "unknown card" | "KO";
}) => error("DORVAN_CIE_CARD_READING_FAILURE", properties);
export const trackDorvanCieCardVerifyFailure = () => error("DORVAN_CIE_CARD_VERIFY_FAILURE");
export const trackDorvanErrorPin = () => error("DORVAN_CIE_PIN_ERROR");
export const trackDorvanSecondErrorPin = () => error("DORVAN_CIE_PIN_SECOND_ERROR");
export const trackDorvanLastErrorPin = () => error("DORVAN_CIE_PIN_LAST_ERROR");
export const trackDorvanCieRetryPin = () => action("DORVAN_CIE_RETRY_PIN");

// the identity's issuance

export const trackDorvanRequest = (method: IdentificationMode | undefined) => {
  if (method) {
    tech("DORVAN_ID_REQUEST", { DORVAN_ID_method: method });
  }
};
export const trackDorvanRequestSuccess = (method: IdentificationMode | undefined) => {
  if (method) {
    tech("DORVAN_ID_REQUEST_SUCCESS", { DORVAN_ID_method: method, DORVAN_ID_V2: "L2" });
  }
};
export const trackDorvanIdRequestFailure = (
  failure: Failure & { readonly DORVAN_ID_method: IdentificationMode | undefined }
) => {
  if (failure.DORVAN_ID_method) {
    failed("DORVAN_ID_REQUEST_FAILURE", told(failure));
  }
};
/** @public */
export const trackDorvanIdRequestTimeout = (method: IdentificationMode | undefined) => {
  if (method) {
    failed("DORVAN_ID_REQUEST_TIMEOUT", { DORVAN_ID_method: method });
  }
};
export const trackDorvanIdRequestUnexpected = (failure: Failure) =>
  failed("DORVAN_ID_REQUEST_UNEXPECTED_FAILURE", told(failure));
/** The identity that was issued is somebody else's. */
export const trackIdNotMatch = (method: IdentificationMode | undefined) =>
  failed("DORVAN_ID_NOT_MATCH", { DORVAN_ID_method: method });
/** The wallet on this phone is somebody else's. */
export const trackDorvanIdNotMatch = () => failed("DORVAN_LOGIN_ID_NOT_MATCH");
export const trackAddFirstCredential = () => action("DORVAN_ADD_FIRST_CREDENTIAL");

// the issuance of any document

export const trackWalletDataShare = ofCredential(screen, "DORVAN_DATA_SHARE");
export const trackWalletDataShareAccepted = ofCredential(action, "DORVAN_DATA_SHARE_ACCEPTED");
export const trackCredentialPreview = ofCredential(screen, "DORVAN_CREDENTIAL_PREVIEW");
export const trackWalletCredentialShowIssuer = ofCredential(
  action,
  "DORVAN_CREDENTIAL_SHOW_ISSUER"
);
export const trackWalletCredentialShowAuthSource = ofCredential(
  action,
  "DORVAN_CREDENTIAL_SHOW_AUTH_SOURCE"
);
export const trackSaveCredentialToWallet = (credentialType: string) => {
  const credential = CREDENTIALS_MAP[credentialType];
  if (credential) {
    action("DORVAN_UX_CONVERSION", { credential });
  }
};
export const trackSaveCredentialSuccess = ofCredential(confirm, "DORVAN_UX_SUCCESS");
export const trackDorvanDeferredIssuing = ofCredential(screen, "DORVAN_DEFERRED_ISSUING");
export const trackAddCredentialFailure = (failure: CredentialFailure) =>
  failed("DORVAN_ADD_CREDENTIAL_FAILURE", told(failure));
/** @public */
export const trackAddCredentialTimeout = (failure: CredentialFailure) =>
  failed("DORVAN_ADD_CREDENTIAL_TIMEOUT", told(failure));
export const trackCredentialNotEntitledFailure = (failure: CredentialFailure) =>
  failed("DORVAN_ADD_CREDENTIAL_NOT_ENTITLED_FAILURE", told(failure));
export const trackDorvanHasAlreadyCredential = (properties: {
  readonly credential: TrackedCredential | undefined;
  readonly credential_status: string | undefined;
}) => failed("DORVAN_ALREADY_HAS_CREDENTIAL", properties);
/** A button of a failure's screen: "custom_1" tries again, "custom_2" closes; `cta_id` is its label. */
export const trackWalletCreationFailed = ({
  reason,
  cta_category,
  cta_id
}: {
  readonly reason?: unknown;
  readonly cta_category: "custom_1" | "custom_2";
  readonly cta_id: string;
}) => action("DORVAN_KO_STATE_ACTION_SELECTED", { reason: reasonOf(reason), cta_category, cta_id });
export const trackDorvanExit = (properties: TrackedExit) =>
  exit("DORVAN_USER_EXIT", { ...properties });
export const trackBackToWallet = (properties: TrackedExit) =>
  exit("DORVAN_BACK_TO_WALLET", { ...properties });

// a document of the wallet

export const trackCredentialDetail = (properties: {
  readonly credential: TrackedCredential | undefined;
  readonly credential_status: string | undefined;
}) => screen("DORVAN_CREDENTIAL_DETAIL", properties);
export const trackWalletShowBack = ofCredential(action, "DORVAN_CREDENTIAL_SHOW_BACK");
export const trackWalletCredentialShowTrustmark = ofCredential(
  action,
  "DORVAN_CREDENTIAL_SHOW_TRUSTMARK"
);
export const trackWalletCredentialSupport = ofCredential(action, "DORVAN_CREDENTIAL_SUPPORT");
/** @public */
export const trackWalletCredentialRenewStart = ofCredential(
  action,
  "DORVAN_CREDENTIAL_RENEW_START"
);
export const trackDorvanCredentialDelete = ofCredential(action, "DORVAN_CREDENTIAL_DELETE");
/** Only the health card has a copy to show. */
export const trackWalletCredentialShowFAC_SIMILE = () =>
  action("DORVAN_CREDENTIAL_SHOW_FAC-SIMILE", { credential: "DORVAN_TS_V2" });
export const trackWalletCredentialFAC_SIMILE = () =>
  screen("DORVAN_CREDENTIAL_FAC-SIMILE", { credential: "DORVAN_TS_V2" });

// what the wallet holds

export const writeProperties = async (
  state: GlobalState,
  ...overrides: ReadonlyArray<PropertyOverride>
): Promise<void> => {
  await Promise.allSettled([
    updateMixpanelProfileProperties(state, ...overrides),
    updateMixpanelSuperProperties(state, ...overrides)
  ]);
};

export const trackAllCredentialProfileAndSuperProperties = (state: GlobalState) =>
  writeProperties(state);
export const updateDORVANStatusAndIDProperties = (state: GlobalState) =>
  writeProperties(
    state,
    { property: "DORVAN_STATUS_V2", value: "L2" },
    { property: "DORVAN_ID_V2", value: "valid" }
  );
export const trackCredentialDeleteProperties = (
  credential: TrackedCredential,
  state: GlobalState
) => writeProperties(state, { property: credential, value: "not_available" });
export const updatePropertiesWalletRevoked = (state: GlobalState) =>
  writeProperties(
    state,
    { property: "DORVAN_STATUS_V2", value: "not_active" },
    ...Object.values(CREDENTIALS_MAP).map(property => ({ property, value: "not_available" }))
  );

/** A wallet without any card counts as not active, also with an identity. */
export const trackEmptyWallet = (state: GlobalState) =>
  writeProperties(state, { property: "DORVAN_STATUS_V2", value: "not_active" });

export const trackWalletStartDeactivation = () => action("DORVAN_START_DEACTIVATION");
export const trackDorvanDeactivated = (state: GlobalState) => {
  confirm("DORVAN_DEACTIVATED");
  void updatePropertiesWalletRevoked(state);
};
/** for the identity of the citizen who is logged in now */
export const trackWalletNewIdReset = (state: GlobalState) => {
  void updatePropertiesWalletRevoked(state);
  action("DORVAN_NEW_ID_RESET");
};
