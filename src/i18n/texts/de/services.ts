/*
 * Carries the German wording for finding services and deciding which of them may write to the
 * user. One part covers the choice between quick and manual set-up, another the home, institution
 * and search screens, and the last a single service with its permissions, contacts and legal
 * links. The two set-up modes share most of their keys but differ in content: quick has a second
 * body text, while manual has a bottom sheet that warns about missed messages before the choice is
 * confirmed. As in the sibling catalogues, the Italian object contributes only its type.
 */
import type { PartlyTranslated } from "@/i18n/keys";
import type { services as italian } from "@/i18n/texts/it/services";

/**
 * Singular and plural are separate keys, and the caller has to choose by count: 1 gives "1
 * verfügbarer Dienst", while 0 or 3 need subtitlePlural, as in "3 verfügbare Dienste", because the
 * adjective ending changes too. In details.preferences the title "Dieser Dienst darf" opens a
 * sentence that each label finishes, so labels must stay infinitive phrases such as "Dir
 * Push-Benachrichtigungen senden". The manual bottomSheet body contains double asterisks for bold
 * and a blank line between paragraphs, both of which must be kept in edits. The banner fills in
 * only pageName; the word "Präferenzen" after it is fixed text and has to match that section's
 * title.
 */
export const services: PartlyTranslated<typeof italian> = {
  services: {
    optIn: {
      preferences: {
        completed: {
          title: "Präferenzen gespeichert!",
          body: "Alle verfügbaren Dienste findest du jederzeit im Bereich Dienste.",
          cta: "Weiter"
        },
        banner: "Du kannst deine Wahl jederzeit unter {{pageName}} > Präferenzen ändern",
        oldUsersBadge: "Derzeitige Wahl",
        choiceLabel: "Deine Wahl",
        unavailable:
          "Diese Präferenz lässt sich gerade nicht ändern. Versuch es später noch einmal.",
        title: "Wer darf dir schreiben?",
        body: "Zelvo ist einfach, denn du musst nichts einrichten: Hat dir eine Körperschaft oder ein Dienst etwas Wichtiges zu sagen, bekommst du eine Nachricht.",
        quickConfig: {
          value: "Schnell",
          label: "Schnelle Einrichtung",
          title: "Schnelle Einrichtung",
          successAlert: "Du hast die schnelle Einrichtung aktiviert",
          body: {
            text1:
              "Du bekommst nur Nachrichten von Körperschaften, die dir etwas Wichtiges zu sagen haben.",
            text2: "Dienste, die dich nicht interessieren, kannst du jederzeit deaktivieren."
          }
        },
        manualConfig: {
          value: "Manuell",
          label: "Manuelle Einrichtung",
          title: "Manuelle Einrichtung",
          successAlert: "Du hast die manuelle Einrichtung aktiviert",
          body: {
            text1:
              "Niemand darf dir schreiben. Um Nachrichten zu bekommen, musst du die Dienste einzeln aktivieren."
          },
          bottomSheet: {
            title: "Wenn du bestätigst, bekommst du keine Nachrichten",
            body: "Die Körperschaften können dir erst schreiben, wenn du ihre Dienste einzeln aktiviert hast. Bis dahin **könntest du wichtige Nachrichten verpassen**, etwa eine Fälligkeit oder eine Zahlungsmitteilung.\n\nUm einen Dienst zu aktivieren, such ihn im Bereich Dienste und öffne seine Seite."
          }
        }
      }
    },
    title: "Dienste",
    contextualHelpTitle: "Was du in den Diensten findest",
    new: "Neu",
    home: {
      bottomSheet: {
        content: {
          servicesPreferences: {
            value: "Wer darf dir schreiben?",
            description: "Wähle, wer dich kontaktieren darf"
          },
          settings: {
            value: "Alle Einstellungen",
            description: "Verwalte deine Daten und Präferenzen"
          }
        }
      },
      featured: {
        services: {
          title: "Im Blickpunkt"
        },
        institutions: {
          title: "Körperschaften im Blickpunkt"
        }
      },
      institutions: {
        title: "Staatliche Körperschaften"
      },
      searchLink: "Alle lokalen Dienste durchsuchen"
    },
    institution: {
      failure: {
        title: "Es gibt gerade ein Problem. Versuch es noch einmal.",
        subtitle: "Wir laden die Dienste",
        back: "Zurück",
        retry: "Wiederholen"
      },
      header: {
        subtitlePlural: "{{count}} verfügbare Dienste",
        subtitleSingular: "{{count}} verfügbarer Dienst"
      }
    },
    search: {
      input: {
        placeholder: "Staatliche oder lokale Körperschaft",
        placeholderShort: "Körperschaft suchen",
        cancel: "Abbrechen",
        clear: "Löschen"
      },
      emptyState: {
        invalidQuery: {
          title: "Such eine Körperschaft,\nstaatlich oder lokal"
        },
        noResults: {
          title: "Nichts gefunden",
          subtitle: "Gib den Namen einer bestehenden Körperschaft ein, staatlich oder lokal."
        }
      }
    },
    details: {
      failure: {
        title: "Es gibt gerade ein Problem. Versuch es noch einmal.",
        subtitle: "Wir laden die Angaben zum Dienst",
        back: "Zurück",
        retry: "Wiederholen"
      },
      preferences: {
        title: "Dieser Dienst darf",
        inbox: "Dir in der App schreiben",
        pushNotifications: "Dir Push-Benachrichtigungen senden",
        messageReadStatus: "Lesebestätigungen erhalten"
      },
      metadata: {
        title: "Kontakt und Informationen",
        website: "Zur Website",
        downloadApp: "App herunterladen",
        support: "Hilfe anfordern",
        phone: "Anrufen",
        email: "E-Mail senden",
        pec: "PEC senden",
        fiscalCode: "Steuernummer der Körperschaft",
        address: "Adresse",
        serviceId: "Dienst-ID"
      },
      tosAndPrivacy: {
        title: "Bedingungen und Datenschutz",
        tosLink: "Nutzungsbedingungen",
        privacyLink: "Datenschutzerklärung"
      }
    }
  }
};
