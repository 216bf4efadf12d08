/*
 * Supplies the English text for the profile area: personal data, security, preferences, privacy
 * requests, app information and developer switches. Everything sits under a single profile key,
 * where main covers the section list and the privacy flows, while data, security and preferences
 * hold the text of their own screens. The strings refer to one another, since help texts quote the
 * titles of other entries to direct the user, so a renamed label has to be followed through the
 * file. Type-only imports bind the structure to the Italian catalogue without loading it at run
 * time.
 */
import type { Translated } from "@/i18n/keys";
import type { profile as italian } from "@/i18n/texts/it/profile";

/**
 * Quoted labels must match their source: “Logout from Zelvo” in the help texts repeats
 * logout.menulabel, and “Download your data” in the deletion notes repeats exportData.title. The
 * 30-day deletion term is written out in oldRequestSubtitle, info.banner and success.body, so it
 * has to change in all three. Split sentences here keep their trailing space: "We only collect " +
 * "the data we need " + "to monitor…" would run together if it were trimmed. The legacy help text
 * differs from the current one only in its opening, “Your Profile holds” against “Settings hold”,
 * so edit both. Two spaces before \n make a Markdown line break.
 */
export const profile: Translated<typeof italian> = {
  profile: {
    fiscalCode: {
      accessibility: {
        fiscalCodeHint: "Barcode of your fiscal code: show it to whoever asks for it",
        unavailable: "Fiscal code not available"
      },
      title: "Your personal documents",
      fiscalCode: "Fiscal code",
      description: "Use the barcode to communicate your fiscal code when asked.",
      help: "**Here you’ll find your fiscal code, also as a barcode.**  \nShow your screen when you’re asked for it: the brightness goes up by itself, so that the code is easier to read.  \n\nTo paste it into a form or a message, copy it with the button at the bottom of the screen.",
      facSimile: "FAC-SIMILE",
      copyCode: "Copy fiscal code",
      codeCopied: "Fiscal code copied!"
    },
    sections: {
      spid: "SPID"
    },
    unknown: "Unknown",
    logout: {
      menulabel: "Logout from Zelvo",
      alertTitle: "Do you want to logout?",
      alertMessage: "You will need to login again with SPID or CIE to use the app.",
      loading: "You're leaving Zelvo",
      exit: "Log out"
    },
    errors: {
      load: "Error loading the profile",
      upsert: "Error creating or updating the profile"
    },
    main: {
      title: "Profile",
      logout: "Log out",
      forgetCurrentSession: "Forget current session",
      clearAsyncStorage: "Clear the app’s stored data",
      dumpAsyncStorage: "Dump the app’s stored data to the console",
      sentryTestEvent: "Send a test error",
      contextualHelpTitle: "What you can do in {{pageName}} section",
      legacyContextualHelpContent:
        "**Your Profile holds your data and your choices on Zelvo.**  \nYou can change your email, manage notifications, calendar and language, change your unlock code, ask for a copy of your data or delete your profile.  \n\nTo log out of the app, scroll to the bottom and select “Logout from Zelvo”.",
      contextualHelpContent:
        "**Settings hold your data and your choices on Zelvo.**  \nYou can change your email, manage notifications, calendar and language, change your unlock code, ask for a copy of your data or delete your profile.  \n\nTo log out of the app, scroll to the bottom and select “Logout from Zelvo”.",
      developerModeOn: "Developer mode enabled",
      developersSectionHeader: "Developers",
      testEnvironmentSectionHeader: "Test environments",
      designSystemEnvironment: "Use the new design system",
      newScanSection: "Use the new Scan section",
      sessionRefresh: "Refresh the session",
      appVersion: "Version",
      backendVersion: "Backend version",
      debugMode: "Debug mode",
      designSystem: "Design system showcase",
      cache: {
        alert: "Are you sure you want to clear the cache?",
        clear: "Clear the cache",
        cleared: "The cache has been cleared."
      },
      data: {
        title: "Your data",
        description: "Name, fiscal code and email"
      },
      preferences: {
        title: "Preferences",
        description: "Manage notifications, calendar, services and language"
      },
      security: {
        title: "Security",
        description: "Manage biometric access and unlock code"
      },
      privacy: {
        title: "Privacy Policy and Terms of Service",
        description: "Manage your data and read the terms of use",
        subtitle: "Read how we treat your data and decide what to do with it.",
        loading: "Wait few seconds, we're checking your profile..",
        removeAccount: {
          title: "Delete your profile",
          description: "Ask for your profile and your data to be deleted from Zelvo",
          error: "An error occurred while submit your deletion request, please retry!",
          alert: {
            activeBonusTitle: "You still have your Deviv Orovuro Zurezirav",
            activeBonusDescription:
              "If you delete your profile, you’ll no longer be able to use the card and its opportunities on Zelvo.\n\nYou can manage it from your Wallet, or go on with the deletion.",
            oldRequest: "You already asked for your profile to be deleted",
            oldRequestSubtitle:
              "Your profile will be deleted within 30 days of your request. If you’ve changed your mind, you can still cancel it.",
            runningRequestSubtitle:
              "We are already deleting your profile: the request can no longer be canceled.",
            cta: {
              manageBonus: "Go to Wallet",
              continue: "Continue",
              return: "Go back",
              cancel: "Cancel deletion"
            }
          },
          info: {
            title: "Delete your profile",
            description: "Before you continue, read what happens.",
            banner: "Your profile will be deleted within 30 days of your request.",
            cta: "Continue",
            body: {
              p1: "Once your profile is deleted, you’ll no longer be able to read the messages you received on Zelvo, and public bodies will no longer be able to contact you in app.",
              p3: "Do you want to keep a copy of your data? Before you delete your profile, go back and ask for it from “Download your data”.",
              p2: {
                firstPart: "If you change your mind, log in to Zelvo before the deletion: ",
                lastPart: "you can cancel the request from “Privacy Policy and Terms of Service”."
              }
            }
          },
          details: {
            title: "Confirm the deletion",
            body: "If you like, tell us why: it helps us improve Zelvo. You can also continue without answering.",
            question: "What is the reason?",
            answer_1: 'I no longer consider "Zelvo" useful',
            answer_2: "I don't feel safe on Zelvo",
            answer_3: "I've never used the app",
            answer_4: "None of the above",
            labelOpenAnswer: "Write here the reason",
            cta: "Delete your profile"
          },
          success: {
            title: "We've taken over your request.",
            body: "We’ll delete your profile within 30 days. If you change your mind, log in to Zelvo again and cancel the request.",
            cta: "Log out of Zelvo"
          }
        },
        exportData: {
          cta: "Ask for a copy of the data",
          title: "Download your data",
          subtitle: "You can ask for a copy of the data Zelvo holds about you.",
          description: "Receive a copy of your Zelvo data by email",
          error: "An error occurred while submit your exporting request, please retry!",
          detail: {
            bulletList: {
              title: "The data Zelvo holds is about:",
              item1: "your profile",
              item2: "the messages you have received",
              item3: "your preferences for services",
              item4: "notifications and reminders"
            },
            paragraph1:
              "The information will be downloaded in YAML format, a standard format for exchanging data between different applications.",
            paragraph2: {
              part1: "When the copy is ready, ",
              part2: "you will receive an email ",
              part3: "with a link and password that lasts 15 days."
            },
            paragraph3: {
              part1: "To find out more, read the ",
              link: "Privacy Policy"
            }
          },
          alert: {
            requestTitle: "Do you want a copy of your data?",
            oldRequest: "We are already proceeding to export all your data",
            confirmSubtitle:
              "As soon as the copy is ready, you’ll receive an email with the link to download it."
          }
        },
        privacyPolicy: {
          title: "Privacy Policy and Terms of Service",
          description: "How we treat your data and the rules for using Zelvo",
          header: "Privacy and Terms of Service",
          updated: "We updated our Terms and conditions",
          infobox: "It is necessary to read and accept the Terms and Conditions",
          contextualHelpTitlePolicy: "What is the information on the processing of personal data",
          contextualHelpContentPolicy:
            "**The privacy notice explains how we process your personal data, as article 13 of the EU data protection regulation requires.**  \nIt’s also where you’ll find your rights and the contacts to write to if you want to exercise them.  \n\nThe Terms and conditions are the rules for using Zelvo: you need to accept them to enter the app.",
          contextualHelpTitle: "What are the Terms and conditions",
          contextualHelpContent:
            "## The rules for using Zelvo\n\n**The Terms and conditions say what you can do on Zelvo and what you can expect from us.**  \nWhen they change, we ask you to read and accept them again. You can always find them in the “Privacy Policy and Terms of Service” section."
        },
        shareData: {
          title: "Usage data",
          listItem: {
            title: "Share usage data",
            description: "Choose whether to help us improve Zelvo"
          },
          screen: {
            title: "Your data on Zelvo",
            description:
              "Sharing your data helps us improve your experience and provide you with targeted assistance.",
            profileSettings:
              "You can change this choice anytime in {{pageName}} > Privacy Policy and Terms of Service",
            confirmToast: "Preferences updated!",
            why: {
              description: {
                one: "We only collect ",
                two: "the data we need ",
                three: "to monitor how the app is working and to make the services we offer better."
              },
              cta: "Why we collect data"
            },
            security: {
              description: {
                one: "We take data security seriously ",
                two: "and have measures in place to protect ",
                three: "your data."
              },
              cta: "How we keep data safe"
            },
            gdpr: {
              description: {
                one: "We only work with suppliers who process data ",
                two: "in a transparent and secure way."
              },
              cta: "Who are the suppliers"
            },
            additionalInformation: {
              description: "For more information, please read ",
              cta: "the Privacy Policy and Terms and Conditions"
            },
            cta: {
              shareData: "Share",
              dontShareData: "Please don't share data",
              dontShare: "Not now"
            }
          },
          alert: {
            title: "You've opted not \nto share your data.",
            body: "If you confirm, we won't be able to give you the targeted help you need because we might not have the data we need to solve the problem."
          },
          whyBottomSheet: {
            title: "Why do we collect data?",
            body: "We don’t collect your data for marketing.\n\nWe record how the app is used to **give you a better service** and to **assist you when you need it**."
          },
          securityBottomSheet: {
            title: "What does pseudonymization mean?",
            body: "It’s a security measure: we replace the information that identifies you, such as your name, with a code.\n\nThis way, usage data alone **doesn’t say who you are**: tracing it back to you would take further information, which is kept separately."
          }
        }
      },
      appInfo: {
        title: "About Zelvo",
        description: "Find out what you can do with the app",
        subtitle: "The app that brings you closer to public administrations.",
        paragraphTitle: "What is Zelvo",
        paragraphBody1: "Zelvo brings local and national public services together in one app. ",
        paragraphBody2:
          "You receive messages from public bodies, pay notices, keep bonuses and payment methods at hand and choose which services can contact you.",
        bannerBody:
          "On Zelvo’s website you’ll find news, guides and answers to the most frequent questions.",
        bannerButton: "Go to the website"
      },
      tallixEnvironment: {
        tallixEnv: "Tallix test environment",
        tallixEnvAlert: "This change requires app reboot",
        alertConfirmTitle: "Do you want to use the Tallix test environment?",
        alertConfirmMessage:
          "You’ll no longer see your transaction history and saved payment methods. You’ll only be able to use payment methods made for testing.",
        alertMessage: "The application must be restarted for the changes to take effect."
      },
      korvelEnvironment: {
        korvelEnv: "Legal notifications platform (Korvel)"
      },
      varek: {
        varekTest: "Varek test environment",
        varekTestAlert: "This change requires app reboot"
      },
      cieID: {
        cieIdTest: {
          title: "Login with the CieID app"
        }
      },
      trial: {
        titleSection: "Join the trial"
      },
      addTestCard: {
        title: "Add a test card"
      },
      banner: {
        title: "Do you want to display your fiscal code?",
        action: 'Go to the "Your data" section',
        close: "Close"
      }
    },
    data: {
      title: "Your data",
      subtitle:
        "Your name and fiscal code come from your SPID or CIE identity. You can change your email whenever you like.",
      list: {
        email: "Email address",
        need_validate: "To be validated",
        nameSurname: "First name and surname",
        fiscalCode: "Fiscal code"
      }
    },
    security: {
      title: "Security",
      subtitle: "Choose how to enter Zelvo and authorize operations.",
      list: {
        biometric_recognition: {
          title: "Biometric recognition",
          subtitle: "Use your face or fingerprint instead of the unlock code",
          needed_to_disable: "Recognition required to disable"
        }
      }
    },
    preferences: {
      title: "Preferences",
      subtitle: "Choose how to receive messages, notifications and reminders.",
      genericToastTitle: "Updated preferences!",
      contextualHelpTitle: "Manage your data and your choices",
      contextualHelpContent:
        "**It’s up to you: you can change your choices whenever you like.**  \nIn “Your data” you can edit your email address. In “Preferences” you manage notifications, calendar, services and language. In “Security” you change your unlock code and turn on biometric recognition.  \n\nIf a change isn’t saved, check your connection and try again.",
      list: {
        wip: "In progress",
        digitalDomicile: "Digital domicile",
        service_contact: {
          title: "Use of services",
          subtitle: "Choose who can contact you on Zelvo"
        },
        send_email_messages: {
          title: "Forward messages by email",
          subtitle: "Get a preview of your messages at your email address"
        },
        language: {
          title: "Language",
          subtitle: "Choose the app’s language"
        },
        preferred_calendar: {
          title: "Favorite calendar",
          description: "Choose where to save reminders of due dates"
        },
        preferred_language: {
          title: "Language",
          subtitle: "Choose the language you want to use Zelvo in.",
          not_selected: "No language selected",
          alert: {
            title: "Do you want to change the app’s language to",
            subtitle: "You’ll need to restart the app to see the change."
          },
          toast: {
            success: {
              title: "You've switched the app language"
            }
          },
          banner: {
            button: "Find out more"
          }
        },
        notifications: {
          title: "Push notifications",
          subtitle: "Choose what notifications show and whether to get reminders"
        }
      },
      unavailable: {
        title: "This setting is set up on your SPID profile"
      },
      language: {
        contextualHelpTitle: "Which language you see Zelvo in",
        contextualHelpContent:
          "**Until you choose, Zelvo uses the language set on your device.**  \nIf you prefer another one, select it from the list, confirm and restart the app. Some texts, such as messages from public bodies, stay in the language they were written in."
      },
      email: {
        forward: {
          contextualHelpTitle: "How email forwarding works",
          contextualHelpContent:
            "**Besides Zelvo, you can get a preview of your messages in your mailbox.**  \nYour choice applies to all services that allow forwarding. To read the whole message, open the app.  \n\nIs the address wrong? Edit it in “Your data”."
        }
      },
      calendar: {
        contextualHelpTitle: "What the favorite calendar is for",
        contextualHelpContent:
          "**It’s the calendar where Zelvo saves the reminders you add from your messages.**  \nYou only see the calendars on your phone that can be edited. To remove your choice, select the chosen calendar again.  \n\nCan’t see any? Check that you have one in your phone’s Calendar app.",
        local_calendar: "Local calendar",
        birthday_calendar: "Birthdays"
      },
      notifications: {
        contextualHelpTitle: "How push notifications work",
        contextualHelpContent:
          "**Push notifications let you know when you get a message on Zelvo.**  \nHere you decide whether to show sender and subject, and whether to get reminders of due dates and unread messages.  \n\nNot getting any? Open your phone’s settings, select Zelvo and allow notifications.",
        header: "Push notifications",
        title: "Customize push notifications",
        subtitle: "Choose how to receive messages and reminders.",
        titleExistingUser: "You can now customize push notifications",
        subtitleExistingUser:
          "Choose what you want to see in notifications and whether you want to get reminders.",
        error: "An error occurred with your request",
        reminders: {
          title: "Allow reminders",
          description:
            "Upon request of the sender, receive push notifications close to deadlines or when you have unread messages"
        },
        preview: {
          title: "Show a preview",
          description: "Include the sender and subject of the message in the push notification",
          link: "More info",
          bottomSheet: {
            title: "Show a preview",
            content:
              "With the preview, the push notification shows who wrote to you and the subject of the message, even on the locked screen. The operating system and other running apps handle this information too.\n\nWithout the preview, the notification only says that you have a new message: to find out who wrote to you, open Zelvo.",
            cta: "OK, got it"
          }
        }
      }
    }
  }
};
