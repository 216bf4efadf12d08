/**
 * Holds the Italian wording for paying a notice, from scanning or typing its codes through
 * choosing a method and a provider to the confirmation, the result and the later transaction
 * details. It is a constant tree of strings with no logic: callers pick a leaf by key path and
 * fill in its placeholders. Result texts sit in several parallel groups, namely payment.failure,
 * payment.outcome, errors and outcomeMessage, each with its own key style and shape. An outcome
 * therefore has to be looked up in the group its caller uses, and a change of wording often
 * concerns more than one of them.
 */
export const noticePayment = {
  payment: {
    barcodes: {
      choice: {
        title: "Sono stati rilevati più codici. Quale vuoi usare?"
      }
    },
    manual: {
      noticeNumber: {
        title: "Inserisci il codice avviso",
        subtitle: "Ha 18 cifre, lo trovi vicino al codice QR.",
        validationError: "Ha 18 cifre, inizia con 0, 1 o 3.",
        placeholder: "Codice avviso"
      },
      fiscalCode: {
        title: "Inserisci il codice fiscale dell’Ente Creditore",
        subtitle: "Ha 11 cifre, lo trovi vicino al codice QR.",
        validationError: "Inserisci 11 cifre.",
        placeholder: "Codice fiscale Ente Creditore"
      }
    },
    abortDialog: {
      title: "Vuoi interrompere l'operazione?",
      confirm: "Sì, interrompi",
      cancel: "No, torna indietro"
    },
    methodType: {
      fastPayPalPayment: "PayPal pagamento veloce"
    },
    methodSelection: {
      header: "Seleziona un metodo",
      yourMethods: "Salvati",
      otherMethods: "Tutti i metodi",
      latestMethod: "Usato di recente",
      alert: {
        body: "A causa dell’importo elevato, alcuni metodi non sono disponibili.",
        cta: "Ok, ho capito!"
      }
    },
    psp: {
      title: "Scegli chi gestirà il pagamento",
      description: "Ogni gestore propone una commissione.",
      taxDescription: "In questa lista trovi tutti i gestori compatibili,",
      taxDescriptionBold: "anche se non sei loro cliente.",
      defaultName: "Gestore",
      pspTitle: "Gestore",
      pspSortButton: "Ordina",
      featuredReason: "Perché sei già cliente",
      continueButton: "Continua",
      sortBottomSheet: {
        default: "Default",
        amount: "Per importo",
        name: "Per nome"
      }
    },
    failure: {
      PAYMENT_UNAVAILABLE: {
        title: "C’è un problema tecnico con questo avviso"
      },
      PAYMENT_DATA_ERROR: {
        title: "I dati dell’avviso non sono corretti"
      },
      DOMAIN_UNKNOWN: {
        title: "L’Ente Creditore sta avendo problemi nella risposta",
        subtitle: "Riprova più tardi. Se il problema persiste, contatta l’assistenza."
      },
      PAYMENT_ONGOING: {
        title: "C’è già un pagamento in corso, riprova più tardi",
        subtitle: "Se il problema persiste, puoi aprire una segnalazione.",
        atBank: {
          title: "Hai già iniziato a pagare questo avviso",
          subtitle:
            "Se non hai ancora confermato il pagamento, puoi farlo sulla pagina della banca: non pagherai due volte."
        }
      },
      PAYMENT_EXPIRED: {
        title: "L’avviso è scaduto e non è più possibile pagarlo",
        subtitle: "Contatta l’Ente per maggiori informazioni."
      },
      PAYMENT_CANCELED: {
        title: "L’Ente Creditore ha revocato questo avviso",
        subtitle: "Contatta l’Ente per maggiori informazioni."
      },
      PAYMENT_DUPLICATED: {
        title: "Questo avviso è stato già pagato!"
      },
      GENERIC_ERROR: {
        title: "Si è verificato un errore imprevisto",
        subtitle: "Riprova, oppure contatta l’assistenza."
      },
      PAYMENT_UNKNOWN: {
        title: "Non riusciamo a trovare l’avviso",
        subtitle:
          "L’avviso potrebbe essere stato già pagato. Per ricevere assistenza, contatta l’Ente Creditore che lo ha emesso."
      }
    },
    outcome: {
      SUCCESS: {
        title: "Hai pagato {{amount}}",
        subtitle: "La ricevuta è nella sezione Pagamenti.",
        button: "Ok, chiudi",
        banner: {
          title: "Cerchi la ricevuta?",
          content: "Appena è pronta, la trovi nella sezione Pagamenti.",
          action: "Vai ai Pagamenti"
        }
      },
      GENERIC_ERROR: {
        title: "Si è verificato un errore imprevisto",
        subtitle: "Non è stato addebitato alcun importo."
      },
      AUTH_ERROR: {
        title: "Autorizzazione negata",
        subtitle:
          "Non è stato addebitato alcun importo.\nControlla di aver seguito correttamente le istruzioni della tua banca."
      },
      INVALID_DATA: {
        title: "I dati del metodo di pagamento non sono corretti",
        subtitle:
          "Se hai pagato con una carta di debito o credito, assicurati di inserire i dati come riportato sul fronte."
      },
      TIMEOUT: {
        title: "La sessione è scaduta",
        subtitle:
          "Non è stato addebitato alcun importo.\nPer la tua sicurezza, hai a disposizione un tempo limitato per completare l’operazione."
      },
      CIRCUIT_ERROR: {
        title: "Il circuito della carta non è supportato"
      },
      MISSING_FIELDS: {
        title: "Mancano alcuni dati per procedere con il pagamento"
      },
      INVALID_CARD: {
        title: "Il metodo di pagamento è scaduto o non più valido",
        subtitle: "Per maggiori informazioni, contatta la tua banca."
      },
      CANCELED_BY_USER: {
        title: "L’operazione è stata annullata",
        subtitle: "Se vuoi pagare l’avviso, attendi qualche minuto prima di riprovare."
      },
      EXCESSIVE_AMOUNT: {
        title: "Autorizzazione negata",
        subtitle:
          "Non è stato addebitato alcun importo.\nProbabilmente hai sforato i limiti di spesa previsti dalla tua banca."
      },
      INVALID_METHOD: {
        title: "Il metodo di pagamento non è supportato"
      },
      WAITING_CONFIRMATION_EMAIL: {
        title: "Attendi la conferma del pagamento",
        subtitle:
          "Il pagamento non si è ancora concluso: riceverai a breve l’esito all'indirizzo {{email}}. L’operazione può richiedere fino a 15 minuti.",
        defaultSubtitle:
          "Il pagamento non si è ancora concluso: riceverai a breve l’esito via email. L’operazione può richiedere fino a 15 minuti."
      },
      METHOD_NOT_ENABLED: {
        title: "Abilita il metodo per effettuare pagamenti in app",
        subtitle:
          "Prima di riprovare con il pagamento, seleziona il metodo nel tuo Portafoglio e abilita la funzionalità “Pagamenti in app”."
      },
      PAYMENT_METHODS_NOT_AVAILABLE: {
        title: "Vuoi pagare con carta? Aggiungila ora!",
        subtitle:
          "Il metodo verrà salvato nel Portafoglio, così la prossima volta potrai pagare più facilmente.",
        primaryAction: "Aggiungi carta",
        secondaryAction: "Usa altri metodi"
      },
      PAYMENT_REVERSED: {
        title: "Il pagamento non è andato a buon fine",
        subtitle:
          "L’importo autorizzato è stato rimborsato sul tuo metodo di pagamento. Il trasferimento di denaro potrebbe richiedere del tempo.",
        primaryAction: "Scopri di più",
        secondaryAction: "Chiudi"
      },
      PAYPAL_REMOVED_ERROR: {
        title: "Autorizzazione negata",
        subtitle:
          "Potresti avere rimosso Tallix dai pagamenti automatici di PayPal. Elimina il conto PayPal dal tuo Portafoglio, aggiungilo di nuovo e riprova ad effettuare il pagamento."
      },
      IN_APP_BROWSER_CLOSED_BY_USER: {
        title: "Hai interrotto il pagamento",
        subtitle:
          "Verifica l’esito dalla sezione Pagamenti. Se intendi pagare, attendi qualche minuto prima di riprovare."
      }
    },
    support: {
      button: "Contatta l'assistenza",
      supportTitle: "Contatta l'assistenza",
      phone: "Chiama {{phoneNumber}}",
      chat: "Chiedi aiuto in chat",
      additionalDataTitle: "Dati aggiuntivi",
      copyAll: "Copia tutti",
      errorCode: "Codice errore",
      noticeNumber: "Codice avviso",
      entityCode: "Codice Fiscale Ente"
    }
  },
  ConfirmPayment: {
    header: "Riepilogo del pagamento",
    total: "Totale",
    paymentInformations: "Informazioni sul pagamento",
    payWith: "Paga con",
    transactionCosts: "Costi di transazione",
    edit: "Modifica",
    providedBy: "Gestita da",
    pay: "Paga",
    cancelPayment: "Annulla",
    fee: "Costi di transazione",
    identificationMessage: "Conferma l'operazione inserendo il tuo codice di sblocco",
    transactionSuccess: "Pagamento riuscito!",
    transactionFailure: "Il pagamento non è riuscito. Riprova tra qualche minuto.",
    transactionTimeout:
      "Non abbiamo ancora ricevuto l’esito del pagamento. Attendi qualche minuto prima di riprovare.",
    uncertainCosts:
      "I costi di transazione potrebbero ancora cambiare. Riprova tra qualche secondo, oppure scegli un altro metodo.",
    confirmCancelTitle: "Vuoi annullare il pagamento?",
    confirmCancelPayment: "Sì, annulla",
    confirmContinuePayment: "No, continua",
    cancelPaymentSuccess:
      "Il pagamento di questo avviso è stato annullato, potrai pagarlo nuovamente tra qualche minuto",
    leftPaymentCanceled:
      "Il pagamento che avevi iniziato l’ultima volta è stato annullato, potrai riprovare tra qualche minuto",
    accessibility: {
      edit: "seleziona per modificare",
      transactionCosts: "{{cost}}, transazione {{psp}}"
    }
  },
  payWith: {
    noWallets: {
      title: "Non hai ancora un metodo di pagamento",
      text: "Aggiungi un metodo di pagamento per procedere con il pagamento"
    },
    header: "Scegli il metodo di pagamento",
    title: "Paga con",
    text: "Scegli uno dei metodi salvati nel tuo Portafoglio, oppure aggiungine uno nuovo.",
    fetchPspFailure: "Errore temporaneo, riprova",
    noPspsAvailable: "Questo metodo di pagamento non può essere usato",
    contextualHelpTitle: "Come scegliere il metodo di pagamento",
    contextualHelpContent:
      "**Seleziona il metodo con cui vuoi pagare: prima di addebitare l’importo ti chiederemo conferma.**  \nSe il metodo che cerchi è tra i “Metodi disattivati”, attiva l’interruttore accanto al suo nome.  \n\nSe è tra i “Metodi non compatibili”, non puoi usarlo per pagare in app: selezionalo per sapere perché.  \n\nPer pagare con un metodo che non vedi in lista, scegli “Aggiungi metodo”.",
    pickPaymentMethod: {
      title: "Con quale metodo vuoi pagare?",
      description: "{{firstElement}} · {{secondElement}}",
      disabled: {
        title: "Metodi disattivati"
      },
      notAvailable: {
        title: "Metodi non compatibili",
        arriving: {
          bottomSheetTitle: "Perché non posso ancora usare questo metodo?",
          bottomSheetDescription:
            "Presto potrai usarlo per pagare in app. Nel frattempo, scegli un altro metodo o aggiungine uno nuovo."
        },
        unaccepted: {
          bottomSheetTitle: "Perché non posso pagare con questa carta?",
          bottomSheetDescription:
            "Il circuito di questa carta funziona nei negozi, ma non per i pagamenti online. Se la tua carta è abilitata anche agli acquisti online, aggiungila al Portafoglio come carta di debito o di credito."
        },
        payment_disabled: {
          bottomSheetTitle: "Perché non riesco a pagare con questo metodo?",
          bottomSheetDescription:
            "La funzionalità “Pagamenti in app” potrebbe essere disattivata. Per attivarla:\n1. vai nella sezione Portafoglio\n2. seleziona il metodo\n3. attiva “Pagamenti in app”"
        }
      }
    }
  },
  pickPsp: {
    headerTitle: "Seleziona un gestore",
    title: "Con quale gestore vuoi pagare?",
    info: "Ogni gestore (PSP) applica un proprio costo di transazione, che si aggiunge all’importo dell’avviso.",
    info2: "Scegli quello che preferisci,",
    info2Bold: "anche se non sei suo cliente.",
    provider: "Gestore",
    maxFee: "Costo di transazione",
    loadingPsps: "Caricamento dei gestori in corso...",
    onUpdateWalletPspFailure: "Operazione fallita, riprova",
    contextualHelpTitle: "Come scegliere il gestore",
    contextualHelpContent:
      "**Il gestore (PSP) è la banca o l’azienda che trasferisce il tuo denaro all’ente.**  \nPuoi scegliere qualsiasi gestore della lista, anche se non sei suo cliente: l’ente riceve lo stesso importo.  \n\nLa lista parte dal costo più basso. Se non sai quale scegliere, il primo è il più conveniente.  \n\nNella schermata successiva vedrai il totale: non paghi nulla finché non confermi."
  },
  whyAFee: {
    title: "Perché i costi di transazione?",
    text: "Ogni trasferimento di denaro ha un costo: serve a chi lo esegue per gestire i sistemi e i controlli che lo rendono sicuro.\n\nA stabilirlo è il gestore che esegue il pagamento (PSP), non Zelvo né l’ente che devi pagare. Per questo il costo cambia da un gestore all’altro.\n\nTallix lo rende trasparente: vedi quanto spendi prima di confermare, e puoi scegliere il gestore che ti conviene di più, anche se non sei suo cliente.\n\nPer cambiarlo, seleziona “Modifica” accanto al costo di transazione. Se non vedi “Modifica”, per questo pagamento il gestore non si può cambiare."
  },
  firstTransactionSummary: {
    loading: "Recupero delle informazioni in corso",
    title: "Dati dell’avviso",
    amount: "Importo",
    total: "Totale pagato",
    expireDate: "Scadenza",
    dueDate: "Entro il",
    tranche: "Rata",
    info: "Informazioni",
    tel: "Telefono",
    email: "Email",
    PEC: "PEC",
    recipient: "Ente Creditore",
    object: "Oggetto del pagamento",
    date: "Data e ora",
    iuv: "IUV",
    entityCode: "Codice Fiscale Ente",
    updatedAmount: "Importo aggiornato",
    fee: "Costi di transazione",
    idTransaction: "Codice identificativo della transazione",
    amountInfo: {
      title: "Vedi un importo diverso?",
      message:
        "L’importo può essere diverso da quello stampato sull’avviso, perché Tallix lo aggiorna in tempo reale. Può cambiare, per esempio, se ci sono costi di notifica o se paghi in ritardo. Se hai dubbi, contatta l’ente che ti ha inviato l’avviso.",
      cta: "Ho capito"
    },
    contextualHelpTitle: "Cosa controllare prima di pagare",
    contextualHelpContent:
      "**Controlla che l’avviso sia quello che vuoi pagare.**  \nQui vedi l’ente che riceverà il denaro, l’oggetto del pagamento e l’importo aggiornato. Se l’importo è diverso da quello stampato sull’avviso, Tallix lo ha aggiornato, per esempio per un ritardo.  \n\nSe i dati sono corretti, continua per scegliere come pagare. Se qualcosa non ti torna, contatta l’ente che ti ha inviato l’avviso.",
    errorDetails: {
      title: "Dettagli dell’errore",
      errorCode: "Codice errore",
      messageId: "ID messaggio",
      copyToClipboard: "Copia dati per l'assistenza"
    }
  },
  insertManually: {
    header: "Inserisci i dati dell’avviso",
    title: "Cosa devi pagare?",
    info: "Inserisci i dati così come sono stampati sull’avviso.",
    link: "Dove trovo i dati?",
    noticeCode: "Codice Avviso",
    entityCode: "Codice Fiscale Ente Creditore",
    amount: "Importo",
    proceed: "Prosegui",
    contextualHelpTitle: "Quali dati inserire",
    contextualHelpContent:
      "**Ti servono due codici, stampati sull’avviso vicino al codice QR.**  \nIl Codice Avviso ha 18 cifre. Il Codice Fiscale Ente Creditore ne ha 11: è quello dell’ente che devi pagare, non il tuo.  \n\nPer vedere dove si trovano, seleziona “Dove trovo i dati?”.  \n\nSe un campo diventa rosso, manca una cifra o ce n’è una sbagliata. L’importo non serve: lo recuperiamo noi."
  },
  QRtoPay: {
    chooser: "Come vuoi inserire l’avviso?",
    wrongQrCode: "Questo codice QR non appartiene a un avviso Tallix",
    byCameraTitle: "Inquadra il codice QR",
    cameraUsageInfo: "Inquadra il codice QR stampato sull’avviso",
    setManually: "Inserisci i dati a mano",
    enroll_cta: "Abilita la fotocamera",
    readStorageDisclosure: {
      title: "Accesso alle tue foto",
      message: "Per leggere il codice QR da un’immagine, Zelvo deve poter accedere alle tue foto."
    },
    settingsAlert: {
      title: "Sembra che l'accesso alle foto sia stato negato",
      message:
        "Zelvo ha bisogno di accedere alla galleria per salvare bonus e certificati, oltre che per caricare screenshot o avvisi di pagamento",
      buttonText: {
        settings: "Abilita permessi",
        cancel: "Annulla"
      }
    },
    contextualHelpTitle: "Come puoi pagare un avviso",
    contextualHelpContent:
      "**Puoi pagare qualsiasi avviso Tallix, in tre modi.**  \nScegli “Inquadra” e punta la fotocamera sul codice QR stampato sull’avviso.  \n\nSe hai l’avviso sul telefono, scegli “Carica” e seleziona l’immagine o il file PDF.  \n\nSe il codice non si legge, scegli “Digita” e inserisci i due codici che trovi vicino al codice QR: il numero dell’avviso (18 cifre) e il Codice Fiscale dell’ente (11 cifre)."
  },
  errors: {
    TECHNICAL: "C’è un problema tecnico con questo avviso",
    DATA: "I dati dell’avviso non sono corretti",
    EC: "L’Ente Creditore sta avendo problemi nella risposta",
    ONGOING: "Il pagamento è già in corso, riprova tra qualche minuto",
    ONGOING_SUBTITLE: "Se è passato troppo tempo, segnalacelo!",
    REVOKED: "L’Ente Creditore ha revocato questo avviso",
    EXPIRED: "L’avviso è scaduto e non è più possibile pagarlo",
    GENERIC_ERROR: "Si è verificato un errore imprevisto",
    GENERIC_ERROR_SUBTITLE: "Riprova o contattaci per ricevere assistenza.",
    DUPLICATED: "Questo avviso è stato già pagato!",
    NOT_FOUND: "Non riusciamo a trovare l'avviso",
    NOT_FOUND_SUBTITLE:
      "L’avviso potrebbe essere stato già pagato.\nPer ricevere assistenza, contatta l’Ente Creditore che lo ha emesso.",
    INVALID_AMOUNT:
      "L'ammontare specificato nell'avviso non è corretto, se hai inserito i dati manualmente, controlla che siano corretti e riprova.",
    PAYMENT_EXPIRED:
      "Il pagamento per questo avviso non è più disponibile poiché questo avviso è scaduto.",
    PAYMENT_UNAVAILABLE:
      "Il pagamento per questo avviso non è disponibile in questo momento, riprova più tardi.",
    PAYMENT_UNKNOWN:
      "Questo avviso di pagamento non è riconosciuto dall'ente che lo ha emesso, il pagamento non può essere effettuato.",
    DOMAIN_UNKNOWN:
      "Questo avviso è stato emesso da un ente non accreditato su Tallix, il pagamento non può essere effettuato.",
    MISSING_PAYMENT_ID:
      "L'ente che ha emesso questo avviso ha qualche problema a gestirne il pagamento in questo momento, riprova!",
    PAYMENT_ONGOING_NOCANCEL:
      "Un pagamento per questo avviso è già in corso, riprova tra 30 minuti.",
    PAYMENT_ONGOING_NOCANCEL_TIMEOUT:
      "Se hai già atteso 30 minuti e il pagamento risulta ancora bloccato utilizza il pulsante qui sotto per inviarci una segnalazione.",
    PAYMENT_ONGOING_CANCELLED:
      "È in corso l'annullamento del tuo tentativo di pagamento precedente, potrai riprovare a pagare l'avviso tra {{remainingMinutes}} minuti.",
    PAYMENT_ONGOING_CANCELLED_TIMEOUT:
      "L'annullamento di questo pagamento è stato richiesto più di 15 minuti fa ma risulta ancora bloccato. Utilizza il pulsante qui sotto per inviarci una segnalazione.",
    contactECsubtitle: "Contatta l’Ente per maggiori informazioni.",
    assistanceLabel: "Per ricevere assistenza usa il codice:",
    sendReport: "Invia segnalazione",
    loadingData: "Errore durante il caricamento, riprova."
  },
  errorTransaction: {
    submitBugText:
      "Se non riesci a risolvere il problema, segnalacelo con l’icona '?' in alto a destra. Grazie!"
  },
  outcomeMessage: {
    cta: {
      close: "Chiudi",
      learnMore: "Scopri di più",
      visualizeCard: "Vedi la carta"
    },
    fallback: {
      title: "Si è verificato un errore imprevisto",
      description: "Se il problema persiste, contatta l’assistenza."
    },
    code1: {
      title: "Si è verificato un errore imprevisto",
      description: "Se il problema persiste, contatta l’assistenza."
    },
    code2: {
      title: "Autorizzazione negata",
      description:
        "La tua banca non ha autorizzato l’operazione. Controlla di aver inserito correttamente i vari codici richiesti dalla tua banca."
    },
    code3: {
      title: "I dati della carta non sono corretti",
      description:
        "Elimina la carta dal tuo Portafoglio e prova ad aggiungerla di nuovo. Assicurati che i dati inseriti siano riportati esattamente come sulla carta."
    },
    code4: {
      title: "Controlla la tua email",
      description:
        "Non è stato possibile verificare l’esito del pagamento. Se è andato a buon fine, riceverai a breve un’email con la ricevuta. Se non ricevi l’email, contatta l’Assistenza."
    },
    code7: {
      title: "C’è un problema con la tua carta",
      description:
        "Non è stato addebitato alcun importo. Per maggiori informazioni, contatta la tua banca."
    },
    code8: {
      title: "L’operazione è stata annullata"
    },
    code10: {
      title: "Autorizzazione negata",
      description:
        "Probabilmente hai superato il massimale del tuo metodo. Verifica con la tua banca prima di riprovare."
    },
    code15: {
      title: "Abilita il metodo per effettuare pagamenti in app",
      description:
        "Prima di riprovare con il pagamento, seleziona il metodo nel tuo Portafoglio e abilita la funzionalità “Pagamenti in app”."
    },
    code18: {
      title: "Si è verificato un errore imprevisto",
      description: "Se il problema persiste, contatta l’assistenza."
    },
    code19: {
      title: "Autorizzazione negata",
      description:
        "Potresti avere rimosso Tallix dai pagamenti automatici di PayPal. Elimina il conto PayPal dal tuo Portafoglio, aggiungilo di nuovo e riprova ad effettuare il pagamento."
    },
    addCreditCard: {
      success: {
        title: "La tua carta è stata aggiunta con successo!"
      }
    },
    payment: {
      success: {
        title: "Grazie, l’operazione è stata eseguita con successo!",
        description1: "Abbiamo inviato una ricevuta a",
        description2: "Puoi trovarla anche nel tuo Portafoglio."
      }
    }
  },
  detailsTransaction: {
    contextualHelpContent:
      "**Qui trovi i dati di un’operazione che hai già fatto.**  \nIl totale comprende l’importo destinato all’ente e i costi di transazione applicati dal gestore (PSP).  \n\nNon ricordi a cosa si riferisce? Apri “Causale completa”.  \n\nSe devi chiedere informazioni all’ente, comunica il codice IUV. Se scrivi all’assistenza, copia il codice identificativo della transazione: lo trovi in fondo alla schermata.  \n\nCerchi un pagamento che non è andato a buon fine? Lo trovi tra i [tentativi di pagamento](zelvoit://wallet/payments-history)."
  },
  walletCardTransaction: {
    contextualHelpTitle: "Le operazioni di questo metodo",
    contextualHelpContent:
      "**Qui trovi le operazioni che hai fatto in app con questo metodo di pagamento.**  \nSelezionane una per vedere l’ente, l’importo e i costi di transazione.  \n\nSe manca un pagamento recente, riprova tra qualche minuto. Gli acquisti che fai nei negozi o su altri siti non compaiono qui: li trovi nell’estratto conto della tua banca."
  },
  transactionHelpMessage: {
    text1: "Hai bisogno di aiuto con questa operazione?",
    text2: "Seleziona l’icona “?” in alto a destra e scrivi all’assistenza."
  }
} as const;
