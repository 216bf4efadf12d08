/**
 * Holds the Italian wording for payments, receipts, cards and code scanning as a readonly literal
 * tree addressed by key path. Some entries are fragments to be joined:
 * transaction.details.totalFee opens a sentence that totalFeePsp closes with {{pspName}}, or
 * totalFeeNoPsp closes without a name, so rewording one half must still fit both endings.
 * Likewise, confirm.termsAndConditions ends in the article “i” and needs the link text after it.
 * The barcodeScan a11y labels spell out positions, from “1 di 3” to “3 di 3”, so adding or
 * reordering a tab means editing all three. Under permissions, `undefined` is an ordinary property
 * name, not a missing value.
 */
export const payments = {
  payment: {
    errorDetails: "Dettagli dell’errore",
    currentPsp: "Gestore attuale",
    noPsp: "Non hai ancora selezionato un PSP",
    changePsp: "Cambia gestore",
    IUV: "IUV",
    IUV_extended: "Identificativo Univoco di Versamento (IUV)",
    notice: "Avviso",
    noticeCode: "Codice Avviso",
    recipientFiscalCode: "Codice Fiscale Ente Creditore",
    paidConfirm: "Hai pagato {{amount}}",
    alertNoPaymentMethods: {
      title: "Aggiungi un metodo per effettuare pagamenti in app",
      message:
        "Il metodo verrà salvato nel Portafoglio, così la prossima volta potrai pagare più facilmente.",
      buttons: {
        ok: "Continua",
        ko: "Annulla"
      }
    },
    alertNoActivePaymentMethods: {
      title: "Per usare questa funzionalità, abilita i pagamenti in app",
      message: "Abilita almeno un metodo presente nel tuo Portafoglio, o aggiungine uno nuovo.",
      buttons: {
        ok: "Vai al Portafoglio",
        ko: "Annulla"
      }
    },
    abortWebView: {
      title: "Vuoi interrompere il pagamento in corso?",
      confirm: "Annulla il pagamento",
      cancel: "Continua con il pagamento",
      success: "Il pagamento è stato annullato"
    },
    details: {
      state: {
        successful: "Concluso",
        incomplete: "Non terminato",
        failed: "Fallito"
      },
      info: {
        buttons: {
          copy: "Copia",
          help: "Contatta l'assistenza"
        },
        title: "Dettaglio pagamento",
        enteCreditore: "Ente Creditore",
        causaleVersamento: "Causale",
        dateAndTime: "Data e ora",
        outcomeCode: "Codice esito",
        onlyDate: "Data",
        paymentAmount: "Importo",
        transactionCosts: "Costi di transazione",
        transactionCode: "Codice della transazione",
        help: "Se hai avuto un problema con questo pagamento, scrivi all’assistenza: ti aiuteremo a capire cosa è successo"
      },
      list: {
        empty: {
          title: "Nessun tentativo di pagamento",
          description:
            "Zelvo non ha memorizzato tentativi di pagamento. Qui troverai i tentativi di pagamento più recenti"
        },
        title: "Tentativi di pagamento",
        iuv: "IUV {{iuv}}"
      }
    },
    confirm: {
      totalAmount: "Totale da pagare",
      pay: "Paga",
      payWith: "Paga con",
      fee: "Commissione",
      feeAppliedBy: "Applicata da",
      editButton: "Modifica",
      termsAndConditions: "Proseguendo dichiari di aver letto e compreso i",
      termsAndConditionsLink: "Termini e condizioni d'uso e l'Informativa Privacy"
    }
  },
  transaction: {
    details: {
      error: {
        title: "Non siamo riusciti a caricare la ricevuta"
      },
      title: "Dettaglio operazione",
      totalAmount: "Totale",
      totalFee: "Il totale comprende",
      totalFeePsp: "di commissione, applicata da {{pspName}}.",
      totalFeeNoPsp: "di commissione, applicata dal gestore della transazione (PSP).",
      bannerImported: {
        content:
          "La ricevuta Tallix non è disponibile. Rivolgiti all’Ente Creditore se hai bisogno della quietanza di pagamento, cioè il documento che attesta di aver saldato un debito."
      },
      info: {
        title: "Informazioni sulla transazione",
        pspName: "Gestore della transazione (PSP)",
        dateAndHour: "Data e ora",
        transactionId: "ID transazione",
        paymentMethod: "Metodo di pagamento",
        authCode: "Codice autorizzativo",
        rrn: "RRN",
        executedBy: "Eseguita da",
        headedTo: "Metodo intestato a",
        alert: {
          content: "Rivolgiti all’Ente Creditore se hai bisogno della ricevuta."
        }
      },
      operation: {
        amount: "Importo",
        creditor: "Ente creditore",
        debtor: "Debitore",
        iuv: "IUV",
        subject: "Oggetto del pagamento",
        noticeCode: "Codice avviso",
        taxCode: "Codice Fiscale Ente"
      }
    }
  },
  saveCard: {
    saveCard: "Salva la carta",
    header: "Vuoi salvare questa carta?",
    favoriteTitle: "Usa come preferita",
    favoriteText: "Quando paghi in app, Zelvo ti proporrà in automatico questa carta"
  },
  cardComponent: {
    validUntil: "Valida fino al",
    expiresOn: "Scade il",
    expiredCard: "Carta scaduta",
    actions: "Azioni",
    setFavorite: "Imposta come preferita",
    unsetFavorite: "Rimuovi dai preferiti",
    deleteTitle: "Vuoi eliminare questa carta?",
    deleteMsg:
      "Non potrai più usarla per pagare in app. Se cambi idea, potrai aggiungerla di nuovo.",
    deleteLoading: "Eliminazione metodo in corso",
    neverUsed: "Mai usata",
    lastUsage: "Ultimo utilizzo",
    detailsAndTransactions: "Dettagli e operazioni",
    pick: "Scegli questa carta",
    removeCta: "Elimina questo metodo"
  },
  bonusCard: {
    validUntil: "Valida fino al {{endDate}}",
    expiring: "Scade il {{endDate}}",
    expired: "Scaduta il {{endDate}}",
    paused: "In pausa",
    removed: "Rimossa"
  },
  barcodeScan: {
    error: "Zelvo non riconosce questo codice",
    tabs: {
      scan: "Inquadra",
      upload: "Carica",
      input: "Digita",
      a11y: {
        scan: "Inquadra, 1 di 3",
        upload: "Carica, 2 di 3",
        input: "Digita, 3 di 3"
      }
    },
    upload: {
      image: "Carica un'immagine",
      file: "Carica un file"
    },
    manual: {
      authorize: "Autorizza una transazione",
      notice: "Paga un avviso Tallix"
    },
    permissions: {
      undefined: {
        title: "Ci serve il tuo permesso",
        label: "Consenti l’accesso per inquadrare codici QR con la fotocamera del tuo dispositivo.",
        action: "Consenti l’accesso"
      },
      denied: {
        title: "Non hai dato il permesso di usare la fotocamera",
        label: "Per concederlo, accedi alle impostazioni del tuo sistema operativo.",
        action: "Vai alle impostazioni"
      }
    },
    multipleResultsAlert: {
      title: "Hai inquadrato più codici",
      body: "Inquadra un solo codice alla volta",
      action: "Riprova"
    }
  }
} as const;
