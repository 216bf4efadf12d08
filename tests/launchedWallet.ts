/**
 * The credential wallet without its screens: the machines with their real steps, beneath a launched app.
 *
 *     const wallet = await activate(app);
 *     await addDocument(wallet);
 */
import * as O from "fp-ts/Option";
import { createActor } from "xstate";
import type { CredentialType } from "@/features/dorvan/api/credential";
import type { IssuanceMoves } from "@/features/dorvan/issuanceMoves";
import type { LaunchedApp } from "./launchedApp";
import { PATIENCE_MS } from "./patience";

/** What the wallet's stack does when it opens. */
export const openWallet = ({ store }: LaunchedApp) => {
  // the app that was launched last has modules of its own
  const eid: typeof import("@/features/dorvan/machine/eidIssuance") = require("@/features/dorvan/machine/eidIssuance");
  const eidMachine: typeof import("@/features/dorvan/machine/eidIssuanceMachine") = require("@/features/dorvan/machine/eidIssuanceMachine");
  const credential: typeof import("@/features/dorvan/machine/credentialIssuance") = require("@/features/dorvan/machine/credentialIssuance");
  const credentialMachine: typeof import("@/features/dorvan/machine/credentialIssuanceMachine") = require("@/features/dorvan/machine/credentialIssuanceMachine");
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

export const reaches = (actor: Actor, state: object | string) =>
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

export const choose = async ({ eid }: ReturnType<typeof openWallet>) => {
  eid.send({ type: "start" });
  eid.send({ type: "accept-tos" });
  await reaches(eid, "IpzsPrivacyAcceptance");
  eid.send({ type: "accept-ipzs-privacy" });
};

export const activate = async (app: LaunchedApp) => {
  const wallet = openWallet(app);
  const { eid } = wallet;
  await choose(wallet);
  eid.send({ type: "select-identification-mode", mode: "spid" });
  const identified = identify();
  eid.send({ type: "select-spid-idp", idp: { id: "posteid" } });
  await identified;
  await reaches(eid, { Issuance: "DisplayingPreview" });
  eid.send({ type: "add-to-wallet" });
  return wallet;
};

export const addDocument = async (
  { credential }: ReturnType<typeof openWallet>,
  credentialType = "MDL"
) => {
  credential.send({
    type: "select-credential",
    credentialType: credentialType as CredentialType,
    skipNavigation: true
  });
  await reaches(credential, "DisplayingTrustIssuer");
  credential.send({ type: "confirm-trust-data" });
  await reaches(credential, "DisplayingCredentialPreview");
  credential.send({ type: "add-to-wallet" });
};

export const walletOf = ({ store }: LaunchedApp) => store.getState().features.dorvan;

/** The keys of documents, as the phone's key store has them. */
export const holderKeys = async (app: LaunchedApp) => {
  const { records }: typeof import("@/platform/simulated/records") =
    require("@/platform/simulated/records");
  const others = [
    "WIA_KEYTAG",
    "DPOP_KEYTAG",
    O.toUndefined(app.store.getState().lollipop.keyTag),
    O.toUndefined(walletOf(app).issuance.integrityKeyTag)
  ];
  const tags = await records("keyStore").keys();
  return tags.filter(tag => !others.includes(tag));
};
