import type { PartlyTranslated, Translated } from "@/i18n/keys";
import type { general as italian } from "@/i18n/texts/it/general";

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
      notLoaded: "Das lässt sich gerade nicht laden.",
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
      accessibility: {
        minusSymbol: "minus",
        dateFormat: "DD MMMM YYYY",
        activityIndicator: {
          label: "Wird geladen"
        }
      },
      localization: {
        delimiterSeparator: ".",
        decimalSeparator: ","
      },
      date: {
        invalid: "Ungültiges Datum"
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
      buttons: {
        choose: "Auswählen"
      }
    },
    locales: {
      it: "Italienisch",
      en: "Englisch",
      de: "Deutsch"
    },
    permissionRationale: {
      storage: {
        title: "Zugriff auf die Galerie gewähren",
        message:
          "Du kannst Gutscheine und Zertifikate speichern und Screenshots und Zahlungsmitteilungen hochladen."
      },
      calendar: {
        title: "Zugriff auf den Kalender gewähren",
        message:
          "Du kannst Fälligkeiten in deinem Kalender eintragen und eine Benachrichtigung einstellen."
      }
    },
    permissionRequest: {
      gallery: {
        title: "Erlaube Zelvo den Zugriff auf deine Fotos",
        subtitle: "Dazu musst du die Rechte in den Einstellungen deines Geräts ändern.",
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
            "3": "Wähle “Fotos” und erlaube den Zugriff"
          }
        }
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
