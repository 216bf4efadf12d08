import type { Translated } from "../../keys";
import type { payments as italian } from "../it/payments";

export const payments: Translated<typeof italian> = {
  payment: {
    errorDetails: "⟦payment.errorDetails⟧",
    currentPsp: "⟦payment.currentPsp⟧",
    noPsp: "You have yet to select a PSP",
    changePsp: "⟦payment.changePsp⟧",
    IUV: "IUV",
    IUV_extended: "⟦payment.IUV_extended⟧",
    notice: "⟦payment.notice⟧",
    noticeCode: "Notice code",
    recipientFiscalCode: "⟦payment.recipientFiscalCode⟧",
    paidConfirm: "You paid {{amount}}",
    alertNoPaymentMethods: {
      title: "Add a method to make in-app payments",
      message: "The method will be saved in your Wallet, so you can pay easier next time.",
      buttons: {
        ok: "Continue",
        ko: "Cancel"
      }
    },
    alertNoActivePaymentMethods: {
      title: "To use this feature, turn on in-app payments",
      message: "Please enable at least one method in your Wallet, or you can add a new one.",
      buttons: {
        ok: "Open Wallet",
        ko: "Cancel"
      }
    },
    abortWebView: {
      title: "Do you want to stop the payment in progress?",
      confirm: "Cancel the payment",
      cancel: "Continue with payment",
      success: "⟦payment.abortWebView.success⟧"
    },
    details: {
      state: {
        successful: "Successful",
        incomplete: "Not finished",
        failed: "Failed"
      },
      info: {
        buttons: {
          copy: "⟦payment.details.info.buttons.copy⟧",
          help: "Get support"
        },
        title: "Payment Detail",
        enteCreditore: "⟦payment.details.info.enteCreditore⟧",
        causaleVersamento: "⟦payment.details.info.causaleVersamento⟧",
        dateAndTime: "⟦payment.details.info.dateAndTime⟧",
        outcomeCode: "Outcome code",
        onlyDate: "⟦payment.details.info.onlyDate⟧",
        paymentAmount: "⟦payment.details.info.paymentAmount⟧",
        transactionCosts: "⟦payment.details.info.transactionCosts⟧",
        transactionCode: "⟦payment.details.info.transactionCode⟧",
        help: "⟦payment.details.info.help⟧"
      },
      list: {
        empty: {
          title: "No payment attempts",
          description:
            "Zelvo didn't store any payment attempts. Here you can find last payment attempts"
        },
        title: "Payment attempts",
        iuv: "⟦payment.details.list.iuv {{iuv}}⟧"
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
    saveCard: "⟦saveCard.saveCard⟧",
    header: "⟦saveCard.header⟧",
    favoriteTitle: "⟦saveCard.favoriteTitle⟧",
    favoriteText: "⟦saveCard.favoriteText⟧"
  },
  cardComponent: {
    validUntil: "Valid until",
    expiresOn: "⟦cardComponent.expiresOn⟧",
    expiredCard: "⟦cardComponent.expiredCard⟧",
    actions: "⟦cardComponent.actions⟧",
    setFavorite: "⟦cardComponent.setFavorite⟧",
    unsetFavorite: "⟦cardComponent.unsetFavorite⟧",
    deleteTitle: "⟦cardComponent.deleteTitle⟧",
    deleteMsg: "⟦cardComponent.deleteMsg⟧",
    deleteLoading: "Method deletion in progress",
    neverUsed: "⟦cardComponent.neverUsed⟧",
    lastUsage: "⟦cardComponent.lastUsage⟧",
    detailsAndTransactions: "⟦cardComponent.detailsAndTransactions⟧",
    pick: "⟦cardComponent.pick⟧",
    removeCta: "Delete this payment method"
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
};
