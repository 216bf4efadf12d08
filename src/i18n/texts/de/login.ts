/*
 * Supplies the German wording for signing in and for unlocking the app, as one constant object of
 * nested string tables with no logic of its own. Both imports are type-only and vanish at compile
 * time, so the Italian object lends its shape to the type check without being loaded from here.
 * Texts are reached by key path, which makes the nesting and the key spelling the contract, while
 * the German values can be reworded freely. Double-brace markers such as {{days}} or
 * {{profileName}} are slots to be filled with values at display time, so their names must survive
 * any rewording.
 */
import type { PartlyTranslated } from "@/i18n/keys";
import type { login as italian } from "@/i18n/texts/it/login";

/**
 * Some sentences are split over sibling keys, so a fragment has to be reworded together with its
 * neighbours. In identification.instructions the prefix carries the grammatical gender: "nutze
 * deinen" fits "Fingerabdruck", while "nutze dein" fits "Gesicht". In unlockmodal, listitem3_3
 * ends in "den" and listitem3_5 begins with "ein", the detached half of the verb "eingeben", so
 * "Wiederherstellungscode" must stand between them. Number also matters: with attempts at 1,
 * remainingAttemptSingle reads "Du hast noch 1 Versuch", and with 3, remainingAttempts reads "Du
 * hast noch 3 Versuche". Both unlockHint forms are identical because "von 6 Ffern" style phrasing
 * keeps its plural whatever the count.
 */
export const login: PartlyTranslated<typeof italian> = {
  authentication: {
    landing: {
      accessibility: {
        carousel: {
          label: "Zelvo stellt sich vor",
          hint: "Karussell mit einer kurzen Einführung in die Funktionen von Zelvo. Wähle es aus, um den Inhalt zu hören."
        }
      },
      session_expired: {
        title: "Deine Sitzung ist abgelaufen",
        body: "Aus Sicherheitsgründen bitten wir dich, dich alle {{days}} Tage mit SPID oder CIE anzumelden, ebenso nach jeder Abmeldung."
      },
      cie_unsupported: {
        title: "Du kannst dich nicht mit der CIE anmelden",
        body: "Dein Gerät unterstützt die Anmeldung mit der elektronischen Identitätskarte (CIE) nicht.",
        button: "Alles klar",
        nfc_problem: "Um die CIE zu lesen, braucht das Gerät einen NFC-Chip.",
        os_problem: "Nötig ist das Betriebssystem Android 6.0 oder iOS 13 oder neuer.",
        nfc_alert: "Dein Gerät hat kein NFC.",
        os_alert: "Das Betriebssystem deines Geräts ist nicht aktuell."
      },
      cie_bottom_sheet: {
        title: "Wie möchtest du dich anmelden?",
        module_cie_pin: {
          title: "Mit CIE + PIN anmelden",
          subtitle: "Mit der elektronischen Identitätskarte und der PIN"
        },
        module_cie_id: {
          title: "Mit CieID anmelden",
          subtitle: "Mit der App CieID"
        },
        help_banner: {
          title: "Weißt du nicht, was du wählen sollst?",
          action: "Wir helfen dir"
        }
      },
      contentTitleCie: "Die elektronische Identitätskarte",
      spid_or_cie: "SPID oder CIE",
      request_cie: "CIE beantragen",
      request_spid: "SPID beantragen",
      contextualHelpTitle: "Wie du dich bei Zelvo registrierst",
      loginSpid: "Mit SPID anmelden",
      loginCie: "Mit CIE anmelden",
      loginSpidCie: "Mit SPID oder CIE anmelden",
      infoSpidCie: "Was sind SPID und CIE?",
      loginSpidCieContent:
        "Melde dich in Zelvo mit deiner SPID-Identität oder deiner elektronischen Identitätskarte (CIE) an.",
      privacyLink: "Datenschutz",
      nospid: "Hast du kein SPID?",
      "nospid-nocie": "Hast du weder SPID noch CIE?",
      "card1-title": "Alle Nachrichten an einem Ort",
      "card1-content": "Lies, was dir die öffentlichen Verwaltungen schreiben",
      "card2-title": "Bezahle, wie es dir am liebsten ist",
      "card2-content": "Abgaben oder Strafen bezahlst du mit deinem Bankkonto oder deinen Karten",
      "card3-title": "Bezahle Zahlungsmitteilungen im Nu",
      "card3-content": "Scanne einfach den QR-Code auf der gedruckten Mitteilung",
      "card5-title": "Willkommen bei Zelvo!",
      "card5-content": "Was kannst du tun?",
      "card5-content-accessibility":
        "Wenn etwas nicht funktioniert, wähle das vorige Element, um einen Chat mit dem Zelvo-Team zu öffnen.",
      expiredCardTitle: "Die Prüfung der CIE ist fehlgeschlagen",
      expiredCardHeaderTitle: "Karte abgelaufen oder ungültig",
      expiredCardContent:
        "Die Karte könnte abgelaufen oder nicht mehr gültig sein. Versuch, dich mit SPID anzumelden.",
      expiredCardHelp: "So erneuerst du die CIE"
    },
    wizards: {
      cie_id_wizard: {
        title: "Hast du die App CieID?",
        description:
          "Wenn du die App CieID auf deinem Gerät hast, melde dich in Zelvo mit den Zugangsdaten der App an oder mit deinem Gesicht, deinem Fingerabdruck oder dem Code der App CieID.",
        actions: {
          primary: {
            label: "Ja, mit CieID anmelden"
          },
          secondary: {
            label: "Nein, habe ich nicht"
          }
        },
        link: "Was ist CieID?"
      },
      cie_pin_wizard: {
        title: "Hast du die elektronische Identitätskarte und die PIN?",
        description:
          "Um dich in Zelvo anzumelden, gib die 8 Ziffern der PIN deiner CIE ein und halte die Karte dann ans Telefon.",
        actions: {
          primary: {
            label: "Ja, mit CIE + PIN anmelden"
          },
          secondary: {
            label: "Nein, habe ich nicht"
          }
        },
        bottom_sheet: {
          title: "Wo finde ich die PIN der CIE?",
          link: "Hast du die PIN vergessen?",
          cta: {
            label: "Wo finde ich die PIN der CIE?"
          }
        }
      },
      spid_wizard: {
        title: "Hast du SPID?",
        description:
          "Wenn du SPID hast, melde dich mit deinen Zugangsdaten, mit Gesicht oder Fingerabdruck oder über die App deines SPID-Anbieters in Zelvo an.",
        actions: {
          primary: {
            label: "Ja, mit SPID anmelden"
          },
          secondary: {
            label: "Ich habe kein SPID"
          }
        }
      },
      id_activation_wizard: {
        title: "Aktiviere deine digitale Identität!",
        description:
          "Um Zelvo zu nutzen, brauchst du eine aktive digitale Identität: SPID oder CIE (elektronische Identitätskarte).",
        list_items: {
          title: "So aktivierst du sie",
          request_cie: {
            label: "CIE beantragen"
          },
          activate_cie: {
            title: "CIE-Zugangsdaten aktivieren"
          },
          activate_spid: {
            title: "SPID beantragen"
          }
        },
        actions: {
          primary: {
            label: "Schließen"
          }
        }
      }
    },
    auth_errors: {
      error_19: {
        title: "Du hast zu oft versucht, dich anzumelden",
        subtitle:
          "Benutzername oder Passwort waren zu oft falsch. Prüfe deine Zugangsdaten und versuch es in ein paar Minuten noch einmal oder wende dich an deinen SPID-Anbieter, um sie zu ändern."
      },
      error_20: {
        title: "Die Anmeldung war nicht möglich",
        subtitle:
          "Aus Sicherheitsgründen brauchst du eine Identität mit einer höheren Sicherheitsstufe. Mehr dazu sagt dir dein SPID-Anbieter."
      },
      error_21: {
        title: "Das hat zu lange gedauert",
        subtitle:
          "Seit dem Beginn der Anmeldung ist zu viel Zeit vergangen: Fang noch einmal von vorne an."
      },
      error_22: {
        title: "Du hast dem Senden der Daten nicht zugestimmt",
        subtitle: "Um dich anzumelden, musst du zustimmen, dass einige Daten gesendet werden."
      },
      error_23: {
        title: "Identität ausgesetzt oder widerrufen",
        subtitle:
          "Deine SPID-Identität ist ausgesetzt oder widerrufen. Mehr dazu sagt dir dein SPID-Anbieter."
      },
      error_25: {
        title: "Du hast die Anmeldung abgebrochen",
        subtitle: "Versuch es wieder, wann immer du möchtest."
      },
      error_1001: {
        title: "Du hast das Mindestalter noch nicht erreicht",
        subtitle: "Um dich anzumelden, musst du mindestens 18 Jahre alt sein"
      },
      generic: {
        title: "Die Anmeldung war nicht möglich",
        subtitle:
          "Bei der Anmeldung gab es ein Problem. Versuch es in ein paar Minuten noch einmal."
      }
    },
    cie_id: {
      error_screen: {
        title: "Klappt die Anmeldung mit CieID nicht?",
        cie_pin_supported: {
          description:
            "Wenn du deine elektronische Identitätskarte zur Hand hast, melde dich damit in Zelvo an.\n\nGib die PIN der CIE ein und halte die Karte ans Gerät, damit es die Daten lesen kann.",
          primary_action_label: "Mit CIE + PIN anmelden"
        },
        cie_pin_not_supported: {
          description:
            "Wenn du SPID hast, melde dich mit deinen Zugangsdaten in Zelvo an. Du kannst auch dein Gesicht, deinen Fingerabdruck oder den Code der App deines SPID-Anbieters verwenden.",
          primary_action_label: "Mit SPID anmelden"
        },
        secondary_action_label: "Schließen"
      }
    },
    cie: {
      genericTitle: "Mit CIE anmelden",
      cie: "Elektronische Identitätskarte",
      noDataTitle: "Um Zelvo zu nutzen, musst du dem Senden der Daten zustimmen",
      nfc: {
        apduNotSupported:
          "Das Betriebssystem kann die elektronische Identitätskarte nicht lesen. Versuch, dich mit SPID anzumelden.",
        retry: "Wiederholen",
        noNfcConnectionTitle: "NFC ist nicht aktiv",
        title: "Aktiviere NFC, um fortzufahren",
        subtitle:
          "Damit Zelvo deine CIE lesen kann, aktiviere NFC in den Einstellungen deines Geräts.",
        listItemTitle: "So geht’s:",
        action: "Öffne Einstellungen",
        listItemLabel1: "Schritt 1",
        listItemValue1: "Öffne die „Einstellungen“",
        listItemLabel2: "Schritt 2",
        listItemValue2: "Such die Funktion „NFC“",
        listItemLabel3: "Schritt 3",
        listItemValue3: "Aktiviere die Funktion",
        activeNfcAlert: "Aktiviere NFC, damit Zelvo deine CIE lesen kann!",
        activeNFCAlertButton: "NFC aktivieren"
      },
      pin: {
        accessibility: {
          placeholderLabel: "Einzugebende Ziffer der PIN",
          label: "Eingabefeld für die PIN der elektronischen Identitätskarte",
          hint: "Gib hier die 8 Ziffern der PIN deiner elektronischen Identitätskarte ein",
          deleteLabel: "Du hast {{number}} gelöscht"
        },
        pinCardTitle: "Gib die PIN der CIE ein",
        pinCardHeader: "PIN der CIE",
        pinCardContent:
          "Das ist der Code mit 8 Ziffern, den du in zwei Teilen bekommen hast: die ersten 4 beim Beantragen der Karte, die letzten 4 mit der Karte.",
        incorrectCiePinTitle1: "Die PIN ist falsch",
        incorrectCiePinTitle2: "Du hast zweimal eine falsche PIN eingegeben",
        lockedCiePinTitle: "Du hast zu oft eine falsche PIN eingegeben",
        incorrectCiePinContent1:
          "Du hast noch 2 Versuche. Prüfe die PIN und versuch es noch einmal.",
        incorrectCiePinContent2:
          "Nach dem dritten falschen Versuch wird die PIN gesperrt. Um sie zu entsperren und eine neue festzulegen, gibst du dann den PUK-Code in der App CieID ein.",
        incorrectCiePinSecondaryActionLabel2: "Hast du die PIN vergessen?",
        lockedCiePinContent:
          "Die PIN deiner CIE wurde gesperrt. Um sie zu entsperren und eine neue festzulegen, gib den PUK-Code in der App CieID ein.",
        lockedSecondaryActionLabel: "Hast du den PUK vergessen?",
        alert: "Achtung: Nach 3 falschen Versuchen wird die PIN gesperrt.",
        subtitleHelp: "Gib alle 8 Ziffern der PIN ein.",
        subtitleCTA: "Wo finde ich sie?",
        bottomSheetCTA: "Hast du die PIN vergessen?",
        contextualHelpTitle: "Wo finde ich PIN und PUK?",
        contextualHelpCTA: "PIN und PUK wiederherstellen"
      },
      pinTempLocked: {
        title: "Die PIN der CIE ist vorübergehend gesperrt"
      },
      card: {
        title: "Halte die CIE an die Rückseite des Geräts",
        titleiOS: "Halte die CIE oben ans Gerät",
        layCardMessageHeader:
          "Beginnt das Lesen nicht? Halte die Karte an eine andere Stelle und warte ein paar Sekunden, bis das Gerät vibriert.",
        layCardMessageHeaderiOS:
          "Wird die Karte nicht gelesen? Halte sie an eine andere Stelle und warte ein paar Sekunden.",
        layCardMessageFooter:
          "Weißt du nicht genau, wo der NFC-Sensor sitzt? Halte die Karte an verschiedene Stellen und warte jeweils ein paar Sekunden, bis das Gerät vibriert.",
        cieCardValid: "Karte gelesen!",
        readerCardTitle: "Halte sie ein paar Sekunden still",
        readerCardHeader: "Die Karte wird gelesen",
        readerCardFooter: "Halte die Karte noch ein paar Sekunden so still",
        iosAlert: {
          readingInstructions: "Halte deine elektronische Identitätskarte oben ans Telefon.",
          moreTags: "Es wurden mehrere Karten erkannt. Halte bitte immer nur eine ans Telefon.",
          readingInProgress: "KARTE WIRD GELESEN\nHalte die Karte ein paar Sekunden still\u00a0…",
          readingSuccess: "Karte gelesen",
          invalidCard: "Das scheint keine elektronische Identitätskarte (CIE) zu sein.",
          tagLost: "Du hast die Karte zu früh weggenommen.",
          cardLocked: "Die PIN der CIE wurde gesperrt",
          wrongPin1AttemptLeft: "Du hast zweimal eine falsche PIN eingegeben",
          wrongPin2AttemptLeft: "Die PIN ist falsch",
          genericError: "Es ist ein unerwarteter Fehler aufgetreten. Versuch es noch einmal."
        },
        error: {
          readerCardLostTitle: "Du hast die Karte zu früh weggenommen",
          onTagLost: "Halte die Karte noch einmal an die Rückseite des Geräts.",
          tryAgain:
            "Beim Prüfen deiner Karte ist ein Fehler aufgetreten. Wahrscheinlich geht es gleich wieder: Versuch es bitte noch einmal!",
          generic:
            "Beim Prüfen deiner Karte ist ein Fehler aufgetreten. Besteht das Problem weiter, melde es uns über das „?“ oben rechts. Danke!",
          unknownCardTitle: "Diese Karte ist keine CIE",
          unknownCardContent: "Das scheint keine elektronische Identitätskarte zu sein.",
          unknownCardHelpLink: "So erkennst du die CIE",
          genericErrorTitle: "Wir konnten die Daten der Karte nicht lesen",
          genericErrorSubtitle:
            "Wenn das öfter passiert, warte ein paar Minuten und versuch es noch einmal."
        }
      }
    },
    spid: "SPID",
    spid_information_request: {
      headerTitle: "SPID beantragen",
      contentTitle: "Wie du deine SPID-Identität bekommst"
    },
    spid_information: {
      headerTitle: "Über SPID",
      contentTitle: "Was ist SPID?",
      subtitle: "Deine digitale Identität für die öffentlichen Online-Dienste"
    },
    opt_in: {
      contextualHelpTitle: "Anmeldung",
      contextualHelpContent:
        "Hier erfährst du, wie du dich in Zelvo anmeldest, und bekommst ein paar Tipps zur Sicherheit.",
      news: "Neu",
      title: "Die Anmeldung ist jetzt einfacher!",
      identity_check:
        "Du musst dich nicht mehr alle 30 Tage mit SPID oder CIE ausweisen, sondern nur einmal im Jahr oder wenn du dich abgemeldet hast.",
      security_suggests: "Tipps zur Sicherheit",
      passcode: "Sonst genügt dein Fingerabdruck, dein Gesicht oder der Entsperrcode.",
      notification:
        "Bei jeder neuen Anmeldung in Zelvo schicken wir dir eine E-Mail. Warst das nicht du, kannst du die App aus der Ferne sperren.",
      button_accept_lv: "Schnelle Anmeldung nutzen",
      button_decline_lv: "Alle 30 Tage SPID oder CIE"
    },
    security_suggestions: {
      fingerprint:
        "Verrate niemandem deinen Entsperrcode und richte die biometrische Erkennung nur für dich ein.",
      zelvo_logout: "Wenn du dein Gerät verlierst, melde dich im Web von Zelvo ab.",
      zelvo_lock_access:
        "Wenn du befürchtest, dass jemand deine SPID- oder CIE-Identität benutzt, melde dich im Web an und sperre den Zugang zur App.",
      access_new_device:
        "Wenn du dich auf dem Gerät einer anderen Person in Zelvo anmeldest, denk daran, dich danach wieder abzumelden.",
      navigate_to_the_site: "Zur Website"
    },
    idp_selection: {
      headerTitle: "Mit SPID anmelden",
      contentTitle: "Wähle deinen SPID-Anbieter",
      contextualHelpTitle: "Wer dein SPID-Anbieter ist"
    },
    idp_login: {
      headerTitle: "Anmelden",
      contextualHelpTitle: "Welches Passwort du brauchst",
      contextualHelpTitle2: "Kannst du dich nicht anmelden?",
      openTicket: "Dem Support schreiben",
      recoverDescription:
        "Hast du das Passwort vergessen? Auf der Website deines SPID-Anbieters bekommst du ein neues.",
      dualRecoverDescription:
        "Hast du Benutzernamen oder Passwort vergessen? Auf der Website deines SPID-Anbieters kannst du sie wiederherstellen.",
      recoverUsername: "Benutzernamen vergessen?",
      recoverPassword: "Passwort vergessen?"
    },
    idp_login_success: {
      contentTitle: "Hallo {{name}}!"
    },
    errors: {
      notoken: "Wir konnten die Anmeldung nicht abschließen. Versuch es noch einmal.",
      logout: "Wir konnten dich nicht abmelden. Versuch es noch einmal.",
      network: {
        title: "Problem bei der Anmeldung",
        body: "Prüfe die Internetverbindung und versuch es noch einmal."
      },
      login: {
        title: "Die Anmeldung war nicht möglich"
      }
    },
    expiredSessionBanner: {
      title: "Deine Sitzung ist abgelaufen. Melde dich wieder an, um weiterzumachen."
    },
    unlock: {
      title: "Zugang entsperren",
      subtitlel2: "Um die App zu nutzen, musst du zuerst den Zugang zu Zelvo entsperren.",
      subtitlel3:
        "Entsperre den Zugang, um dich mit allen deinen SPID- oder CIE-Identitäten in der App anmelden zu können.",
      learnmore: "Mehr erfahren"
    },
    unlockmodal: {
      title: "Was bedeutet das?",
      description1_1:
        "Wenn du den Zugang zu Zelvo aus Sicherheitsgründen gesperrt hast, musst du ihn entsperren, bevor du wieder in die App kommst.",
      description1_2: "Oder du wählst für die Anmeldung in der App die",
      description1_3: "höchste Sicherheitsstufe.",
      description1_4:
        "Dafür brauchst du Benutzername, Passwort und einen Gegenstand, etwa die CIE.",
      title2: "Möchtest du den Zugang zu Zelvo entsperren?",
      listitem1:
        "Stell sicher, dass deine digitale Identität geschützt ist: Ändere die Zugangsdaten bei deinem Identitätsanbieter.",
      listitem2_1: "Melde dich im Web mit SPID oder CIE bei Zelvo an.",
      listitem2_2: "Zur Website",
      listitem3_1: "Geh zum Bereich",
      listitem3_2: "Zugang zu Zelvo entsperren",
      listitem3_3: "und folge den Schritten. Gib zur Bestätigung den",
      listitem3_4: "Wiederherstellungscode",
      listitem3_5: "ein, wenn du danach gefragt wirst."
    }
  },
  cie: {
    title: "Elektronische Identitätskarte",
    layCardMessageHeader: "Halte die CIE an die Rückseite des Geräts.",
    layCardMessageFooter: "Halte sie still, bis sie gelesen ist.",
    booking_url: "https://www.prenotazionicie.interno.gov.it"
  },
  spid: {
    login: "Mit SPID anmelden",
    loginButton: "Mit SPID anmelden",
    selectIdp: "Wähle deinen SPID-Anbieter",
    selectDemoIdp: "Wähle einen SPID-Anbieter zum Testen",
    loginErrorAlert: {
      title: "Die Anmeldung war nicht möglich"
    },
    pending_login: {
      title: "Anmeldung läuft",
      details:
        "Wenn die Anmeldung im Browser offen ist, mach dort weiter. Sonst geh zurück und melde dich noch einmal an!",
      resume: "Im Browser weitermachen",
      button: "Zurück zur Liste"
    }
  },
  fastLogin: {
    loadingScreen: {
      title: "Wir melden dich an"
    },
    userInteraction: {
      sessionExpired: {
        noPin: {
          title: "Das hat zu lange gedauert!",
          subtitle:
            "Aus Sicherheitsgründen musst du dich noch einmal mit SPID oder CIE ausweisen. Danach kannst du Zelvo dort weiter einrichten, wo du aufgehört hast.",
          submitButtonTitle: "Weiter"
        },
        continueNavigation: {
          title: "Deine Sitzung ist abgelaufen",
          subtitle: "Melde dich an, um die App weiter zu nutzen.",
          submitButtonTitle: "Anmelden",
          cancelButtonTitle: "Nicht jetzt"
        },
        transientError: {
          title: "Wir konnten dich nicht anmelden",
          subtitle: "Versuch es jetzt oder in ein paar Minuten noch einmal.",
          submitButtonTitle: "Wiederholen"
        }
      }
    },
    whatsNew: {
      title: "Die Anmeldung ist einfacher",
      subtitle:
        "Du weist dich nur einmal im Jahr mit SPID oder CIE aus. Sonst genügt der Entsperrcode, dein Fingerabdruck oder dein Gesicht."
    }
  },
  identification: {
    instructions: {
      unlockCode: "Entsperrcode",
      unlockCodepPrefix: "verwende deinen",
      fingerprint: "Fingerabdruck",
      fingerprintPrefix: "nutze deinen",
      faceId: "Gesicht",
      faceIdPrefix: "nutze dein",
      congiunction: "oder"
    },
    title: "Hallo {{name}}!",
    titleProfileName: "Hallo {{profileName}}!",
    logout: "Abmelden",
    logoutProfileName: "Du bist nicht {{profileName}}? Abmelden",
    logoutDescription: "Um Zelvo wieder zu nutzen, musst du dich mit SPID oder CIE anmelden.",
    logoutDescriptionProfileName:
      "Du wirst vom Profil von {{profileName}} abgemeldet. Um Zelvo wieder zu nutzen, musst du dich mit SPID oder CIE anmelden.",
    biometric: {
      fingerprintType: "Fingerabdruck",
      title: "Biometrische Erkennung",
      renewal: {
        title: "Biometrische Erkennung wieder aktivieren?",
        message:
          "Die auf diesem Gerät gespeicherten Fingerabdrücke oder Gesichter haben sich vielleicht geändert. Aktiviere sie nur wieder, wenn alle von dir sind: Wer dort gespeichert ist, kann Zelvo öffnen."
      },
      popup: {
        reason: "Bestätige deine Identität, um fortzufahren",
        title: "Bestätige, dass du es bist",
        sensorDescription: "Melde dich schnell an"
      }
    },
    fail: {
      remainingAttempts: "Du hast noch {{attempts}} Versuche",
      remainingAttemptSingle: "Du hast noch {{attempts}} Versuch",
      tooManyAttempts: "Du hast zu oft einen falschen Code eingegeben!",
      waitMessage: "Versuch es wieder in:"
    },
    unlockCode: {
      accessibility: {
        unlockHint: {
          one: "Du hast {{count}} von {{length}} Ziffern eingegeben",
          other: "Du hast {{count}} von {{length}} Ziffern eingegeben"
        },
        fingerprint: "Mit dem Fingerabdruck anmelden",
        faceId: "Mit dem Gesicht anmelden",
        delete: "Letzte Ziffer löschen"
      },
      reset: {
        button: "Probleme mit dem",
        code: "Entsperrcode",
        button_short: "Entsperrcode ändern",
        subtitle: "Leg einen neuen Code mit 6 Ziffern fest."
      },
      confirmValid: "Der Entsperrcode ist richtig"
    },
    forgetCode: {
      confirmTitle: "Hast du den Entsperrcode vergessen?",
      confirmMsg: "Um einen neuen Entsperrcode zu wählen, musst du dich noch einmal anmelden.",
      confirmMsgWithTask:
        "Um einen neuen Entsperrcode zu wählen, musst du den laufenden Vorgang abbrechen und dich noch einmal anmelden."
    }
  },
  biometric_recognition: {
    contextualHelpTitle: "Wie die biometrische Erkennung funktioniert",
    switchLabel: "Biometrische Erkennung nutzen",
    enroll_cta:
      "Um die biometrische Erkennung zu nutzen, richte sie zuerst in den Einstellungen des Geräts ein.",
    enroll_btnLabel: "Öffne Einstellungen",
    needed_to_disable: "Bestätige deine Identität, um die biometrische Erkennung zu deaktivieren"
  }
};
