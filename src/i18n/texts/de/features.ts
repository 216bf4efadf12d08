/*
 * Collects the German wording of the larger app areas, among them messages, the COVID certificate,
 * legal notifications, document signing, the wallet and payments. Each area is a subtree whose
 * inner groups roughly follow a screen and its states, such as loading, valid, expired or failed.
 * Callers reach a text by its path and pass the values for its placeholders. The Italian object is
 * imported purely as a type, so the key structure is tied to it during compilation without loading
 * Italian text. The German root adds the dorvan texts beside these areas when it builds the
 * features key.
 */
import type { PartlyTranslated } from "@/i18n/keys";
import type { features as italian } from "@/i18n/texts/it/features";

/**
 * Several siblings look interchangeable but state different facts. Under
 * kesto.errors.sessionEnded, subTitle says it is not yet known whether the documents were signed,
 * while notSigned says that none were; swapping them would misinform the user about a signature.
 * The uppercase keys under korvel timeline status are identifiers and must not be translated, only
 * their values: VIEWED shows "Gelesen". Time texts already end in "Uhr", so {{time}} should be a
 * bare value: 14:30 gives "um 14:30 Uhr". In payments details, totalFeeUnknown needs {{pspName}},
 * and totalFeeUnknownPsp covers the case where no provider name can be given.
 */
export const features: PartlyTranslated<typeof italian> = {
  messages: {
    attachmentDownloadFeedback: "Wird heruntergeladen",
    attachments: "Anhänge",
    loading: {
      title: "Wir laden die Nachricht",
      subtitle: "Einen Moment bitte"
    },
    updateBottomSheet: {
      title: "Aktualisiere die App Zelvo",
      subtitle:
        "Für diese Funktion brauchst du Version {{value}} der App Zelvo. Aktualisiere die App, um fortzufahren."
    },
    badge: {
      dueDate: "Abgelaufen am {{date}} um {{time}} Uhr"
    },
    alert: {
      addReminder: "Erinnerung hinzufügen",
      removeReminder: "Erinnerung entfernen",
      content: "Fällig am {{date}} um {{time}} Uhr"
    },
    payments: {
      confirmEmail: {
        title: "Bestätige deine E-Mail-Adresse, um zu bezahlen",
        message:
          "Wir schicken dir dorthin das Ergebnis deiner Zahlungen. Wir schreiben dir sofort: Öffne die E-Mail und folge den Anweisungen.",
        button: "Adresse bestätigen"
      },
      title: "Tallix-Mitteilungen",
      noticeCode: "Mitteilungscode",
      pay: "Zahlen"
    }
  },
  euCovidCertificate: {
    save: {
      album: "Zelvo",
      noPermission:
        "Die App darf anscheinend keine Bilder speichern. Prüfe die Einstellungen deines Geräts.",
      ok: "Bild in der Galerie deines Geräts gespeichert",
      bottomSheet: {
        title: "Zertifikat speichern",
        subTitle:
          "So kannst du den QR-Code des Zertifikats zeigen, ohne die App Zelvo zu öffnen, auch ohne Internet.",
        saveAsImage: {
          title: "Als Bild in der Galerie speichern",
          subTitle: "Du findest den QR-Code in der Galerie deines Geräts"
        }
      }
    },
    listItem: {
      cta: "Zertifikat ansehen"
    },
    common: {
      title: "Grünes COVID-19-Zertifikat",
      subtitle: "Digitales COVID-Zertifikat der EU",
      learnMore: "Mehr erfahren",
      authorizationCode: "Autorisierungscode",
      messageIdentifier: "Nachrichten-ID"
    },
    loading: {
      title:
        "Wir laden die Daten deines Zertifikats von der staatlichen Plattform des Gesundheitsministeriums",
      subtitle: "Einen Moment bitte"
    },
    valid: {
      accessibility: {
        qrCode: "QR-Code",
        hint: "Zeigt den QR-Code auf dem ganzen Bildschirm"
      },
      markdownDetails: {
        headerTitle: "Details zum Zertifikat",
        save: "Details speichern"
      }
    },
    revoked: {
      title: "Dieses Zertifikat \nist nicht gültig"
    },
    expired: {
      title: "Dieses Zertifikat ist abgelaufen"
    },
    ko: {
      genericError: {
        title: "Die Daten deines Zertifikats konnten nicht geladen werden. Versuch es noch einmal.",
        subtitle: "Vielleicht geht es gleich wieder."
      },
      notFound: {
        title: "Das Zertifikat scheint nicht zu bestehen: Kontaktiere den Support",
        subtitle: "Diese Daten braucht der Support:",
        cta: "Support kontaktieren"
      },
      notOperational: {
        title: "Das Grüne COVID-19-Zertifikat ist derzeit nicht in Betrieb"
      },
      temporarilyNotAvailable: {
        title: "Der Dienst ist vorübergehend nicht verfügbar",
        subtitle: "Versuch es später noch einmal"
      },
      wrongFormat: {
        title: "Dieses Zertifikat lässt sich nicht laden: Kontaktiere den Support",
        subtitle: "Diese Daten braucht der Support:",
        cta: "Support kontaktieren"
      }
    }
  },
  korvel: {
    service: {
      activate: "Dienst aktivieren",
      deactivate: "Dienst deaktivieren",
      toast: {
        activated: "Danke, der Dienst ist aktiv!",
        error: "Bei deiner Anfrage ist ein Fehler aufgetreten"
      }
    },
    details: {
      title: "Zustellung",
      noticeCode: "Mitteilungscode",
      badge: {
        legalValue: "Rechtswirksam"
      },
      loadError: {
        title: "Da ist etwas schiefgelaufen",
        body: "Wir konnten die Zustellung nicht laden. Geh zurück und versuch es in ein paar Minuten noch einmal."
      },
      cancelledMessage: {
        body: "Der Absender hat diese Zustellung annulliert. Du kannst ihren Inhalt ignorieren.",
        unpaidPayments:
          "Hast du Fragen zu den Zahlungen in dieser Zustellung? Wende dich an die Körperschaft.",
        payments: "Bereits geleistete Zahlungen"
      },
      paymentSection: {
        title: "Tallix-Mitteilungen",
        morePayments: "Alle Mitteilungen ansehen",
        bottomSheetTitle: "Welche Zahlungsmitteilung möchtest du bezahlen?"
      },
      attachmentsSection: {
        title: "Anhänge"
      },
      f24Section: {
        title: "Vordrucke F24",
        description: "Du kannst auch mit dem Vordruck F24 bezahlen.",
        showAll: "Vordrucke F24 ansehen",
        bottomSheet: {
          title: "Beigelegte Vordrucke F24"
        }
      },
      infoSection: {
        title: "Informationen",
        iun: "IUN-Code",
        iunAccessibility: "IUN-Code kopieren",
        iunSectionTitle: "Die Zustellung"
      },
      timeline: {
        goToKorvel: "Zu Korvel",
        menuTitle: "Stand der Zustellung",
        newInfo:
          "Im Web findest du bei Korvel mehr Details, die Quittungen und die Bescheinigungen zur Zustellung.",
        title: "Stand der Zustellung",
        expand: "Frühere Schritte ansehen",
        info: "Alle Details zur Zustellung siehst du, wenn du dich bei Korvel anmeldest.",
        cta: "Zu Korvel",
        status: {
          ACCEPTED: "Hinterlegt",
          CANCELLED: "Annulliert",
          DELIVERED: "Zugestellt",
          DELIVERING: "In Zustellung",
          EFFECTIVE_DATE: "Abgeschlossen wegen Ablaufs der Hinterlegungsfrist",
          UNREACHABLE: "Empfänger nicht auffindbar",
          VIEWED: "Gelesen",
          PAID: "Bezahlt",
          REFUSED: "VERWEIGERT",
          IN_VALIDATION: "IN VALIDIERUNG"
        }
      }
    }
  },
  kesto: {
    confirmation: "Dokumente unterschreiben",
    confirmEmail: {
      title: "Bestätige deine E-Mail-Adresse, um zu unterschreiben",
      message:
        "Wir geben sie an den Anbieter der digitalen Signatur weiter. Wir schreiben dir sofort: Öffne die E-Mail und folge den Anweisungen."
    },
    errors: {
      sessionEnded: {
        title: "Deine Sitzung ist während der Unterschrift zu Ende gegangen",
        subTitle:
          "Wir wissen noch nicht, ob die Dokumente unterschrieben sind. Melde dich wieder an und öffne die Unterschriftsanfrage noch einmal: Dort siehst du es.",
        notSigned:
          "Du hast kein Dokument unterschrieben. Melde dich zum Unterschreiben wieder an und öffne die Unterschriftsanfrage noch einmal."
      },
      unconfirmed:
        "Wir wissen noch nicht, ob die Dokumente unterschrieben sind. Öffne die Unterschriftsanfrage noch einmal: Dort siehst du es.",
      renewed: {
        title: "Bestätige die Bedingungen noch einmal",
        subTitle:
          "Du hast nichts unterschrieben. Die Bedingungen des Signaturdienstes waren abgelaufen: Wir bereiten sie neu vor, danach kannst du unterschreiben."
      },
      replaced: {
        title: "Der Text zum Unterschreiben hat sich geändert",
        subTitle:
          "Du hast nichts unterschrieben. Lies vor dem Unterschreiben noch einmal, was sich geändert hat: {{titles}}.",
        conditions: "Bedingungen des Signaturdienstes"
      }
    },
    documentsBar: {
      titleLeft: "Dokument {{currentDoc}} von {{totalDocs}}",
      titleRight: "Seite {{currentPage}} von {{totalPages}}"
    },
    checkService: {
      error: "Die Nachrichten konnten nicht aktiviert werden. Versuch es noch einmal."
    },
    thankYouPage: {
      noMessages:
        "Du erhältst die unterschriebenen Dokumente nur, wenn der Dienst dir Nachrichten senden kann. Frage sonst bei der Körperschaft danach."
    }
  },
  wallet: {
    home: {
      emptyMessage:
        "Hier bewahrst du deine Zahlungsmethoden, Deviv Orovuro Zurezirav, Boni und Rabatte auf.",
      cta: "Zur Brieftasche hinzufügen",
      toast: {
        newMethod: "Hinzugefügt!"
      },
      paymentsBanner: {
        title: "Möchtest du eine Zahlungsmitteilung bezahlen?",
        action: "Zum Bereich Zahlungen",
        close: "Schließen"
      }
    },
    cards: {
      categories: {
        all: "Alle",
        bonus: "Boni",
        dod: "Deviv Orovuro Zurezirav",
        dorvan: "Dokumente",
        payment: "Zahlungsmethoden",
        other: "Anderes"
      }
    },
    onboarding: {
      title: "Was möchtest du zur Brieftasche hinzufügen?",
      options: {
        dod: "Deviv Orovuro Zurezirav",
        welfare: "Initiativen",
        payments: "Zahlungsmethoden"
      }
    }
  },
  payments: {
    title: "Zahlungen",
    cta: "Mitteilung bezahlen",
    remoteAlert: {
      cta: "Mehr erfahren"
    },
    methods: {
      title: "Zahlungsmethoden",
      button: "Hinzufügen",
      banner: {
        content:
          "Füge eine Zahlungsmethode zur Brieftasche hinzu, dann musst du die Daten nicht jedes Mal eingeben.",
        action: "Methode hinzufügen"
      },
      status: {
        expired: "Abgelaufen"
      }
    },
    transactions: {
      showLegacyTransactions: "Frühere anzeigen",
      multiplePayment: "Mehrfachzahlung",
      title: "Tallix-Quittungen",
      button: "Alle ansehen",
      legacy: {
        title: "Frühere Transaktionen",
        empty: {
          title: "Keine Quittungen gefunden",
          body: "Suchst du die Quittung einer Tallix-Zahlungsmitteilung, die du früher bezahlt hast? Wende dich an die Gläubigerkörperschaft."
        },
        banner: {
          content:
            "Wir erstellen gerade die Quittungen als PDF. Siehst du in dieser Liste etwas doppelt, ignoriere es einfach!",
          action: "Mehr erfahren"
        },
        bottomSheet: {
          title: "Wo finde ich die Quittung?"
        }
      },
      empty: {
        title: "Hier siehst du deine Tallix-Quittungen",
        content:
          "Bezahle eine Zahlungsmitteilung in der App oder überall dort, wo Tallix angeboten wird."
      },
      status: {
        failure: "FEHLER",
        success: ""
      },
      receipt: {
        title: "Tallix-Quittung",
        shareButton: "Speichern oder teilen",
        error: "Die Quittung konnte nicht geladen werden.",
        download: "Quittung holen"
      },
      details: {
        totalFeeUnknown:
          "Im Gesamtbetrag fehlt die Gebühr: Sie steht im Dokument, das du von {{pspName}} bekommen hast",
        totalFeeUnknownPsp:
          "Im Gesamtbetrag fehlt die Gebühr: Sie steht im Dokument, das du vom Zahlungsdienstleister (PSP) bekommen hast"
      }
    },
    details: {
      payPal: {
        banner: {
          title: "Möchtest du in 3 Raten zahlen?",
          content:
            "Nimm nicht diese Zahlungsmethode: Wähle beim Bezahlen einer Zahlungsmitteilung die Option, mit PayPal in 3 Raten zu zahlen."
        }
      },
      pspAlert: {
        description:
          "Für diese Zahlungsmethode ist die schnelle Zahlung mit dem Anbieter {{pspBusinessName}} aktiv.",
        action: "Was bedeutet das?",
        title: "Was bedeutet das?",
        explainationContent:
          "Beim Speichern dieser Zahlungsmethode hast du {{pspBusinessName}} erlaubt, deine schnellen Zahlungen mit PayPal abzuwickeln.\n\nMöchtest du einen anderen Anbieter? Füge die Zahlungsmethode neu hinzu und wähle den, der dir am liebsten ist.\n\nMöchtest du die Erlaubnis widerrufen? Entferne die Zahlungsmethode aus der Brieftasche.\n\nUm die Karte oder das Konto zu ändern, von dem PayPal die Zahlungen abbucht, öffne die App von PayPal."
      }
    },
    errors: {
      transactionCreationError: "Es gibt ein Problem mit den Zahlungssystemen.",
      amountChanged:
        "Der Betrag der Zahlungsmitteilung hat sich geändert: Prüfe ihn, bevor du zahlst."
    }
  }
};
