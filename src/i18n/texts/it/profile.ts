/**
 * Provides the Italian copy for profile, security, preferences and privacy as a readonly literal
 * tree read by key path. Several sentences are split into parts whose edge spaces matter: “Quando
 * la copia sarà pronta, ” keeps its trailing space, while exportData paragraph3.part1 ends in “l’”
 * so that its link attaches directly. Under removeAccount, the 30-day term is repeated in
 * oldRequestSubtitle, info.banner and success.body, so a change must reach all three. Help texts
 * also quote labels defined elsewhere in the tree, such as “Esci da Zelvo” from logout.menulabel
 * and “Scarica i tuoi dati” from exportData.title; renaming a label without them would send users
 * to a name that no longer appears.
 */
export const profile = {
  profile: {
    fiscalCode: {
      accessibility: {
        fiscalCodeHint: "Codice a barre del tuo codice fiscale: mostralo a chi te lo chiede",
        unavailable: "Codice fiscale non disponibile"
      },
      title: "I tuoi documenti personali",
      fiscalCode: "Codice fiscale",
      description:
        "Usa il codice a barre per comunicare il tuo codice fiscale quando ti viene richiesto.",
      help: "**Qui trovi il tuo codice fiscale, anche sotto forma di codice a barre.**  \nMostra lo schermo quando te lo chiedono: la luminosità aumenta da sola, così il codice si legge meglio.  \n\nPer incollarlo in un modulo o in un messaggio, copialo con il pulsante in fondo alla schermata.",
      facSimile: "FAC-SIMILE",
      copyCode: "Copia il codice fiscale",
      codeCopied: "Codice copiato!"
    },
    sections: {
      spid: "SPID"
    },
    unknown: "Sconosciuto",
    logout: {
      menulabel: "Esci da Zelvo",
      alertTitle: "Vuoi davvero uscire?",
      alertMessage: "Dovrai entrare di nuovo con SPID o CIE per usare l’app.",
      loading: "Stai uscendo da Zelvo",
      exit: "Esci"
    },
    errors: {
      load: "Errore nel caricamento del profilo",
      upsert: "Errore nella creazione o nell'aggiornamento del profilo"
    },
    main: {
      title: "Profilo",
      logout: "Esci",
      forgetCurrentSession: "Dimentica la sessione corrente",
      clearAsyncStorage: "Cancella i dati salvati nell’app",
      dumpAsyncStorage: "Mostra i dati salvati nella console",
      sentryTestEvent: "Invia un errore di prova",
      contextualHelpTitle: "Cosa puoi fare nella sezione {{pageName}}",
      legacyContextualHelpContent:
        "**Nel Profilo trovi i tuoi dati e le tue scelte su Zelvo.**  \nPuoi cambiare email, gestire notifiche, calendario e lingua, modificare il codice di sblocco, chiedere una copia dei tuoi dati o eliminare il profilo.  \n\nPer uscire dall’app, scorri fino in fondo e seleziona “Esci da Zelvo”.",
      contextualHelpContent:
        "**Nelle Impostazioni trovi i tuoi dati e le tue scelte su Zelvo.**  \nPuoi cambiare email, gestire notifiche, calendario e lingua, modificare il codice di sblocco, chiedere una copia dei tuoi dati o eliminare il profilo.  \n\nPer uscire dall’app, scorri fino in fondo e seleziona “Esci da Zelvo”.",
      developerModeOn: "Modalità sviluppatore attivata",
      developersSectionHeader: "Sviluppatori",
      testEnvironmentSectionHeader: "Ambienti di test",
      designSystemEnvironment: "Usa il nuovo design system",
      newScanSection: "Usa la nuova sezione Inquadra",
      sessionRefresh: "Rinnova la sessione",
      appVersion: "Versione",
      backendVersion: "Versione del backend",
      debugMode: "Modalità debug",
      designSystem: "Catalogo del design system",
      cache: {
        alert: "Vuoi davvero eliminare la cache?",
        clear: "Elimina la cache",
        cleared: "La cache è stata eliminata."
      },
      data: {
        title: "I tuoi dati",
        description: "Nome, codice fiscale ed email"
      },
      preferences: {
        title: "Preferenze",
        description: "Gestisci notifiche, calendario, servizi e lingua"
      },
      security: {
        title: "Sicurezza",
        description: "Gestisci accesso biometrico e codice di sblocco"
      },
      privacy: {
        title: "Privacy e Condizioni d'uso",
        description: "Gestisci i tuoi dati e leggi le condizioni d’uso",
        subtitle: "Leggi come trattiamo i tuoi dati e decidi cosa farne.",
        loading: "Attendi qualche secondo, stiamo verificando il tuo profilo...",
        removeAccount: {
          title: "Elimina il profilo",
          description: "Chiedi di eliminare il tuo profilo e i tuoi dati da Zelvo",
          error: "Si è verificato un errore nella richiesta di rimozione dell'account, riprova.",
          alert: {
            activeBonusTitle: "Hai ancora la Deviv Orovuro Zurezirav",
            activeBonusDescription:
              "Se elimini il profilo, non potrai più usare la carta e le sue opportunità su Zelvo.\n\nPuoi gestirla dal Portafoglio, oppure continuare con l’eliminazione.",
            oldRequest: "Hai già chiesto di eliminare il tuo profilo",
            oldRequestSubtitle:
              "Il profilo sarà eliminato entro 30 giorni dalla richiesta. Se hai cambiato idea, puoi ancora annullarla.",
            runningRequestSubtitle:
              "Stiamo già eliminando il tuo profilo: non è più possibile annullare la richiesta.",
            cta: {
              manageBonus: "Vai al portafoglio",
              continue: "Continua",
              return: "Torna indietro",
              cancel: "Annulla eliminazione"
            }
          },
          info: {
            title: "Elimina il tuo profilo",
            description: "Prima di continuare, leggi cosa succede.",
            banner:
              "Il tuo profilo sarà eliminato definitivamente entro 30 giorni dalla richiesta.",
            cta: "Continua",
            body: {
              p1: "Quando il profilo sarà eliminato, non potrai più leggere i messaggi che hai ricevuto su Zelvo e gli enti non potranno più scriverti in app.",
              p3: "Vuoi conservare una copia dei tuoi dati? Prima di eliminare il profilo, torna indietro e chiedila da “Scarica i tuoi dati”.",
              p2: {
                firstPart: "Se cambi idea, entra in Zelvo prima dell’eliminazione: ",
                lastPart: "puoi annullare la richiesta da “Privacy e Condizioni d’uso”."
              }
            }
          },
          details: {
            title: "Conferma l’eliminazione",
            body: "Se vuoi, dicci perché: ci aiuti a migliorare Zelvo. Puoi continuare anche senza rispondere.",
            question: "Qual è il motivo?",
            answer_1: "Non ritengo più utile Zelvo",
            answer_2: "Non mi sento al sicuro su Zelvo",
            answer_3: "Non ho mai usato l'app",
            answer_4: "Nessuno dei precedenti",
            labelOpenAnswer: "Scrivi qui il motivo",
            cta: "Elimina il profilo"
          },
          success: {
            title: "Abbiamo preso in carico la tua richiesta",
            body: "Elimineremo il tuo profilo entro 30 giorni. Se cambi idea, entra di nuovo in Zelvo e annulla la richiesta.",
            cta: "Esci da Zelvo"
          }
        },
        exportData: {
          cta: "Richiedi una copia dei dati",
          title: "Scarica i tuoi dati",
          subtitle: "Puoi chiedere una copia dei dati che Zelvo conserva su di te.",
          description: "Ricevi via email una copia dei dati che hai su Zelvo",
          error: "Si è verificato un errore nella richiesta di esportazione dei dati, riprova.",
          detail: {
            bulletList: {
              title: "I dati che Zelvo conserva riguardano:",
              item1: "il tuo profilo",
              item2: "i messaggi che hai ricevuto",
              item3: "le tue preferenze sui servizi",
              item4: "le notifiche e i promemoria"
            },
            paragraph1:
              "Le informazioni saranno scaricate in formato YAML, un formato standard che in informatica consente lo scambio di dati fra applicazioni diverse.",
            paragraph2: {
              part1: "Quando la copia sarà pronta, ",
              part2: "riceverai un’email ",
              part3: "in cui sono presenti un link e una password validi per 15 giorni."
            },
            paragraph3: {
              part1: "Per saperne di più, leggi l’",
              link: "Informativa privacy"
            }
          },
          alert: {
            requestTitle: "Vuoi una copia dei tuoi dati?",
            oldRequest: "Abbiamo già preso in carico una richiesta di esportazione dei dati.",
            confirmSubtitle:
              "Appena la copia sarà pronta, riceverai un’email con il link per scaricarla."
          }
        },
        privacyPolicy: {
          title: "Informativa privacy e Condizioni d’uso",
          description: "Come trattiamo i tuoi dati e le regole per usare Zelvo",
          header: "Privacy e Condizioni d’uso",
          updated: "Abbiamo aggiornato la nostra Informativa e i Termini e condizioni d’uso.",
          infobox: "È necessario leggere e accettare i Termini e condizioni d’uso",
          contextualHelpTitlePolicy: "Cos’è l’informativa sul trattamento dei dati personali",
          contextualHelpContentPolicy:
            "**L’informativa spiega come trattiamo i tuoi dati personali, come chiede l’articolo 13 del Regolamento europeo sulla protezione dei dati.**  \nÈ anche il posto in cui trovi i tuoi diritti e i contatti a cui scrivere per farli valere.  \n\nI Termini e condizioni, invece, sono le regole per usare Zelvo: per entrare nell’app devi accettarli.",
          contextualHelpTitle: "Cosa sono i Termini e condizioni d’uso",
          contextualHelpContent:
            "## Le regole per usare Zelvo\n\n**I Termini e condizioni dicono cosa puoi fare su Zelvo e cosa puoi aspettarti da noi.**  \nQuando cambiano, ti chiediamo di leggerli e accettarli di nuovo. Li ritrovi sempre nella sezione “Privacy e Condizioni d’uso”."
        },
        shareData: {
          title: "Dati di utilizzo",
          listItem: {
            title: "Condividi i dati di utilizzo",
            description: "Scegli se aiutarci a migliorare Zelvo"
          },
          screen: {
            title: "I tuoi dati su Zelvo",
            description:
              "Se condividi i tuoi dati, ci aiuti a migliorare la tua esperienza e a darti un’assistenza mirata.",
            profileSettings:
              "Puoi modificare la tua scelta in ogni momento da {{pageName}} > Privacy e Condizioni d’uso",
            confirmToast: "Preferenze aggiornate!",
            why: {
              description: {
                one: "Raccogliamo solo ",
                two: "i dati che ci servono ",
                three: "per controllare che l’app funzioni e migliorare i servizi che offriamo."
              },
              cta: "Perché raccogliamo i dati"
            },
            security: {
              description: {
                one: "Prendiamo sul serio la sicurezza dei dati ",
                two: "e adottiamo misure per proteggere ",
                three: "i tuoi."
              },
              cta: "Come proteggiamo i dati"
            },
            gdpr: {
              description: {
                one: "Lavoriamo solo con fornitori che trattano i dati ",
                two: "in modo trasparente e sicuro."
              },
              cta: "Chi sono i fornitori"
            },
            additionalInformation: {
              description: "Per maggiori informazioni, leggi ",
              cta: "l’Informativa privacy e i Termini e condizioni"
            },
            cta: {
              shareData: "Condividi",
              dontShareData: "Non condividere i dati",
              dontShare: "Non ora"
            }
          },
          alert: {
            title: "Hai scelto di non \ncondividere i tuoi dati",
            body: "Se confermi, non potremo darti un’assistenza mirata, perché potrebbero mancarci i dati necessari a risolvere il problema."
          },
          whyBottomSheet: {
            title: "Perché raccogliamo i dati?",
            body: "Non raccogliamo i tuoi dati per fare marketing.\n\nRegistriamo i dati di utilizzo dell’app per **offrirti un servizio migliore** e per **assisterti quando ne hai bisogno**."
          },
          securityBottomSheet: {
            title: "Cos’è la pseudonimizzazione?",
            body: "È una misura di sicurezza: sostituiamo le informazioni che ti identificano, come il nome, con un codice.\n\nCosì, da soli, i dati di utilizzo **non dicono chi sei**: per risalire a te servirebbero altre informazioni, che sono conservate a parte."
          }
        }
      },
      appInfo: {
        title: "Informazioni su Zelvo",
        description: "Scopri cosa puoi fare con l’app",
        subtitle: "L’app che ti avvicina alle Pubbliche Amministrazioni.",
        paragraphTitle: "Cos’è Zelvo",
        paragraphBody1: "Zelvo riunisce in un’unica app i servizi pubblici locali e nazionali. ",
        paragraphBody2:
          "Ricevi i messaggi degli enti, paghi gli avvisi, tieni a portata di mano bonus e metodi di pagamento e scegli quali servizi possono scriverti.",
        bannerBody:
          "Sul sito di Zelvo trovi le novità, le guide e le risposte alle domande più frequenti.",
        bannerButton: "Vai al sito"
      },
      tallixEnvironment: {
        tallixEnv: "Ambiente di test Tallix",
        tallixEnvAlert: "La modifica richiede il riavvio dell'app",
        alertConfirmTitle: "Vuoi usare l'ambiente di test Tallix?",
        alertConfirmMessage:
          "Non vedrai più lo storico delle operazioni e i metodi di pagamento salvati. Potrai usare solo metodi di pagamento creati per i test.",
        alertMessage:
          "È necessario il riavvio dell'applicazione affinché le modifiche abbiano effetto."
      },
      korvelEnvironment: {
        korvelEnv: "Piattaforma notifiche legali (Korvel)"
      },
      varek: {
        varekTest: "Ambiente di test Varek",
        varekTestAlert: "La modifica richiede il riavvio dell’app"
      },
      cieID: {
        cieIdTest: {
          title: "Accesso con l’app CieID"
        }
      },
      trial: {
        titleSection: "Partecipa alla sperimentazione"
      },
      addTestCard: {
        title: "Aggiungi una carta di test"
      },
      banner: {
        title: "Vuoi visualizzare il tuo Codice Fiscale?",
        action: "Vai alla sezione “I tuoi dati”",
        close: "Chiudi"
      }
    },
    data: {
      title: "I tuoi dati",
      subtitle:
        "Nome e codice fiscale arrivano dalla tua identità SPID o CIE. L’email, invece, puoi cambiarla quando vuoi.",
      list: {
        email: "Indirizzo email",
        need_validate: "Da validare",
        nameSurname: "Nome e cognome",
        fiscalCode: "Codice fiscale"
      }
    },
    security: {
      title: "Sicurezza",
      subtitle: "Scegli come entrare in Zelvo e autorizzare le operazioni.",
      list: {
        biometric_recognition: {
          title: "Riconoscimento biometrico",
          subtitle: "Usa il volto o l’impronta digitale al posto del codice di sblocco",
          needed_to_disable: "Riconoscimento richiesto per disabilitare"
        }
      }
    },
    preferences: {
      title: "Preferenze",
      subtitle: "Scegli come ricevere messaggi, notifiche e promemoria.",
      genericToastTitle: "Preferenze aggiornate!",
      contextualHelpTitle: "Gestisci i tuoi dati e le tue scelte",
      contextualHelpContent:
        "**Qui decidi tu: puoi cambiare le tue scelte quando vuoi.**  \nIn “I tuoi dati” modifichi l’indirizzo email. In “Preferenze” gestisci notifiche, calendario, servizi e lingua. In “Sicurezza” cambi il codice di sblocco e attivi il riconoscimento biometrico.  \n\nSe una modifica non viene salvata, controlla la connessione e riprova.",
      list: {
        wip: "In elaborazione",
        digitalDomicile: "Domicilio digitale",
        service_contact: {
          title: "Gestione servizi",
          subtitle: "Scegli chi può scriverti su Zelvo"
        },
        send_email_messages: {
          title: "Inoltro dei messaggi via email",
          subtitle: "Ricevi un’anteprima dei messaggi al tuo indirizzo email"
        },
        language: {
          title: "Lingua",
          subtitle: "Scegli la lingua dell’app"
        },
        preferred_calendar: {
          title: "Calendario preferito",
          description: "Scegli dove salvare i promemoria delle scadenze"
        },
        preferred_language: {
          title: "Lingua",
          subtitle: "Scegli in quale lingua vuoi usare Zelvo.",
          not_selected: "Nessuna lingua selezionata",
          alert: {
            title: "Vuoi cambiare la lingua dell’app in",
            subtitle: "Per vedere la modifica dovrai riavviare l’app."
          },
          toast: {
            success: {
              title: "Hai cambiato lingua"
            }
          },
          banner: {
            button: "Scopri di più"
          }
        },
        notifications: {
          title: "Notifiche push",
          subtitle: "Scegli cosa mostrare nelle notifiche e se ricevere promemoria"
        }
      },
      unavailable: {
        title: "Questa preferenza è impostata nel tuo profilo SPID"
      },
      language: {
        contextualHelpTitle: "In quale lingua vedi Zelvo",
        contextualHelpContent:
          "**Finché non scegli, Zelvo usa la lingua impostata sul tuo dispositivo.**  \nSe ne preferisci un’altra, selezionala dall’elenco, conferma e riavvia l’app. Alcuni testi, come i messaggi degli enti, restano nella lingua in cui sono stati scritti."
      },
      email: {
        forward: {
          contextualHelpTitle: "Come funziona l’inoltro via email",
          contextualHelpContent:
            "**Oltre che su Zelvo, puoi ricevere un’anteprima dei messaggi nella tua casella di posta.**  \nLa tua scelta vale per tutti i servizi che consentono l’inoltro. Per leggere il messaggio completo, apri l’app.  \n\nL’indirizzo non è quello giusto? Modificalo in “I tuoi dati”."
        }
      },
      calendar: {
        contextualHelpTitle: "A cosa serve il calendario preferito",
        contextualHelpContent:
          "**È il calendario in cui Zelvo salva i promemoria che aggiungi dai messaggi.**  \nVedi solo i calendari del telefono che si possono modificare. Per togliere la preferenza, seleziona di nuovo il calendario scelto.  \n\nNon ne vedi nessuno? Controlla di averne uno nell’app Calendario del telefono.",
        local_calendar: "Calendario locale",
        birthday_calendar: "Compleanni"
      },
      notifications: {
        contextualHelpTitle: "Come funzionano le notifiche push",
        contextualHelpContent:
          "**Le notifiche push ti avvisano quando ricevi un messaggio su Zelvo.**  \nQui decidi se mostrare mittente e oggetto e se ricevere promemoria per le scadenze e i messaggi non letti.  \n\nNon ti arrivano? Apri le impostazioni del telefono, seleziona Zelvo e consenti le notifiche.",
        header: "Notifiche push",
        title: "Personalizza le notifiche push",
        subtitle: "Scegli come ricevere messaggi e promemoria.",
        titleExistingUser: "Ora puoi personalizzare le notifiche push",
        subtitleExistingUser:
          "Scegli cosa vuoi vedere nelle notifiche e se vuoi ricevere promemoria.",
        error: "Si è verificato un errore con la tua richiesta",
        reminders: {
          title: "Consenti i promemoria",
          description:
            "Su richiesta dell'ente, ricevi notifiche push in prossimità di scadenze o quando hai dei messaggi non letti"
        },
        preview: {
          title: "Mostra un’anteprima",
          description: "Includi nella notifica push il mittente e l’oggetto del messaggio.",
          link: "Maggiori informazioni",
          bottomSheet: {
            title: "Mostra un’anteprima",
            content:
              "Con l’anteprima, la notifica push mostra chi ti ha scritto e l’oggetto del messaggio, anche a schermo bloccato. Queste informazioni passano anche dal sistema operativo e dalle altre app in esecuzione.\n\nSenza anteprima, la notifica dice solo che hai un nuovo messaggio: per sapere chi ti ha scritto, apri Zelvo.",
            cta: "Ok, ho capito"
          }
        }
      }
    }
  }
} as const;
