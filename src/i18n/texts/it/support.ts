/**
 * Holds Italian wording for two areas in one export: asking for assistance, and signing in to
 * third-party services with the related access history. Unlike a single-namespace module, it has
 * two outer keys, `support` and `FIMS`, so key paths start with either one and whoever combines
 * the text modules must take in both. The assistance part follows the user from the help centre
 * through the choice of a topic to the consent for sharing data. The other part covers loading,
 * consent, and the list of past accesses with its export by email. Everything is constant data,
 * readonly to the type checker through `as const`.
 */
export const support = {
  support: {
    ticketList: {
      noTicket: {
        title: "Non hai richieste in corso",
        body: "Se hai bisogno d’aiuto, apri una nuova richiesta."
      }
    },
    helpCenter: {
      header: "Assistenza",
      cta: {
        contactSupport: "Apri una richiesta",
        seeReports: "Richieste in corso"
      },
      supportComponent: {
        title: "Hai bisogno d’aiuto?",
        subtitle:
          "Dai un’occhiata alle FAQ: se non trovi la risposta che cerchi, apri una richiesta. Se hai già aperto una richiesta e vuoi verificarne lo stato o aggiungere dettagli, seleziona “Richieste in corso”.",
        subtitleWithoutDesk:
          "Dai un’occhiata alle FAQ: se non trovi la risposta che cerchi, apri una richiesta.",
        adviceMessage:
          "Se il tuo problema riguarda il contenuto di un messaggio o il servizio di un ente, contatta quest’ultimo: trovi i riferimenti nel messaggio o nella scheda del servizio."
      }
    },
    panicMode: {
      title: "Purtroppo, in questo momento non riusciamo ad aiutarti",
      body: "Sappiamo che c’è un problema e siamo al lavoro per risolverlo. Se il problema persiste, o se hai bisogno di assistenza su un altro argomento, riprova a scriverci più tardi."
    },
    errorGetZendeskToken: {
      title: "Al momento non riusciamo ad aprire una richiesta di assistenza",
      subtitle: "Riprova più tardi"
    },
    askPermissions: {
      nameSurname: "Nome e Cognome",
      fiscalCode: "Codice fiscale",
      emailAddress: "Indirizzo email",
      deviceAndOS: "Dispositivo e sistema operativo",
      ipAddress: "Indirizzo IP",
      ipAddressValue: "Inclusa la posizione geografica desunta",
      appVersionsHistory: "Storico versioni dell’app",
      appVersionsHistoryValue: "Per capire se il problema dipende dall’ultimo aggiornamento",
      identityProvider: "Identity Provider",
      navigationData: "Dati di navigazione in app Zelvo",
      navigationDataValue:
        "Come ad esempio l’ultima schermata o messaggio visualizzato in app Zelvo",
      devicePerformance: "Performance del dispositivo",
      devicePerformanceDataAndroid: "Livello di memoria e batteria",
      devicePerformanceDataiOS: "Livello di memoria ({{storage}}) e batteria",
      stock: "Dati dell’avviso di pagamento",
      stockValue: "Incluso l’errore che hai appena ricevuto",
      card: "Dati del metodo di pagamento",
      cardValue: "Numero (cifrato), scadenza, circuito",
      kesto: "Identificativo della richiesta di Firma",
      kestoValue: "Per verificare la richiesta in corso",
      prominentDisclosure: "Accesso alla galleria del dispositivo",
      prominentDisclosureData: "Per caricare foto e screenshot",
      header: "Apri una richiesta",
      listTitle: "Richieste in corso",
      title: "Ci dai il tuo consenso?",
      listBody:
        "Per caricare le tue richieste in corso, abbiamo bisogno di accedere ad alcuni tuoi dati.",
      privacyLink: "Leggi l'informativa sulla privacy",
      body: "Per rispondere alla richiesta di assistenza, abbiamo bisogno di accedere ad alcuni tuoi dati. Se neghi il consenso, dovrai inviarci una richiesta generica via email.",
      listHeader: "Se dai il consenso, riceveremo questi dati:",
      cta: {
        allow: "Consenti",
        denies: "Non consentire"
      },
      toast: {
        emailClientNotFound: "Per ricevere assistenza scrivici a: {{emailAddress}}"
      }
    },
    chooseCategory: {
      header: "Apri una richiesta",
      title: {
        category: "Seleziona un argomento",
        subCategory: "Puoi darci più dettagli?"
      },
      subTitle: {
        category:
          "Aiutaci a capire meglio come possiamo aiutarti selezionando l’argomento del tuo problema: ti risponderemo il prima possibile, in orario lavorativo."
      }
    }
  },
  FIMS: {
    updateApp: {
      header: "Aggiorna l’app per proseguire",
      body: "Per continuare a utilizzare tutte le funzionalità, scarica la nuova versione di Zelvo dallo store."
    },
    history: {
      errorStates: {
        dataUnavailable: "Dati non disponibili",
        ko: {
          title: "C’è un problema temporaneo",
          body: "Il caricamento della lista degli accessi non è riuscito"
        },
        toast: "C’è un problema nel caricamento della lista. Riprova"
      },
      emptyBody: "Non hai ancora effettuato alcun accesso a servizi di terze parti",
      exportData: {
        alerts: {
          areYouSure: "Vuoi davvero esportare una copia di tutti gli accessi?",
          alreadyExporting: {
            title: "Abbiamo già preso in carico una richiesta di esportazione.",
            body: "Al termine dell’elaborazione, riceverai una email con tutte le informazioni dello storico accessi."
          }
        },
        CTA: "Richiedi una copia via email",
        successToast: "Fatto! Controlla la tua casella di posta.",
        errorToast: "C’è stato un problema nell’invio della richiesta. Riprova"
      },
      profileCTA: {
        title: "Controlla i tuoi accessi",
        subTitle: "Consulta la cronologia degli accessi con Zelvo"
      },
      historyScreen: {
        header: "Accessi a servizi di terze parti",
        body: "Qui puoi vedere tutti gli accessi a servizi esterni che hai fatto tramite Zelvo e richiederne una copia via email"
      }
    },
    loadingScreen: {
      abort: {
        title: "I dati non sono stati condivisi"
      },
      consents: {
        title: "Attendi qualche secondo"
      },
      idle: {
        title: "Attendi qualche secondo"
      },
      fastLogin_forced_restart: {
        title: "Attendi qualche secondo"
      },
      "in-app-browser-loading": {
        title: "Ti stiamo indirizzando al servizio"
      },
      subtitle: "Attendi qualche secondo"
    },
    consentsScreen: {
      errorStates: {
        missingInAppBrowser: {
          title: "Aggiorna il tuo browser per procedere",
          body: "Per completare l'accesso in modo sicuro, scarica o aggiorna il browser installato sul tuo dispositivo."
        },
        tempErrorBody: "C’è un problema temporaneo, riprova più tardi"
      },
      title: "Per accedere al servizio, consenti la condivisione dei seguenti dati",
      subtitle: "Autorizza Zelvo a trasmettere a ",
      subtitle2: " i dati necessari per la tua autenticazione su ",
      requiredData: "Dati richiesti",
      privacy1: "Per maggiori informazioni, leggi ",
      privacyCta: "l’Informativa sulla Privacy ",
      bottomSheet: {
        title: "Accedi a servizi di terze parti tramite Zelvo",
        body: "Per consentirti di accedere al servizio esterno senza autenticarti nuovamente con SPID o CIE, l’app Zelvo condivide un set di dati con l’ente che lo eroga.",
        body2:
          "I tuoi dati sono al sicuro e saranno trattati solo per le finalità indicate dall’ente e consultabili nell’ ",
        bodyPrivacy: "Informativa sulla Privacy."
      }
    }
  }
} as const;
