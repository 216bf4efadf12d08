/** Logging in by SPID: in the system's browser and, where the backends want it so, inside the app. */
import { mariaRossi } from "@/../backends/data/citizens";
import type { PageRequest } from "@/platform/redirects";
import type { RelayResponse } from "@/platform/simulated/webClient";
import { type OpenPhone, openPhone } from "./phone";

/**
 * Opened anew before each test. The helpers below read it only when they are called, so they may
 * be defined while it is still empty.
 */
let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone();
});
afterEach(() => phone.close());

/** in the web page on top */
const press = (text: string) =>
  phone.page.frameLocator("iframe").last().getByText(text, { exact: true }).click();

/**
 * Gives back a promise, so a caller that forgets to await it checks nothing.
 */
const isIn = () => phone.heading("I tuoi dati su Zelvo");

// Three endings that lead nowhere come before the login that counts: a duration given up for
// another, a refused consent, and a browser closed twice. None of them may change the duration
// chosen last or leave a session behind.
it("logs in for as long as the citizen chose, whatever went wrong before", async () => {
  await phone.tap("Entra con SPID");
  await phone.tap("Entra con SPID o CIE ogni 30 giorni");
  await phone.sees(/dovrai entrare con SPID o CIE ogni 30 giorni/);
  await phone.tap("Indietro");
  await phone.tap(/accesso rapido/);

  await phone.tap("Poste ID");
  await press("Altri esiti");
  await press("Errore 22");
  await press("Torna all'app");
  await phone.heading("Non hai dato il consenso all’invio dei dati");
  await phone.tap(/^Riprova$/);

  // Android doesn't tell whether the citizen closed the browser or only looks at the app
  await phone.tap("TIM ID");
  // Closing the browser settles nothing: the app goes on waiting and offers both ways, back into
  // the browser and, after the second closing, back to the list.
  await phone.tap("Chiudi");
  await phone.heading("Accesso in corso");
  await phone.tap("Continua nel browser");
  await phone.tap("Chiudi");
  await phone.tap("Torna alla lista");
  await phone.tap("Poste ID");

  await press("Maria Rossi");
  await isIn();
  // An array has to match in length too, so this also proves that the failed attempts left no
  // session of their own.
  expect([...phone.backend.state.sessions.values()]).toMatchObject([{ longSession: true }]);
});

it("follows the phone into another language, but not in the middle of something", async () => {
  const { control, profile, state } = phone.backend;
  // Without a preferred language in her profile, only the phone's setting can decide what the app
  // speaks.
  profile.change(state.citizens.get(mariaRossi)!, { preferred_languages: undefined });
  // the first update would give her the language of that moment
  control.addFault({ path: "/api/v1/profile", method: "POST", kind: "status", status: 500 });
  // The language changes while the app is in the background, so the app can notice it only on its
  // return.
  const comeBackIn = async (language: string) => {
    await phone.gesture("moveAppTo", "background");
    await phone.gesture("changeSettings", { languages: [language] });
    await phone.gesture("moveAppTo", "active");
  };
  // Proves that the app stood there in Italian before the phone turns to German.
  await phone.finds("button", "Entra con SPID");
  await comeBackIn("de-DE");
  await phone.tap(/SPID/);
  await phone.tap("Schnelle Anmeldung nutzen");
  await phone.tap("Poste ID");
  await press("Maria Rossi");
  await phone.tap("Teilen");
  await phone.heading("Erstelle einen Entsperrcode");
  // what is under way stays as it is
  await comeBackIn("en-GB");
  // The phone is English by now, yet the second step of choosing a code still has to come in
  // German, like the first.
  await phone.enterCode();
  await phone.heading("Bestätige den Entsperrcode");
});

it("has a way out while the backend is silent, and leads in once it answers", async () => {
  // The page's timers have to be replaced before the login starts the one that is to run out.
  await phone.page.clock.install();
  phone.backend.control.addFault({ path: "/api/v1/session", method: "GET", kind: "silent" });
  // Listening starts before the login, or the request could pass unseen. It is awaited further
  // down, so that the 20 seconds are skipped only once the app is really waiting for an answer.
  const asked = phone.page.waitForRequest("**/api/v1/session?*");
  await phone.logIn("Maria Rossi");
  await asked;
  await phone.page.clock.fastForward(20_000);
  await phone.heading("Non siamo riusciti ad autenticarti");
  phone.backend.control.clearFaults();
  await phone.tap("Riprova");
  await isIn();
});

const byCard = async () => {
  await phone.tap("Entra con CIE");
  await phone.tap("Entra con CIE + PIN");
  await phone.tap(/accesso rapido/);
  await phone.type(/pin della Carta/, "12345678");
  await phone.heading(/^Appoggia la CIE/);
  // The card is held to the phone only once its reader is on.
  await phone.page.waitForFunction(() => window.simulatedPhone?.isReading.get());
  await phone.gesture("holdCard", "identityCard");
  await press("Maria Rossi");
};
/**
 * A function, as is byCard, because the table below is built when the file is loaded, before there
 * is a phone.
 */
const bySpid = () => phone.logIn("Maria Rossi");

// Both ways of entering are tried with a short and a long delay: after 4 seconds the app still
// asks for patience, after 15 it says that something went wrong. In either case the login has to
// work as soon as the answer is there, without a tap in between.
it.each([
  ["by SPID", 4000, "Stiamo preparando la tua esperienza su Zelvo", bySpid],
  ["by card", 4000, "Stiamo preparando la tua esperienza su Zelvo", byCard],
  ["by SPID", 15_000, "Qualcosa non ha funzionato", bySpid],
  ["by card", 15_000, "Qualcosa non ha funzionato", byCard]
])(
  "a new phone offers the login %s once it knows what the systems offer, %i ms late",
  async (_, lateness, meanwhile, enter) => {
    // emptied from a page that runs nothing: the app would write its settings again
    await phone.page.goto(`${phone.backend.url}/config.js`);
    // A database is deleted only when no page holds it open any more. Leaving the app's page has
    // closed it, so the promise can resolve.
    await phone.page.evaluate(() => {
      localStorage.clear();
      return new Promise<void>(resolve => {
        indexedDB.deleteDatabase("phone").onsuccess = () => resolve();
      });
    });
    // The promise runs its function at once, so this holds the real release long before it is
    // called. The empty function only gives the variable a first value.
    let answer = () => {};
    const held = new Promise<void>(resolve => {
      answer = resolve;
    });
    // Requests for the systems' status wait here until the test calls answer, then go on as usual.
    await phone.page.route("**/content/status/backend.json*", async route => {
      await held;
      await route.fallback();
    });
    // Installed before the app's page is loaded, so that its timers run on this clock from the
    // start.
    await phone.page.clock.install();
    await phone.page.goto(`${phone.backend.url}/?phone`);
    // Time is moved only when the app is seen waiting. Moved earlier, it would pass before the
    // app's timers exist.
    await phone.heading(/^Stiamo preparando/);
    await phone.page.clock.fastForward(lateness);
    await phone.heading(meanwhile);
    answer();
    await enter();
    await isIn();
  }
);

// The first two answers refuse the session for either duration. The third is a success by its
// status, but its key reference, 43 times the same letter, isn't that of this phone, so the app
// may not accept it either.
it.each([
  ["has expired", /30 giorni/, { status: 401 }, /sessione è scaduta/i],
  ["of a year has expired", /accesso rapido/, { status: 401 }, /sessione è scaduta/i],
  [
    "belongs to another phone",
    /30 giorni/,
    {
      status: 200,
      body: { walletToken: "w", bpdToken: "b", lollipopAssertionRef: `sha256-${"a".repeat(43)}` }
    },
    "Non è stato possibile accedere"
  ]
])(
  "a session that %s at its first check leads back to the login",
  async (_, duration, answer, told) => {
    // Only the first check gets this answer. The spread stands last and brings the status and, in
    // the third case, the body.
    phone.backend.control.addFault({
      path: "/api/v1/session",
      kind: "status",
      times: 1,
      ...answer
    });
    await phone.tap("Entra con SPID");
    await phone.tap(duration);
    await phone.tap("Poste ID");
    await press("Maria Rossi");
    await phone.sees(told);
  }
);

it("shows what the app opens outside of itself, and leads back", async () => {
  await phone.tap("Entra con CIE");
  await phone.tap("Ti aiutiamo noi");
  // The questions follow from one another: each answer stands on the screen that the one before
  // has opened.
  for (const answer of ["Non ho CieID", "Non ho CIE e PIN", "Non ho SPID", "Richiedi SPID"]) {
    await phone.tap(answer);
  }
  await press("SPID, una sola identità per tutti i servizi");
  await phone.gesture("goBack");
  await phone.tap("Richiedi la CIE");
});

/**
 * An answer as the relay gives it to the app's web page, with the body in base64.
 */
const html = (body: string, cookies: ReadonlyArray<string> = []): RelayResponse => ({
  status: 200,
  statusText: "OK",
  headers: { "content-type": "text/html" },
  cookies,
  body: Buffer.from(body).toString("base64")
});

it("inside the app, takes a session from the backend alone", async () => {
  const { state, control, login } = phone.backend;
  const never = { ios: "0.0.0", android: "0.0.0" };
  // With this setting the login runs in the app's own web page, whose requests pass through the
  // relay that is replaced below. The reload makes the app start with it.
  control.changeContent({ changes: { config: { nativeLogin: { min_app_version: never } } } });
  await phone.page.reload();
  await phone.tap("Entra con SPID");
  await phone.tap(/accesso rapido/);

  login.state.wrongRequestId = true;
  await phone.tap("Poste ID");
  await phone.heading("Non è stato possibile accedere");
  await phone.tap(/^Riprova$/);

  // Path and parameter look just like the address that ends a login. Only the host tells that it
  // isn't the backend's.
  const foreign = "https://foreign.example/profile.html?token=forged";
  // The stranger's address gets a harmless page, the provider's pages become a link to it and set
  // a cookie, and the rest goes its usual way.
  await phone.page.route("**/__phone/relay", route => {
    const { url }: PageRequest = route.request().postDataJSON();
    if (url === foreign) {
      return route.fulfill({ json: html("<h1>A stranger's page</h1>") });
    }
    return url.includes("/idp/")
      ? route.fulfill({ json: html(`<a href="${foreign}">Continue</a>`, ["citizen=former"]) })
      : route.fallback();
  });
  await phone.tap("Poste ID");
  await press("Continue");
  await press("A stranger's page");
  // From here on the real provider answers again, so the next attempt can show whether anything of
  // this one is left.
  await phone.page.unroute("**/__phone/relay");
  await phone.tap("Indietro");

  await phone.tap("Poste ID");
  await press("Maria Rossi");
  await isIn();
  // the provider isn't told who was there before
  expect(state.log.filter(({ headers }) => headers.cookie?.includes("former"))).toEqual([]);
  // the token stands in an address that nobody may see
  expect(state.log.filter(({ path }) => path === "/profile.html")).toEqual([]);
  // The token from the stranger's address was never used as a session.
  expect(state.log.filter(({ headers }) => headers.authorization?.includes("forged"))).toEqual([]);
});
