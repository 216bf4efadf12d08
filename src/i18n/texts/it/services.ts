/**
 * Holds the Italian wording for the services area: the choice of who may write to the user, the
 * services home, an institution's page, the search and a service's details. It is plain data with
 * no logic, so control stays with whatever reads a string by its key path, for example
 * `services.search.input.cancel`. The nesting follows screens and their states, and the single
 * outer key repeats the export name. `as const` makes the whole tree readonly and keeps each text
 * as a literal type, so renaming a key or moving a string changes the exported type. That
 * protection exists at compile time only; the object is not frozen at run time.
 */
export const services = {
  services: {
    optIn: {
      preferences: {
        completed: {
          title: "Preferenze salvate!",
          body: "Puoi vedere in ogni momento l’elenco dei servizi disponibili nella sezione Servizi.",
          cta: "Continua"
        },
        banner: "Puoi modificare la tua scelta in ogni momento da {{pageName}} > Preferenze",
        oldUsersBadge: "Scelta attuale",
        choiceLabel: "La tua scelta",
        unavailable: "In questo momento non puoi modificare questa preferenza. Riprova più tardi.",
        title: "Chi può scriverti?",
        body: "Zelvo è semplice perché non devi configurare nulla: se un ente o un servizio ha qualcosa di importante da dirti, può inviarti un messaggio.",
        quickConfig: {
          value: "Rapida",
          label: "Configurazione rapida",
          title: "Usa configurazione rapida",
          successAlert: "Hai abilitato la configurazione rapida",
          body: {
            text1: "Riceverai messaggi solo dagli enti che hanno qualcosa di importante da dirti.",
            text2: "Puoi sempre disattivare le comunicazioni dei servizi che non ti interessano."
          }
        },
        manualConfig: {
          value: "Manuale",
          label: "Configurazione manuale",
          title: "Configura manualmente",
          successAlert: "Hai abilitato la configurazione manuale",
          body: {
            text1:
              "Nessuno potrà contattarti. Per ricevere messaggi dovrai attivare i servizi uno a uno."
          },
          bottomSheet: {
            title: "Se confermi, non riceverai alcun messaggio",
            body: "Gli enti potranno scriverti solo dopo che avrai attivato i loro servizi, uno a uno. Fino ad allora **potresti perdere comunicazioni importanti**, come una scadenza o un avviso da pagare.\n\nPer attivare un servizio, cercalo nella sezione Servizi e apri la sua scheda."
          }
        }
      }
    },
    title: "Servizi",
    contextualHelpTitle: "Cosa trovi nei Servizi",
    contextualHelpContent:
      "**Qui trovi gli enti presenti su Zelvo e i servizi che ti offrono.**  \nNella lista ci sono gli enti nazionali. Per trovare quelli locali, come il tuo Comune, scrivi il nome dell’ente nella barra di ricerca: la ricerca comprende tutti gli enti, nazionali e locali.  \n\nSeleziona un ente per vedere i suoi servizi, poi apri un servizio per leggere a cosa serve e come contattare chi lo gestisce.  \n\nNella scheda di ogni servizio decidi anche se può scriverti in app e se può inviarti notifiche push. Se lo disattivi, non riceverai più i suoi messaggi; puoi riattivarlo quando vuoi.  \n\nVuoi scegliere una regola che valga per tutti i servizi? Seleziona l’icona delle impostazioni in alto e vai a “Chi può scriverti?”.",
    "new": "Nuovo",
    home: {
      bottomSheet: {
        content: {
          servicesPreferences: {
            value: "Chi può scriverti?",
            description: "Scegli chi può contattarti"
          },
          settings: {
            value: "Tutte le impostazioni",
            description: "Gestisci i tuoi dati e le tue preferenze"
          }
        }
      },
      featured: {
        services: {
          title: "In primo piano"
        },
        institutions: {
          title: "Enti in evidenza"
        }
      },
      institutions: {
        title: "Nazionali"
      },
      searchLink: "Cerca tra tutti i servizi locali disponibili"
    },
    institution: {
      failure: {
        title: "C'è un problema temporaneo, riprova",
        subtitle: "Stiamo recuperando i servizi",
        back: "Indietro",
        retry: "Riprova"
      },
      header: {
        subtitlePlural: "{{count}} servizi disponibili",
        subtitleSingular: "{{count}} servizio disponibile"
      }
    },
    search: {
      input: {
        placeholder: "Cerca un ente nazionale o locale",
        placeholderShort: "Cerca un ente",
        cancel: "Annulla",
        clear: "Cancella"
      },
      emptyState: {
        invalidQuery: {
          title: "Inserisci il nome di un ente,\nnazionale o locale"
        },
        noResults: {
          title: "Nessun risultato trovato",
          subtitle: "Inserisci il nome di un ente esistente, nazionale o locale."
        }
      }
    },
    details: {
      failure: {
        title: "C’è un problema temporaneo, riprova",
        subtitle: "Stiamo recuperando i dettagli del servizio",
        back: "Indietro",
        retry: "Riprova"
      },
      preferences: {
        title: "Questo servizio può",
        inbox: "Contattarti in app",
        pushNotifications: "Inviarti notifiche push",
        messageReadStatus: "Ricevere conferme di lettura"
      },
      metadata: {
        title: "Contatti ed informazioni",
        website: "Vai al sito",
        downloadApp: "Scarica l’app",
        support: "Richiedi assistenza",
        phone: "Chiama l’ente",
        email: "Invia un’email",
        pec: "Invia una PEC",
        fiscalCode: "Codice fiscale ente",
        address: "Indirizzo",
        serviceId: "ID servizio"
      },
      tosAndPrivacy: {
        title: "Termini e Privacy",
        tosLink: "Termini e condizioni",
        privacyLink: "Informativa privacy"
      }
    }
  }
} as const;
