import type { Translated } from "../../keys";
import type { profile as italian } from "../it/profile";

export const profile: Translated<typeof italian> = {
  profile: {
    fiscalCode: {
      accessibility: {
        fiscalCodeHint: "⟦profile.fiscalCode.accessibility.fiscalCodeHint⟧",
        unavailable: "⟦profile.fiscalCode.accessibility.unavailable⟧"
      },
      title: "Your personal documents",
      fiscalCode: "Fiscal code",
      description: "Use the barcode to communicate your fiscal code when asked.",
      help: "⟦profile.fiscalCode.help⟧",
      facSimile: "FAC-SIMILE",
      copyCode: "⟦profile.fiscalCode.copyCode⟧",
      codeCopied: "Fiscal code copied!"
    },
    sections: {
      spid: "⟦profile.sections.spid⟧"
    },
    unknown: "⟦profile.unknown⟧",
    logout: {
      menulabel: "Logout from Zelvo",
      alertTitle: "Do you want to logout?",
      alertMessage: "You will need to login again with SPID or CIE to use the app.",
      loading: "You're leaving Zelvo",
      exit: "⟦profile.logout.exit⟧"
    },
    errors: {
      load: "Error loading the profile",
      upsert: "Error creating or updating the profile"
    },
    main: {
      title: "Profile",
      logout: "⟦profile.main.logout⟧",
      forgetCurrentSession: "⟦profile.main.forgetCurrentSession⟧",
      clearAsyncStorage: "⟦profile.main.clearAsyncStorage⟧",
      dumpAsyncStorage: "⟦profile.main.dumpAsyncStorage⟧",
      sentryTestEvent: "⟦profile.main.sentryTestEvent⟧",
      contextualHelpTitle: "What you can do in {{pageName}} section",
      legacyContextualHelpContent: "⟦profile.main.legacyContextualHelpContent⟧",
      contextualHelpContent: "⟦profile.main.contextualHelpContent⟧",
      developerModeOn: "Developer mode enabled",
      developersSectionHeader: "⟦profile.main.developersSectionHeader⟧",
      testEnvironmentSectionHeader: "⟦profile.main.testEnvironmentSectionHeader⟧",
      designSystemEnvironment: "⟦profile.main.designSystemEnvironment⟧",
      newScanSection: "⟦profile.main.newScanSection⟧",
      sessionRefresh: "⟦profile.main.sessionRefresh⟧",
      appVersion: "Version",
      backendVersion: "⟦profile.main.backendVersion⟧",
      debugMode: "⟦profile.main.debugMode⟧",
      designSystem: "⟦profile.main.designSystem⟧",
      cache: {
        alert: "Are you sure you want to clear the cache?",
        clear: "⟦profile.main.cache.clear⟧",
        cleared: "The cache has been cleared."
      },
      data: {
        title: "⟦profile.main.data.title⟧",
        description: "⟦profile.main.data.description⟧"
      },
      preferences: {
        title: "⟦profile.main.preferences.title⟧",
        description: "⟦profile.main.preferences.description⟧"
      },
      security: {
        title: "⟦profile.main.security.title⟧",
        description: "Manage biometric access and unlock code"
      },
      privacy: {
        title: "Privacy Policy and Terms of Service",
        description: "⟦profile.main.privacy.description⟧",
        subtitle: "⟦profile.main.privacy.subtitle⟧",
        loading: "Wait few seconds, we're checking your profile..",
        removeAccount: {
          title: "⟦profile.main.privacy.removeAccount.title⟧",
          description: "⟦profile.main.privacy.removeAccount.description⟧",
          error: "An error occurred while submit your deletion request, please retry!",
          alert: {
            activeBonusTitle: "⟦profile.main.privacy.removeAccount.alert.activeBonusTitle⟧",
            activeBonusDescription:
              "⟦profile.main.privacy.removeAccount.alert.activeBonusDescription⟧",
            oldRequest: "You already asked for your profile to be deleted",
            oldRequestSubtitle: "⟦profile.main.privacy.removeAccount.alert.oldRequestSubtitle⟧",
            cta: {
              manageBonus: "Go to Wallet",
              continue: "⟦profile.main.privacy.removeAccount.alert.cta.continue⟧",
              return: "⟦profile.main.privacy.removeAccount.alert.cta.return⟧",
              cancel: "Cancel deletion"
            }
          },
          info: {
            title: "⟦profile.main.privacy.removeAccount.info.title⟧",
            description: "⟦profile.main.privacy.removeAccount.info.description⟧",
            banner: "Your profile will be deleted within 30 days of your request.",
            cta: "⟦profile.main.privacy.removeAccount.info.cta⟧",
            body: {
              p1: "⟦profile.main.privacy.removeAccount.info.body.p1⟧",
              p3: "⟦profile.main.privacy.removeAccount.info.body.p3⟧",
              p2: {
                firstPart: "⟦profile.main.privacy.removeAccount.info.body.p2.firstPart⟧",
                lastPart: "⟦profile.main.privacy.removeAccount.info.body.p2.lastPart⟧"
              }
            }
          },
          details: {
            title: "⟦profile.main.privacy.removeAccount.details.title⟧",
            body: "⟦profile.main.privacy.removeAccount.details.body⟧",
            question: "What is the reason?",
            answer_1: 'I no longer consider "Zelvo" useful',
            answer_2: "I don't feel safe on Zelvo",
            answer_3: "I've never used the app",
            answer_4: "None of the above",
            labelOpenAnswer: "Write here the reason",
            cta: "⟦profile.main.privacy.removeAccount.details.cta⟧"
          },
          success: {
            title: "We've taken over your request.",
            body: "⟦profile.main.privacy.removeAccount.success.body⟧",
            cta: "⟦profile.main.privacy.removeAccount.success.cta⟧"
          }
        },
        exportData: {
          cta: "Ask for a copy of the data",
          title: "⟦profile.main.privacy.exportData.title⟧",
          subtitle: "⟦profile.main.privacy.exportData.subtitle⟧",
          description: "⟦profile.main.privacy.exportData.description⟧",
          error: "An error occurred while submit your exporting request, please retry!",
          detail: {
            bulletList: {
              title: "⟦profile.main.privacy.exportData.detail.bulletList.title⟧",
              item1: "⟦profile.main.privacy.exportData.detail.bulletList.item1⟧",
              item2: "⟦profile.main.privacy.exportData.detail.bulletList.item2⟧",
              item3: "⟦profile.main.privacy.exportData.detail.bulletList.item3⟧",
              item4: "⟦profile.main.privacy.exportData.detail.bulletList.item4⟧"
            },
            paragraph1:
              "The information will be downloaded in YAML format, a standard format for exchanging data between different applications.",
            paragraph2: {
              part1: "⟦profile.main.privacy.exportData.detail.paragraph2.part1⟧",
              part2: "⟦profile.main.privacy.exportData.detail.paragraph2.part2⟧",
              part3: "with a link and password that lasts 15 days."
            },
            paragraph3: {
              part1: "⟦profile.main.privacy.exportData.detail.paragraph3.part1⟧",
              link: "⟦profile.main.privacy.exportData.detail.paragraph3.link⟧"
            }
          },
          alert: {
            requestTitle: "⟦profile.main.privacy.exportData.alert.requestTitle⟧",
            oldRequest: "We are already proceeding to export all your data",
            confirmSubtitle: "⟦profile.main.privacy.exportData.alert.confirmSubtitle⟧"
          }
        },
        privacyPolicy: {
          title: "Privacy Policy and Terms of Service",
          description: "⟦profile.main.privacy.privacyPolicy.description⟧",
          header: "⟦profile.main.privacy.privacyPolicy.header⟧",
          updated: "We updated our Terms and conditions",
          infobox: "It is necessary to read and accept the Terms and Conditions",
          contextualHelpTitlePolicy: "What is the information on the processing of personal data",
          contextualHelpContentPolicy:
            "⟦profile.main.privacy.privacyPolicy.contextualHelpContentPolicy⟧",
          contextualHelpTitle: "⟦profile.main.privacy.privacyPolicy.contextualHelpTitle⟧",
          contextualHelpContent: "⟦profile.main.privacy.privacyPolicy.contextualHelpContent⟧"
        },
        shareData: {
          title: "⟦profile.main.privacy.shareData.title⟧",
          listItem: {
            title: "Share usage data",
            description: "⟦profile.main.privacy.shareData.listItem.description⟧"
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
            body: "⟦profile.main.privacy.shareData.whyBottomSheet.body⟧"
          },
          securityBottomSheet: {
            title: "What does pseudonymisation mean?",
            body: "⟦profile.main.privacy.shareData.securityBottomSheet.body⟧"
          }
        }
      },
      appInfo: {
        title: "⟦profile.main.appInfo.title⟧",
        description: "⟦profile.main.appInfo.description⟧",
        subtitle: "⟦profile.main.appInfo.subtitle⟧",
        paragraphTitle: "⟦profile.main.appInfo.paragraphTitle⟧",
        paragraphBody1: "⟦profile.main.appInfo.paragraphBody1⟧",
        paragraphBody2: "⟦profile.main.appInfo.paragraphBody2⟧",
        bannerBody: "⟦profile.main.appInfo.bannerBody⟧",
        bannerButton: "⟦profile.main.appInfo.bannerButton⟧"
      },
      tallixEnvironment: {
        tallixEnv: "⟦profile.main.tallixEnvironment.tallixEnv⟧",
        tallixEnvAlert: "This change requires app reboot",
        alertConfirmTitle: "Do you want to use the Tallix test environment?",
        alertConfirmMessage: "⟦profile.main.tallixEnvironment.alertConfirmMessage⟧",
        alertMessage: "The application must be restarted for the changes to take effect."
      },
      korvelEnvironment: {
        korvelEnv: "⟦profile.main.korvelEnvironment.korvelEnv⟧"
      },
      varek: {
        varekTest: "⟦profile.main.varek.varekTest⟧",
        varekTestAlert: "⟦profile.main.varek.varekTestAlert⟧"
      },
      cieID: {
        cieIdTest: {
          title: "⟦profile.main.cieID.cieIdTest.title⟧"
        }
      },
      trial: {
        titleSection: "Partecipa alla sperimentazione"
      },
      addTestCard: {
        title: "⟦profile.main.addTestCard.title⟧"
      },
      banner: {
        title: "Do you want to display your fiscal code?",
        action: "Vai alla sezione “I tuoi dati”",
        close: "⟦profile.main.banner.close⟧"
      }
    },
    data: {
      title: "⟦profile.data.title⟧",
      subtitle: "⟦profile.data.subtitle⟧",
      list: {
        email: "Email address",
        need_validate: "To be validated",
        nameSurname: "⟦profile.data.list.nameSurname⟧",
        fiscalCode: "⟦profile.data.list.fiscalCode⟧"
      }
    },
    security: {
      title: "⟦profile.security.title⟧",
      subtitle: "⟦profile.security.subtitle⟧",
      list: {
        biometric_recognition: {
          title: "⟦profile.security.list.biometric_recognition.title⟧",
          subtitle: "⟦profile.security.list.biometric_recognition.subtitle⟧",
          needed_to_disable: "Recognition required to disable"
        }
      }
    },
    preferences: {
      title: "⟦profile.preferences.title⟧",
      subtitle: "⟦profile.preferences.subtitle⟧",
      genericToastTitle: "Updated preferences!",
      contextualHelpTitle: "⟦profile.preferences.contextualHelpTitle⟧",
      contextualHelpContent: "⟦profile.preferences.contextualHelpContent⟧",
      list: {
        wip: "In progress",
        digitalDomicile: "⟦profile.preferences.list.digitalDomicile⟧",
        service_contact: {
          title: "Use of services",
          subtitle: "⟦profile.preferences.list.service_contact.subtitle⟧"
        },
        send_email_messages: {
          title: "⟦profile.preferences.list.send_email_messages.title⟧",
          subtitle: "⟦profile.preferences.list.send_email_messages.subtitle⟧"
        },
        language: {
          title: "⟦profile.preferences.list.language.title⟧",
          subtitle: "⟦profile.preferences.list.language.subtitle⟧"
        },
        preferred_calendar: {
          title: "⟦profile.preferences.list.preferred_calendar.title⟧",
          description: "⟦profile.preferences.list.preferred_calendar.description⟧"
        },
        preferred_language: {
          title: "⟦profile.preferences.list.preferred_language.title⟧",
          subtitle: "⟦profile.preferences.list.preferred_language.subtitle⟧",
          not_selected: "⟦profile.preferences.list.preferred_language.not_selected⟧",
          alert: {
            title: "⟦profile.preferences.list.preferred_language.alert.title⟧",
            subtitle: "⟦profile.preferences.list.preferred_language.alert.subtitle⟧"
          },
          toast: {
            success: {
              title: "You've switched the app language"
            }
          },
          banner: {
            button: "⟦profile.preferences.list.preferred_language.banner.button⟧"
          }
        },
        notifications: {
          title: "⟦profile.preferences.list.notifications.title⟧",
          subtitle: "⟦profile.preferences.list.notifications.subtitle⟧"
        }
      },
      unavailable: {
        title: "This setting is set up on your SPID profile"
      },
      language: {
        contextualHelpTitle: "⟦profile.preferences.language.contextualHelpTitle⟧",
        contextualHelpContent: "⟦profile.preferences.language.contextualHelpContent⟧"
      },
      email: {
        forward: {
          contextualHelpTitle: "⟦profile.preferences.email.forward.contextualHelpTitle⟧",
          contextualHelpContent: "⟦profile.preferences.email.forward.contextualHelpContent⟧"
        }
      },
      calendar: {
        contextualHelpTitle: "⟦profile.preferences.calendar.contextualHelpTitle⟧",
        contextualHelpContent: "⟦profile.preferences.calendar.contextualHelpContent⟧",
        local_calendar: "Local calendar",
        birthday_calendar: "Birthdays"
      },
      notifications: {
        contextualHelpTitle: "⟦profile.preferences.notifications.contextualHelpTitle⟧",
        contextualHelpContent: "⟦profile.preferences.notifications.contextualHelpContent⟧",
        header: "⟦profile.preferences.notifications.header⟧",
        title: "Customize push notifications",
        subtitle: "Choose how to receive messages and reminders.",
        titleExistingUser: "⟦profile.preferences.notifications.titleExistingUser⟧",
        subtitleExistingUser: "⟦profile.preferences.notifications.subtitleExistingUser⟧",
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
            content: "⟦profile.preferences.notifications.preview.bottomSheet.content⟧",
            cta: "⟦profile.preferences.notifications.preview.bottomSheet.cta⟧"
          }
        }
      }
    }
  }
};
