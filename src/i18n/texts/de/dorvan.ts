/*
 * Supplies the German texts for the moments when the document function needs the user to act
 * again: repeating an expired identity check, reactivating after a shutdown or a lost device key,
 * and retrying when saving fails. The object has no outer key of its own; the German root mounts
 * it under features.dorvan.
 */
import type { PartlyTranslated } from "@/i18n/keys";
import type { dorvan as italian } from "@/i18n/texts/it/dorvan";

/**
 * The cases differ in what happens to existing documents, and the wording must keep that apart:
 * renewal leaves them in the wallet, deactivated says they are already gone, and keyLost warns
 * that pressing the button removes them. The keyLost body quotes „Wieder aktivieren“, the same
 * words as deactivated.action, so change both together. In renewal.expired, {{issuanceDate}}
 * follows "vom" and needs a date already formatted for display.
 */
export const dorvan: PartlyTranslated<typeof italian> = {
  renewal: {
    title: "Bestätige deine Identität noch einmal",
    body: "Die letzte Überprüfung gilt nicht mehr, um Dokumente hinzuzufügen. Weise dich mit SPID oder CIE aus und mach mit deinem Dokument weiter: Die anderen bleiben in der Brieftasche.",
    preview: "Du nutzt **Documenti su Zelvo** weiter als:",
    expired:
      "Die letzte Überprüfung ist vom {{issuanceDate}} und gilt nicht mehr: Um ein Dokument hinzuzufügen, musst du sie wiederholen.",
    failure: {
      title: "Die Überprüfung konnte nicht wiederholt werden",
      body: "Kontrolliere, ob Datum und Uhrzeit deines Telefons stimmen, und versuch es in ein paar Minuten noch einmal. Wenn es wieder passiert, wende dich an den Support."
    }
  },
  deactivated: {
    title: "Documenti su Zelvo wurde deaktiviert",
    body: "Die Dokumente, die du hinzugefügt hattest, sind nicht mehr in der Brieftasche. Du kannst die Funktion wieder aktivieren und sie neu hinzufügen.",
    action: "Wieder aktivieren"
  },
  keyLost: {
    title: "Documenti su Zelvo muss wieder aktiviert werden",
    body: "Dein Gerät hat den digitalen Schlüssel nicht mehr, der zum Hinzufügen von Dokumenten nötig ist. Wenn du auf „Wieder aktivieren“ drückst, werden die Dokumente in der Brieftasche entfernt: Du kannst sie neu hinzufügen."
  },
  notStored: {
    title: "Noch nicht auf dem Gerät gespeichert",
    body: "Vielleicht fehlt Speicherplatz. Gib etwas frei und versuch es noch einmal: Wenn du die App vorher schließt, musst du alle Schritte wiederholen."
  }
};
