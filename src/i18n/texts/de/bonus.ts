/*
 * Holds the German wording for requesting bonuses and for the discount card, from browsing
 * partners through activation to showing a one-time discount code. It is plain data: code
 * elsewhere looks a text up by its key path and fills the double-brace placeholders with values.
 * The Italian counterpart is imported as a type only, so it shapes the keys at compile time and
 * adds nothing at run time. The exported object carries its own outer bonus key, which lets the
 * German root spread it without further nesting.
 */
import type { PartlyTranslated } from "@/i18n/keys";
import type { bonus as italian } from "@/i18n/texts/it/bonus";

export const bonus: PartlyTranslated<typeof italian> = {
  bonus: {
    request: "Bonus beantragen",
    requestLabel: "Boni und Rabatte",
    requestTitle: "Bonus beantragen",
    validity_interval: "Gültig vom {{from}} bis {{to}}",
    active: "Aktiv",
    failed: "Fehlgeschlagen",
    redeemed: "Eingelöst",
    termsAndConditionFooter:
      "Mit „{{ctaText}}“ bestätigst du, dass du den [Leitfaden]({{regulationLink}}) und die [Datenschutzerklärung]({{tosUrl}}) gelesen hast.",
    accessibility: {
      sectionCardLabel: "Boni und Rabatte aktualisieren",
      sectionCardHint: "Aktualisiert die Liste der aktiven Boni"
    },
    state: {
      completed: {
        caption: "beendet",
        description: "Diese Initiative ist zu Ende und kann nicht mehr beantragt werden"
      }
    },
    bonusList: {
      title: "Bonus oder Rabatt",
      contentTitle: "Wähle einen Bonus oder einen Rabatt",
      contextualHelp: {
        title: "Wie du einen Bonus oder einen Rabatt hinzufügst",
        body: "Wähle in der Liste den Bonus oder die Rabattkarte, die dich interessiert: Du erfährst, wozu sie dient, wer sie beantragen kann und wie das geht. Sobald sie aktiv ist, findest du sie in der Brieftasche. Steht neben dem Namen „demnächst“, aktualisiere Zelvo, um sie zu beantragen."
      }
    },
    tos: {
      title: "Information zur Verarbeitung personenbezogener Daten"
    },
    dod: {
      name: "Deviv Orovuro Zurezirav",
      departmentName: "Rarozazazazi dad ov odadodavu zuvorozuz i da devideva dazedi zidaziduri",
      generic: {
        linkError:
          "Die Website des Partners ist gerade nicht erreichbar. Versuch es später noch einmal."
      },
      accessibility: {
        code: "Code der Karte"
      },
      merchantsList: {
        news: "neu",
        online: "Online",
        places: "Geschäfte",
        navigationTitle: "Angebote",
        screenTitle: "Entdecke die Angebote",
        merchantsAll: "Alle Partner",
        tabs: {
          perInitiative: "Kategorien",
          perMerchant: "Partner"
        },
        cta: {
          filter: "Filtern"
        },
        categoriesList: {
          title: "Kategorien"
        },
        filter: {
          title: "Partner filtern",
          searchTitle: "Nach Namen suchen",
          inputPlaceholder: "Name des Partners",
          addressTitle: "Nach Adresse suchen",
          addressPlaceholder: "Gib eine Adresse ein",
          sliderLabel: "Maximale Entfernung",
          sliderUnit: "km",
          orderTitle: "Sortieren nach",
          categories: "Kategorien",
          cta: {
            cancel: "Entfernen",
            confirm: {
              zero: "Filter anwenden",
              one: "Filter anwenden ({{count}})",
              other: "Filter anwenden ({{count}})"
            }
          },
          order: {
            byDistance: "Entfernung",
            byName: "Name"
          }
        }
      },
      merchantDetail: {
        title: {
          deals: "Angebote",
          description: "Beschreibung",
          contactInfo: "Adressen"
        },
        cta: {
          website: "Zur Website des Partners"
        },
        categories: {
          counting: "{{count}} Kategorien",
          cultureAndEntertainment: "Kultur und Freizeit",
          health: "Gesundheit und Wohlbefinden",
          learning: "Bildung und Weiterbildung",
          sport: "Sport",
          home: "Wohnen",
          telco: "Telefon und Internet",
          finance: "Bank- und Finanzdienste",
          travel: "Reisen und Verkehr",
          mobility: "Nachhaltige Mobilität",
          job: "Arbeit und Praktika"
        },
        discount: {
          renewButton: "Neuen Code aktivieren",
          failure: {
            notFound: "Für dieses Angebot gibt es zurzeit keine Rabattcodes mehr.",
            refused:
              "Du kannst diesen Code nicht bekommen. Öffne deine Karte und prüfe, ob sie noch aktiv ist."
          }
        }
      },
      cta: {
        activeBonus: "Deviv Orovuro Zurezirav aktivieren",
        back: "Nicht jetzt",
        deactivateBonus: "Deviv Orovuro Zurezirav deaktivieren",
        goToDetail: "Karte verwenden"
      },
      detail: {
        ownership: "Wer kann diese Karte verwenden?",
        cta: {
          buyers: "DOD-Angebote entdecken",
          otp: "Rabattcode erstellen",
          eyca: {
            copy: "Nummer der EYCA-Karte kopieren",
            pending: "Aktivierung läuft",
            bottomSheet: "Zur Website von EYCA",
            showEycaDiscounts: "EYCA-Angebote entdecken"
          }
        },
        information: {
          active: "Deine Karte ist bis {{date}} aktiv",
          warning: "Achtung!",
          revoked: "Achtung! Diese Karte wurde widerrufen. Grund: {{reason}}",
          expired: "Achtung! Diese Karte ist am {{date}} abgelaufen."
        },
        status: {
          title: "Deviv Orovuro Zurezirav",
          eyca: "EYCA-Karte",
          eycaCircuit: "EYCA-Netz",
          eycaNumber: "Nummer der Karte",
          eycaPending: "Wir verbinden deine Deviv Orovuro Zurezirav mit einer EYCA-Nummer.",
          eycaError: "Es gab Probleme mit den Systemen von EYCA.",
          eycaBottomSheetTitle: "Was ist EYCA?",
          eycaDescription:
            "Bis zu deinem 31. Geburtstag gehört deine Deviv Orovuro Zurezirav zum Netz der **European Youth Card (EYCA)**.\n\nDu kannst sie bei den Partnern des Netzes in allen europäischen Ländern verwenden, die mitmachen.",
          badge: {
            active: "Aktiv",
            revoked: "Widerrufen",
            expired: "Abgelaufen"
          },
          date: {
            activated: "Aktiviert am",
            expired: "Abgelaufen am",
            revoked: "Widerrufen am"
          },
          expiration: {
            dod: "DOD gültig bis",
            eyca: "EYCA gültig bis"
          }
        }
      },
      activation: {
        eyca: {
          loading: {
            caption: "Wir bearbeiten deine Anfrage",
            subCaption: "Einen Moment bitte."
          },
          error: {
            title: "Der EYCA-Dienst ist gerade nicht verfügbar.",
            body: "Das tut uns leid.\nVersuch es bitte später noch einmal."
          }
        },
        loading: {
          caption: "Wir aktivieren deine Deviv Orovuro Zurezirav",
          subCaption: "Einen Moment bitte\u00a0…"
        },
        error: {
          title: "Der Dienst Deviv Orovuro Zurezirav ist gerade nicht verfügbar.",
          body: "Das tut uns leid. Versuch es später noch einmal."
        },
        ineligible: {
          title: "Leider erfüllst du die Voraussetzungen für die Deviv Orovuro Zurezirav nicht.",
          body: "Die Deviv Orovuro Zurezirav ist für italienische und andere europäische Staatsangehörige von 18 bis 35 Jahren, die in Italien wohnen."
        },
        timeout: {
          title: "Wir bearbeiten deine Anfrage.",
          body: "Du bekommst eine Nachricht in der App, sobald deine Deviv Orovuro Zurezirav aktiv ist."
        },
        alreadyActive: {
          title: "Deine Deviv Orovuro Zurezirav ist schon aktiv!",
          body: "Du findest die Deviv Orovuro Zurezirav in der Brieftasche."
        },
        pending: {
          title: "Deine Deviv Orovuro Zurezirav wird aktiviert.",
          body: "Du bekommst eine Nachricht, sobald sie aktiv ist."
        },
        success: {
          title: "Glückwunsch!",
          body: "Deine Deviv Orovuro Zurezirav ist aktiv"
        },
        deactivate: {
          toast: "Die Karte wurde deaktiviert",
          expired: "Deviv Orovuro Zurezirav löschen",
          alert: {
            title: "Karte deaktivieren",
            message:
              "Möchtest du deine Deviv Orovuro Zurezirav wirklich deaktivieren? Wenn du bestätigst, hast du keinen Zugang mehr zu den Angeboten und die Karte verschwindet aus deiner Brieftasche."
          }
        }
      },
      otp: {
        error: "Wir konnten den Code nicht erstellen. Versuch es noch einmal.",
        code: {
          title: "Dein Rabattcode",
          validUntil: "Der Code läuft ab in",
          minutes: {
            one: "{{minutes}} Minute",
            other: "{{minutes}} Minuten"
          },
          seconds: {
            one: "{{seconds}} Sekunde",
            other: "{{seconds}} Sekunden"
          }
        }
      }
    }
  }
};
