/*
 * Contains the English wording for the whole life of an initiative: joining it, linking an IBAN
 * and payment methods, authorizing payments, following transactions and refunds, and finally
 * leaving it. Many groups are keyed by upper-case codes for a status, operation or failure, so a
 * code can select its text directly; those keys are identifiers and stay untranslated, and only
 * their values are wording. The object holds no logic, so choosing a key and filling the
 * double-brace slots is left to whoever reads it. The Italian texts take part only as the type
 * that this object is checked against.
 */
import type { Translated } from "@/i18n/keys";
import type { varek as italian } from "@/i18n/texts/it/varek";

/**
 * Codes may share wording on purpose of display: four statusLabels read "Active", yet errorAlerts
 * separates three of them. There the suffix names what is already present, so
 * NOT_REFUNDABLE_ONLY_IBAN asks for a payment method and NOT_REFUNDABLE_ONLY_INSTRUMENT for an
 * IBAN. Entries can differ in shape: USER_ONBOARDED and ALREADY_AUTHORIZED have a title but no
 * subtitle. The operator texts need value, and the two BTW ones also value2: 18 and 35 give
 * "Between 18 and 35". Keys starting with legacy point to the Profile section, their counterparts
 * to Settings. Trailing spaces, as in "Valid for up to ", separate the text from what follows.
 */
export const varek: Translated<typeof italian> = {
  varek: {
    barCode: {
      resultScreen: {
        success: {
          header: "Here’s your discount code!",
          body: "Ask the merchant to pay with the {{initiativeName}} initiative and show this barcode:",
          validUpTo: "Valid for up to ",
          expiresIn: "The code expires in ",
          saveImageCta: "Save as image",
          savedImage: {
            filename: "Discount code",
            ok: "Image saved in your device gallery",
            noPermission:
              "It seems that the app does not have permissions to save images. Please check your device settings."
          },
          expired: {
            header: "The code has expired",
            CTA: "Use a new code"
          }
        },
        error: {
          generic: {
            body: "It’s not possible to generate a code right now"
          }
        },
        loading: {
          body: "Retrieving your discount code",
          subtitle: "Please wait a few seconds"
        }
      }
    },
    code: {
      reset: {
        title: "Varek code",
        body: "You need it to authorize payments with your electronic identity card"
      },
      onboarding: {
        header: "Here’s your code!",
        body1: "You’ll need it to authorize what you spend with your electronic identity card:",
        bodyBold: "keep it in a safe place",
        bodyCta: "How does it work?",
        title: "Pay with your electronic identity card",
        description:
          "You can spend the money that initiatives set aside for you by placing your card on the POS terminal. To authorize payments you need a code: create it now.",
        banner: {
          header: "What if you forget it?",
          body: "You can reset the code at any time from {{pageName}} > Security."
        },
        buttons: {
          start: "Start",
          howItWorks: "How does it work?"
        }
      },
      renew: {
        alert: {
          title: "Do you want to generate a new Varek code?",
          body: "The code you’re currently using will be overwritten."
        },
        screen: {
          header: "Varek code",
          body: "You need it to authorize the payments you make with your electronic identity card. If you’ve forgotten it, generate a new one.",
          link: "How does it work?",
          generateCTA: "Generate a new code"
        }
      }
    },
    wallet: {
      preview: {
        validThrough: "Valid until {{endDate}}",
        showAll: "See all"
      },
      initiativePairing: {
        navigation: "Available initiatives",
        header: "Choose which initiatives to enable on this method",
        pendingStatus: "Pending",
        errorToasts: {
          enrollment: "The initiative couldn’t be linked. Please try again.",
          removal: "The initiative couldn’t be removed. Please try again."
        }
      }
    },
    initiative: {
      details: {
        initiativeCard: {
          availableAmount: "Available",
          validUntil: "Valid until {{expiryDate}}",
          expiresOn: "Expires on {{expiryDate}}",
          toRefund: "To be refunded",
          statusLabels: {
            REFUNDABLE: "Active",
            NOT_REFUNDABLE: "Active",
            NOT_REFUNDABLE_ONLY_IBAN: "Active",
            NOT_REFUNDABLE_ONLY_INSTRUMENT: "Active",
            UNSUBSCRIBED: "Removed",
            SUSPENDED: "Paused"
          }
        },
        initiativeDetailsScreen: {
          notConfigured: {
            header: "Set up the initiative!",
            footer: "Add at least one method to start using {{initiative}}."
          },
          configured: {
            lastUpdated: "Balance updated on ",
            yourOperations: "Your transactions",
            yourOperationsSubtitle:
              "Here you’ll see the transactions made with the methods you’ve linked. ",
            startConfigurationCTA: "Start",
            errorAlerts: {
              NOT_REFUNDABLE_ONLY_IBAN: {
                content: "Add a valid payment method to make transactions",
                action: "Link a method"
              },
              NOT_REFUNDABLE_ONLY_INSTRUMENT: {
                content: "Enter a valid IBAN to receive refunds.",
                action: "Change IBAN"
              },
              NOT_REFUNDABLE: {
                content: "Enter a valid IBAN and a payment method to use the bonus",
                action: "Set up"
              }
            },
            settings: {
              showMore: "See all",
              header: "Settings",
              associatedPaymentMethods: "Linked payment methods",
              methods: {
                one: "1 method",
                other: "{{count}} methods"
              },
              selectedIBAN: "IBAN for refunds",
              actionsRequired: "Actions required"
            },
            operationsList: {
              header: "Your transactions",
              title: "Transaction list",
              lastUpdated: "Last updated: ",
              operationDescriptions: {
                TRANSACTION: "POS payment",
                TRANSACTION_ONLINE: "Online payment",
                ONBOARDING: "Joined the initiative",
                ADD_IBAN: "IBAN changed",
                ADD_INSTRUMENT: "Method activation {{maskedPan}}",
                DELETE_INSTRUMENT: "Method deactivation {{maskedPan}}",
                REJECTED_ADD_INSTRUMENT: "Method activation {{maskedPan}}",
                REJECTED_DELETE_INSTRUMENT: "Method deactivation {{maskedPan}}",
                REFUND: "Refund to your account",
                SUSPENDED: "Suspension",
                READMITTED: "Reactivation",
                CIE: "Electronic identity card enabled",
                UNSUBSCRIBED: "Withdrawal from the initiative"
              }
            }
          }
        }
      },
      discountDetails: {
        authorizeButton: "Authorize a payment",
        bottomSheetOptions: {
          scanQr: "Scan a QR code",
          generateBarcode: "Create a discount code"
        },
        VarekCode: {
          banner: {
            title: "Pay with your electronic identity card",
            body: "Spend the money set aside for you with the ease of contactless.",
            action: "Enable now",
            close: "Close"
          },
          failureScreen: {
            cta: "Close",
            header: {
              GENERIC: "It’s not possible to generate a code right now"
            },
            formerCode: "Your old code may no longer work. Try again to get a new one."
          },
          successScreen: {
            header: "You can now use your identity card to pay!",
            body: "If you don’t remember the code, you can reset it at any time from {{pageName}} > Security.",
            cta: "Ok, close"
          }
        }
      },
      beneficiaryDetails: {
        spentUntilNow: "Spent so far",
        summary: "Summary",
        status: "Initiative status",
        endDate: "Expiration date",
        amount: "Available balance",
        toBeRefunded: "Awaiting refund",
        refunded: "Total refunded",
        spendingRules: "Spending rules",
        spendFrom: "Starting from",
        spendTo: "By",
        spendPercentage: "Percentage granted",
        spendValue: "Amount granted",
        enrollmentDetails: "Enrollment details",
        enrollmentDate: "Date",
        protocolNumber: "Protocol number",
        lastUpdate: "Balance updated on {{dateString}}",
        infobox: {
          title: "What can you do with it?",
          rulesButton: "Read the rules"
        },
        infoModal: {
          title: "Initiative rules",
          button: "Ok, got it"
        },
        buttons: {
          privacy: "Preferences & Privacy",
          unsubscribe: "Remove {{initiativeName}}"
        }
      },
      operationDetails: {
        errorBody: "The details couldn’t be loaded",
        discount: {
          labels: {
            AUTHORIZED: "Authorized",
            CANCELLED: "Canceled",
            REWARDED: "Completed"
          },
          details: {
            alerts: {
              AUTHORIZED:
                "You’ve authorized this transaction. It will be completed when the merchant confirms it.",
              CANCELLED:
                "The merchant canceled this transaction: we’ve returned the amount to the initiative’s balance."
            },
            labels: {
              business: "Merchant",
              status: "Status",
              totalAmount: "Total amount",
              varekAmount: "Varek transaction amount",
              transactionID: "Transaction ID"
            }
          }
        },
        title: {
          TRANSACTION: "Transaction details",
          REVERSAL: "Transaction details",
          PAID_REFUND: "Refund details",
          REJECTED_REFUND: "Refund details"
        },
        transaction: {
          instrument: "Payment method",
          maskedPan: "•••• {{lastDigits}}",
          amountLabel: "Transaction amount",
          accruedAmountLabel: "Refundable amount",
          infoTitle: "Transaction information",
          date: "Date",
          circuit: "Payment circuit",
          acquirerId: "Acquirer transaction ID",
          issuerId: "Issuer transaction ID",
          reversalAdvice:
            "This transaction is a reversal: it cancels a transaction that was made earlier."
        },
        refund: {
          iban: "IBAN",
          amount: "Refund amount",
          resultLabel: "Outcome",
          period: "Reference period",
          date: "Refund date",
          cro: "Transfer reference (CRO)",
          result: {
            PAID_REFUND: "Completed",
            REJECTED_REFUND: "Failed"
          },
          rejectedAdvice: {
            text: "If you haven’t already done so, enter a new IBAN to receive the refund.",
            editIban: "Change IBAN"
          }
        }
      },
      cie: {
        bottomSheet: {
          title: "How does it work?",
          featureOne:
            "To pay at participating merchants, place your electronic identity card on the POS terminal.",
          featureTwo:
            "To authorize the payment, type the security code on the POS terminal: you create it just once in the app and it works for all compatible initiatives.",
          featureThree:
            "If you forget the code, you can generate a new one from {{pageName}} > Security."
        }
      }
    },
    onboarding: {
      headerTitle: "Join the initiative",
      success: {
        pleaseWait: "Please wait a few seconds",
        requestSent: {
          title: "Your request has been sent!",
          body: "We’ll send you a message in the app with the outcome: there’s nothing else you need to do."
        },
        button: {
          continue: "Got it!"
        }
      },
      failure: {
        button: {
          goToInitiative: "Go to the initiative"
        },
        message: {
          GENERIC: {
            title: "An unexpected error has occurred",
            subtitle: "We’re already working to fix it. Please try again later."
          },
          INITIATIVE_NOT_FOUND: {
            title: "We can’t find this initiative",
            subtitle: "It may have ended. To get help, contact the institution that promotes it."
          },
          UNSATISFIED_REQUIREMENTS: {
            title: "You don’t meet the requirements to join this initiative",
            subtitle:
              "This is the result of the first checks on your data. If you think there’s a mistake, contact the institution that promotes the initiative."
          },
          USER_NOT_IN_WHITELIST: {
            title: "This initiative isn’t aimed at you",
            subtitle: "Your fiscal code isn’t on the list of those entitled to it."
          },
          INITIATIVE_NOT_STARTED: {
            title: "Enrollment isn’t open yet",
            subtitle: "Read the initiative’s rules to find out when you can join."
          },
          INITIATIVE_ENDED: {
            title: "Enrollment has closed",
            subtitle: "It’s no longer possible to join this initiative."
          },
          BUDGET_EXHAUSTED: {
            title: "The funds provided by the institution have run out",
            subtitle: "It’s no longer possible to join this initiative."
          },
          USER_UNSUBSCRIBED: {
            title: "You can’t join again",
            subtitle: "You’ve already withdrawn from this initiative."
          },
          USER_ONBOARDED: {
            title: "You’ve already joined this initiative"
          },
          NOT_ELIGIBLE: {
            title: "You’re not in the ranking",
            subtitle: "For more information, contact the institution that promotes the initiative."
          },
          ON_EVALUATION: {
            title: "The institution is assessing your application",
            subtitle: "You’ll receive the outcome with a message in the app."
          }
        }
      },
      beforeContinue: {
        text1: "By continuing you accept the ",
        tosLink: "Terms and conditions of use",
        text2: " of the service and confirm that you have read the ",
        privacyLink: "Privacy policy"
      },
      navigation: {
        header: "Join the initiative"
      },
      OMBRINPrerequisites: {
        fallbackInitiativeName: "the initiative",
        title: "Do you meet the following requirements?",
        subtitle:
          "We’ll check with some institutions whether you meet the requirements to request {{service}}.",
        prerequisites: {
          info: {
            header: "How does the check work?",
            body: "You don’t need to send any documents: the platform asks **{{provider}}** directly whether you meet this requirement.",
            understoodCTA: "Got it"
          }
        },
        code: {
          ISEE: "ISEE",
          BIRTHDATE: "Date of birth",
          RESIDENCE: "Residence"
        },
        operator: {
          EQ: "{{value}}",
          NOT_EQ: "Not {{value}}",
          LT: "Less than {{value}}",
          LE: "Less than or equal to {{value}}",
          GT: "Greater than {{value}}",
          GE: "Greater than or equal to {{value}}",
          BTW_CLOSED: "Between {{value}} and {{value2}}",
          BTW_OPEN: "Between {{value}} and {{value2}}"
        }
      },
      multiPrerequisites: {
        header: "You also declare that you:",
        body: "This self-declaration is made under",
        link: "Presidential Decree no. 445 of 28 December 2000, art. 46 and 47"
      },
      boolPrerequisites: {
        header: "To join, you declare that you:",
        body: "This self-declaration is made under",
        link: "Presidential Decree no. 445 of 28 December 2000, art. 46 and 47"
      }
    },
    configuration: {
      headerTitle: "Set up the initiative",
      failureStates: {
        GENERIC: "There was a problem, please try again",
        INITIATIVE_ERROR: "The initiative couldn’t be loaded",
        IBAN_LIST_LOAD_FAILURE: "The list of IBANs couldn’t be loaded",
        IBAN_ENROLL_FAILURE: "The IBAN couldn’t be added",
        INSTRUMENTS_LIST_LOAD_FAILURE: "The list of payment methods couldn’t be loaded",
        INSTRUMENT_ENROLL_FAILURE: "The payment method couldn’t be added",
        INSTRUMENT_DELETE_FAILURE: "The payment method couldn’t be removed",
        SESSION_EXPIRED: "There was a problem, please try again",
        WALLET_IBAN_NOT_ITALIAN: "The IBAN couldn’t be added: it has to be Italian",
        WALLET_INITIATIVE_ENDED: "The initiative has ended",
        WALLET_USER_UNSUBSCRIBED: "You no longer take part in this initiative"
      },
      intro: {
        title: "Almost there",
        body: "Before you can use the initiative, we need some more information.",
        requiredData: {
          title: "Required data:",
          ibanTitle: "An IBAN in your name",
          ibanSubtitle: "So you can receive any refunds",
          instrumentTitle: "At least one payment method",
          instrumentSubtitle: "Choose which methods to enable for the initiative"
        },
        buttons: {
          continue: "Start the setup"
        }
      },
      instruments: {
        title: "Payment methods",
        header: "Choose which payment methods to link",
        body: "What you spend with these methods will count towards {{initiativeName}}.",
        footer:
          "You can change your choices and add other methods whenever you like, from the Wallet section.",
        paymentMethods: {
          header: "How do you want to authorize payments?",
          body: "Choose how to authorize what you spend with the initiative {{initiativeName}}",
          badge: {
            active: "Active",
            pending: "Pending"
          },
          VAREKCODE: {
            title: "Use your electronic identity card",
            description:
              "Place the card on the POS terminal and enter the 5-digit code to authorize the payment.",
            actionItem: "How does it work?"
          },
          APP_ZELVO_PAYMENT: {
            title: "Use the Zelvo app",
            description:
              "Scan the QR code that the merchant shows you and follow the instructions in the app.",
            actionItem: "How does it work?"
          }
        },
        instrumentStatus: {
          active: "Active",
          pendingActivation: "Activating",
          pendingDeactivation: "Deactivating"
        },
        buttons: {
          skip: "None of these",
          continue: "Continue",
          addMethod: "Add method"
        },
        enrollmentSheet: {
          header: "Before you continue",
          bodyFirst: "It can take a few hours to enable the method. ",
          bodyBold: "We’ll let you know with a push notification when you can use it.",
          bodyLast: "Any transactions you make before then won’t be counted.",
          buttons: {
            activate: "Enable",
            cancel: "Cancel"
          }
        }
      },
      associationSuccess: {
        title: "Thank you!",
        body: "On the next screen you can check whether the methods you’ve enabled are ready.",
        noInstrumentsBody:
          "To complete the setup, add at least one payment method to your Wallet and enable it for the initiative.",
        buttons: {
          continue: "Go to the initiative",
          skip: "Later",
          addPaymentMethod: "Add a payment method"
        }
      },
      iban: {
        title: "Linked IBAN",
        updateToast: "IBAN linked successfully",
        landing: {
          header: "Add an IBAN to your Profile",
          body: "Save your account details: you’ll be able to receive refunds more easily.",
          bodyLink: "Learn more",
          modal: {
            title: "What does this mean?",
            legacyContent:
              "If you save your IBAN, joining initiatives will be easier: you won’t need to enter it every time.\n\nThe IBAN is stored by the platform’s operator. With your consent, it will be used by the institutions that promote initiatives with refunds, to pay you what you’re owed.\n\nIt won’t be used for any other purpose. You can change it whenever you like, or remove it if you have no initiatives in progress.\nYou can do this from the Profile section.",
            content:
              "If you save your IBAN, joining initiatives will be easier: you won’t need to enter it every time.\n\nThe IBAN is stored by the platform’s operator. With your consent, it will be used by the institutions that promote initiatives with refunds, to pay you what you’re owed.\n\nIt won’t be used for any other purpose. You can change it whenever you like, or remove it if you have no initiatives in progress.\nYou can do this from the app’s Settings.",
            button: "Ok, got it"
          }
        },
        onboarding: {
          header: "What’s your IBAN?",
          body: "Add an account in your name. This self-declaration is made under",
          bodyLink: "Presidential Decree no. 445 of 28 December 2000, art. 46 and 47",
          nameAssignInput: "Give it a name",
          legacyBottomLabel: "You can change the IBAN at any time from the Profile section.",
          bottomLabel: "You can change the IBAN at any time from Settings."
        },
        enrollment: {
          header: "Choose which IBAN to link to the initiative",
          subTitle:
            "Select one of the IBANs you’ve saved: we’ll use it to send you the initiative’s refunds.",
          legacyFooter: "You can manage your IBANs from the Profile section.",
          footer: "You can manage your IBANs from Settings."
        },
        button: {
          addNew: "Add new"
        }
      }
    },
    unsubscription: {
      headerTitle: "Remove the initiative",
      title: "Do you want to remove {{initiativeName}}?",
      subtitle: "To continue, read and tick all the statements below.",
      checks: {
        "1": {
          title: "You can’t enroll again",
          content:
            "If you go on, you lose the right to join the initiative again, both in the app and on the other enabled channels."
        },
        "2": {
          title: "You won’t lose any refund",
          content: "If you’re still owed any credit, it will be refunded to the IBAN you provided."
        },
        "3": {
          title: "The initiative’s data won’t be removed",
          content: "The institution may keep the data, as stated in its privacy policy."
        },
        "4": {
          title: "Payment methods and IBAN stay in the app for any other initiatives",
          content: "You can remove them whenever you like from the Settings and Wallet sections."
        }
      },
      button: {
        continue: "Remove"
      },
      modal: {
        title: "Remove {{initiativeName}}?",
        content:
          "You can’t undo this: it applies to every channel and you’ll no longer be able to use the initiative’s funds."
      },
      success: {
        title: "Operation completed!",
        content: "The initiative will be removed within the next 48 hours.",
        button: "Back to Wallet"
      },
      failure: {
        title: "There’s a problem on our systems",
        content: "We’re sorry, the initiative hasn’t been removed. Please try again later.",
        button: "Close"
      }
    },
    payment: {
      authorization: {
        header: "Do you confirm this transaction?",
        toAuth: "To authorize",
        amount: "Price of the item",
        businessName: "Requested by",
        dateTime: "Date and time",
        infoDivider: "Information on the initiative",
        initiativeName: "Initiative",
        availableAmount: "Available credit",
        error: "There was an error, please try again"
      },
      result: {
        success: {
          title: "Transaction authorized!",
          body: "You’ll find the details in the initiative’s transaction list."
        },
        cancelled: {
          title: "The transaction was canceled"
        },
        failure: {
          GENERIC: {
            title: "An unexpected error has occurred",
            subtitle: "No charges were made."
          },
          TRANSACTION_EXPIRED: {
            title: "The code has expired",
            subtitle: "Ask the merchant to create a new one."
          },
          USER_SUSPENDED: {
            title: "You can’t authorize this transaction",
            subtitle:
              "Your profile is suspended while some checks are carried out. Follow the instructions of the institution that promotes the initiative."
          },
          USER_NOT_ONBOARDED: {
            title: "You can’t authorize this transaction",
            subtitle: "The request refers to an initiative you haven’t joined."
          },
          USER_UNSUBSCRIBED: {
            title: "You can no longer use the initiative’s funds",
            subtitle: "You’ve withdrawn from the initiative."
          },
          ALREADY_AUTHORIZED: {
            title: "This transaction has already been confirmed!"
          },
          BUDGET_EXHAUSTED: {
            title: "Insufficient balance",
            subtitle: "The amount requested by the merchant exceeds your available credit."
          },
          ALREADY_ASSIGNED: {
            title: "The code has already been used by another user",
            subtitle: "If this is a mistake, ask the merchant to create a new one."
          },
          INVALID_DATE: {
            title: "You can’t use the initiative’s funds",
            subtitle: "Read the initiative’s rules to find out when you can use them."
          }
        }
      },
      manualInput: {
        title: "Authorize a transaction",
        subtitle: "Enter the 8-character code shown below the QR code.",
        input: "Transaction code",
        wrongCode:
          "The code is wrong, or it has expired. Check it, or ask the merchant to create a new one.",
        button: "Continue"
      }
    }
  }
};
