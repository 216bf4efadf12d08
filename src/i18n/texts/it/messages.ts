/**
 * Holds the Italian wording for reading, archiving and searching messages, for their attachments
 * and PDF previews, and for notifications, email forwarding and reminders, as one constant tree of
 * nested objects whose leaves are plain strings. Nothing runs here: a caller walks a key path,
 * takes the string and fills in the double-brace placeholders. The first level groups texts by
 * feature, and deeper levels follow a screen, a dialog or an outcome such as success and failure.
 * Because the key path is the only contract with callers, wording can change freely, while
 * renaming or moving a key breaks whoever reads it.
 */
export const messages = {
  messages: {
    accessibility: {
      message: {
        read: "Messaggio",
        unread: "Messaggio non letto",
        archived: "Messaggio archiviato",
        description:
          "{{newMessage}} {{selected}}, ricevuto da {{organizationName}}, {{serviceName}}. {{subject}}. {{receivedAt}}. {{state}}",
        received_on: "ricevuto il",
        received_at: "ricevuto alle ore",
        selected: "selezionato"
      }
    },
    contextualHelpTitle: "Cosa trovi nei Messaggi",
    contextualHelpContent:
      "**Qui ricevi le comunicazioni che gli enti inviano proprio a te.**  \nNella lista “Ricevuti” trovi tutti i messaggi, dal più recente. Scorri verso il basso per controllare se ce ne sono di nuovi.  \n\nSe un messaggio ha una scadenza da ricordare, aprilo: puoi aggiungere un promemoria al calendario del telefono. Se contiene un avviso da pagare, puoi farlo subito.  \n\nPer tenere in ordine la lista, archivia i messaggi che non ti servono più: tieni premuto un messaggio, seleziona gli altri che vuoi spostare e scegli “Archivia”.  \n\nI messaggi archiviati non vengono cancellati: li trovi nella lista “Archiviati”. Per riportarli tra i “Ricevuti”, tienili premuti e scegli “Ripristina”.",
    contentTitle: "Messaggi",
    refresh: "Aggiorna",
    loading: "Caricamento dei messaggi...",
    yesterday: "ieri",
    loadingErrorTitle: "Non è stato possibile caricare i messaggi",
    unknownSender: "Mittente sconosciuto",
    noContent: "Questo messaggio non ha contenuto",
    counting: {
      one: "1 messaggio"
    },
    tab: {
      inbox: "Ricevuti",
      archive: "Archiviati"
    },
    errorLoading: {
      details: "Non siamo riusciti a caricare il messaggio. Riprova.",
      senderInfo: "Mittente sconosciuto",
      serviceInfo: "Servizio sconosciuto",
      departmentInfo: "Ufficio sconosciuto",
      noTitle: "Senza titolo"
    },
    cta: {
      archive: "Archivia",
      unarchive: "Ripristina",
      selectAll: "Seleziona tutti",
      deselectAll: "Deseleziona tutti",
      pay: "Paga € {{amount}}",
      onlyPay: "Paga",
      paid: "Pagato",
      seeNotice: "Vedi l’avviso",
      reminder: "Aggiungi un promemoria",
      reminderShort: "Promemoria",
      reminderCalendarSelect: "In quale calendario vuoi aggiungere il promemoria?",
      reminderTitle: "Promemoria per: {{title}}",
      reminderAlertTitle: "Esiste già un evento",
      reminderAlertDescription:
        "Nel calendario selezionato c’è già un evento per questo messaggio. Vuoi mantenere quello precedente o aggiungerne uno nuovo?",
      reminderAlertKeep: "Mantieni l'evento precedente",
      reminderAlertAdd: "Aggiungi un nuovo evento",
      reminderAddSuccess: "Promemoria aggiunto",
      reminderAddFailure: "Errore durante l'aggiunta del promemoria, riprova per piacere",
      reminderRemoveSuccess: "Promemoria rimosso",
      reminderRemoveFailure: "Non siamo riusciti a rimuovere il promemoria. Riprova.",
      preferenceCalendarSelect: "In quale calendario vuoi salvare i promemoria?",
      helper: "Ti serve aiuto?",
      reminderRemoveRequest: {
        title: "Vuoi davvero rimuovere il promemoria?",
        ok: "Rimuovi il promemoria",
        cancel: "Annulla l’operazione"
      },
      calendarPermDenied: {
        title: "Consenti l’accesso",
        description: "Non abbiamo accesso al tuo calendario. Abilita i permessi per continuare.",
        ok: "Consenti l’accesso",
        cancel: "Annulla"
      },
      errors: {
        noCalendar: "Non c’è un calendario in cui aggiungere il promemoria",
        noCalendarHint: "Creane uno nell’app Calendario del telefono, poi riprova.",
        fetchCalendars: "Errore durante il recupero dei calendari"
      }
    },
    badge: {
      expired: "Scaduto",
      paid: "Pagato"
    },
    archive: {
      emptyMessage: {
        title: "Il tuo archivio è vuoto",
        subtitle:
          "Per spostare qui un messaggio, tienilo premuto nella lista dei ricevuti: puoi archiviarne più di uno alla volta. I messaggi archiviati restano sempre disponibili e li ritrovi anche con la ricerca."
      }
    },
    inbox: {
      emptyMessage: {
        title: "Non hai ancora ricevuto alcun messaggio",
        subtitle: "Quando un ente ti invierà una comunicazione la visualizzerai qui."
      }
    },
    operations: {
      archive: {
        success: "Messaggio archiviato",
        failure: "Non siamo riusciti ad archiviare il messaggio. Riprova."
      },
      generic: {
        failure: "L'operazione non è andata a buon fine",
        success: "Operazione riuscita!"
      },
      restore: {
        success: "Messaggio ripristinato",
        failure: "Non siamo riusciti a ripristinare il messaggio. Riprova."
      }
    },
    search: {
      emptyState: {
        title: "Inserisci almeno tre caratteri"
      },
      input: {
        cancel: "Annulla",
        clear: "Cancella",
        placeholderShort: "Inserisci il testo"
      },
      noResults: {
        title: "Nessun risultato trovato",
        subtitle: "Cerchiamo tra i titoli, i mittenti e i servizi dei messaggi.",
        older: "Per trovare messaggi più vecchi, scorri prima la lista “Ricevuti” o “Archiviati”."
      }
    }
  },
  messageDetails: {
    accessibilityAttachmentIcon: "Contiene allegati",
    contextualHelpTitle: "Hai bisogno di aiuto con questo messaggio?",
    contextualHelpContent:
      "Se non ti è chiaro il contenuto del messaggio, chiedi all’ente che te lo ha inviato: in fondo al messaggio, seleziona “Contatta il mittente”. Se invece è l’app a non funzionare, apri una richiesta all’assistenza di Zelvo.",
    headerTitle: "Messaggio",
    emptyMessage: "Questo messaggio non ha testo",
    loadingText: "Stiamo caricando il messaggio",
    pleaseWait: "Attendi qualche secondo",
    withdrawn: "Questo messaggio non è più disponibile",
    errorText: "Non siamo riusciti a caricare il messaggio",
    retryText: "Riprova",
    submitBugText:
      "Se il problema non si risolve segnalacelo con l'icona '?' in alto a destra, grazie!",
    addMemo: "Aggiungi un promemoria per il <b>{{date}}</b> [alle <b>{{hour}}</b>]",
    dateSending: "Data di invio",
    sender: "Mittente",
    service: "Servizio",
    question: "Hai domande su questo messaggio?",
    answer: "Contatta l’ente che te lo ha inviato e indica questo codice:",
    call: "Chiama",
    sendEmail: "Invia un’email",
    write: "Scrivi",
    id: "ID messaggio",
    remoteContentError: {
      title: "Non è stato possibile recuperare i dettagli del messaggio",
      body: "Abbiamo riscontrato un errore nelle informazioni fornite dall'Ente. Riprova tra qualche minuto. Se il problema persiste, contatta l’assistenza."
    },
    attachments: {
      loading: "Caricamento del documento...",
      badFormat: "Il formato dell'allegato non è supportato. Contatta l'ente mittente",
      corruptedFile: "L'allegato è danneggato e non può essere aperto. Contatta l'ente mittente",
      downloadFailed: "L'allegato non è al momento disponibile. Riprova o contatta l'ente mittente",
      showPreview: "Mostra l’anteprima",
      failing: {
        details: "Non sono riuscito a scaricare l’allegato. Riprova o apri una segnalazione"
      }
    },
    banner: {
      content1: "Questo è un",
      content2: "messaggio dinamico:",
      content3: "il suo contenuto può cambiare nel tempo per darti informazioni aggiornate.",
      action: "Scopri di più"
    },
    bottomSheet: {
      title: "Cos'è un messaggio dinamico?",
      body: "È un messaggio che l’ente può modificare dopo averlo inviato. In questo modo, le informazioni che leggi sono sempre aggiornate.\n\nL’ente può modificarlo solo in casi specifici: ad esempio, se un’informazione non è più attuale o se un allegato non è più valido. Le novità e gli aggiornamenti importanti ti arrivano con un nuovo messaggio.",
      bodyPt1: "È un messaggio che l’ente può modificare ",
      bodyPt2: "dopo averlo inviato",
      bodyPt3:
        ". In questo modo, le informazioni che leggi sono sempre aggiornate.\n\nL’ente può modificarlo solo ",
      bodyPt4: "in casi specifici",
      bodyPt5:
        ": ad esempio, se un’informazione non è più attuale o se un allegato non è più valido. Le novità e gli aggiornamenti importanti ti arrivano con un nuovo messaggio."
    },
    footer: {
      contacts: "Contatta il mittente",
      showMoreData: "Mostra altri dati"
    },
    showMoreDataBottomSheet: {
      title: "Dati identificativi",
      messageId: "ID messaggio",
      messageIdAccessibility: "ID messaggio, copia",
      tallixHeader: "Avviso Tallix",
      noticeCode: "Codice Avviso",
      noticeCodeAccessibility: "Codice avviso, copia",
      entityFiscalCode: "Codice Fiscale Ente",
      entityFiscalCodeAccessibility: "Codice fiscale ente, copia"
    },
    contactsBottomSheet: {
      title: "Assistenza",
      body: "Se non ti è chiaro il contenuto del messaggio, contatta l’ente che te lo ha inviato.",
      actions: {
        call: "Chiama",
        email: "Invia un’email"
      },
      notOpened: {
        call: "Puoi chiamare l’ente al numero: {{contact}}",
        email: "Puoi scrivere all’ente a: {{contact}}"
      }
    }
  },
  messagePDFPreview: {
    title: "Anteprima PDF",
    singleBtn: "Salva o condividi",
    singleBtnAccessibility: "Salva o condividi il documento",
    open: "Apri",
    save: "Salva",
    saveAccessibility: "Salva il documento",
    savedAtLocation: "Il documento {{name}} è stato salvato nella cartella Download.",
    share: "Condividi",
    shareAccessibility: "Condividi il documento",
    pdfAccessibility: "Anteprima del documento PDF",
    errors: {
      previewing: {
        title: "L’anteprima non è disponibile",
        body: "Per visualizzare il documento, scaricalo e aprilo con un’app di lettura PDF."
      },
      sharing: "Si è verificato un errore condividendo il documento.",
      opening:
        "Si è verificato un errore aprendo il documento. Potresti non avere installata l'applicazione per i PDF.",
      saving: "Si è verificato un errore salvando il documento."
    }
  },
  notifications: {
    profileBanner: {
      title: "Attiva le notifiche push per sapere quando ricevi un messaggio su Zelvo.",
      cta: "Attiva notifiche push"
    },
    installation: {
      errorTitle: "Notifiche push",
      errorMessage: "La registrazione verso il servizio di notifiche push ha generato un errore"
    },
    modal: {
      content:
        "Attiva le notifiche push per sapere subito quando ricevi un nuovo messaggio in app.",
      primaryButton: "Attiva notifiche push",
      secondaryButton: "Non ora",
      title: "Non perderti i messaggi importanti!"
    }
  },
  send_email_messages: {
    title: "Inoltro dei messaggi via email",
    subtitle: "Vuoi che Zelvo inoltri un’anteprima dei messaggi all’indirizzo",
    switch: {
      title: "Invia un’anteprima via email",
      subtitle:
        "Riceverai un'anteprima del messaggio al tuo indirizzo email, se il servizio lo consente."
    }
  },
  inbox: {
    enableButton: "Abilita Inbox",
    disableButton: "Disabilita Inbox",
    enableCallToActionDescription: "Abilita l'inbox per visualizzare i messaggi"
  },
  calendarEvents: {
    calendarSelect: "In quale calendario vuoi aggiungere l'evento?"
  },
  reminders: {
    emptyMonth: "Non ci sono scadenze in questo mese",
    loadMoreData: "Carica altre scadenze",
    noOtherDeadlines: "Non ci sono altre scadenze"
  }
} as const;
