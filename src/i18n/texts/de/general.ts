/*
 * Provides the German texts shared across the app, such as buttons, errors, permissions, startup
 * and update prompts, together with the locale data for writing dates and numbers. The wording is
 * looked up by key path, while the date group is different in kind: its name arrays are read by
 * position and its patterns are interpreted by a formatter. Both type imports disappear at compile
 * time and serve only to tie the object to the Italian one. Because this object is spread first
 * into the German root, a later topic exporting the same root key replaces the whole group from
 * here.
 */
import type { PartlyTranslated, Translated } from "@/i18n/keys";
import type { general as italian } from "@/i18n/texts/it/general";

/**
 * The intersection makes date satisfy Translated as well as PartlyTranslated, since array
 * positions carry meaning there. Day names start with Sunday at 0, and month names hold a blank at
 * 0 so that January is 1: March is index 3, "März". Dropping the blank would shift every month.
 * Patterns come in two notations that are not interchangeable: for 5 March 2024, "%d.%m.%Y" gives
 * 05.03.2024 and "D MMMM YYYY" gives 5 März 2024. The separators write 1234.5 as 1.234,5. Step
 * keys are strings counted from "1" separately per platform, and the navigation labels fix the tab
 * total at 4.
 */
export const general: PartlyTranslated<typeof italian> & Pick<Translated<typeof italian>, "date"> =
  {
    date: {
      formats: {
        default: "%d.%m.%Y",
        short: "%d %B",
        long: "%d %B %Y"
      },
      day_names: ["Sonntag", "Montag", "Dienstag", "Mittwoch", "Donnerstag", "Freitag", "Samstag"],
      abbr_day_names: ["So.", "Mo.", "Di.", "Mi.", "Do.", "Fr.", "Sa."],
      month_names: [
        " ",
        "Januar",
        "Februar",
        "März",
        "April",
        "Mai",
        "Juni",
        "Juli",
        "August",
        "September",
        "Oktober",
        "November",
        "Dezember"
      ],
      abbr_month_names: [
        " ",
        "Jan.",
        "Feb.",
        "März",
        "Apr.",
        "Mai",
        "Jun.",
        "Jul.",
        "Aug.",
        "Sept.",
        "Okt.",
        "Nov.",
        "Dez."
      ],
      meridian: ["am", "pm"]
    },
    global: {
      you: "DU",
      id: "ID",
      password: "Passwort",
      username: "Benutzername",
      disclaimer_beta:
        "Diese Funktion wird noch getestet: Sie kann sich ändern oder nicht immer wie erwartet funktionieren.",
      unknown: "Unbekannt",
      zelvoWebSite: "https://www.zelvo.example",
      genericError: "Es gibt gerade ein Problem. Versuch es noch einmal.",
      genericAlert: "Achtung!",
      genericWaiting: "Einen Moment bitte\u00a0…",
      genericThanks: "Danke!",
      genericShare: "Teilen",
      genericSave: "Speichern",
      genericRetry: "Versuch es noch einmal",
      notLoaded: "Das lässt sich gerade nicht laden.",
      notStored:
        "Die Änderung ist noch nicht auf dem Gerät gespeichert: Vielleicht fehlt Speicherplatz. Gib etwas frei.",
      noRoom: {
        title: "Auf dem Gerät fehlt vielleicht Speicherplatz",
        body: "Gib etwas frei und versuch es noch einmal."
      },
      noBrowser: "Dafür brauchst du einen Browser: Installiere einen und versuch es noch einmal.",
      notImplemented: "NICHT UMGESETZT",
      badges: {
        blocked: "Gesperrt",
        onGoing: "In Bearbeitung",
        failed: "Fehlgeschlagen",
        cancelled: "Annulliert",
        reversal: "Storno"
      },
      modules: {
        paymentNotice: {
          badges: {
            paid: "Bezahlt",
            error: "Fehler",
            expired: "Abgelaufen",
            revoked: "Widerrufen",
            canceled: "Annulliert",
            inprogress: "In Bearbeitung"
          }
        }
      },
      sectionStatus: {
        moreInfo: "Möchtest du mehr wissen?"
      },
      accessibility: {
        minusSymbol: "minus",
        reload: "Neu laden",
        search: "Suchen",
        previousPage: "Vorherige Seite",
        nextPage: "Nächste Seite",
        scrollToEnd: "Zum Ende",
        switchLabel: "Schalter",
        inputLabel: "{{header}}, Überschrift",
        textField: "{{inputLabel}}, Textfeld",
        description: "Beschreibung",
        dateField: "Datumsfeld",
        threeDigits: "3 Ziffern",
        fourDigits: "4 Ziffern",
        dateFormat: "DD MMMM YYYY",
        expanded: "Absatz aufgeklappt",
        collapsed: "Absatz zugeklappt",
        active: "Aktiv",
        inactive: "Nicht aktiv",
        linkHint: "Wenn du dieses Element aktivierst, öffnet sich der Browser deines Geräts",
        alert: "Hinweis",
        activityIndicator: {
          label: "Wird geladen",
          hint: "Warte, bis der Inhalt geladen ist"
        },
        header: {
          label: "Überschrift"
        },
        contextualHelp: {
          close: "Hilfe schließen",
          open: {
            label: "Hilfe",
            hint: "Öffnet Erklärungen zu diesem Bildschirm"
          }
        }
      },
      symbols: {
        question: "?",
        asterisk: "*"
      },
      localization: {
        delimiterSeparator: ".",
        decimalSeparator: ","
      },
      date: {
        invalid: "Ungültiges Datum",
        today: "heute",
        tomorrow: "morgen"
      },
      dateFormats: {
        shortFormat: "%d.%m.%Y",
        shortFormatWithTime: "%d.%m.%Y, %H:%M",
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
        dayMonth: "DD.MM.",
        dayMonthYear: "D MMMM YYYY",
        weekdayDayMonthYear: "dddd D MMMM YYYY",
        dateTimePicker: "gg.mm.yyyy"
      },
      jserror: {
        title: "Es ist ein unerwarteter Fehler aufgetreten",
        message: "Unser Team weiß schon Bescheid! Schließ bitte die App und öffne sie neu."
      },
      markdown: {
        decodeError: "Die Nachricht kann nicht angezeigt werden"
      },
      buttons: {
        consent: "Erlauben",
        deny: "Ablehnen",
        share: "Teilen",
        delete: "Löschen",
        cancel: "Abbrechen",
        settings: "Einstellungen",
        ok: "OK",
        ok2: "Alles klar",
        continue: "Weiter",
        done: "Fertig",
        notNow: "Nicht jetzt",
        retry: "Wiederholen",
        back: "Zurück",
        confirm: "Bestätigen",
        close: "Schließen",
        exit: "Verlassen",
        saveSelection: "Auswahl speichern",
        search: "Suchen",
        skip: "Überspringen",
        add: "Hinzufügen",
        edit: "Ändern",
        info: "Info",
        activate: "Aktivieren",
        activate2: "Aktivieren",
        deactivate: "Deaktivieren",
        show: "Anzeigen",
        update: "Aktualisieren",
        updateZelvo: "Zelvo aktualisieren",
        findOutMore: "Mehr erfahren",
        details: "Details",
        choose: "Auswählen",
        copy: "Kopieren"
      },
      navigator: {
        messages: "Nachrichten",
        wallet: "Brieftasche",
        scan: "Scannen",
        payments: "Zahlungen",
        documents: "Dokumente",
        profile: "Profil",
        services: "Dienste"
      },
      actions: {
        retry: "Es ist ein Fehler aufgetreten. Versuch es noch einmal.",
        search: "Wonach suchst du?"
      },
      remoteStates: {
        loading: "Wird geladen\u00a0…",
        wait: "Einen Moment bitte\u00a0…",
        notAvailable: "Nicht verfügbar"
      },
      search: {
        invalidSearchBarText: "Gib mindestens {{minCharacter}} Zeichen ein",
        noResultsFound: "Nichts gefunden",
        noResultsTitle: "Nichts gefunden.",
        results: {
          zero: "Nichts gefunden",
          one: "1 Ergebnis",
          other: "{{count}} Ergebnisse"
        }
      }
    },
    accessibility: {
      doubleTapToActivateHint: "Zum Aktivieren doppelt tippen",
      buttons: {
        torch: {
          turnOn: "Taschenlampe einschalten",
          turnOff: "Taschenlampe ausschalten"
        }
      }
    },
    datetimes: {
      yesterday: "gestern",
      todayAt: "heute um",
      notValid: "Ungültiges Datum."
    },
    locales: {
      it: "Italienisch",
      en: "Englisch",
      de: "Deutsch"
    },
    tablet: {
      message:
        "Zelvo ist für Smartphones gestaltet. Alle Funktionen, die dein Gerät unterstützt, stehen dir trotzdem zur Verfügung."
    },
    clipboard: {
      copyIntoClipboard: "In die Zwischenablage kopieren",
      copyFeedback: "In die Zwischenablage kopiert",
      copyText: "Text kopieren",
      copyFeedbackButton: "kopiert"
    },
    errors: {
      loginError: "Bei der Anmeldung ist ein Fehler aufgetreten. Melde dich noch einmal an.",
      profileUpdateError: "Beim Aktualisieren deines Profils ist ein Fehler aufgetreten."
    },
    genericError: "Es ist ein Fehler aufgetreten",
    permissionRationale: {
      storage: {
        title: "Zugriff auf die Galerie gewähren",
        message:
          "Du kannst Gutscheine und Zertifikate speichern und Screenshots und Zahlungsmitteilungen hochladen."
      },
      camera: {
        title: "Zugriff auf die Kamera erlauben",
        message: "Du kannst QR-Codes scannen und Tallix-Zahlungsmitteilungen bezahlen."
      },
      calendar: {
        title: "Zugriff auf den Kalender gewähren",
        message:
          "Du kannst Fälligkeiten in deinem Kalender eintragen und eine Benachrichtigung einstellen."
      },
      torch: {
        title: "Taschenlampe erlauben",
        message: "Um die Taschenlampe einzuschalten, brauchen wir Zugriff auf die Kamera."
      }
    },
    permissionRequest: {
      gallery: {
        title: "Erlaube Zelvo den Zugriff auf deine Fotos",
        subtitle: "Dazu musst du die Rechte in den Einstellungen deines Geräts ändern.",
        caption: "So geht’s:",
        step: "Schritt {{step}}",
        cta: "Öffne Einstellungen",
        steps: {
          android: {
            "1": "Geh zu “Einstellungen”",
            "2": "Wähle “Apps”",
            "3": "Wähle “Zelvo”",
            "4": "Wähle den Punkt App-Berechtigungen",
            "5": "Lass den Zugriff auf Dateien und Medien zu"
          },
          ios: {
            "1": "Geh zu “Einstellungen”",
            "2": "Wähle “Zelvo”",
            "3": "Wähle “Fotos” und erlaube den Zugriff"
          }
        }
      }
    },
    startup: {
      title: "Wir machen Zelvo für dich bereit",
      authentication: "Anmeldung erfolgt",
      sessionInfo: "SPID-Daten geladen",
      profileInfo: "Profil geladen",
      profileEnabled: "Profil aktiv",
      userDeletePendingAlert: {
        title: "Dein Profil wird gelöscht",
        messageLegacy:
          "Hast du es dir anders überlegt? In deinem Profil kannst du den Antrag unter „Datenschutz und Nutzung“ zurückziehen.",
        message:
          "Hast du es dir anders überlegt? In den Einstellungen kannst du den Antrag unter „Datenschutz und Nutzung“ zurückziehen.",
        cta_1_legacy: "Zum Profil",
        cta_1: "Zu den Einstellungen",
        cta_2: "Ignorieren"
      },
      contextualHelp: {
        title: "Was beim Start passiert"
      }
    },
    login: {
      expiration_info:
        "Aus Sicherheitsgründen musst du dich alle 30 Tage mit SPID oder CIE anmelden.",
      expiration_info_FL:
        "Aus Sicherheitsgründen musst du dich einmal im Jahr mit SPID oder CIE anmelden.",
      biometric_info:
        "Nach der ersten Anmeldung genügt dein Gesicht, dein Fingerabdruck oder der Entsperrcode."
    },
    settings: {
      informativeBanner: {
        content: "Suchst du das Profil? Es ist umgezogen und steht jetzt oben rechts!",
        action: "Zu den Einstellungen"
      }
    },
    navigation: {
      messages: "Nachrichten",
      profile: "Profil",
      accessibility: "Bereich {{section}}, Reiter {{order}} von 4",
      accessibilityWithBadge:
        "Bereich {{section}}, {{unread}} neue Einträge, Reiter {{order}} von 4",
      selected: "ausgewählt"
    },
    openMaps: {
      genericError: "Beim Öffnen der Karte ist ein Fehler aufgetreten",
      openAddressOnMap: "Adresse auf der Karte öffnen"
    },
    titleUpdateApp: "Aktualisiere Zelvo!",
    msgErrorUpdateApp: "Beim Öffnen des App-Stores ist ein Fehler aufgetreten",
    titleUpdateAppAlert: "Aktualisiere Zelvo, um fortzufahren",
    messageUpdateAppAlert:
      "Im {{storeName}} gibt es eine neue Version von Zelvo. Lade sie gleich herunter, um diese Funktion zu nutzen.",
    openStore: "{{storeName}} öffnen",
    btnUpdateApp: "App aktualisieren",
    systemsOff: {
      title: "Es gibt ein Problem mit unseren Systemen",
      closeApp: "Schließ die App und versuch es in ein paar Minuten noch einmal."
    },
    contextualHelp: {
      title: "Zelvo hilft dir",
      sendPersonalInfo: {
        title: "Neue Anfrage"
      }
    },
    bottomSheets: {
      ciePin: {
        title: "Wo finde ich meine PIN?",
        content:
          "Die PIN deiner CIE hat **8 Ziffern** und besteht aus zwei Teilen:\n\n- Die ersten 4 Ziffern hast du im Meldeamt bekommen, als du die Karte beantragt hast.\n- Die letzten 4 Ziffern hast du zusammen mit der Karte nach Hause bekommen.\n\nGib sie in dieser Reihenfolge hintereinander ein."
      }
    },
    unsupportedDevice: {
      warning: "Dein Gerät könnte bald nicht mehr mit Zelvo kompatibel sein.",
      title: "Dieses Gerät ist nicht mehr kompatibel mit Zelvo",
      subtitle:
        "Stell sicher, dass dein Betriebssystem auf die neueste Version aktualisiert ist. Wenn dies bereits der Fall ist, musst du dich von einem anderen Gerät aus anmelden, um Zelvo weiter nutzen zu können.",
      cta: {
        faq: "Warum?"
      }
    },
    whatsNew: {
      title: "Was ändert sich?"
    }
  };
