/** The machines with their real steps, store and workers against the wallet's backends; only the screens are missing. */
import * as O from "fp-ts/Option";
import { createActor } from "xstate";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { PATIENCE_MS } from "@/../tests/patience";
import type { CredentialType } from "@/features/dorvan/api/credential";
import type { IssuanceMoves } from "@/features/dorvan/issuanceMoves";

let phone: Awaited<ReturnType<typeof switchOn>>;
beforeAll(async () => {
  phone = await switchOn();
});
afterAll(() => phone.off());

/** What the wallet's stack does when it opens. */
const openWallet = ({ store }: LaunchedApp) => {
  // the app that was launched last has modules of its own
  const eid: typeof import("./eidIssuance") = require("./eidIssuance");
  const eidMachine: typeof import("./eidIssuanceMachine") = require("./eidIssuanceMachine");
  const credential: typeof import("./credentialIssuance") = require("./credentialIssuance");
  const credentialMachine: typeof import("./credentialIssuanceMachine") = require("./credentialIssuanceMachine");
  const toasts: typeof import("@/design/toasts") = require("@/design/toasts");
  const shown: Array<string> = [];
  const moves: IssuanceMoves = {
    show: screen => shown.push(screen),
    close: () => shown.push("closed"),
    replaceBy: ([screen]) => shown.push(screen),
    goToWalletTab: () => shown.push("wallet"),
    openCatalogue: () => shown.push("catalogue")
  };
  const toast = toasts.ZelvoToast;
  const run = {
    eid: createActor(
      eidMachine.dorvanEidIssuanceMachine.provide({
        guards: eid.createEidIssuanceGuardsImplementation(store),
        actions: eid.createEidIssuanceActionsImplementation(moves, store, toast),
        actors: eid.createEidIssuanceActorsImplementation(store)
      })
    ).start(),
    credential: createActor(
      credentialMachine.dorvanCredentialIssuanceMachine.provide({
        guards: credential.createCredentialIssuanceGuardsImplementation(),
        actions: credential.createCredentialIssuanceActionsImplementation(moves, store, toast),
        actors: credential.createCredentialIssuanceActorsImplementation(store)
      })
    ).start()
  };
  return { ...run, shown };
};

/** either machine's */
interface Actor {
  readonly getSnapshot: () => {
    readonly value: unknown;
    readonly context: { readonly failure?: { readonly reason?: unknown } };
  };
  readonly subscribe: (listener: () => void) => { readonly unsubscribe: () => void };
}

const reaches = (actor: Actor, state: object | string) =>
  new Promise<void>((resolve, reject) => {
    const timer = setTimeout(() => {
      const { value, context } = actor.getSnapshot();
      reject(
        new Error(`It stands at ${JSON.stringify(value)}: ${String(context.failure?.reason)}`)
      );
    }, PATIENCE_MS);
    const check = () => {
      if (JSON.stringify(actor.getSnapshot().value) === JSON.stringify(state)) {
        clearTimeout(timer);
        subscription.unsubscribe();
        resolve();
      }
    };
    const subscription = actor.subscribe(check);
    check();
  });

/** The citizen chooses themselves on the provider's page, in the system's browser. */
const identify = async () => {
  const { browserSession, returnFromBrowser }: typeof import("@/platform/loginSession") =
    require("@/platform/loginSession");
  const url = await new Promise<string>(resolve => {
    const stop = browserSession.subscribe(() => {
      const session = browserSession.get();
      if (session) {
        stop();
        resolve(session.url);
      }
    });
  });
  const page = await (await fetch(url)).text();
  const [, link = ""] = /href="([^"]*citizen=[^"]*)"/.exec(page) ?? [];
  const end = await fetch(link.replaceAll("&amp;", "&"), { redirect: "manual" });
  returnFromBrowser(end.headers.get("location") ?? "");
};

const activate = async (app: LaunchedApp) => {
  const wallet = openWallet(app);
  const { eid } = wallet;
  eid.send({ type: "start" });
  eid.send({ type: "accept-tos" });
  await reaches(eid, "IpzsPrivacyAcceptance");
  eid.send({ type: "accept-ipzs-privacy" });
  eid.send({ type: "select-identification-mode", mode: "spid" });
  const identified = identify();
  eid.send({ type: "select-spid-idp", idp: { id: "posteid" } });
  await identified;
  await reaches(eid, { Issuance: "DisplayingPreview" });
  eid.send({ type: "add-to-wallet" });
  return wallet;
};

it("SPID leads to a stored identity, and the identity to a licence; both are there after a restart", async () => {
  const app = await phone.launch();
  await logIn(app);
  const { eid, credential, shown } = await activate(app);
  expect(eid.getSnapshot().value).toBe("Success");
  credential.send({
    type: "select-credential",
    credentialType: "MDL" as CredentialType,
    skipNavigation: true
  });
  await reaches(credential, "DisplayingTrustIssuer");
  credential.send({ type: "confirm-trust-data" });
  await reaches(credential, "DisplayingCredentialPreview");
  credential.send({ type: "add-to-wallet" });
  expect(shown.at(-1)).toBe("wallet");
  await app.until(({ features }) => features.wallet.cards.DORVAN_MDL);
  await app.flush();

  const next = await phone.launch();
  const { eid: identity, credentials } = next.store.getState().features.dorvan.credentials;
  expect(O.isSome(identity) && credentials.length).toBe(1);
});
