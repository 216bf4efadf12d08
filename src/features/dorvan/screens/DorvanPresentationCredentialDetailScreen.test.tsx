import { act } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { openScreen } from "@/../tests/openScreen";
import * as analytics from "@/analytics/client";
import { ROUTES } from "@/app/store/routes";
import { DorvanCredentialIssuanceMachineContext } from "@/features/dorvan/credentialIssuance";
import { dorvanCredentialsStore } from "@/features/dorvan/store/dorvanActions";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { DorvanStoredCredentialsMocks } from "@/features/dorvan/testCredentials";
import { NavigationService } from "@/navigation/service/NavigationService";
import { DorvanPresentationCredentialDetailScreen } from "./DorvanPresentationCredentialDetailScreen";

const { CREDENTIAL_DETAIL } = DORVAN_ROUTES.PRESENTATION;
const { eid, mdl } = DorvanStoredCredentialsMocks;

/** No test here uses the issuance. */
const machine = {} as NonNullable<
  ComponentProps<typeof DorvanCredentialIssuanceMachineContext>["value"]
>;
const Page = () => (
  <DorvanCredentialIssuanceMachineContext value={machine}>
    <DorvanPresentationCredentialDetailScreen />
  </DorvanCredentialIssuanceMachineContext>
);

it("each visit to a document is told once, whatever becomes of its status meanwhile", async () => {
  const track = jest.spyOn(analytics, "mixpanelTrack");
  const told = () =>
    track.mock.calls.flatMap(([event, properties]) =>
      event === "DORVAN_CREDENTIAL_DETAIL" ? [properties?.credential_status] : []
    );
  const { dispatch, navigation } = openScreen(
    { [CREDENTIAL_DETAIL]: Page, [ROUTES.MAIN]: undefined },
    {
      params: { credentialType: mdl.credentialType },
      earlier: [dorvanCredentialsStore([eid, mdl])]
    }
  );
  const withdrawn = { ...mdl, storedStatusAttestation: { credentialStatus: "invalid" } } as const;
  await dispatch(dorvanCredentialsStore([withdrawn]));
  expect(told()).toEqual(["not_valid"]);
  act(() => NavigationService.navigate(ROUTES.MAIN));
  act(() => navigation.goBack());
  expect(told()).toEqual(["not_valid", "invalid"]);
});
