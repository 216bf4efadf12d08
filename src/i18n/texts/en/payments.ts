/*
 * Supplies the English text for paying notices, reading transaction receipts, saving and managing
 * cards, showing bonus card status and scanning codes. One constant groups the strings into a
 * top-level branch per area, and the nesting below follows screens, dialogs and their states.
 * Nothing is computed: values known only at run time enter through named slots such as {{amount}},
 * {{iuv}}, {{pspName}} and {{endDate}}, which must keep their exact spelling to match what callers
 * pass. The Italian import contributes only a type, from which the annotation on the constant
 * derives the expected structure.
 */
import type { Translated } from "@/i18n/keys";
import type { payments as italian } from "@/i18n/texts/it/payments";

/**
 * Fee text is built in pieces: "The total includes", then an amount, then totalFeePsp when the
 * provider's name is known or totalFeeNoPsp when it isn't, so the three must still read as one
 * sentence after any edit. In abortWebView, confirm means stopping the payment and cancel means
 * carrying on with it; swapping the labels would reverse what the user thinks they chose. The a11y
 * tab labels spell out position and total ("Upload, 2 of 3"), so adding or reordering tabs means
 * rewriting them. The bonusCard dates sit inside the string through {{endDate}}, whereas
 * cardComponent labels such as "Expires on" contain no slot.
 */
export const payments: Translated<typeof italian> = {
  payment: {
    errorDetails: "Error details",
    currentPsp: "Current provider",
    noPsp: "You have yet to select a PSP",
    changePsp: "Change provider",
    IUV: "IUV",
    IUV_extended: "Identificativo Univoco di Versamento (IUV)",
    notice: "Notice",
    noticeCode: "Notice code",
    recipientFiscalCode: "Payee Fiscal Code",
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
      success: "The payment has been canceled"
    },
    details: {
      state: {
        successful: "Successful",
        incomplete: "Not finished",
        failed: "Failed"
      },
      info: {
        buttons: {
          copy: "Copy",
          help: "Get support"
        },
        title: "Payment Detail",
        enteCreditore: "Payee",
        causaleVersamento: "Payment reason",
        dateAndTime: "Date and time",
        outcomeCode: "Outcome code",
        onlyDate: "Date",
        paymentAmount: "Amount",
        transactionCosts: "Transaction fee",
        transactionCode: "Transaction code",
        help: "If you had a problem with this payment, write to support: we’ll help you understand what happened"
      },
      list: {
        empty: {
          title: "No payment attempts",
          description:
            "Zelvo didn't store any payment attempts. Here you can find last payment attempts"
        },
        title: "Payment attempts",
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
        title: "We couldn’t load the receipt"
      },
      title: "Transaction details",
      totalAmount: "Total",
      totalFee: "The total includes",
      totalFeePsp: "in fees, charged by {{pspName}}.",
      totalFeeNoPsp: "in fees, charged by the payment provider (PSP).",
      bannerImported: {
        content:
          "The Tallix receipt isn’t available. Contact the Payee if you need proof of payment, which is the document certifying that you have settled a debt."
      },
      info: {
        title: "Transaction information",
        pspName: "Payment provider (PSP)",
        dateAndHour: "Date and time",
        transactionId: "Transaction ID",
        paymentMethod: "Payment method",
        authCode: "Authorization code",
        rrn: "RRN",
        executedBy: "Made by",
        headedTo: "Method registered to",
        alert: {
          content: "Contact the Payee if you need the receipt."
        }
      },
      operation: {
        amount: "Amount",
        creditor: "Payee",
        debtor: "Debtor",
        iuv: "IUV",
        subject: "Payment details",
        noticeCode: "Notice code",
        taxCode: "Payee Fiscal Code"
      }
    }
  },
  saveCard: {
    saveCard: "Save the card",
    header: "Do you want to save this card?",
    favoriteTitle: "Use as favorite",
    favoriteText: "When you pay in-app, Zelvo will automatically show this card"
  },
  cardComponent: {
    validUntil: "Valid until",
    expiresOn: "Expires on",
    expiredCard: "Expired card",
    actions: "Actions",
    setFavorite: "Set as favorite",
    unsetFavorite: "Remove from favorites",
    deleteTitle: "Do you want to delete this card?",
    deleteMsg:
      "You’ll no longer be able to use it to pay in the app. If you change your mind, you can add it again.",
    deleteLoading: "Method deletion in progress",
    neverUsed: "Never used",
    lastUsage: "Last used",
    detailsAndTransactions: "Details and transactions",
    pick: "Choose this card",
    removeCta: "Delete this payment method"
  },
  bonusCard: {
    validUntil: "Valid until {{endDate}}",
    expiring: "Expires on {{endDate}}",
    expired: "Expired on {{endDate}}",
    paused: "Paused",
    removed: "Removed"
  },
  barcodeScan: {
    error: "Zelvo doesn’t recognize this code",
    tabs: {
      scan: "Scan",
      upload: "Upload",
      input: "Type",
      a11y: {
        scan: "Scan, 1 of 3",
        upload: "Upload, 2 of 3",
        input: "Type, 3 of 3"
      }
    },
    upload: {
      image: "Upload an image",
      file: "Upload a file"
    },
    manual: {
      authorize: "Authorize a transaction",
      notice: "Pay a Tallix notice"
    },
    permissions: {
      undefined: {
        title: "We need your permission",
        label: "Allow access to scan QR codes with your device’s camera.",
        action: "Allow access"
      },
      denied: {
        title: "You haven’t given permission to use the camera",
        label: "To grant it, go to your operating system’s settings.",
        action: "Go to settings"
      }
    },
    multipleResultsAlert: {
      title: "You have scanned more than one code",
      body: "Scan only one code at a time",
      action: "Try again"
    }
  }
};
