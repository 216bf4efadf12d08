import type { Translated } from "../../keys";
import type { varek as italian } from "../it/varek";

export const varek: Translated<typeof italian> = {
  varek: {
    barCode: {
      resultScreen: {
        success: {
          header: "Ecco il codice sconto!",
          body: "Chiedi all’esercente di poter pagare tramite l’iniziativa {{initiativeName}} e mostra questo codice a barre:",
          validUpTo: "Vale fino a ",
          expiresIn: "Il codice scade tra ",
          saveImageCta: "Salva come immagine",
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
        body: "⟦varek.code.reset.body⟧"
      },
      onboarding: {
        header: "Ecco il tuo codice!",
        body1:
          "Ti servirà per autorizzare le spese effettuate con la tua carta d’identità elettronica:",
        bodyBold: "memorizzalo in un luogo sicuro",
        bodyCta: "Come funziona?",
        title: "Paga con la tua carta d'identità elettronica",
        description: "⟦varek.code.onboarding.description⟧",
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
          body: "⟦varek.code.renew.screen.body⟧",
          link: "Come funziona?",
          generateCTA: "Genera un nuovo codice"
        }
      }
    },
    wallet: {
      preview: {
        validThrough: "⟦varek.wallet.preview.validThrough {{endDate}}⟧",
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
          validUntil: "⟦varek.initiative.details.initiativeCard.validUntil {{expiryDate}}⟧",
          expiresOn: "⟦varek.initiative.details.initiativeCard.expiresOn {{expiryDate}}⟧",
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
              header:
                "⟦varek.initiative.details.initiativeDetailsScreen.configured.operationsList.header⟧",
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
            }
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
              AUTHORIZED: "⟦varek.initiative.operationDetails.discount.details.alerts.AUTHORIZED⟧",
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
          date: "⟦varek.initiative.operationDetails.refund.date⟧",
          cro: "⟦varek.initiative.operationDetails.refund.cro⟧",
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
          featureOne: "⟦varek.initiative.cie.bottomSheet.featureOne⟧",
          featureTwo: "⟦varek.initiative.cie.bottomSheet.featureTwo⟧",
          featureThree: "⟦varek.initiative.cie.bottomSheet.featureThree {{pageName}}⟧"
        }
      }
    },
    onboarding: {
      headerTitle: "Adesione all'iniziativa",
      success: {
        pleaseWait: "⟦varek.onboarding.success.pleaseWait⟧",
        requestSent: {
          title: "La tua richiesta è stata inviata!",
          body: "⟦varek.onboarding.success.requestSent.body⟧"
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
            subtitle: "⟦varek.onboarding.failure.message.GENERIC.subtitle⟧"
          },
          INITIATIVE_NOT_FOUND: {
            title: "Non riusciamo a trovare quest’iniziativa",
            subtitle: "⟦varek.onboarding.failure.message.INITIATIVE_NOT_FOUND.subtitle⟧"
          },
          UNSATISFIED_REQUIREMENTS: {
            title: "Non hai i requisiti per aderire a questa iniziativa",
            subtitle: "⟦varek.onboarding.failure.message.UNSATISFIED_REQUIREMENTS.subtitle⟧"
          },
          USER_NOT_IN_WHITELIST: {
            title: "Questa iniziativa non è rivolta a te",
            subtitle: "⟦varek.onboarding.failure.message.USER_NOT_IN_WHITELIST.subtitle⟧"
          },
          INITIATIVE_NOT_STARTED: {
            title: "Le iscrizioni non sono ancora aperte",
            subtitle: "⟦varek.onboarding.failure.message.INITIATIVE_NOT_STARTED.subtitle⟧"
          },
          INITIATIVE_ENDED: {
            title: "Le iscrizioni sono terminate",
            subtitle: "⟦varek.onboarding.failure.message.INITIATIVE_ENDED.subtitle⟧"
          },
          BUDGET_EXHAUSTED: {
            title: "I fondi messi a disposizione dall’ente sono terminati",
            subtitle: "⟦varek.onboarding.failure.message.BUDGET_EXHAUSTED.subtitle⟧"
          },
          USER_UNSUBSCRIBED: {
            title: "Non puoi aderire di nuovo",
            subtitle: "⟦varek.onboarding.failure.message.USER_UNSUBSCRIBED.subtitle⟧"
          },
          USER_ONBOARDED: {
            title: "Hai già aderito a questa iniziativa"
          },
          NOT_ELIGIBLE: {
            title: "Non risulti in graduatoria",
            subtitle: "⟦varek.onboarding.failure.message.NOT_ELIGIBLE.subtitle⟧"
          },
          ON_EVALUATION: {
            title: "L’ente sta valutando la tua domanda d’adesione",
            subtitle: "⟦varek.onboarding.failure.message.ON_EVALUATION.subtitle⟧"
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
            body: "⟦varek.onboarding.OMBRINPrerequisites.prerequisites.info.body {{provider}}⟧",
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
        SESSION_EXPIRED: "C'è stato un problema, riprova"
      },
      intro: {
        title: "Ci siamo quasi",
        body: "⟦varek.configuration.intro.body⟧",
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
        body: "⟦varek.configuration.instruments.body {{initiativeName}}⟧",
        footer: "⟦varek.configuration.instruments.footer⟧",
        paymentMethods: {
          header: "Come vuoi autorizzare i pagamenti?",
          body: "⟦varek.configuration.instruments.paymentMethods.body {{initiativeName}}⟧",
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
              "⟦varek.configuration.instruments.paymentMethods.APP_ZELVO_PAYMENT.description⟧",
            actionItem:
              "⟦varek.configuration.instruments.paymentMethods.APP_ZELVO_PAYMENT.actionItem⟧"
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
          bodyFirst: "⟦varek.configuration.instruments.enrollmentSheet.bodyFirst⟧",
          bodyBold: "⟦varek.configuration.instruments.enrollmentSheet.bodyBold⟧",
          bodyLast: "⟦varek.configuration.instruments.enrollmentSheet.bodyLast⟧",
          buttons: {
            activate: "Attiva",
            cancel: "Annulla"
          }
        }
      },
      associationSuccess: {
        title: "Grazie!",
        body: "⟦varek.configuration.associationSuccess.body⟧",
        noInstrumentsBody: "⟦varek.configuration.associationSuccess.noInstrumentsBody⟧",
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
          body: "⟦varek.configuration.iban.landing.body⟧",
          bodyLink: "Scopri di più",
          modal: {
            title: "Cosa significa?",
            legacyContent: "⟦varek.configuration.iban.landing.modal.legacyContent⟧",
            content: "⟦varek.configuration.iban.landing.modal.content⟧",
            button: "Ok, ho capito"
          }
        },
        onboarding: {
          header: "Qual è il tuo IBAN?",
          body: "⟦varek.configuration.iban.onboarding.body⟧",
          bodyLink: "Dpr 28 dicembre 2000 n. 445 art 46 e 47",
          nameAssignInput: "Assegna un nome",
          legacyBottomLabel: "⟦varek.configuration.iban.onboarding.legacyBottomLabel⟧",
          bottomLabel: "⟦varek.configuration.iban.onboarding.bottomLabel⟧"
        },
        enrollment: {
          header: "Scegli quale IBAN associare all’iniziativa",
          subTitle: "⟦varek.configuration.iban.enrollment.subTitle⟧",
          legacyFooter: "⟦varek.configuration.iban.enrollment.legacyFooter⟧",
          footer: "⟦varek.configuration.iban.enrollment.footer⟧"
        },
        button: {
          addNew: "Aggiungi nuovo"
        }
      }
    },
    unsubscription: {
      headerTitle: "Rimuovi l'iniziativa",
      title: "Vuoi rimuovere {{initiativeName}}?",
      subtitle: "⟦varek.unsubscription.subtitle⟧",
      checks: {
        "1": {
          title: "Non puoi iscriverti un’altra volta",
          content: "⟦varek.unsubscription.checks.1.content⟧"
        },
        "2": {
          title: "Non perdi alcun rimborso",
          content: "⟦varek.unsubscription.checks.2.content⟧"
        },
        "3": {
          title: "I dati dell’iniziativa non verranno rimossi",
          content: "⟦varek.unsubscription.checks.3.content⟧"
        },
        "4": {
          title: "Metodi di pagamento e IBAN rimangono in app per eventuali altre iniziative",
          content: "⟦varek.unsubscription.checks.4.content⟧"
        }
      },
      button: {
        continue: "Rimuovi"
      },
      modal: {
        title: "Rimuovere {{initiativeName}}?",
        content: "⟦varek.unsubscription.modal.content⟧"
      },
      success: {
        title: "Operazione completata!",
        content: "L’iniziativa verrà rimossa entro le prossime 48 ore.",
        button: "Torna a Portafoglio"
      },
      failure: {
        title: "C’è un problema sui nostri sistemi",
        content: "⟦varek.unsubscription.failure.content⟧",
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
          body: "⟦varek.payment.result.success.body⟧"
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
            subtitle: "⟦varek.payment.result.failure.USER_SUSPENDED.subtitle⟧"
          },
          USER_NOT_ONBOARDED: {
            title: "Non puoi autorizzare quest’operazione",
            subtitle: "⟦varek.payment.result.failure.USER_NOT_ONBOARDED.subtitle⟧"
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
            subtitle: "⟦varek.payment.result.failure.BUDGET_EXHAUSTED.subtitle⟧"
          },
          ALREADY_ASSIGNED: {
            title: "Il codice è stato già usato da un altro utente",
            subtitle: "Se si tratta di un errore, chiedi all’esercente di crearne uno nuovo."
          },
          INVALID_DATE: {
            title: "Non puoi usare i fondi previsti dall’iniziativa",
            subtitle: "⟦varek.payment.result.failure.INVALID_DATE.subtitle⟧"
          }
        }
      },
      manualInput: {
        title: "Autorizza una transazione",
        subtitle: "Inserisci il codice di 8 caratteri riportato sotto al codice QR.",
        input: "Codice Transazione",
        button: "Continua"
      }
    }
  }
};
