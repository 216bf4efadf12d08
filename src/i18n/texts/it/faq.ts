export const faq = {
  faq: {
    "1": {
      title: "Che cos’è SPID?",
      content:
        "SPID è il Sistema Pubblico di Identità Digitale: un nome utente e una password **personali** con cui entri in Zelvo e nei servizi online delle Pubbliche Amministrazioni.\n\nTe lo rilascia un fornitore di identità che scegli tu. Trovi tutte le informazioni sul [sito ufficiale di SPID](https://www.spid.gov.it)."
    },
    "2": {
      title: "Non ho SPID: come posso ottenerlo?",
      content:
        "Puoi richiederlo a uno dei fornitori di identità elencati sul [sito di SPID](https://www.spid.gov.it):\n\n1. confronta i fornitori e scegli quello che preferisci;\n2. tieni a portata di mano un documento di identità valido, la tessera sanitaria, il tuo indirizzo email e il tuo cellulare;\n3. segui le istruzioni del fornitore per farti riconoscere.\n\nQuando SPID è attivo, torna su Zelvo ed entra con le tue nuove credenziali. Se hai la Carta di Identità Elettronica, puoi usare quella: SPID non ti serve."
    },
    "3": {
      title: "Come entro in Zelvo con SPID?",
      content:
        "1. Scegli di entrare con SPID.\n2. Seleziona il tuo fornitore di identità dall’elenco.\n3. Nella sua pagina, inserisci il nome utente e la password di SPID.\n4. Conferma l’accesso con il codice che ricevi o con l’app del fornitore.\n5. Dai il consenso all’invio dei dati.\n\nLa prima volta sceglierai anche un codice di sblocco: ti servirà per riaprire l’app senza usare SPID ogni volta."
    },
    "4": {
      title: "Cosa mi serve per entrare con la CIE?",
      content:
        "Puoi entrare in due modi:\n\n- con l’**app CieID**, se hai già attivato le credenziali della tua CIE;\n- con la **carta** e il suo **PIN di 8 cifre**, se Zelvo può leggerla sul tuo telefono: tieni attivo l’**NFC**. Le prime 4 cifre le hai ricevute quando hai richiesto la carta, le ultime 4 insieme alla carta."
    },
    "5": {
      title: "Non ho la CIE: come posso ottenerla?",
      content:
        "Chiedila al tuo Comune: puoi prenotare l’appuntamento sul [sito dedicato]({{bookingUrl}}). Sul [portale della Carta di Identità Elettronica](https://www.cartaidentita.interno.gov.it) trovi quali documenti portare.\n\nQuando fai la richiesta, conserva la ricevuta: contiene la prima metà del PIN, che ti servirà per entrare in Zelvo. Nel frattempo, se hai SPID, puoi usare quello."
    },
    "6": {
      title: "Chi è il fornitore di identità?",
      content:
        "È l’azienda o l’ente che ti ha rilasciato SPID e che custodisce le tue credenziali. Quando entri in Zelvo, è il fornitore a verificare il tuo nome utente e la tua password: Zelvo non li vede e non li conserva.\n\nSeleziona dall’elenco proprio il tuo: con le stesse credenziali non puoi accedere dalla pagina di un altro fornitore."
    },
    "7": {
      title: "Non ricordo qual è il mio fornitore di identità: come lo trovo?",
      content:
        "Prova così:\n\n- cerca “SPID” nella tua casella di posta: quando lo hai attivato, il fornitore ti ha scritto un’email;\n- controlla se sul telefono hai l’app di uno dei fornitori in elenco;\n- guarda gli SMS con i codici che hai usato per entrare in altri servizi: spesso riportano il nome del fornitore.\n\nZelvo non può dirti qual è, perché lo scopre solo quando lo selezioni."
    },
    "8": {
      title: "Ho dimenticato il nome utente o la password di SPID: come li recupero?",
      content:
        "Solo il tuo fornitore di identità può aiutarti a recuperarli: Zelvo non conosce le tue credenziali.\n\nApri la sua pagina di recupero e segui le istruzioni{{recoveryPages}}\n\nPoi entra in Zelvo con le nuove credenziali. Se il recupero non riesce, contatta l’assistenza del fornitore."
    },
    "9": {
      title: "Non ricevo il codice per confermare l’accesso: cosa posso fare?",
      content:
        "Il codice lo invia il tuo fornitore di identità, non Zelvo. Controlla che il telefono abbia campo e connessione, poi:\n\n- se aspetti un SMS, attendi un minuto e chiedine uno nuovo dalla stessa pagina;\n- se usi l’app del fornitore, aprila: la richiesta da approvare potrebbe essere lì, anche senza notifica.\n\nHai cambiato numero o telefono? Aggiorna i tuoi dati con il fornitore di identità, poi riprova."
    },
    "11": {
      title: "Perché non riesco a entrare con SPID?",
      content:
        "Il messaggio di errore ti dice cosa è successo. I casi più frequenti sono:\n\n- **troppi tentativi sbagliati**: attendi qualche minuto, controlla le credenziali e riprova;\n- **troppo tempo**: la pagina del fornitore è scaduta, ricomincia dall’inizio;\n- **consenso negato**: per entrare devi autorizzare l’invio dei tuoi dati;\n- **livello di sicurezza non sufficiente**, oppure **identità sospesa o revocata**: può risolvere solo il tuo fornitore di identità, contattalo.\n\nSe la pagina del fornitore non si apre, controlla la connessione e riprova più tardi."
    },
    "12": {
      title: "Ogni quanto devo entrare con SPID o CIE?",
      content:
        "Dipende da come hai scelto di accedere:\n\n- con l’**accesso rapido**, una volta all’anno;\n- altrimenti, ogni 30 giorni.\n\nTutte le altre volte ti basta il codice di sblocco, il volto o l’impronta digitale. Dovrai usare di nuovo SPID o CIE anche se esci dall’app, se la reinstalli o se dimentichi il codice di sblocco."
    },
    "13": {
      title: "Quali dati riceve Zelvo quando entro con SPID o CIE?",
      content:
        "Riceve i dati che servono a riconoscerti, come nome, cognome, codice fiscale e data di nascita. Se entri con SPID, può ricevere anche l’indirizzo email che hai dato al tuo fornitore di identità.\n\nPrima di completare l’accesso vedi l’elenco dei dati e decidi se inviarli. Zelvo non riceve mai la tua password né il PIN della tua CIE.\n\nL’[informativa privacy]({{privacyUrl}}) spiega come trattiamo questi dati: la ritrovi nell’app, in “Privacy e Condizioni d’uso”. I tuoi diritti sono scritti nel [Regolamento europeo sulla protezione dei dati](https://eur-lex.europa.eu/eli/reg/2016/679/oj): se pensi che non siano rispettati, puoi rivolgerti al [Garante per la protezione dei dati personali](https://www.garanteprivacy.it)."
    },
    "14": {
      title: "Temo che qualcuno sia entrato in Zelvo al posto mio: cosa devo fare?",
      content:
        "Agisci subito:\n\n1. **Metti al sicuro la tua identità digitale**: cambia la password con il tuo fornitore di identità.\n2. **Blocca l’accesso a Zelvo**: vai sul [sito di Zelvo]({{zelvoUrl}}) da un browser, entra con SPID o CIE e scegli di bloccare l’accesso all’app. Conserva il codice di ripristino: ti servirà per sbloccarlo.\n\nSe invece hai perso il telefono, dallo stesso sito puoi uscire da Zelvo a distanza."
    },
    "15": {
      title: "Ho sbagliato il PIN della CIE: cosa succede?",
      content:
        "Hai 3 tentativi. Dopo il terzo errore il PIN si blocca, per proteggere la tua identità.\n\nPer sbloccarlo ti serve il **PUK**, un codice di 8 cifre che hai ricevuto insieme al PIN, anche questo in due parti:\n\n1. apri l’app CieID;\n2. inserisci il PUK e scegli un nuovo PIN;\n3. torna su Zelvo e usa il nuovo PIN.\n\nNon trovi il PUK? Leggi [dove trovi PIN e PUK]({{pinPukUrl}}). Nel frattempo puoi entrare con SPID."
    },
    "16": {
      title: "Perché il telefono non legge la mia CIE?",
      content:
        "Prova questi passaggi, uno alla volta:\n\n1. controlla che l’**NFC** sia attivo nelle impostazioni del telefono;\n2. togli la cover e appoggia il telefono e la carta su una superficie non metallica;\n3. su iPhone, appoggia la carta alla parte alta del telefono; su Android, spostala lentamente sul retro;\n4. quando la lettura parte, tieni ferma la carta finché non è finita;\n5. allontana le altre carte: il telefono deve trovarne una sola.\n\nSe il telefono non ha l’NFC, entra con SPID o con l’app CieID."
    },
    "17": {
      title: "A cosa serve il codice di sblocco?",
      content:
        "È il codice di 6 cifre che protegge i tuoi dati: serve per riaprire Zelvo e per autorizzare alcune operazioni. Lo scegli tu, vale solo su questo telefono e non va condiviso con nessuno.\n\nSe lo sbagli più volte, dovrai aspettare prima di riprovare. Dopo 8 errori uscirai dall’app e dovrai entrare di nuovo con SPID o CIE."
    },
    "18": {
      title: "Ho dimenticato il codice di sblocco: cosa devo fare?",
      content:
        "Puoi sceglierne uno nuovo:\n\n1. nella schermata che ti chiede il codice, seleziona “Hai dimenticato il codice di sblocco?”;\n2. conferma: uscirai dall’app;\n3. entra di nuovo con SPID o CIE;\n4. scegli il nuovo codice.\n\nNon perdi i tuoi messaggi. Nessuno può dirti il vecchio codice, nemmeno l’assistenza: è salvato solo sul tuo telefono."
    },
    "19": {
      title: "Quale codice di sblocco posso scegliere?",
      content:
        "Un codice di 6 cifre, difficile da indovinare. Non puoi usare:\n\n- la stessa cifra ripetuta, come 000000;\n- sei cifre consecutive, come 123456 o 654321.\n\nEvita anche la tua data di nascita e i codici che usi altrove. Potrai cambiarlo in ogni momento dalla sezione “Sicurezza”."
    },
    "20": {
      title: "A cosa serve il riconoscimento biometrico?",
      content:
        "Ti permette di usare il volto o l’impronta digitale al posto del codice di sblocco, sia per riaprire Zelvo sia per autorizzare le operazioni.\n\nIl codice di sblocco resta valido: ti servirà se il riconoscimento non riesce."
    },
    "21": {
      title: "Zelvo conserva il mio volto o la mia impronta digitale?",
      content:
        "No. Il riconoscimento lo fa il tuo telefono, che comunica a Zelvo solo se è riuscito oppure no. I dati del volto e dell’impronta restano sul dispositivo: Zelvo non li riceve e non li conserva.\n\nRicorda che può entrare nell’app chiunque abbia registrato il proprio volto o la propria impronta sul tuo telefono."
    },
    "22": {
      title: "Come attivo o disattivo il riconoscimento biometrico?",
      content:
        "1. Apri le Impostazioni di Zelvo (o il Profilo).\n2. Seleziona “Sicurezza”.\n3. Usa l’interruttore “Riconoscimento biometrico”. Per attivarlo inserisci il codice di sblocco; per disattivarlo usa il volto o l’impronta digitale.\n\nNon vedi l’interruttore? Configura prima il volto o l’impronta digitale nelle impostazioni del telefono, poi torna su Zelvo. Se il telefono non ha un sensore, continua a usare il codice di sblocco."
    },
    "23": {
      title: "Chi può scrivermi su Zelvo?",
      content:
        "Solo gli enti che offrono un servizio su Zelvo, come un Comune o un’amministrazione nazionale. Ti scrivono quando hanno qualcosa che riguarda te: una scadenza, un avviso da pagare, l’esito di una richiesta.\n\nDecidi tu chi può farlo: apri le [Preferenze](zelvoit://profile/preferences) e seleziona “Gestione servizi”. Puoi anche disattivare un singolo servizio dalla sua scheda."
    },
    "24": {
      title: "Come archivio un messaggio e come lo ritrovo?",
      content:
        "1. Tieni premuto il messaggio nella lista “Ricevuti”.\n2. Se vuoi, seleziona altri messaggi.\n3. Scegli “Archivia”.\n\nIl messaggio non viene cancellato: lo trovi nella lista “Archiviati”. Per riportarlo tra i “Ricevuti”, tienilo premuto e scegli “Ripristina”."
    },
    "25": {
      title: "Perché non ricevo le notifiche dei messaggi?",
      content:
        "Controlla questi tre punti:\n\n1. **Il telefono**: apri le impostazioni di sistema, seleziona Zelvo e consenti le notifiche. Verifica anche che non sia attiva una modalità silenziosa.\n2. **Il servizio**: apri la scheda del servizio che ti scrive e attiva “Inviarti notifiche push”.\n3. **La connessione**: senza internet le notifiche non arrivano.\n\nI messaggi li trovi comunque in Zelvo, anche senza notifica."
    },
    "26": {
      title: "Come trovo un messaggio?",
      content:
        "1. Nella sezione Messaggi, seleziona la lente in alto.\n2. Scrivi almeno tre caratteri: una parola dell’oggetto, il nome dell’ente o quello del servizio.\n\nLa ricerca comprende i messaggi archiviati, ma solo quelli già caricati sul telefono. Se cerchi un messaggio vecchio, scorri prima la lista fino in fondo per caricarla, poi riprova."
    },
    "27": {
      title: "Come smetto di ricevere i messaggi di un servizio?",
      content:
        "1. Apri un messaggio di quel servizio.\n2. Seleziona il nome del servizio in alto: si apre la sua scheda.\n3. Disattiva “Contattarti in app”.\n\nI messaggi che hai già ricevuto restano in Zelvo. Pensaci bene: potresti perdere scadenze o avvisi importanti. Se vuoi solo meno avvisi sul telefono, disattiva “Inviarti notifiche push”."
    },
    "28": {
      title: "Non capisco cosa mi chiede il messaggio: a chi mi rivolgo?",
      content:
        "All’ente che te lo ha inviato: è l’unico che conosce la tua pratica. Zelvo consegna i messaggi, ma non ne decide il contenuto.\n\n1. In fondo al messaggio, seleziona “Contatta il mittente” e scegli come scrivergli o chiamarlo.\n2. Se ti chiede un riferimento, seleziona “Mostra altri dati” e copia l’ID del messaggio.\n\nNon vedi i contatti? Seleziona il nome del servizio in alto e cercali nella sua scheda."
    },
    "29": {
      title: "Come aggiungo una scadenza al calendario?",
      content:
        "Apri il messaggio: se contiene un avviso ancora da pagare con una scadenza, prima del testo trovi il pulsante per aggiungere un promemoria.\n\nLa prima volta consenti a Zelvo di usare il calendario e scegli in quale salvarlo. Dallo stesso pulsante puoi rimuovere il promemoria. Per cambiare calendario, vai nelle [Preferenze](zelvoit://profile/preferences)."
    },
    "30": {
      title: "Perché non riesco ad aprire un allegato?",
      content:
        "Controlla la connessione e riprova: l’allegato si scarica quando lo selezioni.\n\n- Se l’**anteprima** non è disponibile, salva il documento e aprilo con un’app per i PDF.\n- Se il file è **danneggiato** o in un **formato non supportato**, chiedi all’ente mittente di inviartelo di nuovo: l’allegato lo prepara l’ente, Zelvo non può correggerlo."
    },
    "31": {
      title: "Come pago l’avviso contenuto in un messaggio?",
      content:
        "1. Apri il messaggio e seleziona il pulsante per pagare: i dati dell’avviso sono già compilati.\n2. Controlla importo ed ente, poi scegli il metodo di pagamento.\n3. Verifica la commissione e conferma.\n\nSe il pagamento non parte, aggiorna Zelvo all’ultima versione e controlla di aver confermato il tuo indirizzo email."
    },
    "32": {
      title: "Ho già pagato, ma l’avviso non risulta pagato: perché?",
      content:
        "**Non pagare di nuovo.** Può servire un po’ di tempo perché il pagamento venga registrato, soprattutto se hai pagato fuori da Zelvo.\n\nPiù tardi, chiudi l’app e riapri il messaggio: controlleremo di nuovo lo stato. Se dopo qualche giorno non è cambiato, contatta l’ente che ti ha inviato l’avviso e mostra la ricevuta del pagamento."
    },
    "33": {
      title: "Dove trovo i dati dell’avviso da pagare?",
      content:
        "Sono stampati sull’avviso, vicino al codice QR:\n\n- il **codice avviso**, di 18 cifre;\n- il **codice fiscale dell’Ente Creditore**, di 11 cifre. Non è il tuo codice fiscale.\n\nScrivili senza spazi. Se puoi, inquadra il codice QR: non dovrai digitare nulla."
    },
    "34": {
      title: "Come pago un avviso che ho ricevuto su carta?",
      content:
        "1. Scegli di pagare un avviso oppure, se lo vedi in basso, seleziona “Inquadra”.\n2. Inquadra il codice QR stampato sull’avviso.\n3. Controlla i dati e vai al pagamento.\n\nIl codice non si legge? Puoi caricare una foto o un PDF dell’avviso, oppure digitare i suoi dati. Se la fotocamera non si apre, consenti a Zelvo di usarla dalle impostazioni del telefono."
    },
    "35": {
      title: "Ho inserito i dati, ma Zelvo non trova l’avviso: perché?",
      content:
        "Ricontrolla i numeri: il codice avviso ha 18 cifre e il codice fiscale dell’ente ne ha 11. Basta una cifra sbagliata.\n\nSe i dati sono giusti, l’avviso potrebbe essere:\n\n- già stato pagato;\n- scaduto;\n- annullato dall’ente.\n\nIn questi casi contatta l’ente che lo ha emesso: trovi i contatti sull’avviso."
    },
    "36": {
      title: "Quali avvisi posso pagare con Zelvo?",
      content:
        "Tutti quelli con il logo **Tallix**, la piattaforma dei pagamenti verso le Pubbliche Amministrazioni: ad esempio un tributo o una multa. Per saperne di più, visita il [sito di Tallix]({{makerUrl}}).\n\nPuoi pagare anche un avviso intestato a un’altra persona: ti basta il codice QR o i dati dell’avviso. Se il logo non c’è, segui le istruzioni di pagamento dell’ente."
    },
    "37": {
      title: "Come aggiungo un metodo di pagamento?",
      content:
        "1. Apri il [Portafoglio](zelvoit://main/wallet) e scegli di aggiungere un elemento.\n2. Seleziona i metodi di pagamento, poi quello che ti interessa.\n3. Segui le istruzioni: ti verrà chiesto di autorizzare l’operazione con la tua banca o con l’app di pagamento.\n\nSe l’autorizzazione viene negata, chiedi alla tua banca se la carta è abilitata agli acquisti online."
    },
    "38": {
      title: "Come ottengo la ricevuta di un pagamento?",
      content:
        "1. Apri l’operazione dall’elenco dei pagamenti.\n2. In fondo al dettaglio, seleziona il pulsante per ottenere la ricevuta.\n3. Salva il PDF o condividilo.\n\nNon vedi il pulsante? Per le operazioni meno recenti la ricevuta non è disponibile in app: chiedi la quietanza all’ente che hai pagato."
    },
    "39": {
      title: "Perché non trovo un pagamento nell’elenco?",
      content:
        "- Se hai pagato **da poco**, la ricevuta potrebbe non essere ancora pronta: riapri l’elenco tra qualche minuto.\n- Se hai pagato **tempo fa**, scorri l’elenco fino in fondo e mostra le operazioni precedenti.\n- Se il pagamento **non è andato a buon fine**, non trovi una ricevuta.\n\nSe sul tuo conto risulta un addebito ma qui non trovi nulla, apri una richiesta all’assistenza."
    },
    "40": {
      title: "Ho pagato due volte o per errore: come chiedo il rimborso?",
      content:
        "Chiedilo all’ente che ha ricevuto il pagamento: il denaro è arrivato a lui e Zelvo non può restituirtelo.\n\nNel dettaglio dell’operazione trovi i dati da comunicare: nome dell’ente, codice avviso, importo e data. Se hai la ricevuta, allegala alla richiesta."
    },
    "41": {
      title: "Quali metodi di pagamento posso usare?",
      content:
        "Carte di credito, di debito e prepagate, PayPal e BANCOMAT Pay. L’elenco completo e aggiornato lo vedi quando aggiungi un metodo o quando paghi un avviso.\n\nNon tutti i metodi vanno bene per ogni pagamento: per importi elevati, ad esempio, alcuni potrebbero non essere disponibili. Quelli che puoi usare li vedi prima di confermare."
    },
    "42": {
      title: "Come rimuovo un metodo di pagamento?",
      content:
        "1. Apri il [Portafoglio](zelvoit://main/wallet) e seleziona il metodo.\n2. Scorri fino in fondo e scegli di rimuoverlo.\n3. Conferma.\n\nSe lo avevi associato a un’iniziativa, verrà tolto anche da lì. Le ricevute dei pagamenti già fatti restano disponibili."
    },
    "43": {
      title: "Perché pago una commissione?",
      content:
        "La applica il gestore del pagamento, cioè la banca o la società che trasferisce il denaro all’ente. Zelvo non la decide e non la incassa.\n\nOgni gestore propone il suo costo: vedi sempre l’importo esatto prima di confermare. Se ce n’è più di uno, confronta i costi e scegli il più conveniente."
    },
    "44": {
      title: "Perché l’importo è diverso da quello scritto sull’avviso?",
      content:
        "Perché l’ente può aggiornarlo dopo averti inviato l’avviso: ad esempio, se nel frattempo la scadenza è passata. Zelvo ti mostra l’importo che l’ente comunica in questo momento.\n\nSe non ti torna, **non pagare** e chiedi spiegazioni all’ente che ha emesso l’avviso."
    },
    "45": {
      title: "Il pagamento non è riuscito: mi è stato addebitato qualcosa?",
      content:
        "Leggi il messaggio che hai visto alla fine:\n\n- se dice che **non è stato addebitato alcun importo**, puoi riprovare;\n- se hai **interrotto** il pagamento, controlla se trovi la ricevuta e attendi qualche minuto prima di riprovare;\n- se devi **attendere la conferma**, riceverai l’esito via email: può richiedere fino a 15 minuti;\n- se l’importo è stato **rimborsato**, di solito torna disponibile in pochi minuti. Se dopo 5 giorni lavorativi non lo vedi, contatta l’assistenza."
    },
    "46": {
      title: "Chi è il gestore del pagamento e come lo scelgo?",
      content:
        "È la banca o la società che esegue il pagamento al posto tuo. Si chiama anche PSP, prestatore di servizi di pagamento.\n\nDopo aver scelto il metodo, vedi i gestori disponibili con la loro commissione: puoi usarne uno anche se non sei suo cliente. Se ce n’è uno solo, lo selezioniamo noi e lo trovi nel riepilogo."
    },
    "47": {
      title: "Cosa trovo nella sezione Servizi?",
      content:
        "Gli enti presenti su Zelvo, nazionali e locali, con i servizi che ti offrono. Per ogni servizio puoi:\n\n- leggere a cosa serve;\n- trovare i contatti e il sito di chi lo gestisce;\n- decidere se può scriverti e inviarti notifiche.\n\nAlcuni servizi si possono anche attivare o usare direttamente dalla loro scheda."
    },
    "48": {
      title: "Come cerco un ente o un servizio?",
      content:
        "1. Apri i [Servizi](zelvoit://main/services) e seleziona la barra di ricerca.\n2. Scrivi il **nome dell’ente**, ad esempio quello del tuo Comune: la ricerca non riconosce i nomi dei singoli servizi.\n3. Seleziona l’ente per vedere tutti i suoi servizi."
    },
    "49": {
      title: "Perché non trovo il mio Comune o un altro ente?",
      content:
        "Controlla di aver scritto bene il nome e prova con una sola parola. Se non compare, probabilmente l’ente non offre ancora servizi su Zelvo: è lui a decidere se e quando farlo.\n\nNel frattempo puoi contattarlo attraverso il suo sito o i suoi uffici."
    },
    "50": {
      title: "Cosa posso decidere per ogni servizio?",
      content:
        "Nella scheda del servizio, sotto “Questo servizio può”, scegli se può:\n\n- **contattarti in app**, cioè inviarti messaggi su Zelvo;\n- **inviarti notifiche push** quando ti scrive;\n- **ricevere conferme di lettura**, cioè sapere se hai aperto i suoi messaggi.\n\nAlcune voci potrebbero non esserci: dipende dal servizio. Puoi cambiare idea quando vuoi."
    },
    "51": {
      title: "Cosa succede se disattivo un servizio?",
      content:
        "Non potrà più inviarti messaggi su Zelvo, quindi non riceverai nemmeno le sue notifiche. I messaggi che hai già ricevuto restano nell’app.\n\nPer riattivarlo, torna nella sua scheda e riaccendi “Contattarti in app”. Quello che non ha potuto scriverti nel frattempo potrebbe non arrivare: se aspettavi una comunicazione, contatta l’ente."
    },
    "52": {
      title: "Ho un problema con un servizio: a chi mi rivolgo?",
      content:
        "All’ente che lo gestisce. Nella scheda del servizio, sotto “Contatti ed informazioni”, trovi come chiamarlo, scrivergli o aprire il suo sito.\n\nSe invece è Zelvo a non funzionare, ad esempio la scheda non si apre o una scelta non viene salvata, apri una richiesta alla nostra assistenza da questa pagina."
    },
    "53": {
      title: "Come cambio il mio indirizzo email?",
      content:
        "1. Apri le Impostazioni (o il Profilo) e seleziona “I tuoi dati”.\n2. Accanto all’indirizzo email, seleziona “Modifica”.\n3. Inserisci il nuovo indirizzo: deve essere solo tuo, due persone non possono usare lo stesso.\n4. Apri l’email che ti inviamo e seleziona il link per confermarlo.\n\nNon la trovi? Guarda nella posta indesiderata o chiedine una nuova dalla schermata di conferma."
    },
    "54": {
      title: "Come cambio il codice di sblocco?",
      content:
        "1. Apri le Impostazioni (o il Profilo) e seleziona “Sicurezza”.\n2. Scegli “Modifica il codice di sblocco”.\n3. Inserisci il codice attuale: qui il volto o l’impronta digitale non bastano.\n4. Inserisci due volte il nuovo codice di 6 cifre."
    },
    "55": {
      title: "Come ottengo una copia dei miei dati?",
      content:
        "1. Apri [Privacy e Condizioni d’uso](zelvoit://profile/privacy-main).\n2. Seleziona “Scarica i tuoi dati” e invia la richiesta.\n3. Quando la copia è pronta, ricevi un’email con un link e una password validi per 15 giorni.\n\nFinché vedi “In elaborazione”, la richiesta è in corso: non serve inviarla di nuovo."
    },
    "56": {
      title: "Come elimino il mio profilo?",
      content:
        "1. Apri [Privacy e Condizioni d’uso](zelvoit://profile/privacy-main).\n2. Seleziona “Elimina il profilo” e leggi cosa succede.\n3. Conferma la richiesta.\n\nIl profilo sarà eliminato entro 30 giorni. Se cambi idea prima di allora, entra in Zelvo, torna nella stessa sezione e annulla la richiesta.\n\nVuoi solo smettere di usare l’app su questo telefono? Ti basta uscire da Zelvo: il profilo resta attivo."
    },
    "57": {
      title: "Cosa trovo nel Portafoglio?",
      content:
        "Tutto quello che hai aggiunto: metodi di pagamento, bonus, sconti e iniziative e, se per te sono disponibili, i tuoi documenti. Seleziona una carta per vederne i dettagli.\n\nManca qualcosa? Controlla la connessione, poi chiudi e riapri l’app. Se cambi telefono, ritrovi metodi di pagamento e iniziative, perché sono legati al tuo profilo. I documenti, invece, vanno aggiunti di nuovo."
    },
    "58": {
      title: "Cosa sono i bonus e le iniziative su Zelvo?",
      content:
        "Sono agevolazioni messe a disposizione dagli enti pubblici: sconti, rimborsi o una somma da spendere. Su Zelvo puoi richiederle, vedere quanto ti resta e controllare le operazioni.\n\nOgni iniziativa ha i suoi requisiti, le sue regole e una scadenza: li trovi nella sua scheda, prima di aderire."
    },
    "59": {
      title: "Come richiedo un bonus o aderisco a un’iniziativa?",
      content:
        "1. Apri la scheda del servizio che la offre: la trovi nella sezione [Servizi](zelvoit://main/services), oppure dal messaggio con cui l’ente te la propone.\n2. Leggi i requisiti e le condizioni.\n3. Avvia la richiesta e rispondi alle domande.\n4. Attendi l’esito: lo vedi subito oppure ricevi un messaggio su Zelvo."
    },
    "60": {
      title: "Ho aderito a un’iniziativa: cosa devo fare adesso?",
      content:
        "Aprila dal [Portafoglio](zelvoit://main/wallet) e controlla se c’è qualcosa da configurare:\n\n- se prevede **rimborsi**, indica l’IBAN su cui riceverli e i metodi di pagamento con cui farai gli acquisti;\n- se prevede **sconti**, puoi usarla subito: scegli come autorizzare i pagamenti.\n\nFinché la configurazione non è completa, vedi un avviso con quello che manca."
    },
    "61": {
      title: "Dove e per cosa posso spendere il bonus?",
      content:
        "Lo decide l’ente che lo offre. Per saperlo:\n\n1. apri l’iniziativa dal [Portafoglio](zelvoit://main/wallet);\n2. seleziona l’icona delle informazioni in alto;\n3. leggi le regole, le date entro cui puoi spenderlo e la percentuale riconosciuta.\n\nSe non ti è chiaro se un acquisto è compreso, chiedi all’ente prima di farlo."
    },
    "62": {
      title: "I dati usati per verificare i requisiti sono sbagliati: cosa faccio?",
      content:
        "Zelvo non può modificarli: arrivano dagli enti che li gestiscono. Ad esempio, la residenza risulta al tuo Comune.\n\n1. Rileggi i requisiti nella scheda dell’iniziativa e individua quello che non risulta.\n2. Chiedi all’ente che gestisce quel dato di correggerlo.\n3. Quando è aggiornato, invia di nuovo la richiesta, se le iscrizioni sono ancora aperte.\n\nNelle dichiarazioni che fai tu, inserisci sempre dati veri e aggiornati."
    },
    "63": {
      title: "Come uso il bonus in negozio?",
      content:
        "Apri l’iniziativa dal [Portafoglio](zelvoit://main/wallet). Se prevede uno sconto, scegli di autorizzare un pagamento e poi:\n\n- inquadra il codice QR che ti mostra l’esercente, controlla l’importo e conferma;\n- oppure crea un codice a barre e fallo leggere alla cassa prima che scada.\n\nSe prevede un rimborso, paga normalmente con uno dei metodi che hai associato: riceverai il rimborso in seguito."
    },
    "64": {
      title: "Dove vedo quanto mi resta e le operazioni fatte?",
      content:
        "Apri l’iniziativa dal [Portafoglio](zelvoit://main/wallet): in alto trovi l’importo disponibile, sotto le ultime operazioni. Seleziona un’operazione per leggerne i dettagli, oppure “Vedi tutte” per l’elenco completo.\n\nAccanto al saldo c’è la data dell’ultimo aggiornamento: gli acquisti più recenti potrebbero non essere ancora compresi."
    },
    "65": {
      title: "Perché non vedo un acquisto tra le operazioni?",
      content:
        "Controlla che:\n\n- siano passati alcuni giorni: l’acquisto potrebbe non essere ancora stato registrato;\n- tu abbia pagato con un **metodo associato** all’iniziativa, e che fosse già attivo in quel momento;\n- l’acquisto rispetti le **regole** dell’iniziativa.\n\nSe è tutto a posto ma l’acquisto non compare, conserva lo scontrino e apri una richiesta all’assistenza."
    },
    "66": {
      title: "Dove trovo i bonus e le iniziative che ho attivato?",
      content:
        "Nel [Portafoglio](zelvoit://main/wallet), insieme ai metodi di pagamento. Selezionane uno per vedere saldo, scadenza e operazioni.\n\nSe hai appena inviato la richiesta, comparirà quando sarà accettata. Un metodo di pagamento può essere associato a più iniziative: quelle compatibili le trovi nella sua scheda."
    },
    "67": {
      title: "Chi mette a disposizione i bonus?",
      content:
        "Gli enti pubblici, non Zelvo. È l’ente a decidere chi può riceverli, quanto valgono e come si usano, e a valutare le richieste.\n\nIl suo nome è indicato nella scheda dell’iniziativa: se hai dubbi sui requisiti o sull’esito, contattalo. Se invece hai un problema con l’app, scrivi alla nostra assistenza."
    },
    "68": {
      title: "Come ottengo la Deviv Orovuro Zurezirav?",
      content:
        "È la carta che offre sconti e opportunità a chi ha **dai 18 ai 35 anni**, per i cittadini italiani ed europei residenti in Italia.\n\n1. Nel [Portafoglio](zelvoit://main/wallet), scegli di aggiungere un elemento e seleziona la carta.\n2. Leggi le condizioni e attivala.\n\nQuando è attiva, la trovi nel Portafoglio. Se l’attivazione richiede più tempo, ti avvisiamo con un messaggio."
    },
    "69": {
      title: "Come faccio a sapere se ho i requisiti?",
      content:
        "Li leggi prima di inviare la richiesta. Possono riguardare, ad esempio, l’ISEE, la residenza o la data di nascita: alcuni vengono verificati con gli enti che hanno già i tuoi dati, altri li dichiari tu. Per le agevolazioni fiscali puoi consultare anche le guide dell’[Agenzia delle Entrate](https://www.agenziaentrate.gov.it).\n\nSe un requisito non risulta, te lo diciamo subito e la richiesta non parte. Se pensi che sia un errore, contatta l’ente che offre l’iniziativa."
    },
    "70": {
      title: "Chi può richiedere la Ruruz edeva Vodidiz?",
      content:
        "Puoi richiederla per uno o più anni. Per ogni anno che selezioni:\n\n- il tuo ISEE non deve superare i 15.000 €;\n- la tua residenza deve essere in Italia.\n\nApri la scheda del servizio, scegli gli anni e indica dove risiedevi. Quando le graduatorie saranno definitive, riceverai un messaggio su Zelvo."
    },
    "71": {
      title: "Cosa sono le autodichiarazioni?",
      content:
        "Sono informazioni che dichiari tu, sotto la tua responsabilità, senza allegare documenti: lo prevede il [DPR 445 del 2000]({{selfDeclarationsUrl}}). Alcune iniziative te le chiedono durante la richiesta.\n\nRispondi solo se sei sicuro e se i dati sono aggiornati. Accanto alle domande trovi il riferimento di legge da consultare. Se hai un dubbio, interrompi la richiesta e chiedi all’ente: potrai riprenderla finché le iscrizioni sono aperte."
    },
    "72": {
      title: "Quanto devo aspettare per conoscere l’esito della richiesta?",
      content:
        "Dipende dall’iniziativa: a volte l’esito è immediato, altre volte l’ente deve valutare la domanda o pubblicare una graduatoria.\n\nNon serve inviare di nuovo la richiesta. Quando c’è una novità ricevi un messaggio su Zelvo: tieni attive le notifiche per non perderlo. Per conoscere i tempi, contatta l’ente."
    },
    "73": {
      title: "Quale IBAN posso usare per i rimborsi?",
      content:
        "Quello di un conto **intestato a te**. Lo inserisci durante la configurazione dell’iniziativa e puoi riutilizzarlo per le altre.\n\nPer cambiarlo, apri l’iniziativa dal [Portafoglio](zelvoit://main/wallet) e, nelle sue impostazioni, seleziona l’IBAN per l’accredito. Controllalo bene: con un IBAN sbagliato il rimborso non arriva."
    },
    "74": {
      title: "Perché non vedo il bonus che sto cercando?",
      content:
        "In questo elenco trovi i bonus che si richiedono da qui; per quelli “in arrivo” serve una versione più recente di Zelvo. Prova così:\n\n1. aggiorna Zelvo all’ultima versione: quelli più recenti potrebbero richiederla;\n2. cerca l’ente che lo offre nella sezione [Servizi](zelvoit://main/services): alcune iniziative si attivano dalla scheda del servizio;\n3. controlla sul sito dell’ente se il bonus si richiede in un altro modo o se le iscrizioni sono chiuse."
    },
    "75": {
      title: "Quali metodi di pagamento posso associare a un’iniziativa?",
      content:
        "Le carte che hai salvato nel [Portafoglio](zelvoit://main/wallet) e che sono compatibili: le vedi durante la configurazione. Puoi associarne più di una e cambiarle quando vuoi.\n\nSe lo stato è “In attivazione”, attendi: gli acquisti contano solo da quando il metodo è attivo. Se la tua carta non c’è, aggiungila prima al Portafoglio."
    },
    "76": {
      title: "Non ho ricevuto un rimborso: cosa posso fare?",
      content:
        "1. Apri l’iniziativa dal [Portafoglio](zelvoit://main/wallet) e cerca il rimborso tra le operazioni.\n2. Se risulta **eseguito**, controlla il conto dell’IBAN indicato: l’accredito può richiedere qualche giorno.\n3. Se risulta **fallito**, controlla l’IBAN e inseriscine uno valido intestato a te.\n4. Se **non lo trovi**, l’importo potrebbe essere ancora in attesa: lo vedi alla voce “Da rimborsare”."
    },
    "77": {
      title: "Posso rinunciare a un’iniziativa?",
      content:
        "Sì, ma **non potrai aderire un’altra volta**. Gli eventuali rimborsi che ti spettano non vanno persi.\n\n1. Apri l’iniziativa dal [Portafoglio](zelvoit://main/wallet).\n2. Seleziona l’icona delle informazioni in alto, poi scegli di rimuoverla.\n3. Leggi cosa comporta e conferma.\n\nL’iniziativa sparirà dal Portafoglio entro 48 ore."
    },
    "78": {
      title: "Dove trovo le ricevute dei miei pagamenti?",
      content:
        "Nella sezione Pagamenti, sotto “Ricevute Tallix”. Selezionane una per vedere i dettagli e ottenere il PDF da salvare o condividere. Se non vedi la sezione Pagamenti, trovi le tue operazioni in fondo al Portafoglio.\n\nCi sono anche gli avvisi che hai pagato fuori da Zelvo, presso i canali abilitati a Tallix. Per i pagamenti meno recenti, scorri l’elenco fino in fondo e mostra i precedenti."
    },
    "79": {
      title: "Perché non posso pagare con un metodo che ho salvato?",
      content:
        "Apri il metodo dal [Portafoglio](zelvoit://main/wallet) e controlla che:\n\n- non sia **scaduto**;\n- l’opzione **“Pagamenti in app”** sia attiva.\n\nSe è tutto a posto, il metodo potrebbe non essere compatibile con quell’importo, oppure la banca potrebbe aver rifiutato il pagamento: ad esempio, per un limite di spesa. Prova con un altro metodo o contatta la tua banca."
    },
    "80": {
      title: "La mia carta è scaduta: cosa devo fare?",
      content:
        "Con una carta scaduta non puoi più pagare in app. Quando ricevi quella nuova:\n\n1. apri la vecchia carta dal [Portafoglio](zelvoit://main/wallet) e rimuovila;\n2. aggiungi la nuova come metodo di pagamento;\n3. se la usavi per un’iniziativa, associa anche lì la nuova carta."
    },
    "81": {
      title: "È sicuro salvare la mia carta su Zelvo?",
      content:
        "Sì. I dati della carta sono custoditi dalla piattaforma dei pagamenti Tallix, non sul tuo telefono: nell’app vedi solo le ultime cifre. Nessun pagamento parte senza la tua conferma.\n\nPer verificare la carta potremmo trattenere temporaneamente 0,02 €, che ti verranno restituiti. Non condividere mai i dati della carta via email, telefono o messaggio: Zelvo non te li chiederà."
    }
  }
} as const;
