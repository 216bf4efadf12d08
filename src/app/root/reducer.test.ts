import type { Action } from "@reduxjs/toolkit";
import type { InitializedProfile } from "@/api/backend/profile";
import { startupTransientErrorInitialState } from "@/app/store/startup";
import {
  StartupStatusEnum,
  startupLoadSuccess,
  startupTransientError
} from "@/app/store/startupActions";
import { isRecord } from "@/core/collections";
import { isDeepEqual } from "@/core/equality";
import { clearOnboarding } from "@/features/onboarding/store/onboardingActions";
import {
  differentProfileLoggedIn,
  setProfileHashedFiscalCode
} from "@/features/profile/store/crossSessionsActions";
import {
  clearCache,
  profileLoadSuccess,
  resetProfileState
} from "@/features/profile/store/profileActions";
import {
  idpSelected,
  loginSuccess,
  logoutFailure,
  logoutSuccess,
  sessionExpired
} from "@/session/store/authenticationActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { rootReducer } from "./reducer";
import type { GlobalState } from "./state";

/** What the initial state doesn't show: an entry of a table, or an optional member. */
const OTHER = "*";

const hasMembers = (value: unknown): value is Readonly<Record<string, unknown>> =>
  isRecord(value) && !("kind" in value) && !("_tag" in value) && !(value instanceof Set);

/** Something of the citizen in place of every value. */
const marked = (value: unknown, path: string): unknown => {
  const mark = `the citizen's ${path}`;
  if (hasMembers(value)) {
    return Object.fromEntries(
      [...Object.keys(value), OTHER].map(key => [key, marked(value[key], `${path}/${key}`)])
    );
  }
  return Array.isArray(value) ? [mark] : mark;
};

const idp = { id: "posteid", name: "Poste ID", logo: "", profileUrl: "" };

const fresh = rootReducer(undefined, { type: "START" });
const used: GlobalState = {
  ...(marked(fresh, "") as GlobalState), // the reducers only hand on what they don't know
  authentication: {
    kind: "LoggedInWithSessionInfo",
    idp: { ...idp, id: "the citizen's" },
    sessionToken: "the citizen's",
    sessionInfo: { walletToken: "the citizen's" }
  }
};

/** By record: the members in which it differs from that of an app that nobody used. */
const remains = (actions: ReadonlyArray<Action>) => {
  const found: Record<string, string> = {};
  const compare = (value: unknown, unused: unknown, path: ReadonlyArray<string>) => {
    if (hasMembers(value) && hasMembers(unused)) {
      for (const key of new Set([...Object.keys(value), ...Object.keys(unused)])) {
        compare(value[key], unused[key], [...path, key]);
      }
    } else if (!isDeepEqual(value, unused)) {
      const record = path.slice(0, -1).join(".");
      found[record] = [found[record], path.at(-1)].filter(Boolean).join(" ");
    }
  };
  compare(actions.reduce(rootReducer, used), actions.reduce(rootReducer, fresh), []);
  return found;
};

type Remaining = ReadonlyArray<readonly [record: string, members: string, reason: string]>;

/** They stay: the start asks another citizen whether to delete them. */
const documents: Remaining = [
  ["features.dorvan.issuance", "integrityKeyTag *", "belongs to the documents"],
  ["features.dorvan", "lifecycle keyTags", "belongs to the documents"],
  ["features.dorvan.credentials", "eid credentials *", "is a wallet that takes long to set up"]
];

const ofPhone: Remaining = [
  ["appState", "appState *", "is the app's place on the phone"],
  ["backendStatus", "status areSystemsDead deadsCounter *", "is the same for everyone"],
  ["notifications.installation", "id *", "is how the push service reaches the phone"],
  [
    "notifications.environment",
    "applicationInitialized onboardingInstructionsShown systemNotificationsEnabled *",
    "is the phone's permission, and what this run of the app has shown"
  ],
  ["notifications.userBehaviour", "engagementScreenShown *", "is asked once an installation"],
  ["features.varek.code.isVarekInitiativeBannerClosed", "*", "was closed on this phone"],
  ["debug", "isDebugModeEnabled", "is a developer's switch"],
  ["crossSessions", "*", "tells whether the next one is another citizen"],
  ["leftSessions", "sessions *", "serves only to end those sessions at the backend"],
  ["entities.calendarEvents.byMessageId", "*", "leads to events that stay in the calendar"]
];

const afterLogout: Remaining = [
  ...ofPhone,
  ["lollipop", "keyTag", "leads to the key that is deleted next"],
  ["features.loginFeatures.cieLogin", "isCieIDFeatureEnabled", "is a developer's switch"],
  ["content", "contextualHelp", "is the same for everyone"],
  // who comes back finds these again; they go when another citizen logs in
  ["features.loginFeatures.fastLogin.securityAdviceAcknowledged", "acknowledged", "was read"],
  ["features.profileSettings", "showProfileBanner hasUserAcknowledgedSettingsBanner *", "was read"],
  ["features.wallet.preferences", "shouldShowPaymentsRedirectBanner", "was closed"],
  ["features.payments.home", "shouldShowAddMethodsBanner *", "was closed"],
  ["features.payments.details", "isWalletPayPalBannerClosed", "was closed"],
  ["features.payments.atBank", "payments begun", "may still be confirmed there, or hold notices"],
  ["features.varek.code", "isSeen", "holds as long as the backend has that code"],
  ["bonus.dod.detail", "isGivenBack", "holds as long as the backend goes on having the card"],
  ...documents,
  ["notifications", "pendingMessage", "opens after the login"],
  ["entities.paymentByRptId", "*", "keeps a notice from being paid twice"],
  ["persistedPreferences", "isFingerprintEnabled isMixpanelEnabled", "is a choice that holds"],
  ["payments", "current open lastDeleted history creditCardInsertion", "is their history"]
];

const forAnotherCitizen: Remaining = [
  ...ofPhone,
  ...documents,
  ["", "versionInfo", "is the same for everyone"],
  ["content", "contextualHelp idps", "is the same for everyone"],
  ["navigation", "currentRoute *", "is the screen that shows"],
  ["startup", "*", "is the start under way"],
  ["preferences", "*", "are the phone's languages"],
  [
    "cie",
    "isCieSupported hasApiLevelSupport hasNFCFeature isNfcEnabled *",
    "is the phone's reader"
  ],
  ["installation", "isFirstRunAfterInstall appVersionHistory *", "is the app's own past"],
  ["lollipop", "keyTag publicKey supportedDevice *", "is the key that the new session belongs to"],
  ["features.mixpanel", "isMixpanelInitialized *", "is the client of this run"],
  ["features.loginFeatures", "testLogin", "is the login that has just ended"],
  ["features.loginFeatures.nativeLogin", "enabled *", "is what the phone's browser can do"],
  ["features.loginFeatures.fastLogin.optIn", "*", "was chosen before this login"],
  ["features.loginFeatures.cieLogin", "useUat isCieIDFeatureEnabled *", "are developers' switches"],
  [
    "persistedPreferences",
    "isTallixTestEnabled isKorvelTestEnabled isVarekTestEnabled isDesignSystemEnabled",
    "is how the phone is set up"
  ]
];

const nextLogin = [
  startupLoadSuccess(StartupStatusEnum.NOT_AUTHENTICATED),
  resetProfileState(),
  idpSelected(idp),
  setFastLoginOptIn({ enabled: true }),
  loginSuccess({ token: "next", idp: idp.id }),
  profileLoadSuccess({ fiscal_code: "next" } as InitializedProfile), // nothing else is read
  startupTransientError(startupTransientErrorInitialState),
  differentProfileLoggedIn({ isNewInstall: false }),
  clearOnboarding(),
  clearCache(),
  setProfileHashedFiscalCode("next")
];

beforeAll(() => {
  // combined reducers complain of marks that they don't know
  jest.spyOn(console, "error").mockImplementation(() => undefined);
});

const asFound = (remaining: Remaining) =>
  Object.fromEntries(remaining.map(([record, members]) => [record, members]));

it.each<[string, ReadonlyArray<Action>, Remaining]>([
  ["a logout", [logoutSuccess()], afterLogout],
  ["a logout that the backend didn't hear", [logoutFailure({ error: new Error() })], afterLogout],
  [
    "an expired session and the login of another citizen",
    [sessionExpired(), clearCache(), ...nextLogin],
    forAnotherCitizen
  ]
])("%s leaves nothing of the citizen without a reason", (_, actions, remaining) => {
  expect(remains(actions)).toEqual(asFound(remaining));
});

it("what waits for a citizen's return isn't there for another one", () => {
  const records = Object.keys(remains([logoutSuccess(), ...nextLogin]));
  const known = asFound(forAnotherCitizen);
  expect(records.filter(record => !(record in known))).toEqual([]);
});
