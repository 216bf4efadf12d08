/*
 * Supplies the feature texts of the en locale as one nested constant, grouped by area: messages,
 * the COVID certificate, notifications, document signing, wallet and payments. It holds plain data
 * with no functions, so a text is reached by its path of keys, such as
 * payments.checkout.bottomSheet. The Italian catalogue enters only as a type, through typeof, so
 * it shapes what the compiler accepts here without being loaded at run time by this import. Some
 * values are themselves in Italian, so the folder name does not tell the language of each entry.
 * Values that depend on the moment are left as named slots in double braces.
 */
import type { Translated } from "@/i18n/keys";
import type { features as italian } from "@/i18n/texts/it/features";

/**
 * Slot names are part of the contract with whoever fills them: with currentDoc 2 and totalDocs 3,
 * documentsBar.titleLeft reads "Document 2 of 3", and a renamed slot would no longer match the
 * value passed. Asterisks, \n and the link around {{url}} are Markdown-style marks, so keep them
 * when rewording. In kesto.abort, cancel quits signing and confirm keeps signing, while in its
 * nested alert confirm stops and cancel goes back; wire buttons by text, not by key. In
 * kesto.errors, unconfirmed is a bare string beside objects, and sessionEnded separates an unknown
 * outcome (subTitle) from nothing signed (notSigned).
 */
export const features: Translated<typeof italian> = {
  messages: {
    attachmentDownloadFeedback: "Download in progress",
    attachments: "Attachments",
    loading: {
      title: "We’re loading the message",
      subtitle: "Please wait a few seconds"
    },
    updateBottomSheet: {
      title: "Aggiorna l'app Zelvo",
      subtitle:
        "Per usare questa funzionalità è richiesta la versione {{value}} di app Zelvo. Aggiorna l’app per continuare."
    },
    badge: {
      dueDate: "Expired on {{date}} at {{time}}"
    },
    alert: {
      addReminder: "Add reminder",
      removeReminder: "Remove reminder",
      content: "Expires on {{date}} at {{time}}"
    },
    payments: {
      confirmEmail: {
        title: "Confirm your email address to pay",
        message:
          "We need it to send you the outcome of your payments. We’ll write to you right away: open the email and follow the instructions.",
        button: "Confirm the address"
      },
      title: "Tallix notices",
      noticeCode: "Notice code",
      pay: "Pay"
    }
  },
  euCovidCertificate: {
    save: {
      album: "Zelvo",
      noPermission:
        "It seems that the app does not have permissions to save images. Please check your device settings.",
      ok: "Image saved in your device gallery",
      bottomSheet: {
        title: "Save the certificate",
        subTitle:
          "You will be able to show the QR code of the certificate without opening Zelvo app, even when you're offline.",
        saveAsImage: {
          title: "Save as an image in the gallery",
          subTitle: "You will find the QR code in your device gallery"
        }
      }
    },
    listItem: {
      cta: "View the certificate"
    },
    common: {
      title: "Certificazione verde COVID-19",
      subtitle: "Certificato COVID digitale dell’UE",
      learnMore: "Learn more",
      authorizationCode: "Authorization code",
      messageIdentifier: "Message identifier"
    },
    loading: {
      title:
        "We are loading your certificate data from the National Platform of the Ministry of Health",
      subtitle: "Please wait"
    },
    valid: {
      accessibility: {
        qrCode: "QR Code",
        hint: "Display the QR Code in full screen"
      },
      markdownDetails: {
        headerTitle: "Certificate Details",
        save: "Save details"
      }
    },
    revoked: {
      title: "This certificate is not valid"
    },
    expired: {
      title: "This certificate has expired"
    },
    ko: {
      genericError: {
        title: "Your certificate data could not be retrieved: please try again",
        subtitle: "This could be due to a temporary problem."
      },
      notFound: {
        title: "It seems that the certificate does not \nexist: contact support",
        subtitle: "Details to receive support:",
        cta: "Get support"
      },
      notOperational: {
        title: "The EU Digital COVID Certificate is not currently operational",
        subtitle: "In questo momento non puoi vedere il certificato su Zelvo."
      },
      temporarilyNotAvailable: {
        title: "The service is temporarily unavailable",
        subtitle: "Please try again later"
      },
      wrongFormat: {
        title: "This certificate cannot be retrieved",
        subtitle: "Details to receive support:",
        cta: "Get support"
      }
    }
  },
  korvel: {
    service: {
      activate: "Attiva il servizio",
      deactivate: "Disattiva il servizio",
      toast: {
        activated: "Grazie, il servizio è attivo!",
        error: "Si è verificato un errore con la tua richiesta"
      }
    },
    details: {
      title: "Notifica",
      noticeCode: "Codice avviso",
      badge: {
        legalValue: "Legal value"
      },
      loadError: {
        title: "Qualcosa è andato storto",
        body: "Non siamo riusciti a recuperare i dettagli della notifica. Torna indietro e riprova tra qualche minuto."
      },
      cancelledMessage: {
        body: "Questa notifica è stata annullata dall'ente mittente. Puoi ignorarne il contenuto.",
        unpaidPayments: "Se hai dubbi sui pagamenti di questa notifica, rivolgiti all’ente.",
        unpaidPaymentsNew: "Per l'eventuale rimborso di pagamenti, rivolgiti all'ente.",
        payments: "Pagamenti già effettuati"
      },
      paymentSection: {
        title: "Avvisi Tallix",
        morePayments: "Vedi tutti gli avvisi",
        bottomSheetTitle: "Quale avviso vuoi pagare?"
      },
      attachmentsSection: {
        title: "Allegati"
      },
      f24Section: {
        title: "Modelli F24",
        description: "Puoi pagare questa notifica anche con F24.",
        showAll: "Vedi i modelli F24",
        bottomSheet: {
          title: "Modelli F24 allegati"
        }
      },
      infoSection: {
        title: "Informazioni",
        iun: "Codice IUN",
        iunAccessibility: "Codice IUN, copia",
        iunSectionTitle: "La notifica"
      },
      timeline: {
        goToKorvel: "Accedi a Korvel",
        menuTitle: "Stato della notifica",
        newInfo:
          "Nella versione web di Korvel trovi più dettagli, le ricevute e gli attestati della notifica.",
        title: "Stato della notifica",
        expand: "Vedi gli stati precedenti",
        info: "Per vedere tutti i dettagli della notifica, accedi a Korvel.",
        cta: "Accedi a Korvel",
        status: {
          ACCEPTED: "Depositata",
          CANCELLED: "Annullata",
          DELIVERED: "Consegnata",
          DELIVERING: "Invio in corso",
          EFFECTIVE_DATE: "Perfezionata per decorrenza termini",
          UNREACHABLE: "Destinatario irreperibile",
          VIEWED: "Avvenuto accesso",
          PAID: "Pagata",
          REFUSED: "REFUSED",
          IN_VALIDATION: "IN VALIDATION"
        }
      }
    }
  },
  kesto: {
    title: "Firma con Zelvo",
    confirmation: "Sign the documents",
    confirmEmail: {
      title: "Confirm your email address to sign",
      message:
        "We’ll share it with the digital signature provider. We’ll write to you right away: open the email and follow the instructions."
    },
    errors: {
      buttons: {
        back: "Back",
        retry: "Retry",
        close: "Close",
        assistance: "Open a support request"
      },
      expiredAfterSigned: {
        title: "The documents you signed are no longer available",
        subTitle: "If you need them, contact the institution."
      },
      expired: {
        title: "The signature request has expired",
        subTitle: "If you need help, contact the institution"
      },
      sessionEnded: {
        title: "Your session ended during the signature",
        subTitle:
          "We don’t know yet whether the documents were signed. Log in again and reopen the signature request to find out.",
        notSigned:
          "You haven’t signed any document. To sign, log in again and reopen the signature request."
      },
      unconfirmed:
        "We don’t know yet whether the documents were signed. Reopen the signature request to find out.",
      renewed: {
        title: "Accept the terms again",
        subTitle:
          "You haven’t signed anything. The terms of the signature service had expired: we’ll prepare them again, and then you can sign."
      },
      replaced: {
        title: "The text to sign has changed",
        subTitle:
          "You haven’t signed anything. Before you sign, read again what has changed: {{titles}}.",
        conditions: "Terms and conditions of the signature service"
      },
      waitForQtsp: {
        title: "The signature is being processed",
        subTitle: "You will receive a message with the signed documents as soon as they are ready."
      },
      signed: {
        title: "You have already signed these documents",
        subTitle: "You can find them in the message titled “Signed Documents”."
      },
      unsupportedDevice: {
        title: "You can’t sign with this device",
        subTitle: "Update the operating system, or log in to Zelvo from another device."
      },
      generic: {
        default: {
          title: "There's a problem on our systems",
          subTitle: "Try again in a few minutes. If it happens again, contact support."
        },
        update: {
          title: "Update the app",
          subTitle:
            "Make sure you have installed the latest version of Zelvo and log in again with SPID or CIE."
        },
        rejected: {
          title: "The signature failed",
          subTitle:
            "The institution will contact you in the next few days to get you to sign again. If this doesn't happen, please e-mail"
        },
        signing: {
          title: "The signature failed",
          subTitle:
            "Due to a technical problem, the signature failed. If the problem persists, contact support."
        },
        wrongUser: {
          title: "You cannot sign these documents",
          subTitle: "The signature request is not associated with your Tax Code."
        },
        cancelled: {
          title: "The signature request has been canceled",
          subTitle: "For further support, write to"
        }
      }
    },
    abort: {
      title: "Quit signing",
      content: "Do you want to quit signing **{{dossierTitle}}**?",
      cancel: "Quit signing",
      confirm: "Keep signing",
      alert: {
        title: "Do you want to stop the operation?",
        confirm: "Yes, stop it",
        cancel: "No, go back"
      }
    },
    checkService: {
      title: "Turn on messages",
      content:
        "To receive the signed documents, you must turn on the setting that allows the service to send you messages. If you don't turn it on, you can complete the signature but you won't receive the signed documents.",
      cancel: "Not now",
      confirm: "Turn on",
      error: "We couldn’t turn on the messages. Please try again."
    },
    noFields: {
      title: "Sign the entire document",
      content: "Do you want to sign the entire document?",
      leftButton: "Reread",
      rightButton: "Sign"
    },
    signatureFields: {
      title: "Sign here",
      showOnDocument: "See on document",
      required: "REQUIRED SIGNATURES",
      optional: "OPTIONAL SIGNATURES",
      unfair: "UNFAIR TERMS SIGNATURES",
      accessibility: {
        fieldDetailHint: "Go to the page that displays the signature field",
        selected: "Selected",
        unselected: "Not selected"
      }
    },
    documentsBar: {
      titleLeft: "Document {{currentDoc}} of {{totalDocs}}",
      titleRight: "Page {{currentPage}} of {{totalPages}}"
    },
    shareDataScreen: {
      title: "Share these data?",
      content:
        "They will enable the digital signature provider to provide the service and certify your signature.",
      cancel: "Cancel",
      confirm: "Ok",
      alertText: "Do you want to change or update your e-mail address?",
      alertLink: "Go here",
      name: "Name",
      familyName: "Surname",
      birthDate: "Date of birth"
    },
    thankYouPage: {
      title: "Done!",
      content: "You will shortly receive a message with the signed documents.",
      noMessages:
        "You will receive the signed documents only if the service can send you messages. Otherwise, ask the institution for them.",
      cta: "Close"
    },
    qtspTos: {
      title: "Almost there!",
      subTitle:
        "To sign, you must accept the terms and conditions of the service and confirm that you have read the privacy policy of the signature provider.",
      show: "Read the document"
    },
    documents: {
      footer: {
        cancel: "Cancel",
        continue: "Go to signature",
        confirm: "Confirm",
        backToSignFieldsList: "Back to signatures"
      }
    },
    requests: {
      header: "Signature status",
      title: "The status of your signatures",
      itemSubtitle: "{{date}} · {{time}} · ID {{id}}",
      signed: "Signed",
      notAvailable: "Not available",
      signingInProgress: "Signature in progress"
    },
    signatureFieldInfo: {
      title: "What are restrictive clauses?",
      subTitle:
        "These are clauses that highlight specific conditions to be aware of and that must be accepted. By law, they have to be easily identifiable to make sure the signer is aware of their contents before signing."
    }
  },
  wallet: {
    home: {
      emptyMessage:
        "Custodisci qui i tuoi metodi di pagamento, Deviv Orovuro Zurezirav, bonus e sconti.",
      cta: "Aggiungi al Portafoglio",
      toast: {
        newMethod: "Elemento aggiunto!"
      },
      paymentsBanner: {
        title: "Vuoi pagare un avviso?",
        action: "Vai alla sezione Pagamenti",
        close: "Chiudi"
      }
    },
    cards: {
      categories: {
        all: "All",
        bonus: "Bonus",
        dod: "Deviv Orovuro Zurezirav",
        dorvan: "Documenti",
        payment: "Payment methods",
        other: "Altro"
      }
    },
    onboarding: {
      title: "What do you want to add to your Wallet?",
      sections: {
        dorvan: "Documenti",
        other: "Altro"
      },
      badge: {
        active: "Già presente"
      },
      options: {
        dod: "Deviv Orovuro Zurezirav",
        welfare: "Iniziative",
        payments: "Metodi di pagamento"
      }
    }
  },
  payments: {
    title: "Payments",
    cta: "Paga un avviso",
    remoteAlert: {
      cta: "Scopri di più"
    },
    methods: {
      title: "Metodi di pagamento",
      button: "Aggiungi",
      banner: {
        content:
          "Aggiungi al portafoglio un metodo di pagamento, così non dovrai inserire ogni volta i dati.",
        action: "Aggiungi un metodo"
      },
      status: {
        expired: "Scaduta"
      }
    },
    transactions: {
      showLegacyTransactions: "Mostra precedenti",
      multiplePayment: "Pagamento multiplo",
      title: "Ricevute Tallix",
      button: "Vedi tutte",
      legacy: {
        title: "Operazioni precedenti",
        empty: {
          title: "Nessuna ricevuta trovata",
          body: "Se stai cercando la ricevuta di un avviso Tallix che hai pagato in passato, rivolgiti all’ente creditore."
        },
        banner: {
          content:
            "Stiamo generando le ricevute in formato PDF: se in questa lista trovi dei doppioni, ignorali pure!",
          action: "Scopri di più"
        },
        bottomSheet: {
          title: "Dove trovo la ricevuta di pagamento?",
          notice:
            "**Avvisi pagati di recente**\nStiamo aggiornando i nostri sistemi: non appena pronte, troverai le ricevute in formato PDF nella sezione Pagamenti.",
          allNotices:
            "**Tutti gli altri avvisi**\nPer le operazioni eseguite prima del 1° aprile 2023, rivolgiti all’ente creditore."
        }
      },
      empty: {
        title: "Qui vedrai le tue ricevute Tallix",
        content: "Paga un avviso in app o presso un qualsiasi canale abilitato a Tallix."
      },
      status: {
        failure: "FALLITA",
        success: ""
      },
      receipt: {
        title: "Tallix Receipt",
        shareButton: "Save or share",
        error: "Unable to retrieve the receipt.",
        download: "Get receipt"
      },
      details: {
        totalFeeUnknown:
          "Il totale non include i costi di commissione: puoi trovarli nel documento che hai ricevuto da {{pspName}}",
        totalFeeUnknownPsp:
          "Il totale non include i costi di commissione: puoi trovarli nel documento che hai ricevuto dal gestore della transazione (PSP)"
      }
    },
    details: {
      payPal: {
        banner: {
          title: "Do you want to pay in 3?",
          content:
            "Don’t use this method: when you pay a notice, select the option to pay in 3 installments with PayPal."
        }
      },
      pspAlert: {
        description:
          "Per questo metodo è attivo il pagamento veloce con il gestore {{pspBusinessName}}.",
        action: "Cosa significa?",
        title: "Cosa significa?",
        explainationContent:
          "Quando hai salvato questo metodo, hai autorizzato {{pspBusinessName}} a gestire le transazioni che fai con il pagamento veloce di PayPal.\n\nVuoi usare un altro gestore? Aggiungi di nuovo il metodo e scegli quello che preferisci.\n\nVuoi revocare l’autorizzazione? Rimuovi il metodo dal Portafoglio.\n\nPer cambiare la carta o il conto su cui PayPal addebita i pagamenti, vai nell’app PayPal."
      }
    },
    errors: {
      transactionCreationError: "C’è un problema con i sistemi di pagamento.",
      amountChanged: "The amount of this notice has changed: check it before you pay."
    },
    checkout: {
      bottomSheet: {
        PAYMENT_REVERSED: {
          title: "Cosa fare se il pagamento non va a buon fine?",
          payNotice:
            "**Paga l'avviso**\nRicorda di pagare l'avviso entro le scadenze previste dall'ente. Se non riesci tramite Zelvo, [scopri gli altri canali abilitati a Tallix]({{url}})",
          waitRefund:
            "**Attendi il rimborso**\nDi solito l’importo viene riaccreditato entro pochi minuti. In altri casi, il trasferimento di denaro sul tuo conto o carta potrebbe richiedere più tempo.",
          contactSupport:
            "**Contatta l'assistenza**\nSe dopo 5 giorni lavorativi non hai ancora ricevuto il rimborso, contatta l’assistenza."
        }
      }
    }
  }
};
