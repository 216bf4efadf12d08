import { act, fireEvent, screen } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { DorvanEidIssuanceMachineContext } from "@/features/dorvan/eidIssuance";
import { deliverLink } from "@/platform/simulated/incomingLinks";
import { changeSettings } from "@/platform/simulated/phone";
import { DorvanIssuanceLoadingScreen } from "./DorvanIssuanceLoadingScreen";

jest.mock("@/app/config", () => ({
  ...jest.requireActual("@/app/config"),
  dorvanIssuanceRedirectUri: "zelvowallet://credential",
  dorvanIssuanceRedirectUriCie: "https://wallet.example/credential"
}));

type Actor = ComponentProps<typeof DorvanEidIssuanceMachineContext>["value"];

/** The machine while it waits for the identity. */
const waitFor = (mode: string) => {
  const snapshot = { context: { identification: { mode } }, matches: () => true };
  const send = jest.fn();
  const actor = {
    getSnapshot: () => snapshot,
    subscribe: () => ({ unsubscribe: () => undefined }),
    send
  };
  openScreen({
    [ROUTES.MAIN]: () => (
      <DorvanEidIssuanceMachineContext value={actor as unknown as Actor}>
        <DorvanIssuanceLoadingScreen />
      </DorvanEidIssuanceMachineContext>
    )
  });
  return send;
};
const cancel = () => screen.queryByRole("button", { name: "Annulla connessione" });
const open = (url: string) => act(async () => deliverLink(url));

it.each([
  ["cieId", "ios", "https://wallet.example/credential?code=1"],
  ["cieId", "android", "https://wallet.example/credential?code=1"],
  ["spid", "android", "zelvowallet://credential?code=1"],
  ["spid", "ios", "zelvowallet://credential?code=1"]
] as const)(
  "%s on %s can be called off until the citizen is back from it",
  async (mode, os, answer) => {
    changeSettings({ os });
    const send = waitFor(mode);
    await open("zelvoit://main/messages");
    fireEvent.press(cancel()!);
    expect(send.mock.calls).toEqual([[{ type: "abort" }]]);
    await open(answer);
    expect(cancel()).toBeNull();
    screen.getByRole("heading", { name: "Attendi qualche secondo..." });
  }
);

it("what follows the card's reading ends by itself", () => {
  waitFor("ciePin");
  expect(cancel()).toBeNull();
});
