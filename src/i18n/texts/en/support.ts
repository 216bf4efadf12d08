/*
 * Supplies the English wording for two areas that share one exported object: asking for help,
 * under the support key, and reaching third-party services through the app, under the FIMS key.
 * The help texts run from the help center through topic choice to the consent request that lists
 * the data involved. The FIMS texts cover the loading states, the consent to share data, and the
 * history of past accesses with its export by email. Everything is static data looked up by key
 * path, and the Italian counterpart serves only as a compile-time type.
 */
import type { Translated } from "@/i18n/keys";
import type { support as italian } from "@/i18n/texts/it/support";

/**
 * Both root keys belong to the one checked shape, so moving FIMS elsewhere changes the type as
 * well. Several sentences are split so that something can sit between the pieces: subtitle ends
 * with a space and subtitle2 begins and ends with one, so trimming them would glue words together.
 * The quoted key in-app-browser-loading needs its quotes because of the hyphens.
 * subtitleWithoutDesk is subtitle minus the sentence about requests already opened, so edit both
 * together. The quoted “Ongoing requests” must match the seeReports label. With storage set to "64
 * GB", devicePerformanceDataiOS reads "Memory (64 GB) and battery level".
 */
export const support: Translated<typeof italian> = {
  support: {
    ticketList: {
      noTicket: {
        title: "You have no ongoing requests",
        body: "If you need help, open a new request."
      }
    },
    helpCenter: {
      header: "Support",
      cta: {
        contactSupport: "Open a request",
        seeReports: "Ongoing requests"
      },
      supportComponent: {
        title: "Do you need help?",
        subtitle:
          "Take a look at the FAQs: if you can’t find the answer you’re looking for, open a request. If you have already opened one and want to check its status or add details, select “Ongoing requests”.",
        subtitleWithoutDesk:
          "Take a look at the FAQs: if you can’t find the answer you’re looking for, open a request.",
        adviceMessage:
          "If your problem concerns the content of a message or the service of a public body, contact that body: you will find its contact details in the message or on the service page."
      }
    },
    panicMode: {
      title: "Unfortunately, we can’t help you right now",
      body: "We know there is a problem and we are working to fix it. If the problem persists, or if you need help with something else, please write to us again later."
    },
    errorGetZendeskToken: {
      title: "We can’t open a support request right now",
      subtitle: "Please try again later"
    },
    askPermissions: {
      nameSurname: "First name and surname",
      fiscalCode: "Fiscal code",
      emailAddress: "Email address",
      deviceAndOS: "Device and operating system",
      ipAddress: "IP address",
      ipAddressValue: "Including the location inferred from it",
      appVersionsHistory: "App version history",
      appVersionsHistoryValue: "To find out whether the problem depends on the latest update",
      identityProvider: "Identity Provider",
      navigationData: "Browsing data in the Zelvo app",
      navigationDataValue: "Such as the last screen or message you viewed in the Zelvo app",
      devicePerformance: "Device performance",
      devicePerformanceDataAndroid: "Memory and battery level",
      devicePerformanceDataiOS: "Memory ({{storage}}) and battery level",
      stock: "Payment notice data",
      stockValue: "Including the error you have just received",
      card: "Payment method data",
      cardValue: "Number (encrypted), expiry date, card network",
      kesto: "Signature request ID",
      kestoValue: "To check the ongoing request",
      prominentDisclosure: "Access to the device’s gallery",
      prominentDisclosureData: "To upload photos and screenshots",
      header: "Open a request",
      listTitle: "Ongoing requests",
      title: "Do we have your consent?",
      listBody: "To load your ongoing requests, we need to access some of your data.",
      privacyLink: "Read the privacy notice",
      body: "To answer your support request, we need to access some of your data. If you don’t give your consent, you will have to send us a generic request by email.",
      listHeader: "If you give your consent, we will receive this data:",
      cta: {
        allow: "Allow",
        denies: "Don’t allow"
      },
      toast: {
        emailClientNotFound: "To get support, write to us at: {{emailAddress}}"
      }
    },
    chooseCategory: {
      header: "Open a request",
      title: {
        category: "Select a topic",
        subCategory: "Can you give us more details?"
      },
      subTitle: {
        category:
          "Help us understand how we can help you by selecting the topic of your problem: we will reply as soon as possible, during working hours."
      }
    }
  },
  FIMS: {
    updateApp: {
      header: "Update the app to continue",
      body: "To keep using all the features, download the new version of Zelvo from the store."
    },
    history: {
      errorStates: {
        dataUnavailable: "Data not available",
        ko: {
          title: "There is a temporary problem",
          body: "We could not load the list of accesses"
        },
        toast: "There is a problem loading the list. Please try again"
      },
      emptyBody: "You haven’t accessed any third-party services yet",
      exportData: {
        alerts: {
          areYouSure: "Do you really want to export a copy of all your accesses?",
          alreadyExporting: {
            title: "We are already processing an export request.",
            body: "When it is complete, you will receive an email with your full access history."
          }
        },
        CTA: "Request a copy by email",
        successToast: "Done! Check your mailbox.",
        errorToast: "There was a problem sending your request. Please try again"
      },
      profileCTA: {
        title: "Check your accesses",
        subTitle: "See the history of your accesses with Zelvo"
      },
      historyScreen: {
        header: "Access to third-party services",
        body: "Here you can see all the external services you have accessed through Zelvo, and request a copy by email"
      }
    },
    loadingScreen: {
      abort: {
        title: "Your data has not been shared"
      },
      consents: {
        title: "Wait a few seconds"
      },
      idle: {
        title: "Wait a few seconds"
      },
      fastLogin_forced_restart: {
        title: "Wait a few seconds"
      },
      "in-app-browser-loading": {
        title: "We are taking you to the service"
      },
      subtitle: "Wait a few seconds"
    },
    consentsScreen: {
      errorStates: {
        missingInAppBrowser: {
          title: "Update your browser to continue",
          body: "To complete your access securely, download or update the browser installed on your device."
        },
        tempErrorBody: "There is a temporary problem, please try again later"
      },
      title: "To access the service, allow the following data to be shared",
      subtitle: "Authorize Zelvo to send ",
      subtitle2: " the data needed to authenticate you on ",
      requiredData: "Requested data",
      privacy1: "For more information, read ",
      privacyCta: "the Privacy Notice ",
      bottomSheet: {
        title: "Access third-party services through Zelvo",
        body: "To let you access the external service without authenticating again with SPID or CIE, the Zelvo app shares a set of data with the body that provides it.",
        body2:
          "Your data is safe and will be processed only for the purposes stated by the body, which you can read in the ",
        bodyPrivacy: "Privacy Notice."
      }
    }
  }
};
