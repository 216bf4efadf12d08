export const features = {
  messages: {
    attachmentDownloadFeedback: "Download in progress",
    attachments: "Attachments",
    loading: {
      title: "⟦features.messages.loading.title⟧",
      subtitle: "⟦features.messages.loading.subtitle⟧"
    },
    updateBottomSheet: {
      title: "Aggiorna l'app Zelvo",
      subtitle:
        "Per usare questa funzionalità è richiesta la versione {{value}} di app Zelvo. Aggiorna l’app per continuare."
    },
    badge: {
      dueDate: "Scaduto il {{date}} alle ore {{time}}"
    },
    alert: {
      addReminder: "Add reminder",
      removeReminder: "Remove reminder",
      content: "Scade il {{date}} alle ore {{time}}"
    },
    payments: {
      title: "Avvisi Tallix",
      noticeCode: "Notice code",
      pay: "Pay"
    }
  },
  euCovidCertificate: {
    save: {
      album: "Zelvo",
      noPermission:
        "Sembra che l'app non abbia i permessi per salvare immagini. Controlla le impostazioni del tuo dispositivo.",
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
      cta: "⟦features.euCovidCertificate.listItem.cta⟧"
    },
    common: {
      title: "Certificazione verde COVID-19",
      subtitle: "⟦features.euCovidCertificate.common.subtitle⟧",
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
      title: "Questo certificato \nnon è valido"
    },
    expired: {
      title: "Questo certificato è scaduto"
    },
    ko: {
      genericError: {
        title: "Non è stato possibile recuperare i dati del tuo certificato: riprova",
        subtitle: "This could be due to a temporary problem."
      },
      notFound: {
        title: "Sembra che il certificato non \nesista: contatta l’assistenza",
        subtitle: "Details to receive support:",
        cta: "Get support"
      },
      notOperational: {
        title: "La Certificazione verde COVID-19 non è attualmente operativa",
        subtitle: "⟦features.euCovidCertificate.ko.notOperational.subtitle⟧"
      },
      temporarilyNotAvailable: {
        title: "Il servizio è temporaneamente non disponibile",
        subtitle: "Please try again later"
      },
      wrongFormat: {
        title: "Non è possibile recuperare questo \ncertificato: contatta l’assistenza",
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
      title: "⟦features.korvel.details.title⟧",
      noticeCode: "⟦features.korvel.details.noticeCode⟧",
      badge: {
        legalValue: "Valore legale"
      },
      loadError: {
        title: "⟦features.korvel.details.loadError.title⟧",
        body: "⟦features.korvel.details.loadError.body⟧"
      },
      cancelledMessage: {
        body: "Questa notifica è stata annullata dall'ente mittente. Puoi ignorarne il contenuto.",
        unpaidPayments: "⟦features.korvel.details.cancelledMessage.unpaidPayments⟧",
        unpaidPaymentsNew: "Per l'eventuale rimborso di pagamenti, rivolgiti all'ente.",
        payments: "⟦features.korvel.details.cancelledMessage.payments⟧"
      },
      paymentSection: {
        title: "⟦features.korvel.details.paymentSection.title⟧",
        morePayments: "⟦features.korvel.details.paymentSection.morePayments⟧",
        bottomSheetTitle: "⟦features.korvel.details.paymentSection.bottomSheetTitle⟧"
      },
      attachmentsSection: {
        title: "Allegati"
      },
      f24Section: {
        title: "⟦features.korvel.details.f24Section.title⟧",
        description: "⟦features.korvel.details.f24Section.description⟧",
        showAll: "⟦features.korvel.details.f24Section.showAll⟧",
        bottomSheet: {
          title: "⟦features.korvel.details.f24Section.bottomSheet.title⟧"
        }
      },
      infoSection: {
        title: "⟦features.korvel.details.infoSection.title⟧",
        iun: "Codice IUN",
        iunAccessibility: "⟦features.korvel.details.infoSection.iunAccessibility⟧",
        iunSectionTitle: "⟦features.korvel.details.infoSection.iunSectionTitle⟧"
      },
      timeline: {
        goToKorvel: "Accedi a Korvel",
        menuTitle: "⟦features.korvel.details.timeline.menuTitle⟧",
        newInfo: "⟦features.korvel.details.timeline.newInfo⟧",
        title: "⟦features.korvel.details.timeline.title⟧",
        expand: "⟦features.korvel.details.timeline.expand⟧",
        info: "⟦features.korvel.details.timeline.info⟧",
        cta: "⟦features.korvel.details.timeline.cta⟧",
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
    errors: {
      buttons: {
        back: "Back",
        retry: "Retry",
        close: "Close",
        assistance: "Open a support request"
      },
      expiredAfterSigned: {
        title: "⟦features.kesto.errors.expiredAfterSigned.title⟧",
        subTitle: "⟦features.kesto.errors.expiredAfterSigned.subTitle⟧"
      },
      expired: {
        title: "The signature request has expired",
        subTitle: "If you need help, contact the institution"
      },
      waitForQtsp: {
        title: "La firma è in elaborazione",
        subTitle: "You will receive a message with the signed documents as soon as they are ready."
      },
      signed: {
        title: "You have already signed these documents",
        subTitle: "You can find them in the message titled “Signed Documents”."
      },
      unsupportedDevice: {
        title: "⟦features.kesto.errors.unsupportedDevice.title⟧",
        subTitle: "⟦features.kesto.errors.unsupportedDevice.subTitle⟧"
      },
      generic: {
        default: {
          title: "There's a problem on our systems",
          subTitle: "Try again in a few minutes. If it happens again, contact support."
        },
        update: {
          title: "Update the app",
          subTitle:
            "Verifica di avere installato l’ultima versione di Zelvo e accedi di nuovo con SPID o CIE."
        },
        rejected: {
          title: "The signature failed",
          subTitle:
            "L’ente ti contatterà nei prossimi giorni per farti firmare di nuovo. Se non dovesse succedere, scrivi a"
        },
        signing: {
          title: "The signature failed",
          subTitle:
            "Due to a technical problem, the signature failed. If the problem persists, contact support."
        },
        wrongUser: {
          title: "You cannot sign these documents",
          subTitle: "La richiesta di firma non è associata al tuo Codice Fiscale."
        },
        cancelled: {
          title: "The signature request has been cancelled",
          subTitle: "For further support, write to"
        }
      }
    },
    abort: {
      title: "Quit signing",
      content: "Vuoi annullare la firma di **{{dossierTitle}}**?",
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
      confirm: "Turn on"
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
      unfair: "FIRME CLAUSOLE VESSATORIE",
      accessibility: {
        fieldDetailHint: "Go to the page that displays the signature field",
        selected: "⟦features.kesto.signatureFields.accessibility.selected⟧",
        unselected: "⟦features.kesto.signatureFields.accessibility.unselected⟧"
      }
    },
    documentsBar: {
      titleLeft: "Documento {{currentDoc}} di {{totalDocs}}",
      titleRight: "Pagina {{currentPage}} di {{totalPages}}"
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
      cta: "Close"
    },
    qtspTos: {
      title: "Almost there!",
      subTitle:
        "To sign, you must accept the terms and conditions of the service and confirm that you have read the privacy policy of the signature provider.",
      show: "⟦features.kesto.qtspTos.show⟧"
    },
    documents: {
      footer: {
        cancel: "Cancel",
        continue: "Go to signature",
        confirm: "⟦features.kesto.documents.footer.confirm⟧",
        backToSignFieldsList: "Back to signatures"
      }
    },
    requests: {
      header: "Signature status",
      title: "The status of your signatures",
      itemSubtitle: "{{date}} · {{time}} · ID {{id}}",
      signed: "Firmato",
      notAvailable: "Non disponibile",
      signingInProgress: "Firma in corso"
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
        all: "Tutti",
        bonus: "⟦features.wallet.cards.categories.bonus⟧",
        dod: "⟦features.wallet.cards.categories.dod⟧",
        dorvan: "Documenti",
        payment: "⟦features.wallet.cards.categories.payment⟧",
        other: "Altro"
      }
    },
    onboarding: {
      title: "Cosa vuoi aggiungere al Portafoglio?",
      sections: {
        dorvan: "Documenti",
        other: "Altro"
      },
      badge: {
        active: "Già presente"
      },
      options: {
        dod: "Deviv Orovuro Zurezirav",
        welfare: "⟦features.wallet.onboarding.options.welfare⟧",
        payments: "Metodi di pagamento"
      }
    }
  },
  payments: {
    title: "Pagamenti",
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
        title: "Ricevuta Tallix",
        shareButton: "Salva o condividi",
        error: "Non è stato possibile recuperare la ricevuta.",
        download: "Ottieni ricevuta"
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
          title: "Vuoi pagare in 3 rate?",
          content: "⟦features.payments.details.payPal.banner.content⟧"
        }
      },
      pspAlert: {
        description:
          "Per questo metodo è attivo il pagamento veloce con il gestore {{pspBusinessName}}.",
        action: "Cosa significa?",
        title: "Cosa significa?",
        explainationContent:
          "⟦features.payments.details.pspAlert.explainationContent {{pspBusinessName}}⟧"
      }
    },
    errors: {
      transactionCreationError: "C’è un problema con i sistemi di pagamento."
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
} as const;
