/** The few words of the simulated system, in the phone's language. */
const it = {
  back: "Ritorno di Android",
  home: "Schermata iniziale",
  cancel: "Annulla",
  close: "Chiudi",
  biometrics: "Riconoscimento biometrico",
  recognise: "Tocca il sensore",
  share: "Condividi",
  send: "Invia",
  browser: "Browser",
  unreachable: "La pagina non si apre",
  otherApp: "Un'altra app",
  settings: "Impostazioni di Zelvo",
  allowNotifications: "Consenti notifiche",
  cardApp: "App CieID",
  cardAppQuestion: "Vuoi accedere a Zelvo con la tua Carta d'identità elettronica?",
  confirm: "Conferma in CieID",
  refuse: "Rifiuta in CieID",
  wake: "Accendi lo schermo"
};

const en: typeof it = {
  back: "Android's return key",
  home: "Home screen",
  cancel: "Cancel",
  close: "Close",
  biometrics: "Biometric recognition",
  recognise: "Touch the sensor",
  share: "Share",
  send: "Send",
  browser: "Browser",
  unreachable: "The page doesn't open",
  otherApp: "Another app",
  settings: "Settings of Zelvo",
  allowNotifications: "Allow notifications",
  cardApp: "CieID app",
  cardAppQuestion: "Do you want to log in to Zelvo with your electronic identity card?",
  confirm: "Confirm in CieID",
  refuse: "Refuse in CieID",
  wake: "Switch the screen on"
};

const de: typeof it = {
  back: "Rücktaste von Android",
  home: "Startbildschirm",
  cancel: "Abbrechen",
  close: "Schließen",
  biometrics: "Biometrische Erkennung",
  recognise: "Sensor berühren",
  share: "Teilen",
  send: "Senden",
  browser: "Browser",
  unreachable: "Die Seite lässt sich nicht öffnen",
  otherApp: "Eine andere App",
  settings: "Einstellungen von Zelvo",
  allowNotifications: "Mitteilungen erlauben",
  cardApp: "CieID-App",
  cardAppQuestion: "Möchten Sie sich mit der elektronischen Identitätskarte bei Zelvo anmelden?",
  confirm: "In CieID bestätigen",
  refuse: "In CieID ablehnen",
  wake: "Bildschirm einschalten"
};

export const systemTexts = (language = "") =>
  language.startsWith("en") ? en : language.startsWith("de") ? de : it;
