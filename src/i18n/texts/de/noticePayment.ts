/*
 * Supplies the German wording for paying a payment notice, as one nested constant with no logic of
 * its own. The groups cover entering or scanning a notice, its summary, the choice of payment
 * method and provider, confirmation, and the result or error. Screens' texts are reached by key
 * path, so the nesting and key names are the contract, while the German values can be reworded
 * freely. The Italian texts provide the type that this object is checked against. Both imports are
 * type-only and vanish when compiled, so loading the German texts does not pull in the Italian
 * ones through this module.
 */
import type { PartlyTranslated } from "@/i18n/keys";
import type { noticePayment as italian } from "@/i18n/texts/it/noticePayment";

export const noticePayment: PartlyTranslated<typeof italian> = {
  payment: {
    barcodes: {
      choice: {
        title: "Wir haben mehrere Codes erkannt. Welchen möchtest du verwenden?"
      }
    },
    manual: {
      noticeNumber: {
        title: "Gib den Mitteilungscode ein",
        subtitle: "Er hat 18 Ziffern und steht neben dem QR-Code.",
        placeholder: "Mitteilungscode"
      },
      fiscalCode: {
        title: "Gib die Steuernummer der Gläubigerkörperschaft ein",
        subtitle: "Sie hat 11 Ziffern und steht neben dem QR-Code.",
        placeholder: "Steuernummer der Körperschaft"
      }
    },
    abortDialog: {
      title: "Möchtest du den Vorgang abbrechen?",
      confirm: "Ja, abbrechen",
      cancel: "Nein, zurück"
    },
    methodSelection: {
      header: "Wähle eine Zahlungsmethode",
      yourMethods: "Gespeichert",
      otherMethods: "Alle Zahlungsmethoden",
      alert: {
        body: "Wegen des hohen Betrags sind einige Zahlungsmethoden nicht verfügbar.",
        cta: "Alles klar!"
      }
    },
    psp: {
      title: "Wähle, wer die Zahlung abwickelt",
      description: "Jeder Anbieter verlangt eine Gebühr.",
      taxDescription: "Die Liste zeigt alle passenden Anbieter,",
      taxDescriptionBold: "auch wenn du dort kein Konto hast.",
      defaultName: "Anbieter",
      pspTitle: "Anbieter",
      pspSortButton: "Sortieren",
      featuredReason: "Weil du dort schon ein Konto hast",
      continueButton: "Weiter",
      sortBottomSheet: {
        default: "Standard",
        amount: "Nach Betrag",
        name: "Nach Namen"
      }
    },
    failure: {
      PAYMENT_UNAVAILABLE: {
        title: "Es gibt ein technisches Problem mit dieser Zahlungsmitteilung"
      },
      PAYMENT_DATA_ERROR: {
        title: "Die Daten der Zahlungsmitteilung stimmen nicht"
      },
      DOMAIN_UNKNOWN: {
        title: "Die Körperschaft kann gerade nicht antworten",
        subtitle:
          "Versuch es später noch einmal. Besteht das Problem weiter, kontaktiere den Support."
      },
      PAYMENT_ONGOING: {
        title: "Es läuft schon eine Zahlung. Versuch es später noch einmal.",
        subtitle: "Besteht das Problem weiter, kannst du uns eine Anfrage schicken.",
        atBank: {
          title: "Du hast diese Zahlung schon begonnen",
          subtitle:
            "Hast du sie noch nicht bestätigt? Dann kannst du das auf der Seite der Bank tun: Du zahlst nicht zweimal."
        }
      },
      PAYMENT_EXPIRED: {
        title: "Die Zahlungsmitteilung ist abgelaufen und kann nicht mehr bezahlt werden",
        subtitle: "Mehr dazu sagt dir die Körperschaft."
      },
      PAYMENT_CANCELED: {
        title: "Die Körperschaft hat diese Zahlungsmitteilung widerrufen",
        subtitle: "Mehr dazu sagt dir die Körperschaft."
      },
      PAYMENT_DUPLICATED: {
        title: "Diese Zahlungsmitteilung ist schon bezahlt!"
      },
      GENERIC_ERROR: {
        title: "Es ist ein unerwarteter Fehler aufgetreten",
        subtitle: "Versuch es noch einmal oder kontaktiere den Support."
      },
      PAYMENT_UNKNOWN: {
        title: "Wir finden die Zahlungsmitteilung nicht",
        subtitle:
          "Vielleicht ist sie schon bezahlt. Wenn du Hilfe brauchst, wende dich an die Körperschaft, die sie ausgestellt hat."
      }
    },
    outcome: {
      SUCCESS: {
        title: "Du hast {{amount}} bezahlt",
        button: "OK, schließen",
        banner: {
          title: "Suchst du die Quittung?",
          content: "Sobald sie fertig ist, findest du sie im Bereich Zahlungen.",
          action: "Zu den Zahlungen"
        }
      },
      GENERIC_ERROR: {
        title: "Es ist ein unerwarteter Fehler aufgetreten",
        subtitle: "Es wurde nichts abgebucht."
      },
      AUTH_ERROR: {
        title: "Autorisierung verweigert",
        subtitle:
          "Es wurde nichts abgebucht.\nPrüfe, ob du alle Schritte deiner Bank richtig befolgt hast."
      },
      INVALID_DATA: {
        title: "Die Daten der Zahlungsmethode stimmen nicht",
        subtitle:
          "Wenn du mit einer Debit- oder Kreditkarte bezahlt hast, gib die Daten genau so ein, wie sie auf der Vorderseite stehen."
      },
      TIMEOUT: {
        title: "Die Sitzung ist abgelaufen",
        subtitle:
          "Es wurde nichts abgebucht.\nZu deiner Sicherheit hast du nur eine begrenzte Zeit, um den Vorgang abzuschließen."
      },
      CIRCUIT_ERROR: {
        title: "Das Kartennetz wird nicht unterstützt"
      },
      MISSING_FIELDS: {
        title: "Für die Zahlung fehlen noch Daten"
      },
      INVALID_CARD: {
        title: "Die Zahlungsmethode ist abgelaufen oder nicht mehr gültig",
        subtitle: "Mehr dazu sagt dir deine Bank."
      },
      CANCELED_BY_USER: {
        title: "Der Vorgang wurde abgebrochen",
        subtitle:
          "Wenn du die Zahlungsmitteilung bezahlen möchtest, warte ein paar Minuten, bevor du es noch einmal versuchst."
      },
      EXCESSIVE_AMOUNT: {
        title: "Autorisierung verweigert",
        subtitle:
          "Es wurde nichts abgebucht.\nWahrscheinlich hast du das Ausgabenlimit deiner Bank überschritten."
      },
      INVALID_METHOD: {
        title: "Die Zahlungsmethode wird nicht unterstützt"
      },
      WAITING_CONFIRMATION_EMAIL: {
        title: "Warte auf die Bestätigung der Zahlung",
        subtitle:
          "Die Zahlung ist noch nicht abgeschlossen. Das Ergebnis schicken wir dir in Kürze an {{email}}. Das kann bis zu 15 Minuten dauern.",
        defaultSubtitle:
          "Die Zahlung ist noch nicht abgeschlossen. Das Ergebnis schicken wir dir in Kürze per E-Mail. Das kann bis zu 15 Minuten dauern."
      },
      METHOD_NOT_ENABLED: {
        title: "Aktiviere die Zahlungsmethode für Zahlungen in der App",
        subtitle:
          "Bevor du es noch einmal versuchst, wähle die Zahlungsmethode in deiner Brieftasche und aktiviere „Zahlungen in der App“."
      }
    },
    support: {
      button: "Support kontaktieren",
      supportTitle: "Support kontaktieren",
      phone: "{{phoneNumber}} anrufen",
      chat: "Im Chat um Hilfe bitten",
      additionalDataTitle: "Weitere Daten",
      copyAll: "Alle kopieren",
      errorCode: "Fehlercode",
      noticeNumber: "Mitteilungscode",
      entityCode: "Steuernummer der Körperschaft"
    }
  },
  ConfirmPayment: {
    header: "Zusammenfassung",
    total: "Gesamt",
    paymentInformations: "Angaben zur Zahlung",
    payWith: "Bezahlen mit",
    transactionCosts: "Gebühr",
    edit: "Ändern",
    providedBy: "Abgewickelt von",
    pay: "Zahle",
    cancelPayment: "Abbrechen",
    fee: "Gebühr",
    identificationMessage: "Bestätige den Vorgang mit deinem Entsperrcode",
    transactionSuccess: "Zahlung erfolgreich!",
    transactionFailure:
      "Die Zahlung hat nicht geklappt. Versuch es in ein paar Minuten noch einmal.",
    transactionTimeout:
      "Wir kennen das Ergebnis der Zahlung noch nicht. Warte ein paar Minuten, bevor du es noch einmal versuchst.",
    uncertainCosts:
      "Die Gebühr könnte sich noch ändern. Versuch es in ein paar Sekunden noch einmal oder wähle eine andere Zahlungsmethode.",
    confirmCancelTitle: "Möchtest du die Zahlung abbrechen?",
    confirmCancelPayment: "Ja, abbrechen",
    confirmContinuePayment: "Nein, weiter",
    cancelPaymentSuccess:
      "Die Zahlung wurde abgebrochen. In ein paar Minuten kannst du es noch einmal versuchen.",
    leftPaymentCanceled:
      "Die beim letzten Mal begonnene Zahlung wurde abgebrochen. In ein paar Minuten kannst du es noch einmal versuchen.",
    accessibility: {
      edit: "zum Ändern auswählen",
      transactionCosts: "Gebühr {{cost}}, Anbieter {{psp}}"
    }
  },
  payWith: {
    noWallets: {
      title: "Du hast noch keine Zahlungsmethode",
      text: "Füge eine Zahlungsmethode hinzu, um mit der Zahlung fortzufahren"
    },
    header: "Wähle die Zahlungsmethode",
    title: "Bezahlen mit",
    text: "Wähle eine gespeicherte Zahlungsmethode aus deiner Brieftasche oder füge eine neue hinzu.",
    fetchPspFailure: "Es gibt gerade ein Problem. Versuch es noch einmal.",
    noPspsAvailable: "Diese Zahlungsmethode kann nicht verwendet werden",
    contextualHelpTitle: "Wie du die Zahlungsmethode wählst",
    pickPaymentMethod: {
      title: "Womit möchtest du bezahlen?",
      description: "{{firstElement}} · {{secondElement}}",
      disabled: {
        title: "Deaktivierte Zahlungsmethoden"
      },
      notAvailable: {
        title: "Hier nicht möglich",
        arriving: {
          bottomSheetTitle: "Warum kann ich diese Zahlungsmethode noch nicht verwenden?",
          bottomSheetDescription:
            "Bald kannst du damit in der App bezahlen. Wähle bis dahin eine andere Zahlungsmethode oder füge eine neue hinzu."
        },
        unaccepted: {
          bottomSheetTitle: "Warum kann ich mit dieser Karte nicht bezahlen?",
          bottomSheetDescription:
            "Das Kartennetz dieser Karte funktioniert in Geschäften, aber nicht für Online-Zahlungen. Wenn du mit der Karte auch online einkaufen kannst, füge sie als Debit- oder Kreditkarte zur Brieftasche hinzu."
        },
        payment_disabled: {
          bottomSheetTitle: "Warum kann ich mit dieser Zahlungsmethode nicht bezahlen?",
          bottomSheetDescription:
            "Vielleicht sind „Zahlungen in der App“ deaktiviert. So aktivierst du sie:\n1. Geh zur Brieftasche\n2. Wähle die Zahlungsmethode\n3. Aktiviere „Zahlungen in der App“"
        }
      }
    }
  },
  pickPsp: {
    headerTitle: "Anbieter wählen",
    title: "Mit welchem Anbieter möchtest du bezahlen?",
    info: "Jeder Anbieter (PSP) verlangt eine eigene Gebühr, die zum Betrag der Zahlungsmitteilung dazukommt.",
    info2: "Wähle den, der dir am liebsten ist,",
    info2Bold: "auch wenn du dort kein Konto hast.",
    provider: "Anbieter",
    maxFee: "Gebühr",
    loadingPsps: "Die Anbieter werden geladen\u00a0…",
    onUpdateWalletPspFailure: "Das hat nicht geklappt. Versuch es noch einmal.",
    contextualHelpTitle: "Wie du den Anbieter wählst"
  },
  whyAFee: {
    title: "Warum gibt es eine Gebühr?"
  },
  firstTransactionSummary: {
    loading: "Die Angaben werden geladen",
    title: "Daten der Zahlungsmitteilung",
    amount: "Betrag",
    total: "Bezahlter Gesamtbetrag",
    expireDate: "Fälligkeit",
    dueDate: "Fällig am",
    tranche: "Rate",
    info: "Informationen",
    tel: "Telefon",
    email: "E-Mail",
    PEC: "PEC",
    recipient: "Gläubigerkörperschaft",
    object: "Zahlungsgrund",
    date: "Datum und Uhrzeit",
    iuv: "IUV",
    entityCode: "Steuernummer der Körperschaft",
    updatedAmount: "Aktualisierter Betrag",
    fee: "Gebühr",
    idTransaction: "Transaktions-ID",
    amountInfo: {
      title: "Siehst du einen anderen Betrag?",
      message:
        "Der Betrag kann anders sein als auf der gedruckten Zahlungsmitteilung, weil Tallix ihn laufend aktualisiert. Er kann sich zum Beispiel durch Zustellungskosten oder eine verspätete Zahlung ändern. Wenn du unsicher bist, frag die Körperschaft, die dir die Zahlungsmitteilung geschickt hat.",
      cta: "Alles klar"
    },
    contextualHelpTitle: "Was du vor dem Bezahlen prüfen solltest",
    errorDetails: {
      title: "Details zum Fehler",
      errorCode: "Fehlercode",
      messageId: "Nachrichten-ID",
      copyToClipboard: "Daten für den Support kopieren"
    }
  },
  insertManually: {
    header: "Gib die Daten ein",
    title: "Was möchtest du bezahlen?",
    info: "Gib die Daten genau so ein, wie sie auf der Zahlungsmitteilung stehen.",
    link: "Wo finde ich die Daten?",
    noticeCode: "Mitteilungscode",
    entityCode: "Steuernummer der Gläubigerkörperschaft",
    amount: "Betrag",
    proceed: "Weiter",
    contextualHelpTitle: "Welche Daten du eingibst"
  },
  QRtoPay: {
    chooser: "Wie möchtest du die Zahlungsmitteilung eingeben?",
    wrongQrCode: "Dieser QR-Code gehört zu keiner Tallix-Zahlungsmitteilung",
    byCameraTitle: "QR-Code scannen",
    cameraUsageInfo: "Scanne den QR-Code auf der Zahlungsmitteilung",
    setManually: "Daten von Hand eingeben",
    enroll_cta: "Kamera aktivieren",
    readStorageDisclosure: {
      title: "Zugriff auf deine Fotos",
      message: "Um den QR-Code aus einem Bild zu lesen, braucht Zelvo Zugriff auf deine Fotos."
    },
    settingsAlert: {
      title: "Der Zugriff auf die Fotos ist anscheinend nicht erlaubt",
      message:
        "Zelvo braucht Zugriff auf die Galerie, um Boni und Zertifikate zu speichern und Screenshots oder Zahlungsmitteilungen hochzuladen",
      buttonText: {
        settings: "Zugriff erlauben",
        cancel: "Abbrechen"
      }
    },
    contextualHelpTitle: "Wie du eine Zahlungsmitteilung bezahlst"
  },
  errors: {
    TECHNICAL: "Es gibt ein technisches Problem mit dieser Zahlungsmitteilung",
    DATA: "Die Daten der Zahlungsmitteilung stimmen nicht",
    EC: "Die Körperschaft kann gerade nicht antworten",
    ONGOING: "Die Zahlung läuft schon. Versuch es in ein paar Minuten noch einmal.",
    ONGOING_SUBTITLE: "Wenn es zu lange dauert, melde es uns!",
    REVOKED: "Die Körperschaft hat diese Zahlungsmitteilung widerrufen",
    EXPIRED: "Die Zahlungsmitteilung ist abgelaufen und kann nicht mehr bezahlt werden",
    GENERIC_ERROR: "Es ist ein unerwarteter Fehler aufgetreten",
    GENERIC_ERROR_SUBTITLE: "Versuch es noch einmal oder kontaktiere den Support.",
    DUPLICATED: "Diese Zahlungsmitteilung ist schon bezahlt!",
    NOT_FOUND: "Wir finden die Zahlungsmitteilung nicht",
    NOT_FOUND_SUBTITLE:
      "Vielleicht ist sie schon bezahlt.\nWenn du Hilfe brauchst, wende dich an die Körperschaft, die sie ausgestellt hat.",
    INVALID_AMOUNT:
      "Der Betrag der Zahlungsmitteilung stimmt nicht. Wenn du die Daten von Hand eingegeben hast, prüfe sie und versuch es noch einmal.",
    PAYMENT_EXPIRED:
      "Diese Zahlungsmitteilung ist abgelaufen und kann deshalb nicht mehr bezahlt werden.",
    PAYMENT_UNAVAILABLE:
      "Diese Zahlungsmitteilung kann gerade nicht bezahlt werden. Versuch es später noch einmal.",
    PAYMENT_UNKNOWN:
      "Die ausstellende Körperschaft kennt diese Zahlungsmitteilung nicht. Deshalb kannst du sie nicht bezahlen.",
    DOMAIN_UNKNOWN:
      "Diese Zahlungsmitteilung stammt von einer Körperschaft, die bei Tallix nicht akkreditiert ist. Deshalb kannst du sie nicht bezahlen.",
    MISSING_PAYMENT_ID:
      "Die Körperschaft, die diese Zahlungsmitteilung ausgestellt hat, kann die Zahlung gerade nicht bearbeiten. Versuch es noch einmal!",
    PAYMENT_ONGOING_NOCANCEL:
      "Für diese Zahlungsmitteilung läuft schon eine Zahlung. Versuch es in 30 Minuten noch einmal.",
    PAYMENT_ONGOING_NOCANCEL_TIMEOUT:
      "Hast du schon 30 Minuten gewartet und die Zahlung ist noch immer blockiert? Dann schick uns mit der Schaltfläche hier unten eine Anfrage.",
    PAYMENT_ONGOING_CANCELLED:
      "Dein voriger Zahlungsversuch wird gerade annulliert. In {{remainingMinutes}} Minuten kannst du die Zahlungsmitteilung wieder bezahlen.",
    PAYMENT_ONGOING_CANCELLED_TIMEOUT:
      "Diese Zahlung wird schon seit mehr als 15 Minuten annulliert und ist noch immer blockiert. Schick uns mit der Schaltfläche hier unten eine Anfrage.",
    contactECsubtitle: "Mehr dazu sagt dir die Körperschaft.",
    assistanceLabel: "Wenn du Hilfe brauchst, gib diesen Code an:",
    sendReport: "Anfrage senden",
    loadingData: "Beim Laden ist ein Fehler aufgetreten. Versuch es noch einmal."
  },
  errorTransaction: {
    submitBugText: "Besteht das Problem weiter? Melde es uns über das „?“ oben rechts. Danke!"
  },
  outcomeMessage: {
    cta: {
      close: "Schließen",
      learnMore: "Mehr erfahren",
      visualizeCard: "Karte ansehen"
    },
    fallback: {
      title: "Es ist ein unerwarteter Fehler aufgetreten",
      description: "Besteht das Problem weiter, kontaktiere den Support."
    },
    code1: {
      title: "Es ist ein unerwarteter Fehler aufgetreten",
      description: "Besteht das Problem weiter, kontaktiere den Support."
    },
    code2: {
      title: "Autorisierung verweigert",
      description:
        "Deine Bank hat den Vorgang nicht autorisiert. Prüfe, ob du alle Codes richtig eingegeben hast, die deine Bank verlangt."
    },
    code3: {
      title: "Die Daten der Karte stimmen nicht",
      description:
        "Lösche die Karte aus deiner Brieftasche und füge sie noch einmal hinzu. Gib die Daten genau so ein, wie sie auf der Karte stehen."
    },
    code4: {
      title: "Schau in dein Postfach",
      description:
        "Wir konnten das Ergebnis der Zahlung nicht prüfen. Wenn sie geklappt hat, bekommst du in Kürze eine E-Mail mit der Quittung. Wenn keine E-Mail kommt, kontaktiere den Support."
    },
    code7: {
      title: "Es gibt ein Problem mit deiner Karte",
      description: "Es wurde nichts abgebucht. Mehr dazu sagt dir deine Bank."
    },
    code8: {
      title: "Der Vorgang wurde abgebrochen"
    },
    code10: {
      title: "Autorisierung verweigert",
      description:
        "Wahrscheinlich hast du das Limit deiner Zahlungsmethode überschritten. Frag deine Bank, bevor du es noch einmal versuchst."
    },
    code15: {
      title: "Aktiviere die Zahlungsmethode für Zahlungen in der App",
      description:
        "Bevor du es noch einmal versuchst, wähle die Zahlungsmethode in deiner Brieftasche und aktiviere „Zahlungen in der App“."
    },
    code18: {
      title: "Es ist ein unerwarteter Fehler aufgetreten",
      description: "Besteht das Problem weiter, kontaktiere den Support."
    },
    code19: {
      title: "Autorisierung verweigert",
      description:
        "Vielleicht hast du Tallix aus den automatischen Zahlungen von PayPal entfernt. Lösche das PayPal-Konto aus deiner Brieftasche, füge es neu hinzu und versuch die Zahlung noch einmal."
    },
    addCreditCard: {
      success: {
        title: "Deine Karte wurde hinzugefügt!"
      }
    },
    payment: {
      success: {
        title: "Danke, die Zahlung hat geklappt!",
        description1: "Wir haben eine Quittung geschickt an",
        description2: "Du findest sie auch in deiner Brieftasche."
      }
    }
  },
  walletCardTransaction: {
    contextualHelpTitle: "Die Transaktionen dieser Zahlungsmethode"
  },
  transactionHelpMessage: {
    text1: "Brauchst du Hilfe zu dieser Transaktion?",
    text2: "Wähle das „?“ oben rechts und schreib dem Support."
  }
};
