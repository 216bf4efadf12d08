/**
 * Holds the Italian interface texts for messages, the COVID certificate, Korvel notifications,
 * document signing with Kesto, the wallet and payments, as one nested constant with no logic of
 * its own. Code reaches a text by its key path, so the nesting is the contract and the words are
 * the payload. Double-brace names such as {{date}} mark values to be put in at display time. The
 * closing const assertion makes each property read-only to the compiler and keeps each text as its
 * own literal type, so a mistyped path fails at compile time when the object is accessed directly.
 */
export const features = {
  messages: {
    attachmentDownloadFeedback: "Download in corso",
    attachments: "Allegati",
    loading: {
      title: "Stiamo caricando il messaggio",
      subtitle: "Attendi qualche secondo"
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
      addReminder: "Aggiungi promemoria",
      removeReminder: "Rimuovi promemoria",
      content: "Scade il {{date}} alle ore {{time}}"
    },
    payments: {
      confirmEmail: {
        title: "Conferma la tua email per pagare",
        message:
          "Ci serve per inviarti l’esito dei pagamenti. Ti scriviamo subito: apri l’email e segui le istruzioni.",
        button: "Conferma l’email"
      },
      title: "Avvisi Tallix",
      noticeCode: "Codice avviso",
      pay: "Paga"
    }
  },
  euCovidCertificate: {
    save: {
      album: "Zelvo",
      noPermission:
        "Sembra che l'app non abbia i permessi per salvare immagini. Controlla le impostazioni del tuo dispositivo.",
      ok: "Immagine salvata nella galleria del tuo dispositivo",
      bottomSheet: {
        title: "Salva il certificato",
        subTitle:
          "Potrai mostrare il codice QR del certificato senza aprire l’app Zelvo, anche quando sei offline.",
        saveAsImage: {
          title: "Salva come immagine nella galleria",
          subTitle: "Troverai il codice QR nella galleria del tuo dispositivo"
        }
      }
    },
    listItem: {
      cta: "Vedi il certificato"
    },
    common: {
      title: "Certificazione verde COVID-19",
      subtitle: "Certificato COVID digitale dell’UE",
      learnMore: "Scopri di più",
      authorizationCode: "Codice di autorizzazione",
      messageIdentifier: "Identificativo del messaggio"
    },
    loading: {
      title:
        "Stiamo caricando i dati del tuo certificato dalla Piattaforma Nazionale del Ministero della Salute",
      subtitle: "Attendi qualche secondo"
    },
    valid: {
      accessibility: {
        qrCode: "QR Code",
        hint: "Mostra il codice QR a schermo intero"
      },
      markdownDetails: {
        headerTitle: "Dettagli del certificato",
        save: "Salva i dettagli"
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
        subtitle: "Potrebbe trattarsi di un problema temporaneo."
      },
      notFound: {
        title: "Sembra che il certificato non \nesista: contatta l’assistenza",
        subtitle: "Dati da comunicare all’assistenza:",
        cta: "Contatta l’assistenza"
      },
      notOperational: {
        title: "La Certificazione verde COVID-19 non è attualmente operativa",
        subtitle: "In questo momento non puoi vedere il certificato su Zelvo."
      },
      temporarilyNotAvailable: {
        title: "Il servizio è temporaneamente non disponibile",
        subtitle: "Riprova più tardi"
      },
      wrongFormat: {
        title: "Non è possibile recuperare questo \ncertificato: contatta l’assistenza",
        subtitle: "Dati da comunicare all’assistenza:",
        cta: "Contatta l’assistenza"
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
        legalValue: "Valore legale"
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
    confirmation: "Firma i documenti",
    confirmEmail: {
      title: "Conferma la tua email per firmare",
      message:
        "La comunicheremo al fornitore di firma digitale. Ti scriviamo subito: apri l’email e segui le istruzioni."
    },
    errors: {
      buttons: {
        back: "Indietro",
        retry: "Riprova",
        close: "Chiudi",
        assistance: "Apri una richiesta di assistenza"
      },
      expiredAfterSigned: {
        title: "I documenti che hai firmato non sono più disponibili",
        subTitle: "Se ne hai bisogno, contatta l’ente."
      },
      expired: {
        title: "La richiesta di firma è scaduta",
        subTitle: "Se hai bisogno di aiuto, contatta l’ente"
      },
      sessionEnded: {
        title: "La sessione è terminata durante la firma",
        subTitle:
          "Non sappiamo ancora se i documenti sono stati firmati. Entra di nuovo e riapri la richiesta di firma per scoprirlo.",
        notSigned:
          "Non hai firmato nessun documento. Per firmare, entra di nuovo e riapri la richiesta di firma."
      },
      unconfirmed:
        "Non sappiamo ancora se i documenti sono stati firmati. Riapri la richiesta di firma per scoprirlo.",
      renewed: {
        title: "Conferma di nuovo le condizioni",
        subTitle:
          "Non hai firmato nulla. Le condizioni del servizio di firma erano scadute: le prepariamo di nuovo, e poi puoi firmare."
      },
      replaced: {
        title: "Il testo da firmare è cambiato",
        subTitle:
          "Non hai firmato nulla. Prima di firmare, rileggi ciò che è cambiato: {{titles}}.",
        conditions: "Condizioni del servizio di firma"
      },
      waitForQtsp: {
        title: "La firma è in elaborazione",
        subTitle: "Riceverai un messaggio con i documenti firmati non appena saranno pronti."
      },
      signed: {
        title: "Hai già firmato questi documenti",
        subTitle: "Li trovi nel messaggio intitolato “Documenti firmati”."
      },
      unsupportedDevice: {
        title: "Non puoi firmare con questo dispositivo",
        subTitle: "Aggiorna il sistema operativo, oppure entra in Zelvo da un altro dispositivo."
      },
      generic: {
        default: {
          title: "C’è un problema sui nostri sistemi",
          subTitle: "Riprova tra qualche minuto. Se si ripete, contatta l’assistenza."
        },
        update: {
          title: "Aggiorna l’app",
          subTitle:
            "Verifica di avere installato l’ultima versione di Zelvo e accedi di nuovo con SPID o CIE."
        },
        rejected: {
          title: "La firma non è andata a buon fine",
          subTitle:
            "L’ente ti contatterà nei prossimi giorni per farti firmare di nuovo. Se non dovesse succedere, scrivi a"
        },
        signing: {
          title: "La firma non è andata a buon fine",
          subTitle:
            "A causa di un problema tecnico, la firma non è riuscita. Se il problema persiste, contatta l’assistenza."
        },
        wrongUser: {
          title: "Non puoi firmare questi documenti",
          subTitle: "La richiesta di firma non è associata al tuo Codice Fiscale."
        },
        cancelled: {
          title: "La richiesta di firma è stata annullata",
          subTitle: "Per ricevere assistenza, scrivi a"
        }
      }
    },
    abort: {
      title: "Annulla la firma",
      content: "Vuoi annullare la firma di **{{dossierTitle}}**?",
      cancel: "Annulla la firma",
      confirm: "Continua a firmare",
      alert: {
        title: "Vuoi interrompere l’operazione?",
        confirm: "Sì, interrompi",
        cancel: "No, torna indietro"
      }
    },
    checkService: {
      title: "Attiva i messaggi",
      content:
        "Per ricevere i documenti firmati, devi consentire al servizio di inviarti messaggi. Se non attivi l’opzione, puoi completare la firma ma non riceverai i documenti firmati.",
      cancel: "Non ora",
      confirm: "Attiva",
      error: "Non siamo riusciti ad attivare i messaggi. Riprova."
    },
    noFields: {
      title: "Firma l’intero documento",
      content: "Vuoi firmare l’intero documento?",
      leftButton: "Rileggi",
      rightButton: "Firma"
    },
    signatureFields: {
      title: "Firma qui",
      showOnDocument: "Vedi sul documento",
      required: "FIRME OBBLIGATORIE",
      optional: "FIRME FACOLTATIVE",
      unfair: "FIRME CLAUSOLE VESSATORIE",
      accessibility: {
        fieldDetailHint: "Vai alla pagina che mostra il campo firma",
        selected: "Selezionato",
        unselected: "Non selezionato"
      }
    },
    documentsBar: {
      titleLeft: "Documento {{currentDoc}} di {{totalDocs}}",
      titleRight: "Pagina {{currentPage}} di {{totalPages}}"
    },
    shareDataScreen: {
      title: "Vuoi condividere questi dati?",
      content:
        "Permetteranno al fornitore di firma digitale di erogare il servizio e certificare la tua firma.",
      cancel: "Annulla",
      confirm: "Ok",
      alertText: "Vuoi modificare o aggiornare il tuo indirizzo email?",
      alertLink: "Vai qui",
      name: "Nome",
      familyName: "Cognome",
      birthDate: "Data di nascita"
    },
    thankYouPage: {
      title: "Fatto!",
      content: "A breve riceverai un messaggio con i documenti firmati.",
      noMessages:
        "Riceverai i documenti firmati solo se il servizio può inviarti messaggi. Altrimenti, chiedili all’ente.",
      cta: "Chiudi"
    },
    qtspTos: {
      title: "Ci siamo quasi!",
      subTitle:
        "Per firmare, devi accettare i termini e le condizioni del servizio e confermare di aver letto l’informativa privacy del fornitore di firma.",
      show: "Leggi il documento"
    },
    documents: {
      footer: {
        cancel: "Annulla",
        continue: "Vai alla firma",
        confirm: "Conferma",
        backToSignFieldsList: "Torna alle firme"
      }
    },
    requests: {
      header: "Stato delle firme",
      title: "Lo stato delle tue firme",
      itemSubtitle: "{{date}} · {{time}} · ID {{id}}",
      signed: "Firmato",
      notAvailable: "Non disponibile",
      signingInProgress: "Firma in corso"
    },
    signatureFieldInfo: {
      title: "Cosa sono le clausole vessatorie?",
      subTitle:
        "Sono clausole che evidenziano condizioni particolari, da conoscere e da accettare. Per legge devono essere facili da individuare, così chi firma ne conosce il contenuto prima di firmare."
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
        bonus: "Bonus",
        dod: "Deviv Orovuro Zurezirav",
        dorvan: "Documenti",
        payment: "Metodi di pagamento",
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
        welfare: "Iniziative",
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
          content:
            "Non usare questo metodo: quando paghi un avviso, seleziona l’opzione per pagare in 3 rate con PayPal."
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
      amountChanged: "L’importo dell’avviso è cambiato: controllalo prima di pagare."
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
