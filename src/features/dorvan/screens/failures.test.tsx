/** What the citizen can do where their wallet doesn't go on. */
import { fireEvent, screen } from "@testing-library/react-native";
import type { ComponentProps, ComponentType } from "react";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { CredentialType } from "@/features/dorvan/api/credential";
import { DorvanPresentationAlertsSection } from "@/features/dorvan/components/detail/DorvanPresentationAlertsSection";
import { DorvanPresentationClaimsSection } from "@/features/dorvan/components/detail/DorvanPresentationClaimsSection";
import { DorvanCredentialIssuanceMachineContext } from "@/features/dorvan/credentialIssuance";
import { DorvanEidIssuanceMachineContext } from "@/features/dorvan/eidIssuance";
import {
  dorvanLifecycleIdentityCheckCompleted,
  dorvanLifecycleWalletReset
} from "@/features/dorvan/store/dorvanActions";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { DorvanStoredCredentialsMocks } from "@/features/dorvan/testCredentials";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { I18n } from "@/i18n/engine";
import { logoutRequest } from "@/session/store/authenticationActions";
import { DorvanIdentityNotMatchingScreen } from "./DorvanIdentityNotMatchingScreen";
import { DorvanIssuanceCredentialFailureScreen } from "./DorvanIssuanceCredentialFailureScreen";

const { mdl } = DorvanStoredCredentialsMocks;
type Document = ComponentProps<typeof DorvanCredentialIssuanceMachineContext>["value"];
type Identity = ComponentProps<typeof DorvanEidIssuanceMachineContext>["value"];

/** Gives what the screen sends to either machine. */
const open = (Screen: ComponentType, context: object = {}) => {
  const sent: Array<unknown> = [];
  const snapshot = { context, hasTag: () => false, matches: () => false };
  const actor = {
    getSnapshot: () => snapshot,
    subscribe: () => ({ unsubscribe: () => undefined }),
    send: (event: unknown) => sent.push(event)
  };
  openScreen({
    [ROUTES.MAIN]: () => (
      <DorvanEidIssuanceMachineContext value={actor as unknown as Identity}>
        <DorvanCredentialIssuanceMachineContext value={actor as unknown as Document}>
          <Screen />
        </DorvanCredentialIssuanceMachineContext>
      </DorvanEidIssuanceMachineContext>
    )
  });
  return sent;
};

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
  ["IDENTITY_EXPIRED", [{ type: "renew-identity", wantedDocument: mdl.credentialType }, close]],
  [
    "ASYNC_ISSUANCE",
    [{ ...close, navigateTo: [ROUTES.MAIN, { screen: MESSAGES_ROUTES.MESSAGES_HOME }] }]
  ]
])("a document that can't be had (%s): its buttons", (type, events) => {
  const sent = open(DorvanIssuanceCredentialFailureScreen, {
    credentialType: mdl.credentialType,
    failure: { type }
  });
  screen.getAllByRole("button").forEach(button => void fireEvent.press(button));
  expect(sent).toEqual(events);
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
