/**
 * The credential wallet of a launched app, used as its screens do: the machines with their real steps against
 * the wallet's backends.
 *
 *     const app = await phone.launch();
 *     await logIn(app);
 *     await activate(app);
 *     await addDocument(app, "MDL");
 */
import { inspect } from "node:util";
import { createActor } from "xstate";
import type { CredentialType } from "@/features/dorvan/api/credential";
import type { IssuanceMoves } from "@/features/dorvan/issuanceMoves";
import { identificationSuccess } from "@/session/store/identificationActions";
import type { LaunchedApp } from "./launchedApp";
import { PATIENCE_MS } from "./patience";

/** any machine's */
interface Actor {
  readonly getSnapshot: () => {
    readonly value: unknown;
    readonly context: { readonly failure?: unknown };
  };
  readonly subscribe: (listener: () => void) => { readonly unsubscribe: () => void };
}

export const reaches = (actor: Actor, state: object | string) =>
  new Promise<void>((resolve, reject) => {
    const timer = setTimeout(() => {
      const { value, context } = actor.getSnapshot();
      reject(new Error(`It stands at ${JSON.stringify(value)}: ${inspect(context.failure)}`));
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

/** What the wallet's stack does when it opens. */
export const openWallet = ({ store, dispatch }: LaunchedApp) => {
  // the app that was launched last has modules of its own
  const eidSteps: typeof import("@/features/dorvan/machine/eidIssuance") =
    require("@/features/dorvan/machine/eidIssuance");
  const eidMachine: typeof import("@/features/dorvan/machine/eidIssuanceMachine") =
    require("@/features/dorvan/machine/eidIssuanceMachine");
  const credentialSteps: typeof import("@/features/dorvan/machine/credentialIssuance") =
    require("@/features/dorvan/machine/credentialIssuance");
  const credentialMachine: typeof import("@/features/dorvan/machine/credentialIssuanceMachine") =
    require("@/features/dorvan/machine/credentialIssuanceMachine");
  const { ZelvoToast }: typeof import("@/design/toasts") = require("@/design/toasts");
  const actions: typeof import("@/features/dorvan/store/dorvanActions") =
    require("@/features/dorvan/store/dorvanActions");
  const shown: Array<string> = [];
  const moves: IssuanceMoves = {
    show: screen => shown.push(screen),
    close: () => shown.push("closed"),
    replaceBy: ([screen]) => shown.push(screen),
    goToTab: () => shown.push("wallet"),
    openCatalogue: () => shown.push("catalogue")
  };
  const eid = createActor(
    eidMachine.dorvanEidIssuanceMachine.provide({
      guards: eidSteps.createEidIssuanceGuardsImplementation(store),
      actions: eidSteps.createEidIssuanceActionsImplementation(moves, store, ZelvoToast),
      actors: eidSteps.createEidIssuanceActorsImplementation(store)
    })
  ).start();
  const credential = createActor(
    credentialMachine.dorvanCredentialIssuanceMachine.provide({
      guards: credentialSteps.createCredentialIssuanceGuardsImplementation(store),
      actions: credentialSteps.createCredentialIssuanceActionsImplementation(
        moves,
        store,
        ZelvoToast
      ),
      actors: credentialSteps.createCredentialIssuanceActorsImplementation(store)
    })
  ).start();
  return {
    eid,
    credential,
    shown,
    /** the stack's end, at whatever step */
    close: () => {
      eid.stop();
      credential.stop();
      dispatch(actions.dorvanIssuanceEnded());
    }
  };
};
export type OpenWallet = ReturnType<typeof openWallet>;

const linkOf = async (url: string, link: RegExp) => {
  const [, address = ""] = link.exec(await (await fetch(url)).text()) ?? [];
  return address.replaceAll("&amp;", "&");
};
const endOf = async (url: string) =>
  (await fetch(url, { redirect: "manual" })).headers.get("location") ?? "";

/** The provider's page, once it is open in the system's browser. */
export const providersPage = () => {
  const { browserSession }: typeof import("@/platform/loginSession") =
    require("@/platform/loginSession");
  return new Promise<string>(resolve => {
    const check = () => {
      const session = browserSession.get();
      if (session) {
        stop();
        resolve(session.url);
      }
    };
    const stop = browserSession.subscribe(check);
    check();
  });
};

/** The citizen chooses themselves there, or somebody else. */
export const identify = async (page: string, citizen = "") => {
  const { loginSession, returnFromBrowser }: typeof import("@/platform/loginSession") =
    require("@/platform/loginSession");
  const link = new RegExp(`href="([^"]*citizen=${citizen}[^"]*)"`);
  returnFromBrowser(await endOf(await linkOf(page, link)));
  // as the app's navigation does
  loginSession.endPage();
};

/** The provider's pages around the card's reading. Gives the address that they end at. */
export const readCard = async (authUrl: string) => {
  const { confirmIdentity }: typeof import("@/platform/loginSession") =
    require("@/platform/loginSession");
  const consent = await confirmIdentity(await linkOf(authUrl, /href="([^"]*card-reading)"/));
  return endOf(await linkOf(consent, /href="([^"]*citizen=[^"]*)"/));
};

/** Up to the choice of how to identify. */
export const start = async ({ eid }: OpenWallet) => {
  eid.send({ type: "start" });
  eid.send({ type: "accept-tos" });
  await reaches(eid, "IpzsPrivacyAcceptance");
  eid.send({ type: "accept-ipzs-privacy" });
};

export const chooseSpid = ({ eid }: OpenWallet) => {
  eid.send({ type: "select-identification-mode", mode: "spid" });
  eid.send({ type: "select-spid-idp", idp: { id: "posteid" } });
};

export const keepIdentity = async ({ eid }: OpenWallet) => {
  await reaches(eid, { Issuance: "DisplayingPreview" });
  eid.send({ type: "add-to-wallet" });
  await reaches(eid, "Success");
};

/** By SPID. */
export const activate = async (app: LaunchedApp) => {
  const wallet = openWallet(app);
  await start(wallet);
  chooseSpid(wallet);
  await identify(await providersPage());
  await keepIdentity(wallet);
  wallet.close();
};

export const choose = ({ credential }: OpenWallet, type: `${CredentialType}`) =>
  credential.send({
    type: "select-credential",
    credentialType: type as CredentialType,
    skipNavigation: true
  });

/** from the consent to the wallet */
export const accept = async ({ credential }: OpenWallet) => {
  await reaches(credential, "DisplayingTrustIssuer");
  credential.send({ type: "confirm-trust-data" });
  await reaches(credential, "DisplayingCredentialPreview");
  credential.send({ type: "add-to-wallet" });
};

export const addDocument = async (app: LaunchedApp, type: `${CredentialType}`) => {
  const wallet = openWallet(app);
  choose(wallet, type);
  await accept(wallet);
  await reaches(wallet.credential, "Added");
  expect(wallet.shown.at(-1)).toBe("wallet");
  await app.until(({ features }) => features.wallet.cards[`DORVAN_${type}`]);
  wallet.close();
};

export const unlock = async (app: LaunchedApp) => {
  await app.until(({ identification }) => identification.progress.kind === "started");
  app.dispatch(identificationSuccess({ isBiometric: false }));
};

/** Whatever the phone's key store holds, but for the keys that each issuance makes anew. */
export const keysOnPhone = async (): Promise<ReadonlyArray<string>> => {
  const { records }: typeof import("@/platform/simulated/records") =
    require("@/platform/simulated/records");
  return (await records("keyStore").keys()).filter(tag => !tag.endsWith("_KEYTAG"));
};

export const documentsOf = ({ store }: LaunchedApp) =>
  store
    .getState()
    .features.dorvan.credentials.credentials.flatMap(document =>
      document._tag === "Some" ? [document.value] : []
    );

export const cardsOf = ({ store }: LaunchedApp) =>
  Object.keys(store.getState().features.wallet.cards).filter(key => key.startsWith("DORVAN_"));
