import { ROUTES } from "@/app/store/routes";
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
import { actionOfLink } from "./linking";

jest.mock("@react-navigation/native", () => jest.requireActual("@react-navigation/core"));

const everywhere = new Set<string>([
  ROUTES.MAIN,
  ROUTES.PROFILE_NAVIGATOR,
  SERVICES_ROUTES.SERVICES_NAVIGATOR,
  DORVAN_ROUTES.MAIN,
  DOD_ROUTES.DETAILS.MAIN,
  KESTO_ROUTES.MAIN,
  ROUTES.WORKUNIT_GENERIC_FAILURE
]);

it.each<readonly [url: string, name: string, params: object]>([
  ["zelvoit://main/messages", ROUTES.MAIN, { screen: MESSAGES_ROUTES.MESSAGES_HOME }],
  [
    "zelvoit://services/service-detail?serviceId=A&activate=true",
    SERVICES_ROUTES.SERVICES_NAVIGATOR,
    { screen: SERVICES_ROUTES.SERVICE_DETAIL, params: { serviceId: "A", activate: true } }
  ],
  ["zelvoit://main/profile", ROUTES.MAIN, { screen: ROUTES.PROFILE_MAIN }],
  // the stack's first screen needs to know which public body
  ["zelvoit://services", ROUTES.MAIN, { screen: SERVICES_ROUTES.SERVICES_HOME }],
  // nor can a page open without the service that it is about
  [
    "zelvoit://services/service-detail?activate=true",
    ROUTES.MAIN,
    { screen: SERVICES_ROUTES.SERVICES_HOME }
  ],
  [
    "zelvoit://dorvan/credential/issuance?credentialType=MDL",
    DORVAN_ROUTES.MAIN,
    {
      screen: DORVAN_ROUTES.ISSUANCE.CREDENTIAL_ASYNC_FLOW_CONTINUATION,
      params: { credentialType: "MDL" }
    }
  ],
  [
    "zelvoit://dod-details/categories-merchant/health",
    DOD_ROUTES.DETAILS.MAIN,
    { screen: DOD_ROUTES.DETAILS.MERCHANTS.LIST_BY_CATEGORY, params: { category: "health" } }
  ],
  [
    "zelvoit://kesto/main?signatureRequestId=A",
    KESTO_ROUTES.MAIN,
    { screen: KESTO_ROUTES.ROUTER, params: { signatureRequestId: "A" } }
  ],
  // nobody can activate a wallet that isn't offered, or activate it twice
  ["zelvoit://dorvan/discovery/info", ROUTES.WORKUNIT_GENERIC_FAILURE, {}],
  ["zelvoit://nowhere/at/all", ROUTES.WORKUNIT_GENERIC_FAILURE, {}],
  // its routes aren't there
  ["zelvoit://wallet/payments-history", ROUTES.WORKUNIT_GENERIC_FAILURE, {}]
])("%s leads to %s", (url, name, params) => {
  const targets = { mounted: everywhere, hasPayments: false, isWalletOffered: false };
  const action = actionOfLink(url, targets, true);
  expect(action).toMatchObject({ payload: { name, params } });
});

it.each(["activate=true", "%61ctivate=true", "activate=true&activate=true"])(
  "a link from outside with %s only shows the service, over all that is open",
  order => {
    const url = `zelvoit://services/service-detail?serviceId=A&${order}`;
    const targets = { mounted: everywhere, hasPayments: false, isWalletOffered: false };
    expect(actionOfLink(url, targets)).toMatchObject({
      payload: {
        params: { screen: SERVICES_ROUTES.SERVICE_DETAIL, params: { serviceId: "A" } },
        pop: false
      }
    });
    expect(JSON.stringify(actionOfLink(url, targets))).not.toContain('activate":');
  }
);

it.each([
  ["zelvoit://main/profile", ROUTES.PROFILE_NAVIGATOR, ROUTES.SETTINGS_MAIN],
  ["zelvoit://profile/privacy", ROUTES.PROFILE_NAVIGATOR, ROUTES.PROFILE_PRIVACY],
  ["zelvoit://dorvan/discovery/info", DORVAN_ROUTES.MAIN, DORVAN_ROUTES.DISCOVERY.INFO]
])("%s leads to %s where the profile has no tab and the wallet is offered", (url, name, screen) => {
  const targets = { mounted: everywhere, hasPayments: true, isWalletOffered: true };
  expect(actionOfLink(url, targets)).toMatchObject({ payload: { name, params: { screen } } });
});

it.each([
  "profile?screen=LOLLIPOP_PLAYGROUND",
  "profile?a=1&screen=PROFILE_LOGOUT",
  "dorvan?screen=DORVAN_PLAYGROUNDS",
  "main?screen=PROFILE_MAIN"
])("zelvoit://%s opens no screen that its path doesn't name", link => {
  const targets = { mounted: everywhere, hasPayments: false, isWalletOffered: true };
  expect(actionOfLink(`zelvoit://${link}`, targets)).toMatchObject({
    payload: { params: expect.not.objectContaining({ screen: expect.anything() }) }
  });
});

it.each([
  // it would say that something was added
  ["main/wallet?newMethodAdded=true", ROUTES.MAIN, {}],
  [
    "dod-details/categories-merchant/health?id=1&category=x",
    DOD_ROUTES.DETAILS.MAIN,
    { category: "health" }
  ],
  ["kesto/main?signatureRequestId=A&id=1", KESTO_ROUTES.MAIN, { signatureRequestId: "A" }],
  ["dorvan/credential/issuance?credentialType=A&id=1", DORVAN_ROUTES.MAIN, { credentialType: "A" }],
  // a stack alone would begin with a page that may not be offered
  ["dorvan", ROUTES.WORKUNIT_GENERIC_FAILURE, undefined],
  ["profile/", ROUTES.WORKUNIT_GENERIC_FAILURE, undefined],
  ["main", ROUTES.MAIN, undefined]
])("zelvoit://%s, from outside, gives %s no more than its path declares", (link, name, given) => {
  const targets = { mounted: everywhere, hasPayments: false, isWalletOffered: false };
  const action = actionOfLink(`zelvoit://${link}`, targets);
  expect(action).toMatchObject({ payload: { name } });
  expect(Object(action).payload.params?.params).toEqual(given);
});

const { VAREK_DETAILS_MAIN, VAREK_DETAILS_MONITORING } = VarekDetailsRoutes;
const { VAREK_ONBOARDING_MAIN, VAREK_ONBOARDING_INITIATIVE_DETAILS } = VarekOnboardingRoutes;
const { VAREK_PAYMENT_MAIN, VAREK_PAYMENT_AUTHORIZATION } = VarekPaymentRoutes;

it.each([
  [
    "initiative/I1",
    VAREK_DETAILS_MAIN,
    { screen: VAREK_DETAILS_MONITORING, params: { initiativeId: "I1" } },
    true
  ],
  ["initiative", ROUTES.WORKUNIT_GENERIC_FAILURE, {}, true],
  [
    "onboarding/S1",
    VAREK_ONBOARDING_MAIN,
    { screen: VAREK_ONBOARDING_INITIATIVE_DETAILS, params: { serviceId: "S1" } },
    false
  ],
  [
    "auth/T1",
    VAREK_PAYMENT_MAIN,
    { screen: VAREK_PAYMENT_AUTHORIZATION, params: { trxCode: "T1" } },
    false
  ]
])("zelvoit://varek/%s leads to %s where there are initiatives", (path, name, params, isPage) => {
  const lead = (hasVarek: boolean, isOwn = false) => {
    const mounted = new Set([
      ROUTES.WORKUNIT_GENERIC_FAILURE,
      ...(hasVarek ? [VAREK_DETAILS_MAIN, VAREK_ONBOARDING_MAIN, VAREK_PAYMENT_MAIN] : [])
    ]);
    const targets = { mounted, hasPayments: true, isWalletOffered: true };
    return actionOfLink(`zelvoit://varek/${path}`, targets, isOwn);
  };
  expect(lead(true)).toMatchObject({ payload: { name, params, pop: false } });
  // the end of what a button of the app begins leads on from there
  expect(lead(true, true)).toMatchObject({ payload: { name, pop: !isPage } });
  expect(lead(false)).toMatchObject({ payload: { name: ROUTES.WORKUNIT_GENERIC_FAILURE } });
});
