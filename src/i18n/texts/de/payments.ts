/*
 * Holds the German wording for paying: the payment flow and its receipts, saved cards, the bonus
 * card and the code scanner. The object is plain data with no logic, so a screen's text depends
 * only on which key it looks up and on the values put into the double-brace placeholders. The
 * Italian catalogue is imported for its type alone, which makes its key structure the reference
 * for this one, and the import is erased at compile time, so no Italian text is loaded from here.
 * The groups sit at the top level of the export, so no key path starts with the export's own name.
 */
import type { PartlyTranslated } from "@/i18n/keys";
import type { payments as italian } from "@/i18n/texts/it/payments";

/**
 * Placeholder names must survive translation unchanged: with amount set to 12,50 €, paidConfirm
 * reads "Du hast 12,50 € bezahlt". In abortWebView, confirm stops the payment and cancel carries
 * on with it, so swapping them reverses the user's choice. The texts totalFee and
 * termsAndConditions end in a colon because a second string completes them. German splits the verb
 * around the date, so bonusCard.expiring embeds endDate mid-sentence, while
 * cardComponent.expiresOn is a label that the date follows. The a11y tab texts spell out position
 * and total, as in "Hochladen, 2 von 3", so adding, removing or reordering a tab means editing all
 * three.
 */
export const payments: PartlyTranslated<typeof italian> = {
  payment: {
    errorDetails: "Details zum Fehler",
    currentPsp: "Derzeitiger Anbieter",
    noPsp: "Du hast noch keinen Anbieter (PSP) gewählt",
    changePsp: "Anbieter wechseln",
    IUV: "IUV",
    IUV_extended: "Einheitlicher Einzahlungscode (IUV)",
    notice: "Zahlungsmitteilung",
    noticeCode: "Mitteilungscode",
    recipientFiscalCode: "Steuernummer der Gläubigerkörperschaft",
    paidConfirm: "Du hast {{amount}} bezahlt",
    alertNoPaymentMethods: {
      title: "Füge eine Zahlungsmethode hinzu, um in der App zu bezahlen",
      message: "Sie wird in der Brieftasche gespeichert. So geht es beim nächsten Mal leichter.",
      buttons: {
        ok: "Weiter",
        ko: "Abbrechen"
      }
    },
    alertNoActivePaymentMethods: {
      title: "Aktiviere Zahlungen in der App, um diese Funktion zu nutzen",
      message:
        "Aktiviere mindestens eine Zahlungsmethode in deiner Brieftasche oder füge eine neue hinzu.",
      buttons: {
        ok: "Zur Brieftasche",
        ko: "Abbrechen"
      }
    },
    abortWebView: {
      title: "Möchtest du die laufende Zahlung abbrechen?",
      confirm: "Zahlung abbrechen",
      cancel: "Weiter bezahlen",
      success: "Die Zahlung wurde abgebrochen"
    },
    details: {
      state: {
        successful: "Abgeschlossen",
        incomplete: "Nicht beendet",
        failed: "Fehlgeschlagen"
      },
      info: {
        buttons: {
          copy: "Kopieren",
          help: "Support kontaktieren"
        },
        title: "Details zur Zahlung",
        enteCreditore: "Gläubigerkörperschaft",
        causaleVersamento: "Zahlungsgrund",
        dateAndTime: "Datum und Uhrzeit",
        outcomeCode: "Ergebniscode",
        onlyDate: "Datum",
        paymentAmount: "Betrag",
        transactionCosts: "Gebühr",
        transactionCode: "Transaktionscode",
        help: "Gab es ein Problem mit dieser Zahlung? Schreib dem Support: Wir helfen dir herauszufinden, was passiert ist."
      },
      list: {
        empty: {
          title: "Keine Zahlungsversuche",
          description:
            "Zelvo hat keine Zahlungsversuche gespeichert. Neue Versuche erscheinen hier."
        },
        title: "Zahlungsversuche",
        iuv: "IUV {{iuv}}"
      }
    },
    confirm: {
      totalAmount: "Zu zahlen",
      pay: "Zahle",
      payWith: "Bezahlen mit",
      fee: "Gebühr",
      feeAppliedBy: "Erhoben von",
      editButton: "Ändern",
      termsAndConditions:
        "Wenn du fortfährst, bestätigst du, Folgendes gelesen und verstanden zu haben:",
      termsAndConditionsLink: "Nutzungsbedingungen und Datenschutzerklärung"
    }
  },
  transaction: {
    details: {
      error: {
        title: "Wir konnten die Quittung nicht laden"
      },
      title: "Details zur Transaktion",
      totalAmount: "Gesamt",
      totalFee: "Im Gesamtbetrag enthalten:",
      totalFeePsp: "Gebühr von {{pspName}}.",
      totalFeeNoPsp: "Gebühr des Zahlungsdienstleisters (PSP).",
      info: {
        title: "Angaben zur Transaktion",
        pspName: "Zahlungsdienstleister (PSP)",
        dateAndHour: "Datum und Uhrzeit",
        transactionId: "Transaktions-ID",
        paymentMethod: "Zahlungsmethode",
        authCode: "Autorisierungscode",
        rrn: "RRN",
        executedBy: "Ausgeführt von",
        headedTo: "Inhaber der Zahlungsmethode",
        alert: {
          content: "Wenn du die Quittung brauchst, wende dich an die Gläubigerkörperschaft."
        }
      },
      operation: {
        amount: "Betrag",
        creditor: "Gläubigerkörperschaft",
        debtor: "Schuldner",
        iuv: "IUV",
        subject: "Zahlungsgrund",
        noticeCode: "Mitteilungscode",
        taxCode: "Steuernummer der Körperschaft"
      }
    }
  },
  saveCard: {
    saveCard: "Karte speichern",
    header: "Möchtest du diese Karte speichern?",
    favoriteTitle: "Bevorzugt verwenden",
    favoriteText: "Wenn du in der App bezahlst, schlägt dir Zelvo automatisch diese Karte vor"
  },
  cardComponent: {
    validUntil: "Gültig bis",
    expiresOn: "Läuft ab am",
    expiredCard: "Karte abgelaufen",
    actions: "Aktionen",
    setFavorite: "Bevorzugt verwenden",
    unsetFavorite: "Nicht mehr bevorzugen",
    deleteTitle: "Möchtest du diese Karte löschen?",
    deleteMsg:
      "Du kannst dann in der App nicht mehr damit bezahlen. Wenn du es dir anders überlegst, kannst du sie wieder hinzufügen.",
    deleteLoading: "Die Zahlungsmethode wird entfernt",
    neverUsed: "Nie verwendet",
    lastUsage: "Zuletzt verwendet",
    detailsAndTransactions: "Details und Transaktionen",
    pick: "Diese Karte wählen",
    removeCta: "Zahlungsmethode entfernen"
  },
  bonusCard: {
    validUntil: "Gültig bis {{endDate}}",
    expiring: "Läuft am {{endDate}} ab",
    expired: "Am {{endDate}} abgelaufen",
    paused: "In Pause",
    removed: "Entfernt"
  },
  barcodeScan: {
    error: "Zelvo erkennt diesen Code nicht",
    tabs: {
      scan: "Scannen",
      upload: "Hochladen",
      input: "Eingeben",
      a11y: {
        scan: "Scannen, 1 von 3",
        upload: "Hochladen, 2 von 3",
        input: "Eingeben, 3 von 3"
      }
    },
    upload: {
      image: "Bild hochladen",
      file: "Datei hochladen"
    },
    manual: {
      authorize: "Transaktion autorisieren",
      notice: "Tallix-Mitteilung bezahlen"
    },
    permissions: {
      undefined: {
        title: "Wir brauchen deine Erlaubnis",
        label: "Erlaube den Zugriff, um QR-Codes mit der Kamera deines Geräts zu scannen.",
        action: "Zugriff erlauben"
      },
      denied: {
        title: "Du hast den Zugriff auf die Kamera nicht erlaubt",
        label: "Du kannst ihn in den Einstellungen deines Betriebssystems erlauben.",
        action: "Zu den Einstellungen"
      }
    },
    multipleResultsAlert: {
      title: "Du hast mehrere Codes gescannt",
      body: "Scanne immer nur einen Code",
      action: "Wiederholen"
    }
  }
};
