export const profile = {
  profile: {
    fiscalCode: {
      accessibility: {
        fiscalCodeHint: "⟦profile.fiscalCode.accessibility.fiscalCodeHint⟧",
        unavailable: "⟦profile.fiscalCode.accessibility.unavailable⟧"
      },
      title: "I tuoi documenti personali",
      fiscalCode: "Fiscal code",
      description:
        "Usa il codice a barre per comunicare il tuo codice fiscale quando ti viene richiesto.",
      help: "⟦profile.fiscalCode.help⟧",
      facSimile: "FAC-SIMILE",
      copyCode: "⟦profile.fiscalCode.copyCode⟧",
      codeCopied: "Codice copiato!"
    },
    sections: {
      spid: "⟦profile.sections.spid⟧"
    },
    unknown: "⟦profile.unknown⟧",
    logout: {
      menulabel: "Esci da Zelvo",
      alertTitle: "Vuoi davvero uscire?",
      alertMessage: "Dovrai entrare di nuovo con SPID o CIE per usare l’app.",
      loading: "Stai uscendo da Zelvo",
      exit: "⟦profile.logout.exit⟧"
    },
    errors: {
      load: "Errore nel caricamento del profilo",
      upsert: "Errore nella creazione o nell'aggiornamento del profilo"
    },
    main: {
      title: "Profilo",
      logout: "⟦profile.main.logout⟧",
      forgetCurrentSession: "⟦profile.main.forgetCurrentSession⟧",
      clearAsyncStorage: "⟦profile.main.clearAsyncStorage⟧",
      dumpAsyncStorage: "⟦profile.main.dumpAsyncStorage⟧",
      sentryTestEvent: "⟦profile.main.sentryTestEvent⟧",
      contextualHelpTitle: "Cosa puoi fare nella sezione {{pageName}}",
      legacyContextualHelpContent: "⟦profile.main.legacyContextualHelpContent⟧",
      contextualHelpContent: "⟦profile.main.contextualHelpContent⟧",
      developerModeOn: "Modalità sviluppatore attivata",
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
        alert: "Vuoi davvero eliminare la cache?",
        clear: "⟦profile.main.cache.clear⟧",
        cleared: "La cache è stata eliminata."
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
        description: "Gestisci accesso biometrico e codice di sblocco"
      },
      privacy: {
        title: "Privacy e Condizioni d'uso",
        description: "⟦profile.main.privacy.description⟧",
        subtitle: "⟦profile.main.privacy.subtitle⟧",
        loading: "Attendi qualche secondo, stiamo verificando il tuo profilo...",
        removeAccount: {
          title: "⟦profile.main.privacy.removeAccount.title⟧",
          description: "⟦profile.main.privacy.removeAccount.description⟧",
          error: "Si è verificato un errore nella richiesta di rimozione dell'account, riprova.",
          alert: {
            activeBonusTitle: "⟦profile.main.privacy.removeAccount.alert.activeBonusTitle⟧",
            activeBonusDescription:
              "⟦profile.main.privacy.removeAccount.alert.activeBonusDescription⟧",
            oldRequest: "Hai già chiesto di eliminare il tuo profilo",
            oldRequestSubtitle: "⟦profile.main.privacy.removeAccount.alert.oldRequestSubtitle⟧",
            cta: {
              manageBonus: "Vai al portafoglio",
              continue: "⟦profile.main.privacy.removeAccount.alert.cta.continue⟧",
              return: "⟦profile.main.privacy.removeAccount.alert.cta.return⟧",
              cancel: "Annulla eliminazione"
            }
          },
          info: {
            title: "⟦profile.main.privacy.removeAccount.info.title⟧",
            description: "⟦profile.main.privacy.removeAccount.info.description⟧",
            banner:
              "Il tuo profilo sarà eliminato definitivamente entro 30 giorni dalla richiesta.",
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
            question: "Qual è il motivo?",
            answer_1: "Non ritengo più utile Zelvo",
            answer_2: "Non mi sento al sicuro su Zelvo",
            answer_3: "Non ho mai usato l'app",
            answer_4: "Nessuno dei precedenti",
            labelOpenAnswer: "Scrivi qui il motivo",
            cta: "⟦profile.main.privacy.removeAccount.details.cta⟧"
          },
          success: {
            title: "Abbiamo preso in carico la tua richiesta",
            body: "⟦profile.main.privacy.removeAccount.success.body⟧",
            cta: "⟦profile.main.privacy.removeAccount.success.cta⟧"
          }
        },
        exportData: {
          cta: "Richiedi una copia dei dati",
          title: "⟦profile.main.privacy.exportData.title⟧",
          subtitle: "⟦profile.main.privacy.exportData.subtitle⟧",
          description: "⟦profile.main.privacy.exportData.description⟧",
          error: "Si è verificato un errore nella richiesta di esportazione dei dati, riprova.",
          detail: {
            bulletList: {
              title: "⟦profile.main.privacy.exportData.detail.bulletList.title⟧",
              item1: "⟦profile.main.privacy.exportData.detail.bulletList.item1⟧",
              item2: "⟦profile.main.privacy.exportData.detail.bulletList.item2⟧",
              item3: "⟦profile.main.privacy.exportData.detail.bulletList.item3⟧",
              item4: "⟦profile.main.privacy.exportData.detail.bulletList.item4⟧"
            },
            paragraph1:
              "Le informazioni saranno scaricate in formato YAML, un formato standard che in informatica consente lo scambio di dati fra applicazioni diverse.",
            paragraph2: {
              part1: "⟦profile.main.privacy.exportData.detail.paragraph2.part1⟧",
              part2: "⟦profile.main.privacy.exportData.detail.paragraph2.part2⟧",
              part3: "in cui sono presenti un link e una password validi per 15 giorni."
            },
            paragraph3: {
              part1: "⟦profile.main.privacy.exportData.detail.paragraph3.part1⟧",
              link: "⟦profile.main.privacy.exportData.detail.paragraph3.link⟧"
            }
          },
          alert: {
            requestTitle: "⟦profile.main.privacy.exportData.alert.requestTitle⟧",
            oldRequest: "Abbiamo già preso in carico una richiesta di esportazione dei dati.",
            confirmSubtitle: "⟦profile.main.privacy.exportData.alert.confirmSubtitle⟧"
          }
        },
        privacyPolicy: {
          title: "Privacy Policy and Terms of Service",
          description: "⟦profile.main.privacy.privacyPolicy.description⟧",
          header: "⟦profile.main.privacy.privacyPolicy.header⟧",
          updated: "Abbiamo aggiornato la nostra Informativa e i Termini e condizioni d’uso.",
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
            title: "Condividi i dati di utilizzo",
            description: "⟦profile.main.privacy.shareData.listItem.description⟧"
          },
          screen: {
            title: "Your data on Zelvo",
            description:
              "Sharing your data helps us improve your experience and provide you with targeted assistance.",
            profileSettings:
              "Puoi modificare la tua scelta in ogni momento da {{pageName}} > Privacy e Condizioni d’uso",
            confirmToast: "Preferenze aggiornate!",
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
              dontShareData: "Non condividere i dati",
              dontShare: "Not now"
            }
          },
          alert: {
            title: "Hai scelto di non \ncondividere i tuoi dati",
            body: "If you confirm, we won't be able to give you the targeted help you need because we might not have the data we need to solve the problem."
          },
          whyBottomSheet: {
            title: "Why do we collect data?",
            body: "⟦profile.main.privacy.shareData.whyBottomSheet.body⟧"
          },
          securityBottomSheet: {
            title: "Cos’è la pseudonimizzazione?",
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
        tallixEnvAlert: "La modifica richiede il riavvio dell'app",
        alertConfirmTitle: "Vuoi usare l'ambiente di test Tallix?",
        alertConfirmMessage: "⟦profile.main.tallixEnvironment.alertConfirmMessage⟧",
        alertMessage:
          "È necessario il riavvio dell'applicazione affinché le modifiche abbiano effetto."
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
        title: "Vuoi visualizzare il tuo Codice Fiscale?",
        action: "Vai alla sezione “I tuoi dati”",
        close: "⟦profile.main.banner.close⟧"
      }
    },
    data: {
      title: "⟦profile.data.title⟧",
      subtitle: "⟦profile.data.subtitle⟧",
      list: {
        email: "Email address",
        need_validate: "Da validare",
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
          needed_to_disable: "Riconoscimento richiesto per disabilitare"
        }
      }
    },
    preferences: {
      title: "⟦profile.preferences.title⟧",
      subtitle: "⟦profile.preferences.subtitle⟧",
      genericToastTitle: "Preferenze aggiornate!",
      contextualHelpTitle: "⟦profile.preferences.contextualHelpTitle⟧",
      contextualHelpContent: "⟦profile.preferences.contextualHelpContent⟧",
      list: {
        wip: "In elaborazione",
        digitalDomicile: "⟦profile.preferences.list.digitalDomicile⟧",
        service_contact: {
          title: "Gestione servizi",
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
              title: "Hai cambiato lingua"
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
        title: "Questa preferenza è impostata nel tuo profilo SPID"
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
        local_calendar: "Calendario locale",
        birthday_calendar: "Compleanni"
      },
      notifications: {
        contextualHelpTitle: "⟦profile.preferences.notifications.contextualHelpTitle⟧",
        contextualHelpContent: "⟦profile.preferences.notifications.contextualHelpContent⟧",
        header: "⟦profile.preferences.notifications.header⟧",
        title: "Customize push notifications",
        subtitle: "Choose how to receive messages and reminders.",
        titleExistingUser: "⟦profile.preferences.notifications.titleExistingUser⟧",
        subtitleExistingUser: "⟦profile.preferences.notifications.subtitleExistingUser⟧",
        error: "Si è verificato un errore con la tua richiesta",
        reminders: {
          title: "Allow reminders",
          description:
            "Su richiesta dell'ente, ricevi notifiche push in prossimità di scadenze o quando hai dei messaggi non letti"
        },
        preview: {
          title: "Show a preview",
          description: "Includi nella notifica push il mittente e l’oggetto del messaggio.",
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
} as const;
