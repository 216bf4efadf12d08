/*
 * Holds the German wording for first-time setup and for handling the user's email address, split
 * into two top-level groups in one constant. The first group runs through terms, unlock code,
 * biometric recognition and push notifications; the second covers entering, changing and
 * confirming an address. Nothing is computed here: each text is a fixed string found by its key
 * path, and some carry slots or markup to be resolved when shown. The type taken from the Italian
 * texts ties the key structure to that language at compile time, and the type-only imports leave
 * no trace at run time.
 */
import type { PartlyTranslated } from "@/i18n/keys";
import type { onboarding as italian } from "@/i18n/texts/it/onboarding";

/**
 * Keep {{pageName}}, {{email}} and the <b> and <br/> tags in validate.content1 and content2 intact
 * when rewording. Some sentences are split: infoStart, biometricType and infoEnd form one, and
 * subtitleStart with the lower-case subtitleEnd form another, so word order must work across the
 * pieces. Notification previews combine two switches, reminder and preview, into four title and
 * message pairs; the PreviewOff texts name no sender, unlike the PreviewOn ones. The unlock code
 * rule (six digits, not 000000, 123456 or 654321) is spelled out in both errors.invalid and
 * policy, so change both together and keep them in step with the actual check.
 */
export const onboarding: PartlyTranslated<typeof italian> = {
  onboarding: {
    contextualHelpTitle: "Wie die biometrische Erkennung funktioniert",
    tos: {
      headerTitle: "Zelvo einrichten",
      accept: "Annehmen und weiter",
      error: "Wir konnten Datenschutzerklärung und Nutzungsbedingungen nicht laden",
      alert: {
        title: "Möchtest du nicht zustimmen?",
        message: "Um Zelvo zu nutzen, musst du die Nutzungsbedingungen annehmen."
      }
    },
    unlockCode: {
      reset: "Entsperrcode neu festlegen",
      contextualHelpTitle: "Was der Entsperrcode ist"
    },
    pin: {
      headerTitle: "Zelvo einrichten",
      title: "Erstelle einen Entsperrcode",
      subTitle:
        "Mit diesen 6 Ziffern meldest du dich in Zelvo an und bestätigst einige Vorgänge in der App.",
      pinLabel: "Entsperrcode",
      pinConfirmationLabel: "Entsperrcode wiederholen",
      errors: {
        invalid: {
          title: "Zu einfach!",
          description:
            "Der Code darf nicht aus einer einzigen wiederholten Ziffer (z. B. 000000) oder aus sechs aufeinanderfolgenden Ziffern (z. B. 123456 oder 654321) bestehen.",
          cta: "Anderen Code wählen"
        },
        match: "Die beiden Codes stimmen nicht überein. Versuch es noch einmal."
      },
      policy: {
        title: "Wie wähle ich den Code?",
        description:
          "Mit diesen 6 Ziffern meldest du dich in Zelvo an und bestätigst einige Vorgänge in der App.",
        bulletListTitle: "Wähle einen Code, der schwer zu erraten ist, also nicht:",
        firstItem: "eine einzige wiederholte Ziffer (z. B. 000000)",
        secondItem: "sechs aufeinanderfolgende Ziffern (z. B. 123456 oder 654321)"
      },
      success: {
        message: "Du hast den Code geändert!"
      }
    },
    pinConfirmation: {
      title: "Bestätige den Entsperrcode",
      errors: {
        match: {
          title: "Der Code ist anders als der erste",
          cta: "Wiederholen"
        }
      }
    },
    alert: {
      title: "Möchtest du Zelvo wirklich verlassen?",
      description: "Um die App weiter zu nutzen, musst du dich dann noch einmal anmelden"
    },
    exitAlert: {
      title: "Möchtest du Zelvo verlassen?",
      description: "Um die App zu nutzen, musst du dich dann wieder mit SPID oder CIE anmelden."
    },
    biometric: {
      headerTitle: "Zelvo einrichten",
      available: {
        title: "Aktiviere die biometrische Erkennung",
        settings: "Du kannst deine Wahl jederzeit unter {{pageName}} > Sicherheit ändern",
        body: {
          text: "Statt des Entsperrcodes kannst du dein Gesicht oder deinen Fingerabdruck verwenden. So meldest du dich schneller und sicherer an und bestätigst Vorgänge und Zahlungen.",
          infoStart: "In Zelvo anmelden kannst du dich mit",
          biometricType: "Gesicht oder Fingerabdruck",
          infoEnd: "statt mit dem Entsperrcode.",
          enrolledText: "Die biometrische Erkennung ist auf deinem Gerät schon eingerichtet.",
          notEnrolled: {
            text: "Dafür musst du sie zuerst in den Einstellungen deines Geräts einrichten.",
            label: "So geht’s",
            step1: {
              label: "Schritt 1",
              value: "Geh in die Einstellungen deines Geräts"
            },
            step2: {
              label: "Schritt 2",
              value: "Richte Gesicht oder Fingerabdruck ein"
            },
            step3: {
              label: "Schritt 3",
              value: "Aktiviere die Erkennung in Zelvo unter {{pageName}} > Sicherheit"
            }
          }
        }
      },
      unavailable: {
        title: "Schütze dein Gerät",
        subtitle:
          "Zelvo schickt dir persönliche Nachrichten. Leg einen Code oder ein Muster fest, um dein Gerät zu entsperren: So hast nur du Zugang zur App.",
        body: {
          label: "So geht’s",
          step1: {
            label: "Schritt 1",
            value: "Geh in die Einstellungen deines Geräts"
          },
          step2: {
            label: "Schritt 2",
            value: "Leg einen Code oder ein Muster zum Entsperren des Geräts fest"
          }
        }
      }
    },
    shareData: {
      title: "Zelvo einrichten"
    },
    thankYouPage: {
      title: "Dein Profil in Zelvo ist aktiv!"
    },
    notifications: {
      badge: "Neu",
      headerTitle: "Zelvo einrichten",
      continue: "Weiter",
      preview: {
        accessibilityLabelPrefix: "Vorschau der Benachrichtigung:",
        reminderOnPreviewOnTitle: "Eine Zahlungsmitteilung wird bald fällig",
        reminderOnPreviewOnMessage: "Öffne die App, um die Mitteilung des ACI zu bezahlen",
        reminderOffPreviewOnTitle: "Gemeinde Ipazia",
        reminderOffPreviewOnMessage: "Die Anmeldung zur Sommerbetreuung ist offen",
        reminderOnPreviewOffTitle: "Eine Zahlungsmitteilung wird morgen fällig",
        reminderOnPreviewOffMessage: "Öffne die App, um sie zu bezahlen",
        reminderOffPreviewOffTitle: "Du hast eine neue Nachricht",
        reminderOffPreviewOffMessage: "Öffne die App, um sie zu lesen"
      },
      contextualHelpTitle: "Was Push-Benachrichtigungen sind"
    },
    infoConsent: {
      headerTitle: "Zelvo einrichten",
      title: "Aktiviere die Push-Benachrichtigungen und verpass keine wichtigen Nachrichten!",
      subTitle: "Dazu musst du die Rechte in den Einstellungen deines Geräts ändern.",
      openSettings: "Öffne Einstellungen",
      continue: "Ohne Benachrichtigungen weiter",
      contextualHelpTitle: "Wie du Push-Benachrichtigungen aktivierst",
      instructions: {
        title: "So geht’s:",
        label: "Schritt",
        ios: {
          step1: "Geh zu „Einstellungen“",
          step2: "Wähle „Mitteilungen“",
          step3: "Aktiviere „Mitteilungen erlauben“"
        },
        android: {
          step1: "Geh zu „Einstellungen“",
          step2: "Wähle „Apps“",
          step3: "Wähle „Zelvo“",
          step4: "Wähle „Benachrichtigungen“",
          step5: "Aktiviere die Benachrichtigungen"
        }
      }
    }
  },
  email: {
    cduScreens: {
      validateMail: {
        title: "Ist das deine E-Mail-Adresse?",
        subtitle: "Um die App weiter zu nutzen, bestätige deine E-Mail-Adresse:",
        editButton: "Nein, ändern",
        validateButton: "Ja, bestätigen",
        header: {
          title: "E-Mail bestätigen"
        },
        help: {
          body: "Um die App weiter zu nutzen, musst du deine E-Mail-Adresse bestätigen."
        }
      },
      emailAlreadyTaken: {
        title: "Ändere deine E-Mail-Adresse",
        subtitleStart: "Deine E-Mail-Adresse",
        subtitleEnd:
          "wird in Zelvo schon verwendet. Gib eine andere ein, um die App weiter zu nutzen.",
        editButton: "E-Mail ändern",
        header: {
          title: "E-Mail ändern"
        },
        help: {
          body: "Diese E-Mail-Adresse wird in Zelvo schon verwendet. Gib eine andere ein, um die App weiter zu nutzen."
        }
      }
    },
    read: {
      title: "Deine E-Mail-Adresse",
      info: "An diese Adresse schickt dir Zelvo zum Beispiel deine Quittungen.",
      alert: "Du hast diese Adresse noch nicht bestätigt.",
      help: "Du kannst die Adresse jederzeit ändern: Wir schicken dir eine E-Mail, um sie zu bestätigen."
    },
    insert: {
      header: "E-Mail-Adresse",
      title: "Gib deine E-Mail-Adresse ein",
      subtitle: "Wir verwenden sie, um dir Quittungen oder Nachrichten vom Support zu schicken.",
      label: "E-Mail-Adresse",
      alert: "Gib eine gültige E-Mail-Adresse ein",
      help: {
        title: "E-Mail"
      },
      alertTitle: "Diese E-Mail-Adresse wird schon verwendet",
      alertDescription: "Das kann passieren, wenn du sie mit jemandem aus deiner Familie teilst",
      alertButton: "Andere E-Mail verwenden"
    },
    newinsert: {
      header: "E-Mail-Adresse",
      title: "Welche E-Mail-Adresse hast du?",
      subtitle: "Wir schicken dir dorthin Quittungen oder Nachrichten vom Support.",
      label: "Persönliche E-Mail-Adresse",
      alert: {
        title: "{{email}} wird schon verwendet. Gib eine andere Adresse ein.",
        description1: "Die E-Mail-Adresse wird schon verwendet",
        description2: "Gib eine andere Adresse als die jetzige ein",
        description3: "Diese E-Mail-Adresse verwendest du schon",
        invalidemail: "Gib eine gültige E-Mail-Adresse ein",
        modaltitle: "Diese E-Mail-Adresse wird schon verwendet",
        modaldescription:
          "In Zelvo braucht jede Person eine eigene Adresse. Gib eine ein, die nur du verwendest.",
        modalbutton: "Andere E-Mail verwenden"
      }
    },
    edit: {
      title: "Ändere deine E-Mail-Adresse",
      subtitle: "Derzeit verwendest du",
      validated: "E-Mail-Adresse bestätigt",
      label: "Neue E-Mail-Adresse",
      cta: "E-Mail ändern",
      upsert_ok: "Du hast deine E-Mail-Adresse geändert",
      upsert_ko: "Die E-Mail-Adresse konnte nicht geändert werden. Versuch es noch einmal."
    },
    validate: {
      title: "Bestätige deine E-Mail-Adresse",
      header: "Schau in dein Postfach",
      content1:
        "Wir haben eine E-Mail an <b>{{email}}</b> geschickt.<br/>Öffne sie und tippe auf den Link darin, um zu bestätigen, dass die Adresse dir gehört. Wenn du sie nicht findest, schau auch im Spam-Ordner nach.",
      content2:
        "Die Adresse <b>{{email}}</b> ist noch nicht bestätigt.<br/>Solange du sie nicht bestätigst, können wir dir keine E-Mails schicken, zum Beispiel mit deinen Quittungen. Ist der Link abgelaufen, fordere eine neue E-Mail an. Ist die Adresse falsch, ändere sie.",
      cta: "E-Mail erneut senden",
      sent: "E-Mail gesendet",
      send_validation_ok:
        "Wir haben dir eine E-Mail geschickt: Folge den Schritten darin, um die Adresse zu bestätigen.",
      send_validation_ko:
        "Wir konnten dir die E-Mail nicht schicken. Versuch es in ein paar Minuten noch einmal.",
      help: "Hast du die E-Mail nicht bekommen? Schau im Spam-Ordner nach oder prüfe, ob die Adresse stimmt.",
      validation_ok: "Du hast deine E-Mail-Adresse bestätigt",
      validated: "Adresse bestätigt",
      validated_ok: "Geschafft! Deine E-Mail-Adresse ist bestätigt."
    },
    newvalidate: {
      title: "Wir haben dir eine E-Mail geschickt",
      subtitle: "Um deine Adresse zu bestätigen, folge den Schritten in der E-Mail an",
      link: "Stimmt sie nicht?",
      countdowntext: "Neue E-Mail anfordern in",
      buttonlabelsent: "E-Mail gesendet",
      buttonlabelsentagain: "E-Mail erneut senden",
      toast: "Geschafft! Schau in dein Postfach."
    },
    newvalidemail: {
      title: "E-Mail-Adresse bestätigt!",
      subtitle: "Zelvo schreibt dir ab jetzt an"
    }
  }
};
