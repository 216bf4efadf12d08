export const wallet = {
  wallet: "Portafoglio",
  refreshWallet: "Refresh the Wallet",
  featured: "In evidenza",
  contextualHelpTitle: "⟦wallet.contextualHelpTitle⟧",
  contextualHelpContent: "⟦wallet.contextualHelpContent⟧",
  creditcards: "⟦wallet.creditcards⟧",
  paymentMethods: "Payment methods",
  paymentMethod: "Payment method",
  paymentMethodDesc: "Credit, debit, prepaid cards, PayPal and others",
  walletLoadMessage: "⟦wallet.walletLoadMessage⟧",
  walletLoadFailure: "⟦wallet.walletLoadFailure⟧",
  transactionsLoadMessage: "Loading transactions...",
  transactionsLoadFailure: "⟦wallet.transactionsLoadFailure⟧",
  transactionsLoadMore: "Load previous",
  transacionsLoadingMore: "Loading previous...",
  transactionsShow: "Show transactions",
  add: "⟦wallet.add⟧",
  transactionDetails: "⟦wallet.transactionDetails⟧",
  transactionFullReason: "⟦wallet.transactionFullReason⟧",
  thanks: "⟦wallet.thanks⟧",
  endPayment: "⟦wallet.endPayment⟧",
  total: "Totale",
  amount: "⟦wallet.amount⟧",
  payAmount: "⟦wallet.payAmount⟧",
  transactionFee: "⟦wallet.transactionFee⟧",
  why: "⟦wallet.why⟧",
  paymentReason: "⟦wallet.paymentReason⟧",
  recipient: "⟦wallet.recipient⟧",
  date: "⟦wallet.date⟧",
  time: "⟦wallet.time⟧",
  psp: "⟦wallet.psp⟧",
  receipt: "⟦wallet.receipt⟧",
  seeReceipt: "⟦wallet.seeReceipt⟧",
  transactions: "⟦wallet.transactions⟧",
  transaction: "⟦wallet.transaction⟧",
  noTransactions: "⟦wallet.noTransactions⟧",
  noNewTransactions: "⟦wallet.noNewTransactions⟧",
  noneTransactions: "⟦wallet.noneTransactions⟧",
  noTransactionsInWalletHome: "You haven't executed any operation yet.",
  noTransactionsInTransactionsScreen: "⟦wallet.noTransactionsInTransactionsScreen⟧",
  payNotice: "Pay notice",
  latestTransactions: "Your latest transactions",
  creditDebitCards: "⟦wallet.creditDebitCards⟧",
  addPaymentMethodTitle: "Add a method",
  continue: "Vai al pagamento",
  backToPayments: "⟦wallet.backToPayments⟧",
  addCardTitle: "Card details",
  acceptedCards: "⟦wallet.acceptedCards⟧",
  openAcceptedCardsPageCTA: "Learn more about accepted cards",
  chooseMethod: "⟦wallet.chooseMethod⟧",
  methodDetails: {
    cobadgeTitle: "Debit card",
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
    setFavoriteTitle: "Use as favorite",
    setFavoriteSubtitle: "When you pay in-app, Zelvo will automatically show this payment method"
  },
  incoming: {
    title: "⟦wallet.incoming.title⟧",
    message: "Una prossima versione di Zelvo renderà disponibile anche questo metodo di pagamento"
  },
  creditCard: {
    onboardingAttempts: {
      title: "Attempts to onboard payment method",
      emptyTitle: "No attempts to onboard payment method",
      emptyBody:
        "Zelvo did not log attempts to add a payment method. Here you will find the most recent attempts",
      lastAttemptsTitle: "Last attempts",
      success: "Aggiunto",
      failure: "Fallito",
      dateTime: "Date and time",
      detailTitle: "Details",
      help: "If you have encountered a problem entering this payment method, write for more information and details"
    },
    validUntil: "Valida fino al {{expDate}}"
  },
  searchAbi: {
    header: "Aggiungi {{methodName}}",
    bancomat: {
      title: "Search for your PagoBANCOMAT cards",
      description: {
        text1:
          "By adding PagoBANCOMAT to your Wallet, you’ll be able to join the initiatives available on Zelvo.\nBy continuing you accept the ",
        text2: "privacy policy.",
        text3:
          "If you prefer, you can choose the bank on which you have an active PagoBANCOMAT card ",
        text4: "by searching among those available"
      }
    },
    bpay: {
      title: "Pay on Zelvo with BANCOMAT Pay",
      description: {
        text1:
          "Add your BANCOMAT Pay account to more easily pay Tallix notices and join the initiatives available on Zelvo.\nBy continuing you accept the ",
        text2: "privacy policy.",
        text3:
          "Choose “Continue” to search for accounts in your name. Alternatively, search for the bank on which you have an active BANCOMAT Pay account ",
        text4: "among those available."
      }
    },
    cobadge: {
      title: "Search for your international circuit cards",
      description: {
        text1:
          "By adding all the Maestro, Mastercard, V-Pay and Visa cards associated with you to your Wallet, you’ll be able to join the initiatives available on Zelvo.",
        text3: "For further information, please read the ",
        text4: "privacy policy."
      }
    },
    bankName: "Name of the bank",
    noName: "Nome non disponibile",
    loading: "Loading bank list..."
  },
  accessibility: {
    sectionCardLabel: "Update payment methods",
    sectionCardHint: "Update the list of payment methods",
    folded: {
      creditCard: "Carta {{brand}}, il numero della carta finisce con {{blurredNumber}}",
      bancomat: "BANCOMAT {{bankName}}",
      coBadge: "Carta {{brand}}, {{bankName}}",
      bancomatPay: "BANCOMATPay {{bankName}}",
      cta: "View method details",
      bankNotAvailable: "nome banca non disponibile"
    },
    addElement: "Add element to wallet",
    cardsPreview: "⟦wallet.accessibility.cardsPreview⟧",
    cardHolder: "Card holder"
  },
  onboarding: {
    generalError: "⟦wallet.onboarding.generalError⟧",
    paymentMethodsList: {
      header: {
        title: "Aggiungi un metodo",
        subtitle:
          "The method will be stored and can be used to make in-app payments or enroll in compatible initiatives."
      }
    },
    bancomat: {
      headerTitle: "⟦wallet.onboarding.bancomat.headerTitle⟧",
      koTimeout: {
        title: "⟦wallet.onboarding.bancomat.koTimeout.title⟧",
        body: "⟦wallet.onboarding.bancomat.koTimeout.body⟧"
      },
      koNotFound: {
        title: "⟦wallet.onboarding.bancomat.koNotFound.title⟧",
        body: "⟦wallet.onboarding.bancomat.koNotFound.body⟧"
      },
      add: {
        title: "⟦wallet.onboarding.bancomat.add.title⟧",
        label: "⟦wallet.onboarding.bancomat.add.label {{current}} {{length}}⟧",
        screenTitle: "⟦wallet.onboarding.bancomat.add.screenTitle⟧",
        bodySingular: "⟦wallet.onboarding.bancomat.add.bodySingular⟧",
        bodyPlural: "⟦wallet.onboarding.bancomat.add.bodyPlural {{number}}⟧",
        loading: "⟦wallet.onboarding.bancomat.add.loading⟧",
        warning: "⟦wallet.onboarding.bancomat.add.warning⟧",
        blocked: "⟦wallet.onboarding.bancomat.add.blocked⟧"
      }
    },
    bPay: {
      headerTitle: "Add BANCOMAT Pay",
      loadingSearch: "We are recovering your BANCOMAT Pay data\n\nPlease wait",
      add: {
        label: "Account BANCOMAT Pay {{current}} di {{length}}",
        screenTitle: "Do you want to add this account?"
      },
      loadingAdd: "We are adding your BANCOMAT Pay\n\nPlease wait",
      koTimeout: {
        title: "Unable to recover your data",
        body: "Please retry"
      },
      koNotFound: {
        title: "Non abbiamo trovato nessun BANCOMAT Pay attivo",
        body: "Contact your bank to activate BANCOMAT Pay!"
      }
    },
    paypal: {
      name: "⟦wallet.onboarding.paypal.name⟧",
      headerTitle: "Add PayPal",
      emailNotAvailable: "non disponibile",
      start: {
        title: "Pay on Zelvo with PayPal",
        body: "Add your PayPal account and pay Tallix notices more easily: you can also use your bank account!"
      },
      updatePsp: {
        headerTitle: "Choose the PSP",
        title: "Which payment provider do you want to pay with?",
        body: "Each provider presents a transaction fee.\nIn this list you will find all the providers compatible with your method, even if you are not their client.",
        leftColumnTitle: "Provider",
        rightColumnTitle: "Costo Transazione (€)"
      },
      selectPsp: {
        title: "Which payment provider do you want to use PayPal with?",
        body: "When using Tallix, you can choose the payment provider more convenient for you: you'll be able to change it during any payment, depending on the proposed fee.",
        link: "What is a payment provider?",
        leftColumnTitle: "Provider",
        rightColumnTitle: "Info & Fees",
        infoBottomSheet: {
          title: "Chi è {{pspName}}?",
          ctaTitle: "Got it",
          row1Description:
            "It's a Payment Service Provider (PSP) which can process your transactions via PayPal.",
          row2Description1: "Quando paghi un avviso, potrà applicare un costo massimo fino a ",
          row2Description2: ". Vedrai l'importo esatto prima della conferma.",
          row3Description1:
            "Si applicano i Termini e condizioni d’uso e l’Informativa Privacy di {{psp}}"
        },
        whatIsPspBottomSheet: {
          title: "What is a payment provider?",
          body: "⟦wallet.onboarding.paypal.selectPsp.whatIsPspBottomSheet.body⟧"
        }
      },
      paypalAlreadyAdded: {
        alert: {
          title: "Hai già un account PayPal nel tuo Portafoglio",
          message: "Se prosegui, il nuovo account sostituirà quello attuale."
        }
      },
      onBoardingCompleted: {
        title: "That's it!",
        body: "Now have a look at the current settings of your new method.",
        primaryButton: "Continue"
      },
      onBoardingCompletedWhilePayment: {
        title: "That's it!",
        body: "Now you can continue with your payment.",
        primaryButton: "Continue"
      },
      paymentCheckout: {
        transactionCost: "⟦wallet.onboarding.paypal.paymentCheckout.transactionCost⟧",
        pspHandler: "⟦wallet.onboarding.paypal.paymentCheckout.pspHandler {{pspName}}⟧",
        privacyDisclaimer: "⟦wallet.onboarding.paypal.paymentCheckout.privacyDisclaimer⟧",
        privacyTerms: "⟦wallet.onboarding.paypal.paymentCheckout.privacyTerms⟧"
      }
    },
    coBadge: {
      headerTitle: "Add international circuit",
      start: {
        loading: "We are loading the settings\n\nPlease wait",
        koDisabled: {
          title: "La tua banca non offre ancora questa funzionalità",
          body: "We are working to let you to add your international circuit card soon."
        },
        koUnavailable: {
          title: "Non riusciamo a contattare la tua banca",
          body: "We are working to solve the problem."
        }
      },
      search: {
        loading: "We are retrieving your card list\n\nPlease wait a few seconds",
        koTimeout: {
          title: "We're unable to retrieve your cards",
          body: "Please try again"
        },
        koNotFound: {
          title: "Non abbiamo trovato nessuna carta tra le banche aderenti al servizio",
          body: "There are no cards with an international circuit registered to you: contact your bank for further information."
        },
        koSingleBankNotFound: {
          title: "Non abbiamo trovato nessuna carta su questa banca",
          body: "There are no cards with an international circuit registered to you. If you'd like, Zelvo can search among all the participating banks."
        },
        koServiceError: {
          title: "We're unable to retrieve your cards",
          body: "Please try again later."
        }
      },
      add: {
        screenTitle: "Do you want to add this card?",
        label: "Carta con circuito internazionale {{current}} di {{length}}",
        blocked:
          "Questa carta risulta bloccata e pertanto non può essere attivata per aderire alle iniziative disponibili su Zelvo. Contatta la tua banca.",
        warning1:
          "In some cases, the displayed data might be different from the data printed on the physical card: ",
        warning2: "if in doubt, contact your bank.",
        loading: "We are adding your international circuit card\n\nPlease hold on..."
      },
      chooseType: {
        title: "La tua carta ti permette di acquistare online?",
        description:
          "This allows us to better identify your card and help you add it to your Wallet.",
        path: {
          enabled: {
            title: "Sì, è abilitata agli acquisti online",
            description:
              "We'll verify card data with your bank, usually with an SMS or a push notification"
          },
          disabled: {
            title: "No, la uso solo nei negozi",
            description: "We will search for all cards registered to you at participating banks"
          },
          unknown: {
            title: "Non lo so",
            description: "We will search for all cards registered to you at participating banks"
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
          description: "⟦wallet.onboarding.outcome.AUTH_ERROR.bottomSheet.description⟧"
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
    supportedCardPageLinkError: "An error occurred while opening the supported cards page.",
    msgErrorUpdateApp: "⟦wallet.alert.msgErrorUpdateApp⟧",
    titleTallixUpdateApp: "Aggiornamento richiesto",
    messageTallixUpdateApp: "⟦wallet.alert.messageTallixUpdateApp⟧",
    btnUpdateApp: "Aggiorna l'app Zelvo",
    favorite:
      "Per modificare quest'opzione, seleziona un altro metodo dal tuo Portafoglio e impostalo come preferito.",
    amex: "⟦wallet.alert.amex⟧"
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
    add: "⟦wallet.newPaymentMethod.add⟧",
    show: "show",
    refresh: "refresh",
    addButton: "⟦wallet.newPaymentMethod.addButton⟧",
    addDescription: "⟦wallet.newPaymentMethod.addDescription⟧",
    walletAlert: "⟦wallet.newPaymentMethod.walletAlert⟧",
    successful: "⟦wallet.newPaymentMethod.successful⟧",
    failed: "Impossibile aggiungere la carta",
    failedCardAlreadyExists: "La carta che stai inserendo è già presente",
    contextualHelpTitle: "How to add a payment method",
    contextualHelpContent: "⟦wallet.newPaymentMethod.contextualHelpContent⟧"
  },
  textMsg: {
    title: "⟦wallet.textMsg.title⟧",
    header: "⟦wallet.textMsg.header⟧",
    info: "⟦wallet.textMsg.info⟧"
  },
  saveCard: {
    contextualHelpTitle: "Save a card to Zelvo",
    contextualHelpContent: "⟦wallet.saveCard.contextualHelpContent⟧",
    header: "Save the card",
    title: "Is everything correct?",
    subtitle:
      "By adding the card to your Wallet, you will be able to make payments in the app and join the initiatives available on Zelvo.",
    infoTitle: "Use as favorite",
    info: "When you pay in-app, Zelvo will automatically show this payment method",
    notice:
      "Per verificare la tua carta, tratteniamo temporaneamente € 0,02. Non preoccuparti: ti restituiremo l'importo al più presto.",
    temporaryError: "Si è verificato un errore nel salvataggio di questa carta",
    temporarySubError:
      "We have not received a response from the security systems. We apologize for the inconvenience.",
    loadWalletsErrorTitle: "I sistemi stanno impiegando più tempo del previsto",
    loadWalletsErrorBody:
      "We have not received a response from the security systems, but your card may have been added. Update your wallet before trying again.",
    loadingAlert: "I am checking your card data.."
  },
  challenge3ds: {
    header: "Authorize Payment",
    description:
      "The card issuer needs your confirmation. Should you have any issues, please contact your bank."
  },
  saveCardInPayment: {
    header: "Pay with this card",
    title: "⟦wallet.saveCardInPayment.title⟧",
    save: "Pay with this card"
  },
  methods: {
    comingSoon: "in arrivo",
    newCome: "Novità",
    card: {
      name: "Carta di credito, debito o prepagata",
      shortName: "⟦wallet.methods.card.shortName⟧",
      description: "The card that you use to pay in stores and online",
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
      description: "Public initiatives to support Economy, or services related to payments"
    },
    digital: {
      name: "⟦wallet.methods.digital.name⟧",
      description: "⟦wallet.methods.digital.description⟧"
    },
    pagobancomat: {
      name: "Carta PagoBANCOMAT",
      description: "⟦wallet.methods.pagobancomat.description⟧"
    },
    bank: {
      name: "⟦wallet.methods.bank.name⟧"
    },
    bancomatPay: {
      name: "BANCOMAT Pay",
      description: "Pay with your linked card or bank account"
    },
    postepayApp: {
      name: "⟦wallet.methods.postepayApp.name⟧",
      description: "⟦wallet.methods.postepayApp.description⟧"
    },
    postepay: {
      name: "⟦wallet.methods.postepay.name⟧",
      description: "⟦wallet.methods.postepay.description⟧"
    },
    paypal: {
      name: "PayPal",
      description: "Pay with your linked card or bank account"
    },
    bancomat: {
      name: "PagoBANCOMAT"
    },
    cobadge: {
      name: "circuito internazionale"
    },
    notImplemented: "⟦wallet.methods.notImplemented⟧"
  },
  dummyCard: {
    labels: {
      holder: {
        label: "Card holder",
        description: {
          base: "Follow the order on your card",
          error: "Do not use accented characters or symbols"
        }
      },
      pan: "Card number",
      expirationDate: "Expiration date",
      securityCode: "Card security code",
      securityCode4D: "CID (4 cifre)"
    },
    values: {
      holder: "⟦wallet.dummyCard.values.holder⟧",
      pan: "0000 0000 0000 0000",
      expirationDate: "mm/aa",
      securityCode: "•••",
      securityCode4D: "••••"
    },
    accessibility: {
      holder: {
        base: "Card holder, follow the order on your card",
        error: "Card holder, do not use accented characters or symbols"
      },
      pan: {
        base: "Card number",
        error: "Numero carta. Per favore, inserisci almeno {{minLength}} cifre"
      },
      expirationDate: {
        base: "Expiration date, 2 digits for the month, 2 for the year",
        error: "Expiration date, 2 digits for the month, 2 for the year. Please, enter a valid date"
      },
      securityCode: {
        "3D": {
          base: "Card security code, 3 digits",
          error: "Card security code. Please, enter 3 digits"
        },
        "4D": {
          base: "CIN, 4 digits",
          error: "CIN. Please, enter 4 digits"
        }
      },
      button: {
        fieldError: "Per continuare per favore correggi il campo {{field}}",
        missingFields: "Per continuare, compila tutti i campi"
      }
    }
  },
  missingDataText: {
    body: "⟦wallet.missingDataText.body⟧",
    cta: "⟦wallet.missingDataText.cta⟧"
  },
  bancomat: {
    details: {
      debit: {
        title: "Does your card have more than one logo?",
        body: "If your PagoBANCOMAT card shows other international circuits, you can add them by searching for all debit (or credit) cards registered to you.",
        addCta: "Add second circuit"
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
    warningCapability: "⟦wallet.newRemove.warningCapability⟧"
  },
  capability: {
    title: "Iniziative disponibili"
  },
  abortWebView: {
    title: "Vuoi uscire dall'operazione in corso?",
    confirm: "Yes, quit",
    cancel: "Keep adding",
    success: "⟦wallet.abortWebView.success⟧"
  }
} as const;
