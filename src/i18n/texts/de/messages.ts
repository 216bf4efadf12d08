/*
 * Holds the German wording for the message list, a single message with its attachments, PDF
 * preview, reminders and related notices, as one constant object of static strings. Its declared
 * type is derived from the Italian counterpart, imported only as a type, so the comparison of keys
 * happens at compile time and adds no runtime dependency. Lookups depend on the key path, so
 * moving or renaming an entry breaks them even when the text is unchanged. Values that vary, such
 * as {{amount}} or {{contact}}, stay as named slots in the text until they are filled in for
 * display.
 */
import type { PartlyTranslated } from "@/i18n/keys";
import type { messages as italian } from "@/i18n/texts/it/messages";

export const messages: PartlyTranslated<typeof italian> = {
  messages: {
    accessibility: {
      message: {
        read: "Nachricht",
        unread: "Ungelesene Nachricht",
        archived: "Archivierte Nachricht",
        description:
          "{{newMessage}} {{selected}}, von {{organizationName}}, {{serviceName}}. {{subject}}. {{receivedAt}}. {{state}}",
        received_on: "erhalten am",
        received_at: "erhalten um"
      }
    },
    contextualHelpTitle: "Was du in den Nachrichten findest",
    contentTitle: "Nachrichten",
    refresh: "Aktualisieren",
    loading: "Nachrichten werden geladen\u00a0…",
    yesterday: "gestern",
    loadingErrorTitle: "Die Nachrichten konnten nicht geladen werden",
    unknownSender: "Unbekannter Absender",
    noContent: "Diese Nachricht hat keinen Inhalt",
    counting: {
      one: "1 Nachricht"
    },
    tab: {
      inbox: "Eingang",
      archive: "Archiv"
    },
    errorLoading: {
      details: "Wir konnten die Nachricht nicht laden. Versuch es noch einmal.",
      senderInfo: "Unbekannter Absender",
      serviceInfo: "Unbekannter Dienst",
      departmentInfo: "Unbekanntes Amt",
      noTitle: "Ohne Betreff"
    },
    cta: {
      archive: "Archivieren",
      unarchive: "Zurückholen",
      selectAll: "Alle auswählen",
      deselectAll: "Alle abwählen",
      pay: "{{amount}} € zahlen",
      onlyPay: "Zahlen",
      paid: "Bezahlt",
      seeNotice: "Mitteilung ansehen",
      reminder: "Erinnerung hinzufügen",
      reminderShort: "Erinnerung",
      reminderCalendarSelect: "In welchem Kalender soll dich Zelvo erinnern?",
      reminderTitle: "Erinnerung: {{title}}",
      reminderAlertTitle: "Es gibt schon einen Termin",
      reminderAlertDescription:
        "Im gewählten Kalender steht schon ein Termin für diese Nachricht. Möchtest du ihn behalten oder einen neuen hinzufügen?",
      reminderAlertKeep: "Termin behalten",
      reminderAlertAdd: "Neuen Termin hinzufügen",
      reminderAddSuccess: "Erinnerung hinzugefügt",
      reminderAddFailure:
        "Die Erinnerung konnte nicht hinzugefügt werden. Versuch es bitte noch einmal.",
      reminderRemoveSuccess: "Erinnerung entfernt",
      reminderRemoveFailure: "Wir konnten die Erinnerung nicht entfernen. Versuch es noch einmal.",
      preferenceCalendarSelect: "In welchem Kalender möchtest du Erinnerungen speichern?",
      helper: "Brauchst du Hilfe?",
      reminderRemoveRequest: {
        title: "Möchtest du die Erinnerung wirklich entfernen?",
        ok: "Erinnerung entfernen",
        cancel: "Abbrechen"
      },
      calendarPermDenied: {
        ok: "Zugriff erlauben",
        cancel: "Abbrechen"
      },
      errors: {
        noCalendar: "Es gibt keinen Kalender für die Erinnerung",
        noCalendarHint:
          "Lege in der Kalender-App deines Telefons einen an und versuche es dann noch einmal.",
        fetchCalendars: "Die Kalender konnten nicht geladen werden"
      }
    },
    badge: {
      expired: "Abgelaufen",
      paid: "Bezahlt"
    },
    archive: {
      emptyMessage: {
        title: "Dein Archiv ist leer",
        subtitle:
          "Um eine Nachricht hierher zu verschieben, halte sie im Eingang gedrückt. Du kannst auch mehrere auf einmal archivieren. Archivierte Nachrichten bleiben immer verfügbar, auch über die Suche."
      }
    },
    inbox: {
      emptyMessage: {
        title: "Du hast noch keine Nachrichten",
        subtitle: "Wenn dir eine Körperschaft schreibt, siehst du die Nachricht hier."
      }
    },
    operations: {
      archive: {
        success: "Nachricht archiviert",
        failure: "Wir konnten die Nachricht nicht archivieren. Versuch es noch einmal."
      },
      restore: {
        success: "Nachricht zurückgeholt",
        failure: "Wir konnten die Nachricht nicht zurückholen. Versuch es noch einmal."
      }
    },
    search: {
      emptyState: {
        title: "Gib mindestens drei Zeichen ein"
      },
      input: {
        cancel: "Abbrechen",
        clear: "Löschen",
        placeholderShort: "Text eingeben"
      },
      noResults: {
        title: "Nichts gefunden",
        subtitle: "Wir suchen in Titeln, Absendern und Diensten deiner Nachrichten.",
        older: "Um ältere Nachrichten zu finden, scrolle zuerst durch „Eingang“ oder „Archiv“."
      }
    }
  },
  messageDetails: {
    accessibilityAttachmentIcon: "Enthält Anhänge",
    contextualHelpTitle: "Brauchst du Hilfe zu dieser Nachricht?",
    headerTitle: "Nachricht",
    emptyMessage: "Diese Nachricht enthält keinen Text",
    loadingText: "Wir laden die Nachricht",
    withdrawn: "Diese Nachricht ist nicht mehr verfügbar",
    errorText: "Wir konnten die Nachricht nicht laden",
    retryText: "Wiederholen",
    submitBugText: "Besteht das Problem weiter? Melde es uns über das „?“ oben rechts. Danke!",
    dateSending: "Gesendet am",
    sender: "Absender",
    service: "Dienst",
    question: "Hast du Fragen zu dieser Nachricht?",
    answer: "Wende dich an die Körperschaft, die sie dir geschickt hat, und gib diesen Code an:",
    call: "Anrufen",
    sendEmail: "E-Mail senden",
    write: "Schreiben",
    id: "Nachrichten-ID",
    remoteContentError: {
      title: "Die Nachricht konnte nicht vollständig geladen werden",
      body: "Die Angaben der Körperschaft enthalten einen Fehler. Versuch es in ein paar Minuten noch einmal. Besteht das Problem weiter, kontaktiere den Support."
    },
    attachments: {
      loading: "Das Dokument wird geladen\u00a0…",
      badFormat:
        "Das Format des Anhangs wird nicht unterstützt. Wende dich an den Absender der Nachricht.",
      corruptedFile:
        "Der Anhang ist beschädigt und lässt sich nicht öffnen. Wende dich an den Absender der Nachricht.",
      downloadFailed:
        "Der Anhang ist gerade nicht verfügbar. Versuch es noch einmal oder wende dich an den Absender der Nachricht.",
      showPreview: "Vorschau anzeigen",
      failing: {
        details:
          "Der Anhang konnte nicht heruntergeladen werden. Versuch es noch einmal oder schick uns eine Anfrage."
      }
    },
    banner: {
      content1: "Das ist eine",
      content2: "dynamische Nachricht:",
      content3: "Ihr Inhalt kann sich ändern, damit du immer auf dem neuesten Stand bist.",
      action: "Mehr erfahren"
    },
    bottomSheet: {
      title: "Was ist eine dynamische Nachricht?",
      body: "Eine Nachricht, die die Körperschaft auch nach dem Senden noch ändern kann. So sind die Informationen, die du liest, immer aktuell.\n\nDie Körperschaft darf sie nur in bestimmten Fällen ändern: zum Beispiel, wenn eine Information nicht mehr stimmt oder ein Anhang nicht mehr gültig ist. Über Neuigkeiten und wichtige Änderungen informiert dich eine neue Nachricht."
    },
    footer: {
      contacts: "Absender kontaktieren",
      showMoreData: "Weitere Daten anzeigen"
    },
    showMoreDataBottomSheet: {
      title: "Kenndaten",
      messageId: "Nachrichten-ID",
      messageIdAccessibility: "Nachrichten-ID kopieren",
      tallixHeader: "Tallix-Zahlungsmitteilung",
      noticeCode: "Mitteilungscode",
      noticeCodeAccessibility: "Mitteilungscode kopieren",
      entityFiscalCode: "Steuernummer der Körperschaft",
      entityFiscalCodeAccessibility: "Steuernummer der Körperschaft kopieren"
    },
    contactsBottomSheet: {
      title: "Hilfe",
      body: "Ist dir etwas in der Nachricht nicht klar? Wende dich an die Körperschaft, die sie dir geschickt hat.",
      actions: {
        call: "Anrufen",
        email: "E-Mail senden"
      },
      notOpened: {
        call: "Du erreichst die Körperschaft unter: {{contact}}",
        email: "Du kannst der Körperschaft schreiben an: {{contact}}"
      }
    }
  },
  messagePDFPreview: {
    title: "PDF-Vorschau",
    singleBtn: "Speichern oder teilen",
    singleBtnAccessibility: "Dokument speichern oder teilen",
    open: "Öffnen",
    save: "Speichern",
    saveAccessibility: "Dokument speichern",
    savedAtLocation: "Das Dokument {{name}} ist im Ordner „Download“ gespeichert.",
    share: "Teilen",
    shareAccessibility: "Dokument teilen",
    pdfAccessibility: "Vorschau des PDF-Dokuments",
    errors: {
      previewing: {
        title: "Die Vorschau ist nicht verfügbar",
        body: "Lade das Dokument herunter und öffne es mit einer App für PDF-Dateien."
      },
      sharing: "Beim Teilen des Dokuments ist ein Fehler aufgetreten.",
      opening:
        "Beim Öffnen des Dokuments ist ein Fehler aufgetreten. Vielleicht fehlt dir eine App für PDF-Dateien.",
      saving: "Beim Speichern des Dokuments ist ein Fehler aufgetreten."
    }
  },
  notifications: {
    installation: {
      errorTitle: "Push-Benachrichtigungen",
      errorMessage: "Bei der Anmeldung für die Push-Benachrichtigungen ist ein Fehler aufgetreten"
    }
  },
  send_email_messages: {
    title: "E-Mail-Weiterleitung"
  },
  inbox: {
    enableButton: "Posteingang aktivieren",
    disableButton: "Posteingang deaktivieren",
    enableCallToActionDescription: "Aktiviere den Posteingang, um die Nachrichten zu sehen"
  },
  calendarEvents: {
    calendarSelect: "In welchen Kalender soll der Termin?"
  },
  reminders: {
    emptyMonth: "In diesem Monat gibt es keine Fälligkeiten",
    loadMoreData: "Weitere Fälligkeiten laden",
    noOtherDeadlines: "Es gibt keine weiteren Fälligkeiten"
  }
};
