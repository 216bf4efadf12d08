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
        subtitle: "Se il problema persiste, puoi aprire una segnalazione."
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
          title: "⟦wallet.payment.outcome.SUCCESS.banner.title⟧",
          content: "⟦wallet.payment.outcome.SUCCESS.banner.content⟧",
          action: "⟦wallet.payment.outcome.SUCCESS.banner.action⟧"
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
        secondaryAction: "⟦wallet.payment.outcome.PAYMENT_REVERSED.secondaryAction⟧"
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
    total: "⟦wallet.ConfirmPayment.total⟧",
    paymentInformations: "Payment informations",
    payWith: "⟦wallet.ConfirmPayment.payWith⟧",
    transactionCosts: "⟦wallet.ConfirmPayment.transactionCosts⟧",
    edit: "⟦wallet.ConfirmPayment.edit⟧",
    providedBy: "Gestita da",
    pay: "⟦wallet.ConfirmPayment.pay⟧",
    cancelPayment: "⟦wallet.ConfirmPayment.cancelPayment⟧",
    fee: "Costi di transazione",
    identificationMessage: "Conferma l'operazione inserendo il tuo codice di sblocco",
    transactionSuccess: "⟦wallet.ConfirmPayment.transactionSuccess⟧",
    transactionFailure: "⟦wallet.ConfirmPayment.transactionFailure⟧",
    transactionTimeout: "⟦wallet.ConfirmPayment.transactionTimeout⟧",
    confirmCancelTitle: "Vuoi annullare il pagamento?",
    confirmCancelPayment: "⟦wallet.ConfirmPayment.confirmCancelPayment⟧",
    confirmContinuePayment: "⟦wallet.ConfirmPayment.confirmContinuePayment⟧",
    cancelPaymentSuccess:
      "Il pagamento di questo avviso è stato annullato, potrai pagarlo nuovamente tra qualche minuto",
    accessibility: {
      edit: "⟦wallet.ConfirmPayment.accessibility.edit⟧",
      transactionCosts: "{{cost}}, transazione {{psp}}"
    }
  },
  payWith: {
    noWallets: {
      title: "⟦wallet.payWith.noWallets.title⟧",
      text: "Aggiungi un metodo di pagamento per procedere con il pagamento"
    },
    header: "Choose payment method",
    title: "Pay with",
    text: "⟦wallet.payWith.text⟧",
    fetchPspFailure: "Errore temporaneo, riprova",
    noPspsAvailable: "Questo metodo di pagamento non può essere usato",
    contextualHelpTitle: "⟦wallet.payWith.contextualHelpTitle⟧",
    contextualHelpContent: "⟦wallet.payWith.contextualHelpContent⟧",
    pickPaymentMethod: {
      title: "⟦wallet.payWith.pickPaymentMethod.title⟧",
      description: "{{firstElement}} · {{secondElement}}",
      disabled: {
        title: "Metodi disattivati"
      },
      notAvailable: {
        title: "Metodi non compatibili",
        arriving: {
          bottomSheetTitle:
            "⟦wallet.payWith.pickPaymentMethod.notAvailable.arriving.bottomSheetTitle⟧",
          bottomSheetDescription:
            "⟦wallet.payWith.pickPaymentMethod.notAvailable.arriving.bottomSheetDescription⟧"
        },
        unaccepted: {
          bottomSheetTitle: "Perché non posso pagare con questa carta?",
          bottomSheetDescription:
            "⟦wallet.payWith.pickPaymentMethod.notAvailable.unaccepted.bottomSheetDescription⟧"
        },
        payment_disabled: {
          bottomSheetTitle: "Perché non riesco a pagare con questo metodo?",
          bottomSheetDescription:
            "⟦wallet.payWith.pickPaymentMethod.notAvailable.payment_disabled.bottomSheetDescription⟧"
        }
      }
    }
  },
  pickPsp: {
    headerTitle: "Seleziona un gestore",
    title: "⟦wallet.pickPsp.title⟧",
    info: "⟦wallet.pickPsp.info⟧",
    info2: "⟦wallet.pickPsp.info2⟧",
    info2Bold: "⟦wallet.pickPsp.info2Bold⟧",
    provider: "⟦wallet.pickPsp.provider⟧",
    maxFee: "Costo di transazione",
    loadingPsps: "Loading providers in progress...",
    onUpdateWalletPspFailure: "Operazione fallita, riprova",
    contextualHelpTitle: "⟦wallet.pickPsp.contextualHelpTitle⟧",
    contextualHelpContent: "⟦wallet.pickPsp.contextualHelpContent⟧"
  },
  whyAFee: {
    title: "Perché i costi di transazione?",
    text: "⟦wallet.whyAFee.text⟧"
  },
  firstTransactionSummary: {
    loading: "Recupero delle informazioni in corso",
    title: "⟦wallet.firstTransactionSummary.title⟧",
    amount: "Importo",
    total: "Totale pagato",
    expireDate: "⟦wallet.firstTransactionSummary.expireDate⟧",
    dueDate: "Entro il",
    tranche: "⟦wallet.firstTransactionSummary.tranche⟧",
    info: "⟦wallet.firstTransactionSummary.info⟧",
    tel: "⟦wallet.firstTransactionSummary.tel⟧",
    email: "⟦wallet.firstTransactionSummary.email⟧",
    PEC: "⟦wallet.firstTransactionSummary.PEC⟧",
    recipient: "Ente Creditore",
    object: "Oggetto del pagamento",
    date: "⟦wallet.firstTransactionSummary.date⟧",
    iuv: "⟦wallet.firstTransactionSummary.iuv⟧",
    entityCode: "Codice Fiscale Ente",
    updatedAmount: "⟦wallet.firstTransactionSummary.updatedAmount⟧",
    fee: "⟦wallet.firstTransactionSummary.fee⟧",
    idTransaction: "Codice identificativo della transazione",
    amountInfo: {
      title: "Vedi un importo diverso?",
      message: "⟦wallet.firstTransactionSummary.amountInfo.message⟧",
      cta: "⟦wallet.firstTransactionSummary.amountInfo.cta⟧"
    },
    contextualHelpTitle: "⟦wallet.firstTransactionSummary.contextualHelpTitle⟧",
    contextualHelpContent: "⟦wallet.firstTransactionSummary.contextualHelpContent⟧",
    errorDetails: {
      title: "⟦wallet.firstTransactionSummary.errorDetails.title⟧",
      errorCode: "⟦wallet.firstTransactionSummary.errorDetails.errorCode⟧",
      messageId: "ID messaggio",
      copyToClipboard: "Copia dati per l'assistenza"
    }
  },
  insertManually: {
    header: "Enter notice data",
    title: "What do you have to pay for?",
    info: "⟦wallet.insertManually.info⟧",
    link: "Where can I find the data?",
    noticeCode: "Codice Avviso",
    entityCode: "Codice Fiscale Ente Creditore",
    amount: "⟦wallet.insertManually.amount⟧",
    proceed: "⟦wallet.insertManually.proceed⟧",
    contextualHelpTitle: "⟦wallet.insertManually.contextualHelpTitle⟧",
    contextualHelpContent: "⟦wallet.insertManually.contextualHelpContent⟧"
  },
  QRtoPay: {
    chooser: "⟦wallet.QRtoPay.chooser⟧",
    wrongQrCode: "⟦wallet.QRtoPay.wrongQrCode⟧",
    byCameraTitle: "⟦wallet.QRtoPay.byCameraTitle⟧",
    cameraUsageInfo: "⟦wallet.QRtoPay.cameraUsageInfo⟧",
    setManually: "⟦wallet.QRtoPay.setManually⟧",
    enroll_cta: "⟦wallet.QRtoPay.enroll_cta⟧",
    readStorageDisclosure: {
      title: "⟦wallet.QRtoPay.readStorageDisclosure.title⟧",
      message: "⟦wallet.QRtoPay.readStorageDisclosure.message⟧"
    },
    settingsAlert: {
      title: "Sembra che l'accesso alle foto sia stato negato",
      message:
        "Zelvo needs access to your gallery to save bonuses and certificates, in addition to uploading screenshots or payment notices",
      buttonText: {
        settings: "Abilita permessi",
        cancel: "Cancel"
      }
    },
    contextualHelpTitle: "Come puoi pagare un avviso",
    contextualHelpContent: "⟦wallet.QRtoPay.contextualHelpContent⟧"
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
      close: "Close",
      learnMore: "Learn more",
      visualizeCard: "⟦wallet.outcomeMessage.cta.visualizeCard⟧"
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
    contextualHelpContent: "⟦wallet.detailsTransaction.contextualHelpContent⟧"
  },
  walletCardTransaction: {
    contextualHelpTitle: "⟦wallet.walletCardTransaction.contextualHelpTitle⟧",
    contextualHelpContent: "⟦wallet.walletCardTransaction.contextualHelpContent⟧"
  },
  transactionHelpMessage: {
    text1: "⟦wallet.transactionHelpMessage.text1⟧",
    text2: "⟦wallet.transactionHelpMessage.text2⟧"
  }
} as const;
