import type { Translated } from "@/i18n/keys";
import type { login as italian } from "@/i18n/texts/it/login";

export const login: Translated<typeof italian> = {
  authentication: {
    landing: {
      accessibility: {
        carousel: {
          label: "Zelvo presentation",
          hint: "Carousel that contains an introduction guide to Zelvo functionalities. Select to know the content."
        }
      },
      session_expired: {
        title: "Your session is expired",
        body: "For security reasons, we ask you to log in with SPID or CIE every {{days}} days or if you log out"
      },
      cie_unsupported: {
        title: "You cannot use CIE",
        body: "The device you are using does not support access with Electronic ID Card (CIE).",
        button: "I get it",
        nfc_problem: "To read the CIE, a device with NFC chip is required.",
        os_problem: "An Android 6.0 or iOS 13 or higher operating system is required.",
        nfc_alert: "Your device does not have NFC.",
        os_alert: "The device's operating system is not up-to-date."
      },
      cie_bottom_sheet: {
        title: "How do you want to login?",
        module_cie_pin: {
          title: "Login with CIE + PIN",
          subtitle: "Use Electronic Identity Card and PIN"
        },
        module_cie_id: {
          title: "Login with CieID",
          subtitle: "Use the CieID app"
        },
        help_banner: {
          title: "Not sure what to choose?",
          action: "We give you a hand"
        }
      },
      contentTitleCie: "The Electronic Identity Card",
      cie_information_request:
        "**The Electronic Identity Card (CIE)** is the document that proves who you are, in person and online: with your CIE you can log in to Zelvo and to the services of public administrations. To use it online you need its 8-digit PIN, which you receive in two halves: the first 4 digits when you apply for the card, the last 4 when it is delivered to you.\n\n## The card is safe\n\nYour data is kept in a protected chip and nobody can use it without the PIN. After 3 wrong attempts, the PIN is blocked.\n\n## How to get it\n\nYou can ask your municipality for a CIE when your old card expires or if you have lost it. You will find all the details on the [Electronic Identity Card portal](https://www.cartaidentita.interno.gov.it).",
      spid_or_cie: "SPID or CIE",
      request_cie: "Request your CIE",
      request_spid: "Request SPID",
      contextualHelpTitle: "How to register in the Zelvo app",
      contextualHelpContent:
        "**To log in to Zelvo you need a digital identity: SPID or the Electronic Identity Card (CIE).**  \nIt’s strong authentication: it makes sure that it’s really you who logs in.  \n\nIf you have SPID, choose “Login with SPID” and use the credentials of your identity provider. If you have a CIE, choose “Login with CIE” and keep the CieID app at hand, or the card and its PIN if Zelvo can read it on your phone.  \n\nDon’t have a digital identity yet? You can request SPID from one of the providers listed on the [SPID website](https://www.spid.gov.it), and the CIE from your municipality.",
      loginSpid: "Login with SPID",
      loginCie: "Login with CIE",
      loginSpidCie: "Login with SPID or CIE",
      infoSpidCie: "What are SPID and CIE?",
      loginSpidCieContent:
        "To log in to Zelvo, use your SPID identity or your Electronic Identity Card (CIE).",
      privacyLink: "Privacy",
      nospid: "Don’t have SPID?",
      "nospid-nocie": "Don’t have SPID or CIE?",
      "card1-title": "All messages in one place",
      "card1-content": "Display all the incoming communications from Public Administrations",
      "card2-title": "Use your favorite payment methods",
      "card2-content": "You can pay a tax or a penalty by your bank account and your cards",
      "card3-title": "Quickly pay a physical notice",
      "card3-content": "You can pay a notice also by scanning the QR code on the physical notice",
      "card5-title": "Welcome to Zelvo!",
      "card5-content": "What can you do?",
      "card5-content-accessibility":
        "Select previous item to open a chat with the Zelvo team if something is not working.",
      expiredCardTitle: "The CIE verification failed",
      expiredCardHeaderTitle: "Expired or invalid card",
      expiredCardContent:
        "The card used is no longer valid or has expired. Use SPID to enter the app.",
      expiredCardHelp: "How to renew your CIE"
    },
    wizards: {
      cie_id_wizard: {
        title: "Do you have the CieID app?",
        description:
          "If you have the CieID app on your device, log in to Zelvo with the app’s credentials, or with your face, your fingerprint or the CieID app’s own code.",
        actions: {
          primary: {
            label: "Yes, log in with CieID"
          },
          secondary: {
            label: "I don't have CieID"
          }
        },
        link: "What is CieID?"
      },
      cie_pin_wizard: {
        title: "Do you have your Electronic Identity Card and PIN?",
        description:
          "To log in to Zelvo, enter the 8-digit PIN of your CIE and then hold the card to your phone.",
        actions: {
          primary: {
            label: "Yes, enter with CIE + PIN"
          },
          secondary: {
            label: "I don't have a CIE and PIN"
          }
        },
        bottom_sheet: {
          title: "Where can I find the CIE PIN?",
          content:
            "The PIN of your CIE has **8 digits**:\n\n- the registry office gave you the first 4 when you applied for the card;\n- the last 4 came to your home with the card.\n\nEnter them in this order, one after the other.",
          link: "Forgotten your PIN?",
          cta: {
            label: "Where can I find the CIE PIN?"
          }
        }
      },
      spid_wizard: {
        title: "Do you have SPID?",
        description:
          "If you have SPID, log in to Zelvo by entering your credentials, using your face or fingerprint, or via your SPID provider's app.",
        actions: {
          primary: {
            label: "Yes, login with SPID"
          },
          secondary: {
            label: "I don't have SPID"
          }
        }
      },
      id_activation_wizard: {
        title: "Activate your digital identity!",
        description:
          "You must have an active SPID or CIE (Electronic Identity Card) digital identity to use Zelvo.",
        list_items: {
          title: "How to activate it",
          request_cie: {
            label: "Ask for your CIE"
          },
          activate_cie: {
            title: "Activate CIE credentials"
          },
          activate_spid: {
            title: "Ask for your SPID"
          }
        },
        actions: {
          primary: {
            label: "Close"
          }
        }
      }
    },
    auth_errors: {
      error_19: {
        title: "You’ve made too many access attempts",
        subtitle:
          "It looks like you've entered the wrong username or password too many times. Please check your login details and try again in a few minutes, or contact your SPID identity provider to change your credentials."
      },
      error_20: {
        title: "Could not be logged in",
        subtitle:
          "For security reasons, you'll need to use an identity with a higher level of security. For more information, contact your SPID identity provider."
      },
      error_21: {
        title: "Too much time",
        subtitle:
          "Too much time has passed since you started logging in: start again from the beginning."
      },
      error_22: {
        title: "You haven't agreed to share your data",
        subtitle: "To enter, you must agree to share some data"
      },
      error_23: {
        title: "Suspended or revoked identity",
        subtitle:
          "Your SPID identity has been suspended or revoked. For more information, please contact your SPID identity provider."
      },
      error_25: {
        title: "You've canceled your login",
        subtitle: "To log in, try again anytime."
      },
      error_1001: {
        title: "Sorry, you don't meet the minimum age requirement",
        subtitle: "You must be at least 18 years old"
      },
      generic: {
        title: "Sorry, access was not available.",
        subtitle: "A problem occurred while logging in. Please try again in a few minutes."
      }
    },
    cie_id: {
      error_screen: {
        title: "Can't log in with CieID?",
        cie_pin_supported: {
          description:
            "If you have your Electronic Identity Card handy, use it to access Zelvo.\n\nInsert the CIE PIN and bring it close to the device to allow the data to be read.",
          primary_action_label: "Login with CIE + PIN"
        },
        cie_pin_not_supported: {
          description:
            "If you have SPID, log in to Zelvo by entering your credentials. You can also use your face or fingerprint or the code set for your SPID provider's app.",
          primary_action_label: "Login with SPID"
        },
        secondary_action_label: "Close"
      },
      cie_not_installed: {
        title: "We can't find the CieID app",
        description: "To login, you must have the app installed on your device.",
        primary_action_label: "Get the app"
      }
    },
    cie: {
      genericTitle: "Login with CIE",
      cie: "Electronic Identity Card",
      noDataTitle: "To use Zelvo you must authorize the sending of data",
      authToSendData:
        "Zelvo processes your personal data in line with the European Union’s **General Data Protection Regulation** ([2016/679](https://eur-lex.europa.eu/legal-content/EN/TXT/?uri=CELEX:32016R0679)) and uses it only to let you into the app.\n\nTry to log in again and, when asked, authorize the sending of your data.",
      nfc: {
        apduNotSupported:
          "The operating system doesn't support the reading of the Electronic Identity Card. Try using SPID to enter the app.",
        retry: "Retry",
        noNfcConnectionTitle: "NFC is off",
        noNfcConnectionContent:
          "**To read your CIE, your phone needs NFC.**  \nOpen your device settings, look for “NFC” and turn it on. Then go back to Zelvo and hold the card to the back of your phone.  \n\nIf you can’t find “NFC”, your phone may not have it: in that case, log in with SPID.",
        title: "Enable NFC to continue",
        subtitle: "To enable Zelvo to read your CIE, activate NFC from your device's settings.",
        listItemTitle: "How to do it::",
        action: "Open Settings",
        listItemLabel1: "Step 1",
        listItemValue1: "Open 'Settings'",
        listItemLabel2: "Step 2",
        listItemValue2: "Search for ‘NFC’ functionality",
        listItemLabel3: "Step 3",
        listItemValue3: "Turn it on",
        activeNfcAlert: "Activate NFC to enable Zelvo to read your CIE!",
        activeNFCAlertButton: "Enable NFC"
      },
      pin: {
        accessibility: {
          placeholderLabel: "PIN digit to enter",
          label: "Insertion field for Electronic Identity Card pins",
          hint: "Enter the 8 digits pin of your Electronic Identity Card in this field.",
          deleteLabel: "You have deleted {{number}}"
        },
        pinCardTitle: "Enter the PIN of your ID Card",
        pinCardHeader: "CIE PIN",
        pinCardContent:
          "It’s the 8-digit code that you received in two parts: the first 4 digits when you applied for the card, the last 4 when it was delivered.",
        incorrectCiePinTitle1: "Wrong PIN",
        incorrectCiePinTitle2: "You have entered a wrong PIN twice",
        lockedCiePinTitle: "You have entered a wrong PIN too many times",
        incorrectCiePinContent1: "You still have 2 attempts left, check it and try again.",
        incorrectCiePinContent2:
          "After the third incorrect attempt, the PIN will be blocked. To unlock it and set a new one, you will need to enter the PUK code into the CieID app.",
        incorrectCiePinSecondaryActionLabel2: "Lost your PIN?",
        lockedCiePinContent:
          "The PIN of your CIE has been blocked. To unlock it and set a new one, you will need to enter the PUK code into the CieID app.",
        lockedSecondaryActionLabel: "Lost your PUK?",
        alert: "Careful: after 3 wrong attempts, the PIN is blocked.",
        subtitleHelp: "Enter all 8 digits of the PIN.",
        subtitleCTA: "Where can I find it?",
        bottomSheetCTA: "Did you forget your PIN?",
        contextualHelpTitle: "Where can I find my PIN and PUK?",
        contextualHelpBody:
          "The **PIN** of your CIE has 8 digits, to be entered in this order:\n\n• the registry office gave you the first 4, on the receipt of your application;\n\n• you received the last 4 at home, in the letter that came with the card.\n\nOn the same receipt and letter you will also find the PUK, another 8-digit code in two parts: you need it to unlock the PIN after 3 wrong attempts.",
        contextualHelpCTA: "Recover your PIN and PUK"
      },
      pinTempLocked: {
        title: "The CIE PIN is temporarily blocked"
      },
      card: {
        title: "Hold your CIE on the back of your phone",
        titleiOS: "Place the CIE on your phone, on top.",
        layCardMessageHeader:
          "If the reading doesn't start, move the card to different places and wait a few seconds until you feel a vibration.",
        layCardMessageHeaderiOS:
          "If the card is not read, move it to different places and wait a few seconds.",
        layCardMessageFooter:
          "If you don't know exactly where the NFC sensor is, move the card to different points and wait a few seconds until you feel a vibration.",
        cieCardValid: "Done!",
        readerCardTitle: "Hold the card for a few seconds",
        readerCardHeader: "Reading the card",
        readerCardFooter: "Hold the card in this position for a few more seconds",
        iosAlert: {
          readingInstructions: "Keep your electronic ID card on the top of the iPhone.",
          moreTags: "More cards have been identified. Please bring one card at a time.",
          readingInProgress: "READING IN PROGRESS\nHold the card still for a few seconds...",
          readingSuccess: "Done!",
          invalidCard: "It seems that this card is not an Electronic Identity Card (CIE).",
          tagLost: "You removed the card too soon.",
          cardLocked: "The CIE PIN is blocked.",
          wrongPin1AttemptLeft: "You have entered a wrong PIN twice",
          wrongPin2AttemptLeft: "Wrong PIN",
          genericError: "Something went wrong! Please try again."
        },
        error: {
          readerCardLostTitle: "You removed the card too soon.",
          onTagLost: "Place the card on the back of the device again.",
          tryAgain:
            "Something did not work as expected while we read your CIE. It's probably a temporary issue, please try again!",
          generic: "Something did not work as expected while we read your CIE.",
          unknownCardTitle: "This card is not a CIE",
          unknownCardContent: "The card used does not seem to be an Electronic Identity Card.",
          unknownCardHelpLink: "How to recognize a CIE",
          genericErrorTitle: "We could not retrieve the data from the card",
          genericErrorSubtitle:
            "If you've had the problem a few times, give it a few minutes and try again."
        }
      }
    },
    spid: "SPID",
    spid_information_request: {
      headerTitle: "Request SPID",
      contentTitle: "How to get your SPID identity"
    },
    spid_information: {
      spid: "**SPID, the Public Digital Identity System,** lets you log in to Zelvo and to the online services of public administrations with the same credentials. You can find out more on the official website: [read more](https://www.spid.gov.it).\n\n## How to request it\n\nChoose the identity provider you prefer and follow its instructions. To complete your request, keep at hand a valid identity document, your health insurance card, your email address and your mobile number. These are the providers you can choose from:",
      headerTitle: "About SPID",
      contentTitle: "What is SPID?",
      subtitle: "Your digital identity for online public services"
    },
    opt_in: {
      contextualHelpTitle: "Authentication",
      contextualHelpContent:
        "Here you can find information on how to authenticate on Zelvo and some security tips.",
      news: "News",
      title: "It is now easier to access!",
      identity_check:
        "You’ll no longer have to identify yourself with SPID or CIE every 30 days, but only once a year or if you log out.",
      security_suggests: "Safety tips",
      passcode:
        "Any other time, you’ll just need your fingerprint, face recognition or unlock code.",
      notification:
        "Whenever there is a new authentication to Zelvo, we'll send you an email to let you know. If it’s not you, you can remotely lock access to the app",
      button_accept_lv: "Continue with quick access",
      button_decline_lv: "Log in with SPID or CIE every 30 days"
    },
    security_suggestions: {
      fingerprint: "Do not share your unlock code or biometric recognition with anyone.",
      zelvo_logout: "If you lose your device, log out from the web.",
      zelvo_lock_access:
        "If you fear that someone might use your SPID or CIE, lock access to the app after authenticating from the web.",
      access_new_device:
        "If you access Zelvo with someone else's device, remember to log out when you are finished.",
      navigate_to_the_site: "Go to website"
    },
    idp_selection: {
      headerTitle: "Login with SPID",
      contentTitle: "Choose your identity provider",
      contextualHelpTitle: "Who is your Identity Provider",
      contextualHelpContent:
        "**Your identity provider is the company that issued your SPID credentials.**  \nSelect it from the list: its login page will open, where you can enter your username and password.  \n\nCan’t remember which one you chose? Look in your mailbox for the email you received when you activated SPID, or check whether your phone has the app of one of the providers listed."
    },
    idp_login: {
      headerTitle: "SPID Login",
      contextualHelpTitle: "What is your password",
      contextualHelpContent:
        "**Use the username and password of your SPID identity.**  \nYou chose them when you activated SPID with your identity provider. If you have forgotten them, recover them from your provider’s login page: Zelvo doesn’t know them and can’t recover them for you.",
      contextualHelpTitle2: "Can’t log in?",
      openTicket: "Contact support",
      recoverDescription:
        "Forgotten your password? Recover it on your identity provider’s website.",
      dualRecoverDescription:
        "Forgotten your username or password? Recover them on your identity provider’s website.",
      recoverUsername: "Recover username",
      recoverPassword: "Recover password"
    },
    idp_login_success: {
      contentTitle: "Hi, {{name}}!"
    },
    errors: {
      notoken: "We could not complete your login. Please try to log in again.",
      logout: "We could not log you out. Please try again.",
      network: {
        title: "Access problem",
        body: "Check your internet connection and try again."
      },
      login: {
        title: "Could not log in"
      }
    },
    expiredSessionBanner: {
      title: "Your session has expired. Log in again to continue."
    },
    unlock: {
      title: "Unlock access",
      subtitlel2: "In order to use the app, you must first unlock access to Zelvo.",
      subtitlel3:
        "To be able to access the app with all your SPID or CIE identities, unlock access.",
      learnmore: "Learn more",
      loginZelvo: "Not now"
    },
    unlockmodal: {
      title: "What does it mean?",
      description1_1:
        "If you have blocked access to Zelvo for security reasons, you must first unlock it in order to re-enter the app.",
      description1_2: "Otherwise, you can access it in the app by logging in with the",
      description1_3: "maximum level of safety.",
      description1_4:
        "This type of authentication requires a username, password, and physical device, such as CIE.",
      title2: "Do you want to unlock access to Zelvo?",
      listitem1:
        "Make sure you have secured your digital identity by changing your login credentials with your Identity Provider.",
      listitem2_1: "Access Zelvo from the web, using your SPID or CIE credentials.",
      listitem2_2: "Go to the site",
      listitem3_1: "Go to the section",
      listitem3_2: "Unlock access to Zelvo",
      listitem3_3: "and follow the given steps. When prompted enter the",
      listitem3_4: "recovery code",
      listitem3_5: "to confirm the operation."
    }
  },
  cie: {
    title: "Electronic Identity Card",
    layCardMessageHeader: "Hold your CIE to the back of your device.",
    layCardMessageFooter: "Hold it still until the reading is complete.",
    booking_url: "https://www.prenotazionicie.interno.gov.it"
  },
  spid: {
    login: "Login with SPID",
    loginButton: "Login with SPID",
    selectIdp: "Choose your identity provider",
    selectDemoIdp: "Choose a test identity provider",
    loginErrorAlert: {
      title: "Could not log in"
    },
    pending_login: {
      title: "Accesso in corso",
      details:
        "Se hai aperto la sessione nel browser, continua da lì. Altrimenti torna indietro e avvia un nuovo login!",
      resume: "Continue in the browser",
      button: "Torna alla lista"
    }
  },
  fastLogin: {
    loadingScreen: {
      title: "We are logging you in"
    },
    userInteraction: {
      sessionExpired: {
        noPin: {
          title: "Too much time has passed!",
          subtitle:
            "For security reasons, you need to identify yourself again with SPID or CIE. You can then pick up the set-up of Zelvo where you left off.",
          submitButtonTitle: "Continue"
        },
        continueNavigation: {
          title: "Your session has expired",
          subtitle: "Log in to keep using the app.",
          submitButtonTitle: "Log in",
          cancelButtonTitle: "Not now"
        },
        transientError: {
          title: "We could not log you in",
          subtitle: "Try again now or in a few minutes.",
          submitButtonTitle: "Try again"
        }
      }
    },
    whatsNew: {
      title: "Logging in is easier",
      subtitle:
        "You identify yourself with SPID or CIE only once a year. Any other time, your unlock code, fingerprint or face is enough."
    }
  },
  identification: {
    instructions: {
      unlockCode: "unlock code",
      unlockCodepPrefix: "use your",
      fingerprint: "fingerprint",
      fingerprintPrefix: "use your",
      faceId: "face",
      faceIdPrefix: "use your",
      congiunction: "or"
    },
    title: "Hi {{name}}!",
    titleProfileName: "Hi {{profileName}}!",
    titleValidation: "Authorize the operation.",
    logout: "Log out",
    logoutProfileName: "Not {{profileName}}? Log out",
    logoutDescription: "To get back into Zelvo, you will need to log in with SPID or CIE.",
    logoutDescriptionProfileName:
      "You will log out of {{profileName}}’s profile. To get back into Zelvo, you will need to log in with SPID or CIE.",
    biometric: {
      fingerprintType: "Fingerprint",
      title: "Biometric identification",
      renewal: {
        title: "Turn biometric recognition back on?",
        message:
          "The fingerprints or faces saved on this device may have changed. Turn it back on only if they are all yours: anyone saved there will be able to open Zelvo."
      },
      popup: {
        reason: "Confirm your identity to continue",
        title: "Identification required",
        sensorDescription: "Login quickly"
      }
    },
    fail: {
      remainingAttempts: "You have {{attempts}} attempts left",
      remainingAttemptSingle: "You have {{attempts}} attempt left",
      tooManyAttempts: "Too many attempts.",
      waitMessage: "Try again in:"
    },
    unlockCode: {
      accessibility: {
        unlockHint: {
          one: "You have entered {{count}} of {{length}} digits",
          other: "You have entered {{count}} of {{length}} digits"
        },
        fingerprint: "Login with your fingerprint",
        faceId: "Login with the Face ID",
        delete: "Delete the last digit"
      },
      reset: {
        button: "Did you forget the",
        code: "unlock code",
        button_short: "Change the unlock code",
        subtitle: "Set a new 6-digit code."
      },
      confirmValid: "The unlock code is correct"
    },
    forgetCode: {
      confirmTitle: "Did you forget the unlock code?",
      confirmMsg: "To be able to choose a new unlock code you will need to log in again.",
      confirmMsgWithTask:
        "To be able to choose a new unlock code you will need to cancel the current procedure and log in again."
    }
  },
  biometric_recognition: {
    contextualHelpTitle: "How biometric recognition works",
    contextualHelpContent:
      "**With biometric recognition you use your face or fingerprint instead of the unlock code.**  \nYou can turn it on or off from this screen whenever you like. Your unlock code stays valid: you will need it if the recognition fails.  \n\nThe data of your face and fingerprint stays on your device: Zelvo neither receives nor stores it.",
    switchLabel: "Use biometric recognition",
    enroll_cta: "To use biometric recognition, first set it up in your device settings.",
    enroll_btnLabel: "Open Settings",
    needed_to_disable: "Confirm your identity to turn off biometric recognition"
  }
};
