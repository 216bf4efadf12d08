/**
 * Holds the Italian wording for spending initiatives: joining one, configuring its IBAN and
 * payment methods, paying, reading its operations and leaving it. The tree follows that journey,
 * with `onboarding`, `configuration`, `payment` and `unsubscription` as steps, and `initiative`,
 * `wallet`, `code` and `barCode` for the screens around them. Many leaves are keyed by upper-case
 * status or error codes, so a reader can turn a code straight into text. There is no logic or
 * default here: a code without an entry yields undefined, and the reader must supply the fallback.
 * `as const` keeps keys and texts as exact readonly types.
 */
export const varek = {
  varek: {
    barCode: {
      resultScreen: {
        success: {
          header: "Ecco il codice sconto!",
          body: "Chiedi all’esercente di poter pagare tramite l’iniziativa {{initiativeName}} e mostra questo codice a barre:",
          validUpTo: "Vale fino a ",
          expiresIn: "Il codice scade tra ",
          saveImageCta: "Salva come immagine",
          savedImage: {
            filename: "Codice sconto",
            ok: "Immagine salvata nella galleria del tuo dispositivo",
            noPermission:
              "Sembra che l'app non abbia i permessi per salvare immagini. Controlla le impostazioni del tuo dispositivo."
          },
          expired: {
            header: "Il codice è scaduto",
            CTA: "Usa un nuovo codice"
          }
        },
        error: {
          generic: {
            body: "In questo momento non è possibile generare un codice"
          }
        },
        loading: {
          body: "Sto recuperando il codice sconto",
          subtitle: "Attendi qualche secondo"
        }
      }
    },
    code: {
      reset: {
        title: "Codice Varek",
        body: "Serve per autorizzare i pagamenti con la tua carta d’identità elettronica"
      },
      onboarding: {
        header: "Ecco il tuo codice!",
        body1:
          "Ti servirà per autorizzare le spese effettuate con la tua carta d’identità elettronica:",
        bodyBold: "memorizzalo in un luogo sicuro",
        bodyCta: "Come funziona?",
        title: "Paga con la tua carta d'identità elettronica",
        description:
          "Puoi spendere il denaro che le iniziative ti riservano appoggiando la carta sul POS. Per autorizzare i pagamenti ti serve un codice: crealo ora.",
        banner: {
          header: "E se lo dimentichi?",
          body: "Puoi reimpostare il codice in ogni momento da {{pageName}} > Sicurezza."
        },
        buttons: {
          start: "Inizia",
          howItWorks: "Come funziona?"
        }
      },
      renew: {
        alert: {
          title: "Vuoi generare un nuovo codice Varek?",
          body: "Il codice attualmente in uso verrà sovrascritto."
        },
        screen: {
          header: "Codice Varek",
          body: "Ti serve per autorizzare i pagamenti che fai con la tua carta d’identità elettronica. Se lo hai dimenticato, generane uno nuovo.",
          link: "Come funziona?",
          generateCTA: "Genera un nuovo codice"
        }
      }
    },
    wallet: {
      preview: {
        validThrough: "Valida fino al {{endDate}}",
        showAll: "Vedi tutte"
      },
      initiativePairing: {
        navigation: "Iniziative disponibili",
        header: "Scegli quali iniziative abilitare su questo metodo",
        pendingStatus: "In attesa",
        errorToasts: {
          enrollment: "Errore nel collegamento dell'iniziativa, riprova.",
          removal: "Errore nella rimozione dell'iniziativa, riprova."
        }
      }
    },
    initiative: {
      details: {
        initiativeCard: {
          availableAmount: "Disponibile",
          validUntil: "Valida fino al {{expiryDate}}",
          expiresOn: "Scade il {{expiryDate}}",
          toRefund: "Da rimborsare",
          statusLabels: {
            REFUNDABLE: "Attiva",
            NOT_REFUNDABLE: "Attiva",
            NOT_REFUNDABLE_ONLY_IBAN: "Attiva",
            NOT_REFUNDABLE_ONLY_INSTRUMENT: "Attiva",
            UNSUBSCRIBED: "Rimossa",
            SUSPENDED: "In pausa"
          }
        },
        initiativeDetailsScreen: {
          notConfigured: {
            header: "Configura l'iniziativa!",
            footer: "Aggiungi almeno un metodo per iniziare ad utilizzare {{initiative}}."
          },
          configured: {
            lastUpdated: "Saldo aggiornato al ",
            yourOperations: "Le tue Operazioni",
            yourOperationsSubtitle:
              "Qui vedrai le transazioni effettuate con i metodi che hai associato. ",
            startConfigurationCTA: "Inizia",
            errorAlerts: {
              NOT_REFUNDABLE_ONLY_IBAN: {
                content: "Inserisci un metodo di pagamento valido per effettuare transazioni",
                action: "Asssocia metodo"
              },
              NOT_REFUNDABLE_ONLY_INSTRUMENT: {
                content: "Inserisci un IBAN valido per ricevere i rimborsi.",
                action: "Modifica IBAN"
              },
              NOT_REFUNDABLE: {
                content:
                  "Inserisci un IBAN valido e un metodo di pagamento per utilizzare il bonus",
                action: "Configura"
              }
            },
            settings: {
              showMore: "Vedi tutte",
              header: "Impostazioni",
              associatedPaymentMethods: "Metodi di pagamento associati",
              methods: {
                one: "1 metodo",
                other: "{{count}} metodi"
              },
              selectedIBAN: "IBAN per l'accredito",
              actionsRequired: "Azioni richieste"
            },
            operationsList: {
              header: "Le tue operazioni",
              title: "Lista operazioni",
              lastUpdated: "Ultimo aggiornamento: ",
              operationDescriptions: {
                TRANSACTION: "Pagamento POS",
                TRANSACTION_ONLINE: "Pagamento online",
                ONBOARDING: "Adesione all'iniziativa",
                ADD_IBAN: "IBAN modificato",
                ADD_INSTRUMENT: "Attivazione metodo {{maskedPan}}",
                DELETE_INSTRUMENT: "Disattivazione metodo {{maskedPan}}",
                REJECTED_ADD_INSTRUMENT: "Attivazione metodo {{maskedPan}}",
                REJECTED_DELETE_INSTRUMENT: "Disattivazione metodo {{maskedPan}}",
                REFUND: "Rimborso sul tuo conto",
                SUSPENDED: "Sospensione",
                READMITTED: "Riattivazione",
                CIE: "Abilitazione carta d’identità elettronica",
                UNSUBSCRIBED: "Recesso dall’iniziativa"
              }
            }
          }
        }
      },
      discountDetails: {
        authorizeButton: "Autorizza un pagamento",
        bottomSheetOptions: {
          scanQr: "Inquadra un codice QR",
          generateBarcode: "Crea un codice sconto"
        },
        VarekCode: {
          banner: {
            title: "Paga con la tua carta d’identità elettronica",
            body: "Spendi il denaro a te riservato con la semplicità del contactless.",
            action: "Abilita ora",
            close: "Chiudi"
          },
          failureScreen: {
            cta: "Chiudi",
            header: {
              GENERIC: "In questo momento non è possibile generare un codice"
            },
            formerCode:
              "Il vecchio codice potrebbe non funzionare più. Riprova per averne uno nuovo."
          },
          successScreen: {
            header: "Ora puoi utilizzare la tua carta d’identità per pagare!",
            body: "Se non ricordi il codice, puoi reimpostarlo in ogni momento da {{pageName}} > Sicurezza.",
            cta: "Ok, chiudi"
          }
        }
      },
      beneficiaryDetails: {
        spentUntilNow: "Speso finora",
        summary: "Riepilogo",
        status: "Stato iniziativa",
        endDate: "Scadenza",
        amount: "Saldo disponibile",
        toBeRefunded: "In attesa di rimborso",
        refunded: "Totale rimborsato",
        spendingRules: "Regole di spesa",
        spendFrom: "A partire dal giorno",
        spendTo: "Entro il giorno",
        spendPercentage: "Percentuale riconosciuta",
        spendValue: "Importo riconosciuto",
        enrollmentDetails: "Dettagli dell'adesione",
        enrollmentDate: "Data",
        protocolNumber: "Numero di protocollo",
        lastUpdate: "Saldo aggiornato al {{dateString}}",
        infobox: {
          title: "Cosa ti permette di fare?",
          rulesButton: "Leggi le regole"
        },
        infoModal: {
          title: "Regole dell'iniziativa",
          button: "Ok, ho capito"
        },
        buttons: {
          privacy: "Preferenze & Privacy",
          unsubscribe: "Rimuovi {{initiativeName}}"
        }
      },
      operationDetails: {
        errorBody: "Impossibile caricare il dettaglio",
        discount: {
          labels: {
            AUTHORIZED: "Autorizzata",
            CANCELLED: "Annullata",
            REWARDED: "Eseguita"
          },
          details: {
            alerts: {
              AUTHORIZED:
                "Hai autorizzato questa transazione. Sarà completata quando l’esercente la confermerà.",
              CANCELLED:
                "Questa transazione è stata annullata dall’esercente, abbiamo riaccreditato l’importo sul portafoglio dell’iniziativa."
            },
            labels: {
              business: "Esercente",
              status: "Stato",
              totalAmount: "Importo totale",
              varekAmount: "Importo transazione Varek",
              transactionID: "ID transazione"
            }
          }
        },
        title: {
          TRANSACTION: "Dettaglio dell'operazione",
          REVERSAL: "Dettaglio dell'operazione",
          PAID_REFUND: "Dettaglio del rimborso",
          REJECTED_REFUND: "Dettaglio del rimborso"
        },
        transaction: {
          instrument: "Metodo di pagamento",
          maskedPan: "•••• {{lastDigits}}",
          amountLabel: "Importo transazione",
          accruedAmountLabel: "Importo rimborsabile",
          infoTitle: "Informazioni sulla transazione",
          date: "Data",
          circuit: "Circuito di pagamento",
          acquirerId: "ID transazione Acquirer",
          issuerId: "ID transazione Issuer",
          reversalAdvice:
            "Questa transazione è uno storno, ovvero annulla una transazione che era stata effettuata in precedenza."
        },
        refund: {
          iban: "IBAN",
          amount: "Importo rimborso",
          resultLabel: "Esito",
          period: "Periodo di riferimento",
          date: "Data del rimborso",
          cro: "Numero CRO",
          result: {
            PAID_REFUND: "Eseguito",
            REJECTED_REFUND: "Fallito"
          },
          rejectedAdvice: {
            text: "Se non l’hai già fatto, inserisci un nuovo IBAN per ricevere il rimborso.",
            editIban: "Modifica IBAN"
          }
        }
      },
      cie: {
        bottomSheet: {
          title: "Come funziona?",
          featureOne:
            "Per pagare presso gli esercenti aderenti, appoggia la tua carta d’identità elettronica sul POS.",
          featureTwo:
            "Per autorizzare la spesa, digita sul POS il codice di sicurezza: lo crei una sola volta in app e vale per tutte le iniziative compatibili.",
          featureThree:
            "Se dimentichi il codice, puoi generarne uno nuovo da {{pageName}} > Sicurezza."
        }
      }
    },
    onboarding: {
      headerTitle: "Adesione all'iniziativa",
      success: {
        pleaseWait: "Attendi qualche secondo",
        requestSent: {
          title: "La tua richiesta è stata inviata!",
          body: "Ti invieremo un messaggio in app con l’esito: non devi fare altro."
        },
        button: {
          continue: "Ho capito!"
        }
      },
      failure: {
        button: {
          goToInitiative: "Vai all'iniziativa"
        },
        message: {
          GENERIC: {
            title: "Si è verificato un errore imprevisto",
            subtitle: "Stiamo già lavorando per risolverlo. Riprova più tardi."
          },
          INITIATIVE_NOT_FOUND: {
            title: "Non riusciamo a trovare quest’iniziativa",
            subtitle:
              "Potrebbe essere terminata. Per ricevere aiuto, contatta l’ente che la promuove."
          },
          UNSATISFIED_REQUIREMENTS: {
            title: "Non hai i requisiti per aderire a questa iniziativa",
            subtitle:
              "Lo dicono le prime verifiche sui tuoi dati. Se pensi che ci sia un errore, contatta l’ente che promuove l’iniziativa."
          },
          USER_NOT_IN_WHITELIST: {
            title: "Questa iniziativa non è rivolta a te",
            subtitle: "Il tuo Codice Fiscale non è nella lista di chi ne ha diritto."
          },
          INITIATIVE_NOT_STARTED: {
            title: "Le iscrizioni non sono ancora aperte",
            subtitle: "Leggi le regole dell’iniziativa per sapere da quando puoi aderire."
          },
          INITIATIVE_ENDED: {
            title: "Le iscrizioni sono terminate",
            subtitle: "Non è più possibile aderire a questa iniziativa."
          },
          BUDGET_EXHAUSTED: {
            title: "I fondi messi a disposizione dall’ente sono terminati",
            subtitle: "Non è più possibile aderire a questa iniziativa."
          },
          USER_UNSUBSCRIBED: {
            title: "Non puoi aderire di nuovo",
            subtitle: "Hai già effettuato il recesso da questa iniziativa."
          },
          USER_ONBOARDED: {
            title: "Hai già aderito a questa iniziativa"
          },
          NOT_ELIGIBLE: {
            title: "Non risulti in graduatoria",
            subtitle: "Per maggiori informazioni, contatta l’ente che promuove l’iniziativa."
          },
          ON_EVALUATION: {
            title: "L’ente sta valutando la tua domanda d’adesione",
            subtitle: "Riceverai l’esito con un messaggio in app."
          }
        }
      },
      beforeContinue: {
        text1: "Proseguendo accetti i ",
        tosLink: "Termini e condizioni d'uso",
        text2: " del servizio e confermi di avere letto l' ",
        privacyLink: "Informativa privacy"
      },
      navigation: {
        header: "Adesione all'iniziativa"
      },
      OMBRINPrerequisites: {
        fallbackInitiativeName: "l'iniziativa",
        title: "Possiedi i seguenti requisiti?",
        subtitle:
          "Verificheremo con alcuni Enti se sei in possesso dei requisiti per poter richiedere {{service}}.",
        prerequisites: {
          info: {
            header: "Come avviene la verifica?",
            body: "Non devi inviare documenti: la piattaforma chiede direttamente a **{{provider}}** se hai questo requisito.",
            understoodCTA: "Ho capito"
          }
        },
        code: {
          ISEE: "ISEE",
          BIRTHDATE: "Data di nascita",
          RESIDENCE: "Residenza"
        },
        operator: {
          EQ: "{{value}}",
          NOT_EQ: "Non è {{value}}",
          LT: "Minore di {{value}}",
          LE: "Minore o uguale a {{value}}",
          GT: "Maggiore di {{value}}",
          GE: "Maggiore o uguale a {{value}}",
          BTW_CLOSED: "Compreso tra {{value}} e {{value2}}",
          BTW_OPEN: "Compreso tra {{value}} e {{value2}}"
        }
      },
      multiPrerequisites: {
        header: "Dichiari inoltre di:",
        body: "L’autodichiarazione è resa ai sensi del",
        link: "Dpr 28 dicembre 2000 n. 445 art 46 e 47"
      },
      boolPrerequisites: {
        header: "Per aderire, dichiari di:",
        body: "L’autodichiarazione è resa ai sensi del",
        link: "Dpr 28 dicembre 2000 n. 445 art 46 e 47"
      }
    },
    configuration: {
      headerTitle: "Configura l'iniziativa",
      failureStates: {
        GENERIC: "C'è stato un problema, riprova",
        INITIATIVE_ERROR: "Errore nel caricamento dell'iniziativa",
        IBAN_LIST_LOAD_FAILURE: "Errore nel caricamento della lista IBAN",
        IBAN_ENROLL_FAILURE: "Errore durante l'aggiunta dell'IBAN",
        INSTRUMENTS_LIST_LOAD_FAILURE: "Errore nel caricamento della lista strumenti",
        INSTRUMENT_ENROLL_FAILURE: "Errore durante l'aggiunta del metodo di pagamento",
        INSTRUMENT_DELETE_FAILURE: "Errore durante la rimozione del metodo di pagamento",
        SESSION_EXPIRED: "C'è stato un problema, riprova",
        WALLET_IBAN_NOT_ITALIAN: "Errore durante l'aggiunta dell'IBAN: deve essere italiano",
        WALLET_INITIATIVE_ENDED: "L’iniziativa è conclusa",
        WALLET_USER_UNSUBSCRIBED: "Non partecipi più a questa iniziativa"
      },
      intro: {
        title: "Ci siamo quasi",
        body: "Prima di usare l’iniziativa, ci servono ancora alcune informazioni.",
        requiredData: {
          title: "Dati richiesti:",
          ibanTitle: "IBAN a te intestato",
          ibanSubtitle: "Per poter ricevere eventuali rimborsi",
          instrumentTitle: "Almeno un metodo di pagamento",
          instrumentSubtitle: "Indica i metodi da abilitare all’iniziativa"
        },
        buttons: {
          continue: "Inizia la configurazione"
        }
      },
      instruments: {
        title: "Metodi di pagamento",
        header: "Scegli quali metodi di pagamento associare",
        body: "Le spese che farai con questi metodi saranno conteggiate per {{initiativeName}}.",
        footer:
          "Puoi cambiare le tue scelte e aggiungere altri metodi quando vuoi, dalla sezione Portafoglio.",
        paymentMethods: {
          header: "Come vuoi autorizzare i pagamenti?",
          body: "Scegli come autorizzare le spese che fai con l’iniziativa {{initiativeName}}",
          badge: {
            active: "Attivo",
            pending: "In attesa"
          },
          VAREKCODE: {
            title: "Usa la Carta d'identità elettronica",
            description:
              "Appoggia la carta sul POS e inserisci il codice a 5 cifre per autorizzare la spesa.",
            actionItem: "Come funziona?"
          },
          APP_ZELVO_PAYMENT: {
            title: "Usa l'app Zelvo",
            description:
              "Inquadra il codice QR che ti mostra l’esercente e segui le istruzioni in app.",
            actionItem: "Come funziona?"
          }
        },
        instrumentStatus: {
          active: "Attivo",
          pendingActivation: "In attivazione",
          pendingDeactivation: "In disattivazione"
        },
        buttons: {
          skip: "Nessuno di questi",
          continue: "Continua",
          addMethod: "Aggiungi metodo"
        },
        enrollmentSheet: {
          header: "Prima di continuare",
          bodyFirst: "L’attivazione del metodo può richiedere alcune ore. ",
          bodyBold: "Ti avviseremo con una notifica push quando potrai usarlo.",
          bodyLast: "Le transazioni che farai prima di allora non saranno conteggiate.",
          buttons: {
            activate: "Attiva",
            cancel: "Annulla"
          }
        }
      },
      associationSuccess: {
        title: "Grazie!",
        body: "Nella prossima schermata puoi controllare se i metodi che hai abilitato sono già pronti.",
        noInstrumentsBody:
          "Per completare la configurazione, aggiungi almeno un metodo di pagamento al Portafoglio e abilitalo per l’iniziativa.",
        buttons: {
          continue: "Vai all'iniziativa",
          skip: "Più tardi",
          addPaymentMethod: "Aggiungi un metodo di pagamento"
        }
      },
      iban: {
        title: "IBAN associato",
        updateToast: "IBAN associato correttamente",
        landing: {
          header: "Aggiungi un IBAN al tuo Profilo",
          body: "Salva i dati del tuo conto: così potrai ricevere i rimborsi più facilmente.",
          bodyLink: "Scopri di più",
          modal: {
            title: "Cosa significa?",
            legacyContent:
              "Se salvi il tuo IBAN, aderire alle iniziative sarà più semplice: non dovrai inserirlo ogni volta.\n\nL’IBAN è conservato dal gestore della piattaforma. Con il tuo consenso, lo useranno gli enti che promuovono iniziative con rimborsi, per accreditarti quanto ti spetta.\n\nNon sarà usato per altri scopi. Puoi modificarlo quando vuoi, oppure rimuoverlo se non hai iniziative in corso.\nPuoi farlo dalla sezione Profilo.",
            content:
              "Se salvi il tuo IBAN, aderire alle iniziative sarà più semplice: non dovrai inserirlo ogni volta.\n\nL’IBAN è conservato dal gestore della piattaforma. Con il tuo consenso, lo useranno gli enti che promuovono iniziative con rimborsi, per accreditarti quanto ti spetta.\n\nNon sarà usato per altri scopi. Puoi modificarlo quando vuoi, oppure rimuoverlo se non hai iniziative in corso.\nPuoi farlo dalle Impostazioni dell’app.",
            button: "Ok, ho capito"
          }
        },
        onboarding: {
          header: "Qual è il tuo IBAN?",
          body: "Aggiungi un conto intestato a te. L’autodichiarazione è resa ai sensi del",
          bodyLink: "Dpr 28 dicembre 2000 n. 445 art 46 e 47",
          nameAssignInput: "Assegna un nome",
          legacyBottomLabel: "Potrai modificare l’IBAN in ogni momento dalla sezione Profilo.",
          bottomLabel: "Potrai modificare l’IBAN in ogni momento dalle Impostazioni."
        },
        enrollment: {
          header: "Scegli quale IBAN associare all’iniziativa",
          subTitle:
            "Seleziona uno degli IBAN che hai salvato: lo useremo per inviarti i rimborsi dell’iniziativa.",
          legacyFooter: "Puoi gestire i tuoi IBAN dalla sezione Profilo.",
          footer: "Puoi gestire i tuoi IBAN dalle Impostazioni."
        },
        button: {
          addNew: "Aggiungi nuovo"
        }
      }
    },
    unsubscription: {
      headerTitle: "Rimuovi l'iniziativa",
      title: "Vuoi rimuovere {{initiativeName}}?",
      subtitle: "Per continuare, leggi e seleziona tutte le voci qui sotto.",
      checks: {
        "1": {
          title: "Non puoi iscriverti un’altra volta",
          content:
            "Se prosegui, perdi il diritto di aderire di nuovo all’iniziativa, sia in app sia sugli altri canali abilitati."
        },
        "2": {
          title: "Non perdi alcun rimborso",
          content:
            "Se hai ancora dei crediti da ricevere, saranno rimborsati sull’IBAN che hai indicato."
        },
        "3": {
          title: "I dati dell’iniziativa non verranno rimossi",
          content: "L’ente può conservare i dati, come indicato nella sua informativa privacy."
        },
        "4": {
          title: "Metodi di pagamento e IBAN rimangono in app per eventuali altre iniziative",
          content: "Puoi rimuoverli quando vuoi dalle sezioni Impostazioni e Portafoglio."
        }
      },
      button: {
        continue: "Rimuovi"
      },
      modal: {
        title: "Rimuovere {{initiativeName}}?",
        content:
          "Non potrai annullare l’operazione: vale su tutti i canali e non potrai più usare i fondi dell’iniziativa."
      },
      success: {
        title: "Operazione completata!",
        content: "L’iniziativa verrà rimossa entro le prossime 48 ore.",
        button: "Torna a Portafoglio"
      },
      failure: {
        title: "C’è un problema sui nostri sistemi",
        content: "Ci dispiace, l’iniziativa non è stata rimossa. Riprova più tardi.",
        button: "Chiudi"
      }
    },
    payment: {
      authorization: {
        header: "Confermi l’operazione?",
        toAuth: "Da autorizzare",
        amount: "Importo del bene",
        businessName: "Richiesto da",
        dateTime: "Data e Ora",
        infoDivider: "Informazioni sull’iniziativa",
        initiativeName: "Iniziativa",
        availableAmount: "Credito disponibile",
        error: "C’è stato un errore, riprova"
      },
      result: {
        success: {
          title: "Operazione autorizzata con successo!",
          body: "Trovi i dettagli nella lista delle operazioni dell’iniziativa."
        },
        cancelled: {
          title: "L’operazione è stata annullata"
        },
        failure: {
          GENERIC: {
            title: "Si è verificato un errore imprevisto",
            subtitle: "Non è stato addebitato alcun importo."
          },
          TRANSACTION_EXPIRED: {
            title: "Il codice è scaduto",
            subtitle: "Chiedi all’esercente di crearne uno nuovo."
          },
          USER_SUSPENDED: {
            title: "Non puoi autorizzare quest’operazione",
            subtitle:
              "Il tuo profilo è sospeso per alcune verifiche. Segui le indicazioni dell’ente che promuove l’iniziativa."
          },
          USER_NOT_ONBOARDED: {
            title: "Non puoi autorizzare quest’operazione",
            subtitle: "La richiesta riguarda un’iniziativa a cui non hai aderito."
          },
          USER_UNSUBSCRIBED: {
            title: "Non puoi più usare i fondi previsti dall’iniziativa",
            subtitle: "Hai effettuato il recesso dall’iniziativa."
          },
          ALREADY_AUTHORIZED: {
            title: "L’operazione è stata già confermata!"
          },
          BUDGET_EXHAUSTED: {
            title: "Il saldo è insufficiente",
            subtitle: "L’importo richiesto dall’esercente supera il tuo credito disponibile."
          },
          ALREADY_ASSIGNED: {
            title: "Il codice è stato già usato da un altro utente",
            subtitle: "Se si tratta di un errore, chiedi all’esercente di crearne uno nuovo."
          },
          INVALID_DATE: {
            title: "Non puoi usare i fondi previsti dall’iniziativa",
            subtitle: "Leggi le regole dell’iniziativa per sapere in quale periodo puoi usarli."
          }
        }
      },
      manualInput: {
        title: "Autorizza una transazione",
        subtitle: "Inserisci il codice di 8 caratteri riportato sotto al codice QR.",
        input: "Codice Transazione",
        wrongCode:
          "Il codice non è corretto, oppure è scaduto. Controllalo, o chiedi all’esercente di crearne uno nuovo.",
        button: "Continua"
      }
    }
  }
} as const;
