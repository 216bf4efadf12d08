/*
 * Supplies the English wording for the wallet screens as one nested constant: payment methods,
 * onboarding flows, outcomes, card form and accessibility labels. It holds plain strings and no
 * logic, so choosing a text, filling its placeholders and joining its fragments is left to the
 * code that reads it. The shape comes from the Italian texts through `Translated<typeof italian>`,
 * which ties the key tree here to that object. Both imports are type-only and vanish when
 * compiled, so loading the English texts does not load the Italian ones through this module.
 */
import type { Translated } from "@/i18n/keys";
import type { wallet as italian } from "@/i18n/texts/it/wallet";

/**
 * The annotation checks this literal against a type derived from the Italian object, so add,
 * rename or remove keys in both together. Keep names in double braces unchanged when rewording,
 * since values are matched by name: with current 1 and length 3, "{{current}} of {{length}}" reads
 * "1 of 3". Numbered pieces are parts of one sentence, so their edge spaces and punctuation
 * matter: `row2Description1` ends in "fee of " and `row2Description2` starts with a full stop,
 * leaving room for the amount between them. In the Markdown help texts, two spaces before a
 * newline force a line break. "3D" and "4D" need quotes because identifiers cannot start with a
 * digit.
 */
export const wallet: Translated<typeof italian> = {
  wallet: "Wallet",
  refreshWallet: "Refresh the Wallet",
  featured: "Highlighted",
  contextualHelpTitle: "How payments work",
  contextualHelpContent:
    "**Your Wallet holds your payment methods, bonuses and initiatives.**  \nTo pay a Tallix notice, scan its QR code, upload a photo or a PDF, or type in the details. If you see the “Payments” section at the bottom, start there.  \n\nIf you save a card, PayPal or BANCOMAT Pay, you won’t need to enter the details again next time. To remove a saved method, select it and choose “Delete this payment method”.",
  creditcards: "Credit cards",
  paymentMethods: "Payment methods",
  paymentMethod: "Payment method",
  paymentMethodDesc: "Credit, debit, prepaid cards, PayPal and others",
  walletLoadMessage: "Loading your Wallet...",
  walletLoadFailure: "We couldn’t load your Wallet. Please try again.",
  transactionsLoadMessage: "Loading transactions...",
  transactionsLoadFailure: "We couldn’t load your transactions. Please try again.",
  transactionsLoadMore: "Load previous",
  transacionsLoadingMore: "Loading previous...",
  transactionsShow: "Show transactions",
  add: "Add",
  transactionDetails: "Transaction details",
  transactionFullReason: "Full payment reason",
  thanks: "Thank you!",
  endPayment: "Complete the payment",
  total: "Total",
  amount: "Amount",
  payAmount: "Amount to pay",
  transactionFee: "Transaction fee",
  why: "Why?",
  paymentReason: "Payment reason",
  recipient: "Recipient",
  date: "Date",
  time: "Time",
  psp: "Provider (PSP)",
  receipt: "Receipt",
  seeReceipt: "See the receipt",
  transactions: "Transactions",
  transaction: "Transaction",
  noTransactions: "There are no transactions",
  noNewTransactions: "There are no new transactions",
  noneTransactions: "No transactions",
  noTransactionsInWalletHome: "You haven't executed any operation yet.",
  noTransactionsInTransactionsScreen:
    "You haven’t made any transactions with this payment method yet.",
  payNotice: "Pay notice",
  latestTransactions: "Your latest transactions",
  creditDebitCards: "Credit and debit cards",
  addPaymentMethodTitle: "Add a method",
  continue: "Go to payment",
  backToPayments: "Back to payments",
  addCardTitle: "Card details",
  acceptedCards: "Accepted cards",
  openAcceptedCardsPageCTA: "Learn more about accepted cards",
  chooseMethod: "Choose a payment method",
  methodDetails: {
    cobadgeTitle: "Debit card",
    cardGeneric: "Card",
    a11y: {
      credit: {
        hpan: "{{circuit}} ending {{spacedHpan}}",
        owner: "owned by {{fullOwnerName}}"
      },
      paypal: {
        owner: "account: {{email}}"
      },
      bpay: {
        phone: "Mobile number: {{phoneNumber}}",
        owner: "owned by {{fullOwnerName}}"
      },
      bancomat: {
        bank: "PagoBANCOMAT card {{bankName}}",
        owner: "owned by {{fullOwnerName}}"
      },
      cobadge: {
        bank: "Debit card {{bankName}}",
        owner: "owned by {{fullOwnerName}}"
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
    title: "Coming soon",
    message: "This payment method will be available in a future release"
  },
  creditCard: {
    onboardingAttempts: {
      title: "Attempts to onboard payment method",
      emptyTitle: "No attempts to onboard payment method",
      emptyBody:
        "Zelvo did not log attempts to add a payment method. Here you will find the most recent attempts",
      lastAttemptsTitle: "Last attempts",
      success: "Success",
      failure: "Failure",
      dateTime: "Date and time",
      detailTitle: "Details",
      help: "If you have encountered a problem entering this payment method, write for more information and details"
    },
    validUntil: "Valid until {{expDate}}"
  },
  searchAbi: {
    header: "Add {{methodName}}",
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
    noName: "Name unavailable",
    loading: "Loading bank list..."
  },
  accessibility: {
    sectionCardLabel: "Update payment methods",
    sectionCardHint: "Update the list of payment methods",
    folded: {
      creditCard: "{{brand}} card, the number ends with {{blurredNumber}}",
      bancomat: "{{bankName}} BANCOMAT",
      coBadge: "{{brand}} Card, {{bankName}}",
      bancomatPay: "{{bankName}} BANCOMATPay",
      cta: "View method details",
      bankNotAvailable: "bank name not available"
    },
    addElement: "Add element to wallet",
    cardsPreview: "Preview of your cards",
    cardHolder: "Card holder"
  },
  onboarding: {
    generalError: "An error has occurred. Please try again in a few minutes.",
    paymentMethodsList: {
      header: {
        title: "Add a method",
        subtitle:
          "The method will be stored and can be used to make in-app payments or enroll in compatible initiatives."
      }
    },
    bancomat: {
      headerTitle: "Add PagoBANCOMAT card",
      koTimeout: {
        title: "We’re unable to retrieve your cards",
        body: "Please try again"
      },
      koNotFound: {
        title: "We haven’t found any PagoBANCOMAT card",
        body: "There are no PagoBANCOMAT cards registered to you: contact your bank for further information."
      },
      add: {
        title: "PagoBANCOMAT card",
        label: "PagoBANCOMAT card {{current}} of {{length}}",
        screenTitle: "Do you want to add this card?",
        bodySingular: "We found one PagoBANCOMAT card registered to you.",
        bodyPlural: "We found {{number}} PagoBANCOMAT cards registered to you.",
        loading: "We are adding your PagoBANCOMAT card\n\nPlease wait a few seconds",
        warning:
          "In some cases, the details shown may differ from those printed on the card. If in doubt, contact your bank.",
        blocked:
          "This card is blocked: you can’t use it to join the initiatives available on Zelvo. Please contact your bank."
      }
    },
    bPay: {
      headerTitle: "Add BANCOMAT Pay",
      loadingSearch: "We are recovering your BANCOMAT Pay data\n\nPlease wait",
      add: {
        label: "BANCOMAT Pay account {{current}} of {{length}}",
        screenTitle: "Do you want to add this account?"
      },
      loadingAdd: "We are adding your BANCOMAT Pay\n\nPlease wait",
      koTimeout: {
        title: "Unable to recover your data",
        body: "Please retry"
      },
      koNotFound: {
        title: "We haven't found any active BANCOMAT Pay service",
        body: "Contact your bank to activate BANCOMAT Pay!"
      }
    },
    paypal: {
      name: "PayPal",
      headerTitle: "Add PayPal",
      emailNotAvailable: "not available",
      start: {
        title: "Pay on Zelvo with PayPal",
        body: "Add your PayPal account and pay Tallix notices more easily: you can also use your bank account!"
      },
      updatePsp: {
        headerTitle: "Choose the PSP",
        title: "Which payment provider do you want to pay with?",
        body: "Each provider presents a transaction fee.\nIn this list you will find all the providers compatible with your method, even if you are not their client.",
        leftColumnTitle: "Provider",
        rightColumnTitle: "Maximum Fee (€)"
      },
      selectPsp: {
        title: "Which payment provider do you want to use PayPal with?",
        body: "When using Tallix, you can choose the payment provider more convenient for you: you'll be able to change it during any payment, depending on the proposed fee.",
        link: "What is a payment provider?",
        leftColumnTitle: "Provider",
        rightColumnTitle: "Info & Fees",
        infoBottomSheet: {
          title: "Who is {{pspName}}?",
          ctaTitle: "Got it",
          row1Description:
            "It's a Payment Service Provider (PSP) which can process your transactions via PayPal.",
          row2Description1: "When you pay a notice, this PSP can apply a maximum fee of ",
          row2Description2: ". You'll see the right amount before confirming the payment.",
          row3Description1: "{{psp}}’s Terms and Conditions and Privacy Policy apply"
        },
        whatIsPspBottomSheet: {
          title: "What is a payment provider?",
          body: "A payment provider, or Payment Service Provider (PSP), is a bank or another company authorized to transfer the money from your PayPal to the institution you need to pay.\nYou can choose the one you prefer, even if you’re not their client, and change it with every payment."
        }
      },
      paypalAlreadyAdded: {
        alert: {
          title: "You already have a PayPal account in your Wallet",
          message: "By continuing, the new account will replace the current one."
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
        transactionCost: "Transaction fee",
        pspHandler: "Provided by {{pspName}}",
        privacyDisclaimer: "Before you pay, read the",
        privacyTerms: "provider’s Privacy Policy"
      }
    },
    coBadge: {
      headerTitle: "Add international circuit",
      start: {
        loading: "We are loading the settings\n\nPlease wait",
        koDisabled: {
          title: "Your bank does not offer this feature yet",
          body: "We are working to let you to add your international circuit card soon."
        },
        koUnavailable: {
          title: "We can't contact your bank",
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
          title: "We haven't found any card among the participating banks",
          body: "There are no cards with an international circuit registered to you: contact your bank for further information."
        },
        koSingleBankNotFound: {
          title: "We couldn't find any card on this bank",
          body: "There are no cards with an international circuit registered to you. If you'd like, Zelvo can search among all the participating banks."
        },
        koServiceError: {
          title: "We're unable to retrieve your cards",
          body: "Please try again later."
        }
      },
      add: {
        screenTitle: "Do you want to add this card?",
        label: "International circuit card {{current}} of {{length}}",
        blocked:
          "This card is blocked and can't be activated to join the initiatives available on Zelvo. Please, contact the card issuer.",
        warning1:
          "In some cases, the displayed data might be different from the data printed on the physical card: ",
        warning2: "if in doubt, contact your bank.",
        loading: "We are adding your international circuit card\n\nPlease hold on..."
      },
      chooseType: {
        title: "Does your card allow you to shop online?",
        description:
          "This allows us to better identify your card and help you add it to your Wallet.",
        path: {
          enabled: {
            title: "Yes, it works online",
            description:
              "We'll verify card data with your bank, usually with an SMS or a push notification"
          },
          disabled: {
            title: "No, I only use it for in-store purchases",
            description: "We will search for all cards registered to you at participating banks"
          },
          unknown: {
            title: "I don't know",
            description: "We will search for all cards registered to you at participating banks"
          }
        }
      }
    },
    outcome: {
      SUCCESS: {
        title: "Payment method added successfully!",
        subtitle: "",
        primaryAction: "Vedi dettagli",
        secondaryAction: "Continue"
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
    supportedCardPageLinkError: "An error occurred while opening the supported cards page.",
    msgErrorUpdateApp:
      "We couldn’t open the store. Look for Zelvo in your device’s store and update the app from there.",
    titleTallixUpdateApp: "Update required",
    messageTallixUpdateApp: "To keep using your Wallet, update the app to the latest version.",
    btnUpdateApp: "Update the Zelvo app",
    favorite:
      "To change this option, select another method from your Wallet and set it as favorite.",
    amex: "On American Express cards the security code has 4 digits."
  },
  delete: {
    ios: {
      confirm: "Delete method"
    },
    android: {
      confirm: "Delete"
    },
    successful: "Method removed!",
    failed: "The method could not be removed from your Wallet"
  },
  newPaymentMethod: {
    add: "Add",
    show: "show",
    refresh: "refresh",
    addButton: "Add method",
    addDescription: "Save a payment method: next time you’ll pay faster.",
    walletAlert: "To continue, add a payment method to your Wallet.",
    successful: "Card added!",
    failed: "The card could not be added",
    failedCardAlreadyExists: "The card you are adding already exists",
    contextualHelpTitle: "How to add a payment method",
    contextualHelpContent:
      "**Choose the type of method you want to save and follow the instructions.**  \nFor a card, we ask you for the details printed on it. For PayPal, you choose a provider and log in to your account. For BANCOMAT Pay, we look for the accounts registered to you.  \n\nYou only see the methods that you can add right now: if one is missing, try again later. If your bank declines your card, ask them whether it’s enabled for online purchases.  \n\nLooking for a card that wasn’t added? It’s among your [attempts to add one](zelvoit://wallet/card-onboarding-attempts), and you can write to us from there."
  },
  textMsg: {
    title: "Code by text message",
    header: "Enter the code",
    info: "Your bank has sent you a code by text message: enter it here to confirm the operation."
  },
  saveCard: {
    contextualHelpTitle: "Save a card to Zelvo",
    contextualHelpContent:
      "**Type the details as you read them on the card, and check them before you save it.**  \nType the card holder’s name without accented letters or symbols. The security code is usually on the back and has 3 digits; on some cards it has 4 and is on the front. If you find a mistake in the summary, go back and correct it.  \n\nYour bank may then ask you to confirm. To verify the card we hold €0.02, which we’ll return to you as soon as possible.",
    header: "Save the card",
    title: "Is everything correct?",
    subtitle:
      "By adding the card to your Wallet, you will be able to make payments in the app and join the initiatives available on Zelvo.",
    infoTitle: "Use as favorite",
    info: "When you pay in-app, Zelvo will automatically show this payment method",
    notice:
      "In order to verify your card, we temporarily hold 0.02 €. Don't worry, we will return the amount to you as soon as possible.",
    temporaryError: "There was a problem while saving this card.",
    temporarySubError:
      "We have not received a response from the security systems. We apologize for the inconvenience.",
    loadWalletsErrorTitle: "Systems are taking longer than expected",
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
    title: "Is everything correct?",
    save: "Pay with this card"
  },
  methods: {
    comingSoon: "upcoming",
    newCome: "New",
    card: {
      name: "Credit, debit or prepaid card",
      shortName: "Card",
      description: "The card that you use to pay in stores and online",
      tallixCapability: {
        title: "In app payments",
        description: "Pay your notices with Tallix logo",
        active: "Active",
        arriving: "Arriving",
        incompatible: "Incompatible",
        bottomSheetTitle: "Why can’t I make in-app payments?",
        bottomSheetBody: "This method doesn’t support online payments.",
        bottomSheetCTA: "Learn more about supported methods",
        operationCompleted: "Operazione completata!",
        operationError: "Operazione non riuscita"
      }
    },
    bonus: {
      name: "Discounts, bonuses and other initiatives",
      description: "Public initiatives to support Economy, or services related to payments"
    },
    digital: {
      name: "Digital payments",
      description: "Pay with the app linked to your card or bank account"
    },
    pagobancomat: {
      name: "PagoBANCOMAT card",
      description: "The card that you use to withdraw cash and pay in stores"
    },
    bank: {
      name: "Bank account"
    },
    bancomatPay: {
      name: "BANCOMAT Pay",
      description: "Pay with your linked card or bank account"
    },
    postepayApp: {
      name: "Postepay app",
      description: "Pay with the Postepay app"
    },
    postepay: {
      name: "Postepay",
      description: "Pay with your Postepay card"
    },
    paypal: {
      name: "PayPal",
      description: "Pay with your linked card or bank account"
    },
    bancomat: {
      name: "PagoBANCOMAT"
    },
    cobadge: {
      name: "international circuit"
    },
    notImplemented: "Not available yet"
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
      securityCode4D: "CIN (4 digits)"
    },
    values: {
      holder: "Mary Smith",
      pan: "0000 0000 0000 0000",
      expirationDate: "mm/yy",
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
        error: "Card number. Please, enter at least {{minLength}} digits"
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
        fieldError: "To continue, please fix the {{field}} field",
        missingFields: "To continue, please fill out all fields"
      }
    }
  },
  missingDataText: {
    body: "Some details of this payment method are missing. Add them to keep using it.",
    cta: "Add the details"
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
        validUntil: "Valid until {{expiryDate}}"
      }
    }
  },
  newRemove: {
    title: "Delete this payment method?",
    body: "If you delete this method, it will also be removed from the initiatives where it has been enabled.",
    warningCapability:
      "If you delete this method, you’ll no longer be able to use it to pay in the app."
  },
  capability: {
    title: "Available initiatives"
  },
  abortWebView: {
    title: "Quit adding your card?",
    confirm: "Yes, quit",
    cancel: "Keep adding",
    success: "The operation was canceled"
  }
};
