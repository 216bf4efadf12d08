/** The last steps of a signing: the provider's document, its clauses, and what became of the signature. */
import type { Route } from "playwright-core";
import { mariaRossi } from "@/../backends/data/citizens";
import { DeferredPromise } from "@/core/deferred";
import type { SigningInput } from "@/features/kesto/api/records";
import { type OpenPhone, openPhone } from "./phone";

const SIGNATURES = "/api/v1/sign/signatures";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  // the provider is at work for as long as a test lasts
  phone.backend.state.handlingMs = 3_600_000;
  await phone.settled();
});
afterEach(() => phone.close());

const followLink = () =>
  phone.gesture("followLink", "zelvoit://kesto/main?signatureRequestId=01J0SIGNATURE");

/** From the first document to what the provider learns of the citizen. Tells whether the unfair clause was ticked. */
const readDocuments = async () => {
  let wasTicked = false;
  for (const document of [1, 2, 3]) {
    await phone.sees(`Documento ${document} di 3`);
    await phone.tap("Continua");
    await phone.tap("Vai alla firma");
    await phone.heading(/^Firma (qui|l’intero documento)$/);
    if (document === 1) {
      const unfair = await phone.finds("checkbox", /articolo 7/);
      wasTicked = await unfair.isChecked();
      await unfair.check();
    }
    await phone.tap(document === 1 ? "Continua" : /^Firma$/);
  }
  await phone.heading("Vuoi condividere questi dati?");
  return wasTicked;
};

/** to the provider's clauses */
const readAll = async () => {
  const wasTicked = await readDocuments();
  await phone.tap("Ok");
  return wasTicked;
};

const tickClauses = async () => {
  for (const clause of [/Dichiaro/, /Approvo/, /Chiedo/]) {
    await (await phone.finds("checkbox", clause)).check();
  }
};

const accept = async () => {
  await tickClauses();
  await phone.tap("Continua");
};

const authorise = async () => {
  await phone.heading("Firma i documenti");
  await phone.enterCode();
};

const acceptAndSign = async () => {
  await accept();
  await authorise();
};

const comeBackAfter40Seconds = async () => {
  await phone.gesture("moveAppTo", "background");
  await phone.gesture("changeSettings", { clockOffset: 40_000 });
  await phone.gesture("openApp");
  await phone.unlock();
};

it("waits for the provider's document, tries again when told to, and never signs twice", async () => {
  const { kesto, control } = phone.backend;
  kesto.state.filledDocument = "never";
  kesto.state.signatureAnswer = "failed";
  const sent: Array<SigningInput> = [];
  const { e1: released, e2: letGo } = DeferredPromise<void>();
  await phone.page.route(`**${SIGNATURES}`, async route => {
    sent.push(route.request().postDataJSON());
    await released;
    await route.continue();
  });
  await followLink();
  await readAll();
  await comeBackAfter40Seconds();
  for (const document of kesto.state.filledDocuments.values()) {
    document.readsUntilReady = 0;
  }
  const asked = phone.page.waitForRequest(`**${SIGNATURES}`);
  await acceptAndSign();
  await asked;
  // nothing leads away while it is being signed
  await phone.gesture("goBack");
  await followLink();
  letGo();
  await phone.heading("La firma non è andata a buon fine");

  kesto.state.filledDocument = "ready";
  kesto.state.signatureAnswer = "lost";
  await phone.tap("Riprova");
  await acceptAndSign();
  await phone.heading("La firma è in elaborazione");
  expect(control.requests(SIGNATURES, "POST")).toHaveLength(2);
  expect(sent.map(({ qtsp_clauses }) => qtsp_clauses.nonce)).toEqual([
    ...kesto.state.nonces.keys()
  ]);
  // whoever reads for long has more of them made
  const documents = new Set(sent.map(({ qtsp_clauses }) => qtsp_clauses.filled_document_url));
  expect(documents.size).toBe(2);
  await phone.gesture("goBack");
  await phone.finds("tab", "Messaggi");
});

it("loses nothing of what was read or ticked when a document or the clauses can't be had", async () => {
  const { control } = phone.backend;
  control.addFault({ path: "/api/v1/sign/qtsp/clauses", kind: "offline" });
  await followLink();
  await readAll();
  await phone.heading("C’è un problema sui nostri sistemi");
  control.clearFaults();
  control.addFault({ path: "/sign-files/filled/*", kind: "offline", times: 2 });
  await phone.tap("Riprova");
  await phone.heading("Ci siamo quasi!");
  // conditions that arrive broken were never read
  control.addFault({ path: "/sign-files/filled/*", kind: "malformed", times: 1 });
  await phone.tap("condizioni del servizio di firma");
  await phone.heading("C’è un problema sui nostri sistemi");
  await phone.gesture("goBack");

  control.addFault({ path: "/sign-files/*RULES/*", kind: "status", status: 503 });
  await acceptAndSign();
  await phone.heading("La firma non è andata a buon fine");
  control.clearFaults();
  await phone.tap("Riprova");
  await phone.heading("Ci siamo quasi!");
  await phone.tap("Continua");
  await authorise();
  await phone.heading("Fatto!");
});

it("whoever read a text that was replaced since signs neither that one nor, unasked, the new one", async () => {
  const { kesto } = phone.backend;
  await followLink();
  await readAll();
  for (const [document, title, isKept] of [
    ["rules", "Regolamento degli orti", true],
    ["contract", "Concessione di un orto urbano", false]
  ] as const) {
    await accept();
    kesto.replaceDocument(document);
    await authorise();
    await phone.heading("Il testo da firmare è cambiato");
    await phone.sees(`rileggi ciò che è cambiato: ${title}.`);
    await phone.tap("Riprova");
    expect(await readAll()).toBe(isKept);
  }
  expect(kesto.state.signatures).toEqual([]);
  await acceptAndSign();
  await phone.heading("Fatto!");
});

it("whoever accepted the provider's conditions accepts them anew once they are others", async () => {
  const { control, kesto } = phone.backend;
  const replaceConditions = () => {
    for (const document of kesto.state.filledDocuments.values()) {
      document.content = new Uint8Array([...document.content, 10]);
    }
  };
  const openConditions = () => phone.tap("condizioni del servizio di firma");
  const readConditions = async () => {
    await openConditions();
    await phone.page.getByLabel("PDF", { exact: true }).locator("img").first().waitFor();
    await phone.gesture("goBack");
  };
  const isAccepted = async () => (await phone.finds("checkbox", /Approvo/)).isChecked();
  await followLink();
  await readAll();
  await tickClauses();
  await readConditions();
  expect(await isAccepted()).toBe(true);
  replaceConditions();
  await readConditions();
  await phone.sees("Il testo da firmare è cambiato");
  expect(await isAccepted()).toBe(false);

  // those that arrive broken aren't seen
  await tickClauses();
  replaceConditions();
  control.addFault({ path: "/sign-files/filled/*", kind: "malformed", times: 1 });
  await openConditions();
  await phone.heading("C’è un problema sui nostri sistemi");
  await phone.gesture("goBack");
  await phone.tap("Continua");
  await authorise();
  await phone.heading("Il testo da firmare è cambiato");
  await phone.sees("rileggi ciò che è cambiato: Condizioni del servizio di firma.");
  expect(kesto.state.signatures).toEqual([]);
  await phone.tap("Riprova");
  expect(await isAccepted()).toBe(false);
  await acceptAndSign();
  await phone.heading("Fatto!");
});

/**
 * The first request to each of these addresses finds the phone without a network, which comes back after 3 s. What
 * nobody has asked for stays in the list.
 */
const loseNetworkAt = async (paths: Set<string>) => {
  for (const path of paths) {
    const lose = async (route: Route) => {
      paths.delete(path);
      await phone.gesture("changeSettings", { isOnline: false });
      // the backend hears of it all the same, and nobody hears its answer
      await route.continue();
      await phone.page.waitForTimeout(3000);
      await phone.gesture("changeSettings", { isOnline: true });
    };
    await phone.page.route(`**${path}`, lose, { times: 1 });
  }
};

it("signs once, without a further press, though the network goes at each wait", async () => {
  const request = "/api/v1/sign/signature-requests/*";
  const documents = ["CONTRACT", "RULES", "DEPOSIT"].map(name => `/sign-files/*${name}/*`);
  const waits = new Set([
    request,
    ...documents,
    "/api/v1/sign/qtsp/clauses",
    "/api/v1/sign/qtsp/clauses/filled_document",
    "/sign-files/filled/*"
  ]);
  await loseNetworkAt(waits);
  await followLink();
  await readAll();
  await phone.heading("Ci siamo quasi!");
  expect(waits).toEqual(new Set());

  // what is signed is compared with what was shown, and its outcome asked for
  const last = new Set([...documents, SIGNATURES, request]);
  await loseNetworkAt(last);
  await acceptAndSign();
  await phone.heading("La firma è in elaborazione");
  expect(last).toEqual(new Set());
  expect(phone.backend.kesto.state.signatures).toHaveLength(1);
});

it("promises the signed documents only to whom the service may send them", async () => {
  const { control, services, state, kesto } = phone.backend;
  const service = "anagrafe-montefiorito";
  const preferences = `/api/v1/services/${service}/preferences`;
  const citizen = state.citizens.get(mariaRossi)!;
  const promise = "A breve riceverai un messaggio con i documenti firmati.";
  const condition = /^Riceverai i documenti firmati solo se il servizio può inviarti messaggi/;
  services.choose(citizen, service, { is_inbox_enabled: false });
  await followLink();
  await readAll();
  await accept();
  await phone.heading("Attiva i messaggi");
  await phone.tap("Non ora");
  await authorise();
  await phone.heading("Fatto!");
  await phone.sees(condition);
  await phone.tap("Chiudi");
  await followLink();
  await phone.heading("La firma è in elaborazione");
  await phone.sees(condition);
  await phone.tap("Chiudi");

  kesto.change("WAIT_FOR_SIGNATURE");
  await followLink();
  await readAll();
  await accept();
  await phone.heading("Attiva i messaggi");
  control.addFault({ path: preferences, method: "POST", kind: "status", status: 500, times: 1 });
  await phone.tap(/^Attiva$/);
  await phone.sees("Non siamo riusciti ad attivare i messaggi. Riprova.");
  await phone.tap(/^Attiva$/);
  await authorise();
  await phone.heading("Fatto!");
  await phone.sees(promise);
  await phone.tap("Chiudi");

  // the messages are on by now, but the app's question whether they are is answered late
  kesto.change("WAIT_FOR_SIGNATURE");
  const { e1: released, e2: letGo } = DeferredPromise<void>();
  await phone.page.route(`**${preferences}`, async route => {
    await released;
    await route.continue();
  });
  await followLink();
  await readAll();
  await accept();
  await phone.rest();
  expect(await phone.page.getByText("Attiva i messaggi").count()).toBe(0);
  letGo();
  await authorise();
  await phone.heading("Fatto!");
  await phone.sees(promise);
});

/** so many more readings of the profile */
const openMailAfter = (readsUntilEmailValidated: number) =>
  Object.assign(phone.backend.state.citizens.get(mariaRossi)!, { readsUntilEmailValidated });

/** up to the wait for its confirmation */
const changeEmail = async () => {
  await followLink();
  await readDocuments();
  await phone.tap("Vai qui");
  await phone.type("Indirizzo email personale", "maria@orto.example");
  await phone.rest();
  await phone.tap(/^Continua$/);
  await phone.heading("Ti abbiamo inviato un’email");
  openMailAfter(Infinity);
};

/** The renewed session reads the profile, as the screen does every few seconds. */
const profileIsReadAnew = async () => {
  await phone.page.waitForResponse("**/api/v1/fast-login");
  await phone.page.waitForResponse("**/api/v1/profile");
  await phone.page.waitForResponse("**/api/v1/profile");
};

const confirmEmail = async () => {
  openMailAfter(1);
  await phone.heading("Email confermata!");
  await phone.tap(/^Continua$/);
};

it("goes on after another e-mail address, however long its confirmation takes", async () => {
  await changeEmail();
  await Promise.all([profileIsReadAnew(), comeBackAfter40Seconds()]);
  await phone.heading("Ti abbiamo inviato un’email");
  await confirmEmail();
  await phone.heading("Vuoi condividere questi dati?");
  await phone.sees("maria@orto.example");
  await phone.tap("Ok");
  await acceptAndSign();
  await phone.heading("Fatto!");
});
