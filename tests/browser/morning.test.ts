/** One citizen uses all of the app in one morning: what each station leaves to the next. */
import { mariaRossi } from "@/../backends/data/citizens";
import { therapy } from "@/../backends/varek/joining";
import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { I18n, setLocale } from "@/i18n/engine";
import { PATIENCE_MS } from "../patience";
import { type OpenPhone, openPhone } from "./phone";

// a morning has many roads
jest.setTimeout(10 * PATIENCE_MS);

/**
 * The words are looked up at each call, so this works in whatever language the test has set.
 */
const goOn = () => phone.tap(I18n.t("global.buttons.continue"));
/**
 * Looked up once, when the file is loaded, so a later setLocale doesn't change it. Even
 * switchToEnglish looks for these same words in the wallet.
 */
const licence = I18n.t("features.dorvan.credentialName.mdl");

const emmaClark = "CLRMME90P61Z114T";

let phone: OpenPhone;
// The language set by setLocale belongs to the test's process, not to the phone. It goes back to
// Italian here, or the next test would look for English words.
afterEach(async () => {
  await setLocale("it");
  await phone.close();
});

const openTab = (name: "messages" | "wallet" | "payments") =>
  phone.page.getByRole("tab", { name: I18n.t(`global.navigator.${name}`) }).click();
const choose = async (name: string | RegExp) => (await phone.finds("radio", name)).click();
/** what the system's browser shows above the app */
const site = () => phone.page.frameLocator("iframe").last();
/**
 * Looks through Maria's messages at the moment of the call, so it also finds one that the backend
 * has sent in the meantime.
 */
const messageOf = (subject: RegExp) =>
  phone.backend.state.citizens
    .get(mariaRossi)!
    .messages.find(message => subject.test(message.subject))!;

/**
 * The clock moves while the app is in the background, so on its return 40 seconds seem to have
 * gone by and it asks for the code. Whoever calls this has to set the clock right again.
 */
const leave = async () => {
  await phone.gesture("moveAppTo", "background");
  await phone.gesture("changeSettings", { clockOffset: 40_000 });
};
/** The clock goes right again: nobody trusts a phone that is minutes ahead. */
const leaveFor40Seconds = async (name?: string) => {
  await leave();
  await phone.gesture("openApp");
  await phone.unlock(name);
  await phone.gesture("changeSettings", { clockOffset: 0 });
};

/**
 * Runs inside the page, which is why the id is handed over as an argument. The openNotification
 * used there is the simulated phone's, not the function of that name below. The app goes to the
 * background first, and the newest notice is the one just delivered.
 */
const tapNotificationOf = (id: string) =>
  phone.page.evaluate(message_id => {
    const { deliverNotification, moveAppTo, notices, openNotification, pushState } =
      window.simulatedPhone!;
    pushState.update(state => ({ ...state, isAllowed: true }));
    moveAppTo("background");
    deliverNotification({ title: "Zelvo", message: "Un messaggio", payload: { message_id } });
    openNotification(notices.get().at(-1)!.id);
  }, id);

/**
 * The default is worked out at each call, so it follows the language. Waiting for the heading
 * keeps the code from being typed into an earlier screen.
 */
const authorise = async (what: string = I18n.t("identification.titleValidation")) => {
  await phone.heading(what);
  await phone.enterCode();
};

/**
 * Ends with the tap, since what follows differs: the first time the consent, later the message
 * itself.
 */
const openNotification = async () => {
  await openTab("messages");
  await phone.tap(/comunicazione a valore legale/);
};

/** for the first time, which has legal effect */
const agreeToNotification = async () => {
  await phone.heading("Stai per aprire una comunicazione a valore legale");
  await goOn();
  await phone.heading("Verbale di accertamento V/4471");
};

const readNotification = async () => {
  await openNotification();
  await agreeToNotification();
};

/**
 * Pays with the code printed on paper instead of the button in the message, so that
 * itsNoticeIsPaid can check whether the message learns of it.
 */
const payItsNoticeByScanning = async (method: RegExp, name?: string) => {
  // Searches from the end, so the newest notice for this reason is taken.
  const notice = [...phone.backend.state.notices.values()].findLast(({ reason }) =>
    reason.startsWith("Verbale di accertamento V/4471")
  );
  await phone.tap(I18n.t("global.navigator.scan"));
  await phone.tap(I18n.t("barcodeScan.permissions.undefined.action"));
  // The phone's own question, not the app's. It is Italian even in the English test, so its words
  // aren't looked up.
  await phone.page.getByRole("button", { name: "Consenti", exact: true }).click();
  await phone.gesture("holdToCamera", `/paper-notices/${notice?.rptId}/qr/code.png`);
  await phone.finds("button", I18n.t("wallet.continue"));
  // The citizen leaves while the notice is in view, and the payment has to go on from there after
  // the code.
  await leaveFor40Seconds(name);
  await phone.tap(I18n.t("wallet.continue"));
  await choose(method);
  await goOn();
  await phone.heading(I18n.t("wallet.payment.psp.title"));
  await choose(/Cassa Rurale/);
  await phone.tap(I18n.t("wallet.payment.psp.continueButton"));
  // Takes a comma or a point, as the tests run in two languages. The total is 0.70 more than the
  // 87,33 that lookAtReceipt finds.
  const total = /^Paga 88[.,]03/;
  await (await phone.finds("button", total)).click();
  // The web page has to ask for the same total that the app's button has named.
  await site().getByRole("link", { name: total }).click();
  await phone.heading(/^Hai pagato/);
  await phone.tap(I18n.t("wallet.payment.outcome.SUCCESS.button"));
};

/** Nothing in it invites to pay once more. */
const itsNoticeIsPaid = async () => {
  await openNotification();
  await phone.heading("Verbale di accertamento V/4471");
  await phone.sees(I18n.t("global.modules.paymentNotice.badges.paid"));
  // Counting doesn't wait, so it comes after the badge has been seen.
  expect(await phone.page.getByRole("button", { name: I18n.t("wallet.continue") }).count()).toBe(0);
  // One payment was authorised in the whole test, so neither the lock in the middle nor the return
  // to the message started another.
  expect(phone.backend.control.requests("*/auth-requests")).toHaveLength(1);
  await phone.gesture("goBack");
};

const lookAtReceipt = async () => {
  await phone.tap(/^Comune di Montefiorito; /);
  await phone.finds("button", /87,33 €/);
  await phone.tap("Ottieni ricevuta");
  await phone.finds("button", "Salva o condividi");
  // The receipt has to be still open, and ready to share, after the code was asked for.
  await leaveFor40Seconds();
  await phone.tap("Salva o condividi");
  await phone.sees(/^ricevuta-.+\.pdf$/);
  await phone.tap("Annulla");
  await phone.gesture("goBack");
  await phone.gesture("goBack");
};

const addCard = async () => {
  await phone.tap(I18n.t("features.payments.methods.button"));
  await phone.tap("Carta di credito o debito");
  await site().getByText("Aggiungi", { exact: true }).click();
  await phone.heading(I18n.t("wallet.onboarding.outcome.SUCCESS.title"));
  await phone.tap(I18n.t("wallet.onboarding.outcome.SUCCESS.primaryAction"));
  await phone.finds("switch", I18n.t("wallet.methods.card.tallixCapability.title"));
  await phone.gesture("goBack");
  // The notice that switchToEnglish later expects not to see a second time.
  await phone.sees(I18n.t("features.wallet.home.toast.newMethod"));
};

/**
 * Two documents in a row: first the digital identity, obtained by logging in with SPID, then the
 * licence, which needs it. Each is confirmed with the code.
 */
const getLicence = async () => {
  await phone.tap(I18n.t("features.dorvan.discovery.banner.action"));
  await phone.heading(I18n.t("features.dorvan.discovery.title"));
  await goOn();
  await phone.heading(I18n.t("features.dorvan.ipzsPrivacy.title"));
  await goOn();
  await phone.tap("SPID");
  await phone.tap("Poste ID");
  await site().getByText("Maria Rossi").click();
  await phone.heading(I18n.t("features.dorvan.issuance.eidPreview.title"));
  await goOn();
  await authorise();
  await phone.tap(I18n.t("features.dorvan.issuance.eidResult.success.actions.continue"));
  await phone.heading(I18n.t("features.wallet.onboarding.title"));
  await phone.tap(licence);
  await phone.heading(/dati necessari/);
  // Leaves in the middle of the request. The next tap works only if the app returns to the same
  // step.
  await leaveFor40Seconds();
  await goOn();
  await phone.tap(I18n.t("features.dorvan.issuance.credentialPreview.actions.primary"));
  await authorise();
};

const showLicence = async () => {
  await (await phone.finds("button", licence)).click();
  await phone.tap(I18n.t("features.dorvan.presentation.trustmark.cta"));
  const title = I18n.t("features.dorvan.presentation.trustmark.title");
  await phone.heading(title);
  await leaveFor40Seconds();
  // Looked up again after the unlocking, to show that the certificate is still the screen in
  // front.
  const certificate = await phone.heading(title);
  // the session is renewed over it
  await certificate.click({ trial: true });
  await phone.gesture("goBack");
  await certificate.waitFor({ state: "hidden" });
  await phone.gesture("goBack");
};

/**
 * The app's own words are looked up, while those of the merchant and the offer are the same in
 * both languages. That lets both tests use it.
 */
const useYouthCard = async () => {
  await phone.tap(I18n.t("features.wallet.home.cta"));
  await phone.tap(I18n.t("features.wallet.onboarding.options.dod"));
  await phone.tap(I18n.t("bonus.dod.cta.activeBonus"));
  await phone.tap(I18n.t("bonus.dod.cta.goToDetail"));
  await phone.tap(I18n.t("bonus.dod.detail.cta.buyers"));
  await phone.tap(I18n.t("bonus.dod.merchantsList.tabs.perMerchant"));
  // Part of the name, in small letters, has to be enough to find the merchant.
  await phone.type(I18n.t("global.buttons.search"), "zaff");
  await phone.tap("Libreria Zaffiro");
  await phone.tap(/Sconto sui libri di testo/);
  await phone.tap("Attiva codice sconto");
  await phone.sees(/^GIOVANI\d+$/);
};

/** from a link, while the code still counts down */
const joinInitiative = async () => {
  await phone.gesture(
    "followLink",
    "zelvoit://services/service-detail?serviceId=iniziative-sanita"
  );
  await phone.tap("Chiedi il Bonus Psicologo");
  await phone.heading("Bonus Psicologo");
  await goOn();
  await phone.sees("La tua richiesta è stata inviata!");
  await phone.tap("Ho capito!");
  // The backend decides at once and tells the citizen by a message. The next line looks for that
  // message, so the order matters.
  phone.backend.varek.joining.decide(therapy, "ONBOARDING_OK");
  await tapNotificationOf(messageOf(/richiesta è stata accolta/).id);
  await phone.tap("Vai all'iniziativa");
};

const payAtTill = async () => {
  await phone.tap("Autorizza un pagamento");
  await phone.tap("Inquadra un codice QR");
  // The till's own record of the purchase. The backend changes it, so its status can be read from
  // it after the payment.
  const purchase = phone.backend.varek.till.sell("therapy");
  await phone.gesture("holdToCamera", `/varek/till/${purchase.trxCode}/code.png`);
  await phone.sees("70,00 €");
  await phone.tap("Conferma");
  await authorise();
  await phone.heading("Operazione autorizzata con successo!");
  await phone.tap("Chiudi");
  expect(purchase.status).toBe("AUTHORIZED");
  await phone.sees("450,00 €");
};

const signContract = async () => {
  await tapNotificationOf(messageOf(/orto 27/).id);
  await phone.tap("Leggi e firma");
  // The first document differs: it has a clause to tick, and its button goes on where those of the
  // others sign.
  for (const document of [1, 2, 3]) {
    await phone.sees(`Documento ${document} di 3`);
    await goOn();
    await phone.tap("Vai alla firma");
    await phone.heading(/^Firma (qui|l’intero documento)$/);
    if (document === 1) {
      await (await phone.finds("checkbox", /articolo 7/)).check();
    }
    await phone.tap(document === 1 ? "Continua" : /^Firma$/);
  }
  await phone.heading("Vuoi condividere questi dati?");
  await phone.tap("Ok");
  for (const clause of [/Dichiaro/, /Approvo/, /Chiedo/]) {
    await (await phone.finds("checkbox", clause)).check();
  }
  await goOn();
  // The code is asked for under a heading of its own here, not the usual one.
  await authorise("Firma i documenti");
  await phone.heading("Fatto!");
  await phone.tap("Chiudi");
  // Three documents, but a single request to sign them.
  expect(phone.backend.kesto.state.signatures).toHaveLength(1);
};

const enterOtherSite = async () => {
  await openTab("messages");
  await phone.tap(/estratto conto è stato aggiornato/);
  await phone.tap("Accedi senza altre credenziali");
  await phone.heading(/consenti la condivisione/);
  await phone.tap("Consenti");
  // The greeting by name shows that the other site has received who she is.
  await site().getByRole("heading", { name: "Ciao Maria" }).waitFor();
  await phone.gesture("goBack");
};

/** from the message in front, and without a network for a minute */
const askSupport = async () => {
  await phone.tap(I18n.t("global.accessibility.contextualHelp.open.label"));
  await phone.gesture("changeSettings", { isOnline: false });
  // Used without leaveFor40Seconds, because the network has to stay away until the code is entered
  // and the app is seen trying to authenticate. Network and clock then return together.
  await leave();
  await phone.gesture("openApp");
  await phone.heading("Ciao Maria!");
  await phone.enterCode();
  await phone.sees("Ti stiamo autenticando");
  await phone.gesture("changeSettings", { isOnline: true, clockOffset: 0 });
  await phone.tap("Apri una richiesta");
  await phone.heading("Seleziona un argomento");
  await phone.tap("Pagamenti");
  await phone.heading("Ci dai il tuo consenso?");
  await phone.tap("Consenti");
  await phone.type("Scrivi come possiamo aiutarti", "Ho pagato una volta sola?");
  await phone.tap("Invia");
  await phone.finds("textbox", "Aggiungi un messaggio");
  await phone.tap("Chiudi");
  await phone.gesture("goBack");
};

const switchToEnglish = async () => {
  await phone.tap("Impostazioni");
  await phone.tap(/^Preferenze/);
  await phone.tap(/^Lingua/);
  await choose("Inglese");
  await phone.tap("Conferma");
  // Only now, when the app has changed, does the test look up English words. Any earlier, and it
  // would miss the Italian buttons above.
  await setLocale("en");
  await phone.sees(I18n.t("profile.main.tallixEnvironment.alertMessage"));
  // what was told once isn't told again in the new language
  const told = phone.page.getByText(I18n.t("features.wallet.home.toast.newMethod"));
  // A message that is hidden may stay in the page, so only visible ones count.
  expect(await told.filter({ visible: true }).count()).toBe(0);
  // After a restart both the new language and the licence have to be still there.
  await phone.gesture("restartApp");
  await phone.settled();
  await openTab("wallet");
  await phone.finds("button", licence);
};

/**
 * The buttons are written in English because switchToEnglish comes before it.
 */
const removeAccount = async () => {
  await phone.gesture("followLink", "zelvoit://profile/privacy-main");
  await phone.tap("Delete your profile");
  await phone.tap("Continue");
  await phone.heading("Confirm the deletion");
  await phone.tap("Delete your profile");
  // the youth card goes as well
  await phone.tap("Continue");
  await authorise("Delete your profile");
  await phone.tap("Log out of Zelvo");
};

const otherCitizenFindsNothing = async () => {
  await phone.logIn("Emma Clark");
  await phone.tap("Share");
  await phone.chooseCode();
  await phone.tap("Maybe later");
  await phone.tap(I18n.t("features.dorvan.identification.notMatchingIdentityScreen.action"));
  await phone.closeAdvice();
  await openTab("wallet");
  await phone.sees(I18n.t("features.wallet.home.emptyMessage"));
  await openTab("payments");
  await phone.sees(I18n.t("features.payments.transactions.empty.title"));
  // Traces of the citizen before: her name, her bonus, her notice, her licence. The texts are
  // compared rather than counted, so a failure shows what was left. Reading them doesn't wait,
  // hence the two empty screens are awaited first.
  const left = phone.page.getByText(/Maria|Rossi|Bonus Psicologo|V\/4471|••••|Patente di guida/);
  expect(await left.allTextContents()).toEqual([]);
};

// The order matters. The notice is read before it is paid, the card is added between paying and
// looking at the message again, the initiative is joined before its money is spent, and support is
// asked from the message that enterOtherSite leaves open.
it("passes on Android in Italian, and leaves nothing to the next citizen", async () => {
  phone = await openPhone({
    signedIn: true,
    changes: [preferencesVarekTestSetEnabled({ isVarekTestEnabled: true })]
  });
  // The phone still believes that she is logged in while the backend no longer knows her session,
  // so the morning begins with a new login.
  phone.backend.control.revokeSessions();
  await phone.logIn("Maria Rossi");
  await phone.tap("Non ora");
  await readNotification();
  await phone.gesture("goBack");
  await payItsNoticeByScanning(/Visa/);
  await lookAtReceipt();
  await addCard();
  await itsNoticeIsPaid();
  await openTab("wallet");
  await getLicence();
  await showLicence();
  await useYouthCard();
  await joinInitiative();
  await payAtTill();
  await signContract();
  await enterOtherSite();
  await askSupport();
  await switchToEnglish();
  await removeAccount();
  await otherCitizenFindsNothing();
});

it("passes on iOS in English, and the next citizen reads Italian", async () => {
  phone = await openPhone();
  await phone.gesture("changeSettings", { os: "ios" });
  // The restart makes the app begin as on the other system.
  await phone.gesture("restartApp");
  await phone.logIn("Emma Clark");
  // From the login on the app speaks Emma's language, so the test has to follow before it looks up
  // any words.
  await setLocale("en");
  await phone.tap("Share");
  await phone.chooseCode();
  await phone.tap("Maybe later");
  await phone.closeAdvice();
  await tapNotificationOf(phone.backend.korvel.deliver("One notice, one F24", emmaClark).id);
  // it leads to its message, and asks at once
  await agreeToNotification();
  await phone.gesture("goBack");
  await payItsNoticeByScanning(/PayPal/, "Emma");
  await itsNoticeIsPaid();
  await openTab("wallet");
  await useYouthCard();
  await phone.gesture("restartApp");
  // The name is given because the default greeting would be that of another citizen.
  await phone.unlock("Emma");
  await phone.tap(I18n.t("global.buttons.settings"));
  await phone.tap("Logout from Zelvo");
  await phone.tap("Log out");
  await phone.logIn("Maria Rossi");
  // The same phone turns Italian again with Maria's login, although Emma has just used it in
  // English.
  await setLocale("it");
  await phone.tap("Condividi");
  await phone.chooseCode();
  await phone.tap("Non ora");
  await phone.closeAdvice();
  await openTab("payments");
  await phone.sees("28,00 €");
  // Emma's payment must not appear among Maria's. Her own 28,00 € is awaited first, so that an
  // empty list can't pass for a correct one.
  expect(await phone.page.getByText("87,33 €").count()).toBe(0);
});
