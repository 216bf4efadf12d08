import { rootReducer } from "@/app/root/reducer";
import { WalletProviderResponseError } from "@/walletProtocol/errors";
import {
  trackCredentialDeleteProperties,
  trackDorvanIdRequestFailure,
  trackDorvanRequestSuccess,
  trackSaveCredentialToWallet,
  trackWalletCreationFailed,
  updatePropertiesWalletRevoked
} from "./analytics";
import { CredentialType } from "./api/credential";

const mockTrack = jest.fn();
const mockSetProfileProperties = jest.fn();
const mockRegisterSuperProperties = jest.fn();
jest.mock("@/analytics/client", () => ({
  mixpanelTrack: (...event: ReadonlyArray<unknown>) => mockTrack(...event),
  mixpanel: {
    setProfileProperties: (properties: object) => mockSetProfileProperties(properties),
    registerSuperProperties: (properties: object) => mockRegisterSuperProperties(properties)
  }
}));

const refusal = new WalletProviderResponseError("for RSSMRA80A41H501X", "claim", "detail", 403, 0);

it.each<[string, () => void, string, object]>([
  [
    "an error by its name and status, never by its words",
    () =>
      trackDorvanIdRequestFailure({
        DORVAN_ID_method: "ciePin",
        type: "ISSUER_GENERIC",
        reason: refusal
      }),
    "DORVAN_ID_REQUEST_FAILURE",
    {
      event_category: "KO",
      event_type: "error",
      DORVAN_ID_method: "ciePin",
      type: "ISSUER_GENERIC",
      reason: "WalletProviderResponseError 403"
    }
  ],
  [
    "a failure without an error",
    () => trackWalletCreationFailed({ cta_category: "custom_2", cta_id: "Chiudi" }),
    "DORVAN_KO_STATE_ACTION_SELECTED",
    { event_category: "UX", event_type: "action", cta_category: "custom_2", cta_id: "Chiudi" }
  ],
  [
    "what the app does by itself",
    () => trackDorvanRequestSuccess("spid"),
    "DORVAN_ID_REQUEST_SUCCESS",
    { event_category: "TECH", DORVAN_ID_method: "spid", DORVAN_ID_V2: "L2" }
  ],
  [
    "a document by its own name",
    () => trackSaveCredentialToWallet(CredentialType.EUROPEAN_DISABILITY_CARD),
    "DORVAN_UX_CONVERSION",
    { event_category: "UX", event_type: "action", credential: "DORVAN_CED_V2" }
  ]
])("tells %s", (_, track, event, properties) => {
  track();
  expect(mockTrack.mock.lastCall).toEqual([event, properties]);
});

it("tells nothing of an unknown document, nor of a request without a method", () => {
  mockTrack.mockClear();
  trackSaveCredentialToWallet("Unknown");
  trackDorvanRequestSuccess(undefined);
  trackDorvanIdRequestFailure({ DORVAN_ID_method: undefined, reason: refusal });
  expect(mockTrack).not.toHaveBeenCalled();
});

it("describes an emptied wallet before the state knows of it", async () => {
  const credential = { credentialType: CredentialType.DRIVING_LICENSE };
  const state = rootReducer(undefined, { type: "start" });
  const { features } = state;
  const credentials = {
    eid: { _tag: "Some", value: {} },
    credentials: [{ _tag: "Some", value: credential }]
  };
  const holding = {
    ...state,
    features: { ...features, dorvan: { ...features.dorvan, credentials } }
  } as typeof state;

  await trackCredentialDeleteProperties("DORVAN_PG_V2", holding);
  const afterRemoval = {
    DORVAN_STATUS_V2: "L2",
    DORVAN_ID_V2: "valid",
    DORVAN_PG_V2: "not_available"
  };
  expect(mockSetProfileProperties.mock.lastCall?.[0]).toMatchObject(afterRemoval);
  expect(mockRegisterSuperProperties.mock.lastCall?.[0]).toMatchObject(afterRemoval);

  await updatePropertiesWalletRevoked(holding);
  const afterRevocation = {
    DORVAN_STATUS_V2: "not_active",
    DORVAN_ID_V2: "not_available",
    DORVAN_PG_V2: "not_available"
  };
  expect(mockSetProfileProperties.mock.lastCall?.[0]).toMatchObject(afterRevocation);
  expect(mockRegisterSuperProperties.mock.lastCall?.[0]).toMatchObject(afterRevocation);
});
