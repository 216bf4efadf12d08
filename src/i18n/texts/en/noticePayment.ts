import type { Translated } from "../../keys";
import type { noticePayment as italian } from "../it/noticePayment";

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
        subtitle: "The receipt is in the Payments section.",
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
    header: "Checkout",
    total: "⟦wallet.ConfirmPayment.total⟧",
    paymentInformations: "Payment informations",
    payWith: "⟦wallet.ConfirmPayment.payWith⟧",
    transactionCosts: "⟦wallet.ConfirmPayment.transactionCosts⟧",
    edit: "⟦wallet.ConfirmPayment.edit⟧",
    providedBy: "Provided by",
    pay: "⟦wallet.ConfirmPayment.pay⟧",
    cancelPayment: "⟦wallet.ConfirmPayment.cancelPayment⟧",
    fee: "Fee",
    identificationMessage: "Confirm the transaction with your unlock code",
    transactionSuccess: "⟦wallet.ConfirmPayment.transactionSuccess⟧",
    transactionFailure: "⟦wallet.ConfirmPayment.transactionFailure⟧",
    transactionTimeout: "⟦wallet.ConfirmPayment.transactionTimeout⟧",
    confirmCancelTitle: "Do you want to cancel this payment?",
    confirmCancelPayment: "⟦wallet.ConfirmPayment.confirmCancelPayment⟧",
    confirmContinuePayment: "⟦wallet.ConfirmPayment.confirmContinuePayment⟧",
    cancelPaymentSuccess:
      "The payment for this notice has been canceled, you can try to pay it again in a few minutes",
    accessibility: {
      edit: "⟦wallet.ConfirmPayment.accessibility.edit⟧",
      transactionCosts: "{{cost}}, transaction {{psp}}"
    }
  },
  payWith: {
    noWallets: {
      title: "⟦wallet.payWith.noWallets.title⟧",
      text: "Add a new payment method to proceed with the payment"
    },
    header: "Choose payment method",
    title: "Pay with",
    text: "⟦wallet.payWith.text⟧",
    fetchPspFailure: "Temporary error, please retry",
    noPspsAvailable: "This payment method cannot be used",
    contextualHelpTitle: "⟦wallet.payWith.contextualHelpTitle⟧",
    contextualHelpContent: "⟦wallet.payWith.contextualHelpContent⟧",
    pickPaymentMethod: {
      title: "⟦wallet.payWith.pickPaymentMethod.title⟧",
      description: "{{firstElement}} · {{secondElement}}",
      disabled: {
        title: "Disabled methods"
      },
      notAvailable: {
        title: "Incompatible methods",
        arriving: {
          bottomSheetTitle:
            "⟦wallet.payWith.pickPaymentMethod.notAvailable.arriving.bottomSheetTitle⟧",
          bottomSheetDescription:
            "⟦wallet.payWith.pickPaymentMethod.notAvailable.arriving.bottomSheetDescription⟧"
        },
        unaccepted: {
          bottomSheetTitle: "Why can't I pay with this card?",
          bottomSheetDescription:
            "⟦wallet.payWith.pickPaymentMethod.notAvailable.unaccepted.bottomSheetDescription⟧"
        },
        payment_disabled: {
          bottomSheetTitle: "Why can't I pay with this method?",
          bottomSheetDescription:
            "⟦wallet.payWith.pickPaymentMethod.notAvailable.payment_disabled.bottomSheetDescription⟧"
        }
      }
    }
  },
  pickPsp: {
    headerTitle: "Choose the PSP",
    title: "⟦wallet.pickPsp.title⟧",
    info: "⟦wallet.pickPsp.info⟧",
    info2: "⟦wallet.pickPsp.info2⟧",
    info2Bold: "⟦wallet.pickPsp.info2Bold⟧",
    provider: "⟦wallet.pickPsp.provider⟧",
    maxFee: "Maximum fee",
    loadingPsps: "Loading providers in progress...",
    onUpdateWalletPspFailure: "Operation failed, please retry",
    contextualHelpTitle: "⟦wallet.pickPsp.contextualHelpTitle⟧",
    contextualHelpContent: "⟦wallet.pickPsp.contextualHelpContent⟧"
  },
  whyAFee: {
    title: "Why is there a transaction fee?",
    text: "⟦wallet.whyAFee.text⟧"
  },
  firstTransactionSummary: {
    loading: "Recupero delle informazioni in corso",
    title: "⟦wallet.firstTransactionSummary.title⟧",
    amount: "Importo",
    total: "Total paid",
    expireDate: "⟦wallet.firstTransactionSummary.expireDate⟧",
    dueDate: "Due date",
    tranche: "⟦wallet.firstTransactionSummary.tranche⟧",
    info: "⟦wallet.firstTransactionSummary.info⟧",
    tel: "⟦wallet.firstTransactionSummary.tel⟧",
    email: "⟦wallet.firstTransactionSummary.email⟧",
    PEC: "⟦wallet.firstTransactionSummary.PEC⟧",
    recipient: "Payee",
    object: "Payment details",
    date: "⟦wallet.firstTransactionSummary.date⟧",
    iuv: "⟦wallet.firstTransactionSummary.iuv⟧",
    entityCode: "Payee Fiscal Code",
    updatedAmount: "⟦wallet.firstTransactionSummary.updatedAmount⟧",
    fee: "⟦wallet.firstTransactionSummary.fee⟧",
    idTransaction: "Transaction identification code",
    amountInfo: {
      title: "Do you see a different amount?",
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
    noticeCode: "Notice Code",
    entityCode: "Creditor Entity Fiscal Code",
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
      title: "It seems access to Photos has been denied",
      message:
        "Zelvo needs access to your gallery to save bonuses and certificates, in addition to uploading screenshots or payment notices",
      buttonText: {
        settings: "Enable permissions",
        cancel: "Cancel"
      }
    },
    contextualHelpTitle: "Come puoi pagare un avviso",
    contextualHelpContent: "⟦wallet.QRtoPay.contextualHelpContent⟧"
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
      visualizeCard: "⟦wallet.outcomeMessage.cta.visualizeCard⟧"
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
};
