/**
 * Holds the Italian texts for adding, showing and removing digital documents, with no wrapper key,
 * since the importing module supplies the name. Double-brace names are run-time slots, and the
 * asterisks, ###### headings and \n\n breaks are Markdown, so a heading needs its blank line to
 * stay separate from the paragraph. Some texts quote a button: the tos lines name "Continua" and
 * keyLost.body names "Riattiva", the wording of deactivated.action, so labels and sentences must
 * change together. In walletInstanceNotActive, body ends in a space because bodyBold completes the
 * sentence. Numbered steps are objects with string keys, not arrays.
 */
export const dorvan = {
  credentialName: {
    eid: "Identità Digitale",
    mdl: "Patente di guida",
    dc: "Carta Europea della Disabilità",
    ts: "Tessera Sanitaria - Tessera europea di assicurazione malattia"
  },
  ipzsPrivacy: {
    title: "I tuoi Documenti su Zelvo sono al sicuro",
    warning: "Premendo **Continua** dichiari di aver letto e compreso l’**Informativa Privacy**.",
    button: {
      label: "Continua"
    }
  },
  wallet: {
    active: "Attivo",
    inactive: "Non attivo"
  },
  card: {
    digital: "Versione digitale",
    status: {
      expired: "Non valida",
      expiring: "In scadenza",
      pending: "In lavorazione"
    }
  },
  generic: {
    error: {
      title: "C'è un problema sui nostri sistemi",
      body: "Riprova tra qualche minuto. Se si ripete, contatta l'assistenza."
    },
    alert: {
      title: "Vuoi interrompere l'operazione?",
      body: "Dovrai ripetere di nuovo tutti i passaggi",
      confirm: "Sì, interrompi",
      cancel: "No, riprendi"
    },
    dataSource: {
      multi: "Forniti da {{credentialSource}}",
      single: "Fornito da {{credentialSource}}"
    },
    placeholders: {
      claimNotAvailable: "Attributo non riconosciuto",
      claimLabelNotAvailable: "Nome dell’attributo non disponibile",
      organizationName: "Nome dell’ente non disponibile"
    }
  },
  verifiableCredentials: {
    claims: {
      uniqueId: "Identificativo unico",
      givenName: "Nome",
      familyName: "Cognome",
      taxIdCode: "Codice Fiscale",
      birthdate: "Data di nascita",
      placeOfBirth: "Luogo di nascita",
      expirationDate: "Data di scadenza",
      securityLevel: "Livello di sicurezza",
      info: "Informazioni",
      issuedByNew: "Emessa da",
      releasedBy: "Emissione versione digitale",
      attachments: "Allegati",
      authenticSource: "Origine dei dati",
      mdl: {
        category: "Patente {{category}}",
        issuedDate: "Valida dal",
        expirationDate: "Valida fino",
        restrictionConditions: "Codici"
      }
    }
  },
  discovery: {
    title: "La versione digitale dei tuoi documenti, su Zelvo",
    content:
      "###### I tuoi documenti, sempre con te\n\nPuoi aggiungere al Portafoglio la **versione digitale** dei tuoi documenti personali, come **Patente di guida** e **Tessera Sanitaria**.\n\n###### Cosa ti serve per iniziare\n\nTieni a portata di mano le tue credenziali **SPID** o **CIE**: ti serviranno per verificare la tua identità e attivare la funzionalità.",
    tos: "Premendo **Continua** dichiari di aver letto l’[informativa Privacy]({{privacyUrl}}) e i [Termini e Condizioni d’uso]({{tosUrl}}).",
    banner: {
      title: "Novità: Documenti su Zelvo",
      content:
        "Da oggi puoi aggiungere al Portafoglio di Zelvo la versione digitale dei tuoi documenti!",
      action: "Inizia"
    },
    upcomingWalletBanner: {
      title: "Novità in arrivo: i tuoi Documenti su Zelvo",
      content:
        "Presto potrai aggiungere anche tu le versioni digitali dei tuoi documenti personali, come Patente e Tessera Sanitaria, al tuo Portafoglio di Zelvo!",
      action: "Scopri di più"
    }
  },
  identification: {
    mode: {
      title: "Verfica la tua identità",
      description: "È un passaggio necessario per garantire la sicurezza dei tuoi dati.",
      header: "Scegli come identificarti",
      method: {
        spid: {
          title: "SPID",
          subtitle: "Usa credenziali e app (o SMS)"
        },
        ciePin: {
          title: "CIE + PIN",
          subtitle: "Usa Carta d’Identità Elettronica e PIN"
        },
        cieId: {
          title: "CieID",
          subtitle: "Usa credenziali e app CieID"
        }
      }
    },
    nfc: {
      title: "Attiva l'NFC per continuare",
      description:
        "Per consentire a Zelvo di leggere la tua CIE, attiva l'NFC dalle Impostazioni del tuo dispositivo.",
      header: "Come fare",
      primaryAction: "Apri impostazioni",
      secondaryAction: "Continua",
      steps: {
        "1": "Apri le Impostazioni del tuo dispositivo",
        "2": "Cerca la funzionalità NFC",
        "3": "Attiva la funzionalità",
        label: "Step {{value}}"
      }
    },
    notMatchingIdentityScreen: {
      title: "Tutti i documenti saranno rimossi da Zelvo",
      subtitle:
        "Se accedi con una nuova identità, i documenti già presenti nel Portafoglio saranno rimossi e Documenti su Zelvo disattivato.",
      action: "Continua con la nuova identità"
    },
    loading: {
      cieId: {
        title: "Connessione con la tua app CieID in corso...",
        subtitle: "Autorizza l'accesso nell'app CieID per continuare oppure annulla la connessione",
        cancel: "Annulla connessione"
      }
    }
  },
  issuance: {
    credentialAuth: {
      title: "{{credentialName}}: dati necessari",
      subtitle:
        "Saranno condivisi con **{{organization}}** per il rilascio della versione digitale del documento.",
      requiredClaims: "Dati richiesti",
      tos: "Premendo **Continua** dichiari di aver letto e compreso l’[Informativa Privacy]({{privacyUrl}}).",
      disclaimer: {
        "0": "I tuoi dati sono al sicuro e saranno trattati solo per le finalità descritte in informativa Privacy.",
        "1": "I dati saranno condivisi solo per il tempo necessario al rilascio della versione digitale del documento."
      }
    },
    eidPreview: {
      title: "Identità verificata",
      subtitle: "Stai attivando **Documenti su Zelvo** come:",
      actions: {
        primary: "Continua",
        secondary: "Annulla"
      }
    },
    credentialPreview: {
      loading: "Attendi ancora qualche secondo, senza uscire dall’app",
      title: "{{credential}}: ecco l'anteprima dei tuoi dati",
      bottomSheet: {
        about: {
          title: "Chi è?",
          subtitle:
            "È l’ente riconosciuto dallo Stato per fornire la versione digitale dei documenti.\n\nPer sapere come tratta i tuoi dati, leggi l’[Informativa Privacy]({{privacyUrl}})."
        },
        authSource: {
          title: "Chi è?",
          subtitle: "È l’ente che detiene i dati contenuti all’interno del tuo documento."
        }
      },
      actions: {
        primary: "Aggiungi al Portafoglio",
        secondary: "Annulla"
      }
    },
    eidResult: {
      success: {
        title: "È tutto pronto!",
        subtitle: "Ora puoi aggiungere il primo documento al Portafoglio di Zelvo.",
        toast: "Fatto!",
        actions: {
          continue: "Aggiungi primo documento",
          continueAlt: "Aggiungi documento",
          close: "Continua più tardi"
        }
      }
    },
    credentialResult: {
      toast: "Fatto!"
    },
    notMatchingIdentityError: {
      title: "Identità non riconosciuta",
      body: "Attiva Documenti su Zelvo con la stessa identità utilizzata per accedere all'app Zelvo. Verifica le credenziali di accesso e riprova.",
      primaryAction: "Riprova",
      secondaryAction: "Chiudi"
    },
    genericError: {
      title: "Si è verificato un errore imprevisto",
      body: "La tua richiesta verso l'ente che emette il documento non è andata a buon fine.",
      primaryAction: "Riprova",
      secondaryAction: "Chiudi"
    },
    notEntitledCredentialError: {
      title: "Non è possibile aggiungere il documento",
      body: "Assicurati di avere il documento fisico valido prima di richiedere la sua versione digitale.",
      primaryAction: "Ho capito"
    },
    asyncCredentialError: {
      title: "La Motorizzazione Civile ha preso in carico la tua richiesta",
      body: "Riceverai un messaggio in app per continuare appena La Motorizzazione Civile avrà elaborato la tua richiesta.",
      primaryAction: "Ho capito"
    },
    credentialAlreadyAdded: {
      title: "Hai già questo documento",
      body: "La versione digitale del documento è già presente nel tuo Portafoglio.",
      primaryAction: "Vai al documento"
    },
    walletInstanceNotActive: {
      title: "Attiva Documenti su Zelvo per continuare",
      body: "Per aggiungere i tuoi documenti al Portafoglio è necessario attivare ",
      bodyBold: "Documenti su Zelvo",
      primaryAction: "Inizia",
      secondaryAction: "Non ora"
    }
  },
  unsupportedDevice: {
    text: "Per usare Documenti su Zelvo serve un dispositivo con requisiti di sicurezza che il tuo non ha.",
    moreInfo: "Scopri di più",
    error: {
      title: "Il tuo dispositivo non supporta Documenti su Zelvo",
      body: "Il tuo dispositivo non ha i requisiti di sicurezza necessari per questa funzionalità.",
      primaryAction: "Chiudi",
      secondaryAction: "Scopri di più"
    }
  },
  presentation: {
    alerts: {
      mdl: {
        content:
          "Puoi usare la tua Patente su Zelvo solo in Italia per dimostrare di essere abilitato alla guida in caso di controlli delle Forze dell'ordine.",
        action: "Scopri di più"
      },
      ehc: {
        content:
          "Puoi usare la tua Tessera Sanitaria - Tessera europea di assicurazione malattia su Zelvo per accedere alle prestazioni fornite dal Servizio Sanitario Nazionale.",
        action: "Scopri di più"
      },
      expired: {
        content:
          "Il documento non è più valido. Se sei già in possesso del nuovo documento valido, puoi aggiornare la versione digitale nel Portafoglio",
        action: "Aggiorna il documento"
      },
      expiring: {
        content: "Mancano {{days}} giorni alla scadenza del documento."
      }
    },
    bottomSheets: {
      mdl: {
        title: "Patente su Zelvo",
        content:
          "###### Dove puoi usarla?\n\nPuoi usare la Patente su Zelvo **solo in Italia**, per dimostrare che sei in possesso dell’abilitazione alla guida in caso di controlli delle Forze dell’ordine.\n\nSe guidi all’estero, porta con te la **patente fisica**."
      },
      ehc: {
        title: "Tessera Sanitaria su Zelvo",
        content:
          "###### A cosa serve?\n\nPuoi usare la Tessera Sanitaria su Zelvo per accedere alle prestazioni fornite dal **Servizio Sanitario Nazionale**.\n\nQuando ti viene richiesta, aprila dal **Portafoglio** e mostrala dal tuo dispositivo."
      },
      eidInfo: {
        title: "Documenti su Zelvo:\nidentità verificata",
        contentTop:
          "Questi sono i dati con cui abbiamo **verificato la tua identità** per attivare Documenti su Zelvo.",
        contentBottom:
          "###### Non vuoi più usare Documenti su Zelvo?\n\nSe lo disattivi, eliminerai i documenti che hai aggiunto al Portafoglio; potrai riattivarlo in futuro.",
        triggerLabel: "Cos'è?",
        alert: {
          valid: "L'ultima verifica è del {{issuanceDate}}."
        }
      }
    },
    credentialDetails: {
      flipCardFront: "Mostra retro",
      flipCardBack: "Mostra fronte",
      personalDataTitle: "Dati personali",
      documentDataTitle: "Dati del documento",
      lastUpdated: "Ultimo aggiornamento: {{lastUpdateTime}}",
      hiddenClaim: "Nascosto",
      fiscalCode: "Il tuo Codice Fiscale",
      boolClaim: {
        true: "Sì",
        false: "No"
      },
      status: {
        valid: "Valida",
        expired: "Non valida",
        expiring: "In scadenza"
      },
      actions: {
        removeFromWallet: "Rimuovi dal Portafoglio",
        requestAssistance: "Qualcosa non torna?",
        showClaimValues: "Mostra gli attributi del documento",
        hideClaimValues: "Nascondi gli attributi del documento"
      },
      dialogs: {
        remove: {
          title: "Vuoi rimuovere il documento dal Portafoglio?",
          content: "Se cambi idea, potrai riaggiungerlo in seguito.",
          confirm: "Sì, rimuovi"
        }
      },
      toast: {
        removed: "Fatto!"
      }
    },
    ctas: {
      openPdf: "Mostra documento",
      shareButton: "Salva o condividi",
      fiscalCode: "Mostra il Codice Fiscale"
    },
    trustmark: {
      cta: "Mostra certificato di autenticità",
      title: "Certificato di autenticità",
      usageDescription:
        "Quando ti viene richiesto, mostra il QR Code per attestare l'autenticità del documento.",
      certifiedLabel: "Questo documento è certificato dall'ente emittente."
    }
  },
  walletRevocation: {
    cta: "Disattiva Documenti su Zelvo",
    confirmScreen: {
      title: "Vuoi davvero disattivare Documenti su Zelvo?",
      subtitle:
        "Eliminerai i documenti che hai aggiunto al Portafoglio.\nSe cambi idea, potrai riattivare Documenti su Zelvo in futuro.",
      action: "Conferma e continua"
    },
    loadingScreen: {
      title: "Stiamo disattivando Documenti su Zelvo...",
      subtitle: "Attendi qualche secondo"
    },
    failureScreen: {
      title: "Si è verificato un errore imprevisto",
      subtitle: "Non è stato possibile disattivare il servizio. Riprova."
    }
  },
  renewal: {
    title: "Verifica di nuovo la tua identità",
    body: "L'ultima verifica non vale più per aggiungere documenti. Identificati con SPID o CIE e continua con il tuo documento: quelli che hai già restano nel Portafoglio.",
    preview: "Userai ancora **Documenti su Zelvo** come:",
    expired:
      "L'ultima verifica è del {{issuanceDate}} e non vale più: dovrai ripeterla per aggiungere un documento.",
    failure: {
      title: "Non è stato possibile ripetere la verifica",
      body: "Controlla che la data e l'ora del telefono siano giuste, e riprova tra qualche minuto. Se si ripete, contatta l'assistenza."
    }
  },
  deactivated: {
    title: "Documenti su Zelvo è stato disattivato",
    body: "I documenti che avevi aggiunto non sono più nel Portafoglio. Puoi riattivarlo e aggiungerli di nuovo.",
    action: "Riattiva"
  },
  keyLost: {
    title: "Documenti su Zelvo va riattivato",
    body: "Il tuo dispositivo non ha più la chiave digitale che serve per aggiungere documenti. Quando premi “Riattiva”, quelli già presenti nel Portafoglio vengono rimossi: potrai aggiungerli di nuovo."
  },
  notStored: {
    title: "Non ancora salvato sul dispositivo",
    body: "Potrebbe mancare spazio. Liberane un po' e riprova: se prima chiudi l'app, dovrai ripetere tutti i passaggi."
  }
} as const;
