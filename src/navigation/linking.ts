/** Which address of the app leads to which screen. */
import {
  findFocusedRoute,
  getActionFromState,
  getStateFromPath,
  type LinkingOptions,
  type ParamListBase
} from "@react-navigation/native";
import { ROUTES } from "@/app/store/routes";
import { isRecord } from "@/core/collections";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import {
  VarekDetailsRoutes,
  VarekOnboardingRoutes,
  VarekPaymentRoutes
} from "@/features/varek/store/routes";
import { extractPathFromURL, ownLinkPrefixes } from "./links/urls";
import { holdsFlow } from "./service/screens";

type Paths = NonNullable<LinkingOptions<ParamListBase>["config"]>["screens"];
interface ScreenPath {
  path?: string;
  /** the whole address, not what follows the one above */
  exact?: boolean;
  alias?: Array<{ path: string; exact: true }>;
  /** by name; a link from outside gives no others but those in the path */
  parse?: Record<string, (text: string) => unknown>;
  screens?: Record<string, string | ScreenPath>;
}

const paths: Record<string, string | ScreenPath> = {
  [ROUTES.MAIN]: {
    path: "main",
    screens: {
      [MESSAGES_ROUTES.MESSAGES_HOME]: "messages",
      [ROUTES.WALLET_HOME]: "wallet",
      [SERVICES_ROUTES.SERVICES_HOME]: {
        path: "services",
        alias: [{ path: "services", exact: true }]
      },
      [ROUTES.PAYMENTS_HOME]: "payments",
      [ROUTES.PROFILE_MAIN]: "profile"
    }
  },
  [ROUTES.PROFILE_NAVIGATOR]: {
    path: "profile",
    screens: {
      [ROUTES.PROFILE_PREFERENCES_HOME]: "preferences",
      [ROUTES.PROFILE_PRIVACY]: "privacy",
      [ROUTES.PROFILE_PRIVACY_MAIN]: "privacy-main"
    }
  },
  [ROUTES.WALLET_NAVIGATOR]: {
    path: "wallet",
    screens: {
      [ROUTES.PAYMENTS_HISTORY_SCREEN]: "payments-history",
      [ROUTES.CREDIT_CARD_ONBOARDING_ATTEMPTS_SCREEN]: "card-onboarding-attempts"
    }
  },
  [SERVICES_ROUTES.SERVICES_NAVIGATOR]: {
    screens: {
      [SERVICES_ROUTES.SERVICE_DETAIL]: {
        path: "services/service-detail",
        parse: { serviceId: String, activate: (text: string) => text === "true" }
      }
    }
  },
  [DORVAN_ROUTES.MAIN]: {
    path: "dorvan",
    screens: {
      [DORVAN_ROUTES.ISSUANCE.CREDENTIAL_ASYNC_FLOW_CONTINUATION]: {
        path: "credential/issuance",
        parse: { credentialType: String }
      },
      [DORVAN_ROUTES.DISCOVERY.INFO]: "discovery/info"
    }
  },
  [VarekOnboardingRoutes.VAREK_ONBOARDING_MAIN]: {
    path: "varek/onboarding",
    screens: { [VarekOnboardingRoutes.VAREK_ONBOARDING_INITIATIVE_DETAILS]: ":serviceId" }
  },
  [VarekDetailsRoutes.VAREK_DETAILS_MAIN]: {
    // nothing opens without the initiative
    screens: { [VarekDetailsRoutes.VAREK_DETAILS_MONITORING]: "varek/initiative/:initiativeId" }
  },
  [DOD_ROUTES.DETAILS.MAIN]: {
    path: "dod-details",
    screens: {
      [DOD_ROUTES.DETAILS.DETAILS]: "detail",
      [DOD_ROUTES.DETAILS.MERCHANTS.CATEGORIES]: "categories",
      [DOD_ROUTES.DETAILS.MERCHANTS.LIST_BY_CATEGORY]: "categories-merchant/:category"
    }
  },
  [DOD_ROUTES.ACTIVATION.MAIN]: {
    path: "dod-activation",
    screens: { [DOD_ROUTES.ACTIVATION.CTA_START_DOD]: "start" }
  },
  [KESTO_ROUTES.MAIN]: {
    path: "kesto",
    screens: {
      [KESTO_ROUTES.ROUTER]: { path: "main", parse: { signatureRequestId: String } },
      [KESTO_ROUTES.SIGNATURE_REQUESTS]: "signature-requests"
    }
  },
  [VarekPaymentRoutes.VAREK_PAYMENT_MAIN]: {
    path: "varek/auth",
    screens: { [VarekPaymentRoutes.VAREK_PAYMENT_AUTHORIZATION]: ":trxCode" }
  },
  [ROUTES.WORKUNIT_GENERIC_FAILURE]: "*"
};

/** The routes that the root stack has now: a link to another one finds no path, and says so. */
export interface LinkTargets {
  readonly mounted: ReadonlySet<string>;
  readonly hasPayments: boolean;
  /** The citizen may activate the credential wallet. */
  readonly isWalletOffered: boolean;
  /** the screen that the citizen sees */
  readonly inFront?: Shown | undefined;
}

const configOf = ({ mounted, hasPayments, isWalletOffered }: LinkTargets) => {
  const screens = Object.fromEntries(Object.entries(paths).filter(([route]) => mounted.has(route)));
  const main = paths[ROUTES.MAIN];
  const profile = screens[ROUTES.PROFILE_NAVIGATOR];
  const wallet = screens[DORVAN_ROUTES.MAIN];
  if (typeof main === "object") {
    const tabs = { ...main.screens };
    delete tabs[hasPayments ? ROUTES.PROFILE_MAIN : ROUTES.PAYMENTS_HOME];
    screens[ROUTES.MAIN] = { ...main, screens: tabs };
  }
  if (hasPayments && typeof profile === "object") {
    // the profile has no tab then, but a page of its own
    const settings = { path: "main/profile", exact: true };
    screens[ROUTES.PROFILE_NAVIGATOR] = {
      ...profile,
      screens: { ...profile.screens, [ROUTES.SETTINGS_MAIN]: settings }
    };
  }
  if (!isWalletOffered && typeof wallet === "object") {
    const { [DORVAN_ROUTES.DISCOVERY.INFO]: _, ...others } = wallet.screens ?? {};
    screens[DORVAN_ROUTES.MAIN] = { ...wallet, screens: others };
  }
  return { initialRouteName: ROUTES.MAIN as never, screens: screens as Paths };
};

/** Like any other address that leads nowhere. */
const NOWHERE = "nowhere";

/** Alone, a stack would open on its first page, whether the citizen is offered it or not. */
const isStackAlone = (route: Shown) =>
  route.name !== ROUTES.MAIN && typeof paths[route.name] === "object";

/** What anybody may say of a page, who can lead to a service but not switch it on. */
const isGivenFromOutside = (screen: string, param: string): boolean =>
  param !== "activate" &&
  Object.values(paths).some(stack => {
    const page = typeof stack === "object" && stack.screens?.[screen];
    const { path = "", parse = {} } = typeof page === "object" ? page : { path: page || "" };
    return path.split("/").includes(`:${param}`) || Object.hasOwn(parse, param);
  });

/** A page can't open without what it is about. */
const isComplete = (state: ReturnType<typeof getStateFromPath>): boolean => {
  const route = state && findFocusedRoute(state);
  const params: unknown = route?.params;
  return (
    route?.name !== SERVICES_ROUTES.SERVICE_DETAIL ||
    (isRecord(params) && Boolean(params.serviceId))
  );
};

interface Shown {
  readonly name: string;
  readonly params?: object | undefined;
}

const isSame = (wanted: Shown | undefined, shown: Shown | undefined): boolean =>
  wanted?.name === shown?.name &&
  Object.entries(wanted?.params ?? {}).every(
    // what is to be done there is no part of what it shows
    ([name, value]) => name === "activate" || Reflect.get(shown?.params ?? {}, name) === value
  );

/**
 * What leads to the screen of an address of the app, over all that is open unless it is a tab. `isOwn`: by a button of
 * the app, which the citizen has pressed. What they begin there belongs to where the button stands.
 */
export const actionOfLink = (url: string, targets: LinkTargets, isOwn = false) => {
  const config = configOf(targets);
  const path = extractPathFromURL(ownLinkPrefixes, url) ?? "";
  const named = getStateFromPath(path, config);
  const page = named && findFocusedRoute(named);
  const found = !isOwn && page && isStackAlone(page) ? getStateFromPath(NOWHERE, config) : named;
  const state = isComplete(found) ? found : getStateFromPath("services", config);
  const wanted = state && findFocusedRoute(state);
  if (!isOwn && wanted) {
    const { name: screen, params = {} } = wanted;
    for (const name of Object.keys(params)) {
      if (!isGivenFromOutside(screen, name)) {
        Reflect.deleteProperty(params, name);
      }
    }
  }
  const action = state && getActionFromState(state, config);
  if (action?.type !== "NAVIGATE" || action.payload.name === ROUTES.MAIN) {
    return action;
  }
  const isFlow = holdsFlow([action.payload]);
  if (isOwn && isFlow) {
    return action;
  }
  const payload = { ...action.payload, pop: false };
  // going to a page of the stack in front would close what was begun there
  return isFlow || isSame(wanted, targets.inFront)
    ? { ...action, payload }
    : { type: "PUSH", payload };
};

/** The page is there only for who is let into the wallet's pilot programme. */
export const isForInvited = (url: string) => {
  const mounted = new Set([DORVAN_ROUTES.MAIN]);
  const config = configOf({ mounted, hasPayments: true, isWalletOffered: true });
  const state = getStateFromPath(extractPathFromURL(ownLinkPrefixes, url) ?? "", config);
  return state !== undefined && findFocusedRoute(state)?.name === DORVAN_ROUTES.DISCOVERY.INFO;
};
