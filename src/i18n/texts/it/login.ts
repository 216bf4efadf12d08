export const login = {
  authentication: {
    landing: {
      accessibility: {
        carousel: {
          label: "Presentazione di Zelvo",
          hint: "Carosello con una guida introduttiva alle funzionalità di Zelvo. Seleziona per conoscerne il contenuto."
        }
      },
      session_expired: {
        title: "La tua sessione è scaduta",
        body: "Per ragioni di sicurezza, ti chiediamo di entrare con SPID o CIE ogni {{days}} giorni o se esci dall’app."
      },
      cie_unsupported: {
        title: "Non puoi entrare con CIE",
        body: "Il dispositivo che stai usando non supporta l’accesso con la Carta di Identità Elettronica (CIE).",
        button: "Ho capito",
        nfc_problem: "Per leggere la CIE è necessario un dispositivo con chip NFC.",
        os_problem: "È richiesto un sistema operativo Android 6.0 o iOS 13 o superiori.",
        nfc_alert: "Il tuo dispositivo non ha l'NFC.",
        os_alert: "Il sistema operativo del dispositivo non è aggiornato."
      },
      cie_bottom_sheet: {
        title: "Come vuoi entrare?",
        module_cie_pin: {
          title: "Entra con CIE + PIN",
          subtitle: "Usa Carta di Identità Elettronica e PIN"
        },
        module_cie_id: {
          title: "Entra con CieID",
          subtitle: "Usa l’app CieID"
        },
        help_banner: {
          title: "Non sai cosa scegliere?",
          action: "Ti aiutiamo noi"
        }
      },
      contentTitleCie: "La Carta di Identità Elettronica",
      cie_information_request:
        "**La Carta di Identità Elettronica (CIE)** è il documento che ti identifica di persona e online: con la CIE entri in Zelvo e nei servizi delle Pubbliche Amministrazioni. Per usarla online ti serve il suo PIN di 8 cifre, che ricevi in due parti: le prime 4 quando richiedi la carta, le ultime 4 quando ti viene consegnata.\n\n## La carta è sicura\n\nI tuoi dati sono custoditi in un chip protetto e nessuno può usarli senza il PIN. Dopo 3 tentativi sbagliati, il PIN si blocca.\n\n## Come ottenerla\n\nPuoi chiedere la CIE al tuo Comune, alla scadenza della vecchia carta o se l’hai persa. Trovi tutte le informazioni sul [portale della Carta di Identità Elettronica](https://www.cartaidentita.interno.gov.it).",
      spid_or_cie: "SPID o CIE",
      request_cie: "Richiedi la CIE",
      request_spid: "Richiedi SPID",
      contextualHelpTitle: "Come registrarsi sull’app Zelvo",
      contextualHelpContent:
        "**Per entrare in Zelvo ti serve un’identità digitale: SPID oppure la Carta di Identità Elettronica (CIE).**  \nÈ un’autenticazione forte: garantisce che a entrare sia proprio tu.  \n\nSe hai SPID, scegli “Entra con SPID” e usa le credenziali del tuo fornitore di identità. Se hai la CIE, scegli “Entra con CIE” e tieni a portata di mano l’app CieID, oppure la carta e il suo PIN se Zelvo può leggerla sul tuo telefono.  \n\nNon hai ancora un’identità digitale? Puoi chiedere SPID a uno dei fornitori elencati sul [sito di SPID](https://www.spid.gov.it) e la CIE al tuo Comune.",
      loginSpid: "Entra con SPID",
      loginCie: "Entra con CIE",
      loginSpidCie: "Entra con SPID o CIE",
      infoSpidCie: "Cosa sono SPID e CIE?",
      loginSpidCieContent:
        "Per entrare in Zelvo usa la tua identità SPID o la tua Carta di Identità Elettronica (CIE).",
      privacyLink: "Privacy",
      nospid: "Non hai SPID?",
      "nospid-nocie": "Non hai né SPID né CIE?",
      "card1-title": "Tutti i messaggi in un solo posto",
      "card1-content": "Leggi le comunicazioni che ricevi dalle Pubbliche Amministrazioni",
      "card2-title": "Usa i metodi di pagamento che preferisci",
      "card2-content":
        "Puoi pagare un tributo o una multa dal tuo conto corrente o con le tue carte",
      "card3-title": "Paga velocemente un avviso cartaceo",
      "card3-content":
        "Puoi pagare un avviso anche inquadrando il codice QR che trovi sulla versione cartacea",
      "card5-title": "Ti diamo il benvenuto su Zelvo!",
      "card5-content": "Cosa puoi fare?",
      "card5-content-accessibility":
        "Se qualcosa non funziona, seleziona l’elemento precedente per aprire una chat con il team di Zelvo.",
      expiredCardTitle: "La verifica della CIE non è andata a buon fine",
      expiredCardHeaderTitle: "Carta scaduta o non valida",
      expiredCardContent:
        "La carta utilizzata potrebbe essere scaduta o non più valida. Prova ad usare SPID per entrare in app.",
      expiredCardHelp: "Come rinnovare la CIE"
    },
    wizards: {
      cie_id_wizard: {
        title: "Hai l’app CieID?",
        description:
          "Se hai l’app CieID sul tuo dispositivo, entra in Zelvo con le credenziali dell’app, oppure con il volto, l’impronta digitale o il codice dell’app CieID.",
        actions: {
          primary: {
            label: "Sì, entra con CieID"
          },
          secondary: {
            label: "Non ho CieID"
          }
        },
        link: "Cos’è CieID?"
      },
      cie_pin_wizard: {
        title: "Hai la Carta di Identità Elettronica e il PIN?",
        description:
          "Per entrare in Zelvo, inserisci il PIN di 8 cifre della tua CIE e poi appoggia la carta al telefono.",
        actions: {
          primary: {
            label: "Sì, entra con CIE + PIN"
          },
          secondary: {
            label: "Non ho CIE e PIN"
          }
        },
        bottom_sheet: {
          title: "Dove trovo il PIN della CIE?",
          content:
            "Il PIN della tua CIE ha **8 cifre**:\n\n- le prime 4 te le ha date l’ufficio anagrafe quando hai richiesto la carta;\n- le ultime 4 le hai ricevute a casa, insieme alla carta.\n\nInseriscile in quest’ordine, una dopo l’altra.",
          link: "Hai dimenticato il PIN?",
          cta: {
            label: "Dove trovo il PIN della CIE?"
          }
        }
      },
      spid_wizard: {
        title: "Hai SPID?",
        description:
          "Se hai SPID, entra in Zelvo inserendo le tue credenziali, usando il volto o l’impronta digitale, oppure tramite l’app del tuo fornitore SPID.",
        actions: {
          primary: {
            label: "Sì, entra con SPID"
          },
          secondary: {
            label: "Non ho SPID"
          }
        }
      },
      id_activation_wizard: {
        title: "Attiva la tua identità digitale!",
        description:
          "Per usare Zelvo devi avere un’identità digitale attiva: SPID o CIE (Carta di Identità Elettronica).",
        list_items: {
          title: "Come attivarla",
          request_cie: {
            label: "Richiedi la CIE"
          },
          activate_cie: {
            title: "Attiva le credenziali CIE"
          },
          activate_spid: {
            title: "Richiedi SPID"
          }
        },
        actions: {
          primary: {
            label: "Chiudi"
          }
        }
      }
    },
    auth_errors: {
      error_19: {
        title: "Hai effettuato troppi tentativi di accesso",
        subtitle:
          "Hai inserito troppe volte un nome utente o password non corretti. Verifica i dati di accesso e riprova fra qualche minuto, o contatta il tuo fornitore di identità SPID per modificare le tue credenziali."
      },
      error_20: {
        title: "Non è stato possibile accedere",
        subtitle:
          "Per motivi di sicurezza, devi utilizzare un’identità con un livello di sicurezza superiore. Per avere più informazioni, contatta il tuo fornitore di identità SPID."
      },
      error_21: {
        title: "È passato troppo tempo",
        subtitle: "È passato troppo tempo da quando hai iniziato l'accesso: riparti dall'inizio."
      },
      error_22: {
        title: "Non hai dato il consenso all’invio dei dati",
        subtitle: "Per accedere, è necessario acconsentire all’invio di alcuni dati."
      },
      error_23: {
        title: "Identità sospesa o revocata",
        subtitle:
          "La tua identità SPID risulta sospesa o revocata. Per maggiori informazioni, contatta il tuo fornitore di identità SPID."
      },
      error_25: {
        title: "Hai annullato l’accesso",
        subtitle: "Per entrare, riprova quando vuoi."
      },
      error_1001: {
        title: "Non hai l'età minima richiesta",
        subtitle: "Per accedere, devi avere almeno 18 anni"
      },
      generic: {
        title: "Non è stato possibile accedere",
        subtitle: "Si è verificato un problema durante l’accesso. Riprova tra qualche minuto."
      }
    },
    cie_id: {
      error_screen: {
        title: "Non riesci a entrare con CieID?",
        cie_pin_supported: {
          description:
            "Se hai a portata di mano la tua Carta di Identità Elettronica, usala per entrare in Zelvo.\n\nInserisci il PIN della CIE e avvicinala al dispositivo per permettere la lettura dei dati.",
          primary_action_label: "Entra con CIE + PIN"
        },
        cie_pin_not_supported: {
          description:
            "Se hai SPID, entra in Zelvo inserendo le tue credenziali. Puoi usare anche il volto, l’impronta digitale o il codice impostato per l’app del tuo fornitore SPID.",
          primary_action_label: "Entra con SPID"
        },
        secondary_action_label: "Chiudi"
      },
      cie_not_installed: {
        title: "Non riusciamo a trovare l'app CieID",
        description: "Per entrare, devi avere l’app installata sul tuo dispositivo.",
        primary_action_label: "Scarica CieID"
      }
    },
    cie: {
      genericTitle: "Entra con CIE",
      cie: "Carta di Identità Elettronica",
      noDataTitle: "Per usare Zelvo è necessario autorizzare l'invio dei dati",
      authToSendData:
        "Zelvo tratta i tuoi dati personali nel rispetto del **Regolamento generale sulla protezione dei dati** dell’Unione europea ([2016/679](https://eur-lex.europa.eu/legal-content/IT/TXT/?uri=CELEX:32016R0679)) e li usa solo per farti entrare nell’app.\n\nProva ad accedere di nuovo e, quando ti viene chiesto, autorizza l’invio dei dati.",
      nfc: {
        apduNotSupported:
          "Il sistema operativo non supporta la lettura della Carta di Identità Elettronica. Prova ad usare SPID per entrare in app.",
        retry: "Riprova",
        noNfcConnectionTitle: "L’NFC non è attivo",
        noNfcConnectionContent:
          "**Per leggere la tua CIE, il telefono ha bisogno dell’NFC.**  \nApri le Impostazioni del dispositivo, cerca “NFC” e attivalo. Poi torna su Zelvo e appoggia la carta sul retro del telefono.  \n\nSe non trovi la voce “NFC”, il tuo telefono potrebbe non averlo: in questo caso entra con SPID.",
        title: "Attiva l’NFC per continuare",
        subtitle:
          "Per consentire a Zelvo di leggere la tua CIE, attiva l’NFC dalle Impostazioni del tuo dispositivo.",
        listItemTitle: "Come fare:",
        action: "Apri Impostazioni",
        listItemLabel1: "Step 1",
        listItemValue1: "Apri “Impostazioni”",
        listItemLabel2: "Step 2",
        listItemValue2: "Cerca la funzionalità “NFC”",
        listItemLabel3: "Step 3",
        listItemValue3: "Attiva la funzionalità",
        activeNfcAlert: "Attiva l’NFC per permettere a Zelvo di leggere la tua CIE!",
        activeNFCAlertButton: "Attiva NFC"
      },
      pin: {
        accessibility: {
          placeholderLabel: "Cifra del PIN da inserire",
          label: "Campo di inserimento per pin della Carta di Identità elettronica",
          hint: "Inserire in questo campo il pin a 8 cifre della propria Carta di Identità Elettronica",
          deleteLabel: "Hai cancellato {{number}}"
        },
        pinCardTitle: "Inserisci il PIN della CIE",
        pinCardHeader: "PIN della CIE",
        pinCardContent:
          "È il codice di 8 cifre che hai ricevuto in due parti: le prime 4 quando hai richiesto la carta, le ultime 4 alla consegna.",
        incorrectCiePinTitle1: "Il PIN non è corretto",
        incorrectCiePinTitle2: "Hai inserito un PIN errato per 2 volte",
        lockedCiePinTitle: "Hai inserito un PIN errato per troppe volte",
        incorrectCiePinContent1: "Hai ancora 2 tentativi, controllalo e riprova.",
        incorrectCiePinContent2:
          "Al terzo tentativo errato, il PIN verrà bloccato. Per sbloccarlo e impostarne un nuovo, dovrai inserire il codice PUK nell’app CieID.",
        incorrectCiePinSecondaryActionLabel2: "Hai dimenticato il PIN?",
        lockedCiePinContent:
          "Il PIN della tua CIE è stato bloccato. Per sbloccarlo e impostarne un nuovo, dovrai inserire il codice PUK nell’app CieID.",
        lockedSecondaryActionLabel: "Hai dimenticato il PUK?",
        alert: "Attenzione: dopo 3 tentativi sbagliati il PIN si blocca.",
        subtitleHelp: "Inserisci tutte le 8 cifre del PIN.",
        subtitleCTA: "Dove lo trovo?",
        bottomSheetCTA: "Hai dimenticato il PIN?",
        contextualHelpTitle: "Dove trovo i codici PIN e PUK?",
        contextualHelpBody:
          "Il **PIN** della tua CIE ha 8 cifre, da inserire in quest’ordine:\n\n• le prime 4 te le ha date l’ufficio anagrafe, sulla ricevuta della richiesta;\n\n• le ultime 4 le hai ricevute a casa, nella lettera arrivata con la carta.\n\nNella stessa lettera e sulla ricevuta trovi anche il PUK, un altro codice di 8 cifre diviso in due parti: ti serve per sbloccare il PIN dopo 3 tentativi sbagliati.",
        contextualHelpCTA: "Recupera PIN e PUK"
      },
      pinTempLocked: {
        title: "Il PIN della CIE è temporaneamente bloccato"
      },
      card: {
        title: "Appoggia la CIE sul retro del dispositivo",
        titleiOS: "Appoggia la CIE sul dispositivo, in alto",
        layCardMessageHeader:
          "Se la lettura non parte, sposta la carta in punti diversi e attendi qualche secondo finché non senti una vibrazione.",
        layCardMessageHeaderiOS:
          "Se la carta non viene letta, spostala in punti diversi e attendi qualche secondo.",
        layCardMessageFooter:
          "Se non sai esattamente dove si trova il sensore NFC, sposta la carta in punti diversi e attendi qualche secondo finché non senti una vibrazione.",
        cieCardValid: "Lettura completata!",
        readerCardTitle: "Tienila ferma per qualche secondo",
        readerCardHeader: "Lettura della carta in corso",
        readerCardFooter: "Tieni ferma la carta in questa posizione ancora per qualche secondo",
        iosAlert: {
          readingInstructions:
            "Appoggia la tua carta d’identità elettronica nella parte alta del telefono.",
          moreTags: "Sono state individuate più carte. Per favore avvicina una carta alla volta.",
          readingInProgress: "LETTURA IN CORSO\nTieni ferma la carta per qualche secondo...",
          readingSuccess: "Lettura completata",
          invalidCard:
            "La carta utilizzata non sembra essere una Carta di Identità Elettronica (CIE).",
          tagLost: "Hai rimosso la carta troppo presto.",
          cardLocked: "Il PIN della CIE è stato bloccato",
          wrongPin1AttemptLeft: "Hai inserito un PIN errato per due volte",
          wrongPin2AttemptLeft: "Il PIN non è corretto",
          genericError: "Si è verificato un errore imprevisto. Riprova."
        },
        error: {
          readerCardLostTitle: "Hai rimosso la carta troppo presto",
          onTagLost: "Appoggia di nuovo la carta sul retro del dispositivo.",
          tryAgain:
            "Si è verificato un errore durante la verifica della tua carta. Probabilmente è un errore momentaneo, riprova per piacere!",
          generic:
            "Si è verificato un errore durante la verifica della tua carta. Se non riesci a risolvere il problema, segnalacelo con l’icona '?' in alto a destra. Grazie!",
          unknownCardTitle: "Questa carta non è una CIE",
          unknownCardContent:
            "La carta utilizzata non sembra essere una Carta di Identità Elettronica.",
          unknownCardHelpLink: "Come riconoscere la CIE",
          genericErrorTitle: "Non siamo riusciti a recuperare i dati dalla carta",
          genericErrorSubtitle:
            "Se riscontri più volte il problema, attendi qualche minuto e riprova."
        }
      }
    },
    spid: "SPID",
    spid_information_request: {
      headerTitle: "Richiedi SPID",
      contentTitle: "Come ottenere la tua identità SPID"
    },
    spid_information: {
      spid: "**SPID, il Sistema Pubblico di Identità Digitale,** ti permette di entrare con le stesse credenziali in Zelvo e nei servizi online delle Pubbliche Amministrazioni. Puoi saperne di più sul sito ufficiale: [approfondisci](https://www.spid.gov.it).\n\n## Come richiederlo\n\nScegli il fornitore di identità che preferisci e segui le sue istruzioni. Per completare la richiesta tieni a portata di mano un documento di identità valido, la tessera sanitaria, il tuo indirizzo email e il tuo numero di cellulare. Questi sono i fornitori tra cui puoi scegliere:",
      headerTitle: "Informazioni su SPID",
      contentTitle: "Cos’è SPID?",
      subtitle: "La tua identità digitale per i servizi pubblici online"
    },
    opt_in: {
      contextualHelpTitle: "Autenticazione",
      contextualHelpContent:
        "Qui trovi informazioni su come autenticarti su Zelvo e alcuni consigli di sicurezza.",
      news: "Novità",
      title: "Ora è più facile accedere!",
      identity_check:
        "Non dovrai più identificarti con SPID o CIE ogni 30 giorni, ma solo una volta all’anno o se esci dall’app",
      security_suggests: "Consigli di sicurezza",
      passcode:
        "Tutte le altre volte, ti basterà l’impronta digitale, il riconoscimento del volto o il codice di sblocco.",
      notification:
        "A ogni nuova autenticazione su Zelvo, ti invieremo un’email per avvisarti. Se non riconosci l’accesso, puoi bloccare l’app a distanza",
      button_accept_lv: "Continua con l’accesso rapido",
      button_decline_lv: "Entra con SPID o CIE ogni 30 giorni"
    },
    security_suggestions: {
      fingerprint:
        "Non condividere con nessuno il tuo codice di sblocco o il riconoscimento biometrico.",
      zelvo_logout: "Se perdi il tuo dispositivo, esci da Zelvo dal web.",
      zelvo_lock_access:
        "Se temi che qualcuno possa usare la tua identità SPID o CIE, autenticati dal web e blocca l’accesso all’app.",
      access_new_device:
        "Se entri in Zelvo dal dispositivo di un’altra persona, ricordati di uscire quando hai finito.",
      navigate_to_the_site: "Vai al sito"
    },
    idp_selection: {
      headerTitle: "Entra con SPID",
      contentTitle: "Scegli il tuo fornitore di identità",
      contextualHelpTitle: "Chi è il tuo fornitore di identità",
      contextualHelpContent:
        "**Il fornitore di identità è l’azienda che ti ha rilasciato le credenziali SPID.**  \nSelezionalo dall’elenco: si aprirà la sua pagina di accesso, dove inserire nome utente e password.  \n\nNon ricordi quale hai scelto? Cerca nella tua casella di posta l’email che hai ricevuto quando hai attivato SPID, oppure controlla se sul telefono hai l’app di uno dei fornitori in elenco."
    },
    idp_login: {
      headerTitle: "Accedi",
      contextualHelpTitle: "Qual è la tua password",
      contextualHelpContent:
        "**Usa il nome utente e la password della tua identità SPID.**  \nSono quelli che hai scelto quando hai attivato SPID con il tuo fornitore di identità: non sono le credenziali della tua email né il codice di sblocco di Zelvo.  \n\nDopo la password, il fornitore ti chiede una conferma: può essere un codice temporaneo che ricevi via SMS, oppure una notifica da approvare nella sua app.  \n\nInfine ti mostra quali dati verranno inviati a Zelvo: dai il consenso per completare l’accesso.  \n\nSe hai dimenticato il nome utente o la password, recuperali dalla pagina di accesso del tuo fornitore. Zelvo non conosce le tue credenziali e non può recuperarle per te.",
      contextualHelpTitle2: "Non riesci ad accedere?",
      openTicket: "Scrivi all’assistenza",
      recoverDescription:
        "Hai dimenticato la password? Recuperala sul sito del tuo fornitore di identità.",
      dualRecoverDescription:
        "Hai dimenticato il nome utente o la password? Recuperali sul sito del tuo fornitore di identità.",
      recoverUsername: "Recupera il nome utente",
      recoverPassword: "Recupera la password"
    },
    idp_login_success: {
      contentTitle: "Ciao {{name}}!"
    },
    errors: {
      notoken: "Non siamo riusciti a completare l’accesso. Prova a entrare di nuovo.",
      logout: "Non siamo riusciti a farti uscire. Riprova.",
      network: {
        title: "Problema di accesso",
        body: "Controlla la connessione a internet e riprova."
      },
      login: {
        title: "Non è stato possibile accedere"
      }
    },
    expiredSessionBanner: {
      title: "La tua sessione è scaduta. Entra di nuovo per continuare."
    },
    unlock: {
      title: "Sblocca l’accesso",
      subtitlel2: "Per poter usare l'app, devi prima sbloccare l'accesso a Zelvo.",
      subtitlel3:
        "Per poter accedere all’app con tutte le tue identità SPID o CIE, sblocca l’accesso.",
      learnmore: "Scopri di più",
      loginZelvo: "Non ora, entra su Zelvo"
    },
    unlockmodal: {
      title: "Cosa significa?",
      description1_1:
        "Se hai bloccato l’accesso a Zelvo per motivi di sicurezza, per rientrare nell’app devi prima sbloccarlo.",
      description1_2: "In alternativa, puoi entrare nell’app autenticandoti con il",
      description1_3: "massimo livello di sicurezza.",
      description1_4:
        "Questo tipo di autenticazione richiede nome utente, password e un dispositivo fisico, come la CIE.",
      title2: "Vuoi sbloccare l’accesso a Zelvo?",
      listitem1:
        "Assicurati di aver messo al sicuro la tua identità digitale, cambiando le credenziali di accesso con il tuo fornitore di identità.",
      listitem2_1: "Accedi a Zelvo dal web, con le tue credenziali SPID o CIE.",
      listitem2_2: "Vai al sito",
      listitem3_1: "Vai alla sezione",
      listitem3_2: "Sblocca l’accesso a Zelvo",
      listitem3_3: "e segui i passaggi indicati. Quando richiesto, inserisci il",
      listitem3_4: "codice di ripristino",
      listitem3_5: "per confermare l’operazione."
    }
  },
  cie: {
    title: "Carta di Identità Elettronica",
    layCardMessageHeader: "Appoggia la CIE sul retro del dispositivo.",
    layCardMessageFooter: "Tienila ferma finché la lettura non è completata.",
    booking_url: "https://www.prenotazionicie.interno.gov.it"
  },
  spid: {
    login: "Entra con SPID",
    loginButton: "Entra con SPID",
    selectIdp: "Scegli il tuo fornitore di identità",
    selectDemoIdp: "Scegli un fornitore di identità di prova",
    loginErrorAlert: {
      title: "Non è stato possibile accedere"
    },
    pending_login: {
      title: "Accesso in corso",
      details:
        "Se hai aperto la sessione nel browser, continua da lì. Altrimenti torna indietro e avvia un nuovo login!",
      resume: "Continua nel browser",
      button: "Torna alla lista"
    }
  },
  fastLogin: {
    loadingScreen: {
      title: "Ti stiamo autenticando"
    },
    userInteraction: {
      sessionExpired: {
        noPin: {
          title: "È passato troppo tempo!",
          subtitle:
            "Per motivi di sicurezza, devi identificarti di nuovo con SPID o CIE. Potrai poi riprendere la configurazione di Zelvo da dove l’avevi interrotta.",
          submitButtonTitle: "Continua"
        },
        continueNavigation: {
          title: "La tua sessione è scaduta",
          subtitle: "Accedi per continuare a usare l’app.",
          submitButtonTitle: "Accedi",
          cancelButtonTitle: "Non ora"
        },
        transientError: {
          title: "Non siamo riusciti ad autenticarti",
          subtitle: "Riprova ora o tra qualche minuto.",
          submitButtonTitle: "Riprova"
        }
      }
    },
    whatsNew: {
      title: "Entrare è più facile",
      subtitle:
        "Ti identifichi con SPID o CIE solo una volta all’anno. Tutte le altre volte ti basta il codice di sblocco, l’impronta digitale o il volto."
    }
  },
  identification: {
    instructions: {
      unlockCode: "codice di sblocco",
      unlockCodepPrefix: "inserisci il",
      fingerprint: "impronta",
      fingerprintPrefix: "usa l'",
      faceId: "volto",
      faceIdPrefix: "usa il",
      congiunction: "o"
    },
    title: "Ciao {{name}}!",
    titleProfileName: "Ciao {{profileName}}!",
    titleValidation: "Autorizza l'operazione",
    logout: "Esci",
    logoutProfileName: "Non sei {{profileName}}? Esci",
    logoutDescription: "Per entrare di nuovo in Zelvo dovrai usare SPID o CIE.",
    logoutDescriptionProfileName:
      "Uscirai dal profilo di {{profileName}}. Per entrare di nuovo in Zelvo dovrai usare SPID o CIE.",
    biometric: {
      fingerprintType: "Impronta digitale",
      title: "Identificazione Biometrica",
      renewal: {
        title: "Vuoi riattivare il riconoscimento biometrico?",
        message:
          "Le impronte o i volti registrati su questo dispositivo potrebbero essere cambiati. Riattivalo solo se sono tutti tuoi: chiunque vi sia registrato potrà entrare in Zelvo."
      },
      popup: {
        reason: "Conferma la tua identità per continuare",
        title: "Identificazione richiesta",
        sensorDescription: "Accedi velocemente"
      }
    },
    fail: {
      remainingAttempts: "Hai a disposizione ancora {{attempts}} tentativi",
      remainingAttemptSingle: "Hai a disposizone ancora {{attempts}} tentativo",
      tooManyAttempts: "Hai inserito troppe volte il codice sbagliato!",
      waitMessage: "Riprova tra:"
    },
    unlockCode: {
      accessibility: {
        unlockHint: {
          one: "Hai inserito {{count}} cifra su {{length}}",
          other: "Hai inserito {{count}} cifre su {{length}}"
        },
        fingerprint: "Autenticati con l'impronta digitale",
        faceId: "Autenticati con il riconoscimento facciale",
        delete: "Cancella l’ultima cifra"
      },
      reset: {
        button: "Hai dimenticato il",
        code: "codice di sblocco",
        button_short: "Modifica il codice di sblocco",
        subtitle: "Imposta un nuovo codice di 6 cifre."
      },
      confirmValid: "Il codice di sblocco è corretto"
    },
    forgetCode: {
      confirmTitle: "Hai dimenticato il codice di sblocco?",
      confirmMsg: "Per poter scegliere un nuovo codice di sblocco dovrai accedere nuovamente.",
      confirmMsgWithTask:
        "Per poter scegliere un nuovo codice di sblocco dovrai annullare l'operazione corrente e accedere nuovamente."
    }
  },
  biometric_recognition: {
    contextualHelpTitle: "Come funziona il riconoscimento biometrico",
    contextualHelpContent:
      "**Con il riconoscimento biometrico usi il volto o l’impronta digitale al posto del codice di sblocco.**  \nPuoi attivarlo o disattivarlo quando vuoi da questa schermata. Il codice di sblocco resta valido: ti servirà se il riconoscimento non riesce.  \n\nI dati del tuo volto e della tua impronta restano sul dispositivo: Zelvo non li riceve e non li conserva.",
    switchLabel: "Usa il riconoscimento biometrico",
    enroll_cta:
      "Per usare il riconoscimento biometrico, configuralo prima nelle impostazioni del dispositivo.",
    enroll_btnLabel: "Apri Impostazioni",
    needed_to_disable: "Conferma la tua identità per disattivare il riconoscimento biometrico"
  }
} as const;
