import type { Action } from "@reduxjs/toolkit";
import { act, screen } from "@testing-library/react-native";
import { ScrollView } from "react-native";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { dodDetails, noDodCard } from "@/features/bonus/store/dodActions";
import {
  dorvanCredentialsRemove,
  dorvanCredentialsStore
} from "@/features/dorvan/store/dorvanActions";
import { DorvanStoredCredentialsMocks } from "@/features/dorvan/testCredentials";
import { getPaymentsWalletUserMethods } from "@/features/payments/store/methodsActions";
import { walletAddCards, walletResetPlaceholders } from "@/features/wallet/store/walletActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { WalletHomeScreen } from "./WalletHomeScreen";

const mockProfile = jest.fn();
jest.mock("@/analytics/client", () => ({
  mixpanelTrack: () => undefined,
  mixpanel: {
    setProfileProperties: (properties: object) => mockProfile(properties),
    registerSuperProperties: () => undefined
  }
}));

it("analytics take a wallet without cards for one that isn't active, at each visit", async () => {
  const { dispatch, navigation } = openScreen(
    { [ROUTES.WALLET_HOME]: WalletHomeScreen, [ROUTES.PROFILE_MAIN]: undefined },
    { earlier: [dorvanCredentialsStore([DorvanStoredCredentialsMocks.eid])] }
  );
  await dispatch(
    getPaymentsWalletUserMethods.success({ wallets: [] }),
    dodDetails.failure(noDodCard),
    walletResetPlaceholders([])
  );
  const emptyWallet = { DORVAN_STATUS_V2: "not_active", DORVAN_ID_V2: "valid" };
  expect(mockProfile).toHaveBeenLastCalledWith(expect.objectContaining(emptyWallet));
  await act(async () => NavigationService.navigate(ROUTES.PROFILE_MAIN));
  mockProfile.mockClear();
  await act(async () => navigation.goBack());
  expect(mockProfile).toHaveBeenLastCalledWith(expect.objectContaining(emptyWallet));
});

it("begins anew for who comes back with a new document, and else stays where they had left it", async () => {
  const { eid, mdl, ts } = DorvanStoredCredentialsMocks;
  const card = { key: "1", type: "payment", category: "payment", walletId: "1" } as const;
  const { dispatch, navigation } = openScreen(
    { [ROUTES.WALLET_HOME]: WalletHomeScreen, [ROUTES.PROFILE_MAIN]: undefined },
    { earlier: [walletAddCards([card]), dorvanCredentialsStore([ts])] }
  );
  const page = () => screen.UNSAFE_getAllByType(ScrollView)[0]?.instance;
  const isSameAfter = async (...additions: ReadonlyArray<Action>) => {
    const former = page();
    await act(async () => NavigationService.navigate(ROUTES.PROFILE_MAIN));
    await dispatch(...additions);
    await act(async () => navigation.goBack());
    return page() === former;
  };
  expect(await isSameAfter()).toBe(true);
  for (const added of [eid, mdl]) {
    expect(await isSameAfter(dorvanCredentialsStore([added]))).toBe(false);
  }
  expect(await isSameAfter(dorvanCredentialsRemove(mdl))).toBe(true);
});
