/*
 * Supplies the en locale's shared texts, those not tied to one feature: date names and patterns,
 * common buttons, accessibility labels, permissions, start-up, login and update prompts. Like a
 * lookup table, it is one constant object without logic, read by key path. Besides wording it
 * carries formatting data, namely the date patterns, the name arrays and the number separators, so
 * an edit can change how values are rendered and not just what is said. Its type is derived from
 * the Italian counterpart, which is imported for types only and adds no run-time dependency.
 */
import type { Translated } from "@/i18n/keys";
import type { general as italian } from "@/i18n/texts/it/general";

/**
 * Array positions carry meaning. The month arrays start with a blank, so month_names[3] is "March"
 * and a zero-based getMonth() result needs 1 added; day_names starts at Sunday, matching getDay()
 * as it is. Two pattern notations coexist: "%d/%m/%Y" turns 5 March 2024 into 05/03/2024, while "D
 * MMMM YYYY" uses letter tokens, so a pattern can't be handed to a formatter of the other kind.
 * The separators write 1234.5 as 1,234.5. search.results splits by quantity: 1 gives "1 result", 5
 * gives "5 results". The navigation labels fix the total at 4, so adding a tab means editing both.
 */
export const general: Translated<typeof italian> = {
  date: {
    formats: {
      default: "%d/%m/%Y",
      short: "%d %B",
      long: "%d %B %Y"
    },
    day_names: ["Sunday", "Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday"],
    abbr_day_names: ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"],
    month_names: [
      " ",
      "January",
      "February",
      "March",
      "April",
      "May",
      "June",
      "July",
      "August",
      "September",
      "October",
      "November",
      "December"
    ],
    abbr_month_names: [
      " ",
      "Jan",
      "Feb",
      "Mar",
      "Apr",
      "May",
      "Jun",
      "Jul",
      "Aug",
      "Sept",
      "Oct",
      "Nov",
      "Dec"
    ],
    meridian: ["am", "pm"]
  },
  global: {
    why: "Perché?",
    you: "YOU",
    id: "ID",
    password: "Password",
    username: "Username",
    disclaimer_beta: "This feature is in beta: it may change or not always work as expected.",
    unknown: "Unknown",
    zelvoWebSite: "https://www.zelvo.example",
    genericError: "There is a temporary problem, please try again.",
    genericAlert: "Warning!",
    genericWaiting: "Wait a few seconds..",
    genericThanks: "Thank you!",
    genericShare: "Share",
    genericSave: "Save",
    genericRetry: "Try again",
    notLoaded: "This can't be loaded right now.",
    notStored: "The change isn't saved on your device yet: it may be out of space. Free some up.",
    noRoom: {
      title: "Your device may be out of space",
      body: "Free some up and try again."
    },
    noBrowser: "You need a browser to continue: install one and try again.",
    notImplemented: "NOT IMPLEMENTED",
    badges: {
      blocked: "Blocked",
      onGoing: "Ongoing",
      failed: "Failed",
      cancelled: "Canceled",
      reversal: "Reversal"
    },
    modules: {
      paymentNotice: {
        badges: {
          paid: "Paid",
          error: "Error",
          expired: "Expired",
          revoked: "Revoked",
          canceled: "Canceled",
          inprogress: "Ongoing"
        }
      }
    },
    sectionStatus: {
      moreInfo: "Want to know more?"
    },
    accessibility: {
      minusSymbol: "minus",
      reload: "Reload",
      search: "Search",
      previousPage: "Previous page",
      nextPage: "Next page",
      scrollToEnd: "Scroll to bottom",
      switchLabel: "Switch",
      inputLabel: "{{header}}, Header",
      textField: "{{inputLabel}}, text field",
      description: "Description",
      dateField: "Date field",
      threeDigits: "3 digits",
      fourDigits: "4 digits",
      dateFormat: "MMMM Do YYYY",
      expanded: "Expanded paragraph",
      collapsed: "Collapsed paragraph",
      active: "On",
      inactive: "Off",
      linkHint: "Activating this item you will be redirected to the web browser of your device",
      alert: "Alert",
      activityIndicator: {
        label: "Loading",
        hint: "Wait for the content load"
      },
      header: {
        label: "Header"
      },
      contextualHelp: {
        close: "Close the contextual help",
        open: {
          label: "Contextual Help",
          hint: "Access information about the contents of the current screen"
        }
      }
    },
    symbols: {
      question: "?",
      asterisk: "*"
    },
    localization: {
      delimiterSeparator: ",",
      decimalSeparator: "."
    },
    date: {
      invalid: "invalid date",
      today: "today",
      tomorrow: "tomorrow"
    },
    dateFormats: {
      shortFormat: "%d/%m/%Y",
      shortFormatWithTime: "%d/%m/%Y, %H:%M",
      fullFormatShortMonthLiteral: "%d %b %Y",
      fullFormatShortMonthLiteralWithTime: "%d %b %Y, %H:%M",
      fullFormatShortMonthLiteralWithoutTime: "%d %b %Y",
      fullFormatFullMonthLiteral: "%d %B %Y",
      fullMonthLiteral: "%B",
      fullMonthLiteralWithYear: "%B %Y",
      timeFormat: "%H:%M",
      timeFormatWithTimezone: "%H:%M:%S (%z)",
      dayMonthWithTime: "%d %b, %H:%M",
      dayMonthWithoutTime: "%d %b",
      dayFullMonth: "%d %B",
      numericMonthYear: "%m/%Y",
      shortNumericMonthYear: "%m/%-y",
      monthYear: "MMMM YYYY",
      dayAndMonth: "dddd D MMMM",
      dayMonth: "MM/DD",
      dayMonthYear: "D MMMM YYYY",
      weekdayDayMonthYear: "dddd D MMMM YYYY",
      dateTimePicker: "gg/mm/yyyy"
    },
    jserror: {
      title: "Unexpected error occurred",
      message: "We have reported this to our team! Please close the app and start again!"
    },
    markdown: {
      reference:
        "[demo]This is a sample message: it is used to try out text formatting.[/demo]\n\n# First-level heading: Lorem ipsum dolor sit amet\n\nLorem ipsum dolor sit amet, **consectetur adipiscing** elit, sed do *eiusmod tempor* incididunt ut labore et dolore magna aliqua. Ut enim ad minim veniam, quis nostrud exercitation ullamco laboris nisi ut aliquip ex ea commodo consequat.\n\n## Second-level heading: Duis aute irure dolor\n\nDuis aute irure dolor in reprehenderit in voluptate velit esse cillum dolore eu fugiat nulla pariatur. ***Excepteur sint*** occaecat cupidatat non proident, sunt in culpa qui officia deserunt mollit anim id est laborum.\n\n### Third-level heading: Sed ut perspiciatis\n\nSed ut perspiciatis unde omnis iste natus error sit voluptatem accusantium doloremque laudantium, totam rem aperiam.\n\n> This is a quote. Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et dolore magna aliqua.\n\n[demo]This block is not at the start: it stays as it is written.[/demo]\n\n## Lists\n\nBulleted list:\n\n- Lorem ipsum dolor sit amet\n- **Consectetur** adipiscing elit\n- Sed do eiusmod tempor incididunt ut labore et dolore magna aliqua\n\nNumbered list:\n\n1. Ut enim ad minim veniam\n2. Quis nostrud *exercitation* ullamco laboris\n3. Nisi ut aliquip ex ea commodo consequat\n\n## Links\n\nA link to an external site: [spid.gov.it](https://www.spid.gov.it)\n\nLinks to sections of the app:\n\n- [Messages](zelvoit://MESSAGES_HOME)\n- [Wallet](zelvoit://WALLET_HOME)\n- [Services](zelvoit://SERVICES_HOME)\n- [Preferences](zelvoit://PROFILE_PREFERENCES_HOME)\n- [Privacy](zelvoit://PROFILE_PRIVACY)\n\n## Conclusion\n\nNemo enim ipsam voluptatem quia voluptas sit aspernatur aut odit aut fugit, sed quia consequuntur magni dolores eos qui ratione voluptatem sequi nesciunt. Neque porro quisquam est, qui dolorem ipsum quia dolor sit amet, consectetur, adipisci velit.",
      decodeError: "Message can't be decoded"
    },
    buttons: {
      consent: "Consenti",
      deny: "Deny",
      share: "Share",
      delete: "Delete",
      cancel: "Cancel",
      settings: "Settings",
      ok: "OK",
      ok2: "OK, got it",
      continue: "Continue",
      done: "Done",
      notNow: "Maybe later",
      retry: "Retry",
      back: "Back",
      confirm: "Confirm",
      close: "Close",
      exit: "Exit",
      saveSelection: "Save selection",
      search: "Search",
      skip: "Skip",
      add: "Add",
      edit: "Edit",
      info: "Info",
      activate: "Activate",
      activate2: "Enable",
      deactivate: "Disable",
      show: "Show",
      update: "Update",
      updateZelvo: "Update Zelvo",
      findOutMore: "Find out more",
      details: "Details",
      choose: "Scegli",
      copy: "Copy"
    },
    navigator: {
      messages: "Messages",
      wallet: "Wallet",
      scan: "Scan",
      payments: "Payments",
      documents: "Documents",
      profile: "Profile",
      services: "Services"
    },
    actions: {
      retry: "An error occurred, please retry",
      search: "Text to search"
    },
    remoteStates: {
      loading: "Loading...",
      wait: "Wait a few seconds..",
      notAvailable: "Not available"
    },
    search: {
      invalidSearchBarText: "Enter at least {{minCharacter}} characters",
      noResultsFound: "No results found",
      noResultsTitle: "No results.",
      results: {
        zero: "No results found",
        one: "1 result",
        other: "{{count}} results"
      }
    }
  },
  accessibility: {
    doubleTapToActivateHint: "Double tap to activate",
    buttons: {
      torch: {
        turnOn: "Turn on the flashlight",
        turnOff: "Turn off the flashlight"
      }
    }
  },
  datetimes: {
    yesterday: "yesterday",
    todayAt: "today, at",
    notValid: "Invalid date."
  },
  locales: {
    it: "Italian",
    en: "English",
    de: "German"
  },
  tablet: {
    message:
      "The Zelvo interface is optimized for smartphones, but all the functions compatible with your device are still available."
  },
  clipboard: {
    copyIntoClipboard: "Copy to clipboard",
    copyFeedback: "Copied to clipboard",
    copyText: "Copy text",
    copyFeedbackButton: "copied"
  },
  errors: {
    loginError: "There was an error in the login, repeat the procedure.",
    profileUpdateError: "An error occurred while updating your profile."
  },
  genericError: "An error occurred",
  permissionRationale: {
    storage: {
      title: "Allow gallery access",
      message:
        "You’ll be able to save bonuses, certificates and upload screenshots or payment notices."
    },
    camera: {
      title: "Allow camera access",
      message: "You’ll be able to read QR codes and pay Tallix notices."
    },
    calendar: {
      title: "Allow calendar access",
      message: "You’ll be able to add deadlines to your calendar and set a reminder."
    },
    torch: {
      title: "Allow flashlight access",
      message: "We require camera permissions to use the torch on the back of your phone."
    }
  },
  permissionRequest: {
    gallery: {
      title: "Allow Zelvo to access your photos",
      subtitle: "To do this, you need to change the preferences in your device’s system settings.",
      caption: "Here’s how:",
      step: "Step {{step}}",
      cta: "Open Settings",
      steps: {
        android: {
          "1": "Go to “Settings”",
          "2": "Select “Apps”",
          "3": "Select “Zelvo”",
          "4": "Select “Permissions”",
          "5": "Allow access to files and media"
        },
        ios: {
          "1": "Go to “Settings”",
          "2": "Select “Zelvo”",
          "3": "Select “Photos” and allow access"
        }
      }
    }
  },
  startup: {
    title: "We are getting ready for your experience on Zelvo",
    title2: "Just a little more patience...",
    authentication: "Login completed",
    sessionInfo: "SPID attributes loaded",
    profileInfo: "Profile loaded",
    profileEnabled: "Profile enabled",
    userDeletePendingAlert: {
      title: "Profile deletion in progress",
      messageLegacy:
        "If you have changed your mind, you can cancel the deletion request within the Privacy section of your Profile.",
      message:
        "If you have changed your mind, you can cancel the deletion request within the Privacy section in Settings.",
      cta_1_legacy: "Go to Profile",
      cta_1: "Go to Settings",
      cta_2: "Discard"
    },
    contextualHelp: {
      title: "What happens at start-up"
    },
    connection_lost: {
      title: "It looks like you don't have an active internet connection",
      description: "Check your connection and restart the app"
    },
    slowdowns_results_screen: {
      title: "Things seem to be going a little slowly at the moment.",
      subtitle:
        "It may depend on our systems or on your device's connection. Please try again in a few minutes."
    },
    cdn_unreachable_results_screen: {
      title: "Something went wrong",
      subtitle: "Close the app and try again in a few minutes."
    }
  },
  login: {
    expiration_info:
      "For security reasons, you’ll need to sign in again with CIE or SPID every 30 days.",
    expiration_info_FL:
      "For security reasons, you’ll need to sign in using SPID or CIE once a year.",
    biometric_info:
      "After your first login, all you’ll need is your face, your fingerprint or your unlock code."
  },
  settings: {
    informativeBanner: {
      content: "Looking for your profile? We have moved it, it is now in the top right corner!",
      action: "Go to Settings"
    }
  },
  navigation: {
    messages: "Messages",
    profile: "Profile",
    accessibility: "Section {{section}}, panel, {{order}} of 4",
    accessibilityWithBadge: "Section {{section}}, {{unread}} new items, panel, {{order}} of 4",
    selected: "selected"
  },
  openMaps: {
    genericError: "An error occurred while opening the map",
    openAddressOnMap: "Open the address on the map"
  },
  titleUpdateApp: "Update Zelvo!",
  msgErrorUpdateApp: "An error occurred while opening the app store",
  messageUpdateApp:
    "Zelvo often introduces small improvements and new features: to continue using the app you need to update it to the latest version..",
  titleUpdateAppAlert: "To continue, update Zelvo",
  messageUpdateAppAlert:
    "A new release of Zelvo is now available on {{storeName}}. To start using this new feature, please download the update.",
  openStore: "Open {{storeName}}",
  btnUpdateApp: "Update the Zelvo app",
  systemsOff: {
    title: "C'è un problema sui nostri sistemi",
    closeApp: "Chiudi l'app e riprova tra qualche minuto."
  },
  contextualHelp: {
    title: "Zelvo helps you",
    sendPersonalInfo: {
      title: "New report"
    }
  },
  bottomSheets: {
    ciePin: {
      title: "Where can I find my PIN?",
      content:
        "Your CIE PIN has **8 digits** and comes in two parts:\n\n- the registry office gave you the first 4 digits when you applied for the card;\n- you received the last 4 digits at home, together with the card.\n\nEnter them in this order, one after the other."
    }
  },
  unsupportedDevice: {
    warning: "Your device may soon no longer be compatible with the Zelvo app.",
    title: "This device is no longer compatible with Zelvo",
    subtitle:
      "Make sure your operating system is updated to the latest version. If it already is, you need to log in from another device to keep using Zelvo.",
    cta: {
      faq: "Why?"
    }
  },
  whatsNew: {
    title: "What’s changing?"
  }
};
