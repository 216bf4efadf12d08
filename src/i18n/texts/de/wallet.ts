/*
 * Holds the German texts for the wallet: payment methods, transactions, adding or removing a
 * method, saving a card, and the outcomes and errors of those steps. The object is plain data with
 * no logic, so a text is reached purely by its key path, and values in double braces are filled in
 * by whoever looks the text up. The Italian object serves only as a type, which ties the key
 * structure here to that one at compile time without loading the Italian texts. Unlike the varek
 * texts, this object has no outer key of its own, so the module that gathers the texts must supply
 * one.
 */
import type { PartlyTranslated } from "@/i18n/keys";
import type { wallet as italian } from "@/i18n/texts/it/wallet";

export const wallet: PartlyTranslated<typeof italian> = {
  wallet: "Brieftasche",
  refreshWallet: "Brieftasche aktualisieren",
  featured: "Im Blickpunkt",
  contextualHelpTitle: "Wie Zahlungen funktionieren",
  creditcards: "Kreditkarten",
  paymentMethods: "Zahlungsmethoden",
  paymentMethod: "Zahlungsmethode",
  paymentMethodDesc: "Kredit-, Debit- oder Prepaidkarten, PayPal und andere",
  walletLoadMessage: "Die Brieftasche wird geladen\u00a0…",
  walletLoadFailure: "Wir konnten die Brieftasche nicht laden. Versuch es noch einmal.",
  transactionsLoadMessage: "Die Transaktionen werden geladen\u00a0…",
  transactionsLoadFailure: "Wir konnten die Transaktionen nicht laden. Versuch es noch einmal.",
  transactionsLoadMore: "Frühere laden",
  transacionsLoadingMore: "Frühere werden geladen\u00a0…",
  transactionsShow: "Transaktionen anzeigen",
  add: "Hinzufügen",
  transactionDetails: "Details zur Transaktion",
  transactionFullReason: "Vollständiger Zahlungsgrund",
  thanks: "Danke!",
  endPayment: "Zahlung abschließen",
  total: "Gesamt",
  amount: "Betrag",
  payAmount: "Zu zahlender Betrag",
  transactionFee: "Gebühr",
  why: "Warum?",
  paymentReason: "Zahlungsgrund",
  recipient: "Empfänger",
  date: "Datum",
  time: "Uhrzeit",
  psp: "Anbieter (PSP)",
  receipt: "Quittung",
  seeReceipt: "Quittung ansehen",
  transactions: "Transaktionen",
  transaction: "Transaktion",
  noTransactions: "Es gibt keine Transaktionen",
  noNewTransactions: "Es gibt keine neuen Transaktionen",
  noneTransactions: "Keine Transaktionen",
  noTransactionsInWalletHome: "Du hast noch keine Transaktionen.",
  noTransactionsInTransactionsScreen:
    "Mit dieser Zahlungsmethode hast du noch keine Transaktionen.",
  payNotice: "Mitteilung bezahlen",
  latestTransactions: "Deine letzten Transaktionen",
  creditDebitCards: "Kredit- und Debitkarten",
  addPaymentMethodTitle: "Methode hinzufügen",
  continue: "Zur Zahlung",
  backToPayments: "Zurück zu den Zahlungen",
  addCardTitle: "Daten der Karte",
  acceptedCards: "Akzeptierte Karten",
  openAcceptedCardsPageCTA: "Welche Karten werden akzeptiert?",
  chooseMethod: "Wähle eine Zahlungsmethode",
  methodDetails: {
    cobadgeTitle: "Debitkarte",
    cardGeneric: "Karte",
    a11y: {
      credit: {
        hpan: "{{circuit}} mit den letzten Ziffern {{spacedHpan}}",
        owner: "lautend auf {{fullOwnerName}}"
      },
      paypal: {
        owner: "Konto: {{email}}"
      },
      bpay: {
        phone: "Handynummer: {{phoneNumber}}",
        owner: "lautend auf: {{fullOwnerName}}"
      },
      bancomat: {
        bank: "PagoBANCOMAT-Karte {{bankName}}",
        owner: "lautend auf {{fullOwnerName}}"
      },
      cobadge: {
        bank: "Debitkarte {{bankName}}",
        owner: "lautend auf {{fullOwnerName}}"
      }
    },
    expired: "Die Zahlungsmethode ist abgelaufen. Du kannst in der App nicht mehr damit bezahlen.",
    isSupportedBanner: {
      title: "Möchtest du in der App bezahlen?",
      content: "Entdecke, welche Zahlungsmethoden du zur Brieftasche hinzufügen kannst.",
      cta: "Mehr erfahren"
    },
    error: {
      title: "Es ist ein Fehler aufgetreten",
      subtitle: "Versuch es noch einmal oder kontaktiere den Support",
      primaryButton: "Schließen",
      secondaryButton: "Wiederholen"
    }
  },
  favourite: {
    setFavoriteTitle: "Bevorzugt verwenden",
    setFavoriteSubtitle:
      "Wenn du in der App bezahlst, schlägt dir Zelvo automatisch diese Zahlungsmethode vor"
  },
  incoming: {
    title: "Demnächst",
    message: "In einer der nächsten Versionen von Zelvo gibt es auch diese Zahlungsmethode"
  },
  creditCard: {
    onboardingAttempts: {
      title: "Versuche beim Hinzufügen",
      emptyTitle: "Keine Versuche, eine Methode hinzuzufügen",
      emptyBody:
        "Zelvo hat keine Versuche gespeichert, eine Zahlungsmethode hinzuzufügen. Neue Versuche erscheinen hier.",
      lastAttemptsTitle: "Letzte Versuche",
      success: "Hinzugefügt",
      failure: "Fehlgeschlagen",
      dateTime: "Datum und Uhrzeit",
      detailTitle: "Details",
      help: "Gab es ein Problem beim Hinzufügen dieser Zahlungsmethode? Schreib uns, wenn du mehr wissen möchtest."
    },
    validUntil: "Gültig bis {{expDate}}"
  },
  searchAbi: {
    header: "{{methodName}} hinzufügen",
    bancomat: {
      title: "Such deine PagoBANCOMAT-Karten",
      description: {
        text1:
          "Wenn du PagoBANCOMAT zu deiner Brieftasche hinzufügst, kannst du an den Initiativen in Zelvo teilnehmen.\nWenn du fortfährst, akzeptierst du die ",
        text2: "Datenschutzerklärung.",
        text3:
          "Du kannst auch die Bank wählen, bei der du eine aktive PagoBANCOMAT-Karte hast. Such sie ",
        text4: "in der Liste der Banken"
      }
    },
    bpay: {
      title: "Bezahle in Zelvo mit BANCOMAT Pay",
      description: {
        text1:
          "Füge dein BANCOMAT-Pay-Konto hinzu, um Tallix-Zahlungsmitteilungen leichter zu bezahlen und an den Initiativen in Zelvo teilzunehmen.\nWenn du fortfährst, akzeptierst du die ",
        text2: "Datenschutzerklärung.",
        text3:
          "Wähle „Weiter“, um die Konten zu suchen, die auf dich lauten. Oder such die Bank, bei der du ein aktives BANCOMAT-Pay-Konto hast, ",
        text4: "in der Liste der Banken."
      }
    },
    cobadge: {
      title: "Such deine internationalen Karten",
      description: {
        text1:
          "Füge alle Karten von Maestro, Mastercard, V-Pay und Visa, die auf dich lauten, zu deiner Brieftasche hinzu: So kannst du an den Initiativen in Zelvo teilnehmen.",
        text3: "Mehr dazu steht in der ",
        text4: "Datenschutzerklärung."
      }
    },
    bankName: "Name der Bank",
    noName: "Name nicht verfügbar",
    loading: "Die Liste der Banken wird geladen\u00a0…"
  },
  accessibility: {
    sectionCardLabel: "Zahlungsmethoden aktualisieren",
    sectionCardHint: "Aktualisiert die Liste der Zahlungsmethoden",
    folded: {
      creditCard: "Karte {{brand}}, die Kartennummer endet mit {{blurredNumber}}",
      bancomat: "BANCOMAT {{bankName}}",
      coBadge: "Karte {{brand}}, {{bankName}}",
      bancomatPay: "BANCOMATPay {{bankName}}",
      cta: "Details der Zahlungsmethode ansehen",
      bankNotAvailable: "Name der Bank nicht verfügbar"
    },
    addElement: "Etwas zur Brieftasche hinzufügen",
    cardsPreview: "Vorschau deiner Karten",
    cardHolder: "Name auf der Karte"
  },
  onboarding: {
    generalError: "Es ist ein Fehler aufgetreten. Versuch es in ein paar Minuten noch einmal.",
    paymentMethodsList: {
      header: {
        title: "Zahlungsmethode hinzufügen",
        subtitle:
          "Sie wird gespeichert und du kannst damit in der App bezahlen oder an passenden Initiativen teilnehmen."
      }
    },
    bancomat: {
      headerTitle: "PagoBANCOMAT hinzufügen",
      koTimeout: {
        title: "Wir können deine Karten gerade nicht laden",
        body: "Versuch es noch einmal"
      },
      koNotFound: {
        title: "Wir haben keine PagoBANCOMAT-Karte gefunden",
        body: "Es gibt keine PagoBANCOMAT-Karte, die auf dich lautet. Mehr dazu sagt dir deine Bank."
      },
      add: {
        title: "PagoBANCOMAT-Karte",
        label: "PagoBANCOMAT-Karte {{current}} von {{length}}",
        screenTitle: "Möchtest du diese Karte hinzufügen?",
        bodySingular: "Wir haben eine PagoBANCOMAT-Karte gefunden, die auf dich lautet.",
        bodyPlural: "Wir haben {{number}} PagoBANCOMAT-Karten gefunden, die auf dich lauten.",
        loading: "Wir fügen deine PagoBANCOMAT-Karte hinzu\n\nEinen Moment bitte",
        warning:
          "Manchmal weichen die angezeigten Daten von denen auf der Karte ab. Wenn du unsicher bist, frag deine Bank.",
        blocked:
          "Diese Karte ist gesperrt: Du kannst damit nicht an den Initiativen in Zelvo teilnehmen. Wende dich an deine Bank."
      }
    },
    bPay: {
      headerTitle: "BANCOMAT Pay hinzufügen",
      loadingSearch: "Wir laden die Daten deines BANCOMAT Pay\n\nEinen Moment bitte",
      add: {
        label: "BANCOMAT-Pay-Konto {{current}} von {{length}}",
        screenTitle: "Möchtest du dieses Konto hinzufügen?"
      },
      loadingAdd: "Wir fügen dein BANCOMAT Pay hinzu\n\nEinen Moment bitte",
      koTimeout: {
        title: "Wir können deine Daten gerade nicht laden",
        body: "Versuch es noch einmal"
      },
      koNotFound: {
        title: "Wir haben kein aktives BANCOMAT Pay gefunden",
        body: "Wende dich an deine Bank, um BANCOMAT Pay zu aktivieren!"
      }
    },
    paypal: {
      name: "PayPal",
      headerTitle: "PayPal hinzufügen",
      emailNotAvailable: "nicht verfügbar",
      start: {
        title: "Bezahle in Zelvo mit PayPal",
        body: "Füge dein PayPal-Konto hinzu und bezahle Tallix-Zahlungsmitteilungen leichter: Das geht auch mit deinem Bankkonto!"
      },
      updatePsp: {
        headerTitle: "Anbieter wählen",
        title: "Mit welchem Anbieter möchtest du bezahlen?",
        body: "Jeder Anbieter verlangt eine Gebühr.\nDie Liste zeigt alle Anbieter, die zu deiner Zahlungsmethode passen, auch wenn du dort kein Konto hast.",
        leftColumnTitle: "Anbieter",
        rightColumnTitle: "Gebühr (€)"
      },
      selectPsp: {
        title: "Mit welchem Anbieter möchtest du PayPal verwenden?",
        body: "Mit Tallix wählst du den Anbieter, der für dich am günstigsten ist. Du kannst ihn bei jeder Zahlung wechseln, je nach Gebühr.",
        link: "Was ist ein Anbieter?",
        leftColumnTitle: "Anbieter",
        rightColumnTitle: "Infos und Kosten",
        infoBottomSheet: {
          title: "Wer ist {{pspName}}?",
          ctaTitle: "Alles klar",
          row1Description:
            "Ein Zahlungsdienstleister (PSP), der deine Transaktionen über PayPal abwickeln kann.",
          row2Description1:
            "Wenn du eine Zahlungsmitteilung bezahlst, kann er eine Gebühr verlangen, höchstens ",
          row2Description2: ". Den genauen Betrag siehst du, bevor du bestätigst.",
          row3Description1:
            "Es gelten die Nutzungsbedingungen und die Datenschutzerklärung von {{psp}}"
        },
        whatIsPspBottomSheet: {
          title: "Was ist ein Anbieter?",
          body: "Ein Anbieter oder Zahlungsdienstleister (PSP) ist eine Bank oder eine andere Firma, die das Geld von deinem PayPal an die Körperschaft überweisen darf, an die du zahlst.\nDu kannst den wählen, der dir am liebsten ist, auch wenn du dort kein Konto hast, und ihn bei jeder Zahlung wechseln."
        }
      },
      paypalAlreadyAdded: {
        alert: {
          title: "Du hast schon ein PayPal-Konto in deiner Brieftasche",
          message: "Wenn du fortfährst, ersetzt das neue Konto das bisherige."
        }
      },
      onBoardingCompleted: {
        title: "Alles bereit!",
        body: "Sieh dir jetzt die Einstellungen deiner neuen Zahlungsmethode an.",
        primaryButton: "Weiter"
      },
      onBoardingCompletedWhilePayment: {
        title: "Alles bereit!",
        body: "Jetzt kannst du mit der Zahlung weitermachen.",
        primaryButton: "Weiter"
      },
      paymentCheckout: {
        transactionCost: "Gebühr",
        pspHandler: "Abgewickelt von {{pspName}}",
        privacyDisclaimer: "Lies vor dem Bezahlen",
        privacyTerms: "die Datenschutzerklärung des Anbieters"
      }
    },
    coBadge: {
      headerTitle: "Internationale Karte hinzufügen",
      start: {
        loading: "Wir laden die Einstellungen\n\nEinen Moment bitte",
        koDisabled: {
          title: "Deine Bank bietet diese Funktion noch nicht an",
          body: "Wir arbeiten daran, dass du deine internationale Karte bald hinzufügen kannst."
        },
        koUnavailable: {
          title: "Wir können deine Bank gerade nicht erreichen",
          body: "Wir arbeiten an der Lösung."
        }
      },
      search: {
        loading: "Wir laden die Liste deiner Karten\n\nEinen Moment bitte",
        koTimeout: {
          title: "Wir können deine Karten gerade nicht laden",
          body: "Versuch es noch einmal"
        },
        koNotFound: {
          title: "Wir haben bei den teilnehmenden Banken keine Karte gefunden",
          body: "Es gibt keine internationale Karte, die auf dich lautet. Mehr dazu sagt dir deine Bank."
        },
        koSingleBankNotFound: {
          title: "Wir haben bei dieser Bank keine Karte gefunden",
          body: "Es gibt dort keine internationale Karte, die auf dich lautet. Wenn du möchtest, sucht Zelvo bei allen teilnehmenden Banken."
        },
        koServiceError: {
          title: "Wir können deine Karten gerade nicht laden",
          body: "Versuch es später noch einmal."
        }
      },
      add: {
        screenTitle: "Möchtest du diese Karte hinzufügen?",
        label: "Internationale Karte {{current}} von {{length}}",
        blocked:
          "Diese Karte ist gesperrt: Du kannst damit nicht an den Initiativen in Zelvo teilnehmen. Wende dich an deine Bank.",
        warning1: "Manchmal weichen die angezeigten Daten von denen auf der Karte ab: ",
        warning2: "Wenn du unsicher bist, frag deine Bank.",
        loading: "Wir fügen deine internationale Karte hinzu\n\nEinen Moment bitte"
      },
      chooseType: {
        title: "Kannst du mit deiner Karte online einkaufen?",
        description:
          "So erkennen wir deine Karte besser und helfen dir, sie zur Brieftasche hinzuzufügen.",
        path: {
          enabled: {
            title: "Ja, ich kann damit online einkaufen",
            description:
              "Wir prüfen die Daten der Karte mit deiner Bank, meist über eine SMS oder eine Push-Benachrichtigung"
          },
          disabled: {
            title: "Nein, ich verwende sie nur in Geschäften",
            description: "Wir suchen bei den teilnehmenden Banken alle Karten, die auf dich lauten"
          },
          unknown: {
            title: "Ich weiß es nicht",
            description: "Wir suchen bei den teilnehmenden Banken alle Karten, die auf dich lauten"
          }
        }
      }
    },
    outcome: {
      SUCCESS: {
        title: "Die Zahlungsmethode wurde hinzugefügt",
        subtitle: "",
        primaryAction: "Details ansehen"
      },
      GENERIC_ERROR: {
        title: "Es ist ein unerwarteter Fehler aufgetreten",
        subtitle: "Versuch es noch einmal oder kontaktiere den Support",
        primaryAction: "Schließen"
      },
      AUTH_ERROR: {
        title: "Autorisierung verweigert",
        subtitle:
          "Prüfe, ob du alle Schritte deiner Bank oder der App zum Bezahlen richtig befolgt hast.",
        primaryAction: "Schließen",
        secondaryAction: "Mehr erfahren"
      },
      TIMEOUT: {
        title: "Die Sitzung ist abgelaufen",
        subtitle:
          "Zu deiner Sicherheit hast du nur eine begrenzte Zeit, um den Vorgang abzuschließen.",
        primaryAction: "Schließen"
      },
      CANCELED_BY_USER: {
        title: "Der Vorgang wurde abgebrochen",
        subtitle: "",
        primaryAction: "Schließen"
      },
      INVALID_SESSION: {
        title: "Es ist ein unerwarteter Fehler aufgetreten",
        subtitle: "Versuch es noch einmal oder kontaktiere den Support",
        primaryAction: "Schließen"
      },
      ALREADY_ONBOARDED: {
        title: "Du hast diese Zahlungsmethode schon hinzugefügt",
        subtitle: "",
        primaryAction: "Schließen"
      },
      BPAY_NOT_FOUND: {
        title: "Wir haben kein aktives BANCOMAT Pay gefunden",
        subtitle: "Wende dich an deine Bank, um den Dienst zu aktivieren.",
        primaryAction: "Schließen"
      }
    }
  },
  alert: {
    supportedCardPageLinkError:
      "Beim Öffnen der Seite mit den akzeptierten Karten ist ein Fehler aufgetreten.",
    msgErrorUpdateApp:
      "Wir konnten den App-Store nicht öffnen. Such Zelvo im App-Store deines Geräts und aktualisiere die App von dort.",
    titleTallixUpdateApp: "Aktualisierung nötig",
    messageTallixUpdateApp:
      "Um die Brieftasche weiter zu nutzen, aktualisiere die App auf die neueste Version.",
    btnUpdateApp: "App Zelvo aktualisieren",
    favorite:
      "Um das zu ändern, wähle eine andere Zahlungsmethode in deiner Brieftasche und verwende sie bevorzugt.",
    amex: "Auf Karten von American Express hat der Sicherheitscode 4 Ziffern."
  },
  delete: {
    ios: {
      confirm: "Methode entfernen"
    },
    android: {
      confirm: "Entfernen"
    },
    successful: "Zahlungsmethode entfernt!",
    failed: "Die Zahlungsmethode konnte nicht aus deiner Brieftasche entfernt werden"
  },
  newPaymentMethod: {
    add: "Hinzufügen",
    show: "anzeigen",
    refresh: "aktualisieren",
    addButton: "Methode hinzufügen",
    addDescription: "Speichere eine Zahlungsmethode: Beim nächsten Mal bezahlst du schneller.",
    walletAlert: "Füge eine Zahlungsmethode zu deiner Brieftasche hinzu, um fortzufahren.",
    successful: "Karte hinzugefügt!",
    failed: "Die Karte konnte nicht hinzugefügt werden",
    failedCardAlreadyExists: "Diese Karte ist schon vorhanden",
    contextualHelpTitle: "Wie du eine Zahlungsmethode hinzufügst"
  },
  textMsg: {
    title: "Code per SMS",
    header: "Gib den Code ein",
    info: "Deine Bank hat dir einen Code per SMS geschickt: Gib ihn hier ein, um den Vorgang zu bestätigen."
  },
  saveCard: {
    contextualHelpTitle: "Eine Karte in Zelvo speichern",
    header: "Karte speichern",
    title: "Stimmt alles?",
    subtitle:
      "Wenn du die Karte zu deiner Brieftasche hinzufügst, kannst du in der App bezahlen und an den Initiativen in Zelvo teilnehmen.",
    infoTitle: "Bevorzugt verwenden",
    info: "Wenn du in der App bezahlst, schlägt dir Zelvo automatisch diese Zahlungsmethode vor",
    notice:
      "Um deine Karte zu prüfen, behalten wir vorübergehend 0,02 € ein. Keine Sorge: Du bekommst den Betrag so bald wie möglich zurück.",
    temporaryError: "Beim Speichern dieser Karte ist ein Fehler aufgetreten",
    temporarySubError: "Die Sicherheitssysteme haben uns nicht geantwortet. Das tut uns leid.",
    loadWalletsErrorTitle: "Die Systeme brauchen länger als erwartet",
    loadWalletsErrorBody:
      "Die Sicherheitssysteme haben uns nicht geantwortet, aber deine Karte könnte trotzdem hinzugefügt worden sein. Aktualisiere die Brieftasche, bevor du es noch einmal versuchst.",
    loadingAlert: "Die Daten deiner Karte werden geprüft\u00a0…"
  },
  challenge3ds: {
    header: "Autorisiere die Zahlung",
    description:
      "Die Bank, die deine Karte ausgestellt hat, braucht deine Bestätigung. Gibt es ein Problem, wende dich an deine Bank."
  },
  saveCardInPayment: {
    header: "Mit dieser Karte bezahlen",
    title: "Stimmt alles?",
    save: "Mit dieser Karte bezahlen"
  },
  methods: {
    comingSoon: "demnächst",
    newCome: "Neu",
    card: {
      name: "Kredit-, Debit- oder Prepaidkarte",
      shortName: "Karte",
      description: "Die Karte, mit der du in Geschäften und online bezahlst",
      tallixCapability: {
        title: "Zahlungen in der App",
        description: "Bezahle Mitteilungen mit dem Tallix-Logo",
        active: "Aktiv",
        arriving: "Demnächst",
        incompatible: "Nicht möglich",
        bottomSheetTitle: "Warum kann ich damit nicht in der App bezahlen?",
        bottomSheetBody: "Diese Zahlungsmethode ist nicht für Online-Zahlungen aktiviert.",
        bottomSheetCTA: "Passende Zahlungsmethoden",
        operationCompleted: "Erledigt!",
        operationError: "Das hat nicht geklappt"
      }
    },
    bonus: {
      name: "Rabatte, Boni und andere Initiativen",
      description: "Öffentliche Initiativen für die Wirtschaft und Dienste rund ums Bezahlen"
    },
    digital: {
      name: "Digitale Zahlungen",
      description: "Bezahle mit der App, die mit deiner Karte oder deinem Konto verbunden ist"
    },
    pagobancomat: {
      name: "PagoBANCOMAT-Karte",
      description: "Die Karte, mit der du Geld abhebst und in Geschäften bezahlst"
    },
    bank: {
      name: "Bankkonto"
    },
    bancomatPay: {
      name: "BANCOMAT Pay",
      description: "Bezahle mit der verbundenen Karte oder dem verbundenen Bankkonto"
    },
    postepayApp: {
      name: "App Postepay",
      description: "Bezahle mit der App Postepay"
    },
    postepay: {
      name: "Postepay",
      description: "Bezahle mit deiner Postepay-Karte"
    },
    paypal: {
      name: "PayPal",
      description: "Bezahle mit der verbundenen Karte oder dem verbundenen Bankkonto"
    },
    bancomat: {
      name: "PagoBANCOMAT"
    },
    cobadge: {
      name: "Internationale Karte"
    },
    notImplemented: "Noch nicht verfügbar"
  },
  dummyCard: {
    labels: {
      holder: {
        label: "Name auf der Karte",
        description: {
          base: "Schreib ihn in derselben Reihenfolge wie auf der Karte",
          error: "Verwende keine Umlaute, Akzente oder Symbole"
        }
      },
      pan: "Kartennummer",
      expirationDate: "Ablaufdatum",
      securityCode: "Sicherheitscode",
      securityCode4D: "CID (4 Ziffern)"
    },
    values: {
      holder: "Mario Rossi",
      pan: "0000 0000 0000 0000",
      expirationDate: "mm/jj",
      securityCode: "•••",
      securityCode4D: "••••"
    },
    accessibility: {
      holder: {
        base: "Name auf der Karte, in derselben Reihenfolge wie auf der Karte",
        error: "Name auf der Karte, ohne Umlaute, Akzente oder Symbole"
      },
      pan: {
        base: "Kartennummer",
        error: "Kartennummer. Gib bitte mindestens {{minLength}} Ziffern ein"
      },
      expirationDate: {
        base: "Ablaufdatum, 2 Ziffern für den Monat, 2 für das Jahr",
        error:
          "Ablaufdatum, 2 Ziffern für den Monat, 2 für das Jahr. Gib bitte ein gültiges Datum ein"
      },
      securityCode: {
        "3D": {
          base: "Sicherheitscode, 3 Ziffern",
          error: "Sicherheitscode. Gib bitte 3 Ziffern ein"
        },
        "4D": {
          base: "CID, 4 Ziffern",
          error: "CID. Gib bitte 4 Ziffern ein"
        }
      },
      button: {
        fieldError: "Um fortzufahren, korrigiere bitte das Feld {{field}}",
        missingFields: "Um fortzufahren, füll bitte alle Felder aus"
      }
    }
  },
  missingDataText: {
    body: "Bei dieser Zahlungsmethode fehlen Daten. Ergänze sie, um sie weiter zu verwenden.",
    cta: "Daten ergänzen"
  },
  bancomat: {
    details: {
      debit: {
        title: "Hat deine Karte mehrere Logos?",
        body: "Wenn deine PagoBANCOMAT-Karte auch zu internationalen Kartennetzen gehört, kannst du diese hinzufügen: Such dazu alle Debit- oder Kreditkarten, die auf dich lauten.",
        addCta: "Zweites Kartennetz hinzufügen"
      }
    }
  },
  cobadge: {
    details: {
      card: {
        validUntil: "Gültig bis {{expiryDate}}"
      }
    }
  },
  newRemove: {
    title: "Zahlungsmethode aus der Brieftasche entfernen?",
    body: "Sie wird dann auch aus den Initiativen entfernt, für die sie aktiviert ist.",
    warningCapability:
      "Wenn du diese Zahlungsmethode entfernst, kannst du in der App nicht mehr damit bezahlen."
  },
  capability: {
    title: "Verfügbare Initiativen"
  },
  abortWebView: {
    title: "Möchtest du den laufenden Vorgang verlassen?",
    confirm: "Ja, verlassen",
    cancel: "Nein, weiter",
    success: "Der Vorgang wurde abgebrochen"
  }
};
