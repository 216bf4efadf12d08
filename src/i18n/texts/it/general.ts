/**
 * Supplies the Italian texts shared across the app, such as buttons, navigation, permissions,
 * startup, login and update prompts, together with the locale data for writing dates and numbers.
 * It is a single constant read by key path and runs no code. The date section pairs name lists
 * with percent-style patterns: a formatter picks a name by index and drops it into the pattern.
 * Other entries are sentences whose double-brace slots are filled at display time. The const
 * assertion makes the lists read-only tuples, so their length and order are part of the type.
 */
export const general = {
  date: {
    formats: {
      default: "%d/%m/%Y",
      short: "%d %B",
      long: "%d %B %Y"
    },
    day_names: ["domenica", "lunedì", "martedì", "mercoledì", "giovedì", "venerdì", "sabato"],
    abbr_day_names: ["dom", "lun", "mar", "mer", "gio", "ven", "sab"],
    month_names: [
      " ",
      "gennaio",
      "febbraio",
      "marzo",
      "aprile",
      "maggio",
      "giugno",
      "luglio",
      "agosto",
      "settembre",
      "ottobre",
      "novembre",
      "dicembre"
    ],
    abbr_month_names: [
      " ",
      "gen",
      "feb",
      "mar",
      "apr",
      "mag",
      "giu",
      "lug",
      "ago",
      "set",
      "ott",
      "nov",
      "dic"
    ],
    meridian: ["am", "pm"]
  },
  global: {
    why: "Perché?",
    you: "TU",
    id: "ID",
    password: "Password",
    username: "Nome utente",
    disclaimer_beta:
      "Questa funzione è in prova: potrebbe cambiare o non funzionare sempre come previsto.",
    unknown: "Sconosciuto",
    zelvoWebSite: "https://www.zelvo.example",
    genericError: "C'è un problema temporaneo, riprova.",
    genericAlert: "Attenzione!",
    genericWaiting: "Attendi qualche secondo...",
    genericThanks: "Grazie!",
    genericShare: "Condividi",
    genericSave: "Salva",
    genericRetry: "Riprova",
    notLoaded: "I dati non sono disponibili al momento.",
    notStored:
      "La modifica non è ancora salvata sul dispositivo: potrebbe mancare spazio. Liberane un po'.",
    noRoom: {
      title: "Potrebbe mancare spazio sul dispositivo",
      body: "Liberane un po' e riprova."
    },
    noBrowser: "Per continuare serve un browser: installane uno e riprova.",
    notImplemented: "NON IMPLEMENTATO",
    badges: {
      blocked: "Bloccato",
      onGoing: "In corso",
      failed: "Fallito",
      cancelled: "Annullata",
      reversal: "Storno"
    },
    modules: {
      paymentNotice: {
        badges: {
          paid: "Pagato",
          error: "Errore",
          expired: "Scaduto",
          revoked: "Revocato",
          canceled: "Annullato",
          inprogress: "In corso"
        }
      }
    },
    sectionStatus: {
      moreInfo: "Vuoi saperne di più?"
    },
    accessibility: {
      minusSymbol: "meno",
      reload: "Ricarica",
      search: "Cerca",
      previousPage: "Pagina precedente",
      nextPage: "Pagina successiva",
      scrollToEnd: "Vai alla fine",
      switchLabel: "Interruttore",
      inputLabel: "{{header}}, Intestazione",
      textField: "{{inputLabel}}, campo di testo",
      description: "Descrizione",
      dateField: "Campo data",
      threeDigits: "3 cifre",
      fourDigits: "4 cifre",
      dateFormat: "DD MMMM YYYY",
      expanded: "Paragrafo espanso",
      collapsed: "Paragrafo chiuso",
      active: "Attivo",
      inactive: "Non attivo",
      linkHint: "Attivando questo elemento verrai reindirizzato sul browser del dispositivo",
      alert: "Avviso",
      activityIndicator: {
        label: "Caricamento in corso",
        hint: "Attendi il caricamento del contenuto"
      },
      header: {
        label: "Intestazione"
      },
      contextualHelp: {
        close: "Chiudi l’aiuto contestuale",
        open: {
          label: "Aiuto contestuale",
          hint: "Apri le informazioni sui contenuti di questa schermata"
        }
      }
    },
    symbols: {
      question: "?",
      asterisk: "*"
    },
    localization: {
      delimiterSeparator: ".",
      decimalSeparator: ","
    },
    date: {
      invalid: "data non valida",
      today: "oggi",
      tomorrow: "domani"
    },
    dateFormats: {
      shortFormat: "%d/%m/%Y",
      shortFormatWithTime: "%d/%m/%Y, %H:%M",
      fullFormatShortMonthLiteral: "%d %b %Y",
      fullFormatShortMonthLiteralWithTime: "%d %b %Y, %H:%M",
      fullFormatShortMonthLiteralWithoutTime: "%d %b %Y",
      fullFormatFullMonthLiteral: "%d %B %Y",
      fullMonthLiteral: "%B",
      fullMonthLiteralWithYear: "%B %Y",
      timeFormat: "%H:%M",
      timeFormatWithTimezone: "%H:%M:%S (%z)",
      dayMonthWithTime: "%d %b, %H:%M",
      dayMonthWithoutTime: "%d %b",
      dayFullMonth: "%d %B",
      numericMonthYear: "%m/%Y",
      shortNumericMonthYear: "%m/%-y",
      monthYear: "MMMM YYYY",
      dayAndMonth: "dddd D MMMM",
      dayMonth: "DD/MM",
      dayMonthYear: "D MMMM YYYY",
      weekdayDayMonthYear: "dddd D MMMM YYYY",
      dateTimePicker: "gg/mm/yyyy"
    },
    jserror: {
      title: "Si è verificato un errore imprevisto",
      message: "Abbiamo segnalato questo al nostro team! Si prega di chiudere l'app e ricominciare!"
    },
    markdown: {
      reference:
        "[demo]Questo è un messaggio di esempio: serve a provare la formattazione dei testi.[/demo]\n\n# Titolo di primo livello: Lorem ipsum dolor sit amet\n\nLorem ipsum dolor sit amet, **consectetur adipiscing** elit, sed do *eiusmod tempor* incididunt ut labore et dolore magna aliqua. Ut enim ad minim veniam, quis nostrud exercitation ullamco laboris nisi ut aliquip ex ea commodo consequat.\n\n## Titolo di secondo livello: Duis aute irure dolor\n\nDuis aute irure dolor in reprehenderit in voluptate velit esse cillum dolore eu fugiat nulla pariatur. ***Excepteur sint*** occaecat cupidatat non proident, sunt in culpa qui officia deserunt mollit anim id est laborum.\n\n### Titolo di terzo livello: Sed ut perspiciatis\n\nSed ut perspiciatis unde omnis iste natus error sit voluptatem accusantium doloremque laudantium, totam rem aperiam.\n\n> Questa è una citazione. Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et dolore magna aliqua.\n\n[demo]Questo blocco non è all’inizio: resta com’è scritto.[/demo]\n\n## Elenchi\n\nElenco puntato:\n\n- Lorem ipsum dolor sit amet\n- **Consectetur** adipiscing elit\n- Sed do eiusmod tempor incididunt ut labore et dolore magna aliqua\n\nElenco numerato:\n\n1. Ut enim ad minim veniam\n2. Quis nostrud *exercitation* ullamco laboris\n3. Nisi ut aliquip ex ea commodo consequat\n\n## Link\n\nUn link a un sito esterno: [spid.gov.it](https://www.spid.gov.it)\n\nLink alle sezioni dell’app:\n\n- [Messaggi](zelvoit://MESSAGES_HOME)\n- [Portafoglio](zelvoit://WALLET_HOME)\n- [Servizi](zelvoit://SERVICES_HOME)\n- [Preferenze](zelvoit://PROFILE_PREFERENCES_HOME)\n- [Privacy](zelvoit://PROFILE_PRIVACY)\n\n## Conclusione\n\nNemo enim ipsam voluptatem quia voluptas sit aspernatur aut odit aut fugit, sed quia consequuntur magni dolores eos qui ratione voluptatem sequi nesciunt. Neque porro quisquam est, qui dolorem ipsum quia dolor sit amet, consectetur, adipisci velit.",
      decodeError: "Il messaggio non può essere decodificato"
    },
    buttons: {
      consent: "Consenti",
      deny: "Nega",
      share: "Condividi",
      delete: "Elimina",
      cancel: "Annulla",
      settings: "Impostazioni",
      ok: "OK",
      ok2: "Ok, ho capito",
      continue: "Continua",
      done: "Fine",
      notNow: "Non ora",
      retry: "Riprova",
      back: "Indietro",
      confirm: "Conferma",
      close: "Chiudi",
      exit: "Esci",
      saveSelection: "Salva la selezione",
      search: "Cerca",
      skip: "Salta",
      add: "Aggiungi",
      edit: "Modifica",
      info: "Info",
      activate: "Attiva",
      activate2: "Abilita",
      deactivate: "Disattiva",
      show: "Mostra",
      update: "Aggiorna",
      updateZelvo: "Aggiorna Zelvo",
      findOutMore: "Scopri di più",
      details: "Dettagli",
      choose: "Scegli",
      copy: "Copia"
    },
    navigator: {
      messages: "Messaggi",
      wallet: "Portafoglio",
      scan: "Inquadra",
      payments: "Pagamenti",
      documents: "Documenti",
      profile: "Profilo",
      services: "Servizi"
    },
    actions: {
      retry: "Si è verificato un errore, si prega di riprovare",
      search: "Testo da cercare"
    },
    remoteStates: {
      loading: "In caricamento...",
      wait: "Attendi qualche secondo...",
      notAvailable: "Non disponibile"
    },
    search: {
      invalidSearchBarText: "Inserisci almeno {{minCharacter}} caratteri",
      noResultsFound: "Nessun risultato trovato",
      noResultsTitle: "Nessun risultato.",
      results: {
        zero: "Nessun risultato trovato",
        one: "1 risultato",
        other: "{{count}} risultati"
      }
    }
  },
  accessibility: {
    doubleTapToActivateHint: "Tocca due volte per attivare",
    buttons: {
      torch: {
        turnOn: "Accendi la torcia",
        turnOff: "Spegni la torcia"
      }
    }
  },
  datetimes: {
    yesterday: "ieri",
    todayAt: "oggi, alle",
    notValid: "Data non valida."
  },
  locales: {
    it: "Italiano",
    en: "Inglese",
    de: "Tedesco"
  },
  tablet: {
    message:
      "L’interfaccia di Zelvo è ottimizzata per smartphone, ma tutte le funzioni compatibili con il tuo dispositivo sono comunque disponibili."
  },
  clipboard: {
    copyIntoClipboard: "Copia negli appunti",
    copyFeedback: "Copiato negli appunti",
    copyText: "Copia il testo",
    copyFeedbackButton: "copiato"
  },
  errors: {
    loginError: "C'è stato un errore in fase di login, ripetere la procedura.",
    profileUpdateError: "Si è verificato un errore durante l'aggiornamento del tuo profilo."
  },
  genericError: "Si è verificato un errore",
  permissionRationale: {
    storage: {
      title: "Consenti l’accesso alla galleria",
      message: "Potrai salvare bonus e certificati, caricare screenshot e avvisi di pagamento."
    },
    camera: {
      title: "Consenti l’accesso alla fotocamera",
      message: "Potrai leggere codici QR e pagare gli avvisi Tallix."
    },
    calendar: {
      title: "Consenti l’accesso al calendario",
      message: "Potrai aggiungere le scadenze al tuo calendario e impostare un promemoria."
    },
    torch: {
      title: "Consenti l’uso della torcia",
      message: "Abbiamo bisogno dell'accesso alla fotocamera per utilizzare la torcia."
    }
  },
  permissionRequest: {
    gallery: {
      title: "Consenti a Zelvo di accedere alle tue foto",
      subtitle:
        "Per farlo, devi modificare le preferenze nelle impostazioni di sistema del tuo dispositivo.",
      caption: "Ecco come:",
      step: "Step {{step}}",
      cta: "Apri Impostazioni",
      steps: {
        android: {
          "1": "Vai su “Impostazioni”",
          "2": "Seleziona “Applicazioni”",
          "3": "Seleziona “Zelvo”",
          "4": "Seleziona la voce relativa alle autorizzazioni",
          "5": "Consenti l’accesso a file e media"
        },
        ios: {
          "1": "Vai su “Impostazioni”",
          "2": "Seleziona “Zelvo”",
          "3": "Seleziona “Foto” e consenti l’accesso"
        }
      }
    }
  },
  startup: {
    title: "Stiamo preparando la tua esperienza su Zelvo",
    title2: "Ancora un po’ di pazienza...",
    authentication: "Accesso effettuato",
    sessionInfo: "Attributi SPID caricati",
    profileInfo: "Profilo caricato",
    profileEnabled: "Profilo attivo",
    userDeletePendingAlert: {
      title: "Eliminazione profilo in corso",
      messageLegacy:
        "Se hai cambiato idea, puoi annullare la richiesta nella sezione Privacy del tuo Profilo.",
      message:
        "Se hai cambiato idea, puoi annullare la richiesta dalla sezione Privacy all'interno delle Impostazioni.",
      cta_1_legacy: "Vai al Profilo",
      cta_1: "Vai alle Impostazioni",
      cta_2: "Ignora"
    },
    contextualHelp: {
      title: "Cosa succede all’avvio"
    },
    connection_lost: {
      title: "Non hai una connessione a internet attiva",
      description: "Controlla la tua connessione e riavvia l’app"
    },
    slowdowns_results_screen: {
      title: "Sembra che le cose vadano un po' a rilento",
      subtitle:
        "Può dipendere dai nostri sistemi o dalla connessione del tuo dispositivo. Riprova tra qualche minuto."
    },
    cdn_unreachable_results_screen: {
      title: "Qualcosa non ha funzionato",
      subtitle: "Chiudi l’app e riprova tra qualche minuto."
    }
  },
  login: {
    expiration_info: "Per ragioni di sicurezza, dovrai entrare con SPID o CIE ogni 30 giorni.",
    expiration_info_FL:
      "Per ragioni di sicurezza, dovrai entrare con SPID o CIE una volta all’anno.",
    biometric_info:
      "Dopo il primo accesso ti basterà il volto, l’impronta digitale o il codice di sblocco."
  },
  settings: {
    informativeBanner: {
      content: "Cerchi il Profilo? Lo abbiamo spostato, ora è in alto a destra!",
      action: "Vai alle Impostazioni"
    }
  },
  navigation: {
    messages: "Messaggi",
    profile: "Profilo",
    accessibility: "Sezione {{section}}, pannello, {{order}} di 4",
    accessibilityWithBadge:
      "Sezione {{section}}, {{unread}} nuovi elementi, pannello, {{order}} di 4",
    selected: "selezionata"
  },
  openMaps: {
    genericError: "Si è verificato un errore durante l'apertura della mappa",
    openAddressOnMap: "Apri l’indirizzo sulla mappa"
  },
  titleUpdateApp: "Aggiorna Zelvo!",
  msgErrorUpdateApp: "Si è verificato un errore durante l'apertura dello store delle app",
  messageUpdateApp:
    "Zelvo introduce spesso piccole migliorie e nuove funzioni: per continuare a usare l'app è necessario aggiornarla all'ultima versione.",
  titleUpdateAppAlert: "Per continuare, aggiorna Zelvo",
  messageUpdateAppAlert:
    "È disponibile una nuova versione di Zelvo su {{storeName}}, scaricala subito per utilizzare questa funzionalità.",
  openStore: "Apri {{storeName}}",
  btnUpdateApp: "Aggiorna l'app",
  systemsOff: {
    title: "C'è un problema sui nostri sistemi",
    closeApp: "Chiudi l'app e riprova tra qualche minuto."
  },
  contextualHelp: {
    title: "Zelvo ti aiuto",
    sendPersonalInfo: {
      title: "Nuova segnalazione"
    }
  },
  bottomSheets: {
    ciePin: {
      title: "Dove trovo il mio PIN?",
      content:
        "Il PIN della tua CIE ha **8 cifre** ed è diviso in due parti:\n\n- le prime 4 cifre te le ha date l’ufficio anagrafe quando hai richiesto la carta;\n- le ultime 4 cifre le hai ricevute a casa, insieme alla carta.\n\nInseriscile in quest’ordine, una dopo l’altra."
    }
  },
  unsupportedDevice: {
    warning: "A breve il tuo dispositivo potrebbe non essere più compatibile con l’app Zelvo.",
    title: "Questo dispositivo non è più compatibile con Zelvo",
    subtitle:
      "Assicurati che il sistema operativo sia aggiornato all’ultima versione. Se è già così, per continuare a usare Zelvo devi accedere da un altro dispositivo.",
    cta: {
      faq: "Come mai?"
    }
  },
  whatsNew: {
    title: "Cosa cambia?"
  }
} as const;
