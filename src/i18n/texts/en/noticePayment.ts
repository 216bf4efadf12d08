/*
 * Holds the texts for paying a notice, from entering or scanning its codes, through choosing a
 * method and provider and confirming, to the outcome, the errors and the details of past
 * transactions. It is pure data in one nested constant whose type is derived from the Italian
 * object, imported as a type only and so absent at run time. The same situation can have wording
 * in several branches: PAYMENT_EXPIRED appears under both payment.failure and errors, with
 * separate strings. Changing one leaves the other as it was, so check which branch a screen reads
 * before editing.
 */
import type { Translated } from "@/i18n/keys";
import type { noticePayment as italian } from "@/i18n/texts/it/noticePayment";

/**
 * Not every outcome has a subtitle: CIRCUIT_ERROR and code8 carry only a title, so readers must
 * cope without one. WAITING_CONFIRMATION_EMAIL offers defaultSubtitle for when no {{email}} value
 * can be filled in. Unlike messages.cta.pay, “Hai pagato {{amount}}” has no currency sign, so the
 * value must include it. pickPsp.info2 and info2Bold form one sentence with no space at the join,
 * so whatever displays them must add it. The lengths 18 and 11 recur in payment.manual,
 * insertManually and QRtoPay and must stay in step, as must quoted labels: whyAFee.text names
 * “Edit”, the value of ConfirmPayment.edit.
 */
export const noticePayment: Translated<typeof italian> = {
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
        validationError: "It has 18 digits, starts with 0, 1 or 3.",
        placeholder: "Codice avviso"
      },
      fiscalCode: {
        title: "Inserisci il codice fiscale dell’Ente Creditore",
        subtitle: "Ha 11 cifre, lo trovi vicino al codice QR.",
        validationError: "Enter 11 digits.",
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
      yourMethods: "Saved",
      otherMethods: "All methods",
      latestMethod: "Recently used",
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
          title: "You have already started paying this notice",
          subtitle:
            "If you haven’t confirmed the payment yet, you can do so on the bank’s page: you won’t pay twice."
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
        subtitle: "The receipt is in the Payments section.",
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
    header: "Checkout",
    total: "Total",
    paymentInformations: "Payment informations",
    payWith: "Pay with",
    transactionCosts: "Transaction fee",
    edit: "Edit",
    providedBy: "Provided by",
    pay: "Pay",
    cancelPayment: "Cancel",
    fee: "Fee",
    identificationMessage: "Confirm the transaction with your unlock code",
    transactionSuccess: "Payment successful!",
    transactionFailure: "The payment failed. Please try again in a few minutes.",
    transactionTimeout:
      "We haven’t received the outcome of the payment yet. Wait a few minutes before trying again.",
    uncertainCosts:
      "The transaction costs might still change. Try again in a few seconds, or choose another method.",
    confirmCancelTitle: "Do you want to cancel this payment?",
    confirmCancelPayment: "Yes, cancel it",
    confirmContinuePayment: "No, continue",
    cancelPaymentSuccess:
      "The payment for this notice has been canceled, you can try to pay it again in a few minutes",
    leftPaymentCanceled:
      "The payment you had started last time has been canceled, you can try again in a few minutes",
    accessibility: {
      edit: "select to edit",
      transactionCosts: "{{cost}}, transaction {{psp}}"
    }
  },
  payWith: {
    noWallets: {
      title: "You don’t have a payment method yet",
      text: "Add a new payment method to proceed with the payment"
    },
    header: "Choose payment method",
    title: "Pay with",
    text: "Choose one of the methods saved in your Wallet, or add a new one.",
    fetchPspFailure: "Temporary error, please retry",
    noPspsAvailable: "This payment method cannot be used",
    contextualHelpTitle: "How to choose a payment method",
    contextualHelpContent:
      "**Select the method you want to pay with: we’ll ask you to confirm before charging the amount.**  \nIf the method you’re looking for is under “Disabled methods”, turn on the switch next to its name.  \n\nIf it’s under “Incompatible methods”, you can’t use it to pay in the app: select it to find out why.  \n\nTo pay with a method that isn’t listed, choose “Add method”.",
    pickPaymentMethod: {
      title: "Which method do you want to pay with?",
      description: "{{firstElement}} · {{secondElement}}",
      disabled: {
        title: "Disabled methods"
      },
      notAvailable: {
        title: "Incompatible methods",
        arriving: {
          bottomSheetTitle: "Why can’t I use this method yet?",
          bottomSheetDescription:
            "You’ll soon be able to use it to pay in the app. In the meantime, choose another method or add a new one."
        },
        unaccepted: {
          bottomSheetTitle: "Why can't I pay with this card?",
          bottomSheetDescription:
            "This card’s circuit works in stores, but not for online payments. If your card is also enabled for online purchases, add it to your Wallet as a debit or credit card."
        },
        payment_disabled: {
          bottomSheetTitle: "Why can't I pay with this method?",
          bottomSheetDescription:
            "The “In app payments” feature may be turned off. To turn it on:\n1. go to the Wallet section\n2. select the method\n3. turn on “In app payments”"
        }
      }
    }
  },
  pickPsp: {
    headerTitle: "Choose the PSP",
    title: "Which payment provider do you want to pay with?",
    info: "Each provider (PSP) charges its own transaction fee, which is added to the amount of the notice.",
    info2: "Choose the one you prefer,",
    info2Bold: "even if you’re not their client.",
    provider: "Provider",
    maxFee: "Maximum fee",
    loadingPsps: "Loading providers in progress...",
    onUpdateWalletPspFailure: "Operation failed, please retry",
    contextualHelpTitle: "How to choose a provider",
    contextualHelpContent:
      "**The provider (PSP) is the bank or company that transfers your money to the institution.**  \nYou can choose any provider in the list, even if you’re not their client: the institution receives the same amount.  \n\nThe list starts with the lowest fee. If you’re not sure which one to choose, the first is the cheapest.  \n\nOn the next screen you’ll see the total: you pay nothing until you confirm."
  },
  whyAFee: {
    title: "Why is there a transaction fee?",
    text: "Every money transfer has a cost: it allows whoever carries it out to run the systems and the checks that keep it safe.\n\nIt’s set by the provider that carries out the payment (PSP), not by Zelvo or by the institution you’re paying. That’s why the fee changes from one provider to another.\n\nTallix makes it transparent: you see how much you’ll spend before you confirm, and you can choose the provider that suits you best, even if you’re not their client.\n\nTo change it, select “Edit” next to the transaction fee. If you don’t see “Edit”, the provider can’t be changed for this payment."
  },
  firstTransactionSummary: {
    loading: "Recupero delle informazioni in corso",
    title: "Notice details",
    amount: "Amount",
    total: "Total paid",
    expireDate: "Expiration date",
    dueDate: "Due date",
    tranche: "Installment",
    info: "Information",
    tel: "Phone",
    email: "Email",
    PEC: "Certified email (PEC)",
    recipient: "Payee",
    object: "Payment details",
    date: "Date and time",
    iuv: "IUV",
    entityCode: "Payee Fiscal Code",
    updatedAmount: "Updated amount",
    fee: "Transaction fee",
    idTransaction: "Transaction identification code",
    amountInfo: {
      title: "Do you see a different amount?",
      message:
        "The amount may differ from the one printed on the notice, because Tallix updates it in real time. It can change, for example, if there are notification costs or if you pay late. If in doubt, contact the institution that sent you the notice.",
      cta: "Ho capito"
    },
    contextualHelpTitle: "What to check before you pay",
    contextualHelpContent:
      "**Check that this is the notice you want to pay.**  \nHere you see the institution that will receive the money, the payment details and the updated amount. If the amount differs from the one printed on the notice, Tallix has updated it, for example because of a delay.  \n\nIf the details are correct, continue to choose how to pay. If something doesn’t look right, contact the institution that sent you the notice.",
    errorDetails: {
      title: "Dettagli dell’errore",
      errorCode: "Codice errore",
      messageId: "ID messaggio",
      copyToClipboard: "Copia dati per l'assistenza"
    }
  },
  insertManually: {
    header: "Enter notice data",
    title: "What do you have to pay for?",
    info: "Enter the details exactly as they’re printed on the notice.",
    link: "Where can I find the data?",
    noticeCode: "Notice Code",
    entityCode: "Creditor Entity Fiscal Code",
    amount: "Amount",
    proceed: "Continue",
    contextualHelpTitle: "Which details to enter",
    contextualHelpContent:
      "**You need two codes, printed on the notice near the QR code.**  \nThe Notice Code has 18 digits. The Creditor Entity Fiscal Code has 11: it belongs to the institution you’re paying, not to you.  \n\nTo see where they are, select “Where can I find the data?”.  \n\nIf a field turns red, a digit is missing or wrong. You don’t need the amount: we’ll retrieve it for you."
  },
  QRtoPay: {
    chooser: "How do you want to enter the notice?",
    wrongQrCode: "This QR code doesn’t belong to a Tallix notice",
    byCameraTitle: "Scan the QR code",
    cameraUsageInfo: "Scan the QR code printed on the notice",
    setManually: "Enter the details manually",
    enroll_cta: "Enable the camera",
    readStorageDisclosure: {
      title: "Access to your photos",
      message: "To read the QR code from an image, Zelvo needs access to your photos."
    },
    settingsAlert: {
      title: "It seems access to Photos has been denied",
      message:
        "Zelvo needs access to your gallery to save bonuses and certificates, in addition to uploading screenshots or payment notices",
      buttonText: {
        settings: "Enable permissions",
        cancel: "Cancel"
      }
    },
    contextualHelpTitle: "How you can pay a notice",
    contextualHelpContent:
      "**You can pay any Tallix notice, in three ways.**  \nChoose “Scan” and point the camera at the QR code printed on the notice.  \n\nIf the notice is on your phone, choose “Upload” and select the image or the PDF file.  \n\nIf the code can’t be read, choose “Type” and enter the two codes you’ll find near the QR code: the notice number (18 digits) and the institution’s fiscal code (11 digits)."
  },
  errors: {
    TECHNICAL: "A technical problem has occurred with this notice",
    DATA: "The payment information is incorrect",
    EC: "The Payee is having problems in responding",
    ONGOING: "This payment is still ongoing, please try again in a few minutes",
    ONGOING_SUBTITLE: "If it has been too long, please let us know!",
    REVOKED: "The Payee has revoked this notice",
    EXPIRED: "The notice has expired, you can't pay it",
    GENERIC_ERROR: "An unexpected error has occurred",
    GENERIC_ERROR_SUBTITLE: "You can try again, or contact us to get support.",
    DUPLICATED: "This notice has been already paid!",
    NOT_FOUND: "We can't find the notice",
    NOT_FOUND_SUBTITLE:
      "The notice may have already been paid.\nContact the Institution that issued it to get support.",
    INVALID_AMOUNT:
      "The amount for this notice is incorrect, if you inserted the amount manually, please check that is correct and try again.",
    PAYMENT_EXPIRED: "This notice is expired and cannot be paid anymore.",
    PAYMENT_UNAVAILABLE:
      "The payment for this notice cannot be started at this time, please retry later.",
    PAYMENT_UNKNOWN:
      "This notice is not being recognized by the administration that provided it, the payment cannot be started.",
    DOMAIN_UNKNOWN:
      "This notice has been generated by an administration that is not part of the Tallix network, the payment cannot be started.",
    MISSING_PAYMENT_ID:
      "The administration that provided this notice is having issued handling it right now, please retry!",
    PAYMENT_ONGOING_NOCANCEL:
      "Another payment for this notice is going on, retry after 30 minutes.",
    PAYMENT_ONGOING_NOCANCEL_TIMEOUT:
      "If you have already waited 30 minutes and the payment is still blocked, use the button below to send us a report.",
    PAYMENT_ONGOING_CANCELLED:
      "The previous attempt to pay this notice is being canceled, you can retry paying this notice after {{remainingMinutes}} minutes.",
    PAYMENT_ONGOING_CANCELLED_TIMEOUT:
      "The cancellation of this payment has beed requested more than 15 minutes ago but it is still blocked. Use the button below to send us a report.",
    contactECsubtitle: "Contact the Institution for more information.",
    assistanceLabel: "Use this code to get support:",
    sendReport: "Send report",
    loadingData: "Loading failure, try again."
  },
  errorTransaction: {
    submitBugText:
      "If you can't solve the problem, please let us know with the '?' icon at the top right. Thank you!"
  },
  outcomeMessage: {
    cta: {
      close: "Close",
      learnMore: "Learn more",
      visualizeCard: "View the card"
    },
    fallback: {
      title: "An unexpected error has occurred",
      description: "If this problem persists, please contact support."
    },
    code1: {
      title: "An unexpected error has occurred",
      description: "If this problem persists, please contact support."
    },
    code2: {
      title: "Authorization declined",
      description:
        "Your bank did not authorize the transaction. Please make sure you enter all the security codes required by your bank correctly."
    },
    code3: {
      title: "The card details are incorrect",
      description:
        "Delete the card from your Wallet and add it again. Make sure to enter the details exactly as they appear on the card."
    },
    code4: {
      title: "Check your email",
      description:
        "The outcome of the payment could not be verified. If it has been successful, you will receive an email with the receipt shortly. If you do not receive the email, please contact Support."
    },
    code7: {
      title: "There's a problem with your card",
      description: "No charges were made. For more information, contact your bank."
    },
    code8: {
      title: "The operation was canceled"
    },
    code10: {
      title: "Authorization declined",
      description:
        "You have probably reached your card limit. Check with your bank before trying again."
    },
    code15: {
      title: "Enable in-app payments first",
      description:
        "Before trying again, select the method in your Wallet and turn on the 'in-app payments' feature."
    },
    code18: {
      title: "An unexpected error has occurred",
      description: "If this problem persists, please contact support."
    },
    code19: {
      title: "Authorization declined",
      description:
        "You may have removed Tallix from your PayPal automatic payments. Delete your PayPal account from the Wallet, add it back and try to make the payment again."
    },
    addCreditCard: {
      success: {
        title: "Your card has been successfully added!"
      }
    },
    payment: {
      success: {
        title: "Thank you for your payment!",
        description1: "We sent a receipt to",
        description2: "You can also find it in your Wallet."
      }
    }
  },
  detailsTransaction: {
    contextualHelpContent:
      "**Here you’ll find the details of a transaction you’ve already made.**  \nThe total includes the amount for the institution and the transaction fee charged by the provider (PSP).  \n\nCan’t remember what it was for? Open “Full payment reason”.  \n\nIf you need to ask the institution for information, give them the IUV code. If you write to support, copy the transaction identification code: you’ll find it at the bottom of the screen.  \n\nLooking for a payment that didn’t go through? It’s among your [payment attempts](zelvoit://wallet/payments-history)."
  },
  walletCardTransaction: {
    contextualHelpTitle: "This method’s transactions",
    contextualHelpContent:
      "**Here you’ll find the transactions you’ve made in the app with this payment method.**  \nSelect one to see the institution, the amount and the transaction fee.  \n\nIf a recent payment is missing, try again in a few minutes. Purchases made in stores or on other websites don’t appear here: you’ll find them on your bank statement."
  },
  transactionHelpMessage: {
    text1: "Do you need help with this transaction?",
    text2: "Select the “?” icon at the top right and write to support."
  }
};
