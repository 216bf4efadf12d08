import { fireEvent, render, screen } from "@testing-library/react-native";
import * as O from "fp-ts/Option";

import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import { Body } from "@/design/Text";
import { DorvanLifecycleState } from "@/features/dorvan/store/dorvanActions";
import {
  DorvanDiscoveryBanner,
  DorvanUpcomingWalletBanner,
  DorvanWalletReadyBanner
} from "./DorvanBanners";

let mockState: GlobalState;
jest.mock("@/ui/hooks/store", () => ({
  useZelvoSelector: (select: (state: GlobalState) => unknown) => select(mockState)
}));
jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useRoute: () => ({ name: "MESSAGES_HOME" }),
  useFocusEffect: () => undefined
}));

const stateOf = (trial: string | undefined, enabled: boolean, held: ReadonlyArray<string>) => {
  const { features, ...state } = rootReducer(undefined, { type: "start" });
  const [eid, ...credentials] = held.map(credentialType => O.some({ credentialType }));
  const dorvan = {
    ...features.dorvan,
    lifecycle: DorvanLifecycleState.DORVAN_LIFECYCLE_VALID,
    issuance: { integrityKeyTag: O.some("key") },
    credentials: { eid: eid ?? O.none, credentials }
  };
  const min_app_version = { android: "0.0.0", ios: "0.0.0" };
  const config = { dorvan: { enabled, min_app_version } };
  return {
    ...state,
    features: { ...features, dorvan },
    // the tests' settings name no programme
    trialSystem: trial ? { "": pot.some(trial) } : {},
    backendStatus: { ...state.backendStatus, status: O.some({ config }) }
  } as unknown as GlobalState;
};

const upcoming = "Novità in arrivo: i tuoi Documenti su Zelvo";
const discovery = "Novità: Documenti su Zelvo";
const ready = "È tutto pronto!";
const instead = "something else";

const draw = () =>
  render(
    <>
      <DorvanUpcomingWalletBanner />
      <DorvanDiscoveryBanner fallbackComponent={<Body>{instead}</Body>} />
      <DorvanWalletReadyBanner />
    </>
  );

it.each<[string | undefined, boolean, ReadonlyArray<string>, ReadonlyArray<string>]>([
  [undefined, true, [], [upcoming, instead]],
  ["SUBSCRIBED", true, [], [upcoming, instead]],
  ["ACTIVE", false, [], [instead]],
  ["ACTIVE", true, [], [discovery]],
  ["ACTIVE", true, ["eid"], [instead, ready]],
  ["ACTIVE", true, ["eid", "MDL"], [instead]]
])("programme %s, switched on: %s, holding %j: %j", (trial, isEnabled, held, expected) => {
  mockState = stateOf(trial, isEnabled, held);
  draw();
  const shown = [upcoming, discovery, instead, ready].filter(text => screen.queryByText(text));
  expect(shown).toEqual(expected);
});

it("a closed one makes room", () => {
  mockState = stateOf("ACTIVE", true, []);
  draw();
  fireEvent.press(screen.getByLabelText("Chiudi"));
  expect(screen.queryByText(discovery)).toBeNull();
  screen.getByText(instead);
});
