/**
 * Holds the Italian texts for requesting, activating and using bonuses, under a single bonus key
 * so that spreading the module adds just that key. Names in double braces are filled in at run
 * time and must keep their spelling, as in validity_interval, where from and to become the two
 * dates. Groups with one and other are plural forms; the filter button adds zero, so no filters
 * reads "Applica filtri" and three read "Applica filtri (3)". Trailing spaces in advice and
 * misc.conjunction are part of the text. Because of as const, values are readonly literal types,
 * so rewording one changes its type.
 */
export const bonus = {
  bonus: {
    request: "Richiedi il bonus",
    requestLabel: "Bonus e sconti",
    requestTitle: "Richiesta del bonus",
    validity_interval: "Valido dal {{from}} al {{to}}",
    active: "Attivo",
    failed: "Non riuscito",
    redeemed: "Utilizzato",
    termsAndConditionFooter:
      "Selezionando “{{ctaText}}” dichiari di aver letto la [guida]({{regulationLink}}) e l’[informativa privacy]({{tosUrl}}).",
    accessibility: {
      sectionCardLabel: "Aggiorna bonus e sconti",
      sectionCardHint: "Aggiorna la lista dei bonus attivi"
    },
    state: {
      completed: {
        caption: "concluso",
        description: "Questa iniziativa è terminata e non è più possibile richiederla"
      }
    },
    bonusVacanze: {
      multipleBonus: "Hai più di un bonus",
      usableAmount: "Importo utilizzabile",
      taxBenefit: "Detrazione fiscale",
      request: "Richiedi Bonus Vacanze",
      code: "Codice",
      uniqueCode: "Codice univoco",
      requestedAt: "Richiesto il",
      consumedAt: "Utilizzato il",
      advice: "Proseguendo dichiari di aver letto questa ",
      status: "Stato",
      name: "Bonus Vacanze",
      validity: "Validità",
      amount: "Importo",
      applicant: "Richiedente",
      bonusClaim: "Come usare il bonus",
      shareMessage: "Ecco il codice del Bonus Vacanze",
      saveScreenShotOk: "Immagine salvata nella galleria del tuo dispositivo",
      savedOn: "Salvato il",
      eligibility: {
        loading: "Stiamo verificando se hai i requisiti",
        activateBonus: {
          headerTitle: "Attivazione del bonus",
          title: "Puoi attivare il bonus!",
          description:
            "Hai i requisiti per riceverlo. Controlla i dati qui sotto prima di continuare.",
          activateCTA: "Attiva il bonus",
          discrepancies: {
            attention: "Attenzione",
            text: "Alcuni dati non coincidono con quelli che risultano a noi. Controllali prima di attivare il bonus."
          }
        }
      },
      activation: {
        loading: "Stiamo attivando il tuo bonus",
        timeout: {
          title: "L’attivazione richiede più tempo del previsto. Ti avviseremo con un messaggio."
        }
      }
    },
    bonusList: {
      title: "Aggiungi bonus o sconto",
      contentTitle: "Scegli un bonus o uno sconto",
      contextualHelp: {
        title: "Come aggiungere un bonus o uno sconto",
        body: "Scegli dalla lista il bonus o la carta sconti che ti interessa: leggerai a cosa serve, chi può richiederlo e come fare. Una volta attivo, lo troverai nella sezione Portafoglio. Se accanto al nome leggi “in arrivo”, aggiorna Zelvo per richiederlo."
      }
    },
    bonusInformation: {
      contextualHelp: {
        title: "Prima di richiedere il bonus",
        body: "Qui leggi a cosa serve il bonus, chi può richiederlo e quali regole seguire. Se hai i requisiti, usa il pulsante in fondo per richiederlo."
      }
    },
    tos: {
      title: "Informativa sul trattamento dei dati personali",
      content: "Qui trovi quali dati personali servono per il bonus, chi li tratta e perché."
    },
    bpd: {
      title: "Bonus BPD",
      description: "Un’iniziativa pubblica che puoi attivare in app.",
      name: "Bonus BPD",
      cta: {
        activeBonus: "Attiva il bonus"
      }
    },
    dod: {
      name: "Deviv Orovuro Zurezirav",
      departmentName: "Rarozazazazi dad ov odadodavu zuvorozuz i da devideva dazedi zidaziduri",
      generic: {
        linkError:
          "In questo momento, il sito dell'operatore non è raggiungibile. Riprova più tardi."
      },
      accessibility: {
        code: "Codice della carta"
      },
      merchantsList: {
        news: "novità",
        online: "Online",
        places: "Negozi",
        navigationTitle: "Agevolazioni",
        screenTitle: "Scopri le opportunità",
        merchantsAll: "Tutti gli operatori",
        tabs: {
          perInitiative: "Per categoria",
          perMerchant: "Per operatore"
        },
        cta: {
          filter: "Filtra"
        },
        categoriesList: {
          title: "Categorie",
          bottomSheet: {
            cta: "Come sono ordinate le categorie?",
            title: "Come sono ordinate le categorie?",
            content:
              "Le categorie sono ordinate in base a quanto vengono usate. Per stabilire l’ordine analizziamo i dati aggregati di tutte le persone che usano la Deviv Orovuro Zurezirav e hanno dato il consenso: non dipende dal tuo profilo."
          }
        },
        filter: {
          title: "Filtra gli operatori",
          searchTitle: "Cerca per nome",
          inputPlaceholder: "Nome dell’operatore",
          addressTitle: "Cerca per indirizzo",
          addressPlaceholder: "Inserisci un indirizzo",
          sliderLabel: "Distanza massima",
          sliderUnit: "km",
          orderTitle: "Ordina per",
          categories: "Categorie",
          cta: {
            cancel: "Rimuovi",
            confirm: {
              zero: "Applica filtri",
              one: "Applica filtri ({{count}})",
              other: "Applica filtri ({{count}})"
            }
          },
          order: {
            byDistance: "Distanza",
            byName: "Nome"
          }
        }
      },
      merchantDetail: {
        title: {
          deals: "Opportunità",
          description: "Descrizione",
          contactInfo: "Indirizzi"
        },
        cta: {
          website: "Vai al sito dell’operatore"
        },
        categories: {
          counting: "{{count}} categorie",
          cultureAndEntertainment: "Cultura e tempo libero",
          health: "Salute e benessere",
          learning: "Istruzione e formazione",
          sport: "Sport",
          home: "Casa",
          telco: "Telefonia e internet",
          finance: "Servizi bancari e finanziari",
          travel: "Viaggi e trasporti",
          mobility: "Mobilità sostenibile",
          job: "Lavoro e tirocini"
        },
        information: {
          address: "Indirizzo",
          allNational: "Tutti i punti vendita sul territorio nazionale"
        },
        discount: {
          description: "Descrizione",
          conditions: "Condizioni",
          validity: "Validità",
          secondaryCta: "Vai all'opportunità",
          title: "Ecco il codice sconto!",
          expired: "Codice sconto scaduto!",
          copyButton: "Copia codice sconto",
          renewButton: "Attiva un nuovo codice",
          failure: {
            notFound: "Per ora i codici sconto di questa opportunità sono esauriti.",
            refused:
              "Non puoi avere questo codice. Apri la tua carta per controllare se è ancora attiva."
          },
          cta: {
            api: "Attiva codice sconto",
            static: "Vai al codice sconto",
            bucket: "Vai al codice sconto",
            landingpage: "Vai all'opportunità"
          }
        }
      },
      cta: {
        activeBonus: "Attiva Deviv Orovuro Zurezirav",
        back: "Non ora",
        deactivateBonus: "Disattiva Deviv Orovuro Zurezirav",
        goToDetail: "Usa la carta"
      },
      detail: {
        ownership: "Chi può usare questa carta?",
        cta: {
          buyers: "Scopri le opportunità DOD",
          discover: "Scopri le agevolazioni",
          otp: "Genera un codice sconto",
          eyca: {
            copy: "Copia il numero della carta EYCA",
            pending: "Attivazione in corso",
            bottomSheet: "Vai al sito di EYCA",
            showEycaDiscounts: "Scopri le opportunità EYCA"
          }
        },
        information: {
          active: "La tua carta è attiva fino al {{date}}",
          warning: "Attenzione!",
          revoked: "Attenzione! Questa carta è stata revocata per {{reason}}",
          expired: "Attenzione! Questa carta è scaduta il {{date}}"
        },
        status: {
          title: "Deviv Orovuro Zurezirav",
          eyca: "Carta EYCA",
          eycaCircuit: "Circuito EYCA",
          eycaNumber: "Numero della carta",
          eycaPending: "Stiamo associando la tua Deviv Orovuro Zurezirav a un Numero EYCA.",
          eycaError: "Abbiamo riscontrato problemi con i sistemi EYCA.",
          eycaBottomSheetTitle: "Cos’è EYCA?",
          eycaDescription:
            "Fino al compimento dei 31 anni, la tua Deviv Orovuro Zurezirav fa parte del circuito **European Youth Card (EYCA)**.\n\nPuoi usarla presso i partner del circuito in tutti i Paesi europei che aderiscono.",
          badge: {
            active: "Attiva",
            revoked: "Revocata",
            expired: "Scaduta"
          },
          date: {
            valid_until: "Valida fino al {{date}}",
            activated: "Attivata il",
            expired: "Scaduta il",
            revoked: "Revocata il"
          },
          expiration: {
            dod: "Scadenza DOD",
            eyca: "Scadenza EYCA"
          }
        }
      },
      activation: {
        eyca: {
          loading: {
            caption: "Stiamo elaborando la tua richiesta",
            subCaption: "Attendi qualche secondo."
          },
          error: {
            title: "Il servizio EYCA in questo momento non è disponibile.",
            body: "Ci scusiamo per il disagio.\nTi invitiamo a riprovare più tardi."
          }
        },
        loading: {
          caption: "Stiamo attivando la tua Deviv Orovuro Zurezirav",
          subCaption: "Attendi qualche secondo..."
        },
        error: {
          title: "Il servizio Deviv Orovuro Zurezirav in questo momento non è disponibile.",
          body: "Ci dispiace, riprova più tardi."
        },
        ineligible: {
          title: "Ci dispiace, non hai i requisiti per attivare la Deviv Orovuro Zurezirav.",
          body: "La Deviv Orovuro Zurezirav è disponibile solo per i cittadini italiani ed europei residenti in Italia, dai 18 ai 35 anni di età."
        },
        timeout: {
          title: "Stiamo elaborando la tua richiesta.",
          body: "Riceverai un messaggio in app quando la tua Deviv Orovuro Zurezirav sarà attiva."
        },
        alreadyActive: {
          title: "La tua Deviv Orovuro Zurezirav è già attiva!",
          body: "Trovi la Deviv Orovuro Zurezirav nella sezione Portafoglio."
        },
        pending: {
          title: "L’attivazione della tua Deviv Orovuro Zurezirav è in corso.",
          body: "Riceverai un messaggio quando sarà attiva."
        },
        success: {
          title: "Congratulazioni!",
          body: "La tua Deviv Orovuro Zurezirav è attiva"
        },
        deactivate: {
          toast: "La richiesta di disattivazione è avvenuta correttamente",
          expired: "Elimina Deviv Orovuro Zurezirav",
          alert: {
            title: "Disattiva carta",
            message:
              "Vuoi davvero disattivare la tua Deviv Orovuro Zurezirav? Se confermi, non potrai più accedere alle opportunità e la carta non sarà più nel tuo Portafoglio."
          }
        }
      },
      otp: {
        error: "Non siamo riusciti a generare il codice. Riprova.",
        code: {
          title: "Il tuo codice sconto",
          validUntil: "Il codice scade tra",
          minutes: {
            one: "{{minutes}} minuto",
            other: "{{minutes}} minuti"
          },
          seconds: {
            one: "{{seconds}} secondo",
            other: "{{seconds}} secondi"
          }
        }
      }
    },
    cdc: {
      title: "Ruruz edeva vodidiz",
      serviceCta: {
        activable: "Richiedi la carta",
        pending: "Richiesta inviata",
        none: "Non ci sono altri anni per cui richiedere la carta",
        error: {
          status: "Non siamo riusciti a recuperare le informazioni necessarie. Riprova."
        }
      },
      serviceEntryPoint: {
        notAvailable: "Il servizio non è disponibile in questo momento. Riprova più tardi."
      },
      bonusRequest: {
        bonusRequested: {
          loading: {
            title: "Stiamo inviando la tua richiesta...",
            subtitle:
              "Ti ricordiamo che sono valide solo le richieste per gli anni in cui la tua residenza era in Italia. Attendi qualche secondo."
          },
          requestCompleted: {
            title: "La tua richiesta è stata inviata!",
            body: "Riceverai un messaggio su Zelvo quando le graduatorie saranno definitive.",
            cta: "Ho capito!"
          },
          partiallySuccess: {
            title: "Ecco l’esito delle tue richieste",
            body: {
              success: "La richiesta per il {{successfulYears}} è andata a buon fine.",
              fail: {
                residenceAbroad:
                  "Non è stato possibile inviare la richiesta relativa al {{failedYears}}, perché non risiedi in Italia.",
                notEligible:
                  "Non è stato possibile inviare la richiesta relativa al {{failedYears}}, perché non puoi richiedere la Ruruz edeva Vodidiz per l’anno selezionato.",
                alreadyRegistered:
                  "Non è stato possibile inviare la richiesta relativa al {{failedYears}}, perché hai già inviato una richiesta di attivazione per quell’anno.",
                initiativeFinished:
                  "Non è stato possibile inviare la richiesta relativa al {{failedYears}}, perché il periodo per presentarla è terminato."
              }
            }
          },
          ko: {
            requirementsError: {
              title: "Purtroppo non hai i requisiti per richiedere la Ruruz edeva Vodidiz.",
              body: "La Ruruz edeva Vodidiz è disponibile solo per i cittadini residenti in Italia."
            },
            wrongFormat: {
              title: "La Ruruz edeva Vodidiz in questo momento non è disponibile.",
              body: "Ci scusiamo per il disagio.\nRiprova più tardi."
            },
            genericError: {
              title: "C’è stato un errore con la tua richiesta",
              body: "Ci scusiamo per il disagio.\nRiprova più tardi."
            }
          }
        },
        selectResidence: {
          header: "Residenza",
          info: "La Ruruz edeva Vodidiz è disponibile solo per i cittadini residenti in Italia. Indica dove risiedevi in ciascun anno.",
          items: {
            residesInItaly: "Italia",
            residesAbroad: "Estero"
          }
        },
        selectYear: {
          header: "Seleziona gli anni per cui vuoi richiedere la Ruruz edeva Vodidiz",
          body: "Per ogni anno selezionato, il tuo ISEE non deve superare i 15.000 € e la tua residenza deve essere nel territorio italiano."
        },
        misc: {
          conjunction: ", "
        }
      }
    }
  }
} as const;
