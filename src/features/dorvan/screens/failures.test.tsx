/** What the citizen can do where their wallet doesn't go on. */
import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { ComponentProps, ComponentType } from "react";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { CredentialType, type StoredCredential } from "@/features/dorvan/api/credential";
import { DorvanPresentationAlertsSection } from "@/features/dorvan/components/detail/DorvanPresentationAlertsSection";
import { DorvanPresentationClaimsSection } from "@/features/dorvan/components/detail/DorvanPresentationClaimsSection";
import { DorvanCredentialIssuanceMachineContext } from "@/features/dorvan/credentialIssuance";
import { DorvanEidIssuanceMachineContext } from "@/features/dorvan/eidIssuance";
import { WalletKeyLostError } from "@/features/dorvan/issuanceFailures";

import {
  DorvanLifecycleState,
  dorvanCredentialsStore,
  dorvanLifecycleIdentityCheckCompleted,
  dorvanLifecycleStateUpdated,
  dorvanLifecycleWalletReset,
  dorvanStoreIntegrityKeyTag
} from "@/features/dorvan/store/dorvanActions";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { DorvanStoredCredentialsMocks } from "@/features/dorvan/testCredentials";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { I18n } from "@/i18n/engine";
import { cardReaderState } from "@/platform/cardReader";
import { alerts } from "@/platform/simulated/alerts";
import { logoutRequest } from "@/session/store/authenticationActions";
import {
  CredentialRequestError,
  UnexpectedStatusCodeError,
  WalletInstanceRevokedError
} from "@/walletProtocol/errors";
import { DorvanActivateNfcScreen } from "./DorvanActivateNfcScreen";
import { DorvanIdentityNotMatchingScreen } from "./DorvanIdentityNotMatchingScreen";
import { DorvanIssuanceCredentialAsyncContinuationScreen } from "./DorvanIssuanceCredentialAsyncContinuationScreen";
import { DorvanIssuanceCredentialFailureScreen } from "./DorvanIssuanceCredentialFailureScreen";
import { DorvanIssuanceEidFailureScreen } from "./DorvanIssuanceEidFailureScreen";

const { mdl } = DorvanStoredCredentialsMocks;
type Document = ComponentProps<typeof DorvanCredentialIssuanceMachineContext>["value"];
type Identity = ComponentProps<typeof DorvanEidIssuanceMachineContext>["value"];

/** Gives what the screen sends to either machine, and to the store. */
const openBoth = (
  Screen: ComponentType,
  context: object = {},
  { state, ...opening }: Parameters<typeof openScreen>[1] & { state?: string } = {}
) => {
  const sent: Array<unknown> = [];
  const snapshot = { context, hasTag: () => false, matches: (value: unknown) => value === state };
  const actor = {
    getSnapshot: () => snapshot,
    subscribe: () => ({ unsubscribe: () => undefined }),
    send: (event: unknown) => sent.push(event)
  };
  const { dispatched } = openScreen(
    {
      [ROUTES.MAIN]: () => (
        <DorvanEidIssuanceMachineContext value={actor as unknown as Identity}>
          <DorvanCredentialIssuanceMachineContext value={actor as unknown as Document}>
            <Screen />
          </DorvanCredentialIssuanceMachineContext>
        </DorvanEidIssuanceMachineContext>
      )
    },
    opening
  );
  return { sent, dispatched };
};
const open = (...args: Parameters<typeof openBoth>) => openBoth(...args).sent;

it("somebody else's documents are deleted by who says so; who doesn't is logged out", () => {
  const { dispatched } = openScreen({
    [DORVAN_ROUTES.IDENTITY_NOT_MATCHING_SCREEN]: DorvanIdentityNotMatchingScreen
  });
  fireEvent.press(screen.getByText(I18n.t("global.buttons.cancel")));
  expect(dispatched).toEqual([logoutRequest({ withApiCall: true })]);
  fireEvent.press(
    screen.getByText(I18n.t("features.dorvan.identification.notMatchingIdentityScreen.action"))
  );
  expect(dispatched.slice(1)).toEqual([
    dorvanLifecycleWalletReset(),
    dorvanLifecycleIdentityCheckCompleted()
  ]);
});

const close = { type: "close" };
it.each([
  ["GENERIC", [{ type: "retry" }, close]],
  ["NOT_ENTITLED", [close]],
  ["UNSUPPORTED_DEVICE", [close]],
  ["IDENTITY_EXPIRED", [{ type: "renew-identity", wantedDocument: mdl.credentialType }, close]],
  ["ASYNC_ISSUANCE", [{ ...close, tab: { screen: MESSAGES_ROUTES.MESSAGES_HOME } }]]
])("a document that can't be had (%s): its buttons", (type, events) => {
  const sent = open(DorvanIssuanceCredentialFailureScreen, {
    credentialType: mdl.credentialType,
    failure: { type }
  });
  screen.getAllByRole("button").forEach(button => void fireEvent.press(button));
  expect(sent).toEqual(events);
});

it("an identity that its issuer fails at can be asked for again", () => {
  const sent = open(DorvanIssuanceEidFailureScreen, { failure: { type: "ISSUER_GENERIC" } });
  screen.getAllByRole("button").forEach(button => void fireEvent.press(button));
  expect(sent).toEqual([{ type: "identify-again" }, close]);
});

it.each([
  ["document", DorvanIssuanceCredentialFailureScreen],
  ["identity", DorvanIssuanceEidFailureScreen]
])(
  "a new activation (from the failed %s) gives up documents only if the phone has lost the wallet's key",
  (_, Screen) => {
    const reset = dorvanLifecycleWalletReset();
    const givesUp = (reason: Error) => {
      const { dispatched } = openBoth(Screen, { failure: { type: "WALLET_GONE", reason } });
      fireEvent.press(screen.getByText(I18n.t("features.dorvan.deactivated.action")));
      return dispatched.some(({ type }) => type === reset.type);
    };
    expect(
      [new WalletKeyLostError(), new WalletInstanceRevokedError("", "", "")].map(givesUp)
    ).toEqual([true, false]);
  }
);

const ofClock = "global.jserror.title";
it.each([
  ["identity", "GENERIC", DorvanIssuanceEidFailureScreen, {}, ofClock],
  ["identity", "ISSUER_GENERIC", DorvanIssuanceEidFailureScreen, {}, ofClock],
  [
    "identity renewed",
    "GENERIC",
    DorvanIssuanceEidFailureScreen,
    { wantedDocument: mdl.credentialType },
    "features.dorvan.renewal.failure.title"
  ],
  ["document", "GENERIC", DorvanIssuanceCredentialFailureScreen, {}, ofClock]
] as const)(
  "who can't have their %s (%s) reads of the phone's clock only if it is wrong",
  (_, type, Screen, context, title) => {
    const advice = I18n.t("features.dorvan.renewal.failure.body");
    const isAdvised = (clockLead: number) => {
      const cause = new UnexpectedStatusCodeError("", 400, clockLead);
      const reason = new CredentialRequestError("", undefined, { cause });
      open(Screen, { ...context, failure: { type, reason } });
      return (
        screen.queryByText(advice) !== null &&
        // German has words for the whole page
        screen.queryByText(I18n.t(title)) !== null
      );
    };
    expect([600_000, -3_600_000, 59_000, Number.NaN].map(isAdvised)).toEqual([
      true,
      true,
      false,
      false
    ]);
  }
);

const { credentialType } = mdl;
const active = [
  dorvanLifecycleStateUpdated(DorvanLifecycleState.DORVAN_LIFECYCLE_VALID),
  dorvanStoreIntegrityKeyTag("key"),
  dorvanCredentialsStore([DorvanStoredCredentialsMocks.eid])
];
const withdrawn: StoredCredential = {
  ...mdl,
  storedStatusAttestation: { credentialStatus: "invalid" }
};
it.each<[string, ReadonlyArray<Action>, string | undefined]>([
  ["goes on", active, undefined],
  [
    "takes the place of one that is no longer valid",
    [...active, dorvanCredentialsStore([withdrawn])],
    undefined
  ],
  [
    "isn't asked for twice",
    [...active, dorvanCredentialsStore([mdl])],
    "features.dorvan.issuance.credentialAlreadyAdded.title"
  ],
  ["needs a wallet first", [], "features.dorvan.issuance.walletInstanceNotActive.title"]
])("a document that a message says is ready %s", (_, earlier, title) => {
  const sent = open(
    DorvanIssuanceCredentialAsyncContinuationScreen,
    {},
    {
      state: "Idle",
      params: { credentialType },
      earlier
    }
  );
  expect(sent).toEqual(
    title ? [] : [{ type: "select-credential", credentialType, skipNavigation: true }]
  );
  expect(
    title === undefined || screen.getByText(I18n.t(title as "global.genericError"))
  ).toBeTruthy();
});

it.each([
  ["Non ora", []],
  ["Chiudi", [...active, dorvanCredentialsStore([mdl])]]
])("%s to such a document closes nothing that was begun before", async (name, earlier) => {
  const { navigation } = openScreen(
    {
      [DORVAN_ROUTES.ISSUANCE.CREDENTIAL_ASYNC_FLOW_CONTINUATION]:
        DorvanIssuanceCredentialAsyncContinuationScreen,
      [ROUTES.MAIN]: undefined,
      [KESTO_ROUTES.MAIN]: undefined
    },
    { earlier }
  );
  const begun = [ROUTES.MAIN, KESTO_ROUTES.MAIN];
  const document = {
    name: DORVAN_ROUTES.ISSUANCE.CREDENTIAL_ASYNC_FLOW_CONTINUATION,
    params: { credentialType }
  };
  await act(async () =>
    navigation.reset({ index: 2, routes: [...begun.map(route => ({ name: route })), document] })
  );
  await act(async () => fireEvent.press(screen.getByRole("button", { name })));
  expect(navigation.getRootState()?.routes.map(route => route.name)).toEqual(begun);
});

it("goes on to the identity card once the phone can read it", async () => {
  const sent = open(DorvanActivateNfcScreen);
  const press = () =>
    act(async () => {
      fireEvent.press(
        screen.getByText(I18n.t("features.dorvan.identification.nfc.secondaryAction"))
      );
    });
  cardReaderState.update(state => ({ ...state, isNfcEnabled: false }));
  await press();
  expect([alerts.get().length, sent]).toEqual([1, []]);
  cardReaderState.update(state => ({ ...state, isNfcEnabled: true }));
  await press();
  expect(sent).toEqual([{ type: "nfc-enabled" }]);
});

it("an expired document is asked for anew by its own type, and hides what it says when told to", () => {
  const { expiry_date } = mdl.parsedCredential;
  const credential = {
    ...mdl,
    parsedCredential: {
      ...mdl.parsedCredential,
      expiry_date: { name: expiry_date?.name ?? "", value: "2020-05-12" }
    }
  };
  const sent = open(() => (
    <>
      <DorvanPresentationAlertsSection credential={credential} />
      <DorvanPresentationClaimsSection credential={credential} />
    </>
  ));
  fireEvent.press(screen.getByText(I18n.t("features.dorvan.presentation.alerts.expired.action")));
  expect(sent).toEqual([
    {
      type: "select-credential",
      credentialType: CredentialType.DRIVING_LICENSE,
      skipNavigation: false
    }
  ]);
  const actions = "features.dorvan.presentation.credentialDetails.actions";
  const isLegible = () => screen.queryByText("Casimira") !== null;
  expect(isLegible()).toBe(true);
  fireEvent.press(screen.getByLabelText(I18n.t(`${actions}.hideClaimValues`)));
  expect(isLegible()).toBe(false);
  fireEvent.press(screen.getByLabelText(I18n.t(`${actions}.showClaimValues`)));
  expect(isLegible()).toBe(true);
});
