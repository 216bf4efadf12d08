/**
 * Supplies the Italian copy for first access and email confirmation as one nested constant whose
 * key paths act as lookup keys, so renaming a key breaks its readers. `as const` keeps each string
 * as a readonly literal type, at compile time only. Tokens such as {{email}} and {{pageName}} must
 * keep their spelling, because whoever fills them matches by name. Help texts use Markdown, where
 * two spaces before \n force a line break, while validate.content1 and content2 use HTML tags. The
 * six-digit code rules appear in both pin.errors.invalid and pin.policy, and the two contextual
 * helps differ only in “Profilo” versus “Impostazioni”, so edit such pairs together.
 */
export const onboarding = {
  onboarding: {
    contextualHelpTitle: "Come funziona il riconoscimento biometrico",
    legacyContextualHelpContent:
      "**Con il riconoscimento biometrico entri in Zelvo con il volto o l’impronta digitale, senza inserire il codice di sblocco.**  \nPer usarlo devi prima configurarlo nelle impostazioni di sistema del tuo dispositivo. Se il riconoscimento non riesce, puoi sempre inserire il codice di sblocco.  \n\nPuoi attivarlo o disattivarlo in ogni momento in Zelvo: vai nella sezione “Profilo” e scegli “Sicurezza”.",
    contextualHelpContent:
      "**Con il riconoscimento biometrico entri in Zelvo con il volto o l’impronta digitale, senza inserire il codice di sblocco.**  \nPer usarlo devi prima configurarlo nelle impostazioni di sistema del tuo dispositivo. Se il riconoscimento non riesce, puoi sempre inserire il codice di sblocco.  \n\nPuoi attivarlo o disattivarlo in ogni momento in Zelvo: vai nelle “Impostazioni” e scegli “Sicurezza”.",
    tos: {
      headerTitle: "Configura Zelvo",
      accept: "Accetta e continua",
      error: "Non siamo riusciti a caricare l’Informativa privacy e i Termini e condizioni",
      alert: {
        title: "Non vuoi accettare?",
        message: "Per usare Zelvo devi accettare i Termini e condizioni d’uso."
      }
    },
    unlockCode: {
      reset: "Reimposta il codice di sblocco",
      contextualHelpTitle: "Cos’è il codice di sblocco",
      contextualHelpContent:
        "**Il codice di sblocco protegge i tuoi dati: serve per entrare in Zelvo e per autorizzare i pagamenti e altre operazioni.**  \nLo scegli tu la prima volta che entri nell’app. Sceglilo difficile da indovinare e non condividerlo con nessuno.  \n\nSe lo dimentichi, seleziona “Hai dimenticato il codice di sblocco?” nella schermata in cui ti viene chiesto: dovrai entrare di nuovo con SPID o CIE e potrai sceglierne uno nuovo.  \n\nIl codice vale solo su questo dispositivo: se cambi telefono, te ne chiederemo un altro."
    },
    pin: {
      headerTitle: "Configura Zelvo",
      title: "Crea un codice di sblocco",
      subTitle:
        "È il codice a 6 cifre per accedere a Zelvo e autorizzare alcune operazioni in app.",
      pinLabel: "Codice di sblocco",
      pinConfirmationLabel: "Ripeti il codice di sblocco",
      errors: {
        invalid: {
          title: "Troppo facile!",
          description:
            "Il codice non può essere composto da un solo numero ripetuto (ad es. 000000) o da sei numeri consecutivi (ad es. 123456 o 654321).",
          cta: "Scegli un altro codice"
        },
        match: "I due codici non corrispondono. Riprova."
      },
      policy: {
        title: "Come scegliere il codice?",
        description:
          "È il codice a 6 cifre per accedere a Zelvo e autorizzare alcune operazioni in app.",
        bulletListTitle: "Scegli un codice difficile da indovinare e che non contenga:",
        firstItem: "un solo numero ripetuto (ad es. 000000)",
        secondItem: "sei numeri consecutivi (ad es. 123456 o 654321)"
      },
      success: {
        message: "Hai modificato il codice!"
      }
    },
    pinConfirmation: {
      title: "Conferma il codice di sblocco",
      errors: {
        match: {
          title: "Il codice inserito è diverso dal primo",
          cta: "Riprova"
        }
      }
    },
    alert: {
      title: "Vuoi davvero uscire da Zelvo?",
      description: "Dovrai fare nuovamente il login per continuare ad usare l'app"
    },
    exitAlert: {
      title: "Vuoi uscire da Zelvo?",
      description: "Dovrai entrare di nuovo con SPID o CIE per usare l’app."
    },
    biometric: {
      headerTitle: "Configura Zelvo",
      available: {
        title: "Attiva il riconoscimento biometrico",
        settings: "Puoi modificare la tua scelta in ogni momento da {{pageName}} > Sicurezza",
        body: {
          text: "Potrai usare il tuo volto o impronta digitale al posto del codice di sblocco. Ti permetterà di accedere all’app e autorizzare operazioni e pagamenti in modo più rapido e sicuro.",
          infoStart: "Potrai entrare in Zelvo con",
          biometricType: "il volto o l’impronta digitale",
          infoEnd: "al posto del codice di sblocco.",
          enrolledText: "Il riconoscimento biometrico è già configurato sul tuo dispositivo.",
          notEnrolled: {
            text: "Per farlo, devi prima configurarlo nelle impostazioni di sistema del tuo dispositivo.",
            label: "Come fare",
            step1: {
              label: "Step 1",
              value: "Vai nelle impostazioni del tuo dispositivo"
            },
            step2: {
              label: "Step 2",
              value: "Configura il volto o l’impronta digitale"
            },
            step3: {
              label: "Step 3",
              value: "Attivalo su Zelvo in {{pageName}} > Sicurezza"
            }
          }
        }
      },
      unavailable: {
        title: "Proteggi il tuo dispositivo",
        subtitle:
          "Zelvo ti invia comunicazioni che ti riguardano personalmente. Assicurati che solo tu possa accedere all’app impostando un codice o un segno per sbloccare il dispositivo.",
        body: {
          label: "Come fare",
          step1: {
            label: "Step 1",
            value: "Vai nelle impostazioni del tuo dispositivo"
          },
          step2: {
            label: "Step 2",
            value: "Imposta un codice o un segno per sbloccare il dispositivo"
          }
        }
      }
    },
    shareData: {
      title: "Configura Zelvo"
    },
    thankYouPage: {
      title: "Il tuo profilo su Zelvo è attivo!"
    },
    notifications: {
      badge: "Novità",
      headerTitle: "Configura Zelvo",
      continue: "Continua",
      preview: {
        accessibilityLabelPrefix: "Anteprima della notifica:",
        reminderOnPreviewOnTitle: "Hai un avviso in scadenza",
        reminderOnPreviewOnMessage: "Entra per pagare l’avviso emesso da ACI",
        reminderOffPreviewOnTitle: "Comune di Ipazia",
        reminderOffPreviewOnMessage: "Sono aperte le iscrizioni ai centri estivi",
        reminderOnPreviewOffTitle: "Hai un avviso che scade domani",
        reminderOnPreviewOffMessage: "Entra per pagarlo",
        reminderOffPreviewOffTitle: "Hai un nuovo messaggio",
        reminderOffPreviewOffMessage: "Apri l’app per leggere il contenuto"
      },
      contextualHelpTitle: "Cosa sono le notifiche push",
      contextualHelpContent:
        "Le **notifiche push** ti avvisano sul telefono quando ricevi un messaggio o si avvicina una scadenza."
    },
    infoConsent: {
      headerTitle: "Configura Zelvo",
      title: "Attiva le notifiche push per non perdere messaggi importanti!",
      subTitle:
        "Per farlo, devi modificare le preferenze nelle impostazioni di sistema del tuo dispositivo.",
      openSettings: "Apri Impostazioni",
      continue: "Continua senza notifiche",
      contextualHelpTitle: "Come attivare le notifiche push",
      contextualHelpContent:
        "Apri le **Impostazioni** del dispositivo, scegli Zelvo e consenti le notifiche.",
      instructions: {
        title: "Ecco come:",
        label: "Step",
        ios: {
          step1: 'Vai su "Impostazioni"',
          step2: 'Seleziona "Notifiche"',
          step3: 'Attiva "Consenti notifiche"'
        },
        android: {
          step1: 'Vai su "Impostazioni"',
          step2: 'Seleziona "Applicazioni"',
          step3: 'Seleziona "Zelvo"',
          step4: 'Seleziona "Notifiche"',
          step5: "Attiva le notifiche"
        }
      }
    }
  },
  email: {
    cduScreens: {
      validateMail: {
        title: "È questa la tua email?",
        subtitle: "Per continuare a usare l’app, devi confermare che la tua email è",
        editButton: "No, modifica",
        validateButton: "Sì, conferma",
        header: {
          title: "Conferma la tua email"
        },
        help: {
          body: "Per continuare a usare l’app, devi confermare il tuo indirizzo email."
        }
      },
      emailAlreadyTaken: {
        title: "Modifica la tua email",
        subtitleStart: "Il tuo indirizzo email",
        subtitleEnd:
          "è già in uso su Zelvo, devi inserirne uno diverso per continuare a usare l’app.",
        editButton: "Modifica email",
        header: {
          title: "Modifica la tua email"
        },
        help: {
          body: "Questo indirizzo email è già in uso su Zelvo. Inseriscine uno diverso per continuare a usare l’app."
        }
      }
    },
    read: {
      title: "La tua email",
      info: "A questo indirizzo ricevi le comunicazioni di Zelvo, come le ricevute di pagamento.",
      alert: "Non hai ancora confermato questo indirizzo.",
      help: "Puoi cambiare indirizzo quando vuoi: ti invieremo un’email per confermarlo."
    },
    insert: {
      header: "Indirizzo email",
      title: "Inserisci la tua email",
      subtitle:
        "La useremo per inviarti comunicazioni come ricevute di pagamento o messaggi di assistenza.",
      label: "Indirizzo email",
      alert: "Inserisci un indirizzo email valido",
      help: {
        title: "Email",
        content:
          "Inserisci un indirizzo **personale**, che usi solo tu: ti invieremo un’email per confermarlo."
      },
      alertTitle: "Questa email è già in uso",
      alertDescription: "Può succedere se condividi lo stesso indirizzo con un familiare",
      alertButton: "Usa un’altra email"
    },
    newinsert: {
      header: "Indirizzo email",
      title: "Qual è la tua email?",
      subtitle:
        "Servirà a inviarti comunicazioni come ricevute di pagamento o messaggi di assistenza.",
      label: "Indirizzo email personale",
      alert: {
        title: "{{email}} è già in uso, inseriscine un’altra.",
        description1: "Email già in uso",
        description2: "Inserisci un indirizzo diverso da quello attuale",
        description3: "Stai già usando questa email",
        invalidemail: "Inserisci un indirizzo email valido",
        modaltitle: "Questa email è già in uso",
        modaldescription:
          "Ogni persona deve avere un indirizzo diverso su Zelvo. Inseriscine uno che usi solo tu.",
        modalbutton: "Usa un’altra email"
      }
    },
    edit: {
      title: "Modifica la tua email",
      subtitle: "Ora stai usando",
      validated: "Email confermata",
      label: "Nuovo indirizzo email",
      cta: "Modifica email",
      upsert_ok: "Hai modificato la tua email",
      upsert_ko: "Errore nella richiesta di modifica email, riprovare"
    },
    validate: {
      title: "Conferma il tuo indirizzo email",
      header: "Controlla la tua casella di posta",
      content1:
        "Abbiamo inviato un’email a <b>{{email}}</b>.<br/>Aprila e seleziona il link che trovi all’interno per confermare che l’indirizzo è tuo. Se non la vedi, controlla anche nella posta indesiderata.",
      content2:
        "L’indirizzo <b>{{email}}</b> non è ancora confermato.<br/>Finché non lo confermi, non possiamo inviarti via email le comunicazioni di Zelvo, come le ricevute dei tuoi pagamenti. Se il link che hai ricevuto è scaduto, richiedi una nuova email. Se l’indirizzo è sbagliato, modificalo.",
      cta: "Invia di nuovo l’email",
      sent: "Email inviata",
      send_validation_ok:
        "Ti abbiamo inviato un’email: segui le istruzioni per confermare l’indirizzo.",
      send_validation_ko: "Non siamo riusciti a inviarti l’email. Riprova tra qualche minuto.",
      help: "Non hai ricevuto l’email? Controlla nella posta indesiderata o verifica che l’indirizzo sia corretto.",
      validation_ok: "Hai confermato il tuo indirizzo email",
      validated: "Indirizzo confermato",
      validated_ok: "Fatto! Il tuo indirizzo email è confermato."
    },
    newvalidate: {
      title: "Ti abbiamo inviato un’email",
      subtitle: "Per confermare il tuo indirizzo, segui le istruzioni che abbiamo inviato a",
      link: "Non è corretto?",
      countdowntext: "Richiedi una nuova email tra",
      buttonlabelsent: "Email inviata",
      buttonlabelsentagain: "Invia di nuovo l’email",
      toast: "Fatto! Controlla la tua casella di posta."
    },
    newvalidemail: {
      title: "Email confermata!",
      subtitle: "Riceverai le comunicazioni di Zelvo all’indirizzo"
    }
  }
} as const;
