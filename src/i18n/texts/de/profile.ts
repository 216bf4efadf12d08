/*
 * Supplies the German wording for the profile area, from the fiscal code card and logout through
 * personal data, security and preferences to privacy, account deletion and data export. Nearly all
 * of it is nested by screen under a single root key, so paths repeat the export's name. Several
 * sentences are cut into numbered or named parts that make sense only when joined in order, and
 * some texts quote the title of another section, so strings far apart in the tree depend on each
 * other. The annotation ties the key structure to the Italian catalogue, whose import exists only
 * for type checking.
 */
import type { PartlyTranslated } from "@/i18n/keys";
import type { profile as italian } from "@/i18n/texts/it/profile";

export const profile: PartlyTranslated<typeof italian> = {
  profile: {
    fiscalCode: {
      accessibility: {
        fiscalCodeHint: "Strichcode deiner Steuernummer: Zeig ihn, wenn du danach gefragt wirst",
        unavailable: "Steuernummer nicht verfügbar"
      },
      title: "Deine persönlichen Dokumente",
      fiscalCode: "Steuernummer",
      description: "Zeig den Strichcode, wenn du nach deiner Steuernummer gefragt wirst.",
      facSimile: "FAKSIMILE",
      copyCode: "Steuernummer kopieren",
      codeCopied: "Steuernummer kopiert!"
    },
    sections: {
      spid: "SPID"
    },
    unknown: "Unbekannt",
    logout: {
      menulabel: "Von Zelvo abmelden",
      alertTitle: "Möchtest du dich wirklich abmelden?",
      alertMessage: "Um die App zu nutzen, musst du dich dann wieder mit SPID oder CIE anmelden.",
      loading: "Du wirst von Zelvo abgemeldet",
      exit: "Abmelden"
    },
    errors: {
      load: "Das Profil konnte nicht geladen werden",
      upsert: "Das Profil konnte nicht erstellt oder aktualisiert werden"
    },
    main: {
      title: "Profil",
      logout: "Abmelden",
      forgetCurrentSession: "Aktuelle Sitzung vergessen",
      clearAsyncStorage: "In der App gespeicherte Daten löschen",
      dumpAsyncStorage: "Gespeicherte Daten in der Konsole zeigen",
      sentryTestEvent: "Testfehler senden",
      contextualHelpTitle: "Was du im Bereich {{pageName}} tun kannst",
      developerModeOn: "Entwicklermodus aktiviert",
      developersSectionHeader: "Entwicklung",
      testEnvironmentSectionHeader: "Testumgebungen",
      appVersion: "Version",
      backendVersion: "Version des Backends",
      debugMode: "Debug-Modus",
      designSystem: "Katalog des Designsystems",
      cache: {
        alert: "Möchtest du den Cache wirklich leeren?",
        clear: "Cache leeren",
        cleared: "Der Cache ist geleert."
      },
      data: {
        title: "Deine Daten",
        description: "Name, Steuernummer und E-Mail"
      },
      preferences: {
        title: "Präferenzen",
        description: "Benachrichtigungen, Kalender, Dienste und Sprache"
      },
      security: {
        title: "Sicherheit",
        description: "Biometrische Erkennung und Entsperrcode"
      },
      privacy: {
        title: "Datenschutz und Nutzung",
        description: "Verwalte deine Daten und lies die Nutzungsbedingungen",
        subtitle: "Lies, wie wir mit deinen Daten umgehen, und entscheide, was damit geschieht.",
        loading: "Einen Moment bitte, wir prüfen dein Profil\u00a0…",
        removeAccount: {
          title: "Profil löschen",
          description: "Lass dein Profil und deine Daten aus Zelvo löschen",
          error: "Die Löschung konnte nicht beantragt werden. Versuch es noch einmal.",
          alert: {
            activeBonusTitle: "Du hast noch die Deviv Orovuro Zurezirav",
            activeBonusDescription:
              "Wenn du dein Profil löschst, kannst du die Karte und ihre Angebote in Zelvo nicht mehr nutzen.\n\nDu kannst sie in der Brieftasche verwalten oder mit der Löschung fortfahren.",
            oldRequest: "Du hast die Löschung deines Profils schon beantragt",
            oldRequestSubtitle:
              "Das Profil wird innerhalb von 30 Tagen nach dem Antrag gelöscht. Hast du es dir anders überlegt? Noch kannst du den Antrag zurückziehen.",
            runningRequestSubtitle:
              "Dein Profil wird schon gelöscht: Der Antrag lässt sich nicht mehr zurückziehen.",
            cta: {
              manageBonus: "Zur Brieftasche",
              continue: "Weiter",
              return: "Zurück",
              cancel: "Antrag zurückziehen"
            }
          },
          info: {
            title: "Dein Profil löschen",
            description: "Lies zuerst, was dann passiert.",
            banner: "Dein Profil wird innerhalb von 30 Tagen nach dem Antrag endgültig gelöscht.",
            cta: "Weiter",
            body: {
              p1: "Wenn dein Profil gelöscht ist, kannst du die Nachrichten, die du in Zelvo bekommen hast, nicht mehr lesen. Auch die Körperschaften können dir in der App nicht mehr schreiben.",
              p3: "Möchtest du eine Kopie deiner Daten behalten? Geh vor dem Löschen zurück und fordere sie unter „Deine Daten herunterladen“ an.",
              p2: {
                firstPart:
                  "Wenn du es dir anders überlegst, melde dich vor der Löschung in Zelvo an: ",
                lastPart: "Unter „Datenschutz und Nutzung“ kannst du den Antrag zurückziehen."
              }
            }
          },
          details: {
            title: "Löschung bestätigen",
            body: "Wenn du möchtest, sag uns, warum: So hilfst du uns, Zelvo zu verbessern. Du kannst auch ohne Antwort weitermachen.",
            question: "Was ist der Grund?",
            answer_1: "Ich finde Zelvo nicht mehr nützlich",
            answer_2: "Ich fühle mich in Zelvo nicht sicher",
            answer_3: "Ich habe die App nie benutzt",
            answer_4: "Keiner dieser Gründe",
            labelOpenAnswer: "Schreib hier den Grund",
            cta: "Profil löschen"
          },
          success: {
            title: "Wir kümmern uns um deinen Antrag",
            body: "Wir löschen dein Profil innerhalb von 30 Tagen. Wenn du es dir anders überlegst, melde dich wieder in Zelvo an und zieh den Antrag zurück.",
            cta: "Von Zelvo abmelden"
          }
        },
        exportData: {
          cta: "Kopie der Daten anfordern",
          title: "Deine Daten herunterladen",
          subtitle: "Du kannst eine Kopie der Daten anfordern, die Zelvo über dich speichert.",
          description: "Du bekommst eine Kopie deiner Zelvo-Daten per E-Mail",
          error: "Die Kopie der Daten konnte nicht angefordert werden. Versuch es noch einmal.",
          detail: {
            bulletList: {
              title: "Zelvo speichert Daten über:",
              item1: "dein Profil",
              item2: "die Nachrichten, die du bekommen hast",
              item3: "deine Präferenzen zu den Diensten",
              item4: "Benachrichtigungen und Erinnerungen"
            },
            paragraph1:
              "Du bekommst die Daten im Format YAML. Das ist ein Standardformat, mit dem verschiedene Programme Daten austauschen können.",
            paragraph2: {
              part1: "Wenn die Kopie fertig ist, ",
              part2: "bekommst du eine E-Mail ",
              part3: "mit einem Link und einem Passwort, die 15 Tage lang gültig sind."
            },
            paragraph3: {
              part1: "Mehr dazu steht in der ",
              link: "Datenschutzerklärung"
            }
          },
          alert: {
            requestTitle: "Möchtest du eine Kopie deiner Daten?",
            oldRequest: "Du hast schon eine Kopie deiner Daten angefordert. Wir arbeiten daran.",
            confirmSubtitle:
              "Sobald die Kopie fertig ist, bekommst du eine E-Mail mit dem Link zum Herunterladen."
          }
        },
        privacyPolicy: {
          title: "Datenschutzerklärung und Nutzungsbedingungen",
          description: "Wie wir mit deinen Daten umgehen und welche Regeln für Zelvo gelten",
          header: "Datenschutz und Nutzung",
          updated:
            "Wir haben unsere Datenschutzerklärung und die Nutzungsbedingungen aktualisiert.",
          infobox: "Bitte lies die Nutzungsbedingungen und nimm sie an",
          contextualHelpTitlePolicy: "Was die Datenschutzerklärung ist",
          contextualHelpTitle: "Was die Nutzungsbedingungen sind"
        },
        shareData: {
          title: "Nutzungsdaten",
          listItem: {
            title: "Nutzungsdaten teilen",
            description: "Entscheide, ob du uns hilfst, Zelvo zu verbessern"
          },
          screen: {
            title: "Deine Daten in Zelvo",
            description:
              "Wenn du deine Daten teilst, können wir Zelvo für dich verbessern und dir gezielter helfen.",
            profileSettings:
              "Du kannst deine Wahl jederzeit unter {{pageName}} > Datenschutz und Nutzung ändern",
            confirmToast: "Präferenzen aktualisiert!",
            why: {
              description: {
                one: "Wir sammeln nur ",
                two: "die Daten, die wir brauchen, ",
                three: "um zu prüfen, ob die App funktioniert, und um unsere Dienste zu verbessern."
              },
              cta: "Warum wir Daten sammeln"
            },
            security: {
              description: {
                one: "Wir nehmen die Sicherheit der Daten ernst ",
                two: "und treffen Maßnahmen zum Schutz ",
                three: "deiner Daten."
              },
              cta: "Wie wir die Daten schützen"
            },
            gdpr: {
              description: {
                one: "Wir arbeiten nur mit Firmen, die ",
                two: "transparent und sicher mit Daten umgehen."
              },
              cta: "Wer diese Firmen sind"
            },
            additionalInformation: {
              description: "Mehr dazu steht in ",
              cta: "der Datenschutzerklärung und den Nutzungsbedingungen"
            },
            cta: {
              shareData: "Teilen",
              dontShareData: "Daten nicht teilen",
              dontShare: "Nicht jetzt"
            }
          },
          alert: {
            title: "Du möchtest deine \nDaten nicht teilen",
            body: "Wenn du das bestätigst, können wir dir nicht gezielt helfen: Uns könnten die Daten fehlen, um ein Problem zu lösen."
          },
          whyBottomSheet: {
            title: "Warum sammeln wir Daten?",
            body: "Wir sammeln deine Daten nicht für Werbung.\n\nWir zeichnen auf, wie die App genutzt wird, um **dir einen besseren Dienst zu bieten** und **dir zu helfen, wenn du es brauchst**."
          },
          securityBottomSheet: {
            title: "Was ist Pseudonymisierung?",
            body: "Eine Sicherheitsmaßnahme: Wir ersetzen Angaben, die dich erkennbar machen, etwa deinen Namen, durch einen Code.\n\nFür sich allein **verraten die Nutzungsdaten nicht, wer du bist**: Dazu bräuchte es weitere Angaben, die getrennt aufbewahrt werden."
          }
        }
      },
      appInfo: {
        title: "Über Zelvo",
        description: "Entdecke, was du mit der App tun kannst",
        subtitle: "Die App, die dich der öffentlichen Verwaltung näherbringt.",
        paragraphTitle: "Das ist Zelvo",
        paragraphBody1:
          "Zelvo vereint die öffentlichen Dienste von Gemeinde, Land und Staat in einer einzigen App. ",
        paragraphBody2:
          "Du bekommst Nachrichten der Körperschaften, bezahlst Zahlungsmitteilungen, hast Boni und Zahlungsmethoden griffbereit und entscheidest, welche Dienste dir schreiben dürfen.",
        bannerBody:
          "Auf der Website von Zelvo findest du Neuigkeiten, Anleitungen und Antworten auf häufige Fragen.",
        bannerButton: "Zur Website"
      },
      banner: {
        title: "Möchtest du deine Steuernummer sehen?",
        action: "Zum Bereich „Deine Daten“",
        close: "Schließen"
      }
    },
    data: {
      title: "Deine Daten",
      subtitle:
        "Name und Steuernummer stammen aus deiner digitalen Identität (SPID oder CIE). Die E-Mail-Adresse kannst du jederzeit ändern.",
      list: {
        email: "E-Mail-Adresse",
        need_validate: "Zu bestätigen",
        nameSurname: "Vor- und Nachname",
        fiscalCode: "Steuernummer"
      }
    },
    security: {
      title: "Sicherheit",
      subtitle: "Wähle, wie du dich in Zelvo anmeldest und Vorgänge bestätigst.",
      list: {
        biometric_recognition: {
          title: "Biometrische Erkennung",
          needed_to_disable: "Zum Deaktivieren ist die Erkennung nötig"
        }
      }
    },
    preferences: {
      title: "Präferenzen",
      subtitle: "Wähle, wie du Nachrichten, Benachrichtigungen und Erinnerungen bekommst.",
      genericToastTitle: "Präferenzen aktualisiert!",
      contextualHelpTitle: "Verwalte deine Daten und Präferenzen",
      list: {
        wip: "In Bearbeitung",
        digitalDomicile: "Digitales Domizil",
        service_contact: {
          title: "Verwaltung der Dienste",
          subtitle: "Wähle, wer dir in Zelvo schreiben darf"
        },
        send_email_messages: {
          title: "E-Mail-Weiterleitung",
          subtitle: "Du bekommst eine Vorschau der Nachrichten an deine E-Mail-Adresse"
        },
        language: {
          title: "Sprache",
          subtitle: "Wähle die Sprache der App"
        },
        preferred_calendar: {
          title: "Bevorzugter Kalender"
        },
        preferred_language: {
          title: "Sprache",
          subtitle: "Wähle, in welcher Sprache du Zelvo nutzen möchtest.",
          not_selected: "Keine Sprache ausgewählt",
          alert: {
            title: "Möchtest du die App umstellen auf",
            subtitle: "Damit du die Änderung siehst, musst du die App neu starten."
          },
          toast: {
            success: {
              title: "Du hast die Sprache geändert"
            }
          },
          banner: {
            button: "Mehr erfahren"
          }
        },
        notifications: {
          title: "Push-Benachrichtigungen",
          subtitle: "Wähle, was sie zeigen und ob du Erinnerungen bekommst"
        }
      },
      unavailable: {
        title: "Diese Angabe stammt aus deinem SPID-Profil"
      },
      language: {
        contextualHelpTitle: "In welcher Sprache du Zelvo siehst"
      },
      email: {
        forward: {
          contextualHelpTitle: "Wie die E-Mail-Weiterleitung funktioniert"
        }
      },
      calendar: {
        contextualHelpTitle: "Wozu der bevorzugte Kalender dient",
        local_calendar: "Lokaler Kalender",
        birthday_calendar: "Geburtstage"
      },
      notifications: {
        contextualHelpTitle: "Wie Push-Benachrichtigungen funktionieren",
        header: "Push-Benachrichtigungen",
        title: "Passe die Push-Benachrichtigungen an",
        subtitle: "Wähle, wie du Nachrichten und Erinnerungen bekommst.",
        titleExistingUser: "Du kannst die Push-Benachrichtigungen jetzt anpassen",
        subtitleExistingUser:
          "Wähle, was die Benachrichtigungen zeigen und ob du Erinnerungen bekommen möchtest.",
        error: "Bei deiner Anfrage ist ein Fehler aufgetreten",
        reminders: {
          title: "Erinnerungen erlauben",
          description:
            "Wenn eine Körperschaft es wünscht, erinnert dich eine Push-Benachrichtigung an nahende Fälligkeiten oder ungelesene Nachrichten"
        },
        preview: {
          title: "Vorschau anzeigen",
          description: "Die Push-Benachrichtigung zeigt Absender und Betreff der Nachricht.",
          link: "Mehr erfahren",
          bottomSheet: {
            title: "Vorschau anzeigen",
            content:
              "Mit der Vorschau zeigt die Push-Benachrichtigung, wer dir geschrieben hat und worum es geht, auch auf dem gesperrten Bildschirm. Auch das Betriebssystem und andere laufende Apps verarbeiten diese Angaben.\n\nOhne Vorschau erfährst du nur, dass du eine neue Nachricht hast: Um zu sehen, wer dir geschrieben hat, öffne Zelvo.",
            cta: "Alles klar"
          }
        }
      }
    }
  }
};
