/**
 * Holds the Italian wording for the wallet: payment method lists, the flows that add, save or
 * remove a method, their outcomes and errors, and screen reader labels. It is plain nested data,
 * and `as const` makes it deeply readonly and gives each string its literal type, so renaming a
 * key or editing a text also changes the exported type. Names in double braces are slots filled at
 * display time and must stay spelled as they are: with current 2 and length 5, the PagoBANCOMAT
 * label reads "Carta PagoBANCOMAT 2 di 5". Some sentences are split across numbered keys, so their
 * trailing spaces and apostrophes matter when the pieces are joined.
 */
export const wallet = {
  wallet: "Portafoglio",
  refreshWallet: "Aggiorna il Portafoglio",
  featured: "In evidenza",
  contextualHelpTitle: "Come funzionano i pagamenti",
  contextualHelpContent:
    "**Nel Portafoglio trovi i tuoi metodi di pagamento, i bonus e le iniziative.**  \nPer pagare un avviso Tallix, inquadra il suo codice QR, carica una foto o un PDF, oppure digita i dati. Se in basso vedi la sezione “Pagamenti”, comincia da lì.  \n\nSe salvi una carta, PayPal o BANCOMAT Pay, la prossima volta non dovrai inserire di nuovo i dati. Per rimuovere un metodo salvato, selezionalo e scegli “Elimina questo metodo”.",
  creditcards: "Carte di credito",
  paymentMethods: "Metodi di pagamento",
  paymentMethod: "Metodo di pagamento",
  paymentMethodDesc: "Carte di credito, debito o prepagate, PayPal e altri",
  walletLoadMessage: "Caricamento del Portafoglio in corso...",
  walletLoadFailure: "Non siamo riusciti a caricare il Portafoglio. Riprova.",
  transactionsLoadMessage: "Caricamento delle operazioni in corso...",
  transactionsLoadFailure: "Non siamo riusciti a caricare le operazioni. Riprova.",
  transactionsLoadMore: "Carica precedenti",
  transacionsLoadingMore: "Caricamento delle precedenti...",
  transactionsShow: "Mostra le operazioni",
  add: "Aggiungi",
  transactionDetails: "Dettaglio operazione",
  transactionFullReason: "Causale completa",
  thanks: "Grazie!",
  endPayment: "Concludi il pagamento",
  total: "Totale",
  amount: "Importo",
  payAmount: "Importo da pagare",
  transactionFee: "Costo di transazione",
  why: "Perché?",
  paymentReason: "Causale",
  recipient: "Beneficiario",
  date: "Data",
  time: "Ora",
  psp: "Gestore (PSP)",
  receipt: "Ricevuta",
  seeReceipt: "Vedi la ricevuta",
  transactions: "Operazioni",
  transaction: "Operazione",
  noTransactions: "Non ci sono operazioni",
  noNewTransactions: "Non ci sono nuove operazioni",
  noneTransactions: "Nessuna operazione",
  noTransactionsInWalletHome: "Non hai ancora fatto nessuna operazione.",
  noTransactionsInTransactionsScreen:
    "Non hai ancora fatto operazioni con questo metodo di pagamento.",
  payNotice: "Paga un avviso",
  latestTransactions: "Le tue ultime operazioni",
  creditDebitCards: "Carte di credito e di debito",
  addPaymentMethodTitle: "Aggiungi un metodo",
  continue: "Vai al pagamento",
  backToPayments: "Torna ai pagamenti",
  addCardTitle: "Dati della carta",
  acceptedCards: "Carte accettate",
  openAcceptedCardsPageCTA: "Scopri quali carte sono accettate",
  chooseMethod: "Scegli un metodo di pagamento",
  methodDetails: {
    cobadgeTitle: "Carta di debito",
    cardGeneric: "Carta",
    a11y: {
      credit: {
        hpan: "{{circuit}} che termina con {{spacedHpan}}",
        owner: "intestata a {{fullOwnerName}}"
      },
      paypal: {
        owner: "account: {{email}}"
      },
      bpay: {
        phone: "Numero cellulare: {{phoneNumber}}",
        owner: "intestato a: {{fullOwnerName}}"
      },
      bancomat: {
        bank: "Carta PagoBANCOMAT {{bankName}}",
        owner: "intestata a {{fullOwnerName}}"
      },
      cobadge: {
        bank: "Carta di debito {{bankName}}",
        owner: "intestata a {{fullOwnerName}}"
      }
    },
    expired: "Il metodo è scaduto e non puoi più usarlo per fare pagamenti in app.",
    isSupportedBanner: {
      title: "Vuoi pagare in app?",
      content: "Scopri quali sono i metodi che puoi aggiungere al tuo portafoglio.",
      cta: "Scopri di più"
    },
    error: {
      title: "Si è verificato un errore",
      subtitle: "Riprova o contatta l'assistenza",
      primaryButton: "Chiudi",
      secondaryButton: "Riprova"
    }
  },
  favourite: {
    setFavoriteTitle: "Usa come preferito",
    setFavoriteSubtitle:
      "Quando paghi in app, Zelvo ti proporrà in automatico questo metodo di pagamento"
  },
  incoming: {
    title: "In arrivo",
    message: "Una prossima versione di Zelvo renderà disponibile anche questo metodo di pagamento"
  },
  creditCard: {
    onboardingAttempts: {
      title: "Tentativi di aggiunta di un metodo",
      emptyTitle: "Nessun tentativo di aggiunta di un metodo",
      emptyBody:
        "Zelvo non ha memorizzato tentativi di aggiunta di un metodo di pagamento. Qui troverai i tentativi più recenti",
      lastAttemptsTitle: "Ultimi tentativi",
      success: "Aggiunto",
      failure: "Fallito",
      dateTime: "Data e ora",
      detailTitle: "Dettaglio",
      help: "Se hai avuto un problema nell’aggiungere questo metodo di pagamento, scrivici per avere maggiori informazioni"
    },
    validUntil: "Valida fino al {{expDate}}"
  },
  searchAbi: {
    header: "Aggiungi {{methodName}}",
    bancomat: {
      title: "Cerca le tue carte PagoBANCOMAT",
      description: {
        text1:
          "Se aggiungi PagoBANCOMAT al tuo Portafoglio, potrai aderire alle iniziative disponibili su Zelvo.\nProseguendo accetti l’",
        text2: "informativa privacy.",
        text3:
          "Se preferisci, puoi scegliere la banca presso cui hai una carta PagoBANCOMAT attiva ",
        text4: "cercandola tra quelle disponibili"
      }
    },
    bpay: {
      title: "Paga su Zelvo con BANCOMAT Pay",
      description: {
        text1:
          "Aggiungi il tuo account BANCOMAT Pay per pagare più facilmente gli avvisi Tallix e aderire alle iniziative disponibili su Zelvo.\nProseguendo accetti l’",
        text2: "informativa privacy.",
        text3:
          "Scegli “Continua” per cercare gli account intestati a te. In alternativa, cerca la banca presso cui hai un account BANCOMAT Pay attivo ",
        text4: "tra quelle disponibili."
      }
    },
    cobadge: {
      title: "Cerca le tue carte con circuito internazionale",
      description: {
        text1:
          "Se aggiungi al tuo Portafoglio tutte le carte Maestro, Mastercard, V-Pay e Visa intestate a te, potrai aderire alle iniziative disponibili su Zelvo.",
        text3: "Per maggiori informazioni, leggi l’",
        text4: "informativa privacy."
      }
    },
    bankName: "Nome della banca",
    noName: "Nome non disponibile",
    loading: "Caricamento della lista delle banche..."
  },
  accessibility: {
    sectionCardLabel: "Aggiorna i metodi di pagamento",
    sectionCardHint: "Aggiorna la lista dei metodi di pagamento",
    folded: {
      creditCard: "Carta {{brand}}, il numero della carta finisce con {{blurredNumber}}",
      bancomat: "BANCOMAT {{bankName}}",
      coBadge: "Carta {{brand}}, {{bankName}}",
      bancomatPay: "BANCOMATPay {{bankName}}",
      cta: "Vedi i dettagli del metodo",
      bankNotAvailable: "nome banca non disponibile"
    },
    addElement: "Aggiungi un elemento al Portafoglio",
    cardsPreview: "Anteprima delle tue carte",
    cardHolder: "Titolare della carta"
  },
  onboarding: {
    generalError: "Si è verificato un errore. Riprova tra qualche minuto.",
    paymentMethodsList: {
      header: {
        title: "Aggiungi un metodo",
        subtitle:
          "Il metodo verrà salvato e potrai usarlo per pagare in app o per aderire alle iniziative compatibili."
      }
    },
    bancomat: {
      headerTitle: "Aggiungi carta PagoBANCOMAT",
      koTimeout: {
        title: "Non riusciamo a recuperare le tue carte",
        body: "Riprova"
      },
      koNotFound: {
        title: "Non abbiamo trovato nessuna carta PagoBANCOMAT",
        body: "Non risultano carte PagoBANCOMAT intestate a te: contatta la tua banca per maggiori informazioni."
      },
      add: {
        title: "Carta PagoBANCOMAT",
        label: "Carta PagoBANCOMAT {{current}} di {{length}}",
        screenTitle: "Vuoi aggiungere questa carta?",
        bodySingular: "Abbiamo trovato una carta PagoBANCOMAT intestata a te.",
        bodyPlural: "Abbiamo trovato {{number}} carte PagoBANCOMAT intestate a te.",
        loading: "Stiamo aggiungendo la tua carta PagoBANCOMAT\n\nAttendi qualche secondo",
        warning:
          "In alcuni casi i dati mostrati possono essere diversi da quelli stampati sulla carta. Se hai dubbi, contatta la tua banca.",
        blocked:
          "Questa carta risulta bloccata: non puoi usarla per aderire alle iniziative disponibili su Zelvo. Contatta la tua banca."
      }
    },
    bPay: {
      headerTitle: "Aggiungi BANCOMAT Pay",
      loadingSearch: "Stiamo recuperando i dati del tuo BANCOMAT Pay\n\nAttendi qualche secondo",
      add: {
        label: "Account BANCOMAT Pay {{current}} di {{length}}",
        screenTitle: "Vuoi aggiungere questo account?"
      },
      loadingAdd: "Stiamo aggiungendo il tuo BANCOMAT Pay\n\nAttendi qualche secondo",
      koTimeout: {
        title: "Non riusciamo a recuperare i tuoi dati",
        body: "Riprova"
      },
      koNotFound: {
        title: "Non abbiamo trovato nessun BANCOMAT Pay attivo",
        body: "Contatta la tua banca per attivare BANCOMAT Pay!"
      }
    },
    paypal: {
      name: "PayPal",
      headerTitle: "Aggiungi PayPal",
      emailNotAvailable: "non disponibile",
      start: {
        title: "Paga su Zelvo con PayPal",
        body: "Aggiungi il tuo account PayPal e paga più facilmente gli avvisi Tallix: puoi usare anche il tuo conto corrente!"
      },
      updatePsp: {
        headerTitle: "Seleziona un gestore",
        title: "Con quale gestore vuoi pagare?",
        body: "Ogni gestore applica un costo di transazione.\nIn questa lista trovi tutti i gestori compatibili con il tuo metodo, anche se non sei loro cliente.",
        leftColumnTitle: "Gestore",
        rightColumnTitle: "Costo Transazione (€)"
      },
      selectPsp: {
        title: "Con quale gestore vuoi usare PayPal?",
        body: "Con Tallix puoi scegliere il gestore più conveniente per te: potrai cambiarlo a ogni pagamento, in base al costo di transazione proposto.",
        link: "Cos’è un gestore?",
        leftColumnTitle: "Gestore",
        rightColumnTitle: "Info e costi",
        infoBottomSheet: {
          title: "Chi è {{pspName}}?",
          ctaTitle: "Ho capito",
          row1Description:
            "È un Prestatore di Servizi di Pagamento (PSP) che può gestire le tue transazioni tramite PayPal.",
          row2Description1: "Quando paghi un avviso, potrà applicare un costo massimo fino a ",
          row2Description2: ". Vedrai l'importo esatto prima della conferma.",
          row3Description1:
            "Si applicano i Termini e condizioni d’uso e l’Informativa Privacy di {{psp}}"
        },
        whatIsPspBottomSheet: {
          title: "Cos’è un gestore?",
          body: "Un gestore, o Prestatore di Servizi di Pagamento (PSP), è una banca o un’altra azienda autorizzata a trasferire il denaro dal tuo PayPal all’ente che devi pagare.\nPuoi scegliere quello che preferisci, anche se non sei suo cliente, e cambiarlo a ogni pagamento."
        }
      },
      paypalAlreadyAdded: {
        alert: {
          title: "Hai già un account PayPal nel tuo Portafoglio",
          message: "Se prosegui, il nuovo account sostituirà quello attuale."
        }
      },
      onBoardingCompleted: {
        title: "È tutto pronto!",
        body: "Ora dai un’occhiata alle impostazioni del tuo nuovo metodo.",
        primaryButton: "Continua"
      },
      onBoardingCompletedWhilePayment: {
        title: "È tutto pronto!",
        body: "Ora puoi continuare con il pagamento.",
        primaryButton: "Continua"
      },
      paymentCheckout: {
        transactionCost: "Costo di transazione",
        pspHandler: "Gestita da {{pspName}}",
        privacyDisclaimer: "Prima di pagare, leggi",
        privacyTerms: "l’Informativa Privacy del gestore"
      }
    },
    coBadge: {
      headerTitle: "Aggiungi circuito internazionale",
      start: {
        loading: "Stiamo caricando le impostazioni\n\nAttendi qualche secondo",
        koDisabled: {
          title: "La tua banca non offre ancora questa funzionalità",
          body: "Stiamo lavorando per permetterti di aggiungere presto la tua carta con circuito internazionale."
        },
        koUnavailable: {
          title: "Non riusciamo a contattare la tua banca",
          body: "Stiamo lavorando per risolvere il problema."
        }
      },
      search: {
        loading: "Stiamo recuperando la lista delle tue carte\n\nAttendi qualche secondo",
        koTimeout: {
          title: "Non riusciamo a recuperare le tue carte",
          body: "Riprova"
        },
        koNotFound: {
          title: "Non abbiamo trovato nessuna carta tra le banche aderenti al servizio",
          body: "Non risultano carte con circuito internazionale intestate a te: contatta la tua banca per maggiori informazioni."
        },
        koSingleBankNotFound: {
          title: "Non abbiamo trovato nessuna carta su questa banca",
          body: "Non risultano carte con circuito internazionale intestate a te. Se vuoi, Zelvo può cercare tra tutte le banche aderenti."
        },
        koServiceError: {
          title: "Non riusciamo a recuperare le tue carte",
          body: "Riprova più tardi."
        }
      },
      add: {
        screenTitle: "Vuoi aggiungere questa carta?",
        label: "Carta con circuito internazionale {{current}} di {{length}}",
        blocked:
          "Questa carta risulta bloccata e pertanto non può essere attivata per aderire alle iniziative disponibili su Zelvo. Contatta la tua banca.",
        warning1:
          "In alcuni casi, i dati mostrati possono essere diversi da quelli stampati sulla carta fisica: ",
        warning2: "se hai dubbi, contatta la tua banca.",
        loading:
          "Stiamo aggiungendo la tua carta con circuito internazionale\n\nAttendi qualche secondo"
      },
      chooseType: {
        title: "La tua carta ti permette di acquistare online?",
        description:
          "Ci serve per riconoscere meglio la tua carta e aiutarti ad aggiungerla al Portafoglio.",
        path: {
          enabled: {
            title: "Sì, è abilitata agli acquisti online",
            description:
              "Verificheremo i dati della carta con la tua banca, di solito con un SMS o una notifica push"
          },
          disabled: {
            title: "No, la uso solo nei negozi",
            description: "Cercheremo tutte le carte intestate a te presso le banche aderenti"
          },
          unknown: {
            title: "Non lo so",
            description: "Cercheremo tutte le carte intestate a te presso le banche aderenti"
          }
        }
      }
    },
    outcome: {
      SUCCESS: {
        title: "Il metodo è stato aggiunto",
        subtitle: "",
        primaryAction: "Vedi dettagli",
        secondaryAction: "Continua"
      },
      GENERIC_ERROR: {
        title: "Si è verificato un errore imprevisto",
        subtitle: "Riprova o contatta l'assistenza",
        primaryAction: "Chiudi"
      },
      AUTH_ERROR: {
        title: "Autorizzazione negata",
        subtitle:
          "Controlla di aver seguito correttamente le istruzioni della tua banca o app di pagamento.",
        primaryAction: "Chiudi",
        secondaryAction: "Scopri di più",
        bottomSheet: {
          title: "Cosa fare se il salvataggio non va a buon fine?",
          description:
            "**Carta di debito o credito**\n\nContatta la tua banca e controlla le cause più frequenti:\n\n1. la carta non è abilitata agli acquisti online\n2. non hai attivato il servizio di sicurezza 3DS, quello che ti chiede di confermare gli acquisti\n3. la carta è sospesa o bloccata\n4. hai messo in pausa la carta dall’app della banca\n\n**Altri metodi**\n\nChiedi il motivo del rifiuto all’assistenza del metodo che vuoi aggiungere, per esempio a quella di PayPal."
        }
      },
      TIMEOUT: {
        title: "La sessione è scaduta",
        subtitle:
          "Per la tua sicurezza, hai a disposizione un tempo limitato per completare l’operazione.",
        primaryAction: "Chiudi"
      },
      CANCELED_BY_USER: {
        title: "L'operazione è stata annullata",
        subtitle: "",
        primaryAction: "Chiudi"
      },
      INVALID_SESSION: {
        title: "Si è verificato un errore imprevisto",
        subtitle: "Riprova o contatta l'assistenza",
        primaryAction: "Chiudi"
      },
      ALREADY_ONBOARDED: {
        title: "Hai già aggiunto questo metodo",
        subtitle: "",
        primaryAction: "Chiudi"
      },
      BPAY_NOT_FOUND: {
        title: "Non abbiamo trovato alcun BANCOMAT Pay attivo",
        subtitle: "Contatta la tua Banca per attivare il servizio.",
        primaryAction: "Chiudi"
      }
    }
  },
  alert: {
    supportedCardPageLinkError:
      "Si è verificato un errore nell’apertura della pagina delle carte accettate.",
    msgErrorUpdateApp:
      "Non siamo riusciti ad aprire lo store. Cerca Zelvo nello store del tuo dispositivo e aggiorna l’app da lì.",
    titleTallixUpdateApp: "Aggiornamento richiesto",
    messageTallixUpdateApp:
      "Per continuare a usare il Portafoglio, aggiorna l’app all’ultima versione.",
    btnUpdateApp: "Aggiorna l'app Zelvo",
    favorite:
      "Per modificare quest'opzione, seleziona un altro metodo dal tuo Portafoglio e impostalo come preferito.",
    amex: "Sulle carte American Express il codice di sicurezza ha 4 cifre."
  },
  delete: {
    ios: {
      confirm: "Rimuovi metodo"
    },
    android: {
      confirm: "Rimuovi"
    },
    successful: "Metodo rimosso!",
    failed: "Impossibile rimuovere il metodo dal tuo Portafoglio"
  },
  newPaymentMethod: {
    add: "Aggiungi",
    show: "mostra",
    refresh: "aggiorna",
    addButton: "Aggiungi metodo",
    addDescription: "Salva un metodo di pagamento: la prossima volta pagherai più in fretta.",
    walletAlert: "Per continuare, aggiungi un metodo di pagamento al tuo Portafoglio.",
    successful: "Carta aggiunta!",
    failed: "Impossibile aggiungere la carta",
    failedCardAlreadyExists: "La carta che stai inserendo è già presente",
    contextualHelpTitle: "Come aggiungere un metodo di pagamento",
    contextualHelpContent:
      "**Scegli il tipo di metodo che vuoi salvare e segui le istruzioni.**  \nPer una carta ti chiediamo i dati stampati sopra. Per PayPal scegli un gestore e accedi al tuo account. Per BANCOMAT Pay cerchiamo noi gli account intestati a te.  \n\nVedi solo i metodi che puoi aggiungere in questo momento: se ne manca uno, riprova più avanti. Se la banca rifiuta la tua carta, chiedile se è abilitata agli acquisti online.  \n\nCerchi una carta che non si è aggiunta? La trovi tra i [tentativi di aggiunta](zelvoit://wallet/card-onboarding-attempts): da lì puoi anche scriverci."
  },
  textMsg: {
    title: "Codice via SMS",
    header: "Inserisci il codice",
    info: "La tua banca ti ha inviato un codice via SMS: inseriscilo qui per confermare l’operazione."
  },
  saveCard: {
    contextualHelpTitle: "Salva una carta su Zelvo",
    contextualHelpContent:
      "**Scrivi i dati come li leggi sulla carta e ricontrollali prima di salvarla.**  \nIl nome del titolare va senza lettere accentate né simboli. Il codice di sicurezza è di solito sul retro e ha 3 cifre; su alcune carte ne ha 4 ed è sul fronte. Se nel riepilogo trovi un errore, torna indietro e correggilo.  \n\nPoi la tua banca potrebbe chiederti di confermare. Per la verifica tratteniamo 0,02 €, che ti restituiremo al più presto.",
    header: "Salva la carta",
    title: "È tutto corretto?",
    subtitle:
      "Se aggiungi la carta al tuo Portafoglio, potrai fare pagamenti in app e aderire alle iniziative disponibili su Zelvo.",
    infoTitle: "Usa come preferito",
    info: "Quando paghi in app, Zelvo ti proporrà in automatico questo metodo di pagamento",
    notice:
      "Per verificare la tua carta, tratteniamo temporaneamente € 0,02. Non preoccuparti: ti restituiremo l'importo al più presto.",
    temporaryError: "Si è verificato un errore nel salvataggio di questa carta",
    temporarySubError:
      "Non abbiamo ricevuto risposta dai sistemi di sicurezza. Ci scusiamo per il disagio.",
    loadWalletsErrorTitle: "I sistemi stanno impiegando più tempo del previsto",
    loadWalletsErrorBody:
      "Non abbiamo ricevuto risposta dai sistemi di sicurezza, ma la tua carta potrebbe essere stata aggiunta. Aggiorna il Portafoglio prima di riprovare.",
    loadingAlert: "Sto verificando i dati della tua carta..."
  },
  challenge3ds: {
    header: "Autorizza il pagamento",
    description:
      "La banca che ha emesso la carta ha bisogno della tua conferma. In caso di problemi, contatta la tua banca."
  },
  saveCardInPayment: {
    header: "Paga con questa carta",
    title: "È tutto corretto?",
    save: "Paga con questa carta"
  },
  methods: {
    comingSoon: "in arrivo",
    newCome: "Novità",
    card: {
      name: "Carta di credito, debito o prepagata",
      shortName: "Carta",
      description: "La carta che usi per pagare nei negozi e online",
      tallixCapability: {
        title: "Pagamenti in app",
        description: "Paga gli avvisi che hanno il logo Tallix",
        active: "Attivo",
        arriving: "In arrivo",
        incompatible: "Non compatibile",
        bottomSheetTitle: "Perché non posso pagare in app?",
        bottomSheetBody: "Questo metodo non è abilitato a effettuare pagamenti online.",
        bottomSheetCTA: "Scopri i metodi supportati",
        operationCompleted: "Operazione completata!",
        operationError: "Operazione non riuscita"
      }
    },
    bonus: {
      name: "Sconti, bonus e altre iniziative",
      description: "Iniziative pubbliche a sostegno dell’economia o servizi legati ai pagamenti"
    },
    digital: {
      name: "Pagamenti digitali",
      description: "Paga con l’app collegata alla tua carta o al tuo conto"
    },
    pagobancomat: {
      name: "Carta PagoBANCOMAT",
      description: "La carta che usi per prelevare e per pagare nei negozi"
    },
    bank: {
      name: "Conto corrente"
    },
    bancomatPay: {
      name: "BANCOMAT Pay",
      description: "Paga con la carta o il conto corrente collegato"
    },
    postepayApp: {
      name: "App Postepay",
      description: "Paga con l’app Postepay"
    },
    postepay: {
      name: "Postepay",
      description: "Paga con la tua carta Postepay"
    },
    paypal: {
      name: "PayPal",
      description: "Paga con la carta o il conto corrente collegato"
    },
    bancomat: {
      name: "PagoBANCOMAT"
    },
    cobadge: {
      name: "circuito internazionale"
    },
    notImplemented: "Non ancora disponibile"
  },
  dummyCard: {
    labels: {
      holder: {
        label: "Titolare della carta",
        description: {
          base: "Segui l’ordine riportato sulla carta",
          error: "Non usare lettere accentate o simboli"
        }
      },
      pan: "Numero della carta",
      expirationDate: "Data di scadenza",
      securityCode: "Codice di sicurezza",
      securityCode4D: "CID (4 cifre)"
    },
    values: {
      holder: "Mario Rossi",
      pan: "0000 0000 0000 0000",
      expirationDate: "mm/aa",
      securityCode: "•••",
      securityCode4D: "••••"
    },
    accessibility: {
      holder: {
        base: "Titolare della carta, segui l’ordine riportato sulla carta",
        error: "Titolare della carta, non usare lettere accentate o simboli"
      },
      pan: {
        base: "Numero carta",
        error: "Numero carta. Per favore, inserisci almeno {{minLength}} cifre"
      },
      expirationDate: {
        base: "Data di scadenza, 2 cifre per il mese, 2 per l’anno",
        error:
          "Data di scadenza, 2 cifre per il mese, 2 per l’anno. Per favore, inserisci una data valida"
      },
      securityCode: {
        "3D": {
          base: "Codice di sicurezza, 3 cifre",
          error: "Codice di sicurezza. Per favore, inserisci 3 cifre"
        },
        "4D": {
          base: "CID, 4 cifre",
          error: "CID. Per favore, inserisci 4 cifre"
        }
      },
      button: {
        fieldError: "Per continuare per favore correggi il campo {{field}}",
        missingFields: "Per continuare, compila tutti i campi"
      }
    }
  },
  missingDataText: {
    body: "Mancano alcuni dati di questo metodo di pagamento. Aggiungili per continuare a usarlo.",
    cta: "Aggiungi i dati"
  },
  bancomat: {
    details: {
      debit: {
        title: "La tua carta ha più di un logo?",
        body: "Se sulla tua carta PagoBANCOMAT ci sono altri circuiti internazionali, puoi aggiungerli cercando tutte le carte di debito (o di credito) intestate a te.",
        addCta: "Aggiungi il secondo circuito"
      }
    }
  },
  cobadge: {
    details: {
      card: {
        validUntil: "Valida fino al {{expiryDate}}"
      }
    }
  },
  newRemove: {
    title: "Rimuovere il metodo dal Portafoglio?",
    body: "Se presente, verrà anche rimosso dalle iniziative a cui è stato abilitato.",
    warningCapability: "Se elimini questo metodo, non potrai più usarlo per pagare in app."
  },
  capability: {
    title: "Iniziative disponibili"
  },
  abortWebView: {
    title: "Vuoi uscire dall'operazione in corso?",
    confirm: "Sì, esci",
    cancel: "Continua ad aggiungere",
    success: "L’operazione è stata annullata"
  }
} as const;
