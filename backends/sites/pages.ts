/** The web pages of the app itself, of who makes it, and of the identities that one logs in with. */
import { html } from "hono/html";
import { issuerName } from "../credentialIssuers/documents";
import type { Html } from "../lib/page";

const complaint = html`<p>Se ritieni che i tuoi dati non siano trattati come prevede la legge, puoi presentare reclamo al Garante per la protezione dei dati personali.</p>`;

const terms = html`<h1>Informativa sulla privacy e condizioni d'uso</h1>
<p class="lead">Versione 4.91</p>
<h2>1. Che cos'è Zelvo</h2>
<p>Zelvo è l'app con cui le cittadine e i cittadini ricevono le comunicazioni degli enti pubblici, pagano gli avvisi e tengono con sé i propri documenti. È gratuita, e nessuno è obbligato a usarla: ogni servizio resta disponibile anche agli sportelli.</p>
<h2>2. Quali dati trattiamo</h2>
<p>Nome, cognome, codice fiscale e data di nascita arrivano dal gestore della tua identità digitale. L'indirizzo e-mail e le preferenze li scegli tu, e puoi cambiarli in ogni momento.</p>
<p>I messaggi che ricevi restano degli enti che li scrivono: Zelvo li consegna, e non li usa per altro.</p>
<h2>3. Per quanto tempo</h2>
<p>Conserviamo i dati finché usi l'app. Dalle impostazioni puoi chiederne una copia o eliminare il profilo.</p>
<h2>4. Come accedi</h2>
<p>Con SPID o con la Carta d'identità elettronica. Il codice di sblocco resta sul tuo telefono e non viene mai inviato.</p>
<h2>5. Che cosa ti chiediamo</h2>
<p>Di usare l'app solo per te, di non comunicare ad altri il codice di sblocco, e di avvisare l'assistenza se perdi il telefono.</p>
<h2>6. I tuoi diritti</h2>
<p>Puoi chiedere la rettifica, la limitazione o la cancellazione dei dati scrivendo a privacy@zelvo.example.</p>
${complaint}`;

const documentsPrivacy = html`<h1>Informativa sulla privacy</h1>
<p class="lead">Rilascio della versione digitale dei documenti. Ultimo aggiornamento: 2 settembre 2026</p>
<h2>Chi tratta i tuoi dati</h2>
<p>Il titolare del trattamento è l'<strong>${issuerName}</strong>, via delle Filigrane 4, Roma. Puoi scrivere al suo responsabile della protezione dei dati: rpd@istituto-documenti.example.</p>
<p>Zelvo mostra i documenti sul tuo telefono e li conserva soltanto lì. Per l'Istituto opera come responsabile del trattamento.</p>
<h2>Quali dati, e da dove arrivano</h2>
<ul>
<li><strong>La tua identità:</strong> nome, cognome, codice fiscale, data e luogo di nascita. Li comunica il gestore con cui ti identifichi, SPID o Carta d'identità elettronica.</li>
<li><strong>Il contenuto dei documenti:</strong> ad esempio le categorie della patente o il numero della Tessera Sanitaria. Lo comunica l'ente che li ha rilasciati.</li>
<li><strong>Il tuo telefono:</strong> una chiave creata apposta e l'esito dei controlli di sicurezza. Servono a legare i documenti a questo dispositivo.</li>
</ul>
<h2>Perché li trattiamo</h2>
<p>Per verificare chi sei, rilasciarti i documenti che chiedi e permettere a chi li controlla di accertare che siano autentici e ancora validi. Lo facciamo per adempiere un compito di interesse pubblico previsto dalla legge: non serve il tuo consenso, e aggiungere un documento resta una tua scelta.</p>
<p>Non usiamo questi dati per profilarti, né per decidere qualcosa in modo automatico.</p>
<h2>Chi può vederli</h2>
<p>Gli enti che rilasciano i documenti, i fornitori che gestiscono i nostri sistemi nell'Unione europea e le persone a cui scegli di mostrare un documento. L'Istituto non viene a sapere a chi lo mostri.</p>
<h2>Per quanto tempo</h2>
<ul>
<li>I dati usati per verificare la tua identità si cancellano appena il documento è sul telefono.</li>
<li>La prova che un documento è stato rilasciato o revocato si conserva per cinque anni dalla sua scadenza.</li>
<li>I documenti restano sul telefono finché li rimuovi, disattivi la funzionalità o elimini l'app.</li>
</ul>
<h2>I tuoi diritti</h2>
<p>Puoi chiedere di accedere ai tuoi dati, di correggerli, di cancellarli o di limitarne l'uso, e puoi opporti al trattamento. Scrivi a privacy@istituto-documenti.example: rispondiamo entro un mese.</p>
<p>Se un dato è sbagliato già nel documento originale, rivolgiti all'ente che lo ha rilasciato: la versione digitale si aggiornerà di conseguenza.</p>
${complaint}`;

const trialPrivacy = html`<h1>Documenti su Zelvo: informativa sulla privacy</h1>
<p class="lead">Ultimo aggiornamento: 2 settembre 2026</p>
<h2>Chi tratta i tuoi dati</h2>
<p>Zelvo è titolare del trattamento dei dati che servono ad attivare la funzionalità sul tuo telefono. Il rilascio dei documenti è invece dell'${issuerName}, che ha una <a href="informativa-ipzs">propria informativa</a>.</p>
<h2>Quali dati, e perché</h2>
<ul>
<li>Il codice fiscale, per sapere se puoi attivare la funzionalità.</li>
<li>Il modello del telefono e l'esito dei controlli di sicurezza, per proteggere i documenti da copie e manomissioni.</li>
<li>Quali schermate apri e quali errori incontri, solo se hai accettato di condividere i dati di utilizzo.</li>
</ul>
<p>Il contenuto dei documenti resta sul telefono: Zelvo non lo riceve.</p>
<h2>Per quanto tempo</h2>
<p>Finché la funzionalità è attiva, e per altri dodici mesi. I dati di utilizzo si cancellano dopo tredici mesi.</p>
<h2>I tuoi diritti</h2>
<p>Puoi chiedere l'accesso, la rettifica, la cancellazione e la limitazione scrivendo a privacy@zelvo.example. Puoi disattivare la funzionalità in ogni momento, dal Portafoglio.</p>
${complaint}`;

const trialTerms = html`<h1>Documenti su Zelvo: termini e condizioni d'uso</h1>
<h2>1. Che cosa offre</h2>
<p>Documenti su Zelvo permette di avere nel Portafoglio la versione digitale della patente di guida, della Tessera Sanitaria e della Carta europea della disabilità.</p>
<h2>2. Dove valgono i documenti</h2>
<p>Puoi mostrarli in Italia al posto di quelli fisici, durante i controlli e agli sportelli che li accettano. All'estero porta con te gli originali.</p>
<h2>3. Che cosa serve</h2>
<p>Un telefono con il blocco dello schermo attivo, e SPID o la Carta d'identità elettronica.</p>
<h2>4. Le tue responsabilità</h2>
<p>Non lasciare ad altri il telefono sbloccato. Se lo perdi, avvisa subito l'assistenza: i documenti che contiene saranno revocati.</p>
<h2>5. Interruzioni</h2>
<p>Il servizio può fermarsi per manutenzione. Per questo consigliamo di avere sempre con sé anche i documenti fisici.</p>`;

const accounts = html`<h1>Informativa sulla privacy: BANCOMAT Pay</h1>
<p>Per trovare i tuoi conti BANCOMAT Pay, Zelvo comunica il tuo codice fiscale alle banche che offrono il servizio.</p>
<p>Le banche rispondono con il numero di telefono, in parte nascosto, e con il nome dell'istituto. Zelvo li conserva solo se aggiungi il conto, e li cancella quando lo rimuovi.</p>
<h2>I tuoi diritti</h2>
<p>Puoi chiedere l'accesso ai dati, la loro rettifica e la cancellazione scrivendo a privacy@zelvo.example.</p>`;

const circuits = html`<h1>Informativa sulla privacy: carte su circuito internazionale</h1>
<p>Per trovare le tue carte, Zelvo comunica il tuo codice fiscale alle banche aderenti.</p>
<p>Le banche rispondono con le ultime cifre, la scadenza e il circuito di ogni carta. Zelvo li conserva solo se aggiungi la carta, e li cancella quando la rimuovi.</p>
<h2>I tuoi diritti</h2>
<p>Puoi chiedere l'accesso ai dati, la loro rettifica e la cancellazione scrivendo a privacy@zelvo.example.</p>`;

const storesOnly = html`<h1>Carte non abilitate ai pagamenti online</h1>
<p>Alcune carte di debito si usano solo nei negozi e agli sportelli. Zelvo può cercarle presso le banche aderenti.</p>
<p>Se la tua banca non aderisce ancora, puoi chiederle una carta abilitata agli acquisti online.</p>`;

const questions = html`<h1>Domande frequenti</h1>
<h2 id="metodi-di-pagamento">Quali metodi di pagamento posso usare?</h2>
<p>Carte di credito, di debito e prepagate, PayPal e BANCOMAT Pay. Li trovi tutti nella sezione Pagamenti, dove puoi anche salvarli.</p>
<h2 id="pagamenti">Ho pagato, ma l'avviso risulta ancora aperto: che cosa faccio?</h2>
<p>Aspetta qualche minuto e riapri il messaggio: l'ente riceve la conferma dalla piattaforma dei pagamenti. La ricevuta nella sezione Pagamenti vale comunque come prova.</p>
<h2>Quanto costa pagare con Zelvo?</h2>
<p>L'app è gratuita. Chi gestisce il pagamento può chiedere una commissione, che leggi sempre prima di confermare.</p>
<h2 id="n1_15">Su quali telefoni funziona l'app?</h2>
<p>Su quelli con un sistema ancora aggiornato dal produttore. Sui telefoni modificati l'app non si apre, perché non potrebbe proteggere i tuoi dati.</p>
<h2>Ho dimenticato il codice di sblocco</h2>
<p>Scegli «Hai dimenticato il codice?», accedi di nuovo con la tua identità digitale e creane un altro.</p>`;

const suppliers = html`<h1>I fornitori di Zelvo</h1>
<p>Queste società trattano dati per conto di Zelvo, solo per lo scopo indicato e secondo le nostre istruzioni.</p>
<ul>
<li><strong>Nembo Cloud S.p.A.</strong>, Milano: gestione dei server, nell'Unione europea</li>
<li><strong>Filo Diretto S.r.l.</strong>, Bologna: assistenza alle persone che usano l'app</li>
<li><strong>Bussola Dati GmbH</strong>, Vienna: statistiche di utilizzo, se hai scelto di condividerle</li>
<li><strong>Allarme Bit S.r.l.</strong>, Torino: segnalazione degli errori dell'app</li>
</ul>`;

const methods = html`<h1>Metodi di pagamento accettati</h1>
<p>Con Zelvo puoi pagare gli avvisi della Pubblica Amministrazione con:</p>
<ul><li>carte di credito, di debito e prepagate dei principali circuiti</li><li>PayPal</li><li>BANCOMAT Pay</li></ul>
<p>Le carte devono essere abilitate agli acquisti online. Se non sai se la tua lo è, chiedi alla banca che l'ha emessa.</p>`;

const payments = html`<h1>Novità sui pagamenti</h1>
<p>I pagamenti degli avvisi funzionano regolarmente. Nelle ore serali la conferma può richiedere qualche minuto in più: l'importo non viene addebitato due volte.</p>`;

const paymentsInEnglish = html`<h1>News on payments</h1>
<p>Payments of notices work as usual. In the evening their confirmation may take a few more minutes: the amount isn't charged twice.</p>`;

const languagesInEnglish = html`<h1>The languages of Zelvo</h1>
<p>The app speaks Italian, English and German. The language in your preferences also applies to what Zelvo itself writes to you; messages from public bodies come in the language in which they were written.</p>`;

const languages = html`<h1>Le lingue di Zelvo</h1>
<p>L'app parla italiano, inglese e tedesco. La lingua che scegli nelle preferenze vale anche per le comunicazioni di Zelvo; i messaggi degli enti arrivano nella lingua in cui sono scritti.</p>`;

const survey = html`<h1>Com'è andato il pagamento?</h1>
<p>Grazie per il tempo che ci dedichi: le risposte sono anonime, e ci aiutano a migliorare.</p>
<ul class="choices">${["Molto bene", "Bene", "Così così", "Male"].map(answer => html`<li><a href="grazie"><strong>${answer}</strong></a></li>`)}</ul>`;

const thanks = html`<h1>Grazie!</h1>
<p>Abbiamo ricevuto la tua risposta. Puoi chiudere questa pagina.</p>`;

const home = html`<h1>I servizi pubblici, a portata di mano</h1>
<p class="lead">Con Zelvo ricevi i messaggi degli enti, paghi gli avvisi e hai sempre con te i tuoi documenti.</p>
<ul class="choices">
<li><a href="faq/"><strong>Domande frequenti</strong><small>Accesso, pagamenti, documenti</small></a></li>
<li><a href="app-content/tos_privacy.html"><strong>Privacy e condizioni d'uso</strong><small>Come trattiamo i tuoi dati</small></a></li>
</ul>
<h2>Per la tua sicurezza</h2>
<p>Zelvo non ti chiede mai codici, password o dati delle carte per telefono, e-mail o SMS.</p>`;

const security = html`<h1>Sicurezza delle informazioni</h1>
<p>Proteggiamo i dati con la cifratura, con accessi riservati a chi ne ha bisogno e con verifiche affidate ogni anno a esperti esterni.</p>
<p>Chi scopre una vulnerabilità può segnalarla a sicurezza@maker.example: rispondiamo entro due giorni lavorativi.</p>`;

const supportPrivacy = html`<h1>Informativa sulla privacy dell'assistenza</h1>
<p>Quando chiedi aiuto dall'app, trattiamo nome, codice fiscale, indirizzo e-mail e ciò che scrivi nella richiesta, per risponderti e risolvere il problema.</p>
<p>Conserviamo le richieste per due anni. Gli allegati si cancellano dopo novanta giorni.</p>
<p>Puoi chiedere l'accesso, la rettifica e la cancellazione scrivendo a privacy@maker.example.</p>
${complaint}`;

const providers = html`<h1>Chi gestisce i pagamenti</h1>
<p>Questi prestatori di servizi di pagamento aderiscono alla piattaforma. Ciascuno applica le proprie condizioni, che puoi leggere sul suo sito.</p>
<ul><li>Banca di Valsole</li><li>Banco Postale</li><li>Cassa Rurale di Montefiorito</li><li>Credito Borgolago</li></ul>`;

const wheretopay = html`<h1>Dove pagare</h1>
<p>Oltre che con Zelvo, puoi pagare un avviso sul sito o allo sportello della tua banca, negli uffici postali, dal tabaccaio e nei supermercati che espongono il marchio Tallix.</p>
<p>Porta con te l'avviso, o il suo codice di diciotto cifre.</p>`;

const codes = html`<h1>PIN e PUK della carta</h1>
<p>Il <strong>PIN</strong> ha otto cifre: le prime quattro sono sul foglio che hai ricevuto allo sportello del Comune, le altre nella busta arrivata con la carta.</p>
<p>Dopo tre tentativi sbagliati il PIN si blocca. Per sbloccarlo serve il <strong>PUK</strong>, diviso allo stesso modo. Se non lo trovi, chiedine un altro al tuo Comune.</p>`;

const request = html`<h1>Richiedi la Carta d'identità elettronica</h1>
<ol><li>Prenota un appuntamento al tuo Comune.</li><li>Porta una fototessera recente, la Tessera Sanitaria e il documento in scadenza.</li><li>La carta arriva a casa entro sei giorni lavorativi.</li></ol>
<p>Allo sportello ricevi la prima metà di PIN e PUK, con la carta la seconda: conservale insieme.</p>`;

const activation = html`<h1>Attiva le credenziali della carta</h1>
<p>Con il PIN e un telefono che legge la carta puoi creare un nome utente e una password, per entrare nei servizi anche senza avere la carta con te.</p>
<ol><li>Scrivi il numero della carta e il codice fiscale.</li><li>Conferma l'indirizzo e-mail e il numero di telefono.</li><li>Scegli la password.</li></ol>`;

const providerPrivacy = html`<h1>Informativa sulla privacy</h1>
<p>Chi gestisce il pagamento tratta nome, codice fiscale, importo e metodo scelto, per eseguire l'ordine e per rispettare le norme contro il riciclaggio.</p>
<p>Conserva questi dati per dieci anni. Puoi chiederne copia, o la rettifica, scrivendo al suo responsabile della protezione dei dati.</p>`;

const cardApp = html`<h1>L'app CieID</h1>
<p>Con CieID entri nei servizi online usando la Carta d'identità elettronica. La prima volta avvicina la carta al telefono e scrivi il PIN; poi basta un codice, o l'impronta.</p>`;

const spid = html`<h1>SPID, una sola identità per tutti i servizi</h1>
<p>Scegli uno dei gestori, registrati sul suo sito e fatti riconoscere: di persona, in video o con la Carta d'identità elettronica.</p>
<p>Ti servono un documento valido, la Tessera Sanitaria, un indirizzo e-mail e un numero di telefono.</p>`;

const rulesOfTravel = html`<h1>Viaggiare in Europa</h1>
<p>Nessun Paese chiede più una certificazione per entrare. Alcuni la accettano ancora nelle strutture sanitarie: prima di partire, leggi le indicazioni del Paese di destinazione.</p>`;

/** by the end of their addresses, without a slash behind it */
export const pages: ReadonlyArray<readonly [end: string, title: string, content: Html]> = [
  ["/tos_privacy.html", "Informativa e condizioni d'uso", terms],
  ["/informativa-ipzs", "Informativa sulla privacy", documentsPrivacy],
  ["/informativa-sperimentazione", "Informativa sulla privacy", trialPrivacy],
  ["/tos-sperimentazione", "Termini e condizioni", trialTerms],
  ["/privacy_bpay.html", "Informativa sulla privacy", accounts],
  ["/privacy_circuiti_internazionali.html", "Informativa sulla privacy", circuits],
  ["/carta-non-abilitata-pagamenti-online", "Carte non abilitate", storesOnly],
  ["/faq", "Domande frequenti", questions],
  ["/app-content/fornitori", "Fornitori", suppliers],
  ["/metodi-pagamento", "Metodi di pagamento", methods],
  ["/pagamenti", "Pagamenti", payments],
  ["/payments", "Payments", paymentsInEnglish],
  ["/lingue", "Lingue", languages],
  ["/languages", "Languages", languagesInEnglish],
  ["/diccilatua/ces-pagamento", "La tua opinione", survey],
  ["/grazie", "Grazie", thanks],
  ["/privacy-policy-assistenza", "Informativa sulla privacy", supportPrivacy],
  ["/politiche-sulla-sicurezza-delle-informazioni-e-sulla-qualita", "Sicurezza", security],
  ["/elenco-PSP-attivi", "Chi gestisce i pagamenti", providers],
  ["/dove-pagare", "Dove pagare", wheretopay],
  ["/codici-di-sicurezza-pin-e-puk", "PIN e PUK", codes],
  ["/recupero-puk", "PIN e PUK", codes],
  ["/richiedi", "Richiedi la carta", request],
  ["/attiva", "Attiva la carta", activation],
  ["/cie-id", "CieID", cardApp],
  ["psp.example/privacy", "Informativa sulla privacy", providerPrivacy],
  ["www.spid.example/cittadini", "SPID", spid],
  ["reopen.europa.example/it", "Viaggiare in Europa", rulesOfTravel],
  ["www.zelvo.example", "Zelvo", home]
];
